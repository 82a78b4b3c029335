/** Commands that set a battle up: its rules, and the units on each side. */
import type { Commands } from '../commands';
import { Script06_06_ForceLimit } from './Script06_06_ForceLimit';
import { Script69_45_SetBattleValue } from './Script69_45_SetBattleValue';
import { Script70_46_DispatchFriend } from './Script70_46_DispatchFriend';
import { Script71_47_DispatchEnemy } from './Script71_47_DispatchEnemy';
import { Script74_4a_ConfigOwnForce } from './Script74_4a_ConfigOwnForce';
import { Script75_4b_DispatchOwn } from './Script75_4b_DispatchOwn';

export const deployment: Commands = {
  6: Script06_06_ForceLimit,
  69: Script69_45_SetBattleValue,
  70: Script70_46_DispatchFriend,
  71: Script71_47_DispatchEnemy,
  74: Script74_4a_ConfigOwnForce,
  75: Script75_4b_DispatchOwn,
};
