/*
 * Shows the post change form without a record, so that it starts empty and creates an application,
 * and leaves the page once the form reports the save.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PostChangeForm } from '../post-change-form/post-change-form';

@Component({
  selector: 'page-replace-post-add',
  imports: [PageHeader, PostChangeForm],
  template: `
    <ion-header pageTitle="新增调岗申请" />
    <app-post-change-form (saved)="stack.pop()" />
  `,
})
export class ReplacePostAddPage {
  protected readonly stack = inject(PageStack);
}
