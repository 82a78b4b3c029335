/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { Layouts } from '../record';

export const conditions: Layouts = {
  [codes.CMD_TEST_ACTOR_POS]: { actor_id: 'short', x: 'slot', y: 'slot' },
  [codes.CMD_TEST_ACTOR_AREA]: { actor_id: 'short', x1: 'slot', y1: 'slot', x2: 'slot', y2: 'slot' },
  [codes.CMD_TEST_ACTOR_BORDER]: { actor_id1: 'short', actor_id2: 'short', attackAreaCareLess: 'short' },
  [codes.CMD_TEST_ROUND]: { round_num: 'slot', relation: 'short' },
  [codes.CMD_TEST_ACTION_SIDE]: { actionside: 'short' },
  [codes.CMD_TEST_ACTOR_NUM]: {
    relation: 'short',
    num: 'slot',
    compare_type: 'short',
    region: 'short',
    x1: 'slot',
    y1: 'slot',
    x2: 'slot',
    y2: 'slot',
  },
  [codes.CMD_TEST_ACTOR_NOT_SAME]: { actor_id1: 'short', actor_id2: 'short' },
  [codes.CMD_GET_BATTLE_ITEM]: { taskId: 'text' },
};
