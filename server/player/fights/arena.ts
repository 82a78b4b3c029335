/** The arena: everybody has a rank, and takes that of a better one by beating them. */
import type { RewardTier } from '../../../src/state/rows';
import { ARENA_FIGHT_PRICE } from '../../../src/state/sharedRules';
import { offers } from '../../../world/index';
import { midnight, turnTo } from '../../clock';
import { owned, type Player, type Realm, shared } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { countToday, today } from '../days';
import { itemCount } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { profile, rivalsOn } from '../profile';
import { config, formula } from '../tables';

/** Players from the first rank on. */
export const ladder = shared('arena', (realm) => ({ order: rivalsOn(realm) }));

interface Opponent {
  uid: number;
  rankNum: number;
}

/** Whom the player may challenge now, as he was last shown them. */
const own = owned('arena', () => ({ offered: [] as number[], shown: [] as Opponent[] }));

const newDay = () => ({ day: midnight(), ranks: {} as Record<number, number> });
const beforeToday = shared('arenaToday', newDay);

/** The ranks at midnight of those who have changed them since; 0 for whoever had none. */
const ranksAtMidnight = (realm: Realm) => turnTo(beforeToday(realm), 'day', midnight(), newDay).ranks;

/** Ranks begin with 1. Whoever has never been there would stand last. */
export function rankOf({ realm, uid }: Player): number {
  const { order } = ladder(realm);
  const place = order.indexOf(uid);
  return (place < 0 ? order.length : place) + 1;
}

/** Only somebody who comes to the arena takes a place in it, and is paid for that from the next day on. */
function enter({ realm, uid }: Player): void {
  const { order } = ladder(realm);
  if (order.includes(uid)) return;
  order.push(uid);
  ranksAtMidnight(realm)[uid] = 0;
}

const OPPONENTS = 3;
/** How far above the player they stand, in parts of the own rank. */
const DISTANCES = [0.95, 0.8, 0.65];

/** Three opponents, the same ones until one of them has been fought. */
export function opponents(player: Player): Opponent[] {
  enter(player);
  const rank = rankOf(player);
  const { order } = ladder(player.realm);
  const mine = own(player);
  if (!mine.offered.length) {
    const wanted = DISTANCES.map((part, index) => Math.min(Math.floor(rank * part), rank - index - 1));
    const ranks = rank > OPPONENTS ? wanted : [1, 2, 3, 4].filter((other) => other !== rank).slice(0, OPPONENTS);
    mine.offered = ranks.flatMap((place) => order[place - 1] ?? []);
  }
  mine.shown = mine.offered
    .map((uid) => ({ uid, rankNum: order.indexOf(uid) + 1 }))
    .sort((a, b) => a.rankNum - b.rankNum);
  return mine.shown;
}

/** Ways to pay for a challenge, as the client numbers them. */
const PAYMENTS: Readonly<Record<number, (player: Player, ledger: Ledger) => void>> = {
  1: (player) => {
    demand(countToday(player, 'arena') <= config(player.realm, 'jingjichangmianfeicishu'), '今日免费次数已用完');
  },
  2: (player, ledger) => {
    demandPurchase(player);
    ledger.pay('yuanbao', -ARENA_FIGHT_PRICE);
  },
  3: (player, ledger) => {
    demandPurchase(player);
    const token = formula(player.realm, 66);
    if (itemCount(player, token)) ledger.item(token, -1);
    else ledger.pay('yuanbao', -ARENA_FIGHT_PRICE);
  },
};

function demandPurchase(player: Player): void {
  const most = profile(player).vip_lv * config(player.realm, 'jingjichangfufeicishu');
  demand(countToday(player, 'arenaBought') <= most, '购买次数不足');
}

export const attempts = (player: Player) => ({
  freeCount: today(player)['arena'] ?? 0,
  buyCount: today(player)['arenaBought'] ?? 0,
});

/** The client names a rank and means the person whom it showed there. */
export function challenge(player: Player, rankNum: number, payment: number) {
  const opponent = own(player).shown?.find((other) => other.rankNum === rankNum);
  demand(opponent && ladder(player.realm).order[rankNum - 1] === opponent.uid, '对手的排名已变化，请刷新');
  const ledger = new Ledger(player);
  (PAYMENTS[payment] ?? refuse('挑战次数不足'))(player, ledger);
  Object.assign(own(player), { offered: [], shown: [] });
  return { rival: { uid: opponent.uid, realm: player.realm }, ledger };
}

/** The winner takes the better one of the two ranks. */
export function beat({ realm, uid }: Player, rival: number): void {
  const { order } = ladder(realm);
  const [mine, theirs] = [order.indexOf(uid), order.indexOf(rival)];
  if (theirs < 0 || theirs > mine) return;
  const ranks = ranksAtMidnight(realm);
  ranks[uid] ??= mine + 1;
  ranks[rival] ??= theirs + 1;
  [order[mine], order[theirs]] = [rival, uid];
}

export const tierOf = (rank: number): RewardTier | undefined =>
  offers.arenaTiers.find(({ range }) => rank >= range[0] && rank <= range.at(-1)!);

/** The reward of the days since the last one, by the rank at midnight; null when there is none to pay. */
export function dueReward(player: Player): RewardTier | null {
  const { realm, uid } = player;
  const rank = ranksAtMidnight(realm)[uid] ?? ladder(realm).order.indexOf(uid) + 1;
  if (!rank || today(player)['arenaPaid']) return null;
  countToday(player, 'arenaPaid');
  return tierOf(rank) ?? null;
}
