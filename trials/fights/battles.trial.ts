/**
 * Every battle of the tactics mode fought by the computer on both sides, with the heroes, levels and gear that a player has
 * when the story comes to it. Tells the share of victories. `ONLY=赤壁 TRIALS=50` looks at one more closely.
 */
import { expect, it, vi } from 'vitest';
import '../../src/app/screens/ScreenManager';
import { setRandom } from '../../src/engine/base/random';
import '../../src/map/interpreter/EnterBattleTool';
import '../../src/net/HttpManager';
import '../../src/state/play/Game_System';
import '../../src/state/play/Game_Temp';
import { newGame } from '../../src/party/testing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { type FieldName, fieldNumber } from '../../world/art/places/battlefields/plans';
import { battles } from '../../world/scripts/battles/index';
import { course, onMaps, type Trial } from './course';
import { gradeAt, Learner, lineUp } from './player';
import { fight, type Outcome, startCampaign } from './tacticsBattle';

const TRIALS = Number(process.env['TRIALS'] ?? 60);
const ONLY = process.env['ONLY'] ?? '';
/** Of the questions in the middle of a battle. */
const ANSWERS = 2;

const MOST_IDLE = 15;
/** Grades that an evening's coins buy at the smith's, and by how many of a hundred battles more they win on average. */
const [BETTER, FELT] = [2, 8];
/** Levels that whoever comes later has more. He must not win less for it, but for the luck of so many of a hundred. */
const [LATER, LUCK] = [3, 10];

/** Some players come a level earlier than others. */
const early = [0, -1, 1];

function enter(realm: 'map' | 'tactics'): void {
  newGame({}, realm);
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
}

const mean = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1);
const rounded = (number: number) => Math.round(number * 10) / 10;

const planOf = (name: FieldName) => battles.find((battle) => battle.name === name)!;

/** Whoever isn't looked at is fought once: the next battle needs what this one teaches. */
function tries({ name, aim }: Pick<Trial, 'name' | 'aim'>, level: number) {
  const plan = planOf(name);
  const fights = ({ hasSword = false, isIdle = false, better = 0, later = 0 } = {}) =>
    Array.from({ length: name.includes(ONLY) ? TRIALS : 1 }, (_, seed): Outcome => {
      setRandom(seed + 1);
      const own = Math.max(1, level + early[seed % early.length]!);
      lineUp(own + later, hasSword, gradeAt(own) + better);
      startCampaign();
      return fight(plan, 1 + (seed % ANSWERS), isIdle);
    });
  const shareOf = (some: readonly Outcome[]) =>
    Math.round((some.filter(({ isWon }) => isWon).length / some.length) * 100);
  const outcomes = fights();
  const won = outcomes.filter(({ isWon }) => isWon);
  const share = shareOf(outcomes);
  const [sword, armed, grown, idle] = [{ hasSword: true }, { better: BETTER }, { later: LATER }, { isIdle: true }].map(
    (how) => shareOf(fights(how)),
  ) as [number, number, number, number];
  return {
    battle: name,
    heroes: level,
    enemies: plan.level,
    won: share,
    aim: aim.join('-'),
    'with the sword': sword,
    'better armed': armed,
    'coming later': grown,
    'looking on': idle,
    rounds: rounded(mean(outcomes.map(({ rounds }) => rounds))),
    fallen: rounded(mean(outcomes.map(({ fallen }) => fallen))),
    endless: outcomes.filter(({ isEndless }) => isEndless).length,
    experience: Math.round(mean(won.map((outcome) => outcome.experience))),
    // No friends win alone.
    isFine: share >= aim[0] && share <= aim[1] && grown >= share - LUCK && idle <= MOST_IDLE,
  };
}

function judge(rows: readonly ReturnType<typeof tries>[]): void {
  const seen = rows.filter(({ battle }) => battle.includes(ONLY));
  setRandom();
  vi.mocked(console.log).mockRestore();
  console.table(seen);
  expect(seen.filter(({ isFine }) => !isFine).map(({ battle }) => battle)).toEqual([]);
}

it('tells how often each battle of the campaign is won', () => {
  enter('tactics');
  const player = new Learner('tactics');
  const rows = course.map((trial) => {
    for (const step of trial.lessons) player.ends(step);
    const row = tries(trial, player.level);
    // Where others fight in their place, the player's heroes learn nothing.
    if (!planOf(trial.name).army) player.wins(fieldNumber(trial.name), row.experience);
    return row;
  });
  judge(rows);
  const gains = rows.filter(({ battle }) => !planOf(battle).army).map((row) => row['better armed'] - row.won);
  if (!ONLY) expect(mean(gains)).toBeGreaterThanOrEqual(FELT);
});

it('tells how often those of the map realms are won', () => {
  enter('map');
  judge(onMaps.map((trial) => tries(trial, trial.level)));
});
