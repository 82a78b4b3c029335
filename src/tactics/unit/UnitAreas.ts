/** The tiles that a unit can attack and see, and on which it can use goods. */
import type { HitType, Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import { EffectSlot, EVERYWHERE } from './codes';
import type { HistoryActor } from './HistoryActor';

const EIGHT_AROUND = 1;
const NONE = [-1, 65_535];
/** Types of effects that add areas for attacks, or an area in which the unit makes counterattacks. */
const FURTHER_AREAS = 209;
const BACK_AREA = 235;
const BACK_AREA_BY_JOB = 953;
const USUAL_BACK_ATTACK = 75;

const covers = (area: HitType | undefined, x: number, y: number) =>
  area?.length === EVERYWHERE ||
  (!!area && area.length > 0 && area.pointlist.some((point) => point.x === x && point.y === y));

/** Area in which the unit makes counterattacks (starting at 1), and their additional strength in percent. */
function backAttack(unit: HistoryActor): readonly [area: number, gain: number] {
  if (unit.isHadSpecial(BACK_AREA)) {
    const [area = 0, gain = 0] = unit.getSpecialMap(BACK_AREA);
    return [area, gain];
  }
  const values = unit.getSpecialMap(BACK_AREA_BY_JOB);
  const { iClass = 0, iEffNum = 3 } = SRPGApp.trData.mSeidType[BACK_AREA_BY_JOB] ?? {};
  let lastMatch: readonly [number, number] = [0, 0];
  for (let index = 0; index < values.length; index += iEffNum) {
    const job = values[index];
    if (job === iClass || job === unit.getOccupationType().occupation_type_id)
      lastMatch = [values[index + 1] ?? 0, (values[index + 2] ?? 0) - USUAL_BACK_ATTACK];
  }
  return lastMatch;
}

export const UnitAreas = {
  getAttackAreaId(): number {
    return this.good_hit_distance
      ? this.good_hit_distance - 1
      : SRPGApp.trData.occupations[this.occupation_id]!.attack_type_id;
  },
  inAttackArea(x: number, y: number): number {
    return covers(SRPGApp.trData.hitArea[this.getAttackAreaId()], x - this.x, y - this.y) ? 1 : 0;
  },
  /** Tells whether a tile is inside the rectangle around the unit and its attack area. */
  inAttackArea_PK(x: number, y: number): number {
    const area = SRPGApp.trData.hitArea[this.getAttackAreaId()];
    if (!area || area.length < 0) return area?.length === EVERYWHERE ? 1 : 0;
    const within = (offset: number, offsets: readonly number[]) =>
      offset >= Math.min(0, ...offsets) && offset <= Math.max(0, ...offsets);
    const { pointlist } = area;
    const isInside =
      within(
        x - this.x,
        pointlist.map((point) => point.x),
      ) &&
      within(
        y - this.y,
        pointlist.map((point) => point.y),
      );
    return isInside ? 1 : 0;
  },
  getGoodHitArea(): number {
    return this.good_effects[EffectSlot.GOOD_HIT_AREA] || EIGHT_AROUND;
  },
  getViewAreaId(): number {
    const { view_type_id } = SRPGApp.trData.occupations[this.occupation_id]!;
    return NONE.includes(view_type_id) ? 0 : view_type_id;
  },
  inRangeUPDownArea(x: number, y: number): number {
    const reach = this.good_effects[EffectSlot.WATCHES]!;
    return Math.abs(this.x - x) <= reach && Math.abs(this.y - y) <= reach ? 1 : 0;
  },

  /** Offsets of all tiles that the unit can attack, including areas from effects. */
  getAttackAreaPoint(): Point[] {
    const { occupations, hitArea } = SRPGApp.trData;
    const further = this.getSpecialMap(FURTHER_AREAS).map((area) => area - 1);
    const areaIds = new Set([occupations[this.occupation_id]!.attack_type_id, ...further]);
    const points = [...areaIds].sort((a, b) => a - b).flatMap((index) => hitArea[index]?.pointlist ?? []);
    return [...new Map(points.map((point) => [`${point.x},${point.y}`, point])).values()];
  },
  /**
   * Tells whether the unit can attack a tile. With `back`, this includes tiles on which it makes counterattacks; `gain`
   * is then set to the additional strength there.
   */
  isAttackArea(x: number, y: number, back: boolean, gain?: { percent: number }): boolean {
    if (this.getAttackAreaPoint().some((point) => this.x + point.x === x && this.y + point.y === y)) return true;
    const [area, percent] = back ? backAttack(this) : [0, 0];
    const isCovered = area > 0 && covers(SRPGApp.trData.hitArea[area - 1], x - this.x, y - this.y);
    if (isCovered && gain) gain.percent = percent;
    return isCovered;
  },
} satisfies ThisType<HistoryActor>;
