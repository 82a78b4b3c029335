/** Commands that control a script: tests, branches, jumps, flags, pauses and ends. */
import type { Commands } from '../commands';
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

export const flow: Commands = {
  2: Script02_02_ChildInfo,
  3: Script03_03_Else,
  4: Script04_04_TestAsk,
  5: Script05_05_TestValue,
  7: Script07_07_TestStartBattle,
  8: Script08_08_MenuVisible,
  9: Script09_09_DelaySet,
  10: Script10_0a_InitValue,
  11: Script11_0b_SetValue,
  12: Script12_0c_SectionEnd,
  15: Script15_0f_GameEnding,
  17: Script17_11_SceneChange,
  110: Script110_6e_TestProbality,
  116: Script116_74_SwitchSavefile,
  118: Script118_76_SkipUncondition,
};
