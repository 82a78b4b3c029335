import { beforeEach, expect, it, vi } from 'vitest';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { newBattle, newCampaign } from '../../testing';
import { type CommandName, codes } from '../codes';
import { ACTING, ALL, CAMP, ENEMIES } from '../groups';
import { Script } from '../Script';
import { conditions } from './index';

const campaign = () => SRPGApp.history;

/** Runs a test inside three blocks, because a failed test leaves its block. */
function holds(command: CommandName, fields: object = {}): boolean {
  Script.test_index = 3;
  const result = Object.assign(new conditions[codes[command]]!(), fields).HandleScript();
  expect(Script.test_index).toBe(result === 0 ? 3 : 2);
  return result === 0;
}

beforeEach(() => {
  newCampaign();
  newBattle(
    [
      { id: 1, x: 1, y: 1 },
      { id: 2, x: 8, y: 8 },
    ],
    [{ id: 3, x: 2, y: 2 }],
    [
      { id: 4, x: 3, y: 3 },
      { id: 5, x: 9, y: 8 },
    ],
  );
  campaign().actors[5]!.isAssistArmy = 1;
  Object.assign(campaign(), { cur_actor: campaign().actors[2], game_isFinish: false, game_isFail: false });
  // Commands refer to the units in these variables by the ids -2 and -3.
  Object.assign(campaign().var2, { 3000: 1, 2999: ENEMIES });
});

it.each([
  ['the unit', -2, [1, 1], true, true],
  ['another one', 2, [1, 1], false, false],
  ['anybody', ALL, [3, 3], false, true],
  ['a friend', CAMP, [2, 2], true, true],
  ['an enemy', -3, [2, 2], false, false],
  ['an enemy', -3, [3, 3], true, true],
  ['an own unit that acts', ACTING, [8, 8], true, true],
  ['an own unit that does not act', ACTING, [1, 1], true, false],
  ['nobody', ALL, [0, 0], false, false],
])('%s (%i) at %o', (_, actor_id, [x, y], onTile, inArea) => {
  expect(holds('CMD_TEST_ACTOR_POS', { actor_id, x, y })).toBe(onTile);
  expect(holds('CMD_TEST_ACTOR_AREA', { actor_id, x1: x, y1: y, x2: x, y2: y })).toBe(inArea);
  expect(holds('CMD_TEST_ACTOR_AREA', { actor_id, x1: 5, y1: 0, x2: 4, y2: 9 })).toBe(false);
});

it.each([
  [1, 3, true],
  [1, 4, false],
  [1, 1, false],
  [1, ALL, true],
  [CAMP, -3, true],
  [1, ENEMIES, false],
  [ACTING, 5, true],
  [-1, ALL, false],
])('units %i and %i have met: %s', (actor_id1, actor_id2, met) => {
  expect(holds('CMD_TEST_ACTOR_BORDER', { actor_id1, actor_id2, attackAreaCareLess: 1 })).toBe(met);
  expect(holds('CMD_TEST_ACTOR_BORDER', { actor_id1: actor_id2, actor_id2: actor_id1, attackAreaCareLess: 1 })).toBe(
    met,
  );
});

it('units meet when one of them can strike the other', () => {
  const [one, other] = [campaign().actors[1]!, campaign().actors[3]!];
  vi.spyOn(one, 'inAttackArea_PK').mockReturnValue(0);
  vi.spyOn(other, 'inAttackArea_PK').mockReturnValueOnce(0).mockReturnValueOnce(1);
  expect([1, 2].map(() => holds('CMD_TEST_ACTOR_BORDER', { actor_id1: 1, actor_id2: 3 }))).toEqual([false, true]);
  other.SetCurHp(0);
  expect(holds('CMD_TEST_ACTOR_BORDER', { actor_id1: 1, actor_id2: 3, attackAreaCareLess: 1 })).toBe(false);
});

it('counts classes of units, on the field or in a part of it', () => {
  const classes = ['own', 'friends', 'enemies', 'helpers', 'camp', 'opponents', 'all', 'unknown'];
  const counts = (fields: object) =>
    Object.fromEntries(
      classes.map((name, relation) => {
        const isCount = (num: number) => holds('CMD_TEST_ACTOR_NUM', { relation, num, compare_type: 2, ...fields });
        return [name, [0, 1, 2, 3, 4, 5].find(isCount)];
      }),
    );
  const onField = { own: 2, friends: 1, enemies: 1, helpers: 1, camp: 3, opponents: 2, all: 5, unknown: 0 };
  expect(counts({ x1: 9, x2: 9 })).toEqual(onField);
  const inCorner = { own: 1, friends: 1, enemies: 1, helpers: 0, camp: 2, opponents: 1, all: 3, unknown: 0 };
  expect(counts({ region: 1, x1: 0, y1: 0, x2: 3, y2: 3 })).toEqual(inCorner);
});

it('asks for the round, the side and different ids', () => {
  campaign().SetCurRound(3);
  campaign().curActionSide = Const.ACTOR_RELATION_ENEMY;
  const [atLeast, lessThan, equal, unknown] = [0, 1, 2, 5];
  const isThird = (relation: number) => holds('CMD_TEST_ROUND', { relation, round_num: 3 });
  expect([atLeast, lessThan, equal, unknown].filter(isThird)).toEqual([atLeast, equal]);
  expect([1, 2].filter((actionside) => holds('CMD_TEST_ACTION_SIDE', { actionside }))).toEqual([2]);
  expect([-2, -3].filter((actor_id2) => holds('CMD_TEST_ACTOR_NOT_SAME', { actor_id1: -2, actor_id2 }))).toEqual([-3]);
});

it('a battle is decided by its leaders, its rounds, or those who are left', () => {
  const outcome = () => [holds('CMD_TEST_VICTORY'), holds('CMD_TEST_FAIL')];
  const falls = (id: number) => Object.assign(campaign().actors[id]!, { hide: 1, style: Const.ACTOR_STATE_LEAVE_DEAD });
  campaign().SetMaxRound(20);
  campaign().SetCurRound(20);
  expect(outcome()).toEqual([false, false]);
  campaign().SetCurRound(21);
  expect(outcome()).toEqual([false, true]);
  campaign().SetCurRound(1);

  Object.assign(campaign(), { own_skipper_index: 1, enemy_skipper_index: 4 });
  campaign().actors[4]!.hide = 1;
  falls(2);
  expect(outcome()).toEqual([false, false]);
  falls(4);
  falls(1);
  expect(outcome()).toEqual([true, true]);
  Object.assign(campaign(), { own_skipper_index: -1, enemy_skipper_index: -1 });
  expect(outcome()).toEqual([false, true]);
  falls(5);
  expect(outcome()).toEqual([true, true]);
  Object.assign(campaign(), { game_isFinish: true, game_isFail: true });
  expect(outcome()).toEqual([false, true]);
});

it('ends a battle once, as lost when that was said before', () => {
  const [won, lost, setBranch] = [vi.fn(), vi.fn(), vi.fn()];
  Object.assign(services, {
    BattleControler: { sBattleCtrl: { script_handler: { isEnd: false } }, ClearGain: () => {} },
    BattleManager: { old_processVictoryzhanqi: won, processDefeatzhanqi: lost },
  });
  ObjectManager.$gameParty = ObjectManager.$gameTroop = { onBattleEnd: () => {} } as never;
  ObjectManager.$gameMap = { _interpreter: { setBranch } } as never;
  const { CMD_BATTLE_FAIL, CMD_BATTLE_END } = codes;
  for (const code of [CMD_BATTLE_FAIL, CMD_BATTLE_END, CMD_BATTLE_END]) new conditions[code]!().HandleScript();
  const calls = { won: won.mock.calls.length, lost: lost.mock.calls.length, branches: setBranch.mock.calls };
  expect(calls).toEqual({ won: 0, lost: 1, branches: [[2]] });
});

it('a task that is done in battle brings its reward, and the map waits for it', () => {
  const letGo = vi.fn();
  const holdFor = vi.fn(() => letGo);
  const map = { holdFor, getInterpreter() {}, finishTask: vi.fn(), _activityTaskId: 'task' as string | null };
  ObjectManager.$gameMap = map as never;
  campaign().game_scene = 7;
  let answer = (_reply: object) => {};
  const completeTask = vi.fn((_task, _event, _stage, answered) => {
    answer = answered;
  });
  Object.assign(services, { HttpManager: { completeTask } });
  expect(Object.assign(new conditions[codes.CMD_GET_BATTLE_ITEM]!(), { taskId: 'task' }).HandleScript()).toBe(0);
  expect(completeTask.mock.calls[0]!.slice(0, 3)).toEqual(['task', 1, 7]);
  expect([holdFor.mock.calls.length, letGo.mock.calls.length]).toEqual([1, 0]);
  answer({ state: 0, data: {} });
  expect(map.finishTask).toHaveBeenCalledOnce();
  expect([map._activityTaskId, letGo.mock.calls.length]).toEqual([null, 1]);
});
