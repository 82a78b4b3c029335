import type { Canvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { TILE } from '../terrain/grain';
import { drawFloorBlock, floorArt } from './terrainArt';

/** The pixels of a line through a block, one tile long. */
function line(block: Canvas, x: number, y: number, across: boolean): Uint8ClampedArray {
  return block.getContext('2d').getImageData(x, y, across ? TILE : 1, across ? 1 : TILE).data;
}

/** Number of pixels that differ plainly. */
function differing(a: Uint8ClampedArray, b: Uint8ClampedArray): number {
  let count = 0;
  for (let at = 0; at < a.length; at += 4)
    if ([0, 1, 2, 3].some((channel) => Math.abs(a[at + channel]! - b[at + channel]!) > 40)) count += 1;
  return count;
}

test.each(['road', 'water', 'plaza', 'dirt', 'snow'] as const)(
  'tiles of %s fit whatever variant lies beside them',
  (name) => {
    const variants = [3, 8, 17].map((variant) => drawFloorBlock(floorArt[name], variant, 0, 1));
    // In the patch of two by two tiles, the border between its tiles lies one tile in from its edges.
    const [down, across] = [TILE, 2 * TILE];
    for (const left of variants)
      for (const right of variants) {
        expect(differing(line(left, down - 1, TILE, false), line(right, down, TILE, false))).toBeLessThan(8);
        // Rows of slabs meet at a joint, so what lies above and below may differ.
        if (name !== 'plaza')
          expect(differing(line(left, 0, across - 1, true), line(right, 0, across, true))).toBeLessThan(8);
      }
  },
);

test('the halves of an upright bank fit, though the water lies lower than the land', () => {
  const HALF = TILE / 2;
  for (const variant of [3, 8, 17]) {
    const block = drawFloorBlock(floorArt.water, variant, 0, 1);
    expect(differing(line(block, 0, 5 * HALF - 1, true), line(block, 0, 3 * HALF, true))).toBeLessThan(4);
  }
});
