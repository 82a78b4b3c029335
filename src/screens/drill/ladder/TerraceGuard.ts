/** Soldiers who stand on a terrace, all of one kind: two on foot, or one who needs more room. */
import { DisplayNode } from '../../../engine/index';
import { type CampColor, isLarge } from '../../../plans/drill/troops';
import { Trooper } from '../frame/Trooper';

/** Places of the soldiers, measured from the terrace's left edge. */
const PLACES = [
  [146, -24],
  [222, -14],
] as const;
const ALONE = [186, -16] as const;

export class TerraceGuard extends DisplayNode {
  private readonly troopers = PLACES.map(() => this.addChild(new Trooper()));

  constructor(private readonly size = 0.72) {
    super();
  }

  /** Shows soldiers of a kind. They face left, towards the player who climbs up, or right. */
  show(face: string, camp: CampColor, facesLeft = true): void {
    const isAlone = isLarge(face);
    this.troopers.forEach((trooper, index) => {
      const [x, y] = isAlone ? ALONE : PLACES[index]!;
      trooper.visible = face !== 'none_1' && !(isAlone && index);
      if (trooper.visible)
        trooper
          .dress(face, camp)
          .place(x, y)
          .scale(facesLeft ? -this.size : this.size, this.size);
    });
  }
}
