/** Completes a person's looks by chance. The same name always gives the same person. */
import { chance } from '../../chance';
import type { Beard, Headgear, Looks, Mouth, Nose, Weapon } from './Looks';

const HEADGEAR: Readonly<Record<'young' | 'adult' | 'old', readonly Headgear[]>> = {
  young: ['helmet', 'crown', 'none', 'headband', 'plumes'],
  adult: ['crown', 'helmet', 'official', 'hood', 'headband', 'brim', 'scholar'],
  old: ['wrap', 'brim', 'official', 'crown'],
};
const LADIES_HEADGEAR: readonly Headgear[] = ['loops', 'cloudBun', 'ponytail', 'twinBuns'];
const BEARDS: Readonly<Record<'young' | 'adult' | 'old', readonly Beard[]>> = {
  young: ['none', 'none', 'stubble'],
  adult: ['moustache', 'goatee', 'short', 'bristle', 'long'],
  old: ['long', 'short', 'goatee'],
};

const NOSES: readonly Nose[] = ['straight', 'straight', 'broad', 'long', 'short', 'hooked', 'bent'];
const MOUTHS: readonly Mouth[] = ['calm', 'calm', 'smile', 'stern', 'thin'];

/** Headgear that is worn into battle. */
const WAR_GEAR: ReadonlySet<Headgear> = new Set(['helmet', 'brim', 'headband', 'plumes', 'ponytail']);

const WARRIORS_WEAPONS: readonly Weapon[] = ['spear', 'glaive', 'halberd', 'sabre', 'twinHalberds', 'whips', 'axe'];

export function completeLooks(id: string, given: Partial<Looks> = {}): Looks {
  const pick = <Choice>(question: string, choices: readonly Choice[]) =>
    choices[Math.floor(chance(id, question) * choices.length)]!;

  const woman = given.woman ?? chance(id, 'sex') < 0.28;
  const age = given.age ?? (woman ? 'young' : pick('age', ['young', 'adult', 'adult', 'old'] as const));
  const grown = age === 'child' ? 'young' : age;
  const headgear = given.headgear ?? pick('headgear', woman ? LADIES_HEADGEAR : HEADGEAR[grown]);
  const war = given.clothes ? /armour/i.test(given.clothes) : WAR_GEAR.has(headgear);
  const clothes = given.clothes ?? (war ? (woman ? 'lightArmour' : 'armour') : woman ? 'gown' : 'robe');
  const over = given.over ?? pick('over', war ? (woman ? ['none'] : ['scarf', 'mirror', 'beasts', 'scarf']) : ['none']);
  const child = age === 'child';
  const soft = woman || child;
  const old = age === 'old';
  return {
    id,
    woman,
    age,
    camp: pick('camp', ['魏', '蜀', '吴', '群'] as const),
    face: child ? 'child' : soft ? pick('face', ['soft', 'heart']) : pick('face', ['oval', 'square', 'long', 'lean']),
    skin: soft ? 'fair' : pick('skin', ['fair', 'normal', 'normal', 'tan']),
    eyes: child ? 'bright' : old ? 'kind' : soft ? 'soft' : pick('eyes', ['calm', 'sharp', 'fierce']),
    brows: child && !woman ? 'flat' : soft ? 'willow' : old ? 'tuft' : pick('brows', ['sword', 'flat', 'thick']),
    nose: child ? 'button' : woman ? pick('nose', ['slight', 'slender']) : pick('nose', NOSES),
    mouth: child ? 'smile' : pick('mouth', MOUTHS),
    lines: [],
    hair: old ? pick('hair', ['white', 'grey']) : pick('hair', ['black', 'black', 'black', 'brown']),
    loose: false,
    beard: soft ? 'none' : pick('beard', BEARDS[grown]),
    headgear,
    cap: pick('cap', ['black', 'campDark']),
    plume: pick('plume', ['red', 'white', 'camp']),
    clothes,
    over,
    main: pick('main', ['camp', 'campDark', 'camp', 'white', 'night']),
    trim: pick('trim', ['gold', 'campDark', 'gold']),
    metal: pick('metal', ['iron', 'steel', 'bronze', 'lacquer']),
    scarf: pick('scarf', ['red', 'campDark', 'white']),
    cape: war ? pick('cape', ['none', 'red', 'campDark', 'white']) : 'none',
    weapon: war ? pick('weapon', WARRIORS_WEAPONS) : pick('weapon', ['sword', 'none', 'staff']),
    shield: false,
    build: soft ? 1 : 0.96 + chance(id, 'build') * 0.08,
    brocade: false,
    ...given,
  };
}
