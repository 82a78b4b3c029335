/** Paths over the battlefield, and the units next to a unit. */
import { isOpposed } from '../camps';
import { isGroundMeant, NO_WAY, stepsOnto } from '../data/ground';
import { SRPGApp } from '../SRPGApp';
import { ClassKind, EffectSlot } from './codes';
import type { HistoryActor } from './HistoryActor';
import { type MovePath, Sprite_SBattlerMove } from './Sprite_SBattlerMove';
import { FOUND, pathTo, searchField } from './searchField';

const OUT_OF_REACH = 0xffff;

/** Offsets: east, west, north, south. Of two equally short paths the first one found is used. */
const WAYS = [
  [1, 0],
  [-1, 0],
  [0, -1],
  [0, 1],
] as const;
const BESIDE = [
  [-1, 0],
  [0, -1],
  [1, 0],
  [0, 1],
] as const;
const AROUND = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => [x, y] as const)).filter(([x, y]) => x || y);

/** Index of the area that consists of the eight surrounding tiles. */
const SIEGE_AREA = 1;
const JOIN_SIEGES: readonly number[] = [ClassKind.AT_HAND, ClassKind.BOTH_WAYS];

export const UnitMovement = {
  /**
   * Finds the shortest path to a tile, and makes it the only entry of the move list. Returns its cost. Other units
   * don't block it. With `super_move` nothing does.
   */
  GenerateDefaultMove(dx: number, dy: number, super_move = 0, ssx = -1, ssy = -1): number {
    const start = { x: ssx > -1 ? ssx : this.x, y: ssy > -1 ? ssy : this.y };
    if (start.x === dx && start.y === dy) return 0;
    const list: MovePath[] = [];
    Sprite_SBattlerMove.clearMoveList();
    Sprite_SBattlerMove.is_default_move = 1;
    Sprite_SBattlerMove.moveList = list;
    let totalCost = OUT_OF_REACH;
    searchField(start, WAYS, (step, cost) => {
      const { x, y } = step;
      const price = super_move ? 1 : this.MapisMoveable(x, y);
      if (!price) return null;
      if (x !== dx || y !== dy) return cost + price;
      list.push({ point: { x, y }, path: pathTo(step) });
      totalCost = cost + price;
      return FOUND;
    });
    return totalCost;
  },
  /** Number of steps needed to enter a tile, or 0 if the unit can't enter it. */
  MapisMoveable(x: number, y: number): number {
    const campaign = SRPGApp.history;
    const cost = stepsOnto(this.occupation_id, campaign.getLandId(x, y));
    return cost === NO_WAY || campaign.HasElem(x, y, this.occupation_id) ? 0 : cost;
  },
  /** Tells whether a visible opponent stands next to a tile. Then a walk ends there. */
  HasEnemyAside(x: number, y: number): boolean {
    return BESIDE.some(([right, down]) => {
      const other = SRPGApp.history.FindActorPosition(x + right, y + down);
      return !!other && !other.good_invisible && isOpposed(this, other);
    });
  },

  SeparateState(): number {
    if (this.relation < 0) return 1;
    const hasCompany = AROUND.some(([right, down]) => {
      const other = SRPGApp.history.FindActorPosition(this.x + right, this.y + down);
      return !!other && !isOpposed(this, other);
    });
    return hasCompany ? 0 : 1;
  },
  RangeOfNumbers(): number {
    return AROUND.filter(([right, down]) => SRPGApp.history.FindActorPosition(this.x + right, this.y + down)).length;
  },
  /** Another unit of the other camp that can join a siege of this unit. */
  RangeOfEnemy(actor_id: number): HistoryActor | null {
    if (this.relation < 0) return null;
    for (const { x, y } of SRPGApp.trData.hitArea[SIEGE_AREA]?.pointlist ?? []) {
      const other = SRPGApp.history.FindActorPosition(this.x + x, this.y + y);
      if (!other || other.actor_id === actor_id || !isOpposed(this, other) || other.GetCurHp() <= 0) continue;
      if (other.action_finished || other.actor_only_move || other.state_puzzle) continue;
      const { job_type } = SRPGApp.trData.occu_types[other.GetActorOccuType()]!;
      if (JOIN_SIEGES.includes(job_type) && other.inAttackArea(this.x, this.y)) return other;
    }
    return null;
  },
  bEnableRoundAttack(): boolean {
    if (this.state_blind) return false;
    const { pointlist, length } = SRPGApp.trData.hitArea[this.getAttackAreaId()] ?? { pointlist: [], length: 0 };
    return pointlist.slice(0, Math.max(length, 0)).some(({ x, y }) => {
      const isNear = Math.abs(x) <= 1 && Math.abs(y) <= 1;
      const target = isNear ? SRPGApp.history.FindOppoActorPosition(this, this.x + x, this.y + y) : null;
      return !!target?.RangeOfEnemy(this.actor_id);
    });
  },
  /** Suitability of a ground for the unit, in thousandths. */
  getActorLandInfo(landform_id: number): number {
    const { occupation_land_info, Init_seid } = SRPGApp.trData;
    const fitness = occupation_land_info[this.occupation_id]![landform_id]! * 10;
    const [ground, minimum = 0] = Init_seid[this.good_effects[EffectSlot.AT_HOME]!]?.special_effe ?? [];
    return isGroundMeant(ground, landform_id) ? Math.max(minimum, fitness) : fitness;
  },
} satisfies ThisType<HistoryActor>;
