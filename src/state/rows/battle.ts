/** Skills, states, animations, enemies, troops and formations. */
import type { Command } from './maps';
import type { FormationRecord } from './records';
import type { Amp, Audio, Eight, Expr, Flag, Seq, Trait } from './shared';

export interface UsableEffect {
  /** 11 HP, 12 MP, 21 and 22 add and remove a state, 31 to 34 buffs, 41 escape, 44 common event, 128 extra damage. */
  code: number;
  dataId: number;
  value1: number;
  value2: number;
  /** A range that differs from the skill's. */
  scope?: number;
  value?: Expr;
}

/** Fields that skills and items share. */
export interface Usable {
  id: number;
  name: string;
  /** Short text of the pickers; may hold note tags. */
  note: string;
  iconIndex: number;
  /**
   * 0 none; 1 one opponent, 2 all, 3 to 6 one to four by chance; 7 one ally, 8 all, 9 one who has fallen, 10 all who
   * have; 11 the user; 12 a chosen column, 13 any column; 14 a chosen row, 15 any row.
   */
  scope: number;
  /** 0: usable at any time; 1: only in battle; 2: only outside of it. */
  occasion: number;
  speed: number;
  /** Percent. */
  successRate: number;
  repeats: number;
  /** Certain, physical, magical. */
  hitType: 0 | 1 | 2;
  tpGain: number;
  damage: {
    /** None, HP, MP, heals HP, heals MP, drains HP, drains MP. */
    type: 0 | 1 | 2 | 3 | 4 | 5 | 6;
    /** -1 takes the attacker's. */
    elementId: number;
    formula: string;
    /** Percent. */
    variance: number;
    critical: boolean;
  };
  effects: UsableEffect[];
  /** 0 none; negative for the user's own attack animation. */
  animationId: number;
  /** A skeleton or atlas that is shown instead of the animation. */
  effect: string;
  /** Number of its sound. */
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

/** `$dataSkills`. 1 is the attack, 2 the guard. */
export interface SkillRow extends Usable {
  description: string;
  eff_txt: string;
  /** Not empty on active skills. */
  message1: string;
  /** Picture; 0 is drawn as a passive skill. */
  imgid: number;
  stypeId: number;
  mpCost: number;
  mpCostPercent?: number;
  tpCost: number;
  requiredWtypeId1: number;
  requiredWtypeId2: number;
  /** Attack area and effect area, as pictures and as ids of the tactics areas. */
  atkid: number;
  mpid: number;
  castAnimation?: number;

  /** Tactics: the kind; 0 to 3 need ground that allows them, 25 reaches the whole own side. */
  type: number;
  /** Tactics: 0 opponents, 3 tiles, 4 the own walk, others the own side. */
  object: number;
  /** Tactics: 900 needs its weather, 910 heals. */
  skill_type: number;
  /** Tactics: 100000000 and the number of its effect. */
  seid: number | string;
  /** Tactics: damage in percent; 0 none, 1000 kills. */
  hurt_num: number;
  /** Tactics: below 0 always hits. */
  mark_num: number;
  /** Tactics: chance of the state in percent; below 0 always. */
  seid_mark_num: number;
  /** Tactics: condition for using it. */
  skill_limit: number;
  skill_act: number;
  skill_meff: number;
  /** Tactics: "a&b" rounds; empty for every round. */
  cooldown: string;
  ex_seid: Amp;
  /** Tactics: enemies never use it. */
  enemy_strict: Flag;
  animal: string;
  skill_mod_enable: number;
}

/** `$dataStates`. */
export interface StateRow {
  id: number;
  name: string;
  note?: string;
  priority: number;
  /** 1 to 3 confused, 4 cannot act. */
  restriction: 0 | 1 | 2 | 3 | 4;
  /** Counted down never, at the end of an action or turn, at the start of an action or turn. */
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
  /** Normal, abnormal, asleep, dead. */
  motion: 0 | 1 | 2 | 3;
  overlay: number;
  /** Words for the log: a hero gets the state, an enemy gets it, it stays, it ends. */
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

/** `$dataAnimations`. */
export interface AnimationRow {
  id?: number;
  name?: string;
  /** Sheets of 192 x 192 cells, five in a row. */
  animation1Name: string;
  animation2Name: string;
  animation1Hue: number;
  animation2Hue: number;
  /** Head, centre, feet, or the whole screen. */
  position: 0 | 1 | 2 | 3;
  /** Cells of each frame: pattern, x, y, scale in percent, rotation, flip, opacity. */
  frames: number[][][];
  timings: {
    frame: number;
    flashScope: 0 | 1 | 2 | 3;
    flashColor: number[];
    flashDuration: number;
    se: Audio | null;
  }[];
}

/** `$dataEnemies`. Row h stands for hero h where the server builds a side. */
export interface EnemyRow extends Eight {
  id: number;
  /** "(灵)" in it marks a spirit, from which shards are won. */
  name: string;
  note?: string;
  profile: string;
  /** The hero it stands for; 0 for none. */
  actorid: number;
  general: Flag;
  /** Class. */
  jobid: number;
  sex: 1 | 2;
  /** 0 lets the level decide. */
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
  /** "$9999_common" takes the picture of the class. */
  battlerIMG: string;
  battlerName: string;
  battlerHue: number;
  svActorName: string;
  faceName: string;
  /** Experience for each of its levels. */
  exp: number;
  gold: number;
  food: number;
  /** Chances in percent. */
  foodprobability: number;
  soulprobability: number;
  goodpieceprobability: number;
  goodfullprobability: number;
  /** The hero whose shards it drops. */
  soul: number;
  attackAnimationId?: number;
  reflectAnimationId?: number;
  spriteCannotMove?: boolean;
}

/** `$dataTroops`. */
export interface TroopRow {
  id: number;
  /** 0 for an empty place. */
  enemyId1: number;
  enemyId2: number;
  enemyId3: number;
  enemyId4: number;
  enemyId5: number;
  /** Strengthening of the five, in the same order. */
  qianghua: number[];
  /** The formation type whose open cells they take. */
  formationID: number;
  /** Tactics stage; 0 for none. */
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
  /** 0: once in a battle; 1: once in each turn; 2: whenever the conditions hold. */
  span: 0 | 1 | 2;
  list: Command[];
}

/** `$gameFormations`: five of the nine cells are open. */
export interface FormationTypeRow {
  formationId: number;
  formationName: string;
  description: string;
  /** Three rows of three cells; 1 is open. */
  formation: Flag[][];
  /** The first entry holds the rates. */
  buff: Partial<Pick<Eight, 'atk' | 'def' | 'ints' | 'intsdef' | 'burst' | 'fortune'>>[];
}

/** `$zhenrong`: what opens each place for a saved formation. */
export interface UnlockRow {
  id: number;
  /** Free, premium currency, level of the leader, gold, VIP level. */
  type: 1 | 2 | 3 | 4 | 5;
  number: number;
  /** The formation that the player has saved there. */
  formationData?: FormationRecord;
}
