/** The edict of yellow silk on which everything stands that a player is given. */
import { area, type DisplayNode, Image, Layout, type List, list } from '../../engine/index';
import { type ThingCell, things } from '../../things/ThingCell';

export const CELL = { size: 140, color: 'ink' } as const;
const FRAME = { width: 1344, height: 432 };
/** Fewer things than these are shown larger. */
const FEW = { count: 4, scale: 1.4 };

export const gains = (rows: number, rowGap = 20, options: Parameters<typeof things>[0] = {}) =>
  list(things({ ...CELL, glow: true, ...options }), { columns: 5, rows, gap: 8, rowGap, scroll: 'arrows', fit: true });

/** The edict reaches over its frame; the plate hangs on its upper edge. */
export const edict = (name: string, { width, height }: typeof FRAME, ...children: readonly DisplayNode[]) =>
  area(
    { width, height },
    new Image(`image/rewards/${name}.png`).at({ left: -36, top: -92 }),
    new Image('image/rewards/plate.png').at({ centerX: 0, top: -162 }),
    ...children,
  ).at({ solid: true });

/** Two rows of things in the middle of the silk. */
export class GainsEdict extends Layout {
  private readonly things: DisplayNode;

  constructor(gained: List<ThingCell>) {
    super(FRAME);
    const { width, height } = FRAME;
    this.things = area({ width: 1100, height }, gained.at({ centerX: 0, centerY: 4 }));
    this.compose(edict('edict', FRAME, this.things.at({ anchorX: 0.5, anchorY: 0.5, x: width / 2, y: height / 2 })));
  }

  fitTo(count: number): void {
    this.things.scale(count < FEW.count ? FEW.scale : 1);
  }
}
