/** Fields of the commands in this folder, in the order in which they follow the command's code in a script file. */
import { codes } from '../codes';
import type { CommandLayout, Field, Layouts } from '../record';

const NOBODY: Field = ['short', -1];

/** Number of units for which every file has space, even if fewer are sent. */
const SCRIPT_MAX_FRIEND_ARMY_NUM = 20;
const SCRIPT_MAX_ENEMY_ARMY_NUM = 80;

/** Fields of a unit: its tile, its level and its goal. */
const POSTING: CommandLayout = {
  hide: 'short',
  x: 'int',
  y: 'int',
  direction: ['short', -1],
  level_add: 'short',
  occu_limit: 'short',
  ai_type: ['short', 1],
  oppo_actor_id: NOBODY,
  dest_x: 'int',
  dest_y: 'int',
};

export const deployment: Layouts = {
  [codes.CMD_FORCE_LIMIT]: {
    limit: 'short',
    max_num: 'int',
    actor_out_id1: NOBODY,
    actor_out_id2: NOBODY,
    actor_out_id3: NOBODY,
    actor_out_id4: NOBODY,
    actor_out_id5: NOBODY,
    actor_in_id1: NOBODY,
    actor_in_id2: NOBODY,
    actor_in_id3: NOBODY,
    actor_in_id4: NOBODY,
    actor_in_id5: NOBODY,
  },
  [codes.CMD_BATTLE_SET_VALUE]: {
    nouse1: 'short',
    nouse2: 'short',
    maxRound: 'slot',
    level_add: 'short',
    nouse3: 'short',
    enemy_skipper_index: NOBODY,
    nouse4: 'short',
    own_skipper_index: NOBODY,
    air_type: 'short',
    start_air: 'short',
  },
  [codes.CMD_DISPATCH_FRIEND]: { units: { times: SCRIPT_MAX_FRIEND_ARMY_NUM, each: { actor_id: NOBODY, ...POSTING } } },
  [codes.CMD_DISPATCH_ENEMY]: {
    units: { times: SCRIPT_MAX_ENEMY_ARMY_NUM, each: { actor_id: NOBODY, isAssist: 'short', ...POSTING } },
  },
  [codes.CMD_CONFIG_OWN_FORCE]: {
    num: 'slot',
    out_actor_index1: NOBODY,
    out_actor_index2: NOBODY,
    out_actor_index3: NOBODY,
    out_actor_index4: NOBODY,
    out_actor_index5: NOBODY,
    in_actor_index1: NOBODY,
    in_actor_index2: NOBODY,
    in_actor_index3: NOBODY,
    in_actor_index4: NOBODY,
    in_actor_index5: NOBODY,
  },
  [codes.CMD_DISPATCH_OWN]: { out_index: 'int', x: 'int', y: 'int', direction: ['short', -1], hide: 'short' },
};
