import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { MenuMap } from '@/providers/user-record';
import { IconName } from '@/widgets/icon/drawings';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';

interface Tile {
  label: string;
  icon: IconName;
  /** The flag of the user record that shows the tile; without one, everybody sees it. */
  feature?: keyof MenuMap;
  /** The page that the tile opens; without one, it says that the feature is coming. */
  page?:
    | 'ChooseCompanyPage'
    | 'EntryManagePage'
    | 'UserArchivesPage'
    | 'ContractManagementPage'
    | 'UserPositivePage'
    | 'ReplacePostPage'
    | 'MyArchives';
}

const groups: Tile[][] = [
  [
    { label: '部门架构', icon: 'icon-zuzhijigou', feature: 'bmjg', page: 'ChooseCompanyPage' },
    { label: '入职管理', icon: 'icon-ruzhiguanli', feature: 'hr_entry', page: 'EntryManagePage' },
    { label: '员工档案', icon: 'icon-qiyeguanli', feature: 'ygda', page: 'UserArchivesPage' },
    { label: '合同管理', icon: 'icon-hetong', feature: 'hrContract', page: 'ContractManagementPage' },
    { label: '转正管理', icon: 'icon-zhuanzhengguanli', feature: 'zzgl', page: 'UserPositivePage' },
    { label: '调岗管理', icon: 'icon-tiaogangguanli', feature: 'replacePost', page: 'ReplacePostPage' },
  ],
  [
    { label: '离职管理', icon: 'icon-lizhiguanli', feature: 'lzgl' },
    { label: '考勤管理', icon: 'icon-kaoqinguanli' },
  ],
  [
    { label: '招聘管理', icon: 'icon-zhaopinguanli' },
    { label: '我的档案', icon: 'icon-wodedangan', feature: 'wdda', page: 'MyArchives' },
  ],
];

/** The menu of a company's HR features. The server decides which of them the user sees. */
@Component({
  selector: 'page-personnel-management',
  imports: [Icon, IonContent, PageHeader],
  template: `
    <ion-header pageTitle="人事管理" />
    <ion-content>
      @for (tiles of groups(); track $index) {
        @if (tiles.length) {
          <div class="card tiles">
            @for (tile of tiles; track tile.label) {
              <button (click)="open(tile)">
                <span class="round"><app-icon [name]="tile.icon" /></span>{{ tile.label }}
              </button>
            }
          </div>
        }
      }
    </ion-content>
  `,
})
export class PersonnelManagementPage implements OnInit {
  private readonly appConfig = inject(AppConfigService);
  private readonly stack = inject(PageStack);

  /** Read once: the tiles stay where they are while the page is open. */
  private readonly features = signal(this.appConfig.user().menuMap ?? {});
  protected readonly groups = computed(() =>
    groups.map((tiles) => tiles.filter(({ feature }) => !feature || this.features()[feature])),
  );

  ngOnInit() {
    this.appConfig.getLoginStatus().subscribe((signedIn) => {
      if (!signedIn) this.features.set({});
    });
  }

  protected open({ page, label: title }: Tile) {
    void (page ? this.stack.push(page) : this.stack.push('UpcomingRelease', { title }));
  }
}
