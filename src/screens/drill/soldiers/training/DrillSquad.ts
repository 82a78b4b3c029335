/** Recruits on the training ground: the more there are, the fuller their ranks. They exercise together, blow by blow. */
import { DisplayNode } from '../../../../engine/index';
import { isLarge, type Moment } from '../../../../plans/drill/troops';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { Trooper } from '../../frame/Trooper';

interface Ranks {
  columns: number;
  rows: number;
  across: number;
  down: number;
  size: number;
  /** Recruits for whom one stands there. */
  each: number;
}

const FOOT: Ranks = { columns: 5, rows: 3, across: 82, down: 36, size: 0.7, each: 8 };
const LARGE: Ranks = { columns: 3, rows: 2, across: 166, down: 64, size: 0.66, each: 20 };

const EXERCISE: readonly Moment[] = ['stand', 'attack', 'stand', 'walk'];

export class DrillSquad extends DisplayNode {
  private troopers: Trooper[] = [];
  private kind = 0;
  private shown = 0;
  private beat = 0;

  /** They stand around the node's own place. */
  muster(kind: number, count: number): void {
    const face = SoliderCfg.getInstance().getSoldierCfgById(kind)?.faceName ?? 'none_1';
    const { columns, rows, across, down, size, each } = isLarge(face) ? LARGE : FOOT;
    const shown = Math.min(columns * rows, Math.ceil(count / each));
    if (kind === this.kind && shown === this.shown) return;
    Object.assign(this, { kind, shown });
    this.destroyChildren();
    this.troopers = Array.from({ length: shown }, (_, place) => {
      const rank = Math.floor(place / columns);
      const inRank = Math.min(columns, shown - rank * columns);
      const x = ((place % columns) - (inRank - 1) / 2) * across;
      return new Trooper()
        .dress(face, 'shu')
        .scale(size)
        .place(x, -rank * down);
    });
    // The front rank hides those behind it.
    this.addChildren(...this.troopers.toReversed());
  }

  /** The next blow, or, with `isDone`, they stand and wait. */
  exercise(isDone: boolean): void {
    this.beat = isDone ? 0 : (this.beat + 1) % EXERCISE.length;
    for (const trooper of this.troopers) trooper.pose(EXERCISE[this.beat]!);
  }
}
