/** The player's switches for music and for sounds. Every screen that has them reads and writes the same two values. */
import { getItem, setItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { AudioManager } from './AudioManager';

/** Some screens keep a volume up to 1, others 100 for "on". */
const stored = (key: string) => Math.min(Number.parseFloat(getItem(key) ?? '') || 0, 1);

/** Sets the volumes as they were left, and tells which of the two are heard. */
export function applySwitches(): { music: boolean; sounds: boolean } {
  const [music, sounds] = [stored('bgmVolume'), stored('bgsVolume')];
  AudioManager.bgmVolume = music ? 100 : 0;
  Object.assign(sound, { musicVolume: music, musicMuted: !music, soundVolume: sounds, soundMuted: !sounds });
  return { music: music > 0, sounds: sounds > 0 };
}

export function switchMusic(on: boolean): void {
  const volume = on ? 100 : 0;
  AudioManager.bgmVolume = volume;
  AudioManager.meVolume = volume;
  Object.assign(sound, { musicVolume: on ? 1 : 0, musicMuted: !on });
  setItem('bgmVolume', volume);
}

export function switchSounds(on: boolean): void {
  Object.assign(sound, { soundVolume: on ? 1 : 0, soundMuted: !on });
  setItem('bgsVolume', on ? 1 : 0);
}
