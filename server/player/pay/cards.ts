/**
 * Cards for a number of days: month cards and the food ticket. `cardDay` tells the day of a card that the player holds;
 * buying it again adds days at its end.
 */
import { DAY } from '../../../src/engine/time/units';
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { MonthCard } from '../../../world/offers/purchases';
import { owned, type Player } from '../../Realm';
import { midnight } from '../days';
import { Ledger } from '../goods/Ledger';
import { registerProduct } from './products';

export interface Card {
  /** Midnight before the first day. */
  since: number;
  days: number;
  /** The last day whose gift the player has taken. */
  claimed: number;
}

const cards = owned('cards', () => ({}) as Record<string, Card>);

/** Counted from 1; days are as long as the clock makes them. */
const dayOf = ({ since }: Card) => Math.round((midnight() - since) / DAY) + 1;

export function cardOf(player: Player, productID: string): Card | null {
  const card = cards(player)[productID];
  return card && dayOf(card) <= card.days ? card : null;
}

/** The day on which the card is, from 1 on; 0 for one that the player doesn't hold. */
export function cardDay(player: Player, productID: string): number {
  const card = cardOf(player, productID);
  return card ? dayOf(card) : 0;
}

/** With today. */
export function daysLeft(player: Player, productID: string): number {
  const card = cardOf(player, productID);
  return card ? card.days - dayOf(card) + 1 : 0;
}

function extend(player: Player, productID: string, days: number): void {
  const card = cardOf(player, productID);
  if (card) card.days += days;
  else cards(player)[productID] = { since: midnight(), days, claimed: 0 };
}

/** Takes today's gift of a card once: true when it had not been taken. */
export function claimToday(player: Player, productID: string): boolean {
  const card = cardOf(player, productID);
  if (!card || card.claimed >= dayOf(card)) return false;
  card.claimed = dayOf(card);
  return true;
}

const { foodTicket, monthCards } = offers;

registerProduct({ ...foodTicket, credit: (player) => extend(player, foodTicket.productID, foodTicket.days) });

/** What a first card of a kind brings at once: all shards of its hero. */
export const firstReward = ({ hero }: MonthCard, { realm }: Player): RewardObject => ({
  souls: [{ id: hero, count: realm.tables.$dataActors[hero]!.piece }],
});

for (const card of monthCards) {
  const { productID, price, message, days, withFood } = card;
  registerProduct({
    productID,
    price,
    message,
    reward: (player) => (cards(player)[productID] ? undefined : firstReward(card, player)),
    credit: (player) => {
      extend(player, productID, days);
      if (withFood) extend(player, foodTicket.productID, days);
    },
  });
}

/** What today's food ticket brings; nothing without one, or when it has been used. */
export function useFoodTicket(player: Player): number {
  const { productID, food } = foodTicket;
  if (!claimToday(player, productID)) return 0;
  new Ledger(player).pay('food', food);
  return food;
}
