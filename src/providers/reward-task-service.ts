import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { PageRequest, silent } from '@/kit/replies';
import { ServerCalls } from './server-calls';

/** A task that pays coins, with its next step. */
export interface RewardTask {
  taskManageId: string;
  taskStepId?: string;
  name: string;
  currentStep?: number;
  totalStep?: number;
  /** Names the tab on which the step is done. */
  taskStepName: string | null;
  gold: number;
  type?: string;
  /** Whether the advertisement there has to be seen or to be opened. */
  operationType: 'BROWSE' | 'CLICK';
  /** Seconds until the step may be started. */
  nextTaskStepTime: number | null;
  completeStatus: 'TO_COMPLETE' | 'HAD_COMPLETE';
}

/** Coins that were earned or spent. */
export interface GoldRecord {
  desc: string | null;
  createTime: Time;
  /** Below 0 where coins became bonus money. */
  amount: number;
  /** The bonus money that they became, in yuan. */
  totalMoney?: number | null;
}

type Step = Pick<RewardTask, 'taskManageId' | 'taskStepId'>;

/** Advertisements, and the tasks that are done by looking at them. */
@Injectable({ providedIn: 'root' })
export class RewardTaskService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');

  /** The id of the advertisement to show now; empty when there is none. */
  getADLaunch(advertiseCode: 'banner') {
    return this.portal.get<string>('advertiserLaunchNew/getLaunch', { advertiseCode }, silent);
  }

  /** Counts a showing of the advertisement. */
  afterADLaunch(id: string) {
    return this.portal.get('advertiserLaunchNew/afterLaunch', { id }, silent);
  }

  taskList() {
    return this.portal.getRows<RewardTask>('appTaskManagement/list', {
      pageSize: 50,
      pageNum: 1,
      silently: true,
    });
  }

  /** The coins that the person holds, and their bonus in yuan. */
  getBonus() {
    return this.portal.get<{ totalGlod?: number; bonus?: number }>(
      'appTaskRecord/getTotalGolenAndBonus',
      {},
      silent,
    );
  }

  goldLit({ page: pageNum, ...page }: PageRequest) {
    return this.portal.getRows<GoldRecord>('appTaskRecord/list', {
      ...page,
      pageNum,
      sort: 'createTime',
      dir: 'desc',
    });
  }

  doTask({ taskManageId, taskStepId }: Step) {
    return this.portal.change('appTaskManagement/doTask', {
      taskManageId,
      taskStepId,
    });
  }

  /** Pages send this by themselves. It is no `change()`: after a failure they would load again and send it again. */
  completeTask({ taskManageId, taskStepId }: Step) {
    return this.portal.post('appTaskManagement/completeTask', {
      taskManageId,
      taskStepId,
    });
  }
}
