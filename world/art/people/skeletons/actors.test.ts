import { expect, it } from 'vitest';
import type { SkeletonFile } from '../../../../src/engine/skeleton/format';
import { actorRecipe } from './actors';

/** Animations that battles and maps play. Their full names begin with the letter of the side. */
const MOTIONS = ['stand', 'walk', 'attack', 'defense', 'hit', 'die', 'active'];

it.each(['F', 'B', 'L'])('a fighter knows all motions from side %s', async (side) => {
  const bytes = await actorRecipe.make(`GameResource/spine/1005/1005_${side}.json`);
  const { animations, pictures } = JSON.parse(new TextDecoder().decode(bytes)) as SkeletonFile;
  expect(Object.keys(animations).sort()).toEqual(MOTIONS.map((motion) => `${side}_${motion}`).sort());
  const shown = Object.values(animations).flatMap(({ tracks }) =>
    tracks.figure!.picture!.map(([, picture]) => picture),
  );
  expect(shown.filter((picture) => !(picture in pictures))).toEqual([]);
});
