/**
 * Special effects of heroes: talents that several heroes share, the skills of famous
 * heroes, and bonds, which work while certain heroes stand in one line-up.
 */
import { NO_EFFECT } from '../../../src/state/ids';
import type { SpecialEffectRow, Table, Trait } from '../../../src/state/rows';
import { ownSkills, skills } from '../battle/skills';
import { ATK, about, BURST, DEF, FORTUNE, HP, INTS, INTSDEF, trait } from '../battle/traits';
import { chineseNumber, table } from '../build';
import { heroId } from './roster';

/** A trait that raises a statistic by a share. */
const rate = (statistic: number, value: number) => trait(about.statistic(statistic), value);

export interface Talent {
  text: string;
  traits: readonly Trait[];
  /** The same talent in the tactics battles: kind of effect and its values, as in `tables/tactics/effects.ts`. */
  tactics: readonly [kind: number, ...values: number[]];
  /** What it does there, if that is something else. */
  inWars?: string;
  /** Traits there, if the others don't do that. Wars take the values of the player's heroes from their page. */
  traitsInWars?: readonly Trait[];
}

export const talents = {
  武勇: { text: '物攻提高百分之十。', traits: [rate(ATK, 0.1)], tactics: [201, 10], inWars: '攻击提高百分之十。' },
  铁骨: { text: '物防提高百分之十二。', traits: [rate(DEF, 0.12)], tactics: [203, 12], inWars: '防御提高百分之十二。' },
  神算: { text: '法攻提高百分之十。', traits: [rate(INTS, 0.1)], tactics: [202, 10], inWars: '精神提高百分之十。' },
  静心: {
    text: '法防提高百分之十二。',
    traits: [rate(INTSDEF, 0.12)],
    tactics: [203, 8],
    inWars: '防御提高百分之八。',
    traitsInWars: [rate(DEF, 0.08)],
  },
  神行: { text: '速度提高百分之十二。', traits: [rate(BURST, 0.12)], tactics: [216, 1], inWars: '移动力提高一。' },
  洪福: {
    text: '幸运提高百分之二十。',
    traits: [rate(FORTUNE, 0.2)],
    tactics: [205, 20],
    inWars: '士气提高百分之二十。',
  },
  连斩: {
    text: '攻击有一成半的机会造成双倍伤害。',
    traits: [trait(about.doubleDamage, 0.15)],
    tactics: [372, 15],
    inWars: '攻击与策略有一成半的机会造成双倍伤害。',
  },
  反击: {
    text: '受到物理攻击时，有两成机会反击。',
    traits: [trait(about.counterattack, 0.2)],
    tactics: [110, 20],
    inWars: '反击的伤害提高百分之二十。',
  },
  饮血: {
    text: '以战养战，普通攻击的一成伤害化为己身生命。',
    traits: [trait(about.healthFromAttacks, 0.1)],
    tactics: [112, 10],
  },
  会心: {
    text: '致命几率提高一成半。',
    traits: [trait(about.criticalHit, 0.15)],
    tactics: [111, 15],
    inWars: '会心一击的伤害提高百分之十五。',
  },
  龙胆: {
    text: '生命越低，物攻越高，至多提高三成；每场可死里逃生一次。',
    traits: [trait(about.attackOfWounded, 0.3), trait(about.secondLife, 0.3)],
    tactics: [310, 951, 60],
    inWars: '生命越低，攻击越高，至多提高六成。',
  },
  坚忍: {
    text: '所受物理伤害减少一成半。',
    traits: [trait(about.physicalDamageTaken, -0.15)],
    tactics: [221, 15],
    inWars: '闪避提高百分之十五。',
  },
  护心: {
    text: '所受法术伤害减少一成半。',
    traits: [trait(about.magicDamageTaken, -0.15)],
    tactics: [42, 15],
    inWars: '所受策略伤害减少百分之十五。',
  },
  养生: { text: '每回合恢复百分之五的生命。', traits: [trait(about.healthByRound, 0.05)], tactics: [240, 5] },
  深谋: {
    text: '每回合法攻提高百分之三。',
    traits: [trait(about.statisticByRound(INTS), 0.03)],
    tactics: [361, 8],
    inWars: '每回合恢复八点法力。',
  },
  哀兵: {
    text: '每有一名同伴阵亡，物攻提高百分之八。',
    traits: [trait(about.statisticByLoss(ATK), 0.08)],
    tactics: [383, 5, 8],
    inWars: '每受一次攻击，反攻时伤害提高百分之八，至多四成。',
  },
  破阵: {
    text: '普通攻击的伤害提高百分之十二。',
    traits: [trait(about.attackDamage, 0.12)],
    tactics: [411, 12],
    inWars: '攻击与策略的伤害提高百分之十二。',
  },
  统御: {
    text: '全军物攻与物防提高百分之四。',
    traits: [trait(about.statisticOfAll(ATK), 0.04), trait(about.statisticOfAll(DEF), 0.04)],
    tactics: [206, 10],
    inWars: '生命提高百分之十。',
    traitsInWars: [rate(HP, 0.1)],
  },
  鬼谋: {
    text: '攻击与技能必定命中。',
    traits: [trait(about.anyNeverMiss, 1)],
    tactics: [362, 1],
    inWars: '技能必定命中。',
  },
  仁心: {
    text: '全军生命提高百分之五。',
    traits: [trait(about.statisticOfAll(HP), 0.05)],
    tactics: [506, 20],
    inWars: '治疗效果提高百分之二十。',
  },
} satisfies Record<string, Talent>;

export type TalentName = keyof typeof talents;

interface Bond {
  heroes: readonly string[];
  text: string;
  traits: readonly Trait[];
  /** Whether any two of the heroes are enough. */
  any?: boolean;
  /** Price for opening the bond. Without one, it is free. */
  price?: number;
  /** Opponents against whom the effect works. Such a bond needs no friends. */
  rivals?: readonly string[];
}

const both = (value: number) => [rate(ATK, value), rate(DEF, value)];
const wits = (value: number) => [rate(INTS, value), rate(INTSDEF, value)];

const bonds: Readonly<Record<string, Bond>> = {
  桃园结义: { heroes: ['刘备', '关羽', '张飞'], text: '不求同年同月同日生，但愿同年同月同日死。', traits: both(0.15) },
  月照桃园: {
    heroes: ['明月', '刘备', '关羽', '张飞'],
    text: '桃园花下添一席，同饮明月夜。',
    traits: both(0.06),
    any: true,
  },
  三顾茅庐: { heroes: ['刘备', '诸葛亮'], text: '三顾频烦天下计。', traits: wits(0.12) },
  五虎上将: {
    heroes: ['关羽', '张飞', '赵云', '马超', '黄忠'],
    text: '蜀中五虎，威震天下。',
    traits: [rate(ATK, 0.2)],
    price: 300,
  },
  卧龙凤雏: { heroes: ['诸葛亮', '庞统'], text: '二人得一，可安天下。', traits: wits(0.15) },
  水镜门下: {
    heroes: ['徐庶', '诸葛亮', '庞统'],
    text: '荆襄清谈，共论天下大势。',
    traits: [rate(INTS, 0.08)],
    any: true,
  },
  丞相传人: { heroes: ['诸葛亮', '姜维'], text: '平生所学，尽付伯约。', traits: wits(0.1) },
  关氏父子: { heroes: ['关羽', '关平', '关兴'], text: '将门忠义，一脉相承。', traits: both(0.08), any: true },
  张氏父子: { heroes: ['张飞', '张苞'], text: '蛇矛再现，勇烈如昔。', traits: both(0.1) },
  西凉马氏: {
    heroes: ['马超', '马岱', '马腾', '庞德'],
    text: '西凉铁骑，来去如风。',
    traits: [rate(BURST, 0.1)],
    any: true,
  },
  巧思同心: { heroes: ['诸葛亮', '黄月英'], text: '木牛流马，灯下共成。', traits: [rate(INTS, 0.1)] },
  刮骨疗毒: { heroes: ['关羽', '华佗'], text: '谈笑弈棋，臂血盈盆。', traits: [rate(HP, 0.12)] },
  虎卫双雄: {
    heroes: ['曹操', '许褚', '典韦'],
    text: '左典韦，右许褚，帐中安睡。',
    traits: [rate(DEF, 0.12)],
    any: true,
  },
  五子良将: {
    heroes: ['张辽', '张郃', '徐晃', '于禁', '乐进'],
    text: '时之良将，五子为先。',
    traits: both(0.16),
    price: 300,
  },
  夏侯兄弟: { heroes: ['夏侯惇', '夏侯渊'], text: '一守一攻，曹家股肱。', traits: both(0.1) },
  运筹颍川: { heroes: ['荀彧', '荀攸', '郭嘉'], text: '颍川多奇士。', traits: wits(0.1), any: true },
  文姬归汉: { heroes: ['曹操', '蔡文姬'], text: '千金赎才女，胡笳动汉关。', traits: [rate(INTS, 0.1)] },
  洛水之恋: { heroes: ['曹丕', '甄姬'], text: '塘上行，不敢负初心。', traits: wits(0.1) },
  总角之好: { heroes: ['孙策', '周瑜'], text: '升堂拜母，有无通共。', traits: [rate(ATK, 0.12), rate(INTS, 0.12)] },
  江东二乔: { heroes: ['大乔', '小乔'], text: '东风不与周郎便，铜雀春深锁二乔。', traits: [rate(INTS, 0.12)] },
  琴瑟和鸣: { heroes: ['周瑜', '小乔'], text: '曲有误，周郎顾。', traits: wits(0.1) },
  霸王红颜: { heroes: ['孙策', '大乔'], text: '江东霜色，只为君明。', traits: [rate(ATK, 0.1), rate(HP, 0.1)] },
  江表虎臣: {
    heroes: ['程普', '黄盖', '韩当', '周泰'],
    text: '历仕三世，江表虎臣。',
    traits: [rate(DEF, 0.1)],
    any: true,
  },
  吴下都督: { heroes: ['周瑜', '鲁肃', '吕蒙', '陆逊'], text: '四代都督，保全江东。', traits: wits(0.18), price: 300 },
  孙氏兄妹: {
    heroes: ['孙策', '孙权', '孙尚香'],
    text: '虎父无犬子，更有弓腰姬。',
    traits: [rate(ATK, 0.08)],
    any: true,
  },
  联姻之好: { heroes: ['刘备', '孙尚香'], text: '甘露寺里结良缘。', traits: [rate(FORTUNE, 0.2)] },
  人中龙凤: { heroes: ['吕布', '貂蝉'], text: '凤仪亭下，英雄难过美人关。', traits: [rate(ATK, 0.15)] },
  飞将旧部: { heroes: ['吕布', '张辽', '高顺', '陈宫'], text: '并州狼骑，陷阵先登。', traits: both(0.08), any: true },
  黄天当立: { heroes: ['张角', '张宝', '张梁'], text: '岁在甲子，天下大吉。', traits: wits(0.12) },
  河北双雄: { heroes: ['颜良', '文丑'], text: '河北四庭柱，颜良与文丑。', traits: both(0.12) },
  仙踪: { heroes: ['左慈', '于吉', '华佗'], text: '方外之人，悲悯苍生。', traits: wits(0.1), any: true },
  南中夫妇: { heroes: ['孟获', '祝融'], text: '飞刀长标，共守南中。', traits: both(0.12) },
  割须之恨: { heroes: ['马超'], rivals: ['许褚', '曹操'], text: '潼关血战，不共戴天。', traits: [rate(ATK, 0.15)] },
  一生之敌: { heroes: ['司马懿'], rivals: ['诸葛亮'], text: '食少事烦，其能久乎？', traits: [rate(INTSDEF, 0.2)] },
};

export const effectRow = (
  index: number,
  fields: Partial<SpecialEffectRow> & { sename: string; Info: string },
): SpecialEffectRow => ({
  seid: NO_EFFECT + index,
  Info1: fields.Info,
  note: '',
  realize: 1,
  img: index,
  fetterType: 0,
  number: 0,
  effectType: 0,
  weishu: 0,
  traits: [],
  type: 0,
  Special_effect: '',
  ...fields,
});

const talentRows = Object.entries<Talent>(talents).map(
  ([
    sename,
    {
      text,
      traits,
      tactics: [type, ...values],
    },
  ]) => ({
    sename,
    Info: text,
    traits: [...traits],
    type,
    Special_effect: values.join('&'),
  }),
);

const skillRows = [...ownSkills].map(([, skill]) => ({
  sename: skills[skill]!.name,
  Info: skills[skill]!.description,
  traits: [trait(about.skill(skill), 1)],
  // Number of the effect by which the tactics battles add a skill.
  type: 306,
  Special_effect: String(skill),
}));

/** Traits of a bond for which any two heroes are enough. Each hero gets his own, which names all others. */
const anyOther = (heroes: readonly string[], traits: readonly Trait[]) =>
  heroes.flatMap((hero) => {
    const others = heroes.filter((other) => other !== hero).map(heroId);
    return traits.map((own) => ({ ...own, user: heroId(hero), friend: others.join('|') }));
  });

const STATISTICS = ['生命', '法力', '物攻', '物防', '法攻', '法防', '速度', '幸运'];
/** Describes what a bond raises. */
const told = (traits: readonly Trait[]) =>
  `${traits.map(({ dataId }) => STATISTICS[dataId]).join('、')}提高百分之${chineseNumber(Math.round(Number(traits[0]!.value) * 100))}。`;

const bondRows = Object.entries(bonds).map(([sename, { heroes, text, traits, any, price = 0, rivals }]) => {
  const together = { friend: heroes.map(heroId).join('&') };
  const against = { enemy: (rivals ?? []).map(heroId).join('|') };
  return {
    sename,
    Info: `${text}${rivals ? `对阵${rivals.join('或')}时，` : ''}${told(traits)}`,
    // The only words beside the button, so they have to say what the bond needs. The faces of its heroes are shown above
    // them. A bond against rivals works without a button.
    note: rivals
      ? ''
      : `${price ? `花费${price}元宝，` : ''}${any ? '任意两' : chineseNumber(heroes.length)}人同时上阵`,
    fetterType: price ? (3 as const) : (1 as const),
    number: price,
    traits: any ? anyOther(heroes, traits) : traits.map((own) => ({ ...own, ...(rivals ? against : together) })),
  };
});

/** Players' data know bonds by their numbers: talents and skills beyond these stand behind the bonds. */
const BEFORE_BONDS = 54;
const others = [...talentRows, ...skillRows];
const rows = [...others.slice(0, BEFORE_BONDS), ...bondRows, ...others.slice(BEFORE_BONDS)];

export const specialEffects: Table<SpecialEffectRow> = table(rows.map((fields, index) => effectRow(index + 1, fields)));

const effectId = (name: string) => NO_EFFECT + rows.findIndex(({ sename }) => sename === name) + 1;

export const talentId = (name: TalentName) => effectId(name);

/** Effects of a hero: his own skill, and the bonds to which he belongs. */
export function heroEffects(hero: string): number[] {
  const skill = ownSkills.get(hero);
  const belongs = Object.keys(bonds).filter((name) => bonds[name]!.heroes.includes(hero));
  return [...(skill ? [effectId(skills[skill]!.name)] : []), ...belongs.map(effectId)];
}
