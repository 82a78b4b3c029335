/** The way from a battle back to the map, whatever its end. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { ECLIPSE_ROUNDS } from './Rounds';
import { signs } from './surroundings';

/** Branch of the map's event for a battle that nobody has won. */
const ABORTED = 1;

/** What the server says of a hero holds for the battle into which he is taken. */
const NO_TOTALS = {
  Rm_power: 0,
  Rm_defence: 0,
  Rm_intellegence: 0,
  Rm_explosion: 0,
  Rm_fortune: 0,
  Rm_Hp: 0,
  Rm_Mp: 0,
} satisfies Partial<HistoryActor>;

export function leaveBattle(): void {
  const battle = services.BattleControler.sBattleCtrl;
  if (battle) battle.script_handler.isEnd = false;
  signs()?.remove();
  SceneManager.goto(services.Scene_Map);
  disband();
}

/** Nobody stands on the field any more. */
export function disband(): void {
  const { history } = SRPGApp;
  history.game_isFinish = history.game_isFail = false;
  const party = ObjectManager.getGame_Party();
  for (const unit of [...history.battleOwn, ...history.battleFriend, ...history.battleEnemy]) {
    Object.assign(unit, NO_TOTALS);
    unit.recoverState();
    // The player's heroes were as strong as this battle wanted them, on whatever side they stood.
    if (party?.containActor(unit.actor_id + 1)) history.loadRmHeroData(unit.actor_id + 1);
  }
  history.ClearBattleUnits();
  history.actorBattleGainData.clearData();
  // Words that nobody has read would be said on the map.
  GameDataManager.getGameMessage()?.clear();
  // What was broken stands again in the next battle, and the sun that has been darkened shines.
  history.curmap_index = -1;
  history.cur_air = Const.AIR_TYPE_SUN;
  history.var2[ECLIPSE_ROUNDS] = 0;
  // A formation that a skill has called ends with it; one that a script has set stays.
  if (history.cur_array_times) Object.assign(history, { cur_array: -1, cur_array_times: 0 });
}

/** Its script, its ground or its fighters can't be had. The words stay until they are read: else the battle would just be gone. */
export function abortBattle(): void {
  const words = `“${SRPGApp.getCurrentSenceTitle()}”的战场未能载入，\n请检查网络后再试。`;
  TipsLayer.getInstance().showDetermineDialog(words);
  ObjectManager.$gameMap._interpreter.setBranch(ABORTED);
  leaveBattle();
}
