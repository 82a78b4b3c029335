import { afterEach, expect, it, vi } from 'vitest';
import { stageSize } from '../engine/display/stageSize';
import { Texture, TextureSource } from '../engine/display/Texture';
import { host } from '../engine/host/host';
import { loader } from '../engine/loader/loader';
import { ThingCell } from './ThingCell';

const { innerHeight } = host;
afterEach(() => {
  host.innerHeight = innerHeight;
});

it('name and price of an item are readable on a phone, even in a small frame', () => {
  host.innerHeight = 390;
  const wood = { itemID: 1, type: 'item', name: '木材', image: '', quality: 1, fragmentImage: '' };
  const { words, count } = new ThingCell({ size: 104 }).show(wood, { count: '300/200' });
  const heights = [words, count].map((text) => (text.style().size * host.innerHeight) / stageSize.height);
  expect(Math.min(...heights)).toBeGreaterThan(9);
});

it('the picture of another item goes at once, however long the next one takes', () => {
  const texture = new Texture(new TextureSource(null, 8, 8));
  const slow = vi.spyOn(loader, 'withImage').mockImplementation((address, use) => {
    if (address !== 'slow.png') use(address ? texture : null);
  });
  const item = { itemID: 1, type: 'item', name: '', quality: 1, fragmentImage: '' };
  const cell = new ThingCell().show({ ...item, image: 'known.png' });
  expect(cell.picture.texture).toBe(texture);
  expect(cell.show({ ...item, image: 'slow.png' }).picture.texture).toBeNull();
  slow.mockRestore();
});
