/** Commands for the field: its opening, weather, objects, marks, and the pictures of units. */
import type { Commands } from '../commands';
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

export const field: Commands = {
  28: Script28_1c_Draw,
  33: Script33_21_AddMapElem,
  53: Script53_35_ActorChangeImage,
  86: Script86_56_SetAirType,
  87: Script87_57_SetCurAir,
  88: Script88_58_SetBattleBarrier,
  89: Script89_59_SetBattleBonus,
  90: Script90_5a_BattleStart,
  91: Script91_5b_BattleHighlightArea,
  92: Script92_5c_BattleHighlightActor,
  93: Script93_5d_SetMaxRound,
  117: Script117_75_AssignSImage,
  124: ScriptSetGoodImage,
  125: Script125_7d_PreBattle,
};
