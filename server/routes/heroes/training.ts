/** Training grounds, where heroes learn while the player does something else. */
import { number } from '../../../src/engine/expr/index';
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER } from '../../../src/state/ids';
import type { HeroRecord, TrainingRow } from '../../../src/state/rows';
import type { Answers } from '../../answers';
import { dayAfter, midnight, timeNow } from '../../clock';
import { addToday, today } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { Ledger } from '../../player/goods/Ledger';
import { addHeroExperience, heroOf, leaderLevel } from '../../player/heroes/heroes';
import { demandFree, removeFromFormation } from '../../player/heroes/lineup';
import { type Slot, training } from '../../player/heroes/training';
import { demandPlace } from '../../player/lands/farms';
import { profile } from '../../player/profile';
import { formula } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const rowOf = (player: Player, eventID: number): TrainingRow =>
  player.realm.tables.$training.find((row) => row?.ev === eventID) ?? refuse('这里不能修炼');

/** Name of today's counter of milliseconds in training. */
const TRAINED = 'trained';

/** Milliseconds that heroes may train in a day. */
const dailyTime = (player: Player) => formula(player.realm, formulaIds.trainingTime, { vipLV: profile(player).vip_lv });

function state(player: Player) {
  const ownTraining = training(player);
  if (!ownTraining.since) return { exerciseState: { time: today(player)[TRAINED] ?? 0, state: false } };
  // When the day has ended meanwhile, the client must hear that the time is used up. It then ends the training.
  const now = timeNow();
  const isOver = endOf(player) < now;
  return {
    exerciseState: { time: isOver ? dailyTime(player) + 1 : ownTraining.used + now - ownTraining.since, state: true },
  };
}

/** Training ends at midnight, or earlier when the time for the day is used up. */
function endOf(player: Player): number {
  const { since, used } = training(player);
  return Math.min(timeNow(), dayAfter(midnight(since)), since + dailyTime(player) - used);
}

/** Empties a slot, and gives its hero the experience that he has earned there. */
function release(player: Player, slot: Slot): HeroRecord[] {
  const { eventID, actorID, beginTime } = slot;
  Object.assign(slot, { actorID: 0, beginTime: 0 });
  if (!actorID) return [];
  const second = Math.max(0, Math.floor((endOf(player) - beginTime) / 1000));
  const names = { unLockCount: training(player).slots.length, second, actorID, slotID: eventID };
  const hero = heroOf(player, actorID);
  addHeroExperience(player, hero, Math.floor(number(rowOf(player, eventID).formula, names)));
  return [hero];
}

function take(player: Player, { mapID, eventID, actorID }: Omit<Slot, 'beginTime'>) {
  const { slots } = training(player);
  const slot =
    slots.find((candidate) => candidate.mapID === mapID && candidate.eventID === eventID) ?? refuse('该修炼位尚未解锁');
  demand(actorID !== LEADER, '明月不能修炼');
  const oldSlot = slots.find((other) => other.actorID === actorID);
  const freed = [...(oldSlot ? release(player, oldSlot) : []), ...release(player, slot)];
  demandFree(player, [actorID]);
  removeFromFormation(player, [actorID]);
  return { slot: Object.assign(slot, { actorID, beginTime: timeNow() }), freed };
}

export const answers: Answers = {
  'exercise/getunlockpositiondata': (player) => ({
    data: { positionData: training(player).slots, ...state(player) },
  }),
  'exercise/unlockposition': (player, { mapID, eventID }) => {
    const { lvl, consume } = rowOf(player, eventID);
    const { slots } = training(player);
    demandPlace({ mapID, eventID });
    demand(!slots.some((slot) => slot.eventID === eventID), '该修炼位已经解锁');
    demand(leaderLevel(player) >= lvl, `明月需达到${lvl}级`);
    const ledger = new Ledger(player);
    ledger.money('yuanbao', -consume);
    slots.push({ mapID, eventID, actorID: 0, beginTime: 0 });
    return { data: ledger.moneyTotals };
  },
  'exercise/startexercisenew': (player, { data }) => {
    const ownTraining = training(player);
    demand(!ownTraining.since, '武将正在修炼');
    demand(data.length, '请先安排武将');
    demand(state(player).exerciseState.time < dailyTime(player), '今日修炼时间已用完');
    for (const wish of data) take(player, wish);
    Object.assign(ownTraining, { since: timeNow(), used: today(player)[TRAINED] ?? 0 });
    reportDeed(player, 'train', data.length);
    return { data: { exerciseData: ownTraining.slots, ...state(player) } };
  },
  'exercise/actorexercise': (player, wish) => {
    demand(training(player).since, '修炼尚未开始');
    const { slot, freed } = take(player, wish);
    reportDeed(player, 'train');
    return { data: { actorsData: [...freed, heroOf(player, wish.actorID)], execiseData: slot } };
  },
  'exercise/stopexercisenew': (player) => {
    const ownTraining = training(player);
    demand(ownTraining.since, '修炼尚未开始');
    const end = endOf(player);
    const actorsData = ownTraining.slots.flatMap((slot) => release(player, slot));
    // After midnight, this time belongs to yesterday.
    if (midnight(ownTraining.since) === midnight()) addToday(player, TRAINED, end - ownTraining.since);
    ownTraining.since = 0;
    return { data: { actorsData, ...state(player) } };
  },
  'exercise/startexercise': () => ({ data: {} }),
  'exercise/getexercisedata': () => ({ data: {} }),
  'exercise/stopexercise': () => ({ data: {} }),
};
