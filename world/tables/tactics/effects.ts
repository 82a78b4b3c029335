/** Effects that only the tactics battles have: those of grounds, weather, famous gear and suits. */
import { NO_EFFECT } from '../../../src/state/ids';
import { Magic } from '../../../src/state/magic';
import type { SetRow, SpecialEffectRow, Table } from '../../../src/state/rows';
import { skills } from '../battle/skills';
import { each } from '../build';
import { effectRow, specialEffects, type Talent, type TalentName, talentId, talents } from '../heroes/effects';
import { areaId, effectAreaId } from './areas';
import { tacticsSkills } from './skills';

/**
 * An effect in words, the talent whose picture it has, its kind, and values. What a kind does stands in
 * `src/tactics/unit/effects/`, mostly in `plainEffects.ts`.
 */
type Draft = readonly [text: string, sign: TalentName, kind: number, ...values: number[]];

const drafts = {
  村舍: ['每回合恢复两成生命。', '养生', 240, 20],
  营帐: ['每回合恢复两成生命。', '养生', 240, 20],
  饱食: ['每回合恢复四分之一的生命。', '养生', 240, 25],
  歇脚: ['每回合恢复一成半的生命。', '养生', 240, 16],

  天干物燥: ['火计威力提高百分之十五。', '神算', 303, Magic.FIRE, 15],
  雨落江涨: ['水计威力提高百分之十五。', '神算', 303, Magic.WATER, 15],
  洪水滔天: ['水计威力提高百分之三十。', '神算', 303, Magic.WATER, 30],
  朔风卷雪: ['风计威力提高百分之十五。', '神算', 303, Magic.WIND, 15],
  天地失色: ['所有策略威力提高百分之十。', '鬼谋', 303, Magic.ANY, 10],

  偃月: ['攻击与策略的伤害提高百分之十五。', '武勇', 411, 15],
  透甲: ['攻击贯穿身后之敌。', '破阵', 119, effectAreaId('直线二格') - 1],
  七进七出: ['不为敌军所阻，可从敌侧穿行。', '神行', 271],
  双锋: ['会心一击的伤害提高百分之四十。', '会心', 111, 40],
  无双: ['攻击不会遭到反击。', '武勇', 102],
  断金: ['交手时无视敌人两成攻防。', '破阵', 401, 20],
  猛虎: ['击杀敌人后可再攻一次。', '连斩', 108, 1],
  羽扇: ['施放策略只耗七成法力。', '深谋', 135, 70],
  落日: ['射程更远。', '会心', 118, areaId('强弓')],
  饮月: ['将一成半的伤害化为己身生命。', '饮血', 112, 15],
  千里: ['移动力提高二。', '神行', 216, 2],
  跃涧: ['在任何可行之地，每格只费一步。', '神行', 272],
  无影: ['闪避提高百分之十二。', '神行', 500, 12],
  兵书: ['所有策略威力提高百分之十五。', '神算', 303, Magic.ANY, 15],
  天书: ['每回合恢复十点法力。', '深谋', 361, 10],
  天命: ['每回合恢复百分之八的生命。', '仁心', 240, 8],

  大刀: ['一刀抡开，身边八格都够得着。', '武勇', 118, areaId('骑')],

  四象: ['四象之器，同佩则彼此呼应。', '统御', 217],
  两仪: ['移动力提高一。', '神行', 216, 1],
  四灵: ['攻击与策略的伤害提高百分之十。', '武勇', 411, 10],
  归元: ['每回合恢复一成生命。', '养生', 240, 10],

  争锋: ['己方回合中，攻击提高百分之十。', '武勇', 419, 666, 10, 0],
  固守: ['敌方回合中，防御提高百分之十二。', '铁骨', 419, 666, 0, 12],
  运筹: ['己方回合中，精神提高百分之十。', '神算', 420, 667, 10, 0],
  沉着: ['敌方回合中，防御提高百分之八。', '静心', 420, 667, 0, 8],
  乘势: ['己方回合中，士气提高百分之二十。', '洪福', 421, 668, 0, 20],
} satisfies Record<string, Draft>;

export type TacticsEffect = keyof typeof drafts;

const names = Object.keys(drafts) as TacticsEffect[];
const first = specialEffects.length;

/** Id of an effect. Without a name, it is the id of "no effect". */
export const tacticsEffect = (name?: TacticsEffect) => NO_EFFECT + (name ? first + names.indexOf(name) : 0);

/** Type of an effect that lends its hero a skill. */
const LENDS_SKILL = 306;
const talentsByName: Readonly<Record<string, Talent>> = talents;
const skillsInWars = tacticsSkills(skills);
/** The effects of heroes, with words and traits that are true here. */
const ofHeroes = each(specialEffects, (row) => {
  const skill = row.type === LENDS_SKILL ? skillsInWars[Number(row.Special_effect)] : undefined;
  const talent = talentsByName[row.sename];
  const words = skill?.description ?? talent?.inWars ?? row.Info;
  return { ...row, Info: words, Info1: words, traits: [...(talent?.traitsInWars ?? row.traits)] };
});

export const tacticsEffects: Table<SpecialEffectRow> = [
  ...ofHeroes,
  ...names.map((sename, index) => {
    const [Info, sign, type, ...values]: Draft = drafts[sename];
    return effectRow(first + index, {
      sename,
      Info,
      img: talentId(sign) - NO_EFFECT,
      type,
      Special_effect: values.join('&'),
    });
  }),
];

/** Effects of the weather, in its order from sun to eclipse. */
export const skyEffects: readonly (TacticsEffect | undefined)[] = [
  '天干物燥',
  undefined,
  '雨落江涨',
  '洪水滔天',
  '朔风卷雪',
  '天地失色',
];

/**
 * Effects that heroes learn with a grade in place of these talents. Wars take the values of the player's heroes from
 * their page, which counts no learnt talent.
 */
export const learntEffects: Partial<Record<TalentName, TacticsEffect>> = {
  武勇: '争锋',
  铁骨: '固守',
  神算: '运筹',
  静心: '沉着',
  洪福: '乘势',
};

/** Effects of famous gear, besides its statistics. */
export const famousGoods: Readonly<Record<string, TacticsEffect>> = {
  青龙偃月刀: '偃月',
  丈八蛇矛: '透甲',
  龙胆亮银枪: '七进七出',
  雌雄双股剑: '双锋',
  方天画戟: '无双',
  倚天剑: '断金',
  古锭刀: '猛虎',
  鹤羽扇: '羽扇',
  落日神弓: '落日',
  月华剑: '饮月',
  赤兔: '千里',
  的卢: '跃涧',
  绝影: '无影',
  孟德新书: '兵书',
  太平要术: '天书',
  传国玉玺: '天命',
};

/** Effects of the suit of the four spirits, by the number of pieces worn, and the words for it. */
export const sets: SetRow[] = (
  [
    [2, '两仪'],
    [4, '四灵'],
    [6, '归元'],
  ] as const
).map(([seid_num, brings]) => ({
  seid: tacticsEffect('四象'),
  seid_num,
  effect_seid: String(tacticsEffect(brings)),
}));
export const setWords =
  '四象之灵所化，同佩则彼此呼应：二件移动力提高一，四件攻击与策略的伤害提高10%，六件每回合恢复一成生命。';
