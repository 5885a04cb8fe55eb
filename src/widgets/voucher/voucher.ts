import { Component, input } from '@angular/core';

/**
 * A coupon: its value on a coloured background, and beside it the content between the tags. A used coupon is grey, one
 * that cannot be used yet is faded.
 */
@Component({
  selector: 'app-voucher',
  host: { class: 'card', '[class]': 'look()' },
  template: `
    <div class="worth">
      <strong>{{ worth() }}</strong>
      @if (kind()) {
        <small>{{ kind() }}</small>
      }
    </div>
    <div class="about"><ng-content /></div>
    <ng-content select="details" />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      overflow: hidden;
      padding: 0;
    }

    .worth {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: 2px;
      /* Moves above the text beside it where that would have too little room. */
      flex: 1 0 auto;
      min-width: clamp(88px, 28vw, 108px);
      padding: var(--edge) 8px;
      background: linear-gradient(150deg, #ff8a45, var(--accent-strong));
      color: #fff;
    }

    strong {
      font-size: 22px;
      line-height: 1.3;
      white-space: nowrap;
    }

    small {
      font-size: var(--size-tiny);
    }

    :host(.spent) .worth {
      background: #9aa1ab;
    }

    :host(.faded) .worth {
      opacity: 0.5;
    }

    .about {
      flex: 999 1 140px;
      min-width: 0;
      padding: 14px var(--edge);
    }
  `,
})
export class Voucher {
  readonly worth = input.required<string>();
  readonly kind = input('');
  readonly look = input<'' | 'spent' | 'faded'>('');
}
