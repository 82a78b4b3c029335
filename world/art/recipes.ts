/** All recipes: every folder beside this file that has an index brings its own. */
import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Recipe } from './Recipe';

/** Makes what no other folder knows. */
export const LAST_RESORT = 'fallback';

export interface Family {
  /** Name of the folder. */
  name: string;
  /** Its index: the module whose sources decide whether its files are out of date. */
  module: string;
  recipes: readonly Recipe[];
}

export async function loadFamilies(): Promise<Family[]> {
  const here = fileURLToPath(new URL('./', import.meta.url));
  const folders = readdirSync(here)
    .filter((name) => existsSync(`${here}${name}/index.ts`))
    .sort((a, b) => Number(a === LAST_RESORT) - Number(b === LAST_RESORT) || a.localeCompare(b));
  return Promise.all(
    folders.map(async (name) => {
      const module = `${here}${name}/index.ts`;
      const { recipes } = (await import(module)) as { recipes: readonly Recipe[] };
      return { name, module, recipes };
    }),
  );
}

export interface Match {
  recipe: Recipe;
  family: Family;
}

/** The first recipe that knows the address. */
export function matchFor(families: readonly Family[], address: string): Match | undefined {
  for (const family of families) {
    const recipe = family.recipes.find(({ matches }) => matches.test(address));
    if (recipe) return { recipe, family };
  }
  return undefined;
}
