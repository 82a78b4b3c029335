/** Reads the fields of a request as its route declares them, and refuses missing fields and fields of another type. */
import type { Call, Kinds } from '../src/net/routes/call';
import { routes } from '../src/net/routes/index';
import { refuse } from './refuse';

type Reader = (value: unknown) => unknown;

/** Returned for a value that has the wrong type. */
const NOTHING = Symbol();

/** Clients send numbers also as texts. Everything else becomes NaN. */
export const toNumber = (value: unknown): number =>
  typeof value === 'number' || (typeof value === 'string' && value.trim()) ? Number(value) : Number.NaN;

const number: Reader = (value) => {
  const parsed = toNumber(value);
  return Number.isFinite(parsed) ? parsed : NOTHING;
};
const LONGEST_TEXT = 10_000;
const text: Reader = (value) =>
  (typeof value === 'string' && value.length <= LONGEST_TEXT) || typeof value === 'number' ? String(value) : NOTHING;
const bool: Reader = (value) => (typeof value === 'boolean' || value === 0 || value === 1 ? !!value : NOTHING);

const MOST_ENTRIES = 1000;

const list =
  (entry: Reader): Reader =>
  (value) => {
    if (!Array.isArray(value) || value.length > MOST_ENTRIES) return NOTHING;
    const entries = value.map(entry);
    return entries.includes(NOTHING) ? NOTHING : entries;
  };

/** Reads an object, and drops all members that are not named here. */
const record =
  (members: Record<string, Reader>, optional: Record<string, Reader> = {}): Reader =>
  (value) => {
    if (typeof value !== 'object' || value === null) return NOTHING;
    const source = value as Record<string, unknown>;
    const result: Record<string, unknown> = {};
    for (const [name, member] of Object.entries(members)) result[name] = member(source[name]);
    for (const [name, member] of Object.entries(optional))
      if (source[name] != null) result[name] = member(source[name]);
    return Object.values(result).includes(NOTHING) ? NOTHING : result;
  };

const grid: Reader = (value) => {
  const rows = list(list(number))(value);
  const isGrid = Array.isArray(rows) && rows.length === 3 && rows.every((row) => row.length === 3);
  return isGrid ? rows : NOTHING;
};

const result = record(
  { actorID: number, hp: number, mhp: number, mp: number, mmp: number },
  { addedExp: number, addExp: number, lv: number, exp: number },
);

const READERS: Record<keyof Kinds, Reader> = {
  number,
  text,
  phone: text,
  filled: text,
  level: number,
  bool,
  ids: list(number),
  texts: list(text),
  grid,
  any: (value) => value,
  results: list(result),
  slots: list(record({ mapID: number, eventID: number, actorID: number })),
  stages: list(record({ missionId: number, stageId: number, type: number })),
  portions: list(record({ itemID: number, number })),
  fittings: list(record({ actorID: number, changeIndex: number, wearEquipID: number, labelIndex: number, id: number })),
  document: (value) => (typeof value === 'string' ? value : NOTHING),
  save: (value) => (typeof value === 'object' && value !== null ? value : NOTHING),
};

type ReadFields = (body: Record<string, unknown>) => Record<string, unknown>;

function fieldsOf({ fields }: Pick<Call, 'fields'>): ReadFields {
  return (body) => {
    const result: Record<string, unknown> = { apiVersion: body['apiVersion'] };
    for (const { name, kind, own, isOptional } of fields) {
      const value = body[name];
      if (isOptional && value == null) continue;
      result[name] = READERS[own ? 'any' : kind](value);
      if (result[name] === NOTHING) refuse(`请求有误：${name}`);
    }
    return result;
  };
}

export const readers: ReadonlyMap<string, ReadFields> = new Map(routes.map((call) => [call.route, fieldsOf(call)]));

/** Routes that send saves, which may be long. All other requests are short. */
export const documentRoutes: ReadonlySet<string> = new Set(
  routes
    .filter(({ fields }) => fields.some(({ kind }) => kind === 'save' || kind === 'document'))
    .map(({ route }) => route),
);
