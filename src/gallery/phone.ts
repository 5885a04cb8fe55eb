/*
 * Gives each ability of the phone a button and prints how its use ended. An entry of `abilities`
 * joins a caption to a function that calls one of the injected services. The template passes the
 * tapped entry to `use`, which waits for the function and writes its result or its error to
 * `outcome`.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { of } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { Camera } from '@/platform/camera';
import { Clipboard } from '@/platform/clipboard';
import { Files } from '@/platform/files';
import { PhoneLocation } from '@/platform/phone-location';
import { PhotoLibrary } from '@/platform/photo-library';
import { WebBrowser } from '@/platform/web-browser';
import { WeChat } from '@/platform/wechat';
import { Alipay } from '@/providers/alipay';
import { Dialler } from '@/providers/dialler';
import { WeChatSharing } from '@/providers/wechat-sharing';
import { PageHeader } from '@/widgets/page-header/page-header';

/** Everything the phone can do, to be tried in a browser and in a shell. */
@Component({
  selector: 'page-phone',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="Phone" />
    <ion-content>
      @for (ability of abilities; track ability.name) {
        <button class="button wide" (click)="use(ability)">{{ ability.name }}</button>
      }
      <output class="card">{{ outcome() }}</output>
    </ion-content>
  `,
})
export class PhoneExhibit {
  private readonly stack = inject(PageStack);
  private readonly camera = inject(Camera);
  private readonly photos = inject(PhotoLibrary);
  private readonly weChat = inject(WeChat);
  private readonly sharing = inject(WeChatSharing);
  private readonly alipay = inject(Alipay);
  private readonly browser = inject(WebBrowser);
  private readonly dialler = inject(Dialler);
  private readonly clipboard = inject(Clipboard);
  private readonly location = inject(PhoneLocation);
  private readonly files = inject(Files);

  protected readonly outcome = signal('');
  /**
   * `name` is the caption and also the key by which the template tracks the buttons, so it has to
   * be unique. The functions may return a value, a promise or nothing, since the caller awaits
   * whatever comes. The first two reduce each picture to its length, because the content would be
   * far too long to print.
   */
  protected readonly abilities: { name: string; use: () => unknown }[] = [
    { name: 'take a picture', use: async () => (await this.camera.takePicture()).map((p) => p.length) },
    { name: 'choose pictures', use: async () => (await this.camera.choosePictures()).map((p) => p.length) },
    { name: 'save a picture', use: () => this.photos.save('assets/global/icon.svg') },
    {
      name: 'share a text',
      use: () => this.weChat.share({ text: '开锁密码：204816。请注意妥善保管密码，切勿告诉他人。' }),
    },
    {
      name: 'share a link',
      // `offer` takes an observable of the card, and `of` delivers this one without a request.
      use: () =>
        this.sharing.offer(
          of({
            title: '滨江创新产业园',
            description: '邀请您入驻',
            thumbnail: 'assets/global/icon.svg',
            link: 'https://example.com/officeroom?parkId=park-1',
          }),
        ),
    },
    {
      name: 'pay',
      use: () => this.alipay.open('none'),
    },
    { name: 'open a page', use: () => this.stack.push('UpcomingRelease') },
    { name: 'browse', use: () => this.browser.open('https://example.com') },
    { name: 'browse above the app', use: () => this.browser.openInApp('https://example.com') },
    { name: 'dial', use: () => this.dialler.askAndDial('0571-88880000') },
    { name: 'copy', use: () => this.clipboard.write('口令') },
    { name: 'find the city', use: () => this.location.city() },
    { name: 'open a file', use: () => this.files.open('assets/global/icon.svg', 'icon.svg') },
  ];

  /**
   * Inside the body, `use` is the ability's function and not this method, so the call below
   * doesn't recurse. Taking it out of its entry is harmless because the entries are arrow
   * functions, which keep the component as `this`.
   */
  protected async use({ use }: (typeof this.abilities)[number]) {
    try {
      // Two pictures print as their lengths with a comma between them, and a function without a
      // result prints "done: undefined". The former text stays until the promise settles, so of
      // two overlapping uses the one that ends last is shown.
      this.outcome.set(`done: ${await use()}`);
    } catch (error) {
      // Catches both a direct throw and a rejected promise; without the `await` above, a rejection
      // would pass by unseen.
      this.outcome.set(String(error));
    }
  }
}
