/**
 * Sets the rules of a battle: the number of rounds, the leaders whose defeat decides it, the weather, and the level of
 * the computer's units.
 */
import { Const } from '../../Const';
import { warHud } from '../../control/surroundings';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { clearFlagsOfBattle } from '../variables';

export class Script69_45_SetBattleValue extends Script {
  maxRound = 0;
  /** Levels added to the computer's units. If the number is above the maximum level, levels are subtracted. */
  level_add = 0;
  enemy_skipper_index = -1;
  own_skipper_index = -1;
  air_type = 0;

  constructor() {
    super(codes.CMD_BATTLE_SET_VALUE);
  }

  override HandleScript(): number {
    const { history, modConst } = SRPGApp;
    console.log(`====ScriptSetBattleValue=== maxRound = ${this.maxRound}`);
    history.SetMaxRound(this.maxRound + history.GetExtraMaxRound());
    // The HUD with the rounds has to exist before the first message appears.
    warHud()?.updateTopRound(1, history.GetMaxRound());
    history.enemy_skipper_index = this.enemy_skipper_index;
    history.own_skipper_index = this.own_skipper_index;
    history.air_type = Math.max(this.air_type, 0);
    if (modConst.ombrix_AI) history.cur_air = Const.AIR_TYPE_SUN;
    history.GetWeatherSuitEffect();
    const maxLevel = history.getMaxLevel();
    history.level_add = this.level_add <= maxLevel ? this.level_add : maxLevel - this.level_add;
    clearFlagsOfBattle();
    for (const unit of Object.values(history.actors)) unit.used_skill_ids.fill(0);
    return 0;
  }
}
