/** What the air of a map carries: petals, leaves, dust, embers or fireflies. It drifts over the ground, not over the screen. */
import { GameSprite } from '../../app/scene/GameSprite';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';

interface Kind {
  count: number;
  looks: readonly DrawList[];
  /** Pixels in each step, how far it sways, and how much it turns. */
  moves: { x: number; y: number; sway: number; turn: number };
  /** Shines by itself, also by night. */
  shines?: boolean;
}

const grain = (width: number, height: number, fill: string, line: string | null = null) =>
  new DrawList().drawPath(
    [-width, 0, -width * 0.5, -height, width * 0.5, -height, width, 0, width * 0.5, height, -width * 0.5, height],
    fill,
    line,
    1,
  );
/** Thinner towards its edge. */
const cloud = (radius: number, alpha: number) =>
  [1, 0.86, 0.72, 0.58, 0.44, 0.3].reduce(
    (drawing, share) => drawing.drawCircle(0, 0, radius * share, `rgba(236,220,186,${alpha / 4})`),
    new DrawList(),
  );
const spark = (radius: number, heart: string, halo: string) =>
  new DrawList().drawCircle(0, 0, radius * 2.6, halo).drawCircle(0, 0, radius, heart);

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

/** Beyond the view, where each comes and goes unseen. */
const MARGIN = 130;
const SWAY_STEPS = 90;
/** Spreads them evenly over the view, whatever their number. */
const [GOLDEN, SILVER] = [0.618034, 0.414214];
const modulo = (value: number, size: number) => ((value % size) + size) % size;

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

  /** `x` and `y` are the view's corner on the map. */
  drift(x: number, y: number): void {
    if (!this.kind) return;
    this.steps += 1;
    const { moves } = this.kind;
    const [width, height] = [stageSize.width + MARGIN * 2, stageSize.height + MARGIN * 2];
    this.grains.forEach((grain, index) => {
      // The larger ones are nearer and move faster.
      const pace = this.steps * (0.7 + 0.6 * modulo(index * SILVER, 1));
      const phase = this.steps / SWAY_STEPS + index;
      const left = modulo(index * GOLDEN, 1) * width + pace * moves.x + Math.sin(phase) * moves.sway - x;
      const top = modulo(index * SILVER, 1) * height + pace * moves.y + Math.cos(phase * 0.7) * moves.sway * 0.4 - y;
      grain.place(modulo(left, width) - MARGIN, modulo(top, height) - MARGIN);
      if (moves.turn) grain.rotation = (this.steps * moves.turn + index * 40) % 360;
    });
  }
}
