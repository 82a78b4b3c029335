/** Parts that all great cities share: places for the same people, woods around the walls, and rows of houses. */
import { chances } from '../../art/places/paint/chance';
import type { ThingName } from '../../art/places/tiles/things';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import type { Side } from '../../tables/places';
import { lively } from '../events/scenery';
import type { Land, Rectangle, Spot } from './Land';
import type { TownStyle } from './styles';

/** Region of the drill ground, where chance fights happen. */
export const DRILL_REGION = 1;

/** Places that every city has: for people, for a stone of spirits, and for two farms. */
type Post =
  | 'courier'
  | 'smith'
  | 'apothecary'
  | 'innkeeper'
  | 'general'
  | 'stele'
  | 'captain'
  | 'recruit1'
  | 'recruit2'
  | 'holding1'
  | 'holding2';

export type Guards = Readonly<Partial<Record<Side, readonly Spot[]>>>;

/** Places of the guards beside the usual gates. */
const GUARDS: Guards = {
  north: [
    [23, 5],
    [26, 5],
  ],
  south: [
    [23, 32],
    [26, 32],
  ],
  west: [
    [3, 18],
    [3, 22],
  ],
  east: [
    [46, 18],
    [46, 22],
  ],
};

/** Houses that the player can enter from the street. */
type Room = 'tavern' | 'inn';
const isRoom = (name: ThingName): name is Room => name === 'tavern' || name === 'inn';

interface CityPlan<Stands> {
  style: TownStyle;
  seed: number;
  open: readonly Side[];
  stands: Stands;
  guards?: Guards;
}

export interface City<Stands = Readonly<Record<Post, Spot>>> {
  land: Land;
  open: readonly Side[];
  stands: Stands;
  guards: Guards;
  doors: readonly { house: Room; at: Spot }[];
}

/** Finishes a city whose houses, walls and waters stand already: places for people, smoke, trees and flowers. */
export function finishCity<const Stands extends Readonly<Record<Post, Spot>>>(
  land: Land,
  { style, seed, open, stands, guards }: CityPlan<Stands>,
): City<Stands> {
  const doors = land.stands.flatMap(([name, x, foot]) =>
    isRoom(name) ? [{ house: name, at: [x, foot] as const }] : [],
  );
  // Taverns and inns have smoke over them, since somebody is always cooking there.
  for (const { at } of doors) land.alive(lively('$smoke', [at[0] + 1, at[1] - 2], { priorityType: 2, faces: 8 }));
  woodsAround(land, style, seed);
  return { land, open, stands, guards: { ...GUARDS, ...guards }, doors };
}

/** Plants groups of trees outside the walls, and flowers and bushes between the houses. */
function woodsAround(land: Land, { trees, flowers }: TownStyle, seed: number): void {
  const { width, height } = land;
  land
    .thicket(trees, [0, 0, width, 2], 0.35, seed)
    .thicket(trees, [0, height - 3, width, 3], 0.3, seed)
    .thicket(trees, [0, 2, 2, height - 4], 0.3, seed)
    .thicket(trees, [width - 2, 2, 2, height - 4], 0.3, seed)
    .grow([...trees, 'bush', 'bushRound', 'rock'], [4, 6, width - 7, height - 12], 0.14, seed)
    .grow(flowers, [3, 5, width - 6, height - 11], 0.2, seed + 3);
}

/** Builds a crowded quarter. Only the front row shows its doors; of the rows behind it one sees the roofs. */
export function roofs(
  land: Land,
  homes: readonly ThingName[],
  [left, foot, width, rows]: Rectangle,
  seed: number,
): void {
  const chance = chances(seed);
  for (let row = 0; row < rows; row++) {
    const street: ThingName[] = [];
    let room = width;
    for (;;) {
      const fitting = homes.filter(
        (home) => thingTiles[home].columns <= room && (home !== street.at(-1) || homes.length < 3),
      );
      if (!fitting.length) break;
      street.push(fitting[Math.floor(chance() * fitting.length)]!);
      room -= thingTiles[street.at(-1)!].columns;
    }
    // The room that is left over is spread between the houses, so that no two rows look alike.
    let x = left;
    for (const home of street) {
      const gap = Math.round(chance() * room);
      land.put(home, x + gap, foot - (rows - 1 - row) * 2);
      x += gap + thingTiles[home].columns;
      room -= gap;
    }
  }
}
