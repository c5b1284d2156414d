/*
 * Maps each URL folder to the endpoints under it, so that a folder and an endpoint name together
 * select the types of a call. The interfaces of a folder are joined with `&`, so an endpoint name
 * should occur in just one of them: two declarations would merge into one intersected type without
 * an error. Different folders can reuse a name with other types, as `bldapi` and `mgsapi` do with
 * `sendotp`.
 */
import type { BloodApi } from './blood';
import type { BloodRequestsApi } from './blood-requests';
import type { BroadcastsApi } from './broadcasts';
import type { CollegeApi } from './college';
import type { CollegeChoiceApi } from './college-choice';
import type { CollegeProfileApi } from './college-profile';
import type { CollegeRegistrationApi } from './college-registration';
import type { CompanyRequestsApi } from './company-requests';
import type { DonationsApi } from './donations';
import type { DonorsApi } from './donors';
import type { EventsApi } from './events';
import type { KeysApi } from './keys';
import type { OfficersApi } from './officers';
import type { ServiceOrdersApi, ShopOrdersApi } from './orders';
import type { OrganisersApi } from './organisers';
import type { ParticipantsApi } from './participants';
import type { ProductsApi } from './products';
import type {
  BloodUserProfileApi,
  EventUserProfileApi,
  ServiceCustomerProfileApi,
  ShopperProfileApi,
} from './profiles';
import type { ServicesApi } from './services';
import type { StudentsApi } from './students';
import type { TicketsApi } from './tickets';

/** All endpoints that the app calls, by the folder of their URL: `vntapi/vntview` belongs to `vntapi`. */
export interface Bases {
  /** Shops. */
  api: ProductsApi & ShopOrdersApi & ShopperProfileApi;
  /**
   * Services, their orders and the customers' profiles.
   */
  srvcapi: ServicesApi & ServiceOrdersApi & ServiceCustomerProfileApi;
  /**
   * Events, with their tickets, organisers and participants.
   */
  vntapi: EventsApi & TicketsApi & OrganisersApi & ParticipantsApi & EventUserProfileApi;
  /**
   * Blood requests, donations and donors.
   */
  bldapi: BloodApi & BloodRequestsApi & DonationsApi & DonorsApi & BloodUserProfileApi;
  /** Colleges, their students and placement officers, and companies. */
  mgsapi: CollegeApi &
    BroadcastsApi &
    CollegeChoiceApi &
    CollegeProfileApi &
    CollegeRegistrationApi &
    CompanyRequestsApi &
    OfficersApi &
    StudentsApi;
  apikeys: KeysApi;
}
