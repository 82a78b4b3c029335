/** The season pass and the two magic weapons. */
import type {
  GrailBreakRow,
  GrailCostRow,
  GrailEffectRow,
  GrailPointRow,
  GrailRow,
  PassCostRow,
  PassRow,
  Table,
} from '../../../src/state/rows';
import { goods, itemCounts, numbered, series, table } from '../build';
import { type TalentName, talentId } from '../heroes/effects';
import { itemIds } from '../items/ids';

const PASS_LEVELS = 50;
const FREE = [itemIds.strengthenStone, itemIds.expFruit, itemIds.sweepOrder, itemIds.bronzeOrder, itemIds.challenge];
const PAID = [itemIds.silverOrder, itemIds.recastToken, itemIds.gradeScroll, itemIds.dragonCoin, itemIds.suitStone];

export const passLevels: Table<PassRow> = numbered(
  series(PASS_LEVELS, (level) => ({
    level,
    exp: 100 + level * 20,
    basetask: { items: goods([FREE[level % FREE.length]!, 2 + Math.floor(level / 5)]) },
    advtask: {
      items: goods([PAID[level % PAID.length]!, 1 + Math.floor(level / 10)], [itemIds.coins, 2000 * level]),
      yuanbao: level % 5 ? 0 : 50,
    },
  })),
);

export const passCosts: Table<PassCostRow> = table([
  { id: 1, money: 68, items: goods([itemIds.gradeScroll, 5]) },
  { id: 2, money: 98, items: goods([itemIds.gradeScroll, 10], [itemIds.suitStone, 5]) },
  { id: 3, yuanbaoget: 1, getexp: 1 },
]);

/** What the skills of the magic weapons raise; the last two list special effects. */
const GRAIL_EFFECTS = [
  '生命成长',
  '法力成长',
  '物攻成长',
  '物防成长',
  '法攻成长',
  '法防成长',
  '敏捷成长',
  '幸运成长',
  '物攻',
  '物防',
  '法攻',
  '法防',
  '敏捷',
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

type Skill = readonly [name: string, text: string, effect: number | TalentName, each: number];

const grails: Record<1 | 2, readonly Skill[]> = {
  1: [
    ['剑魄', '剑有魂魄，物攻随之而长。', 3, 0.4],
    ['剑骨', '剑骨铮铮，物防随之而长。', 4, 0.4],
    ['剑势', '先声夺人，物攻提高。', 9, 12],
    ['剑步', '人剑合一，敏捷提高。', 13, 8],
    ['剑血', '以血养剑，生命随之而长。', 1, 6],
    ['剑鸣', '剑鸣九霄，普通攻击更为凌厉。', '破阵', 0],
    ['剑心', '剑心通明，技能更易致命。', '会心', 0],
    ['天魔一剑', '天魔出世，一剑化二。', '连斩', 0],
  ],
  2: [
    ['环光', '环光流转，法攻随之而长。', 5, 0.4],
    ['环守', '环守周身，法防随之而长。', 6, 0.4],
    ['环势', '法力激荡，法攻提高。', 11, 12],
    ['环运', '时来运转，幸运提高。', 14, 8],
    ['环息', '吐纳绵长，法力随之而长。', 2, 3],
    ['环盾', '环作护盾，所受物理伤害减少。', '坚忍', 0],
    ['环镜', '环作明镜，所受法术伤害减少。', '护心', 0],
    ['天魔无极', '生生不息，每回合恢复生命。', '养生', 0],
  ],
};

const SKILL_LEVELS = 10;
const STAGES = 2;
const RING = { x: 480, y: 420, radius: 300 };

const skillsOf = (grailtype: 1 | 2, first: number): GrailRow[] =>
  grails[grailtype].map(([name, explan, effect, each], index) => {
    const angle = (index / grails[grailtype].length) * 2 * Math.PI - Math.PI / 2;
    const special = typeof effect === 'string';
    return {
      id: first + index,
      grailtype,
      name,
      colorface: `grail_${first + index}`,
      pos: {
        x: Math.round(RING.x + Math.cos(angle) * RING.radius),
        y: Math.round(RING.y + Math.sin(angle) * RING.radius),
      },
      stage: series(STAGES, (stageid) => ({ stageid, levelmax: SKILL_LEVELS, explan })),
      leveleffect: series(STAGES, (stageid) => ({
        stageid,
        effectid: special ? SKILL_EFFECT : effect,
        effectnumber: series(SKILL_LEVELS, (level) =>
          // The effect of a skill appears at its highest level.
          special
            ? stageid === 1 && level === SKILL_LEVELS
              ? talentId(effect)
              : 0
            : Math.round(each * ((stageid - 1) * SKILL_LEVELS + level) * 10) / 10,
        ).join('&'),
      })),
      ...(index > 4 ? { unlock: { grailid: [first + index - 5, first + index - 4] } } : {}),
    };
  });

export const grailSkills: Table<GrailRow> = table([...skillsOf(1, 1), ...skillsOf(2, grails[1].length + 1)]);

const ALL_LEVELS = grails[1].length * STAGES * SKILL_LEVELS + 1;

export const grailCosts: Table<GrailCostRow> = numbered(
  series(ALL_LEVELS, (level) => ({ level, levelupcost: 50 + level * 10 })),
);

const FIGHTING = [9, 10, 11, 12, 13, 14];

export const grailBreaks: Table<GrailBreakRow> = numbered(
  series(8, (level) => ({
    level,
    breakthroughcost: itemCounts([itemIds.grailCore, level * 2]),
    goldcost: level * 20_000,
    breakthrougheffect: FIGHTING.map((effectid) => ({ effectid, effectnumber: level * 10 })),
  })),
);

export const grailPoints: Table<GrailPointRow> = numbered(
  ([1, 2] as const).map((grailtype) => ({
    grailtype,
    itemcost: { ...itemCounts([itemIds.grailShard, 1], [itemIds.expFruit, 5]), getgrailpoint: [20, 10] },
  })),
);
