/** What lies in a script's file behind the codes of these commands. */
import type { Layouts } from '../record';

export const units: Layouts = {
  77: {
    which_index: 'short',
    actor_id: 'short',
    out_index: 'int',
    left_top_x: 'slot',
    left_top_y: 'slot',
    right_bottom_x: 'slot',
    right_bottom_y: 'slot',
    relation: 'short',
    change_item: 'short',
    change_type: 'short',
    unnormal_state: 'short',
    hp_change: 'slot',
    mp_change: 'slot',
  },
  79: {
    actor_id1: 'short',
    actor_id2: 'short',
    direction: 'short',
    is_opposite: 'short',
    delay1: 'short',
    delay2: 'short',
  },
  80: { actor_id: 'short', action: 'short', delay1: 'short', delay2: 'short' },
  85: { which_index: 'short', actor_id: 'short', out_index: 'int', x: 'slot', y: 'slot', direction: 'short' },
  107: { x: 'int', y: 'int', magic_id: 'short', visible: 'short' },
};
