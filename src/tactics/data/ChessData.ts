/** The tables of the tactics mode, built once from the server's tables. All code reads them by index or key. */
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

/** Coordinate of a point that represents the whole field. */
const EVERYWHERE = 999;

export class ChessData {
  /** Special effects by id. */
  Init_seid: Record<number, Seid | undefined> = {};
  /** Types of items by number. */
  itemType: ItemType[] = [];
  itemType_num = 0;

  /**
   * Heroes by id minus 1. A gap in the ids leaves an empty entry, which is filled when a unit is first created from it.
   */
  actors: ActorAttr[] = [];
  /** For each hero, the number of the words that he says before a deadly attack. */
  killword: number[] = [];
  kill_words: [string, string, string][] = [];

  /** Jobs by id minus 1. */
  occupations: OccupationAttr[] = [];
  occupation_num = 0;
  occupation_image_id: number[] = [];
  /** Level at which a job learns a skill, by job and skill, or 0 if it never does. */
  occupation_skill_info: number[][] = [];
  occu_types: OccupationType[] = [];
  occupation_type_num = 0;
  /** Damage of one class against another in percent, by class ids, which start at 1. 0 or a missing entry means 100. */
  jobpk: Record<number, Record<number, number> | undefined> = {};
  /** Gear that a job can wear, by job id and item type. Both start at 1. */
  occupation_good_info: Record<number, Record<number, number> | undefined> = {};

  /** Items, followed by weapons and armour. */
  goods: GoodAttr[] = [];
  good_num = 0;
  /** Indexes of goods that are not consumed, by item type. */
  mItitGoodsList: Record<number, number[] | undefined> = {};
  /** Ids of the plain weapons and coats. */
  ptrDefWeapon: number[] = [];
  iWeaponNum = 0;
  ptrDefCoat: number[] = [];
  iCoatNum = 0;
  /** Index of the first consumable, or -1. */
  m_iConsumeStart = -1;

  /** Skills by id minus 1. */
  skills: SkillAttr[] = [];
  skill_num = 0;

  /** Areas by id minus 1. */
  effectArea: HitType[] = [];
  hitArea: HitType[] = [];

  /** Stages by id. */
  GkInfo = new Map<number, GKInfoAttr>();

  /** Types of ground, by the number that tiles use. */
  lands: LandformAttr[] = [];
  land_num = 0;
  /** Suitability in percent, and steps needed to enter (255 if impossible), by job and ground. */
  occupation_land_info: number[][] = [];
  occupation_landmove_info: number[][] = [];
  /** 1 if a type of skill works on a ground, by type and ground. */
  skill_land_info: number[][] = [];
  weather: WeatherAttr[] = [];
  timeelem: TimeElemAttr[] = [];

  suiteffect: SuitEffect[] = [];
  suiteffect_num = 0;

  /** Experience between each level and the next, and total experience for each level. */
  actorLevelExp: number[] = [];
  actorLevelAllExp: number[] = [];

  /** Duration of a unit's states: raised abilities, lowered abilities, then ailments. */
  buff: BuffInfo[] = [];
  /** Rules for the types of effects. */
  mSeidType: Record<number, SeidType | undefined> = {};
  /** Buffs by id. */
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
  /** Builds the tables in a fixed order, because some builders use the results of earlier ones. */
  ParseData(): void {
    for (const build of BUILDERS) Object.assign(this, build(this));
    this.goodsById = new Map(this.goods.map((good) => [good.good_id, good]));
  }

  /** The goods with this id. If an id occurs several times, the last entry is used. */
  goodWithId(good_id: number): GoodAttr | null {
    return this.goodsById.get(good_id) ?? null;
  }
  /**
   * Index in the table of goods, with which the campaign counts consumables, or -1 if the table doesn't contain these
   * goods.
   */
  placeOfGood({ good_id }: GoodAttr): number {
    const good = this.goodsById.get(good_id);
    return good ? this.goods.indexOf(good) : -1;
  }

  /** Tells whether an attack area around one tile contains another tile. */
  canRangeEffect(areaid: number, x1: number, y1: number, x2: number, y2: number): boolean {
    const area = this.hitArea[areaid];
    if (!area?.length) return false;
    if (area.pointlist[0]?.x === EVERYWHERE) return true;
    return area.length > 0 && area.pointlist.some(({ x, y }) => x1 + x === x2 && y1 + y === y2);
  }
}
