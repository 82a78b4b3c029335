/**
 * Fights the whole story of the maps many times by the real rules, with the heroes, levels and gear that a player has
 * by then: on automatic, and with a player who thinks and follows the advice. `ONLY='张宝|张角' TRIALS=100` tries some
 * fights more often.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { Outcome } from '../../src/state/battleTypes';
import { type Advice, adviceFor } from './advice';
import { fightBattle, startMaps } from './mapBattle';
import { type Fight, levelIn, mapStory, troopIn } from './mapStory';
import { isChosen } from './only';
import { type TrialPlayer, throughMapStory } from './player';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
/** Largest difference in percent that can be chance with so few trials. */
const CHANCE = 5;
/** Least number of victories in a hundred by the advice alone. */
const BY_ADVICE = 80;
/** Least and largest number of rounds for a fight with a general. */
const SHORTEST = 1.5;
const LONGEST = 8;

beforeAll(startMaps);

function tries(step: Fight, player: TrialPlayer) {
  const { name, aim } = step;
  const level = levelIn(step, player.level);
  const fights = (given?: Advice) => {
    const outcomes = Array.from({ length: TRIALS }, (_, seed) => {
      player.lineUp();
      return fightBattle(troopIn(step), level, seed + 1, given);
    });
    const rounds = outcomes.reduce((sum, outcome) => sum + outcome.rounds, 0) / TRIALS;
    // The player only runs away in fights that are won by it.
    const won = outcomes.filter(({ result }) => result === Outcome.WON || result === Outcome.LEFT).length / TRIALS;
    return { won: Math.round(won * 100), rounds: Math.round(rounds * 10) / 10 };
  };
  const automatic = fights();
  // A player who thinks but knows no advice. The difference shows the worth of the advice.
  const deaf = adviceFor[name] && fights({});
  const thinking = fights(adviceFor[name] ?? {});
  // Somebody who only does what he was told, and leaves everything else to the heroes.
  const obeying = adviceFor[name] && fights({ ...adviceFor[name], isAll: true });
  const [least, most] = aim.onAutomatic;
  return {
    fight: name,
    heroes: player.level,
    enemies: level,
    coins: player.coins,
    'on automatic': automatic.won,
    wanted: aim.onAutomatic.join('-'),
    'by thought': thinking.won,
    'wanted so': `${aim.byThought}+`,
    'without listening': deaf?.won,
    'by advice alone': obeying?.won,
    rounds: `${automatic.rounds} / ${thinking.rounds}`,
    isFine:
      automatic.won >= least - CHANCE &&
      automatic.won <= most + CHANCE &&
      thinking.won >= aim.byThought - CHANCE &&
      (!obeying || obeying.won >= BY_ADVICE - CHANCE) &&
      (most === 100 || (thinking.rounds >= SHORTEST && automatic.rounds <= LONGEST)),
  };
}

const chosen = mapStory.filter((step) => troopIn(step) && isChosen(step));
it.runIf(chosen.length)('tells how often each fight of the story is won', () => {
  const rows: ReturnType<typeof tries>[] = [];
  for (const [one, player] of throughMapStory()) if (chosen.includes(one)) rows.push(tries(one, player));
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ fight: name }) => name)).toEqual([]);
});
