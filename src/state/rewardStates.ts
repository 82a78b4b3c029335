/** States of a reward in the server's lists: not yet earned, to be taken, taken. */
export const NOT_YET = 0;
export const READY = 1;
export const CLAIMED = 2;
