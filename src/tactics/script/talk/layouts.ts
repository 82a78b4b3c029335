/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { CommandLayout, Layouts } from '../record';

const said: CommandLayout = { info: 'text' };

export const talk: Layouts = {
  [codes.CMD_SHOW_CHOICE]: { info: 'text', actor_id: 'short' },
  [codes.CMD_CASE]: { id: 'slot' },
  [codes.CMD_ACTOR_TALK]: said,
  [codes.CMD_ACTOR_TALK2]: { actor_index1: 'short', actor_index2: 'short', info: 'text' },
  [codes.CMD_NORMAL_INFO]: said,
  [codes.CMD_SCENE_NAME]: said,
  [codes.CMD_EVENT_NAME]: said,
  [codes.CMD_VICTORY_CONDITION]: said,
  [codes.CMD_SHOW_VICTORY_CONDITION]: said,
  [codes.CMD_LEAVE_MSG_SHOW_OR_NOT]: { actor_id: 'short', show: 'short' },
  [codes.CMD_69]: said,
  [codes.CMD_SHOW_SKILL_NAME]: said,
};
