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

/** The one record of `$dataSystem`. */
export interface SystemRecord {
  gameTitle: string;
  /** Begins with "zh" or "ko": picks the font of the windows. */
  locale: string;
  /** A new player's map and place; map 0 stops the start with an error. */
  startMapId: number;
  startX: number;
  startY: number;
  /** Heroes that a new player owns. */
  partyMembers: number[];
  /** Names of the game switches and variables. Ids from 1 up to the list's end are valid; others are ignored. */
  switches: string[];
  variables: string[];
  /** Names of the hero's six slots from place 1: weapon, armour, horse, book, accessory, assistant. */
  equipTypes: string[];
  /** Names by `wtypeId` and `atypeId` of equipment. */
  weaponTypes: string[];
  armorTypes: string[];
  /** Skill types that count as magic. */
  magicSkills: number[];
  /** Look of an attack, by weapon type: 0 thrust, 1 swing, 2 missile. */
  attackMotions: { type: 0 | 1 | 2; weaponImageId: number }[];
  /** Heroes and their motions are drawn in battle. */
  optSideView: boolean;
  /** Losses per turn, and damage of the ground, may kill. */
  optSlipDeath: boolean;
  optFloorDeath: boolean;
  optDrawTitle: boolean;
  optTransparent: boolean;
  optFollowers: boolean;
  /** Red, green and blue added to the windows' colour. */
  windowTone: number[];
  titleBgm: Audio;
  battleBgm: Audio;
  victoryMe: Audio;
  defeatMe: Audio;
  /**
   * The 24 sounds of the system. 0 to 3 cursor, confirm, cancel, refusal; 7 battle start; 10 enemy hurt, 11 enemy
   * falls, 12 boss falls; 14 hero hurt, 15 hero falls; 18 evasion, 19 magic evasion.
   */
  sounds: Audio[];
  battleback1Name: string;
  boat: Vehicle;
  ship: Vehicle;
  airship: Vehicle;
  currencyUnit: string;
  terms: {
    /** Level, HP, MP, TP and experience, each in full and short. */
    basic: string[];
    params: string[];
    commands: string[];
    messages: Record<string, string>;
  };
}

/** `$gameConfig`. The row at place 38 is the gold price of one point of stamina. */
export interface ConfigRow {
  key: string;
  value: Expr;
}

/** `$gongshi`: formulas. Most readers look for the `type`, the drill for the `id`; both are the same number. */
export interface FormulaRow {
  id: number;
  type: number | string;
  gongshi: string;
}

/** `$ChineseString`: texts of the interface; an empty one leaves the text that the code brings. */
export interface UiTextGroup {
  id: number;
  array: { index: number; content: string }[];
}

/** `$String`: longer descriptions. */
export interface DescRow {
  id: number;
  content: string;
}
