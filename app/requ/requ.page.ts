import { Component, inject } from '@angular/core';
import { Elsewhere } from '../shared/page/elsewhere';
import { Leaving } from '../shared/page/leaving';
import { Opening } from '../shared/page/opening';
import { Visit } from '../shared/page/visit';
import { renewPictures } from '../shared/pictures/fresh-picture';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodPost } from './blood-post';
import { CompanyRequest } from './company-request';
import { EventPost } from './event-post';
import { ServiceRequest } from './service-request';
import { ShopOrder } from './shop-order';
import { StudentPost } from './student-post';

/** The page behind a marker or a shared link: one view for each kind of offer, chosen when the page is built. */
@Component({
  selector: 'app-requ',
  templateUrl: './requ.page.html',
  providers: [KeptForm, Leaving, Opening, Visit],
  imports: [BloodPost, CompanyRequest, Elsewhere, EventPost, ServiceRequest, ShopOrder, StudentPost],
})
export class RequPage {
  protected readonly opening = inject(Opening);

  constructor() {
    renewPictures();
  }
}
