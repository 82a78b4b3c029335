import { expect, it } from 'vitest';
import { Game_Picture } from './Game_Picture';

function shown(): Game_Picture {
  const picture = new Game_Picture();
  picture.show('map', 0, 0, 0, 100, 100, 255, 0);
  return picture;
}
const steps = <Value>(picture: Game_Picture, count: number, read: () => Value): Value[] =>
  Array.from({ length: count }, () => {
    picture.update();
    return read();
  });

it('moves in equal steps to the exact target; without a duration, only origin and blend mode change', () => {
  const picture = shown();
  picture.move(1, 100, 0, 100, 50, 255, 2, 4);
  expect(steps(picture, 5, () => [picture.x(), picture.scaleY()])).toEqual([
    [25, 87.5],
    [50, 75],
    [75, 62.5],
    [100, 50],
    [100, 50],
  ]);
  picture.move(0, 0, 0, 100, 100, 0, 1, 0);
  expect(steps(picture, 1, () => [picture.x(), picture.opacity(), picture.origin(), picture.blendMode()])).toEqual([
    [100, 255, 0, 1],
  ]);
});

it('changes its tint starting from the current one, and copies the new tone', () => {
  const picture = shown();
  const tone = [100, 0, -100, 0];
  picture.tint(tone, 2);
  picture.update();
  picture.tint([0, 0, 0, 0], 2);
  expect(steps(picture, 2, () => picture.tone()![0])).toEqual([25, 0]);
  picture.tint(tone, 0);
  tone[0] = 7;
  expect(picture.tone()).toEqual([100, 0, -100, 0]);
});

it('is reset when it is shown again', () => {
  const picture = shown();
  picture.move(0, 100, 0, 100, 100, 255, 0, 10);
  picture.tint([9, 9, 9, 9], 10);
  picture.rotate(3);
  expect(steps(picture, 2, () => picture.angle())).toEqual([1.5, 3]);
  picture.show('other', 0, 5, 5, 100, 100, 255, 0);
  picture.update();
  expect(picture.x()).toBe(5);
  expect(picture.tone()).toBeNull();
  expect(picture.angle()).toBe(0);
});
