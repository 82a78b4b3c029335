/**
 * Codes of the commands in event lists that our code and the sample world use. For each, `map/interpreter/commands/`
 * has a function `command…`.
 */
export const Code = {
  /** Ends a list or a branch. */
  END: 0,
  TEXT: 101,
  TEXT_LINE: 401,
  CHOICES: 102,
  /** Branch of one choice. */
  CHOSEN: 402,
  END_OF_CHOICES: 404,
  COMMENT: 108,
  COMMENT_LINE: 408,
  IF: 111,
  ELSE: 411,
  END_OF_IF: 412,
  COMMON_EVENT: 117,
  LABEL: 118,
  SET_SWITCH: 121,
  SET_VARIABLE: 122,
  SET_OWN_SWITCH: 123,
  ALLOW_ENCOUNTERS: 136,
  TRAVEL: 201,
  ROUTE: 205,
  BALLOON: 213,
  VANISH: 214,
  FADE_OUT: 221,
  FADE_IN: 222,
  TINT: 223,
  WAIT: 230,
  SHOW_PICTURE: 231,
  MOVE_PICTURE: 232,
  ERASE_PICTURE: 235,
  WEATHER: 236,
  MUSIC: 241,
  SOUND: 250,
  FIGHT: 301,
  /** Branches by the result of a fight. */
  WON: 601,
  ESCAPED: 602,
  LOST: 603,
  END_OF_FIGHT: 604,
  HERO_STATE: 313,
  HEAL: 314,
  ENEMY_STATE: 333,
  TRANSFORM_ENEMY: 336,
  ANIMATE_ENEMY: 337,
  SCRIPT: 355,
  SCRIPT_LINE: 655,
  /** A command that is called by name, such as "completeTask main1-1". */
  WORD: 356,
} as const;

/** Conditions that the command `IF` can test. */
export const Question = {
  SWITCH: 0,
  VARIABLE: 1,
  OWN_SWITCH: 2,
  TIMER: 3,
  HERO: 4,
  ENEMY: 5,
  DIRECTION: 6,
  COINS: 7,
  ITEM: 8,
  WEAPON: 9,
  ARMOR: 10,
  BUTTON: 11,
  SCRIPT: 12,
  VEHICLE: 13,
} as const;
