/** A balloon above a character that shows a feeling, as an animation of eight pictures. */
import { loadSystem } from '../../../app/resources/addresses';
import { Sprite_Base } from '../../../app/scene/Sprite_Base';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { host } from '../../../engine/host/host';
import { loader } from '../../../engine/loader/loader';

const FRAMES = 8;
const KINDS = 15;
const FRAME_MS = 192;
const OVER_CHARACTERS = 7;

export class Sprite_Balloon extends Sprite_Base {
  private _balloonId = 0;
  private _curIdx = 0;
  private _intervalId: unknown = null;
  private _isPlaying = true;
  private isReady = false;
  private readonly pictures = new FrameClip(loadSystem('Balloon'), FRAMES, KINDS);

  constructor() {
    super();
    this.zOrder = OVER_CHARACTERS;
    this.addChild(this.pictures.at({ anchorX: 0.5, anchorY: 1, visible: false }));
    // The balloon also runs if its picture can't be loaded, because a story may wait for its end.
    loader.withImage(loadSystem('Balloon'), () => {
      this.isReady = true;
      if (this._balloonId > 0 && !this.destroyed) this.start();
    });
  }

  /** Starts the balloon as soon as its picture has been loaded. */
  setup(balloonId: number): void {
    this._balloonId = balloonId;
    this._isPlaying = true;
    if (this.isReady) this.start();
  }

  isPlaying(): boolean {
    return this._isPlaying;
  }

  override onDestroy(): void {
    this.stop();
  }

  private start(): void {
    this.stop();
    const first = (this._balloonId - 1) * FRAMES;
    this._curIdx = 0;
    this._balloonId = 0;
    this._intervalId = host.every(FRAME_MS, () => {
      if (this._curIdx >= FRAMES) {
        this.stop();
        this._isPlaying = false;
        return;
      }
      this.pictures.index = first + this._curIdx;
      this.pictures.visible = true;
      this._curIdx += 1;
    });
  }

  private stop(): void {
    if (this._intervalId !== null) host.cancel(this._intervalId);
    this._intervalId = null;
  }
}
