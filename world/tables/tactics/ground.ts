/**
 * Grounds of the tactics battlefields: which skills work there,
 * and how well each kind of soldier fights and walks on them.
 */
import type { JobTerrainRow, TerrainRow } from '../../../src/state/rows';
import type { HeroKind } from '../heroes/people';
import { type TacticsEffect, tacticsEffect } from './effects';

/** Kinds of skills that can work on a ground. */
const [FIRE, WATER, EARTH, WIND, ANY] = [0, 1, 2, 3, 4];
const NO_WAY = 255;

interface Ground {
  works: readonly number[];
  group: number;
  /** Fitness in percent and cost in steps, for all units. Riders and archers may have their own. */
  fit: number;
  cost: number;
  riders?: readonly [fit: number, cost: number];
  archers?: readonly [fit: number, cost: number];
  /** Effect on a unit that stands there. */
  rest?: TacticsEffect;
}

/**
 * All grounds, in the order of their numbers. The game knows some of them: units look for rest at
 * numbers 18 to 22, and an obstacle makes ground 26, unless a script names another one.
 */
const grounds: Readonly<Record<string, Ground>> = {
  平地: { works: [FIRE, EARTH, WIND, ANY], group: 971, fit: 100, cost: 1, riders: [110, 1] },
  草地: { works: [FIRE, WIND, ANY], group: 971, fit: 100, cost: 1, riders: [110, 1] },
  树林: { works: [FIRE, WIND, ANY], group: 972, fit: 110, cost: 2, riders: [80, 3], archers: [120, 2] },
  山地: { works: [EARTH, WIND, ANY], group: 973, fit: 110, cost: 2, riders: [80, 4], archers: [120, 2] },
  荒地: { works: [FIRE, EARTH, ANY], group: 971, fit: 90, cost: 1 },
  浅滩: { works: [WATER, ANY], group: 974, fit: 80, cost: 2, riders: [70, 3] },
  桥梁: { works: [FIRE, WATER, WIND, ANY], group: 971, fit: 100, cost: 1 },
  关隘: { works: [FIRE, EARTH, ANY], group: 975, fit: 120, cost: 1 },
  雪地: { works: [EARTH, WIND, ANY], group: 976, fit: 85, cost: 2 },
  沼泽: { works: [WATER, ANY], group: 974, fit: 75, cost: 3, riders: [60, 4] },
  船舶: { works: [FIRE, WATER, WIND, ANY], group: 974, fit: 95, cost: 1, riders: [70, 2] },
  城墙: { works: [], group: 975, fit: 100, cost: NO_WAY },
  河流: { works: [WATER], group: 974, fit: 50, cost: NO_WAY },
  悬崖: { works: [], group: 973, fit: 50, cost: NO_WAY },
  烈火: { works: [WATER], group: 971, fit: 60, cost: NO_WAY },
  竹林: { works: [FIRE, WIND, ANY], group: 972, fit: 105, cost: 2, riders: [80, 3], archers: [115, 2] },
  农田: { works: [FIRE, WATER, ANY], group: 971, fit: 95, cost: 1 },
  冰面: { works: [FIRE, WIND, ANY], group: 976, fit: 80, cost: 1, riders: [60, 2] },
  村庄: { works: [FIRE, ANY], group: 975, fit: 110, cost: 1, rest: '村舍' },
  营寨: { works: [FIRE, WIND, ANY], group: 975, fit: 110, cost: 1, rest: '营帐' },
  粮仓: { works: [FIRE, ANY], group: 975, fit: 105, cost: 1, rest: '饱食' },
  驿亭: { works: [FIRE, WIND, ANY], group: 975, fit: 100, cost: 1, rest: '歇脚' },
  官署: { works: [FIRE, EARTH, ANY], group: 975, fit: 115, cost: 1, rest: '营帐' },
  废墟: { works: [FIRE, EARTH, ANY], group: 973, fit: 95, cost: 2, riders: [80, 3] },
  壕沟: { works: [WATER, EARTH, ANY], group: 973, fit: 70, cost: 3, riders: [50, 5] },
  拒马: { works: [FIRE, ANY], group: 975, fit: 90, cost: 2, riders: [50, NO_WAY] },
  寨门: { works: [FIRE], group: 975, fit: 100, cost: NO_WAY },
  粮囤: { works: [FIRE], group: 975, fit: 100, cost: NO_WAY },
};

const names = Object.keys(grounds);

/** The number that stands for a ground in the files of battlefields. */
export const groundNumber = (name: string) => names.indexOf(name);

export const terrains: TerrainRow[] = names.map((name, mapid) => ({
  mapid,
  name,
  effect: grounds[name]!.works.join('&'),
  music: 0,
  type: grounds[name]!.group,
  seid: String(tacticsEffect(grounds[name]!.rest)),
}));

const valueFor = (ground: Ground, kind: HeroKind, place: 0 | 1) => {
  const own = kind === '骑兵' ? ground.riders : kind === '弓兵' ? ground.archers : undefined;
  return own?.[place] ?? [ground.fit, ground.cost][place]!;
};

const columns = (kind: HeroKind, place: 0 | 1): JobTerrainRow =>
  Object.fromEntries(names.map((name, index) => [String(index + 1), valueFor(grounds[name]!, kind, place)]));

export const fitness = (kind: HeroKind) => columns(kind, 0);
export const walking = (kind: HeroKind) => columns(kind, 1);
