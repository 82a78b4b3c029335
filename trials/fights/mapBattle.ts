/** Fights a battle of the map realms to its end without a screen: on automatic, or led by a player who thinks. */
import { vi } from 'vitest';
import { Outcome } from '../../src/state/battleTypes';
import '../../src/app/screens/ScreenManager';
import { BattleManager } from '../../src/battle/BattleManager';
import { enemiesTakeCells, heroesTakeCells } from '../../src/battle/formation/cells';
import { Window_BattleLog } from '../../src/battle/view/Window_BattleLog';
import { setRandom } from '../../src/engine/base/random';
import { setItem } from '../../src/engine/host/storage';
import { Game_Interpreter } from '../../src/map/interpreter/Game_Interpreter';
import '../../src/net/HttpManager';
import { newGame } from '../../src/party/testing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import '../../src/state/play/Game_System';
import '../../src/state/play/Game_Temp';
import type { Advice } from './advice';
import { givesOrder, prepares } from './thinking';

const MOST_STEPS = 60_000;

export function startMaps(): void {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1, unlockEvent: () => {} });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn(), startTint: vi.fn() } });
  Object.assign(services, { Game_Farms: class {}, Game_Interpreter });
  // The real troop also runs the events in the middle of a fight.
  ObjectManager.$gameTroop = new services.Game_Troop();
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  vi.spyOn(services.TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  setItem('AutoAttack', 'true');
}

/**
 * Fights a battle, and returns its outcome and number of rounds. With `advice` a player who thinks leads the heroes.
 */
export function fightBattle(troop: number, enemyLevel: number, seed: number, advice?: Advice) {
  setRandom(seed);
  if (advice) prepares(advice);
  ObjectManager.$gameParty.updatePartyFormationBuff();
  for (const hero of ObjectManager.$gameParty.members()) hero.recoverAll();
  const log = new Window_BattleLog();
  let result = -1;
  let rounds = 0;
  BattleManager.setTempLevel(enemyLevel);
  BattleManager.setup(troop, true, true);
  enemiesTakeCells();
  heroesTakeCells();
  BattleManager.setAutoAttack(!advice);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((outcome) => {
    result = outcome;
  });
  BattleManager.startBattle();
  for (let step = 0; step < MOST_STEPS && result < 0; step++) {
    rounds = Math.max(rounds, ObjectManager.$gameTroop.turnCount());
    BattleManager.update();
    // Words of the battlers are closed at once, because nobody reads them.
    GameDataManager.gameMessage.clear();
    if (advice && BattleManager.isInputting() && !givesOrder(advice)) result = Outcome.LEFT;
    log.update();
  }
  return { result, rounds };
}
