/** Looks that most ladies have in common. */
export const lady = { age: 'young', clothes: 'gown', weapon: 'none' } as const;
