import { expect, it } from 'vitest';
import type { Looks } from './looks/Looks';
import { heroLooks } from './officers';

/** Looks of a person as far as a small picture of the head shows them. */
function head({ headgear, cap, plume, metal, hair, skin, beard, loose, mark, camp }: Looks): string {
  const covered = { helmet: [plume, metal], brim: [plume, metal], crested: [metal] }[headgear as string] ?? [cap];
  return [headgear, ...covered, hair, skin, beard, loose, mark, camp].join();
}

it('gives every officer a head of his own', () => {
  const heads = heroLooks.map(head);
  const doubles = heroLooks.filter((looks, index) => heads.indexOf(head(looks)) !== index);
  expect(doubles.map(({ id }) => id)).toEqual([]);
});
