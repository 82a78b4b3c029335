/** Red dots on the map of the country, along the roads to the town where the main story continues. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { theme } from '../../engine/theme/theme';
import type { StageAsked } from '../../net/routes/records';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { MapGraphic } from '../ways/MapGraphic';
import type { Tilemap } from './ground/Tilemap';

type Spot = readonly [x: number, y: number];

/** Length of the pieces into which roads are divided. All lengths here are in tiles. */
const PIECE = 0.2;
/** Cost of a tile outside the roads. A tile on a road costs 1. */
const ROUGH = 3;
const DOT = { apart: 0.3, radius: 5.5, rim: 8.5, first: 0.5, last: 0.4 };
/** Layer of the dots: above the ground, below towns and travellers. */
const Z = 0.5;

const distance = ([x, y]: Spot, [otherX, otherY]: Spot) => Math.hypot(x - otherX, y - otherY);

/** Divides a road into pieces along the same smooth curve on which it is painted. */
function piecesOf(road: readonly Spot[]): Spot[] {
  const pointAt = (index: number) => road[Math.min(Math.max(index, 0), road.length - 1)]!;
  return road.flatMap((point, leg): Spot[] => {
    if (leg === road.length - 1) return [point];
    const [before, from, to, behind] = [pointAt(leg - 1), point, pointAt(leg + 1), pointAt(leg + 2)];
    const count = Math.ceil(distance(from, to) / PIECE);
    return Array.from({ length: count }, (_, piece): Spot => {
      const share = piece / count;
      const coordinate = (axis: 0 | 1) => {
        const [near, far] = [from[axis] + (to[axis] - before[axis]) / 6, to[axis] - (behind[axis] - from[axis]) / 6];
        const remainder = 1 - share;
        return (
          remainder ** 3 * from[axis] +
          3 * remainder ** 2 * share * near +
          3 * remainder * share ** 2 * far +
          share ** 3 * to[axis]
        );
      };
      return [coordinate(0), coordinate(1)];
    });
  });
}

interface Piece {
  position: Spot;
  next: Piece[];
  /** Distance from this piece to the goal. `onward` is the next piece on the way there. */
  toGoal: number;
  onward: Piece | null;
}

/** The roads of the country, as pieces that each know the way to one goal. */
export class Roads {
  private readonly pieces: Piece[] = [];

  constructor(roads: readonly (readonly Spot[])[], goal: Spot) {
    for (const road of roads) {
      let last: Piece | null = null;
      for (const position of piecesOf(road)) {
        // Roads that meet in a town share the piece there.
        const met = this.pieces.find((piece) => distance(piece.position, position) < PIECE / 4);
        const piece: Piece = met ?? { position, next: [], toGoal: Number.POSITIVE_INFINITY, onward: null };
        if (!met) this.pieces.push(piece);
        if (last) {
          last.next.push(piece);
          piece.next.push(last);
        }
        last = piece;
      }
    }
    const end = this.nearest(({ position }) => distance(position, goal));
    if (!end) return;
    end.toGoal = 0;
    const open = [end];
    for (let piece = open.shift(); piece; piece = open.shift())
      for (const before of piece.next) {
        const toGoal = piece.toGoal + distance(piece.position, before.position);
        if (toGoal >= before.toGoal) continue;
        Object.assign(before, { toGoal, onward: piece });
        open.push(before);
      }
  }

  private nearest(measure: (piece: Piece) => number): Piece | undefined {
    let [best, least]: [Piece | undefined, number] = [undefined, Number.POSITIVE_INFINITY];
    for (const piece of this.pieces) {
      const distanceToPiece = measure(piece);
      if (distanceToPiece < least) [best, least] = [piece, distanceToPiece];
    }
    return best;
  }

  /** The way from a position to the goal: straight to the best piece of road, then along the road. */
  from(start: Spot): Spot[] {
    const path = [start];
    let piece = this.nearest(({ position, toGoal }) => toGoal + ROUGH * distance(position, start)) ?? null;
    for (; piece; piece = piece.onward) path.push(piece.position);
    return path;
  }
}

/** Reads the roads from the notes of the map: "x,y x,y;x,y x,y". */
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
   * Moves the dots with the view, and redraws them when the player has reached another tile. `x` and `y` are the
   * position of the view's corner on the map.
   */
  update(x: number, y: number): void {
    this.dots.place(-Math.floor(x), -Math.floor(y));
    const player = ObjectManager.$gamePlayer;
    const from = `${player.x},${player.y}`;
    if (!this.roads || from === this.shownFrom) return;
    this.shownFrom = from;
    this.draw(this.roads.from([player.x + 0.5, player.y + 0.9]));
  }

  private draw(path: readonly Spot[]): void {
    const { tileWidth, tileHeight } = this.ground;
    const { graphics } = this.dots;
    const length = path.slice(1).reduce((sum, point, index) => sum + distance(point, path[index]!), 0);
    graphics.clear();
    let [passed, next] = [0, DOT.first];
    path.slice(1).forEach((point, index) => {
      const before = path[index]!;
      const step = distance(before, point);
      for (; next <= passed + step && next < length - DOT.last; next += DOT.apart) {
        const share = (next - passed) / step;
        const coordinate = (axis: 0 | 1) => before[axis] + (point[axis] - before[axis]) * share;
        const [dotX, dotY] = [coordinate(0) * tileWidth, coordinate(1) * tileHeight];
        graphics
          .drawCircle(dotX, dotY, DOT.rim, theme.color.paper)
          .drawCircle(dotX, dotY, DOT.radius, theme.color.seal);
      }
      passed += step;
    });
  }
}
