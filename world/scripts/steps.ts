/** Short forms for the scripts of battles and stories. Heroes and soldiers go by the ids of the hero table. */
import { codes } from '../../src/tactics/script/codes';
import { Way } from '../../src/tactics/unit/ways';
import { type Tune, trackOf } from '../art/sound/music/tracks';
import type { SpoilName } from '../offers/stories/spoils';
import { groundNumber } from '../tables/tactics/ground';
import { type Block, command, type ScriptCommand, type Step } from './assemble';

export type Steps = readonly Step[];
export type Tile = readonly [x: number, y: number];
/** A rectangle of tiles. Both corners belong to it. */
export type Area = readonly [left: number, top: number, right: number, bottom: number];

export const directions = { north: 0, east: 1, south: 2, west: 3 } as const;
export type DirectionName = keyof typeof directions;

const groups = { anybody: 1024, ours: 1025, enemies: 1026, whoActs: 1027 } as const;
export type Who = number | keyof typeof groups;
/** Number of a unit in scripts, which count units from 0. */
export const unitId = (who: Who): number => (typeof who === 'number' ? who - 1 : groups[who]);

const sides = { own: 0, friends: 1, enemies: 2, helpers: 3, allies: 4, foes: 5, all: 6 } as const;
type Side = keyof typeof sides;

// ---------------------------------------------------------------- texts

/** Lets somebody speak. Each text is a page. A face shows only if the name is that of a hero. */
export const says = (name: string, ...pages: string[]): ScriptCommand =>
  command('CMD_ACTOR_TALK', { info: pages.map((page) => `&${name}\n${page}`).join('') });

/** Name of the speaker; "" for a text that nobody speaks. */
export const speakerOf = ({ code, fields }: ScriptCommand): string =>
  code === codes.CMD_ACTOR_TALK ? String(fields['info']).slice(1).split('\n')[0]! : '';

/** Joins two speeches into one talk. */
export const saysBoth = (first: ScriptCommand, second: ScriptCommand): ScriptCommand =>
  command('CMD_ACTOR_TALK', { info: `${first.fields['info']}${second.fields['info']}` });

/** Tells a text that nobody speaks. */
export const tells = (info: string): ScriptCommand => command('CMD_NORMAL_INFO', { info });

/** Asks the player, with steps for each answer. Meanwhile the game points at the unit that the question is `about`. */
export function asks(hero: number, answers: Readonly<Record<string, Steps>>, about?: number): Steps {
  const texts = Object.keys(answers);
  return [
    ...(about ? [command('CMD_BATTLE_HIGHLIGHT_ACTOR', { actor_id: unitId(about) })] : []),
    command('CMD_SHOW_CHOICE', { info: texts.join('\n'), actor_id: unitId(hero) }),
    ...texts.map((text, index): Block => [command('CMD_CASE', { id: index + 1 }), ...answers[text]!]),
  ];
}

/** Lets the server pay a task, which it does once, and shows the reward. */
export const pays = (taskId: SpoilName): ScriptCommand => command('CMD_GET_BATTLE_ITEM', { taskId });

// ---------------------------------------------------------------- conditions

/** Runs `then` if all tests pass. Runs `otherwise` if the last test that was made has failed. */
export const when = (tests: Steps, then: Steps, otherwise: Steps = []): Steps => [
  [...tests, ...then],
  ...(otherwise.length ? [[command('CMD_ELSE'), ...otherwise]] : []),
];

const [AT_LEAST, BELOW] = [0, 1];

/** Tests by chance. Each time it is asked, chance decides anew. */
export const isByChance = (percent: number): ScriptCommand => command('CMD_TEST_PROBALITY', { probality: percent });
export const isFromRound = (round_num: number): ScriptCommand =>
  command('CMD_TEST_ROUND', { round_num, relation: AT_LEAST });
export const isBeforeRound = (round_num: number): ScriptCommand =>
  command('CMD_TEST_ROUND', { round_num, relation: BELOW });
export const isIn = (who: Who, [x1, y1, x2, y2]: Area): ScriptCommand =>
  command('CMD_TEST_ACTOR_AREA', { actor_id: unitId(who), x1, y1, x2, y2 });
/** Tests the number of units on the field. */
export const areFewerThan = (num: number, side: Side): ScriptCommand =>
  command('CMD_TEST_ACTOR_NUM', { relation: sides[side], num, compare_type: BELOW });
export const areWithin = ([x1, y1, x2, y2]: Area, num: number, side: Side): ScriptCommand =>
  command('CMD_TEST_ACTOR_NUM', { relation: sides[side], num, compare_type: AT_LEAST, region: 1, x1, y1, x2, y2 });

export const isEmpty = ([x1, y1, x2, y2]: Area, side: Side = 'all'): ScriptCommand =>
  command('CMD_TEST_ACTOR_NUM', { relation: sides[side], num: 1, compare_type: BELOW, region: 1, x1, y1, x2, y2 });

/** Tests flags. Each battle begins with all flags below 256 off. */
export const areOn = (...flags: number[]): ScriptCommand => command('CMD_TEST_VALUE', { true_value_array: flags });
export const areOff = (...flags: number[]): ScriptCommand => command('CMD_TEST_VALUE', { false_value_array: flags });
export const turnOn = (flag: number): ScriptCommand => command('CMD_SET_VALUE', { id: flag, value: 1 });

// ---------------------------------------------------------------- units

/** Brings a hidden unit onto the field. */
export const appears = (id: number): ScriptCommand => command('CMD_SET_ACTOR_VISIBLE', { actor_id: unitId(id) });
export const leaves = (id: number): ScriptCommand =>
  command('CMD_BATTLE_ACTOR_LEAVE', { actor_id: unitId(id), relation: sides.all });
export const walks = (id: number, [x, y]: Tile, direction: DirectionName = 'south'): ScriptCommand =>
  command('CMD_ACTOR_MOVE', { actor_id: unitId(id), x, y, direction: directions[direction] });

/**
 * Numbers for `joins`: a variable that nothing else uses, the ways to
 * set and to write it, and the camp among a unit's values.
 */
const SPARE = 1;
const VARIABLE = 2;
const ASSIGN = 2;
const WRITE = 1;
const CAMP = 32;
const OURS = 7;
/** Gives a friend to the player, who leads him from then on. */
export const joins = (id: number): Steps => [
  command('CMD_VALUE_OPERATION', { value_type1: VARIABLE, num1: SPARE, operation_type: ASSIGN, num2: OURS }),
  command('CMD_VALUE_INT_VALUATION', { num: SPARE, operation_type: WRITE, actor_id: unitId(id), attr_id: CAMP }),
];

/** Ways in which the computer plays a unit. */
export type Aim =
  | 'waits'
  | 'attacks'
  | 'stays'
  | 'watches'
  | { hunts: number }
  | { follows: number }
  | { seeks: Tile }
  | { marchesTo: Tile };
/** Aims of the player's heroes. "stays" is none of them, since even the player couldn't move such a unit. */
export type OwnAim = Exclude<Aim, 'stays'>;

const WAYS = { waits: Way.WAITS, attacks: Way.ATTACKS, stays: Way.HOLDS, watches: Way.WATCHES } as const;

/** An aim as scripts write it: its number, the unit that it is about, and the tile. */
export function aimOf(aim: Aim): { mode: number; unit: number; tile: Tile } {
  const defaults = { unit: 0, tile: [0, 0] as Tile };
  if (typeof aim === 'string') return { ...defaults, mode: WAYS[aim] };
  if ('hunts' in aim) return { ...defaults, mode: Way.HUNTS, unit: unitId(aim.hunts) };
  if ('follows' in aim) return { ...defaults, mode: Way.FOLLOWS, unit: unitId(aim.follows) };
  return 'seeks' in aim
    ? { ...defaults, mode: Way.SEEKS, tile: aim.seeks }
    : { ...defaults, mode: Way.MARCHES, tile: aim.marchesTo };
}
export function orders(id: number, aim: Aim): ScriptCommand {
  const { mode, unit, tile } = aimOf(aim);
  const [desc_x, desc_y] = tile;
  return command('CMD_CHANGE_ACTOR_AI', { actor_id: unitId(id), ai: mode, actor_id2: unit, desc_x, desc_y });
}

/** Gives an aim to all of the player's heroes, for the time in which the battle plays itself. */
export function leads(aim: OwnAim): ScriptCommand {
  const { mode, unit, tile } = aimOf(aim);
  const [desc_x, desc_y] = tile;
  const everywhere = { which_index: 1, relation: sides.own, x2: FAR_OFF, y2: FAR_OFF };
  return command('CMD_CHANGE_ACTOR_AI', { ...everywhere, ai: mode, actor_id2: unit, desc_x, desc_y });
}
/** A coordinate beyond the edge of every battlefield. */
const FAR_OFF = 99;

/** Takes health from all units of a side within the area, but never the last point. */
export const burns = (
  [left_top_x, left_top_y, right_bottom_x, right_bottom_y]: Area,
  side: Side,
  hp: number,
): ScriptCommand =>
  command('CMD_CHANGE_ACTOR_STATE', {
    which_index: 2,
    left_top_x,
    left_top_y,
    right_bottom_x,
    right_bottom_y,
    relation: sides[side],
    change_item: -2,
    change_type: 1,
    unnormal_state: -1,
    hp_change: hp,
  });

// ---------------------------------------------------------------- the field

const skies = ['晴', '阴', '雨', '暴雨', '雪', '日蚀'] as const;
export const sky = (name: (typeof skies)[number]): ScriptCommand =>
  command('CMD_SET_CUR_AIR', { cur_air: skies.indexOf(name) });

/** Things that a script can put on a tile: their numbers, and the ground that the tile then has. */
const obstacles = {
  fire: [0, '烈火'],
  flag: [1, '草地'],
  smoke: [2, '荒地'],
  stakes: [6, '寨门'],
  boulder: [7, '悬崖'],
} as const;
export const sets = (thing: keyof typeof obstacles, ...tiles: readonly Tile[]): Steps =>
  tiles.map(([x, y]) => {
    const [barrier_id, ground] = obstacles[thing];
    return command('CMD_SET_BATTLE_BARRIER', { barrier_id, land_id: groundNumber(ground), x, y });
  });
export const clears = (...tiles: readonly Tile[]): Steps =>
  tiles.map(([x, y]) => command('CMD_SET_BATTLE_BARRIER', { set1: 1, x, y }));

/**
 * Difference between a track's number and its number in scripts.
 * Those count from 0, and leave out the music of the menus.
 */
const OF_MENUS = 2;
export const plays = (tune: Tune): ScriptCommand => command('CMD_MUSIC_SET', { music_id: trackOf(tune) - OF_MENUS });

export const waits = (delay: number): ScriptCommand => command('CMD_DELAY_SET', { delay });
export const looksAt = ([x, y]: Tile): ScriptCommand => command('CMD_CHANGE_VIEWPOINT', { x, y });
export const marks = ([x1, y1, x2, y2]: Area): ScriptCommand =>
  command('CMD_BATTLE_HIGHLIGHT_AREA', { x1, y1, x2, y2 });
