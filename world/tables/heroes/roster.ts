/** Ids of the heroes, by name. */
import { people } from './people';

export const heroNames: readonly string[] = Object.keys(people);

export function heroId(name: string): number {
  const id = heroNames.indexOf(name) + 1;
  if (!id) throw new Error(`There is no hero named ${name}`);
  return id;
}

/** Ids of several heroes, in the order of the names. */
export const heroIds = <const Names extends readonly string[]>(...names: Names) =>
  names.map(heroId) as { [Place in keyof Names]: number };
