/** Commands that test the state of a battle, and commands that end it. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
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

export const conditions: CommandClasses = {
  [codes.CMD_BATTLE_END]: Script13_0d_BattleEnd,
  [codes.CMD_BATTLE_FAIL]: Script14_0e_BattleFail,
  [codes.CMD_TEST_ACTOR_POS]: Script37_25_TestActorPos,
  [codes.CMD_TEST_ACTOR_AREA]: Script38_26_TestActorArea,
  [codes.CMD_TEST_ACTOR_BORDER]: Script46_2e_TestActorBorder,
  [codes.CMD_TEST_ROUND]: Script63_3f_TestRound,
  [codes.CMD_TEST_ACTION_SIDE]: Script64_40_TestActionSide,
  [codes.CMD_TEST_ACTOR_NUM]: Script65_41_TestActorNum,
  [codes.CMD_TEST_VICTORY]: Script66_42_TestVictory,
  [codes.CMD_TEST_FAIL]: Script67_43_TestFail,
  [codes.CMD_TEST_ACTOR_NOT_SAME]: Script94_5e_TestActorNotSame,
  [codes.CMD_GET_BATTLE_ITEM]: Script141_8d_getBattleItem,
};
