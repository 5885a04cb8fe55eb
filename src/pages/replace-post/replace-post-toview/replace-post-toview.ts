/*
 * The page loads one application by its id and shows it in full. The status of the loaded record
 * decides whether the header offers a menu to edit or delete it. Editing hands the loaded record
 * to the next page, and deleting asks first, then leaves this page.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { switchMap } from 'rxjs';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ReplacePostService } from '@/providers/replace-post-service';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PostChange } from '@/widgets/post-change/post-change';

/** An application in full. One that was rejected or never submitted can be changed and deleted. */
@Component({
  selector: 'page-replace-post-toview',
  imports: [IonContent, LoadFailed, MoreMenu, PageHeader, PostChange],
  template: `
    <ion-header pageTitle="调岗申请">
      @if (canChange()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      <app-load-failed [of]="change" />
      @if (change.value(); as record) {
        <app-post-change [record]="record" />
      }
    </ion-content>
  `,
})
export class ReplacePostToviewPage {
  readonly id = input('');
  private readonly service = inject(ReplacePostService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly change = recordOf(this.id, (id) => this.service.get(id));
  /**
   * Built once, but the record is read when an entry is chosen, so the edit page gets the latest
   * loaded one.
   */
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('ReplacePostEditPage', { item: this.change.value() }) },
    { label: '删除', act: () => this.remove() },
  ];

  /**
   * Ionic calls this each time the page is about to show, also on return from a page above it, so
   * the record is fetched afresh.
   */
  ionViewWillEnter() {
    this.change.load();
  }

  protected canChange() {
    // String lets a numeric 2 match '2'. Before the record has loaded, the text is 'undefined',
    // which matches neither code, and the menu stays hidden.
    return ['2', '9'].includes(String(this.change.value()?.auditStatus));
  }

  private async remove() {
    const title = this.change.value()?.applicant;
    if (!(await this.dialogs.confirm('请问是否需要删除？', { title }))) return;
    this.service
      .deleteObj(this.id())
      .pipe(
        this.whenAccepted,
        switchMap(() => this.dialogs.alert('操作成功')),
      )
      .subscribe(() => void this.stack.pop());
  }
}
