/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layouts } from '../record';

export const flow: Layouts = {
  2: { info: 'text' },
  4: { value_true: 'short' },
  5: { true_value_array: 'list', false_value_array: 'list' },
  8: { visible: 'short' },
  9: { delay: 'slot' },
  11: { id: 'slot', value: 'short' },
  15: { ending_id: 'short' },
  17: { scene_id: 'short' },
  110: { probality: 'int' },
  116: { actor_id1: 'short' },
  118: { script_id: 'int' },
};
