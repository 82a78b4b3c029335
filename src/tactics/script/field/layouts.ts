/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { Layouts } from '../record';

export const field: Layouts = {
  [codes.CMD_ADD_MAP_ELEM]: { x: 'int', y: 'int', elem_id: 'short', delay1: 'short', delay2: 'short' },
  [codes.CMD_ACTOR_CHANGE_IMAGE]: { actor_id: 'short', img_id: 'short' },
  [codes.CMD_SET_AIR_TYPE]: { air_id: 'short' },
  [codes.CMD_SET_CUR_AIR]: { cur_air: 'short' },
  [codes.CMD_SET_BATTLE_BARRIER]: {
    barrier_id: 'short',
    set1: 'short',
    land_id: 'short',
    x: 'slot',
    y: 'slot',
    delay1: 'short',
    delay2: 'short',
  },
  [codes.CMD_SET_BATTLE_BONUS]: {
    money: 'slot',
    good_id1: ['short', -1],
    good_level1: 'short',
    good_id2: ['short', -1],
    good_level2: 'short',
    good_id3: ['short', -1],
    good_level3: 'short',
    is_end: 'short',
  },
  [codes.CMD_BATTLE_HIGHLIGHT_AREA]: { x1: 'slot', y1: 'slot', x2: 'slot', y2: 'slot', is_in_battle: 'short' },
  [codes.CMD_BATTLE_HIGHLIGHT_ACTOR]: { actor_id: 'short' },
  [codes.CMD_SET_MAX_ROUND]: { set_type: 'short', num: 'slot' },
  [codes.CMD_ASSIGN_SIMAGE]: { actor_id1: 'short', image_fight_id: 'short' },
};
