import { Injectable, inject, signal } from '@angular/core';
import { Observable, map, of, switchMap, tap } from 'rxjs';
import { silent, successful } from '@/kit/replies';
import { isNewer } from '@/kit/version';
import { AppVersion } from '@/platform/app-version';
import { Device } from '@/platform/device';
import { answered } from './accepted';
import { ServerCalls } from './server-calls';

export interface AppVersionInfo {
  version?: string | number | null;
  /** "0" no update, "1" normal, "2" forced. */
  updateFlag?: string | number;
  /** What the release brings, as HTML. */
  description?: string;
  url?: string;
}

export type UpdateDetails = Pick<AppVersionInfo, 'description' | 'updateFlag' | 'url'>;

/** Checks whether a newer release is available than the installed one. */
@Injectable({ providedIn: 'root' })
export class AppUpdateService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly installed = inject(AppVersion);
  private readonly device = inject(Device);
  private readonly whenAnswered = answered();

  /** The newer release found last; empty until a check finds one. */
  readonly updateObj = signal<UpdateDetails>({});

  /** Emits whether the server offers a newer release. Completes without a value when the check fails. */
  getServeVesion(options?: typeof silent): Observable<boolean> {
    const platformType = this.device.isIos ? 'IOS' : 'Android';
    return this.portal.post<AppVersionInfo>('app/getSettingInfo', { platformType }, options).pipe(
      options ? successful : this.whenAnswered,
      switchMap((offer) => this.offersMore(offer)),
    );
  }

  getLocalVesion() {
    return this.installed.get();
  }

  /** The introduction of the platform, as HTML. */
  getUpDateContent() {
    return this.portal.get<{ bodyContent?: string }>('aboutUs/getAppPlatformIntroduction');
  }

  private offersMore({ version, updateFlag, description, url }: AppVersionInfo = {}) {
    const offered = version && version !== 'null' && Number(updateFlag ?? 1) !== 0;
    if (!offered) return of(false);
    return this.getLocalVesion().pipe(
      map((installed) => isNewer(String(version), installed)),
      tap((newer) => {
        if (newer) this.updateObj.set({ description, updateFlag, url });
      }),
    );
  }
}
