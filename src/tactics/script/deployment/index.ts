/** Commands that set up a battle: its rules, and the units on each side. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script06_06_ForceLimit } from './Script06_06_ForceLimit';
import { Script69_45_SetBattleValue } from './Script69_45_SetBattleValue';
import { Script70_46_DispatchFriend } from './Script70_46_DispatchFriend';
import { Script71_47_DispatchEnemy } from './Script71_47_DispatchEnemy';
import { Script74_4a_ConfigOwnForce } from './Script74_4a_ConfigOwnForce';
import { Script75_4b_DispatchOwn } from './Script75_4b_DispatchOwn';

export const deployment: CommandClasses = {
  [codes.CMD_FORCE_LIMIT]: Script06_06_ForceLimit,
  [codes.CMD_BATTLE_SET_VALUE]: Script69_45_SetBattleValue,
  [codes.CMD_DISPATCH_FRIEND]: Script70_46_DispatchFriend,
  [codes.CMD_DISPATCH_ENEMY]: Script71_47_DispatchEnemy,
  [codes.CMD_CONFIG_OWN_FORCE]: Script74_4a_ConfigOwnForce,
  [codes.CMD_DISPATCH_OWN]: Script75_4b_DispatchOwn,
};
