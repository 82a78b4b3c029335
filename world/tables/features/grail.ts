/** The two magic weapons, with their skills and costs. */
import { GRAIL_SCENE } from '../../../src/plans/grail';
import type {
  GrailBreakRow,
  GrailCostRow,
  GrailEffectRow,
  GrailPointRow,
  GrailRow,
  Table,
} from '../../../src/state/rows';
import { itemCounts, numbered, series, table } from '../build';
import { type TalentName, talentId } from '../heroes/effects';
import { itemIds } from '../items/ids';

/** Names of the things that skills raise. The last two are special effects. */
const GRAIL_EFFECTS = [
  '生命成长',
  '法力成长',
  '物攻成长',
  '物防成长',
  '法攻成长',
  '法防成长',
  '速度成长',
  '幸运成长',
  '物攻',
  '物防',
  '法攻',
  '法防',
  '速度',
  '幸运',
  '基础物攻',
  '基础物防',
  '基础法攻',
  '基础法防',
  '基础敏捷',
  '基础幸运',
  '神器技能',
  '神器奥义',
];
const SKILL_EFFECT = 21;

export const grailEffects: Table<GrailEffectRow> = numbered(GRAIL_EFFECTS.map((name) => ({ name })));

/** Gains of each level in the first stage. The second stage gives twice as much. */
type Gains = readonly (readonly [effect: number, each: number])[];
type Skill = readonly [name: string, text: string, gains: Gains, talent?: TalentName];

const grails: Record<1 | 2, readonly Skill[]> = {
  1: [
    ['剑魄', '剑有魂魄，物攻随之而长。', [[3, 0.1]]],
    ['剑骨', '剑骨铮铮，物防随之而长。', [[4, 0.1]]],
    ['剑势', '先声夺人，物攻提高。', [[9, 2]]],
    ['剑步', '人剑合一，速度提高。', [[13, 1.5]]],
    ['剑血', '以血养剑，生命随之而长。', [[1, 0.5]]],
    [
      '剑鸣',
      '剑鸣九霄，普通攻击更为凌厉。',
      [
        [1, 0.1],
        [9, 0.5],
        [13, 0.3],
      ],
      '破阵',
    ],
    [
      '剑心',
      '剑心通明，出手更易致命。',
      [
        [1, 0.1],
        [9, 0.5],
        [14, 0.5],
      ],
      '会心',
    ],
    [
      '天魔一剑',
      '天魔出世，一剑化二。',
      [
        [3, 0.1],
        [4, 0.1],
        [9, 1],
        [10, 1],
      ],
      '连斩',
    ],
  ],
  2: [
    ['环光', '环光流转，法攻随之而长。', [[5, 0.1]]],
    ['环守', '环守周身，法防随之而长。', [[6, 0.1]]],
    ['环势', '法力激荡，法攻提高。', [[11, 2]]],
    ['环运', '时来运转，幸运提高。', [[14, 1.5]]],
    ['环息', '吐纳绵长，法力随之而长。', [[2, 0.2]]],
    [
      '环盾',
      '环作护盾，所受物理伤害减少。',
      [
        [1, 0.1],
        [10, 0.5],
        [12, 0.5],
      ],
      '坚忍',
    ],
    [
      '环镜',
      '环作明镜，所受法术伤害减少。',
      [
        [1, 0.1],
        [12, 0.5],
        [14, 0.5],
      ],
      '护心',
    ],
    [
      '天魔无极',
      '生生不息，每回合恢复生命。',
      [
        [5, 0.1],
        [6, 0.1],
        [11, 1],
        [12, 1],
      ],
      '养生',
    ],
  ],
};

const SKILL_LEVELS = 10;
const STAGES = 2;

const values = (at: (level: number) => number) => series(SKILL_LEVELS, at).join('&');

const skillsOf = (grailtype: 1 | 2, first: number): GrailRow[] =>
  grails[grailtype].map(([name, explan, gains, talent], index) => {
    const angle = (index / grails[grailtype].length) * 2 * Math.PI - Math.PI / 2;
    return {
      id: first + index,
      grailtype,
      name,
      colorface: `grail_${first + index}`,
      pos: {
        x: Math.round(GRAIL_SCENE.x + Math.cos(angle) * GRAIL_SCENE.radius),
        y: Math.round(GRAIL_SCENE.y + Math.sin(angle) * GRAIL_SCENE.radius),
      },
      stage: series(STAGES, (stageid) => ({ stageid, levelmax: SKILL_LEVELS, explan })),
      leveleffect: series(STAGES, (stageid) => [
        ...gains.map(([effectid, each]) => ({
          stageid,
          effectid,
          effectnumber: values(() => Math.round(each * stageid * 10) / 10),
        })),
        // The talent comes with the last level of the first stage.
        ...(talent && stageid === 1
          ? [
              {
                stageid,
                effectid: SKILL_EFFECT,
                effectnumber: values((level) => (level === SKILL_LEVELS ? talentId(talent) : 0)),
              },
            ]
          : []),
      ]).flat(),
      ...(index > 4 ? { unlock: { grailid: [first + index - 5, first + index - 4] } } : {}),
    };
  });

export const grailSkills: Table<GrailRow> = table([...skillsOf(1, 1), ...skillsOf(2, grails[1].length + 1)]);

const ALL_LEVELS = grails[1].length * STAGES * SKILL_LEVELS;

export const grailCosts: Table<GrailCostRow> = numbered(
  series(ALL_LEVELS, (level) => ({ level, levelupcost: 20 + level * 4 })),
);

const FIGHTING = [9, 10, 11, 12, 13, 14];

export const grailBreaks: Table<GrailBreakRow> = numbered(
  series(8, (level) => ({
    level,
    breakthroughcost: itemCounts([itemIds.grailCore, level * 2]),
    goldcost: level * 20_000,
    breakthrougheffect: FIGHTING.map((effectid) => ({ effectid, effectnumber: level })),
  })),
);

export const grailPoints: Table<GrailPointRow> = numbered(
  ([1, 2] as const).map((grailtype) => ({
    grailtype,
    itemcost: { ...itemCounts([itemIds.grailShard, 1], [itemIds.expFruit, 5]), getgrailpoint: [20, 10] },
  })),
);
