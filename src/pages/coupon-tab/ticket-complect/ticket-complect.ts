/*
 * Looks up a title and a hint by number and shows them above a button that pops the page.
 * `TicketGive` opens it with 1, which reads 赠送成功.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';

/**
 * The position is the key: moving or inserting an entry changes the message that a caller's `num`
 * brings up.
 */
const results = [
  { title: '发布成功', hint: '请在 [ 我的券 > 转让中 ] 对该券进行价格修改、分享好友和撤回发布的操作！' },
  { title: '赠送成功', hint: '请在 [ 我的券 > 已赠送 ] 查看该券！' },
  { title: '购买成功', hint: '请在首页 [ 现金券 > 我的券 ] 中查看！' },
];

/** Shows that a coupon was published, given or bought. */
@Component({
  selector: 'page-ticket-complect',
  imports: [IonContent],
  template: `
    <ion-content>
      <div class="empty-state">
        @if (result(); as result) {
          <img src="assets/coupons/correct.svg" alt="" />
          <h1>{{ result.title }}</h1>
          <p>{{ result.hint }}</p>
        }
        <button class="button primary" (click)="stack.pop()">我知道了</button>
      </div>
    </ion-content>
  `,
  styles: `
    ion-content {
      --background: var(--card);
      --padding-top: calc(40px + env(safe-area-inset-top));
    }

    img {
      width: 72px;
      height: 72px;
    }

    h1 {
      color: var(--text);
      font-size: 20px;
      font-weight: 600;
    }

    .button {
      margin-top: 20px;
      padding: 0 40px;
    }
  `,
})
export class TicketComplect {
  /** 0 published, 1 given, 2 bought. */
  readonly num = input<number>();
  protected readonly stack = inject(PageStack);
  /**
   * Without `num` the index is -1, where an array has no element; 3 finds nothing either. The
   * template then leaves out the picture and the texts but keeps the button.
   */
  protected readonly result = computed(() => results[this.num() ?? -1]);
}
