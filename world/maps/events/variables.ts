/**
 * Where the stories of the maps keep what they know: game variables and game switches. All stand here, since two stories
 * that share one undo each other. Besides these, the counters of missions stand with the missions, and the carts of the mine
 * mountain have 1963 to 1967.
 */

/** These are filled anew in each talk, or only tell which joke comes next. No save is made for them: a log-in may lose them. */
const passing = {
  /** Before which door the player stands when he leaves the room behind it. He is saved as he arrives there. */
  doorMap: 1311,
  doorX: 1312,
  doorY: 1313,
  towerLevel: 1314,
  guests: 1315,
  winsBefore: 1316,
  nextNews: 1319,
  /** What a delivery has brought, and where its goods can be had. */
  deliveryPay: 1959,
  deliverySource: 1960,
  /** Which words come next of those that are told in turn. */
  brawls: 1961,
  smithsCalls: 1962,
  smithsWork: 1980,
  smithsGreeting: 1978,
  /** What a smith has found out about the troop, for his words. */
  outfitCount: 1970,
  outfitPrice: 1971,
  outfitOffered: 1972,
  outfitOfferedPrice: 1973,
  outfitOwn: 1974,
  outfitGain: 1975,
  outfitRemarks: 1976,
  /** The hero who has fallen into a pit in the middle of a fight. */
  fallen: 1981,
  /** The last place where somebody has told the player that he is too weak for it. */
  warnedAt: 1982,
} as const;

export const variables = {
  ...passing,
  fallenCaves: 1317,
  edition: 1318,
  /** One for each side story, from here on by the number of its mission. */
  sideStories: 1320,
  /** Which remarks of the smith's apprentice have been heard. */
  outfitHeard: 1977,
  /** What the player said under the notice and over the first wine, for those who have heard of it: see `firstWords`. */
  underTheNotice: 1983,
  overWine: 1984,
  rumour: 1968,
  /** Shops open some of their goods by it, too. */
  progress: 1969,
} as const;

const passingSwitches = {
  /** The player has been sent on to where he was. */
  sentOn: 1,
  /** There may be news for him. */
  news: 3,
  /** A step of the story has ended, and its reward is on the way. */
  stepEnded: 20,
  /** Something has changed that is not saved yet. */
  changed: 22,
  /** He plays in a realm of wars: pages can't ask for that. */
  wars: 24,
  /** He hears first how it all began. */
  isNew: 25,
  /** 夏侯惇 is in such pain that he follows whoever runs away. */
  xiahouFollows: 26,
  /** The door through which 西凉先锋 comes stands half open. */
  halfOpenDoor: 27,
  /** 华雄 is brought the wine that was poured for whoever goes out against him. */
  broughtWine: 28,
} as const;

export const switches = {
  ...passingSwitches,
  followedByPeddler: 2,
  /** One for each screen of the towns, from here on. */
  townScreens: 4,
  /** Whoever leads the step at hand has said what it is about. */
  stepTold: 21,
  knowsApprentice: 23,
} as const;

const idsOf = (group: Readonly<Record<string, number>>): ReadonlySet<number> => new Set(Object.values(group));
export const passingVariableIds = idsOf(passing);
export const passingSwitchIds = idsOf(passingSwitches);
