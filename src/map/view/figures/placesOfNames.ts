/** Finds the side of everybody on the map where his name hides neither a figure nor another name. */

export type Rect = readonly [left: number, top: number, width: number, height: number];

/** Over the head, under the feet, right or left of the body. */
export type Side = 'over' | 'under' | 'right' | 'left';
const SIDES: readonly Side[] = ['over', 'under', 'right', 'left'];

/** Somebody with his feet at a point of the screen. */
export interface Standing {
  x: number;
  y: number;
  /** How high the head reaches. */
  head: number;
  /** Half as wide as what stands there, unless it is somebody. */
  half?: number;
  /** The size of the plate, where one shows. */
  plate: { width: number; height: number } | null;
}

const EVERYWHERE: Rect = [-1e6, -1e6, 2e6, 2e6];
/** Half of a body, and how much of the head a name may touch. */
const [HALF, CROWN] = [34, 12];
/** Between a body and its name. */
const GAP = { over: 10, under: 10, beside: 8 };

/** Where the middle of the plate's lower edge lies, counted from the feet. */
export function placeAt(
  side: Side,
  { head, plate }: Pick<Standing, 'head' | 'plate'>,
): readonly [x: number, y: number] {
  const { width, height } = plate ?? { width: 0, height: 0 };
  const beside = HALF + GAP.beside + width / 2;
  const level = -head / 2 + height / 2;
  if (side === 'over') return [0, -head - GAP.over];
  if (side === 'under') return [0, GAP.under + height];
  return [side === 'right' ? beside : -beside, level];
}

const meet = (a: Rect, b: Rect) => a[0] < b[0] + b[2] && b[0] < a[0] + a[2] && a[1] < b[1] + b[3] && b[1] < a[1] + a[3];

const bodyOf = ({ x, y, head, half = HALF }: Standing): Rect => [x - half, y - head + CROWN, half * 2, head - CROWN];

const contains = (a: Rect, b: Rect) =>
  b[0] >= a[0] && b[1] >= a[1] && b[0] + b[2] <= a[0] + a[2] && b[1] + b[3] <= a[1] + a[3];

/**
 * Whoever comes first chooses first. Where every side hides somebody, the name stays where one can read it: in `view`, and
 * not beneath what is `covered`.
 */
export function arrange(people: readonly Standing[], view: Rect = EVERYWHERE, covered: readonly Rect[] = []): Side[] {
  const bodies = people.map(bodyOf);
  const taken: Rect[] = [];
  return people.map((one, index) => {
    const { plate } = one;
    if (!plate) return 'over';
    const rectOf = (side: Side): Rect => {
      const [x, y] = placeAt(side, one);
      return [one.x + x - plate.width / 2, one.y + y - plate.height, plate.width, plate.height];
    };
    const isRead = (side: Side) => {
      const rect = rectOf(side);
      return contains(view, rect) && !covered.some((other) => meet(rect, other));
    };
    const isFree = (side: Side) => {
      const rect = rectOf(side);
      return !taken.some((other) => meet(rect, other)) && !bodies.some((body, at) => at !== index && meet(rect, body));
    };
    const side =
      SIDES.find((each) => isRead(each) && isFree(each)) ?? SIDES.find(isRead) ?? SIDES.find(isFree) ?? 'over';
    taken.push(rectOf(side));
    return side;
  });
}
