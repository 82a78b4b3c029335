/** Moves a face over the map of the country. */
import { SRPGApp } from '../../../SRPGApp';
import type { Scene_Rede } from '../../../story/Scene_Rede';
import { REDE_STATE_MAP_FACE_MOVE } from '../../../story/states';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';

const PACE = 2;

export class Script42_2a_MapFaceMove extends StoryScript {
  actor_id = 0;
  x = 0;
  y = 0;

  constructor() {
    super(codes.CMD_MAP_FACE_MOVE);
  }
  override HandleRScript(scene: Scene_Rede): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (this.frame === 0 && unit) {
      Object.assign(unit, { dest_x: this.x, dest_y: this.y });
      scene.cur_actor = unit;
      scene.rede_state = REDE_STATE_MAP_FACE_MOVE;
      const distance = Math.max(Math.abs(this.x - unit.x), Math.abs(this.y - unit.y));
      this.need_frame = Math.floor(distance / PACE + 1);
    }
    return this.wait();
  }
}
