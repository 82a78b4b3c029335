import { beforeAll, describe, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { loader } from '../loader/loader';
import { advance, finishLoading, serveFiles } from '../testing';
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

describe('FrameClip', () => {
  it('shows one cell of the grid and has its size once the picture is there', async () => {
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

  it('plays a range of cells around until it leaves its parent', () => {
    const clip = parent.addChild(new FrameClip('sheet.png', 12, 8));
    clip.play(3, 5, 300);
    const shown = [clip.index];
    for (let step = 0; step < 4; step++) {
      advance(300);
      shown.push(clip.index);
    }
    clip.removeSelf();
    advance(1000);
    expect([...shown, clip.index]).toEqual([3, 4, 5, 3, 4, 4]);
  });
});

describe('DigitClip', () => {
  it('sets the cells side by side and leaves out what the picture does not have', () => {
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

  it('shows no number in the colours of the picture before', async () => {
    const clip = new DigitClip('digits.png', '0123456789', '12');
    clip.address = 'red.png';
    clip.value = '7';
    expect(clip.graphics.commands).toEqual([]);
    await finishLoading();
    expect(clip.graphics.commands).toHaveLength(1);
  });
});

describe('FrameAnimation', () => {
  /** Plays and notes what it tells, with the time. */
  function watch(animation: FrameAnimation): string[] {
    const told: string[] = [];
    animation.on('frame', null, (index: number) => told.push(`${index} ${animation.width}`));
    animation.on('complete', null, () => {
      told.push('complete');
      animation.destroy();
    });
    return told;
  }

  it('tells every frame with its size, and the end one interval after the last', () => {
    const animation = new FrameAnimation('fire.atlas', 50);
    const told = watch(animation);
    animation.play(0, false);
    advance(100);
    expect(told).toEqual(['0 10', '1 20', '2 10']);
    advance(34);
    expect(animation.isPlaying).toBe(true);
    advance(17);
    expect(told[3]).toBe('complete');
  });

  it('starts when its pictures come, repeats, and ends without them', async () => {
    loader.clearRes('fire.atlas');
    const fire = new FrameAnimation('fire.atlas', 300, true);
    const missing = new FrameAnimation(['gone.png'], 50);
    const told = watch(missing);
    missing.play(0, false);
    await finishLoading();
    expect(fire.isPlaying).toBe(true);
    advance(900);
    expect(fire.texture).toMatchObject({ x: 0 });
    expect(told).toEqual(['complete']);
  });

  it('plays on from the first picture when other ones come', async () => {
    const animation = new FrameAnimation('fire.atlas', 50);
    const told = watch(animation);
    animation.play();
    advance(100);
    animation.source = ['sheet.png', 'late.png'];
    advance(100);
    await finishLoading();
    advance(50);
    expect(told).toEqual(['0 10', '1 20', '2 10', '0 96', '1 7']);
  });
});
