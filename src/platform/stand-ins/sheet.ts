import { Component, Injector, inject, input } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { modalsFor } from '@/kit/modals';

interface SheetContent {
  heading: string;
  lines?: string[];
  picture?: string;
  /** Asks for a text, with these words in its empty field. */
  question?: string;
  /** The caption of the button that says yes. */
  confirm: string;
}

/** A sheet from below that stands in for something only a phone can show. */
@Component({
  selector: 'app-sheet',
  template: `
    <h2>{{ content().heading }}</h2>
    @if (content().picture; as picture) {
      <img [src]="picture" alt="" />
    }
    @for (line of content().lines; track $index) {
      <p>{{ line }}</p>
    }
    <input #text [hidden]="!content().question" [placeholder]="content().question" />
    <div class="actions">
      <button class="button" (click)="close()">取消</button>
      <button class="button primary" (click)="close(text.value)">{{ content().confirm }}</button>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--gap);
      padding: 20px var(--edge) calc(var(--edge) + env(safe-area-inset-bottom));
    }

    h2 {
      font-size: var(--size-title);
      font-weight: 600;
    }

    img {
      max-height: 240px;
      margin: auto;
    }

    p {
      overflow-wrap: anywhere;
      white-space: pre-line;
    }

    input {
      padding: 10px var(--gap);
      border-radius: var(--radius-small);
      background: var(--ground);
    }
  `,
})
class Sheet {
  readonly content = input.required<SheetContent>();
  private readonly modals = inject(ModalController);

  protected close(text?: string) {
    void this.modals.dismiss(text);
  }
}

/** Returns the typed text, empty when none was asked for, or nothing when the person cancelled. */
export async function openSheet(injector: Injector, content: SheetContent) {
  const modals = await modalsFor(injector);
  const modal = await modals.create({ component: Sheet, componentProps: { content }, cssClass: 'sheet' });
  await modal.present();
  return (await modal.onWillDismiss<string>()).data;
}
