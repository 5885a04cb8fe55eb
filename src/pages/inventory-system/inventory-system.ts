/*
 * Shows the menu from a single constant table. Each group becomes a title with a card of tiles,
 * and a click on a tile pushes the page named in its `component` onto the page stack. The page
 * loads no data and keeps no state of its own.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';

/** The menu of the materials pages: goods in, goods out and the warehouses. */
@Component({
  selector: 'page-inventory-system',
  imports: [Icon, IonContent, PageHeader],
  template: `
    <ion-header pageTitle="库存管理" />
    <ion-content>
      @for (group of groupList; track group.name) {
        <h2 class="section-title">{{ group.name }}</h2>
        <div class="card tiles">
          @for (tile of group.children; track tile.name) {
            <button (click)="stack.push(tile.component)">
              <span class="round"><app-icon [name]="tile.iconfont" /></span>{{ tile.name }}
            </button>
          }
        </div>
      }
    </ion-content>
  `,
})
export class InventorySystemPage {
  protected readonly stack = inject(PageStack);
  /**
   * A new entry needs only a line here. Names must differ among the groups, and among the tiles of
   * one group, because the loops track them by name. Pages are given as strings, so the menu
   * imports none of them; `as const` keeps these strings as literal types.
   */
  protected readonly groupList = [
    {
      name: '入库',
      children: [
        { name: '采购申请单', iconfont: 'icon-caigoushenqingdan', component: 'PurchasingApplyPage' },
        { name: '采购订单', iconfont: 'icon-caigoudingdan', component: 'PurchaseOrderPage' },
        { name: '入库申请', iconfont: 'icon-rukushenqingdan', component: 'StorageApplyPage' },
        { name: '入库单', iconfont: 'icon-rukudan', component: 'StorageOrderPage' },
      ],
    },
    {
      name: '出库',
      children: [
        { name: '领用申请单', iconfont: 'icon-lingyongshenqingdan', component: 'UserApplicationForm' },
        { name: '出库任务', iconfont: 'icon-chukurenwu', component: 'OutgoingTask' },
        { name: '出库单', iconfont: 'icon-chukudan', component: 'OutgoingTable' },
      ],
    },
    {
      name: '仓库',
      children: [
        { name: '当前库存', iconfont: 'icon-kucunguanli', component: 'CurrentInventoryPage' },
        { name: '固定资产', iconfont: 'icon-gudingzichan', component: 'FixedAssetsPage' },
      ],
    },
  ] as const;
}
