/** The end of a battle, won unless it is marked as lost: the server settles it, and the map's event goes on by its outcome. */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { SRPGApp } from '../SRPGApp';
import { leaveBattle } from './leaveBattle';
import { signs } from './surroundings';

/** Branches of the map's event. */
const [WON, ABORTED, LOST] = [0, 1, 2];

/** What of the shared settlement belongs to tactics battles: they tell whether the server has agreed. */
interface Settlement {
  old_processVictoryzhanqi(flag: boolean, after: (isSettled?: boolean) => void): void;
  processDefeatzhanqi(flag: boolean, after: (isSettled?: boolean) => void): void;
}

/** Nothing happens once the battle has ended. Its units stay until the player has seen the result. */
export function endBattle(): void {
  const { history } = SRPGApp;
  const { BattleControler, BattleManager, Chess } = services;
  const battle = BattleControler.sBattleCtrl;
  if (!battle || history.game_isFinish || battle.script_handler.isEnd) return;
  const isWon = !history.game_isFail;
  const setBranch = (branch: number) => ObjectManager.$gameMap._interpreter.setBranch(branch);
  const settlement = BattleManager as unknown as Settlement;
  const after = (isSettled = true) => {
    if (isWon && !isSettled) setBranch(ABORTED);
    leaveBattle();
  };

  Chess.getInstance().stopMusic();
  ObjectManager.$gameParty.onBattleEnd(true);
  ObjectManager.$gameTroop.onBattleEnd();
  battle.script_handler.isEnd = true;
  history.game_isFinish = true;
  setBranch(isWon ? WON : LOST);
  if (isWon) settlement.old_processVictoryzhanqi(true, after);
  else settlement.processDefeatzhanqi(true, after);

  signs()?.resetAutoMenu();
  history.elem_list = [];
  history.own_skipper_index = history.enemy_skipper_index = -1;
  BattleControler.ClearGain();
}
