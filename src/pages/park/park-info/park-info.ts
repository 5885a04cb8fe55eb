/*
 * Shows the facts of one park, with ways to call someone and to open a map app. The record is
 * loaded by id at each entry to the page, and the rows name the fields of that record to show.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { Dialler } from '@/providers/dialler';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MapApps } from '../map-apps';
import { ParkRecord, ParksService } from '../parks.service';
import { ParkMap } from './park-map/park-map';

/** The facts about a park, whom to call, and where it lies. */
@Component({
  selector: 'page-park-info',
  imports: [Icon, IonContent, LabelRows, LoadFailed, PageHeader, ParkMap],
  templateUrl: './park-info.html',
  styleUrl: './park-info.scss',
})
export class ParkInfoPage {
  /** The park. */
  readonly id = input('');
  private readonly parks = inject(ParksService);
  protected readonly dialler = inject(Dialler);
  protected readonly mapApps = inject(MapApps);

  protected readonly park = recordOf(this.id, (id) => this.parks.getParkDetail(id));
  /**
   * Each `key` is checked against `ParkRecord`, so renaming a field there fails to compile here.
   * The unit belongs to the value, as in the floor area.
   */
  protected readonly rows: LabelRow<ParkRecord>[] = [
    { label: '开园时间 :', key: 'openTime' },
    { label: '建筑面积 :', key: 'proportion', unit: '㎡' },
  ];
  protected readonly addressRow: LabelRow<ParkRecord>[] = [{ label: '园区地址 :', key: 'address' }];

  ionViewWillEnter() {
    this.park.load();
  }

  protected parkTypeList({ parkTypeName }: ParkRecord) {
    // Names all types, while the park's detail page stops at three. Empty parts are dropped, so a
    // missing name gives an empty list.
    return (parkTypeName ?? '').split(',').filter(Boolean);
  }
}
