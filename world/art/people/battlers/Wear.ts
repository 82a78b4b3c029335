/** Clothes, weapons and colours of a small figure. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Coat } from '../looks/Looks';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, night, mist } =
  theme.color;

export type Armour = 'lamellar' | 'mirror' | 'vest' | 'robe';
export type Hat =
  | 'cone'
  | 'round'
  | 'plume'
  | 'wing'
  | 'wrap'
  | 'scholar'
  | 'official'
  | 'beads'
  | 'crown'
  | 'softcap'
  | 'turban'
  | 'feathers'
  | 'straw'
  | 'bun'
  | 'loops'
  | 'knot'
  | 'ponytail'
  | 'twinBuns';
export type Beard = 'none' | 'stubble' | 'short' | 'goatee' | 'moustache' | 'bushy' | 'long';
export type HeldWeapon =
  | 'none'
  | 'spear'
  | 'snake'
  | 'sabre'
  | 'sword'
  | 'halberd'
  | 'glaive'
  | 'axe'
  | 'staff'
  | 'fan'
  | 'roundFan'
  | 'bow'
  | 'mace';

export interface Wear {
  armour: Armour;
  hat: Hat;
  beard: Beard;
  arm: HeldWeapon;
  shield?: boolean;
  quiver?: boolean;
  cape?: 'long' | 'short';
  horse?: Coat;
  /** True for an officer: gold borders, a red belt and larger shoulders. */
  officer?: boolean;
  woman?: boolean;
  loose?: boolean;
  stern?: boolean;
  eyepatch?: boolean;
  /** True when one foot is bare. */
  lostBoot?: boolean;
  /** Width of the body: 1 is usual. */
  bulk: number;
  colors: Colors;
}

export interface Dyes {
  cloth: string;
  skin: string;
  hair: string;
  metal?: string;
  cap?: string;
  band?: string;
  plume?: string;
  cape?: string;
  scarf?: string;
}

export function colorsOf(dyes: Dyes, officer = false) {
  const { cloth, skin, hair } = dyes;
  const iron = dyes.metal ?? mix(mix(inkSoft, mist, 0.42), cloth, 0.52);
  const red = seal;
  return {
    cloth,
    clothDark: mix(cloth, ink, 0.34),
    clothLight: mix(cloth, paper, 0.3),
    pants: mix(inkSoft, cloth, 0.25),
    pantsDark: mix(lacquer, cloth, 0.2),
    iron,
    ironDark: mix(iron, ink, 0.42),
    ironLight: mix(iron, paper, 0.38),
    plate: officer ? mix(iron, gold, 0.12) : iron,
    boot: mix(lacquer, lacquerLight, 0.35),
    bootDark: mix(lacquer, ink, 0.5),
    leather: mix(lacquerLight, gold, 0.16),
    leatherDark: lacquer,
    gold,
    goldLight,
    goldDark: mix(gold, ink, 0.38),
    trim: officer ? gold : mix(paperLine, gold, 0.45),
    trimLight: officer ? goldLight : mix(paperDeep, goldLight, 0.45),
    skin,
    skinDark: mix(skin, lacquerLight, 0.3),
    hair,
    hairLight: mix(hair, mist, 0.24),
    brow: hair,
    red,
    redDark: mix(red, ink, 0.32),
    cap: dyes.cap ?? mix(cloth, ink, 0.3),
    band: dyes.band ?? red,
    plume: dyes.plume ?? red,
    cape: dyes.cape ?? red,
    scarf: dyes.scarf ?? mix(cloth, paper, 0.3),
    steel: mix(mist, inkSoft, 0.16),
    steelDark: mix(mist, inkSoft, 0.55),
    wood: mix(lacquerLight, gold, 0.22),
    woodDark: lacquer,
  };
}

export type Colors = ReturnType<typeof colorsOf>;

export function coatColors(coat: Coat) {
  const base = {
    bay: mix(lacquerLight, gold, 0.34),
    black: mix(ink, night, 0.5),
    white: mix(paper, mist, 0.55),
    red: mix(seal, lacquerLight, 0.5),
    sand: mix(gold, paperDeep, 0.35),
  }[coat];
  const mane = coat === 'white' ? mix(inkSoft, mist, 0.55) : mix(ink, base, 0.18);
  return {
    base,
    dark: mix(base, ink, 0.36),
    light: mix(base, paper, 0.22),
    mane,
    maneLight: mix(mane, paper, 0.2),
    hoof: mix(ink, lacquerLight, 0.25),
  };
}

/** Proportions of a figure: size of its head, and how much shorter its legs are. Units on tiles are small and stout. */
export interface Build {
  head: number;
  squat: number;
}

export const TALL: Build = { head: 1, squat: 0 };
