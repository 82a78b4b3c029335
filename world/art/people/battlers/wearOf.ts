/** Turns a person's looks into the clothes and weapons of a small figure. */
import { mix } from '../../../../src/engine/theme/mix';
import type { Looks } from '../looks/Looks';
import { paletteOf } from '../looks/palette';
import { type Armour, type Beard, colorsOf, type Hat, type HeldWeapon, type Wear } from './Wear';

const hats: Readonly<Record<Looks['headgear'], Hat>> = {
  none: 'bun',
  crown: 'crown',
  beads: 'beads',
  hood: 'softcap',
  helmet: 'plume',
  crested: 'plume',
  brim: 'round',
  plumes: 'wing',
  scholar: 'scholar',
  official: 'official',
  headband: 'wrap',
  turban: 'turban',
  wrap: 'softcap',
  feathers: 'feathers',
  straw: 'straw',
  loops: 'loops',
  cloudBun: 'knot',
  ponytail: 'ponytail',
  twinBuns: 'twinBuns',
};

const beards: Readonly<Record<Looks['beard'], Beard>> = {
  none: 'none',
  stubble: 'stubble',
  moustache: 'moustache',
  goatee: 'goatee',
  thin: 'goatee',
  strands: 'goatee',
  short: 'short',
  bristle: 'bushy',
  long: 'long',
};

const STERN: ReadonlySet<Looks['eyes']> = new Set(['fierce', 'sharp', 'phoenix', 'narrow', 'round']);

const arms: Readonly<Record<Looks['weapon'], HeldWeapon>> = {
  none: 'none',
  spear: 'spear',
  snakeSpear: 'snake',
  glaive: 'glaive',
  halberd: 'halberd',
  sabre: 'sabre',
  sword: 'sword',
  twinHalberds: 'halberd',
  axe: 'axe',
  bow: 'bow',
  whips: 'mace',
  staff: 'staff',
  lute: 'roundFan',
  featherFan: 'fan',
  silkFan: 'roundFan',
  hoe: 'staff',
  pinwheel: 'none',
  pack: 'none',
};

function armourOf({ clothes, over }: Looks): Armour {
  if (clothes === 'tunic') return 'vest';
  if (clothes === 'armour' || clothes === 'lightArmour')
    return over === 'mirror' || over === 'beasts' ? 'mirror' : 'lamellar';
  return 'robe';
}

export function wearOf(looks: Looks): Wear {
  const color = paletteOf(looks);
  const armour = armourOf(looks);
  const officer = looks.trim === 'gold' && armour !== 'vest';
  const cloth = looks.over === 'feathers' ? color.white : color.main;
  const cloaked = looks.cape !== 'none' || looks.over === 'cloak';
  return {
    armour,
    hat: hats[looks.headgear],
    beard: beards[looks.beard],
    arm: arms[looks.weapon],
    shield: looks.shield,
    quiver: looks.weapon === 'bow',
    cape: cloaked ? (looks.horse ? 'short' : 'long') : undefined,
    horse: looks.horse,
    officer,
    woman: looks.woman,
    loose: looks.loose,
    stern: STERN.has(looks.eyes),
    eyepatch: looks.mark === 'eyepatch',
    bulk: looks.woman ? 0.86 : 1 + (looks.build - 1) * 1.8 + (armour === 'robe' ? -0.04 : 0.04),
    colors: colorsOf(
      {
        cloth,
        skin: color.skin,
        hair: color.hair,
        metal: mix(color.metal, cloth, 0.16),
        cap: color.cap,
        band: color.scarf,
        plume: looks.headgear === 'crested' ? color.main : color.plume,
        cape: color.cape,
        scarf: color.scarf,
      },
      officer,
    ),
  };
}
