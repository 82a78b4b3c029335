/** Leads from a battle back to the map, however it ended. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { services } from '../../services';
import { Outcome } from '../../state/battleTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Const } from '../Const';
import { ruleVariables } from '../data/ruleVariables';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { signs } from './surroundings';

/** Empty totals. The server's values of a hero count only for the battle for which they were sent. */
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

/** Clears the field after a battle: its units, unread words, and the changes of ground and weather. */
export function disband(): void {
  const { history } = SRPGApp;
  history.game_isFinish = history.game_isFail = false;
  const party = ObjectManager.getGame_Party();
  for (const unit of [...history.battleOwn, ...history.battleFriend, ...history.battleEnemy]) {
    Object.assign(unit, NO_TOTALS);
    unit.recoverState();
    // Heroes had other levels in this battle, on whatever side they stood. They get their own values back.
    if (party?.containActor(unit.actor_id + 1)) history.loadRmHeroData(unit.actor_id + 1);
  }
  history.ClearBattleUnits();
  history.actorBattleGainData.clearData();
  // Unread words would appear on the map.
  GameDataManager.getGameMessage()?.clear();
  // The next battle loads its ground anew, with everything whole again, and an eclipse is over.
  history.curmap_index = -1;
  history.cur_air = Const.AIR_TYPE_SUN;
  history.var2[ruleVariables.eclipseRounds] = 0;
  // A formation from a skill ends with the battle; one that a script has set stays.
  if (history.cur_array_times) Object.assign(history, { cur_array: -1, cur_array_times: 0 });
}

/**
 * Leaves a battle whose script, ground or units are missing. The message stays until the player has read it, so that he
 * knows why the battle is gone.
 */
export function abortBattle(): void {
  const words = `“${SRPGApp.getCurrentSenceTitle()}”的战场未能载入，\n请检查网络后再试。`;
  TipsLayer.getInstance().showDetermineDialog(words);
  ObjectManager.$gameMap._interpreter.setBranch(Outcome.LEFT);
  leaveBattle();
}
