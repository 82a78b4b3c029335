/** Great opponents announce their attacks. A player who has listened to people knows how to prevent them. */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { switches } from '../../world/maps/events/variables';
import { type Challenger, challengerTroopId } from '../../world/tables/battle/troops';
import { itemIds } from '../../world/tables/items/ids';
import { TipsLayer } from '../app/popups/TipsLayer';
import '../app/screens/ScreenManager';
import { setRandom } from '../engine/base/random';
import { getItem, setItem } from '../engine/host/storage';
import { Game_Interpreter } from '../map/interpreter/Game_Interpreter';
import '../net/HttpManager';
import type { Game_Battler } from '../party/battlers/Game_Battler';
import { newGame, ownHeroes } from '../party/testing';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import '../state/play/Game_System';
import '../state/play/Game_Temp';
import { BattleManager } from './BattleManager';
import { state } from './BattleState';
import { BattleMenuController } from './hud/BattleMenuController';
import { Window_BattleLog } from './view/Window_BattleLog';

const ROUNDS = 2;
const LEVEL = 1;
const A_WHILE = 300;

beforeEach(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1, unlockEvent: () => {} });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn(), startTint: vi.fn() } });
  Object.assign(services, { Game_Farms: class {}, Game_Interpreter });
  ObjectManager.$gameTroop = new services.Game_Troop();
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  // Without frames a toast would never disappear, and events wait for that.
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  setItem('AutoAttack', 'true');
});

afterEach(() => setRandom());

/** Starts a fight with one hero, who acts first in each round. */
function begin(name: Challenger): Window_BattleLog {
  Object.defineProperty(ownHeroes(1)[0], 'burstFight', { value: Number.POSITIVE_INFINITY });
  const log = new Window_BattleLog();
  BattleManager.setTempLevel(LEVEL);
  BattleManager.setup(challengerTroopId(name), true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback(() => {});
  BattleManager.startBattle();
  return log;
}

/** Runs the battle until the condition is met. False if that doesn't happen in time. */
function comesTo(log: Window_BattleLog, isThere: () => boolean): boolean {
  for (let step = 0; step < A_WHILE && !isThere(); step++) {
    BattleManager.update();
    GameDataManager.gameMessage.clear();
    log.update();
  }
  return isThere();
}

/**
 * Returns his actions in the first rounds, and the texts shown meanwhile. `befalls` runs in the given round before he
 * acts.
 */
function watch(name: Challenger, befalls?: (leader: Game_Battler) => void, round = 1) {
  const log = begin(name);
  const leader = ObjectManager.$gameTroop.members().find((enemy) => enemy.name === name)!;
  const uses = vi.spyOn(leader, 'useItem');
  const words: string[] = [];
  let isBefallen = !befalls;
  while (ObjectManager.$gameTroop.turnCount() <= Math.max(ROUNDS, round + 1) && !BattleManager.isBattleEnd()) {
    if (!isBefallen && state._phase === 'processTurn' && ObjectManager.$gameTroop.turnCount() === round) {
      befalls?.(leader);
      isBefallen = true;
    }
    BattleManager.update();
    const message = GameDataManager.gameMessage;
    if (message.isBusy()) words.push(message.allText());
    message.clear();
    log.update();
  }
  return { does: uses.mock.calls.map(([skill]) => (skill as { name: string }).name), words };
}

/** Makes the hero who acts next use an item. */
const throws = (item: number) => () => {
  ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[item], 1);
  BattleManager.inputtingAction()!.setItem(item);
};

it.each([
  ['张梁', '心虚', '连人带刀'],
  ['张宝', '血污', '黄沙漫天'],
  ['张角', '顶锅', '黄天霹雳'],
  ['吕布', '暴怒', '扫地出门'],
] as const)('%s says what he is about to do, and after %s he does not', (name, answer, blow) => {
  const unhindered = watch(name);
  expect(unhindered.does).toContain(blow);
  expect(unhindered.words.length).toBeGreaterThan(0);
  const gets = (leader: Game_Battler) =>
    leader.addState(GameDataManager.$dataStates.find((row) => row?.name === answer)!.id);
  expect(watch(name, gets).does).not.toContain(blow);
});

it.each([
  ['张宝', itemIds.pigBlood, '擦脸', '黄沙漫天'],
  ['张角', itemIds.ironPot, '雷打铁锅', '黄天霹雳'],
  ['吕布', itemIds.abuse, '谁骂的', '扫地出门'],
] as const)('%s changes his mind when item %i is thrown just before his blow', (name, item, instead, blow) => {
  setRandom(() => 0);
  const { does } = watch(name, throws(item), 2);
  expect(does).toContain(instead);
  expect(does).not.toContain(blow);
  // After his first attack he prepares the next one, which can be prevented, too.
  expect(watch(name, throws(item), 3).does).toContain(instead);
});

it.each([
  ['张宝', itemIds.pigBlood, '血污', '擦脸'],
  ['吕布', itemIds.abuse, '暴怒', '谁骂的'],
] as const)('%s falls for item %i also when its effect has only just ended', (name, item, effect, instead) => {
  const { id } = GameDataManager.$dataStates.find((row) => row?.name === effect)!;
  const throwsAgain = (leader: Game_Battler) => {
    leader.addState(id);
    leader.removeState(id);
    throws(item)();
  };
  setRandom(() => 0);
  expect(watch(name, throwsAgain, 2).does).toContain(instead);
});

it('the hero uses oil himself, but the ships of 曹操 burn', () => {
  setRandom(() => 0);
  expect(watch('曹操', throws(itemIds.fireOil)).words.join()).toContain('火顺着铁索');
});

it.each([false, true])('a player on automatic who knows what helps (%s) is asked for orders', (knows) => {
  GameDataManager.gameSwitches.setValue(switches.knowsAnswer, knows);
  const log = begin('颜良');
  const commands = BattleMenuController.getInstance();
  commands.onlyAutoButton();
  expect(comesTo(log, () => BattleManager.isInputting())).toBe(knows);
  // Otherwise the scene would leave only that button there, and the commands would never appear.
  expect(commands.isWaiting()).toBe(false);
  expect(getItem('AutoAttack')).toBe('true');
});

it('a player on automatic who carries what helps reads where it is', () => {
  GameDataManager.gameSwitches.setValue(switches.knowsAnswer, true);
  ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[itemIds.pigBlood], 1);
  comesTo(begin('张宝'), () => BattleManager.isInputting());
  expect(vi.mocked(TipsLayer.getInstance().displayTips).mock.calls.flat()).toContain('猪血在「道具」里，自己下令！');
});

it.each(['颜良', '夏侯惇', '张郃', '夏侯渊', '曹操'] as const)('when %s falls, his last men run away', (name) => {
  const log = begin(name);
  const enemies = ObjectManager.$gameTroop.members();
  const leader = enemies.find((enemy) => enemy.name === name)!;
  leader.addState(leader.deathStateId());
  expect(comesTo(log, () => enemies.every((enemy) => enemy.isDead()))).toBe(true);
});

it('elsewhere a great opponent is who he always was', () => {
  const { $dataEnemies, $dataTroops } = GameDataManager;
  const great = $dataTroops[challengerTroopId('吕布')]!.enemyId2;
  const usual = $dataEnemies.find((row) => row?.name === '吕布')!;
  expect(great).not.toBe(usual.id);
  expect($dataEnemies[great]).toMatchObject({ name: '吕布', faceName: usual.faceName });
  expect(usual.actions.length).toBeGreaterThan(1);
});
