/**
 * Finds positions for the names of all characters on the map, so that each name can be read and hides neither a face
 * nor another name.
 */

export type Rect = readonly [left: number, top: number, width: number, height: number];

/** Position of a name's plate: the middle of its lower edge, relative to the feet. */
export type NamePlace = readonly [x: number, y: number];

/** Side on which a name is placed. `higher` is above the head, too, but leaves room for the names of neighbours. */
export type Side = 'over' | 'under' | 'right' | 'left' | 'higher';
const SIDES: readonly Side[] = ['over', 'under', 'right', 'left', 'higher'];

/** A character or thing. `x` and `y` are the position of its feet on the screen. */
export interface Standing {
  x: number;
  y: number;
  /** Height of the head above the feet. */
  head: number;
  /** Half the width. The default is half the width of a person. */
  half?: number;
  /**
   * True for an ore or a garden bed. Its name always stays above it; elsewhere it would seem to belong to a neighbour.
   */
  isGround?: boolean;
  /** Size of the name's plate. Null while no name is visible. */
  plate: { width: number; height: number } | null;
  /** Current position of the plate if it must not move. */
  fixedPlace?: NamePlace | null;
}

const EVERYWHERE: Rect = [-1e6, -1e6, 2e6, 2e6];
/** Half the width of a person, and the height of the part of the head that a name may cover. */
const HALF = 34;
const CROWN = 12;
/** Distances between a body and its name. */
const GAP = { over: 10, under: 10, beside: 8, higher: 16 };
/** Distance from the screen's edge or from the menu for a name that was moved away from them. */
const MARGIN = 4;
/** Maximum distance of a name from its character. Beyond it the name would seem to belong to somebody else. */
const FARTHEST = 150;
/**
 * Costs of a position: per name that it covers, if it can't be read, per face that it covers, if it covers a door's
 * sign, and if it is not directly beside the body.
 */
const COST = { name: 1000, unread: 100, face: 10, sign: 4, pushed: 1 };

export function placeAt(side: Side, { head, plate }: Pick<Standing, 'head' | 'plate'>): NamePlace {
  const { width, height } = plate ?? { width: 0, height: 0 };
  const beside = HALF + GAP.beside + width / 2;
  const level = -head / 2 + height / 2;
  if (side === 'over') return [0, -head - GAP.over];
  if (side === 'higher') return [0, -head - GAP.higher - height];
  if (side === 'under') return [0, GAP.under + height];
  return [side === 'right' ? beside : -beside, level];
}

const overlap = (a: Rect, b: Rect) =>
  a[0] < b[0] + b[2] && b[0] < a[0] + a[2] && a[1] < b[1] + b[3] && b[1] < a[1] + a[3];

const bodyOf = ({ x, y, head, half = HALF }: Standing): Rect => {
  const face = Math.max(head - CROWN, 0);
  return [x - half, y - face, half * 2, face];
};

const contains = (a: Rect, b: Rect) =>
  b[0] >= a[0] && b[1] >= a[1] && b[0] + b[2] <= a[0] + a[2] && b[1] + b[3] <= a[1] + a[3];

const keepWithin = (position: number, size: number, [start, length]: readonly [number, number]) =>
  Math.min(Math.max(position, start + MARGIN), start + length - size - MARGIN);

/** Moves a plate into the view by the shortest distance. */
const movedIntoView = (view: Rect, [left, top, width, height]: Rect): Rect => [
  keepWithin(left, width, [view[0], view[2]]),
  keepWithin(top, height, [view[1], view[3]]),
  width,
  height,
];

/** Positions of a plate beyond the covered areas, one for each direction. */
function besideSigns(covered: readonly Rect[], [left, top, width, height]: Rect): Rect[] {
  const ways: readonly ((sign: Rect, plate: Rect) => Rect)[] = [
    (sign, [x]) => [x, sign[1] - height - MARGIN, width, height],
    (sign, [x]) => [x, sign[1] + sign[3] + MARGIN, width, height],
    (sign, [, y]) => [sign[0] - width - MARGIN, y, width, height],
    (sign, [, y]) => [sign[0] + sign[2] + MARGIN, y, width, height],
  ];
  return ways.map((move) => {
    let plate: Rect = [left, top, width, height];
    // Beyond the first covered area there may be another one.
    for (let signs = covered.length; signs > 0; signs--) {
      const sign = covered.find((other) => overlap(plate, other));
      if (!sign) break;
      plate = move(sign, plate);
    }
    return plate;
  });
}

/**
 * Further positions for a name that can't be read on any side of the body. They are outside the covered areas; the
 * nearest come first.
 */
function fartherPlaces(sides: readonly Rect[], body: Rect, view: Rect, covered: readonly Rect[]): Rect[] {
  const [left, top, width, height] = body;
  const around: Rect = [left - FARTHEST, top - FARTHEST, width + 2 * FARTHEST, height + 2 * FARTHEST];
  const pulled = sides.map((plate) => movedIntoView(view, plate));
  const distance = ([x, y]: Rect) => Math.hypot(x - sides[0]![0], y - sides[0]![1]);
  return [...pulled, ...pulled.flatMap((plate) => besideSigns(covered, plate))]
    .filter((plate) => overlap(plate, around))
    .sort((a, b) => distance(a) - distance(b));
}

/**
 * Shortest distance by which a plate has to move so that it can be read; [0, 0] if there is no free position nearby.
 */
export function wayIntoView(plate: Rect, view: Rect, covered: readonly Rect[]): NamePlace {
  const isRead = (rect: Rect) => contains(view, rect) && !covered.some((sign) => overlap(rect, sign));
  const offsetTo = ([left, top]: Rect): NamePlace => [left - plate[0], top - plate[1]];
  const pulled = movedIntoView(view, plate);
  const offsets = [plate, pulled, ...besideSigns(covered, pulled)].filter(isRead).map(offsetTo);
  const [nearest] = offsets.sort((a, b) => Math.hypot(...a) - Math.hypot(...b));
  return nearest && Math.hypot(...nearest) <= FARTHEST ? nearest : [0, 0];
}

interface Surroundings {
  /** Visible part of the stage. A name stays inside it while its character is visible. */
  view?: Rect;
  /** Areas covered by the menu. Names are moved away from them. */
  covered?: readonly Rect[];
  /** Signs above doors. Names avoid them if possible. */
  signs?: readonly Rect[];
}

/** Finds a position for the name of each character. Characters at the beginning of the list are placed first. */
export function placeNames(
  people: readonly Standing[],
  { view = EVERYWHERE, covered = [], signs = [] }: Surroundings = {},
): NamePlace[] {
  const bodies = people.map(bodyOf);
  const taken: Rect[] = [];
  const isRead = (rect: Rect) => contains(view, rect) && !covered.some((other) => overlap(rect, other));
  return people.map((standing, index) => {
    const { x, y, isGround, plate, fixedPlace } = standing;
    if (!plate) return placeAt('over', standing);
    if (fixedPlace) {
      taken.push([x + fixedPlace[0] - plate.width / 2, y + fixedPlace[1] - plate.height, plate.width, plate.height]);
      return fixedPlace;
    }
    const costOf = (rect: Rect) => {
      const names = taken.filter((other) => overlap(rect, other)).length;
      const faces = bodies.filter((body, bodyIndex) => bodyIndex !== index && overlap(rect, body)).length;
      const signCost = signs.some((sign) => overlap(rect, sign)) ? COST.sign : 0;
      return (isRead(rect) ? 0 : COST.unread) + COST.name * names + COST.face * faces + signCost;
    };
    const sides = (isGround ? SIDES.slice(0, 1) : SIDES).map((side): Rect => {
      const [right, down] = placeAt(side, standing);
      return [x + right - plate.width / 2, y + down - plate.height, plate.width, plate.height];
    });
    const body = bodies[index]!;
    let best = { rect: sides[0]!, cost: Number.POSITIVE_INFINITY };
    const weigh = (rects: readonly Rect[], extraCost: number) => {
      for (const rect of rects) {
        const cost = costOf(rect) + extraCost;
        if (cost < best.cost) best = { rect, cost };
      }
    };
    weigh(sides, 0);
    const isSeen = overlap(view, body) || overlap(view, best.rect);
    if (best.cost && isSeen && !sides.every(isRead)) weigh(fartherPlaces(sides, body, view, covered), COST.pushed);
    const [left, top] = best.rect;
    taken.push(best.rect);
    return [left + plate.width / 2 - x, top + plate.height - y];
  });
}
