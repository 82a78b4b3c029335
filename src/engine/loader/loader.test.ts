import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Texture } from '../display/Texture';
import { cssFont } from '../render/textPainter';
import { advance, finishLoading, serveFiles, settle, useTestClock } from '../testing';
import { loader } from './loader';

const ATLAS = { image: 'sheet.png', frames: { 'V3.png': [2, 4, 20, 10], 'V4.png': [30, 0, 8, 8, 1, 2, 12, 12] } };

beforeEach(() => {
  for (const address of loader.addresses()) loader.clearRes(address);
});

/** Loads a file and returns what the callback gets. */
async function loaded(address: string, ...type: [] | ['json']): Promise<unknown> {
  const done = vi.fn();
  loader.load(address, done, ...type);
  await finishLoading();
  expect(done).toHaveBeenCalledTimes(1);
  return done.mock.calls[0]![0];
}

describe('loader', () => {
  it('shares one transfer, and calls back in order and always on a later frame', async () => {
    const read = serveFiles({ 'a.json': { x: 1 } });
    const calls: string[] = [];
    loader.load('a.json', () => calls.push('first'));
    loader.load(['a.json', 'a.json'], () => calls.push('list'));
    loader.load('a.json', () => calls.push('last'));
    await finishLoading();
    expect([read, calls]).toEqual([['a.json'], ['first', 'list', 'last']]);
    loader.load('a.json', (content) => calls.push(String(content === loader.getRes('a.json'))));
    expect(calls).toHaveLength(3);
    advance(16);
    expect(calls[3]).toBe('true');
    expect(read).toEqual(['a.json']);
  });

  it('returns every content unchanged, and null after a failure', async () => {
    serveFiles({ 'zero.json': '0', 'broken.json': '{', 'list.txt': '[1]', 'plain.txt': 'a' });
    expect(await loaded('zero.json')).toBe(0);
    expect(await loaded('broken.json')).toBeNull();
    expect(await loaded('missing.png')).toBeNull();
    expect(await loaded('list.txt', 'json')).toEqual([1]);
    expect(await loaded('plain.txt')).toBe('a');
  });

  it('reports each failed file once, before the callbacks, and still completes the list', async () => {
    serveFiles({ 'a.atlas': { frames: {} } });
    const calls: string[] = [];
    loader.onError((address) => calls.push(address));
    loader.load(['gone.png', 'a.atlas'], () => calls.push('list'));
    loader.load('gone.png', () => calls.push('single'));
    await finishLoading();
    // The atlas file exists, but not its picture.
    expect(calls).toEqual(['gone.png', 'single', 'a.png', 'list']);
  });

  it('returns a cached picture at once and any other later', async () => {
    serveFiles({ 'a.png': { width: 48, height: 20 } });
    const use = vi.fn();
    loader.withImage('a.png', use);
    expect(use).not.toHaveBeenCalled();
    await finishLoading();
    loader.withImage('a.png', use);
    expect(use).toHaveBeenCalledTimes(2);
    expect(use.mock.calls[0]![0]).toBe(use.mock.calls[1]![0]);
    expect(use.mock.calls[0]![0]).toMatchObject({ width: 48, height: 20 });
  });

  it('keeps a released picture in memory while a node shows it', async () => {
    serveFiles({ 'a.png': { width: 1, height: 1 } });
    const texture = (await loaded('a.png')) as Texture;
    texture.source.retain();
    loader.clearRes('a.png');
    expect(loader.getRes('a.png')).toBeNull();
    expect(texture.source.used).toBe(true);
    texture.source.release();
    expect(texture.source.used).toBe(false);
    expect(await loaded('a.png')).not.toBe(texture);
  });

  it('frees pictures that nobody shows when they take too much memory, the longest unshown first', async () => {
    const large = { width: 4096, height: 4096 };
    serveFiles({ 'a.png': large, 'b.png': large, 'c.png': large, 'd.png': large });
    const shown = (await loaded('a.png')) as Texture;
    shown.source.retain();
    for (const name of ['b.png', 'c.png', 'd.png']) await loaded(name);
    loader.freeUnshown();
    expect(loader.addresses()).toEqual(['a.png', 'c.png', 'd.png']);
    shown.source.release();
    await loaded('b.png');
    loader.freeUnshown();
    expect(loader.addresses()).toEqual(['a.png', 'b.png']);
  });

  it('drops cancelled loads, and still completes lists that contain one', async () => {
    serveFiles({ 'a.json': {}, 'b.json': {} });
    const [single, list] = [vi.fn(), vi.fn()];
    loader.load('a.json', single);
    loader.load(['a.json', 'b.json'], list);
    loader.cancel('a.json');
    await finishLoading();
    expect(single).not.toHaveBeenCalled();
    expect(list).toHaveBeenCalledTimes(1);
    expect(loader.addresses()).toEqual(['b.json']);
  });

  it('loads versioned files, but caches them under their plain names', async () => {
    const read = serveFiles({ 'version.json': { 'a.json': 'a.77.json' }, 'a.77.json': 5 });
    loader.enableVersion('version.json');
    await finishLoading();
    expect(await loaded('a.json')).toBe(5);
    expect(read).toContain('a.77.json');
    expect(loader.addresses()).toContain('a.json');
  });

  it('turns the frames of an atlas into pictures, and loads the atlas when one of them is requested', async () => {
    const atlas = 'res/atlas/image/UI.Dir.atlas';
    serveFiles({
      'fileconfig.json': { [atlas]: { frames: ['V3.png', 'V4.png', 'lost.png'] } },
      [atlas]: ATLAS,
      'res/atlas/image/sheet.png': { width: 64, height: 64 },
    });
    loader.enableAtlasInfo('fileconfig.json');
    await finishLoading();
    const picture = (await loaded('image/UI.Dir/V3.png')) as Texture;
    expect(picture).toMatchObject({ x: 2, y: 4, width: 20, height: 10 });
    expect(loader.getRes('image/UI.Dir/V4.png')).toMatchObject({ width: 12, height: 12, partWidth: 8 });
    expect(loader.getRes('res/atlas/image/UI.Dir.png')).toBeInstanceOf(Texture);
    expect(await loaded('image/UI.Dir/lost.png')).toBeNull();
    loader.clearRes(atlas);
    expect(loader.getRes('image/UI.Dir/V3.png')).toBeNull();
    expect(picture.source.used).toBe(false);
  });

  it('waits at most five seconds for a font', () => {
    const restore = useTestClock();
    const done = vi.fn();
    loader.readFile = () => new Promise(() => {});
    loader.loadFont('KaiTi', 'font/KaiTi.ttf', done);
    advance(4990);
    expect(done).not.toHaveBeenCalled();
    advance(20);
    expect(done).toHaveBeenCalledTimes(1);
    loader.cancel('font/KaiTi.ttf');
    restore();
  });

  it('keeps texts from asking for the whole complete font while the usual one is coming', async () => {
    serveFiles({ 'font/KaiTi.ttf': new ArrayBuffer(1) });
    const hasFallback = () => cssFont({ face: 'KaiTi', size: 10, bold: false }).includes('GameText');
    loader.loadFont('KaiTi', 'font/KaiTi.ttf');
    expect(hasFallback()).toBe(false);
    await finishLoading();
    await settle();
    expect(hasFallback()).toBe(true);
  });
});
