import { Component, OnInit, inject, input, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { switchMap } from 'rxjs';
import { isPayable } from '@/kit/money';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { Cover } from '@/widgets/cover/cover';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { OfficeRoom } from '../parks.service';
import { ReservationsService } from '../reservations.service';

/** Reserves a room for some days by paying a deposit. */
@Component({
  selector: 'page-room-reserve',
  imports: [Cover, FieldRows, IonContent, IonFooter, LabelRows, NoSubject, PageHeader, ReactiveFormsModule],
  templateUrl: './room-reserve.html',
  styleUrl: './room-reserve.scss',
})
export class RoomReservePage implements OnInit {
  readonly data = input<OfficeRoom>();
  private readonly reservations = inject(ReservationsService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly form = inject(NonNullableFormBuilder).group({
    name: ['', Validators.required],
    phone: ['', Validators.required],
    agreement: [true, Validators.requiredTrue],
  });
  protected readonly rows: FieldRow<typeof this.form.controls>[] = [
    { key: 'name', label: '联系人', placeholder: '请输入' },
    { key: 'phone', label: '联系电话', placeholder: '请输入', as: 'phone' },
  ];
  protected readonly roomRows: LabelRow<OfficeRoom>[] = [
    { label: '园区名称 :', key: 'parkName' },
    { label: '楼栋名称 :', key: 'buildingName' },
    { label: '房间号 :', key: 'roomCode' },
  ];
  protected readonly overTime = signal(0);
  protected readonly isPayable = isPayable;

  ngOnInit() {
    if (!this.data()) return;
    this.reservations
      .subscriptionClose()
      .pipe(successful)
      .subscribe((minutes) => this.overTime.set(minutes ?? 0));
  }

  protected reserveSub(room: OfficeRoom) {
    if (!isPayable(room.deposit)) return void this.dialogs.alert('该房间未设置定金，暂时不能在线预订');
    const { name, phone } = this.form.getRawValue();
    this.reservations
      .createForApp({
        parkId: room.parkId,
        parkName: room.parkName,
        adminUserId: room.adminUserId,
        roomNo: room.roomCode,
        buildingId: room.buildingId,
        buildingName: room.buildingName,
        payAmount: room.deposit,
        depositOverdueNum: room.depositOverdueDay,
        roomId: room.id,
        telePhone: phone,
        contactName: name,
      })
      .pipe(
        this.whenAccepted,
        switchMap((reservation) => this.reservations.generateOrder4App(reservation, room.deposit)),
      )
      .subscribe(
        ({ id }) =>
          void this.stack.push('PayCenterPage', { id, paysFor: room.id, backUrl: 'ParkDetailPage' }),
      );
  }
}
