import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Texture } from '../display/Texture';
import { advance, finishLoading, serveFiles, useTestClock } from '../testing';
import { loader } from './loader';

const ATLAS = { image: 'sheet.png', frames: { 'V3.png': [2, 4, 20, 10], 'V4.png': [30, 0, 8, 8, 1, 2, 12, 12] } };

beforeEach(() => {
  for (const address of loader.addresses()) loader.clearRes(address);
});

/** Loads and gives what the caller is told. */
async function loaded(address: string, ...type: [] | ['json']): Promise<unknown> {
  const done = vi.fn();
  loader.load(address, done, ...type);
  await finishLoading();
  expect(done).toHaveBeenCalledTimes(1);
  return done.mock.calls[0]![0];
}

describe('loader', () => {
  it('makes one transfer for all who ask and tells them in order, on a later frame also when cached', async () => {
    const read = serveFiles({ 'a.json': { x: 1 } });
    const told: string[] = [];
    loader.load('a.json', () => told.push('first'));
    loader.load(['a.json', 'a.json'], () => told.push('list'));
    loader.load('a.json', () => told.push('last'));
    await finishLoading();
    expect([read, told]).toEqual([['a.json'], ['first', 'list', 'last']]);
    loader.load('a.json', (content) => told.push(String(content === loader.getRes('a.json'))));
    expect(told).toHaveLength(3);
    advance(16);
    expect(told[3]).toBe('true');
    expect(read).toEqual(['a.json']);
  });

  it('hands over every content as it is, and null for what fails', async () => {
    serveFiles({ 'zero.json': '0', 'broken.json': '{', 'list.txt': '[1]', 'plain.txt': 'a' });
    expect(await loaded('zero.json')).toBe(0);
    expect(await loaded('broken.json')).toBeNull();
    expect(await loaded('missing.png')).toBeNull();
    expect(await loaded('list.txt', 'json')).toEqual([1]);
    expect(await loaded('plain.txt')).toBe('a');
  });

  it('names each failed file once, before those who asked are told, and ends the list all the same', async () => {
    serveFiles({ 'a.atlas': { frames: {} } });
    const told: string[] = [];
    loader.onError((address) => told.push(address));
    loader.load(['gone.png', 'a.atlas'], () => told.push('list'));
    loader.load('gone.png', () => told.push('single'));
    await finishLoading();
    // The atlas itself is there, its picture is not.
    expect(told).toEqual(['gone.png', 'single', 'a.png', 'list']);
  });

  it('gives a cached picture at once and any other later', async () => {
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

  it('keeps the memory of a released picture while a node shows it', async () => {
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

  it('drops cancelled loads; a list that waits for one of them still ends', async () => {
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

  it('reads versioned names and keeps the plain ones', async () => {
    const read = serveFiles({ 'version.json': { 'a.json': 'a.77.json' }, 'a.77.json': 5 });
    loader.enableVersion('version.json');
    await finishLoading();
    expect(await loaded('a.json')).toBe(5);
    expect(read).toContain('a.77.json');
    expect(loader.addresses()).toContain('a.json');
  });

  it('makes the frames of an atlas pictures, and loads the atlas for a picture that lies in it', async () => {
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

  it('waits ten seconds for a face at most', () => {
    const restore = useTestClock();
    const done = vi.fn();
    loader.readFile = () => new Promise(() => {});
    loader.loadFont('KaiTi', 'font/KaiTi.ttf', done);
    advance(9990);
    expect(done).not.toHaveBeenCalled();
    advance(20);
    expect(done).toHaveBeenCalledTimes(1);
    loader.cancel('font/KaiTi.ttf');
    restore();
  });
});
