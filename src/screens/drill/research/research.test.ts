import { beforeEach, expect, it } from 'vitest';
import { itemIds } from '../../../../world/tables/items/ids';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import '../../../app/popups/CommonConfirmTipsView';
import { ViewController } from '../../../app/screens/ViewController';
import type { Button, Text } from '../../../engine/index';
import { advance } from '../../../engine/testing';
import { formatReceive } from '../../../net/formatReceive';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { bagGame, byName, isOpen, open, party, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import '../hub/ManoeuvreView';
import '../takeReplies';
import './ManoeuvreTechQuickenView';
import type { TechNode } from './TechNode';
import type { TechTree } from './TechTree';

bagGame();

const HUB = 'ManoeuvreView';
const QUICKEN = 'ManoeuvreTechQuickenView';
const CONFIRM = 'CommonConfirmTipsView';
const replies = (route: string, data: object, more: object = {}) => {
  const whole = { state: 0, data, ...more };
  formatReceive(whole);
  MessageHelper.event(route, whole);
};
const text = (name: string) => byName<Text>(name).text;
const tree = () => byName<TechTree>('studyPanel');
const nodes = () => tree().content.children.filter((child) => child.constructor.name === 'TechNode') as TechNode[];
const named = (name: string) => nodes().find(({ title }) => title === name)!;

/** A reply in which the archers' tree has begun. */
const known = (running: object = {}, level = 1) => ({
  techData: [1, 2, 3, 4, 5].map((techTypeID) => ({
    techTypeID,
    techID: 0,
    remindTime: -1,
    amountTime: 0,
    techState:
      techTypeID === 1
        ? [
            { id: 1, level: 1, levelMax: 1 },
            { id: 2, level, levelMax: 5 },
            { id: 5, level: 0, levelMax: 1 },
          ]
        : [],
    ...(techTypeID === 1 && running),
  })),
  canLevelUPSolider: [[2, 3, 5], [1], [1], [], [3]].map((canLevelUpArray) => ({ canLevelUpArray })),
  attrAdd: [{ techID: 5, techcosrperred: 0.1 }],
});

beforeEach(async () => {
  services.GameSwitch.getInstance().switchObj = {};
  formatReceive({ data: known() });
  await open(HUB);
  return () => ViewController.getInstance().closeView(HUB);
});

it('tells what a technology brings, costs and needs', async () => {
  // The page begins at the last technology that can be studied.
  expect([text('studyName'), byName('studyBtn').visible]).toEqual(['角弓手', true]);
  await pressOn('infantryBtn');
  named('步兵勇武·一').clicked({ target: named('步兵勇武·一') } as never);
  expect(text('studyDesc')).toContain('乡勇,');
  expect([named('步兵勇武·一').isShut.selectedIndex, byName('studyBtn').visible]).toEqual([1, false]);

  await pressOn('archerBtn');
  named('弓兵勇武·一').clicked({ target: named('弓兵勇武·一') } as never);
  expect(text('studyCount')).toBe('科研次数:1/5');
  // The cost is 200, and half of that for the known level, less a tenth.
  const costs = byName('studyCostList').getChildAt(0);
  expect(costs).toBeDefined();
  expect(byName('studyCostList').getChildByName<Text>('title')!.text).toContain('270');
});

it('studies when all costs are covered', async () => {
  named('弓兵勇武·一').clicked({ target: named('弓兵勇武·一') } as never);
  const study = async () => {
    await pressOn('studyBtn');
    await pressOn('confirmBtn', CONFIRM);
  };
  Object.assign(GameDataManager.$playerInfo!, { gold: 269, food: 5000 });
  await study();
  expect([toasts, sent]).toEqual([['材料不足!'], []]);
  Object.assign(GameDataManager.$playerInfo!, { gold: 270 });
  await study();
  expect(sent).toEqual([['tech/techLevelUp', { techTypeID: 1, techID: 2 }]]);

  replies('tech/techLevelUp', { ...known({ techID: 2, remindTime: 60, amountTime: 60 }), itemData: [], gold: 0 });
  expect([byName('studyBtn').visible, byName('quickenBtn').visible]).toEqual([false, true]);
  expect([named('弓兵勇武·一').isStudied.selectedIndex, named('角弓手').isStudied.selectedIndex]).toEqual([1, 0]);
  replies('tech/getTechData', known({}, 2));
  expect([text('studyCount'), text('studyCountDown')]).toEqual(['科研次数:2/5', '监生摸鱼中']);
});

it('shortens research by items, as many as there are and it takes', async () => {
  party().resetOneItem(itemIds.quickResearch, 9);
  replies('tech/getTechData', known({ techID: 2, remindTime: 1000, amountTime: 3000 }));
  await pressOn('quickenBtn');
  await pressOn('confirmBtn', QUICKEN);
  expect(toasts).toEqual(['使用数量不能为0！']);
  await pressOn('maxBtn', QUICKEN);
  // Two items of 900 seconds each cover the thousand.
  expect([text('expectQuickenTime'), text('quickenLater')].map((words) => words.match(/\d\d:\d\d:\d\d/)![0])).toEqual([
    '00:30:00',
    '00:00:05',
  ]);
  advance(2000);
  expect(text('currentTime')).toContain('00:16:3');
  await pressOn('confirmBtn', QUICKEN);
  expect(sent.at(-1)).toEqual([
    'tech/techSpeedUp',
    { techTypeID: 1, techID: 2, itemID: itemIds.quickResearch, count: 2 },
  ]);
  const changeItems = [{ itemID: itemIds.quickResearch, count: 7 }];
  replies('tech/techSpeedUp', known({ techID: 2, remindTime: 5, amountTime: 3000 }), { changeItems });
  expect([isOpen(QUICKEN), party().GetItemNumberById(itemIds.quickResearch)]).toEqual([false, 7]);
});

it('zooms by tenths, and leaves nothing undrawn that is in view', async () => {
  await pressOn('interiorBtn');
  const hidden = () => nodes().filter(({ visible }) => !visible).length;
  expect(hidden()).toBeGreaterThan(0);
  for (let time = 0; time < 7; time++) await pressOn('zoomOutBtn');
  expect([tree().scaleX, hidden()]).toEqual([expect.closeTo(0.5), 0]);
  for (let time = 0; time < 12; time++) await pressOn('zoomInBtn');
  expect(tree().scaleX).toBeCloseTo(1.4);
});

it('leads to what opens another page of the drill', async () => {
  MessageHelper.event('massage_manoeure_unlock_legion');
  expect([text('studyName'), byName<Button>('interiorBtn').selected]).toEqual(['立军令', true]);
});
