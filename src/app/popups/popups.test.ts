import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Text, viewRoot } from '../../engine/index';
import { pointer } from '../../engine/input/pointer';
import { advance, finishLoading, serveFiles } from '../../engine/testing';
import { services, type Views } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { RegClassController } from '../screens/RegClassController';
import { ViewController } from '../screens/ViewController';
import { LanguageManager } from '../util/LanguageManager';
import { getEffectTraits, getFlagType } from './flagTexts';
import './CommonConfirmTipsView';
import '../../screens/details/CommonEquipDetailView';
import '../../screens/details/CommonInfoView';
import './ExplainView';
import '../../screens/rewards/ReceiveRewardView';

const views = ViewController.getInstance();
const part = (name: string) => viewRoot.getChildByName<Text>(name);
const text = (name: string) => part(name)?.text;
const press = (name: string) => {
  const { x, y } = part(name)!.localToStage(5, 5);
  pointer.tap(x, y);
};
const pressBeside = () => pointer.tap(5, 5);

async function open(id: keyof Views, parameters: object): Promise<void> {
  views.openView(id as 'ExplainView', parameters as never);
  await finishLoading();
  advance(16, 1);
  // The popup takes presses only after its own pictures have loaded as well.
  await finishLoading();
  advance(16, 1);
}

beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  serveFiles({});
  RegClassController.getInstance().regClassFun();
  LanguageManager.setData({ CommonInfoViewFlagType3: '{1}', CommonInfoViewFlagType4: '到期{1}' });
});
beforeEach(() => {
  const sword = { id: 1, name: '剑', quality: 2, wtypeId: 0, seid: '', fixeffect: [], atk: 12, burst: 3, fortune: 1 };
  Object.assign(GameDataManager, {
    $dataWeapons: [
      null,
      sword,
      { ...sword, id: 2, atk: 0, burst: 0 },
      { ...sword, id: 3, atk: 0, burst: 0, fortune: 0 },
    ],
    $dataItems: [null, { id: 1, name: '丹', quality: 3 }],
  });
});
afterEach(() => {
  for (const view of views.viewList.values()) view.closeView();
});

it('confirms only once, and does nothing when the question is closed', async () => {
  const callback = vi.fn();
  await open('CommonConfirmTipsView', { tips: '出征吗？', callback });
  pressBeside();
  press('closeBtn');
  expect([views.hasViewShow(), callback.mock.calls.length]).toEqual([false, 0]);
  await open('CommonConfirmTipsView', { tips: '出征吗？', callback });
  press('confirmBtn');
  expect([views.hasViewShow(), callback.mock.calls.length]).toEqual([false, 1]);
});

it.each([
  ['ExplainView', { title: '说明', explain: '一' }, false],
  ['ReceiveRewardView', { data: { itemID: 1, count: 2, type: 'item' } }, false],
  ['CommonInfoView', { itemId: 1, itemType: 'item' }, true],
  ['CommonEquipDetailView', { id: 1, type: 'weapon' }, true],
] as const)('a press beside %s', async (id, parameters, stays) => {
  await open(id, parameters);
  pressBeside();
  expect(views.hasViewShow()).toBe(stays);
});

it('writes the saying about a weapon in larger letters than a long text', async () => {
  const sizes: number[] = [];
  for (const description of ['百兵之王。', '长'.repeat(60)]) {
    Object.assign(GameDataManager.$dataWeapons[1]!, { description });
    await open('CommonInfoView', { itemId: 1, itemType: 'weapon' });
    sizes.push(part('equipDetail')!.fontSize);
    views.closeView('CommonInfoView');
  }
  expect(sizes[0]).toBeGreaterThan(sizes[1]!);
});

it('lists a single reward or several', async () => {
  const entry = { itemID: 1, count: 2, type: 'item' };
  for (const [data, count] of [
    [entry, 1],
    [[entry, entry], 2],
    [[], 0],
  ] as const) {
    await open('ReceiveRewardView', { data });
    expect(viewRoot.getChildByName<never>('rewardList')).toMatchObject({ array: { length: count } });
  }
});

it.each([
  [1, ['物攻', '12', '速度', '3']],
  [2, ['幸运', '1', undefined, undefined]],
  [3, [undefined, undefined, undefined, undefined]],
])('shows the first two attributes of equipment %i, without empty rows', async (id, values) => {
  await open('CommonEquipDetailView', { id, type: 'weapon' });
  const texts = ['attributeName1', 'attributeAdd1', 'attributeName2', 'attributeAdd2'].map((name) =>
    part(name)!.parent!.visible ? text(name) : undefined,
  );
  expect(texts).toEqual(values);
});

it('shows the duration and the effects of a flag', () => {
  const flag = { selfID: 1, flagID: 1, quality: 1, flagType: 3, remindFightTimes: 0, remindTimes: 90 };
  const traits = [
    { code: 1, value: -0.05 },
    { code: 2, value: 30 },
    { code: 9, value: 1 },
  ];
  const described = { ...flag, randomeffect: [{ id: 1, traits }] };
  const getItemCfgById = () => ({ id: 1, name: '鼓勇', description: '勇武提高' });
  Object.assign(services, { FlageffectCfg: { getInstance: () => ({ getItemCfgById }) } });
  expect(getFlagType(described)).toBe('00:01:30');
  expect(getFlagType({ ...described, remindTimes: 0 })).toBe('到期00:00:00');
  const lines = getEffectTraits(described).split('<br>');
  expect([lines.length, lines[0], lines[1]]).toEqual([
    3,
    expect.stringMatching(/downarrows.*#aa1d1d">-5%/),
    expect.stringMatching(/uparrows.*#1D882F">30/),
  ]);
});
