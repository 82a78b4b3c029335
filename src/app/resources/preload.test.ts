import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../engine/loader/loader';
import { advance, finishLoading, serveFiles, settle } from '../../engine/testing';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { loadMapData } from './addresses';
import {
  actorImgClear,
  clearImageUrls,
  imagesReady,
  requestCharacter,
  requestFace,
  requestParallax,
  reRequestRes,
} from './preload';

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

it('waits for a file under its second address, and no longer if that is missing, too', async () => {
  const ownFile = (name: string) => `GameResourceVarnel/img/faces/${name}.png`;
  GameDataManager.$resFileList = { 'img/faces/a.png': ownFile('a'), 'img/faces/b.png': ownFile('b') };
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
  expect(read).toEqual([ownFile('a'), ownFile('b'), ...common]);
});

it('finds the sheet of a character and the ground of the country in both modes', async () => {
  const read = serveFiles({});
  const rules = vi.spyOn(Functions, 'isRPG').mockReturnValue(true);
  requestCharacter('$Hero_1');
  rules.mockReturnValue(false);
  for (const name of ['$Hero_1', '_guard', 'merchant']) requestCharacter(name);
  requestParallax('!Realm');
  await finishLoading();
  expect(read.map((address) => address.replace('GameResource/img/', ''))).toEqual([
    'characters/$Hero_1.png',
    'UnitS/Hero_1_mov.png',
    'characters/_guard.png',
    'characters/merchant.png',
    'parallaxes/!Realm.png',
  ]);
  expect([12, 1234].map(loadMapData)).toEqual(['GameResource/data/Map012.json', 'GameResource/data/Map1234.json']);
});

it('frees pictures by the configuration, except portraits and sheets of atlases', async () => {
  const loose = ['img/items/1.png', 'img/faces/1.png', 'img/pictures/1.png', 'effects/fire.png'];
  serveFiles({ ...Object.fromEntries(loose.map((name) => [name, PICTURE])), 'effects/fire.atlas': { frames: {} } });
  loader.load([...loose, 'effects/fire.atlas']);
  await finishLoading();
  const remaining = (mode: number) => {
    vi.spyOn(Functions, 'getActorImgClear').mockReturnValue(mode);
    actorImgClear();
    return loader.addresses().filter((address) => address.endsWith('.png'));
  };
  expect(remaining(0)).toHaveLength(4);
  expect(remaining(1)).toEqual(['img/faces/1.png', 'img/pictures/1.png', 'effects/fire.png']);
  expect(remaining(2)).toEqual(['img/faces/1.png', 'effects/fire.png']);
});
