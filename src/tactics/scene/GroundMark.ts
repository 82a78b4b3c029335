/** The ring on the ground under a unit: whose it is, whether it acts now, and whether it can be struck. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { mix } from '../../engine/theme/mix';
import { theme } from '../../engine/theme/theme';
import { SRPGApp } from '../SRPGApp';
import { sideColors } from '../sideColors';
import type { HistoryActor } from '../unit/HistoryActor';

const FEET = -20;
const RADIUS = 46;
const FLATNESS = 0.36;

const { seal, gold, goldLight, paper } = theme.color;

function ring(fill: string, line: string, strong = false): DrawList {
  const [depth, width] = strong ? ['b0', 6] : ['70', 3];
  return new DrawList().drawCircle(0, 0, RADIUS, fill + depth, line, width);
}
const OF_SIDE: Readonly<Record<number, DrawList>> = Object.fromEntries(
  Object.entries(sideColors).map(([side, color]) => [side, ring(color, mix(color, paper, 0.35))]),
);
const ACTING = ring(gold, goldLight, true);
const AIMED_AT = ring(seal, goldLight, true);

export class GroundMark extends DisplayNode {
  private ring: DrawList | null = null;

  constructor() {
    super();
    this.at({ y: FEET, scaleY: FLATNESS });
  }

  show(unit: HistoryActor): void {
    const ofState = unit === SRPGApp.history.cur_actor ? ACTING : unit.is_aim && AIMED_AT;
    const ring = ofState || OF_SIDE[unit.relation] || null;
    if (!ring || ring === this.ring) return;
    this.ring = ring;
    this.graphics = ring;
  }
}
