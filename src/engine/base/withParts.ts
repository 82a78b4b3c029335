/**
 * Builds a large class from parts: objects whose methods run on instances of the finished class.
 *
 *     export class Game_Party extends withParts(Game_Unit, PartyGoods, PartyGear) { ... }
 *     export const PartyGear = { gainItem(item: Thing) { ... } } satisfies ThisType<Game_Party>;
 *
 * The methods lie on a prototype between `base` and the class, so that the class can override them and call `super`.
 */

// biome-ignore lint/suspicious/noExplicitAny: the arguments of a class's constructor can only be matched this way
type AnyClass = abstract new (...args: any[]) => object;

type Merged<Parts extends readonly object[]> = Parts extends readonly [
  infer First,
  ...infer Rest extends readonly object[],
]
  ? First & Merged<Rest>
  : unknown;

/** Names that a part shares with the base class or with a later part. */
type Clash<Known, Parts extends readonly object[]> = Parts extends readonly [
  infer First,
  ...infer Rest extends readonly object[],
]
  ? (keyof First & keyof Known) | Clash<Known & First, Rest>
  : never;

type Given<Base extends AnyClass, Parts extends readonly object[]> = [Clash<InstanceType<Base>, Parts>] extends [never]
  ? Parts
  : { broughtTwice: Clash<InstanceType<Base>, Parts> }[];

type Built<Base extends AnyClass, Parts extends readonly object[]> = abstract new (
  ...args: ConstructorParameters<Base>
) => InstanceType<Base> & Merged<Parts>;

export function withParts<Base extends AnyClass, Parts extends readonly object[]>(
  base: Base,
  ...parts: Given<Base, Parts> & Parts
): Built<Base, Parts> {
  abstract class Whole extends base {}
  for (const part of parts as readonly object[]) {
    for (const [name, operation] of Object.entries(Object.getOwnPropertyDescriptors(part))) {
      Object.defineProperty(Whole.prototype, name, { ...operation, enumerable: false });
    }
  }
  return Whole as unknown as Built<Base, Parts>;
}
