import { beforeEach, expect, it } from 'vitest';
import { hunts } from '../../../../world/tables/features/drill/index';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import type { BaseView } from '../../../app/screens/BaseView';
import { ViewController } from '../../../app/screens/ViewController';
import type { Button, DisplayNode, List } from '../../../engine/index';
import { advance, finishLoading } from '../../../engine/testing';
import { formatReceive } from '../../../net/formatReceive';
import { services } from '../../../services';
import { bagGame, byName, isOpen, open, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import '../../rewards/ReceiveRewardView';
import '../hub/ManoeuvreView';
import '../takeReplies';
import './ManoeuvreAcceptTaskView';
import './ManoeuvreChangeSoldierView';
import './ManoeuvreTaskInfoView';
import type { SoldierCard } from '../frame/SoldierCard';
import type { AcceptedTask } from './AcceptedTask';
import type { TaskNotice } from './TaskNotice';

bagGame();

const [HUB, ACCEPT, PICKER, INFO] = [
  'ManoeuvreView',
  'ManoeuvreAcceptTaskView',
  'ManoeuvreChangeSoldierView',
  'ManoeuvreTaskInfoView',
] as const;
const TASKS = 'solider/getSoliderTaskData';
const taskOf = (name: string) => hunts.findIndex((row) => row?.name === name);
const replies = (route: string, more: object, state = 0, data: unknown = {}) => {
  const whole = { state, data, ...more };
  formatReceive(whole);
  MessageHelper.event(route, whole);
};
const place = (positionID: number, task: string, more: object = {}) => ({
  taskTypeID: 1,
  positionID,
  taskID: taskOf(task),
  isWaitting: false,
  RemindTime: 0,
  needTime: 1800,
  ...more,
});
/** Soldiers of a kind. The ids count the arms one after the other, with four ranks each. */
const soldiers = (soliderID: number, soliderNum: number) => ({
  soliderID,
  soliderTypeID: Math.ceil(soliderID / 4),
  quality: ((soliderID - 1) % 4) + 1,
  soliderNum,
  soliderFightNum: 0,
  soliderInHurt: 0,
  soliderInHospital: 0,
});
const cells = <T>(name: string, view: string = HUB) => {
  const { view: shown } = ViewController.getInstance().viewList.get(view) as BaseView;
  return shown!.getChildByName<List>(name)!.cells as unknown as T[];
};
const settled = async () => {
  await finishLoading();
  advance(16, 1);
};
const tap = (cell: object) => {
  (cell as DisplayNode).rowClick!();
  return settled();
};

beforeEach(async () => {
  services.GameSwitch.getInstance().switchObj = {};
  await open(HUB);
  await pressOn('yyBtn');
  sent.length = 0;
  const taskPositionData = [[place(1, '猎狼'), place(2, '护粮', { isWaitting: true, RemindTime: 90 })], [], []];
  replies(TASKS, { taskPositionData, unlockPos: [[12, 25], [5], []], missionData: [] });
  return () => ViewController.getInstance().closeView(HUB);
});

it('shows places that offer, rest and open later, and opens with the first reply', async () => {
  const notices = cells<TaskNotice>('taskList');
  expect(notices.map(({ isLock, isCooling }) => [isLock.selectedIndex, isCooling.selectedIndex])).toEqual([
    [1, 0],
    [1, 1],
    [0, 0],
    [0, 0],
  ]);
  expect([notices[0]!.title, notices[1]!.taskRefreshCDTxt.text, notices[3]!.unLockCondition.text]).toEqual([
    '猎狼',
    '00:01:30',
    '25级解锁',
  ]);
  for (const notice of notices.slice(1, 3)) await tap(notice);
  expect(toasts).toEqual(['任务冷却中，暂不能接取任务！', '无法解锁此任务']);
  replies(TASKS, {}, 1, '此功能暂未解锁');
  expect([byName('taskList').visible, byName('UnlockTaskTips').parent!.visible]).toEqual([false, true]);
});

it('sends chosen soldiers who together meet what the task asks', async () => {
  replies('x', { soliderTraningData: [soldiers(1, 25), soldiers(5, 40), soldiers(13, 9)] });
  await open(ACCEPT, { taskId: taskOf('猎狼') });
  const free = () => cells<SoldierCard>('list', ACCEPT);
  const chosen = () => cells<SoldierCard>('selectList', ACCEPT);
  const pickAll = async (index: number) => {
    await tap(free()[index]!);
    await pressOn('confirmBtn', PICKER);
  };
  // The task takes no siege engines.
  expect(free().map(({ title }) => title)).toEqual(['乡勇弓手', '乡勇']);
  await pressOn('acceptBtn');
  expect([toasts, sent]).toEqual([['条件不满足！'], []]);

  await pickAll(0);
  // The task takes thirty soldiers at most, so five more can go.
  await pickAll(1);
  expect(chosen().map(({ soldierCount, isNone }) => isNone.selectedIndex || soldierCount.text)).toEqual([
    '兵力:25',
    '兵力:5',
    1,
  ]);
  expect(free()[0]!.soldierCount.text).toBe('兵力:0');
  await pressOn('acceptBtn');
  expect(toasts.length).toBe(2);

  // The soldiers are too weak. A better kind takes the place of some.
  replies('x', { soliderTraningData: [soldiers(1, 25), soldiers(5, 40), soldiers(8, 12)] });
  MessageHelper.event('massage_manoeuvre_change_soldier', {
    ...(chosen()[0]!.data as object),
    count: 13,
  });
  await pickAll(2);
  await pressOn('acceptBtn');
  expect(sent).toEqual([
    ['solider/newSoliderTaskStart', { taskTypeID: 1, positionID: 1, soliderID: [1, 5, 8], soliderNum: [13, 5, 12] }],
  ]);
  replies('solider/newSoliderTaskStart', {}, 1, '稍后再试');
  expect(isOpen(ACCEPT)).toBe(true);
  replies('solider/newSoliderTaskStart', {});
  expect([isOpen(ACCEPT), toasts.slice(-2)]).toEqual([false, ['稍后再试', '接取任务成功！']]);
});

it('counts them home, and shows what they bring', async () => {
  const mission = { taskID: taskOf('猎狐'), taskIndex: 7, soliderID: [1], soliderNumber: [5], isOver: false };
  replies('x', { missionData: [{ ...mission, remindtime: 3 }] });
  const out = () => cells<AcceptedTask>('acceptTaskList')[0]!;
  advance(1000);
  expect(out().countDown.text).toBe('00:00:02');
  await tap(out());
  const collect = () => byName<Button>('receiveBtn');
  expect(collect().enabled).toBe(false);
  advance(2000);
  expect([out().countDown.text, collect().enabled]).toEqual(['任务已完成', true]);
  await pressOn('receiveBtn', INFO);
  expect(sent.at(-1)).toEqual(['solider/completeSoliderTask', { taskIndex: 7 }]);
  replies('solider/completeSoliderTask', { items: [{ itemID: 450, count: 4 }], missionData: [] });
  expect([isOpen(INFO), cells('acceptTaskList').length]).toEqual([false, 0]);
  await settled();
  expect(isOpen('ReceiveRewardView')).toBe(true);
});

it('leaves the list of those who are out where the player has moved it', async () => {
  const mission = { taskID: taskOf('猎狐'), soliderID: [1], soliderNumber: [5], remindtime: 60, isOver: false };
  replies('solider/newSoliderTaskStart', {
    missionData: [1, 2, 3, 4, 5].map((taskIndex) => ({ ...mission, taskIndex })),
  });
  const list = byName<List>('acceptTaskList');
  list.scrollTo(600);
  advance(1000);
  expect(list.scrollValue).toBe(600);
});
