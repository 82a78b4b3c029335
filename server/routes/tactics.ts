/** The tactics mode: the start and the end of its wars, sweeps, and the saves of its stories. */
import type { Answers } from '../answers';
import { countToday, today } from '../player/days';
import { heroes } from '../player/heroes';
import { Ledger } from '../player/Ledger';
import { formations, standing } from '../player/lineup';
import { enemiesOf, foodCost, loot, settle } from '../player/spoils';
import { formula } from '../player/tables';
import { owned, type Player } from '../Realm';
import { demand, refuse } from '../refuse';

/** The war that the player is in, and those that have been won. */
const wars = owned('wars', () => ({ now: 0, won: [] as number[] }));

const MOST_OF_A_DAY = 50;
const MOST_OF_A_WAR = 10;

const warCounts = (player: Player, gkId: number) => ({
  totalCntMax: MOST_OF_A_DAY,
  totalCnt: today(player)['wars'] ?? 0,
  gkCntMax: MOST_OF_A_WAR,
  gkCnt: today(player)[`war ${gkId}`] ?? 0,
});

function countWar(player: Player, gkId: number, times = 1): void {
  countToday(player, 'wars', times);
  countToday(player, `war ${gkId}`, times);
  const { totalCnt, gkCnt } = warCounts(player, gkId);
  demand(totalCnt <= MOST_OF_A_DAY && gkCnt <= MOST_OF_A_WAR, '今日次数已用完');
}

/** Who fights there, and how strong they are. */
function enemiesIn(player: Player, gkId: number) {
  const { $dic_gk, $dataTroops } = player.realm.tables;
  const stage = $dic_gk[gkId] ?? refuse('没有这场战役');
  const troop = $dataTroops.find((row) => row?.warid === gkId) ?? refuse('没有这场战役');
  const [lowest = 1, highest = lowest] = stage.enemy_lv.split('&').map(Number);
  return { enemies: enemiesOf(player, troop.id), level: Math.round((lowest + highest) / 2) };
}

const SLOTS = 10;
const LARGEST_SAVE = 500_000;

const slotOf = (player: Player, id: number) => {
  demand(Number.isInteger(id) && id >= 0 && id < SLOTS, '没有这个存档位');
  return owned(`story${id}`, () => ({ time: '', data: '' }))(player);
};

const two = (value: number) => String(value).padStart(2, '0');
function clockText(): string {
  const now = new Date();
  const day = [now.getFullYear(), two(now.getMonth() + 1), two(now.getDate())].join('-');
  return `${day} ${two(now.getHours())}:${two(now.getMinutes())}`;
}

export const answers: Answers = {
  'srpg/querysweep': (player, { gkId }) => ({ data: warCounts(player, gkId) }),
  'srpg/sbattlebegincount': (player, { gkId }) => {
    enemiesIn(player, gkId);
    countWar(player, gkId);
    wars(player).now = gkId;
    return { data: warCounts(player, gkId) };
  },
  'srpg/sweepcity': (player, { gkId, count }) => {
    demand(Number.isInteger(count) && count > 0, '数量有误');
    demand(wars(player).won.includes(gkId), '请先赢得这场战役');
    countWar(player, gkId, count);
    new Ledger(player).item(formula(player.realm, 137), -count);
    const { enemies, level } = enemiesIn(player, gkId);
    const team = standing(formations(player).kept[0]!.formation);
    const ledger = new Ledger(player);
    const haul = { gold: 0, food: 0 };
    for (let swept = 0; swept < count; swept++) {
      const { gold, food } = loot(ledger, enemies, level, team);
      haul.gold += gold;
      haul.food += food;
    }
    return { data: settle(ledger, haul, foodCost(team.length, level) * count, team, { sweep: true }) };
  },
  'game/battleendrewardszhanqi': (player, { actors, isVictory, gkId }) => {
    const own = wars(player);
    demand(own.now === gkId, '战斗已经结算');
    own.now = 0;
    const { enemies, level } = enemiesIn(player, gkId);
    const present = heroes(player);
    const team = actors.map(({ actorID }) => actorID).filter((id) => present[id]);
    const ledger = new Ledger(player);
    const haul = isVictory ? loot(ledger, enemies, level, team) : { gold: 0, food: 0 };
    if (isVictory && !own.won.includes(gkId)) own.won.push(gkId);
    return { data: settle(ledger, haul, foodCost(team.length, level), team) };
  },
  'srpg/getsrpgpvpplayer': () => ({ data: {} }),

  'zhanqi/getallhistory': (player) => ({
    data: Array.from({ length: SLOTS }, (_, ID) => ({ ID, time: slotOf(player, ID).time })).filter(({ time }) => time),
  }),
  'zhanqi/uploadhistory': (player, { ID, data }) => {
    demand(data.length <= LARGEST_SAVE, '存档过大');
    const slot = Object.assign(slotOf(player, ID), { time: clockText(), data });
    return { data: { time: slot.time } };
  },
  'zhanqi/downloadhistory': (player, { ID }) => {
    const { data } = slotOf(player, ID);
    demand(data, '这里没有存档');
    return { data: { data } };
  },
};
