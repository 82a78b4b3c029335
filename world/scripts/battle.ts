/** A battle in one piece: who stands where, how it is won and lost, and what happens meanwhile. */
import type { FieldLesson, IdCount, WarHeroRow } from '../../src/state/rows';
import { battlefieldRows, type FieldName, fieldNumber } from '../art/places/battlefields/plans';
import { isAtNight } from '../art/places/battlefields/scenery';
import type { Tune } from '../art/sound/music/tracks';
import { ownSkills } from '../tables/battle/skills';
import { gearIdByName } from '../tables/equipment/gear';
import { heroNames } from '../tables/heroes/roster';
import { type TacticsEffect, tacticsEffect } from '../tables/tactics/effects';
import { commonSoldiers } from '../tables/tactics/soldiers';
import { assemble, type Command, command, isBlock, type Section, type Step } from './assemble';
import {
  type Aim,
  type Area,
  aimOf,
  areOff,
  type Direction,
  directions,
  isIn,
  joins,
  leads,
  looksAt,
  type OwnAim,
  plays,
  type Steps,
  saysBoth,
  sky,
  speakerOf,
  type Tile,
  turnOn,
  unitId,
} from './steps';

/** A unit that the computer plays; its strength comes from the stage. */
export interface Fighter {
  id: number;
  at: Tile;
  /** An enemy otherwise. */
  isFriend?: true;
  /** A friend whom the story lends: the player leads him like his own. */
  isLent?: true;
  aim?: Aim;
  looks?: Direction;
  /** Levels above those of the stage, or below them. */
  level?: number;
  /** Percent of health above the usual. */
  tough?: number;
  /** Percent of power and spirit above the usual: its blows and skills are felt through any armour. */
  strong?: number;
  /** Comes later, by `appears`. */
  isHidden?: true;
  /** A famous one, for what it does. */
  weapon?: string;
  /** Something else that it can do. */
  gift?: TacticsEffect;
}

/** What the signs over the field ask for: a hero walks to a tile, uses his own skill, or strikes. */
export interface Lesson {
  title: string;
  words: string;
  hero: number;
  goes?: Tile;
  casts?: true;
  /** Walks up to an enemy by himself before he strikes. */
  walks?: true;
}

/** Happens as soon as all its tests pass, or all of the others, and only once. */
export interface Happening {
  when: Steps;
  or?: Steps;
  happens: Steps;
  /** From then on. */
  teaches?: Lesson;
}

/** By their numbers, which players' records know: new ones come last. */
const warNames = [
  '乌巢劫粮',
  '桃园剿匪',
  '阵前单挑',
  '决战广宗',
  '新野守粮',
  '火烧博望',
  '长坂救主',
  '断喝当阳',
  '火烧赤壁',
  '八门金锁',
  '虎牢关前',
  '乌巢送柴',
  // Small ones, which can be fought again and again.
  '营门换岗',
  '灶房夜哨',
  '城下巡卒',
  '坛下术士',
  '西凉游骑',
  '关下弓手',
  '草里斥候',
  '林中轻骑',
  '落单追骑',
  '桥头断后',
  '水寨巡卒',
  '岸上黑影',
  '北宫守门',
] as const;
export type WarName = (typeof warNames)[number];

export interface BattlePlan {
  name: WarName;
  /** The battlefield, where it is not the war's own. */
  field?: FieldName;
  /** The map on which it begins. */
  place: number;
  /** It is this one that the general of the map fights, again and again. */
  isGenerals?: true;
  /** Each in one sentence. */
  victory: string;
  defeat: string;
  /** Whoever has not won by then has lost. */
  rounds: number;
  /** Of those whom the computer plays, at the least. */
  level: number;
  /**
   * They grow with the player's best heroes until these have that level, and keep so many levels ahead of them, or behind.
   * From there on he outgrows them. Without it they stay as they are.
   */
  grows?: { ahead: number; until: number };
  /** How many heroes the player may bring, and who has to come. */
  heroes: number;
  mustCome?: readonly number[];
  /** These go instead of the player's heroes, as strong as those whom the computer plays. */
  army?: readonly number[];
  /** For the first victory: goods and how many of each. */
  reward?: readonly IdCount[];
  /** Who loses the battle by falling; without one it takes the whole side. */
  leader?: number;
  enemyLeader?: number;
  /** Where the player's heroes stand, in the order of his choice. */
  places: readonly Tile[];
  /** So many of them are there from the beginning; the others come by `appears`. */
  first?: number;
  looks?: Direction;
  /** What they do while the battle plays itself: they attack unless it is about something else. */
  aim?: OwnAim;
  fighters: readonly Fighter[];
  /** An ordinary battle's, unless it is about something else. */
  music?: Tune;
  /** No rain may put its fires out. */
  isDry?: true;
  /** Words before the first round. */
  opening?: Steps;
  /** The first thing to learn. Whoever is taught can't retreat. */
  teaches?: Lesson;
  happenings?: readonly Happening[];
  /** Other ways to win or to lose than by falling leaders, empty sides and the last round. */
  wonWhen?: readonly Steps[];
  lostWhen?: readonly Steps[];
  /** Words at the end. */
  won?: Steps;
  lost?: Steps;
}

export const warOf = ({ name }: Pick<BattlePlan, 'name'>): number => warNames.indexOf(name) + 1;
/** Number of its battlefield. */
export const fieldOf = ({ name, field = name as FieldName }: Pick<BattlePlan, 'name' | 'field'>): number =>
  fieldNumber(field);

/** Function of the open command that puts the fighters of the stage's table onto the field. */
const DEPLOY = 25;
const NOBODY = -1;
/** Weather profiles: it rarely rains; a night lasts until the battle is over; no rain puts out a fire that decides it. */
const [MOSTLY_DRY, NIGHT, SUNNY] = [1, 5, 6];
/** Flags of the happenings, from the last one that each battle clears downwards. */
const LAST_FLAG = 255;

export function lessonsOf({ teaches, happenings = [] }: BattlePlan): FieldLesson[] {
  const begun = [{ teaches }, ...happenings.map((one, index) => ({ ...one, flag: LAST_FLAG - index }))];
  return begun.flatMap(({ teaches: lesson, flag }: { teaches?: Lesson; flag?: number }) => {
    if (!lesson) return [];
    const { title, words, hero, goes, casts, walks } = lesson;
    const skill = casts && ownSkills.get(heroNames[hero - 1]!);
    return { title, words, hero, flag, tile: goes && [...goes], skill, walks };
  });
}

const fullField = (plan: BattlePlan): Area => {
  const rows = battlefieldRows(fieldOf(plan));
  return [0, 0, rows[0]!.length - 1, rows.length - 1];
};

/** So many tiles beside the middle of the view, above it, and below it before the window with the words begins. */
const SEEN = { beside: 5, above: 3, below: 1 };

/**
 * The view turns to whoever begins a talk. Those who can be seen from there answer in the same talk, so that it doesn't go to
 * and fro between them.
 */
function together(opening: Steps, { fighters, places, mustCome = [], army = [] }: BattlePlan): Steps {
  const own = [...mustCome, ...army].map((id) => ({ id, at: places[0]! }));
  const placeOf = (step?: Step) => {
    const name = step && !isBlock(step) ? speakerOf(step) : '';
    const unit = heroNames.indexOf(name) + 1 || commonSoldiers.find((row) => row.name === name)?.id;
    return [...fighters, ...own].find(({ id }) => id === unit)?.at;
  };
  const talks: Step[] = [];
  for (const step of opening) {
    const [first, next] = [placeOf(talks.at(-1)), placeOf(step)];
    const isSeen = first && next && isNear(first, next);
    talks.push(isSeen ? saysBoth(talks.pop() as Command, step as Command) : step);
  }
  return talks;
}

const isNear = ([x, y]: Tile, [otherX, otherY]: Tile) =>
  Math.abs(otherX - x) <= SEEN.beside && otherY >= y - SEEN.above && otherY <= y + SEEN.below;

/** Heroes who have left the field say nothing more. */
function ofThosePresent(steps: Steps, field: Area): Steps {
  return steps.map((step): Step => {
    if (isBlock(step)) return ofThosePresent(step, field);
    const id = heroNames.indexOf(speakerOf(step)) + 1;
    return id ? [isIn(id, field), step] : step;
  });
}

/** Which of a unit's numbers it is. */
const LEVEL = 9;
const musters = (army: readonly number[], level: number): Section => [
  command('CMD_CONFIG_OWN_FORCE', {
    num: army.length,
    ...Object.fromEntries(army.map((id, index) => [`out_actor_index${index + 1}`, unitId(id)])),
  }),
  // Whoever tries the battle again finds them as they were.
  ...army.map((id) => command('CMD_SET_ACTOR_ABILITY', { actor_id: unitId(id), set_area: LEVEL, set_num: level })),
];

function setUp(plan: BattlePlan): Section {
  const { victory, defeat, rounds, leader, enemyLeader, places, looks = 'north', aim = 'attacks', opening = [] } = plan;
  const { music = 'battle' } = plan;
  const field = fieldOf(plan);
  return [
    command('CMD_BG_SET', { zhanchang_id: field - 1 }),
    plays(music),
    command('CMD_VICTORY_CONDITION', { info: `${victory}\n\n${defeat}` }),
    command('CMD_BATTLE_SET_VALUE', {
      maxRound: rounds,
      air_type: isAtNight(field) ? NIGHT : plan.isDry ? SUNNY : MOSTLY_DRY,
      enemy_skipper_index: enemyLeader ? unitId(enemyLeader) : NOBODY,
      own_skipper_index: leader ? unitId(leader) : NOBODY,
    }),
    ...(isAtNight(field) ? [sky('晴')] : []),
    ...(plan.army ? musters(plan.army, plan.level) : []),
    command('CMD_MSG_TRANSMIT', { function_id: DEPLOY, msgData: String(warOf(plan)) }),
    ...places.map(([x, y], out_index) =>
      command('CMD_DISPATCH_OWN', {
        out_index,
        x,
        y,
        direction: directions[looks],
        hide: Number(out_index >= (plan.first ?? places.length)),
      }),
    ),
    ...plan.fighters.filter(({ isLent }) => isLent).flatMap(({ id }) => joins(id)),
    leads(aim),
    command('CMD_DRAW'),
    ...together(opening, plan),
    looksAt(places[0]!),
  ];
}

function events(plan: BattlePlan): Section[] {
  const { happenings = [], wonWhen = [], lostWhen = [], won = [], lost = [] } = plan;
  const field = fullField(plan);
  const wins = [[command('CMD_TEST_VICTORY')], ...wonWhen];
  const losses = [[command('CMD_TEST_FAIL')], ...lostWhen];
  return [
    ...happenings.flatMap(({ when, or, happens }, index) => {
      const flag = LAST_FLAG - index;
      const steps = ofThosePresent(happens, field);
      return [when, ...(or ? [or] : [])].map((tests) => [areOff(flag), ...tests, turnOn(flag), ...steps]);
    }),
    ...wins.map((tests) => [...tests, ...won, command('CMD_BATTLE_END')]),
    ...losses.map((tests) => [...tests, ...lost, command('CMD_BATTLE_FAIL'), command('CMD_BATTLE_END')]),
  ];
}

export const battleScript = (plan: BattlePlan): Uint8Array => assemble([[setUp(plan)], events(plan)]);

const [FRIEND, ENEMY] = [1, 2] as const;
/** Whoever comes to the rescue has said great words, and stands to the end: so many percent more health. */
const RESCUER = 900;

/** The table of the stage's fighters; the game leaves out its first entry. */
export const fightersTable = ({ fighters, grows }: BattlePlan): (WarHeroRow | null)[] => [
  null,
  ...fighters.map(
    ({ id, at, isFriend, isHidden, aim = 'attacks', looks = 'south', level = 0, ...more }): WarHeroRow => {
      const { tough = isFriend && isHidden ? RESCUER : 0, strong = 0, weapon, gift } = more;
      const { mode, unit, tile } = aimOf(aim);
      const isAboutUnit = typeof aim === 'object' && ('hunts' in aim || 'follows' in aim);
      return {
        actor_id: id,
        army_id: isFriend ? FRIEND : ENEMY,
        coordinates_x: at[0],
        coordinates_y: at[1],
        hide: isHidden ? (1 as const) : (0 as const),
        plus_lv: level + (grows?.ahead ?? 0),
        initial_ai: [mode, ...(isAboutUnit ? [unit] : tile)].join('&'),
        orientation: directions[looks],
        weapon_id: weapon ? String(gearIdByName(weapon)) : '',
        armor_id: '',
        horse_id: '',
        book_id: '',
        assist_id: '',
        accessary_id: '',
        atriPlusPercent: [tough, 0, strong, 0, strong].join('&'),
        atriPlus: '',
        ...(gift && { seid: String(tacticsEffect(gift)) }),
      };
    },
  ),
];
