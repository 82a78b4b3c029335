/** States of a story. The first four apply to the stage with its figures, the others to the map of the country. */
export const REDE_STATE_NORMAL = 0;
export const REDE_STATE_ACTOR_MOVE = 1;
export const REDE_STATE_ACTOR_SHOW_MENU_VISIBLE = 2;
/** The player can talk to one of the figures. */
export const REDE_STATE_WAIT_COMMAND = 3;
export const REDE_STATE_MAP_NORMAL = 4;
export const REDE_STATE_MAP_FACE_APPEAR = 5;
export const REDE_STATE_MAP_FACE_MOVE = 6;
export const REDE_STATE_MAP_FACE_DISAPPEAR = 7;
export const REDE_STATE_MAP_TELL_INFO = 8;
export const REDE_STATE_START_BATTLE = 9;

export const isOnStage = (state: number): boolean => state < REDE_STATE_MAP_NORMAL;

/** Flag in the pose of a figure that is speaking. */
export const ACTOR_STATE_TALK = 0x80;
