/**
 * Reads the tags in the notes of table rows, such as <NAME> or <NAME: argument>. In each line only the first matching
 * tag counts.
 */
import { services } from '../../services';
import type { ClassRow, ItemRow, Seq, StateRow, Table, Usable } from '../rows';
import { FOR_ALL } from '../scopes';
import { GameData } from './GameData';
import { getItemData, getSkillsData } from './lookups';
import { old_isDatabaseLoaded } from './tableLoading';

const DIGITS = '(\\d+)';
const SIGNED = '([+-]\\d+)';
const DECIMAL = '(\\d+\\.\\d+)';
const TEXT = '(.*)';

type Apply<Row> = (row: Row, ...args: string[]) => void;
type Tag<Row> = readonly [pattern: RegExp, apply: Apply<Row>];

const tag = <Row>(names: string, argument: string, apply: Apply<Row>): Tag<Row> => [
  new RegExp(`<(?:${names})${argument && `: ${argument}`}>`, 'i'),
  apply,
];

type Noted = { note?: string };

const lines = (note?: string) => note?.split(/[\r\n]+/) ?? [];

function readTags<Row>(row: Row, note: string | undefined, tags: readonly Tag<Row>[]): void {
  for (const line of lines(note)) {
    for (const [pattern, apply] of tags) {
      const match = pattern.exec(line);
      if (!match) continue;
      apply(row, ...match.slice(1));
      break;
    }
  }
}

/** Sets default values in each row, then those of the tags in its note. */
function readNotes<Row extends Noted>(
  table: Table<Row>,
  defaults: (row: Row) => Partial<Row>,
  tags: readonly Tag<Row>[],
) {
  for (const row of table) {
    if (!row) continue;
    Object.assign(row, defaults(row));
    readTags(row, row.note, tags);
  }
}

// ---------------------------------------------------------------- action lists

const PHASES = ['setup', 'whole', 'target', 'follow', 'finish'] as const;
type ActionList = `${(typeof PHASES)[number]}Actions`;
const LISTS = PHASES.map((phase): ActionList => `${phase}Actions`);

/**
 * Tags that begin and end a phase. Beginning a phase empties its list. The end tag only prevents other tags in its line
 * from being read.
 */
const PHASE_TAGS = PHASES.flatMap((phase) => [
  tag<Usable>(`${phase} ACTION|${phase}`, '', (row) => {
    row[`${phase}Actions`] = [];
  }),
  tag<Usable>(`/${phase} ACTION|/${phase}`, '', () => {}),
]);

export function processActionNotetags(table: Table<ItemRow>): void {
  for (const row of table) {
    if (!row || row.actionsMade) continue;
    row.actionsMade = true;
    setDefaultActions(row);
    readTags<Usable>(row, row.note, PHASE_TAGS);
  }
}

export function setDefaultActions(row: Usable): void {
  const defaults = services.BattleManager;
  const whole = isWholeAction(row);
  row.setupActions = [...defaults.DefaultActionSetup];
  row.wholeActions = whole ? [...defaults.DefaultActionWhole] : [];
  row.targetActions = whole ? [] : [...defaults.DefaultActionTarget];
  row.followActions = [...defaults.DefaultActionFollow];
  row.finishActions = [...defaults.DefaultActionFinish];
  addActionEffects(row, whole ? row.wholeActions : row.targetActions);
}

/** Animation positions that play once for the whole side. */
const WHOLE_POSITIONS = [1, 3];

export function isWholeAction(row: Usable): boolean {
  const animation = row.animationId > 0 && GameData.$dataAnimations?.[row.animationId];
  return !!animation && (WHOLE_POSITIONS.includes(animation.position) || FOR_ALL.includes(row.scope));
}

/** Adds the commands for each repetition, with a pause in between. */
export function addActionEffects(row: Usable, list: Seq[]): void {
  for (let remaining = Math.max(1, Math.ceil(row.repeats) || 1); remaining > 0; remaining--) {
    list.push(['ACTION EFFECT'], ['WAIT', [12]], ['DEATH BREAK']);
    if (remaining > 1) list.push(['WAIT', [10]]);
  }
  row.repeats = 1;
}

const COPY_FROM: Record<string, (id: string) => Usable | undefined> = {
  I: getItemData,
  ITEM: getItemData,
  S: getSkillsData,
  SKILL: getSkillsData,
};

function copyActions(row: Usable, kind: string, id: string): void {
  const source = COPY_FROM[kind.toUpperCase()]?.(id);
  for (const list of LISTS) if (source?.[list]) row[list] = source[list];
}

// ---------------------------------------------------------------- battle

export function processBattleNotetags1(table: typeof GameData.$dataSkills): void {
  readNotes(table, () => ({ castAnimation: 0 }), [
    tag('CAST ANIMATION|cast ani', DIGITS, (row, id) => {
      row.castAnimation = Number(id);
    }),
  ]);
}

export function processBattleNotetags2(table: Table<Usable>): void {
  readNotes(table, ({ name, iconIndex }) => ({ battleDisplayText: name, battleDisplayIcon: iconIndex }), [
    tag('ACTION COPY', `${TEXT}:\\s*${DIGITS}`, copyActions),
    tag('SPEED', SIGNED, (row, speed) => {
      row.speed = Number(speed);
    }),
    tag('DISPLAY NAME|DISPLAY TEXT', TEXT, (row, text) => {
      row.battleDisplayText = text;
    }),
    tag('DISPLAY ICON', DIGITS, (row, icon) => {
      row.battleDisplayIcon = Number(icon);
    }),
  ]);
}

const ENEMY_ATTACK = 39;

export function processBattleNotetags3(table: typeof GameData.$dataEnemies): void {
  readNotes(table, () => ({ attackAnimationId: ENEMY_ATTACK }), [
    tag('ATTACK ANIMATION|attack ani', DIGITS, (row, id) => {
      row.attackAnimationId = Number(id);
    }),
  ]);
}

/** Fields that all battlers, classes and pieces of equipment can have. */
interface Body extends Noted {
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;
}

export function processBattleNotetags4(table: Table<Body>): void {
  readNotes(table, () => ({ reflectAnimationId: 0, spriteCannotMove: false }), [
    tag('REFLECT ANIMATION|reflect ani', DIGITS, (row, id) => {
      row.reflectAnimationId = Number(id);
    }),
    tag('SPRITE CANNOT MOVE', '', (row) => {
      row.spriteCannotMove = true;
    }),
  ]);
}

export function processBattleNotetags5(table: Table<Body>, heroes = false): void {
  readNotes(table, () => (heroes ? { anchorX: 0.5, anchorY: 1 } : {}), [
    tag('ANCHOR X', DECIMAL, (row, x) => {
      row.anchorX = Number(x);
    }),
    tag('ANCHOR Y', DECIMAL, (row, y) => {
      row.anchorY = Number(y);
    }),
  ]);
}

/** Reads the duration of a state: the maximum comes first. A single number is both maximum and minimum. */
const durationTag = (moment: StateRow['autoRemovalTiming']) => (row: StateRow, maxTurns: string, minTurns: string) => {
  row.autoRemovalTiming = moment;
  row.maxTurns = Number(maxTurns);
  row.minTurns = Number(minTurns ?? maxTurns);
};
const TURNS = `${DIGITS}(?: (?:THROUGH|to) ${DIGITS})?`;

export function processBattleNotetags6(table: typeof GameData.$dataStates): void {
  readNotes(table, () => ({}), [tag('ACTION START', TURNS, durationTag(3)), tag('TURN START', TURNS, durationTag(4))]);
}

// ---------------------------------------------------------------- prices, statistics and levels

const PARAMETERS: Readonly<Record<string, number>> = {
  HP: 0,
  MAXHP: 0,
  'MAX HP': 0,
  MP: 1,
  MAXMP: 1,
  'MAX MP': 1,
  SP: 1,
  MAXSP: 1,
  'MAX SP': 1,
  ATK: 2,
  STR: 2,
  DEF: 3,
  MAT: 4,
  INT: 4,
  SPI: 4,
  MDF: 5,
  RES: 5,
  AGI: 6,
  SPD: 6,
  LUK: 7,
};

interface Valued extends Noted {
  params?: number[];
  exp?: number;
}

function setParameter(row: Valued, name: string, value: string): void {
  const word = name.toUpperCase();
  if (word === 'EXP' || word === 'XP') row.exp = Number(value);
  const index = PARAMETERS[word];
  if (index === undefined) return;
  row.params ??= [0, 0, 0, 0, 0, 0, 0, 0];
  row.params[index] = Number(value);
}

/** Matches any other name with a number. */
const parameterTag = (argument: string): Tag<Valued> => [new RegExp(`<(.*): ${argument}>`, 'i'), setParameter];

interface Goods extends Valued {
  price: number;
  maxItem?: number;
}

export function processCoreNotetags1(table: Table<Goods>): void {
  readNotes(table, () => ({ maxItem: 99 }), [
    tag('PRICE', DIGITS, (row, price) => {
      row.price = Number(price);
    }),
    tag('MAX ITEM', DIGITS, (row, count) => {
      row.maxItem = Math.max(1, Number(count));
    }),
    parameterTag(SIGNED),
  ]);
}

export function processCoreNotetags2(table: typeof GameData.$dataEnemies): void {
  readNotes(table, () => ({}), [
    tag('GOLD', DIGITS, (row, gold) => {
      row.gold = Number(gold);
    }),
    parameterTag(DIGITS),
  ]);
}

export function processCoreNotetags3(table: typeof GameData.$dataActors): void {
  readNotes(table, () => ({ maxLevel: 99 }), [
    tag('MAX LEVEL', DIGITS, (row, level) => {
      row.maxLevel = Math.max(1, Number(level));
    }),
    tag('INITIAL LEVEL', DIGITS, (row, level) => {
      row.initialLevel = Math.max(1, Number(level));
    }),
  ]);
}

const LEARN_TAGS = [
  tag<ClassRow['learnings'][number]>('LEARN LEVEL|LEARN AT LEVEL', DIGITS, (learning, level) => {
    learning.level = Math.max(1, Number(level));
  }),
];

/** Reads the levels at which classes learn skills. */
export function processCoreNotetags4(table: typeof GameData.$dataClasses): void {
  for (const row of table) for (const learning of row?.learnings ?? []) readTags(learning, learning.note, LEARN_TAGS);
}

// ---------------------------------------------------------------- the notes of all tables, in their order

export function old2_isDatabaseLoaded(): boolean {
  if (!old_isDatabaseLoaded()) return false;
  const { $dataItems, $dataSkills, $dataEnemies, $dataActors, $dataClasses, $dataWeapons, $dataArmors, $dataStates } =
    GameData;
  processActionNotetags($dataItems);
  processBattleNotetags1($dataSkills);
  processBattleNotetags2($dataSkills);
  processBattleNotetags2($dataItems);
  processBattleNotetags3($dataEnemies);
  const wearables = [$dataClasses, $dataWeapons, $dataArmors];
  for (const table of [$dataActors, ...wearables, $dataEnemies, $dataStates]) processBattleNotetags4(table);
  processBattleNotetags5($dataActors, true);
  for (const table of [...wearables, $dataStates]) processBattleNotetags5(table);
  processBattleNotetags6($dataStates);
  return true;
}

export function old3_isDatabaseLoaded(): boolean {
  if (!old2_isDatabaseLoaded()) return false;
  const { $dataItems, $dataWeapons, $dataArmors, $dataEnemies, $dataActors, $dataClasses } = GameData;
  for (const table of [$dataItems, $dataWeapons, $dataArmors]) processCoreNotetags1(table);
  processCoreNotetags2($dataEnemies);
  processCoreNotetags3($dataActors);
  processCoreNotetags4($dataClasses);
  return true;
}

/**
 * True when all tables are loaded. The call also reads their notes, so don't call it again after it has returned true.
 */
export const isDatabaseLoaded = () => old3_isDatabaseLoaded() && old_isDatabaseLoaded();

/** Resets the regions in which movement is restricted or allowed. Region 11 is always allowed, region 0 is ignored. */
export function processRegionNotetags(): void {
  if (!GameData.$dataMap) return;
  Object.assign(GameData.$dataMap, {
    restrictPlayerRegions: [0, 0],
    restrictEventRegions: [0, 0],
    allowPlayerRegions: [11, 0],
    allowEventRegions: [11, 0],
  });
}
