/** Further tables that only the tactics battles read. */
import type {
  BuffRow,
  ConstRow,
  EffectTypeRow,
  JobClassRow,
  JobItemRow,
  JobPkRow,
  OldBuffRow,
  Table,
  TimeRow,
  WeatherRow,
} from '../../../src/state/rows';
import { series, table } from '../build';
import { classes, classId, heroKinds } from '../heroes/classes';
import type { HeroKind } from '../heroes/people';
import { armorTypes, goodsKindId } from '../kinds';
import { skyEffects, tacticsEffect } from './effects';
import { fitness, walking } from './ground';

const kinds = Object.keys(heroKinds) as HeroKind[];
const STARS = 5;

/** Numbers that the rules read. */
const rules: ConstRow = {
  MAX_FRIEND_ARMY_NUM: 20,
  MAX_ENEMY_ARMY_NUM: 80,
  MAX_SKILL_NUM: 300,
  ENEMY_MAX_LEVEL: 99,
  MAX_GOOD_LEVEL: 9,
  MAX_SPECIAL_GOOD_LEVEL: 16,
  MAX_GOOD_STEP: 3,
  NEW_EQUIPMENT_CLASS: 12,
  NEW_GENERAL_EQUIPMENT_DEFAULT_LEVEL: 4,
  NEW_SPECIAL_EQUIPMENT_DEFAULT_LEVEL: 4,
  NEW_GENERAL_ITEM_UPGRADE_EXPERIENCE: 100,
  NEW_SPECIAL_ITEM_UPGRADE_EXPERIENCE: 150,
  FIRST_TRANSFER_LEVEL_STRICT: 15,
  SECOND_TRANSFER_LEVEL_STRICT: 30,
  THIRD_TRANSFER_LEVEL_STRICT: 0,
  OLD_GOOD_NUM: 104,
  WEAPON_NUM: 0,
  COAT_NUM: 0,
  BUFF_PROPORTION_NUM: 0,
  TYPE_CAN_SUPERPOSITION: 1,
  IS_HALF_BASEABILITY: 1,
  SKILLS_SUPPORT_PNG: 1,
  HIT_AREA_SUPPORT_PNG: 1,
};

/** Names of the rules' switches. All of them are off here. */
const SWITCHES_OFF =
  'IS_REAL_ADD_ABILITY IS_OPEN_INIT_FIVE_BASE_ABILITY OPEN_WEATHER_TERRAIN_SUIT_EFFECT SPECIAL_CALC_GOOD_LEVEL ' +
  'LOWEST_HURT_BYNUM LOWEST_HURT_BYPERCENT MISS_PERCENT DEADLY_AI IS_WUJIANG_KEZHI_DANDU_JISUAN ' +
  'OPEN_NEW_AI_LOGIC MODIFY_GOODS_EFFECT LIMIT_MAX_ARMY_AI SET_LAND_REMOVE_BARRIER VAR_DONT_CLEAN MCALL_SUPPORT_PNG ' +
  'IS_SMALL_GATE BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE DISABLE_SHOW_EVENTNAME_SCENENAME ' +
  'SHOW_BLACK_SCENE_BETWEEN_SCENES IS_STORY_CONTINUE SET_R_IMAGE_ID USE_PREVIOUS_SCRIPT_READING BRAVOK_AI BRAVOK2_AI ' +
  'ONDRIK_4DSCRIPT PALUVE_AI IS_PALUVE_TALK MERIDO_WEIGONG XIN_MERIDO_AI HESKAR_AI KVQPD_AI ombrix_AI IS_TELMARIS ' +
  'ENABLE_HANDBOOK_ACTOR PMAPOBJ_SUPPORT_PNG START_SAVE';

export const constants: ConstRow[] = [
  { ...rules, ...Object.fromEntries(SWITCHES_OFF.split(' ').map((name) => [name, 0])) },
];

const FAR = 922;
const SPELLS = 923;
const attackType = (kind: HeroKind) => (kind === '弓兵' ? FAR : kind === '谋士' || kind === '医者' ? SPELLS : 921);

const ON_FOOT = 34;
const RIDING = 24;
const ARROWS = 37;
const CALLING = 39;
/** Sound with which each kind of soldier attacks. */
const attackSounds: Record<HeroKind, number> = {
  枪兵: ON_FOOT,
  刀盾兵: ON_FOOT,
  弓兵: ARROWS,
  谋士: CALLING,
  骑兵: RIDING,
  将军: ON_FOOT,
  医者: CALLING,
};

/** Kinds of soldiers. The game never reads the ground of the last one, so that one stands for no soldiers. */
export const jobClasses: JobClassRow[] = [
  ...kinds.map((name, index) => ({
    cid: index + 1,
    cval: STARS,
    jobid: classId(name),
    name,
    atk_music: attackSounds[name],
    job_type: attackType(name),
    atk_delay: 0 as const,
    job_wuxing: 0,
    Transfer: 0,
    skill: 0,
  })),
  {
    cid: kinds.length + 1,
    cval: 0,
    jobid: classes.length,
    name: '百姓',
    atk_music: -1,
    job_type: 0,
    atk_delay: 0,
    job_wuxing: 0,
    Transfer: 0,
    skill: 0,
  },
];

/**
 * Damage between kinds, in percent. A kind does a quarter more to
 * the one that it beats, and takes a fifth less from it.
 */
const damage = (force: number): JobPkRow[] =>
  kinds.map((kind, index) => ({
    ID: index + 1,
    ...Object.fromEntries(
      kinds.map((other, index) => [
        String(index + 1),
        force * (heroKinds[kind].beats === other ? 125 : heroKinds[other].beats === kind ? 80 : 100),
      ]),
    ),
  }));

/** Factor for wars in the other kind of realm, where heroes have thousands of points of health. */
const MAP_FORCE = 5;
export const jobDamage = damage(1);
export const mapJobDamage = damage(MAP_FORCE);

const COMMON_GEAR = armorTypes.filter((name) => !['重铠', '轻甲', '道袍'].includes(name));

/** Kinds of gear that the computer's units wear. */
export const jobGoods = table(
  kinds.flatMap((kind) =>
    series(STARS, (star): JobItemRow => {
      const { weapons, armor } = heroKinds[kind];
      const worn = [weapons[0]!, armor, ...COMMON_GEAR];
      return { id: classId(kind, star), ...Object.fromEntries(worn.map((name) => [String(goodsKindId(name)), 1])) };
    }),
  ),
);

export const jobFitness = kinds.map(fitness);
export const jobWalking = kinds.map(walking);

export const weather: WeatherRow[] = ['晴', '阴', '雨', '暴雨', '雪', '日蚀', '夜'].map((name, index) => ({
  weatherid: index + 1,
  name,
  imgid: index + 1,
  seid: String(tacticsEffect(skyEffects[index])),
}));

/** Empty, because battles have no time of day. */
export const times: TimeRow[] = [];

const ABILITIES = ['攻击', '防御', '精神', '爆发', '士气', '移动'];
const AILMENTS = ['混乱', '中毒', '麻痹', '封技', '致盲', '眩晕', '虚弱'];

/** States of units: raised abilities, lowered ones, then ailments. */
export const unitStates: OldBuffRow[] = [
  ...ABILITIES.map((name) => `${name}提升`),
  ...ABILITIES.map((name) => `${name}下降`),
  ...AILMENTS,
].map((name, id) => ({ id, round: name === '眩晕' ? 1 : 3, probability: id < ABILITIES.length * 2 ? -1 : 40, name }));

export const effectTypes: EffectTypeRow[] = series(6, (type) => ({
  type,
  add_pos: 0,
  class: 1,
  power_five: 1,
  add_type: '',
}));

/** Number of the state that shows poison at work. */
const POISON = 31;
export const unitBuffs: Table<BuffRow> = table(
  series(POISON, (buff_id) => ({
    buff_id,
    img: buff_id,
    seid: 0,
    prop_per: 0,
    reset: 0,
    effect_type: 0,
    debuff: 0,
    round: 3,
    is_play: 1,
    sound: 0,
    is_random: 0,
    name: buff_id === POISON ? '中毒' : `战法·${buff_id}`,
    animation1: buff_id === POISON ? 'poison' : 'lower',
    animation2: '',
  })),
);
