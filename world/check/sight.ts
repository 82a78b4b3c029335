/**
 * Finds what a player can't see on a map, or sees wrongly: people under roofs and treetops, covered names, missing
 * pictures, and things that look like hats.
 */
import { Trigger } from '../../src/map/triggers';
import { Code } from '../../src/state/commandCodes';
import type { EventRecord, MapRecord, Page, TilesetRow } from '../../src/state/rows';
import type { ThingName } from '../art/places/tiles/things';
import { thingTiles } from '../art/places/tiles/tileCatalogue';
import { momentsOf, pageAt } from './speakers';

const ABOVE = 0x10;
const BLOCKED = 0x0f;
const NORMAL = 1;
const STROLLS = 1;
/** Layers of a map that hold things. */
const LAYERS = [2, 3];

/** Tiles of a bridge's near rail. It covers only the feet, so people may stand behind it. */
const rails = new Set(thingTiles.stoneBridge.front.flat().map((tile) => tile?.id));

/** Small things that look like a hat on whoever stands right before them. A rock is low enough for his head to hide it. */
const hats: ReadonlySet<string> = new Set<ThingName>([
  'armourStand',
  'autumnTree',
  'barrel',
  'baskets',
  'brazier',
  'burntPillar',
  'bushRound',
  'cairn',
  'campfire',
  'censer',
  'chest',
  'crates',
  'flowerTub',
  'grave',
  'jar',
  'jars',
  'pillar',
  'sacks',
  'stoneLantern',
  'stoneLion',
  'stoneLionLeft',
  'stump',
  'vase',
  'well',
]);

/** Width of one character of a name, and of the rest of its plate, in tiles. */
const LETTER = 30 / 96;
const SIDES = 26 / 96;

const halfOf = ({ name }: EventRecord) => (name.length * LETTER + SIDES) / 2;

/** True for people who end a step, give errands or sell. A player who taps their head must not end up behind them. */
const gives = ({ image, list, trigger }: Page) =>
  !!image.characterName &&
  trigger === Trigger.ACTION &&
  list.some(
    ({ code, parameters: [text] }) =>
      (code === Code.WORD && /^(completeTask (main|side)|CircleMissionGenerate)/.test(`${text}`)) ||
      (code === Code.SCRIPT && /displayShop/.test(`${text}`)),
  );

/** False for people in a crowd without a name. The game shows no plate over them. */
const isNamed = ({ name }: EventRecord) => !name.startsWith('EV');

/** False for a page on which the event's name would remain without a figure. */
const keepsName = ({ image, list }: Page) =>
  !!image.characterName ||
  image.tileId > 0 ||
  list.some(({ code, parameters: [text] }) => code === Code.COMMENT && text === '<EventNameRange:-1>');

/** True for people who stand still. Figures that the player can walk through are scenery. */
const stands = ({ image, moveType, through }: Page) => !!image.characterName && moveType !== STROLLS && !through;

/** All steps of the main story, with nothing else done yet. */
const moments = momentsOf(new Map());
const standsAt = (event: EventRecord, moment: (typeof moments)[number]) => {
  const page = pageAt(event, moment);
  return !!page && stands(page);
};

/** Tells whether two people ever stand so close to each other that their names touch. */
const coverNames = (one: EventRecord, other: EventRecord) =>
  isNamed(one) &&
  isNamed(other) &&
  one.y === other.y &&
  Math.abs(one.x - other.x) < halfOf(one) + halfOf(other) &&
  moments.some((moment) => standsAt(one, moment) && standsAt(other, moment));

/** Name of the thing on an event's tile, as the plans of the maps call it. */
export function thingAt(
  { width, height, data }: MapRecord,
  { tilesetNames }: TilesetRow,
  { x, y }: EventRecord,
): string {
  const tiles = LAYERS.map((layer) => data[(layer * height + y) * width + x]);
  // Sheets of different sets share their numbers, and towns have houses in their own colours.
  const found = Object.entries(thingTiles).find(
    ([, { sheet, body, front }]) =>
      tilesetNames.some((name) => name.endsWith(sheet)) &&
      [...body, ...front].some((row) => row.some((tile) => tile && tiles.includes(tile.id))),
  );
  return found?.[0] ?? 'something';
}

/** True for an event with a text but no picture. It belongs to a thing on the map. */
const isPartOfGround = ({ pages }: EventRecord) =>
  pages.some(({ list }) => list.some(({ code }) => code !== 0 && code !== Code.COMMENT)) &&
  pages.every(
    ({ image, trigger, priorityType }) =>
      trigger === Trigger.ACTION && priorityType === NORMAL && !image.characterName && !image.tileId,
  );

type Place = Pick<EventRecord, 'x' | 'y'>;

const tilesAt = ({ width, height, data }: MapRecord, { x, y }: Place) =>
  LAYERS.map((layer) => data[(layer * height + y) * width + x] ?? 0).filter((tile) => tile > 0);

/** Whether something lies over whoever stands on this tile. */
export const isCovered = (map: MapRecord, flags: TilesetRow['flags'], place: Place): boolean =>
  tilesAt(map, place).some((tile) => !rails.has(tile) && (flags[tile]! & ABOVE) !== 0);

export function hiddenOn(
  map: MapRecord,
  tileset: TilesetRow,
  isReached: (x: number, y: number) => boolean,
): { event: EventRecord; text: string }[] {
  const { events, parallaxName } = map;
  const { flags } = tileset;
  if (parallaxName) return [];
  const isThere = (event: EventRecord) => tilesAt(map, event).some((tile) => (flags[tile]! & BLOCKED) === BLOCKED);

  const all = events.filter((event) => !!event);
  const people = all.filter(({ pages }) => pages.some(stands));
  const hatOf = (event: EventRecord) => {
    const thing = thingAt(map, tileset, { ...event, y: event.y - 1 });
    return hats.has(thing) && `seems to wear the ${thing} behind him`;
  };
  const faultsOf = (event: EventRecord) => [
    hatOf(event),
    isNamed(event) && !event.pages.every(keepsName) && 'leaves his name behind when he goes',
    isCovered(map, flags, event) && 'stands hidden below something',
    isCovered(map, flags, { ...event, y: event.y - 1 }) && 'has his head hidden by something',
    event.pages.some(gives) &&
      isReached(event.x, event.y - 1) &&
      'matters, but one can stand hidden behind: the tile above must be closed',
    ...people
      .filter((other) => other.id > event.id && coverNames(event, other))
      .map(({ name }) => `bears a name that lies on that of ${name}`),
  ];
  return [
    ...people.flatMap((event) => faultsOf(event).flatMap((text) => (text ? [{ event, text }] : []))),
    ...all
      .filter((event) => isPartOfGround(event) && !isThere(event))
      .map((event) => ({ event, text: 'speaks of something that nobody sees' })),
  ];
}
