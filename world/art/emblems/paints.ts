/** Colours of materials. They can be seen well on the grounds of all qualities. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';

const { paper, paperLine, ink, lacquerLight, gold, goldLight, seal, jade, jadeLight, mist, night } = theme.color;
const [, green, blue, purple, orange] = theme.quality as [string, string, string, string, string];

export const paints = {
  steel: mix(mist, paper, 0.3),
  iron: '#9aa09b',
  darkIron: '#6d7b86',
  ice: '#a9cbd8',
  water: mix(blue, paper, 0.35),
  blue: mix(blue, paper, 0.15),
  night: mix(night, mist, 0.3),
  bronze: '#8fa07a',
  copper: '#c98f5c',
  gold,
  goldLight,
  flame: mix(orange, goldLight, 0.25),
  orange,
  red: mix(seal, paper, 0.12),
  rose: mix(seal, paper, 0.5),
  purple: mix(purple, paper, 0.3),
  jade: mix(jade, jadeLight, 0.55),
  green: mix(green, paper, 0.25),
  leaf: mix(green, jade, 0.4),
  wood: '#a97b4d',
  darkWood: mix(lacquerLight, paperLine, 0.25),
  hemp: paperLine,
  clay: '#b9795a',
  skin: '#e5b98c',
  bone: '#ece2cc',
  paper,
  ash: '#8f8a80',
  ink: mix(ink, paper, 0.22),
} as const;

export type PaintName = keyof typeof paints;
