/*
 * Loads the signed-in employee's present archive and adds their picture and gender for display.
 * The calls run one after another: the work information gives the id for the person, and the
 * person's id gives the query for the picture. Each later step may fail to give a value without
 * losing what came before, so the archive appears even if only the first call succeeds. The
 * template reads the result from `archive` and the label from `type`.
 */
import { Component, computed, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable, defaultIfEmpty, map, of, switchMap } from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { ifAny, rowsIn, silent, successful } from '@/kit/replies';
import { WorkInformation } from '@/kit/work-information';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { FileAddressPipe } from '@/pipes/file-address';
import { TqUploadService } from '@/providers/tq-upload-service';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyArchivesService } from './my-archives.service';

/**
 * Both additions are optional because `withPicture` may fall back to the bare work information.
 */
type PicturedWork = WorkInformation & { photo?: string; isWoman?: boolean };

/** The employee's own archive, and the way to their applications and hand-overs. */
@Component({
  selector: 'page-my-archives',
  imports: [EmptyValuePipe, FileAddressPipe, Icon, IonContent, LoadFailed, PageHeader],
  templateUrl: './my-archives.html',
  styleUrl: './my-archives.scss',
})
export class MyArchives {
  private readonly service = inject(MyArchivesService);
  private readonly uploads = inject(TqUploadService);
  protected readonly stack = inject(PageStack);

  /** Null for somebody without an archive. */
  protected readonly archive = new Loaded(() =>
    this.service.getWorkinformation().pipe(
      ifAny,
      map((reply) => rowsIn(reply?.collection)[0] ?? null),
      switchMap((work) => (work ? this.withPicture(work) : of(null))),
    ),
  );
  /**
   * Follows `archive`, so the label is worked out again after each load; before the first one the
   * code is undefined.
   */
  protected readonly type = computed(() =>
    codeToLabel(this.archive.value()?.employeeType, DictConstants.staffType),
  );

  ionViewWillEnter() {
    this.archive.load();
  }

  /**
   * Emits the work information with as much added as could be found. The two fallbacks differ: the
   * inner one still keeps `isWoman`, the outer one has only `work` to give.
   */
  private withPicture(work: WorkInformation): Observable<PicturedWork> {
    return this.service.getPerson(work.id).pipe(
      successful,
      switchMap((reply) => {
        // A reply without `personal` leaves both names undefined instead of throwing.
        const { id: businessId, gender } = reply?.personal ?? {};
        // The gender may come as a number or a text, so 1 and "1" both count; null becomes "null"
        // and gives false.
        const pictured = { ...work, isWoman: String(gender) === '1' };
        // The picture is filed under the person's id, not the archive's, so without it there is
        // nothing to ask for.
        if (!businessId) return of(pictured);
        const query = { businessCode: 'ib_photo', businessId, typeCode: 'hrphoto' };
        return this.uploads.listAllToJson(query, silent).pipe(
          successful,
          map((photos) => ({ ...pictured, photo: rowsIn(photos)[0]?.requestLink })),
          defaultIfEmpty(pictured),
        );
      }),
      // The archive can be read without its picture.
      defaultIfEmpty(work),
    );
  }
}
