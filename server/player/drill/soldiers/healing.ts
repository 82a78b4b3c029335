/** The hospital. The player puts wounded soldiers into beds, and fetches them when they are healed. */
import { INTERIOR } from '../../../../src/state/drill/techTrees';
import { formulaIds } from '../../../../src/state/formulaIds';
import { LEAST_HEALING } from '../../../../src/state/sharedRules';
import { timeNow } from '../../../clock';
import type { Player } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { changeCount } from '../../goods/goods';
import { Ledger } from '../../goods/Ledger';
import { formula } from '../../tables';
import { quicken } from '../quicken';
import { researchBonus, researchBonuses } from '../research';
import { army, EARLY, soldierRow } from './army';

const bedAt = (player: Player, bedNumber: number) =>
  army(player).beds.find((bed) => bed.place === bedNumber) ?? refuse('该位置没有正在治疗的士兵');

function demandHurt(player: Player, kind: number, count: number): void {
  demand(Number.isInteger(count) && count > 0, '请选择士兵');
  demand(count <= (army(player).hurt[kind] ?? 0), '等待医疗的士兵不足');
}

/** Pays for the healing, and puts the soldiers into a free bed. */
export function heal(player: Player, kind: number, count: number, bedNumber: number): Ledger {
  const { healitemcost, healtimecost } = soldierRow(player, kind);
  const {
    medicalcosrperred = 0,
    medicaltimereduce = 0,
    medicaltimeaccelerated = 0,
  } = researchBonuses(player, INTERIOR);
  const { beds, hurt } = army(player);
  demandHurt(player, kind, count);
  demand(
    Number.isInteger(bedNumber) && bedNumber > 0 && bedNumber <= researchBonus(player, 'medicallimit'),
    '此功能尚未解锁',
  );
  demand(!beds.some((bed) => bed.place === bedNumber), '该位置正在治疗其他士兵');
  const ledger = new Ledger(player);
  for (const [index, item] of healitemcost.itemid.entries()) {
    const price = { healitemcost: healitemcost.count[index], medicalcosrperred, solidernumber: count };
    ledger.item(item, -Math.ceil(formula(player.realm, formulaIds.healingCost, price)));
  }
  const seconds = formula(player.realm, formulaIds.healingTime, {
    healtimecost,
    medicaltimereduce,
    medicaltimeaccelerated,
    solidernumber: count,
  });
  const since = timeNow();
  changeCount(hurt, kind, -count);
  beds.push({ place: bedNumber, kind, count, since, until: since + Math.max(LEAST_HEALING, seconds) * 1000 });
  return ledger;
}

/** Dismisses wounded soldiers for good. */
export function giveUp(player: Player, kind: number, count: number): void {
  demandHurt(player, kind, count);
  changeCount(army(player).hurt, kind, -count);
  changeCount(army(player).soldiers, kind, -count);
}

export const quickenHealing = (player: Player, bedNumber: number, item: number, count: number): Ledger =>
  quicken(player, 'healing', bedAt(player, bedNumber), item, count);

/** Brings healed soldiers home, and returns their kind. */
export function fetchHealed(player: Player, bedNumber: number): number {
  const { beds } = army(player);
  const bed = bedAt(player, bedNumber);
  demand(bed.until <= timeNow() + EARLY, '治疗尚未完成');
  beds.splice(beds.indexOf(bed), 1);
  return bed.kind;
}
