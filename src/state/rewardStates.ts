/** States of a reward in the server's lists: not earned yet, can be claimed, claimed. */
export const NOT_YET = 0;
export const READY = 1;
export const CLAIMED = 2;

/** State of a month card that can be bought. Its days use the states above. */
export const CARD_FOR_SALE = 0;

/** States of a gift pack that becomes available at a certain rank. */
export const PackState = { NOT_YET: 0, FOR_SALE: 1, BOUGHT: 2 } as const;

/** Type of the pack at half its price, among the rewards of the first seven days. */
export const HALF_PRICE = 15;
