/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layout, Layouts } from '../record';

const face: Layout = { actor_id: 'short', x: 'int', y: 'int' };

export const story: Layouts = {
  31: { x: 'slot', y: 'slot' },
  32: { id: 'short' },
  34: { movie_id: 'short' },
  35: { sound_id: 'short', repeat: 'int' },
  36: { music_id: 'short' },
  39: { bg_type: 'short', waijing_id: 'short', sanguoditu_id: 'short', neijing_id: 'short', zhanchang_id: 'short' },
  40: { actorid: 'short' },
  41: face,
  42: face,
  43: { actor_id: 'short' },
  44: { info: 'text', page: 'short', line: 'short', delay: 'short' },
  45: { actor_id: 'short' },
  48: { actor_id: 'short', x: 'slot', y: 'slot', direction: 'short', style: 'short' },
  51: { actor_id: 'short', style: 'short', direction: 'short' },
  52: { actor_id: 'short', style: 'short' },
  96: { relation: 'short', info: 'text', action: 'short' },
  98: { relation: 'short' },
  99: { relation: 'short', buf: 'text', delay: 'short' },
  100: { relation: 'short', style: 'short' },
  101: { relation: 'short', attack_type: 'short', is_deadly: 'short' },
  102: { relation: 'short', attack_type: 'short', is_hitted: 'short' },
  103: { chapt_index: 'int', info: 'text' },
  104: { actor_id1: 'short', actor_id2: 'short' },
};
