/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layout, Layouts } from '../record';

const pair: Layout = {
  value_type1: 'short',
  num1: 'int',
  operation_type: 'short',
  value_type2: 'short',
  num2: 'int',
};

export const values: Layouts = {
  55: { field: 'short', num: 'int', set_type: 'short' },
  58: { field: 'short', set_type: 'short', num: 'slot' },
  114: { function_id: 'int', msgData: 'text' },
  119: pair,
  120: { num: 'int', operation_type: 'short', actor_id: 'short', attr_id: 'short' },
  121: pair,
};
