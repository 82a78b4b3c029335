/**
 * Movement of a scrolled position along one axis: dragged, thrown, or on its way to a goal. In pixels and milliseconds.
 */
import { clamp } from '../base/num';

export const scrollSettings = {
  /** Share of its speed that a thrown position keeps over a sixtieth of a second. */
  decelerationRate: 0.967,
};
/** The same beyond an elastic end. */
const KEPT_BEYOND = 0.215;
/** Part of the way to its goal that a position still has before it after a hundred milliseconds. */
const LEFT = 0.25;
/** Last part of a drag that decides on the speed of the throw, in time and in frames at least. */
const THROW = 60;
const FEWEST_STEPS = 3;
/** Slower than this, a thrown position stands still. */
const SLOWEST = 0.03;
/** Faster than this, it flies: a press means to stop it. */
const FAST = 0.15;
/** Share of the way by which an elastic position follows a finger beyond its end. */
const STRETCH = 0.4;

export class ScrollAxis {
  value = 0;
  min = 0;
  max = 0;
  /** True: a drag may pull beyond the ends, from where the position comes back. */
  elastic = false;
  private speed = 0;
  private goal: number | null = null;
  private held = false;
  /** True from the moment the finger leaves until its speed has been taken over. */
  private thrown = false;
  /** Way of the finger since the last frame, and in the frames before. */
  private dragged = 0;
  private steps: { ms: number; way: number }[] = [];

  get moving(): boolean {
    return this.held || this.thrown || this.speed !== 0 || this.goal !== null;
  }

  /** True after a throw, until the position has become slow. */
  get flying(): boolean {
    return !this.held && Math.abs(this.speed) > FAST;
  }

  /** Goal of the position, or its place while it stands. */
  get target(): number {
    return this.goal ?? this.value;
  }

  setRange(min: number, max: number): void {
    this.min = min;
    this.max = max;
    if (this.goal !== null) this.goal = clamp(this.goal, min, max);
    if (!this.elastic || !this.moving) this.value = clamp(this.value, min, max);
  }

  jump(to: number): void {
    this.stop();
    this.value = clamp(to, this.min, this.max);
  }

  /** Moves there smoothly. */
  glide(to: number): void {
    this.speed = 0;
    this.goal = clamp(to, this.min, this.max);
  }

  hold(): void {
    this.stop();
    this.held = true;
  }

  drag(way: number): void {
    this.dragged += way;
    const beyond = this.value < this.min || this.value > this.max;
    const to = this.value + way * (beyond ? STRETCH : 1);
    this.value = this.elastic ? to : clamp(to, this.min, this.max);
  }

  /** Lets go: the position flies on as fast as the finger was. */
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

  /** A throw is as fast as the finger in its last moments; the frame in which it left counts only if it moved. */
  private noteStep(ms: number): void {
    if (this.held || this.dragged) this.steps.push({ ms, way: this.dragged });
    this.dragged = 0;
    const last = this.steps.slice(1);
    if (last.length >= FEWEST_STEPS && last.reduce((total, step) => total + step.ms, 0) >= THROW) this.steps = last;
  }

  /** Moves on with a speed that falls by the same share in every moment. */
  private fly(ms: number, kept: number): void {
    const frame = 1000 / 60;
    const left = kept ** (ms / frame);
    this.value += (this.speed * (1 - left) * -frame) / Math.log(kept);
    this.speed *= left;
  }
}
