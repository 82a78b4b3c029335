/** Game variables by which the story of a smith hears what the troop lacks and what it costs. */
export const outfitVariables = {
  /** One of `OutfitAnswer`. */
  answer: 1970,
  /** All that would be better than what is worn, and its price. */
  count: 1971,
  price: 1972,
  /** The part of it that is offered. */
  offered: 1973,
  offeredPrice: 1974,
  /** How much of that lies in the bag already. */
  own: 1975,
  /** Who lacks what: three lines that are ready to be said. */
  lines: [1976, 1977, 1978],
  /** By how much the troop has grown stronger. */
  gain: 1979,
} as const;

export const OutfitAnswer = {
  /** The player has read why. */
  refused: 0,
  nothingBetter: 1,
  /** The purse is enough for everything. */
  all: 2,
  /** It pays for the most useful part. */
  part: 3,
  tooDear: 4,
  /** What is offered lies in the bag. */
  free: 5,
  dressed: 6,
} as const;
