/*
 * Lists the staff of one company with filters, and leads to the form for a new account or to the
 * details of a person. The company comes from the input or else from the signed-in user, and the
 * same value goes into the list's requests and to both pages that are opened. Each entry into the
 * view refreshes the list.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StaffAccount } from '../sectoral-structure.service';
import { staffControls, staffList } from '../staff-list';

/** Everybody who works for a company. */
@Component({
  selector: 'page-staff-management',
  imports: [AddButton, FilterButton, Icon, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="员工管理">
      <app-filter-button [list]="list" [controls]="controls" />
      <app-add-button (click)="add()" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (person of list.rows(); track person.id) {
        <button class="card row" (click)="open(person)">
          <app-icon name="icon-renyuanguanli" />{{ person.userName }}
        </button>
      }
    </ion-content>
  `,
  styleUrl: '../organisation.scss',
})
export class StaffManagement {
  /** The company; the user's active one when left out. */
  readonly id = input<string>();
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  /**
   * An empty id counts as left out because of the ||: '' with an active company "e7" gives "e7".
   * With neither, the result is ''.
   */
  private readonly enterpriseId = computed(() => this.id() || (this.user().activeEnterpriseId ?? ''));

  protected readonly list = staffList(() => ({ enterpriseId: this.enterpriseId() }));
  protected readonly controls = staffControls;

  /**
   * Also runs on the way back from the form or the details, so added, changed or deleted accounts
   * show up.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }

  /**
   * Without isEdit, the form starts a new account.
   */
  protected add() {
    void this.stack.push('SectoralStructureAddUserPage', { enterpriseId: this.enterpriseId() });
  }

  protected open({ id }: StaffAccount) {
    void this.stack.push('SectoralStructureDetailUserPage', { id, enterpriseId: this.enterpriseId() });
  }
}
