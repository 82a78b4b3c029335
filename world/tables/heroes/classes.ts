/** The seven kinds of soldier, each with five stars: names, growth, gear, skills, and the costs of a star. */
import type { ClassRow, Table } from '../../../src/state/rows';
import { perStatistic } from '../../../src/state/statistics';
import { skillsOfKind } from '../battle/skills';
import { about, trait } from '../battle/traits';
import { numbered, rounded, series } from '../build';
import { itemIds } from '../items/ids';
import { type ArmorType, armorTypeId, type WeaponType, weaponTypeId } from '../kinds';
import { type AreaName, areaId } from '../tactics/areas';
import { type TalentName, talentId } from './effects';
import type { HeroKind } from './people';

type Growth = readonly [
  hp: number,
  mp: number,
  atk: number,
  def: number,
  ints: number,
  intsdef: number,
  burst: number,
  fortune: number,
];

interface Kind {
  /** One name for each star. */
  names: readonly [string, string, string, string, string];
  text: string;
  /** Growth with each level, at the first star. */
  growth: Growth;
  weapons: readonly WeaponType[];
  armor: ArmorType;
  /** Line of the enemies that it attacks first: any (0), front (1), middle (2), back (3). */
  aims: 0 | 1 | 2 | 3;
  /** Kind against which it is strongest. */
  beats: HeroKind;
  /** Talents of the third and of the fifth star. */
  talents: readonly [TalentName, TalentName];
  steps: number;
  area: AreaName;
}

export const heroKinds: Record<HeroKind, Kind> = {
  枪兵: {
    names: ['枪兵', '长枪兵', '重枪兵', '龙枪卫', '苍龙枪卫'],
    text: '长枪如林，攻守兼备，善破骑兵。',
    growth: [63, 20, 8.4, 7, 3.6, 5, 6.6, 3],
    weapons: ['枪'],
    armor: '重铠',
    aims: 1,
    beats: '骑兵',
    talents: ['破阵', '反击'],
    steps: 5,
    area: '长枪',
  },
  刀盾兵: {
    names: ['刀盾兵', '重盾兵', '铁盾卫', '虎盾卫', '玄武卫'],
    text: '举盾而前，坚不可摧，善御弓矢。',
    growth: [75, 18, 7, 9, 3.4, 6, 5.2, 3],
    weapons: ['刀', '剑'],
    armor: '重铠',
    aims: 1,
    beats: '弓兵',
    talents: ['坚忍', '养生'],
    steps: 4,
    area: '近身',
  },
  弓兵: {
    names: ['弓兵', '强弓兵', '神射手', '射声校尉', '落日神弓'],
    text: '矢无虚发，专取敌军后阵。',
    growth: [52, 22, 9, 5.2, 4.2, 5, 7.6, 4],
    weapons: ['弓'],
    armor: '轻甲',
    aims: 3,
    beats: '枪兵',
    talents: ['会心', '连斩'],
    steps: 5,
    area: '弓',
  },
  谋士: {
    names: ['谋士', '策士', '军师', '国士', '天机军师'],
    text: '羽扇纶巾，运筹帷幄，水火皆为兵。',
    growth: [48, 34, 3.6, 4.8, 9.4, 8, 6, 4],
    weapons: ['扇', '剑'],
    armor: '道袍',
    aims: 0,
    beats: '刀盾兵',
    talents: ['深谋', '鬼谋'],
    steps: 5,
    area: '近身',
  },
  骑兵: {
    names: ['轻骑兵', '枪骑兵', '铁骑兵', '虎豹骑', '白马飞骑'],
    text: '来去如风，一往无前，善冲弓弩。',
    growth: [60, 18, 9, 6, 3.2, 4.6, 8.6, 3.4],
    weapons: ['枪', '刀'],
    armor: '轻甲',
    aims: 2,
    beats: '弓兵',
    talents: ['神行', '连斩'],
    steps: 7,
    area: '骑',
  },
  将军: {
    names: ['校尉', '中郎将', '偏将军', '大将军', '上将军'],
    text: '身先士卒，一军之胆，所在必争。',
    growth: [69, 20, 9, 7.6, 4.4, 5.4, 6.2, 3.6],
    weapons: ['刀', '剑', '枪'],
    armor: '重铠',
    aims: 1,
    beats: '刀盾兵',
    talents: ['饮血', '统御'],
    steps: 6,
    area: '骑',
  },
  医者: {
    names: ['医者', '郎中', '医师', '国手', '杏林圣手'],
    text: '悬壶济世，有他在阵，伤者皆可再战。',
    growth: [50, 36, 3.2, 5, 8.2, 9, 6, 4.6],
    weapons: ['杖', '扇'],
    armor: '道袍',
    aims: 0,
    beats: '谋士',
    talents: ['护心', '仁心'],
    steps: 5,
    area: '近身',
  },
};

const kinds = Object.keys(heroKinds) as HeroKind[];
const STARS = 5;

/** Growth at each star, as a multiple of that at the first one. */
const STAR_GROWTH = [1, 1.12, 1.26, 1.42, 1.6];
/** Level that a hero needs for each star. */
export const STAR_LEVEL = [1, 10, 20, 35, 50];
/** Shards and orders that lead from each star to the next one. */
const STAR_SHARDS = [20, 40, 80, 150];
const STAR_ORDERS = [
  [itemIds.bronzeOrder, 5],
  [itemIds.bronzeOrder, 20],
  [itemIds.silverOrder, 15],
  [itemIds.goldOrder, 10],
] as const;

const LEVEL_CAP = 99;
const COMMON_GEAR: readonly ArmorType[] = ['坐骑', '书籍', '辅助', '饰品'];
/** Number of a kind's arm, from 1. Healers count as strategists. Attackers that beat an arm lower its defence. */
const arms = (kind: HeroKind) => kinds.indexOf(kind === '医者' ? '谋士' : kind) + 1;
/** Offset of the arms among the elements: each arm is also an element. */
const ARMS_ELEMENT = 10;

export const classId = (kind: HeroKind, star = 1) => kinds.indexOf(kind) * STARS + star;

function classRow(name: HeroKind, star: number): Omit<ClassRow, 'id'> {
  const kind = heroKinds[name];
  const growth = kind.growth.map((value) => Math.round(value * STAR_GROWTH[star - 1]! * 10) / 10);
  const last = star === STARS;
  const order = STAR_ORDERS[star - 1];
  return {
    ...perStatistic('', (_, index) => growth[index]!),
    name: kind.names[star - 1]!,
    note: kind.text,
    classtype: name,
    classlevel: star as ClassRow['classlevel'],
    grade: last ? 3 : star > 2 ? 2 : 1,
    classShowOnEquip: 1,
    nextClass: last ? 0 : classId(name, star + 1),
    changeClass: last ? kinds.filter((other) => other !== name).map((other) => classId(other, STARS)) : [],
    actorlLimit: [],
    levellLimit: STAR_LEVEL[star - 1]!,
    advance: order
      ? [
          { type: 'soul', id: 0, count: STAR_SHARDS[star - 1]! },
          { type: 'item', id: order[0], count: order[1] },
        ]
      : [{ type: 'item', id: itemIds.resetToken, count: 1 }],
    levelcap: LEVEL_CAP,
    expParams: [30, 20, 30, 30],
    params: growth.map((value) => [0, ...series(LEVEL_CAP, (level) => rounded(value * (level + 6)))]),
    learnings: skillsOfKind(name)
      .slice(0, star)
      .map((skillId, index) => ({ level: index ? STAR_LEVEL[index]! : 1, skillId })),
    traits: [
      ...kind.weapons.map((weapon) => trait(about.weapon(weaponTypeId(weapon)), 1)),
      ...[kind.armor, ...COMMON_GEAR].map((armor) => trait(about.armour(armorTypeId(armor)), 1)),
      trait(about.attackElement(ARMS_ELEMENT + arms(name)), 1),
      trait(about.defenceOfKind(arms(kind.beats)), 0.75),
    ],
    object: kind.aims,
    seid: kind.talents
      .slice(0, star > 2 ? (last ? 2 : 1) : 0)
      .map(talentId)
      .join('&'),
    characterName: '',
    battlerName: '',
    spe: kind.steps,
    atkid: areaId(kind.area),
    shiye: areaId('远策'),
    move: name === '骑兵' ? 2 : 1,
    jobClassId: kinds.indexOf(name) + 1,
    imgid: classId(name, star),
    changejob_imgid: 0,
    music: 0,
  };
}

export const classes: Table<ClassRow> = numbered(
  kinds.flatMap((kind) => series(STARS, (star) => classRow(kind, star))),
);
