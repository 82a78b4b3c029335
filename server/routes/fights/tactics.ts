/** The tactics mode: the start and the end of its wars, sweeps, and saves. */
import { formulaIds } from '../../../src/state/formulaIds';
import type { Answers } from '../../answers';
import { reportDeed } from '../../player/deeds';
import { keepSave, saveIn, savesOf, warInSave } from '../../player/fights/saves';
import { foodCost, loot, settle } from '../../player/fights/spoils';
import { beginWar, countWar, endWar, enemiesIn, lastWar, resumeWar, warCounts, wars } from '../../player/fights/wars';
import { purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { teamOf } from '../../player/heroes/lineup';
import { formula } from '../../player/tables';
import { demand } from '../../refuse';

export const answers: Answers = {
  'srpg/querysweep': (player, { gkId }) => ({ data: warCounts(player, gkId) }),
  'srpg/sbattlebegincount': (player, { gkId, heroes, from }) => {
    beginWar(player, gkId, heroes ?? [], from ?? '');
    return { data: warCounts(player, gkId) };
  },
  'srpg/sweepcity': (player, { gkId, count }) => {
    demand(Number.isInteger(count) && count > 0, '数量有误');
    demand(wars(player).won.includes(gkId), '请先赢得这场战役');
    countWar(player, gkId, count);
    new Ledger(player).item(formula(player.realm, formulaIds.sweepOrder), -count);
    reportDeed(player, 'sweep', count);
    const { enemies, level } = enemiesIn(player, gkId);
    const team = teamOf(player);
    const ledger = new Ledger(player);
    const haul = { gold: 0, food: 0 };
    for (let swept = 0; swept < count; swept++) {
      const { gold, food } = loot(ledger, enemies, level, team);
      haul.gold += gold;
      haul.food += food;
    }
    return { data: settle(ledger, haul, foodCost(team.length, level) * count, team, { sweep: true }) };
  },
  'game/battleendrewardszhanqi': (player, { actors, isVictory, gkId }) => ({
    data: endWar(player, gkId, isVictory, actors),
  }),
  'srpg/getlastbattle': (player) => ({ data: { war: lastWar(player), food: purse(player).food } }),
  'srpg/getsrpgpvpplayer': () => ({ data: {} }),

  'zhanqi/getallhistory': (player) => ({ data: savesOf(player) }),
  'zhanqi/uploadhistory': (player, { ID, data }) => ({ data: { time: keepSave(player, ID, data) } }),
  'zhanqi/downloadhistory': (player, { ID }) => {
    const data = saveIn(player, ID);
    const { food } = purse(player);
    resumeWar(player, warInSave(data), ID);
    const remaining = purse(player).food;
    return { data: { data, ...(remaining !== food && { food: remaining }) } };
  },
};
