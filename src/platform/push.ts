/*
 * Passes calls on to the shell's push plugin and turns taps on notices into a stream that the app
 * can subscribe to.
 */
import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { Subject } from 'rxjs';

interface PushPlugin {
  init(): Promise<void>;
  getRegistrationID(): Promise<unknown>;
  setAlias(call: { sequence: number; alias: string }): Promise<unknown>;
  deleteAlias(call: { sequence: number }): Promise<unknown>;
  addListener(event: 'openNotification', tapped: (notice: unknown) => void): Promise<unknown>;
}

/** The shell's push component. Without it every call fails, and no notice is ever tapped. */
@Injectable({ providedIn: 'root' })
export class Push {
  private readonly plugin = registerPlugin<PushPlugin>('JPush');
  /**
   * Replays nothing: a subscriber gets only the taps that come after it subscribed.
   */
  readonly taps = new Subject<unknown>();

  constructor() {
    // Swallows the rejection that a shell without the plugin causes here. The methods below leave
    // their failures to the caller instead.
    this.plugin.addListener('openNotification', (notice) => this.taps.next(notice)).catch(() => undefined);
  }

  init() {
    return this.plugin.init();
  }

  getRegistrationID() {
    return this.plugin.getRegistrationID();
  }

  setAlias(call: { sequence: number; alias: string }) {
    return this.plugin.setAlias(call);
  }

  deleteAlias(call: { sequence: number }) {
    return this.plugin.deleteAlias(call);
  }
}
