import { beforeEach, expect, it } from 'vitest';
import { tablesOf } from '../../../../world/index';
import { series, table } from '../../../../world/tables/build';
import { GameDataManager } from '../../../state/GameDataManager';
import type { Bundle } from '../../../state/rows';
import { WarlordCfg } from './WarlordCfg';
import { WarlordDataManage } from './WarlordDataManage';

const cfg = () => WarlordCfg.getInstance();
const pass = () => WarlordDataManage.getInstance();

const levels = (bundle: Bundle) =>
  table(
    series(5, (level) => ({
      id: level,
      level,
      exp: (level - 1) * 100,
      basetask: bundle,
      advtask: { weapons: [{ id: 1, count: 1 }] },
    })),
  );

beforeEach(() => {
  GameDataManager.clearJsonData();
  const { $dataItems, $dataWeapons } = tablesOf('map');
  Object.assign(GameDataManager, {
    $dataItems,
    $dataWeapons,
    $warlord: levels({ items: [{ id: 5, count: 2 }], yuanbao: 0 }),
  });
});

it('experience reaches levels, and there is only so much to buy', () => {
  expect([3, 5].map((level) => cfg().getResidueExp(level))).toEqual([900, 0]);
  expect([250, 199, 900].map((exp) => cfg().getNextLevelByBuyExp(2, exp))).toEqual([3, 2, 5]);
  expect([4, 5].map((level) => cfg().isBuyExp(level))).toEqual([true, false]);
  GameDataManager.$warlord = table([]);
  expect(cfg().isBuyExp(0)).toBe(false);
  expect(cfg().getResidueExp(0)).toBe(0);
  expect(cfg().getNextLevelByBuyExp(0, 9)).toBe(0);
});

it('things of several levels count together, equipment does not', () => {
  const kinds = cfg()
    .getRewardCfgByLevel(2, 4)
    .map(({ type, count }) => [type, count]);
  expect(kinds).toEqual([
    ['item', 4],
    ['weapon', 1],
    ['weapon', 1],
  ]);
  expect(cfg().getRewardCfgByLevel(4, 4)).toEqual([]);
  // Adding up must not change the rewards of the levels themselves.
  expect(cfg().getItemCfgById(3)!.getBaseRewards()[0]!.count).toBe(2);
});

it('a message changes what it names, and nothing stays for the next player', () => {
  const task = { message: '征战', receiveTimes: 2, receiveTimesMax: 5, receiveExp: 40, receiveExpMax: 100 };
  pass().formatWarlordData({ warlordlevelNow: 3, levelBaseNow: 3, levelAdvNow: 2, warlordTask: [task, task] });
  pass().formatWarlordData({ warlordState: 2 });
  expect(pass().isShowRedPoint()).toBe(true);
  expect(pass().isUnlockSenior()).toBe(false);
  expect(pass().getSumExp()).toBe(200);
  expect(pass().getCurrentExp()).toBe(80);
  pass().formatWarlordData({ warlordState: 1, levelAdvNow: 3, warlordTask: [] });
  expect(pass().isShowRedPoint()).toBe(false);
  expect(pass().isUnlockSenior()).toBe(true);
  expect(pass().getSumExp()).toBe(0);
  GameDataManager.clearJsonData();
  expect([pass().warlordlevelNow, pass().isShowView]).toEqual([0, false]);
});
