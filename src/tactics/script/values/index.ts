/** Commands that calculate with values, compare them and copy them. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script55_37_MoneyTest } from './Script55_37_MoneyTest';
import { Script58_3a_MoneyChange } from './Script58_3a_MoneyChange';
import { Script114_72_MsgTransmit } from './Script114_72_MsgTransmit';
import { Script119_77_ValueOperation } from './Script119_77_ValueOperation';
import { Script120_78_ValueIntValuation } from './Script120_78_ValueIntValuation';
import { Script121_79_TestValuePlus } from './Script121_79_TestValuePlus';

export const values: CommandClasses = {
  [codes.CMD_MONEY_SCENE_ROUTE_TEST]: Script55_37_MoneyTest,
  [codes.CMD_MONEY_CHANGE]: Script58_3a_MoneyChange,
  [codes.CMD_MSG_TRANSMIT]: Script114_72_MsgTransmit,
  [codes.CMD_VALUE_OPERATION]: Script119_77_ValueOperation,
  [codes.CMD_VALUE_INT_VALUATION]: Script120_78_ValueIntValuation,
  [codes.CMD_TEST_VALUEPLUS]: Script121_79_TestValuePlus,
};
