import { Component } from '@angular/core';
import { Icon } from '../icon/icon';

/** The button in a title bar that makes a new record of the kind that the page is about. */
@Component({
  selector: 'app-add-button',
  imports: [Icon],
  template: `<button class="icon-button" aria-label="新增"><app-icon name="icon-xinzeng" /></button>`,
})
export class AddButton {}
