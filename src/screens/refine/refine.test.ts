import { describe, expect, it, vi } from 'vitest';
import type { Button, List, Text } from '../../engine/index';
import { ownHeroes } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EffectRow, EquipStats } from '../../state/rows';
import '../../app/popups/CommonConfirmTipsView';
import '../rewards/ReceiveRewardView';
import { BagDataManage } from '../bag/BagDataManage';
import { answer, bagGame, byName, isOpen, open, party, piece, pressOn, sent, toasts } from '../bag/testing';
import { applyEquip } from '../rewards/replies/applyEquip';
import './BagChangeAttributePopupView';
import './BagRefinePopupView';
import './UpEquipTipsView';
import { isRare } from './pages/RecastPage';
import { neededCoins } from './smelt/chances';
import './smelt/SmeltTipsView';
import './smelt/SmeltView';
import { itemIds } from '../../state/ids';
import { strengthenGains } from './strengthenGains';

bagGame();

const bag = BagDataManage.getInstance();
const refine = (selfID: number) => open('BagRefinePopupView', { data: bag.getEquipDataBySelfId(selfID) });

it('strengthens again and again until the server refuses, one request at a time', async () => {
  const [hero] = ownHeroes(1);
  const trait = { code: 21, dataId: 2, value: 0.1 };
  const worn = piece(7, { fixEffect: [{ seid: 800, traits: [trait] }] });
  GameDataManager.$dataWeapons[5]!.newequip = 0;
  hero!.resetEquips([structuredClone(worn)]);
  await refine(7);
  await pressOn('up5EquipBtn');
  await pressOn('confirmBtn', 'UpEquipTipsView');
  await pressOn('confirmBtn', 'UpEquipTipsView');
  expect(sent).toEqual([['game/equiplevelup', { selfIDs: [7] }]]);
  for (const lv of [2, 3]) {
    const items = [{ itemID: itemIds.food, count: 3 - lv }];
    answer({ state: 0, data: { gold: 100 - lv, items, equip: { ...structuredClone(worn), lv } } });
  }
  answer({ state: 1, data: '材料不足' });
  expect([sent.length, toasts, isOpen('UpEquipTipsView')]).toEqual([3, ['材料不足'], false]);
  const [own] = hero!.equips();
  expect([own!.lv, own!.traits.filter(({ dataId }) => dataId === 2)]).toEqual([3, [trait]]);
  // The last food has paid for the strengthening, and money never lies in the bag.
  expect([GameDataManager.$playerInfo.food, party().items()]).toEqual([0, []]);
});

it('names the price of all levels before it starts, and not just that of the next one', async () => {
  Object.assign(GameDataManager.$dataWeapons[5]!, { newequip: 0, material: [100] });
  party().addEquipsFromServer([piece(7)]);
  await refine(7);
  await pressOn('up5EquipBtn');
  expect(byName<Text>('priceOfAll1').text).toBe('3100/0');
});

it('leaves the wearer of a changed piece as healthy as he can be, and not more', () => {
  const [hero] = ownHeroes(1);
  const healthier = { seid: 800, traits: [{ code: 21, dataId: 0, value: 0.5 }] };
  hero!.resetEquips([piece(7, { fixEffect: [healthier] })]);
  const most = hero!.mhp;
  hero!.recoverAll();
  applyEquip(piece(7));
  expect(hero!.mhp).toBeLessThan(most);
  expect(hero!.hp).toBe(hero!.mhp);
});

it('takes over the level that was under way when the player cancelled, and asks for no more', async () => {
  party().addEquipsFromServer([piece(7)]);
  await refine(7);
  await pressOn('up5EquipBtn');
  await pressOn('confirmBtn', 'UpEquipTipsView');
  await pressOn('cancelBtn', 'UpEquipTipsView');
  answer({ state: 0, data: { gold: 1, items: [], equip: piece(7, { lv: 2 }) } });
  expect(party().getEquipBySelfId(7)!.lv).toBe(2);
  expect(sent).toHaveLength(1);
  expect(isOpen('UpEquipTipsView')).toBe(false);
});

describe('gains of strengthening', () => {
  const own = (values: Partial<EquipStats>) => {
    const none = { hp: 0, mp: 0, atk: 0, def: 0, ints: 0, intsdef: 0, burst: 0, fortune: 0 };
    const growths = Object.fromEntries(Object.keys(none).map((name) => [`${name}up`, 0]));
    return strengthenGains({ ...none, ...growths, lv: 4, ...values } as EquipStats);
  };

  it.each([
    [
      'of what grows',
      { atk: 11.9, atkup: 0.3, def: 5, defup: 1 },
      ['物攻:11+0.9', '物防:2+3'],
      ['物攻 0.9 0.3', '物防 3 1'],
    ],
    ['of the second value alone', { atk: 10, burst: 9, burstup: 2 }, ['物攻:10', '速度:3+6'], ['速度 6 2']],
    [
      'of the second and the third value',
      { mp: 22, ints: 150, intsup: 2, intsdef: 68, intsdefup: 1 },
      ['法力:22', '法攻:144+6'],
      ['法攻 6 2', '法防 3 1'],
    ],
    ['of a value that is not there yet', { atk: 10, burstup: 2 }, ['物攻:10', '速度:0+'], ['速度 6 2']],
    ['by base values', { atk: 40, baseAttribute: [0, 0, 10] }, ['物攻:10+30'], ['物攻 30 10']],
    [
      'of a newer piece whose second value never grows',
      { newequip: 1 as const, atk: 28, atkup: 2, burst: 4, baseAttribute: [0, 0, 22, 0, 0, 0, 4, 0] },
      ['物攻:22+6', '速度:4'],
      ['物攻 6 2'],
    ],
    ['of nothing', {}, [], []],
  ])('%s', (_, values, lines, gains) => {
    const told = own(values);
    expect(told.values.map(({ text, gain }) => (gain === null ? text : `${text}+${gain}`))).toEqual(lines);
    expect(told.gains.map(({ name, total, step }) => `${name} ${total} ${step}`)).toEqual(gains);
  });
});

it.each([
  ['more damage, near its best', 2, [0.03, 0.1], 0.09, true],
  ['more damage, near its least', 2, [0.03, 0.1], 0.05, false],
  ['less damage taken, near its best', 2, [-0.08, -0.03], -0.075, true],
  ['less damage taken, near its least', 2, [-0.08, -0.03], -0.035, false],
  ['a cheaper skill, near its best', 1, [0.8, 0.9], 0.81, true],
])('asks before it recasts a rare effect: %s', (_, effectType, [valuemin, valuemax], value, rare) => {
  const data = { effectType, traits: [{ code: 21, dataId: 0, valuemin, valuemax }] } as EffectRow;
  expect(isRare({ data, value })).toBe(rare);
});

it('what strengthening makes of a worn piece reaches the unit of its hero in the tactics mode', () => {
  const [hero] = ownHeroes(1);
  const mirrored = vi.spyOn(ObjectManager.$gameActors, 'mirrorActor');
  hero!.resetEquips([piece(7)]);
  party().addEquipsFromServer([piece(8)]);
  for (const selfID of [7, 8]) applyEquip(piece(selfID, { lv: 2 }));
  expect(mirrored.mock.calls).toEqual([[1]]);
});

it('opens no empty frame for a piece that can never have random effects', async () => {
  Object.assign(GameDataManager.$dataWeapons[5]!, { newequip: 1, randomeffect: [] });
  party().addEquipsFromServer([piece(7)]);
  await refine(7);
  await pressOn('recastBtn');
  await pressOn('entryInfoBtn');
  expect(byName('nothing').visible).toBe(true);
});

it('recasts only what can be recast, and asks for no payment when nothing else is left', async () => {
  const [row] = GameDataManager.$randomeffect.filter((effect) => !!effect);
  const { seid, randomType, traits } = row!;
  GameDataManager.$randomeffect = [null, row!] as never;
  Object.assign(GameDataManager.$dataWeapons[5]!, { newequip: 1, randomeffect: [randomType] });
  const effect = { seid, randomType, traits: [{ ...traits[0]!, value: traits[0]!.valuemin! }] };
  party().addEquipsFromServer([piece(7, { randomEffects: [effect] })]);
  await refine(7);
  await pressOn('recastBtn');
  await pressOn('recast1Btn');
  byName<List>('entryList').clickHandler!(0);
  await pressOn('recast10Btn');
  expect([sent, toasts]).toEqual([[], ['请选择需要重铸的属性', '没有其他可重铸的特性']]);
  await pressOn('recast1Btn');
  await pressOn('recast1Btn');
  expect(sent).toEqual([['game/resetrandomeffects', { effect: null, randomType, seid, selfID: 7 }]]);
});

it.each([
  [4, 10, 8],
  [5, 8, 6],
  [8, 3, 0],
  [4, 2, 2],
])('with %i pieces %i coins are cut to %i', (pieces, coins, needed) => {
  const rates = { everyequipsuccessrate: 0.125, everydragonsoulcoinsuccessrate: 0.0625 };
  expect(neededCoins(rates, pieces, coins)).toBe(needed);
});

it('smelts the weakest pieces, which are gone also when it fails', async () => {
  const { basiclevellimit, qualitylimit } = GameDataManager.$smelt.find((row) => row?.id === 1)!;
  Object.assign(GameDataManager.$dataWeapons[5]!, { basiclevel: basiclevellimit, quality: qualitylimit });
  party().addEquipsFromServer(Array.from({ length: 10 }, (_, index) => piece(index + 1, { lv: 20 - index })));
  await open('SmeltView');
  await pressOn('speedChangeBtn');
  expect(toasts).toEqual(['请先选择熔炼目标阶数！']);
  byName<Button & { selectedIndex: number }>('comboBox').selectedIndex = 1;
  await pressOn('speedChangeBtn');
  await pressOn('smeltBtn');
  await pressOn('confirmBtn', 'SmeltTipsView');
  expect(sent).toEqual([['smelt/smeltEquip', { weaponList: [10, 9, 8, 7, 6, 5, 4, 3], itemNum: 0 }]]);
  answer({ state: 0, data: { isSuccess: false, smeltAddNum: 200, itemData: [] } });
  expect(party().equipItems()).toHaveLength(2);
});
