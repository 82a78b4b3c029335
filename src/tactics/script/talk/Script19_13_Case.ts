/** Starts the block for one of the answers. */
import { services } from '../../../services';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script19_13_Case extends Script {
  /** Number of the answer, starting at 1. */
  id = 0;

  constructor() {
    super(codes.CMD_CASE);
  }

  override HandleScript(): number {
    const box = services.ChoiceBoxController.getInstance();
    Script.test_result = this.id === box.getIndex();
    if (!this.get_test_result()) return -1;
    box.remove();
    return 0;
  }
}
