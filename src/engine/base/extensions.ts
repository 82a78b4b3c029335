/** Methods added to numbers, texts and arrays for the whole game. They are not enumerable. */
import { modulo } from './num';
import { random } from './random';

declare global {
  interface Number {
    /** Remainder that is never below 0: -1 mod 5 is 4. */
    mod(n: number): number;
    padZero(length: number): string;
    clamp(min: number, max: number): number;
  }
  interface String {
    /** Replaces %1, %2 ... by the arguments; a placeholder without an argument stays. */
    format(...values: unknown[]): string;
    padZero(length: number): string;
    contains(text: string): boolean;
  }
  interface Array<T> {
    /** Compares element by element, nested arrays included. */
    equals(list: readonly unknown[] | null | undefined): boolean;
    clone(): T[];
    contains(element: T): boolean;
  }
  interface Math {
    /** Random whole number from 0 to `max` - 1. */
    randomInt(max: number): number;
  }
}

function add(target: object, operations: object): void {
  for (const [name, value] of Object.entries(operations)) {
    Object.defineProperty(target, name, { value, writable: true, configurable: true, enumerable: false });
  }
}

add(Number.prototype, {
  mod(this: number, n: number) {
    return modulo(Number(this), n);
  },
  padZero(this: number, length: number) {
    return String(this).padZero(length);
  },
  clamp(this: number, min: number, max: number) {
    return Math.min(Math.max(Number(this), min), max);
  },
});

add(String.prototype, {
  format(this: string, ...values: unknown[]) {
    return this.replace(/%(\d+)/g, (placeholder, number) => String(values[Number(number) - 1] ?? placeholder));
  },
  padZero(this: string, length: number) {
    return this.padStart(length, '0');
  },
  contains(this: string, text: string) {
    return this.includes(text);
  },
});

add(Array.prototype, {
  equals(this: unknown[], list: readonly unknown[] | null | undefined): boolean {
    return (
      !!list &&
      list.length === this.length &&
      this.every((item, index) => {
        const other = list[index];
        return Array.isArray(item) && Array.isArray(other) ? item.equals(other) : item === other;
      })
    );
  },
  clone(this: unknown[]) {
    return this.slice();
  },
  contains(this: unknown[], element: unknown) {
    return this.indexOf(element) >= 0;
  },
});

add(Math, {
  randomInt(max: number) {
    return Math.floor(max * random());
  },
});

/** Chrome 109 lacks these two, and Windows 7 has no newer one. */
if (!('toSorted' in Array.prototype))
  add(Array.prototype, {
    toSorted<T>(this: readonly T[], compare?: (one: T, other: T) => number): T[] {
      return [...this].sort(compare);
    },
    toReversed<T>(this: readonly T[]): T[] {
      return [...this].reverse();
    },
  });
