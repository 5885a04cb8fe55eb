/*
 * Starts the app: hands over the pages for the first view, then restores the storage and
 * bootstraps the root component.
 */
import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from '@/app/app';
import { appProviders } from '@/app/providers';
import { TabsPage } from '@/app/tabs/tabs';
import { keepPages } from '@/navigation/page-types';
import { ContactPage } from '@/pages/contact/contact';
import { LoginUser } from '@/pages/login/login-user/login-user';
import { restoreStorage } from '@/platform/storage';

// What a start shows first comes with the app itself.
keepPages({ ContactPage, LoginUser, TabsPage });

// Bootstrapping waits for the storage, but a failed restore is only logged and the app starts
// anyway.
restoreStorage()
  .catch((error: unknown) => console.error(error))
  .then(() => bootstrapApplication(AppComponent, { providers: appProviders }))
  .catch((error: unknown) => console.error(error));
