import { Component } from '@angular/core';

/** Stands where a page has nothing to show or to do, since it was opened from its address and not by another page. */
@Component({
  selector: 'app-no-subject',
  template: `<div class="empty-state">没有可显示的内容</div>`,
})
export class NoSubject {}
