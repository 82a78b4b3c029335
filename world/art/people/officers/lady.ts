/** Looks that most ladies have in common. */
export const lady = { woman: true, age: 'young', clothes: 'gown', weapon: 'none' } as const;
