/** Three soldiers who stand for all of their kind. The node's place is between the feet of the first one. */
import { DisplayNode } from '../../../engine/index';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from './Trooper';

/** Place and size of each, from far to near. */
const PLACES = [
  [-40, -28, 1.05],
  [42, -18, 1.12],
  [0, 0, 1.3],
] as const;

export class Trio extends DisplayNode {
  private readonly soldiers = PLACES.map(([x, y, size]) => new Trooper().place(x, y).scale(size));

  constructor() {
    super();
    this.mouseEnabled = false;
    this.addChildren(...this.soldiers);
  }

  /** Shows soldiers of a kind, which is a row of the soldier table. */
  show(kind: number): void {
    const { faceName = '' } = SoliderCfg.getInstance().getSoldierCfgById(kind) ?? {};
    for (const soldier of this.soldiers) soldier.dress(faceName, 'shu').march();
  }
}
