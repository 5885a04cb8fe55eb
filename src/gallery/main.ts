/*
 * Starts the gallery as an app of its own, with the same providers as the main app. Once the view
 * exists, it gives the page stack to `Navigation`, signs in through the demo session and sets the
 * root page. That page is the exhibit named in the address's hash, or the contents if there is no
 * such exhibit.
 */
import { AfterViewInit, Component, ElementRef, inject, viewChild } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { appProviders } from '@/app/providers';
import { shieldTaps } from '@/app/tap-shield';
import { BackButton } from '@/navigation/back-button';
import { Navigation } from '@/navigation/navigation';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { PageHeader } from '@/widgets/page-header/page-header';
import { exhibits } from './exhibits';

@Component({
  selector: 'page-contents',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="Shared parts" />
    <ion-content>
      @for (name of names; track name) {
        <a class="card" href="gallery/#{{ name }}">{{ name }}</a>
      }
    </ion-content>
  `,
})
class Contents {
  protected readonly names = Object.keys(exhibits);
}

/** For developers: the shared parts of the app, each alone on a page, with a tenant signed in. */
@Component({
  selector: 'app-root',
  imports: [IonApp, PageStack],
  template: `<ion-app><ion-nav pageStack #nav /></ion-app>`,
})
class Gallery implements AfterViewInit {
  private readonly stack = viewChild.required(PageStack);
  /**
   * Reads the element itself, because `setRoot` is a method of the `ion-nav` element.
   */
  private readonly nav = viewChild.required<string, ElementRef<HTMLIonNavElement>>('nav', {
    read: ElementRef,
  });
  private readonly navigation = inject(Navigation);
  private readonly appConfig = inject(AppConfigService);

  constructor() {
    inject(BackButton).listen();
    shieldTaps(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
  }

  async ngAfterViewInit() {
    // The stack comes from a view query, which has no result yet in the constructor.
    this.navigation.start(this.stack());
    const session = await fetch('demo/session', {
      method: 'POST',
      body: JSON.stringify({ phoneNo: '13800000001' }),
    });
    // Comes before `setRoot`, so that an exhibit finds the user already signed in when it is
    // created.
    this.appConfig.setUser((await session.json()).object);
    // Cuts off the "#", so "#phone" looks up `phone`.
    const exhibit = exhibits[location.hash.slice(1)];
    // An exhibit is a function that has to be called and awaited for its class, while `Contents`
    // is the class itself.
    await this.nav().nativeElement.setRoot(exhibit ? await exhibit() : Contents);
  }
}

bootstrapApplication(Gallery, { providers: appProviders }).catch((error: unknown) => console.error(error));
