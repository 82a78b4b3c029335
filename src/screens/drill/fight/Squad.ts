/** The soldiers of a legion in two ranks: a few of each kind, as many of them as there are in it. */
import { DisplayNode } from '../../../engine/index';
import { type CampColor, isLarge, type Moment } from '../../../plans/drill/troops';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from '../frame/Trooper';

export interface Soldiers {
  soliderID: readonly number[];
  soliderNumber: readonly number[];
}

/** Places from the rear to the front, of those on foot and of those who need more room. */
const RANKS = {
  foot: [
    [0, -28],
    [46, 6],
    [92, -28],
    [138, 6],
    [184, -28],
    [230, 6],
  ],
  large: [
    [30, -28],
    [98, 6],
    [166, -28],
    [234, 6],
  ],
} as const;
const SIZES = { foot: 0.56, large: 0.52 };

/** The face for each place, by the soldiers' numbers; the strongest kind stands in front. */
function facesFor({ soliderID, soliderNumber }: Soldiers, places: number): string[] {
  const all = soliderNumber.reduce((sum, count) => sum + count, 0);
  const kinds = soliderID
    .map((id, index) => ({
      face: SoliderCfg.getInstance().getSoldierCfgById(id)?.faceName,
      count: soliderNumber[index]!,
    }))
    .sort((one, other) => one.count - other.count);
  return Array.from({ length: places }, (_, place) => {
    let passed = 0;
    const kind = kinds.find(({ count }) => {
      passed += count;
      return passed > ((place + 0.5) / places) * all;
    });
    return kind?.face ?? '';
  });
}

export class Squad extends DisplayNode {
  private troopers: Trooper[] = [];

  muster(soldiers: Soldiers, camp: CampColor): void {
    this.destroyChildren();
    const kind = facesFor(soldiers, 1)[0]!;
    const room = isLarge(kind) ? 'large' : 'foot';
    const faces = facesFor(soldiers, RANKS[room].length);
    const standing = RANKS[room].flatMap(([x, y], place) =>
      faces[place] ? [new Trooper().dress(faces[place], camp).scale(SIZES[room]).place(x, y)] : [],
    );
    this.troopers = standing;
    // Whoever stands nearer hides the others.
    this.addChildren(...[...standing].sort((one, other) => one.y - other.y));
  }

  march(): void {
    for (const trooper of this.troopers) trooper.march();
  }

  pose(moment: Moment): void {
    for (const trooper of this.troopers) trooper.pose(moment);
  }

  /** So many are still on their feet, from the front on, and cheer when they have won. */
  end(share: number, hasWon: boolean): void {
    const fallen = this.troopers.length - Math.ceil(this.troopers.length * share);
    this.troopers.forEach((trooper, place) => {
      trooper.pose(place < fallen ? 'kneel' : hasWon ? 'cheer' : 'stand');
    });
  }
}
