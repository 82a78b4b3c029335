/**
 * Cards for a number of days: month cards and the food ticket. `cardDay` tells the day of a card that the player holds;
 * buying it again adds days at its end.
 */
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { MonthCard } from '../../../world/offers/purchases';
import { daysBetween, midnight } from '../../clock';
import { owned, type Player } from '../../Realm';
import { countToday, today } from '../days';
import { Ledger } from '../goods/Ledger';
import { registerProduct } from './products';

export interface Card {
  /** Midnight before the first day. */
  since: number;
  days: number;
  /** How many of its gifts the player has taken. */
  claimed: number;
  /** The one that had run out when this was bought. */
  before?: Card | undefined;
}

const cards = owned('cards', () => ({}) as Record<string, Card>);

const nameOf = (productID: string) => `card ${productID}`;
const isTaken = (player: Player, productID: string) => !!today(player)[nameOf(productID)];

/** Counted from 1. A card that was bought under a date still ahead gives its gifts all the same, and no more of them. */
function dayOf(player: Player, productID: string, { since, claimed }: Card): number {
  return Math.max(daysBetween(since, midnight()) + 1, claimed + Number(!isTaken(player, productID)));
}

/** One that had only run out because the clock was ahead comes first. */
export function cardOf(player: Player, productID: string): Card | null {
  const last = cards(player)[productID];
  return [last?.before, last].find((card) => card && dayOf(player, productID, card) <= card.days) ?? null;
}

/** The day on which the card is, from 1 on; 0 for one that the player doesn't hold. */
export function cardDay(player: Player, productID: string): number {
  const card = cardOf(player, productID);
  return card ? dayOf(player, productID, card) : 0;
}

/** With today. */
export function daysLeft(player: Player, productID: string): number {
  const card = cardOf(player, productID);
  return card ? card.days - dayOf(player, productID, card) + 1 : 0;
}

function extend(player: Player, productID: string, days: number): void {
  const card = cardOf(player, productID);
  const last = cards(player)[productID];
  if (card) card.days += days;
  else
    cards(player)[productID] = { since: midnight(), days, claimed: 0, before: last && { ...last, before: undefined } };
}

/** Whether today's gift of a card waits for the player. */
export const isGiftWaiting = (player: Player, productID: string): boolean =>
  !!cardOf(player, productID) && !isTaken(player, productID);

/** Takes today's gift of a card once: true when it had not been taken. */
export function claimToday(player: Player, productID: string): boolean {
  const card = cardOf(player, productID);
  if (!card || isTaken(player, productID)) return false;
  card.claimed += 1;
  countToday(player, nameOf(productID));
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
