/** The colours of land, water and buildings, all mixed from the theme's few. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';

export { mix };

export const {
  paper,
  paperDeep,
  paperLine,
  ink,
  inkSoft,
  lacquer,
  lacquerLight,
  gold,
  goldLight,
  seal,
  jade,
  night,
  mist,
} = theme.color;
export const camps = theme.camp;

const channels = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
const hex = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** Mixes any number of colours, each with its weight. */
export function blend(...parts: readonly (readonly [color: string, weight: number])[]): string {
  const total = parts.reduce((sum, [, weight]) => sum + weight, 0);
  const sums = [0, 1, 2].map((channel) =>
    parts.reduce((sum, [color, weight]) => sum + channels(color)[channel]! * weight, 0),
  );
  return `#${sums.map((sum) => hex(sum / total)).join('')}`;
}

/** The colour, transparent: 0 is invisible, 1 is solid. */
export const veil = (color: string, alpha: number) => `rgba(${channels(color).join()},${alpha})`;

export const cinnabar = '#c5372f';
export const white = '#ffffff';
export const ember = '#d7662a';
export const [azure, violet, orange] = [2, 3, 4].map((quality) => theme.quality[quality]) as [string, string, string];
export const outline = mix(ink, lacquer, 0.3);

export const grass = blend([jade, 0.42], [paperDeep, 0.34], [gold, 0.26]);
export const grassLight = mix(grass, goldLight, 0.2);
export const grassDark = mix(grass, jade, 0.24);
export const road = blend([paperDeep, 0.62], [gold, 0.14], [lacquerLight, 0.1], [paperLine, 0.2]);
export const roadLight = mix(road, paper, 0.32);
export const stone = blend([paperLine, 0.3], [mist, 0.42], [paperDeep, 0.35]);
export const water = blend([night, 0.34], [jade, 0.24], [mist, 0.5]);
export const waterLight = mix(water, mist, 0.3);
export const waterDark = mix(water, night, 0.2);
export const bank = mix(road, lacquerLight, 0.42);

export const slate = blend([night, 0.42], [inkSoft, 0.22], [mist, 0.36]);
export const plaster = mix(paper, paperDeep, 0.45);
export const wood = mix(lacquerLight, gold, 0.12);
export const straw = blend([gold, 0.42], [paperDeep, 0.5], [lacquerLight, 0.08]);
export const brick = blend([inkSoft, 0.34], [mist, 0.34], [paperLine, 0.34]);
/** Colour of the ground on the overland map. */
export const land = blend([paperDeep, 0.4], [jade, 0.27], [gold, 0.17], [paper, 0.28]);
