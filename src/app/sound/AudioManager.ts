/** Music, background sounds, fanfares and effects, given as audio records, and sounds that screens play by name. */
import { host } from '../../engine/host/host';
import { type SoundChannel, sound } from '../../engine/sound';
import { services } from '../../services';
import type { Audio } from '../../state/rows';
import { loadBGM, loadBGS, loadEffectSound, loadME, loadMusic, loadSE, SoundConst } from '../resources/addresses';

export type AudioRecord = Partial<Audio> & { name: string };

/** State of the music or of the background sound. */
interface Lasting {
  audio: AudioRecord | null;
  channel: SoundChannel | null;
  volume: number;
}

const emptyTrack = (): Lasting => ({ audio: null, channel: null, volume: 100 });
const isPlaying = ({ audio, channel }: Lasting, record: AudioRecord) =>
  audio?.name === record.name && !!channel && !channel.stopped;

/** Sets a channel's volume: the volume of its kind times that of the record, both from 0 to 100. */
function applyVolume(channel: SoundChannel | null, volume: number, audio: Partial<Audio> | null): void {
  if (channel && audio) channel.volume = (volume * (audio.volume ?? 0)) / 10_000;
}

const recordOf = ({ name, volume, pitch, pan }: AudioRecord, pos: number): AudioRecord => ({
  name,
  volume,
  pitch,
  pan,
  pos,
});

export class AudioManager {
  private static _masterVolume = 1;
  private static _meVolume = 100;
  private static _seVolume = 100;
  private static readonly bgm = emptyTrack();
  private static readonly bgs = emptyTrack();
  private static _seChannel: SoundChannel | null = null;

  static get masterVolume(): number {
    return AudioManager._masterVolume;
  }
  static set masterVolume(value: number) {
    AudioManager._masterVolume = value;
    sound.soundVolume = value;
  }
  static get bgmVolume(): number {
    return AudioManager.bgm.volume;
  }
  static set bgmVolume(value: number) {
    AudioManager.bgm.volume = value;
    applyVolume(AudioManager.bgm.channel, value, AudioManager.bgm.audio);
  }
  static get bgsVolume(): number {
    return AudioManager.bgs.volume;
  }
  static set bgsVolume(value: number) {
    AudioManager.bgs.volume = value;
    applyVolume(AudioManager.bgs.channel, value, AudioManager.bgs.audio);
  }
  static get meVolume(): number {
    return AudioManager._meVolume;
  }
  static set meVolume(value: number) {
    AudioManager._meVolume = value;
  }
  static get seVolume(): number {
    return AudioManager._seVolume;
  }
  static set seVolume(value: number) {
    AudioManager._seVolume = value;
  }

  static bgmUrl = loadBGM;
  static bgsUrl = loadBGS;
  static meUrl = loadME;
  static seUrl = loadSE;

  static audioFileExt(): string {
    return host.isNative ? '.ogg' : '.m4a';
  }

  /** Plays a piece of music. If it is already playing, only its volume changes. */
  static playBgm(bgm: AudioRecord, pos = 0): void {
    const { bgm: current } = AudioManager;
    if (!isPlaying(current, bgm)) {
      AudioManager.stopBgm();
      if (bgm.name) current.channel = sound.playMusic(loadBGM(bgm.name), 0, undefined, pos);
    }
    applyVolume(current.channel, current.volume, bgm);
    current.audio = recordOf(bgm, pos);
  }

  static isCurrentBgm(bgm: AudioRecord): boolean {
    return isPlaying(AudioManager.bgm, bgm);
  }

  static replayBgm(bgm: AudioRecord): void {
    const { bgm: current } = AudioManager;
    if (isPlaying(current, bgm)) applyVolume(current.channel, current.volume, bgm);
    else AudioManager.playBgm(bgm, bgm.pos);
  }

  static saveBgm(): AudioRecord {
    return save(AudioManager.bgm);
  }

  static stopBgm(): void {
    const { bgm: current } = AudioManager;
    if (!current.channel) return;
    sound.stopMusic();
    current.channel = null;
    current.audio = null;
  }

  /** Stops the music at once, without fading. `fadeInBgm` starts the same piece again. */
  static fadeOutBgm(_duration: number): void {
    sound.stopMusic();
  }

  static fadeInBgm(_duration: number): void {
    if (AudioManager.bgm.audio) sound.playMusic(loadBGM(AudioManager.bgm.audio.name));
  }

  static playBgs(bgs: AudioRecord, pos = 0): void {
    const { bgs: current } = AudioManager;
    if (!isPlaying(current, bgs)) {
      AudioManager.stopBgs();
      if (bgs.name) current.channel = sound.playSound(loadBGS(bgs.name), 1, undefined, pos);
    }
    applyVolume(current.channel, current.volume, bgs);
    current.audio = recordOf(bgs, pos);
  }

  static isCurrentBgs(bgs: AudioRecord): boolean {
    return isPlaying(AudioManager.bgs, bgs);
  }

  static replayBgs(bgs: AudioRecord): void {
    const { bgs: current } = AudioManager;
    if (isPlaying(current, bgs)) applyVolume(current.channel, current.volume, bgs);
    else AudioManager.playBgs(bgs, bgs.pos);
  }

  static saveBgs(): AudioRecord {
    return save(AudioManager.bgs);
  }

  static stopBgs(): void {
    const { bgs: current } = AudioManager;
    if (!current.audio?.name) return;
    sound.stopSound(loadBGS(current.audio.name));
    current.channel = null;
    current.audio = null;
  }

  static fadeOutBgs(_duration: number): void {
    AudioManager.stopBgs();
  }

  static fadeInBgs(_duration: number): void {
    const name = AudioManager.bgs.audio?.name;
    if (name) sound.playSound(loadBGS(name));
  }

  static playMe(me: AudioRecord): void {
    if (me.name) sound.playSound(loadME(me.name));
  }

  static playSe(se: AudioRecord): void {
    if (se.name) AudioManager._seChannel = sound.playSound(loadSE(se.name));
  }

  /** Stops the latest effect only. */
  static stopSe(): void {
    AudioManager._seChannel?.stop();
    AudioManager._seChannel = null;
  }

  // These functions do nothing: fanfares always play to their end, and the sounds of the system table are not used.
  static stopMe(): void {}
  static fadeOutMe(_duration: number): void {}
  static playStaticSe(_se: AudioRecord): void {}
  static loadStaticSe(_se: AudioRecord): void {}

  static stopAll(): void {
    AudioManager.stopBgm();
    AudioManager.stopBgs();
    AudioManager.stopSe();
    sound.stopAll();
  }

  static makeEmptyAudioObject(): AudioRecord {
    return { name: '', volume: 0, pitch: 0 };
  }

  /** Address of the sound that the buttons of the newer screens make. */
  static clickSound(): string {
    return loadEffectSound(SoundConst.CLICK);
  }

  static playEffectSound(name: string, loops = 1): void {
    sound.playSound(loadEffectSound(name), loops);
  }

  static stopEffectSound(name: string): void {
    sound.stopSound(loadEffectSound(name));
  }

  static playMusic(name: string, loops?: number): void {
    sound.playMusic(loadMusic(name), loops);
  }

  static stopMusic(): void {
    sound.stopMusic();
  }
}

function save({ audio, channel }: Lasting): AudioRecord {
  return audio ? recordOf(audio, channel?.position ?? 0) : AudioManager.makeEmptyAudioObject();
}

declare module '../../services' {
  interface Services {
    AudioManager: typeof AudioManager;
  }
}
services.AudioManager = AudioManager;
