/** How a skill is written down, before it becomes a row. */
import type { AreaName, EffectAreaName } from '../tactics/areas';
import type { AnimationName } from './animations';
import type { StateFamily } from './states';

/** Whom a skill reaches. */
export const SCOPES = {
  敌人: 1,
  全体敌人: 2,
  随机敌人: 3,
  两名敌人: 4,
  三名敌人: 5,
  同伴: 7,
  全体同伴: 8,
  倒下的同伴: 9,
  自己: 11,
  纵列: 12,
  横排: 14,
} as const;

export const FRIENDLY = new Set<keyof typeof SCOPES>(['同伴', '全体同伴', '倒下的同伴', '自己']);

/** Effects of the tactics battles. */
export const TACTICS_EFFECTS = {
  伤害: 0,
  士气下降: 5,
  攻击下降: 6,
  防御下降: 7,
  混乱: 8,
  中毒: 9,
  麻痹: 10,
  封技: 11,
  治疗状态: 15,
  疾行: 16,
  鼓舞: 19,
  坚壁: 20,
  昏迷: 33,
  明智: 34,
  虚弱: 50,
  移动下降: 51,
  治疗: 60,
} as const;

/**
 * What states are there, which a skill then brings beside its own effect. A daze (3) is none of them, since every soldier with
 * a shield deals it out: a skill that is famous for it has it as its own effect.
 */
export const TACTICS_STATES: Partial<Record<StateFamily | number, keyof typeof TACTICS_EFFECTS>> = {
  4: '混乱',
  6: '封技',
  中毒: '中毒',
  失魂: '士气下降',
  虚弱: '攻击下降',
  破甲: '防御下降',
  迟缓: '移动下降',
};

export interface SkillDraft {
  name: string;
  text: string;
  scope: keyof typeof SCOPES;
  /** How hard it hits or heals; a plain attack has 2. */
  power?: number;
  /** In formation battles, where it differs: a blow at one is to be worth a choice beside one at all. */
  inFormation?: number;
  /** By wit instead of weapons. */
  trick?: boolean;
  heals?: boolean;
  /** States that it brings, each with its chance. */
  states?: readonly (readonly [family: StateFamily | number, grade: number, chance: number])[];
  /** States that it takes away. */
  cures?: readonly number[];
  /** Price in percent of all mana. */
  cost?: number;
  look: AnimationName;
  area?: AreaName;
  reach?: EffectAreaName;
  effect?: keyof typeof TACTICS_EFFECTS;
  /** Fire 0, water 1, earth 2, wind 3: they need ground that lets them work. Others work everywhere. */
  element?: 0 | 1 | 2 | 3;
}
