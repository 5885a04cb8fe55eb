/*
 * Shows a page in a web frame and swaps its address when the link in the header is tapped.
 */
import { Component, signal } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';
import { WebFrame } from '@/widgets/web-frame/web-frame';

/** A framed web page, and one that never loads. */
@Component({
  selector: 'page-frame',
  imports: [PageHeader, WebFrame],
  template: `
    <ion-header pageTitle="3D全景"><button class="link" (click)="url.set(other)">other</button></ion-header>
    <app-web-frame name="3D全景" [url]="url()" />
  `,
})
export class FrameExhibit {
  /**
   * Resolved against the document's base, so it also holds when the app is served from a
   * subfolder.
   */
  protected readonly url = signal(new URL('gallery/', document.baseURI).href);
  /**
   * Lies in a range reserved for documentation, so no server answers there.
   */
  protected readonly other = 'https://192.0.2.1/';
}
