/** The famous generals, who grow with each defeat. Sweeps beat them without a battle. */
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { addToday } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { demandTroop } from '../../player/fights/battle';
import { generalAt, generalRecord, meetGeneral, untilNextWeek, wasCalmed } from '../../player/fights/generals';
import { enemiesOf, foodCost, loot, settle } from '../../player/fights/spoils';
import { Ledger } from '../../player/goods/Ledger';
import { teamOf } from '../../player/heroes/lineup';
import { demand, refuse } from '../../refuse';

/** Most levels by which the script of a map may lower a general at once. */
const MOST_LEVELS = 5;
const MOST_SWEEPS = 20;

export const answers: Answers = {
  'tianti/addnpcLevel': (player, { value, ...place }) => {
    demand(Number.isInteger(value) && value >= -MOST_LEVELS, '请求有误');
    // Scripts may only lower the level. It rises when the general is beaten.
    demand(value < 0, '不能提升名将等级');
    const general = meetGeneral(player, place);
    general.count = Math.max(0, general.count + value);
    return { data: generalRecord(general) };
  },
  'tianti/resetnpclevel': (player, place) => {
    const general = generalAt(player, place) ?? refuse('请先成功挑战名将');
    demand(!wasCalmed(general), '本周已使用过该功能');
    Object.assign(general, { count: 0, calmed: timeNow() });
    return { data: { tiantiData: { count: 0, resetCount: 1 }, nextRefreshTime: untilNextWeek() } };
  },
  'tianti/getnpcdetail': (player, place) => {
    const general = generalAt(player, place);
    return { data: { nextRefreshTime: general && wasCalmed(general) ? untilNextWeek() : 0 } };
  },
  'tianti/sweepnpc': (player, { troopID, ...place }) => {
    demandTroop(place.mapID, troopID);
    const general = generalAt(player, place);
    demand(general && general.count > 0, '请先成功挑战名将');
    demand(addToday(player, 'generalSweeps') <= MOST_SWEEPS, '今日扫荡次数已用完');
    reportDeed(player, 'sweep');
    const ledger = new Ledger(player);
    const team = teamOf(player);
    const haul = loot(ledger, enemiesOf(player, troopID), general.count, team);
    const settlement = settle(ledger, haul, foodCost(team.length, general.count), team, { sweep: true });
    return { data: { ...settlement, tiantiData: generalRecord(general) } };
  },
};
