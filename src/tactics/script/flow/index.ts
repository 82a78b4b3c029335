/** Commands that control a script: tests, branches, jumps, flags, pauses and ends. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import {
  Script02_02_ChildInfo,
  Script04_04_TestAsk,
  Script08_08_MenuVisible,
  Script12_0c_SectionEnd,
  Script116_74_SwitchSavefile,
} from './quiet';
import { Script03_03_Else } from './Script03_03_Else';
import { Script05_05_TestValue } from './Script05_05_TestValue';
import { Script07_07_TestStartBattle } from './Script07_07_TestStartBattle';
import { Script09_09_DelaySet } from './Script09_09_DelaySet';
import { Script10_0a_InitValue } from './Script10_0a_InitValue';
import { Script11_0b_SetValue } from './Script11_0b_SetValue';
import { Script15_0f_GameEnding } from './Script15_0f_GameEnding';
import { Script17_11_SceneChange } from './Script17_11_SceneChange';
import { Script110_6e_TestProbality } from './Script110_6e_TestProbality';
import { Script118_76_SkipUncondition } from './Script118_76_SkipUncondition';

export const flow: CommandClasses = {
  [codes.CMD_CHILD_INFO_ACTION]: Script02_02_ChildInfo,
  [codes.CMD_ELSE]: Script03_03_Else,
  [codes.CMD_REQUEST_TEST]: Script04_04_TestAsk,
  [codes.CMD_TEST_VALUE]: Script05_05_TestValue,
  [codes.CMD_TEST_START_BATTLE]: Script07_07_TestStartBattle,
  [codes.CMD_MENU_VISIBLE]: Script08_08_MenuVisible,
  [codes.CMD_DELAY_SET]: Script09_09_DelaySet,
  [codes.CMD_INIT_VALUE]: Script10_0a_InitValue,
  [codes.CMD_SET_VALUE]: Script11_0b_SetValue,
  [codes.CMD_c]: Script12_0c_SectionEnd,
  [codes.CMD_GAME_ENDING]: Script15_0f_GameEnding,
  [codes.CMD_SCENE_CHANGE]: Script17_11_SceneChange,
  [codes.CMD_TEST_PROBALITY]: Script110_6e_TestProbality,
  [codes.CMD_SWITCH_SAVEFILE]: Script116_74_SwitchSavefile,
  [codes.CMD_SKIP_UNCONDITION]: Script118_76_SkipUncondition,
};
