/** Builds the events of a map: people, ways and things with their pages, from a few words each. */
import { mapIds } from '../../../src/state/ids';
import type { Direction, EventRecord, Page, PageConditions } from '../../../src/state/rows';
import type { FolkName } from '../../art/people/townsfolk';
import type { ThingName } from '../../art/places/tiles/things';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import type { FindName } from '../../offers/stories/finds';
import { commonFigure } from '../../tables/battle/commonEnemies';
import { sheetOf } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import { placeIds, places } from '../../tables/places';
import type { Spot } from '../land/Land';
import {
  comment,
  completes,
  fadeIn,
  fadeOut,
  goesTo,
  type RouteStep,
  remember,
  route,
  type Speaker,
  type Story,
  says,
  set,
  sounds,
  story,
  turnOn,
} from './commands';
import { eventList } from './saving';
import { variables } from './variables';

export interface EventPlan extends Omit<EventRecord, 'id'> {
  /** Own number of the event, given only where the game knows the event by it. */
  id?: number;
}

const ALWAYS: PageConditions = {
  switch1Valid: false,
  switch1Id: 1,
  switch2Valid: false,
  switch2Id: 1,
  variableValid: false,
  variableId: 1,
  variableValue: 0,
  selfSwitchValid: false,
  selfSwitchCh: 'A',
  itemValid: false,
  itemId: 1,
  actorValid: false,
  actorId: 1,
};

/** Conditions of a page. Of all pages whose conditions hold, the last one counts. */
export interface When extends Partial<PageConditions> {
  /** The step of a mission that the page belongs to. "1-3-2" is the main story (1), chapter 3, step 2. */
  step?: string;
}

export const afterSwitch = (switch1Id: number): When => ({ switch1Valid: true, switch1Id });
/** Holds from this value of a variable on. */
export const fromValue = (variableId: number, variableValue: number): When => ({
  variableValid: true,
  variableId,
  variableValue,
});
export const remembered = (selfSwitchCh: 'A' | 'B' | 'C' | 'D' = 'A'): When => ({
  selfSwitchValid: true,
  selfSwitchCh,
});

const Trigger = { action: 0, touch: 1, reached: 2, auto: 3, beside: 4 } as const;
const Level = { below: 0, same: 1, above: 2 } as const;

export interface PagePlan extends Partial<Omit<Page, 'conditions' | 'image' | 'list' | 'trigger'>> {
  when?: When;
  /**
   * The step that leads to this event: a mark shows over it, and the player's mission book points the way. Without
   * `awaits`, the step of `when` leads to a thing, but not to a person, who may just have a word to say about it.
   */
  awaits?: string;
  sheet?: string;
  /** A small thing from the tiles, as the event's picture instead of a sheet. */
  thing?: ThingName;
  /** The direction in which the figure looks. */
  faces?: Direction;
  starts?: keyof typeof Trigger;
  does?: Story;
}

export function page({
  when: { step, ...conditions } = {},
  sheet = '',
  thing: picture,
  awaits = picture && step,
  faces = 2,
  starts = 'action',
  does = [],
  ...more
}: PagePlan): Page {
  const tileId = picture ? thingTiles[picture].body[0]![0]!.id : 0;
  return {
    conditions: { ...ALWAYS, ...conditions },
    image: { tileId, characterName: sheet, characterIndex: 0, direction: faces, pattern: 1 },
    moveType: 0,
    moveSpeed: 3,
    moveFrequency: 3,
    moveRoute: route([], true),
    walkAnime: true,
    stepAnime: false,
    directionFix: false,
    through: false,
    priorityType: sheet || tileId ? Level.same : Level.below,
    trigger: Trigger[starts],
    list: eventList(awaits ? [comment(`<Mission:${awaits}>`), ...does] : does),
    ...more,
  };
}

/** Distance in tiles from which a name can be read. Pages without a figure show no name. */
const NAME_RANGE = 10;
const isSeen = ({ image }: Page) => !!image.characterName || image.tileId > 0;
const nameRange = (page: Page) => comment(`<EventNameRange:${isSeen(page) ? NAME_RANGE : -1}>`);

/** An event with a name over it. On a page without a figure it has gone, and its name with it. */
export function event(name: string, [x, y]: Spot, ...pages: Page[]): EventPlan {
  const finalPages = pages.every(isSeen)
    ? pages
    : pages.map((page) => ({ ...page, list: [nameRange(page), ...page.list] }));
  return { name, note: '', x, y, pages: finalPages };
}

/** Name by which the game knows events that show none. */
const UNNAMED = 'EV';
/** An event without a name over it: a thing, a sign, a tile that does something. */
export const unnamed = ([x, y]: Spot, ...pages: Page[]): EventPlan => ({ name: UNNAMED, note: '', x, y, pages });

// -------------------------------------------------------------- people

export interface Person extends Speaker {
  sheet: string;
}

/** A person from the roster of heroes. */
export const hero = (name: string): Person => ({ name, sheet: sheetOf(heroId(name)), face: String(heroId(name)) });

/** One of the common people, under a name of his own. */
export const folk = (kind: FolkName, name: string): Person => ({ name, sheet: `$${kind}`, face: kind });

/** A common enemy. */
export function soldier(kind: string, name = kind): Person {
  const { number } = commonFigure(kind);
  return { name, sheet: `$${number}_1`, face: String(number) };
}

const HABITS = {
  stands: {},
  /** Treads on the spot. */
  waits: { stepAnime: true },
  strolls: { moveType: 1, moveSpeed: 2, moveFrequency: 2 },
  prowls: { moveType: 1, moveSpeed: 3, moveFrequency: 4 },
  /** Stands still, and the mission book leads to him during the step of his page: `appears` sees to that. */
  calls: {},
} satisfies Record<string, Partial<Page>>;

export interface Manner {
  faces?: Direction;
  habit?: keyof typeof HABITS;
  /** Steps of a round that he walks without end. */
  round?: readonly RouteStep[];
  /** The step that leads to him, where it is not the step of his page. */
  awaits?: string;
}

const manners = ({ habit = 'stands', round }: Manner): Partial<Page> =>
  round
    ? { moveType: 3, moveSpeed: 3, moveFrequency: 4, moveRoute: { ...route(round, true), wait: false } }
    : HABITS[habit];

/** A person who always says the same words. */
export function person(who: Person, at: Spot, manner: Manner, ...words: string[]): EventPlan {
  return actor(who, at, manner, says(who, ...words));
}

/** A person with a story of his own, and with further pages for later. */
export const actor = (who: Person, at: Spot, manner: Manner, does: Story, ...later: Page[]): EventPlan =>
  event(who.name, at, appears(who, manner, does), ...later);

/** A person whose words change once, when the story has come to this moment. */
export const witness = (who: Person, at: Spot, manner: Manner, before: string, since: When, after: string): EventPlan =>
  actor(who, at, manner, says(who, before), appears(who, manner, says(who, after), since));

/** The page on which a person is there, from a moment on or always. */
export const appears = (
  { sheet }: Person,
  { faces = 2, awaits, ...manner }: Manner,
  does: Story,
  when: When = {},
): Page =>
  page({ sheet, faces, does, when, awaits: manner.habit === 'calls' ? when.step : awaits, ...manners(manner) });

/** Game variable with the number of the latest call to a scene. It tells which guests are there. */
const GUESTS = variables.guests;
/** Brings in the guests who wait for this call. */
export const arrive = (call = 1) => set(GUESTS, call);
export const depart = set(GUESTS, 0);

export const called = (call: number) => fromValue(GUESTS, call);

/** A person who is there only while a scene has called him. */
export const guest = (who: Person, at: Spot, faces: Direction = 2, call = 1): EventPlan =>
  event(who.name, at, gone(), appears(who, { faces }, [], called(call)), gone(called(call + 1)));

/** A scene with guests. They leave while the screen is dark. */
export const joined = (call: number, ...scene: readonly Story[]): Story =>
  story(arrive(call), ...scene, fadeOut, depart, fadeIn);

/** A page without a figure: the person has gone. */
export const gone = (when: When = {}): Page => page({ when });

// -------------------------------------------------------------- ways and things

/** Names on the signs of ways to maps that are no places of the country. */
const FAR_NAMES: Readonly<Record<number, string>> = {
  [mapIds.country]: '九州',
  [mapIds.manor]: '庄园',
  [mapIds.mineMountain]: '矿山',
  [mapIds.houses]: '明月里',
  [placeIds.northPalace]: '北宫',
  [placeIds.penglai]: '蓬莱',
};
function nameOf(map: number): string {
  const name = FAR_NAMES[map] ?? places.find(({ id }) => id === map)?.name;
  if (!name) throw new Error(`The signs to map ${map} need its name in FAR_NAMES`);
  return name;
}

/** A tile that takes the player to another map when he steps on it. A sign tells where to. */
const way = (at: Spot, map: number, to: Spot, faces: Direction | 0 = 0, sign?: string): EventPlan =>
  unnamed(
    at,
    page({ starts: 'touch', does: [goesTo(map, to, faces), ...(sign ? [comment(`<EventNameText:${sign}>`)] : [])] }),
  );

/** Several tiles side by side that lead to the same place. */
export const ways = (tiles: readonly Spot[], map: number, to: Spot, faces: Direction | 0 = 0): EventPlan[] =>
  tiles.map((at, index) => way(at, map, to, faces, index === tiles.length >> 1 ? nameOf(map) : undefined));

/** Something to read or look at, without a figure of its own. */
export const thing = (at: Spot, ...does: Story[]): EventPlan =>
  unnamed(at, page({ priorityType: Level.same, does: story(...does) }));

/**
 * A tile that stays closed until the player presses against it. Then the story is told, and the switch
 * opens it for good.
 */
export const yields = (at: Spot, switchId: number, does: Story): EventPlan =>
  unnamed(
    at,
    page({ starts: 'touch', priorityType: Level.same, does: story(does, turnOn(switchId)) }),
    page({ when: afterSwitch(switchId) }),
  );

/** A chest, or another thing with something hidden in it. Once the player has taken that, it stays empty. */
export const hides = (find: FindName, at: Spot, closed: ThingName, open: ThingName | undefined, does: Story = []) =>
  unnamed(
    at,
    page({ thing: closed, does: story(sounds('chest'), does, completes(find), remember('A')) }),
    page({ thing: open, when: remembered() }),
  );
