/** Makes a particular unit speak. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { idOf, isPresent } from '../units/who';
import { faceName, speak, waitsForOthers } from './speak';

export class Script21_15_ActorTalk2 extends Script {
  actor_index2 = -1;

  constructor(
    public actor_index1 = -1,
    public info = '',
  ) {
    super(codes.CMD_ACTOR_TALK2);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.FindBattleActor(idOf(this.actor_index1));
    return this.say(unit && isPresent(unit) ? faceName(unit.face_id) : '');
  }
  override HandleRScript(): number {
    return this.say('');
  }
  private say(face: string): number {
    if (this.frame === 0 && this.info) {
      if (waitsForOthers()) return 1;
      this.need_frame = 1;
      speak(this.info, face);
    }
    return this.wait();
  }
}
