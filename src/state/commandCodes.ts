/** Codes of the commands in event lists that programs look for. Each runs as `command…` in `map/interpreter/commands/`. */
export const Code = {
  TEXT: 101,
  TEXT_LINE: 401,
  CHOICES: 102,
  /** The branch behind one of the choices. */
  CHOSEN: 402,
  COMMENT: 108,
  COMMENT_LINE: 408,
  IF: 111,
  ELSE: 411,
  LABEL: 118,
  SET_SWITCH: 121,
  SET_VARIABLE: 122,
  SET_OWN_SWITCH: 123,
  TRAVEL: 201,
  ROUTE: 205,
  FIGHT: 301,
  /** The branches behind a fight. */
  WON: 601,
  ESCAPED: 602,
  LOST: 603,
  SCRIPT: 355,
  SCRIPT_LINE: 655,
  /** A command of the game by its name, such as "completeTask main1-1". */
  WORD: 356,
} as const;
