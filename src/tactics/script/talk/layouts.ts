/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layout, Layouts } from '../record';

const said: Layout = { info: 'text' };

export const talk: Layouts = {
  18: { info: 'text', actor_id: 'short' },
  19: { id: 'slot' },
  20: said,
  21: { actor_index1: 'short', actor_index2: 'short', info: 'text' },
  22: said,
  23: said,
  24: said,
  25: said,
  26: said,
  27: { actor_id: 'short', show: 'short' },
  105: said,
  122: said,
};
