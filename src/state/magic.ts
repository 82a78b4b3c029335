/** Kinds of magic, as skills and the effects against them name them. `ANY` also stands for all skills. */
export const Magic = { FIRE: 900, WATER: 901, WIND: 903, HEALING: 910, ANY: 999 } as const;
