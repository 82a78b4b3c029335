/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layouts } from '../record';

export const field: Layouts = {
  33: { x: 'int', y: 'int', elem_id: 'short', delay1: 'short', delay2: 'short' },
  53: { actor_id: 'short', img_id: 'short' },
  86: { air_id: 'short' },
  87: { cur_air: 'short' },
  88: {
    barrier_id: 'short',
    set1: 'short',
    land_id: 'short',
    x: 'slot',
    y: 'slot',
    delay1: 'short',
    delay2: 'short',
  },
  89: {
    money: 'slot',
    good_id1: ['short', -1],
    good_level1: 'short',
    good_id2: ['short', -1],
    good_level2: 'short',
    good_id3: ['short', -1],
    good_level3: 'short',
    is_end: 'short',
  },
  91: { x1: 'slot', y1: 'slot', x2: 'slot', y2: 'slot', is_in_battle: 'short' },
  92: { actor_id: 'short' },
  93: { set_type: 'short', num: 'slot' },
  117: { actor_id1: 'short', image_fight_id: 'short' },
};
