import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import * as drill from '../../../../world/tables/features/drill/index';
import { itemIds } from '../../../../world/tables/items/ids';
import type { Player } from '../../../Realm';
import { itemCount, items, purse } from '../../goods/goods';
import { loosePlayer } from '../../testing';
import { hospital, soldierState } from '../records';
import { research } from '../research';
import { army, countSoldiers } from './army';
import { fetchHealed, giveUp, heal, quickenHealing } from './healing';
import { enlist, quickenTraining, train } from './training';

const ARCHERS = drill.firstSoldiers.kind;
const GROUNDS = 3;
const HOSPITAL = 50;
const [TENANTS, GUARDS] = drill.retainers(2) as [number, number];
const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
let player: Player;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 9, 14, 12) });
  player = loosePlayer('map');
  purse(player).food = 50_000;
  Object.assign(items(player), { [itemIds.manpower]: 1000, [itemIds.quickTraining]: 5, [itemIds.quickHealing]: 5 });
  research(player).levels[5] = { [GROUNDS]: 1, [HOSPITAL]: 1 };
});
afterEach(() => vi.useRealTimers());

it('trains recruits in as many slots as there are, who count once they have enlisted', () => {
  const before = countSoldiers(player, ARCHERS).all;
  const { timecost, itemcost } = player.realm.tables.$solider[ARCHERS]!;
  expect(() => train(player, GUARDS, 1)).toThrow('尚未解锁');
  expect(() => train(player, ARCHERS, drill.soldierLimits.kept)).toThrow('操练上限');
  train(player, ARCHERS, 100);
  expect([itemCount(player, itemIds.manpower), purse(player).food]).toEqual([
    1000 - 100 * itemcost.count[0]!,
    50_000 - 100 * itemcost.count[1]!,
  ]);
  expect(() => train(player, ARCHERS, 1)).toThrow('正在训练');
  expect(() => train(player, TENANTS, 1)).toThrow('训练位置已满');
  expect(() => enlist(player, ARCHERS)).toThrow('尚未完成');
  later(100 * timecost - 40);
  // The player offers three items, and one is enough. The last seconds stay.
  quickenTraining(player, ARCHERS, itemIds.quickTraining, 3);
  expect([itemCount(player, itemIds.quickTraining), soldierState(player, ARCHERS)]).toMatchObject([
    4,
    { soliderNum: before, trainingNum: 100, isTraning: true, remindTime: 5 },
  ]);
  expect(() => quickenTraining(player, ARCHERS, itemIds.quickTraining, 1)).toThrow('即将完成');
  later(5);
  enlist(player, ARCHERS);
  expect(soldierState(player, ARCHERS)).toMatchObject({ soliderNum: before + 100, trainingNum: 0, isTraning: false });
  expect(() => enlist(player, ARCHERS)).toThrow('不在训练中');
});

it('heals the wounded bed by bed, and counts nobody twice on the way', () => {
  const ownArmy = army(player);
  ownArmy.soldiers[ARCHERS] = 60;
  ownArmy.hurt[ARCHERS] = 30;
  expect(() => heal(player, ARCHERS, 31, 1)).toThrow('士兵不足');
  expect(() => heal(player, ARCHERS, 0, 1)).toThrow('请选择士兵');
  expect(() => heal(player, ARCHERS, 20, 2)).toThrow('尚未解锁');
  heal(player, ARCHERS, 20, 1);
  expect(() => heal(player, ARCHERS, 10, 1)).toThrow('正在治疗');
  giveUp(player, ARCHERS, 4);
  expect(countSoldiers(player, ARCHERS)).toMatchObject({ all: 56, hurt: 6, inBeds: 20, home: 20 });
  expect(() => fetchHealed(player, 1)).toThrow('尚未完成');
  quickenHealing(player, 1, itemIds.quickHealing, 1);
  later(5);
  expect(hospital(player).medicalPositionData).toMatchObject([{ treatNow: true, soliderNum: 20, isOver: true }]);
  fetchHealed(player, 1);
  expect(countSoldiers(player, ARCHERS)).toMatchObject({ all: 56, hurt: 6, inBeds: 0, home: 40 });
  expect(() => fetchHealed(player, 1)).toThrow('没有正在治疗');
});
