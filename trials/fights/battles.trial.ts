/**
 * Every war of the tactics mode fought by the computer on both sides, with the heroes, levels and gear that a player has when
 * the story comes to it, and once more by somebody who thinks. Tells the share of victories. `ONLY=赤壁 TRIALS=50` looks at
 * one more closely.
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
import { LEADER } from '../../src/state/ids';
import { ObjectManager } from '../../src/state/ObjectManager';
import { warOf } from '../../world/scripts/battle';
import { wars } from '../../world/scripts/battles/index';
import { itemIds } from '../../world/tables/items/ids';
import { course, onMaps, type Trial } from './course';
import { Learner, lineUp, lineUpIn } from './player';
import { fight, type Leader, type Outcome, startCampaign } from './tacticsBattle';

const TRIALS = Number(process.env['TRIALS'] ?? 60);
const ONLY = process.env['ONLY'] ?? '';
/** Of the questions in the middle of a battle. */
const ANSWERS = 2;

const MOST_IDLE = 15;
/** Five strengthenings of everything, and by how many of a hundred battles more they win on average. */
const [STRENGTHENED, FELT] = [5, 8];
/** Levels that whoever comes later has more. He must not win less for it, but for the luck of so many of a hundred. */
const [LATER, LUCK] = [3, 10];
/** Thinking wins so many more, until it wins nearly always. */
const [BY_HAND, NEARLY_ALL] = [12, 90];
/** What somebody takes along who likes to come back. */
const SALVES = 20;

/** Some players come a level earlier than others. */
const early = [0, -1, 1];

function enter(realm: 'map' | 'tactics'): void {
  newGame({}, realm);
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
}

const mean = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1);
const rounded = (number: number) => Math.round(number * 10) / 10;

const planOf = (name: Trial['name']) => wars.find((war) => war.name === name)!;

interface Way {
  leader?: Leader;
  later?: number;
  /** Wears nothing at all, or everything strengthened. */
  isBare?: boolean;
  times?: number;
}

function takesSalves(): void {
  const { $gameParty } = ObjectManager;
  $gameParty._items[itemIds.woundSalve] = SALVES;
  $gameParty._itemsList.set(itemIds.woundSalve, GameDataManager.$dataItems[itemIds.woundSalve]!);
}

/** Whoever isn't looked at is fought once: the next battle needs what this one teaches. */
function tries({ name, aim }: Trial, level: number, player?: Learner) {
  const plan = planOf(name);
  const fights = ({ leader, later = 0, isBare = false, times = 0 }: Way = {}) =>
    Array.from({ length: name.includes(ONLY) ? TRIALS : 1 }, (_, seed): Outcome => {
      setRandom(seed + 1);
      const own = Math.max(1, level + early[seed % early.length]!) + later;
      if (!player) lineUp(own);
      else lineUpIn(own, (hero) => (isBare ? { weapon: 0, armor: 0 } : { ...player.worn(hero), times }));
      takesSalves();
      startCampaign();
      return fight(plan, 1 + (seed % ANSWERS), leader);
    });
  const shareOf = (some: readonly Outcome[]) =>
    Math.round((some.filter(({ isWon }) => isWon).length / some.length) * 100);
  const outcomes = fights();
  const won = outcomes.filter(({ isWon }) => isWon);
  const share = shareOf(outcomes);
  const ways: readonly Way[] = [
    { leader: 'player' },
    { isBare: true },
    { times: STRENGTHENED },
    { later: LATER },
    { leader: 'nobody' },
  ];
  const [byHand, bare, strengthened, grown, idle] = ways.map((way) => shareOf(fights(way))) as [
    number,
    number,
    number,
    number,
    number,
  ];
  return {
    war: name,
    heroes: level,
    enemies: plan.level,
    won: share,
    aim: aim.join('-'),
    'by hand': byHand,
    'wearing nothing': bare,
    strengthened,
    'coming later': grown,
    'looking on': idle,
    rounds: rounded(mean(outcomes.map(({ rounds }) => rounds))),
    fallen: rounded(mean(outcomes.map(({ fallen }) => fallen))),
    endless: outcomes.filter(({ isEndless }) => isEndless).length,
    experience: Math.round(mean(won.map((outcome) => outcome.experience))),
    // No friends win alone.
    isFine:
      share >= aim[0] &&
      share <= aim[1] &&
      byHand >= Math.min(share + BY_HAND, NEARLY_ALL) &&
      grown >= share - LUCK &&
      idle <= MOST_IDLE,
  };
}

function judge(rows: readonly ReturnType<typeof tries>[]): void {
  const seen = rows.filter(({ war }) => war.includes(ONLY));
  setRandom();
  vi.mocked(console.log).mockRestore();
  console.table(seen);
  expect(seen.filter(({ isFine }) => !isFine).map(({ war }) => war)).toEqual([]);
}

it('tells how often each war of the campaign is won', () => {
  enter('tactics');
  const player = new Learner('tactics');
  const rows = course.map((trial) => {
    for (const step of trial.lessons ?? []) player.ends(step);
    player.dresses();
    const { weapon, armor } = player.worn(LEADER);
    const row = { ...tries(trial, player.level, player), wears: `${weapon}/${armor}`, coins: player.coins };
    const plan = planOf(trial.name);
    // Where others fight in their place, the player's heroes learn nothing.
    if (!trial.isOptional) player.wins(warOf(plan), plan.army ? 0 : row.experience);
    return row;
  });
  judge(rows);
  const gains = rows.filter(({ war }) => !planOf(war).army).map((row) => row.strengthened - row.won);
  if (!ONLY) expect(mean(gains)).toBeGreaterThanOrEqual(FELT);
});

it('tells how often those of the map realms are won', () => {
  enter('map');
  judge(onMaps.map((trial) => tries(trial, trial.level)));
});
