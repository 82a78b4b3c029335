/**
 * Tells what a player has done to every feature that counts it: daily tasks, activities, the season pass.
 *
 *     reportDeed(player, 'battle');                //  in the answer that settles a won battle
 *     onDeed((player, deed, times) => ...);        // once, beside the feature's counters
 */
import type { DailyDeed } from '../../world/offers/days';
import type { FirstDeed } from '../../world/offers/stories/openings';
import type { Player } from '../Realm';

/**
 * The deeds of daily tasks, and some more: food spent, yuan paid (`detail` is the time of the order), an item used
 * (`detail` is its id), a wheel of fortune turned.
 */
export type Deed = DailyDeed | FirstDeed | 'spendFood' | 'recharge' | 'useItem' | 'turnWheel';

type Listener = (player: Player, deed: Deed, times: number, detail?: number) => void;

const listeners: Listener[] = [];

export const onDeed = (listener: Listener): void => {
  listeners.push(listener);
};

export function reportDeed(player: Player, deed: Deed, times = 1, detail?: number): void {
  for (const listener of listeners) listener(player, deed, times, detail);
}
