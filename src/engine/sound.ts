/**
 * One channel of music and any number of sounds. Browsers allow no sound before the player's first press: music and long
 * sounds start after it, other earlier sounds are dropped. A file that can't be played is silent.
 */
import { clamp } from './base/num';
import { guarded } from './host/report';
import { loader } from './loader/loader';

export interface SoundChannel {
  /** From 0 to 1, multiplied with the volume of all music or all sounds. */
  volume: number;
  /** Seconds from the beginning of the file. */
  readonly position: number;
  readonly stopped: boolean;
  stop(): void;
}

type Kind = 'music' | 'sound';

/** Limit of the cache of decoded files, in seconds of sound. That many take some hundred megabytes. */
const SECONDS_KEPT = 240;
const decoded = new Map<string, AudioBuffer>();
/** Seconds from which a sound is long, like the tune of the title. */
const LONG = 30;
/** Seconds within which no file begins twice: the blow that fells nine enemies at once would be a blast. */
const AT_ONCE = 0.1;

let audio: AudioContext | null = null;
const playing = new Set<Channel>();
const volumes: Record<Kind, { volume: number; muted: boolean; gain: GainNode | null }> = {
  music: { volume: 1, muted: false, gain: null },
  sound: { volume: 1, muted: false, gain: null },
};

/** The audio context, created when it is first needed; null where the host has none. */
function audioContext(): AudioContext | null {
  if (audio || typeof AudioContext === 'undefined') return audio;
  audio = new AudioContext();
  for (const kind of ['music', 'sound'] as const) {
    volumes[kind].gain = audio.createGain();
    volumes[kind].gain.connect(audio.destination);
    applyVolume(kind);
  }
  // After a call or another app, the device may give the sound back later than it shows the page.
  audio.onstatechange = () => {
    for (const channel of playing) channel.resume();
  };
  const wake = () => {
    if (audio!.state !== 'running') void audio!.resume();
  };
  // Browsers count a touch only when the finger is lifted.
  for (const press of ['pointerdown', 'pointerup', 'keydown']) window.addEventListener(press, wake, true);
  document.addEventListener('visibilitychange', () => {
    for (const channel of playing) {
      if (!document.hidden) channel.resume();
      else if (channel.waits) channel.pause();
    }
  });
  return audio;
}

function applyVolume(kind: Kind): void {
  const { volume, muted, gain } = volumes[kind];
  if (gain) gain.gain.value = muted ? 0 : volume;
}

async function decode(channel: Channel): Promise<AudioBuffer | null> {
  const { address, kind } = channel;
  const cached = decoded.get(address);
  if (!cached && kind === 'music') {
    // A piece of music is as large as all pictures of a page, and the player needs those first.
    await new Promise<void>((idle) => loader.whenIdle(idle));
    if (channel.stopped) return null;
  }
  const file = cached ? null : await new Promise<ArrayBuffer | null>((done) => loader.load(address, done, 'sound'));
  const buffer = cached ?? (file && (await audio!.decodeAudioData(file.slice(0))));
  if (!buffer) return null;
  decoded.delete(address);
  decoded.set(address, buffer);
  let seconds = [...decoded.values()].reduce((sum, { duration }) => sum + duration, 0);
  for (const [oldest, { duration }] of decoded) {
    if (seconds <= SECONDS_KEPT || oldest === address) break;
    decoded.delete(oldest);
    seconds -= duration;
  }
  return buffer;
}

class Channel implements SoundChannel {
  stopped = false;
  private buffer: AudioBuffer | null = null;
  private source: AudioBufferSourceNode | null = null;
  private readonly gain = audioContext()?.createGain() ?? null;
  private _volume = 1;
  /** Time of the audio context at which the file would have started without any pause. */
  private begun = 0;
  /** Seconds played before the last pause. */
  private played: number;

  constructor(
    readonly kind: Kind,
    readonly address: string,
    private readonly loops: number,
    private readonly done: (() => void) | undefined,
    start: number,
  ) {
    this.played = Math.max(start, 0);
    playing.add(this);
    if (!this.gain) return;
    this.gain.connect(volumes[kind].gain!);
    decode(this).then(
      (buffer) => {
        this.buffer = buffer;
        if (this.hasJustBegun()) return this.end();
        this.resume();
        if (!buffer || !(this.source || this.waits)) this.end();
      },
      () => this.end(),
    );
  }

  /** True for music and long sounds. They wait for the first press, and while the page is in the background. */
  get waits(): boolean {
    return this.kind === 'music' || (this.buffer?.duration ?? 0) > LONG;
  }

  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = clamp(Number(value) || 0, 0, 1);
    if (this.gain) this.gain.gain.value = this._volume;
  }

  get position(): number {
    const seconds = this.source ? audio!.currentTime - this.begun : this.played;
    return this.buffer?.duration ? seconds % this.buffer.duration : seconds;
  }

  /** Starts or continues playing, once the file is decoded and sound is allowed. */
  resume(): void {
    if (this.stopped || this.source || !this.buffer || audio?.state !== 'running') return;
    if (this.waits && document.hidden) return;
    const { duration } = this.buffer;
    this.source = audio.createBufferSource();
    this.source.buffer = this.buffer;
    this.source.loop = this.loops !== 1;
    this.source.connect(this.gain!);
    this.source.onended = () => this.end();
    this.begun = audio.currentTime - this.played;
    this.source.start(0, this.played % duration);
    if (this.loops > 1) this.source.stop(this.begun + duration * this.loops);
  }

  /** True when the same file began a moment ago. */
  private hasJustBegun(): boolean {
    const since = audio!.currentTime - AT_ONCE;
    return [...playing].some(({ address, source, begun }) => source && address === this.address && begun > since);
  }

  pause(): void {
    if (!this.source) return;
    this.played = audio!.currentTime - this.begun;
    this.source.onended = null;
    this.source.stop();
    this.source = null;
  }

  /**
   * Ends the sound and calls `done`, even if it was never heard: music that was interrupted for a fanfare must
   * continue.
   */
  private end(): void {
    if (this.stopped) return;
    this.stop();
    if (this.done) guarded(this.done);
  }

  stop(): void {
    this.pause();
    this.stopped = true;
    this.gain?.disconnect();
    playing.delete(this);
  }
}

let music: Channel | null = null;

export const sound = {
  /**
   * Replaces the current music. `loops` is the number of repetitions, 0 for endless. `done` runs when the file has
   * played to its end, at once when it can't be played, and never after a stop.
   */
  playMusic(address: string, loops = 0, done?: () => void, startSeconds = 0): SoundChannel {
    sound.stopMusic();
    music = new Channel('music', address, loops, done, startSeconds);
    return music;
  },

  playSound(address: string, loops = 1, done?: () => void, startSeconds = 0): SoundChannel {
    return new Channel('sound', address, loops, done, startSeconds);
  },

  stopMusic(): void {
    music?.stop();
    music = null;
  },

  /** Stops every sound that plays this file. */
  stopSound(address: string): void {
    for (const channel of playing) if (channel !== music && channel.address === address) channel.stop();
  },

  /** Stops all sounds. The music goes on. */
  stopSounds(): void {
    for (const channel of playing) if (channel !== music) channel.stop();
  },

  stopAll(): void {
    sound.stopMusic();
    sound.stopSounds();
  },

  get musicVolume(): number {
    return volumes.music.volume;
  },
  set musicVolume(value: number) {
    setVolume('music', { volume: clamp(Number(value) || 0, 0, 1) });
  },
  get soundVolume(): number {
    return volumes.sound.volume;
  },
  set soundVolume(value: number) {
    setVolume('sound', { volume: clamp(Number(value) || 0, 0, 1) });
  },
  get musicMuted(): boolean {
    return volumes.music.muted;
  },
  set musicMuted(muted: boolean) {
    setVolume('music', { muted });
  },
  get soundMuted(): boolean {
    return volumes.sound.muted;
  },
  set soundMuted(muted: boolean) {
    setVolume('sound', { muted });
  },
};

function setVolume(kind: Kind, change: { volume?: number; muted?: boolean }): void {
  Object.assign(volumes[kind], change);
  applyVolume(kind);
}
