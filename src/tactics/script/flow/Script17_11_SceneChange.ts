/** Selects the next stage. In a story this takes a step if the number is even. */
import { GameDataManager } from '../../../state/GameDataManager';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { secondSet } from '../variables';

export class Script17_11_SceneChange extends Script {
  scene_id = 0;

  constructor() {
    super(codes.CMD_SCENE_CHANGE);
  }

  private change(): void {
    const { history } = SRPGApp;
    const stage = Math.ceil(this.scene_id / 2) + secondSet();
    // The loaded table of units belongs to the previous stage.
    if (stage !== history.game_scene) GameDataManager.$dataDispatch = null;
    history.game_scene = stage;
  }

  override HandleScript(): number {
    this.change();
    this.need_frame = 1;
    return this.wait();
  }
  override HandleRScript(): number {
    this.change();
    this.need_frame = this.scene_id % 2 ? 0 : 1;
    return this.wait();
  }
}
