/**
 * Builds a class of many operations from parts: records of operations whose `this` is the finished object.
 *
 *     export class Game_Party extends withParts(Game_Unit, PartyGoods, PartyGear) { ... }
 *     export const PartyGear = { gainItem(item: Thing) { ... } } satisfies ThisType<Game_Party>;
 *
 * The operations lie on a prototype between the kind and the class, so that the class can override them and call `super`.
 */

// biome-ignore lint/suspicious/noExplicitAny: the arguments of a class's constructor can only be matched this way
type AnyClass = abstract new (...given: any[]) => object;

type Merged<Parts extends readonly object[]> = Parts extends readonly [
  infer First,
  ...infer Rest extends readonly object[],
]
  ? First & Merged<Rest>
  : unknown;

/** Names that a part shares with the kind or with a part after it. */
type Clash<Known, Parts extends readonly object[]> = Parts extends readonly [
  infer First,
  ...infer Rest extends readonly object[],
]
  ? (keyof First & keyof Known) | Clash<Known & First, Rest>
  : never;

type Given<Kind extends AnyClass, Parts extends readonly object[]> = [Clash<InstanceType<Kind>, Parts>] extends [never]
  ? Parts
  : { broughtTwice: Clash<InstanceType<Kind>, Parts> }[];

type Built<Kind extends AnyClass, Parts extends readonly object[]> = abstract new (
  ...given: ConstructorParameters<Kind>
) => InstanceType<Kind> & Merged<Parts>;

export function withParts<Kind extends AnyClass, Parts extends readonly object[]>(
  kind: Kind,
  ...parts: Given<Kind, Parts> & Parts
): Built<Kind, Parts> {
  abstract class Whole extends kind {}
  for (const part of parts as readonly object[]) {
    for (const [name, operation] of Object.entries(Object.getOwnPropertyDescriptors(part))) {
      Object.defineProperty(Whole.prototype, name, { ...operation, enumerable: false });
    }
  }
  return Whole as unknown as Built<Kind, Parts>;
}
