/**
 * The carnival. For two weeks, purchases count for the player and for the whole realm. In the days after that, players
 * take the rewards for which the realm has voted. Then the next carnival begins.
 */
import type { CarnivalRow, RewardObject } from '../../src/state/rows';
import { rowsOf } from '../../world/tables/build';
import { itemIds } from '../../world/tables/items/ids';
import { dayAfter, presentRound, switchToPeriod, timeNow } from '../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../Realm';
import { demand, refuse } from '../refuse';
import { onDeed } from './deeds';
import { purchaseBonuses } from './pay/products';

const COUNTS = 14;
/** The carnival's rules tell players this number. */
const PAYS = 4;
const CHOICES = 3;
/** Price of one ballot, in yuan. */
const FOR_A_BALLOT = 6;

function roundNow() {
  const { number, begin } = presentRound(COUNTS + PAYS);
  return { number, begin, end: dayAfter(begin, COUNTS), close: dayAfter(begin, COUNTS + PAYS) };
}

const isCounting = () => timeNow() < roundNow().end;

/** A purchase belongs to the day on which it was ordered, even if it is credited later. */
function isInTime(ordered: number): boolean {
  const { begin, end } = roundNow();
  return isCounting() || (ordered >= begin && ordered < end);
}

const ownFresh = () => ({
  round: roundNow().number,
  points: 0,
  claimed: [] as number[],
  claimedOfAll: [] as number[],
  /** Tickets for each choice, by step. */
  votes: {} as Record<number, number[]>,
});
const carnivalOfPlayer = perPlayer('carnival', ownFresh);
const allFresh = () => ({ round: roundNow().number, points: 0, votes: {} as Record<number, number[]> });
const carnivalOfRealm = perRealm('carnival', allFresh);

const own = (player: Player) => switchToPeriod(carnivalOfPlayer(player), 'round', roundNow().number, ownFresh);
const all = (realm: Realm) => switchToPeriod(carnivalOfRealm(realm), 'round', roundNow().number, allFresh);

const stepsOf = ({ tables }: Realm): CarnivalRow[] => rowsOf(tables.$carnival);

/**
 * Points that the server adds, as if more players took part, so that a small realm reaches the rewards, too. They grow
 * until the last evening.
 */
const CROWD = 110_000;
function imaginedPoints(): number {
  const { begin, end } = roundNow();
  return Math.floor(CROWD * Math.min(1, (timeNow() - begin) / (end - begin)) ** 1.2);
}
const pointsOfAll = (realm: Realm) => all(realm).points + imaginedPoints();

/** Votes for each choice, with those that the server adds. These favour another choice in each carnival. */
function ticketsFor(realm: Realm, step: number): number[] {
  const { number } = roundNow();
  const votes = all(realm).votes[step] ?? [];
  const share = (choice: number) => 1 + (Math.abs(number * 7 + step * 5 + choice * 3) % 4);
  return Array.from(
    { length: CHOICES },
    (_, choice) => (votes[choice] ?? 0) + Math.floor((imaginedPoints() / 4000) * share(choice)),
  );
}

/** The choice with most votes. When several have the same number, the player's own votes decide. */
function winnerFor(player: Player, step: number): number {
  const tickets = ticketsFor(player.realm, step);
  const ownVotes = own(player).votes[step] ?? [];
  const best = Math.max(...tickets);
  const tied = tickets.flatMap((count, choice) => (count === best ? [choice] : []));
  return tied.reduce((winner, choice) => ((ownVotes[choice] ?? 0) > (ownVotes[winner] ?? 0) ? choice : winner));
}

export function carnivalState(player: Player) {
  const { begin, end, close } = roundNow();
  const { points, claimed, claimedOfAll } = own(player);
  return {
    carnivalData: {
      carnivalNum: points,
      stageList: claimed,
      stageListAll: claimedOfAll,
      beginTime: begin,
      // The client shows the date of this moment, which must be the last day.
      endTime: end - 1,
    },
    carnivalDataServer: {
      carnivalNum: pointsOfAll(player.realm),
      voteList: stepsOf(player.realm).map((_, step) =>
        ticketsFor(player.realm, step).map((ticketNum) => ({ ticketNum })),
      ),
      itemList: [{ items: [{ id: itemIds.ballot }] }],
      rewardBeginTime: end,
      rewardEndTime: close - 1,
    },
  };
}

/** The reward of a step that the player has reached. It is marked as taken. */
export function takeReward(player: Player, step: number, isOfAll: boolean): RewardObject {
  const row = stepsOf(player.realm)[step] ?? refuse('没有这一档奖励');
  const record = own(player);
  const claimed = isOfAll ? record.claimedOfAll : record.claimed;
  demand(record.points >= row.pgrade, '个人狂欢值未达到要求');
  if (isOfAll) {
    demand(pointsOfAll(player.realm) >= row.sgrade, '未解锁该阶段！');
    demand(!isCounting(), '领奖时间未到');
  }
  demand(!claimed.includes(step), '奖励已领取！');
  claimed.push(step);
  return isOfAll ? row.sreward[winnerFor(player, step)]! : row.preward;
}

export function vote(player: Player, step: number, choice: number, tickets: number): void {
  const row = stepsOf(player.realm)[step] ?? refuse('没有这一档奖励');
  const record = own(player);
  demand(isCounting(), '投票已经结束');
  demand(Number.isInteger(choice) && choice >= 0 && choice < CHOICES, '没有这一项奖励');
  demand(Number.isInteger(tickets) && tickets > 0, '请选择数量');
  demand(record.points >= row.pgrade && pointsOfAll(player.realm) >= row.sgrade, '未达到投票条件！');
  for (const { votes } of [record, all(player.realm)]) {
    votes[step] ??= Array<number>(CHOICES).fill(0);
    votes[step][choice]! += tickets;
  }
}

onDeed((player, deed, yuan, ordered = timeNow()) => {
  if (deed !== 'recharge' || !isInTime(ordered)) return;
  own(player).points += yuan;
  all(player.realm).points += yuan;
});
purchaseBonuses.push((_, yuan, ordered) =>
  isInTime(ordered) && yuan >= FOR_A_BALLOT
    ? { items: [{ id: itemIds.ballot, count: Math.floor(yuan / FOR_A_BALLOT) }] }
    : null,
);
