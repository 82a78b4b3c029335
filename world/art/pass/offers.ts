/** The two paid tiers of the season pass, each a tally on silk. The better one is larger and brighter. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { OFFERS } from '../../../src/plans/pass';
import type { Pen } from '../canvas';
import { drawEmblem, emblem } from '../emblems/emblem';
import { plate } from '../icons/forms';
import { frame } from '../interface/frames';
import { disc, inside, paint, path, rect, type Shape } from '../interface/shapes';

const { ink, night, mist, inkSoft, gold, goldLight, lacquer, seal, paper } = theme.color;
const blue = theme.quality[2]!;

interface Silk {
  silk: string;
  ray: string;
  edge: string;
  tally: 'steel' | 'gold';
  /** Height of the upper part with the tally. Below it, the silk is darker, because texts stand there. */
  head: number;
  sparks: readonly (readonly [x: number, y: number, reach: number])[];
}

const SILKS: Readonly<Record<keyof typeof OFFERS, Silk>> = {
  offer1: {
    silk: mix(night, blue, 0.22),
    ray: mix(mist, blue, 0.2),
    edge: mix(mist, inkSoft, 0.15),
    tally: 'steel',
    head: 300,
    sparks: [[430, 76, 16]],
  },
  offer2: {
    silk: mix(seal, lacquer, 0.3),
    ray: goldLight,
    edge: gold,
    tally: 'gold',
    head: 338,
    sparks: [
      [485, 70, 26],
      [165, 150, 18],
      [511, 250, 15],
    ],
  },
};

const RAYS = 26;
function burst(x: number, y: number, reach: number): string {
  const at = (angle: number) => `${x + reach * Math.cos(angle)},${y + reach * Math.sin(angle)}`;
  return Array.from({ length: RAYS }, (_, ray) => {
    const from = ((ray + 0.25) * 2 * Math.PI) / RAYS;
    return `M${x},${y}L${at(from)}L${at(from + Math.PI / RAYS)}Z`;
  }).join('');
}

const spark = (x: number, y: number, r: number): Shape =>
  path(`M0,${-r}Q0,0 ${r},0Q0,0 0,${r}Q0,0 ${-r},0Q0,0 0,${-r}Z`, { fill: paper }, [x, y]);

function drawOffer(pen: Pen, name: keyof typeof OFFERS): void {
  const { width, height } = OFFERS[name];
  const { silk, ray, edge, tally, head, sparks } = SILKS[name];
  const [x, y] = [width / 2, head / 2 + 4];
  paint(pen, [
    inside(
      `M4,4H${width - 4}V${height - 4}H4Z`,
      rect(0, 0, width, height, 0, { fill: silk }),
      path(burst(x, y, 900), { fill: ray, alpha: 0.34 }),
      disc(x, y, head * 0.52, { fill: ray, alpha: 0.3 }),
      disc(x, y, head * 0.42, { fill: ray, alpha: 0.45 }),
      rect(0, head, width, height, 0, { fill: mix(silk, ink, 0.5), alpha: 0.82 }),
      path(`M0,${head}H${width}`, { line: edge, width: 3 }),
    ),
  ]);
  const size = head * 0.92;
  drawEmblem(pen, emblem(...plate(tally, '令', tally === 'steel' ? 'ink' : 'paper')), x - size / 2, y - size / 2, size);
  paint(pen, [...sparks.map((one) => spark(...one)), ...frame([width, height], edge, 2)]);
}

export const offerPictures = Object.fromEntries(
  Object.entries(OFFERS).map(([name, { width, height }]) => [
    name,
    { size: [width, height] as const, draw: (pen: Pen) => drawOffer(pen, name as keyof typeof OFFERS) },
  ]),
);
