/**
 * Short forms for stories on the stage. The stage's tiles lie
 * aslant: rows run down to the left, columns down to the right.
 */
import { figureOfFolk, figureOfHero } from '../tables/tactics/figures';
import { command, type ScriptCommand } from './assemble';
import { type DirectionName, directions, type Steps, type Tile, unitId } from './steps';

/** A person on the stage: a hero, or a soldier's unit that plays one of the common people. */
export interface StagePerson {
  id: number;
  name: string;
  figure: number;
}
export const hero = (id: number, name: string): StagePerson => ({ id, name, figure: figureOfHero(id) });
export const folk = (id: number, name: string, kind: Parameters<typeof figureOfFolk>[0]): StagePerson => ({
  id,
  name,
  figure: figureOfFolk(kind),
});

const [OUTDOORS, COUNTRY] = [0, 1];
/** Outdoor places, by the numbers of their pictures. */
const places = { town: 0, camp: 1, river: 2 } as const;

export const showsPlace = (name: keyof typeof places): ScriptCommand =>
  command('CMD_BG_SET', { bg_type: OUTDOORS, waijing_id: places[name] });

/** Tells lines over the map of the country, with time to read each one before the next. */
export const captions = (...lines: string[]): Steps => [
  command('CMD_BG_SET', { bg_type: COUNTRY }),
  ...lines.flatMap((info, line) => [
    command('CMD_MAP_TELL_INFO', { info, page: Math.min(line, 1), line: Math.min(line, 1) }),
    command('CMD_DELAY_SET', { delay: READING * info.length }),
  ]),
];
const READING = 9;

export const enters = ({ id, figure }: StagePerson, [x, y]: Tile, direction: DirectionName): Steps => [
  command('CMD_ACTOR_CHANGE_IMAGE', { actor_id: unitId(id), img_id: figure }),
  command('CMD_ACTOR_APPEAR', { actor_id: unitId(id), x, y, direction: directions[direction] }),
];

const SPEAKING = 126;
const acts = (id: number, style: number) => command('CMD_ACTOR_ACTION', { actor_id: unitId(id), style });

/** Lets a person speak. A bubble over the figure and the name in red show who it is. */
export const speaks = ({ id, name }: StagePerson, ...pages: string[]): Steps => [
  acts(id, SPEAKING),
  ...pages.map((page) =>
    command('CMD_ACTOR_TALK2', { actor_index1: unitId(id), info: `\\C[10]${name}\\C[0]\n${page}` }),
  ),
  acts(id, 0),
];

const poses = { stands: 0, bows: 1, kneels: 2, lies: 3, starts: 4 } as const;
export const turns = (
  { id }: StagePerson,
  direction: DirectionName,
  pose: keyof typeof poses = 'stands',
): ScriptCommand =>
  command('CMD_ACTOR_TURN', { actor_id: unitId(id), direction: directions[direction], style: poses[pose] });

/** Ends the story with the battle of this war. */
export const leadsTo = (war: number): ScriptCommand => command('CMD_SCENE_CHANGE', { scene_id: 2 * war });
