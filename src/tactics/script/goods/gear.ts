/**
 * Changes a piece that a unit wears. Additional levels from effects are removed before and added again afterwards, and
 * the unit's effects are collected again.
 */

import { SRPGApp } from '../../SRPGApp';
import { GearSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';

export function changePiece(unit: HistoryActor, slot: number, change: (piece: HistoryGood) => void): void {
  const { history } = SRPGApp;
  const piece = unit.mEquips[slot]!;
  if (slot === GearSlot.WEAPON) history.minusActorWeaponLevelOfSeid(unit);
  else if (slot === GearSlot.COAT) history.minusActorCoatLevelOfSeid(unit);
  change(piece);
  unit.clearTempHP_MP(slot);
  unit.UpdataGoodEffect();
  if (slot === GearSlot.WEAPON && piece.isNormalGood()) history.addActorWeaponLevelOfSeid(unit);
  else if (slot === GearSlot.COAT) history.addActorCoatLevelOfSeid(unit);
}
