import { Injectable, inject } from '@angular/core';
import { Subject, filter, takeUntil, tap } from 'rxjs';
import { successful } from '@/kit/replies';
import { Advertisement } from '@/platform/advertisement';
import { Device } from '@/platform/device';
import { KeyValueStorage } from '@/platform/storage';
import { answered } from './accepted';
import { Dialogs } from './dialogs';
import { RewardTask, RewardTaskService } from './reward-task-service';
import { ToastMessageService } from './toast-message-service';

const viewingTime = 5000;

/** The advertisement over a page, and the steps of reward tasks that it completes. Each page provides its own. */
@Injectable()
export class Banner {
  private readonly advertisement = inject(Advertisement);
  private readonly rewards = inject(RewardTaskService);
  private readonly storage = inject(KeyValueStorage);
  private readonly device = inject(Device);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAnswered = answered();
  private readonly left = new Subject<void>();
  /** Emits when a step was completed, so that the tasks can be loaded again. */
  readonly completed = new Subject<void>();
  private adId = '';
  private openedAt = Infinity;

  /**
   * `captions` are the words by which a step names this page; without any, the banner completes no step. Opening the
   * advertisement completes one when the person comes back from it, or immediately with `atOnce`.
   */
  enter(captions: readonly string[] = [], { atOnce = false } = {}) {
    this.rewards
      .getADLaunch('banner')
      .pipe(successful, filter(Boolean), takeUntil(this.left))
      .subscribe((id) => {
        this.adId = id;
        this.advertisement.openBanner();
      });
    this.advertisement.events.pipe(takeUntil(this.left)).subscribe((event) => {
      if (event === '4') this.shown(captions);
      if (event !== '6') return;
      if (atOnce) this.completeIf('CLICK', captions);
      else this.openedAt = Date.now();
    });
    if (captions.length && !atOnce)
      this.device.resumed.pipe(takeUntil(this.left)).subscribe(() => this.cameBack(captions));
  }

  leave() {
    this.left.next();
    this.advertisement.hideBanner();
  }

  private shown(captions: readonly string[]) {
    this.rewards.afterADLaunch(this.adId).subscribe();
    this.completeIf('BROWSE', captions);
  }

  private completeIf(operation: RewardTask['operationType'], captions: readonly string[]) {
    const task = this.task();
    if (task?.operationType === operation && isDoneAt(captions, task)) this.complete(task);
  }

  private cameBack(captions: readonly string[]) {
    const task = this.task();
    if (!task) return;
    const viewed = Date.now() - this.openedAt >= viewingTime;
    this.openedAt = Infinity;
    if (!viewed) void this.dialogs.alert('请查看广告5s即可完成任务');
    else if (task.operationType !== 'CLICK') return;
    else if (isDoneAt(captions, task)) this.complete(task);
    else this.storage.remove('zelvi-task');
  }

  private complete(task: RewardTask) {
    this.rewards
      .completeTask(task)
      .pipe(
        tap(() => this.storage.remove('zelvi-task')),
        this.whenAnswered,
      )
      .subscribe(() => {
        this.toasts.showInfoString('任务完成');
        this.completed.next();
      });
  }

  private task() {
    return this.storage.getRecord<RewardTask>('zelvi-task');
  }
}

const isDoneAt = (captions: readonly string[], { taskStepName }: RewardTask) =>
  captions.some((caption) => taskStepName?.includes(caption));
