/** Red dots on the map of the realm, along the roads to the town where the main story goes on. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { theme } from '../../engine/theme/theme';
import type { StageAsked } from '../../net/routes/records';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { MapGraphic } from '../ways/MapGraphic';
import type { Tilemap } from './ground/Tilemap';

type Spot = readonly [x: number, y: number];

/** Length of the pieces into which roads are cut. All lengths are in tiles. */
const PIECE = 0.2;
/** Cost of a tile across the fields, where a tile on the road costs 1. */
const ROUGH = 3;
const DOT = { apart: 0.3, radius: 5.5, rim: 8.5, first: 0.5, last: 0.4 };
/** Layer of the dots: on the ground, beneath towns and travellers. */
const Z = 0.5;

const distance = ([x, y]: Spot, [otherX, otherY]: Spot) => Math.hypot(x - otherX, y - otherY);

/** Cuts a road into pieces, along the smooth line on which it is drawn. */
function piecesOf(road: readonly Spot[]): Spot[] {
  const at = (index: number) => road[Math.min(Math.max(index, 0), road.length - 1)]!;
  return road.flatMap((spot, leg): Spot[] => {
    if (leg === road.length - 1) return [spot];
    const [before, from, to, behind] = [at(leg - 1), spot, at(leg + 1), at(leg + 2)];
    const count = Math.ceil(distance(from, to) / PIECE);
    return Array.from({ length: count }, (_, piece): Spot => {
      const share = piece / count;
      const on = (axis: 0 | 1) => {
        const [near, far] = [from[axis] + (to[axis] - before[axis]) / 6, to[axis] - (behind[axis] - from[axis]) / 6];
        const rest = 1 - share;
        return (
          rest ** 3 * from[axis] + 3 * rest ** 2 * share * near + 3 * rest * share ** 2 * far + share ** 3 * to[axis]
        );
      };
      return [on(0), on(1)];
    });
  });
}

interface Piece {
  at: Spot;
  next: Piece[];
  /** Distance from this piece to the goal. `onward` is the next piece on the way there. */
  left: number;
  onward: Piece | null;
}

/** The roads of the realm. Each piece knows its way to one goal. */
export class Roads {
  private readonly pieces: Piece[] = [];

  constructor(roads: readonly (readonly Spot[])[], goal: Spot) {
    for (const road of roads) {
      let last: Piece | null = null;
      for (const at of piecesOf(road)) {
        // Roads that meet in a town share a piece there.
        const met = this.pieces.find((piece) => distance(piece.at, at) < PIECE / 4);
        const piece: Piece = met ?? { at, next: [], left: Number.POSITIVE_INFINITY, onward: null };
        if (!met) this.pieces.push(piece);
        if (last) {
          last.next.push(piece);
          piece.next.push(last);
        }
        last = piece;
      }
    }
    const end = this.nearest(({ at }) => distance(at, goal));
    if (!end) return;
    end.left = 0;
    const open = [end];
    for (let piece = open.shift(); piece; piece = open.shift())
      for (const before of piece.next) {
        const left = piece.left + distance(piece.at, before.at);
        if (left >= before.left) continue;
        Object.assign(before, { left, onward: piece });
        open.push(before);
      }
  }

  private nearest(measure: (piece: Piece) => number): Piece | undefined {
    let [best, least]: [Piece | undefined, number] = [undefined, Number.POSITIVE_INFINITY];
    for (const piece of this.pieces) {
      const far = measure(piece);
      if (far < least) [best, least] = [piece, far];
    }
    return best;
  }

  /** The way from a place to the goal: straight to the road, then along it. */
  from(start: Spot): Spot[] {
    const way = [start];
    let piece = this.nearest(({ at, left }) => left + ROUGH * distance(at, start)) ?? null;
    for (; piece; piece = piece.onward) way.push(piece.at);
    return way;
  }
}

/** Reads the roads from the map's notes: "x,y x,y;x,y x,y". */
const roadsIn = (text: string) =>
  text.split(';').map((road) => road.split(' ').map((spot) => spot.split(',').map(Number) as [number, number]));

export class RoadAhead {
  private readonly dots: DisplayNode;
  private roads: Roads | null = null;
  private shownFrom = '';

  private constructor(
    private readonly ground: Tilemap,
    private readonly text: string,
  ) {
    this.dots = ground.addChild(new DisplayNode()).at({ zOrder: Z, mouseEnabled: false });
    this.askForGoal();
  }

  static on(ground: Tilemap): RoadAhead | null {
    const { roads } = ObjectManager.$gameMap.record.meta ?? {};
    return typeof roads === 'string' ? new RoadAhead(ground, roads) : null;
  }

  private askForGoal(): void {
    const step = services.Command?.getMasterInfo();
    if (!step) return;
    const here = ObjectManager.$gameMap.mapId();
    services.HttpManager.getstorytasklist([step] as StageAsked[], ({ state, data }) => {
      const stage = state === 0 && data?.[0]?.data.stage.find(({ id }) => id === step.stageId);
      if (this.ground.destroyed || !stage || !stage.Location || stage.Location[0] === here) return;
      const [town] = MapGraphic.getInstance().dijkstra(here, stage.Location[0]);
      if (town) this.roads = new Roads(roadsIn(this.text), [town._value.x0 + 0.5, town._value.y0 + 0.9]);
    });
  }

  /**
   * Moves the dots with the view, and draws them anew for each step of the player. `x` and `y` are the view's corner.
   */
  update(x: number, y: number): void {
    this.dots.place(-Math.floor(x), -Math.floor(y));
    const player = ObjectManager.$gamePlayer;
    const from = `${player.x},${player.y}`;
    if (!this.roads || from === this.shownFrom) return;
    this.shownFrom = from;
    this.draw(this.roads.from([player.x + 0.5, player.y + 0.9]));
  }

  private draw(way: readonly Spot[]): void {
    const { tileWidth, tileHeight } = this.ground;
    const { graphics } = this.dots;
    const length = way.slice(1).reduce((sum, spot, index) => sum + distance(spot, way[index]!), 0);
    graphics.clear();
    let [gone, next] = [0, DOT.first];
    way.slice(1).forEach((spot, index) => {
      const before = way[index]!;
      const step = distance(before, spot);
      for (; next <= gone + step && next < length - DOT.last; next += DOT.apart) {
        const share = (next - gone) / step;
        const at = (axis: 0 | 1) => before[axis] + (spot[axis] - before[axis]) * share;
        const [dotX, dotY] = [at(0) * tileWidth, at(1) * tileHeight];
        graphics
          .drawCircle(dotX, dotY, DOT.rim, theme.color.paper)
          .drawCircle(dotX, dotY, DOT.radius, theme.color.seal);
      }
      gone += step;
    });
  }
}
