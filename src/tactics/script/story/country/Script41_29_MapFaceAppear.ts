/** Shows a face on the map of the country. */
import { Const } from '../../../Const';
import { SRPGApp } from '../../../SRPGApp';
import type { Scene_Rede } from '../../../story/Scene_Rede';
import { REDE_STATE_MAP_FACE_APPEAR } from '../../../story/states';
import { codes } from '../../codes';
import { enterStage } from '../figures/stage';
import { StoryScript } from '../StoryScript';

export const FACE_STEPS = 9 * Const.REDE_MAP_FACE_APPEAR_FRAME;

export class Script41_29_MapFaceAppear extends StoryScript {
  actor_id = 0;
  x = 0;
  y = 0;

  constructor() {
    super(codes.CMD_MAP_FACE_APPEAR);
  }
  override HandleRScript(scene: Scene_Rede): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (this.frame === 0 && unit) {
      const { x, y } = this;
      Object.assign(unit, { x, y });
      enterStage(unit);
      scene.cur_actor = unit;
      scene.rede_state = REDE_STATE_MAP_FACE_APPEAR;
      this.need_frame = FACE_STEPS;
    }
    return this.wait();
  }
}
