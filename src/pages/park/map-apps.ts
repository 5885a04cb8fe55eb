import { Injectable, inject } from '@angular/core';
import { AppLauncher } from '@/platform/app-launcher';
import { Device } from '@/platform/device';
import { Dialogs } from '@/providers/dialogs';
import { bd_decrypt } from './coordinates';
import { ParkRecord } from './parks.service';

interface MapApp {
  label: string;
  /** The app's name in the alert that it has to be installed. */
  name: string;
  androidPackage: string;
  link: (park: ParkRecord) => string;
}

/** These apps expect a plain address, in which only characters that would break the link are encoded. */
const addressOf = ({ address }: ParkRecord) =>
  (address ?? '').replace(/[%&#]/g, (sign) => encodeURIComponent(sign));

const baidu: MapApp = {
  label: '百度地图',
  name: '百度',
  androidPackage: 'com.baidu.BaiduMap',
  // The only app that takes the coordinates as they are stored.
  link: ({ latitude, longitude }) =>
    `baidumap://map/geocoder?location=${latitude},${longitude}&src=andr.baidu.openAPIdemo`,
};

const gaode: MapApp = {
  label: '高德地图',
  name: '高德',
  androidPackage: 'com.autonavi.minimap',
  link: (park) => {
    const { lat, lng } = bd_decrypt(park.longitude, park.latitude);
    return `androidamap://viewMap?sourceApplication=禾岚合伙人&poiname=${addressOf(park)}&lat=${lat}&lon=${lng}&dev=0`;
  },
};

const tencent: MapApp = {
  label: '腾讯地图',
  name: '腾讯',
  androidPackage: 'com.tencent.map',
  link: (park) => {
    const { lat, lng } = bd_decrypt(park.longitude, park.latitude);
    return `qqmap://map/routeplan?type=bus&from=我的位置&fromcoord=0,0&to=${addressOf(park)}&tocoord=${lat},${lng}&policy=1&referer=myapp`;
  },
};

/** Shows the way to a park in a map app of the phone. */
@Injectable({ providedIn: 'root' })
export class MapApps {
  private readonly device = inject(Device);
  private readonly launcher = inject(AppLauncher);
  private readonly dialogs = inject(Dialogs);

  async offer(park: ParkRecord) {
    const app = await this.dialogs.choose(this.device.isIos ? [baidu] : [gaode, baidu, tencent]);
    if (!app) return;
    if (!this.launcher.isAvailable) return void this.dialogs.confirm('该功能当前不可使用');
    try {
      await this.launcher.start(app.link(park), app.androidPackage);
    } catch {
      void this.dialogs.confirm(`请先安装${app.name}地图APP，才能进行导航`);
    }
  }
}
