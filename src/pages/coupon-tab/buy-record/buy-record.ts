import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** A sample of an order on the market for cash coupons that is to come: it cannot be paid. */
@Component({
  selector: 'page-buy-record',
  imports: [IonContent, PageHeader],
  template: `
    <ion-header pageTitle="购买记录" />
    <ion-content>
      <section class="card">
        <p class="faint">订单号 : DING22088654770380006</p>
        <div class="card-head">
          <h2>270元 智能水电现金折扣8.5折</h2>
          <span class="badge good">交易成功</span>
        </div>
        <div class="pair"><span>下单时间：</span><span>2023-06-22 20:30:30</span></div>
        <div class="pair"><span>金额</span><strong>￥150</strong></div>
        <div class="foot">
          请在12:00内支付
          <button class="button accent small">去支付</button>
        </div>
      </section>
    </ion-content>
  `,
  styles: `
    .foot {
      display: flex;
      align-items: center;
      justify-content: space-between;
      margin-top: var(--gap-small);
      padding-top: var(--gap);
      border-top: 1px solid var(--line);
    }
  `,
})
export class BuyRecord {}
