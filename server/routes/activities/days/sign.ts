/** Signing in for the rewards of the month: one each day. Missed days can be made up for at a price. */
import { formulaIds } from '../../../../src/state/formulaIds';
import { LEADER } from '../../../../src/state/ids';
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { switchToPeriod, timeNow } from '../../../clock';
import { addDots, tellDots } from '../../../player/activities/dots';
import { addToday, today } from '../../../player/days';
import { reportDeed } from '../../../player/deeds';
import { itemCount } from '../../../player/goods/goods';
import { Ledger } from '../../../player/goods/Ledger';
import { dayOfLife, profile } from '../../../player/profile';
import { formula } from '../../../player/tables';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

const DOT = 'sign';

/** `month` is the midnight at which it begins, and `count` the number of rewards that the player has got. */
const newMonth = (month = 0) => ({ month, count: 0 });
const signs = perPlayer('signIns', () => newMonth());

function monthOf(player: Player) {
  const day = new Date(timeNow());
  const first = new Date(day.getFullYear(), day.getMonth(), 1).getTime();
  const length = new Date(day.getFullYear(), day.getMonth() + 1, 0).getDate();
  const record = switchToPeriod(signs(player), 'month', first, () => newMonth(first));
  // Days before the player's first visit are not missed days.
  const days = Math.min(day.getDate(), dayOfLife(player));
  return { own: record, days, rewards: offers.signInRewards.slice(0, length), hasSigned: !!today(player)[DOT] };
}

/** Takes a token, or ingots when the player has none. */
function payForDay(player: Player): Ledger {
  const costs = new Ledger(player);
  const token = formula(player.realm, formulaIds.makeUpToken);
  if (itemCount(player, token)) costs.item(token, -1);
  else costs.money('yuanbao', -offers.makeUpPrice);
  return costs;
}

function signOn(player: Player, isMakeUp: boolean) {
  const { own, days, rewards, hasSigned } = monthOf(player);
  if (isMakeUp) {
    demand(hasSigned, '请先完成今日签到');
    demand(own.count < days, '没有需要补签的日子');
  } else demand(!hasSigned, '今日已签到');
  const { vip, ...reward } = rewards[own.count] ?? refuse('本月已全部签到');
  const costs = isMakeUp ? payForDay(player) : null;
  own.count += 1;
  if (!isMakeUp) addToday(player, DOT);
  tellDots(player, DOT);
  reportDeed(player, 'sign');
  const isDoubled = vip > 0 && profile(player).vip_lv >= vip;
  const ledger = new Ledger(player).give(reward, isDoubled ? 2 : 1);
  if (!offers.modes[player.realm.mode].hasDailyTasks) ledger.soul(LEADER, offers.shardsForSigning);
  const rewardReply = ledger.reward({ id: DOT, eventname: '签到' });
  const [consumeItemData] = costs?.itemTotals ?? [];
  return { data: { ...costs?.moneyTotals, ...rewardReply, ...(consumeItemData && { consumeItemData }) } };
}

addDots((player) => [{ type: DOT, activityID: -1, data: { show: !monthOf(player).hasSigned } }]);

export const answers: Answers = {
  'activity/getsigndata': (player) => {
    const { own, days, rewards, hasSigned } = monthOf(player);
    return {
      data: {
        dayIndex: days,
        signInIndex: hasSigned ? own.count : own.count + 1,
        price: offers.makeUpPrice,
        rewardsData: rewards.map((reward, index) => ({ ...reward, signOn: index < own.count })),
      },
    };
  },
  'activity/signon': (player, { isBuy }) => signOn(player, isBuy),
};
