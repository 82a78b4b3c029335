/** The colours of one person, all mixed from the theme's few. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Camp, Dye, HairColor, Looks, Skin } from './Looks';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, jade, night, mist } =
  theme.color;
const [, , , violet, orange] = theme.quality as readonly string[] as [string, string, string, string, string];

export const campColors: Readonly<Record<Camp, string>> = { 隐: mix(night, mist, 0.22), ...theme.camp };

const skins: Readonly<Record<Skin, string>> = {
  pale: mix(mix(paper, orange, 0.12), seal, 0.03),
  fair: mix(mix(paper, orange, 0.2), seal, 0.05),
  normal: mix(mix(paper, orange, 0.3), seal, 0.07),
  ruddy: mix(mix(paper, orange, 0.32), seal, 0.2),
  tan: mix(mix(paper, orange, 0.34), lacquerLight, 0.2),
  red: mix(mix(paper, orange, 0.3), seal, 0.42),
  dark: mix(mix(paper, orange, 0.42), lacquerLight, 0.42),
};

const hairs: Readonly<Record<HairColor, string>> = {
  black: mix(ink, night, 0.45),
  brown: mix(ink, seal, 0.3),
  red: mix(mix(ink, seal, 0.62), orange, 0.24),
  grey: mix(mist, inkSoft, 0.45),
  white: mix(mist, paper, 0.45),
};

const dyes: Readonly<Record<Exclude<Dye, 'camp' | 'campDark' | 'campLight'>, string>> = {
  white: mix(paper, mist, 0.35),
  black: mix(lacquer, night, 0.5),
  red: seal,
  pink: mix(paper, seal, 0.34),
  orange: mix(orange, lacquerLight, 0.16),
  violet: mix(violet, inkSoft, 0.42),
  jade,
  sky: mix(theme.camp.魏, mist, 0.48),
  night,
  gold,
  bronze: mix(gold, lacquerLight, 0.4),
  steel: mix(mist, night, 0.16),
  iron: mix(mist, night, 0.4),
  lacquer: lacquerLight,
  hemp: mix(paperLine, inkSoft, 0.25),
};

export function dyeOf(dye: Dye, camp: Camp): string {
  const color = campColors[camp];
  if (dye === 'camp') return color;
  if (dye === 'campDark') return mix(color, ink, 0.42);
  if (dye === 'campLight') return mix(color, paper, 0.4);
  return dyes[dye];
}

/** All colours that a picture of this person is painted with, by name. */
export function paletteOf(looks: Looks) {
  const dyed = (dye: Dye) => dyeOf(dye, looks.camp);
  return {
    ...dyes,
    camp: dyed('camp'),
    campDark: dyed('campDark'),
    paper,
    paperDeep,
    paperLine,
    ink,
    inkSoft,
    goldLight,
    wood: lacquerLight,
    darkWood: lacquer,
    eyeWhite: mix(paper, mist, 0.3),
    hide: mix(gold, lacquerLight, 0.25),
    veil: mix(dyes.pink, paper, 0.35),
    skin: skins[looks.skin],
    hair: hairs[looks.hair],
    cap: dyed(looks.cap),
    plume: dyed(looks.plume),
    main: dyed(looks.main),
    trim: dyed(looks.trim),
    metal: dyed(looks.metal),
    scarf: dyed(looks.scarf),
    sleeve: looks.over === 'feathers' ? dyes.white : dyed(looks.main),
    cape: looks.cape === 'none' ? seal : dyed(looks.cape),
  };
}

export type Palette = ReturnType<typeof paletteOf>;
export type ColorName = keyof Palette;
