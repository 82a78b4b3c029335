/** Battles fought to their end without a stage. */
import { beforeEach, expect, it, vi } from 'vitest';
import '../app/screens/ScreenManager';
import { getItem, setItem } from '../engine/storage';
import { newGame, ownHeroes } from '../party/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import '../state/play/Game_System';
import '../state/play/Game_Temp';
import '../net/HttpManager';
import { BattleManager } from './BattleManager';
import { state } from './BattleState';
import { Window_BattleLog } from './view/Window_BattleLog';

const MOST_STEPS = 40_000;
const results: number[] = [];

beforeEach(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  setItem('AutoAttack', 'true');
  results.length = 0;
});

/** Until the outcome is known or nobody can wait any longer. */
function fight(troopId: number): number {
  const log = new Window_BattleLog();
  BattleManager.setup(troopId, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((result) => results.push(result));
  BattleManager.startBattle();
  for (let step = 0; step < MOST_STEPS && !results.length; step++) {
    BattleManager.update();
    log.update();
  }
  return results[0] ?? -1;
}

it('troops from all over the world can be fought to an end, and levels decide', () => {
  const heroes = ownHeroes(1, 2, 3, 4, 5);
  const outcomes = GameDataManager.$dataTroops.flatMap((troop, place) => {
    if (!troop?.enemyId1 || place % 9) return [];
    results.length = 0;
    for (const hero of heroes) hero.recoverAll();
    return [fight(troop.id)];
  });
  expect(new Set(outcomes)).toEqual(new Set([0]));
  results.length = 0;
  BattleManager.setTempLevel(60);
  expect(fight(GameDataManager.$dataTroops.length - 1)).toBe(2);
});

it('a hero waits for his command when he does not fight by himself', () => {
  ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  fight(2);
  expect(state._phase).toBe('input');
  expect(getItem('AutoAttack')).toBe('false');
  const hero = BattleManager.currentActor()!;
  BattleManager.inputtingAction()!.setAttack();
  BattleManager.startWaitingSelect();
  const marked = ObjectManager.$gameTroop.members().filter((enemy) => enemy.waitingSelect());
  expect(marked).toEqual(BattleManager.getDefaultTargets(hero));
});

it('a chance to strike again is lost with the strength to take it', () => {
  const [hero] = ownHeroes(1);
  fight(2);
  BattleManager.startBattle();
  BattleManager.startTurn();
  state._selectedRoleIndex = state._allRolesArray.indexOf(hero!);
  hero!.setReAttack(true);
  hero!.clearActions();
  hero!.canMove = () => false;
  expect(BattleManager.getNextSubject()).not.toBe(hero);
  expect(hero!.getReAttack()).toBe(false);
});
