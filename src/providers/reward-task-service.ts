import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ListReply, ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

/** A task that pays coins, with the step of it that comes next. */
export interface RewardTask {
  taskManageId: string;
  taskStepId?: string;
  name: string;
  currentStep?: number;
  totalStep?: number;
  /** Names the tab on which the step is done. */
  taskStepName: string;
  gold: number;
  type?: string;
  /** Whether the advertisement there has to be seen or to be opened. */
  operationType: 'BROWSE' | 'CLICK';
  /** Seconds until the step may be started. */
  nextTaskStepTime: number;
  completeStatus: 'TO_COMPLETE' | 'HAD_COMPLETE';
}

type Step = Pick<RewardTask, 'taskManageId' | 'taskStepId'>;

/** Advertisements, and the tasks that are done by looking at them. */
@Injectable({ providedIn: 'root' })
export class RewardTaskService {
  private readonly http = inject(HttpClient);
  private readonly portal = inject(SysConfigs).SERVER_PORTAL;

  /** The id of the advertisement to show now; empty when there is none. */
  getADLaunch(advertiseCode: 'banner') {
    return this.http.get<ReplyEnvelope<string>>(`${this.portal}advertiserLaunchNew/getLaunch`, {
      ...silent,
      params: { advertiseCode },
    });
  }

  /** Has a showing counted. */
  afterADLaunch(id: string) {
    return this.http.get<ReplyEnvelope>(`${this.portal}advertiserLaunchNew/afterLaunch`, {
      ...silent,
      params: { id },
    });
  }

  taskList() {
    return this.http.get<ReplyEnvelope<ListReply<RewardTask>>>(`${this.portal}appTaskManagement/list`, {
      ...silent,
      params: { pageSize: 50, pageNum: 1 },
    });
  }

  /** The coins that the person holds, and their bonus in yuan. */
  getBonus() {
    return this.http.get<ReplyEnvelope<{ totalGlod?: number; bonus?: number }>>(
      `${this.portal}appTaskRecord/getTotalGolenAndBonus`,
      silent,
    );
  }

  doTask({ taskManageId, taskStepId }: Step) {
    return this.http.post<ReplyEnvelope>(`${this.portal}appTaskManagement/doTask`, {
      taskManageId,
      taskStepId,
    });
  }

  completeTask({ taskManageId, taskStepId }: Step) {
    return this.http.post<ReplyEnvelope>(`${this.portal}appTaskManagement/completeTask`, {
      taskManageId,
      taskStepId,
    });
  }
}
