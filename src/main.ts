import { provideHttpClient, withInterceptors, withNoXsrfProtection } from '@angular/common/http';
import { inject, provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideIonicAngular } from '@ionic/angular/provide';
import { AppComponent } from '@/app/app';
import { AppHttpInterceptor } from '@/app/app-http-interceptor';

bootstrapApplication(AppComponent, {
  providers: [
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
  ],
}).catch((error: unknown) => console.error(error));
