/*
 * Shows the terms of the card with a tick for the agreement and a button that stays disabled while
 * the tick is off. A press sends the record in `data` to the server, checks that the reply is
 * accepted, shows a dialog, and takes the page off the stack once that dialog is confirmed.
 */
import { Component, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter, switchMap } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { AgreementTick } from '@/widgets/agreement-tick/agreement-tick';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RentCardService } from '../card-list.service';

/** Activates the card that takes a tenth off the rent. */
@Component({
  selector: 'page-active-card',
  imports: [AgreementTick, IonContent, IonFooter, PageHeader],
  template: `
    <ion-header pageTitle="激活九折券" />
    <ion-content>
      <img src="assets/cardList/banner.svg" alt="租金九折券" />
      <p class="card">激活九折券后即可享受禾岚平台下所有活动园区的房租九折优惠，并有机会兑换高额租金补贴。</p>
      <app-agreement-tick [control]="agreement" agreement="CardDesc">
        <span class="link">同意《“创业者租房扶持”活动机制》</span>
      </app-agreement-tick>
    </ion-content>
    <ion-footer class="actions">
      <button class="button primary" [disabled]="!agreement.value" (click)="activate()">确认激活</button>
    </ion-footer>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
    }

    app-agreement-tick {
      align-items: center;
    }
  `,
})
export class ActiveCardPage {
  /** The record of the card, as the web page that offers it sent it. */
  readonly data = input({});
  private readonly cards = inject(RentCardService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);
  /**
   * Starts ticked, so the button works at once; clearing the tick sets false and disables it.
   */
  protected readonly agreement = new FormControl(true, { nonNullable: true });

  protected activate() {
    // The order matters: the dialog opens after the server's reply has passed whenAccepted, so a
    // refused activation shows no success. filter(Boolean) drops a false answer from the dialog,
    // which leaves the page open although the card is active by then.
    this.cards
      .activeNine(this.data())
      .pipe(
        this.whenAccepted,
        switchMap(() => this.dialogs.confirm('激活成功')),
        filter(Boolean),
      )
      .subscribe(() => void this.stack.pop());
  }
}
