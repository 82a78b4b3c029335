/** Houses for sale, by the number of their event. The level of a house is the number of heroes who can train in it. */
export const housesForSale: Readonly<Record<number, { price: number; level: number }>> = {
  1: { price: 200, level: 1 },
  2: { price: 200, level: 1 },
  3: { price: 500, level: 2 },
  4: { price: 500, level: 2 },
  5: { price: 1000, level: 3 },
  6: { price: 1000, level: 3 },
  7: { price: 2000, level: 4 },
  8: { price: 3000, level: 5 },
};
