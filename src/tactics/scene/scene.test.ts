/** Tests a tactics battle through its scene, as the player sees it and taps on it, without a browser. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { TouchInput } from '../../app/input/TouchInput';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { setRandom } from '../../engine/base/random';
import { stage } from '../../engine/display/stage';
import { advance, useTestClock } from '../../engine/testing';
import { services } from '../../services';
import { endLogin } from '../../state/login';
import { Game_Message } from '../../state/play/Game_Message';
import { GameData } from '../../state/store/GameData';
import { Chess } from '../Chess';
import { Const } from '../Const';
import { MapElem } from '../campaign/MapElem';
import { BattleControler } from '../control/BattleControler';
import { WarState } from '../control/states';
import { GoodAttr } from '../data/GoodAttr';
import { SRPGApp } from '../SRPGApp';
import { Script } from '../script/Script';
import { ScriptHandler } from '../script/ScriptHandler';
import { newBattle, newCampaign } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { SBattlerActor } from './SBattlerActor';
import { Scene_SBattle } from './Scene_SBattle';

const TILE = Const.SCENE_TILE_WIDTH;
const SIDES = [
  [
    { id: 0, x: 2, y: 5, level: 30 },
    { id: 1, x: 2, y: 7, level: 30 },
  ],
  [{ id: 4, x: 0, y: 0 }],
  [
    { id: 2, x: 5, y: 5 },
    { id: 3, x: 9, y: 9 },
  ],
];

let scene: Scene_SBattle;
let own: HistoryActor;
let ally: HistoryActor;
let friend: HistoryActor;
let enemy: HistoryActor;
let far: HistoryActor;
const said: unknown[] = [];
let restore: () => void;

function steps(count: number): void {
  for (let step = 0; step < count; step++) {
    TouchInput.update();
    scene.update();
  }
}
function until(isOver: () => boolean, most = 2000): void {
  for (let step = 0; step < most && !isOver(); step++) steps(1);
  expect(isOver()).toBe(true);
}
/** True when the battle waits for the player. In the first step of his turn it doesn't yet. */
const isWaiting = () => scene.handler.battle_state === WarState.WAIT_COMMAND && !BattleControler.auto_running;
const tap = (x: number, y: number) => scene.pointerClicked(x * TILE + 9, y * TILE + 9);
const tapOn = ({ x, y }: HistoryActor) => tap(x, y);
const pictureOf = (unit: HistoryActor) =>
  scene.spriteset.actor_list.children.find((child) => (child as SBattlerActor).hisActor === unit) as SBattlerActor;

beforeEach(() => {
  restore = useTestClock();
  setRandom(7);
  // Otherwise the first sound would create a new campaign in the middle of a test.
  Chess.getInstance();
  newCampaign();
  const { battleOwn, battleFriend, battleEnemy } = newBattle(...SIDES);
  [own, ally, friend, enemy, far] = [...battleOwn, ...battleFriend, ...battleEnemy] as [
    HistoryActor,
    HistoryActor,
    HistoryActor,
    HistoryActor,
    HistoryActor,
  ];
  SRPGApp.history.SetMaxRound(20);
  for (const row of SRPGApp.trData.occupation_land_info) row.fill(100);
  GameData.gameMessage = new Game_Message();
  Object.assign(services, { ScriptHandler });
  vi.spyOn(ScriptHandler.prototype, 'LoadSFile').mockImplementation((_, loaded) => loaded([] as never));
  said.length = 0;
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((words) => void said.push(words));
  scene = stage.addChild(new Scene_SBattle());
  scene.create();
  scene.start();
  until(isWaiting);
});
afterEach(() => {
  scene.terminate();
  scene.destroy();
  BattleControler.tuoGuan = BattleControler.auto_running = false;
  Script.setWaitMode('');
  setRandom();
  restore();
  vi.restoreAllMocks();
});

describe('taps', () => {
  it('on a marked enemy walk there and strike him', () => {
    tapOn(own);
    steps(1);
    expect(enemy.is_aim).toBe(true);
    expect(far.is_aim).toBe(false);
    expect(scene.spriteset.mcMoveRegion.visible).toBe(true);
    const health = enemy.GetCurHp();
    tapOn(enemy);
    const places: number[] = [];
    // If the player could give commands between the walk and the attack, the unit would have a second action.
    const isAsked = () => scene.handler.isMoveEnd && scene.handler.battle_state === WarState.SHOW_ATTACK_REGION;
    until(() => {
      places.push(pictureOf(own).x);
      expect(isAsked()).toBe(false);
      return isWaiting() && !!own.action_finished;
    });
    expect(enemy.GetCurHp()).toBeLessThan(health);
    const jumps = places.slice(1).map((x, index) => Math.abs(x - places[index]!));
    expect(Math.max(...jumps)).toBeLessThanOrEqual(12);
    expect(pictureOf(own).mcMov.gray).toBe(true);
  });

  it('on a neighbour strike him from where one stands', () => {
    Object.assign(enemy, { x: 3, y: 5 });
    tapOn(own);
    tapOn(enemy);
    until(() => isWaiting() && !!own.action_finished);
    expect([own.x, own.y]).toEqual([2, 5]);
  });

  it('throw whoever is struck away from the attacker, wherever he looks', () => {
    Object.assign(enemy, { x: 3, y: 5, direction: 1 });
    tapOn(own);
    tapOn(enemy);
    const { figure } = pictureOf(enemy) as unknown as { figure: { x: number } };
    until(() => figure.x !== 0);
    expect(figure.x).toBeGreaterThan(0);
  });

  it('let a bowman shoot from the nearest of equally good tiles', () => {
    const area = SRPGApp.trData.hitArea[own.getAttackAreaId()]!;
    const reach = [1, 2, 3].flatMap((far) => [
      { x: far, y: 0 },
      { x: -far, y: 0 },
    ]);
    const oldArea = { ...area };
    Object.assign(area, { pointlist: reach, length: reach.length });
    Object.assign(enemy, { x: 6, y: 5 });
    Object.assign(far, { x: 2, y: 4 });
    tapOn(own);
    tapOn(enemy);
    until(() => isWaiting() && !!own.action_finished);
    Object.assign(area, oldArea);
    expect([own.x, own.y]).toEqual([3, 5]);
  });

  it('leave only those marked whom the unit reaches from its new place', () => {
    tapOn(own);
    steps(1);
    expect(enemy.is_aim).toBe(true);
    tap(1, 5);
    until(() => scene.handler.isMoveEnd);
    expect([enemy.is_aim, enemy.cur_probability]).toEqual([false, -1]);
  });

  it.each<[string, () => void, () => [x: number, y: number], string[], WarState]>([
    ['a friend', () => tapOn(friend), () => [1, 0], ['这是友军部队'], WarState.WAIT_COMMAND],
    ['an enemy', () => tapOn(enemy), () => [5, 4], ['这是敌军部队'], WarState.WAIT_COMMAND],
    ['nobody far away', () => tapOn(own), () => [11, 11], [], WarState.WAIT_COMMAND],
    ['itself', () => tapOn(own), () => [own.x, own.y], [], WarState.SHOW_ATTACK_REGION],
    [
      'somebody who has acted',
      () => {
        own.action_finished = 1;
        tapOn(own);
      },
      () => [3, 5],
      ['行动已经结束'],
      WarState.WAIT_COMMAND,
    ],
  ])('that a walk of %s can not answer say why', (_, choose, tile, words, state) => {
    choose();
    tap(...tile());
    expect([said, scene.handler.battle_state]).toEqual([words, state]);
  });

  it('on a wrong target keep the choice, and elsewhere take the walk back', () => {
    tapOn(own);
    tap(3, 5);
    until(() => scene.handler.isMoveEnd);
    tapOn(ally);
    expect([said, own.x]).toEqual([['不能攻击己方部队'], 3]);
    tapOn(far);
    expect([said.at(-1), own.x, scene.handler.isMoveEnd]).toEqual(['不在攻击范围内', 2, false]);
    tap(3, 5);
    until(() => scene.handler.isMoveEnd);
    tap(2, 5);
    expect([said.length, own.x]).toEqual([2, 2]);
  });

  it('throw nothing at whoever holds it', () => {
    tapOn(own);
    scene.handler.isMoveEnd = true;
    scene.handler.SelectGood(Object.assign(new GoodAttr(), { good_id: 17, ueid: 60, power: 60 }));
    expect([own.hp_gain, own.cur_probability]).toEqual([0, -1]);
    tapOn(own);
    expect([said, scene.handler.battle_state]).toEqual([['此物品不能用于己方部队'], WarState.SHOW_ATTACK_REGION]);
  });

  it('heal with medicine, and use it up', () => {
    const consumed = vi.fn();
    Object.assign(services, { HttpManager: { consumeItem: consumed } });
    tapOn(own);
    scene.handler.isMoveEnd = true;
    scene.handler.SelectGood(Object.assign(new GoodAttr(), { good_id: 1, ueid: 1, power: 60 }));
    own.SetCurHp(5);
    tapOn(own);
    until(isWaiting);
    expect([said, consumed.mock.calls.length, own.GetCurHp()]).toEqual([[], 1, 65]);
  });

  it('count only in the own turn, but always for the computer', () => {
    SRPGApp.history.curActionSide = Const.ACTOR_RELATION_ENEMY;
    expect([tapOn(own), SRPGApp.history.cur_actor]).toEqual([0, null]);
    scene.autopointClicked(own.xx(), own.yy());
    expect(SRPGApp.history.cur_actor).toBe(own);
  });

  it('become a drag after more than ten pixels, and the view stays on the field', () => {
    const move = (to: number) => {
      TouchInput._onTrigger(500, 500);
      TouchInput['held'].add(1);
      steps(1);
      TouchInput._onMove(to, 500);
      steps(1);
      TouchInput['held'].clear();
      TouchInput._onRelease(to, 500);
      steps(1);
      return SRPGApp.history.scr_x;
    };
    const tapped = vi.spyOn(scene, 'pointerClicked').mockReturnValue(1);
    Object.assign(SRPGApp.history, { scr_x: 100, map_width: 20 });
    expect([move(490), tapped.mock.calls.length]).toEqual([100, 1]);
    SRPGApp.history.scr_x = 100;
    expect([move(489), tapped.mock.calls.length]).toEqual([111, 1]);
    expect(move(-9000)).toBe(20 * TILE - SRPGApp.screen_size_x - 1);
    // The view may go beyond the field's edge, so that the buttons for orders don't cover any unit.
    expect(move(9000)).toBe(-180);
  });

  it('on words that are still open are for them alone', () => {
    GameData.gameMessage.add('撤退！');
    scene.spriteset.follow();
    const [x, y] = [scene.spriteset.x + own.xx() + 9, scene.spriteset.y + own.yy() + 9];
    for (const selected of [null, own]) {
      TouchInput._onTrigger(x, y);
      steps(1);
      GameData.gameMessage.clear();
      TouchInput._onRelease(x, y);
      steps(1);
      expect(SRPGApp.history.cur_actor).toBe(selected);
    }
  });
});

describe('units', () => {
  /** Puts a unit into a state, and lists what it shows in each step: strip, frame, and whether it is mirrored. */
  function seen(state: number, direction: number, count: number): string {
    const picture = pictureOf(own);
    own.direction = direction;
    own.setState(state);
    for (let step = 0; step < count; step++) picture.update();
    const [name, clip] = (['mcAtk', 'mcMov', 'mcSpec'] as const)
      .map((strip) => [strip, picture[strip]] as const)
      .find(([, strip]) => strip.visible)!;
    return `${name} ${clip.index}${clip.scaleX < 0 ? ' mirrored' : ''}`;
  }

  it.each([
    ['strikes to the east', Const.ACTOR_STATE_ATTACK, 1, 9, 'mcAtk 10 mirrored'],
    ['strikes a second time', Const.ACTOR_STATE_ATTACK_TWICE, 0, 25, 'mcAtk 5'],
    ['guards to the west', Const.ACTOR_STATE_DEF, 3, 3, 'mcSpec 2'],
    ['cheers the same everywhere', Const.ACTOR_STATE_CELEBRATE, 1, 3, 'mcSpec 4'],
    ['breathes heavily', Const.ACTOR_STATE_BREATH, 1, 11, 'mcMov 10'],
  ])('%s', (_, state, direction, count, look) => {
    expect(seen(state, direction, count)).toBe(look);
  });

  it('turn round once and look where they have looked', () => {
    for (const [state, length] of [
      [Const.ACTOR_STATE_ROUND_SLOW, 108],
      [Const.ACTOR_STATE_ROUND_NORMAL, 48],
      [Const.ACTOR_STATE_ROUND_QUICK, 12],
    ] as const) {
      seen(state, 1, length - 1);
      expect(own.style).toBe(state);
      pictureOf(own).update();
      expect([own.style, own.direction]).toEqual([Const.ACTOR_STATE_NORMAL, 1]);
    }
  });

  it('that have nowhere to walk hold nobody up', () => {
    for (const moveList of [null, [], [{ point: { x: 2, y: 5 }, path: [] }]]) {
      Object.assign(Sprite_SBattlerMove, { moveList, move_index: 0 });
      Script.setWaitMode('route');
      own.setState(Const.ACTOR_STATE_MOVE);
      pictureOf(own).update();
      expect([own.style, own.x, Script.getWaitMode()]).toEqual([Const.ACTOR_STATE_NORMAL, 2, '']);
    }
  });

  it('sent later are seen as well', () => {
    const late = SRPGApp.history.actors[9]!;
    SRPGApp.history.battleEnemy.push(late);
    steps(1);
    expect(pictureOf(late)).toBeDefined();
  });

  it('show one number after the other at the same place', () => {
    const number = pictureOf(own).spritDamage;
    const { y } = number;
    for (const [hurt, shown] of [
      [12.2, '13'],
      [-7, '7'],
    ] as const) {
      own.hurt_hp = hurt;
      steps(1);
      expect([number.value, own.hurt_hp, number.y]).toEqual([shown, 0, y + number._dropHeight]);
      advance(300);
    }
    advance(1700);
    expect([number.y, number.visible]).toEqual([y, false]);
  });
});

it('a barrier that passes gives its tile back, and no picture of it stays', () => {
  const { history } = SRPGApp;
  const passing = Object.assign(new MapElem(4, 4, 0, 5, 1), { lastland_id: 2, lastbarrier_id: 3 });
  const lasting = new MapElem(6, 6, 1, 7);
  history.elem_list.push(passing, lasting);
  steps(1);
  const before = scene.spriteset.numChildren;
  passing.landchangeround = 0;
  steps(1);
  expect([history.getLandId(4, 4), history.getLandId(6, 6)]).toEqual([2, 7]);
  expect(scene.spriteset.elementList.map(({ element }) => element)).toEqual(history.elem_list);
  history.elem_list = [lasting];
  steps(1);
  expect(scene.spriteset.numChildren).toBe(before - 1);
});

it('a battle begins to play itself without choosing whoever stands in the corner that is shown', () => {
  const { history } = SRPGApp;
  Object.assign(history, { scr_x: 300, scr_y: 300 });
  scene.commandAutoAttack(true);
  expect(history.scr_x).toBe(0);
  expect(history.scr_y).toBe(0);
  expect(history.cur_actor).toBeNull();
  expect(scene.handler.battle_state).toBe(WarState.WAIT_COMMAND);
});

it('a battle amid which the log-in ends is forgotten, and nobody stays on his way', () => {
  const { history } = SRPGApp;
  scene.commandAutoAttack(true);
  until(() => own.xx() % TILE > 0);
  endLogin();
  scene.terminate();
  expect(own.xx() % TILE).toBe(0);
  expect(BattleControler.tuoGuan).toBe(false);
  expect(history.cur_actor).toBeNull();
  expect(Sprite_SBattlerMove.moveList).toBeNull();
  expect([history.battleOwn, history.battleFriend, history.battleEnemy]).toEqual([[], [], []]);
});

it('the view goes to the own people when their turn begins, and back to where the player was after a script', () => {
  const { history } = SRPGApp;
  Object.assign(history, { map_width: 40, map_height: 12 });
  history.CenterPos(35, 5);
  scene.handler.RoundStartOwn();
  scene.handler.battle_state = WarState.SHOW_START_OWN;
  own.x = 0;
  until(isWaiting);
  expect(history.scr_x).toBe(-180);
  scene.handler.runEvents();
  history.CenterPos(35, 5);
  until(isWaiting);
  expect(history.scr_x).toBe(-180);
});

it('a battle that plays itself comes to its end on the screen, and leaves nothing there', () => {
  const { history } = SRPGApp;
  const nodes = stage.numChildren;
  tap(11, 11);
  scene.commandAutoAttack(true);
  until(() => [history.battleOwn, history.battleEnemy].some((side) => side.every(({ hide }) => hide)), 30_000);
  scene.terminate();
  expect([BattleControler.sBattleCtrl, stage.numChildren, stage.has('game_BattleSceeFightAnimStart')]).toEqual([
    null,
    nodes,
    true,
  ]);
  scene.destroy();
  expect([stage.numChildren, stage.has('game_BattleSceeFightAnimStart')]).toEqual([nodes - 1, false]);
});
