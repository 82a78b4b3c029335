/**
 * Routes for the growth and changes of heroes: classes, grades, quality, fruits, bonds, skins, formations, and the
 * leader's magic weapons.
 */
import type { BondRecord, FormationRecord, HeroRecord, Trait } from '../../state/rows';
import { act, ask } from './call';
import type { ItemCount, Keeps, MayKeep, Totals, TypedCount } from './records';

/** New totals of the items that were spent. `soul` stands for the shards of a hero. */
type Paid = { playerItems: TypedCount[] };

export interface QualityUp extends Totals {
  items: { type: 'soul' | 'item'; actorid?: number; itemID?: number; count: number }[];
  actor: HeroRecord;
}

export interface FruitEaten {
  plusAttribute: number[];
  plusAttributeStandard: number[];
  hero: Pick<HeroRecord, 'lv' | 'exp' | 'fruitObj'>;
  /** Number of items that were really used. */
  realCount: number;
}

export interface BondOffer {
  seid: number;
  discount: number;
  beginTime: number;
  endTime: number;
}

export interface WeaponState {
  /** Number of the weapon. */
  grailID: 1 | 2;
  /** One entry per skill: its stage, and its levels as `level1`, `levelMax1` and so on. */
  grailState: { id: number; stageNow: number; canLevelUp: boolean; [level: string]: number | boolean }[];
  powerNumNow: number;
  allLevel: number;
  breakNum: number;
  isUsed: boolean;
}

type OwnHero = { actorData: HeroRecord[] };

export const heroes = {
  actorUseItem: act('game/actoruseitem', 'actorID itemID count', 'itemID actorID count').callback<FruitEaten>(),
  actorStarUp: act('game/actorstarup', 'actorID').callback<Paid>(),
  actorchangeclass: act('game/actorchangeclass', 'actorID classID').callback<Paid>(),
  resetactorclass: act('game/resetactorclass', 'actorID').callback<Paid & { actorData: HeroRecord; yuanbao: number }>(),
  actorgradeup: act('game/actorgradeup', 'actorID').callback(),
  resetactorgrade: act('game/resetactorgrade', 'actorID').callback<{
    actor: Pick<HeroRecord, 'plusAttribute' | 'lv' | 'exp' | 'qualityLV' | 'gradeLV'>;
    addItems: ItemCount[];
    playerItems?: TypedCount[];
    yuanbao?: number;
  }>(),
  actorqualitylevelup: act('game/actorqualityup', 'actorID').callback<QualityUp>(),
  actorQualityUpNew: act('game/actorQualityUpNew', 'actorID').bus<{
    actor: HeroRecord;
    changeItems: ItemCount[];
    addItems: ItemCount[];
    yuanbao?: number;
  }>(),
  actorqualityup: ask('game/setactorqualitylv', 'actorID qualityLV').callback<{
    addItems: ItemCount[];
    actor: HeroRecord;
  }>(),
  /** The skill that the hero uses in automatic battles. */
  setEscrowSkillId: act('game/setEscrowSkillId', 'actorID skillId').own<{ actorID: number; escrowSkillId: number }>(),
  /** Details of another player's hero. */
  playeractordetail: ask('game/playeractordetail', 'uid actorID').callback<
    Omit<HeroRecord, 'isFarmer' | 'escrowSkillId' | 'actorSkin' | 'dressedSkin' | 'dressedSkinType'>,
    { allTrailts: Trait[] }
  >(),

  getskilldata: ask('specialskill/getskilldata', 'uid').promise<BondRecord[]>(),
  buyskill: act('specialskill/buyskill', 'seid actorID').callback<Totals>(),
  getspecialskillactivitydata: ask('specialskill/getspecialskillactivitydata').callback<BondOffer[]>(),

  /** `skinType` is 1 for a skin of the hero, 2 for one of his class. */
  buyskin: act('skin/buyskin', 'skinID actorID skinType').callback<
    Totals & { playerSkin: { skinID: number }; items?: ItemCount }
  >(),
  dressSkin: act('skin/dressSkin', 'skinID actorID skinType').callback<{
    newSkin: { skinID: number; skinType: 1 | 2 };
  }>(),

  getuserformationsdata: ask('userformations/getuserformationsdata').promise<FormationRecord[]>(),
  uploaduserformation: act(
    'userformations/uploaduserformation',
    'formationID formation:grid formationType formationName:text',
  ).promise(),
  buyformation: act('userformations/buyformation', 'formationID').promise<
    Totals & { formationData: FormationRecord }
  >(),

  getGrailData: ask('grail/getGrailData').bus<Keeps<'grailData'>>(),
  grailSet: act('grail/grailSet', 'grailType').bus<OwnHero & Keeps<'grailData'>>(),
  grailLevelUp: act('grail/grailLevelUp', 'grailType grailID').bus<Keeps<'grailData'> & MayKeep<'gold'>, OwnHero>(),
  grailBreakThrough: act('grail/grailBreakThrough', 'grailType grailID').bus<
    Keeps<'grailData'> & MayKeep<'gold'>,
    OwnHero & { changeItems?: ItemCount[] }
  >(),
  grailPowerGet: act('grail/grailPowerGet', 'grailType itemList:portions').bus<
    Keeps<'grailData'>,
    { changeItems: ItemCount[] }
  >(),
};
