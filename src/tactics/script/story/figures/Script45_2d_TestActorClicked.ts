/** Tests whether the player is talking to this figure. */
import { SRPGApp } from '../../../SRPGApp';
import type { Scene_Rede } from '../../../story/Scene_Rede';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { StoryScript } from '../StoryScript';

export class Script45_2d_TestActorClicked extends StoryScript {
  actor_id = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_CLICKED);
  }
  override HandleRScript(scene: Scene_Rede): number {
    if (scene.cur_actor?.actor_id !== this.actor_id) {
      Script.leaveBlock();
      return -1;
    }
    if (SRPGApp.history.isFreeMove) scene.cur_actor = null;
    return 0;
  }
}
