/**
 * The whole story fought by the computer through the real rules, again and again: with the heroes, levels and gear that
 * a player has by then, who fights each battle once and never looks for more. Tells the share of victories.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { troops } from '../../tables/battle/troops';
import { campaign, levelIn, troopIn } from './campaign';
import { fight, startMaps } from './mapBattle';
import { Learner, lineUp } from './player';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
const WON = 0;

beforeAll(startMaps);

it('tells how often each fight of the story is won', () => {
  const player = new Learner('map');
  const rows = campaign.flatMap((one) => {
    const { name, times = 1, ends, aim } = one;
    const troop = troopIn(one);
    if (!troop) {
      if (ends) player.ends(ends);
      return [];
    }
    const before = player.level;
    const enemyLevel = levelIn(one, before);
    lineUp(before);
    const outcomes = Array.from({ length: TRIALS }, (_, seed) => fight(troop, enemyLevel, seed + 1));
    const won = outcomes.filter(({ result }) => result === WON);
    const row = troops[troop]!;
    const enemies = [row.enemyId1, row.enemyId2, row.enemyId3, row.enemyId4, row.enemyId5].filter(Boolean);
    for (let time = 0; time < times; time++)
      player.learn(enemies.reduce((sum, id) => sum + GameDataManager.$dataEnemies[id]!.exp * enemyLevel, 0));
    if (ends) player.ends(ends);
    const share = Math.round((won.length / TRIALS) * 100);
    return [
      {
        fight: name,
        heroes: before,
        enemies: enemyLevel,
        won: share,
        aim: aim.join('-'),
        rounds: Math.round(outcomes.reduce((sum, { rounds }) => sum + rounds, 0) / TRIALS),
        isFine: share >= aim[0] && share <= aim[1],
      },
    ];
  });
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ fight: name }) => name)).toEqual([]);
});
