/**
 * Whole numbers that can't be found by searching the memory. Each number is stored under a random key, which changes
 * with every write. The keys are independent of the random numbers of battles, so writing a number never changes the
 * course of a battle.
 */
export class MaskedNumbers {
  private readonly hidden: Int32Array;
  private readonly keys: Int32Array;

  constructor(count: number) {
    this.hidden = new Int32Array(count);
    this.keys = new Int32Array(count);
  }

  get(index: number): number {
    return this.hidden[index]! ^ this.keys[index]!;
  }
  /** Stores a number as a 32-bit integer: fractions are cut off, and larger numbers overflow. */
  set(index: number, value: number): void {
    const key = (Math.random() * 0x7fffffff) | 0;
    this.keys[index] = key;
    this.hidden[index] = (value | 0) ^ key;
  }
}

/**
 * Names of the getter and setter for each number, in the order of the numbers. While the field `unless` is set, the
 * getter returns 0.
 */
type Names = readonly (readonly [getter: string, setter: string, unless?: string])[];

type Accessors<Given extends Names> = { [Pair in Given[number] as Pair[0]]: () => number } & {
  /** Sets the number to `iSet` if that is at least 0, otherwise to the current value plus `iAdd`. */
  [Pair in Given[number] as Pair[1]]: (iSet?: number, iAdd?: number) => void;
};

interface Owner {
  readonly masked: MaskedNumbers;
}

/**
 * Creates the getters and setters for a class's `masked` numbers. Numbers that are set directly are limited to
 * `maximum`.
 */
export function maskedAccessors<const Given extends Names>(names: Given, maximum = Number.POSITIVE_INFINITY) {
  const part: Record<string, unknown> = {};
  names.forEach(([getter, setter, unless], index) => {
    part[getter] = unless
      ? function (this: Owner & Record<string, number>) {
          return this[unless] ? 0 : this.masked.get(index);
        }
      : function (this: Owner) {
          return this.masked.get(index);
        };
    part[setter] = function (this: Owner & Record<string, () => number>, iSet = -1, iAdd = 0) {
      this.masked.set(index, iSet >= 0 ? Math.min(iSet, maximum) : this[getter]!() + iAdd);
    };
  });
  return part as Accessors<Given>;
}
