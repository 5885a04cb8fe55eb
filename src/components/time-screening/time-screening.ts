import { Component, OnInit, inject, input } from '@angular/core';
import { FormBuilder, ReactiveFormsModule } from '@angular/forms';
import { IonFooter } from '@ionic/angular/ion-footer';
import { ModalRef } from '@/navigation/modal-ref';
import { DateField } from '@/widgets/date-field/date-field';

type Day = string | null;

interface DateRangeResult {
  searchValue: { timeFrom: Day; timeTo: Day };
}

/** The sheet in which a list of records is filtered by a first and a last day. */
@Component({
  selector: 'page-time-screening',
  imports: [DateField, IonFooter, ReactiveFormsModule],
  templateUrl: './time-screening.html',
  styleUrl: './time-screening.scss',
})
export class TimeScreeningPage implements OnInit {
  /** The title. */
  readonly type = input('');
  /** The present range, under the names that lists use or under those of the sheet's result. */
  readonly searchValue = input<{ startTime?: Day; endTime?: Day; timeFrom?: Day; timeTo?: Day }>();
  readonly modal = inject<ModalRef<DateRangeResult>>(ModalRef);
  protected readonly range = inject(FormBuilder).group({ timeFrom: '', timeTo: '' });

  ngOnInit() {
    const { startTime, endTime, timeFrom = startTime, timeTo = endTime } = { ...this.searchValue() };
    this.range.reset({ timeFrom, timeTo });
  }

  protected search() {
    this.modal.close({ searchValue: this.range.getRawValue() });
  }
}
