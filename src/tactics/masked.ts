/**
 * Whole numbers that a look into the memory does not find: each lies under a key of its own, renewed at every write.
 * Their keys come from a chance of their own, so that no write shifts what a battle draws.
 */
export class MaskedNumbers {
  private readonly hidden: Int32Array;
  private readonly keys: Int32Array;

  constructor(count: number) {
    this.hidden = new Int32Array(count);
    this.keys = new Int32Array(count);
  }

  get(place: number): number {
    return this.hidden[place]! ^ this.keys[place]!;
  }
  /** Fractions are cut off, and what does not fit into 32 bits wraps round. */
  set(place: number, value: number): void {
    const key = (Math.random() * 0x7fffffff) | 0;
    this.keys[place] = key;
    this.hidden[place] = (value | 0) ^ key;
  }
}

/** How each number is read and written, in the order of their places; while the `unless` field is set, it reads as 0. */
type Names = readonly (readonly [getter: string, setter: string, unless?: string])[];

type Accessors<Given extends Names> = { [Pair in Given[number] as Pair[0]]: () => number } & {
  /** Sets a number of 0 or more; otherwise adds the second one to what the getter gives. */
  [Pair in Given[number] as Pair[1]]: (iSet?: number, iAdd?: number) => void;
};

interface Owner {
  readonly masked: MaskedNumbers;
}

/** The part of a class that reads and writes its `masked` numbers. A number set directly is held to `most`. */
export function maskedAccessors<const Given extends Names>(names: Given, most = Number.POSITIVE_INFINITY) {
  const part: Record<string, unknown> = {};
  names.forEach(([getter, setter, unless], place) => {
    part[getter] = unless
      ? function (this: Owner & Record<string, number>) {
          return this[unless] ? 0 : this.masked.get(place);
        }
      : function (this: Owner) {
          return this.masked.get(place);
        };
    part[setter] = function (this: Owner & Record<string, () => number>, iSet = -1, iAdd = 0) {
      this.masked.set(place, iSet >= 0 ? Math.min(iSet, most) : this[getter]!() + iAdd);
    };
  });
  return part as Accessors<Given>;
}
