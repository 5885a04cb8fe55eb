import { Component, computed, input } from '@angular/core';
import { CodeLabel } from '@/kit/code-label';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { isSynced } from '../lock-password';
import { LockUser } from '../smart-doorlock.service';

/** A password in a list, with its holder and state. The page puts its own rows between the tags. */
@Component({
  selector: 'app-password-card',
  imports: [CodeToLabelPipe],
  host: { class: 'card' },
  template: `
    <div class="card-head">
      <h2>{{ user().name }}</h2>
      <span class="state" [class.synced]="isSynced()">{{ user().docStatus | codeToLabel: states() }}</span>
    </div>
    <ng-content />
    <div class="buttons"><ng-content select="button" /></div>
  `,
  styleUrl: './password-card.scss',
})
export class PasswordCard {
  readonly user = input.required<LockUser>();
  /** The labels of the states, which differ between users and visitors. */
  readonly states = input.required<readonly CodeLabel[]>();
  protected readonly isSynced = computed(() => isSynced(this.user()));
}
