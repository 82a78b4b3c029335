/**
 * JSON that keeps classes and shared objects: "@" names an object's class, "@c" numbers an object that is met again,
 * and stands alone under "@r" wherever that happens. A numbered list lies in its object under "@a".
 */
import type { AnyClass } from './registry';

type Plain = Record<string, unknown>;

const CLASS = '@';
const ID = '@c';
const REFERENCE = '@r';
const LIST = '@a';

const classes = new Map<string, AnyClass>();

/** Lets objects of a class come back from their text as what they were. */
export function publishClass(published: AnyClass): void {
  classes.set(published.name, published);
}

const isObject = (value: unknown): value is Plain | unknown[] => typeof value === 'object' && value !== null;

export class JsonEx {
  static readonly maxDepth = 100;

  static stringify(value: unknown): string {
    const seen = new Map<object, number>();
    const count = (item: unknown, depth: number) => {
      if (!isObject(item)) return;
      if (depth > JsonEx.maxDepth) throw new Error('Object too deep');
      const times = (seen.get(item) ?? 0) + 1;
      seen.set(item, times);
      if (times === 1) for (const member of Object.values(item)) count(member, depth + 1);
    };
    count(value, 0);
    const ids = new Map<object, number>();
    const encode = (item: unknown): unknown => {
      if (!isObject(item)) return item;
      const known = ids.get(item);
      if (known) return { [REFERENCE]: known };
      const shared = seen.get(item)! > 1;
      if (shared) ids.set(item, ids.size + 1);
      const id = shared ? { [ID]: ids.get(item) } : {};
      if (Array.isArray(item)) return shared ? { ...id, [LIST]: item.map(encode) } : item.map(encode);
      const { name } = item.constructor ?? Object;
      const encoded: Plain = { ...(name && name !== 'Object' && { [CLASS]: name }), ...id };
      for (const [key, member] of Object.entries(item)) encoded[key] = encode(member);
      return encoded;
    };
    return JSON.stringify(encode(value));
  }

  /** Plain JSON comes back as a plain reader would give it. */
  static parse<T = unknown>(text: string): T {
    const registry = new Map<unknown, unknown>();
    const links: { holder: Plain; key: string; id: unknown }[] = [];
    const decode = (item: unknown): unknown => {
      if (!isObject(item)) return item;
      const { [CLASS]: name, [ID]: id, [LIST]: list, ...rest } = item as Plain;
      const decoded = Array.isArray(item) ? item : Array.isArray(list) ? list : item;
      if (id !== undefined) registry.set(id, decoded);
      if (!Array.isArray(item)) {
        delete (item as Plain)[CLASS];
        delete (item as Plain)[ID];
        const known = classes.get(String(name));
        if (known && decoded === item) Object.setPrototypeOf(item, known.prototype);
      }
      const members = decoded as Plain;
      for (const key of Object.keys(decoded === item && !Array.isArray(item) ? rest : decoded)) {
        if (key === '__proto__') continue;
        const member = members[key];
        if (isObject(member) && REFERENCE in member) links.push({ holder: members, key, id: (member as Plain)[REFERENCE] });
        else members[key] = decode(member);
      }
      return decoded;
    };
    const decoded = decode(JSON.parse(text));
    for (const { holder, key, id } of links) holder[key] = registry.get(id);
    return decoded as T;
  }

  /** A copy in which shared objects stay shared and published classes stay what they are. */
  static makeDeepCopy<T>(value: T): T {
    return JsonEx.parse<T>(JsonEx.stringify(value));
  }
}
