/*
 * Shows one staff account for reading, with a menu to edit or delete it. Entering the view
 * requests the account by the id input, and the rows and the menu appear once it has a value. Rows
 * with a key name a field of the account, those with a text function turn a code into a word.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { recordMenu } from '../record-menu';
import { SectoralStructureService, StaffAccount } from '../sectoral-structure.service';

@Component({
  selector: 'page-sectoral-structure-detail-user',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="查看员工">
      @if (staff.value()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      @if (staff.value(); as staff) {
        <app-label-rows class="card" [rows]="rows" [record]="staff" />
      }
      <app-load-failed [of]="staff" />
    </ion-content>
  `,
})
export class SectoralStructureDetailUserPage {
  readonly id = input('');
  /** The company. */
  readonly enterpriseId = input('');
  private readonly structure = inject(SectoralStructureService);
  private readonly stack = inject(PageStack);

  protected readonly staff = recordOf(this.id, (id) => this.structure.getUserDetail(id));
  /**
   * String() makes the number 0 and the text "0" count alike: either gives 男 for sex and 是 for
   * userStatus, whereas "1" gives 女 and 否.
   */
  protected readonly rows: LabelRow<StaffAccount>[] = [
    { label: '账号手机', key: 'account' },
    { label: '是否管理员', text: ({ admin }) => (admin ? '是' : '否') },
    { label: '真实姓名', key: 'userName' },
    { label: '性别', text: ({ sex }) => (String(sex) === '0' ? '男' : '女') },
    { label: '身份证号码', key: 'idNumber' },
    { label: '联系手机', key: 'phone' },
    { label: '所属部门', key: 'deptName' },
    { label: '职位', key: 'roleNames' },
    { label: '是否启用', text: ({ userStatus }) => (String(userStatus) === '0' ? '是' : '否') },
    { label: '备注', key: 'remark' },
  ];
  protected readonly menu = recordMenu({
    name: () => this.staff.value()?.userName,
    // The form needs all three: without isEdit it would start a new account, id selects the one to
    // load, and enterpriseId goes into its account check and its list of positions.
    edit: () =>
      this.stack.push('SectoralStructureAddUserPage', {
        isEdit: true,
        id: this.id(),
        enterpriseId: this.enterpriseId(),
      }),
    remove: () => this.structure.delUser(this.id()),
    // The default applies only when the text is undefined; an empty text would be passed on as it
    // is.
    removed: (text = '删除成功') => text,
  });

  ionViewWillEnter() {
    this.staff.load();
  }
}
