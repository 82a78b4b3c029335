/**
 * Tools for painting the great moments: skies, fire, smoke, blossoms, people in any pose, and the slip with a title.
 */
import { drawing, type Pen, write } from '../../canvas';
import { paintFigure } from '../../people/battlers/drawing';
import { type Moment, type Pose, poseOf } from '../../people/battlers/poses';
import { sideFigure } from '../../people/battlers/side';
import { uprightFigure } from '../../people/battlers/upright';
import { TALL, type Wear } from '../../people/battlers/Wear';
import { wearOf } from '../../people/battlers/wearOf';
import type { Looks } from '../../people/looks/Looks';
import { looksOfHero } from '../../people/officers';
import { looksOfFolk } from '../../people/townsfolk';
import { chances, hills } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { block, brush, fill, line, oval, type Point, placed, stroke, within } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { scaled, scallop } from '../../places/things/scallop';

const { paper, ink, inkSoft, gold, goldLight, night, seal, lacquer, lacquerLight, ember, cinnabar, orange } = C;

const STAGE = { width: 1920, height: 1080 };
export const [W, H] = [STAGE.width, STAGE.height];

/** Reads rows of numbers from a text, like "x,y,size x,y,size". */
type Row = [number, number, number, number, number, number];
export const rows = (text: string): Row[] => text.split(' ').map((row) => row.split(',').map(Number) as Row);

/** Rises from 0 to 1 and falls to 0 again while `share` goes from 0 to 1. */
export const arch = (share: number) => Math.sin(Math.PI * Math.min(1, Math.max(0, share)));

/** Paints flat bands with wavy edges, from one colour to the next, for skies and slopes. */
export function bands(
  pen: Pen,
  top: number,
  bottom: number,
  colors: readonly string[],
  { count = 9, wave = 46, seed = 1 } = {},
): void {
  fill(pen, block(0, top, W, bottom - top), colors[0]!);
  for (let band = 1; band < count; band++) {
    const at = (band / (count - 1)) * (colors.length - 1);
    const [from, share] = [
      Math.min(Math.floor(at), colors.length - 2),
      at - Math.min(Math.floor(at), colors.length - 2),
    ];
    const y = top + ((bottom - top) * (band - 0.2)) / count;
    const edge: Point[] = [
      [-40, bottom + 60, 1],
      [-40, y, 1],
    ];
    for (let x = 0; x <= W + 480; x += 120) edge.push([x, y + (hills(x / 420, band * 3.1, seed) - 0.5) * wave]);
    within(pen, block(0, top, W, bottom - top), () =>
      fill(pen, [...edge, [W + 560, bottom + 60, 1]], mix(colors[from]!, colors[from + 1]!, share)),
    );
  }
}

/** Paints light, haze or darkness around a place. */
export function glow(pen: Pen, x: number, y: number, reach: number, color: string, alpha: number, flat = 1): void {
  placed(
    pen,
    x,
    y,
    1,
    () => {
      const light = pen.createRadialGradient(0, 0, 0, 0, 0, reach);
      for (const [away, share] of rows('0,1 0.3,0.72 0.65,0.24 1,0'))
        light.addColorStop(away, veil(color, alpha * share));
      pen.fillStyle = light;
      pen.fillRect(-reach, -reach, 2 * reach, 2 * reach);
    },
    flat,
  );
}

/** Outline of everything below a curve: a hill, a bank, a ledge. */
export const below = (points: readonly Point[]): Point[] => [
  [points[0]![0], H + 80, 1],
  ...points,
  [points.at(-1)![0], H + 80, 1],
];

export interface Stance {
  moment?: Moment;
  pose?: Partial<Pose>;
  wear?: Partial<Wear>;
  back?: boolean;
  shadow?: string;
}
/** Paints a fighter in any pose. If `size` is below 0, he looks to the left. */
export function stands(
  pen: Pen,
  looks: Looks,
  x: number,
  y: number,
  size: number,
  { moment = 'stand', pose = {}, wear = {}, back, shadow = veil(ink, 0.28) }: Stance = {},
): void {
  const own: Wear = { ...wearOf(looks), ...wear };
  const tall = Math.abs(size);
  fill(pen, oval(x, y + 2 * tall, (own.horse ? 84 : 46) * tall, 11 * tall), shadow);
  const figure = back ? uprightFigure(own, moment, true, TALL) : sideFigure(own, { ...poseOf(own, moment), ...pose });
  placed(pen, x, y, size, () => paintFigure(pen, figure, 1.8), tall);
}
export const hero = (pen: Pen, name: string, ...where: [x: number, y: number, size: number, stance?: Stance]) =>
  stands(pen, looksOfHero(name), ...where);
export const soldier = (
  pen: Pen,
  name: Parameters<typeof looksOfFolk>[0],
  ...where: [x: number, y: number, size: number, stance?: Stance]
) => stands(pen, looksOfFolk(name)!, ...where);

export const NONE = 'rgba(0,0,0,0)';
export const onFoot: Partial<Wear> = { horse: undefined, shield: false };
/** Pose of a person who prays on both knees. */
export const prays: Stance = {
  moment: 'kneel',
  pose: {
    foot: [-44, -4, 80],
    farFoot: [24, -8, 0],
    drop: 44,
    lean: 6,
    tilt: 6,
    hand: [34, -112],
    farHand: [38, -114],
    flow: 0,
    lift: -4,
    mood: 'asleep',
  },
  wear: { ...onFoot, arm: 'none' },
};

/** Paints people before a fire: dark, with light on the side towards the fire. */
export function backlit(pen: Pen, x: number, draw: (pen: Pen) => void): void {
  const people = drawing(W, H, (own) => {
    draw(own);
    own.globalCompositeOperation = 'source-atop';
    const light = own.createLinearGradient(x - 90, 0, x + 90, 0);
    for (const [at, color] of [
      [0, veil(night, 0.62)],
      [0.62, veil(lacquer, 0.34)],
      [0.84, veil(ember, 0.28)],
      [1, veil(goldLight, 0.5)],
    ] as const)
      light.addColorStop(at, color);
    own.fillStyle = light;
    own.fillRect(0, 0, W, H);
  });
  pen.drawImage(people, 0, 0);
}

/** Paints clusters of blossoms as one body, like the crown of a tree. */
export function blossoms(
  pen: Pen,
  clusters: readonly (readonly [x: number, y: number, radius: number, ...more: number[]])[],
  seed: number,
  petal = cinnabar,
  dim = 0,
): void {
  const next = chances(seed * 31 + 7);
  const tones = [mix(petal, lacquerLight, 0.25), mix(petal, paper, 0.42), mix(petal, paper, 0.68)].map((tone) =>
    mix(tone, lacquer, dim),
  );
  const crown = new Sketch();
  const edge = scallop(9, () => 0.5);
  for (const [layer, [dx, dy, share]] of rows('0,0,1 -4,-6,0.84 -10,-12,0.5').entries())
    for (const [x, y, radius] of clusters)
      crown.part(scaled(edge, x + dx, y + dy, radius * share, radius * share * 0.84), tones[layer]!, { edge: 0 });
  crown.draw(pen, { outer: 2.6 });
  for (const [x, y, radius] of clusters)
    for (let dot = 0; dot < radius / 3; dot++) {
      const [angle, reach] = [next() * 6.3, next() ** 0.6 * radius * 0.86];
      fill(
        pen,
        oval(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * 0.8, 3.4, 3),
        next() < 0.6 ? mix(tones[2]!, paper, 0.5) : mix(tones[0]!, seal, 0.5),
      );
    }
}
/** Paints a branch with blossoms that reaches into the picture. */
export function bough(
  pen: Pen,
  way: readonly Point[],
  width: number,
  clusters: readonly (readonly [x: number, y: number, radius: number, ...more: number[]])[],
  seed: number,
  dim = 0,
): void {
  const thinner = (share: number) => 1 - 0.82 * share;
  brush(pen, way, width + 6, mix(ink, lacquer, 0.3), thinner);
  brush(pen, way, width, mix(mix(lacquer, inkSoft, 0.45), ink, dim), thinner);
  blossoms(pen, clusters, seed, cinnabar, dim);
}
/** Paints petals, sparks or leaves in the wind. `free` tells whether one may be at a place. */
export function flies(
  pen: Pen,
  count: number,
  seed: number,
  tones: readonly string[],
  size: number,
  free: (x: number, y: number) => boolean = () => true,
): void {
  const next = chances(seed * 97 + 3);
  for (let one = 0; one < count; one++) {
    const [x, y, turn, near, tone] = [
      next() * W,
      next() * H,
      next() * 3,
      0.6 + next() * 0.9,
      tones[Math.floor(next() * tones.length)]!,
    ];
    if (free(x, y)) fill(pen, oval(x, y, size * near, size * 0.52 * near, turn), tone);
  }
}
/** Paints the smoke of incense: a thread that winds upwards and ends in a curl. */
export function thread(
  pen: Pen,
  x: number,
  y: number,
  height: number,
  turn: number,
  side: number,
  color: string,
  width: number,
): void {
  const way: Point[] = [];
  for (let step = 0; step <= 14; step++) {
    const up = step / 14;
    way.push([x + Math.sin(up * 5.4 + turn) * 46 * up * side, y - height * up]);
  }
  const [endX, endY] = way.at(-1)!;
  for (let step = 1; step <= 12; step++) {
    const [angle, radius] = [(step / 12) * 8.4, 46 * (1 - step / 15)];
    way.push([endX + side * (46 - Math.cos(angle) * radius), endY - Math.sin(angle) * radius]);
  }
  brush(pen, way, width, color, (share) => 0.35 + 0.9 * arch(share));
}

export interface Tongue {
  x: number;
  y: number;
  size: number;
  lean: number;
}
/** Colours of sparks in the wind; below them, those of a fire from its rim to its heart. */
export const EMBERS = [goldLight, orange, ember, cinnabar];
const FIRE = [mix(seal, lacquer, 0.25), cinnabar, ember, gold, goldLight] as const;
/** Paints flames as one fire: first the outer colour of all flames, then the next colour. */
export function burns(pen: Pen, tongues: readonly Tongue[]): void {
  for (const [layer, tone] of FIRE.entries())
    for (const { x, y, size, lean } of tongues)
      placed(pen, x, y, (size * (1 - layer * 0.19)) / 60, () => {
        const tip = lean * 16;
        fill(
          pen,
          `-21,6* -25,-16 -13,-34 ${-12 + tip},-50* -2,-38 ${4 + tip},-66* ${10 + tip * 0.5},-40 21,-30 24,-12 20,6*`,
          tone,
        );
      });
}
/** A row of flames along a line. */
export function hedge(
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  size: number,
  seed: number,
  wind = 0.6,
): Tongue[] {
  const next = chances(seed * 13 + 5);
  const count = Math.max(3, Math.round(Math.hypot(x1 - x0, y1 - y0) / (size * 0.4)));
  return Array.from({ length: count }, (_, index) => {
    const share = index / (count - 1);
    return {
      x: x0 + (x1 - x0) * share + (next() - 0.5) * size * 0.3,
      y: y0 + (y1 - y0) * share,
      size: size * (0.55 + 0.75 * next()),
      lean: wind * (0.4 + next()),
    };
  });
}
/** Paints reeds as dark lines before the flames. */
export function stalks(pen: Pen, tongues: readonly Tongue[]): void {
  for (const { x, y, size } of tongues)
    placed(pen, x, y + size * 0.13, size / 60, () =>
      fill(
        pen,
        'M-32,3L-34,-8L-27,-3L-25,-15L-18,-4L-13,-12L-8,-4L-3,-17L3,-4L9,-11L13,-4L19,-15L23,-3L31,-9L32,3Q0,8 -32,3Z',
        mix(lacquer, ink, 0.45),
      ),
    );
  for (const [index, { x, y, size, lean }] of tongues.entries())
    for (const side of [-0.24, 0.14]) {
      const [foot, tip] = [x + side * size, x + side * size + lean * size * 0.16];
      const height = size * (0.5 + 0.3 * arch(((index * 7) % 10) / 10));
      line(
        pen,
        `M${foot},${y + 10}Q${foot},${y - height * 0.6} ${tip},${y - height}`,
        mix(ink, lacquer, 0.4),
        Math.max(1.2, size / 52),
      );
      if (index % 2) fill(pen, oval(tip, y - height, size / 46, size / 13, lean * 0.2), mix(ink, lacquer, 0.3));
    }
}
/** Paints a column of smoke that leans with the wind and becomes thinner. */
export function smoke(
  pen: Pen,
  x: number,
  y: number,
  size: number,
  rise: number,
  drift: number,
  color: string,
  alpha: number,
  seed: number,
): void {
  const next = chances(seed * 41 + 9);
  const column = drawing(W, H, (own) => {
    const heads: [number, number, number][] = [];
    for (let head = 0; head < 22; head++) {
      const up = head / 21;
      heads.push([
        x + drift * up ** 1.3 + (next() - 0.5) * size * (0.8 + up),
        y - rise * up + (next() - 0.5) * size * 0.4,
        size * (0.42 + 0.66 * up) * (0.7 + 0.5 * next()),
      ]);
    }
    for (const [hx, hy, radius] of heads) fill(own, oval(hx, hy, radius, radius * 0.84), color);
    for (const [hx, hy, radius] of heads)
      fill(
        own,
        oval(hx - radius * 0.1, hy + radius * 0.16, radius * 0.72, radius * 0.56),
        mix(color, ember, 0.1 + 0.12 * next()),
      );
    own.globalCompositeOperation = 'destination-in';
    const thin = own.createLinearGradient(0, y - rise - size, 0, y + size * 0.4);
    thin.addColorStop(0, veil(ink, 0));
    thin.addColorStop(0.5, veil(ink, 0.8));
    thin.addColorStop(1, ink);
    own.fillStyle = thin;
    own.fillRect(0, 0, W, H);
  });
  pen.save();
  pen.globalAlpha = alpha;
  pen.drawImage(column, 0, 0);
  pen.restore();
}

/** Paints a slip of paper on a cord, with the name of the moment and the player's seal. */
export function slip(pen: Pen, x: number, y: number, name: string, cord: number): void {
  const [width, letter] = [92, 66];
  const height = name.length * letter + 92;
  line(pen, `M${x},${y - cord}V${y}`, ink, 7);
  line(pen, `M${x},${y - cord}V${y}`, seal, 3.4);
  pen.save();
  Object.assign(pen, { shadowColor: veil(ink, 0.4), shadowBlur: 18, shadowOffsetY: 8 });
  fill(pen, block(x - width / 2, y, width, height, 4), ink);
  pen.restore();
  fill(pen, block(x - width / 2 + 3, y + 3, width - 6, height - 6, 3), mix(paper, '#ffffff', 0.3));
  stroke(pen, block(x - width / 2 + 9, y + 9, width - 18, height - 18, 2), gold, 2);
  [...name].forEach((sign, index) => write(pen, sign, x, y + 50 + index * letter, 62, ink));
  fill(pen, block(x - 22, y + height - 66, 44, 44, 5), seal);
  write(pen, '明', x, y + height - 43, 34, paper);
}

export interface Layer {
  name: string;
  draw: (pen: Pen) => void;
  blend?: 'lighter' | 'multiply' | 'screen';
}
