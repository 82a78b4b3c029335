/**
 * Cards that bring a gift each day: month cards and the food ticket. Buying a card again adds days at its end.
 *
 * A card may only seem to have run out, when the server's clock is ahead. For example, the clock says 1 March, and the
 * player buys another card. Then the clock is put right, to 10 February: the old card has days left, which are used up
 * first.
 */
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { MonthCard } from '../../../world/offers/purchases';
import { daysBetween, midnight } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { addToday, today } from '../days';
import { Ledger } from '../goods/Ledger';
import { registerProduct } from './products';

interface Card {
  /** Midnight before the card's first day. */
  since: number;
  days: number;
  /** Number of gifts that the player has taken. */
  claimed: number;
  /** The card before this one, in case it had only seemed to run out. */
  before?: Card | undefined;
}

const cards = perPlayer('cards', () => ({}) as Record<string, Card>);

const nameOf = (productID: string) => `card ${productID}`;
const isTaken = (player: Player, productID: string) => !!today(player)[nameOf(productID)];

/** The card's present day, from 1 on. After the clock was put back it follows from the gifts that were taken. */
function dayOf(player: Player, productID: string, { since, claimed }: Card): number {
  const giftsUpToToday = claimed + (isTaken(player, productID) ? 0 : 1);
  return Math.max(daysBetween(since, midnight()) + 1, giftsUpToToday);
}

/** The card whose days are being used, or null. */
export function cardOf(player: Player, productID: string): Card | null {
  const last = cards(player)[productID];
  return [last?.before, last].find((card) => card && dayOf(player, productID, card) <= card.days) ?? null;
}

/** The present day of a card, from 1 on; 0 without a card. */
export function cardDay(player: Player, productID: string): number {
  const card = cardOf(player, productID);
  return card ? dayOf(player, productID, card) : 0;
}

/** Number of days that a card still lasts, today included; 0 without a card. */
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

/** True when the player can take today's gift. */
export const isGiftWaiting = (player: Player, productID: string): boolean =>
  !!cardOf(player, productID) && !isTaken(player, productID);

/** Marks today's gift as taken. Returns false when the player can't have it. */
export function claimToday(player: Player, productID: string): boolean {
  const card = cardOf(player, productID);
  if (!card || isTaken(player, productID)) return false;
  card.claimed += 1;
  addToday(player, nameOf(productID));
  return true;
}

const { foodTicket, monthCards } = offers;

registerProduct({ ...foodTicket, credit: (player) => extend(player, foodTicket.productID, foodTicket.days) });

/** The first card of each kind also brings a hero, as all of his shards. */
export const firstReward = ({ hero }: MonthCard, { realm }: Player): RewardObject => ({
  souls: [{ id: hero, count: realm.tables.$dataActors[hero]!.piece }],
});

/** True when the player has had such a card before, so another one brings no hero. */
export const hadCard = (player: Player, productID: string): boolean => !!cards(player)[productID];

for (const card of monthCards) {
  const { productID, price, message, days, withFood } = card;
  registerProduct({
    productID,
    price,
    message,
    reward: (player) => (hadCard(player, productID) ? undefined : firstReward(card, player)),
    credit: (player) => {
      extend(player, productID, days);
      if (withFood) extend(player, foodTicket.productID, days);
    },
  });
}

/** Gives today's food, and returns its amount; 0 without a ticket, or when it was used today. */
export function useFoodTicket(player: Player): number {
  const { productID, food } = foodTicket;
  if (!claimToday(player, productID)) return 0;
  new Ledger(player).money('food', food);
  return food;
}
