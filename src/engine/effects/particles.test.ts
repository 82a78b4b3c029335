import { expect, it } from 'vitest';
import { stage } from '../display/stage';
import { advance, finishLoading, serveFiles } from '../testing';
import { particles } from './particles';

it('shows an effect for its time with a constant number of particles, and removes everything afterwards', async () => {
  serveFiles({ 'GlobalRes/particles/rain/rain.lh': { rate: 10, life: [500, 500] } });
  const before = stage.numChildren;
  particles.show('rain', 3000);
  particles.show('missing', 3000);
  await finishLoading();
  expect(stage.numChildren).toBe(before + 1);
  advance(2000);
  const effect = stage.getChildAt(before)!;
  expect(effect.numChildren).toBeGreaterThanOrEqual(4);
  expect(effect.numChildren).toBeLessThanOrEqual(6);
  advance(1100);
  expect([stage.numChildren, effect.numChildren]).toEqual([before, 0]);
});
