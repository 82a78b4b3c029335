import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { toJpeg, toPng } from './encode';

function sample() {
  const canvas = createCanvas(120, 40);
  const pen = canvas.getContext('2d');
  for (let x = 0; x < 100; x++) {
    pen.fillStyle = `hsl(${x * 3.6}, 60%, ${30 + (x % 40)}%)`;
    pen.fillRect(x, 0, 1, 30);
  }
  pen.fillStyle = 'rgba(200, 30, 30, 0.5)';
  pen.fillRect(0, 30, 100, 10);
  return canvas;
}

test('a picture keeps its colours and holes in a palette', async () => {
  const canvas = sample();
  const image = await loadImage(Buffer.from(toPng(canvas, 2)));
  const copy = createCanvas(image.width, image.height);
  copy.getContext('2d').drawImage(image, 0, 0);
  const pixel = (from: typeof canvas, x: number, y: number) => [...from.getContext('2d').getImageData(x, y, 1, 1).data];
  for (const [x, y] of [
    [3, 5],
    [50, 12],
    [97, 29],
    [20, 35],
    [110, 10],
  ] as const)
    for (const [channel, value] of pixel(copy, x, y).entries())
      expect(Math.abs(value - pixel(canvas, x, y)[channel]!)).toBeLessThanOrEqual(6);
});

test('finer pictures tell their scale at their beginning', async () => {
  for (const file of [toPng(sample(), 1.5), toJpeg(sample(), 1.5)]) {
    expect(Buffer.from(file).subarray(0, 80).toString('latin1')).toMatch(/Scale.1\.5;/s);
    expect((await loadImage(Buffer.from(file))).width).toBe(120);
  }
});
