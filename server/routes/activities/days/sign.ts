/** Signing in: once a day for the next reward of the month, and later, at a price, for the days that were missed. */
import { DAY } from '../../../../src/engine/time/units';
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { addDots, tellDots } from '../../../player/activities/dots';
import { midnight } from '../../../player/days';
import { did } from '../../../player/deeds';
import { itemCount } from '../../../player/goods/goods';
import { Ledger } from '../../../player/goods/Ledger';
import { profile } from '../../../player/profile';
import { formula } from '../../../player/tables';
import { owned, type Player } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

const DOT = 'sign';

/** `last` is the day on which the player has signed in last, `count` how many rewards of the month he has. */
const signs = owned('signIns', () => ({ month: 0, count: 0, last: 0 }));

function monthOf(player: Player) {
  const now = new Date();
  const first = new Date(now.getFullYear(), now.getMonth(), 1).getTime();
  const length = new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  const own = signs(player);
  if (own.month !== first) Object.assign(own, { month: first, count: 0 });
  // Nobody has missed the days before he came.
  const begin = Math.max(first, midnight(profile(player).created));
  const days = Math.round((midnight() - begin) / DAY) + 1;
  return { own, days, rewards: offers.signInRewards.slice(0, length), hasSigned: own.last === midnight() };
}

/** A token goes first, as the client tells the player. */
function payForDay(player: Player): Ledger {
  const costs = new Ledger(player);
  const token = formula(player.realm, 69);
  if (itemCount(player, token)) costs.item(token, -1);
  else costs.pay('yuanbao', -offers.makeUpPrice);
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
  own.last = midnight();
  tellDots(player, DOT);
  did(player, 'sign');
  const isDoubled = vip > 0 && profile(player).vip_lv >= vip;
  const given = new Ledger(player).give(reward, isDoubled ? 2 : 1).reward({ id: DOT, eventname: '签到' });
  const [consumeItemData] = costs?.itemTotals ?? [];
  return { data: { ...costs?.totals, ...given, ...(consumeItemData && { consumeItemData }) } };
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
