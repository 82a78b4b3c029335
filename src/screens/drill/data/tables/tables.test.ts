import { beforeEach, expect, it } from 'vitest';
import { language } from '../../../../../world/texts/language';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { newGame } from '../../../../party/testing';
import { GameDataManager } from '../../../../state/GameDataManager';
import { GongshiCfg } from './GongshiCfg';
import { MatchgiftCfg } from './MatchgiftCfg';
import { Mission03SoldierCfg } from './Mission03SoldierCfg';
import { SoldierbuildingCfg } from './SoldierbuildingCfg';
import { SoliderCfg } from './SoliderCfg';
import { techTree } from './TechCfg';

const kind = (id: number, typeId: number, quality: number) => ({ id, typeId, quality, typeIdname: `兵${typeId}` });
const limit = { solidertypeid: '1&3', soliderquality: '2', solidernumber: 10, soliderstrength: 500 };
const formula = (id: number, gongshi: string) => ({ id, gongshi });

beforeEach(() => {
  LanguageManager.setData(language);
  newGame({
    // No kind of soldiers belongs to the siege engines.
    $solider: [null, kind(1, 1, 1), kind(2, 1, 4), kind(3, 1, 4), kind(4, 2, 1), kind(5, 3, 1)],
    $mission03Soldier: [
      null,
      ...'123456'.split('').map((misstype, i) => ({ missionid: i + 1, limit: { ...limit, misstype } })),
    ],
  });
});

it('names the arms, each by its best kind', () => {
  const reader = SoliderCfg.getInstance();
  expect(['1&2', '1&2&3', '4&1&2'].map((ids) => reader.getSoliderClassTypeNameByStringId(ids))).toEqual([
    '兵1 兵2 ',
    '兵1 兵2 ...',
    '兵1 兵2 ',
  ]);
  expect(reader.getSoliderClassCfgByStringId('1')[0]!.id).toBe(3);
});

it.each([
  ['1', [10, 500], [9, 500], [10, 499], '最小数量:10<br>最小战力:500<br>'],
  ['2', [10, 500], [11, 500], [10, 499], '最大数量:10<br>最小战力:500<br>'],
  ['3', [10, 500], [9, 500], [10, 501], '最小数量:10<br>最大战力:500<br>'],
  ['4', [10, 0], [9, 500], null, '最小数量:10<br>'],
  ['5', [0, 500], null, [10, 499], '最小战力:500<br>'],
  ['6', [0, 0], null, null, ''],
])('a task of kind %s takes the troops that its text asks for', (id, fitting, wrongCount, wrongStrength, asked) => {
  const task = Mission03SoldierCfg.getInstance().getTaskCfgById(id)!;
  const accepts = (troop: number[] | null) => troop && task.isAcceptTask(troop[0]!, troop[1]!);
  expect(accepts(fitting)).toBe(true);
  expect(accepts(wrongCount) ?? false).toBe(false);
  expect(accepts(wrongStrength) ?? false).toBe(false);
  expect(task.getTaskLimit()).toBe(`士兵要求:兵1 兵3 <br>士兵品质:蓝色品质以上<br>${asked}`);
});

it('lists what a rank brings, money first, and what a technology needs and costs', () => {
  newGame({
    $matchgift: [null, { id: 1, gifttype: 1, range: [2, 3], yuanbao: 0, gold: 500, items: [{ id: 450, count: 2 }] }],
  });
  const band = MatchgiftCfg.getInstance().getAllCfgByType(1)[0]!;
  const rewards = band.getRewards();
  expect(rewards.map(({ type, id, count }) => [type, id, count])).toEqual([
    ['gold', 97, 500],
    ['item', 450, 2],
  ]);
  expect([band.getRankRange(), band.getRewards() === rewards]).toEqual(['2-3', true]);

  const tree = techTree(5)!;
  const late = tree.getAllCfg().find(({ ahead }) => ahead)!;
  expect(tree.getAheadItemCfgById(late.id).map(({ id }) => id)).toEqual(late.ahead!.techinteriorid);
  expect(tree.getCostItemCfgById(String(late.id)).map(({ itemCfg, count }) => ({ id: itemCfg.id, count }))).toEqual(
    late.cost,
  );
});

it('rounds only the numbers that are whole', () => {
  const half = 'levelupcost / 10 + nowlevel * 0';
  GameDataManager.$gongshi = [
    null,
    formula(140, 'force + morale + organizing + discipline + skillamendment'),
    formula(153, 'min(actor.ints, ints) - buildingnowlevel'),
    formula(155, half),
    formula(160, 'secret * 2'),
  ] as never;
  const formulas = GongshiCfg.getInstance();
  expect(formulas.getSingleSoldierFigth(10, 1, 1, 0.7, 0)).toBe(12);
  expect(formulas.getBarracksAddOutputByActor({ ints: 0.5 }, 1)).toBe(-1);
  expect(formulas.getUpgradeCampCostCountByItemId97(127, 1)).toBe(12.7);
  // One formula uses a name that it may not use, the other is missing.
  expect(formulas.getSoldierTrainTime(1, 0, 0, 1)).toBe(0);
  expect(formulas.getTechItemCost(5)).toBe(0);
});

it('finds buildings again after a screen has emptied their list', () => {
  const reader = SoldierbuildingCfg.getInstance();
  reader.getSoldierbuildingCfg().length = 0;
  expect(reader.getSoldierbuildingCfgById('1')?.id).toBe(1);
});
