/** Skills, states, animations, enemies, troops and formations. */
import type { EventCommand } from './maps';
import type { FormationRecord } from './records';
import type { Amp, Audio, Eight, Expr, Flag, Seq, Trait } from './shared';

export interface UsableEffect {
  /** As in `EffectCode`. */
  code: number;
  dataId: number;
  value1: number;
  value2: number;
  /** Range of the effect if it differs from the skill's. */
  scope?: number;
  value?: Expr;
}

/** Fields that skills and items share. */
export interface Usable {
  id: number;
  name: string;
  /** Short text for selection lists, which can contain note tags. */
  note: string;
  iconIndex: number;
  /** Its targets, as in `Scope`; 0 for none. */
  scope: number;
  /** 0: usable at any time; 1: only in battle; 2: only outside of it. */
  occasion: number;
  speed: number;
  /** Percent. */
  successRate: number;
  repeats: number;
  /** As in `HitKind`. */
  hitType: 0 | 1 | 2;
  tpGain: number;
  damage: {
    /** As in `DamageType`. */
    type: 0 | 1 | 2 | 3 | 4 | 5 | 6;
    /** -1 for the attacker's element. */
    elementId: number;
    formula: string;
    /** Percent. */
    variance: number;
    critical: boolean;
  };
  effects: UsableEffect[];
  /** 0 none; negative for the animation of the user's normal attack. */
  animationId: number;
  /** Skeleton or atlas that is shown instead of the animation. */
  effect: string;
  /** Number of the sound. */
  mp3: number;
  setupActions?: Seq[];
  wholeActions?: Seq[];
  targetActions?: Seq[];
  followActions?: Seq[];
  finishActions?: Seq[];
  /** Name and icon for the battle log. */
  battleDisplayText?: string;
  battleDisplayIcon?: number;
}

/** Rows of `$dataSkills`. Skill 1 is the attack, 2 the guard. */
export interface SkillRow extends Usable {
  description: string;
  eff_txt: string;
  /** Not empty for active skills. */
  message1: string;
  /** Number of the picture; 0 for a passive skill. */
  imgid: number;
  stypeId: number;
  mpCost: number;
  mpCostPercent?: number;
  tpCost: number;
  requiredWtypeId1: number;
  requiredWtypeId2: number;
  /** Attack area and effect area: numbers of their pictures and of the areas in tactics mode. */
  atkid: number;
  mpid: number;
  castAnimation?: number;

  /** Tactics: type of the skill. Types 0 to 3 depend on the ground, 25 affects the whole own side. */
  type: number;
  /** Tactics: 0 targets opponents, 3 tiles, 4 the unit's own movement, others the own side. */
  object: number;
  /** Tactics: 900 needs a certain weather, 910 heals. */
  skill_type: number;
  /** Tactics: 100000000 plus the number of the special effect. */
  seid: number | string;
  /** Tactics: damage in percent; 0 none, 1000 kills. */
  hurt_num: number;
  /** Tactics: hit value; negative always hits. */
  mark_num: number;
  /** Tactics: chance of the state in percent; negative for always. */
  seid_mark_num: number;
  /** Tactics: number of the condition for using the skill. */
  skill_limit: number;
  skill_act: number;
  skill_meff: number;
  /** Tactics: rounds in which the skill can be used, as "a&b"; empty for all. */
  cooldown: string;
  ex_seid: Amp;
  /** Tactics: not used by enemies. */
  enemy_strict: Flag;
  animal: string;
  skill_mod_enable: number;
}

/** Rows of `$dataStates`. */
export interface StateRow {
  id: number;
  name: string;
  note?: string;
  priority: number;
  /** 1 to 3 confused, 4 unable to act. */
  restriction: 0 | 1 | 2 | 3 | 4;
  /**
   * When its turns are counted down: 0 never, 1 at the end of an action, 2 of a turn, 3 at the start of an action, 4 of
   * a turn.
   */
  autoRemovalTiming: 0 | 1 | 2 | 3 | 4;
  minTurns: number;
  maxTurns: number;
  removeAtBattleEnd: boolean;
  removeByRestriction: boolean;
  removeByDamage: boolean;
  chanceByDamage: number;
  removeByWalking: boolean;
  stepsToRemove: number;
  iconIndex: number;
  imgid: string;
  /** 0 normal, 1 abnormal, 2 asleep, 3 dead. */
  motion: 0 | 1 | 2 | 3;
  overlay: number;
  /** Texts of the battle log: a hero gets the state, an enemy gets it, it continues, it ends. */
  message1: string;
  message2?: string;
  message3: string;
  message4: string;
  traits: Trait[];
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
  anchorX?: number;
  anchorY?: number;
}

/** Rows of `$dataAnimations`. */
export interface AnimationRow {
  id?: number;
  name?: string;
  /** Names of the sheets, which have cells of 192 x 192 pixels, five in a row. */
  animation1Name: string;
  animation2Name: string;
  animation1Hue: number;
  animation2Hue: number;
  /** 0 head, 1 centre, 2 feet, 3 whole screen. */
  position: 0 | 1 | 2 | 3;
  /** For each frame its cells: pattern, x, y, scale in percent, rotation, mirrored, opacity. */
  frames: number[][][];
  timings: {
    frame: number;
    flashScope: 0 | 1 | 2 | 3;
    flashColor: number[];
    flashDuration: number;
    se: Audio | null;
  }[];
}

/** Rows of `$dataEnemies`. When the server builds a side, the row with a hero's id represents that hero. */
export interface EnemyRow extends Eight {
  id: number;
  /** "(灵)" in the name marks a spirit, which leaves shards. */
  name: string;
  note?: string;
  profile: string;
  /** Id of the hero that the enemy represents; 0 for none. */
  actorid: number;
  general: Flag;
  /** Id of the class. */
  jobid: number;
  sex: 1 | 2;
  /** 0 if it depends on the level. */
  quality: number;
  maxLevel: number;
  params: number[];
  weapon: number;
  armor: number;
  horse: number;
  book: number;
  accessory: number;
  assistant: number;
  traits: Trait[];
  actions: {
    skillId: number;
    rating: number;
    conditionType: 0 | 1 | 2 | 3 | 4 | 5 | 6;
    conditionParam1: number;
    conditionParam2: number;
  }[];
  /** "$9999_common" for the picture of the class. */
  battlerIMG: string;
  battlerName: string;
  battlerHue: number;
  svActorName: string;
  faceName: string;
  /** Experience per level of the enemy. */
  exp: number;
  gold: number;
  food: number;
  /** Chances in percent. */
  foodprobability: number;
  soulprobability: number;
  goodpieceprobability: number;
  goodfullprobability: number;
  /** Id of the hero whose shards it can leave. */
  soul: number;
  attackAnimationId?: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
}

/** Rows of `$dataTroops`. */
export interface TroopRow {
  id: number;
  /** Ids of the enemies; 0 for an empty position. */
  enemyId1: number;
  enemyId2: number;
  enemyId3: number;
  enemyId4: number;
  enemyId5: number;
  /** Strengthening of the five enemies, in the same order. */
  qianghua: number[];
  /** Formation type, which determines the cells that are used. */
  formationID: number;
  /** Number of the war in tactics mode; 0 for none. */
  warid: number;
  pages: TroopPage[];
}

export interface TroopPage {
  conditions: {
    turnEnding: boolean;
    turnValid: boolean;
    turnA: number;
    turnB: number;
    enemyValid: boolean;
    enemyIndex: number;
    enemyHp: number;
    actorValid: boolean;
    actorId: number;
    actorHp: number;
    switchValid: boolean;
    switchId: number;
  };
  /** How often the page runs: 0 once per battle, 1 once per turn, 2 whenever the conditions are met. */
  span: 0 | 1 | 2;
  list: EventCommand[];
}

/** Rows of `$gameFormations`. Five of the nine cells can be used. */
export interface FormationTypeRow {
  formationId: number;
  formationName: string;
  description: string;
  /** Three rows of three cells; 1 for cells that can be used. */
  formation: Flag[][];
  /** The first entry contains the rates. */
  buff: Partial<Pick<Eight, 'atk' | 'def' | 'ints' | 'intsdef' | 'burst' | 'fortune'>>[];
}

/** Rows of `$zhenrong`: the condition that unlocks each slot for a saved formation. */
export interface UnlockRow {
  id: number;
  /** 1 free, 2 premium currency, 3 level of the leader, 4 gold, 5 VIP level. */
  type: 1 | 2 | 3 | 4 | 5;
  number: number;
  /** The formation that the player has saved in this slot. */
  formationData?: FormationRecord;
}
