/**
 * Shapes on the tactics battlefield: tiles that a unit reaches from
 * its own, and tiles that an action covers around its target.
 */
import type { AreaRow } from '../../../src/state/rows';

type Point = readonly [x: number, y: number];

/** Tiles at a distance from `from` to `to` steps. */
function steps(from: number, to: number): Point[] {
  const points: Point[] = [];
  for (let y = -to; y <= to; y++)
    for (let x = -to; x <= to; x++) {
      const distance = Math.abs(x) + Math.abs(y);
      if (distance >= from && distance <= to) points.push([x, y]);
    }
  return points;
}

const around: Point[] = [-1, 0, 1].flatMap((y) => [-1, 0, 1].map((x): Point => [x, y]));
const ring = around.filter(([x, y]) => x !== 0 || y !== 0);
const straight = (reach: number): Point[] => steps(1, reach).filter(([x, y]) => x === 0 || y === 0);

/** Areas that units can reach. The game uses the second one for sieges and for items. */
const areas = {
  近身: steps(1, 1),
  八方: around,
  长枪: straight(2),
  骑: ring,
  弓: steps(2, 2),
  强弓: steps(2, 3),
  策: steps(0, 3),
  远策: steps(0, 5),
  自身: steps(0, 0),
} satisfies Record<string, Point[]>;

/**
 * A single point beyond every map. The game reads it as a line that begins at the unit and goes on behind the target.
 */
const LINE_OF_TWO: Point[] = [[996, 996]];

/** Areas that an action covers. The tile at which it is aimed comes first: whoever stands there is its main target. */
const effectAreas = {
  单体: steps(0, 0),
  十字: [...steps(0, 0), ...steps(1, 1)],
  九宫: [...steps(0, 0), ...ring],
  直线二格: LINE_OF_TWO,
};

export type AreaName = keyof typeof areas;
export type EffectAreaName = keyof typeof effectAreas;

export const areaId = (name: AreaName) => Object.keys(areas).indexOf(name) + 1;
export const effectAreaId = (name: EffectAreaName) => Object.keys(effectAreas).indexOf(name) + 1;

const rows = (shapes: Record<string, readonly Point[]>): AreaRow[] =>
  Object.entries(shapes).map(([name, points], index) => ({
    atk_id: index + 1,
    name,
    json: JSON.stringify(points.map(([x, y]) => ({ x, y }))),
  }));

export const attackAreas = rows(areas);
export const skillAreas = rows(effectAreas);
