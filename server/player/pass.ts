/**
 * The season pass of a player: experience for what he does each day, levels, and which of their rewards he has taken. Who
 * was away when a season ended finds what he had earned in his bag.
 */
import { DAY } from '../../src/engine/time/units';
import type { PassState } from '../../src/net/routes/pass';
import type { Bundle, PassRow } from '../../src/state/rows';
import { SEASON_DAYS, type SeasonTask, seasons, seasonTasks } from '../../world/offers/pass';
import { rowsOf } from '../../world/tables/build';
import { owned, type Player } from '../Realm';
import { countToday, today } from './days';
import { onDeed } from './deeds';
import { Ledger } from './goods/Ledger';
import { hasOpened } from './openings';

const FIRST_DAY = new Date(2024, 0, 1);

/** Number of the season that runs. */
const seasonNow = () =>
  Math.floor(Math.round((new Date().setHours(0, 0, 0, 0) - FIRST_DAY.getTime()) / DAY) / SEASON_DAYS);

function dayOf(season: number): number {
  const day = new Date(FIRST_DAY);
  return day.setDate(day.getDate() + season * SEASON_DAYS);
}

const fresh = () => ({ season: seasonNow(), level: 0, exp: 0, freeTaken: 0, paidTaken: 0, isPaid: false });
const kept = owned('season', fresh);

const levelsOf = (player: Player): PassRow[] => rowsOf(player.realm.tables.$warlord);

const asReward = ({ yuanbao, ...bundle }: Bundle) => ({ ...bundle, addyuanbao: yuanbao ?? 0 });

/** Gives all that is due: the free rewards up to the level, and the paid ones with the tier. */
export function claim(player: Player, ledger = new Ledger(player)): Ledger {
  const pass = kept(player);
  for (const { level, basetask, advtask } of levelsOf(player)) {
    if (level > pass.level) continue;
    if (level > pass.freeTaken) ledger.give(asReward(basetask));
    if (pass.isPaid && level > pass.paidTaken) ledger.give(asReward(advtask));
  }
  pass.freeTaken = pass.level;
  if (pass.isPaid) pass.paidTaken = pass.level;
  return ledger;
}

/** The pass of the season that runs. What was left of the last one goes into the ledger, if there is one to tell of it. */
export function season(player: Player, ledger?: Ledger) {
  const pass = kept(player);
  if (pass.season !== seasonNow()) {
    claim(player, ledger);
    Object.assign(pass, fresh());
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
  const cost = costOfNext(player);
  const last = levelsOf(player).at(-1)?.exp ?? 0;
  return {
    warlordName: seasons[number % seasons.length]!,
    beginTime: dayOf(number),
    endTime: dayOf(number + 1),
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
