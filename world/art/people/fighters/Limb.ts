/** A figure in pieces: what each limb looks like, and where it is at a moment. */
import type { Sketch } from '../../places/paint/Sketch';

/** Origin and angle of a limb, in the space of the figure, whose feet stand at 0, 0. */
export interface Placement {
  x: number;
  y: number;
  angle?: number;
  /** Cloth shortens when somebody kneels. */
  length?: number;
  /** Another of the limb's drawings, where it has several; an empty name hides it. */
  drawing?: string;
}

export interface Limb {
  name: string;
  /** Draws the limb with its joint at 0, 0; `drawing` is the name from the placement. */
  draw(sketch: Sketch, drawing: string): void;
  /** Names of the drawings; the first one is shown when a placement names none. */
  drawings?: readonly string[];
}

export type Placements = Readonly<Record<string, Placement>>;

/** Adds the whole figure to a sketch, back to front. */
export function drawLimbs(sketch: Sketch, limbs: readonly Limb[], placements: Placements): void {
  for (const { name, draw, drawings = [''] } of limbs) {
    const placement = placements[name];
    if (!placement) continue;
    const { x, y, angle = 0, length = 1, drawing = drawings[0]! } = placement;
    if (drawings[0] !== '' && drawing === '') continue;
    sketch.at(x, y, angle, () => draw(sketch, drawing), 1, length);
  }
}

const mixed = (from = 0, to = 0, share: number) => from + (to - from) * share;

/** A moment between two others. */
export function blend(from: Placements, to: Placements, share: number): Placements {
  return Object.fromEntries(
    Object.entries(from).map(([name, one]) => {
      const other = to[name] ?? one;
      const turn = ((((other.angle ?? 0) - (one.angle ?? 0) + 180) % 360) + 360) % 360;
      const placement: Placement = {
        x: mixed(one.x, other.x, share),
        y: mixed(one.y, other.y, share),
        angle: (one.angle ?? 0) + (turn - 180) * share,
        length: mixed(one.length ?? 1, other.length ?? 1, share),
        drawing: share < 0.5 ? one.drawing : other.drawing,
      };
      return [name, placement];
    }),
  );
}
