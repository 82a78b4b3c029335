/** Finds the sound for a name. An unknown name still gets a fitting sound, and always the same one. */
import { chance } from '../chance';

/** Patterns with their sounds. The first pattern that matches the name counts. */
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
