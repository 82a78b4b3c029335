import { afterEach, expect, it } from 'vitest';
import { stageSize } from '../engine/display/stageSize';
import { host } from '../engine/host/host';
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
