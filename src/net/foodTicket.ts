/**
 * Claims the food that today's ticket brings: at each log-in, and after a purchase, which may have brought the ticket.
 */
import { toast } from '../app/popups/toast';
import { Functions } from '../state/Functions';
import { trackCoins } from './analytics/trackCoins';
import { bookPurse } from './bookPurse';
import { HttpManager } from './HttpManager';

const text = (index: number, usual: string) => Functions.getMultilingualString(41, index, usual);

/** Never fails: food that can't be had now comes at the next log-in, and must not hold the player up. */
export async function claimFoodTicket(): Promise<void> {
  const { addFood, food } = await HttpManager.getmonthcardrewards().catch(() => ({ addFood: 0, food: 0 }));
  if (!addFood) return;
  toast(text(3, '恭喜获取') + addFood + text(4, '粮草'));
  trackCoins('粮草', food - addFood, food, '月卡奖励');
  bookPurse({ food });
}
