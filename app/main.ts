/*
 * Starts the app. './first-files' stays the first import, because imports run in order and its
 * requests should begin early.
 */
import './first-files';
import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from './app.module';
import { keepTranslationsTrue } from './phone/translation';

keepTranslationsTrue();

platformBrowser()
  .bootstrapModule(AppModule)
  .catch((error) => console.error(error));
