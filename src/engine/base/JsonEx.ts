/**
 * JSON that preserves classes and shared references. "@" holds an object's class name. An object that occurs more than
 * once has an id under "@c", and its other occurrences are written as { "@r": id }. A shared array is wrapped in an
 * object with its id, its elements under "@a".
 */
import type { AnyClass } from './registry';

type Members = Record<string, unknown>;
/**
 * A reference that is resolved after parsing: the member's name, the object that holds it, and the id that it refers
 * to.
 */
type Circular = readonly [key: string, holder: Members, id: unknown];

const CLASS = '@';
const ID = '@c';
const REFERENCE = '@r';
const LIST = '@a';

const published = new Map<unknown, AnyClass>();

/** Lets `parse` restore instances of this class. */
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

  /** Leaves `value` unchanged. */
  static stringify(value: unknown): string {
    const shared = sharedObjects(value);
    const ids = new Map<object, number>();
    const encode = (item: unknown): unknown => {
      if (!isObject(item)) return item;
      if (ids.has(item)) return { [REFERENCE]: ids.get(item) };
      const encoded: Members = {};
      if (shared.has(item)) {
        encoded[ID] = JsonEx._generateId();
        ids.set(item, encoded[ID] as number);
      }
      if (Array.isArray(item)) {
        const list = item.map(encode);
        return shared.has(item) ? { ...encoded, [LIST]: list } : list;
      }
      const name = Object.getPrototypeOf(item)?.constructor.name ?? 'Object';
      if (name !== 'Object') encoded[CLASS] = name;
      for (const [key, member] of Object.entries(item)) encoded[key] = encode(member);
      return encoded;
    };
    return JSON.stringify(encode(value));
  }

  /** Also reads plain JSON, like `JSON.parse`. */
  static parse<T = unknown>(text: string): T {
    const value = JSON.parse(text);
    if (!text.includes('"@')) return value;
    const registry = new Map<unknown, unknown>();
    const circulars: Circular[] = [];
    const contents = decode(value, registry, circulars);
    // Must run before the references are linked: it would never end on a circular structure.
    JsonEx._cleanMetadata(contents);
    JsonEx._linkCircularReference(circulars, registry);
    return contents as T;
  }

  /** Deep copy that preserves shared references and published classes. */
  static makeDeepCopy<T>(value: T): T {
    return value === undefined ? value : JsonEx.parse<T>(JsonEx.stringify(value));
  }

  /** Removes the class names and ids from an object and everything in it. */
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

/** Objects that occur more than once in `value`. */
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
