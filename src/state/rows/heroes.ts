/** Heroes and their classes, the steps of their growth, items, equipment and its effects. */
import type { Usable } from './battle';
import type { Amp, Eight, Flag, Growth, IdCount, RewardObject, Trait } from './shared';

/** Green, blue, purple, orange, golden, red. */
export type Quality = 1 | 2 | 3 | 4 | 5 | 6;

/** `$dataActors`. The eight statistics are those of level 1; tactics units start with half of the last six. */
export interface ActorRow extends Eight {
  /** 1 is the leader. */
  id: number;
  name: string;
  nickname: string;
  profile: string;
  note?: string;
  classId: number;
  initialLevel: number;
  maxLevel: number;
  gender: 1 | 2;
  quality: Quality;
  /** Hidden, Wei, Shu, Wu, the warlords. */
  camp: 0 | 1 | 2 | 3 | 4;
  characterName: string;
  characterIndex: number;
  /** "$9999_common" always shows the hero's own picture, never that of the class. */
  battlerName: string;
  /** Number of the portrait. */
  faceName: string | number;
  faceIndex: number;
  /** Special effects; bonds are listed on the hero's page. */
  seid: Amp;
  /** Tactics: "grade&effect|grade&effect". */
  seid_learn: string;
  traits: Trait[];
  /** The enemy that portrays the hero where the server builds a side; 0 leaves it out. */
  enemyId: number;
  /** Shards that recruit the hero, and affinity that winning it by favour takes. */
  piece: number;
  /** Base price of a shard between players. */
  soulsprice: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: start level and goods. */
  level: number;
  weapon_id: number;
  coat_id: number;
  assist_id: number;
  /** Tactics: the words before a deadly attack. */
  killid: number;
  /** Tactics: battle cry, and words on retreat. */
  kill: string;
  retreat: string;
  good_id: Amp;
  tujian_id: number;
  level_max: number;
  up_ex: number;
  skill: number;
  isCollected: number;
  collectFrom: unknown;
  collectGK: unknown;
}

/** `$dataClasses`. The eight statistics are what each level adds. */
export interface ClassRow extends Eight {
  id: number;
  name: string;
  /** Description of the class. */
  note: string;
  classtype: string;
  /** Stars. */
  classlevel: 1 | 2 | 3 | 4 | 5;
  /** Copper, silver, gold. */
  grade: 1 | 2 | 3;
  /** Named on the equipment that its first star may wear. */
  classShowOnEquip: Flag;
  /** 0 at the end of the line. */
  nextClass: number;
  /** The choice at the end of the line. */
  changeClass: number[];
  /** Heroes that may take it; empty for all. */
  actorlLimit: number[];
  levellLimit: number;
  /** The price of leaving this class. "soul" means the hero's own shards. */
  advance: { type: 'soul' | 'item' | 'weapon' | 'armor'; id: number; count: number }[];
  levelcap: number;
  expParams: number[];
  /** The eight statistics, each by level. */
  params: number[][];
  learnings: { level: number; skillId: number; note?: string }[];
  /** 51 and 52 allow types of weapons and armour. */
  traits: Trait[];
  /** The line of the opponents that it attacks first: any, front, middle, back. */
  object: 0 | 1 | 2 | 3;
  seid: Amp;
  /** Sheet of the class on maps; empty for the hero's own. */
  characterName: string;
  battlerName: string;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: steps, attack area, view area; 2 in `move` walks fast. */
  spe: number;
  atkid: number;
  shiye: number;
  move: number;
  jobClassId: number;
  /** Tactics: set of unit pictures; below 400 with the colours of the sides. */
  imgid: number;
  changejob_imgid: number;
  music: number;
}

/** `$pinjie`: the ten grades of each quality. */
export interface PinjieRow {
  id: number;
  quality: Quality;
  /** Grade, from 0. */
  order: number;
  /** Fruits that lead to the next grade. */
  fruit: number;
  growth: number;
  growthUP: number;
}

/** `$qualityUp`, by quality: the grade that a hero of this quality needs, and the price of reaching the quality. */
export interface QualityUpRow extends RewardObject {
  pinjie: number;
}

/** `$qualitycontrol`, by the quality that is left behind. */
export interface QualityControlRow {
  id: number;
  itcost: { yuanbao?: number; item: IdCount[] };
  /** What comes back for fruit beyond the need: `efficiency` things for every `rate` fruits. */
  reitem: { reitemid: number; rate: number; efficiency: number };
}

export type FruitAttribute = 'atk' | 'def' | 'ints' | 'intsdef' | 'burst' | 'fortune';

/** `$seniorfruit`. */
export interface SeniorFruitRow {
  id: number;
  type: FruitAttribute;
  fruit: { effect: { id: number; attribute: string; value: number; limit: number; limittype?: number }[] };
}

/** `$pifu`, by hero id. */
export interface SkinRow {
  actorId: number;
  personelSkin: SkinEntry[];
  careerSkin: SkinEntry[];
}

export interface SkinEntry {
  /** Unique over both lists. */
  id: number;
  name: string;
  face: string;
  character: string;
  /** Fixed equipment effects that it brings. */
  skinSeid: number[];
  unLockConditionText: string;
  /** Only on skins of a class. */
  unLockCareerName?: string[];
  unLockVariableIndex?: number;
  unLockItem?: 'yuanbao' | 'gold' | number | '';
  unLockItemCount?: number;
}

/** `$dic_level_exp`: experience of each level; the highest one is the cap. */
export interface LevelExpRow {
  lv: number;
  exp: number;
}

/** `$dataItems`. */
export interface ItemRow extends Usable, Partial<Eight> {
  description: string;
  info: string;
  /** Words on where to get it. Not every server has them. */
  source?: string;
  imageid: string | number;
  quality: 0 | Quality;
  /** Ordinary, key, hidden A, hidden B, sapling. */
  itypeId: 1 | 2 | 3 | 4 | 5;
  basiclevel: number;
  /** 1 keeps it out of the bag. */
  hidetype: Flag;
  use: Flag;
  /** 1 can be composed into something better. */
  changetype: Flag;
  /** 0 no package; 1 gives all of its goods, 2 one that the player chooses; 3 gives all, up to 100 at once. */
  gifttype: number;
  /** Favour items: heroes take them, and like the giver more. */
  ToGeneral: Flag;
  likingUp: number;
  price: number;
  seid: Amp;
  traits: Trait[];
  params?: number[];
  exp?: number;
  maxItem?: number;
  actionsMade?: boolean;

  /** Tactics: 0 for items, 999 for what is used up, then the kind of use. */
  Itemtype: 0;
  itid: number;
  ueid: number;
  /** Tactics: the value of the use, written in `atk` as well. */
  power: number;
  special_power: number;
  up_ex: number;
  skill_id: number;
  mid_seid: Amp;
  super_seid: Amp;
  super1_seid: Amp;
  super2_seid: Amp;
  up_2level: Amp;
  cid: Amp;
  hid: Amp;
  up_val: number;
  up_level: number;
  fitlv?: number;
  level_max: number;
  tujian_id: number;
  sell_level: number;
}

/** `$dataWeapons`, `$dataArmors`. */
export interface EquipRow extends Eight, Growth {
  id: number;
  name: string;
  note?: string;
  /** A text right behind the name. */
  storelevel: string;
  imageid: string | number;
  description: string;
  info?: string;
  quality: Quality;
  /** Grade, 1 to 12. */
  basiclevel: number;
  star: number;
  /** The hero's slot: weapon, armour, mount, book, auxiliary, accessory. */
  etypeId: 1 | 2 | 3 | 4 | 5 | 6;
  /** Places in the system record's `weaponTypes` and `armorTypes`. */
  wtypeId?: number;
  atypeId?: number;
  /** 1 counts and pays by the newer rules: base and growth, costs by table. */
  newequip: Flag;
  params: number[];
  exp?: number;
  maxItem?: number;
  traits: Trait[];
  seid: Amp;
  animationId: number;
  fixeffect: number[];
  /** Pool of its random effects, and their number. */
  randomeffect: number[];
  randomEffectCount: number;
  /** Suit id and "&", as in "12&"; empty for none. */
  suitid: string;
  /** Older costs: base values, and the two minerals that pay them. */
  material: number[];
  resourceid: number[];
  price: number;
  tradable: Flag;
  /** Fragments that compose it. */
  piece: number;
  /** 0, or the key of its exchange. */
  changetype: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: 1 weapons, 2 armour, then the kind. */
  Itemtype: 1 | 2;
  itid: number;
  up_val: number;
  up_level: number;
  up_2level: Amp;
  fitlv?: number;
  mid_seid: Amp;
  super_seid: Amp;
  super1_seid: Amp;
  super2_seid: Amp;
  cid: Amp;
  hid: Amp;
}

/** `$qianghua`: the price of strengthening newer equipment, by the level before. */
export interface QianghuaRow {
  quality: number;
  level: number;
  etypeId: number;
  gold: number;
  food: number;
  items: IdCount[];
}

/** `$dataSpecialEffect`, by `seid`. */
export interface SpecialEffectRow {
  /** 100000000 and its place in the table; the bare number stands for no effect. */
  seid: number;
  /** The one trait that a piece of equipment takes by the effect's place. */
  code?: number;
  dataId?: number;
  value?: number;
  sename: string;
  Info: string;
  Info1: string;
  /** Further condition of a bond. */
  note: string;
  /** 1 is in force. */
  realize: Flag;
  /** Icon; 0 is not listed. */
  img: number;
  /** Plain effect, bond, bond that rises by level, bond bought for `number`. */
  fetterType: 0 | 1 | 2 | 3;
  number: number;
  effectType?: number;
  weishu?: number;
  traits: Trait[];
  /** Tactics: kind of effect and its values. */
  type: number;
  Special_effect: Amp;
}

/** `$fixeffect`, `$randomeffect`. The range is that of the first trait. */
export interface EffectRow {
  seid: number;
  /** Pool, on random effects. */
  randomType?: number;
  sename: string;
  Info: string;
  note?: string;
  /** Decimals shown. */
  weishu: number;
  /** Text only, factor, rate, plain value. */
  effectType: 0 | 1 | 2 | 3;
  traits: Trait[];
}

/** `$suiteffect`. */
export interface SuitRow {
  seid: number;
  seid_name: string;
  weapon: Amp;
  armor: Amp;
  /** The fixed effects that so many pieces bring. */
  traits: { seid_num: number; effect_seid: Amp }[];
}

/** `$jiacheng`: traits that every battler gains while the item at the same place is owned. */
export interface BonusRow {
  key: string;
  itemList: number[];
  itemRate: Trait[][];
}
