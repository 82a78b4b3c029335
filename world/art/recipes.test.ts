import { expect, it } from 'vitest';
import { LAST_RESORT, loadFamilies, matchFor } from './recipes';

it('every file that is listed has a recipe of its own', async () => {
  const families = await loadFamilies();
  const listed = families.flatMap(({ recipes }) => recipes.flatMap((recipe) => recipe.addresses()));
  const owners = listed.map((address) => [address, matchFor(families, address)?.family.name] as const);
  expect(owners.filter(([, family]) => !family || family === LAST_RESORT)).toEqual([]);
});
