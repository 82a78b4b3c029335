/** What a player can't see on a map: people below roofs and treetops, or behind each other's names, and things that aren't there. */
import type { EventRecord, MapRecord, Page, TilesetRow } from '../../src/state/rows';
import { things } from '../art/places/tiles/tileCatalogue';
import { momentsOf, pageAt } from './speakers';

const [SCRIPT, WORD, COMMENT] = [355, 356, 108];
const [ABOVE, BLOCKED] = [0x10, 0x0f];
const [ACTION, NORMAL, STROLLS] = [0, 1, 1];
/** The layers that hold things. */
const LAYERS = [2, 3];

/** The near rail of a bridge reaches no higher than the knees. */
const rails = new Set(things.stoneBridge.front.flat().map((tile) => tile?.id));

/** In tiles: a letter of a name, and the rest of its plate. */
const [LETTER, SIDES] = [30 / 96, 26 / 96];
const halfOf = ({ name }: EventRecord) => (name.length * LETTER + SIDES) / 2;

/** Ends a step, hands out errands or sells: whoever taps his head must not end up behind him. */
const gives = ({ image, list, trigger }: Page) =>
  !!image.characterName &&
  trigger === ACTION &&
  list.some(
    ({ code, parameters: [text] }) =>
      (code === WORD && /^(completeTask (main|side)|CircleMissionGenerate)/.test(`${text}`)) ||
      (code === SCRIPT && /displayShop/.test(`${text}`)),
  );

/** People in a crowd may have none; the game shows nothing over them then. */
const isNamed = ({ name }: EventRecord) => !name.startsWith('EV');

/** Whoever goes takes his name along. */
const keepsName = ({ image, list }: Page) =>
  !!image.characterName ||
  image.tileId > 0 ||
  list.some(({ code, parameters: [text] }) => code === COMMENT && text === '<EventNameRange:-1>');

/** Whoever can be walked through is part of the scenery. */
const stands = ({ image, moveType, through }: Page) => !!image.characterName && moveType !== STROLLS && !through;

/** Every step of the main story, before anything else has happened. */
const moments = momentsOf(new Map());
const standsAt = (event: EventRecord, moment: (typeof moments)[number]) => {
  const page = pageAt(event, moment);
  return !!page && stands(page);
};

/** Whether both stand there at some moment, so close that their names touch. */
const coverNames = (one: EventRecord, other: EventRecord) =>
  isNamed(one) &&
  isNamed(other) &&
  one.y === other.y &&
  Math.abs(one.x - other.x) < halfOf(one) + halfOf(other) &&
  moments.some((moment) => standsAt(one, moment) && standsAt(other, moment));

/** Has words, but no picture of its own: it belongs to something on the ground. */
const isPartOfGround = ({ pages }: EventRecord) =>
  pages.some(({ list }) => list.some(({ code }) => code !== 0 && code !== COMMENT)) &&
  pages.every(
    ({ image, trigger, priorityType }) =>
      trigger === ACTION && priorityType === NORMAL && !image.characterName && !image.tileId,
  );

export function hiddenOn(
  { width, height, data, events, parallaxName }: MapRecord,
  flags: TilesetRow['flags'],
  isReached: (x: number, y: number) => boolean,
): { event: EventRecord; text: string }[] {
  if (parallaxName) return [];
  const tilesAt = ({ x, y }: EventRecord) =>
    LAYERS.map((layer) => data[(layer * height + y) * width + x] ?? 0).filter((tile) => tile > 0);
  const isCovered = (event: EventRecord) =>
    tilesAt(event).some((tile) => !rails.has(tile) && (flags[tile]! & ABOVE) !== 0);
  const isThere = (event: EventRecord) => tilesAt(event).some((tile) => (flags[tile]! & BLOCKED) === BLOCKED);

  const all = events.filter((event) => !!event);
  const people = all.filter(({ pages }) => pages.some(stands));
  const faultsOf = (event: EventRecord) => [
    isNamed(event) && !event.pages.every(keepsName) && 'leaves his name behind when he goes',
    isCovered(event) && 'stands hidden below something',
    event.pages.some(gives) && isReached(event.x, event.y - 1) && 'matters, but one can stand hidden behind',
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
