/** Gift codes, and rewards for turning the wheels of fortune often. */
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { timeLineOf } from '../../player/activities/calendar';
import { rewardActivity } from '../../player/activities/rewards';
import { Ledger } from '../../player/goods/Ledger';
import { entryNamed } from '../../player/tables';
import { perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';

const used = perPlayer<Record<string, boolean>>('giftCodes', () => ({}));

const turns = rewardActivity('giftCount', { deed: 'turnWheel', rows: offers.wheelTurns });

export const answers: Answers = {
  'giftcode/duihuangiftcode': (player, { giftCode }) => {
    const code = giftCode.trim().toUpperCase();
    const { name, reward } = entryNamed(offers.giftCodes, code) ?? refuse('兑换码无效');
    demand(!used(player)[code], '此兑换码已使用');
    used(player)[code] = true;
    return { data: new Ledger(player).give(reward).reward({ id: 'giftCode', eventname: name }) };
  },

  'activity/getgiftcountactivity': (player, { activityID }) => {
    const run = turns.run(player, activityID);
    return {
      data: {
        activityData: turns.rows(player, run),
        total: turns.reached(player, run),
        name: '转得越多，彩头越好。',
        ...timeLineOf(run),
        des: '活动期间，无论哪一座转盘，每转一次，即计一次。\n\n奖励共分三层。领完一层，方开下一层。',
      },
    };
  },
  'activity/getgiftcountrewards': (player, { activityID, id }) => ({ data: turns.claim(player, activityID, id) }),
};
