import { Component, inject, input, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { toggled } from '@/kit/toggled';
import { ModalRef } from '@/navigation/modal-ref';
import { AppConfigService } from '@/providers/app-config-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Organisation, OrganisationTree } from '@/widgets/organisation-tree/organisation-tree';
import { PageHeader } from '@/widgets/page-header/page-header';
import { DepartmentNode, DepartmentQuery, DeptSelectService } from './dept-select.service';

/** Picks one or several departments of the organisation. Returns a list in either case. */
@Component({
  selector: 'page-modal-department',
  imports: [IonFooter, OrganisationTree, PageHeader],
  template: `
    <ion-header pageTitle="选择部门" />
    <app-organisation-tree
      searchOn="blur"
      [organisation]="organisation"
      [chosen]="chosen()"
      (choose)="choose($event)"
      (moved)="leave()"
    />
    <ion-footer class="actions">
      <button class="button primary" (click)="confirm()">确&nbsp;定</button>
    </ion-footer>
  `,
})
export class ModalDepartmentPage {
  /** 1, the default, lists the departments of the staff records; anything else those of the platform. */
  readonly typedept = input<number>();
  /** Whether one department is chosen, not several. */
  readonly deptRadio = input<boolean>();
  /** The company whose departments are listed; without it, the server decides. */
  readonly addEnterpriseId = input<string>();
  readonly parkId = input<string>();
  readonly modal = inject<ModalRef<readonly DepartmentNode[]>>(ModalRef);
  private readonly departments = inject(DeptSelectService);
  private readonly user = inject(AppConfigService).user;
  private readonly toasts = inject(ToastMessageService);

  protected readonly chosen = signal<readonly DepartmentNode[]>([]);
  protected readonly organisation: Organisation<DepartmentNode> = {
    top: () => this.list({ deptByRoot: true, ...this.owner() }),
    under: ({ id }) => this.list({ parentId: id }),
    search: (deptName) => this.list({ deptByRoot: true, deptName, ...this.owner() }),
    canOpen: ({ isLeaf }) => isLeaf === true,
    canChoose: () => true,
  };

  protected choose(department: DepartmentNode) {
    this.chosen.update((chosen) => (this.deptRadio() ? [department] : toggled(chosen, department)));
  }

  /** A single choice is dropped when other rows are shown. */
  protected leave() {
    if (this.deptRadio()) this.chosen.set([]);
  }

  protected confirm() {
    if (this.chosen().length) this.modal.close(this.chosen());
    else this.toasts.showInfoString('请选择部门');
  }

  private list(query: DepartmentQuery) {
    const call = (this.typedept() || 1) === 1 ? 'searchHrDepts' : 'searchDepts';
    return this.departments.getDept(call, { ...query, enterpriseId: this.addEnterpriseId() || undefined });
  }

  /** Whose departments are listed. Requests below a department do not need it. */
  private owner() {
    return { adminUserId: this.user().adminUserId || undefined, parkId: this.parkId() || undefined };
  }
}
