/**
 * Movement of a scroll position along one axis: dragged, thrown, or gliding to a goal. Units are pixels and
 * milliseconds.
 */
import { clamp } from '../base/num';

export const scrollSettings = {
  /** Share of its speed that a thrown position keeps in a sixtieth of a second. */
  decelerationRate: 0.967,
};
/** The same beyond an elastic end. */
const KEPT_BEYOND = 0.215;
/** Share of the distance to its goal that is left after a hundred milliseconds. */
const LEFT = 0.25;
/**
 * The speed of a throw is measured over the last part of the drag: at least this many milliseconds and `FEWEST_STEPS`
 * frames.
 */
const THROW = 60;
const FEWEST_STEPS = 3;
/** Below this speed, a thrown position stops. */
const SLOWEST = 0.03;
/** Above this speed, a press is meant to stop the movement. */
const FAST = 0.15;
/** Beyond an elastic end, the position follows the finger by this share of its distance. */
const STRETCH = 0.4;

export class ScrollAxis {
  value = 0;
  min = 0;
  max = 0;
  /** True: the position can be dragged beyond the ends, and returns when released. */
  elastic = false;
  private speed = 0;
  private goal: number | null = null;
  private held = false;
  /** True from the release of the finger until `advance` has taken over its speed. */
  private thrown = false;
  /** Distance that the finger has moved since the last frame. */
  private dragged = 0;
  /** Distances and durations of the frames before. */
  private steps: { ms: number; way: number }[] = [];

  get moving(): boolean {
    return this.held || this.thrown || this.speed !== 0 || this.goal !== null;
  }

  /** True while a thrown position is still fast. */
  get flying(): boolean {
    return !this.held && Math.abs(this.speed) > FAST;
  }

  /** The goal of a glide, or the current position. */
  get target(): number {
    return this.goal ?? this.value;
  }

  setRange(min: number, max: number): void {
    this.min = min;
    this.max = max;
    if (this.goal !== null) this.goal = clamp(this.goal, min, max);
    if (!this.elastic || !this.moving) this.value = clamp(this.value, min, max);
  }

  jump(position: number): void {
    this.stop();
    this.value = clamp(position, this.min, this.max);
  }

  /** Moves to a position smoothly. */
  glide(position: number): void {
    this.speed = 0;
    this.goal = clamp(position, this.min, this.max);
  }

  hold(): void {
    this.stop();
    this.held = true;
  }

  drag(distance: number): void {
    this.dragged += distance;
    const isBeyondEnd = this.value < this.min || this.value > this.max;
    const position = this.value + distance * (isBeyondEnd ? STRETCH : 1);
    this.value = this.elastic ? position : clamp(position, this.min, this.max);
  }

  /** Ends the drag. The position continues at the speed of the finger. */
  release(): void {
    this.thrown = this.held;
    this.held = false;
  }

  stop(): void {
    this.held = false;
    this.thrown = false;
    this.goal = null;
    this.speed = 0;
    this.dragged = 0;
    this.steps = [];
  }

  advance(ms: number): void {
    if (this.held || this.thrown) this.noteStep(ms);
    if (this.held) return;
    if (this.thrown) {
      const sum = (key: 'ms' | 'way') => this.steps.reduce((total, step) => total + step[key], 0);
      this.speed = sum('way') / Math.max(sum('ms'), 1);
      this.thrown = false;
      this.steps = [];
    }
    const end = clamp(this.value, this.min, this.max);
    if (this.goal === null && Math.abs(this.speed) < SLOWEST) {
      this.speed = 0;
      if (end !== this.value) this.goal = end;
    }
    if (this.goal !== null) {
      this.value = this.goal + (this.value - this.goal) * LEFT ** (ms / 100);
      if (Math.abs(this.value - this.goal) < 0.5) this.jump(this.goal);
      return;
    }
    this.fly(ms, end === this.value ? scrollSettings.decelerationRate : KEPT_BEYOND);
    if (!this.elastic && clamp(this.value, this.min, this.max) !== this.value) this.jump(this.value);
  }

  /** Records a frame of the drag. The frame in which the finger was released counts only if the finger has moved. */
  private noteStep(ms: number): void {
    if (this.held || this.dragged) this.steps.push({ ms, way: this.dragged });
    this.dragged = 0;
    const last = this.steps.slice(1);
    if (last.length >= FEWEST_STEPS && last.reduce((total, step) => total + step.ms, 0) >= THROW) this.steps = last;
  }

  /** Continues a throw. In a sixtieth of a second, the speed falls to the share `kept`. */
  private fly(ms: number, kept: number): void {
    const frame = 1000 / 60;
    const remaining = kept ** (ms / frame);
    this.value += (this.speed * (1 - remaining) * -frame) / Math.log(kept);
    this.speed *= remaining;
  }
}
