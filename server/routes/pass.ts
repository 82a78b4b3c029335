/** The routes of the season pass: its state, its rewards, its two paid tiers, and experience for ingots. */
import { rowsOf } from '../../world/tables/build';
import { passCosts } from '../../world/tables/features/pass';
import type { Answers } from '../answers';
import { begunAt, timeNow } from '../clock';
import { tellDots } from '../player/activities/dots';
import { addToday } from '../player/days';
import { purse } from '../player/goods/goods';
import { Ledger } from '../player/goods/Ledger';
import {
  addExperience,
  claim,
  countTask,
  currentPass,
  experienceToLastLevel,
  hasPass,
  passState,
  tellOfRewards,
} from '../player/pass';
import { useFoodTicket } from '../player/pay/cards';
import { isOnItsWay } from '../player/pay/orders';
import { registerProduct } from '../player/pay/products';
import { type Player, perPlayer } from '../Realm';
import { demand, refuse } from '../refuse';

/** For this state, the client's menu shows no button for the pass. */
const NO_PASS = 5;
/** Row with the experience that one ingot buys. */
const EXPERIENCE = 3;
const rateOf = ({ realm }: Player) =>
  rowsOf(realm.tables.$warlordcost).find(({ id }) => id === EXPERIENCE)?.getexp ?? 0;
/** The client reports every five minutes that the player is still online. Its clock may run a little faster. */
const ONLINE = 290_000;
const online = perPlayer(
  'seasonOnline',
  () => ({ last: 0 }),
  (record) => {
    record.last = begunAt(record.last);
  },
);

const TIERS = [
  [1, 'com.quorvel.prlq.zhanling1', 25, 68, 'Orvessa68元战令'],
  [2, 'com.quorvel.prlq.zhanling2', 26, 98, 'Orvessa98元豪华战令'],
] as const;

for (const [tier, productID, steamshopID, price, message] of TIERS) {
  const { items = [], yuanbaoget = 0, getexp = 0 } = passCosts.find((row) => row?.id === tier)!;
  registerProduct({
    productID,
    steamshopID,
    price,
    message,
    check(player) {
      demand(!currentPass(player).isPaid, '本赛季战令已升级');
      const others = TIERS.filter(([other]) => other !== tier);
      demand(!others.some(([, id]) => isOnItsWay(player, id)), '另一档战令已经下单，请稍候到账');
    },
    credit(player) {
      currentPass(player).isPaid = true;
      addExperience(player, getexp);
      tellOfRewards(player);
    },
    reward: { items, addyuanbao: yuanbaoget },
  });
}

export const answers: Answers = {
  'warlord/getWarlordData': (player) => {
    if (!hasPass(player)) refuse('战令尚未开启', NO_PASS);
    return { data: { warlordData: passState(player) } };
  },

  'warlord/getWarlordReward': (player) => {
    const reward = claim(player).reward({ id: 'season', eventname: '战令' });
    return { data: { ...reward, warlordData: passState(player) } };
  },

  'warlord/buyWarlordExp': (player, { expNum }) => {
    demand(currentPass(player).isPaid, '请先升级战令');
    const rate = rateOf(player);
    const amount = Math.min(expNum, experienceToLastLevel(player));
    demand(Number.isInteger(expNum) && amount > 0 && rate > 0, '战令经验已满，无法购买经验！');
    const ledger = new Ledger(player);
    ledger.money('yuanbao', -Math.ceil(amount / rate));
    addExperience(player, amount);
    tellOfRewards(player);
    return { data: { warlordData: passState(player), yuanbao: ledger.moneyTotals.yuanbao! } };
  },
  'warlord/buyWarlordTest': () => ({ data: {} }),

  'warlord/addIntervalTimes': (player) => {
    if (addToday(player, 'onlineReports') === 1) {
      // A player who stays past midnight has signed in on the new day, too.
      countTask(player, 'login');
      useFoodTicket(player);
      tellDots(player);
      // The client answers this event by asking for all rewards that wait, such as the arena's.
      player.realm.push('pvpRankRewards', {}, player.uid);
    }
    const clock = online(player);
    const isDue = timeNow() - clock.last >= ONLINE;
    if (isDue) {
      clock.last = timeNow();
      countTask(player, 'online');
    }
    // `addOver` would end the client's reports until the next log-in, and tomorrow brings new additions.
    return { data: { state: 0, addOver: false, warlordData: passState(player), food: purse(player).food } };
  },
};
