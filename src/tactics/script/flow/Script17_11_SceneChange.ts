/** Chooses the stage that comes next; even numbers take a step. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

/** A variable that holds this number moves the campaign to its second set of stages. */
const [VARIANT, SECOND_SET, SECOND_STAGES] = [4071, 123, 100];

export class Script17_11_SceneChange extends Script {
  scene_id = 0;

  constructor() {
    super(codes.CMD_SCENE_CHANGE);
  }

  private change(): void {
    const { history } = SRPGApp;
    const more = history.var2[VARIANT] === SECOND_SET ? SECOND_STAGES : 0;
    history.game_scene = Math.ceil(this.scene_id / 2) + more;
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
