/** Plays an animation of the animation table on a target: pictures, flashes, hiding and sounds. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';
import type { AnimationRow } from '../../state/rows';
import { loadAnimation } from '../resources/addresses';
import { AudioManager } from '../sound/AudioManager';
import { GameSprite } from './GameSprite';
import { ScreenSprite } from './ScreenSprite';

type Target = GameSprite & { hide(): void; show(): void };
type Timing = AnimationRow['timings'][number];

const CELLS = 16;
const CELL_SIZE = 192;
const CELLS_PER_ROW = 5;
/** Patterns from this number on come from the second sheet. */
const SECOND_SHEET = 100;
const STEPS_PER_FRAME = 4;

/** Indexes of the values in a cell. */
const PATTERN = 0;
const SCALE = 3;
const ROTATION = 4;
const MIRROR = 5;
const OPACITY = 6;

const ON_SCREEN = 3;

export class Sprite_Animation extends GameSprite {
  /**
   * Screen-wide animations that were started since the last step. With several targets, only the first sprite plays the
   * sounds.
   */
  private static readonly soundsPlayed = new Set<AnimationRow>();
  /** The same for the pictures: only the first sprite draws them. */
  private static readonly picturesDrawn = new Set<AnimationRow>();

  private _target: Target | null = null;
  private _animation: AnimationRow | null = null;
  private _mirror = false;
  private _delay = 0;
  private _duration = 0;
  private _flashColor = [0, 0, 0, 0];
  private _flashDuration = 0;
  private _screenFlashDuration = 0;
  private _hidingDuration = 0;
  private readonly sheets: (Texture | null)[] = [null, null];
  private loadingSheets = 0;
  private _cellSprites: DisplayNode[] = [];
  private _screenFlashSprite: ScreenSprite | null = null;
  private _duplicated = false;

  constructor() {
    super();
    this.zOrder = 8;
  }

  setup(target: Target | null, animation: AnimationRow | null, mirror: boolean, delay: number): void {
    this._target = target;
    this._animation = animation;
    this._mirror = mirror;
    this._delay = delay;
    if (!animation) return;
    this._duration = animation.frames.length * STEPS_PER_FRAME + 1;
    this.loadBitmaps(animation);
    this.createSprites(animation);
  }

  /** Ends the animation and removes its flash and hiding from the target. */
  remove(): void {
    if (!this.parent) return;
    this.destroy();
    this._target?.setBlendColor([0, 0, 0, 0]);
    this._target?.show();
  }

  override update(): void {
    this.updateMain();
    this.updateFlash();
    this.updateScreenFlash();
    this.updateHiding();
    Sprite_Animation.soundsPlayed.clear();
    Sprite_Animation.picturesDrawn.clear();
  }

  isPlaying(): boolean {
    return this._duration > 0;
  }

  isReady(): boolean {
    return this.loadingSheets === 0;
  }

  startFlash(color: readonly number[], duration: number): void {
    this._flashColor = [...color];
    this._flashDuration = duration;
  }

  startScreenFlash(color: readonly number[], duration: number): void {
    this._screenFlashDuration = duration;
    const [red = 0, green = 0, blue = 0, alpha = 0] = color;
    this._screenFlashSprite?.setColor(red, green, blue);
    if (this._screenFlashSprite) this._screenFlashSprite.opacity = alpha;
  }

  startHiding(duration: number): void {
    this._hidingDuration = duration;
    this._target?.hide();
  }

  absoluteX(): number {
    return this.sumOverParents((node) => node.x);
  }
  absoluteY(): number {
    return this.sumOverParents((node) => node.y);
  }

  private sumOverParents(value: (node: DisplayNode) => number): number {
    let sum = 0;
    for (let node: DisplayNode | null = this; node; node = node.parent) sum += value(node);
    return sum;
  }

  private loadBitmaps({ animation1Name, animation2Name }: AnimationRow): void {
    [animation1Name, animation2Name].forEach((name, index) => {
      if (!name) return;
      this.loadingSheets += 1;
      loader.load(loadAnimation(name), (sheet: Texture | null) => {
        this.sheets[index] = sheet;
        this.loadingSheets -= 1;
      });
    });
  }

  private createSprites(animation: AnimationRow): void {
    const { soundsPlayed, picturesDrawn } = Sprite_Animation;
    const isScreenWide = animation.position === ON_SCREEN;
    if (!picturesDrawn.has(animation)) {
      this.createCellSprites();
      if (isScreenWide) picturesDrawn.add(animation);
      this._screenFlashSprite = this.addChild(new ScreenSprite());
    }
    this._duplicated = soundsPlayed.has(animation);
    if (isScreenWide) soundsPlayed.add(animation);
  }

  private createCellSprites(): void {
    this._cellSprites = Array.from({ length: CELLS }, () => {
      const cell = this.addChild(new DisplayNode());
      cell.setSize(CELL_SIZE, CELL_SIZE);
      return cell.at({ pivotX: CELL_SIZE / 2, pivotY: CELL_SIZE / 2, visible: false });
    });
  }

  private updateMain(): void {
    if (!this.isPlaying() || !this.isReady()) return;
    if (this._delay > 0) {
      this._delay -= 1;
      return;
    }
    this._duration -= 1;
    this.updatePosition();
    if (this._duration % STEPS_PER_FRAME === 0) this.updateFrame();
  }

  private updatePosition(): void {
    const target = this._target;
    const position = this._animation!.position;
    if (position === ON_SCREEN) {
      // The pivot shifts what is drawn, which is compensated here.
      const [x, y] = [this.absoluteX() - this.x, this.absoluteY() - this.y];
      this.place(stageSize.width / 2 + this.pivotX - x, stageSize.height / 2 + this.pivotY - y);
    }
    if (position === ON_SCREEN || !target) return;
    const targetParent = target.parent;
    const isOneLevelUp = targetParent && this.parent === targetParent.parent;
    const lift = position === 0 ? target.height : position === 1 ? target.height / 2 : 0;
    this.place(target.x + (isOneLevelUp ? targetParent.x : 0), target.y + (isOneLevelUp ? targetParent.y : 0) - lift);
  }

  private updateFrame(): void {
    if (this._duration <= 0) return;
    const { frames, timings } = this._animation!;
    const index = frames.length - Math.floor((this._duration + STEPS_PER_FRAME - 1) / STEPS_PER_FRAME);
    this._cellSprites.forEach((sprite, number) => this.updateCellSprite(sprite, frames[index]?.[number]));
    for (const timing of timings) if (timing.frame === index) this.processTimingData(timing);
  }

  private updateCellSprite(sprite: DisplayNode, cell: readonly number[] | undefined): void {
    const pattern = cell?.[PATTERN] ?? -1;
    sprite.visible = pattern >= 0;
    if (!cell || pattern < 0) return;
    const sheet = this.sheets[pattern < SECOND_SHEET ? 0 : 1];
    const x = (pattern % CELLS_PER_ROW) * CELL_SIZE;
    const y = Math.floor((pattern % SECOND_SHEET) / CELLS_PER_ROW) * CELL_SIZE;
    sprite.graphics.clear().drawImage(sheet?.part(x, y, CELL_SIZE, CELL_SIZE) ?? null);
    const scale = cell[SCALE]! / 100;
    const side = (cell[MIRROR] ? -1 : 1) * (this._mirror ? -1 : 1);
    sprite.scale(scale * side, scale);
    sprite.rotation = cell[ROTATION]! * (this._mirror ? -1 : 1);
    sprite.alpha = cell[OPACITY]! / 255;
  }

  private processTimingData({ flashScope, flashColor, flashDuration, se }: Timing): void {
    const steps = flashDuration * STEPS_PER_FRAME;
    if (flashScope === 1) this.startFlash(flashColor, steps);
    else if (flashScope === 2) this.startScreenFlash(flashColor, steps);
    else if (flashScope === 3) this.startHiding(steps);
    if (!this._duplicated && se) AudioManager.playSe(se);
  }

  private updateFlash(): void {
    const stepsLeft = this._flashDuration;
    if (stepsLeft <= 0) return;
    this._flashDuration = stepsLeft - 1;
    this._flashColor[3]! *= (stepsLeft - 1) / stepsLeft;
    this._target?.setBlendColor(this._flashColor);
  }

  private updateScreenFlash(): void {
    const stepsLeft = this._screenFlashDuration;
    const sprite = this._screenFlashSprite;
    if (stepsLeft <= 0) return;
    this._screenFlashDuration = stepsLeft - 1;
    if (!sprite) return;
    sprite.place(this.pivotX - this.absoluteX(), this.pivotY - this.absoluteY());
    sprite.opacity *= (stepsLeft - 1) / stepsLeft;
    sprite.visible = stepsLeft > 1;
  }

  private updateHiding(): void {
    if (this._hidingDuration <= 0) return;
    this._hidingDuration -= 1;
    if (this._hidingDuration === 0) this._target?.show();
  }
}
