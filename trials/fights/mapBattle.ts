/** Plays a battle of the map realms to its end without a screen: the computer commands both sides. */
import { vi } from 'vitest';
import '../../src/app/screens/ScreenManager';
import { BattleManager } from '../../src/battle/BattleManager';
import { Window_BattleLog } from '../../src/battle/view/Window_BattleLog';
import { setRandom } from '../../src/engine/base/random';
import { setItem } from '../../src/engine/host/storage';
import '../../src/net/HttpManager';
import { newGame } from '../../src/party/testing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import '../../src/state/play/Game_System';
import '../../src/state/play/Game_Temp';

const MOST_STEPS = 60_000;

export function startMaps(): void {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  setItem('AutoAttack', 'true');
}

/** The outcome, and the rounds that it took. */
export function fight(troop: number, enemyLevel: number, seed: number) {
  setRandom(seed);
  for (const hero of ObjectManager.$gameParty.members()) hero.recoverAll();
  const log = new Window_BattleLog();
  let result = -1;
  let rounds = 0;
  BattleManager.setTempLevel(enemyLevel);
  BattleManager.setup(troop, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((outcome) => {
    result = outcome;
  });
  BattleManager.startBattle();
  for (let step = 0; step < MOST_STEPS && result < 0; step++) {
    rounds = Math.max(rounds, ObjectManager.$gameTroop.turnCount());
    BattleManager.update();
    log.update();
  }
  return { result, rounds };
}
