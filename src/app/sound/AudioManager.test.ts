import { beforeEach, expect, it, vi } from 'vitest';
import { sound } from '../../engine/sound';
import { AudioManager } from './AudioManager';

const town = { name: 'town', volume: 90, pitch: 100, pan: 0 };
const battle = { name: 'battle', volume: 80, pitch: 100, pan: 0 };

const playMusic = vi.spyOn(sound, 'playMusic');
const playSound = vi.spyOn(sound, 'playSound');
/** Name, repetitions and start position of all music since the last call. */
const heard = () =>
  playMusic.mock.calls.splice(0).map(([address, loops, , start]) => [/(\w+)\.mp3$/.exec(address)![1], loops, start]);
const channel = () => playMusic.mock.results.at(-1)!.value;

beforeEach(() => {
  AudioManager.stopAll();
  AudioManager.bgmVolume = 100;
  vi.clearAllMocks();
});

it('continues the same music at another volume, and replaces other music', () => {
  AudioManager.playBgm(town);
  AudioManager.playBgm({ ...town, volume: 50 });
  expect([heard(), channel().volume]).toEqual([[['town', 0, 0]], 0.5]);
  AudioManager.bgmVolume = 50;
  expect(channel().volume).toBe(0.25);
  const old = channel();
  AudioManager.playBgm(battle);
  expect([heard(), old.stopped, channel().volume]).toEqual([[['battle', 0, 0]], true, 0.4]);
});

it("continues the map's music after a battle where it stopped", () => {
  AudioManager.playBgm(town, 12);
  const saved = AudioManager.saveBgm();
  AudioManager.playBgm(battle);
  AudioManager.replayBgm(saved);
  AudioManager.replayBgm(saved);
  expect(heard()).toEqual([
    ['town', 0, 12],
    ['battle', 0, 0],
    ['town', 0, 12],
  ]);
});

it('restores silence after a battle, too', () => {
  const silence = AudioManager.saveBgm();
  AudioManager.playBgm(battle);
  const { stopped } = channel();
  AudioManager.replayBgm(silence);
  expect(stopped).toBe(false);
  expect(channel().stopped).toBe(true);
  expect(heard()).toHaveLength(1);
});

it('starts music again after it was faded out or replaced by a screen', () => {
  AudioManager.playBgm(town);
  AudioManager.fadeOutBgm(1);
  expect(channel().stopped).toBe(true);
  AudioManager.playBgm(town);
  AudioManager.playMusic('ladder', 0);
  AudioManager.playBgm(town);
  expect(heard().map(([name]) => name)).toEqual(['town', 'town', 'ladder', 'town']);
});

it('stops the background sound of a given file, and only the latest effect', () => {
  AudioManager.playBgs({ ...town, name: 'rain' });
  for (const name of ['gate', 'bell']) AudioManager.playSe({ name });
  AudioManager.playSe({ name: '' });
  AudioManager.stopSe();
  AudioManager.fadeOutBgs(1);
  expect(playSound.mock.results.map(({ value }) => value.stopped)).toEqual([true, false, true]);
  expect(AudioManager.saveBgs().name).toBe('');
});
