/** Prices of a draw on each wheel. */
import { Functions } from '../../../../state/Functions';
import { itemIds } from '../../../../state/ids';
import { WHEEL_COINS, WHEEL_YUANBAO } from '../../../../state/sharedRules';
import { ownedOf } from '../../../../things/thing';

export type WheelKind = 'yuanbao' | 'gold' | 'item';
export type Count = 1 | 10;

const item = (itemID: number, count: number) => ({ itemID, type: 'item', count });
const ownedCount = (itemID: number) => item(itemID, ownedOf(item(itemID, 0)));

/** Price of a draw. With enough tickets the player pays with them instead of yuanbao. */
export function wheelPrice(kind: WheelKind, count: Count, withTickets = true) {
  if (kind === 'gold') return item(itemIds.coins, WHEEL_COINS * count);
  if (kind === 'item') return item(Functions.getLuckTurnTableItemID(), Functions.getLuckTurnTableItemNum() * count);
  return withTickets && tickets().count >= count
    ? item(itemIds.wheelTicket, count)
    : item(itemIds.yuanbao, WHEEL_YUANBAO[count]);
}

export const tickets = () => ownedCount(itemIds.wheelTicket);

/** Amount that the player has of what the wheel costs. */
export const balanceOf = (kind: WheelKind) =>
  ownedCount(kind === 'yuanbao' ? itemIds.yuanbao : wheelPrice(kind, 1).itemID);
