/**
 * Turns the plan of a battle into the game's files. A plan says who stands
 * where, how the battle is won and lost, and what happens meanwhile.
 */
import type { FieldLesson, IdCount, WarHeroRow } from '../../src/state/rows';
import { battlefieldRows, type FieldName, fieldNumber } from '../art/places/battlefields/plans';
import { isAtNight } from '../art/places/battlefields/scenery';
import type { Tune } from '../art/sound/music/tracks';
import { ownSkills } from '../tables/battle/skills';
import { gearIdByName } from '../tables/equipment/gear';
import { heroNames } from '../tables/heroes/roster';
import { type TacticsEffect, tacticsEffect } from '../tables/tactics/effects';
import { commonSoldiers } from '../tables/tactics/soldiers';
import { assemble, command, isBlock, type ScriptCommand, type Section, type Step } from './assemble';
import {
  type Aim,
  type Area,
  aimOf,
  areOff,
  type DirectionName,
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
export interface Unit {
  id: number;
  at: Tile;
  /** Whether the unit fights for the player. All others are enemies. */
  isFriend?: true;
  /** A friend whom the story lends: the player leads him like his own. */
  isLent?: true;
  aim?: Aim;
  looks?: DirectionName;
  /** Difference between the unit's level and that of the stage. */
  level?: number;
  /** Extra health, in percent. */
  tough?: number;
  /** Extra power and spirit, in percent. Its blows and skills then hurt through any armour. */
  strong?: number;
  /** Whether the unit is away until `appears` brings it. */
  isHidden?: true;
  /** Name of a famous weapon, for its effect. */
  weapon?: string;
  /** A further effect that the unit has. */
  gift?: TacticsEffect;
}

/**
 * One thing that the player learns from signs over the field: a hero walks to a tile, uses his own skill, or strikes.
 */
export interface Lesson {
  title: string;
  words: string;
  hero: number;
  goes?: Tile;
  casts?: true;
  /** Whether the player first moves the hero beside an enemy, and then lets him strike. */
  walks?: true;
}

/** Something that happens once, as soon as all tests in `when` pass, or all tests in `or`. */
export interface Happening {
  when: Steps;
  or?: Steps;
  happens: Steps;
  /** Lesson that begins then. */
  teaches?: Lesson;
}

/** Names of the wars, in the order of their numbers. Players' records know the numbers, so new wars come last. */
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
  // Small wars, which can be fought again and again.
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

export interface WarPlan {
  name: WarName;
  /** The battlefield, if the war has none of its own. */
  field?: FieldName;
  /** The map on which the war begins. */
  place: number;
  /** Whether the general of the map fights this war whenever the player challenges him. */
  isGenerals?: true;
  /** Conditions for victory and defeat, in one sentence each. */
  victory: string;
  defeat: string;
  /** Number of rounds. If the player has not won by the end of the last one, he has lost. */
  rounds: number;
  /** Lowest level of the units that the computer plays. */
  level: number;
  /**
   * Lets these units grow with the player's best heroes: they are so many levels `ahead` of
   * them, or behind. When the heroes reach the level `until`, the units stop growing.
   */
  grows?: { ahead: number; until: number };
  /** Number of heroes that the player may bring, and those who have to come. */
  heroes: number;
  mustCome?: readonly number[];
  /** Heroes who fight in place of the player's own. They are as strong as the units that the computer plays. */
  army?: readonly number[];
  /** Goods for the first victory. */
  reward?: readonly IdCount[];
  /**
   * Units whose fall loses the battle for their side. Without a leader, a side loses when all its units have fallen.
   */
  leader?: number;
  enemyLeader?: number;
  /** Places of the player's heroes, in the order in which he chose them. */
  places: readonly Tile[];
  /** Number of heroes who are there from the beginning. `appears` brings the others. */
  first?: number;
  looks?: DirectionName;
  /** Aim of the player's heroes while the battle plays itself. Usually they attack. */
  aim?: OwnAim;
  fighters: readonly Unit[];
  /** Music, if it is not that of an ordinary battle. */
  music?: Tune;
  /** Whether it never rains, because rain would put out the fire that decides the battle. */
  isDry?: true;
  /** Words before the first round. */
  opening?: Steps;
  /** The first lesson. While there are lessons, the player can't retreat. */
  teaches?: Lesson;
  happenings?: readonly Happening[];
  /** Further ways to win or to lose, besides fallen leaders, empty sides and the last round. */
  wonWhen?: readonly Steps[];
  lostWhen?: readonly Steps[];
  /** Words at the end. */
  won?: Steps;
  lost?: Steps;
}

export const warOf = ({ name }: Pick<WarPlan, 'name'>): number => warNames.indexOf(name) + 1;
/** Number of the war's battlefield. */
export const fieldOf = ({ name, field = name as FieldName }: Pick<WarPlan, 'name' | 'field'>): number =>
  fieldNumber(field);

/** Function number of the command that puts the fighters of the stage's table onto the field. */
const DEPLOY = 25;
const NOBODY = -1;
/** Weather profiles: little rain, a night until the end of the battle, and no rain at all. */
const MOSTLY_DRY = 1;
const NIGHT = 5;
const SUNNY = 6;
/**
 * Flag of the first happening. The following ones count down from it. Each battle begins with all flags up to here off.
 */
const LAST_FLAG = 255;

export function lessonsOf({ teaches, happenings = [] }: WarPlan): FieldLesson[] {
  const starts = [{ teaches }, ...happenings.map((happening, index) => ({ ...happening, flag: LAST_FLAG - index }))];
  return starts.flatMap(({ teaches: lesson, flag }: { teaches?: Lesson; flag?: number }) => {
    if (!lesson) return [];
    const { title, words, hero, goes, casts, walks } = lesson;
    const skill = casts && ownSkills.get(heroNames[hero - 1]!);
    return { title, words, hero, flag, tile: goes && [...goes], skill, walks };
  });
}

const fullField = (plan: WarPlan): Area => {
  const rows = battlefieldRows(fieldOf(plan));
  return [0, 0, rows[0]!.length - 1, rows.length - 1];
};

/**
 * Tiles that can be seen from the middle of the view: to each side,
 * above it, and below it down to the window with the words.
 */
const SEEN = { beside: 5, above: 3, below: 1 };

/**
 * Joins the words of people who stand close to each other into one talk. The view turns to
 * the first speaker of each talk, and would otherwise move back and forth between them.
 */
function together(opening: Steps, { fighters, places, mustCome = [], army = [] }: WarPlan): Steps {
  const ownUnits = [...mustCome, ...army].map((id) => ({ id, at: places[0]! }));
  const placeOf = (step?: Step) => {
    const name = step && !isBlock(step) ? speakerOf(step) : '';
    const unit = heroNames.indexOf(name) + 1 || commonSoldiers.find((row) => row.name === name)?.id;
    return [...fighters, ...ownUnits].find(({ id }) => id === unit)?.at;
  };
  const talks: Step[] = [];
  for (const step of opening) {
    const [first, next] = [placeOf(talks.at(-1)), placeOf(step)];
    const isSeen = first && next && isNear(first, next);
    talks.push(isSeen ? saysBoth(talks.pop() as ScriptCommand, step as ScriptCommand) : step);
  }
  return talks;
}

const isNear = ([x, y]: Tile, [otherX, otherY]: Tile) =>
  Math.abs(otherX - x) <= SEEN.beside && otherY >= y - SEEN.above && otherY <= y + SEEN.below;

/** Leaves out the words of heroes who are no longer on the field. */
function ofThosePresent(steps: Steps, field: Area): Steps {
  return steps.map((step): Step => {
    if (isBlock(step)) return ofThosePresent(step, field);
    const id = heroNames.indexOf(speakerOf(step)) + 1;
    return id ? [isIn(id, field), step] : step;
  });
}

/** Number of the level among a unit's values. */
const LEVEL = 9;
const musters = (army: readonly number[], level: number): Section => [
  command('CMD_CONFIG_OWN_FORCE', {
    num: army.length,
    ...Object.fromEntries(army.map((id, index) => [`out_actor_index${index + 1}`, unitId(id)])),
  }),
  // Sets the levels again, so that a second attempt begins with the same army.
  ...army.map((id) => command('CMD_SET_ACTOR_ABILITY', { actor_id: unitId(id), set_area: LEVEL, set_num: level })),
];

function setUp(plan: WarPlan): Section {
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

function events(plan: WarPlan): Section[] {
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

export const battleScript = (plan: WarPlan): Uint8Array => assemble([[setUp(plan)], events(plan)]);

const [FRIEND, ENEMY] = [1, 2] as const;
/** Extra health of friends who come later, in percent. They come with great words, and must not fall. */
const RESCUER = 900;

/** The table of the fighters on a stage. The game skips its first entry. */
export const fightersTable = ({ fighters, grows }: WarPlan): (WarHeroRow | null)[] => [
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
