/**
 * The visitors of the trial: with little and with much time, with and without a card, and one who comes only every
 * fourth day.
 */
import type { Habits } from './Visitor';

const CARD = ['yueka1'];
export const visitors: readonly Habits[] = [
  { name: 'half an hour', hour: 19, minutes: 30, cards: [] },
  { name: 'half an hour, month card', hour: 20, minutes: 30, cards: CARD },
  { name: 'two hours', hour: 19, minutes: 120, cards: [] },
  { name: 'two hours, month card', hour: 19, minutes: 120, cards: CARD },
  { name: 'an hour every fourth day', hour: 12, minutes: 60, every: 4, cards: [] },
];
