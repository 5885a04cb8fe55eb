import { Injectable } from '@angular/core';
import { fromEvent, map } from 'rxjs';

interface AnboPlugin {
  anBoInit(): void;
  openBanner(done: () => void, failed: () => void): void;
  hiddenBanner(done: () => void, failed: () => void): void;
}

const ignore = () => undefined;

/** The shell's advertisement plugin. Where it is missing every call is skipped. */
@Injectable({ providedIn: 'root' })
export class Advertisement {
  /** What happened to the banner: "4" it was shown, "6" the person opened it. */
  readonly events = fromEvent<Event & { anboType: string | number }>(window, 'anboEvent').pipe(
    map(({ anboType }) => String(anboType)),
  );

  start() {
    this.plugin?.anBoInit();
  }

  openBanner() {
    this.plugin?.openBanner(ignore, ignore);
  }

  hideBanner() {
    this.plugin?.hiddenBanner(ignore, ignore);
  }

  private get plugin() {
    return (window as { anbo?: AnboPlugin }).anbo;
  }
}
