/**
 * The chance that an action affects a unit: red for an attack, green for help. The label is beside the unit, or at its
 * feet if it has neighbours on both sides.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { theme } from '../../engine/theme/theme';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { FEET } from './measures';

const SLIP = { width: 80, height: 42, y: FEET - 92, beside: 40, atFeet: FEET - 50 };
const POINT = 13;
const { ink, paper, gold, seal, jade } = theme.color;
const FONT = `26px ${theme.font.strong}`;

type Side = 1 | 0 | -1;
const isTaken = (x: number, y: number) => !!SRPGApp.history.FindActorPosition(x, y);
const freeSide = (x: number, y: number): Side => (isTaken(x + 1, y) ? (isTaken(x - 1, y) ? 0 : -1) : 1);

export class HitChance extends DisplayNode {
  private last = '';

  show({ cur_probability, hp_gain, x, y }: HistoryActor): void {
    // During an attack these numbers belong to the unit's counterattack, which the player can't choose.
    const chance = SRPGApp.history.isSelectActor ? Math.trunc(cur_probability) : 0;
    const side = chance > 0 ? freeSide(x, y) : 0;
    const color = hp_gain > 0 ? jade : seal;
    const slip = `${side}${color}${chance}`;
    if (slip === this.last) return;
    this.last = slip;
    this.graphics.clear();
    if (chance > 0) this.draw(`${chance}%`, color, side);
  }

  private draw(words: string, color: string, side: Side): void {
    const { width, height, beside, atFeet } = SLIP;
    const y = side ? SLIP.y : atFeet;
    const middle = side * (beside + width / 2);
    const [left, edge] = [middle - width / 2, side * (beside + 2)];
    const ring = (inset: number, radius: number, fill: string | null, line: string | null = null) =>
      this.graphics.drawRoundRect(
        left + inset,
        y + inset,
        width - 2 * inset,
        height - 2 * inset,
        radius,
        fill,
        line,
        2,
      );
    const point = [edge, y + POINT, edge - side * POINT, y + height / 2, edge, y + height - POINT];
    if (side) this.graphics.drawPath(point, ink);
    ring(0, 8, ink);
    ring(3, 6, paper);
    ring(6, 4, null, gold);
    this.graphics.drawText(words, middle, y + 8, FONT, color, 'center');
  }
}
