/**
 * The land of a map while it is laid out: grounds, walls and things by name (`BareLand.ts`), and plants
 * (`PlantedLand.ts`). `data()` turns all of them into the tile numbers of the map document.
 */

import type { AirName, Daylight, Light, Sky } from '../../art/places/daylight';
import type { ThingName } from '../../art/places/tiles/things';
import {
  type Arms,
  openTile,
  Passage,
  type SlantName,
  slantKinds,
  slantTile,
  type TerrainName,
  type ThingTiles,
  type Tile,
  terrains,
  terrainTile,
  thingTiles,
} from '../../art/places/tiles/tileCatalogue';
import type { EventPlan } from '../events/events';
import type { Rectangle, Stand } from './BareLand';
import { PlantedLand } from './PlantedLand';

export type { Rectangle, Spot } from './BareLand';

/** Layers of the document. The fifth is for hard shadows. Walls here throw soft ones, which are tiles. */
const LAYERS = 6;
const [GROUND, OVER, LOWER, UPPER, REGION] = [0, 1, 2, 3, 5];
const FREE_TO_ALL = 11;

/** Things that one can stand on. They lie below all other things. */
const DECKS: ReadonlySet<ThingName> = new Set([
  'shipBow',
  'shipMiddle',
  'shipLantern',
  'shipStern',
  'longBridge',
  'ford',
  'soot',
]);
const depthOf = ([name, , foot]: Stand) => (DECKS.has(name) ? foot - thingTiles[name].rows : foot);

/** Second ground that counts as the same, so that no edge runs between both. */
const JOINED: Partial<Record<TerrainName, TerrainName>> = {
  water: 'waterfall',
  pond: 'waterfall',
};

export class Land extends PlantedLand {
  /** Inner corners of a winding path or river that are filled aslant, with the sides from which it comes. */
  private readonly slants = new Map<number, Arms & { name: SlantName }>();

  /** The map's time of day; null at noon. */
  daylight: Daylight | null = null;
  air: AirName | null = null;
  readonly scenery: EventPlan[] = [];

  /** Sets the time of day, and lights besides those of the lamps and fires on the map. */
  lit(sky: Sky, ...lights: readonly Light[]): this {
    this.daylight = { sky, lights };
    return this;
  }

  /** Adds fires, smoke and animals: things that move, but have nothing to say. */
  alive(...scenery: readonly EventPlan[]): this {
    this.scenery.push(...scenery);
    return this;
  }

  /** Chooses what drifts through the air, such as petals or snow. */
  carries(air: AirName): this {
    this.air = air;
    return this;
  }

  // -------------------------------------------------------------- regions

  region(id: number, area: Rectangle): this {
    this.eachOf(area, (x, y) => this.regions.set(this.at(x, y), id));
    return this;
  }
  /** Opens places to the player that the tiles would close. */
  open(area: Rectangle): this {
    return this.region(FREE_TO_ALL, area);
  }

  /** Finds the inner corners of paths and rivers, where the edge runs aslant instead of in steps. */
  private slant(): void {
    const of = (x: number, y: number) => this.grounds.get(this.at(x, y));
    this.eachOf([0, 0, this.width, this.height], (x, y) => {
      if (of(x, y) || this.built.has(this.at(x, y))) return;
      const [left, right, up, down] = [of(x - 1, y), of(x + 1, y), of(x, y - 1), of(x, y + 1)];
      if (!!left === !!right || !!up === !!down) return;
      const [name, other] = [left ?? right!, up ?? down!];
      if (name !== other || !(name in slantKinds)) return;
      if (this.slants.has(this.at(x - 1, y)) || this.slants.has(this.at(x, y - 1))) return;
      const corner = of(x + (right ? 1 : -1), y + (down ? 1 : -1));
      if (corner === name) this.slants.set(this.at(x, y), { name: name as SlantName, right: !!right, down: !!down });
    });
  }

  // -------------------------------------------------------------- the finished document

  data(): number[] {
    for (const grow of this.growth.splice(0)) grow();
    this.slant();
    const size = this.width * this.height;
    const data = new Array<number>(size * LAYERS).fill(0);
    const lay = (layer: number, tiles: Iterable<readonly [cell: number, id: number]>) => {
      for (const [cell, id] of tiles) data[layer * size + cell] = id;
    };
    this.eachOf([0, 0, this.width, this.height], (x, y) => lay(GROUND, [[this.at(x, y), openTile(x, y)]]));
    lay(OVER, this.joined(this.grounds));
    for (const [cell, slant] of this.slants) lay(OVER, [[cell, slantTile(slant.name, slant)]]);
    lay(LOWER, this.joined(this.built));
    lay(REGION, this.regions);

    const piles = this.piles();
    for (const [cell, shadow] of this.shadows(piles)) {
      // Shadows lie right on the ground, below all things.
      if (data[OVER * size + cell]) piles.set(cell, [shadow, ...(piles.get(cell) ?? [])]);
      else data[OVER * size + cell] = shadow.id;
    }
    for (const [cell, pile] of piles) {
      const layers = this.built.has(cell) ? [UPPER] : [LOWER, UPPER];
      trimmed(pile, layers.length).forEach(({ id }, index) => {
        data[layers[index]! * size + cell] = id;
      });
    }
    return data;
  }

  /** Tiles of grounds or walls, each with the edges that it has there. */
  private joined(terrain: ReadonlyMap<number, TerrainName>): [cell: number, id: number][] {
    return [...terrain].map(([cell, name]) => {
      const [x, y] = [cell % this.width, Math.floor(cell / this.width)];
      return [cell, terrainTile(name, x, y, (right, down) => this.goesOn(terrain, name, x + right, y + down))];
    });
  }

  /** Tells whether a ground or wall goes on at this place, without an edge. */
  private goesOn(terrain: ReadonlyMap<number, TerrainName>, name: TerrainName, x: number, y: number): boolean {
    // Grounds go on beyond the edge of the map, and roads over bridges.
    if (!this.inside(x, y)) return true;
    const cell = this.at(x, y);
    const other = terrain.get(cell);
    return (
      other === name ||
      (!!other && other === JOINED[name]) ||
      (name === 'cliff' && this.grounds.get(cell) === 'waterfall') ||
      (terrain === this.grounds && this.slants.get(cell)?.name === name) ||
      (name === 'road' && this.bridged.has(cell))
    );
  }

  /**
   * Tiles of the shadows that fall to the right of walls. Paving has none, nor have roads and rivers where things take
   * all the room.
   */
  private shadows(piles: ReadonlyMap<number, readonly Tile[]>): Map<number, Tile> {
    const groundOf = (cell: number) => this.grounds.get(cell) ?? this.slants.get(cell)?.name;
    const falls = (x: number, y: number) => {
      const cell = this.at(x, y);
      const wall = this.built.get(cell - 1);
      // A cliff throws no shadow: the ground behind it is as high as its edge.
      if (!wall || wall === 'cliff' || terrains[wall].passage !== Passage.blocked) return false;
      const hasRoom = !groundOf(cell) || (piles.get(cell)?.length ?? 0) < 2;
      return hasRoom && !this.built.has(cell) && !this.breached.has(cell);
    };
    const shadows = new Map<number, Tile>();
    this.eachOf([1, 0, this.width - 1, this.height], (x, y) => {
      if (!falls(x, y)) return;
      const ground = groundOf(this.at(x, y));
      // The uppermost tile decides whether people can pass, so a shadow on water has to stop them.
      const name = ground && terrains[ground].passage === Passage.blocked ? 'waterShadow' : 'shadow';
      const id = terrainTile(name, x, y, (columns, rows) => !columns && falls(x, y + rows));
      shadows.set(this.at(x, y), { id, passage: terrains[name].passage });
    });
    return shadows;
  }

  /** Tiles of things that lie over each other on a cell, the farthest first. */
  private piles(): Map<number, Tile[]> {
    const piles = new Map<number, Tile[]>();
    const pileUp = (tiles: ThingTiles['body'], left: number, top: number) =>
      tiles.forEach((row, down) => {
        row.forEach((tile, right) => {
          const [x, y] = [left + right, top + down];
          if (!tile || !this.inside(x, y)) return;
          const cell = this.at(x, y);
          const pile = piles.get(cell);
          if (pile) pile.push(tile);
          else piles.set(cell, [tile]);
        });
      });
    for (const [name, x, foot] of [...this.stands].sort((one, other) => depthOf(one) - depthOf(other))) {
      const { body, front, rows } = thingTiles[name];
      pileUp(body, x, foot - rows + 1);
      pileUp(front, x, foot - rows + 1);
    }
    return piles;
  }
}

/**
 * Leaves out tiles that a cell has no room for. The farthest treetops go
 * first: without its trunk, a tree would let people through.
 */
function trimmed(pile: readonly Tile[], room: number): Tile[] {
  const left = [...pile];
  while (left.length > room) {
    const hanging = left.findIndex(({ passage }) => passage & Passage.above);
    left.splice(Math.max(hanging, 0), 1);
  }
  return left;
}
