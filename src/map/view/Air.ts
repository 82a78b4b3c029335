/**
 * Things that float or fly above a map, such as petals, snow or gulls. They move relative to the ground, not to the
 * screen.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import { modulo } from '../../engine/base/num';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';

interface Kind {
  count: number;
  looks: readonly DrawList[];
  /** Per step: movement in pixels and rotation in degrees. `sway` is the width of the sway in pixels. */
  moves: { x: number; y: number; sway: number; turn: number };
  /** Steps between two beats of the wings. `flat` wings shrink in height, the others in width. */
  beats?: { every: number; flat: boolean };
  /** True for things that glow and are therefore visible at night. */
  shines?: boolean;
}

const grain = (width: number, height: number, fill: string, line: string | null = null) =>
  new DrawList().drawPath(
    [-width, 0, -width * 0.5, -height, width * 0.5, -height, width, 0, width * 0.5, height, -width * 0.5, height],
    fill,
    line,
    1,
  );
/**
 * Minimum opacity of one ring of a cloud. Overlapping rings make the cloud more transparent towards its edge. With less
 * opacity the rounding of colour values would change the colour.
 */
const RING = 0.025;
const cloud = (radius: number, alpha: number, tone = '236,220,186') => {
  const rings = Math.max(6, Math.round((1.5 * alpha) / RING));
  return Array.from({ length: rings }, (_, ring) => 1 - (0.8 * ring) / rings).reduce(
    (drawing, share) => drawing.drawCircle(0, 0, radius * share, `rgba(${tone},${(1.5 * alpha) / rings})`),
    new DrawList(),
  );
};
/** A willow seed with very fine hairs. */
const catkin = (radius: number) =>
  Array.from({ length: 9 }, (_, hair) => hair * 0.7).reduce(
    (drawing, angle) =>
      drawing.drawPath(
        [0, 0, Math.cos(angle) * radius, Math.sin(angle) * radius * 0.86],
        null,
        'rgba(255,255,250,0.5)',
        1,
      ),
    cloud(radius, 0.42, '255,255,250'),
  );
const spark = (radius: number, heart: string, halo: string) =>
  new DrawList().drawCircle(0, 0, radius * 2.6, halo).drawCircle(0, 0, radius, heart);

/** An animal with two wings. One wing is drawn twice, the second time mirrored. */
const wingedAnimal = (wing: readonly number[], fill: string, body: number) => {
  const drawing = new DrawList();
  for (const side of [1, -1])
    drawing.drawPath(
      wing.map((coordinate, index) => (index % 2 ? coordinate : coordinate * side)),
      fill,
      'rgba(42,28,20,0.75)',
      1.4,
    );
  return drawing.drawPath([-1.6, -body, 1.6, -body, 1.6, body, -1.6, body], '#2a1c14');
};
const BUTTERFLY = [1, -1, 6, -10, 14, -9, 13, -1, 8, 1, 11, 8, 5, 10, 1, 3];
const DRAGONFLY = [0, -5, 20, -9, 21, -5, 2, -2, 18, 2, 18, 5, 0, 0];
const GULL = [0, -3, 14, -13, 32, -9, 46, -2, 30, -4, 15, -4, 4, 5, 0, 6];
const skyLantern = () =>
  new DrawList()
    .drawCircle(0, 0, 40, 'rgba(255,170,80,0.1)')
    .drawCircle(0, 0, 26, 'rgba(255,180,90,0.16)')
    .drawPath([-10, -16, 10, -16, 13, 2, 8, 15, -8, 15, -13, 2], '#f09a4a', 'rgba(110,40,24,0.8)', 1.6)
    .drawPath([-5, -10, 5, -10, 6, 2, 5, 14, -5, 14, -6, 2], '#ffe2a0');

const KINDS: Readonly<Record<string, Kind>> = {
  petals: {
    count: 34,
    looks: [grain(6.4, 3.4, '#e3a59b', 'rgba(124,42,38,0.5)'), grain(5.4, 3, '#f1d2c6', 'rgba(124,42,38,0.4)')],
    moves: { x: 0.9, y: 0.62, sway: 26, turn: 1.4 },
  },
  leaves: {
    count: 18,
    looks: [grain(7, 3.2, '#d77f2a', 'rgba(91,50,39,0.6)'), grain(6, 3, '#c79f48', 'rgba(91,50,39,0.6)')],
    moves: { x: 1.3, y: 0.5, sway: 34, turn: 2 },
  },
  snow: {
    count: 60,
    looks: [grain(3, 3, '#ffffff'), grain(2, 2, '#eef2ff')],
    moves: { x: 0.4, y: 1.1, sway: 14, turn: 0 },
  },
  dust: { count: 16, looks: [cloud(90, 0.1), cloud(140, 0.08)], moves: { x: 1.7, y: 0.1, sway: 10, turn: 0 } },
  plums: {
    count: 34,
    looks: [grain(5, 3.4, '#fffaf0', 'rgba(120,90,70,0.5)'), grain(4, 2.8, '#f7e9d8', 'rgba(120,90,70,0.4)')],
    moves: { x: 0.8, y: 0.55, sway: 24, turn: 1.3 },
  },
  fluff: {
    count: 22,
    looks: [catkin(10), catkin(7)],
    moves: { x: 0.5, y: 0.16, sway: 46, turn: 0 },
  },
  mist: {
    count: 14,
    looks: [cloud(190, 0.3, '255,255,255'), cloud(130, 0.26, '255,255,255')],
    moves: { x: 0.55, y: 0.02, sway: 16, turn: 0 },
  },
  drizzle: {
    count: 90,
    looks: [new DrawList().drawPath([0, 0, 1.6, 0, -4.4, 30, -6, 30], 'rgba(226,238,240,0.5)')],
    moves: { x: -2.6, y: 13, sway: 0, turn: 0 },
  },
  snowfall: {
    count: 110,
    looks: [grain(5.4, 5.4, '#ffffff'), grain(3.8, 3.8, '#f4f7ff')],
    moves: { x: 0.9, y: 2.1, sway: 22, turn: 1 },
  },
  downpour: {
    count: 150,
    looks: [
      new DrawList().drawPath([0, 0, 2.6, 0, -13.4, 62, -16, 62], 'rgba(226,238,246,0.52)'),
      new DrawList().drawPath([0, 0, 1.8, 0, -9.2, 42, -11, 42], 'rgba(206,222,236,0.42)'),
    ],
    moves: { x: -6.4, y: 24, sway: 0, turn: 0 },
  },
  butterflies: {
    count: 9,
    looks: [
      wingedAnimal(BUTTERFLY, '#f0d88f', 6),
      wingedAnimal(BUTTERFLY, '#f7efe0', 6),
      wingedAnimal(BUTTERFLY, '#d98a7c', 6),
    ],
    moves: { x: 0.5, y: -0.1, sway: 90, turn: 0 },
    beats: { every: 9, flat: false },
  },
  dragonflies: {
    count: 8,
    looks: [
      wingedAnimal(DRAGONFLY, 'rgba(226,238,240,0.85)', 12),
      wingedAnimal(DRAGONFLY, 'rgba(240,216,143,0.85)', 12),
    ],
    moves: { x: 0.8, y: 0.1, sway: 120, turn: 0 },
    beats: { every: 5, flat: false },
  },
  gulls: {
    count: 5,
    looks: [wingedAnimal(GULL, '#fffdf6', 8)],
    moves: { x: 1.5, y: -0.35, sway: 60, turn: 0 },
    beats: { every: 26, flat: true },
  },
  lanterns: {
    count: 9,
    looks: [skyLantern()],
    moves: { x: 0.2, y: -0.55, sway: 18, turn: 0 },
    shines: true,
  },
  embers: {
    count: 30,
    looks: [spark(2.4, '#ffd58a', 'rgba(255,120,50,0.3)'), spark(1.8, '#ff9a4a', 'rgba(255,100,40,0.25)')],
    moves: { x: 0.7, y: -1.2, sway: 20, turn: 0 },
    shines: true,
  },
  fireflies: {
    count: 22,
    looks: [spark(2.2, '#f4ffb0', 'rgba(220,255,120,0.28)')],
    moves: { x: 0.12, y: -0.08, sway: 60, turn: 0 },
    shines: true,
  },
};

/** Pixels beyond the view in which things appear and disappear unseen. */
const MARGIN = 130;
const SWAY_STEPS = 90;
/** Irrational factors that spread any number of things evenly over the view. */
const GOLDEN = 0.618034;
const SILVER = 0.414214;

export class Air extends GameSprite {
  private readonly kind: Kind | undefined;
  private readonly grains: GameSprite[] = [];
  private steps = 0;

  constructor(name: string) {
    super();
    this.mouseEnabled = false;
    this.kind = KINDS[name];
    for (let index = 0; index < (this.kind?.count ?? 0); index++) {
      const { looks } = this.kind!;
      const grain = this.addChild(new GameSprite());
      grain.graphics = looks[index % looks.length]!;
      this.grains.push(grain);
    }
  }

  get shines(): boolean {
    return !!this.kind?.shines;
  }

  /** Moves everything by one step. `x` and `y` are the position of the view's corner on the map. */
  drift(x: number, y: number): void {
    if (!this.kind) return;
    this.steps += 1;
    const { moves, beats } = this.kind;
    const [width, height] = [stageSize.width + MARGIN * 2, stageSize.height + MARGIN * 2];
    this.grains.forEach((grain, index) => {
      // Things move at different speeds, as if some of them were nearer than others.
      const pace = this.steps * (0.7 + 0.6 * modulo(index * SILVER, 1));
      const phase = this.steps / SWAY_STEPS + index;
      const left = modulo(index * GOLDEN, 1) * width + pace * moves.x + Math.sin(phase) * moves.sway - x;
      const top = modulo(index * SILVER, 1) * height + pace * moves.y + Math.cos(phase * 0.7) * moves.sway * 0.4 - y;
      grain.place(modulo(left, width) - MARGIN, modulo(top, height) - MARGIN);
      if (beats) {
        const beat = 0.3 + 0.7 * Math.abs(Math.cos((this.steps / beats.every + index) * Math.PI));
        if (beats.flat) grain.scaleY = beat;
        else grain.scaleX = beat;
      }
      if (moves.turn) grain.rotation = (this.steps * moves.turn + index * 40) % 360;
    });
  }
}
