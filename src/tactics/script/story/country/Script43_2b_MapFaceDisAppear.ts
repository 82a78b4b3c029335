/** Removes a face from the map of the country. */
import { SRPGApp } from '../../../SRPGApp';
import type { Scene_Rede } from '../../../story/Scene_Rede';
import { REDE_STATE_MAP_FACE_DISAPPEAR } from '../../../story/states';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';
import { FACE_STEPS } from './Script41_29_MapFaceAppear';

export class Script43_2b_MapFaceDisAppear extends StoryScript {
  actor_id = 0;

  constructor() {
    super(codes.CMD_MAP_FACE_DISAPPEAR);
  }
  override HandleRScript(scene: Scene_Rede): number {
    const { actors, RedeActor } = SRPGApp.history;
    const unit = actors[this.actor_id];
    if (this.frame === 0 && unit) {
      scene.cur_actor = unit;
      scene.rede_state = REDE_STATE_MAP_FACE_DISAPPEAR;
      this.need_frame = FACE_STEPS;
    }
    const stepsLeft = this.wait();
    const index = stepsLeft === 1 && unit ? RedeActor.indexOf(unit) : -1;
    if (index >= 0) RedeActor[index] = null;
    return stepsLeft;
  }
}
