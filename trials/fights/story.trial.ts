/**
 * The whole story fought by the computer through the real rules, again and again: with the heroes, levels and gear that
 * a player has by then, who fights each battle once and never looks for more. Tells the share of victories, and how long it
 * takes whoever has bought the best that is on sale by then.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { GameDataManager } from '../../src/state/GameDataManager';
import { offers } from '../../world/index';
import { troops } from '../../world/tables/battle/troops';
import { campaign, levelIn, troopIn } from './campaign';
import { fight, startMaps } from './mapBattle';
import { bestOnSale, Learner, lineUp, type Step } from './player';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
const WON = 0;
const LEAST_ROUNDS = 1.5;

beforeAll(startMaps);

it('tells how often each fight of the story is won', () => {
  const player = new Learner('map');
  let steps = 0;
  const ended = (step: Step) => {
    player.ends(step);
    steps = offers.mainSteps.indexOf(`main${step.join('-')}`) + 1;
  };
  const rows = campaign.flatMap((one) => {
    const { name, times = 1, ends, aim } = one;
    const troop = troopIn(one);
    if (!troop) {
      if (ends) ended(ends);
      return [];
    }
    const before = player.level;
    const enemyLevel = levelIn(one, before);
    lineUp(before);
    const fights = () => Array.from({ length: TRIALS }, (_, seed) => fight(troop, enemyLevel, seed + 1));
    const roundsOf = (some: ReturnType<typeof fights>) =>
      Math.round((some.reduce((sum, { rounds }) => sum + rounds, 0) / some.length) * 10) / 10;
    const outcomes = fights();
    lineUp(before, true, bestOnSale(steps));
    const whenDressed = roundsOf(fights());
    const won = outcomes.filter(({ result }) => result === WON);
    const row = troops[troop]!;
    const enemies = [row.enemyId1, row.enemyId2, row.enemyId3, row.enemyId4, row.enemyId5].filter(Boolean);
    for (let time = 0; time < times; time++)
      player.learn(enemies.reduce((sum, id) => sum + GameDataManager.$dataEnemies[id]!.exp * enemyLevel, 0));
    if (ends) ended(ends);
    const share = Math.round((won.length / TRIALS) * 100);
    return [
      {
        fight: name,
        heroes: before,
        enemies: enemyLevel,
        won: share,
        aim: aim.join('-'),
        rounds: roundsOf(outcomes),
        'rounds when dressed': whenDressed,
        // What one can buy ends no fight with a general at once.
        isFine: share >= aim[0] && share <= aim[1] && (aim[1] === 100 || whenDressed >= LEAST_ROUNDS),
      },
    ];
  });
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ fight: name }) => name)).toEqual([]);
});
