import type { Renderer } from 'pixi.js';
import { expect, it } from 'vitest';
import { patchCanvasRenderer } from './plainCanvas';

type Rectangle = [x: number, y: number, width: number, height: number];

it('aligns the parts of a stretched picture to whole pixels, but no other pictures', () => {
  const drawn: Rectangle[] = [];
  const pen = Object.create({
    setTransform() {},
    drawImage: (_: unknown, ...at: number[]) => drawn.push(at.slice(4) as Rectangle),
  });
  const scale = 390 / 1080;
  const parts: Rectangle[] = [
    [0, 0, 20, 60],
    [20, 0, 300, 60],
    [320, 0, 20, 60],
  ];
  const drawParts = () => {
    pen.setTransform(scale, 0, 0, scale, 10.3, 7.8);
    for (const part of parts) pen.drawImage(null, 0, 0, 20, 60, ...part);
  };
  const canvasContext = { activeContext: pen, rootContext: pen, blendModes: {} };
  const renderPipes = { graphics: {}, nineSliceSprite: { execute: drawParts } };
  const renderTarget = { adaptor: { startRenderPass() {} } };
  const filter = { push() {}, pop() {} };
  patchCanvasRenderer({ canvasContext, renderPipes, renderTarget, filter } as unknown as Renderer);
  renderTarget.adaptor.startRenderPass();

  renderPipes.nineSliceSprite.execute();
  const edges = drawn.map(([x, , width]) => [x, x + width].map((edge) => Number((edge * scale + 10.3).toFixed(6))));
  expect(edges).toEqual([
    [10, 18],
    [18, 126],
    [126, 133],
  ]);
  drawn.length = 0;
  drawParts();
  expect(drawn).toEqual(parts);
});
