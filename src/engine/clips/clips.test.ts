import { inspect } from 'node:util';
import { beforeAll, describe, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { loader } from '../loader/loader';
import { advance, finishLoading, serveFiles } from '../testing';
import { Image } from '../widgets/Image';
import { DigitClip } from './DigitClip';
import { FrameAnimation } from './FrameAnimation';
import { FrameClip } from './FrameClip';

const parent = new DisplayNode();

beforeAll(async () => {
  serveFiles({
    'sheet.png': { width: 96, height: 80 },
    'digits.png': { width: 40, height: 12 },
    'red.png': { width: 40, height: 12 },
    'late.png': { width: 7, height: 7 },
    'fire.atlas': { frames: { a: [0, 0, 10, 10], b: [10, 0, 20, 30], c: [30, 0, 10, 10] } },
    'fire.png': { width: 64, height: 64 },
  });
  loader.load(['digits.png', 'fire.atlas']);
  await finishLoading();
});

it('lets go of all pictures when it is destroyed, since closed pages stay in memory with their parts', () => {
  const nodes = [new Image('digits.png'), new FrameClip('digits.png', 4), new FrameAnimation('fire.atlas', 50, true)];
  const holders = () => nodes.filter((node) => inspect(node, { depth: 4 }).includes('TextureSource'));
  expect(holders()).toHaveLength(3);
  for (const node of nodes) node.destroy();
  expect(holders()).toHaveLength(0);
});

describe('FrameClip', () => {
  it('shows one cell of the grid, and has its size when the picture has loaded', async () => {
    const clip = new FrameClip('sheet.png', 12, 8);
    const sized = new FrameClip('sheet.png', 3, 4, { width: 160, height: 160 });
    clip.index = 65;
    expect(clip.width).toBe(0);
    await finishLoading();
    expect(clip).toMatchObject({ width: 8, height: 10 });
    expect(clip.texture).toMatchObject({ x: 40, y: 50 });
    expect([sized.width, sized.texture?.width]).toEqual([160, 32]);
    clip.index = 96;
    expect(clip.texture).toBeNull();
  });

  it('repeats a range of cells until it is removed from its parent', () => {
    const clip = parent.addChild(new FrameClip('sheet.png', 12, 8));
    clip.play(3, 5, 300);
    const indexes = [clip.index];
    for (let step = 0; step < 4; step++) {
      advance(300);
      indexes.push(clip.index);
    }
    clip.removeSelf();
    advance(1000);
    expect([...indexes, clip.index]).toEqual([3, 4, 5, 3, 4, 4]);
  });
});

describe('DigitClip', () => {
  it('places the cells side by side, and leaves out characters without a cell', () => {
    const clip = new DigitClip('digits.png', '0123456789', '1-30');
    expect(clip.graphics.commands).toMatchObject([
      { x: 0, texture: { x: 4 } },
      { x: 4, texture: { x: 12 } },
      { x: 8, texture: { x: 0 } },
    ]);
    expect(clip).toMatchObject({ width: 12, height: 12 });
    clip.cells = 'miss';
    clip.value = 'miss';
    expect(clip.width).toBe(40);
  });

  it('never shows a number with the digits of the previous picture', async () => {
    const clip = new DigitClip('digits.png', '0123456789', '12');
    clip.address = 'red.png';
    clip.value = '7';
    expect(clip.graphics.commands).toEqual([]);
    await finishLoading();
    expect(clip.graphics.commands).toHaveLength(1);
  });
});

describe('FrameAnimation', () => {
  /** Plays the animation and records its events with their times. */
  function watch(animation: FrameAnimation): string[] {
    const events: string[] = [];
    animation.on('frame', null, (index: number) => events.push(`${index} ${animation.width}`));
    animation.on('complete', null, () => {
      events.push('complete');
      animation.destroy();
    });
    return events;
  }

  it('reports every frame with its size, and the end one interval after the last frame', () => {
    const animation = new FrameAnimation('fire.atlas', 50);
    const events = watch(animation);
    animation.play(0, false);
    advance(100);
    expect(events).toEqual(['0 10', '1 20', '2 10']);
    advance(34);
    expect(animation.isPlaying).toBe(true);
    advance(17);
    expect(events[3]).toBe('complete');
  });

  it('starts when its pictures have loaded, repeats, and ends if there are none', async () => {
    loader.clearRes('fire.atlas');
    const fire = new FrameAnimation('fire.atlas', 300, true);
    const missing = new FrameAnimation(['gone.png'], 50);
    const events = watch(missing);
    missing.play(0, false);
    await finishLoading();
    expect(fire.isPlaying).toBe(true);
    advance(900);
    expect(fire.texture).toMatchObject({ x: 0 });
    expect(events).toEqual(['complete']);
  });

  it('continues with the first picture when the pictures are replaced', async () => {
    const animation = new FrameAnimation('fire.atlas', 50);
    const events = watch(animation);
    animation.play();
    advance(100);
    animation.source = ['sheet.png', 'late.png'];
    advance(100);
    await finishLoading();
    advance(50);
    expect(events).toEqual(['0 10', '1 20', '2 10', '0 96', '1 7']);
  });
});
