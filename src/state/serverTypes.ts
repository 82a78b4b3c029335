/** Types of server lists. The account service is asked for one of them, and some stand for an edition of the game. */
export const ServerType = {
  /** The servers of phone editions, which a mixed edition asks for besides its own. */
  PHONES: 1,
  /** Log-ins are kept for as long as the player likes. */
  USUAL: 2,
  /** The edition shows the servers of phones and its own. */
  MIXED: 4,
  /** Texts are in traditional characters. */
  TRADITIONAL: 6,
} as const;
