/**
 * JSON that keeps classes and shared objects: "@" names an object's class, "@c" numbers an object that is met again, and
 * that number stands alone under "@r" wherever it is. A numbered list lies in its object under "@a".
 */
import type { AnyClass } from './registry';

type Members = Record<string, unknown>;
/** A member that points to an object met before: its name, the object that holds it, and the other's number. */
type Circular = readonly [key: string, holder: Members, id: unknown];

const CLASS = '@';
const ID = '@c';
const REFERENCE = '@r';
const LIST = '@a';

const published = new Map<unknown, AnyClass>();

/** Lets objects of a class come back from their text as what they were. */
export function publishClass(type: AnyClass): void {
  published.set(type.name, type);
}

const isObject = (value: unknown): value is Members => typeof value === 'object' && value !== null;

export class JsonEx {
  static readonly maxDepth = 100;
  private static _id = 1;

  static _generateId(): number {
    return JsonEx._id++;
  }

  /** The value itself is left as it is. */
  static stringify(value: unknown): string {
    const shared = sharedObjects(value);
    const ids = new Map<object, number>();
    const encode = (item: unknown): unknown => {
      if (!isObject(item)) return item;
      if (ids.has(item)) return { [REFERENCE]: ids.get(item) };
      const marks: Members = {};
      if (shared.has(item)) {
        marks[ID] = JsonEx._generateId();
        ids.set(item, marks[ID] as number);
      }
      if (Array.isArray(item)) {
        const list = item.map(encode);
        return shared.has(item) ? { ...marks, [LIST]: list } : list;
      }
      const name = Object.getPrototypeOf(item)?.constructor.name ?? 'Object';
      if (name !== 'Object') marks[CLASS] = name;
      for (const [key, member] of Object.entries(item)) marks[key] = encode(member);
      return marks;
    };
    return JSON.stringify(encode(value));
  }

  /** Plain JSON comes back as a plain reader would give it. */
  static parse<T = unknown>(text: string): T {
    const value = JSON.parse(text);
    if (!text.includes('"@')) return value;
    const registry = new Map<unknown, unknown>();
    const circulars: Circular[] = [];
    const contents = decode(value, registry, circulars);
    // Before the objects are linked to one another: there must be no circles yet.
    JsonEx._cleanMetadata(contents);
    JsonEx._linkCircularReference(circulars, registry);
    return contents as T;
  }

  /** A copy in which shared objects stay shared and published classes stay what they are. */
  static makeDeepCopy<T>(value: T): T {
    return value === undefined ? value : JsonEx.parse<T>(JsonEx.stringify(value));
  }

  /** Takes the marks off an object and everything in it. */
  static _cleanMetadata(object: unknown): void {
    if (!isObject(object)) return;
    delete object[CLASS];
    delete object[ID];
    for (const member of Object.values(object)) JsonEx._cleanMetadata(member);
  }

  static _linkCircularReference(circulars: readonly Circular[], registry: ReadonlyMap<unknown, unknown>): void {
    for (const [key, holder, id] of circulars) holder[key] = registry.get(id);
  }
}

/** The objects that stand at more than one place of the value. */
function sharedObjects(value: unknown): Set<object> {
  const seen = new Set<object>();
  const shared = new Set<object>();
  const visit = (item: unknown, depth: number) => {
    if (!isObject(item)) return;
    if (seen.has(item)) {
      shared.add(item);
      return;
    }
    if (depth > JsonEx.maxDepth) throw new Error('Object too deep');
    seen.add(item);
    for (const member of Object.values(item)) visit(member, depth + 1);
  };
  visit(value, 0);
  return shared;
}

function decode(item: unknown, registry: Map<unknown, unknown>, circulars: Circular[]): unknown {
  if (!isObject(item)) return item;
  const content = Array.isArray(item[LIST]) ? (item[LIST] as unknown as Members) : item;
  if (item[ID] !== undefined) registry.set(item[ID], content);
  const type = published.get(item[CLASS]);
  if (type && content === item) Object.setPrototypeOf(content, type.prototype);
  for (const [key, member] of Object.entries(content)) {
    if (isObject(member) && REFERENCE in member) circulars.push([key, content, member[REFERENCE]]);
    else content[key] = decode(member, registry, circulars);
  }
  return content;
}
