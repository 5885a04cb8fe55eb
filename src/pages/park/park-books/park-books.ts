/*
 * Shows the pictures of a park as a grid of thumbnails, and below it one more that leads to the
 * panorama. The page loads no records itself: pictures, panorama picture and park all come from
 * the page that opens it. A tap on a picture opens the gallery at that place.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { AttachmentRecord } from '@/kit/attachment';
import { PageStack } from '@/navigation/page-stack';
import { Cover } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkRecord, ParksService } from '../parks.service';

/** All pictures of a park, and the way to its panorama. */
@Component({
  selector: 'page-park-books',
  imports: [Cover, Icon, IonContent, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="园区相册" />
    <ion-content>
      @if (picList().length) {
        <h2 class="section-title">照片</h2>
        <div class="pictures">
          @for (picture of picList(); track $index) {
            <button [attr.aria-label]="'照片' + ($index + 1)" (click)="picView($index)">
              <img [cover]="picture.thumbnailLink" />
            </button>
          }
        </div>
      } @else {
        <app-no-subject />
      }
      @if (lumesk()) {
        <h2 class="section-title">全景</h2>
        <div class="pictures">
          <button aria-label="3D全景" (click)="lumeskView()">
            <img [cover]="lumesk()" /><app-icon name="icon-quanjing" />
          </button>
        </div>
      }
    </ion-content>
  `,
  styleUrl: './park-books.scss',
})
export class ParkBooksPage {
  /**
   * The grid shows `thumbnailLink`, the gallery `requestLink`, so each entry needs both.
   */
  readonly picList = input<readonly Pick<AttachmentRecord, 'thumbnailLink' | 'requestLink'>[]>([]);
  /** The first picture of the panorama, if there is one. */
  readonly lumesk = input('');
  /**
   * Read only for its `projectId`, from which the panorama's address is made.
   */
  readonly park = input<ParkRecord>();
  private readonly parks = inject(ParksService);
  private readonly stack = inject(PageStack);

  protected picView(initialSlide: number) {
    // Keeps order and length, so the index of the tapped thumbnail is also the index of the slide:
    // the third picture opens the gallery at 2.
    const photos = this.picList().map(({ requestLink }) => ({ url: requestLink }));
    void this.stack.openModal('PhotoGalleryModal', { photos, initialSlide });
  }

  /**
   * Reached from the button that shows only when `lumesk` is set. A missing park still opens the
   * page, with an address made from an empty project.
   */
  protected lumeskView() {
    const url = this.parks.panoramaAddress(this.park()?.projectId ?? '');
    void this.stack.push('LumeskViewPage', { url });
  }
}
