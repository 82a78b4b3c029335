/** Completes a person's looks by chance. The same name always gives the same person. */
import { chance } from '../../chance';
import type { Beard, Headgear, Looks, Weapon } from './Looks';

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

type Feature = 'face' | 'skin' | 'eyes' | 'gaze' | 'brows' | 'nose' | 'mouth' | 'hair' | 'bearing';
/** The faces that chance chooses from. What stands twice is twice as common. */
type Features = {
  readonly [Name in Feature]: readonly Looks[Name][];
};

const man: Features = {
  face: ['oval', 'square', 'long', 'lean'],
  skin: ['fair', 'normal', 'normal', 'tan'],
  eyes: ['calm', 'sharp', 'fierce'],
  gaze: ['ahead', 'ahead', 'ahead', 'ahead', 'ahead', 'aside', 'back'],
  brows: ['sword', 'flat', 'thick'],
  nose: ['straight', 'straight', 'broad', 'long', 'short', 'hooked', 'bent'],
  mouth: ['calm', 'calm', 'smile', 'stern', 'thin'],
  hair: ['black', 'black', 'black', 'brown'],
  bearing: ['upright', 'proud', 'brooding', 'easy'],
};
const woman: Features = {
  ...man,
  face: ['soft', 'heart'],
  skin: ['fair'],
  eyes: ['soft'],
  brows: ['willow'],
  nose: ['slight', 'slender'],
  bearing: ['upright', 'easy', 'graceful'],
};
const girl: Features = { ...woman, face: ['child'], eyes: ['bright'], nose: ['button'], mouth: ['smile'] };
const aged: Pick<Features, 'eyes' | 'hair' | 'bearing'> = {
  eyes: ['kind'],
  hair: ['white', 'grey'],
  bearing: ['upright', 'slight', 'hunched'],
};

type ByAge = Readonly<Record<Looks['age'], Features>>;
const MEN: ByAge = {
  child: { ...girl, brows: ['flat'] },
  young: man,
  adult: man,
  old: { ...man, ...aged, brows: ['tuft'] },
};
const WOMEN: ByAge = { child: girl, young: woman, adult: woman, old: { ...woman, ...aged } };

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
  const soft = woman || age === 'child';
  const features = (woman ? WOMEN : MEN)[age];
  return {
    id,
    woman,
    age,
    camp: pick('camp', ['魏', '蜀', '吴', '群'] as const),
    face: pick('face', features.face),
    skin: pick('skin', features.skin),
    eyes: pick('eyes', features.eyes),
    gaze: pick('gaze', features.gaze),
    brows: pick('brows', features.brows),
    nose: pick('nose', features.nose),
    mouth: pick('mouth', features.mouth),
    hair: pick('hair', features.hair),
    lines: [],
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
    inHand: !soft && chance(id, 'in hand') < 0.4,
    shield: false,
    bearing: pick('bearing', features.bearing),
    build: soft ? 1 : 0.96 + chance(id, 'build') * 0.08,
    brocade: false,
    ...given,
  };
}
