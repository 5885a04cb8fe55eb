import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { StoredPostChange } from '@/providers/replace-post-service';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PostChangeForm } from '../post-change-form/post-change-form';

/** The form that changes an application. After the save it returns to the list, not to the view that opened it. */
@Component({
  selector: 'page-replace-post-edit',
  imports: [IonContent, NoSubject, PageHeader, PostChangeForm],
  template: `
    <ion-header pageTitle="编辑调岗申请" />
    @if (item(); as record) {
      <app-post-change-form [record]="record" (saved)="stack.popTo('ReplacePostPage')" />
    } @else {
      <ion-content><app-no-subject /></ion-content>
    }
  `,
})
export class ReplacePostEditPage {
  readonly item = input<StoredPostChange>();
  protected readonly stack = inject(PageStack);
}
