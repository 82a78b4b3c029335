/** The arena. Every player has a rank, and takes the rank of a better one by beating him. */
import { formulaIds } from '../../../src/state/formulaIds';
import type { RewardTier } from '../../../src/state/rows';
import { ARENA_FIGHT_PRICE } from '../../../src/state/sharedRules';
import { offers } from '../../../world/index';
import { midnight, switchToPeriod } from '../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { addToday, today } from '../days';
import { itemCount } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { profile, rivalsOn } from '../profile';
import { configValue, formula } from '../tables';

/** The players in order of their ranks, the best first. */
export const arena = perRealm('arena', (realm) => ({ order: rivalsOn(realm) }));

interface Opponent {
  uid: number;
  rankNum: number;
}

/** The opponents that a player may challenge, and their ranks as he last saw them. */
const challenges = perPlayer('arena', () => ({ offered: [] as number[], shown: [] as Opponent[] }));

const newDay = () => ({ day: midnight(), ranks: {} as Record<number, number> });
const beforeToday = perRealm('arenaToday', newDay);

/** The ranks at midnight of players whose rank has changed since; 0 for a player who had none. */
const ranksAtMidnight = (realm: Realm) => switchToPeriod(beforeToday(realm), 'day', midnight(), newDay).ranks;

/** The first rank is 1. A player who has never been to the arena counts as the last one. */
export function arenaRank({ realm, uid }: Player): number {
  const { order } = arena(realm);
  const index = order.indexOf(uid);
  return (index < 0 ? order.length : index) + 1;
}

/** A player gets a rank when he first comes to the arena. He is paid for it from the next day on. */
function enter({ realm, uid }: Player): void {
  const { order } = arena(realm);
  if (order.includes(uid)) return;
  order.push(uid);
  ranksAtMidnight(realm)[uid] = 0;
}

const OPPONENTS = 3;
/** The opponents' ranks, as parts of the player's own. */
const DISTANCES = [0.95, 0.8, 0.65];

/** The three opponents stay the same until the player has fought one of them. */
export function arenaOpponents(player: Player): Opponent[] {
  enter(player);
  const rank = arenaRank(player);
  const { order } = arena(player.realm);
  const record = challenges(player);
  if (!record.offered.length) {
    const ranksAbove = DISTANCES.map((part, index) => Math.min(Math.floor(rank * part), rank - index - 1));
    const ranks = rank > OPPONENTS ? ranksAbove : [1, 2, 3, 4].filter((other) => other !== rank).slice(0, OPPONENTS);
    record.offered = ranks.flatMap((rank) => order[rank - 1] ?? []);
  }
  record.shown = record.offered
    .map((uid) => ({ uid, rankNum: order.indexOf(uid) + 1 }))
    .sort((a, b) => a.rankNum - b.rankNum);
  return record.shown;
}

/** The ways to pay for a challenge, by the client's numbers. */
const PAYMENTS: Readonly<Record<number, (player: Player, ledger: Ledger) => void>> = {
  1: (player) => {
    demand(addToday(player, 'arena') <= configValue(player.realm, 'jingjichangmianfeicishu'), '今日免费次数已用完');
  },
  2: (player, ledger) => {
    demandPurchase(player);
    ledger.money('yuanbao', -ARENA_FIGHT_PRICE);
  },
  3: (player, ledger) => {
    demandPurchase(player);
    const token = formula(player.realm, formulaIds.challengeToken);
    if (itemCount(player, token)) ledger.item(token, -1);
    else ledger.money('yuanbao', -ARENA_FIGHT_PRICE);
  },
};

function demandPurchase(player: Player): void {
  const most = profile(player).vip_lv * configValue(player.realm, 'jingjichangfufeicishu');
  demand(addToday(player, 'arenaBought') <= most, '购买次数不足');
}

export const attempts = (player: Player) => ({
  freeCount: today(player)['arena'] ?? 0,
  buyCount: today(player)['arenaBought'] ?? 0,
});

/** The request names only a rank. It is refused when somebody else holds that rank by now. */
export function challenge(player: Player, rankNum: number, payment: number) {
  const opponent = challenges(player).shown?.find((other) => other.rankNum === rankNum);
  demand(opponent && arena(player.realm).order[rankNum - 1] === opponent.uid, '对手的排名已变化，请重新挑战');
  const ledger = new Ledger(player);
  (PAYMENTS[payment] ?? refuse('挑战次数不足'))(player, ledger);
  Object.assign(challenges(player), { offered: [], shown: [] });
  return { rival: { uid: opponent.uid, realm: player.realm }, ledger };
}

/** The winner gets the better of the two ranks, and the loser the other one. */
export function takeRankOf({ realm, uid }: Player, rival: number): void {
  const { order } = arena(realm);
  const [mine, theirs] = [order.indexOf(uid), order.indexOf(rival)];
  if (theirs < 0 || theirs > mine) return;
  const ranks = ranksAtMidnight(realm);
  ranks[uid] ??= mine + 1;
  ranks[rival] ??= theirs + 1;
  [order[mine], order[theirs]] = [rival, uid];
}

export const arenaTier = (rank: number): RewardTier | undefined =>
  offers.arenaTiers.find(({ range }) => rank >= range[0] && rank <= range.at(-1)!);

/** Today's reward for the player's rank at midnight, with that rank; null when he has had it or had no rank. */
export function dueReward(player: Player): (RewardTier & { rank: number }) | null {
  const { realm, uid } = player;
  const rank = ranksAtMidnight(realm)[uid] ?? arena(realm).order.indexOf(uid) + 1;
  if (!rank || today(player)['arenaPaid']) return null;
  addToday(player, 'arenaPaid');
  const tier = arenaTier(rank);
  return tier ? { ...tier, rank } : null;
}
