/** Trains recruits. Those of one kind share a slot, and become soldiers when the player enlists them. */
import { INTERIOR } from '../../../../src/state/drill/techTrees';
import { formulaIds } from '../../../../src/state/formulaIds';
import * as drill from '../../../../world/tables/features/drill/index';
import { timeNow } from '../../../clock';
import type { Player } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { changeCount } from '../../goods/goods';
import { Ledger } from '../../goods/Ledger';
import { formula } from '../../tables';
import { quicken, type Span } from '../quicken';
import { openKinds, researchBonuses } from '../research';
import { army, countSoldiers, EARLY, soldierRow, type Troop } from './army';

function trainingOf(player: Player, kind: number): Troop & Span {
  return army(player).training.find((recruits) => recruits.kind === kind) ?? refuse('该兵种不在训练中');
}

/** Pays for recruits and starts their training. */
export function train(player: Player, kind: number, count: number): Ledger {
  const { name, timecost, itemcost } = soldierRow(player, kind);
  const { training } = army(player);
  const {
    traintimereduce = 0,
    traintimeaccelerated = 0,
    traincosrperred = 0,
    trainlimit = 0,
  } = researchBonuses(player, INTERIOR);
  const { all, recruits } = countSoldiers(player, kind);
  demand(openKinds(player).includes(kind), `${name}尚未解锁`);
  demand(Number.isInteger(count) && count > 0, '请选择士兵');
  demand(!recruits, `${name}正在训练，请先成役入军`);
  demand(training.length < trainlimit, '训练位置已满');
  demand(all + count <= drill.soldierLimits.kept, `${name}已达操练上限`);
  const ledger = new Ledger(player);
  for (const [index, item] of itemcost.itemid.entries()) {
    const price = { itemcost: itemcost.count[index], traincosrperred, solidernumber: count };
    ledger.item(item, -Math.ceil(formula(player.realm, formulaIds.soldierTrainingCost, price)));
  }
  const seconds = formula(player.realm, formulaIds.soldierTrainingTime, {
    initialtime: timecost,
    traintimereduce,
    traintimeaccelerated,
    solidernumber: count,
  });
  const since = timeNow();
  training.push({ kind, count, since, until: since + seconds * 1000 });
  return ledger;
}

export const quickenTraining = (player: Player, kind: number, item: number, count: number): Ledger =>
  quicken(player, 'training', trainingOf(player, kind), item, count);

/** Makes soldiers of the recruits whose training is over. */
export function enlist(player: Player, kind: number): void {
  const recruits = trainingOf(player, kind);
  demand(recruits.until <= timeNow() + EARLY, '士兵尚未完成训练');
  const { soldiers, training } = army(player);
  training.splice(training.indexOf(recruits), 1);
  changeCount(soldiers, kind, recruits.count);
}
