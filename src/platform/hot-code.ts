import { Injectable } from '@angular/core';
import { Capacitor, registerPlugin } from '@capacitor/core';
import { EMPTY, Observable } from 'rxjs';

interface HotCodePlugin {
  /** Reports each step of the sync as a number. */
  sync(
    options: { updateDialog: false; installMode: 'ON_NEXT_RESTART' },
    report: (step: { status: number } | null, error?: unknown) => void,
  ): Promise<string>;
  restart(): Promise<void>;
}

/** Updates the app's code without a release of the shell. A shell without the plugin gets no such updates. */
@Injectable({ providedIn: 'root' })
export class HotCode {
  /** The status that says an update is being installed. */
  readonly installing = 8;
  private readonly plugin = registerPlugin<HotCodePlugin>('HotCode');

  /** Fetches an update, if there is one, and installs it at the next start. */
  sync(): Observable<number> {
    if (!Capacitor.isPluginAvailable('HotCode')) return EMPTY;
    return new Observable((steps) => {
      this.plugin
        .sync({ updateDialog: false, installMode: 'ON_NEXT_RESTART' }, (step, error) => {
          if (error) steps.error(error);
          else if (step) steps.next(step.status);
        })
        .catch((error: unknown) => steps.error(error));
    });
  }

  restart() {
    void this.plugin.restart();
  }
}
