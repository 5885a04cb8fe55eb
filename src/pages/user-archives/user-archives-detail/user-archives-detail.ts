/*
 * Loads an archive whenever the page is entered, and its pictures once the archive is there. A
 * strip of titles and the scrolled content are kept in step from both sides: `scrollTo` goes from
 * a title to its section, and `follow` goes from the scroll position to the title. Both measure
 * with `topOf`, so they agree on where a section begins.
 */
import { Component, ElementRef, inject, input, signal, viewChild, viewChildren } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { prefersStill } from '@/kit/motion';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { RecordPhotos } from '@/providers/record-photos';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoRow, PhotoSlots } from '@/widgets/photo-slots/photo-slots';
import { archiveRemoval } from '../archive-removal';
import { EmployeeArchive, PictureKind, UserArchivesService, pictureCodes } from '../user-archives.service';
import { sectionsOf } from './detail-sections';

/** The height of a section's caption. A tap on a title scrolls past it: the strip names the section already. */
const captionHeight = 33;

/** An employee's archive, for the administrator who keeps it or for the employee. */
@Component({
  selector: 'page-user-archives-detail',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, NumberedCards, PageHeader, PhotoSlots],
  templateUrl: './user-archives-detail.html',
  styleUrl: './user-archives-detail.scss',
})
export class UserArchivesDetailPage {
  readonly id = input('');
  /** Whether people look at their own archive. */
  readonly isMy = input<boolean>();
  private readonly archives = inject(UserArchivesService);
  private readonly stack = inject(PageStack);
  /**
   * `archiveRemoval` calls `inject`, so it has to run while the page is being constructed. After a
   * deletion the page leaves the stack.
   */
  private readonly remove = archiveRemoval(() => this.stack.pop());

  protected readonly photos = new RecordPhotos(pictureCodes);
  protected readonly archive = new Loaded<EmployeeArchive>(
    () =>
      this.archives.getDetail(this.id()).pipe(
        successful,
        tap((archive) => {
          // Pictures are filed under the personal id, not under the id of the page. An archive
          // without personal data arrives with an empty `personal`, and then no pictures are asked
          // for.
          if (archive?.personal.id) this.photos.load(archive.personal.id);
        }),
      ),
    this.id,
  );
  /**
   * The entries read the id and the name when they are tapped, so they use the archive loaded by
   * then.
   */
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('UserArchivesEditPage', { editId: this.id() }) },
    { label: '删除', act: () => this.remove(this.id(), this.archive.value()?.workinformation.name) },
  ];
  protected readonly sections = sectionsOf(inject(DataDictService));
  protected readonly photoRows: PhotoRow<PictureKind>[] = [
    { key: 'photoachments', label: '个人照片' },
    { key: 'iDPositiveachments', label: '身份证(正面)' },
    { key: 'iDOppositeachments', label: '身份证(反面)' },
    { key: 'diplomaachments', label: '学历证书' },
    { key: 'degreeachments', label: '学位证书' },
    { key: 'quitProveachments', label: '前公司离职证明' },
  ];

  /** The section at the top of the screen. */
  protected readonly active = signal(0);
  private readonly content = viewChild.required(IonContent);
  /**
   * The same content as an element: the component can scroll, but the box must be measured on the
   * element.
   */
  private readonly frame = viewChild.required(IonContent, { read: ElementRef<HTMLElement> });
  private readonly places = viewChildren<ElementRef<HTMLElement>>('place');
  private readonly entries = viewChildren<ElementRef<HTMLElement>>('entry');

  /**
   * Ionic calls this on every entry, so a return from the edit page shows the changes.
   */
  ionViewWillEnter() {
    this.archive.load();
  }

  protected async scrollTo(section: number) {
    const scroller = await this.content().getScrollElement();
    // `topOf` counts from the visible edge, so the distance already scrolled is added. Scrolled by
    // 200, with the section 150 below the edge, the target is 200 + 150 + 33 = 383. The first
    // section goes to the very top instead.
    const top = section ? scroller.scrollTop + this.topOf(section) + captionHeight : 0;
    await this.content().scrollToPoint(0, top, prefersStill() ? 0 : 300);
  }

  protected follow() {
    // Section 0 is left out, so the count of passed sections is also the index of the last one
    // passed. With tops at -500, -120, 0 and 340, sections 1 and 2 are passed and 2 becomes
    // active.
    const passed = this.places().filter((_, section) => section && this.topOf(section) <= 0);
    this.active.set(passed.length);
    // With 'nearest' the strip moves only if the title is not fully in view.
    this.entries()[passed.length]?.nativeElement.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }

  /** The distance from the upper edge of the visible part to a section. */
  private topOf(section: number) {
    // Both tops are relative to the window: a section at 156 in a frame at 56 gives 100. The
    // result is negative once the section has scrolled past the edge.
    const place = this.places()[section]?.nativeElement.getBoundingClientRect().top ?? 0;
    return place - this.frame().nativeElement.getBoundingClientRect().top;
  }
}
