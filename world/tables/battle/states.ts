/** What a battler can be in: the states that the rules know by number, and ailments and blessings in sixteen grades. */
import type { StateRow, Table, Trait } from '../../../src/state/rows';
import { chineseNumber, placed, series } from '../build';

const trait = (code: number, dataId: number, value: Trait['value']): Trait => ({ code, dataId, value });

/** Places of the statistics in traits. */
const [, , ATK, DEF, INTS, INTSDEF, BURST] = [0, 1, 2, 3, 4, 5, 6];

interface Draft extends Partial<StateRow> {
  id: number;
  name: string;
  /** What the battle log says of somebody who gets it. */
  told: string;
}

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
    imgid: String(id),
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

const single = [
  state({ id: 1, name: '阵亡', told: '倒下了！', priority: 100, restriction: 4, autoRemovalTiming: 0, motion: 3 }),
  state({ id: 2, name: '防御', told: '严阵以待。', minTurns: 1, maxTurns: 1, traits: [trait(62, 1, 1)] }),
  state({ id: 3, name: '眩晕', told: '头晕目眩！', restriction: 4, motion: 1, minTurns: 1, maxTurns: 1 }),
  state({ id: 4, name: '混乱', told: '敌我不分！', restriction: 2, motion: 1, minTurns: 2, maxTurns: 2 }),
  state({
    id: 5,
    name: '沉睡',
    told: '沉沉睡去。',
    restriction: 4,
    motion: 2,
    removeByDamage: true,
    chanceByDamage: 100,
  }),
  state({ id: 6, name: '封技', told: '无法施展技能！', traits: [trait(42, 1, 1), trait(42, 2, 1)] }),
  state({ id: 7, name: '隐匿', told: '隐去了身形。', traits: [trait(22, 1, 0.5)] }),
  state({ id: 8, name: '必中', told: '凝神静气。', traits: [trait(113, 0, 1), trait(113, 1, 1)] }),
  state({ id: 9, name: '会心', told: '杀意凛然。', traits: [trait(130, 0, 0.4)] }),
  state({ id: 186, name: '死亡印记', told: '被死亡盯上了！', autoRemovalTiming: 0 }),
  state({ id: 187, name: '断疗', told: '伤口无法愈合！', autoRemovalTiming: 0 }),
  state({ id: 188, name: '护体', told: '真气护体。', traits: [trait(105, 0, 0.25)] }),
  state({ id: 189, name: '回春', told: '生机涌动。', traits: [trait(22, 7, 0.1)] }),
  state({ id: 190, name: '聚气', told: '气息绵长。', traits: [trait(22, 8, 0.1)] }),
  state({ id: 191, name: '反震', told: '浑身是刺。', traits: [trait(117, 0, 0.3)] }),
  state({ id: 192, name: '坚守', told: '寸步不退！', traits: [trait(23, 6, -0.3), trait(23, 7, -0.3)] }),
  state({ id: 193, name: '破釜', told: '背水一战！', traits: [trait(21, ATK, 0.5), trait(21, DEF, -0.3)] }),
  state({ id: 194, name: '护卫', told: '挺身而出！', minTurns: 3, maxTurns: 3 }),
];

/** Families of states by name; a grade adds as much again as the first one has. */
const families = {
  中毒: { told: '中了毒！', traits: (grade: number) => [trait(125, 1, `b.mhp * ${0.01 + grade * 0.005}`)] },
  灼烧: { told: '被火焰吞没！', traits: (grade: number) => [trait(125, 1, `a.ints * ${0.2 + grade * 0.05}`)] },
  流血: { told: '血流不止！', traits: (grade: number) => [trait(125, 1, `a.atk * ${0.2 + grade * 0.05}`)] },
  虚弱: { told: '浑身无力。', traits: (grade: number) => [trait(21, ATK, -0.05 - grade * 0.025)] },
  破甲: { told: '铠甲碎裂！', traits: (grade: number) => [trait(21, DEF, -0.05 - grade * 0.025)] },
  迟缓: { told: '步履沉重。', traits: (grade: number) => [trait(21, BURST, -0.05 - grade * 0.025)] },
  失魂: { told: '心神不宁。', traits: (grade: number) => [trait(21, INTSDEF, -0.05 - grade * 0.025)] },
  鼓舞: { told: '士气大振！', traits: (grade: number) => [trait(21, ATK, 0.05 + grade * 0.025)] },
  坚壁: { told: '固若金汤。', traits: (grade: number) => [trait(21, DEF, 0.05 + grade * 0.025)] },
  疾行: { told: '行动如风。', traits: (grade: number) => [trait(21, BURST, 0.05 + grade * 0.025)] },
  明智: { told: '智珠在握。', traits: (grade: number) => [trait(21, INTS, 0.05 + grade * 0.025)] },
};

export type StateFamily = keyof typeof families;

const FIRST_GRADED = 10;
const GRADES = 16;
const familyNames = Object.keys(families) as StateFamily[];

/** The state of a family in a grade from 1 to 16. */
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

export const states: Table<StateRow> = placed([...single, ...graded], (id) => {
  throw new Error(`There is no state ${id}`);
});
