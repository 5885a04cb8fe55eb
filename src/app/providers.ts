import { provideHttpClient, withInterceptors, withNoXsrfProtection } from '@angular/common/http';
import { inject, provideZonelessChangeDetection } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular/provide';
import { AppHttpInterceptor } from './app-http-interceptor';

export const appProviders = [
  provideZonelessChangeDetection(),
  provideHttpClient(
    withNoXsrfProtection(),
    withInterceptors([(request, next) => inject(AppHttpInterceptor).intercept(request, next)]),
  ),
  // Pages get their parameters as signal inputs; focused fields are scrolled to by the pages that need it.
  provideIonicAngular({
    useSetInputAPI: true,
    scrollAssist: false,
    scrollPadding: false,
    hardwareBackButton: true,
  }),
];
