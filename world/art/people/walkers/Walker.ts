/** Looks of a person who walks on the maps: small, with a large head, 130 high, the feet at 0, 0. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Looks } from '../looks/Looks';
import { paletteOf } from '../looks/palette';

const { paper, paperDeep, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal } = theme.color;

/** Side from which a figure is seen. One that walks to the left is the mirror image of "side". */
export type View = 'front' | 'side' | 'back';
/** Foot that is forward: 0 is none, 1 the left, -1 the right one. */
export type WalkStep = 0 | 1 | -1;

export const dark = (color: string, share = 0.24) => mix(color, ink, share);
export const light = (color: string, share = 0.3) => mix(color, paper, share);

/** Clothes as seen from afar. */
export type Dress = 'armour' | 'robe' | 'gown' | 'tunic';
const dresses: Readonly<Record<Looks['clothes'], Dress>> = {
  robe: 'robe',
  gown: 'gown',
  armour: 'armour',
  lightArmour: 'armour',
  tunic: 'tunic',
};

const boots: Readonly<Record<Dress, string>> = { armour: lacquer, robe: ink, gown: seal, tunic: inkSoft };

export interface Walker {
  looks: Looks;
  dress: Dress;
  skin: string;
  blush: string;
  hair: string;
  cap: string;
  plume: string;
  metal: string;
  /** Colour of the robe or the plates and, below it, of the clothes that show beneath them. */
  main: string;
  second: string;
  sleeve: string;
  trim: string;
  belt: string;
  boots: string;
  cape?: string;
  /** Colour of a silk band or cloth around the neck. */
  scarf?: string;
  /** True for wide sleeves, which hide the hands. */
  wide: boolean;
}

export function walkerOf(looks: Looks): Walker {
  const color = paletteOf(looks);
  const dress = looks.over === 'halfRobe' ? 'robe' : dresses[looks.clothes];
  const armoured = dress === 'armour';
  const cloak = looks.over === 'cloak' || looks.cape !== 'none';
  return {
    looks,
    dress,
    skin: color.skin,
    blush: mix(color.skin, seal, 0.28),
    hair: color.hair,
    cap: color.cap,
    plume: color.plume,
    metal: color.metal,
    main: armoured ? light(color.metal, 0.24) : color.main,
    second: armoured ? color.main : dress === 'gown' ? mix(color.main, paper, 0.72) : color.trim,
    sleeve: color.main,
    trim: looks.trim === looks.main ? dark(color.trim, 0.3) : color.trim,
    belt:
      armoured || dress === 'robe'
        ? looks.main === 'red'
          ? lacquer
          : seal
        : dress === 'gown'
          ? color.jade
          : lacquerLight,
    boots: boots[dress],
    cape: looks.over === 'feathers' ? color.white : cloak ? color.cape : undefined,
    scarf: looks.over === 'shawl' ? color.veil : undefined,
    wide: dress === 'robe' || dress === 'gown',
  };
}

export const steel = mix(theme.color.mist, theme.color.night, 0.3);
export const wood = mix(lacquerLight, gold, 0.2);
export const straw = mix(gold, paperDeep, 0.55);
export { gold, goldLight, ink, inkSoft, lacquer, paper, seal };
