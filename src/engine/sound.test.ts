import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { sound } from './sound';
import { advance, finishLoading, serveFiles, settle } from './testing';

/**
 * A simulated audio device, whose clock is controlled by the test. The length of a file in seconds is its number of
 * bytes.
 */
const device = {
  state: 'suspended',
  currentTime: 0,
  sources: [] as FakeSource[],
  tellState: () => {},
  turn(state: string) {
    device.state = state;
    device.tellState();
  },
  advance(seconds: number) {
    device.currentTime += seconds;
    for (const source of [...device.sources]) if (source.end <= device.currentTime) source.finish();
  },
};

class FakeSource {
  buffer = { duration: 0 };
  loop = false;
  end = 0;
  offset = 0;
  onended: (() => void) | null = null;
  connect() {}
  start(_when: number, offset: number) {
    this.offset = offset;
    this.end = this.loop ? Number.POSITIVE_INFINITY : device.currentTime + this.buffer.duration - offset;
    device.sources.push(this);
  }
  stop(when?: number) {
    if (when === undefined) this.finish();
    else this.end = when;
  }
  finish() {
    device.sources.splice(device.sources.indexOf(this), 1);
    this.onended?.();
  }
}

const page = new EventTarget() as EventTarget & { hidden: boolean };

beforeAll(() => {
  class FakeContext {
    destination = {};
    get state() {
      return device.state;
    }
    get currentTime() {
      return device.currentTime;
    }
    createGain = () => ({ gain: { value: 1 }, connect() {}, disconnect() {} });
    createBufferSource = () => new FakeSource();
    decodeAudioData = async (file: ArrayBuffer) => ({ duration: file.byteLength });
    set onstatechange(tell: () => void) {
      device.tellState = tell;
    }
    resume = async () => device.turn('running');
  }
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('window', page);
  vi.stubGlobal('document', page);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  serveFiles({
    'a.mp3': new ArrayBuffer(10),
    'b.mp3': new ArrayBuffer(4),
    'long.mp3': new ArrayBuffer(110),
    'bad.mp3': null,
  });
});

beforeEach(() => {
  sound.stopAll();
  page.hidden = false;
});

async function press(): Promise<void> {
  page.dispatchEvent(new Event('pointerdown'));
  await settle();
}

async function heard(): Promise<void> {
  await finishLoading();
  // Music loads after everything else.
  advance(16);
  await settle();
  await finishLoading();
  await settle();
}

describe('sound', () => {
  it('delays music and long sounds until the first press, and drops others before it', async () => {
    const music = sound.playMusic('a.mp3', 0, undefined, 3);
    const early = sound.playSound('b.mp3');
    sound.playSound('long.mp3');
    await heard();
    expect(device.sources).toHaveLength(0);
    expect(music.stopped).toBe(false);
    expect(early.stopped).toBe(true);
    await press();
    expect(device.sources).toMatchObject([
      { offset: 3, loop: true },
      { offset: 0, loop: false },
    ]);
    device.advance(8);
    expect(music.position).toBe(1);
  });

  it('repeats a file, and calls back only at its natural end', async () => {
    const [done, never] = [vi.fn(), vi.fn()];
    const twice = sound.playSound('b.mp3', 2, done);
    const cut = sound.playSound('a.mp3', 1, never);
    await heard();
    device.advance(3);
    sound.stopSound('long.mp3');
    expect(cut.stopped).toBe(false);
    cut.stop();
    device.advance(4.9);
    expect(twice.stopped).toBe(false);
    device.advance(0.1);
    expect(twice.stopped).toBe(true);
    expect(done).toHaveBeenCalledTimes(1);
    expect(never).toHaveBeenCalledTimes(0);
  });

  it('plays a sound once when it is wanted many times at once', async () => {
    for (let fallen = 0; fallen < 9; fallen++) sound.playSound('b.mp3');
    await heard();
    expect(device.sources.length).toBe(1);
    device.advance(0.2);
    sound.playSound('b.mp3');
    await heard();
    expect(device.sources.length).toBe(2);
  });

  it('replaces music, and ignores a file that cannot be played', async () => {
    const first = sound.playMusic('a.mp3');
    const done = vi.fn();
    const second = sound.playMusic('bad.mp3', 1, done);
    const third = sound.playSound('missing.mp3', 1, done);
    sound.playSound('missing.mp3', 1, done).stop();
    await heard();
    expect([first, second, third].map(({ stopped }) => stopped)).toEqual([true, true, true]);
    // Callers who wait for the end must continue.
    expect(done).toHaveBeenCalledTimes(2);
  });

  it('pauses music and long sounds, but no others, while the page is in the background', async () => {
    const music = sound.playMusic('a.mp3');
    sound.playSound('long.mp3');
    sound.playSound('b.mp3', 0);
    await heard();
    device.advance(2);
    page.hidden = true;
    page.dispatchEvent(new Event('visibilitychange'));
    device.advance(50);
    expect(device.sources).toHaveLength(1);
    expect(music.position).toBe(2);
    expect(music.stopped).toBe(false);
    page.hidden = false;
    page.dispatchEvent(new Event('visibilitychange'));
    device.advance(1);
    expect([device.sources.length, music.position]).toEqual([3, 3]);
  });

  it('continues music when the device gives the sound back after the page has come back', async () => {
    sound.playMusic('a.mp3');
    await heard();
    const turnsTo = (hidden: boolean) => {
      page.hidden = hidden;
      page.dispatchEvent(new Event('visibilitychange'));
    };
    turnsTo(true);
    device.turn('interrupted');
    turnsTo(false);
    expect(device.sources.length).toBe(0);
    device.turn('running');
    expect(device.sources.length).toBe(1);
  });
});
