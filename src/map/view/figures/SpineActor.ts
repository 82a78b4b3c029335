/**
 * A figure with three skeletons, seen from behind, from the front and from the left. The direction decides which one is
 * visible.
 */
import { loadSpine } from '../../../app/resources/addresses';
import { GameSprite } from '../../../app/scene/GameSprite';
import { type Motion, Sprite_Base } from '../../../app/scene/Sprite_Base';
import { Skeleton } from '../../../engine/skeleton/Skeleton';
import { loadSkeleton, type SkeletonTemplate } from '../../../engine/skeleton/SkeletonTemplate';
import { services } from '../../../services';
import { Facing } from '../../../state/directions';
import { SpineManager } from './SpineManager';

type View = 'B' | 'F' | 'L';

const VIEWS: readonly View[] = ['B', 'F', 'L'];
const VIEW_OF: Readonly<Record<number, View>> = {
  [Facing.DOWN]: 'F',
  [Facing.LEFT]: 'L',
  [Facing.RIGHT]: 'L',
  [Facing.UP]: 'B',
};

interface Followed {
  direction(): number;
  characterName(): string;
}

export class SpineActor extends GameSprite {
  private followed: Followed | null = null;
  private facing: number = Facing.LEFT;
  private motion: Motion = Sprite_Base.MOTIONS['wait']!;
  private readonly skeletons: Partial<Record<View, Skeleton>> = {};
  private current: Skeleton | null = null;
  private speed = 1;
  /** True for a motion that doesn't loop, so that others can wait for its end. */
  private ends = false;

  /** Shows a character and always faces in its direction. */
  follow(character: Followed): this {
    this.followed = character;
    this.setup(character.characterName());
    return this;
  }

  setup(spineName: string): void {
    const folder = SpineManager.getSpineName(spineName);
    if (!folder) return;
    for (const view of VIEWS) {
      loadSkeleton(loadSpine(`${folder}/${folder}_${view}`), (template) => {
        if (template && !this.destroyed) this.build(view, template);
      });
    }
  }

  private build(view: View, template: SkeletonTemplate): void {
    const skeleton = this.addChild(new Skeleton(template));
    skeleton.visible = false;
    this.skeletons[view] = skeleton;
    if (this.loaded()) this.play();
  }

  loaded(): boolean {
    return VIEWS.every((view) => this.skeletons[view]);
  }

  isBusy(): boolean {
    return !!this.current?.isPlaying && this.ends;
  }

  setDirection(direction: number): void {
    this.facing = direction;
  }

  setSpeed(speed: number): void {
    if (speed === this.speed || !this.loaded()) return;
    this.speed = speed;
    for (const view of VIEWS) this.skeletons[view]!.playbackRate = speed;
  }

  /** Starts a motion. A motion that is already playing continues. */
  startMotion(motion?: Motion): void {
    if (motion === this.motion) return;
    this.motion = motion ?? this.motion;
    if (this.loaded()) this.play();
  }

  private play(): void {
    const view = VIEW_OF[this.followed?.direction() ?? this.facing];
    const skeleton = view && this.skeletons[view];
    if (skeleton) {
      const only = skeleton.animationCount === 1;
      skeleton.playbackRate = this.speed;
      const name = only ? 0 : `${view}_${this.motion.animation}`;
      skeleton.play(name, this.motion.loop);
      this.ends = !this.motion.loop && !!skeleton.template?.find(name);
      // If the figure has only one animation, it stands still when the animation stops.
      if (only && this.motion.animation === 'stand') skeleton.stop();
    }
    if (!this.current) this.update();
  }

  override update(): void {
    if (!this.loaded()) return;
    const facing = this.followed?.direction() ?? this.facing;
    const shown = VIEW_OF[facing];
    for (const view of VIEWS) this.skeletons[view]!.visible = view === shown;
    if (shown) {
      this.current = this.skeletons[shown]!;
      if (shown === 'L') this.current.scaleX = Math.abs(this.current.scaleX) * (facing === Facing.RIGHT ? -1 : 1);
    }
    if (facing !== this.facing) {
      this.facing = facing;
      this.play();
    }
  }

  override get width(): number {
    return this.current?.bounds.width ?? super.width;
  }
  override set width(width: number) {
    super.width = width;
  }
  override get height(): number {
    return this.current?.bounds.height ?? super.height;
  }
  override set height(height: number) {
    super.height = height;
  }
}

declare module '../../../services' {
  interface Services {
    SpineActor: typeof SpineActor;
  }
}
services.SpineActor = SpineActor;
