/** The weekly ladder on which legions fight. */
import { isSeasonOpen } from '../../../src/state/drill/season';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { addToday, today } from '../../player/days';
import { challengeRank, legionsOf } from '../../player/drill/ladder/challenge';
import {
  challenges,
  demandOpponent,
  ladderEntry,
  ladderOf,
  rankMe,
  replaceOpponent,
} from '../../player/drill/ladder/ladder';
import { ladderRank, signUp } from '../../player/drill/ladder/season';
import { hospital, legionRecord, legionRecords, soldierState } from '../../player/drill/records';
import { army } from '../../player/drill/soldiers/army';
import { Ledger } from '../../player/goods/Ledger';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

/** Number of ranks in the list. */
const LISTED = 50;

const demandSeason = () => demand(isSeasonOpen(timeNow()), '当前时间不在活动期内！');
const demandRank = (player: Player) => demand(ladderRank(player), '请先报名参加西园点兵');

type Cost = readonly { itemid: number; costnumber: number }[];

/** Pays for something whose price rises with each purchase of the day. */
function buy(player: Player, name: string, costOf: (time: number) => Cost | undefined): Ledger {
  const ledger = new Ledger(player);
  const cost = costOf((today(player)[name] ?? 0) + 1) ?? refuse('今日购买次数已用完');
  for (const { itemid, costnumber } of cost) ledger.item(itemid, -costnumber);
  addToday(player, name);
  return ledger;
}

export const answers: Answers = {
  'soliderFight/soliderFightReport': (player) => {
    demandSeason();
    demand(!ladderRank(player), '本赛季已报名');
    const { yuanbaocost, goldcost, foodcost, itemscost } = player.realm.tables.$matchcost[1]!;
    const ledger = new Ledger(player);
    ledger.money('yuanbao', -yuanbaocost);
    ledger.money('gold', -goldcost);
    ledger.money('food', -foodcost);
    for (const { id, count } of itemscost) ledger.item(id, -count);
    signUp(player);
    const record = ladderOf(player);
    // The opponents of the last season have far better ranks than a newcomer.
    record.offered = [];
    // The legions that defended in the last season do so again.
    for (const legion of army(player).legions) legion.defends = record.defence.includes(legion.id);
    return { data: { changeItems: ledger.allTotals }, soliderLegionData: legionRecords(player) };
  },
  'soliderFight/RankMe': (player) => {
    const ownEntry = rankMe(player);
    return { data: ownEntry ? { rankMe: ownEntry } : {} };
  },
  'soliderFight/soliderRank': (player) => {
    const ownEntry = rankMe(player);
    const rankData = Array.from({ length: LISTED }, (_, index) => ladderEntry(player, index + 1));
    return { data: { rankData, ...(ownEntry && { rankMe: ownEntry }) } };
  },
  'soliderFight/getPVPEnemyDetail': (player) => ({ data: challenges(player) }),
  'soliderFight/buyPVPFightTimes': (player) => {
    demandSeason();
    demandRank(player);
    const prices = player.realm.tables.$matchitemcost;
    const ledger = buy(player, 'ladderBought', (time) => prices.find((row) => row?.buytime === time)?.buycost);
    return { data: { ...challenges(player), changeItems: ledger.allTotals } };
  },
  // There is no limit to refreshes. After the last step the price stays the same.
  'soliderFight/buyPVPRefreshTimes': (player, { positionID }) => {
    demandSeason();
    demandRank(player);
    const prices = player.realm.tables.$matchitemcost;
    const last = prices.length - 1;
    const ledger = buy(
      player,
      'ladderRefreshed',
      (time) => prices.find((row) => row?.refreshtime === Math.min(time, last))?.refreshcost,
    );
    replaceOpponent(player, positionID);
    return { data: { ...challenges(player), changeItems: ledger.allTotals } };
  },
  // An attack may have changed the player's legions and his rank since he last looked.
  'soliderFight/checkDefenseData': (player) => {
    demandRank(player);
    return { data: { legionChangeData: legionRecords(player), rankMe: rankMe(player)! } };
  },
  'soliderFight/setDefenseLegion': (player, { LegionIDList }) => {
    demandRank(player);
    const chosen = legionsOf(player, LegionIDList);
    ladderOf(player).defence = chosen.map(({ id }) => id);
    for (const legion of army(player).legions) legion.defends = chosen.includes(legion);
    return { data: { legionChangeData: legionRecords(player), rankMe: rankMe(player) } };
  },
  'soliderFight/soliderFightFun': (player, { rankNum, LegionIDList }) => {
    demandSeason();
    demandRank(player);
    demandOpponent(player, rankNum);
    demand(challenges(player).freeCount > 0, '今日挑战次数已用完');
    const legions = legionsOf(player, LegionIDList);
    demand(legions.length, '请选择上阵阵容');
    demand(!legions.some(({ defends }) => defends), '防守军团不能用于进攻');
    const kinds = new Set(legions.flatMap(({ soldiers }) => soldiers.map(({ kind }) => kind)));
    const { result, flags } = challengeRank(player, rankNum, legions);
    return {
      data: {
        ...result,
        newRankData: rankMe(player)!,
        legionChangeData: legions.map((legion) => legionRecord(player, legion)),
        soliderChangeData: [...kinds].map((kind) => soldierState(player, kind)),
        medicalSoliderData: hospital(player).medicalSoliderData,
        ...(flags.changed.length && { attackChangeFlag: flags.changed }),
        ...(flags.gone.length && { attackDeleteFlag: flags.gone }),
      },
    };
  },
  'soliderFight/getSoliderPVPRecords': (player) => ({
    data: { recordData: ladderOf(player).records, rankMe: rankMe(player) },
  }),
};
