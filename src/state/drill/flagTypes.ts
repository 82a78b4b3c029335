/** How long a flag lasts: for ever, for some fights, or for some time. */
export const FlagType = { FOR_EVER: 1, FOR_FIGHTS: 2, FOR_TIME: 3 } as const;
