/** The looks of a person: one description for portraits, walking figures and fighters alike. */

export type Camp = '隐' | '魏' | '蜀' | '吴' | '群';

/** Colours of clothes, metal and cloth. Those of the camp depend on the person's camp. */
export type Dye =
  | 'camp'
  | 'campDark'
  | 'campLight'
  | 'white'
  | 'black'
  | 'red'
  | 'pink'
  | 'orange'
  | 'violet'
  | 'jade'
  | 'sky'
  | 'night'
  | 'gold'
  | 'bronze'
  | 'steel'
  | 'iron'
  | 'lacquer'
  | 'hemp';

export type Skin = 'pale' | 'fair' | 'normal' | 'ruddy' | 'tan' | 'red' | 'dark';
export type HairColor = 'black' | 'brown' | 'red' | 'grey' | 'white';
export type Face =
  'oval' | 'square' | 'long' | 'lean' | 'round' | 'broad' | 'fat' | 'gaunt' | 'soft' | 'heart' | 'slim' | 'child';
export type Eyes =
  'calm' | 'sharp' | 'fierce' | 'kind' | 'phoenix' | 'narrow' | 'round' | 'heavy' | 'bright' | 'soft' | 'almond';
export type Brows =
  | 'sword'
  | 'flat'
  | 'firm'
  | 'thick'
  | 'angry'
  | 'willow'
  | 'tuft'
  | 'silkworm'
  | 'bushy'
  | 'arched'
  | 'worried'
  | 'thin';
export type Nose =
  'straight' | 'hooked' | 'broad' | 'long' | 'short' | 'fine' | 'bent' | 'slight' | 'slender' | 'button';
export type Mouth = 'calm' | 'smile' | 'wry' | 'stern' | 'thin' | 'full' | 'sneer' | 'laugh' | 'shout' | 'clenched';
/** What the eyes do: `aside` looks farther than the face is turned, `back` the other way. */
export type Gaze = 'ahead' | 'aside' | 'back' | 'down' | 'aiming' | 'laughing';
/** How somebody holds head and shoulders. */
export type Bearing = 'upright' | 'proud' | 'brooding' | 'hunched' | 'mighty' | 'slight' | 'easy' | 'graceful';
/** Lines and marks that age and life leave in a face. */
export type FaceLine = 'folds' | 'frown' | 'crow' | 'bags' | 'cheekbones' | 'hollow' | 'jowls' | 'mole' | 'freckles';
export type Beard = 'none' | 'stubble' | 'moustache' | 'goatee' | 'thin' | 'strands' | 'short' | 'bristle' | 'long';
export type Headgear =
  | 'none'
  | 'crown'
  | 'beads'
  | 'hood'
  | 'helmet'
  | 'brim'
  | 'crested'
  | 'plumes'
  | 'scholar'
  | 'official'
  | 'headband'
  | 'turban'
  | 'wrap'
  | 'feathers'
  | 'straw'
  | 'loops'
  | 'cloudBun'
  | 'ponytail'
  | 'twinBuns';
export type Clothes = 'robe' | 'gown' | 'armour' | 'lightArmour' | 'tunic';
/** Things worn over the clothes. */
export type Over =
  'none' | 'scarf' | 'mirror' | 'beasts' | 'halfRobe' | 'cloak' | 'pelt' | 'feathers' | 'gourd' | 'shawl' | 'apron';
export type Weapon =
  | 'none'
  | 'spear'
  | 'snakeSpear'
  | 'glaive'
  | 'halberd'
  | 'sabre'
  | 'sword'
  | 'twinHalberds'
  | 'axe'
  | 'bow'
  | 'whips'
  | 'staff'
  | 'lute'
  | 'featherFan'
  | 'silkFan'
  | 'hoe'
  | 'pinwheel'
  | 'pack';
type Mark = 'eyepatch' | 'scar' | 'petal' | 'longEars';
export type Coat = 'bay' | 'black' | 'white' | 'red' | 'sand';

export interface Looks {
  /** Name of the person. Chance draws all looks that are not given from it. */
  id: string;
  woman: boolean;
  age: 'child' | 'young' | 'adult' | 'old';
  camp: Camp;

  face: Face;
  skin: Skin;
  eyes: Eyes;
  /** Colour of the eyes; black when left out. */
  iris?: 'jade' | 'bronze';
  gaze: Gaze;
  brows: Brows;
  nose: Nose;
  mouth: Mouth;
  /** Lines of the face besides those that come with age. */
  lines: readonly FaceLine[];
  hair: HairColor;
  /** True when the hair falls on the back. */
  loose: boolean;
  beard: Beard;
  mark?: Mark;

  headgear: Headgear;
  /** Colour of caps, hoods and cloths on the head. */
  cap: Dye;
  plume: Dye;
  clothes: Clothes;
  over: Over;
  main: Dye;
  trim: Dye;
  metal: Dye;
  scarf: Dye;
  cape: Dye | 'none';

  weapon: Weapon;
  /** True when the weapon stands before the body; otherwise it is carried on the back. Only portraits show this. */
  inHand: boolean;
  shield: boolean;
  horse?: Coat;
  bearing: Bearing;
  /** Width of the body: 1 is usual, strong people are broader. */
  build: number;
  /** True for cloth with a woven pattern. */
  brocade: boolean;
}
