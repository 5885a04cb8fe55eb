import { signal } from '@angular/core';

/** The seconds until something can be requested again. It stays right while the app sleeps. */
export class Countdown {
  private readonly left = signal(0);
  readonly seconds = this.left.asReadonly();

  start(seconds: number) {
    const end = Date.now() + seconds * 1000;
    this.left.set(seconds);
    const timer = setInterval(() => {
      this.left.set(Math.max(0, Math.round((end - Date.now()) / 1000)));
      if (!this.left()) clearInterval(timer);
    }, 1000);
  }
}
