/** The edict of yellow silk that shows what a player is given. It is as high as its content. */
import { closeHint } from '../../app/popups/layouts/shared';
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { Texture } from '../../engine/display/Texture';
import { column, Image, type List, list } from '../../engine/index';
import type { Flow, FlowOptions } from '../../engine/layout/flow';
import { loader } from '../../engine/loader/loader';
import { type ThingCell, thingCells } from '../../things/ThingCell';

export const CELL = { size: 140, color: 'ink' } as const;
const WIDTH = 1344;
/** Place of the picture. Its rollers stand out over the silk. */
const ROLLERS = { left: -36, right: -36, top: -58, bottom: -58 };
/** Height of the picture's lower part, with its hills and its border. This part always shows whole. */
const FOOT = 320;
const PLATE = -128;
const PADDING = [48, 0, 52, 0] as const;

class Silk extends DisplayNode {
  private whole: Texture | null = null;

  constructor() {
    super();
    loader.withImage('image/rewards/silk.png', (texture) => {
      this.whole = texture;
      this.sizeChanged();
    });
  }

  protected override sizeChanged(): void {
    const { whole, layoutHeight } = this;
    if (!whole || this.destroyed || layoutHeight <= FOOT) return;
    const { width, height } = whole;
    const upper = Math.min(layoutHeight, height) - FOOT;
    this.graphics.clear();
    this.graphics.drawImage(whole.part(0, 0, width, upper));
    this.graphics.drawImage(whole.part(0, height - FOOT, width, FOOT), 0, upper);
  }
}

/** Number of things side by side. */
const A_ROW = 5;

export const gainedThings = (rows: number, rowGap = 20, options: Parameters<typeof thingCells>[0] = {}) =>
  list(thingCells({ ...CELL, glow: true, ...options }), {
    columns: A_ROW,
    rows,
    gap: 8,
    rowGap,
    scroll: 'arrows',
    fit: true,
  });

/** Makes an edict with its rows below each other. A plate with good wishes hangs on its upper edge. */
export function edict(options: Partial<FlowOptions>, ...rows: readonly DisplayNode[]): Flow {
  const plate = new Image('image/rewards/plate.png').at({ centerX: 0, top: PLATE });
  const content = column(
    { gap: 12, width: WIDTH, padding: PADDING, ...options },
    new Silk().at(ROLLERS),
    plate,
    ...rows,
  );
  content.solid = true;
  return content;
}

/** Edict with one or two rows of things in the middle. */
export const gainsEdict = (gained: List<ThingCell>) => edict({ height: 500, justify: 'center' }, gained);
/** Makes the things larger when there are few of them, and two rows about as long as each other. */
export function fitTo(gained: List<ThingCell>, count: number): void {
  gained.repeatX = count > A_ROW ? Math.min(Math.ceil(count / 2), A_ROW) : A_ROW;
  gained.scale(count < 4 ? 1.4 : count < 6 ? 1.22 : 1);
}

/** Puts edicts on the stage, with the hint on how to close them. The plate needs room above. */
export const onStage = (...edicts: readonly DisplayNode[]) =>
  column({ gap: 78 }, ...edicts, closeHint()).at({ centerX: 0, centerY: 30 });
