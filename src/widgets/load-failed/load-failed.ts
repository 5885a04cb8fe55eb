import { Component, input } from '@angular/core';
import { Loaded } from '@/kit/loaded';
import { NoSubject } from './no-subject';

/** Says that the data of a page could not be loaded, and offers to load it again. Otherwise it shows nothing. */
@Component({
  selector: 'app-load-failed',
  imports: [NoSubject],
  template: `
    @if (of().lacksSubject?.()) {
      <app-no-subject />
    } @else if (of().hasFailed()) {
      <div class="empty-state">
        {{ of().isNothing?.() ? '暂无数据' : '内容未能加载' }}
        <button class="button" (click)="of().load()">重新加载</button>
      </div>
    }
  `,
})
export class LoadFailed {
  readonly of = input.required<
    Pick<Loaded<unknown>, 'hasFailed' | 'load'> & Partial<Pick<Loaded<unknown>, 'lacksSubject' | 'isNothing'>>
  >();
}
