/** The soldiers of a legion in their ranks. Each kind gets as many places as its share in the legion. */
import { DisplayNode } from '../../../engine/index';
import { type CampColor, isLarge, type Moment } from '../../../plans/drill/troops';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from '../frame/Trooper';
import type { Lane } from './lanes';

export interface Soldiers {
  soliderID: readonly number[];
  soliderNumber: readonly number[];
}

interface Rank {
  /** Distance from the squad's place to the rank's foremost man: backwards, and upwards. */
  behind: number;
  above: number;
  size: number;
  men: number;
  across: number;
}

/** Ranks of a squad that has the field for itself, the rear one first. Riders and machines need more room. */
const ALONE = {
  foot: [
    { behind: 0, above: 272, size: 1.1, men: 2, across: 172 },
    { behind: 96, above: 138, size: 1.26, men: 3, across: 178 },
    { behind: 20, above: 0, size: 1.44, men: 3, across: 188 },
  ],
  large: [
    { behind: 0, above: 272, size: 1.08, men: 2, across: 214 },
    { behind: 150, above: 138, size: 1.24, men: 2, across: 248 },
    { behind: 30, above: 0, size: 1.4, men: 2, across: 276 },
  ],
} as const;
const SHARED = { foot: { across: 112, room: 270 }, large: { across: 152, room: 240 } } as const;

function ranksOn({ ranks, size }: Lane, kind: 'foot' | 'large'): readonly Rank[] {
  if (ranks === 3) return ALONE[kind];
  const across = SHARED[kind].across * size;
  const men = Math.floor(SHARED[kind].room / across) + 1;
  const front = { behind: 0, above: 0, size, men, across };
  if (ranks === 1) return [front];
  return [{ behind: across * 0.4, above: 90 * size, size: 0.94 * size, men, across }, front];
}

/** The face for each place, from the rear to the front. The largest kind stands in front. */
function facesFor({ soliderID, soliderNumber }: Soldiers, places: number): string[] {
  const total = soliderNumber.reduce((sum, count) => sum + count, 0);
  const kinds = soliderID
    .map((id, index) => ({
      face: SoliderCfg.getInstance().getSoldierCfgById(id)?.faceName,
      count: soliderNumber[index]!,
    }))
    .sort((one, other) => one.count - other.count);
  return Array.from({ length: places }, (_, index) => {
    let passed = 0;
    const kind = kinds.find(({ count }) => {
      passed += count;
      return passed > ((index + 0.5) / places) * total;
    });
    return kind?.face ?? '';
  });
}

/** The squad of a lane. The node's place is that of the foremost man in the front rank. */
export class Squad extends DisplayNode {
  private troopers: Trooper[] = [];

  muster(soldiers: Soldiers, camp: CampColor, lane: Lane): void {
    this.destroyChildren();
    const places = ranksOn(lane, isLarge(facesFor(soldiers, 1)[0]!) ? 'large' : 'foot')
      .flatMap(({ behind, above, size, men, across }) =>
        Array.from({ length: men }, (_, man) => ({ x: -behind - man * across, y: -above, size })),
      )
      .sort((one, other) => one.x - other.x);
    const faces = facesFor(soldiers, places.length);
    this.troopers = places.flatMap(({ x, y, size }, index) =>
      faces[index] ? [new Trooper().dress(faces[index], camp).scale(size).place(x, y)] : [],
    );
    // Nearer soldiers hide those behind them.
    this.addChildren(...this.troopers.toSorted((one, other) => one.y - other.y));
  }

  march(): void {
    for (const trooper of this.troopers) trooper.march();
  }

  pose(moment: Moment): void {
    for (const trooper of this.troopers) trooper.pose(moment);
  }

  /** Leaves this share of the soldiers on their feet, counted from the front. They cheer when they have won. */
  end(share: number, hasWon: boolean): void {
    const fallen = this.troopers.length - Math.ceil(this.troopers.length * share);
    this.troopers.forEach((trooper, index) => {
      trooper.pose(index < fallen ? 'kneel' : hasWon ? 'cheer' : 'stand');
    });
  }
}
