/** Changes the behaviour and its goal for a unit, or for all units inside a rectangle. */
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { Script } from '../Script';
import { isOfClass, unitOf } from './who';

const NO_CLASS = -1;

export class Script78_4e_ChangeActorAI extends Script {
  /** If greater than 0, the command affects all units inside the rectangle. */
  which_index = 0;
  actor_id = 0;
  x1 = 0;
  y1 = 0;
  x2 = 0;
  y2 = 0;
  relation = 0;
  ai = 0;
  actor_id2 = 0;
  desc_x = 0;
  desc_y = 0;

  constructor() {
    super(codes.CMD_CHANGE_ACTOR_AI);
  }

  override HandleScript(): number {
    const { ai: ai_type, actor_id2: oppo_actor_id, desc_x: dest_x, desc_y: dest_y } = this;
    for (const unit of this.chosen()) Object.assign(unit, { ai_type, oppo_actor_id, dest_x, dest_y });
    return 0;
  }

  /** Units affected by the command. In a rectangle this includes hidden units. */
  private chosen(): HistoryActor[] {
    const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
    if (this.which_index > 0 && this.relation !== NO_CLASS) {
      const { x1, y1, x2, y2, relation } = this;
      const units = [...battleOwn, ...battleFriend, ...battleEnemy];
      return units.filter((unit) => unit.inArea(x1, y1, x2, y2) && isOfClass(unit, relation));
    }
    const unit = unitOf(this.actor_id);
    return unit ? [unit] : [];
  }
}
