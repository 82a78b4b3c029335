import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { root } from '../display/stage';
import { loader } from '../loader/loader';
import { advance, finishLoading, serveFiles } from '../testing';
import type { SkeletonFile } from './format';
import { Skeleton } from './Skeleton';
import { loadSkeleton, SkeletonTemplate } from './SkeletonTemplate';

/** An arm with a hand that is drawn behind it, on a body at 10, -50. */
const PUPPET: SkeletonFile = {
  pictures: { arm: [0, 0, 20, 40, 10, 0], hand: [20, 0, 10, 10, 5, 0], fist: [30, 0, 10, 10, 5, 0] },
  parts: [
    { name: 'hand', parent: 'arm', picture: 'hand', y: 40 },
    { name: 'body', x: 10, y: -50 },
    { name: 'arm', parent: 'body', picture: 'arm' },
  ],
  animations: {
    stand: { ms: 400, tracks: {} },
    lift: {
      ms: 1000,
      tracks: {
        arm: {
          rotation: [
            [0, 0],
            [1000, -90, 'linear'],
          ],
          alpha: [[0, 0.5]],
        },
        hand: { picture: [[500, 'fist']] },
      },
      labels: { up: 900, start: 0 },
    },
    turn: { ms: 300, tracks: {} },
    bow: { ms: 200, tracks: {} },
  },
};
const IMAGE = { width: 64, height: 64 };

const template = (file = PUPPET) => new SkeletonTemplate(file, null);

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  vi.restoreAllMocks();
  root.destroyChildren();
  for (const address of loader.addresses()) loader.clearRes(address);
});

describe('a figure', () => {
  it('moves parts together with their parents, independent of the drawing order', async () => {
    serveFiles({ 'puppet.json': PUPPET, 'puppet.png': IMAGE });
    let puppet!: SkeletonTemplate;
    loadSkeleton('puppet.json', (loaded) => {
      puppet = loaded!;
    });
    await finishLoading();
    expect(puppet.bounds).toEqual({ x: 0, y: -50, width: 20, height: 50 });
    const poses = puppet.newPoses();
    const hand = (ms: number) => {
      puppet.pose(puppet.find('lift')!, ms, poses);
      const { x, y, alpha, picture } = poses[0]!;
      return [Math.round(x), Math.round(y), alpha, picture?.texture.x];
    };
    expect([hand(0), hand(500), hand(1000)]).toEqual([
      [10, -10, 0.5, 20],
      [38, -22, 0.5, 30],
      [50, -50, 0.5, 30],
    ]);
  });

  it('plays animations by name or number, and reports labels and the end', () => {
    const player = root.addChild(new Skeleton(template()));
    const events: string[] = [];
    player.on('label', null, (name) => events.push(name));
    player.on('stopped', null, () => events.push('stopped'));
    player.play('nothing', false);
    expect(player.isPlaying).toBe(false);
    player.playbackRate = 2;
    player.play('lift', false);
    advance(440);
    expect(events).toEqual(['start']);
    advance(100);
    expect([events, player.isPlaying]).toEqual([['start', 'up', 'stopped'], false]);
    player.play(1);
    advance(1100);
    player.stop();
    advance(1000);
    expect(events.slice(3)).toEqual(['start', 'up', 'start', 'up', 'start']);
  });

  it('plays all its animations one after another', () => {
    const player = root.addChild(new Skeleton(template()));
    const shown: number[] = [];
    const next = () => {
      shown.push(((shown.at(-1) ?? 0) + 1) % player.animationCount);
      player.play(shown.at(-1)!, false);
    };
    player.on('stopped', null, next);
    next();
    advance(2000);
    expect(shown).toEqual([1, 2, 3, 0, 1]);
    expect([player.animationName(2), template().find(9)?.name]).toEqual(['turn', 'stand']);
  });
});

describe('a figure in a layout', () => {
  it('loads when it is first visible, and repeats its first animation', async () => {
    const read = serveFiles({ 'glow.sk': PUPPET, 'glow.png': IMAGE });
    const glow = root.addChild(new Skeleton()).at({ visible: false });
    glow.url = 'glow.sk';
    await finishLoading();
    expect([read, glow.isPlaying]).toEqual([[], false]);
    glow.visible = true;
    await finishLoading();
    advance(1000);
    expect([glow.isPlaying, glow.animationCount, glow.url]).toEqual([true, 4, 'glow.sk']);
    // Loaded figures stay in memory, so their files are not needed again.
    for (const address of read) loader.clearRes(address);
    const second = new Skeleton();
    second.url = 'glow.sk';
    expect([second.isPlaying, read.length]).toEqual([true, 2]);
    glow.url = '';
    expect([glow.isPlaying, glow.animationCount]).toEqual([false, 0]);
  });

  it('shows nothing for a missing or invalid file', async () => {
    serveFiles({ 'broken.sk': { parts: 3 }, 'broken.png': IMAGE });
    for (const url of ['missing.sk', 'broken.sk', 'broken.sk']) {
      const figure = root.addChild(new Skeleton());
      figure.url = url;
      await finishLoading();
      advance(100);
      expect([figure.isPlaying, figure.template]).toEqual([false, null]);
    }
    expect(console.error).toHaveBeenCalledTimes(1);
  });
});
