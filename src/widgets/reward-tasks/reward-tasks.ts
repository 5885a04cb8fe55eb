import { Component, effect, inject, input, signal } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { Tabs } from '@/navigation/tabs';
import { Device } from '@/platform/device';
import { KeyValueStorage } from '@/platform/storage';
import { accepted } from '@/providers/accepted';
import { RewardTask, RewardTaskService } from '@/providers/reward-task-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { countDown, tabOf } from './steps';

/** The reward tasks. "去完成" starts a task's next step and leads to the tab where the step is done. */
@Component({
  selector: 'app-reward-tasks',
  templateUrl: './reward-tasks.html',
  styleUrl: './reward-tasks.scss',
})
export class RewardTasks {
  readonly tasks = input.required<readonly RewardTask[]>();
  /** The caption of the tab that shows them, if steps can be done there. */
  readonly here = input('');
  private readonly rewards = inject(RewardTaskService);
  private readonly device = inject(Device);
  private readonly storage = inject(KeyValueStorage);
  private readonly stack = inject(PageStack);
  private readonly tabs = inject(Tabs, { optional: true });
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();
  /** Seconds since the tasks were loaded. */
  private readonly elapsed = signal(0);
  protected readonly countDown = countDown;

  constructor() {
    effect((onCleanup) => {
      const longest = Math.max(0, ...this.tasks().map((task) => task.nextTaskStepTime ?? 0));
      const came = Date.now();
      this.elapsed.set(0);
      const timer = setInterval(() => {
        this.elapsed.set(Math.floor((Date.now() - came) / 1000));
        if (this.elapsed() >= longest) clearInterval(timer);
      }, 1000);
      onCleanup(() => clearInterval(timer));
    });
  }

  protected secondsLeft({ nextTaskStepTime }: RewardTask) {
    return (nextTaskStepTime ?? 0) - this.elapsed();
  }

  protected start(task: RewardTask) {
    if (this.device.isIos) return this.toasts.showInfoString('请使用android手机完成任务');
    if (task.type === 'VIDEO') return this.toasts.showInfoString('视频任务正在开发中');
    this.rewards
      .doTask(task)
      .pipe(this.whenAccepted)
      .subscribe(() => void this.handOver(task));
  }

  /** Stores the task for the page on the tab that its step names, and opens that tab. */
  private async handOver(task: RewardTask) {
    this.storage.setRecord('zelvi-task', task);
    const tab = tabOf(task.taskStepName ?? '', this.here());
    if (tab === undefined) return;
    await this.stack.pop();
    this.tabs?.select(tab);
  }
}
