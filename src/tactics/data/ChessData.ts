/** The tables of the tactics mode, built once from those of the server. Everybody reads its members by index or key. */
import { SRPGApp } from '../SRPGApp';
import { buildGoods, buildHeroes, buildJobs, buildSkills } from './buildPeople';
import {
  buildAreas,
  buildEffectRules,
  buildEffects,
  buildGrounds,
  buildItemKinds,
  buildLevels,
  buildMatches,
  buildSky,
  buildStages,
} from './buildRules';
import type { GoodAttr } from './GoodAttr';
import type {
  ActorAttr,
  BuffInfo,
  DicBuff,
  GKInfoAttr,
  HitType,
  ItemType,
  LandformAttr,
  OccupationAttr,
  OccupationType,
  Seid,
  SeidType,
  SuitEffect,
  TimeElemAttr,
  WeatherAttr,
} from './records';
import type { SkillAttr } from './SkillAttr';

const BUILDERS = [
  buildEffects,
  buildEffectRules,
  buildItemKinds,
  buildHeroes,
  buildJobs,
  buildSkills,
  buildGoods,
  buildAreas,
  buildStages,
  buildMatches,
  buildGrounds,
  buildSky,
  buildLevels,
];

/** A point that stands for the whole field. */
const EVERYWHERE = 999;

export class ChessData {
  /** By effect id. */
  Init_seid: Record<number, Seid | undefined> = {};
  /** By item kind. */
  itemType: ItemType[] = [];
  itemType_num = 0;

  /** By hero id less 1; a gap in the ids leaves a hole, which the first unit set up from it fills. */
  actors: ActorAttr[] = [];
  /** Which words a hero says before a deadly attack. */
  killword: number[] = [];
  kill_words: [string, string, string][] = [];

  /** Jobs by id less 1. */
  occupations: OccupationAttr[] = [];
  occupation_num = 0;
  occupation_image_id: number[] = [];
  /** By job and skill: the level from which it is known. */
  occupation_skill_info: number[][] = [];
  occu_types: OccupationType[] = [];
  occupation_type_num = 0;
  /** By class id and class id of the other one, both from 1: damage in percent; 0 or missing is 100. */
  jobpk: Record<number, Record<number, number> | undefined> = {};
  /** By job id and item kind, both from 1. */
  occupation_good_info: Record<number, Record<number, number> | undefined> = {};

  /** Items, then weapons, then armour. */
  goods: GoodAttr[] = [];
  good_num = 0;
  /** By item kind: places of its goods that are not used up. */
  mItitGoodsList: Record<number, number[] | undefined> = {};
  /** Ids of the plain weapons and coats. */
  ptrDefWeapon: number[] = [];
  iWeaponNum = 0;
  ptrDefCoat: number[] = [];
  iCoatNum = 0;
  /** Place of the first goods that are used up; -1 for none. */
  m_iConsumeStart = -1;

  /** By skill id less 1. */
  skills: SkillAttr[] = [];
  skill_num = 0;

  /** By area id less 1. */
  effectArea: HitType[] = [];
  hitArea: HitType[] = [];

  /** By stage id. */
  GkInfo = new Map<number, GKInfoAttr>();

  /** By the number that the battlefield's ground has. */
  lands: LandformAttr[] = [];
  land_num = 0;
  /** By job and ground: fitness in percent, and steps to enter (255: no way). */
  occupation_land_info: number[][] = [];
  occupation_landmove_info: number[][] = [];
  /** By kind of skill and ground: 1 works. */
  skill_land_info: number[][] = [];
  weather: WeatherAttr[] = [];
  timeelem: TimeElemAttr[] = [];

  suiteffect: SuitEffect[] = [];
  suiteffect_num = 0;

  /** Experience from a level to the next, and from the first to the one after it. */
  actorLevelExp: number[] = [];
  actorLevelAllExp: number[] = [];

  /** By state of a unit: abilities raised, lowered, then ailments. */
  buff: BuffInfo[] = [];
  /** By type of effect. */
  mSeidType: Record<number, SeidType | undefined> = {};
  /** By buff id. */
  m_mDataBuff: Record<number, DicBuff | undefined> = {};
  readonly arraysys_num = 0;

  private goodsById = new Map<number, GoodAttr>();

  ChessInitData(): number {
    SRPGApp.modConst.loadConfig();
    this.ParseData();
    SRPGApp.modConst.InitConfig();
    SRPGApp.history.init();
    return 1;
  }
  /** Some builders read what those before them have built. */
  ParseData(): void {
    for (const build of BUILDERS) Object.assign(this, build(this));
    this.goodsById = new Map(this.goods.map((good) => [good.good_id, good]));
  }

  /** Of goods that share an id the last one counts. */
  goodWithId(good_id: number): GoodAttr | null {
    return this.goodsById.get(good_id) ?? null;
  }
  /** In the table of goods, by which the campaign counts what is used up; -1 for one that it doesn't have. */
  placeOfGood({ good_id }: GoodAttr): number {
    const good = this.goodsById.get(good_id);
    return good ? this.goods.indexOf(good) : -1;
  }

  /** Whether an attack area around one tile covers another. */
  canRangeEffect(areaid: number, x1: number, y1: number, x2: number, y2: number): boolean {
    const area = this.hitArea[areaid];
    if (!area?.length) return false;
    if (area.pointlist[0]?.x === EVERYWHERE) return true;
    return area.length > 0 && area.pointlist.some(({ x, y }) => x1 + x === x2 && y1 + y === y2);
  }
}
