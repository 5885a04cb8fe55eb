import { provideHttpClient, withInterceptors, withNoXsrfProtection } from '@angular/common/http';
import { inject, provideAppInitializer, provideZonelessChangeDetection } from '@angular/core';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { initialize, isPlatform } from '@ionic/core/components';
import { prefersStill } from '@/kit/motion';
import { slidePages } from '@/navigation/page-transition';
import { AppHttpInterceptor } from './app-http-interceptor';

const frameworkConfig = {
  // Pages get their parameters as signal inputs.
  useSetInputAPI: true,
  // Focused fields are scrolled to by the pages that need it.
  scrollAssist: false,
  scrollPadding: false,
  hardwareBackButton: true,
  // A browser on an iPhone goes back by itself when somebody swipes: together they would close two pages.
  swipeBackEnabled: isPlatform('ios') && isPlatform('capacitor'),
  ...(isPlatform('ios') && { navAnimation: slidePages }),
};

/**
 * What `provideIonicAngular` sets up, but for the overlays and the router: they would be a quarter of the code that
 * every start waits for. `modalsFor` brings the overlays when the first one opens.
 */
const framework = [
  AngularDelegate,
  { provide: ConfigToken, useValue: frameworkConfig },
  provideAppInitializer(() => {
    document.documentElement.classList.add('ion-ce');
    initialize({ ...frameworkConfig, animated: !prefersStill() });
  }),
];

export const appProviders = [
  provideZonelessChangeDetection(),
  provideHttpClient(
    withNoXsrfProtection(),
    withInterceptors([(request, next) => inject(AppHttpInterceptor).intercept(request, next)]),
  ),
  framework,
];
