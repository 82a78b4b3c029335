/** Asks the player: his answer picks one of the blocks that follow. */
import { services } from '../../../services';
import { Script } from '../Script';
import { isInBattle } from './speak';

export class Script18_12_ShowChoice extends Script {
  /** An answer on each line. */
  info = '';
  /** Whose face is seen. */
  actor_id = 0;

  constructor() {
    super(0x12);
  }

  override HandleScript(): number {
    return this.ask(isInBattle());
  }
  override HandleRScript(): number {
    return this.ask(true);
  }
  private ask(isSeen: boolean): number {
    if (this.frame === 0) {
      this.need_frame = 1;
      this.actor_id = Math.max(this.actor_id, 0);
      // Nobody could answer a question without answers.
      if (isSeen && this.info) services.ChoiceBoxController.getInstance().showChoiceBoxLayer(this.actor_id, this.info);
    }
    return this.wait();
  }
}
