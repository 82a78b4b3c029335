/** Animation of a component: property values of its nodes over time, and named moments at which handlers run. */
import type { DisplayNode } from '../display/DisplayNode';
import { guarded } from '../host/report';
import { eachFrame } from '../time/frames';
import { type NumberKey, valueAt } from '../time/keyframes';

type MovedProperty =
  | 'x'
  | 'y'
  | 'alpha'
  | 'scaleX'
  | 'scaleY'
  | 'rotation'
  | 'width'
  | 'height'
  | 'left'
  | 'right'
  | 'top'
  | 'bottom'
  | 'centerX'
  | 'centerY';

export interface TransitionPlan {
  tracks: readonly { node: DisplayNode; prop: MovedProperty; keys: readonly NumberKey[] }[];
  /** Named moments, in milliseconds. */
  marks?: Readonly<Record<string, number>>;
}

const running = new Set<Transition>();

eachFrame('play', (ms) => {
  for (const transition of [...running]) if (running.has(transition)) transition.advance(ms);
});

export class Transition {
  /** True: the animation stands still. */
  paused = false;
  readonly ms: number;
  private readonly marks: readonly (readonly [name: string, at: number])[];
  private readonly handlers = new Map<string, () => void>();
  private time = 0;
  private backwards = false;
  /** Number of marks that this run has passed. */
  private passed = 0;
  private onEnd: (() => void) | null = null;
  /** Counts the runs: `advance` ends when a handler has started another one. */
  private runs = 0;

  constructor(
    readonly name: string,
    private readonly plan: TransitionPlan,
  ) {
    this.marks = Object.entries(plan.marks ?? {}).sort((a, b) => a[1] - b[1]);
    const ends = plan.tracks.map(({ keys }) => keys.at(-1)?.[0] ?? 0);
    this.ms = Math.max(0, ...ends, ...this.marks.map(([, at]) => at));
  }

  get playing(): boolean {
    return running.has(this);
  }

  play(onEnd: (() => void) | null = null): void {
    this.start(false, onEnd);
  }

  /** Plays from the end to the beginning, without running the handlers of the marks. */
  playReverse(onEnd: (() => void) | null = null): void {
    this.start(true, onEnd);
  }

  /** Sets the handler that runs at a mark. Pausing in it holds the animation exactly there. */
  setMark(name: string, handler: () => void): void {
    this.handlers.set(name, handler);
  }

  /** Stops the animation where it is, without calling `onEnd`. */
  stop(): void {
    running.delete(this);
    this.runs += 1;
    this.onEnd = null;
  }

  advance(ms: number): void {
    if (this.paused) return;
    const newTime = this.backwards ? this.time - ms : this.time + ms;
    const { runs } = this;
    while (!this.backwards && this.passed < this.marks.length) {
      const [name, markTime] = this.marks[this.passed]!;
      // Tolerance for rounding errors in added frame times.
      if (markTime > newTime + 1e-6) break;
      this.passed += 1;
      this.show(markTime);
      const handler = this.handlers.get(name);
      if (handler) guarded(handler);
      if (this.paused || runs !== this.runs) return;
    }
    const end = this.backwards ? 0 : this.ms;
    const ended = this.backwards ? newTime < 1e-6 : newTime > this.ms - 1e-6;
    this.show(ended ? end : newTime);
    if (!ended) return;
    const { onEnd } = this;
    this.stop();
    if (onEnd) guarded(onEnd);
  }

  private start(backwards: boolean, onEnd: (() => void) | null): void {
    this.stop();
    this.backwards = backwards;
    this.onEnd = onEnd;
    this.paused = false;
    this.passed = 0;
    this.show(backwards ? this.ms : 0);
    running.add(this);
  }

  private show(time: number): void {
    this.time = Math.min(Math.max(time, 0), this.ms);
    for (const { node, prop, keys } of this.plan.tracks) node[prop] = valueAt(keys, this.time);
  }
}
