/** Skills in wars: their strength, looks, sounds and descriptions. */
import { NO_EFFECT } from '../../../src/state/ids';
import type { SkillRow, Table } from '../../../src/state/rows';
import { type AnimationName, animationName } from '../battle/animations';
import { type SkillDraft, TACTICS_EFFECTS } from '../battle/SkillDraft';
import { areaId, type EffectAreaName, effectAreaId } from './areas';

/**
 * Percent of damage for each point of power. Skills strike by spirit, of which warriors
 * have little. With these numbers, a warrior's skill hits a single enemy half as hard
 * again as a plain blow, and each of several enemies a little less hard than one.
 */
const FORCE: Readonly<Record<EffectAreaName, readonly [weapons: number, tricks: number]>> = {
  单体: [88, 44],
  直线二格: [68, 40],
  十字: [60, 38],
  九宫: [54, 36],
};

export const forceOf = ({ power = 0, trick, heals, reach = '单体' }: SkillDraft): number =>
  heals ? 0 : Math.round(power * FORCE[reach][trick ? 1 : 0]);

// ---------------------------------------------------------------- words

const PLACES: Readonly<Record<EffectAreaName, string>> = {
  单体: '一个目标',
  直线二格: '身前一线两格',
  十字: '十字五格',
  九宫: '九宫格',
};

/** What cures end. Lowered abilities are not among it. */
export const CURABLE = '混乱、中毒、麻痹、禁咒与昏迷';

/** Names of the effects in descriptions. Abilities change by three tenths, for at least three rounds. */
const WORDS: Readonly<Record<keyof typeof TACTICS_EFFECTS, string>> = {
  伤害: '',
  士气下降: '士气下降三成',
  攻击下降: '攻击下降三成',
  防御下降: '防御下降三成',
  混乱: '混乱',
  中毒: '中毒',
  麻痹: '麻痹',
  封技: '不能施策',
  治疗状态: `解除${CURABLE}`,
  疾行: '移动力提高',
  鼓舞: '攻击提高三成',
  坚壁: '防御提高三成',
  昏迷: '昏迷',
  明智: '防御提高三成',
  虚弱: '攻防、爆发、士气降三成',
  移动下降: '移动力下降',
  治疗: '恢复生命',
};
const effects = Object.keys(TACTICS_EFFECTS) as (keyof typeof TACTICS_EFFECTS)[];
const wordsOf = (kind: number) => WORDS[effects.find((name) => TACTICS_EFFECTS[name] === kind) ?? '伤害'];

/** The number of an effect in `TACTICS_EFFECTS`. */
const effectNumber = (seid: SkillRow['seid']) => Number(seid) - NO_EFFECT;

const places = Object.keys(PLACES) as EffectAreaName[];

/** Describes a skill: its image, its target, its strength and its effects. */
function told({ note, atkid, mpid, hurt_num, seid, ex_seid, seid_mark_num: chance, object }: SkillRow): string {
  const area = places.find((name) => effectAreaId(name) === mpid) ?? '单体';
  const place = atkid === areaId('自身') && area === '单体' ? '自己' : PLACES[area];
  const kinds = [effectNumber(seid), ...String(ex_seid).split('&').filter(Boolean).map(Number)];
  const brought = kinds.map(wordsOf).filter(Boolean).join('、');
  const harm = hurt_num ? `威力${hurt_num}` : '';
  const odds = chance < 100 && !object ? `${chance}%机会，` : '';
  const [image] = note.match(/^[^。！]*[。！]?/)!;
  return `${image}${place}：${odds}${[harm, brought].filter(Boolean).join('，')}。`;
}

/**
 * Chance of each change that a skill brings. Weakness lowers four abilities one after another, and the skill fails with
 * the first of them that holds out.
 */
const chanceOfEach = ({ seid, seid_mark_num: chance }: SkillRow): number =>
  effectNumber(seid) === TACTICS_EFFECTS.虚弱 ? Math.round(100 * (chance / 100) ** (1 / 4)) : chance;

// ---------------------------------------------------------------- looks and sounds

/** Numbers of the sounds, by the skill's look. */
const SOUNDS: Partial<Record<AnimationName, number>> = {
  slash: 7,
  thrust: 7,
  cleave: 36,
  sweep: 36,
  arrow: 37,
  arrows: 37,
  charge: 24,
  fist: 35,
  rally: 5,
  fire: 100,
  blaze: 101,
  water: 102,
  flood: 103,
  wind: 104,
  storm: 105,
  rocks: 106,
  phoenix: 112,
  dragon: 113,
  shout: 114,
  shield: 115,
  confuse: 120,
  seal: 129,
  heal: 125,
  healAll: 126,
  cure: 127,
  raise: 128,
};
const ANY_SKILL = 39;
/** Lowest cost of a skill. Heroes have little mana here, so a skill can't be used in every turn. */
const LEAST_COST = 8;

export const tacticsSkills = (skills: Table<SkillRow>): Table<SkillRow> =>
  skills.map((plain) => {
    // The plain attack, the guard and the pursuit cost nothing, and stay as they are.
    if (!plain?.mpCost) return plain;
    const look = animationName(plain.animationId);
    return {
      ...plain,
      mpCost: Math.max(LEAST_COST, plain.mpCost),
      seid_mark_num: chanceOfEach(plain),
      effect: look,
      mp3: SOUNDS[look] ?? ANY_SKILL,
      description: told(plain),
    };
  }) as Table<SkillRow>;
