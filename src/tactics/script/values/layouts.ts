/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { CommandLayout, Layouts } from '../record';

const pair: CommandLayout = {
  value_type1: 'short',
  num1: 'int',
  operation_type: 'short',
  value_type2: 'short',
  num2: 'int',
};

export const values: Layouts = {
  [codes.CMD_MONEY_SCENE_ROUTE_TEST]: { field: 'short', num: 'int', set_type: 'short' },
  [codes.CMD_MONEY_CHANGE]: { field: 'short', set_type: 'short', num: 'slot' },
  [codes.CMD_MSG_TRANSMIT]: { function_id: 'int', msgData: 'text' },
  [codes.CMD_VALUE_OPERATION]: pair,
  [codes.CMD_VALUE_INT_VALUATION]: { num: 'int', operation_type: 'short', actor_id: 'short', attr_id: 'short' },
  [codes.CMD_TEST_VALUEPLUS]: pair,
};
