/** Makes the tile of a unit blink. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { idOf } from '../units/who';
import { highlight } from './highlight';

export class Script92_5c_BattleHighlightActor extends Script {
  actor_id = 0;

  constructor() {
    super(codes.CMD_BATTLE_HIGHLIGHT_ACTOR);
  }

  override HandleScript(): number {
    this.need_frame = 1;
    if (this.frame === 0) this.pointAt(idOf(this.actor_id));
    return this.wait();
  }

  private pointAt(id: number): void {
    const unit = SRPGApp.history.FindBattleActor(id);
    if (!unit || unit.hide === 1) return;
    if (highlight(unit.x, unit.y, unit.x, unit.y, unit)) SRPGApp.history.CenterActor(unit);
  }
}
