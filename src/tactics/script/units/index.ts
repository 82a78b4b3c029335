/** Commands for units: their values, sides, appearance, behaviour and actions. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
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

export const units: CommandClasses = {
  [codes.CMD_ACTOR_DISAPPEAR]: Script49_31_ActorDisappear,
  [codes.CMD_ACTOR_MOVE]: Script50_32_ActorMove,
  [codes.CMD_TEST_ACTOR_STATE]: Script54_36_TestActorState,
  [codes.CMD_SET_ACTOR_ABILITY]: Script56_38_SetActorAbility,
  [codes.CMD_ACTOR_LEVEL_UP]: Script57_39_ActorLevelUp,
  [codes.CMD_ARMY_CHANGE]: Script59_3b_ArmyChange,
  [codes.CMD_TEST_ARMY_COME]: Script60_3c_TestArmyCome,
  [codes.CMD_SET_ACTOR_VISIBLE]: Script76_4c_SetActorVisible,
  [codes.CMD_CHANGE_ACTOR_STATE]: Script77_4d_ChangeActorState,
  [codes.CMD_CHANGE_ACTOR_AI]: Script78_4e_ChangeActorAI,
  [codes.CMD_BATTLE_ACTOR_TURN]: Script79_4f_BattleActorTurn,
  [codes.CMD_BATTLE_ACTOR_ACTION]: Script80_50_BattleActorAction,
  [codes.CMD_CHANGE_ACTOR_OCCU]: Script82_52_ChangeActorOccu,
  [codes.CMD_BATTLE_ACTOR_LEAVE]: Script83_53_BattleActorLeave,
  [codes.CMD_BATTLE_LEAVE_COMFORM]: Script84_54_BattleLeaveComform,
  [codes.CMD_BATTLE_ACTOR_RELIVE]: Script85_55_BattleActorRelive,
  [codes.CMD_CALL_MAGIC]: Script107_6b_CallMagic,
  [codes.CMD_ACTOR_ABILITY_COPY]: Script108_6c_ActorAbilityCopy,
  [codes.CMD_RELA_REVIVEORMOVE]: Script109_6d_RelaReviveOrMove,
  [codes.CMD_ABILITY_CHOOSE_COPY]: Script112_70_AbilityChooseCopy,
  [codes.CMD_ASK_EFFECTS]: Script113_71_AskEffects,
  [codes.CMD_ACTOR_PROPERTY]: Script115_73_ActorProperty,
  [codes.CMD_HIDE_BATTLE_ACTOR]: ScriptHideBattleActor,
};
