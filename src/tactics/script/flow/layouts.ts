/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { Layouts } from '../record';

export const flow: Layouts = {
  [codes.CMD_CHILD_INFO_ACTION]: { info: 'text' },
  [codes.CMD_REQUEST_TEST]: { value_true: 'short' },
  [codes.CMD_TEST_VALUE]: { true_value_array: 'list', false_value_array: 'list' },
  [codes.CMD_MENU_VISIBLE]: { visible: 'short' },
  [codes.CMD_DELAY_SET]: { delay: 'slot' },
  [codes.CMD_SET_VALUE]: { id: 'slot', value: 'short' },
  [codes.CMD_GAME_ENDING]: { ending_id: 'short' },
  [codes.CMD_SCENE_CHANGE]: { scene_id: 'short' },
  [codes.CMD_TEST_PROBALITY]: { probality: 'int' },
  [codes.CMD_SWITCH_SAVEFILE]: { actor_id1: 'short' },
  [codes.CMD_SKIP_UNCONDITION]: { script_id: 'int' },
};
