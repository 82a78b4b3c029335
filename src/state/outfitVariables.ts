/** Game variables by which the story of a smith hears what the troop lacks and what it costs. */
export const outfitVariables = {
  /** The result, one of `OutfitAnswer`. */
  answer: 1970,
  /** Number of pieces that would be better than the worn ones, and their price. */
  count: 1971,
  price: 1972,
  /** Number of pieces that are offered now, and their price. */
  offered: 1973,
  offeredPrice: 1974,
  /** Number of offered pieces that lie in the bag already. */
  own: 1975,
  /** Three lines for the smith to say: which hero lacks what. */
  lines: [1976, 1977, 1978],
  /** Strength that the troop has gained. */
  gain: 1979,
} as const;

export const OutfitAnswer = {
  /** The server has refused, and the player has read why. */
  refused: 0,
  nothingBetter: 1,
  /** The purse is enough for everything. */
  all: 2,
  /** It pays for the most useful part. */
  part: 3,
  tooDear: 4,
  /** All offered pieces lie in the bag. */
  free: 5,
  dressed: 6,
} as const;
