/** Wars of the story in their order, and how often the computer should win each of them. */
import type { WarName } from '../../world/scripts/battle';
import { HORSES } from '../../world/scripts/battles/bridge';
import { sweptIn } from '../../world/scripts/battles/duel';
import { CART } from '../../world/scripts/battles/granary';
import { BAR, COURT, DOOR } from '../../world/scripts/battles/palaceDoor';
import { burningAfter, OIL } from '../../world/scripts/battles/redCliffs';
import type { Area, Tile } from '../../world/scripts/steps';
import type { StoryStep } from './player';

/** Hints that people give during the battle, for a player who listens. */
export interface Heard {
  /** Areas that the heroes leave in a round, because something is about to happen there. */
  shuns?: (round: number) => readonly Area[];
  /** A tile to which a hero must go, from a certain round on. */
  errand?: { tile: Tile; from: number };
}

export interface Trial {
  name: WarName;
  /** Steps of the main story that end after the last battle and before this one. */
  lessons?: readonly StoryStep[];
  aim: readonly [least: number, most: number];
  /** True for wars that only players fight who want to grow stronger. */
  isOptional?: true;
  heard?: Heard;
}

const steps = (chapter: number, from: number, to: number): StoryStep[] =>
  Array.from({ length: to - from + 1 }, (_, index): StoryStep => [chapter, from + index]);

/**
 * Victories in a hundred. The last battle of a chapter takes two or three tries, or a player who thinks. An easy one
 * follows each hard one.
 */
const EASY = [85, 100] as const;
const FAIR = [60, 80] as const;
const LAST = [30, 50] as const;

const patrol = (name: WarName): Trial => ({ name, aim: EASY, isOptional: true });

export const warStory: readonly Trial[] = [
  // The first minutes of the game, which nobody may lose.
  { name: '乌巢送柴', aim: [100, 100] },
  { name: '桃园剿匪', lessons: steps(1, 1, 2), aim: EASY },
  { name: '营门换岗', lessons: [...steps(1, 3, 4), ...steps(2, 1, 1)], aim: EASY },
  patrol('灶房夜哨'),
  { name: '阵前单挑', lessons: steps(2, 2, 2), aim: FAIR, heard: { shuns: sweptIn } },
  patrol('城下巡卒'),
  patrol('坛下术士'),
  { name: '决战广宗', lessons: steps(2, 3, 3), aim: LAST },
  patrol('西凉游骑'),
  patrol('关下弓手'),
  {
    name: '北宫守门',
    lessons: [...steps(2, 4, 4), ...steps(7, 1, 2)],
    aim: FAIR,
    heard: { errand: { tile: BAR, from: 4 }, shuns: (round) => (round < 4 ? [COURT] : [COURT, DOOR]) },
  },
  { name: '虎牢关前', lessons: [...steps(7, 3, 4), ...steps(8, 1, 2)], aim: FAIR },
  // The army is lent, so neither gear nor levels help after a defeat.
  { name: '乌巢劫粮', lessons: [...steps(8, 3, 4), ...steps(9, 1, 2)], aim: FAIR },
  {
    name: '新野守粮',
    lessons: [...steps(9, 3, 4), ...steps(3, 1, 1)],
    aim: FAIR,
    heard: { errand: { tile: CART, from: 1 } },
  },
  { name: '草里斥候', lessons: [...steps(3, 2, 5), ...steps(4, 1, 1)], aim: EASY },
  patrol('林中轻骑'),
  { name: '火烧博望', lessons: steps(4, 2, 2), aim: LAST },
  patrol('落单追骑'),
  { name: '长坂救主', lessons: [...steps(4, 3, 4), ...steps(5, 1, 1)], aim: FAIR },
  patrol('桥头断后'),
  { name: '断喝当阳', lessons: steps(5, 2, 2), aim: LAST, heard: { errand: { tile: HORSES, from: 1 } } },
  patrol('水寨巡卒'),
  { name: '岸上黑影', lessons: [...steps(5, 3, 4), ...steps(6, 1, 2)], aim: EASY },
  {
    name: '火烧赤壁',
    lessons: steps(6, 3, 3),
    aim: LAST,
    heard: { shuns: burningAfter, errand: { tile: OIL, from: 1 } },
  },
];

/** Wars of the map realms' story, with the name of the step in `mapStory.ts` that begins them. */
export const onMaps: readonly (Trial & { at: string })[] = [{ name: '八门金锁', at: '荐贤', aim: EASY }];
