/** Moves a unit to a tile near another unit, or revives it there. */
import { clamp } from '../../../../engine/base/num';
import { Const } from '../../../Const';
import type { Point } from '../../../data/records';
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { hasLeft, namedOnStage, namedUnit, unitOf, variableIdOf } from '../who';
import { type Stage, walkOnField, walkOnStage } from './walks';

/** In battles, offsets from this number on stand for a distance to the left or up. */
const BACK = 40;
const offset = (value: number) => (value >= BACK ? BACK - value : value);

export class Script109_6d_RelaReviveOrMove extends Script {
  which_index = 0;
  actor_id1 = 0;
  out_index = 0;
  /** The other unit, and the distance from it. */
  actor_id2 = 0;
  rela_x = 0;
  rela_y = 0;
  direction = -1;
  isRevive = 0;

  constructor() {
    super(codes.CMD_RELA_REVIVEORMOVE);
  }

  override HandleScript(): number {
    if (this.frame > 0) return this.wait();
    const { which_index, out_index, actor_id1: actor_id } = this;
    const unit = namedUnit({ which_index, out_index, actor_id });
    const other = unitOf(this.actor_id2);
    this.need_frame = 0;
    if (!unit || !other) return 0;
    const tile = { x: other.x + offset(this.rela_x), y: other.y + offset(this.rela_y) };
    if (this.isRevive) this.revive(unit, tile);
    else this.need_frame = walkOnField(unit, tile, this.direction);
    return this.wait();
  }
  override HandleRScript(stage: Stage): number {
    this.need_frame = 1;
    const { which_index, out_index, actor_id1: actor_id } = this;
    const unit = this.frame === 0 ? namedOnStage({ which_index, out_index, actor_id }) : undefined;
    const other = SRPGApp.history.actors[variableIdOf(this.actor_id2)];
    if (unit && other) {
      const tile = { x: other.x + this.rela_x, y: other.y + this.rela_y };
      walkOnStage(stage, unit, tile, this.direction);
    }
    return this.wait();
  }

  private revive(unit: HistoryActor, { x, y }: Point): void {
    if (!hasLeft(unit)) return;
    const { history } = SRPGApp;
    history.CenterActor(unit);
    // The other unit may be at the edge of the field, so the tile could be outside.
    const tile = { x: clamp(x, 0, history.map_width - 1), y: clamp(y, 0, history.map_height - 1) };
    history.FindNearestBlackPos(unit, tile);
    const direction = this.direction < 0 ? unit.direction : this.direction;
    Object.assign(unit, tile, { style: Const.ACTOR_STATE_NORMAL, hide: 0, is_leave: 0, direction });
    unit.InitAbility();
    unit.InitAbilityForRevive();
    history.CheckPosActor(unit);
  }
}
