/** Which sound stands behind a name. A name that nobody has thought of still gets a fitting one, always the same. */
import { chance } from '../chance';

/** The first pattern that is found in the name decides. */
export type Words<Name extends string> = readonly (readonly [words: RegExp, name: Name])[];

export function choose<Name extends string>(
  name: string,
  known: Record<Name, unknown>,
  words: Words<Name>,
  others: readonly Name[],
): Name {
  if (Object.hasOwn(known, name)) return name as Name;
  const found = words.find(([pattern]) => pattern.test(name));
  return found ? found[1] : others[Math.floor(chance(name, 'sound') * others.length)]!;
}
