/** Places a gate or a barrier on a tile, or removes it. */
import { MapElem } from '../../campaign/MapElem';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { ElementCommand } from './elements';

export class Script88_58_SetBattleBarrier extends ElementCommand {
  /** Number of its picture. */
  barrier_id = 0;
  /** If not 0, the object is removed. */
  set1 = 0;
  land_id = 0;

  constructor() {
    super(codes.CMD_SET_BATTLE_BARRIER);
  }

  protected change(): void {
    if (this.set1) {
      if (!this.remove()) return;
    } else this.add(new MapElem(this.x, this.y, this.barrier_id, this.land_id));
    const row = SRPGApp.history.map_array?.[this.y];
    if (SRPGApp.modConst.SET_LAND_REMOVE_BARRIER && row && this.x in row) row[this.x] = this.land_id;
  }
}
