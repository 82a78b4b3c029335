/** Base class of tests about the state of a battle. The rest of the block runs only if the test succeeds. */
import { Script } from './Script';

export abstract class BattleTest extends Script {
  protected abstract isTrue(): boolean;

  override HandleScript(): number {
    Script.test_result = this.isTrue();
    return this.get_test_result() ? 0 : -1;
  }
}
