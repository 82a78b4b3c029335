/** The page of the VIP levels, with the privileges and the gift pack of each level. */
import { PackState } from '../../../../src/state/rewardStates';
import { offers } from '../../../../world/index';
import type { Answers } from '../../../answers';
import { Ledger } from '../../../player/goods/Ledger';
import { profile } from '../../../player/profile';
import { vipPrivileges } from '../../../player/vip';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';

const bought = perPlayer<Record<number, boolean>>('rankPacks', () => ({}));

function stateOf(player: Player, { id, viplevel }: (typeof offers.rankPacks)[number]) {
  if (bought(player)[id]) return PackState.BOUGHT;
  return profile(player).vip_lv >= viplevel ? PackState.FOR_SALE : PackState.NOT_YET;
}

export const answers: Answers = {
  'activity/getviprewardsdata': (player) => ({
    data: {
      vipRewardsData: offers.rankPacks.map((pack) => ({
        vipRewards: pack,
        vipDes: vipPrivileges(player.realm, pack.viplevel),
        isBuy: stateOf(player, pack),
      })),
    },
  }),

  'activity/buyviprewards': (player, { id }) => {
    const pack = offers.rankPacks.find((candidate) => candidate.id === id) ?? refuse('没有这份礼包');
    const state = stateOf(player, pack);
    demand(state !== PackState.BOUGHT, '已经购买');
    demand(state === PackState.FOR_SALE, 'VIP等级不足');
    const cost = new Ledger(player);
    cost.money('yuanbao', -pack.yuanbao);
    bought(player)[id] = true;
    const rewardReply = new Ledger(player).give(pack).reward({ id: 'vipReward', eventname: '尊享礼包' });
    return { data: { ...rewardReply, ...cost.moneyTotals } };
  },
};
