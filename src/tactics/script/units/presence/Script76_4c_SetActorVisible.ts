/** Shows a unit that was hidden or has left, on its tile or the nearest free one. */
import { Const } from '../../../Const';
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { namedUnit } from '../who';

export class Script76_4c_SetActorVisible extends Script {
  which_index = 0;
  actor_id = 0;
  out_index = 0;

  constructor() {
    super(codes.CMD_SET_ACTOR_VISIBLE);
  }

  override HandleScript(): number {
    this.need_frame = Const.TIMER_ACTOR_APPEAR;
    if (this.frame === 0) this.show();
    return this.wait();
  }

  private show(): void {
    const unit = namedUnit(this);
    if (!unit) return;
    SRPGApp.history.FindNearestBlackPos(unit, unit);
    Object.assign(unit, { style: Const.ACTOR_STATE_NORMAL, hide: 0, is_leave: 0 });
    SRPGApp.history.CenterActor(unit);
    unit.InitAbilityForRevive();
  }
}
