/** One soldier of each kind that lives in the barracks, side by side before the gate; they shift from foot to foot. */
import { DisplayNode } from '../../../../engine/index';
import { MUSTER } from '../../../../plans/drill/muster';
import { isLarge } from '../../../../plans/drill/troops';
import type { OwnedSoldiers } from '../../data/records';
import { Trooper } from '../../frame/Trooper';

const SIZE = 0.86;
const FEET = MUSTER.height - 68;
const ROOM = { foot: 108, large: 176 };
/** What stays free at both ends. */
const MARGIN = 140;

const roomOf = ({ soldierCfg }: OwnedSoldiers) => (isLarge(soldierCfg.faceName) ? ROOM.large : ROOM.foot);

export class Parade extends DisplayNode {
  /** The best in the middle; whoever finds no room stays inside. */
  muster(kinds: readonly OwnedSoldiers[]): void {
    this.destroyChildren();
    let width = 0;
    const shown = [...kinds]
      .sort((one, other) => other.soldierCfg.quality - one.soldierCfg.quality)
      .filter((kind) => {
        const fits = width + roomOf(kind) <= MUSTER.width - MARGIN * 2;
        if (fits) width += roomOf(kind);
        return fits;
      });
    const line: OwnedSoldiers[] = [];
    for (const [place, kind] of shown.entries()) {
      if (place % 2) line.unshift(kind);
      else line.push(kind);
    }
    let x = (MUSTER.width - width) / 2;
    for (const kind of line) {
      const trooper = new Trooper().dress(kind.soldierCfg.faceName, 'shu').scale(SIZE);
      this.addChild(trooper.place(x + roomOf(kind) / 2, FEET)).march();
      x += roomOf(kind);
    }
  }
}
