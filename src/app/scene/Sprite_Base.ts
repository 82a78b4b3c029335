/** Base of all sprites on which animations can be played. */
import type { AnimationRow } from '../../state/rows';
import { GameSprite } from './GameSprite';
import { Sprite_Animation } from './Sprite_Animation';

export interface Motion {
  index: number;
  /** Name of the animation in the skeleton. */
  animation: string;
  loop: boolean;
}

const motion = (index: number, animation: string, loop: boolean): Motion => ({ index, animation, loop });

/** Frame of the clip for each cell of a battler's sheet. */
const FRAMES = [
  [1, 0, 1, 2, 3, 4, 1, 0, 1],
  [0, 1, 0, 2, 3, 4, 11, 11, 11],
  [5, 8, 5, 2, 3, 4, 6, 7, 6],
  [8, 8, 8, 2, 3, 4, 5, 0, 9],
  [10, 10, 10, 2, 3, 4, 7, 7, 7],
  [5, 5, 5, 11, 11, 11, 6, 6, 6],
];

export class Sprite_Base extends GameSprite {
  static readonly MOTIONS: Readonly<Record<string, Motion>> = {
    walk: motion(0, 'walk', true),
    wait: motion(1, 'stand', true),
    chant: motion(2, 'attack', true),
    guard: motion(3, 'defense', true),
    damage: motion(4, 'hit', false),
    evade: motion(5, 'attack', false),
    thrust: motion(6, 'attack', false),
    swing: motion(7, 'attack', false),
    missile: motion(8, 'attack', false),
    skill: motion(9, 'attack', false),
    spell: motion(10, 'attack', false),
    item: motion(11, 'walk', false),
    escape: motion(12, 'walk', true),
    victory: motion(13, 'walk', true),
    dying: motion(14, 'die', true),
    abnormal: motion(15, 'walk', true),
    sleep: motion(16, 'walk', true),
    dead: motion(17, 'die', true),
  };

  /** The same frames by column, "x" and row. */
  static readonly frameIdx: Readonly<Record<string, number>> = Object.fromEntries(
    FRAMES.flatMap((row, cy) => row.map((frame, cx) => [`${cx}x${cy}`, frame])),
  );

  /** Clip that a subclass plays as an effect. */
  _ani: { isPlaying: boolean } | null = null;
  _animationSprites: Sprite_Animation[] = [];
  _effectTarget: GameSprite & { hide(): void; show(): void } = this;
  _hiding = false;

  override update(): void {
    super.update();
    this.updateVisibility();
    this.updateAnimationSprites();
  }

  hide(): void {
    this._hiding = true;
    this.updateVisibility();
  }

  show(): void {
    this._hiding = false;
    this.updateVisibility();
  }

  updateVisibility(): void {
    this.visible = !this._hiding;
  }

  /** Plays an animation in front of this sprite, as a child of the same parent. */
  startAnimation(
    animation: AnimationRow | null,
    mirror: boolean,
    delay: number,
    pivotX = 0,
    pivotY = 0,
    width = 0,
    height = 0,
  ): void {
    const sprite = new Sprite_Animation();
    sprite.setSize(width, height);
    sprite.at({ pivotX, pivotY });
    sprite.setup(this._effectTarget, animation, mirror, delay);
    this.parent?.addChild(sprite);
    this._animationSprites.push(sprite);
  }

  updateAnimationSprites(): void {
    if (!this._animationSprites.length) return;
    const sprites = this._animationSprites;
    this._animationSprites = sprites.filter((sprite) => sprite.isPlaying());
    for (const sprite of sprites) if (!sprite.isPlaying()) sprite.remove();
  }

  isAnimationPlaying(): boolean {
    return !!this._ani?.isPlaying || this._animationSprites.length > 0;
  }
}
