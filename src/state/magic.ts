/** Types of magic, in skills and in effects against them. `ANY` also means all skills. */
export const Magic = { FIRE: 900, WATER: 901, WIND: 903, HEALING: 910, ANY: 999 } as const;
