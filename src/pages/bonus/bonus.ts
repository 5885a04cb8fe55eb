import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { rowsIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { RewardTaskService } from '@/providers/reward-task-service';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RewardTasks } from '@/widgets/reward-tasks/reward-tasks';

/** The person's bonus money and coins, and the tasks that pay more of them. */
@Component({
  selector: 'page-bonus',
  imports: [Icon, IonContent, LoadFailed, PageHeader, RewardTasks],
  templateUrl: './bonus.html',
  styleUrl: './bonus.scss',
})
export class BonusPage {
  private readonly rewards = inject(RewardTaskService);
  protected readonly stack = inject(PageStack);

  protected readonly totals = new Loaded(() =>
    this.rewards.getBonus().pipe(
      successful(),
      map((totals) => totals ?? {}),
    ),
  );
  protected readonly tasks = new Loaded(() =>
    this.rewards.taskList().pipe(
      successful(),
      map((tasks) => rowsIn(tasks?.collection)),
    ),
  );

  ionViewWillEnter() {
    this.totals.load();
    this.tasks.load();
  }
}
