/** Asks the player a question. The answer decides which of the following blocks runs. */
import { services } from '../../../services';
import { codes } from '../codes';
import { Script } from '../Script';
import { isInBattle } from './speak';

export class Script18_12_ShowChoice extends Script {
  /** The answers, one per line. */
  info = '';
  /** The unit whose face is shown beside the question. */
  actor_id = 0;

  constructor() {
    super(codes.CMD_SHOW_CHOICE);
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
      // Without answers the player could never close the question.
      if (isSeen && this.info) services.ChoiceBoxController.getInstance().showChoiceBoxLayer(this.actor_id, this.info);
    }
    return this.wait();
  }
}
