import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from '@/app/app';
import { appProviders } from '@/app/providers';

bootstrapApplication(AppComponent, { providers: appProviders }).catch((error: unknown) =>
  console.error(error),
);
