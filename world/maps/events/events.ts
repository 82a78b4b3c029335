/** Who and what waits on a map: events with their pages, from a few words each. */
import type { Direction, EventRecord, Page, PageConditions } from '../../../src/state/rows';
import type { FolkName } from '../../art/people/townsfolk';
import { sheetOf } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import type { Spot } from '../land/Land';
import { finished, goesTo, route, type Speaker, type Step, type Story, says, story } from './commands';

export interface EventPlan extends Omit<EventRecord, 'id'> {
  /** Only where the game knows the event by its number. */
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

/** When a page holds; of those that do, the last one counts. */
export const afterSwitch = (switch1Id: number): Partial<PageConditions> => ({ switch1Valid: true, switch1Id });
export const from = (variableId: number, variableValue: number): Partial<PageConditions> => ({
  variableValid: true,
  variableId,
  variableValue,
});
export const remembered = (selfSwitchCh: 'A' | 'B' | 'C' | 'D' = 'A'): Partial<PageConditions> => ({
  selfSwitchValid: true,
  selfSwitchCh,
});

export const Trigger = { action: 0, touch: 1, reached: 2, auto: 3, beside: 4 } as const;
const Level = { below: 0, same: 1, above: 2 } as const;

interface PagePlan extends Partial<Omit<Page, 'conditions' | 'image' | 'list' | 'trigger'>> {
  when?: Partial<PageConditions>;
  sheet?: string;
  faces?: Direction;
  starts?: keyof typeof Trigger;
  does?: Story;
}

export function page({ when = {}, sheet = '', faces = 2, starts = 'action', does = [], ...more }: PagePlan): Page {
  return {
    conditions: { ...ALWAYS, ...when },
    image: { tileId: 0, characterName: sheet, characterIndex: 0, direction: faces, pattern: 1 },
    moveType: 0,
    moveSpeed: 3,
    moveFrequency: 3,
    moveRoute: route([], true),
    walkAnime: true,
    stepAnime: false,
    directionFix: false,
    through: false,
    priorityType: sheet ? Level.same : Level.below,
    trigger: Trigger[starts],
    list: finished(does),
    ...more,
  };
}

export const event = (name: string, [x, y]: Spot, ...pages: Page[]): EventPlan => ({ name, note: '', x, y, pages });

/** Kept out of sight of the players: their names show over nobody's head. */
const UNNAMED = 'EV';
export const hidden = (at: Spot, ...pages: Page[]): EventPlan => event(UNNAMED, at, ...pages);

// -------------------------------------------------------------- people

export interface Person extends Speaker {
  sheet: string;
}

/** Somebody of the roster of heroes. */
export const hero = (name: string): Person => ({ name, sheet: sheetOf(heroId(name)), face: String(heroId(name)) });

/** One of the common people, under a name of his own. */
export const folk = (kind: FolkName, name: string): Person => ({ name, sheet: `$${kind}`, face: kind });

const HABITS = {
  stands: {},
  /** Treads on the spot. */
  waits: { stepAnime: true },
  strolls: { moveType: 1, moveSpeed: 2, moveFrequency: 2 },
} satisfies Record<string, Partial<Page>>;

interface Manner {
  faces?: Direction;
  habit?: keyof typeof HABITS;
  /** Walks this round without end. */
  round?: readonly Step[];
}

const manners = ({ habit = 'stands', round }: Manner): Partial<Page> =>
  round
    ? { moveType: 3, moveSpeed: 3, moveFrequency: 4, moveRoute: { ...route(round, true), wait: false } }
    : HABITS[habit];

/** Says the same to everybody. */
export function person(who: Person, at: Spot, manner: Manner, ...words: string[]): EventPlan {
  return actor(who, at, manner, says(who, ...words));
}

/** Does something of his own. */
export const actor = (who: Person, at: Spot, manner: Manner, does: Story, ...later: Page[]): EventPlan =>
  event(who.name, at, page({ sheet: who.sheet, faces: manner.faces ?? 2, does, ...manners(manner) }), ...later);

// -------------------------------------------------------------- ways and things

/** Leads on as soon as one steps there. */
export const way = (at: Spot, map: number, to: Spot, faces: Direction | 0 = 0): EventPlan =>
  hidden(at, page({ starts: 'touch', does: [goesTo(map, to, faces)] }));

/** Several tiles side by side that lead to the same place. */
export const ways = (tiles: readonly Spot[], map: number, to: Spot, faces: Direction | 0 = 0): EventPlan[] =>
  tiles.map((at) => way(at, map, to, faces));

/** Something to read or look at, without a figure of its own. */
export const thing = (at: Spot, ...does: Story[]): EventPlan =>
  hidden(at, page({ priorityType: Level.same, does: story(...does) }));
