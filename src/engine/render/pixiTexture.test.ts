import { inspect } from 'node:util';
import { expect, it, vi } from 'vitest';
import { freeIdleTextures, Texture } from '../display/Texture';

class Bitmap {
  width = 8;
  height = 8;
}

it('has PixiJS hold a picture only while somebody shows it, and also when it is shown again', async () => {
  vi.stubGlobal('navigator', { userAgent: '' });
  vi.stubGlobal('document', { createElement: () => ({}) });
  const { pixiTexture, sourceOf } = await import('./pixiTexture');
  const texture = new Texture(sourceOf(new Bitmap() as never));
  for (let time = 0; time < 2; time++) {
    texture.source.retain();
    const shown = pixiTexture(texture);
    expect(shown.source.resource).toBeInstanceOf(Bitmap);
    texture.source.release();
    freeIdleTextures();
    expect(inspect(shown, { depth: 9 })).not.toContain('Bitmap');
  }
});
