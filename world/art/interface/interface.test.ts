import { loadImage } from '@napi-rs/canvas';
import { expect, it } from 'vitest';
import type { AtlasFile } from '../../../src/engine/loader/atlas';
import { parts, STATE_GAP } from '../../../src/engine/theme/parts';
import { recipes } from './index';

it('the atlas holds every part at its size, none over another', async () => {
  const { make } = recipes.find(({ matches }) => matches.test('theme/parts.atlas'))!;
  const { frames, scale = 1 }: AtlasFile = JSON.parse(new TextDecoder().decode(await make('theme/parts.atlas')));
  const picture = await loadImage(Buffer.from(await make('theme/parts.png')));
  for (const [name, { size, states = 1 }] of Object.entries(parts)) {
    const [, , width, height] = frames[`${name}.png`]!;
    expect([name, width / scale, height / scale]).toEqual([name, size[0], (size[1] + STATE_GAP) * states - STATE_GAP]);
  }
  const boxes = Object.values(frames);
  const clash = boxes.filter(
    ([x, y, width, height], index) =>
      x + width > picture.width ||
      y + height > picture.height ||
      boxes.some(([a, b, w, h], other) => other > index && x < a + w && a < x + width && y < b + h && b < y + height),
  );
  expect(clash).toEqual([]);
});
