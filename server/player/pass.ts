/**
 * The season pass. A player gets experience for what he does each day, and rewards for the levels that he reaches.
 * Rewards that he has not taken at the end of a season are kept, and his client is told to fetch them.
 */
import type { PassState } from '../../src/net/routes/pass';
import type { Bundle, PassRow, RewardObject } from '../../src/state/rows';
import { SEASON_DAYS, type SeasonTask, seasons, seasonTasks } from '../../world/offers/pass';
import { rowsOf } from '../../world/tables/build';
import { dayAfter, presentRound, switchToPeriod } from '../clock';
import { type Player, perPlayer } from '../Realm';
import { addToday, today } from './days';
import { type Deed, onDeed } from './deeds';
import { Ledger } from './goods/Ledger';
import { hasOpened } from './openings';

const seasonNow = () => presentRound(SEASON_DAYS);

const fresh = () => ({ season: seasonNow().number, level: 0, exp: 0, freeTaken: 0, paidTaken: 0, isPaid: false });
const storedPass = perPlayer('season', fresh);
type Pass = ReturnType<typeof fresh>;

/** Rewards from past seasons that the player has not got yet. */
const unclaimed = perPlayer('seasonRewards', () => ({ due: [] as RewardObject[] }));

const levelsOf = (player: Player): PassRow[] => rowsOf(player.realm.tables.$warlord);

const asReward = ({ yuanbao, ...bundle }: Bundle) => ({ ...bundle, addyuanbao: yuanbao ?? 0 });

/** Marks all rewards up to the player's level as taken, and returns them. Paid rewards need the paid pass. */
function takeRewards(player: Player, pass: Pass): RewardObject[] {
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
  const ledger = new Ledger(player);
  for (const reward of takeRewards(player, currentPass(player))) ledger.give(reward);
  return ledger;
}

/** Gives the rewards from past seasons; false when there were none. */
export function payOldSeasons(ledger: Ledger): boolean {
  // If a season has ended since the last request, this adds its rewards.
  currentPass(ledger.player);
  const due = unclaimed(ledger.player).due.splice(0);
  for (const reward of due) ledger.give(reward);
  return due.length > 0;
}

/** The player's pass. A new one begins with each season. */
export function currentPass(player: Player) {
  const pass = storedPass(player);
  const { number } = seasonNow();
  if (pass.season !== number) {
    const due = takeRewards(player, pass);
    switchToPeriod(pass, 'season', number, fresh);
    unclaimed(player).due.push(...due);
    // The client answers this event by asking for all rewards that wait.
    if (due.length) player.realm.push('pvpRankRewards', {}, player.uid);
  }
  return pass;
}

/** Experience between the present level and the next; 0 at the last level. */
const costOfNext = (player: Player): number =>
  levelsOf(player).find(({ level }) => level > storedPass(player).level)?.exp ?? 0;

/** Experience that the player can still gain before he has all levels. */
export const experienceToLastLevel = (player: Player): number => {
  const { level: reached, exp } = currentPass(player);
  return levelsOf(player).reduce((sum, { level, exp: cost }) => (level > reached ? sum + cost : sum), -exp);
};

export function addExperience(player: Player, amount: number): void {
  const pass = currentPass(player);
  pass.exp += amount;
  for (let cost = costOfNext(player); cost && pass.exp >= cost; cost = costOfNext(player)) {
    pass.exp -= cost;
    pass.level += 1;
  }
  if (!costOfNext(player)) pass.exp = 0;
}

/** The pass opens together with the daily tasks. It counts before that, too. */
export const hasPass = (player: Player): boolean => hasOpened(player, 'Activity');

const countOf = ({ deed }: SeasonTask) => `season/${deed}`;

export function passState(player: Player): PassState {
  const { season: number, level, exp, freeTaken, paidTaken, isPaid } = currentPass(player);
  const counts = today(player);
  const { begin } = seasonNow();
  const cost = costOfNext(player);
  const last = levelsOf(player).at(-1)?.exp ?? 0;
  return {
    warlordName: seasons.at(number % seasons.length)!,
    beginTime: begin,
    // The client shows the date of this moment, which must be the last day.
    endTime: dayAfter(begin, SEASON_DAYS) - 1,
    // At the last level the bar is shown full.
    warlordExpNow: cost ? exp : last,
    warlordExpMax: cost || last,
    warlordlevelNow: level,
    levelBaseNow: freeTaken,
    // Without the paid pass no paid reward waits.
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

/** Sends the state of the pass when a reward waits. The client then marks the button of the pass. */
export function tellOfRewards(player: Player): void {
  const state = passState(player);
  if (Math.min(state.levelBaseNow, state.levelAdvNow) < state.warlordlevelNow)
    player.realm.push('warlord', { data: state }, player.uid);
}

/**
 * Experience of which the player was not told yet, by realm and player. Gains within `GATHERING_MS` are told as one.
 */
const untold = new Map<string, number>();
const GATHERING_MS = 3000;

function tellOfExperience({ realm, uid }: Player, amount: number): void {
  const { store } = realm;
  const name = `${realm.id}/${uid}`;
  store.afterCommit(() => {
    const before = untold.get(name) ?? 0;
    untold.set(name, before + amount);
    if (before) return;
    setTimeout(() => {
      const addExp = untold.get(name)!;
      untold.delete(name);
      if (store.isOpen) store.transaction(() => realm.push('warlordPop', { data: { addExp } }, uid));
    }, GATHERING_MS).unref();
  });
}

/** If the pass has a task for this deed, counts it up to the limit for today, and gives the experience for it. */
export function countTask(player: Player, deed: Deed | 'online', times = 1): void {
  const task = seasonTasks.find((task) => task.deed === deed);
  if (!task) return;
  const counted = Math.min(times, task.times - (today(player)[countOf(task)] ?? 0));
  if (counted <= 0 || !experienceToLastLevel(player)) return;
  addToday(player, countOf(task), counted);
  addExperience(player, counted * task.exp);
  if (!hasPass(player)) return;
  tellOfRewards(player);
  tellOfExperience(player, counted * task.exp);
}

onDeed(countTask);
