/** The way from a battle back to the map, whatever its end. */
import { SceneManager } from '../../app/scene/SceneManager';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { SRPGApp } from '../SRPGApp';
import { signs } from './surroundings';

/** Branch of the map's event for a battle that nobody has won. */
const ABORTED = 1;

export function leaveBattle(): void {
  const { history } = SRPGApp;
  history.game_isFinish = history.game_isFail = false;
  const battle = services.BattleControler.sBattleCtrl;
  if (battle) battle.script_handler.isEnd = false;
  signs()?.remove();
  SceneManager.goto(services.Scene_Map);
  for (const unit of [...history.battleOwn, ...history.battleFriend, ...history.battleEnemy]) unit.recoverState();
  history.battleOwn = [];
  history.battleFriend = [];
  history.battleEnemy = [];
  history.actorBattleGainData.clearData();
}

export function abortBattle(): void {
  ObjectManager.$gameMap._interpreter.setBranch(ABORTED);
  leaveBattle();
}
