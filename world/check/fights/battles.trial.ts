/**
 * Every battle of the tactics mode fought by the computer on both sides, with the heroes, levels and gear that a player has
 * when the story comes to it. Tells the share of victories. `ONLY=赤壁 TRIALS=50` looks at one more closely.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import '../../../src/app/screens/ScreenManager';
import { setRandom } from '../../../src/engine/random';
import '../../../src/map/interpreter/EnterBattleTool';
import '../../../src/net/HttpManager';
import '../../../src/state/play/Game_System';
import '../../../src/state/play/Game_Temp';
import { newGame } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { battles } from '../../scripts/battles/index';
import { course } from './course';
import { Learner, lineUp } from './player';
import { fight, type Outcome, startCampaign } from './tacticsBattle';

const TRIALS = Number(process.env['TRIALS'] ?? 60);
const ONLY = process.env['ONLY'] ?? '';
/** Of the questions in the middle of a battle. */
const ANSWERS = 2;

/** Some players come a level earlier than others. */
const early = [0, -1, 1];

beforeAll(() => {
  newGame({}, 'tactics');
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
});

const mean = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1);
const rounded = (number: number) => Math.round(number * 10) / 10;

it('tells how often each battle is won', () => {
  const player = new Learner();
  const rows = course.flatMap(({ name, lessons, aim }) => {
    const plan = battles.find((battle) => battle.name === name)!;
    for (const step of lessons) player.ends(step);
    const { level } = player;
    const outcomes = Array.from({ length: name.includes(ONLY) ? TRIALS : 1 }, (_, seed): Outcome => {
      setRandom(seed + 1);
      lineUp(Math.max(1, level + early[seed % early.length]!));
      startCampaign();
      return fight(plan, 1 + (seed % ANSWERS));
    });
    const won = outcomes.filter(({ isWon }) => isWon);
    const share = Math.round((won.length / outcomes.length) * 100);
    const experience = Math.round(mean(won.map((outcome) => outcome.experience)));
    player.learn(experience);
    if (!name.includes(ONLY)) return [];
    return {
      battle: name,
      heroes: level,
      enemies: plan.level,
      won: share,
      aim: aim.join('-'),
      rounds: rounded(mean(outcomes.map(({ rounds }) => rounds))),
      fallen: rounded(mean(outcomes.map(({ fallen }) => fallen))),
      endless: outcomes.filter(({ isEndless }) => isEndless).length,
      experience,
      isFine: share >= aim[0] && share <= aim[1],
    };
  });
  setRandom();
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ battle }) => battle)).toEqual([]);
});
