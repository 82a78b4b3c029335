/**
 * Ends a battle. It is won unless it was marked as lost. The server settles it, and the event on the map continues with
 * the outcome.
 */
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { Outcome } from '../../state/battleTypes';
import { ObjectManager } from '../../state/ObjectManager';
import { SRPGApp } from '../SRPGApp';
import { leaveBattle } from './leaveBattle';
import { warHud } from './surroundings';

/**
 * Ends the running battle. Further calls do nothing. The units stay on the field until the player has closed the
 * result.
 */
export function endBattle(): void {
  const { history } = SRPGApp;
  const { BattleControler, BattleManager, Chess } = services;
  const battle = BattleControler.sBattleCtrl;
  if (!battle || history.game_isFinish || battle.script_handler.isEnd) return;
  const isWon = !history.game_isFail;
  const setBranch = (branch: number) => ObjectManager.$gameMap._interpreter.setBranch(branch);
  const after = (isSettled: boolean, refusal?: unknown) => {
    if (!isSettled) toast(refusal || '战斗未能结算');
    if (isWon && !isSettled) setBranch(Outcome.LEFT);
    leaveBattle();
  };

  Chess.getInstance().stopMusic();
  ObjectManager.$gameParty.onBattleEnd(true);
  ObjectManager.$gameTroop.onBattleEnd();
  battle.script_handler.isEnd = true;
  history.game_isFinish = true;
  setBranch(isWon ? Outcome.WON : Outcome.LOST);
  if (isWon) BattleManager.old_processVictoryzhanqi(true, after);
  else BattleManager.processDefeatzhanqi(true, after);

  warHud()?.resetAutoMenu();
  history.elem_list = [];
  history.own_skipper_index = history.enemy_skipper_index = -1;
  BattleControler.ClearGain();
}
