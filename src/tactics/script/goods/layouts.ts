/** Fields of this folder's commands, in the order in which a script's file holds them behind the command's code. */
import { codes } from '../codes';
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
  [codes.CMD_GET_GOOD]: { good_id: 'short', good_level: 'short', show_action: 'short', actor_id: 'short' },
  [codes.CMD_GOOD_SET]: worn,
  [codes.CMD_SET_ENEMY_GOODS]: worn,
  [codes.CMD_GOOD_THROW]: { good_id: 'short' },
};
