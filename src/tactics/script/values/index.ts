/** Commands that calculate with values, compare them and copy them. */
import type { Commands } from '../commands';
import { Script55_37_MoneyTest } from './Script55_37_MoneyTest';
import { Script58_3a_MoneyChange } from './Script58_3a_MoneyChange';
import { Script114_72_MsgTransmit } from './Script114_72_MsgTransmit';
import { Script119_77_ValueOperation } from './Script119_77_ValueOperation';
import { Script120_78_ValueIntValuation } from './Script120_78_ValueIntValuation';
import { Script121_79_TestValuePlus } from './Script121_79_TestValuePlus';

export const values: Commands = {
  55: Script55_37_MoneyTest,
  58: Script58_3a_MoneyChange,
  114: Script114_72_MsgTransmit,
  119: Script119_77_ValueOperation,
  120: Script120_78_ValueIntValuation,
  121: Script121_79_TestValuePlus,
};
