/** Tables of heroes, classes and their growth, of items, equipment and its effects. */
import type { Usable } from './battle';
import type { Amp, Eight, Flag, Growth, IdCount, RewardObject, Trait } from './shared';

/** 1 green, 2 blue, 3 purple, 4 orange, 5 golden, 6 red. */
export type Quality = 1 | 2 | 3 | 4 | 5 | 6;

/**
 * Rows of `$dataActors`. The eight attributes are those of level 1. Units in tactics mode start with half of the last
 * six.
 */
export interface ActorRow extends Eight {
  /** 1 for the leader. */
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
  /** 0 hidden, 1 Wei, 2 Shu, 3 Wu, 4 the warlords. */
  camp: 0 | 1 | 2 | 3 | 4;
  characterName: string;
  characterIndex: number;
  /** "$9999_common" for the hero's own picture, never that of the class. */
  battlerName: string;
  /** Number of the portrait. */
  faceName: string | number;
  faceIndex: number;
  /** Special effects. Bonds among them are listed on the hero's page. */
  seid: Amp;
  /** Tactics: special effects by grade, as "grade&effect|grade&effect". */
  seid_learn: string;
  traits: Trait[];
  /** Id of the enemy that represents the hero when the server builds a side; 0 for none. */
  enemyId: number;
  /** Number of shards for recruiting the hero, and affection for winning the hero that way. */
  piece: number;
  /** Base price of a shard in trades between players. */
  soulsprice: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: initial level, and ids of the equipment. */
  level: number;
  weapon_id: number;
  coat_id: number;
  assist_id: number;
  /** Tactics: text before a fatal attack. */
  killid: number;
  /** Tactics: battle cry, and text when the unit retreats. */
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

/** Rows of `$dataClasses`. The eight attributes are the growth per level. */
export interface ClassRow extends Eight {
  id: number;
  name: string;
  /** Description of the class. */
  note: string;
  classtype: string;
  /** Number of stars. */
  classlevel: 1 | 2 | 3 | 4 | 5;
  /** 1 copper, 2 silver, 3 gold. */
  grade: 1 | 2 | 3;
  /** True: the class is listed on the equipment that it can use with one star. */
  classShowOnEquip: Flag;
  /** Id of the next class; 0 for the last one. */
  nextClass: number;
  /** Classes from which the player can choose after the last one. */
  changeClass: number[];
  /** Ids of the heroes who can have this class; empty for all. */
  actorlLimit: number[];
  levellLimit: number;
  /** Price of changing to the next class. "soul" means shards of the hero himself. */
  advance: { type: 'soul' | 'item' | 'weapon' | 'armor'; id: number; count: number }[];
  levelcap: number;
  expParams: number[];
  /** Values of the eight attributes by level. */
  params: number[][];
  learnings: { level: number; skillId: number; note?: string }[];
  /** Traits 51 and 52 allow types of weapons and armour. */
  traits: Trait[];
  /** Line of opponents that the class attacks first: 0 any, 1 front, 2 middle, 3 back. */
  object: 0 | 1 | 2 | 3;
  seid: Amp;
  /** Sheet of the class on maps; empty for that of the hero. */
  characterName: string;
  battlerName: string;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: steps per turn, attack area, view area. `move` is 2 for fast walking. */
  spe: number;
  atkid: number;
  shiye: number;
  move: number;
  jobClassId: number;
  /** Tactics: number of the unit's pictures. Below 400 they exist in the colours of both sides. */
  imgid: number;
  changejob_imgid: number;
  music: number;
}

/** Rows of `$pinjie`: the ten grades of each quality. */
export interface PinjieRow {
  id: number;
  quality: Quality;
  /** Grade, from 0. */
  order: number;
  /** Number of fruits for the next grade. */
  fruit: number;
  growth: number;
  growthUP: number;
}

/** Rows of `$qualityUp`, by quality: the grade that is required for leaving it, and the price of reaching it. */
export interface QualityUpRow extends RewardObject {
  pinjie: number;
}

/** Rows of `$qualitycontrol`, by the quality that a hero leaves. */
export interface QualityControlRow {
  id: number;
  itcost: { yuanbao?: number; item: IdCount[] };
  /** What is returned for fruit beyond the need: `efficiency` things for every `rate` fruits. */
  reitem: { reitemid: number; rate: number; efficiency: number };
}

export type FruitAttribute = 'atk' | 'def' | 'ints' | 'intsdef' | 'burst' | 'fortune';

/** Rows of `$seniorfruit`. */
export interface SeniorFruitRow {
  id: number;
  type: FruitAttribute;
  fruit: { effect: { id: number; attribute: string; value: number; limit: number; limittype?: number }[] };
}

/** Rows of `$pifu`, by hero id. */
export interface SkinRow {
  actorId: number;
  personelSkin: SkinEntry[];
  careerSkin: SkinEntry[];
}

export interface SkinEntry {
  /** Unique in both lists. */
  id: number;
  name: string;
  face: string;
  character: string;
  /** Fixed effects, as those of equipment. */
  skinSeid: number[];
  unLockConditionText: string;
  /** Only for skins of a class. */
  unLockCareerName?: string[];
  unLockVariableIndex?: number;
  unLockItem?: 'yuanbao' | 'gold' | number | '';
  unLockItemCount?: number;
}

/** Rows of `$dic_level_exp`: experience for each level. The highest level is the limit. */
export interface LevelExpRow {
  lv: number;
  exp: number;
}

/** Rows of `$dataItems`. */
export interface ItemRow extends Usable, Partial<Eight> {
  description: string;
  info: string;
  /** Text about where to get the item. Some servers don't have it. */
  source?: string;
  imageid: string | number;
  quality: 0 | Quality;
  /** 1 ordinary, 2 key item, 3 hidden A, 4 hidden B, 5 sapling. */
  itypeId: 1 | 2 | 3 | 4 | 5;
  basiclevel: number;
  /** 1 for items that are not shown in the bag. */
  hidetype: Flag;
  use: Flag;
  /** 1 if the item can be combined into a better one. */
  changetype: Flag;
  /**
   * Packages: 0 none; 1 contains all of its goods; 2 lets the player choose one; 3 like 1, up to 100 can be opened at
   * once.
   */
  gifttype: number;
  /** 1 for gifts to heroes, which increase their affection by `likingUp`. */
  ToGeneral: Flag;
  likingUp: number;
  price: number;
  seid: Amp;
  traits: Trait[];
  params?: number[];
  exp?: number;
  maxItem?: number;
  actionsMade?: boolean;

  /** Tactics: always 0 for items. `itid` is 999 for consumables, `ueid` the type of their use. */
  Itemtype: 0;
  itid: number;
  ueid: number;
  /** Tactics: value of the item's use, also stored in `atk`. */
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

/** Rows of `$dataWeapons` and `$dataArmors`. */
export interface EquipRow extends Eight, Growth {
  id: number;
  name: string;
  note?: string;
  /** Text that is shown right after the name. */
  storelevel: string;
  imageid: string | number;
  description: string;
  info?: string;
  quality: Quality;
  /** Grade, 1 to 12. */
  basiclevel: number;
  star: number;
  /** Slot: 1 weapon, 2 armour, 3 mount, 4 book, 5 auxiliary, 6 accessory. */
  etypeId: 1 | 2 | 3 | 4 | 5 | 6;
  /** Indexes in `weaponTypes` and `armorTypes` of the system record. */
  wtypeId?: number;
  atypeId?: number;
  /** 1 for newer equipment: its values consist of a base and growth, and strengthening costs come from a table. */
  newequip: Flag;
  params: number[];
  exp?: number;
  maxItem?: number;
  traits: Trait[];
  seid: Amp;
  animationId: number;
  fixeffect: number[];
  /** Pool of random effects, and the number that the piece gets. */
  randomeffect: number[];
  randomEffectCount: number;
  /** Id of the suit followed by "&", as in "12&"; empty for none. */
  suitid: string;
  /** Older equipment: base costs of strengthening, and the two minerals for it. */
  material: number[];
  resourceid: number[];
  price: number;
  tradable: Flag;
  /** Number of fragments that make the piece. */
  piece: number;
  /** Key in `$exchange`; 0 for none. */
  changetype: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;

  /** Tactics: 1 weapon, 2 armour. `itid` is the type within these. */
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

/** Rows of `$qianghua`: price of strengthening newer equipment, by its current level. */
export interface QianghuaRow {
  quality: number;
  level: number;
  etypeId: number;
  gold: number;
  food: number;
  items: IdCount[];
}

/** Rows of `$dataSpecialEffect`, by `seid`. */
export interface SpecialEffectRow {
  /** 100000000 plus the index in the table. 100000000 itself means no effect. */
  seid: number;
  /** The trait that equipment with this effect gets. */
  code?: number;
  dataId?: number;
  value?: number;
  sename: string;
  Info: string;
  Info1: string;
  /** Additional condition of a bond. */
  note: string;
  /** 1 if the effect is active. */
  realize: Flag;
  /** Number of the icon; 0 if the effect is not listed. */
  img: number;
  /** 0 ordinary effect, 1 bond, 2 bond that improves by level, 3 bond that is bought for `number`. */
  fetterType: 0 | 1 | 2 | 3;
  number: number;
  effectType?: number;
  weishu?: number;
  traits: Trait[];
  /** Tactics: type of the effect, and its values. */
  type: number;
  Special_effect: Amp;
}

/** Rows of `$fixeffect` and `$randomeffect`. The range of values is that of the first trait. */
export interface EffectRow {
  seid: number;
  /** Pool of a random effect. */
  randomType?: number;
  sename: string;
  Info: string;
  note?: string;
  /** Number of decimals shown. */
  weishu: number;
  /** How the value is shown: 0 not at all, 1 as a factor, 2 as a rate, 3 as a number. */
  effectType: 0 | 1 | 2 | 3;
  traits: Trait[];
}

/** Rows of `$suiteffect`. */
export interface SuitRow {
  seid: number;
  seid_name: string;
  weapon: Amp;
  armor: Amp;
  /** Fixed effects for wearing `seid_num` pieces. */
  traits: { seid_num: number; effect_seid: Amp }[];
}

/** Rows of `$jiacheng`: traits that all battlers get while the party owns the item at the same index. */
export interface BonusRow {
  key: string;
  itemList: number[];
  itemRate: Trait[][];
}
