/**
 * Changes a piece that a unit wears. Additional levels from effects are removed before and added again afterwards, and
 * the unit's effects are collected again.
 */

import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';

export const [WEAPON, COAT, ASSISTING] = [0, 1, 2];

export function changePiece(unit: HistoryActor, slot: number, change: (piece: HistoryGood) => void): void {
  const { history } = SRPGApp;
  const piece = unit.mEquips[slot]!;
  if (slot === WEAPON) history.minusActorWeaponLevelOfSeid(unit);
  else if (slot === COAT) history.minusActorCoatLevelOfSeid(unit);
  change(piece);
  unit.clearTempHP_MP(slot);
  unit.UpdataGoodEffect();
  if (slot === WEAPON && piece.isNormalGood()) history.addActorWeaponLevelOfSeid(unit);
  else if (slot === COAT) history.addActorCoatLevelOfSeid(unit);
}
