/** Banner at the top of a hero's page: the sun over his army's flags, in the colour of his quality. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { frame } from '../interface/frames';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import { rays } from '../treasury/paint';

const { gold, goldLight, lacquer } = theme.color;

const SIZE = [932, 150] as const;
const SUN = [540, 118] as const;

/** Outline of a ridge from the left edge to the right one. */
function ridge(top: number, rise: number, seed: string): string {
  const [width, height] = SIZE;
  let line = `M0,${height}V${top}`;
  for (let x = 0; x < width; x += 116)
    line += `S${x + 58},${top - rise * chance(seed, `${x}`)} ${x + 116},${top - rise * 0.4 * chance(seed, `${x}+`)}`;
  return `${line}V${height}Z`;
}

/** Flags and spears of an army behind the near hill. */
const host = (fill: string): Shape[] =>
  Array.from({ length: 42 }, (_, index) => {
    const x = 8 + index * 22 + 8 * chance('host', `${index}`);
    const top = 96 - 22 * chance('height', `${index}`);
    const flag = index % 4 === 1 ? `M${x},${top}H${x + 22}L${x + 16},${top + 9}L${x + 22},${top + 18}H${x}Z` : '';
    const spear = `M${x - 1.5},${SIZE[1]}V${top}L${x},${top - 9}L${x + 1.5},${top}V${SIZE[1]}Z`;
    return path(spear + flag, { fill });
  });

function drawBanner(pen: Pen, color: string): void {
  const [width, height] = SIZE;
  const dark = (share: number) => mix(color, lacquer, share);
  paint(pen, [
    rect(0, 0, width, height, 0, { fill: dark(0.54) }),
    path(rays(...SUN, 620, 18), { fill: mix(dark(0.2), gold, 0.14) }),
    disc(...SUN, 84, { fill: mix(color, goldLight, 0.42) }),
    disc(...SUN, 74, { line: gold, width: 3 }),
    path(ridge(112, 46, 'far'), { fill: dark(0.62) }),
    rect(0, 116, width, height - 116, 0, { fill: dark(0.62) }),
    ...host(dark(0.8)),
    path(ridge(138, 26, 'near'), { fill: dark(0.88) }),
    ...frame(SIZE, color, 1, 0.9),
  ]);
}

/** Size of the ground behind the medal of the next grade; below it, the middle of its rays. */
const PODIUM = [932, 306] as const;
const SHINES = [712, 153] as const;

function drawPodium(pen: Pen): void {
  const dark = mix(lacquer, theme.color.seal, 0.24);
  paint(pen, [
    rect(0, 0, ...PODIUM, 0, { fill: dark }),
    path(rays(...SHINES, 1000, 24), { fill: mix(theme.color.seal, gold, 0.4), alpha: 0.34 }),
    disc(...SHINES, 190, { fill: goldLight, alpha: 0.2 }),
    ...frame(PODIUM, lacquer, 1, 0.9),
  ]);
}

export const podium: Pictures = { podium: { size: PODIUM, draw: drawPodium } };

export const banners: Pictures = Object.fromEntries(
  theme.quality.map((color, quality) => [`banner${quality}`, { size: SIZE, draw: (pen) => drawBanner(pen, color) }]),
);
