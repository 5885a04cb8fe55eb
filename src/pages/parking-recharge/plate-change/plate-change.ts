/*
 * Collects a new plate number for one parking card and sends it to the server. The plate comes
 * from a modal keyboard, is held in `carNumber`, and goes out with the card's id on submit. Once
 * the request is accepted, `applied` tells the parent.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { Popup } from '@/widgets/popup/popup';
import { ParkingCard, ParkingCardsService } from '../parking-cards.service';

/** The panel in which another plate is applied for. The page removes it. */
@Component({
  selector: 'app-plate-change',
  imports: [Popup],
  templateUrl: './plate-change.html',
  styleUrl: './plate-change.scss',
})
export class PlateChange {
  readonly card = input.required<ParkingCard>();
  readonly captions = input({ old: '原车牌号', new: '新车牌号码', placeholder: '请输入新车牌号码' });
  readonly cancelled = output();
  readonly applied = output();
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly carNumber = signal('');

  protected async openKeyboard() {
    // `undefined` means that no plate came back, so the earlier one stays; an empty string does
    // replace it.
    const plate = await this.stack.openModal('Plates', { plates: this.carNumber() });
    if (plate !== undefined) this.carNumber.set(plate);
  }

  protected submit() {
    const carNumber = this.carNumber();
    // A plate of nothing but blanks stops here, before any request.
    if (!carNumber.trim()) return this.tell('请输入修改后的车牌号');
    this.cards
      .wxEditCarNumber({ carNumber, cardInfoId: this.card().id })
      .pipe(this.whenAccepted)
      .subscribe(() => {
        // `tell` does not wait for the alert to be closed, so `applied` is emitted while it may
        // still be open.
        this.tell('提交成功');
        this.applied.emit();
      });
  }

  private tell(message: string) {
    void this.dialogs.alert(message, { title: '温馨提示', confirm: 'OK' });
  }
}
