/** Measures how long the computer thinks about one unit, in a tactics battle with thirty of them. */
import { GameDataManager } from '../src/state/GameDataManager';
import { Chess } from '../src/tactics/Chess';
import { Const } from '../src/tactics/Const';
import { BattleAI } from '../src/tactics/combat/BattleAI';
import { SRPGApp } from '../src/tactics/SRPGApp';
import type { HistoryActor } from '../src/tactics/unit/HistoryActor';
import { tablesOf } from '../world/index';
import { crowdsMeet } from './crowds';
import { timed } from './Measure';

function openBattle(): HistoryActor[] {
  console.log = () => {};
  Object.assign(GameDataManager, structuredClone(tablesOf('tactics')));
  new Chess().didFinishLaunching();
  const { history } = SRPGApp;
  history.InitHistory();
  return crowdsMeet(history, Const.GAME_STATE_BATTLE, { side: 15, columns: 3, steps: [2, 3], top: 10 });
}

/** Milliseconds for the unit that takes longest. */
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
