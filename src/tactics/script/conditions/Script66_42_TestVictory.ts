/** Tests whether the battle is won: the leader of the enemies is defeated, or no enemy is left. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { isGone } from '../units/who';

export class Script66_42_TestVictory extends BattleTest {
  constructor() {
    super(codes.CMD_TEST_VICTORY);
  }

  protected isTrue(): boolean {
    const { history } = SRPGApp;
    if (history.game_isFinish) return !history.game_isFail;
    const leader = history.enemy_skipper_index;
    const unit = leader >= 0 ? history.FindBattleActor(leader) : null;
    return (!!unit && isGone(unit)) || history.battleEnemy.every(({ hide }) => hide === 1);
  }
}
