/** Commands that test the course of a battle, and commands that end it. */
import type { Commands } from '../commands';
import { Script13_0d_BattleEnd } from './Script13_0d_BattleEnd';
import { Script14_0e_BattleFail } from './Script14_0e_BattleFail';
import { Script37_25_TestActorPos } from './Script37_25_TestActorPos';
import { Script38_26_TestActorArea } from './Script38_26_TestActorArea';
import { Script46_2e_TestActorBorder } from './Script46_2e_TestActorBorder';
import { Script63_3f_TestRound } from './Script63_3f_TestRound';
import { Script64_40_TestActionSide } from './Script64_40_TestActionSide';
import { Script65_41_TestActorNum } from './Script65_41_TestActorNum';
import { Script66_42_TestVictory } from './Script66_42_TestVictory';
import { Script67_43_TestFail } from './Script67_43_TestFail';
import { Script94_5e_TestActorNotSame } from './Script94_5e_TestActorNotSame';
import { Script141_8d_getBattleItem } from './Script141_8d_getBattleItem';

export const conditions: Commands = {
  13: Script13_0d_BattleEnd,
  14: Script14_0e_BattleFail,
  37: Script37_25_TestActorPos,
  38: Script38_26_TestActorArea,
  46: Script46_2e_TestActorBorder,
  63: Script63_3f_TestRound,
  64: Script64_40_TestActionSide,
  65: Script65_41_TestActorNum,
  66: Script66_42_TestVictory,
  67: Script67_43_TestFail,
  94: Script94_5e_TestActorNotSame,
  141: Script141_8d_getBattleItem,
};
