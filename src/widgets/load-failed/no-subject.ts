import { Component } from '@angular/core';

/** For pages that have nothing to show, since they were opened by their address instead of by another page. */
@Component({
  selector: 'app-no-subject',
  template: `<div class="empty-state">没有可显示的内容</div>`,
})
export class NoSubject {}
