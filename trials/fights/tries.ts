/**
 * Fights one war of the tactics mode many times, under conditions that should make a difference, and
 * judges the results.
 */
import { expect, vi } from 'vitest';
import '../../src/app/screens/ScreenManager';
import { randomBelow, setRandom } from '../../src/engine/base/random';
import '../../src/map/interpreter/EnterBattleTool';
import '../../src/net/HttpManager';
import '../../src/state/play/Game_System';
import '../../src/state/play/Game_Temp';
import { newGame } from '../../src/party/testing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { LEADER } from '../../src/state/ids';
import { ObjectManager } from '../../src/state/ObjectManager';
import type { EquipInstance } from '../../src/state/rows';
import { startHeroes } from '../../world/offers/newPlayer';
import { warOf } from '../../world/scripts/battle';
import { wars } from '../../world/scripts/battles/index';
import { itemIds } from '../../world/tables/items/ids';
import { CarefulPlayer } from './CarefulPlayer';
import { only } from './only';
import { lineUpEach, strengthened, TrialPlayer, type Worn } from './player';
import { fightWar, type Leader, startCampaign, type WarOutcome } from './tacticsBattle';
import { type Trial, warStory } from './warStory';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
/** Divides the number of trials for all conditions but the usual one. */
const LESS = 2;
/** Number of answers to the questions in a battle. */
const ANSWERS = 2;

/** Largest difference in percent that can be chance with so few trials. */
const CHANCE = 5;
const MOST_IDLE = 15;
/**
 * Levels of strengthening for a test of better gear, and the extra victories in a hundred that they should bring on
 * average.
 */
const STRENGTHENED = 5;
const FELT = 8;
/** Extra levels of a player who comes later, and the largest loss of victories that can be bad luck. */
const LATER = 3;
const LUCK = 15;
/** Extra victories in a hundred of a player who thinks, up to a total that is nearly all. */
const BY_HAND = 12;
const NEARLY_ALL = 85;
/** Number of salves that the player takes along. */
const SALVES = 20;
/** Largest difference between a hero's level and that of the player. */
const EARLY = 1;

const NOTHING: Worn = [];

export function enterRealm(realm: 'map' | 'tactics'): void {
  newGame({}, realm);
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
}

const mean = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1);
const rounded = (number: number) => Math.round(number * 10) / 10;

const gradeOf = ({ type, itemID }: EquipInstance) =>
  (type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors)[itemID]!.basiclevel;

const planOf = (name: Trial['name']) => wars.find((war) => war.name === name)!;

function takesSalves(): void {
  const { $gameParty } = ObjectManager;
  $gameParty._items[itemIds.woundSalve] = SALVES;
  $gameParty._itemsList.set(itemIds.woundSalve, GameDataManager.$dataItems[itemIds.woundSalve]!);
}

/** The player's level and gear when he comes to a war. */
interface State {
  level: number;
  worn: (hero: number) => Worn;
}

function tryOnce(name: Trial['name'], seed: number, { level, worn }: State, leader?: Leader): WarOutcome {
  setRandom(seed + 1);
  lineUpEach((hero) => ({ worn: worn(hero), level: Math.max(1, level + randomBelow(2 * EARLY + 1) - EARLY) }));
  takesSalves();
  startCampaign();
  // Players put their heroes in any order, so each trial begins with another one.
  const first = seed % startHeroes.length;
  const order = [...startHeroes.slice(first), ...startHeroes.slice(0, first)];
  return fightWar(planOf(name), 1 + (seed % ANSWERS), leader, order);
}

const shareOf = (some: readonly WarOutcome[]) => Math.round(mean(some.map(({ isWon }) => (isWon ? 100 : 0))));

export function tries({ name, aim, heard }: Trial, { level, worn }: State) {
  const fights = (times: number, state: Partial<State> = {}, leader?: Leader) =>
    Array.from({ length: times }, (_, seed) => tryOnce(name, seed, { level, worn, ...state }, leader));
  const less = (...how: [Partial<State>, Leader?]) => shareOf(fights(Math.ceil(TRIALS / LESS), ...how));
  const outcomes = fights(TRIALS);
  const won = shareOf(outcomes);
  const byHand = less({}, () => new CarefulPlayer(heard));
  const later = less({ level: level + LATER });
  const idle = less({}, 'nobody');
  // A war that nobody may lose must be won in every single trial.
  const chance = aim[0] === 100 ? 0 : CHANCE;
  return {
    war: name,
    level,
    wears: worn(LEADER)
      .map((piece) => (piece ? gradeOf(piece) : '-'))
      .join(''),
    won,
    aim: aim.join('-'),
    'by hand': byHand,
    'wearing nothing': less({ worn: () => NOTHING }),
    strengthened: less({ worn: (hero) => strengthened(worn(hero), STRENGTHENED) }),
    'coming later': later,
    'looking on': idle,
    rounds: rounded(mean(outcomes.map(({ rounds }) => rounds))),
    fallen: rounded(mean(outcomes.map(({ fallen }) => fallen))),
    isFine:
      won >= aim[0] - chance &&
      won <= aim[1] + chance &&
      byHand >= Math.min(won + BY_HAND, NEARLY_ALL) &&
      later >= won - LUCK &&
      // The player's friends must not win the war alone.
      (idle <= MOST_IDLE || !planOf(name).fighters.some(({ isFriend }) => isFriend)),
  };
}
type Row = ReturnType<typeof tries>;

/** Yields each war of the story with a player who has fought each earlier one once. */
function* throughWarStory(): Generator<[Trial, TrialPlayer]> {
  const player = new TrialPlayer('tactics');
  for (const trial of warStory) {
    for (const step of trial.lessons ?? []) player.endStep(step);
    player.buyGear();
    yield [trial, player];
    if (trial.isOptional) continue;
    const { name } = trial;
    const plan = planOf(name);
    const learned = mean([0, 1, 2].map((seed) => tryOnce(name, seed, player).experience));
    player.winWar(warOf(plan), Math.round(learned), !!plan.army);
  }
}

export function judge(rows: readonly Row[]): void {
  setRandom();
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ war }) => war)).toEqual([]);
}

export function judgeCampaign(chosen: readonly Trial[]): void {
  enterRealm('tactics');
  const rows: Row[] = [];
  for (const [trial, player] of throughWarStory()) if (chosen.includes(trial)) rows.push(tries(trial, player));
  judge(rows);
  // Better gear can't show in wars that the computer nearly always wins, or in those with a lent army.
  const gains = rows.filter(({ war, won }) => won < NEARLY_ALL && !planOf(war).army);
  if (!only && gains.length) expect(mean(gains.map((row) => row.strengthened - row.won))).toBeGreaterThanOrEqual(FELT);
}
