/**
 * Finds places for the names of everybody on the map: beside the character, where a name can be read and hides neither
 * a face nor another name.
 */

export type Rect = readonly [left: number, top: number, width: number, height: number];

/** Place of a name's plate: the middle of its lower edge, counted from the feet. */
export type Place = readonly [x: number, y: number];

/** Side of a name: over the head, under the feet, right or left of the body, or over the neighbours' names, too. */
export type Side = 'over' | 'under' | 'right' | 'left' | 'higher';
const SIDES: readonly Side[] = ['over', 'under', 'right', 'left', 'higher'];

/** A character or thing with its feet at a point of the screen. */
export interface Standing {
  x: number;
  y: number;
  /** Height of the head over the feet. */
  head: number;
  /** Half the width of a thing; without it, half the width of a person. */
  half?: number;
  /** True for an ore or a garden bed. Such a name has only one place, so that it isn't taken for a neighbour's. */
  isGround?: boolean;
  /** Size of the name's plate; null when none shows. */
  plate: { width: number; height: number } | null;
  /** Present place of the plate, if it has to stay there. */
  kept?: Place | null;
}

const EVERYWHERE: Rect = [-1e6, -1e6, 2e6, 2e6];
/** Half the width of a body, and the part of the head that a name may cover. */
const HALF = 34;
const CROWN = 12;
/** Distances between a body and its name. */
const GAP = { over: 10, under: 10, beside: 8, higher: 16 };
/** Distance of a name from the screen's edge or a sign of the menu, when these have pushed it aside. */
const MARGIN = 4;
/** Largest distance of a name. Further away it would seem to belong to somebody else. */
const FARTHEST = 150;
/**
 * Costs of a place: it covers a name, can't be read, covers a face, covers a door's sign, or lies away from the body.
 */
const COST = { name: 1000, unread: 100, face: 10, sign: 4, pushed: 1 };

export function placeAt(side: Side, { head, plate }: Pick<Standing, 'head' | 'plate'>): Place {
  const { width, height } = plate ?? { width: 0, height: 0 };
  const beside = HALF + GAP.beside + width / 2;
  const level = -head / 2 + height / 2;
  if (side === 'over') return [0, -head - GAP.over];
  if (side === 'higher') return [0, -head - GAP.higher - height];
  if (side === 'under') return [0, GAP.under + height];
  return [side === 'right' ? beside : -beside, level];
}

const meet = (a: Rect, b: Rect) => a[0] < b[0] + b[2] && b[0] < a[0] + a[2] && a[1] < b[1] + b[3] && b[1] < a[1] + a[3];

const bodyOf = ({ x, y, head, half = HALF }: Standing): Rect => {
  const face = Math.max(head - CROWN, 0);
  return [x - half, y - face, half * 2, face];
};

const contains = (a: Rect, b: Rect) =>
  b[0] >= a[0] && b[1] >= a[1] && b[0] + b[2] <= a[0] + a[2] && b[1] + b[3] <= a[1] + a[3];

const within = (from: number, size: number, [least, room]: readonly [number, number]) =>
  Math.min(Math.max(from, least + MARGIN), least + room - size - MARGIN);

/** Moves a plate into view by the shortest way. */
const pulledInto = (view: Rect, [left, top, width, height]: Rect): Rect => [
  within(left, width, [view[0], view[2]]),
  within(top, height, [view[1], view[3]]),
  width,
  height,
];

/** Places for a plate on each side of the signs that cover it. */
function beyond(covered: readonly Rect[], [left, top, width, height]: Rect): Rect[] {
  const ways: readonly ((sign: Rect, plate: Rect) => Rect)[] = [
    (sign, [x]) => [x, sign[1] - height - MARGIN, width, height],
    (sign, [x]) => [x, sign[1] + sign[3] + MARGIN, width, height],
    (sign, [, y]) => [sign[0] - width - MARGIN, y, width, height],
    (sign, [, y]) => [sign[0] + sign[2] + MARGIN, y, width, height],
  ];
  return ways.map((move) => {
    let plate: Rect = [left, top, width, height];
    // Behind the first sign there may be another one.
    for (let signs = covered.length; signs > 0; signs--) {
      const sign = covered.find((other) => meet(plate, other));
      if (!sign) break;
      plate = move(sign, plate);
    }
    return plate;
  });
}

/** More places for a name that can't be read on any side: the nearest ones that the screen and the menu leave free. */
function aside(sides: readonly Rect[], body: Rect, view: Rect, covered: readonly Rect[]): Rect[] {
  const [left, top, width, height] = body;
  const around: Rect = [left - FARTHEST, top - FARTHEST, width + 2 * FARTHEST, height + 2 * FARTHEST];
  const pulled = sides.map((plate) => pulledInto(view, plate));
  const way = ([x, y]: Rect) => Math.hypot(x - sides[0]![0], y - sides[0]![1]);
  return [...pulled, ...pulled.flatMap((plate) => beyond(covered, plate))]
    .filter((plate) => meet(plate, around))
    .sort((one, other) => way(one) - way(other));
}

/** Shortest way on which a plate comes out from beneath the menu and into view; [0, 0] when there is no room nearby. */
export function wayIntoView(plate: Rect, view: Rect, covered: readonly Rect[]): Place {
  const isRead = (rect: Rect) => contains(view, rect) && !covered.some((sign) => meet(rect, sign));
  const way = ([left, top]: Rect): Place => [left - plate[0], top - plate[1]];
  const pulled = pulledInto(view, plate);
  const ways = [plate, pulled, ...beyond(covered, pulled)].filter(isRead).map(way);
  const [nearest] = ways.sort((one, other) => Math.hypot(...one) - Math.hypot(...other));
  return nearest && Math.hypot(...nearest) <= FARTHEST ? nearest : [0, 0];
}

interface Surroundings {
  /** Part of the stage that can be seen. Names stay in it as long as their characters do. */
  view?: Rect;
  /** Places that the menu covers. Names move out from beneath them. */
  covered?: readonly Rect[];
  /** Signs over doors. Names leave them free if they can. */
  signs?: readonly Rect[];
}

/** Finds a place for the name of each character. Those early in the list choose first. */
export function arrange(
  people: readonly Standing[],
  { view = EVERYWHERE, covered = [], signs = [] }: Surroundings = {},
): Place[] {
  const bodies = people.map(bodyOf);
  const taken: Rect[] = [];
  const isRead = (rect: Rect) => contains(view, rect) && !covered.some((other) => meet(rect, other));
  return people.map((one, index) => {
    const { x, y, isGround, plate, kept } = one;
    if (!plate) return placeAt('over', one);
    if (kept) {
      taken.push([x + kept[0] - plate.width / 2, y + kept[1] - plate.height, plate.width, plate.height]);
      return kept;
    }
    const costOf = (rect: Rect) => {
      const names = taken.filter((other) => meet(rect, other)).length;
      const faces = bodies.filter((body, at) => at !== index && meet(rect, body)).length;
      const hidden = signs.some((sign) => meet(rect, sign)) ? COST.sign : 0;
      return (isRead(rect) ? 0 : COST.unread) + COST.name * names + COST.face * faces + hidden;
    };
    const sides = (isGround ? SIDES.slice(0, 1) : SIDES).map((side): Rect => {
      const [right, down] = placeAt(side, one);
      return [x + right - plate.width / 2, y + down - plate.height, plate.width, plate.height];
    });
    const body = bodies[index]!;
    let best = { rect: sides[0]!, cost: Number.POSITIVE_INFINITY };
    const weigh = (rects: readonly Rect[], more: number) => {
      for (const rect of rects) {
        const cost = costOf(rect) + more;
        if (cost < best.cost) best = { rect, cost };
      }
    };
    weigh(sides, 0);
    const isSeen = meet(view, body) || meet(view, best.rect);
    if (best.cost && isSeen && !sides.every(isRead)) weigh(aside(sides, body, view, covered), COST.pushed);
    const [left, top] = best.rect;
    taken.push(best.rect);
    return [left + plate.width / 2 - x, top + plate.height - y];
  });
}
