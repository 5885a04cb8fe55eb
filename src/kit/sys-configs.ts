import { Injectable } from '@angular/core';
import settings from '@/settings.json';

/** The addresses of the servers. Every request goes to one of these followed by its path, joined as they are. */
@Injectable({ providedIn: 'root' })
export class SysConfigs {
  private readonly root = settings.siteRoot || new URL('.', document.baseURI).href;

  readonly SERVER_HOST = this.root;
  readonly SERVER_PORTAL = `${this.root}rest/portal/`;
  readonly SERVER_ERP = `${this.root}rest/property/`;
  readonly SERVER_PROFILE = `${this.root}rest/profile/`;
  readonly SERVER_PARKING = `${this.root}rest/parking/`;
  readonly SERVER_PAY = `${this.root}rest/pay/`;
  readonly SERVER_SOCKET = this.root;
  readonly SERVER_LUMESK = `${this.root}rest/lumesk/`;
  readonly SYSTEM_ERP = `${this.root}rest/erp/`;
  readonly SYSTEM_VARN = this.root;
  readonly SERVER_HARDWARE = `${this.root}rest/hardware/`;
  /** Without its closing slash, for paths that begin with one. */
  readonly SYSTEM_BASE = this.root.replace(/\/$/, '');
  readonly SERVER_HR = `${this.root}rest/hr/`;
  /** The second web site, which holds the cashier and the parking pages; without a closing slash. */
  readonly SYSTEM_BASE_CN = settings.secondSiteRoot || this.SYSTEM_BASE;

  /** The address of a file that a record names. A relative one belongs to the server, wherever the app runs. */
  fileAddress(link: string) {
    try {
      return new URL(link, this.root).href;
    } catch {
      return link;
    }
  }
}
