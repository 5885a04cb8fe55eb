import {
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { isWebAddress } from '@/platform/web-browser';
import { ProgressBar } from '../progress-bar/progress-bar';

/** Shows a web page in the free part of the app's page, with a progress bar while it loads. */
@Component({
  selector: 'app-web-frame',
  imports: [ProgressBar],
  host: { '(window:message)': 'receive($event)' },
  template: `
    @if (address(); as address) {
      @if (!loaded()) {
        <progress-bar />
      }
      <iframe #frame [title]="name()" [src]="address" (load)="loaded.set(true)"></iframe>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      flex: 1;
    }

    progress-bar {
      position: absolute;
      z-index: 1;
      inset: 0 0 auto;
    }

    iframe {
      flex: 1;
      border: 0;
    }
  `,
})
export class WebFrame {
  readonly name = input.required<string>();
  /** Anything but a web address shows nothing. */
  readonly url = input.required<string>();
  /** Emits the messages of the framed page. Messages from elsewhere are ignored. */
  readonly posted = output<MessageEvent>();
  private readonly sanitizer = inject(DomSanitizer);
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  protected readonly address = computed(() =>
    isWebAddress(this.url()) ? this.sanitizer.bypassSecurityTrustResourceUrl(this.url()) : undefined,
  );
  protected readonly loaded = linkedSignal({ source: this.url, computation: () => false });

  protected receive(event: MessageEvent) {
    if (event.source && event.source === this.frame()?.nativeElement.contentWindow) this.posted.emit(event);
  }
}
