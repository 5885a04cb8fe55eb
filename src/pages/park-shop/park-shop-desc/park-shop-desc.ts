/*
 * Renders the guide's paragraphs, each followed by its pictures as buttons that open a gallery.
 * Paragraphs refer to pictures by numbers from 1, while the list of addresses and the gallery
 * count from 0, hence the `number - 1` in the template.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';
import { guideFor } from './guide';

/** How to open a shop of one's own. */
@Component({
  selector: 'page-park-shop-desc',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="开店指南" />
    <ion-content>
      <div class="card">
        @for (paragraph of guide; track paragraph) {
          <p [class]="paragraph.look">{{ paragraph.text }}</p>
          @for (number of paragraph.pictures; track number) {
            <button (click)="picView(number - 1)">
              <img [src]="picList[number - 1]" alt="指南图片" loading="lazy" />
            </button>
          }
        }
      </div>
    </ion-content>
  `,
  styleUrl: './park-shop-desc.scss',
})
export class ParkShopDescPage {
  private readonly stack = inject(PageStack);
  /**
   * Built once for each page, so the paragraph objects that the template tracks by identity stay
   * the same.
   */
  protected readonly guide = guideFor(inject(SysConfigs).SERVER_HOST);
  /** Absolute addresses: the viewer loads relative ones from the server. */
  protected readonly picList = Array.from(
    { length: 17 },
    (_, place) => new URL(`assets/shop/desc/${place + 1}.svg`, document.baseURI).href,
  );

  /**
   * Passes all 17 pictures and not just the tapped one. Picture 9 opens the gallery at slide 8.
   */
  protected picView(initialSlide: number) {
    const photos = this.picList.map((url) => ({ url }));
    void this.stack.openModal('PhotoGalleryModal', { photos, initialSlide });
  }
}
