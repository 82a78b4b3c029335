import { expect, it } from 'vitest';
import { drawing } from '../canvas';
import type { Looks } from './looks/Looks';
import { paletteOf } from './looks/palette';
import { heroLooks } from './officers';
import { Brush } from './portraits/Brush';
import { PORTRAIT, paintPortrait } from './portraits/portrait';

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

it('cuts off no hat at the upper edge of a card, however the head is held', () => {
  const isCut = (looks: Looks) => {
    const row = drawing(PORTRAIT.width, 1, (pen) => paintPortrait(new Brush(pen, paletteOf(looks), false), looks), 1);
    return row.getContext('2d').getImageData(0, 0, PORTRAIT.width, 1).data.some(Boolean);
  };
  expect(heroLooks.filter(isCut).map(({ id }) => id)).toEqual([]);
});
