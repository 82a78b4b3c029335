/** Collects all recipes: each folder beside this file that has an index brings its own. */
import { existsSync, readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Recipe } from './Recipe';

/** Folder that draws everything for which no other folder has a recipe. */
export const LAST_RESORT = 'fallback';

export interface Family {
  /** Name of the folder. */
  name: string;
  /** Path of its index. The code behind it decides whether the folder's files are out of date. */
  module: string;
  recipes: readonly Recipe[];
}

/** Name and index of each folder, in the order in which they are asked for a recipe. */
export function familyFolders(): Pick<Family, 'name' | 'module'>[] {
  const here = fileURLToPath(new URL('./', import.meta.url));
  return readdirSync(here)
    .map((name) => ({ name, module: `${here}${name}/index.ts` }))
    .filter(({ module }) => existsSync(module))
    .sort((a, b) => Number(a.name === LAST_RESORT) - Number(b.name === LAST_RESORT) || a.name.localeCompare(b.name));
}

export const loadFamilies = (): Promise<Family[]> =>
  Promise.all(
    familyFolders().map(async (folder) => {
      const { href } = pathToFileURL(folder.module);
      const { recipes } = (await import(/* @vite-ignore */ href)) as Pick<Family, 'recipes'>;
      return { ...folder, recipes };
    }),
  );

export interface Match {
  recipe: Recipe;
  family: Family;
}

/** Finds the first recipe that matches an address. */
export function matchFor(families: readonly Family[], address: string): Match | undefined {
  for (const family of families) {
    const recipe = family.recipes.find(({ matches }) => matches.test(address));
    if (recipe) return { recipe, family };
  }
  return undefined;
}
