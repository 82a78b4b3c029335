/** Frames and marks of items, heads and heroes. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type OutlineName, outlines } from '../emblems/outlines';
import { frame, qualityCorner } from './frames';
import { disc, inset, path, type Shape } from './shapes';

type Size = readonly [width: number, height: number];

const { paper, ink, lacquerLight, gold, goldLight, seal } = theme.color;

export function item(size: Size, quality: number): Shape[] {
  const color = theme.quality[quality]!;
  return [
    inset(size, 2, 10, { fill: mix(color, ink, 0.62) }),
    disc(60, 60, 46, { fill: mix(color, ink, 0.42) }),
    ...frame(size, color, qualityCorner(quality), 0.72),
  ];
}

export const qualityFrame = (size: Size, quality: number): Shape[] =>
  frame(size, theme.quality[quality]!, qualityCorner(quality), 0.8);

export const ring = (size: Size): Shape[] => [inset(size, 2, 12, { line: goldLight, width: 4 })];
export const plate = (size: Size): Shape[] => [inset(size, 0, 4, { fill: ink, alpha: 0.85 })];
export const pill = (size: Size): Shape[] => [inset(size, 0, 25, { fill: ink, alpha: 0.85 })];
export const dot = (): Shape[] => [disc(13, 13, 12.5, { fill: paper }), disc(13, 13, 10, { fill: seal })];

export function badge(_size: Size, camp: number): Shape[] {
  const color = Object.values(theme.camp)[camp]!;
  return [
    disc(25, 25, 25, { fill: ink }),
    disc(25, 25, 23.4, { fill: gold }),
    disc(25, 25, 20.6, { fill: mix(color, ink, 0.35) }),
    disc(25, 24, 19.4, { fill: color }),
  ];
}

/** Corner of a star around 0, 0. Even indexes are tips, odd ones are notches. */
const corner = (index: number, radius: number) => {
  const angle = ((index * 36 - 90) * Math.PI) / 180;
  const reach = index % 2 ? radius * 0.46 : radius;
  return `${(Math.cos(angle) * reach).toFixed(2)},${(Math.sin(angle) * reach).toFixed(2)}`;
};
const tips = [0, 2, 4, 6, 8];

export function star(_size: Size, lit: number): Shape[] {
  const outline = `M${[...Array(10).keys()].map((index) => corner(index, 14)).join('L')}Z`;
  const facets = tips.map((tip) => `M0,0L${corner(tip, 13)}L${corner(tip + 1, 13)}Z`).join('');
  return [
    path(outline, { fill: lit ? goldLight : mix(lacquerLight, paper, 0.1), line: ink, width: 1.6 }, [16, 16]),
    ...(lit ? [path(facets, { fill: gold }, [16, 16])] : []),
  ];
}

export const roundPlate = (): Shape[] => [
  disc(28, 28, 28, { fill: ink }),
  disc(28, 28, 25, { fill: lacquerLight, line: gold, width: 2 }),
];

/** An icon in one colour, for plates and buttons. */
export const glyph = (name: OutlineName, size: number, fill: string): Shape[] => [
  path(outlines[name], { fill }, [0, 0, size / 512]),
];
