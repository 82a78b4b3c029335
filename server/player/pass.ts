/**
 * The season pass of a player: experience for what he does each day, levels, and which of their rewards he has taken. What
 * he has not taken when a season ends waits for him, and his client is told to fetch it.
 */
import type { PassState } from '../../src/net/routes/pass';
import type { Bundle, PassRow, RewardObject } from '../../src/state/rows';
import { SEASON_DAYS, type SeasonTask, seasons, seasonTasks } from '../../world/offers/pass';
import { rowsOf } from '../../world/tables/build';
import { dayAfter, roundOf, turnTo } from '../clock';
import { owned, type Player } from '../Realm';
import { countToday, today } from './days';
import { onDeed } from './deeds';
import { Ledger } from './goods/Ledger';
import { hasOpened } from './openings';

/** The season that runs. */
const seasonNow = () => roundOf(SEASON_DAYS);

const fresh = () => ({ season: seasonNow().number, level: 0, exp: 0, freeTaken: 0, paidTaken: 0, isPaid: false });
const kept = owned('season', fresh);

/** Rewards of seasons that are over. */
const left = owned('seasonRewards', () => ({ due: [] as RewardObject[] }));

const levelsOf = (player: Player): PassRow[] => rowsOf(player.realm.tables.$warlord);

const asReward = ({ yuanbao, ...bundle }: Bundle) => ({ ...bundle, addyuanbao: yuanbao ?? 0 });

/** All that is due, which counts as taken from now on: the free rewards up to the level, and the paid ones with the tier. */
function takeRewards(player: Player): RewardObject[] {
  const pass = kept(player);
  const due = levelsOf(player).flatMap(({ level, basetask, advtask }) => {
    if (level > pass.level) return [];
    const isPaid = pass.isPaid && level > pass.paidTaken;
    return [...(level > pass.freeTaken ? [asReward(basetask)] : []), ...(isPaid ? [asReward(advtask)] : [])];
  });
  pass.freeTaken = pass.level;
  if (pass.isPaid) pass.paidTaken = pass.level;
  return due;
}

export function claim(player: Player): Ledger {
  season(player);
  const ledger = new Ledger(player);
  for (const reward of takeRewards(player)) ledger.give(reward);
  return ledger;
}

/** Gives what was left of earlier seasons; false when there was nothing. */
export function payOldSeasons(ledger: Ledger): boolean {
  season(ledger.player);
  const due = left(ledger.player).due.splice(0);
  for (const reward of due) ledger.give(reward);
  return due.length > 0;
}

/** The pass of the season that runs. */
export function season(player: Player) {
  const pass = kept(player);
  const { number } = seasonNow();
  if (pass.season !== number) {
    const due = takeRewards(player);
    turnTo(pass, 'season', number, fresh);
    left(player).due.push(...due);
    // The client then asks for all that waits for it, as it does at each log-in.
    if (due.length) player.realm.push('pvpRankRewards', {}, player.uid);
  }
  return pass;
}

/** What the next level still takes; nothing at the last one. */
const costOfNext = (player: Player): number =>
  levelsOf(player).find(({ level }) => level > kept(player).level)?.exp ?? 0;

/** Experience that the pass can still take. */
export const roomFor = (player: Player): number => {
  const { level: reached, exp } = season(player);
  return levelsOf(player).reduce((sum, { level, exp: cost }) => (level > reached ? sum + cost : sum), -exp);
};

export function learn(player: Player, amount: number): void {
  const pass = season(player);
  pass.exp += amount;
  for (let cost = costOfNext(player); cost && pass.exp >= cost; cost = costOfNext(player)) {
    pass.exp -= cost;
    pass.level += 1;
  }
  if (!costOfNext(player)) pass.exp = 0;
}

/** It counts what the tasks of the day ask for, and comes with them; what was done before is not lost. */
export const hasPass = (player: Player): boolean => hasOpened(player, 'Activity');

const countOf = ({ deed }: SeasonTask) => `season/${deed}`;

export function passState(player: Player): PassState {
  const { season: number, level, exp, freeTaken, paidTaken, isPaid } = season(player);
  const counts = today(player);
  const { begin } = seasonNow();
  const cost = costOfNext(player);
  const last = levelsOf(player).at(-1)?.exp ?? 0;
  return {
    warlordName: seasons.at(number % seasons.length)!,
    beginTime: begin,
    // The page names its date, which is the last day of the season.
    endTime: dayAfter(begin, SEASON_DAYS) - 1,
    // At the end the last level stands there as it was reached.
    warlordExpNow: cost ? exp : last,
    warlordExpMax: cost || last,
    warlordlevelNow: level,
    levelBaseNow: freeTaken,
    // Without the tier nothing waits there.
    levelAdvNow: isPaid ? paidTaken : level,
    warlordState: Number(isPaid),
    warlordTask: seasonTasks.map((task) => {
      const times = Math.min(counts[countOf(task)] ?? 0, task.times);
      return {
        message: task.message,
        receiveTimes: times,
        receiveTimesMax: task.times,
        receiveExp: times * task.exp,
        receiveExpMax: task.times * task.exp,
      };
    }),
  };
}

/** Lights the sign at the pass, which the client takes from this news: only when there is something to claim. */
export function tellOfRewards(player: Player): void {
  const state = passState(player);
  if (Math.min(state.levelBaseNow, state.levelAdvNow) < state.warlordlevelNow)
    player.realm.push('warlord', { data: state }, player.uid);
}

/** Counts a task, as often as it gives something today, and tells the player what it gave. */
export function advance(player: Player, deed: SeasonTask['deed'], times = 1): void {
  const task = seasonTasks.find((one) => one.deed === deed);
  if (!task) return;
  const counted = Math.min(times, task.times - (today(player)[countOf(task)] ?? 0));
  if (counted <= 0 || !roomFor(player)) return;
  countToday(player, countOf(task), counted);
  learn(player, counted * task.exp);
  if (!hasPass(player)) return;
  tellOfRewards(player);
  player.realm.push('warlordPop', { data: { addExp: counted * task.exp } }, player.uid);
}

export const isOver = (player: Player, deed: SeasonTask['deed']): boolean => {
  const task = seasonTasks.find((one) => one.deed === deed);
  return !task || (today(player)[countOf(task)] ?? 0) >= task.times;
};

onDeed((player, deed, times) => {
  if (seasonTasks.some((task) => task.deed === deed)) advance(player, deed as SeasonTask['deed'], times);
});
