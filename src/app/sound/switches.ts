/** The player's switches for music and sounds, which all screens share. */
import { getItem, setItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { AudioManager } from './AudioManager';

/** Reads a stored volume. Some screens store up to 1, others 100 for "on". */
const storedVolume = (key: string) => Math.min(Number.parseFloat(getItem(key) ?? '') || 0, 1);

/** Applies the stored volumes. Returns which of the two are on. */
export function applySwitches(): { music: boolean; sounds: boolean } {
  const [music, sounds] = [storedVolume('bgmVolume'), storedVolume('bgsVolume')];
  AudioManager.bgmVolume = music ? 100 : 0;
  Object.assign(sound, { musicVolume: music, musicMuted: !music, soundVolume: sounds, soundMuted: !sounds });
  return { music: music > 0, sounds: sounds > 0 };
}

export function switchMusic(isOn: boolean): void {
  const volume = isOn ? 100 : 0;
  AudioManager.bgmVolume = volume;
  AudioManager.meVolume = volume;
  Object.assign(sound, { musicVolume: isOn ? 1 : 0, musicMuted: !isOn });
  setItem('bgmVolume', volume);
}

export function switchSounds(isOn: boolean): void {
  Object.assign(sound, { soundVolume: isOn ? 1 : 0, soundMuted: !isOn });
  setItem('bgsVolume', isOn ? 1 : 0);
}
