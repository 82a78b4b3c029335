import { expect, it, vi } from 'vitest';
import '../../../modules';
import { serveFiles, settle } from '../../../engine/testing';
import type { OpeningRow } from '../../../net/routes/activities';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { HALF_PRICE } from '../../../state/rewardStates';
import { QiTianLeActivityController } from './QiTianLeActivityController';

const row = (index: number, type: number, value: number, state: number) =>
  ({
    reward: { id: index + 1, day: 0, index, type, name: `任务${index}`, note: '', number: 500, recommend: [] },
    value,
    state,
  }) as never as OpeningRow;
const days = (spent: number, bought: number) => ({
  state: 0,
  data: [row(0, 1, 0, 0), row(1, 1, spent, spent < 500 ? 0 : 1), row(2, 1, 0, 0), row(3, HALF_PRICE, 0, bought)],
  dayIndex: 0,
  beginTime: 0,
  endTime: 0,
  localDateStamp: 0,
});

it('what the pack of the day costs counts at once for the task of spending', async () => {
  newGame();
  serveFiles({});
  const getQiTianLeActivityData = vi.fn(async () => days(120, 1));
  const buyQiTianLeSaleItems = vi.fn(async () => ({ state: 0, data: {} }));
  vi.spyOn(services, 'HttpManager', 'get').mockReturnValue({ getQiTianLeActivityData, buyQiTianLeSaleItems } as never);
  ObjectManager.$gameMap = { finishTask() {} } as never;
  vi.spyOn(services.MainMenuController.getInstance(), 'setQiTianLeState').mockImplementation(() => {});
  const pages = QiTianLeActivityController.getInstance();
  pages.show();
  await settle();
  const ui = pages['_qiTianLeMenu']!.getNode();
  ui.List_leftbtn.selectHandler!(3);
  getQiTianLeActivityData.mockResolvedValue(days(620, 2));
  ui.Button_buy.clicked({ stopPropagation() {} });
  await settle();
  expect([ui.Text_buy.text, ui.Button_buy.disabled]).toEqual(['已购买', true]);
  ui.List_leftbtn.selectHandler!(1);
  const [task] = ui.List_Content.cells;
  expect([task!.Text_Title.text, task!.Button_growthFund_get.disabled]).toEqual(['任务1(620/500)', false]);
});
