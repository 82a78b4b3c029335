/** Tests whether two ids in the script are different. */

import { BattleTest } from '../BattleTest';
import { codes } from '../codes';

export class Script94_5e_TestActorNotSame extends BattleTest {
  actor_id1 = 0;
  actor_id2 = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_NOT_SAME);
  }

  protected isTrue(): boolean {
    return this.actor_id1 !== this.actor_id2;
  }
}
