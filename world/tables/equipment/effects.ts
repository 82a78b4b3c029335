/** Effects of equipment. Fixed ones belong to a piece; random ones are drawn from pools, and can be drawn again. */
import { NO_EFFECT } from '../../../src/state/ids';
import type { EffectRow, Table, Trait } from '../../../src/state/rows';
import { ATK, about, BURST, FORTUNE, HP, INTS, trait } from '../battle/traits';
import { table } from '../build';
import { heroId } from '../heroes/roster';

/** Way in which an effect's value is shown: not at all (0), as a percentage (2), or as a number (3). */
type Shown = 0 | 2 | 3;

type Draft = readonly [name: string, text: string, shown: Shown, traits: readonly Trait[]];

type Subject = Parameters<typeof trait>[0];

const range = (subject: Subject, from: number, to: number): Trait => ({
  ...trait(subject, to),
  valuemin: from,
  valuemax: to,
});

const STATISTICS = ['生命', '法力', '物攻', '物防', '法攻', '法防', '速度', '幸运'];
const rates = (names: readonly string[], from: number, to: number): Draft[] =>
  STATISTICS.map((statistic, index) => [
    names[index]!,
    `${statistic}提高`,
    2,
    [range(about.statistic(index), from, to)],
  ]);

/** Pools from which equipment draws: statistics, fighting, protection. */
const pools: readonly (readonly Draft[])[] = [
  rates(['厚生', '养气', '锋锐', '坚固', '灵慧', '静定', '轻盈', '吉祥'], 0.02, 0.06),
  [
    ['破甲', '普通攻击伤害提高', 2, [range(about.attackDamage, 0.03, 0.1)]],
    ['精技', '攻击与技能伤害提高', 2, [range(about.anyDamage, 0.03, 0.1)]],
    ['会心', '致命几率提高', 2, [range(about.criticalHit, 0.03, 0.08)]],
    ['重击', '普通攻击额外伤害', 3, [range(about.attackPoints, 30, 200)]],
    ['嗜血', '吸取普通攻击伤害的', 2, [range(about.healthFromAttacks, 0.02, 0.06)]],
    ['连击', '攻击伤害翻倍的几率', 2, [range(about.doubleDamage, 0.03, 0.08)]],
  ],
  [
    ['御刃', '所受物理伤害减少', 2, [range(about.physicalDamageTaken, -0.08, -0.03)]],
    ['御法', '所受法术伤害减少', 2, [range(about.magicDamageTaken, -0.08, -0.03)]],
    ['反伤', '反弹普通攻击伤害的', 2, [range(about.returnedDamage, 0.03, 0.1)]],
    ['闪避', '闪避几率提高', 2, [range(about.evasion, 0.02, 0.05)]],
    ['反击', '反击几率提高', 2, [range(about.counterattack, 0.03, 0.1)]],
    ['回生', '每回合恢复生命', 3, [range(about.healthPointsByRound, 20, 120)]],
  ],
];

const row = ([sename, Info, effectType, traits]: Draft, index: number): EffectRow => ({
  seid: NO_EFFECT + index + 1,
  sename,
  Info,
  note: '',
  weishu: effectType === 2 ? 1 : 0,
  effectType,
  traits: [...traits],
});

const pooled = pools.flatMap((drafts, pool) => drafts.map((draft) => ({ draft, randomType: pool + 1 })));

export const randomEffects: Table<EffectRow> = table(
  pooled.map(({ draft, randomType }, index) => ({ ...row(draft, index), randomType })),
);

/** Numbers of the pools. */
export const POOL = { statistics: 1, fighting: 2, protection: 3 } as const;

const own = (hero: string, subject: Subject, value: number): Trait => ({
  ...range(subject, value, value),
  user: heroId(hero),
});

const fixed = {
  青龙: ['青龙', '关羽装备时，物攻提高', 2, [own('关羽', about.statistic(ATK), 0.2)]],
  蛇矛: ['蛇矛', '张飞装备时，物攻提高', 2, [own('张飞', about.statistic(ATK), 0.2)]],
  龙胆: ['龙胆', '赵云装备时，速度提高', 2, [own('赵云', about.statistic(BURST), 0.2)]],
  雌雄: ['雌雄', '刘备装备时，幸运提高', 2, [own('刘备', about.statistic(FORTUNE), 0.3)]],
  画戟: ['画戟', '吕布装备时，物攻提高', 2, [own('吕布', about.statistic(ATK), 0.25)]],
  倚天: ['倚天', '曹操装备时，物攻提高', 2, [own('曹操', about.statistic(ATK), 0.2)]],
  古锭: ['古锭', '孙坚装备时，物攻提高', 2, [own('孙坚', about.statistic(ATK), 0.2)]],
  鹤羽: ['鹤羽', '诸葛亮装备时，法攻提高', 2, [own('诸葛亮', about.statistic(INTS), 0.2)]],
  落日: ['落日', '黄忠装备时，致命几率提高', 2, [own('黄忠', about.criticalHit, 0.2)]],
  月华: ['月华', '明月装备时，物攻提高', 2, [own('明月', about.statistic(ATK), 0.2)]],
  赤兔: ['赤兔', '速度提高', 2, [range(about.statistic(BURST), 0.15, 0.15)]],
  的卢: ['的卢', '首次倒下时恢复生命', 2, [range(about.secondLife, 0.25, 0.25)]],
  绝影: ['绝影', '闪避几率提高', 2, [range(about.evasion, 0.08, 0.08)]],
  兵法: ['兵法', '攻击与技能伤害提高', 2, [range(about.anyDamage, 0.12, 0.12)]],
  太平: ['太平', '每回合恢复法力', 3, [range(about.manaPointsByRound, 60, 60)]],
  玉玺: ['玉玺', '全军物攻提高', 2, [range(about.statisticOfAll(ATK), 0.05, 0.05)]],
  二件: [
    '四象·二件',
    '物攻与法攻提高',
    2,
    [range(about.statistic(ATK), 0.06, 0.06), range(about.statistic(INTS), 0.06, 0.06)],
  ],
  四件: ['四象·四件', '生命提高', 2, [range(about.statistic(HP), 0.12, 0.12)]],
  六件: [
    '四象·六件',
    '全军物攻与法攻提高',
    2,
    [range(about.statisticOfAll(ATK), 0.08, 0.08), range(about.statisticOfAll(INTS), 0.08, 0.08)],
  ],
} satisfies Record<string, Draft>;

export type FixedEffect = keyof typeof fixed;

export const fixedEffects: Table<EffectRow> = table(Object.values<Draft>(fixed).map(row));

export const fixedEffectId = (name: FixedEffect) => NO_EFFECT + Object.keys(fixed).indexOf(name) + 1;
