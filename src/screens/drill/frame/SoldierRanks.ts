/**
 * Soldiers of one kind drawn up in ranks: the more there are, the fuller these are. They stand around the node's place.
 */
import { DisplayNode } from '../../../engine/index';
import { isLarge, type Moment } from '../../../plans/drill/troops';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from './Trooper';

interface Room {
  across: number;
  down: number;
  most: number;
  /** Men in one rank, by the number of all men. */
  files(men: number): number;
}

const FOOT: Room = { across: 96, down: 54, most: 15, files: (men) => (men <= 9 ? 3 : men <= 12 ? 4 : 5) };
const LARGE: Room = { across: 176, down: 80, most: 6, files: (men) => (men <= 4 ? 2 : 3) };

const EXERCISE: readonly Moment[] = ['stand', 'attack', 'stand', 'walk'];

export class SoldierRanks extends DisplayNode {
  private troopers: Trooper[] = [];
  private drawnRanks = '';
  private beat = 0;

  constructor(private readonly size: number) {
    super();
    this.mouseEnabled = false;
  }

  /** Shows one man for each `each` soldiers. A man with a horse or a machine stands for more. */
  muster(kind: number, count: number, each: number): void {
    const face = SoliderCfg.getInstance().getSoldierCfgById(kind)?.faceName ?? 'none_1';
    const { across, down, most, files } = isLarge(face) ? LARGE : FOOT;
    const men = Math.min(most, Math.max(1, Math.round(count / (isLarge(face) ? each * 2.5 : each))));
    if (this.drawnRanks === `${face} ${men}`) return;
    this.drawnRanks = `${face} ${men}`;
    this.destroyChildren();
    const inRank = Math.min(men, files(men));
    this.troopers = Array.from({ length: men }, (_, index) => {
      const rank = Math.floor(index / inRank);
      const menInRank = Math.min(inRank, men - rank * inRank);
      const x = (index % inRank) - (menInRank - 1) / 2 + (rank % 2 ? 0.2 : 0);
      const size = this.size * (1 - rank * 0.05);
      return new Trooper()
        .dress(face, 'shu')
        .scale(size)
        .place(x * across * size, -rank * down * this.size);
    });
    // The front rank hides those behind it.
    this.addChildren(...this.troopers.toReversed());
  }

  /** Lets the men shift from foot to foot. */
  march(): void {
    for (const trooper of this.troopers) trooper.march();
  }

  /** Shows the next move of the exercise. With `isDone` the men stand and wait. */
  exercise(isDone: boolean): void {
    this.beat = isDone ? 0 : (this.beat + 1) % EXERCISE.length;
    for (const trooper of this.troopers) trooper.pose(EXERCISE[this.beat]!);
  }
}
