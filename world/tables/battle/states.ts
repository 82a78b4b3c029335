/**
 * The states of battlers: single ones, some of which the rules know by
 * number, and families of ailments and blessings in sixteen grades.
 */
import type { StateRow, Table } from '../../../src/state/rows';
import { chineseNumber, placedById, series } from '../build';
import { ATK, about, BURST, DEF, INTS, INTSDEF, trait } from './traits';

interface Draft extends Partial<StateRow> {
  id: number;
  name: string;
  /** Words of the battle log when somebody gets the state. */
  told: string;
}

/** Number before the icons of states. Lower ones are those that units have in wars. */
const ICONS = 200;

function state({ told, ...row }: Draft): StateRow {
  const { id, name } = row;
  return {
    priority: 50,
    restriction: 0,
    autoRemovalTiming: 2,
    minTurns: 2,
    maxTurns: 3,
    removeAtBattleEnd: true,
    removeByRestriction: false,
    removeByDamage: false,
    chanceByDamage: 0,
    removeByWalking: false,
    stepsToRemove: 0,
    iconIndex: id,
    imgid: String(ICONS + id),
    motion: 0,
    overlay: 0,
    message1: told,
    message2: told,
    message3: '',
    message4: `不再${name}。`,
    traits: [],
    ...row,
  };
}

/** Single states by name. The rules know some of them by number. */
const single = {
  阵亡: { id: 1, told: '倒下了！', priority: 100, restriction: 4, autoRemovalTiming: 0, motion: 3 },
  防御: { id: 2, told: '严阵以待。', minTurns: 1, maxTurns: 1, traits: [trait(about.guard, 1)] },
  眩晕: { id: 3, told: '头晕目眩！', restriction: 4, motion: 1, minTurns: 1, maxTurns: 1 },
  混乱: { id: 4, told: '敌我不分！', restriction: 2, motion: 1, minTurns: 2, maxTurns: 2 },
  沉睡: {
    id: 5,
    told: '沉沉睡去。',
    restriction: 4,
    motion: 2,
    removeByDamage: true,
    chanceByDamage: 100,
  },
  封技: { id: 6, told: '无法施展技能！', traits: [trait(about.sealedSkills(1), 1), trait(about.sealedSkills(2), 1)] },
  隐匿: { id: 7, told: '隐去了身形。', traits: [trait(about.evasion, 0.5)] },
  必中: { id: 8, told: '凝神静气。', traits: [trait(about.attacksNeverMiss, 1), trait(about.anyNeverMiss, 1)] },
  会心: { id: 9, told: '杀意凛然。', traits: [trait(about.criticalHit, 0.4)] },
  死亡印记: { id: 186, told: '被死亡盯上了！', autoRemovalTiming: 0 },
  断疗: { id: 187, told: '伤口无法愈合！', autoRemovalTiming: 0 },
  护体: { id: 188, told: '真气护体。', traits: [trait(about.worstHit, 0.25)] },
  回春: { id: 189, told: '生机涌动。', traits: [trait(about.healthByRound, 0.1)] },
  聚气: { id: 190, told: '气息绵长。', traits: [trait(about.manaByRound, 0.1)] },
  反震: { id: 191, told: '浑身是刺。', traits: [trait(about.returnedDamage, 0.3)] },
  坚守: {
    id: 192,
    told: '寸步不退！',
    traits: [trait(about.physicalDamageTaken, -0.3), trait(about.magicDamageTaken, -0.3)],
  },
  // Whoever gets it has spent a blow on it, so it lasts for three.
  破釜: {
    id: 193,
    told: '背水一战！',
    minTurns: 6,
    maxTurns: 6,
    traits: [trait(about.statistic(ATK), 0.5), trait(about.statistic(DEF), -0.3)],
  },
  护卫: { id: 194, told: '挺身而出！', minTurns: 3, maxTurns: 3 },
} satisfies Record<string, Omit<Draft, 'name'>>;

/** Traits of somebody whom blows hardly hurt, until what protects him is gone. */
const covered = (share: number) => [trait(about.physicalDamageTaken, -share), trait(about.magicDamageTaken, -share)];

/** States of the great fights, numbered behind all others. */
const ofGreatFights = {
  举刀: { told: '把刀举过了头顶！', autoRemovalTiming: 0, traits: covered(0.75) },
  血污: { told: '淋了一头猪血！', minTurns: 6, maxTurns: 6 },
  // These two come again every other round. One that has only just ended could not, so they never end by themselves.
  看天: { told: '抬头看了一眼天。', autoRemovalTiming: 0 },
  顶锅: { told: '头上扣着一口锅。', minTurns: 4, maxTurns: 4 },
  引雷: { told: '头发一根一根立了起来。', minTurns: 1, maxTurns: 1 },
  卡住: { told: '卡在门里了！', restriction: 4, minTurns: 6, maxTurns: 6, traits: [trait(about.statistic(DEF), -0.3)] },
  重甲: { told: '一身重甲，刀枪不入。', autoRemovalTiming: 0, traits: covered(0.6) },
  贪杯: { told: '解开甲带，举起了酒杯。', restriction: 4, minTurns: 4, maxTurns: 4 },
  抡戟: { told: '把画戟抡圆了！', autoRemovalTiming: 0 },
  暴怒: { told: '脸比马还红！', minTurns: 2, maxTurns: 2 },
  报名: { told: '报起了名号。', restriction: 4, autoRemovalTiming: 0 },
  末句: { told: '只剩最后一句。', restriction: 4, autoRemovalTiming: 0 },
  官威: { told: '名号报完了！', minTurns: 4, maxTurns: 4 },
  含梅: { told: '酸得张不开嘴。', restriction: 4, minTurns: 2, maxTurns: 2 },
  红眼: { told: '疼得红了眼！', autoRemovalTiming: 0, traits: [trait(about.immunity(4), 1), ...covered(0.75)] },
  陷坑: { told: '掉进了坑里！', restriction: 4, minTurns: 6, maxTurns: 6 },
  喘气: { told: '上气不接下气。', restriction: 4, autoRemovalTiming: 0 },
  连环: { told: '用铁索连在了一起。', autoRemovalTiming: 0, traits: covered(0.5) },
  火海: {
    told: '陷入火海！',
    autoRemovalTiming: 0,
    traits: [trait(about.healthByRound, -0.15), trait(about.statistic(DEF), -0.2)],
  },
  诗兴: { told: '诗兴大发。', minTurns: 2, maxTurns: 2 },
  风墙: { told: '被黄沙团团护住了。', autoRemovalTiming: 0, traits: covered(0.6) },
  心虚: { told: '把刀往身后藏。', restriction: 4, minTurns: 4, maxTurns: 4 },
  黄天: { told: '被满坛的念咒声护住了。', autoRemovalTiming: 0, traits: covered(0.6) },
} satisfies Record<string, Omit<Draft, 'name' | 'id'>>;

const FIRST_OF_GREAT_FIGHTS = 195;
const named = [
  ...Object.entries(single).map(([name, row]) => state({ name, ...row })),
  ...Object.entries(ofGreatFights).map(([name, row], index) =>
    state({ id: FIRST_OF_GREAT_FIGHTS + index, name, ...row }),
  ),
];

export type StateName = keyof typeof single | keyof typeof ofGreatFights;
export const stateId = (name: StateName): number => named.find((row) => row.name === name)!.id;

/** Families of states, which grow stronger with their grade. */
const families = {
  中毒: {
    told: '中了毒！',
    traits: (grade: number) => [trait(about.lostHealthByRound, `b.mhp * ${0.01 + grade * 0.005}`)],
  },
  灼烧: {
    told: '被火焰吞没！',
    traits: (grade: number) => [trait(about.lostHealthByRound, `a.ints * ${0.2 + grade * 0.05}`)],
  },
  流血: {
    told: '血流不止！',
    traits: (grade: number) => [trait(about.lostHealthByRound, `a.atk * ${0.2 + grade * 0.05}`)],
  },
  虚弱: { told: '浑身无力。', traits: (grade: number) => [trait(about.statistic(ATK), -0.05 - grade * 0.025)] },
  破甲: { told: '铠甲碎裂！', traits: (grade: number) => [trait(about.statistic(DEF), -0.05 - grade * 0.025)] },
  迟缓: { told: '步履沉重。', traits: (grade: number) => [trait(about.statistic(BURST), -0.05 - grade * 0.025)] },
  失魂: { told: '心神不宁。', traits: (grade: number) => [trait(about.statistic(INTSDEF), -0.05 - grade * 0.025)] },
  鼓舞: { told: '士气大振！', traits: (grade: number) => [trait(about.statistic(ATK), 0.05 + grade * 0.025)] },
  坚壁: { told: '固若金汤。', traits: (grade: number) => [trait(about.statistic(DEF), 0.05 + grade * 0.025)] },
  疾行: { told: '行动如风。', traits: (grade: number) => [trait(about.statistic(BURST), 0.05 + grade * 0.025)] },
  明智: { told: '智珠在握。', traits: (grade: number) => [trait(about.statistic(INTS), 0.05 + grade * 0.025)] },
};

export type StateFamily = keyof typeof families;

const FIRST_GRADED = 10;
const GRADES = 16;
const familyNames = Object.keys(families) as StateFamily[];

/** Id of a family's state in a grade from 1 to 16. */
export const gradedState = (family: StateFamily, grade: number) =>
  FIRST_GRADED + familyNames.indexOf(family) * GRADES + grade - 1;

const graded = familyNames.flatMap((name) =>
  series(GRADES, (grade) => {
    const { told, traits } = families[name];
    return state({
      id: gradedState(name, grade),
      name: `${name}·${chineseNumber(grade)}重`,
      told,
      traits: traits(grade),
    });
  }),
);

export const states: Table<StateRow> = placedById([...named, ...graded], (id) => {
  throw new Error(`There is no state ${id}`);
});
