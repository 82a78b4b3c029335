/** Checks the maps: ways that lead nowhere, people who can't be reached, missing pictures, and texts that don't fit. */
import { MEETINGS, Trigger } from '../../src/map/triggers';
import { Code } from '../../src/state/commandCodes';
import { mapIds } from '../../src/state/ids';
import type { EventCommand, EventRecord, MapRecord, Page } from '../../src/state/rows';
import { plots } from '../art/holdings/plots';
import { folkNames } from '../art/people/townsfolk';
import { props } from '../art/people/walkers/props';
import { runnerSheet, runners } from '../art/people/walkers/runners';
import { landscapes } from '../art/places/landscapes/plans';
import { cities, citySheet } from '../art/places/overland/plan';
import type { Tables } from '../index';
import { Ground } from '../maps/Ground';
import { leadsBack, type Target, transfersOf } from '../maps/transfers';
import { plotSheet } from '../offers/lands/farms';
import { clearings } from '../offers/lands/trees';
import { errands } from '../offers/stories/errands';
import { firstErrands } from '../offers/stories/firstErrands';
import { missions } from '../offers/stories/missions';
import { rowsOf } from '../tables/build';
import { sheetOf } from '../tables/heroes/actors';
import { heroNames } from '../tables/heroes/roster';
import { places } from '../tables/places';
import { mistakesIn, numbersOf } from './lines';
import type { Problem } from './Problem';
import { hiddenOn, isCovered, thingAt } from './sight';

export type Maps = ReadonlyMap<number, MapRecord>;

const NORMAL = 1;
/** The next tile in each direction. */
const AHEAD: Readonly<Record<number, readonly [right: number, down: number]>> = {
  2: [0, 1],
  4: [-1, 0],
  6: [1, 0],
  8: [0, -1],
};

const sheets = new Set([
  ...heroNames.map((_, index) => sheetOf(index + 1)),
  ...numbersOf('_1').map((name) => `$${name}`),
  ...folkNames.map((name) => `$${name}`),
  ...Object.values(cities).map(citySheet),
  ...Object.keys(props),
  ...runners.map(runnerSheet),
  ...Object.keys(plots).map(plotSheet),
]);
const pictures = new Set(['', '!Realm', ...Object.keys(landscapes).map((name) => `!${name}`)]);

interface Arrival extends Target {
  /** Map and event, or screen, that sends the player there. */
  from: string;
}

const commandsOf = ({ pages }: EventRecord): EventCommand[] => pages.flatMap(({ list }) => list);

const matters = ({ code }: EventCommand) => code !== 0 && code !== Code.COMMENT;

const nameOf = ({ id, name, x, y }: EventRecord) => `event ${id} "${name}" at ${x}, ${y}`;

function arrivals(maps: Maps, tables: Tables): Arrival[] {
  return [
    // The page on which a teacher passes on experience sends the player there.
    { map: mapIds.quietRoom, x: 8, y: 6, from: 'the quiet room' },
    ...tables.$anNiuZuoBiao.flatMap((row, index) =>
      row ? [{ map: row.mapId, x: row.x, y: row.y, from: `$anNiuZuoBiao, row ${index}` }] : [],
    ),
    ...[...maps].flatMap(([id, { events }]) =>
      events.flatMap((event) =>
        event ? transfersOf(event).map((to) => ({ ...to, from: `map ${id}, ${nameOf(event)}` })) : [],
      ),
    ),
  ];
}

type Report = (table: string, text: string) => void;

export function checkMaps(maps: Maps, tables: Tables): Problem[] {
  const problems: Problem[] = [];
  const report: Report = (table, text) => problems.push({ table, text });
  const { startMapId } = tables.$dataSystem;
  if (!maps.has(startMapId)) report('$dataSystem', `begins on map ${startMapId}, which does not exist`);
  const comings = arrivals(maps, tables);
  for (const { map, from } of comings) if (!maps.has(map)) report(from, `leads to map ${map}, which does not exist`);
  for (const [id, map] of maps) {
    const arrivalsHere = comings.filter((coming) => coming.map === id);
    const name = `map ${id} ${map.displayName}`.trim();
    const signs = places.find((place) => place.id === id)?.name ?? map.displayName;
    if (signs !== map.displayName) report(name, `is called ${signs} in places.ts`);
    checkMap(name, map, arrivalsHere, tables, report);
  }
  checkClearings(maps, comings, tables, report);
  checkDetours(maps, comings, tables, report);
  checkLinks(maps, tables, report);
  checkMeetings(maps, report);
  for (const { name, list } of rowsOf(tables.$dataCommonEvents))
    for (const text of mistakesIn(list)) report(`common event "${name}"`, text);
  return problems;
}

function checkMap(name: string, map: MapRecord, arrivals: readonly Arrival[], tables: Tables, report: Report): void {
  const tileset = tables.$dataTilesets[map.tilesetId];
  if (!tileset) return report(name, `there are no tiles ${map.tilesetId}`);
  if (!pictures.has(map.parallaxName)) report(name, `there is no picture ${map.parallaxName}`);
  const ground = new Ground(map, tileset.flags);
  const events = map.events.filter((event) => !!event);
  const ways = events.filter(({ pages }) =>
    pages.some(({ trigger, priorityType }) => trigger === Trigger.PLAYER_TOUCH && priorityType !== NORMAL),
  );
  for (const { x, y, faces = 0, from } of arrivals) {
    if (!ground.isFree(x, y)) report(from, `ends at ${x}, ${y} of ${name}, where nobody can stand`);
    if (ways.some((way) => way.x === x && way.y === y)) report(from, `ends at ${x}, ${y} of ${name}, on another way`);
    if ([y, y - 1].every((row) => isCovered(map, tileset.flags, { x, y: row })))
      report(from, `ends at ${x}, ${y} of ${name}, where nobody sees the player`);
    const [right, down] = AHEAD[faces] ?? [0, 0];
    if (ways.some((way) => way.x === x + right && way.y === y + down))
      report(from, `ends at ${x}, ${y} of ${name}, where one more step leads away again`);
  }
  const reached = ground.reach(arrivals.map(({ x, y }) => [x, y]));
  const inside = ground.reach(
    arrivals.map(({ x, y }) => [x, y]),
    ways.map(({ x, y }) => [x, y]),
  );
  if (!map.parallaxName && ways.some(({ x, y }) => ground.isBesideRim(x, y))) {
    const [leak] = ground.rim().filter(([x, y]) => inside(x, y));
    if (leak) report(name, `one walks round the way out, to ${leak} at the rim, where nothing happens`);
  }
  for (const { event, text } of hiddenOn(map, tileset, inside)) report(`${name}, ${nameOf(event)}`, text);
  for (const event of events)
    for (const text of mistakesOf(event, ground, reached, thingAt(map, tileset, event)))
      report(`${name}, ${nameOf(event)}`, text);
}

/** Finds the mistakes of one event: its place, its picture and its texts. */
function* mistakesOf(
  event: EventRecord,
  ground: Ground,
  reached: ReturnType<Ground['reach']>,
  thing: string,
): Generator<string> {
  const { x, y, pages } = event;
  const isPicture = pages.some(({ image, through }) => image.characterName && !through);
  if (isPicture && ground.isSolid(x, y)) yield `stands inside ${thing}`;
  if (!ground.has(x, y)) yield 'stands outside the map';
  for (const { image } of pages)
    if (image.characterName && !sheets.has(image.characterName)) yield `has no sheet ${image.characterName}`;
  const isMet = ({ priorityType }: Page) => reached(x, y) || (priorityType === NORMAL && ground.canMeet(reached, x, y));
  const meetings = pages.filter(({ list, trigger }) => MEETINGS.includes(trigger) && list.some(matters));
  if (!meetings.every(isMet)) yield 'can be reached by nobody';
  yield* mistakesIn(commandsOf(event));
}

/** Checks that players can reach all places for trees in the wild. */
function checkClearings(maps: Maps, comings: readonly Arrival[], tables: Tables, report: Report): void {
  for (const [id, x, y] of clearings) {
    const map = maps.get(id);
    const tileset = map && tables.$dataTilesets[map.tilesetId];
    const starts = comings.flatMap((coming) => (coming.map === id ? [[coming.x, coming.y] as const] : []));
    const isReached = tileset && new Ground(map, tileset.flags).reach(starts)(x, y);
    if (!isReached) report(`tree on map ${id}`, `nobody gets to ${x}, ${y}`);
  }
}

/** Checks that players can cross the country without entering a town that stands in their way. */
function checkDetours(maps: Maps, comings: readonly Arrival[], tables: Tables, report: Report): void {
  const country = maps.get(mapIds.country)!;
  const towns = country.events.flatMap((event) => (event && transfersOf(event).length ? [event] : []));
  const [first, ...others] = comings.filter(({ map }) => map === mapIds.country);
  const ground = new Ground(country, tables.$dataTilesets[country.tilesetId]!.flags);
  const isReached = ground.reach(
    [[first!.x, first!.y]],
    towns.map(({ x, y }) => [x, y]),
  );
  const cutOff = others.find(({ x, y }) => !isReached(x, y));
  if (cutOff)
    report(cutOff.from, `comes out where only towns lead on, at ${cutOff.x}, ${cutOff.y} of ${country.displayName}`);
}

/** Checks that somebody stands where missions and errands send the player. */
function checkMeetings(maps: Maps, report: Report): void {
  const somebody = (map: number, is: (event: EventRecord) => boolean) =>
    maps.get(map)?.events.some((event) => event && is(event));
  for (const { map, eventName } of errands.targets) {
    if (!somebody(map, ({ name }) => name === eventName)) report(`errands to map ${map}`, `no ${eventName} is there`);
  }
  for (const { type, data } of [...missions, ...firstErrands]) {
    for (const { id, name, Location } of data.stage) {
      if (!Location) continue;
      const [map, x, y] = Location;
      const isMet = somebody(map, (event) => event.x === x && event.y === y);
      if (!isMet) report(`mission "${data.name}", step "${name}"`, `nobody waits on map ${map} at ${x}, ${y}`);
      const mark = `<Mission:${type}-${data.missionid}-${id}>`;
      const isAwaited = somebody(map, (event) => commandsOf(event).some(({ parameters }) => parameters[0] === mark));
      if (!isAwaited) report(`mission "${data.name}", step "${name}"`, `nobody on map ${map} bears its mark`);
    }
  }
}

/** Checks that the passages between the maps are where the tables say. The game finds its way by these tables. */
function checkLinks(maps: Maps, { $mapConfig }: Tables, report: Report): void {
  $mapConfig.forEach((row, index) => {
    if (!row) return;
    const [from, to] = row.key.split('_').map(Number) as [number, number];
    const { x0, y0 } = row.value;
    const passage = maps
      .get(from)
      ?.events.some(
        (event) =>
          event &&
          event.x === x0 &&
          event.y === y0 &&
          (leadsBack(event) || transfersOf(event).some(({ map }) => map === to)),
      );
    if (!passage) report(`$mapConfig, row ${index}`, `no way leads from map ${from}, ${x0}, ${y0} to map ${to}`);
  });
  // The mission book can be opened on any map, so a way must lead from each of them into the country.
  const linked = new Set<number>([mapIds.country]);
  for (const from of linked) {
    for (const row of $mapConfig) if (row?.key.endsWith(`_${from}`)) linked.add(Number.parseInt(row.key, 10));
  }
  for (const [id, { displayName }] of maps) {
    if (displayName && !linked.has(id))
      report('$mapConfig', `no way leads from map ${id} ${displayName} into the country`);
  }
}
