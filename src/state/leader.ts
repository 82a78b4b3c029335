/** The player's own hero. His level is that of the account. */
export const LEADER = 1;
