import { expect, it } from 'vitest';
import { fitStage } from './stageSize';

it.each([
  [2560, 1080, 2560, 1080],
  [1024, 768, 1920, 1440],
  [1280, 720, 1920, 1080],
  [1000, 563, 1920, 1080.96],
])('a window of %i x %i gives a stage of %d x %d', (windowWidth, windowHeight, width, height) => {
  expect(fitStage({ width: 1920, height: 1080 }, windowWidth, windowHeight)).toEqual({ width, height });
});
