/** Short form in which a skill is written, before it becomes a row of the table. */
import { Scope } from '../../../src/state/scopes';
import type { AreaName, EffectAreaName } from '../tactics/areas';
import type { AnimationName } from './animations';
import type { StateFamily } from './states';

/** Targets that a skill can have. */
export const SCOPES = {
  敌人: Scope.ONE,
  全体敌人: Scope.ALL,
  随机敌人: Scope.ONE_BY_CHANCE,
  两名敌人: Scope.TWO_BY_CHANCE,
  三名敌人: Scope.THREE_BY_CHANCE,
  同伴: Scope.ONE_FRIEND,
  全体同伴: Scope.ALL_FRIENDS,
  倒下的同伴: Scope.ONE_FALLEN,
  自己: Scope.USER,
  纵列: Scope.COLUMN,
  横排: Scope.ROW,
} as const;

export const FRIENDLY = new Set<keyof typeof SCOPES>(['同伴', '全体同伴', '倒下的同伴', '自己']);

/** Effects that a skill can have in the tactics battles, with their numbers in `SkillEffect`. */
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
 * Effects that take the place of states in the tactics battles, where a skill has them
 * besides its main effect. The daze (3) is missing, because every soldier with a shield
 * would cause it. Skills that are famous for it have it as their main effect.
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
  /** Strength of its blow or its healing. A plain attack has 2. */
  power?: number;
  /** Share of the target's whole health that its blow takes, in place of a strength. No armour helps against it. */
  takes?: number;
  /**
   * Strength in formation battles, where it differs. There, a blow at
   * one enemy has to be worth choosing over a blow at all.
   */
  inFormation?: number;
  /** Whether it uses wit instead of weapons. */
  trick?: boolean;
  heals?: boolean;
  /** States that it causes, each with its chance. */
  states?: readonly (readonly [family: StateFamily | number, grade: number, chance: number])[];
  /** States that it ends. */
  cures?: readonly number[];
  /** Price in percent of all mana. */
  cost?: number;
  look: AnimationName;
  area?: AreaName;
  reach?: EffectAreaName;
  effect?: keyof typeof TACTICS_EFFECTS;
  /** Fire 0, water 1, earth 2, wind 3. Such a skill works only on some grounds; all others work everywhere. */
  element?: 0 | 1 | 2 | 3;
}
