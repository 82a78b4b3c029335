/** Claims the daily food of the month ticket: at each log-in, and after purchases, which may include a ticket. */
import { toast } from '../app/popups/toast';
import { Functions } from '../state/Functions';
import { trackCoins } from './analytics/trackCoins';
import { setMoney } from './bookPurse';
import { HttpManager } from './HttpManager';

const text = (index: number, defaultText: string) => Functions.getMultilingualString(41, index, defaultText);

/** Never fails. An error must not stop the log-in, and the food can be claimed at the next one. */
export async function claimFoodTicket(): Promise<void> {
  const { addFood, food } = await HttpManager.getmonthcardrewards().catch(() => ({ addFood: 0, food: 0 }));
  if (!addFood) return;
  toast(text(3, '恭喜获取') + addFood + text(4, '粮草'));
  trackCoins('粮草', food - addFood, food, '月卡奖励');
  setMoney({ food });
}
