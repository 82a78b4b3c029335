/**
 * Base class of the commands that remove units from the field one after another: a single unit, or all units inside a
 * rectangle.
 */
import type { HistoryActor } from '../../../unit/HistoryActor';
import { Script } from '../../Script';
import { unitOf, unitsIn } from '../who';

export abstract class Departure extends Script {
  /** If greater than 0, the command affects all units inside the rectangle. */
  which_index = 0;
  actor_id = 0;
  left_top_x = 0;
  left_top_y = 0;
  right_bottom_x = 0;
  right_bottom_y = 0;
  relation = 0;

  private leaving: HistoryActor[] = [];

  override HandleScript(): number {
    if (this.frame === 0) this.leaving = this.chosen();
    if (this.frame === this.need_frame && this.leaving.length) {
      this.frame = 0;
      this.need_frame = this.leave(this.leaving.shift()!);
    }
    return this.wait();
  }

  /** Removes a unit from the field. Returns the number of steps that this takes. */
  protected abstract leave(unit: HistoryActor): number;

  private chosen(): HistoryActor[] {
    this.need_frame = 0;
    if (this.which_index > 0) return unitsIn(this, this.relation);
    const unit = unitOf(this.actor_id);
    return unit ? [unit] : [];
  }
}
