/** All recipes: every folder beside this file that has an index brings its own. */
import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Recipe } from './Recipe';

/** Makes what no other family knows. */
const LAST_RESORT = 'fallback';

export interface Family {
  /** The module whose sources decide whether its files are out of date. */
  module: string;
  recipes: readonly Recipe[];
}

export async function loadFamilies(): Promise<Family[]> {
  const here = fileURLToPath(new URL('./', import.meta.url));
  const modules = readdirSync(here)
    .sort((a, b) => Number(a === LAST_RESORT) - Number(b === LAST_RESORT) || a.localeCompare(b))
    .map((folder) => `${here}${folder}/index.ts`)
    .filter((module) => existsSync(module));
  return Promise.all(
    modules.map(async (module) => {
      const { recipes } = (await import(module)) as { recipes: readonly Recipe[] };
      return { module, recipes };
    }),
  );
}

export function recipeFor(families: readonly Family[], address: string): Recipe | undefined {
  for (const { recipes } of families) {
    const known = recipes.find(({ matches }) => matches.test(address));
    if (known) return known;
  }
  return undefined;
}
