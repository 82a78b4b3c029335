/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { CommandLayout, Layouts } from '../record';

const face: CommandLayout = { actor_id: 'short', x: 'int', y: 'int' };

export const story: Layouts = {
  [codes.CMD_CHANGE_VIEWPOINT]: { x: 'slot', y: 'slot' },
  [codes.CMD_HEAD_STATE_SET]: { id: 'short' },
  [codes.CMD_MOVIE_SET]: { movie_id: 'short' },
  [codes.CMD_SOUND_SET]: { sound_id: 'short', repeat: 'int' },
  [codes.CMD_MUSIC_SET]: { music_id: 'short' },
  [codes.CMD_BG_SET]: {
    bg_type: 'short',
    waijing_id: 'short',
    sanguoditu_id: 'short',
    neijing_id: 'short',
    zhanchang_id: 'short',
  },
  [codes.CMD_28]: { actorid: 'short' },
  [codes.CMD_MAP_FACE_APPEAR]: face,
  [codes.CMD_MAP_FACE_MOVE]: face,
  [codes.CMD_MAP_FACE_DISAPPEAR]: { actor_id: 'short' },
  [codes.CMD_MAP_TELL_INFO]: { info: 'text', page: 'short', line: 'short', delay: 'short' },
  [codes.CMD_TEST_ACTOR_CLICKED]: { actor_id: 'short' },
  [codes.CMD_ACTOR_APPEAR]: { actor_id: 'short', x: 'slot', y: 'slot', direction: 'short', style: 'short' },
  [codes.CMD_ACTOR_TURN]: { actor_id: 'short', style: 'short', direction: 'short' },
  [codes.CMD_ACTOR_ACTION]: { actor_id: 'short', style: 'short' },
  [codes.CMD_PK_ACTOR_APPEAR]: { relation: 'short', info: 'text', action: 'short' },
  [codes.CMD_PK_ACTOR_DIE]: { relation: 'short' },
  [codes.CMD_PK_ACTOR_TALK]: { relation: 'short', buf: 'text', delay: 'short' },
  [codes.CMD_PK_ACTION]: { relation: 'short', style: 'short' },
  [codes.CMD_PK_ATTACK1]: { relation: 'short', attack_type: 'short', is_deadly: 'short' },
  [codes.CMD_PK_ATTACK2]: { relation: 'short', attack_type: 'short', is_hitted: 'short' },
  [codes.CMD_CHAPTER_NAME]: { chapt_index: 'int', info: 'text' },
  [codes.CMD_PK_START]: { actor_id1: 'short', actor_id2: 'short' },
};
