/**
 * Numbers of the game variables and game switches in which the stories of the maps keep what they
 * know. All of them stand here, so that no two stories take the same one. Only the counters of
 * missions stand with the missions, and the carts of the mine mountain use 1963 to 1967.
 */
import { variableIds } from '../../../src/state/variableIds';

/**
 * Variables that are filled anew in each talk, or only keep which
 * joke comes next. They cause no save, so a log-in may lose them.
 */
const passing = {
  /**
   * Place before the door of the room in which the player is. It
   * needs no save of its own: the game saves when he enters.
   */
  doorMap: 1311,
  doorX: 1312,
  doorY: 1313,
  towerLevel: 1314,
  guests: 1315,
  winsBefore: 1316,
  nextNews: 1319,
  /** Pay of a delivery, and the name of the place where its goods can be had. */
  deliveryPay: 1959,
  deliverySource: 1960,
  /** Places in the lists of words that are told in turn. */
  brawls: 1961,
  smithsCalls: 1962,
  smithsWork: 1980,
  smithsGreeting: 1985,
  /** Results of a smith's look at the troop, for his words. */
  outfitCount: 1970,
  outfitPrice: 1971,
  outfitOffered: 1972,
  outfitOfferedPrice: 1973,
  outfitOwn: 1974,
  outfitGain: 1975,
  outfitRemarks: 1976,
  /** The hero who falls into a pit in the middle of a fight. */
  fallen: 1981,
  /** The last place at which an enemy has warned the player that he is too weak. */
  warnedAt: 1982,
} as const;

export const variables = {
  ...passing,
  fallenCaves: 1317,
  edition: 1318,
  /** First of the variables of side stories. The number of the mission is added to it. */
  sideStories: 1320,
  /** Remarks of the smith's apprentice that the player has heard. */
  outfitHeard: 1977,
  /** Answers of the player under the notice and over the first wine: see `firstWords`. */
  underTheNotice: 1983,
  overWine: 1984,
  rumour: 1968,
  progress: variableIds.progress,
} as const;

const passingSwitches = {
  /** The player has been sent from the entry map to the place where he was. */
  sentOn: 1,
  /** There may be a new feature for the player. */
  news: 3,
  /** A step of the story has ended, and its reward is on the way. */
  stepEnded: 20,
  /** A change is not saved yet. */
  changed: 22,
  /** The player is in a realm of wars. Pages can ask for a switch, but not for the kind of realm. */
  wars: 24,
  /** The player is new, and first hears how everything began. */
  isNew: 25,
  /** 夏侯惇 is in such pain that he follows the player when he runs away. */
  xiahouFollows: 26,
  /** The door through which 西凉先锋 comes stands half open. */
  halfOpenDoor: 27,
  /** 华雄 is brought the wine that was poured for the hero who goes out against him. */
  broughtWine: 28,
  /** A hero has just thrown something that an opponent in a great fight may notice. */
  hasThrown: 31,
  /** The player's new day has begun, and with it the next chapter of the story. */
  morning: 32,
  /** The next feature may only be opened tomorrow. */
  newsTomorrow: 33,
  /** 张梁 has been asked when he gives the lent sabre back. */
  askedForSabre: 34,
} as const;

export const switches = {
  ...passingSwitches,
  followedByPeddler: 2,
  /** First of the switches for the screens of the towns. */
  townScreens: 4,
  /** The player has been told what the step at hand is about. */
  stepTold: 21,
  knowsApprentice: 23,
  /**
   * The player has heard what helps against a great opponent, or carries it. So he gives the orders in the
   * next great fight.
   */
  knowsAnswer: 29,
  /** The player has come upon the way through the bamboo to 弈翁. */
  knowsHermit: 30,
} as const;

const idsOf = (group: Readonly<Record<string, number>>): ReadonlySet<number> => new Set(Object.values(group));
export const passingVariableIds = idsOf(passing);
export const passingSwitchIds = idsOf(passingSwitches);
