/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layouts } from '../record';

export const conditions: Layouts = {
  37: { actor_id: 'short', x: 'slot', y: 'slot' },
  38: { actor_id: 'short', x1: 'slot', y1: 'slot', x2: 'slot', y2: 'slot' },
  46: { actor_id1: 'short', actor_id2: 'short', attackAreaCareLess: 'short' },
  63: { round_num: 'slot', relation: 'short' },
  64: { actionside: 'short' },
  65: {
    relation: 'short',
    num: 'slot',
    compare_type: 'short',
    region: 'short',
    x1: 'slot',
    y1: 'slot',
    x2: 'slot',
    y2: 'slot',
  },
  94: { actor_id1: 'short', actor_id2: 'short' },
  141: { taskId: 'text' },
};
