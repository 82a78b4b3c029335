import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../engine/loader/loader';
import { advance, finishLoading, serveFiles, settle } from '../../engine/testing';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { loadMapData } from './addresses';
import { actorImgClear, clearImageUrls, imagesReady, requestCharacter, requestFace, reRequestRes } from './preload';

const PICTURE = { width: 1, height: 1 };

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  GameDataManager.setGameResourcePath('/GameResourceVarnel');
  clearImageUrls();
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const address of loader.addresses()) loader.clearRes(address);
  GameDataManager.$resFileList = {};
});

loader.onError(reRequestRes);

it('waits for the second place of a file, and for a missing one no longer than that', async () => {
  const own = (name: string) => `GameResourceVarnel/img/faces/${name}.png`;
  GameDataManager.$resFileList = { 'img/faces/a.png': own('a'), 'img/faces/b.png': own('b') };
  const read = serveFiles({ 'GameResource/img/faces/a.png': PICTURE });
  for (const name of ['a', 'b', 'a', '']) requestFace(name);
  let early = false;
  while (loader.busy) {
    early ||= imagesReady();
    await settle();
    advance(16, 1);
  }
  expect([early, imagesReady()]).toEqual([false, true]);
  const common = ['a', 'b'].map((name) => `GameResource/img/faces/${name}.png`);
  expect(read).toEqual([own('a'), own('b'), ...common]);
});

it('knows which sheet a character has under either set of rules', async () => {
  const read = serveFiles({});
  const rules = vi.spyOn(Functions, 'isRPG').mockReturnValue(true);
  requestCharacter('$Hero_1');
  rules.mockReturnValue(false);
  for (const name of ['$Hero_1', '_guard', 'merchant']) requestCharacter(name);
  await finishLoading();
  expect(read.map((address) => address.replace('GameResource/img/', ''))).toEqual([
    'characters/$Hero_1.png',
    'UnitS/Hero_1_mov.png',
    'characters/_guard.png',
    'characters/merchant.png',
  ]);
  expect([12, 1234].map(loadMapData)).toEqual(['GameResource/data/Map012.json', 'GameResource/data/Map1234.json']);
});

it('lets go of what the configuration says, but of no face and of no sheet of an atlas', async () => {
  const loose = ['img/items/1.png', 'img/faces/1.png', 'img/pictures/1.png', 'effects/fire.png'];
  serveFiles({ ...Object.fromEntries(loose.map((name) => [name, PICTURE])), 'effects/fire.atlas': { frames: {} } });
  loader.load([...loose, 'effects/fire.atlas']);
  await finishLoading();
  const left = (mode: number) => {
    vi.spyOn(Functions, 'getActorImgClear').mockReturnValue(mode);
    actorImgClear();
    return loader.addresses().filter((address) => address.endsWith('.png'));
  };
  expect(left(0)).toHaveLength(4);
  expect(left(1)).toEqual(['img/faces/1.png', 'img/pictures/1.png', 'effects/fire.png']);
  expect(left(2)).toEqual(['img/faces/1.png', 'effects/fire.png']);
});
