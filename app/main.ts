import './first-files';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from './app.module';
import { read } from './phone/storage';

// The first slide of a first start is on its way while the app around it still starts.
if (!read('introShown')) new Image().src = 'assets/blood.png';

platformBrowser()
  .bootstrapModule(AppModule)
  .catch((error) => console.error(error));
