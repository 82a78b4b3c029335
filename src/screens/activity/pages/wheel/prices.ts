/** What a draw of each wheel costs. */
import { Functions } from '../../../../state/Functions';
import { COPPER, ownedOf, YUANBAO } from '../../../things/thing';

export type WheelKind = 'yuanbao' | 'gold' | 'item';
export type Count = 1 | 10;

const TICKET = 168;
const COINS = 10_000;
const IN_YUANBAO = { 1: 100, 10: 900 };

const item = (itemID: number, count: number) => ({ itemID, type: 'item', count });
const owned = (itemID: number) => item(itemID, ownedOf(item(itemID, 0)));

/** Tickets go before yuanbao while there are enough of them. */
export function priceOf(kind: WheelKind, count: Count, withTickets = true) {
  if (kind === 'gold') return item(COPPER, COINS * count);
  if (kind === 'item') return item(Functions.getLuckTurnTableItemID(), Functions.getLuckTurnTableItemNum() * count);
  return withTickets && tickets().count >= count ? item(TICKET, count) : item(YUANBAO, IN_YUANBAO[count]);
}

export const tickets = () => owned(TICKET);

/** How much the player has of what the wheel costs. */
export const balanceOf = (kind: WheelKind) => owned(kind === 'yuanbao' ? YUANBAO : priceOf(kind, 1).itemID);
