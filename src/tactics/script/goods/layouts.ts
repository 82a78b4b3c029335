/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { CommandLayout, Layouts } from '../record';

const worn: CommandLayout = {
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
