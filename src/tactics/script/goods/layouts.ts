/** Fields of these commands, as they follow the codes in a script's file. */
import type { Layout, Layouts } from '../record';

const worn: Layout = {
  actor_id: 'short',
  weapon_id: 'short',
  weapon_level: 'short',
  coat_id: 'short',
  coat_level: 'short',
  assist_good_id: 'short',
};

export const goods: Layouts = {
  61: { good_id: 'short', good_level: 'short', show_action: 'short', actor_id: 'short' },
  62: worn,
  72: worn,
  111: { good_id: 'short' },
};
