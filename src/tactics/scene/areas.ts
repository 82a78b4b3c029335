/** The tiles around a unit that its selected goods, its selected skill or its normal attack can reach. */
import type { BattleControler } from '../control/BattleControler';
import type { GoodAttr } from '../data/GoodAttr';
import { isThrown } from '../data/goodUses';
import type { HitType, Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';

export function areaOfGood(good: GoodAttr, unit: HistoryActor): HitType | undefined {
  const { trData, modConst } = SRPGApp;
  if (isThrown(good)) return trData.hitArea[good.up_ex];
  const ownArea = modConst.MODIFY_GOODS_EFFECT ? good.super_seid[0] : 0;
  return trData.hitArea[ownArea || unit.getGoodHitArea()];
}

/** Offsets of the tiles to mark on the field. Areas without a list of tiles are not marked. */
export function markedArea({ curGood, curSkill }: BattleControler, unit: HistoryActor): Point[] | null {
  if (curGood) return areaOfGood(curGood, unit)?.pointlist ?? null;
  const area = SRPGApp.trData.hitArea[curSkill?.use_region ?? unit.getAttackAreaId()];
  return area && area.length >= 0 ? area.pointlist : null;
}

export const isWithin = (area: HitType | undefined, from: Point, { x, y }: Point): boolean =>
  !!area?.pointlist
    .slice(0, Math.max(area.length, 0))
    .some((offset) => from.x + offset.x === x && from.y + offset.y === y);
