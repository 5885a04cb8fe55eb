/*
 * Shows a single post change, fetched by the id handed to the page, with a failure notice in its
 * place when loading fails.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { ReplacePostService } from '@/providers/replace-post-service';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PostChange } from '@/widgets/post-change/post-change';

@Component({
  selector: 'page-posts-apply-view',
  imports: [IonContent, LoadFailed, PageHeader, PostChange],
  template: `
    <ion-header pageTitle="查看调岗" />
    <ion-content>
      <app-load-failed [of]="change" />
      @if (change.value(); as record) {
        <app-post-change [record]="record" />
      }
    </ion-content>
  `,
})
export class PostsApplyView {
  readonly id = input('');
  private readonly service = inject(ReplacePostService);
  /**
   * Gets the signal rather than its value, because the input still holds its default while the
   * fields are being set up.
   */
  protected readonly change = recordOf(this.id, (id) => this.service.get(id));

  /**
   * Ionic runs this again on return to a page kept in the stack, which the constructor would miss.
   */
  ionViewWillEnter() {
    this.change.load();
  }
}
