/** Fights complete battles without a stage. */
import { beforeEach, expect, it, vi } from 'vitest';
import { asCall } from '../net/testing';
import '../app/screens/ScreenManager';
import { AudioManager } from '../app/sound/AudioManager';
import { getItem, setItem } from '../engine/host/storage';
import { sound } from '../engine/sound';
import { heroRecord, newGame, ownHeroes } from '../party/testing';
import { services } from '../services';
import { BattleType } from '../state/battleTypes';
import { GameDataManager } from '../state/GameDataManager';
import { ATTACK_SKILL } from '../state/ids';
import { ObjectManager } from '../state/ObjectManager';
import '../state/play/Game_System';
import '../state/play/Game_Temp';
import '../net/HttpManager';
import { raids } from '../net/pushes/raids';
import { BattleManager } from './BattleManager';
import { state } from './BattleState';
import { FormationsData } from './formation/FormationsData';
import { BattleMenuController } from './hud/BattleMenuController';
import type { BattleSkillsLayer } from './hud/BattleSkillsLayer';
import { BattleEndController } from './result/BattleEndController';
import { Scene_Battle } from './Scene_Battle';
import { settlement } from './testing';
import { Window_BattleLog } from './view/Window_BattleLog';

const MOST_STEPS = 40_000;
const SEALED = 6;
const results: number[] = [];

beforeEach(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  setItem('AutoAttack', 'true');
  BattleManager.setBattleType(BattleType.ENCOUNTER);
  BattleManager.setTempLevel(0);
  BattleManager.setHeroFormation(null);
  results.length = 0;
});

/** Fights until the outcome is known or the maximum number of steps is reached. Returns the outcome. */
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
  const outcomes = GameDataManager.$dataTroops.flatMap((troop, index) => {
    if (!troop?.enemyId1 || index % 9) return [];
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

it('a forced action interrupts another one, which goes on afterwards', () => {
  const [hero, friend] = ownHeroes(1, 2, 3);
  const log = new Window_BattleLog();
  BattleManager.setup(2, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((result) => results.push(result));
  BattleManager.startBattle();
  const interrupted: unknown[] = [];
  for (let step = 0; step < MOST_STEPS && !results.length; step++) {
    if (!interrupted.length && state._phase === 'actionList' && state._subject === hero) {
      interrupted.push(state._action);
      friend!.forceAction(1, 0);
      BattleManager.forceAction(friend!);
    }
    BattleManager.update();
    log.update();
    if (interrupted.length === 1 && !state._processingForcedAction && !BattleManager.isActionForced())
      interrupted.push(state._action);
  }
  expect(interrupted[1]).toBe(interrupted[0]);
  expect(results).toEqual([0]);
});

it('a step with a condition runs only when it holds, whatever the case of its names', () => {
  const [hero] = ownHeroes(1);
  fight(2);
  state._subject = hero!;
  const runs = (condition: string) => {
    BattleManager.processActionSequenceCheck(condition, []);
    const holds = BattleManager.actionConditionsMet(['WAIT', [1]]);
    BattleManager.actionConditionsMet(['END']);
    return holds;
  };
  expect(['if subject.isActor()', 'IF user.isEnemy()'].map(runs)).toEqual([true, false]);
});

it('a victory that the server refuses is none for the story, and its line-up is over', async () => {
  const [hero] = ownHeroes(1, 2, 3, 4, 5);
  ObjectManager.$gameParty.updatePartyFormationBuff();
  const usual = hero!._formationBuff;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(services.HttpManager, 'battleRewards').mockResolvedValue({ state: 1, data: '战斗尚未结束' });
  Object.assign(ObjectManager.$gamePlayer, { refresh: vi.fn() });
  FormationsData.setTmpFormation(3, [[1]], 1);
  FormationsData.setTmp(true);
  expect(fight(2)).toBe(0);
  await Promise.resolve();
  ObjectManager.$gameParty.onBattleEnd(true);
  BattleManager.putBack();
  expect(hero!._formationBuff).toEqual(usual);
  expect([results, FormationsData.isTmp(), FormationsData.getFarmType()]).toEqual([[0, 1], false, 0]);
});

it('whoever has fled fights no more, however long the server takes', async () => {
  ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  vi.spyOn(services.HttpManager, 'battleRewards').mockResolvedValue({ state: 0, data: settlement() });
  const roster = vi.spyOn(services.HttpManager, 'getManZuRuQinActors').mockImplementation(asCall(() => {}));
  fight(2);
  expect(BattleManager.isInputting()).toBe(true);
  BattleManager.processEscape();
  await Promise.resolve();
  BattleEndController.getInstance().remove();
  expect([BattleManager.isBusy(), BattleManager.isDecided(), results]).toEqual([true, true, []]);
  roster.mock.calls[0]![1]!({ state: 0, data: {} });
  expect([BattleManager.isBusy(), results]).toEqual([false, [1]]);
});

it("the map's music plays on when somebody closes the result after the fanfare", () => {
  const playMusic = vi.spyOn(sound, 'playMusic');
  AudioManager.playBgm({ name: 'field', volume: 80 });
  BattleManager.saveBgmAndBgs();
  BattleEndController.getInstance().remove();
  expect(playMusic).toHaveBeenCalledOnce();
});

it.each([
  ['anywhere', '', 900],
  ['in an invasion, which leaves the wounds', '南蛮', 5],
])('what heroes have learned counts at once %s', async (_, invasion, hp) => {
  const [hero] = ownHeroes(1, 2, 3, 4, 5);
  Object.assign(ObjectManager.$gameMap, { insertActor: vi.fn() });
  GameDataManager.isManZuRuQin = invasion;
  const actors = [heroRecord(1, { lv: 12, hp: 900 })];
  vi.spyOn(services.HttpManager, 'battleRewards').mockImplementation(() => {
    hero!.setHp(5);
    return Promise.resolve({ state: 0, data: { ...settlement(), actors } });
  });
  vi.spyOn(services.HttpManager, 'getManZuRuQinActors').mockImplementation(asCall(() => {}));
  expect(fight(2)).toBe(0);
  await Promise.resolve();
  expect([hero!.level, hero!.hp]).toEqual([12, hp]);
  BattleEndController.getInstance().remove();
  GameDataManager.isManZuRuQin = '';
});

it('a raid that is told of in a battle leaves those who were picked for it on the field', () => {
  ownHeroes(1, 2, 3);
  setItem('AutoAttack', 'false');
  vi.spyOn(services.TipsLayer.getInstance(), 'displayTips').mockImplementation((_text, _color, read) => read?.());
  BattleManager.setHeroFormation([[2, 0, 3], [], []]);
  FormationsData.setTmp(true);
  fight(2);
  const raid = { mapID: 1, eventID: 0, nickname: '张三', isSuccess: true, treeName: '桃树', actorsData: [] };
  raids.treeActivityFailed({ data: raid });
  expect(ObjectManager.$gameParty.battleMembers().map((hero) => hero.actorId())).toEqual([2, 3]);
});

it('a hero whose skills are sealed still gets his turn, and strikes', () => {
  const [hero] = ownHeroes(1);
  setItem('AutoAttack', 'false');
  fight(2);
  hero!.addState(SEALED);
  hero!.makeActions();
  expect(BattleManager.inputtingAction()!.item().id).toBe(ATTACK_SKILL);
  // Even when nothing at all is left to him, the battle goes on.
  GameDataManager.$dataSkills[ATTACK_SKILL]!.stypeId = 1;
  hero!.makeActions();
  expect(BattleManager.inputtingAction()!.item()).toBeNull();
  expect(() => BattleMenuController.getInstance().guide()).not.toThrow();
});

it('an item waits for the server, and comes to nothing when it is refused', () => {
  ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  const ask = vi.spyOn(services.HttpManager, 'consumeItem').mockImplementation(asCall(() => {}));
  vi.spyOn(services.TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  fight(2);
  BattleManager.inputtingAction()!.setItem(GameDataManager.$dataItems.find((item) => item?.occasion === 1)!.id);
  BattleManager.startWaitingSelect();
  Scene_Battle.onActorOk();
  expect([BattleManager.isWaitingSelect(), BattleManager.isBusy()]).toEqual([false, true]);
  // The boss can still be defeated.
  expect(BattleManager.isDecided()).toBe(false);
  ask.mock.calls[0]![3]!({ state: 1, data: '' });
  expect([BattleManager.isInputting(), BattleManager.isBusy()]).toEqual([true, false]);
});

it.each([
  ['all enemies waits until the player has touched one', 2, 'waitingSelect'],
  ['the user begins at once', 11, 'processTurn'],
])('a skill for %s', (_, scope, phase) => {
  const [hero] = ownHeroes(1);
  setItem('AutoAttack', 'false');
  fight(2);
  const skill = { ...GameDataManager.$dataSkills[ATTACK_SKILL]!, id: GameDataManager.$dataSkills.length, scope };
  GameDataManager.$dataSkills.push(skill);
  hero!.learnSkill(skill.id);
  const menu = BattleMenuController.getInstance();
  menu.clickStrategy();
  (menu['picker'] as BattleSkillsLayer)['use'](skill);
  expect([state._phase, BattleManager.inputtingAction()!.item()]).toEqual([phase, skill]);
});

it('things for the other side are gifts, which only the spirits of heroes take', () => {
  ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  const { $dataEnemies, $dataItems, $dataTroops } = GameDataManager;
  const isSpirit = (id: number) => !!$dataEnemies[id]?.name.includes('(灵)');
  fight($dataTroops.find((troop) => troop && isSpirit(troop.enemyId1) && !isSpirit(troop.enemyId2))!.id);
  const enemies = ObjectManager.$gameTroop.members();
  BattleManager.inputtingAction()!.setItem($dataItems.find((item) => item?.scope === 1)!.id);
  BattleManager.startWaitingSelect();
  const marked = enemies.filter((enemy) => enemy.waitingSelect());
  expect(marked.length).toBeGreaterThan(0);
  expect(marked).toEqual(enemies.filter((enemy) => enemy.isSoul()));
});

it('a battle that is decided can not be broken off any more', () => {
  ownHeroes(1, 2, 3, 4, 5);
  expect(fight(2)).toBe(0);
  BattleManager.abort();
  BattleManager.setWaitingRewards(false);
  BattleManager.updateEvent();
  expect(results).toEqual([0]);
});

it('actions forced between two turns do not end the turn again', () => {
  const [hero] = ownHeroes(1, 2, 3);
  const log = new Window_BattleLog();
  BattleManager.setup(2, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.startBattle();
  BattleManager.startTurn();
  const ends = vi.spyOn(hero!, 'onTurnEnd');
  BattleManager.endTurn();
  for (const enemy of ObjectManager.$gameTroop.members()) {
    enemy.forceAction(1, 0);
    BattleManager.forceAction(enemy);
  }
  for (let step = 0; step < MOST_STEPS && BattleManager.getBattleTurnCount() < 2; step++) {
    BattleManager.update();
    log.update();
  }
  expect([ends.mock.calls.length, state._forceActionQueue.length]).toEqual([1, 0]);
});

it('a log-in begins without the line-up of the last one', () => {
  BattleManager.setHeroFormation([[7, 8, 9], [], []]);
  GameDataManager.clearJsonData();
  expect(BattleManager.heroFormation().flat()).not.toContain(7);
});

it.each(['won', 'lost', 'fled', 'refused', 'never begun'] as const)(
  'a battle that is %s leaves nothing behind',
  async (end) => {
    const [leader, second, picked] = ownHeroes(1, 2, 3);
    const { $gameParty: party, $gamePlayer: player } = ObjectManager;
    Object.assign(player, { refresh: vi.fn() });
    party.updatePartyFormationBuff();
    const standing = () => [party.battleMembers(), [leader, second, picked].map((hero) => hero!._formationBuff)];
    const before = standing();
    const refuses = end === 'refused';
    const reply = refuses ? { state: 1, data: '' } : { state: 0, data: settlement() };
    vi.spyOn(services.HttpManager, 'battleRewards').mockResolvedValue(reply as never);
    vi.spyOn(services.HttpManager, 'getManZuRuQinActors').mockImplementation(asCall(() => {}));
    FormationsData.setTmpFormation(3, [[3]], 1);
    FormationsData.setTmp(true);
    BattleManager.setHeroFormation([[3], [], []]);
    party.setBattleMembers();
    if (end !== 'never begun') {
      BattleManager.setTempLevel(end === 'lost' ? 60 : 0);
      if (end === 'fled') setItem('AutoAttack', 'false');
      fight(2);
      if (end === 'fled') BattleManager.processEscape();
      await Promise.resolve();
      party.onBattleEnd(true);
    }
    // The last hit may still be animated: its target has no health left, but has not collapsed yet.
    Object.assign(picked!, { _hp: 0 });
    GameDataManager.isShenShou = true;
    BattleManager.putBack();
    expect(standing()).toEqual(before);
    expect(picked!.hp).toBeGreaterThan(0);
    expect(picked!.isDead()).toBe(false);
    expect(BattleManager.getDeathNum()).toBe(0);
    expect(BattleManager.getTempLevel()).toBe(0);
    expect(GameDataManager.isShenShou).toBe(false);
    expect(FormationsData.getFarmType()).toBe(0);
    BattleEndController.getInstance().remove();
  },
);

it('a boss that has no health left here may still live: only the server says that it has fallen', () => {
  ownHeroes(1, 2, 3, 4, 5);
  const health = () => 9;
  const boss = { bossMaxHP: health, getBossRealTimeHP: health, setBossActivityEnd: vi.fn() };
  Object.assign(services, {
    PveController: { getInstance: () => ({ ...boss, getBossID: () => 1, getActivityID: () => 1 }) },
    SocketManager: { sendAttackHurtValue: () => {} },
  });
  BattleManager.setBattleType(BattleType.BOSS);
  expect(fight(2)).toBe(2);
  expect(boss.setBossActivityEnd).not.toHaveBeenCalled();
});

it('only those who fight begin the battle', () => {
  const [, resting] = ownHeroes(1, 2);
  BattleManager.setHeroFormation([[1], [], []]);
  resting!.setHp(5);
  fight(2);
  expect(resting!.hp).toBe(5);
});

it('what raises the fallen reaches them alone', () => {
  const [, fallen] = ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  fight(2);
  const raises = GameDataManager.$dataItems.find((item) => item?.scope === 9)!;
  const reached = () => {
    BattleManager.inputtingAction()!.setItem(raises.id);
    BattleManager.startWaitingSelect();
    return ObjectManager.$gameParty.battleMembers().filter((hero) => hero.waitingSelect());
  };
  expect(reached()).toEqual([]);
  fallen!.setHp(0);
  expect(reached()).toEqual([fallen]);
});

it.each([
  ['won', 0, 60],
  ['lost', 60, 0],
] as const)('the page of a battle that is %s says of the food what the purse does', async (_, level, addFood) => {
  ownHeroes(1, 2, 3, 4, 5);
  Object.assign(ObjectManager.$gameMap, { insertActor: vi.fn() });
  const { $playerInfo: player } = GameDataManager;
  player.food = 100;
  const vipEffect = { ...settlement().vipEffect, reduceFoodRate: 0.25 };
  const data = { ...settlement(), vipEffect, reduceFood: 10, addFood };
  vi.spyOn(services.HttpManager, 'battleRewards').mockResolvedValue({ state: 0, data });
  vi.spyOn(services.HttpManager, 'getManZuRuQinActors').mockImplementation(asCall(() => {}));
  BattleManager.setTempLevel(level);
  fight(2);
  await Promise.resolve();
  const page = BattleEndController.getInstance().init()['_battleEndLayer'];
  const { Label_foodnumber, Text_foodwon, Text_foodnumber } = page;
  const said = addFood ? [Label_foodnumber, Text_foodwon] : [Text_foodnumber];
  const sum = said.reduce((total, { text }) => total + Number(/[-+]\d+/.exec(text)![0]), 0);
  expect([sum, player.food]).toEqual([addFood - 8, 100 + addFood - 8]);
  BattleEndController.getInstance().remove();
});

it('a hero won by a gift fights on as the server has him, though a list has shown him before', () => {
  const JOINS = 7;
  ownHeroes(1, 2);
  setItem('AutoAttack', 'false');
  const getHero = vi.fn();
  Object.assign(services, { GetHeroController: { getInstance: () => ({ getHero }) } });
  vi.spyOn(services.TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  const data = { milkActors: [heroRecord(JOINS, { lv: 12 })] };
  vi.spyOn(services.HttpManager, 'consumeItem').mockImplementation(
    asCall((...parameters) => parameters[3]!({ state: 0, data })),
  );
  ObjectManager.$gameActors.actor(JOINS);
  fight(2);
  const [enemy] = ObjectManager.$gameTroop.members();
  BattleManager.inputtingAction()!.setItem(GameDataManager.$dataItems.find((item) => item?.likingUp)!.id);
  Scene_Battle.onEnemyOk(enemy!);
  expect(getHero.mock.calls[0]![0]).toMatchObject({ _actorId: JOINS, _level: 12 });
});
