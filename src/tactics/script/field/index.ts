/** Commands for the field: its opening, weather, objects and marks, and the pictures of units. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script28_1c_Draw } from './Script28_1c_Draw';
import { Script33_21_AddMapElem } from './Script33_21_AddMapElem';
import { Script53_35_ActorChangeImage } from './Script53_35_ActorChangeImage';
import { Script86_56_SetAirType } from './Script86_56_SetAirType';
import { Script87_57_SetCurAir } from './Script87_57_SetCurAir';
import { Script88_58_SetBattleBarrier } from './Script88_58_SetBattleBarrier';
import { Script89_59_SetBattleBonus } from './Script89_59_SetBattleBonus';
import { Script90_5a_BattleStart } from './Script90_5a_BattleStart';
import { Script91_5b_BattleHighlightArea } from './Script91_5b_BattleHighlightArea';
import { Script92_5c_BattleHighlightActor } from './Script92_5c_BattleHighlightActor';
import { Script93_5d_SetMaxRound } from './Script93_5d_SetMaxRound';
import { Script117_75_AssignSImage } from './Script117_75_AssignSImage';
import { Script125_7d_PreBattle } from './Script125_7d_PreBattle';
import { ScriptSetGoodImage } from './ScriptSetGoodImage';

export const field: CommandClasses = {
  [codes.CMD_DRAW]: Script28_1c_Draw,
  [codes.CMD_ADD_MAP_ELEM]: Script33_21_AddMapElem,
  [codes.CMD_ACTOR_CHANGE_IMAGE]: Script53_35_ActorChangeImage,
  [codes.CMD_SET_AIR_TYPE]: Script86_56_SetAirType,
  [codes.CMD_SET_CUR_AIR]: Script87_57_SetCurAir,
  [codes.CMD_SET_BATTLE_BARRIER]: Script88_58_SetBattleBarrier,
  [codes.CMD_SET_BATTLE_BONUS]: Script89_59_SetBattleBonus,
  [codes.CMD_BATTLE_START]: Script90_5a_BattleStart,
  [codes.CMD_BATTLE_HIGHLIGHT_AREA]: Script91_5b_BattleHighlightArea,
  [codes.CMD_BATTLE_HIGHLIGHT_ACTOR]: Script92_5c_BattleHighlightActor,
  [codes.CMD_SET_MAX_ROUND]: Script93_5d_SetMaxRound,
  [codes.CMD_ASSIGN_SIMAGE]: Script117_75_AssignSImage,
  [codes.CMD_SET_GOOD_IMAGE]: ScriptSetGoodImage,
  [codes.CMD_PRE_BATTLE]: Script125_7d_PreBattle,
};
