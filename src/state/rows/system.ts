/** The system record, and the tables of configuration values, formulas and texts. */
import type { Audio, Expr } from './shared';

export interface Vehicle {
  startMapId: number;
  startX: number;
  startY: number;
  characterName: string;
  characterIndex: number;
  bgm: Audio;
}

/** The single record of `$dataSystem`. */
export interface SystemRecord {
  gameTitle: string;
  /** Begins with "zh" or "ko", which determines the font of windows. */
  locale: string;
  /** Map and position where new players begin. Map 0 stops the start with an error. */
  startMapId: number;
  startX: number;
  startY: number;
  /** Heroes that a new player owns. */
  partyMembers: number[];
  /** Names of the game switches and variables. Ids from 1 to the end of the list are valid, others are ignored. */
  switches: string[];
  variables: string[];
  /** Names of a hero's six slots, from index 1: weapon, armour, horse, book, accessory, assistant. */
  equipTypes: string[];
  /** Names by `wtypeId` and `atypeId` of equipment. */
  weaponTypes: string[];
  armorTypes: string[];
  /** Skill types that count as magic. */
  magicSkills: number[];
  /** Animation of an attack by weapon type: 0 thrust, 1 swing, 2 missile. */
  attackMotions: { type: 0 | 1 | 2; weaponImageId: number }[];
  /** True: battles show heroes and their movements. */
  optSideView: boolean;
  /** True: losses per turn, or damage by the ground, can be fatal. */
  optSlipDeath: boolean;
  optFloorDeath: boolean;
  /** True: the start screen shows the game's title. Nothing here reads it. */
  optDrawTitle: boolean;
  /** True: the player's figure and its followers begin transparent. */
  optTransparent: boolean;
  /** True: the followers begin visible. */
  optFollowers: boolean;
  /** Values for red, green and blue that are added to the colour of windows. */
  windowTone: number[];
  titleBgm: Audio;
  battleBgm: Audio;
  victoryMe: Audio;
  defeatMe: Audio;
  /**
   * The 24 system sounds. 0 to 3 cursor, confirm, cancel, refusal; 7 battle start; 10 enemy hit, 11 enemy defeated, 12
   * boss defeated; 14 hero hit, 15 hero defeated; 18 evasion, 19 magic evasion.
   */
  sounds: Audio[];
  battleback1Name: string;
  boat: Vehicle;
  ship: Vehicle;
  airship: Vehicle;
  currencyUnit: string;
  terms: {
    /** Level, HP, MP, TP and experience, each as a full and a short name. */
    basic: string[];
    params: string[];
    commands: string[];
    messages: Record<string, string>;
  };
}

/** Rows of `$gameConfig`. The row with index 38 is the price of one point of stamina in gold. */
export interface ConfigRow {
  key: string;
  value: Expr;
}

/** Rows of `$gongshi`: formulas. They are looked up by `type`, in the drill by `id`, which is the same number. */
export interface FormulaRow {
  id: number;
  type: number | string;
  gongshi: string;
}

/** Rows of `$ChineseString`: texts of the interface. If a text is empty, the one in the code is used. */
export interface UiTextGroup {
  id: number;
  array: { index: number; content: string }[];
}

/** Rows of `$String`: longer descriptions. */
export interface DescRow {
  id: number;
  content: string;
}
