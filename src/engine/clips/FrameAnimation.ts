/**
 * Animation made of pictures. It follows the engine's clock, also while it is hidden. Sends "frame" with the frame's
 * number before each frame is drawn, and "complete" at the end of a run that does not repeat.
 */
import { Texture } from '../display/Texture';
import { Atlas } from '../loader/atlas';
import { loader } from '../loader/loader';
import { timer } from '../time/frames';
import { Image } from '../widgets/Image';

export class FrameAnimation extends Image {
  /** Starts to play as soon as the pictures have loaded. */
  autoPlay = false;
  private frames: readonly Texture[] = [];
  private _source: string | readonly string[] = '';
  private _interval: number;
  private loading = false;
  private playing = false;
  private repeats = true;
  private index = 0;

  constructor(source: string | readonly string[] = '', interval = 50, autoPlay = false) {
    super();
    this._interval = interval;
    this.autoPlay = autoPlay;
    this.source = source;
  }

  /** Address of an atlas, or of each picture. */
  get source(): string | readonly string[] {
    return this._source;
  }
  set source(source: string | readonly string[]) {
    if (String(source) === String(this._source)) return;
    this._source = source;
    // The new pictures begin with the first one. A running animation waits until they have loaded.
    if (this.frames.length) this.index = 0;
    timer.clear(this, this.next);
    const addresses = typeof source === 'string' ? [source] : source;
    const loadedFrames = () => addresses.map((address) => loader.getRes(address)).flatMap(framesOf);
    this.frames = addresses.every((address) => loader.getRes(address)) ? loadedFrames() : [];
    this.loading = this.frames.length === 0 && source.length > 0;
    if (!this.loading) {
      this.begin();
      return;
    }
    loader.load(addresses, () => {
      if (this._source !== source || this.destroyed) return;
      this.loading = false;
      this.frames = loadedFrames();
      this.begin();
    });
  }

  /** Milliseconds per frame. */
  get interval(): number {
    return this._interval;
  }
  set interval(interval: number) {
    if (interval === this._interval) return;
    this._interval = interval;
    if (this.playing && !this.loading) timer.loop(interval, this, this.next);
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  /** Starts at once, or when the pictures have loaded. */
  play(start = 0, loop = true): this {
    if (this.destroyed) return this;
    this.playing = true;
    this.repeats = loop;
    this.index = start;
    if (!this.loading) this.run();
    return this;
  }

  stop(): void {
    this.playing = false;
    timer.clear(this, this.next);
  }

  override destroy(withChildren = true): void {
    super.destroy(withChildren);
    this.frames = [];
  }

  private begin(): void {
    if (this.playing) this.run();
    else if (this.autoPlay && this.frames.length) this.play();
  }

  private run(): void {
    timer.loop(this._interval, this, this.next);
    this.show();
  }

  private next(): void {
    this.index += 1;
    if (this.index < this.frames.length) return this.show();
    if (this.repeats && this.frames.length) {
      this.index = 0;
      return this.show();
    }
    // Sent even when there is no picture, so that nobody waits for a missing effect.
    this.stop();
    this.event('complete');
  }

  private show(): void {
    const frame = this.frames[this.index];
    if (!frame) return;
    this.texture = frame;
    this.event('frame', this.index);
  }
}

function framesOf(content: unknown): Texture[] {
  if (content instanceof Atlas) return content.frames;
  return content instanceof Texture ? [content] : [];
}
