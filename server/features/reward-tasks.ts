/*
 * Pays coins for short tasks made of ordered steps. The task list shows one step for each task,
 * nextStep checks that a request names the step that is due, and completeTask pays for it and
 * moves the progress on. That progress, with coins and records, is kept per account and is tied to
 * tasks by position, so the order of the tasks array also determines the ids.
 */
import type { GoldRecord, RewardTask } from '@/providers/reward-task-service';
import { Account, perAccount } from '../accounts';
import { day, dayText } from '../clock';
import { Refusal, on, pageOf } from '../platform';

interface Task {
  name: string;
  type?: 'VIDEO';
  steps: (Pick<RewardTask, 'operationType' | 'gold'> & { name: string })[];
  /** Seconds from one step to the next. */
  pause: number;
}
const tasks: Task[] = [
  {
    name: '逛逛园区服务',
    steps: [
      { name: '浏览物业服务页广告', operationType: 'BROWSE', gold: 10 },
      { name: '浏览临时停车页广告', operationType: 'BROWSE', gold: 20 },
    ],
    pause: 60,
  },
  {
    name: '了解品牌活动',
    steps: [{ name: '打开我的页面广告', operationType: 'CLICK', gold: 50 }],
    pause: 0,
  },
  {
    name: '观看园区宣传片',
    type: 'VIDEO',
    steps: [{ name: '看完一段视频', operationType: 'BROWSE', gold: 30 }],
    pause: 0,
  },
];

/** Every midnight the coins of a day become bonus money: a hundred of them are one yuan. */
const pastRecords = (): GoldRecord[] => {
  const midnight = Date.parse(`${dayText()}T00:00+08:00`);
  return Array.from({ length: 8 }, (_, ago) => {
    const exchanged = midnight - ago * day;
    // A day earns 50 + 30 = 80 coins, which leave as -80 and become 0.8 yuan.
    return [
      { desc: '金币兑换奖金', amount: -80, totalMoney: 0.8, createTime: exchanged },
      { desc: '了解品牌活动', amount: 50, createTime: exchanged - 0.2 * day },
      { desc: '逛逛园区服务', amount: 30, createTime: exchanged - 0.4 * day },
    ];
  }).flat();
};

/** How far a person has come with each task: the steps done, and when the next may be started. */
const progressOf = perAccount(({ role }) => ({
  coins: 0,
  records: role ? pastRecords() : [],
  tasks: tasks.map(() => ({ done: 0, next: 0 })),
}));

const stepId = (task: number, step: number) => `step-${task + 1}-${step + 1}`;

on('GET rest/portal/appTaskManagement/list', ({ user }) => {
  const collection = tasks.flatMap(({ name, type = 'BANNER', steps }, index): RewardTask[] => {
    const { done = 0, next = 0 } = progressOf(user).tasks[index] ?? {};
    // Keeps the last step on show once a task is finished: with two steps, done = 2 gives index 1,
    // shown as step 2 of 2 with HAD_COMPLETE.
    const current = Math.min(done, steps.length - 1);
    return steps.slice(current, current + 1).map(({ name: taskStepName, gold, operationType }) => ({
      taskManageId: `task-${index + 1}`,
      taskStepId: stepId(index, current),
      name,
      type,
      currentStep: current + 1,
      totalStep: steps.length,
      taskStepName,
      gold,
      operationType,
      nextTaskStepTime: Math.max(0, Math.ceil((next - Date.now()) / 1000)),
      completeStatus: done < steps.length ? 'TO_COMPLETE' : 'HAD_COMPLETE',
    }));
  });
  return { collection, totalSize: collection.length };
});

type Step = Pick<RewardTask, 'taskManageId' | 'taskStepId'>;

/** The step that the request names, if it is the one that comes next. */
function nextStep(user: Account, { taskManageId, taskStepId }: Step) {
  // 'task-2' gives index 1; an id without a number gives NaN, finds no task and ends in the
  // refusal below.
  const index = Number(taskManageId.replace('task-', '')) - 1;
  const task = tasks[index];
  const state = progressOf(user).tasks[index];
  const step = state && task?.steps[state.done];
  // After the last step steps[done] is undefined, so a finished task, a repeated step and a step
  // out of turn are refused alike.
  if (!step || taskStepId !== stepId(index, state.done)) throw new Refusal('该任务已完成');
  if (state.next > Date.now()) throw new Refusal('还没到领取时间');
  return { task, state, step };
}

// Starting a step just runs the checks; nothing is stored until completeTask.
on<Step>('POST rest/portal/appTaskManagement/doTask', ({ body, user }) => void nextStep(user, body));

on<Step>('POST rest/portal/appTaskManagement/completeTask', ({ body, user }) => {
  const { task, state, step } = nextStep(user, body);
  const progress = progressOf(user);
  progress.coins += step.gold;
  progress.records.push({ desc: task.name, amount: step.gold, createTime: Date.now() });
  state.done++;
  // With a pause of 60 the second step can be completed a minute from now; after the last step
  // there is nothing to wait for.
  state.next = state.done < task.steps.length ? Date.now() + task.pause * 1000 : 0;
});

on('GET rest/portal/appTaskRecord/getTotalGolenAndBonus', ({ user }) => ({
  totalGlod: progressOf(user).coins,
  bonus: user.bonus,
}));

// Query values arrive as text, so the page numbers are converted after the spread to replace them.
on('GET rest/portal/appTaskRecord/list', ({ query, user }) =>
  pageOf(progressOf(user).records, {
    ...query,
    pageNum: Number(query['pageNum']),
    pageSize: Number(query['pageSize']),
  }),
);
