/** Turns a unit towards another unit, or in a given direction. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { Script } from '../Script';
import { unitOf } from './who';

/** Number of steps per unit of time in the files. */
export const STEPS = 3;

/** Direction to another unit along the axis with the longer distance. If both are equal, it is east or west. */
function directionTo(from: HistoryActor, to: HistoryActor): number {
  const [right, down] = [to.x - from.x, to.y - from.y];
  if (Math.abs(down) > Math.abs(right)) return down > 0 ? DIRECTION_SOUTH : DIRECTION_NORTH;
  return right > 0 ? DIRECTION_EAST : DIRECTION_WEST;
}

export class Script79_4f_BattleActorTurn extends Script {
  direction = 0;
  is_opposite = 0;

  constructor(
    public actor_id1 = 0,
    public actor_id2 = 0,
    public delay1 = 0,
    public delay2 = 0,
  ) {
    super(codes.CMD_BATTLE_ACTOR_TURN);
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    this.delay1 *= STEPS;
    this.delay2 *= STEPS;
    return end;
  }

  override HandleScript(): number {
    if (this.frame === 0) this.need_frame = this.delay1 + this.delay2;
    if (this.frame === this.delay1) this.turn();
    return this.wait();
  }

  private turn(): void {
    const unit = unitOf(this.actor_id1);
    const other = unitOf(this.actor_id2);
    if (!unit) return;
    if (other && other !== unit) unit.direction = directionTo(unit, other);
    else if (!other && this.direction >= DIRECTION_NORTH && this.direction <= DIRECTION_WEST) {
      unit.direction = this.direction;
    }
    if (this.delay2) SRPGApp.history.CenterActor(unit);
  }
}
