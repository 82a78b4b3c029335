/**
 * Plays the animations of a layered figure. With a template it waits for `play`. With a `url`, as in layouts, it loads
 * by itself and repeats its first animation. Sends "label" with the name of every label that it passes, and "stopped"
 * at the end of an animation that does not repeat.
 */
import { DisplayNode } from '../display/DisplayNode';
import type { Rect } from '../display/NodePlace';
import { type Position, renderer } from '../display/Renderer';
import type { Texture } from '../display/Texture';
import { eachFrame } from '../time/frames';
import {
  type Animation,
  AT_REST,
  loadedSkeleton,
  loadSkeleton,
  type PartPose,
  type SkeletonTemplate,
} from './SkeletonTemplate';

class Part {
  position!: Position;
  readonly drawn = renderer.create(this);
  texture: Texture | null = null;
}

/** Figures on the stage with a running animation. */
const playing = new Set<Skeleton>();

eachFrame('play', (ms) => {
  for (const skeleton of [...playing]) if (playing.has(skeleton)) skeleton.advance(ms);
});

export class Skeleton extends DisplayNode {
  playbackRate = 1;
  private _template: SkeletonTemplate | null = null;
  private _url = '';
  /** True while the file at `url` has not been requested because the node is hidden. */
  private waiting = false;
  private poses: PartPose[] = [];
  private parts: Part[] = [];
  private animation: Animation | null = null;
  private repeats = false;
  private running = false;
  /** Counts the calls of `play`: `advance` ends when a handler has started another animation. */
  private runs = 0;
  private time = 0;

  constructor(template: SkeletonTemplate | null = null) {
    super();
    this.template = template;
  }

  get template(): SkeletonTemplate | null {
    return this._template;
  }
  set template(template: SkeletonTemplate | null) {
    if (template === this._template) return;
    this.stop();
    this.animation = null;
    this._template = template;
    this.dropParts();
    if (template) {
      this.poses = template.newPoses();
      this.parts = template.parts.map(() => new Part());
      template.pose(AT_REST, 0, this.poses);
      this.draw();
      this.parts.forEach(({ drawn }, index) => {
        const { blend = 'normal' } = template.parts[index]!;
        if (blend !== 'normal') drawn.look({ gray: false, matrix: null, blend });
        this.drawn.insert(drawn, index);
      });
    }
    this.hitArea = template && { rect: template.bounds };
  }

  /** Address of the figure's file. A hidden node loads it when it is first shown. */
  get url(): string {
    return this._url;
  }
  set url(address: string) {
    address ||= '';
    if (address === this._url) return;
    this._url = address;
    this.waiting = address !== '';
    if (!address) this.template = null;
    this.fetch();
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    if (this.waiting) this.fetch();
  }

  get animationCount(): number {
    return this._template?.animations.length ?? 0;
  }

  animationName(index: number): string {
    return this._template?.animations[index]?.name ?? '';
  }

  get isPlaying(): boolean {
    return this.running;
  }

  /** Area that the figure covers around its origin. Edge distances position the origin itself. */
  get bounds(): Rect {
    return this._template?.bounds ?? { x: 0, y: 0, width: 0, height: 0 };
  }

  /**
   * Plays an animation by name or number. A number past the last one plays the first, an unknown name changes nothing.
   */
  play(nameOrIndex: string | number, loop = true): void {
    const animation = this._template?.find(nameOrIndex);
    if (!animation) return;
    this.animation = animation;
    this.runs += 1;
    this.repeats = loop;
    this.running = true;
    this.time = 0;
    if (this.staged) playing.add(this);
    this.show();
  }

  /** Stops the animation at the current moment. */
  stop(): void {
    this.running = false;
    playing.delete(this);
  }

  advance(ms: number): void {
    const { animation, runs } = this;
    const isVisible = isShown(this);
    // A hidden figure is not advanced, unless its animation ends: somebody may wait for that.
    if (!animation || (!isVisible && this.repeats)) return;
    const from = this.time;
    const length = Math.max(animation.ms, 1);
    const ended = !this.repeats && from + ms * this.playbackRate >= length - 1e-6;
    this.time = ended ? length : from + ms * this.playbackRate;
    const { time } = this;
    for (const name of passedLabels(animation, from, time, length)) {
      this.event('label', name);
      if (runs !== this.runs || !this.running) return;
    }
    if (this.repeats) this.time = time % length;
    if (isVisible) this.show();
    if (!ended) return;
    this.stop();
    this.event('stopped');
  }

  override onEnable(): void {
    if (this.running) playing.add(this);
  }

  override onDisable(): void {
    playing.delete(this);
  }

  override onDestroy(): void {
    this.stop();
    this.dropParts();
  }

  private fetch(): void {
    if (!this.visible || !this._url || this.destroyed) return;
    const address = this._url;
    this.waiting = false;
    const template = loadedSkeleton(address);
    if (template) this.perform(template);
    else loadSkeleton(address, (loaded) => this._url === address && this.perform(loaded));
  }

  private perform(template: SkeletonTemplate | null): void {
    if (this.destroyed) return;
    this.template = template;
    this.play(0);
  }

  private dropParts(): void {
    for (const { drawn } of this.parts) drawn.destroy();
    this.parts = [];
  }

  private show(): void {
    this._template!.pose(this.animation!, this.time, this.poses);
    this.draw();
  }

  private draw(): void {
    this.parts.forEach((part, index) => {
      const { picture, x, y, a, b, c, d, alpha } = this.poses[index]!;
      const { drawn } = part;
      drawn.show(picture !== null && alpha > 0);
      if (!picture) return;
      const { texture, jointX, jointY } = picture;
      if (texture !== part.texture) drawn.picture(texture, texture.width, texture.height, null);
      part.texture = texture;
      const scaleX = Math.hypot(a, b);
      part.position.set(x, y);
      drawn.shape(scaleX, scaleX && (a * d - b * c) / scaleX, (Math.atan2(b, a) * 180) / Math.PI, jointX, jointY);
      drawn.fade(alpha);
    });
  }
}

/** The labels passed between two moments. With a repeating animation, `to` can lie beyond its end. */
function* passedLabels({ labels }: Animation, from: number, to: number, length: number): Generator<string> {
  for (let start = 0; labels.length && start < to; start += length) {
    for (const [ms, name] of labels) {
      const moment = start + ms;
      if (moment <= to && (moment > from || (moment === 0 && from === 0))) yield name;
    }
  }
}

function isShown(node: DisplayNode): boolean {
  for (let ancestor: DisplayNode | null = node; ancestor; ancestor = ancestor.parent)
    if (!ancestor.visible) return false;
  return true;
}
