/** Checks that everybody who speaks stands on the map at that moment of the story. */
import { Trigger } from '../../src/map/triggers';
import { Code } from '../../src/state/commandCodes';
import type { EventCommand, EventRecord, MapRecord, Page } from '../../src/state/rows';
import { PROGRESS } from '../maps/events/missionSteps';
import type { Maps } from './maps';
import type { Problem } from './Problem';

const BY_VARIABLE = 1;
const NAMED = /^(.+):$/;

/** Values of game variables, as far as the event itself tells them. */
type Moment = ReadonlyMap<number, number>;

interface Speech {
  who: string;
  when: Moment;
}

/** First moment at which a page counts. Its texts are checked for that moment. */
const momentOf = ({ conditions: { variableValid, variableId, variableValue } }: Page): Moment =>
  new Map(variableValid ? [[variableId, variableValue]] : []);

function speeches(page: Page): Speech[] {
  const result: Speech[] = [];
  const moments: Moment[] = [momentOf(page)];
  const { list } = page;
  list.forEach(({ code, indent, parameters }: EventCommand, index) => {
    const [type, id, , value, comparison] = parameters as [unknown, number, number, number, number];
    moments.length = indent + 1;
    const moment = moments[indent] ?? moments[indent - 1] ?? new Map();
    moments[indent] = moment;
    if (code === Code.IF && type === BY_VARIABLE && !comparison)
      moments[indent + 1] = new Map([...moment, [id, value]]);
    else if (code === Code.IF || code === Code.ELSE) moments[indent + 1] = moment;
    // A scene sets a variable to make its guests appear. A change of the story's step comes after the last text, so it
    // is left out.
    else if (code === Code.SET_VARIABLE && type !== PROGRESS && !parameters[2])
      moments[indent] = new Map([...moment, [id, Number(parameters[4])]]);
    const next = list[index + 1];
    if (code !== Code.TEXT || !type || next?.code !== Code.TEXT_LINE) return;
    const [, who] = NAMED.exec(String(next.parameters[0])) ?? [];
    if (who) result.push({ who, when: moment });
  });
  return result;
}

const isAt = ({ conditions: c }: Page, moment: Moment) =>
  !c.selfSwitchValid && !c.switch1Valid && (!c.variableValid || (moment.get(c.variableId) ?? 0) >= c.variableValue);

/** Page of an event at a moment, if nothing else has happened to the event. */
export const pageAt = ({ pages }: EventRecord, moment: Moment): Page | undefined =>
  pages.findLast((page) => isAt(page, moment));
const isSeen = (event: EventRecord, moment: Moment) => !!pageAt(event, moment)?.image.characterName;

/** True for an event that starts by itself when the player comes to the map. */
const isOnArrival = ({ pages }: EventRecord) => pages.some(({ trigger }) => trigger === Trigger.BY_ITSELF);
/** Distance from the middle of the screen to its sides and to its top, in tiles. */
const ACROSS = 9;
const ALONG = 5;

const isInView = (speaker: EventRecord, event: EventRecord) =>
  isOnArrival(event) || (Math.abs(speaker.x - event.x) <= ACROSS && Math.abs(speaker.y - event.y) <= ALONG);

const MOST_STEPS = 40;
/** All moments that are possible. If the step of the story isn't known, it may be any step. */
export const momentsOf = (when: Moment): Moment[] =>
  when.has(PROGRESS) ? [when] : Array.from({ length: MOST_STEPS }, (_, step) => new Map([...when, [PROGRESS, step]]));

function absentFrom({ events }: MapRecord): string[] {
  const people = events.filter((event) => !!event);
  const isHere = ({ who, when }: Speech, event: EventRecord) =>
    people.some(
      (candidate) =>
        candidate.name === who &&
        isInView(candidate, event) &&
        momentsOf(when).some((moment) => isSeen(candidate, moment)),
    );
  return people.flatMap((event) =>
    event.pages
      .flatMap((page) => speeches(page).filter(({ who }) => who !== event.name || !page.image.characterName))
      .filter((speech) => !isHere(speech, event))
      .map(({ who }) => `event ${event.id} "${event.name}": ${who} speaks, but is not there`),
  );
}

export const checkSpeakers = (maps: Maps): Problem[] =>
  [...maps].flatMap(([id, map]) =>
    [...new Set(absentFrom(map))].map((text) => ({ table: `map ${id} ${map.displayName}`, text })),
  );
