/**
 * Short forms for the commands of events. Each function gives the commands of one step, and a story is a row of steps.
 * Some names say what somebody does (`says`, `goesTo`), others what the game is told to do (`turnOn`, `fadeOut`). That
 * makes no difference to the story.
 */
import { Code, Question } from '../../../src/state/commandCodes';
import { fadeTypes } from '../../../src/state/ids';
import { StageStatus } from '../../../src/state/missionCodes';
import type { Audio, Direction, EventCommand, MoveRoute } from '../../../src/state/rows';
import type { TilesetName } from '../../art/places/tiles/tileCatalogue';
import type { EffectName } from '../../art/sound/effects';
import type { PieceName } from '../../art/sound/music';
import { tilesetId } from '../../tables/tilesets';
import type { Spot } from '../land/Land';

export type Story = readonly EventCommand[];

export const command = (code: number, ...parameters: unknown[]): EventCommand => ({ code, indent: 0, parameters });

export const story = (...steps: (Story | EventCommand)[]): Story => steps.flat() as Story;

/** Puts a story inside another one: one level deeper, and closed by an empty command. */
const inner = (steps: Story): Story =>
  [...steps, command(Code.END)].map((step) => ({ ...step, indent: step.indent + 1 }));

/** A whole list of commands, closed by an empty one. */
export const finished = (steps: Story): EventCommand[] => [...steps, command(Code.END)];

// -------------------------------------------------------------- texts

const BOTTOM = 2;
const [WINDOW, STROKE, BARE] = [0, 1, 2];

export interface Speaker {
  name: string;
  /** Name of the picture beside the words. */
  face?: string;
}

const LINE = 26;
const PAUSES = '，。！？；、：……”》';

/** Breaks a long line where a reader would take a breath. */
function linesOf(text: string): string[] {
  if (text.length <= LINE) return [text];
  const breath = [...text.slice(0, LINE)].findLastIndex(
    (sign, index) => PAUSES.includes(sign) && !PAUSES.includes(text[index + 1]!),
  );
  const end = breath < LINE / 3 ? LINE : breath + 1;
  return [text.slice(0, end), ...linesOf(text.slice(end))];
}

/**
 * The game draws each character of a plain text in a full cell, which tears numbers apart. A colour code prevents that.
 */
const HAS_DIGITS = /\d/;
const INK = '\\C[0]';

/** Lets somebody speak. Each text is a page of its own. With a face, the first line names the speaker. */
export function says({ name, face = '' }: Speaker, ...pages: string[]): Story {
  return pages.flatMap((page) => {
    const [start = '', ...others] = page.split('\n').flatMap(linesOf);
    // The game takes a first line that ends with a colon for a name, and shows no name without a face.
    const first = !face && start.endsWith('：') ? start + INK : start;
    const words = [HAS_DIGITS.test(page) ? INK + first : first, ...others];
    return [
      command(Code.TEXT, face, 0, WINDOW, BOTTOM),
      ...[...(face ? [`${name}:`] : []), ...words].map((line) => command(Code.TEXT_LINE, line)),
    ];
  });
}

/** Tells a text that nobody speaks. */
export const tells = (...pages: string[]): Story => says({ name: '' }, ...pages);

/** Shows large words over the picture, at the beginning of a chapter. */
export const titles = (...lines: string[]): Story => [
  command(Code.TEXT, '', 0, BARE, 1),
  ...lines.map((line) => command(Code.TEXT_LINE, line)),
];

/** Tells a text over a picture: on a stroke of ink, or without one where the picture is dark. */
export const captions = (text: string, isDark = false): Story => [
  command(Code.TEXT, '', 0, isDark ? BARE : STROKE, BOTTOM),
  ...text.split('\n').map((line) => command(Code.TEXT_LINE, line)),
];

const NO_CANCEL = -1;

/** Asks the player, with a story for each answer. Turning away counts as the last answer. */
export function asks(question: Story, answers: Readonly<Record<string, Story>>): Story {
  const texts = Object.keys(answers);
  return [
    ...question,
    command(Code.CHOICES, texts, texts.length > 1 ? texts.length - 1 : NO_CANCEL, 0, 2, 0),
    ...texts.flatMap((text, index) => [command(Code.CHOSEN, index, text), ...inner(answers[text]!)]),
    command(Code.END_OF_CHOICES),
  ];
}

// -------------------------------------------------------------- conditions

export type Condition = readonly unknown[];

/** Ways to compare a variable. */
const IS = 0;
const IS_AT_LEAST = 1;

export const equals = (variableId: number, value: number): Condition => [Question.VARIABLE, variableId, 0, value, IS];
export const atLeast = (variableId: number, value: number): Condition => [
  Question.VARIABLE,
  variableId,
  0,
  value,
  IS_AT_LEAST,
];
export const holds = (script: string): Condition => [Question.SCRIPT, script];
export const owns = (item: number): Condition => [Question.ITEM, item];
export const isOn = (switchId: number, on = true): Condition => [Question.SWITCH, switchId, on ? 0 : 1];
/** Whether this event has set its own switch with `remember`. */
export const remembers = (letter: 'A' | 'B' | 'C' | 'D'): Condition => [Question.OWN_SWITCH, letter, 0];

/**
 * Chooses between two stories at the moment at which they would be told. The `when` of a page (`events.ts`) is something
 * else: it decides whether that page of an event is there.
 */
export function when(condition: Condition, then: Story, otherwise: Story = []): Story {
  return [
    command(Code.IF, ...condition),
    ...inner(then),
    ...(otherwise.length ? [command(Code.ELSE), ...inner(otherwise)] : []),
    command(Code.END_OF_IF),
  ];
}

/** Tells the next one of these stories each time. The game variable `turn` keeps which one that is. */
export const inTurn = (turn: number, ...stories: readonly Story[]): Story => [
  ...stories.flatMap((next, index) => when(equals(turn, index), next)),
  add(turn),
  ...when(atLeast(turn, stories.length), [set(turn, 0)]),
];

// -------------------------------------------------------------- switches and variables

export const turnOn = (switchId: number): EventCommand => command(Code.SET_SWITCH, switchId, switchId, 0);
export const turnOff = (switchId: number): EventCommand => command(Code.SET_SWITCH, switchId, switchId, 1);
export const remember = (letter: 'A' | 'B' | 'C' | 'D', off = false): EventCommand =>
  command(Code.SET_OWN_SWITCH, letter, off ? 1 : 0);
export const set = (variableId: number, value: number): EventCommand =>
  command(Code.SET_VARIABLE, variableId, variableId, 0, 0, value);
/** Sets a variable to the result of a script: a number, or words for a text. */
export const setTo = (variableId: number, text: string): EventCommand =>
  command(Code.SET_VARIABLE, variableId, variableId, 0, 4, text);
/** Code that reads a variable, for use in scripts. */
export const kept = (variableId: number): string => `GameDataManager.getGameVariables().value(${variableId})`;
/** Sets a variable to the number of battles won so far. */
export const setToWins = (variableId: number): EventCommand =>
  command(Code.SET_VARIABLE, variableId, variableId, 0, 3, 7, 8, 0);
export const add = (variableId: number, value = 1): EventCommand =>
  command(Code.SET_VARIABLE, variableId, variableId, 1, 0, value);

// -------------------------------------------------------------- the game

/** Runs a command of the game by its name, such as "completeTask main1-1". */
export const word = (text: string): EventCommand => command(Code.WORD, text);

export function script(...lines: string[]): Story {
  const [first = '', ...others] = lines;
  return [command(Code.SCRIPT, first), ...others.map((line) => command(Code.SCRIPT_LINE, line))];
}

/** Runs a script that begins a battle. The two flags let the player flee from it and lose it. */
export const scriptedBattle = (line: string): EventCommand => command(Code.SCRIPT, line, 0, true, true);

/** Runs a common event. */
export const calls = (commonEvent: number): EventCommand => command(Code.COMMON_EVENT, commonEvent);

export const completes = (task: string): EventCommand => word(`completeTask ${task}`);

/** Writes a step of a mission into the player's book, or takes it out when it is `done`. */
export const mission = (type: 1 | 2, missionId: number, stageId: number, done = false): Story =>
  script(
    `Command.setMissionStage(${type}, ${missionId}, ${stageId}, ${done ? StageStatus.FINISHED : StageStatus.ACTIVE})`,
  );

export const goesTo = (map: number, [x, y]: Spot, direction: Direction | 0 = 0): EventCommand =>
  command(Code.TRAVEL, 0, map, x, y, direction, fadeTypes.black);
/** Loads tiles of maps to which the story will lead, while the network has nothing else to bring. */
export const loadsTiles = (tiles: TilesetName): Story => script(`Command.loadTiles(${tilesetId(tiles)})`);
/** Takes the player to another map. Three variables hold the map, the column and the row. */
export const goesToKept = (map: number, x: number, y: number, fade: number = fadeTypes.black): EventCommand =>
  command(Code.TRAVEL, 1, map, x, y, 0, fade);

interface Outcomes {
  won?: Story;
  escaped?: Story;
  lost?: Story;
}

/** A battle with a troop. After a defeat the player walks on: it never ends the game. */
export function fightsTroop(troop: number, { won = [], escaped = [], lost = [] }: Outcomes): Story {
  const branch = (code: number, steps: Story) => [command(code), ...inner(steps)];
  return [
    command(Code.FIGHT, 0, troop, true, true),
    ...branch(Code.WON, won),
    ...branch(Code.ESCAPED, escaped),
    ...branch(Code.LOST, lost),
    command(Code.END_OF_FIGHT),
  ];
}

// -------------------------------------------------------------- movement, pictures and sounds

export const Balloon = { alarm: 1, question: 2, music: 3, heart: 4, anger: 5, sweat: 6, silence: 8, idea: 9 } as const;

export const balloon = (who: number, kind: keyof typeof Balloon, waits = false): EventCommand =>
  command(Code.BALLOON, who, Balloon[kind], waits);

/** The player takes these steps, and the story waits for him. */
export const walks = (...steps: RouteStep[]): EventCommand => command(Code.ROUTE, -1, route(steps));

/** A note for the game, such as the one about the name over a head. */
export const comment = (text: string): EventCommand => command(Code.COMMENT, text);
/** Takes this event away until the player comes to the map again. */
export const vanishes = command(Code.VANISH);
/** Ends chance fights on all maps. */
export const safeRoads = command(Code.ALLOW_ENCOUNTERS, 0);

export const pause = (steps: number): EventCommand => command(Code.WAIT, steps);
export const fadeOut = command(Code.FADE_OUT);
export const fadeIn = command(Code.FADE_IN);
/** Puts all maps into moonlight until `sunRises`. Best used while the screen is dark. */
export const nightFalls = command(Code.TINT, [-80, -62, -8, 40], 1, false);
export const sunRises = command(Code.TINT, [0, 0, 0, 0], 1, false);

interface PictureLook {
  /** Distance from the place in which the picture fills the stage, in pixels as it was painted. */
  off?: readonly [x: number, y: number];
  opacity?: number;
  /** Whether the picture's colours are added to what lies behind it. */
  glows?: boolean;
  /** Whether a stage that is too wide for the picture cuts it mostly below, since something is written above. */
  keepsTop?: boolean;
  /** Whether it covers a stage of any shape, as mist does. All others keep their own shape. */
  stretches?: boolean;
}
const CENTRED = 1;
/** How many times a picture that is as wide as the stage is as large as it was painted. */
const GROWN = '$gameMap.screenTileX() / 20';
/**
 * Scales of such a picture: 0 makes it as wide, and this as high, so that people keep their shape. On a phone it is cut
 * above and below; on a tablet there is room left below it, where the words stand.
 */
const KEEPS_SHAPE = `0, ${GROWN} * 50`;
/** Height that is cut, in tiles. The room that is left counts as negative. */
const CUT = `(${GROWN} * 11.25 - $gameMap.screenTileY())`;
/**
 * How far such a picture moves down from the middle. On a tablet it moves up to the edge. On a phone only a quarter of
 * what is cut lies above, if something is written there.
 */
const moved = (keepsTop = false) => `min(${CUT} * 24, ${keepsTop ? `${CUT} * 12` : 0})`;
/** The game counts a picture's place in steps of two pixels of the stage. */
const looks = ({ off: [x, y] = [0, 0], opacity = 255, glows, keepsTop, stretches }: PictureLook) =>
  [
    CENTRED,
    `${x / 2} * ${GROWN}`,
    `${y / 2} * ${GROWN} + ${stretches ? 0 : moved(keepsTop)}`,
    stretches ? '0, 0' : KEEPS_SHAPE,
    opacity,
    Number(!!glows),
  ].join();

/**
 * The command alone would stretch the picture. But the game finds it in the list when a story begins, and loads the
 * picture meanwhile, so that it is there when the script shows it.
 */
export const showsPicture = (id: number, name: string, look: PictureLook): Story => [
  command(Code.SHOW_PICTURE, id, name, CENTRED, 0, 0, 0, 0, 0, 0, 0),
  ...script(`ObjectManager.$gameScreen.showPicture(${id}, '${name}', ${looks(look)})`),
];
/** Moves a picture to this look within so many steps. */
export const movesPicture = (id: number, look: PictureLook, steps: number): Story =>
  script(`ObjectManager.$gameScreen.movePicture(${id}, ${looks(look)}, ${steps})`);
export const erasesPicture = (id: number): EventCommand => command(Code.ERASE_PICTURE, id);

export const audio = (name: string): Audio => ({ name, volume: 80, pitch: 100, pan: 0 });
export const plays = (piece: PieceName): EventCommand => command(Code.MUSIC, audio(piece));
export const sounds = (name: EffectName): EventCommand => command(Code.SOUND, audio(name));
export const weather = (kind: 'none' | 'rain' | 'storm' | 'snow', power: number): EventCommand =>
  command(Code.WEATHER, kind, power, 60, false);

const STEPS = {
  down: [1],
  left: [2],
  right: [3],
  up: [4],
  back: [13],
  turnDown: [16],
  turnLeft: [17],
  turnRight: [18],
  turnUp: [19],
  runs: [29, 4],
  flies: [29, 6],
  vanishes: [39],
  appears: [40],
} as const satisfies Record<string, readonly [code: number, parameter?: number]>;
export type RouteStep = keyof typeof STEPS;

export const route = (steps: readonly RouteStep[], repeat = false): MoveRoute => ({
  list: [
    ...steps.map((step) => {
      const [code, ...parameters]: readonly number[] = STEPS[step];
      return parameters.length ? { code: code, parameters } : { code: code };
    }),
    { code: 0 },
  ],
  repeat,
  skippable: true,
  wait: true,
});
