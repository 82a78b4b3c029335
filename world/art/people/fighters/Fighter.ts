/** A person as he fights: about 200 high, the feet at 0, 0, turned to the right when seen from the side. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Looks, Weapon } from '../looks/Looks';
import { campColors, paletteOf } from '../looks/palette';
import { type Walker, walkerOf } from '../walkers/Walker';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, mist, seal } = theme.color;

export const dark = (color: string, share = 0.36) => mix(color, ink, share);
export const light = (color: string, share = 0.3) => mix(color, paper, share);

export type Armour = 'scales' | 'mirror' | 'vest' | 'robe';

function armourOf({ clothes, over, weapon }: Looks): Armour {
  if (clothes === 'robe' || clothes === 'gown') return 'robe';
  if (clothes === 'tunic') return 'vest';
  if (over === 'mirror' || over === 'beasts') return 'mirror';
  return weapon === 'bow' ? 'vest' : 'scales';
}

/** Things that only show who somebody is: in a fight he uses something else. */
const FIGHTS_WITH: Readonly<Partial<Record<Weapon, Weapon>>> = {
  none: 'sword',
  lute: 'silkFan',
  pack: 'staff',
  pinwheel: 'staff',
};

export interface Fighter {
  looks: Looks;
  armour: Armour;
  weapon: Weapon;
  shield: boolean;
  cape: 'none' | 'short' | 'long';
  /** Officers wear gold where soldiers wear leather. */
  officer: boolean;
  /** Colours of the head's covering, as on the maps. */
  head: Walker;
  cloth: string;
  clothLight: string;
  pants: string;
  plate: string;
  trim: string;
  trimLight: string;
  leather: string;
  boot: string;
  belt: string;
  scarf: string;
  capeColor: string;
  skin: string;
  skinDark: string;
  hair: string;
  hairLight: string;
}

export function fighterOf(looks: Looks, officer = true): Fighter {
  const color = paletteOf(looks);
  const weapon = FIGHTS_WITH[looks.weapon] ?? looks.weapon;
  const cape = looks.cape === 'none' && looks.over !== 'cloak' ? 'none' : looks.horse ? 'short' : 'long';
  // Plates take on a little of the camp's colour, so that armies can be told apart.
  const plate = mix(color.metal, campColors[looks.camp], officer ? 0.22 : 0.5);
  return {
    looks,
    armour: armourOf(looks),
    weapon,
    shield: looks.shield && weapon === 'sabre',
    cape,
    officer,
    head: walkerOf(looks),
    cloth: color.main,
    clothLight: light(color.main),
    pants: mix(inkSoft, color.main, 0.25),
    plate,
    trim: officer ? gold : mix(paperLine, gold, 0.45),
    trimLight: officer ? goldLight : mix(paperDeep, goldLight, 0.45),
    leather: mix(lacquerLight, gold, 0.16),
    boot: mix(lacquer, lacquerLight, 0.35),
    belt: officer && looks.main !== 'red' ? seal : lacquer,
    scarf: looks.over === 'scarf' || looks.over === 'mirror' ? color.scarf : light(color.main),
    capeColor: color.cape,
    skin: color.skin,
    skinDark: mix(color.skin, lacquerLight, 0.3),
    hair: color.hair,
    hairLight: mix(color.hair, mist, 0.24),
  };
}

export const steel = mix(mist, inkSoft, 0.16);
export const steelDark = mix(mist, inkSoft, 0.55);
export const wood = mix(lacquerLight, gold, 0.22);
export { gold, goldLight, ink, inkSoft, lacquer, lacquerLight, mist, paper, paperDeep, paperLine, seal };
