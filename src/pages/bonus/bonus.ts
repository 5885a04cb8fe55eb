import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { forkJoin, map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { RewardTaskService } from '@/providers/reward-task-service';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RewardTasks } from '@/widgets/reward-tasks/reward-tasks';

/** The person's bonus money and coins, and the tasks that pay more of them. */
@Component({
  selector: 'page-bonus',
  imports: [EmptyValuePipe, Icon, IonContent, LoadFailed, PageHeader, RewardTasks],
  templateUrl: './bonus.html',
  styleUrl: './bonus.scss',
})
export class BonusPage {
  private readonly rewards = inject(RewardTaskService);
  protected readonly stack = inject(PageStack);

  protected readonly bonus = new Loaded(() =>
    forkJoin({
      totals: this.rewards.getBonus().pipe(successful()),
      tasks: this.rewards.taskList().pipe(successful()),
    }).pipe(
      map(({ totals, tasks }) => ({
        money: totals?.bonus ?? 0,
        coins: totals?.totalGlod ?? 0,
        tasks: rowsIn(tasks?.collection),
      })),
    ),
  );

  ionViewWillEnter() {
    this.bonus.load();
  }
}
