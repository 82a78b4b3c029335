/** The states of a battle. It is always in exactly one of them. */
export const WarState = {
  /** The script of the stage runs its tests repeatedly until they have nothing more to show. */
  RUN_SCRIPT: 0,
  WAIT_COMMAND: 1,
  ACTOR_MOVE: 2,
  DO_ACTION: 3,
  ACTOR_LEAVE: 4,
  SHOW_ATTACK_REGION: 5,
  SHOW_ACTION_GAIN: 6,
  INIT: 7,
  SHOW_BATTLE_START: 8,
  SHOW_START_OWN: 9,
  SHOW_START_ENEMY: 10,
  ACTOR_RECOVER: 11,
  SPECIAL_OCCU_RECOVER: 12,
} as const;
export type WarState = (typeof WarState)[keyof typeof WarState];

/** Sides whose turn begins, with the numbers used for the banner. */
export const [OWN_TURN, ENEMY_TURN] = [1, 2];

/** Numbers of the lists in the script of the stage. */
export const SET_UP = 0;
export const EVENTS = 1;
