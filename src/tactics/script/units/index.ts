/** Commands for units: their values, sides, looks, ways of fighting and actions. */
import type { Commands } from '../commands';
import {
  Script60_3c_TestArmyCome,
  Script84_54_BattleLeaveComform,
  Script113_71_AskEffects,
  Script115_73_ActorProperty,
  ScriptHideBattleActor,
} from './idle';
import { Script49_31_ActorDisappear } from './presence/Script49_31_ActorDisappear';
import { Script50_32_ActorMove } from './presence/Script50_32_ActorMove';
import { Script76_4c_SetActorVisible } from './presence/Script76_4c_SetActorVisible';
import { Script83_53_BattleActorLeave } from './presence/Script83_53_BattleActorLeave';
import { Script85_55_BattleActorRelive } from './presence/Script85_55_BattleActorRelive';
import { Script109_6d_RelaReviveOrMove } from './presence/Script109_6d_RelaReviveOrMove';
import { Script59_3b_ArmyChange } from './Script59_3b_ArmyChange';
import { Script78_4e_ChangeActorAI } from './Script78_4e_ChangeActorAI';
import { Script79_4f_BattleActorTurn } from './Script79_4f_BattleActorTurn';
import { Script80_50_BattleActorAction } from './Script80_50_BattleActorAction';
import { Script107_6b_CallMagic } from './Script107_6b_CallMagic';
import { Script54_36_TestActorState } from './strength/Script54_36_TestActorState';
import { Script56_38_SetActorAbility } from './strength/Script56_38_SetActorAbility';
import { Script57_39_ActorLevelUp } from './strength/Script57_39_ActorLevelUp';
import { Script77_4d_ChangeActorState } from './strength/Script77_4d_ChangeActorState';
import { Script82_52_ChangeActorOccu } from './strength/Script82_52_ChangeActorOccu';
import { Script108_6c_ActorAbilityCopy } from './strength/Script108_6c_ActorAbilityCopy';
import { Script112_70_AbilityChooseCopy } from './strength/Script112_70_AbilityChooseCopy';

export const units: Commands = {
  49: Script49_31_ActorDisappear,
  50: Script50_32_ActorMove,
  54: Script54_36_TestActorState,
  56: Script56_38_SetActorAbility,
  57: Script57_39_ActorLevelUp,
  59: Script59_3b_ArmyChange,
  60: Script60_3c_TestArmyCome,
  76: Script76_4c_SetActorVisible,
  77: Script77_4d_ChangeActorState,
  78: Script78_4e_ChangeActorAI,
  79: Script79_4f_BattleActorTurn,
  80: Script80_50_BattleActorAction,
  82: Script82_52_ChangeActorOccu,
  83: Script83_53_BattleActorLeave,
  84: Script84_54_BattleLeaveComform,
  85: Script85_55_BattleActorRelive,
  107: Script107_6b_CallMagic,
  108: Script108_6c_ActorAbilityCopy,
  109: Script109_6d_RelaReviveOrMove,
  112: Script112_70_AbilityChooseCopy,
  113: Script113_71_AskEffects,
  115: Script115_73_ActorProperty,
  123: ScriptHideBattleActor,
};
