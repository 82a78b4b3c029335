/** How far a reward has come, as the server's rows of rewards tell it: not yet earned, to be taken, taken. */
export const NOT_YET = 0;
export const READY = 1;
export const CLAIMED = 2;
