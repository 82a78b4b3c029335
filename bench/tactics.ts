/** A tactics battle of thirty units on a large field: what the computer needs for one of them. */
import { GameDataManager } from '../src/state/GameDataManager';
import { Chess } from '../src/tactics/Chess';
import { Const } from '../src/tactics/Const';
import { BattleAI } from '../src/tactics/combat/BattleAI';
import { SRPGApp } from '../src/tactics/SRPGApp';
import type { HistoryActor } from '../src/tactics/unit/HistoryActor';
import { tablesOf } from '../world/index';
import { timed } from './Measure';

const SIZE = 40;
const SIDE = 15;
const LEVEL = 30;

/** Two crowds that have just met. */
function openBattle(): HistoryActor[] {
  console.log = () => {};
  Object.assign(GameDataManager, structuredClone(tablesOf('tactics')));
  new Chess().didFinishLaunching();
  const { history } = SRPGApp;
  history.InitHistory();
  const units = history.actors.slice(0, 2 * SIDE);
  units.forEach((unit, place) => {
    const isOwn = place < SIDE;
    const row = place % SIDE;
    unit.SetActorLv(LEVEL);
    Object.assign(unit, {
      relation: isOwn ? 0 : 2,
      x: (isOwn ? 14 : 20) + (row % 3) * 2,
      y: 10 + Math.floor(row / 3) * 3,
    });
    unit.InitAbility();
    unit.UpdateSkills();
    unit.setHpMp();
  });
  Object.assign(history, {
    battleOwn: units.slice(0, SIDE),
    battleEnemy: units.slice(SIDE),
    game_state: Const.GAME_STATE_BATTLE,
    map_width: SIZE,
    map_height: SIZE,
    map_array: Array.from({ length: SIZE }, () => new Array(SIZE).fill(0)),
  });
  return units;
}

/** Of the unit that takes longest. */
function slowest(work: (engine: BattleAI, unit: HistoryActor) => void): number {
  const log = console.log;
  const units = openBattle();
  const engine = new BattleAI();
  const costs = units.map((unit) => timed(() => work(engine, unit), 10));
  console.log = log;
  return Math.max(...costs);
}

export const costOfReach = () => slowest((engine, unit) => engine.GenerateMoveList(unit));
export const costOfChoice = () =>
  slowest((engine, unit) => {
    engine.GenerateMoveList(unit);
    engine.GenerateMostGain();
  });
