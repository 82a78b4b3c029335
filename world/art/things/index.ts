/** The stage on which a thing or a hero is shown: light and hills in the colour of the quality, a cushion for goods. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawing, type Pen } from '../canvas';
import { chance } from '../chance';
import { toJpeg } from '../encode';
import { frame } from '../interface/frames';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import type { Recipe } from '../Recipe';

const { gold, goldLight, ink, lacquer, seal } = theme.color;

const WIDTH = 800;
/** Equipment and heroes leave more room for words than goods do. */
const stages = {
  piece: { height: 430, sun: [312, 196, 190] },
  hero: { height: 446, sun: [282, 210, 196] },
  goods: { height: 616, sun: [312, 280, 190] },
} as const;
type Stage = keyof typeof stages;

function rays(x: number, y: number, reach: number, count: number): string {
  const end = (turn: number) => {
    const angle = (turn / count) * Math.PI * 2;
    return `L${x + reach * Math.cos(angle)},${y + reach * Math.sin(angle)}`;
  };
  return Array.from({ length: count }, (_, ray) => `M${x},${y}${end(ray)}${end(ray + 0.5)}Z`).join('');
}

function hills(height: number, top: number, rise: number, seed: string): string {
  let ridge = `M0,${height}V${top}`;
  for (let x = 0; x <= WIDTH; x += 100)
    ridge += `S${x + 50},${top - rise * chance(seed, `${x}`)} ${x + 100},${top - rise * 0.4 * chance(seed, `${x}+`)}`;
  return `${ridge}V${height}Z`;
}

/** A lacquer stand with a red cushion. */
const CUSHION = 'M-170,-2C-196,-48 -170,-74 -136,-66H136C170,-74 196,-48 170,-2Z';
const cushion = (x: number, y: number): Shape =>
  group(
    [x, y],
    path('M-156,34H-104L-118,110H-142ZM156,34H104L118,110H142Z', { fill: lacquer, line: ink, width: 4 }),
    path('M-196,0H196L180,34H-180Z', { fill: lacquer, line: ink, width: 4 }),
    path('M-190,6H190', { line: gold, width: 4 }),
    path(CUSHION, { fill: mix(seal, ink, 0.3) }),
    inside(CUSHION, path(CUSHION, { fill: seal }, [-6, -8])),
    path(CUSHION, { line: ink, width: 5 }),
    path('M-158,-16C-80,-6 80,-6 158,-16', { line: gold, width: 5 }),
  );

function drawStage(pen: Pen, kind: Stage, quality: number): void {
  const { height, sun } = stages[kind];
  const [x, y, radius] = sun;
  const color = theme.quality[quality]!;
  const dark = (share: number) => mix(color, lacquer, share);
  paint(pen, [
    rect(0, 0, WIDTH, height, 0, { fill: dark(0.5) }),
    path(rays(x, y, 900, 16), { fill: kind === 'goods' ? dark(0.26) : mix(color, gold, 0.22) }),
    disc(x, y, radius, { fill: goldLight }),
    disc(x, y, radius - 14, { line: gold, width: 3 }),
    path(hills(height, height - 130, 70, 'far'), { fill: dark(0.66) }),
    path(hills(height, height - 46, 60, 'near'), { fill: dark(0.85) }),
    ...(kind === 'goods' ? [cushion(x, 510)] : []),
    rect(1, 1, WIDTH - 2, height - 2, 11, { line: goldLight, width: 6 }),
    ...frame([WIDTH, height], color, 2, 1.1),
  ]);
}

const matches = /^image\/things\/(piece|hero|goods)(\d)\.jpg$/;

export const recipes: Recipe[] = [
  {
    kind: 'stages of things',
    matches,
    addresses: () =>
      Object.keys(stages).flatMap((kind) => theme.quality.map((_, quality) => `image/things/${kind}${quality}.jpg`)),
    make(address) {
      const [, kind, quality] = matches.exec(address)!;
      const { height } = stages[kind as Stage];
      return toJpeg(drawing(WIDTH, height, (pen) => drawStage(pen, kind as Stage, Number(quality))));
    },
  },
];
