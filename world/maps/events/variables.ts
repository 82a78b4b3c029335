/**
 * Game variables in which the stories of the maps keep what they know. All stand here, since two stories that share one undo
 * each other. The counters of missions stand with these, the carts of the mine mountain have 1963 to 1967, and
 * smiths who dress the troop 1970 to 1979.
 */
export const variables = {
  towerLevel: 1314,
  guests: 1315,
  winsBefore: 1316,
  fallenCaves: 1317,
  edition: 1318,
  nextNews: 1319,
  /** One for each side story, from here on by the number of its mission. */
  sideStories: 1320,
  /** Which words come next of those that are told in turn. */
  /** What a delivery has brought, and where its goods can be had. */
  deliveryPay: 1959,
  deliverySource: 1960,
  brawls: 1961,
  smithsCalls: 1962,
  rumour: 1968,
  /** Shops open some of their goods by it, too. */
  progress: 1969,
  smithsWork: 1980,
} as const;
