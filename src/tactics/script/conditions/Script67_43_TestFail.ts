/**
 * Tests whether the battle is lost: the last round is over, the player's leader is defeated, or, if there is no leader,
 * the player has no units left.
 */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { isGone } from '../units/who';

export class Script67_43_TestFail extends BattleTest {
  constructor() {
    super(codes.CMD_TEST_FAIL);
  }

  protected isTrue(): boolean {
    const { history } = SRPGApp;
    if (history.game_isFinish) return history.game_isFail;
    if (history.GetCurRound() > history.GetMaxRound()) return true;
    const leader = history.own_skipper_index;
    if (leader < 0) return history.battleOwn.every(({ hide }) => hide === 1);
    const unit = history.FindBattleActor(leader);
    return !!unit && isGone(unit);
  }
}
