/*
 * Loads the person's totals of money and coins together with the list of reward tasks. The task
 * list drives both: its loader also starts the totals, so one refresh on entry updates the whole
 * page.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { RewardTaskService } from '@/providers/reward-task-service';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RewardTasks } from '@/widgets/reward-tasks/reward-tasks';

/** The person's bonus money and coins, and the tasks that pay more of them. */
@Component({
  selector: 'page-bonus',
  imports: [Icon, ListContent, PageHeader, RewardTasks],
  templateUrl: './bonus.html',
  styleUrl: './bonus.scss',
})
export class BonusPage {
  private readonly rewards = inject(RewardTaskService);
  protected readonly stack = inject(PageStack);

  /**
   * Missing totals count as 0, so a successful but empty reply gives { money: 0, coins: 0 }.
   */
  protected readonly totals = new Loaded(() =>
    this.rewards.getBonus().pipe(
      successful,
      map((totals) => ({ money: totals?.bonus ?? 0, coins: totals?.totalGlod ?? 0 })),
    ),
  );
  protected readonly tasks = new PagedList(() => {
    // Started alongside the tasks and not waited for, so the list does not depend on the totals
    // arriving.
    this.totals.load();
    // The reply holds the whole collection, which onePage wraps in the form that PagedList
    // expects.
    return this.rewards.taskList().pipe(
      successful,
      map((reply) => onePage(reply?.collection)),
    );
  });

  ionViewWillEnter() {
    this.tasks.refresh();
  }
}
