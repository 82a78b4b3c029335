/** Leads from a battle back to the map, whatever its outcome. */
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
import { warHud } from './surroundings';

/** Empty totals. The values that the server sends for a hero are valid only for one battle. */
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
  warHud()?.remove();
  SceneManager.goto(services.Scene_Map);
  disband();
}

/**
 * Cleans up after a battle: removes its units and unread messages, and resets changes of the ground and the weather.
 */
export function disband(): void {
  const { history } = SRPGApp;
  history.game_isFinish = history.game_isFail = false;
  const party = ObjectManager.$gameParty;
  for (const unit of [...history.battleOwn, ...history.battleFriend, ...history.battleEnemy]) {
    Object.assign(unit, NO_TOTALS);
    unit.recoverState();
    // In this battle heroes had other levels, whatever side they were on. They get their own values back.
    if (party?.containActor(unit.actor_id + 1)) history.loadRmHeroData(unit.actor_id + 1);
  }
  history.ClearBattleUnits();
  history.actorBattleGainData.clearData();
  // Unread messages would appear on the map.
  GameDataManager.gameMessage?.clear();
  // The next battle reloads its ground, so that everything is intact again. An eclipse ends.
  history.curmap_index = -1;
  history.cur_air = Const.AIR_TYPE_SUN;
  history.var2[ruleVariables.eclipseRounds] = 0;
  // A formation from a skill ends with the battle. A formation set by a script stays.
  if (history.cur_array_times) Object.assign(history, { cur_array: -1, cur_array_times: 0 });
}

/**
 * Aborts a battle whose script, ground or units are missing. A message tells the player the reason, and stays until he
 * closes it.
 */
export function abortBattle(): void {
  const words = `“${SRPGApp.getCurrentSenceTitle()}”的战场未能载入，\n请检查网络后再试。`;
  TipsLayer.getInstance().showDetermineDialog(words);
  ObjectManager.$gameMap._interpreter.setBranch(Outcome.LEFT);
  leaveBattle();
}
