import { beforeEach, describe, expect, it } from 'vitest';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { commandOf, newBattle, newCampaign, runCommand } from '../../testing';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { ACTING, ALL, CAMP, ENEMIES } from '../groups';
import { Script } from '../Script';
import { Script49_31_ActorDisappear } from './presence/Script49_31_ActorDisappear';
import { Script50_32_ActorMove } from './presence/Script50_32_ActorMove';
import { Script76_4c_SetActorVisible } from './presence/Script76_4c_SetActorVisible';
import { Script83_53_BattleActorLeave } from './presence/Script83_53_BattleActorLeave';
import { Script109_6d_RelaReviveOrMove } from './presence/Script109_6d_RelaReviveOrMove';
import { Script59_3b_ArmyChange } from './Script59_3b_ArmyChange';
import { Script78_4e_ChangeActorAI } from './Script78_4e_ChangeActorAI';
import { Script54_36_TestActorState } from './strength/Script54_36_TestActorState';
import { Script56_38_SetActorAbility } from './strength/Script56_38_SetActorAbility';
import { Script82_52_ChangeActorOccu } from './strength/Script82_52_ChangeActorOccu';
import { Script108_6c_ActorAbilityCopy } from './strength/Script108_6c_ActorAbilityCopy';
import { Script112_70_AbilityChooseCopy } from './strength/Script112_70_AbilityChooseCopy';

let history: typeof SRPGApp.history;
let own: HistoryActor;
let friend: HistoryActor;
let enemies: HistoryActor[];
const idsOf = (units: readonly HistoryActor[]) => units.map(({ actor_id }) => actor_id);

beforeEach(() => {
  history = newCampaign();
  history.initilized = 1;
  Script.test_index = 0;
  Script.setWaitMode('');
  const sides = newBattle(
    [{ id: 0, x: 1, y: 1 }],
    [{ id: 1, x: 2, y: 1 }],
    [
      { id: 2, x: 8, y: 8 },
      { id: 3, x: 7, y: 8 },
      { id: 4, x: 9, y: 7 },
    ],
  );
  [own, friend, enemies] = [sides.battleOwn[0]!, sides.battleFriend[0]!, sides.battleEnemy];
});

describe('numbers of units', () => {
  const HEALTH = 7;
  const POWER = 0;
  const FACE = 15;

  it('are asked of one, of whoever acts, or of sides', () => {
    friend.SetCurHp(5);
    enemies[1]!.SetCurHp(0);
    history.var2[0] = 1;
    const isBelow = (actor_id: number, num: number, which_state = HEALTH) =>
      runCommand(commandOf(Script54_36_TestActorState, { actor_id, which_state, num, relation: 1 }))[0] === 0;
    expect([0, 1, -3002, CAMP, ENEMIES, ALL].map((id) => isBelow(id, 10))).toEqual([
      false,
      true,
      true,
      true,
      false,
      true,
    ]);
    // The acting unit is checked, too, but there is none here. Tests succeed for unknown units and values.
    expect(isBelow(ACTING, 10)).toBe(false);
    expect(isBelow(9999, 10)).toBe(true);
    expect(isBelow(0, 10, 99)).toBe(true);
    expect(isBelow(ACTING, 10, 99)).toBe(true);
    // Tests also succeed for empty sides. Without units of the player, his friends aren't checked.
    friend.setHpMp();
    history.battleOwn = history.battleEnemy = [];
    expect([ENEMIES, CAMP, ALL].map((id) => isBelow(id, 10))).toEqual([true, true, true]);
  });

  it('change, health only up to its most and down to 0', () => {
    const [SET, ADD, SUBTRACT] = [0, 1, 2];
    const most = own.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    const change = (set_area: number, set_type: number, set_num: number) =>
      runCommand(commandOf(Script56_38_SetActorAbility, { actor_id: 0, set_area, set_type, set_num }));
    const health = (type: number, number: number) => {
      change(HEALTH, type, number);
      return own.GetCurHp();
    };
    expect([health(SUBTRACT, 9999), health(ADD, 9999), health(SET, most + 1)]).toEqual([0, most, most + 1]);
    change(POWER, SET, 3);
    change(POWER, SET, -5);
    change(POWER, SUBTRACT, 5);
    change(FACE, SET, -3);
    expect([own.GetCurPower(), own.face_id]).toEqual([-2, -3]);
  });

  it('are copied all at once or one by one; a copied piece is a piece of its own', () => {
    const WEAPON = 46;
    const WEAPON_LEVEL = 47;
    const BASE_POWER = 33;
    const copy = (copy_what: number, actor_id1: number, actor_id2: number) =>
      runCommand(commandOf(Script112_70_AbilityChooseCopy, { actor_id1, actor_id2, copy_what }));
    own.weapon.init(10_001, 4);
    friend.weapon.SetGoodLevel(7);
    copy(WEAPON, 0, 2);
    copy(WEAPON_LEVEL, 1, 2);
    expect([own, enemies[0]!].map(({ weapon }) => [weapon.GetGoodID(), weapon.GetGoodLevel()])).toEqual([
      [10_001, 4],
      [10_001, 7],
    ]);
    own.SetBasepower(77);
    copy(BASE_POWER, 0, 1);
    own.SetActorLv(33);
    own.SetCurHp(1);
    runCommand(commandOf(Script108_6c_ActorAbilityCopy, { actor_id1: 0, actor_id2: 2 }));
    expect(friend.GetBasePower()).toBe(77);
    expect(friend.GetActorLv()).toBe(10);
    expect(enemies[0]!.GetActorLv()).toBe(33);
    expect(enemies[0]!.GetCurHp()).toBeGreaterThan(1);
    expect([copy(BASE_POWER, 9999, 0), copy(BASE_POWER, 0, 9999)]).toEqual([[0], [0]]);
  });
});

describe('leaving', () => {
  const everywhere = { which_index: 1, left_top_x: 0, left_top_y: 0, right_bottom_x: 32_000, right_bottom_y: 32_000 };

  it('takes one unit after the other, row by row', () => {
    enemies[0]!.isAssistArmy = 1;
    const command = commandOf(Script49_31_ActorDisappear, { ...everywhere, relation: 5 });
    const left: number[][] = [];
    const steps = runCommand(command, () => left.push(idsOf(enemies.filter(({ hide }) => hide))));
    expect(left[0]).toEqual([4]);
    expect(left[15]).toEqual([3, 4]);
    expect(left[30]).toEqual([2, 3, 4]);
    expect(steps).toHaveLength(46);
    expect(runCommand(command)).toEqual([0]);
  });

  it('leaves out reinforcements that have come over', () => {
    friend.isAssistArmy = enemies[0]!.isAssistArmy = 1;
    runCommand(commandOf(Script49_31_ActorDisappear, { ...everywhere, relation: 3 }));
    expect(idsOf([own, friend, ...enemies].filter(({ hide }) => hide))).toEqual([2]);
  });

  it('counts fallen enemies, all of them and by class', () => {
    const leave = (actor_id: number, is_leave: number) =>
      runCommand(commandOf(Script83_53_BattleActorLeave, { actor_id, is_leave })).length;
    const classId = enemies[0]!.getOccupationType().occupation_type_id + 1;
    expect(leave(2, 1)).toBe(61);
    expect(leave(0, 0)).toBe(16);
    expect(leave(9999, 0)).toBe(1);
    expect([history.var2[0], history.var2[6000 + classId], enemies[0]!.style]).toEqual([
      1,
      1,
      Const.ACTOR_STATE_LEAVE_DEAD,
    ]);
  });

  it('empties a place on the stage of a story', () => {
    Object.assign(history, { RedeActor: [own, friend], RedeActorNum: 2 });
    history.var2[0] = own.actor_id;
    commandOf(Script49_31_ActorDisappear, { actor_id: -2 }).HandleRScript();
    expect([history.RedeActor, history.RedeActorNum]).toEqual([[null, friend], 2]);
  });
});

describe('walking', () => {
  const walk = (x: number, y: number) => {
    const results = runCommand(commandOf(Script50_32_ActorMove, { actor_id: 0, x, y }));
    const mode = Script.getWaitMode();
    Script.setWaitMode('');
    own.style = Const.ACTOR_STATE_NORMAL;
    return [mode, results.length];
  };

  it('holds the battle while somebody is on the way, to the nearest free tile', () => {
    expect(walk(8, 8)).toEqual(['route', 2]);
    expect(Sprite_SBattlerMove.moveList?.[0]?.point).toEqual({ x: 9, y: 8 });
  });

  it('is over at once where no way leads, and for those who are not seen', () => {
    const wall = SRPGApp.trData.occupation_landmove_info[own.occupation_id]!.indexOf(255);
    for (const row of history.map_array!) row[4] = wall;
    expect([walk(6, 1), walk(1, 1), own.style]).toEqual([['', 2], ['', 2], Const.ACTOR_STATE_NORMAL]);
    history.initilized = 0;
    expect(walk(1, 3)).toEqual(['', 2]);
  });

  it('goes along the longer way first on a stage, several at once', () => {
    const stage = { moveList: [] as HistoryActor[], rede_state: 0 };
    for (const [actor_id, x, y] of [
      [0, 4, 5],
      [1, 5, 1],
    ] as const)
      commandOf(Script50_32_ActorMove, { actor_id, x, y, direction: 2 }).HandleRScript(stage);
    expect([idsOf(stage.moveList), stage.rede_state]).toEqual([[0, 1], 1]);
    expect([own, friend].map((unit) => [unit.direction, unit.dest_x, unit.dest_y, unit.ai_type])).toEqual([
      [2, 4, 5, 2],
      [1, 5, 1, 2],
    ]);
  });

  it('can be measured from another unit, and bring the fallen back there', () => {
    const beside = { actor_id1: 0, actor_id2: 2, rela_x: 42, rela_y: 1 };
    expect(runCommand(commandOf(Script109_6d_RelaReviveOrMove, beside)).length).toBeGreaterThan(12);
    expect(Sprite_SBattlerMove.moveList?.[0]?.point).toEqual({ x: 6, y: 9 });
    own.setState(Const.ACTOR_STATE_LEAVE_DEAD);
    own.SetCurHp(0);
    expect(runCommand(commandOf(Script109_6d_RelaReviveOrMove, { ...beside, isRevive: 1, direction: 3 }))).toEqual([0]);
    expect(own.x).toBe(6);
    expect(own.y).toBe(9);
    expect(own.hide).toBe(0);
    expect(own.is_leave).toBe(0);
    expect(own.direction).toBe(3);
    expect(own.GetCurHp()).toBeGreaterThan(0);
    // The tile would be beyond the edge of the field.
    own.setState(Const.ACTOR_STATE_LEAVE_DEAD);
    runCommand(commandOf(Script109_6d_RelaReviveOrMove, { ...beside, rela_x: 9, isRevive: 1 }));
    expect([own.x, own.y]).toEqual([history.map_width - 1, 9]);
  });
});

it('armies are joined and left, and units that stand change sides', () => {
  const JOIN = 0;
  const TO_FRIENDS = 1;
  const TO_ENEMIES = 255;
  const change = (actor_id: number, come_or_leave: number) =>
    runCommand(commandOf(Script59_3b_ArmyChange, { actor_id, come_or_leave }));
  const sides = () => [history.battleOwn, history.battleFriend, history.battleEnemy].map(idsOf);
  history.ArmyCome(0, 0);
  change(0, TO_ENEMIES);
  enemies[0]!.SetCurHp(0);
  change(2, TO_FRIENDS);
  change(3, JOIN);
  expect(sides()).toEqual([[], [1, 3], [2, 4, 0]]);
  expect(history.ownArmyNum).toBe(1);
  expect(history.ownArmy[0]).toBe(3);
  expect(own.relation).toBe(2);
  expect(own.real_relation).toBe(2);

  const LEAVE = 2;
  commandOf(Script59_3b_ArmyChange, { actor_id: 3, come_or_leave: LEAVE }).HandleRScript();
  expect(history.ownArmyNum).toBe(0);
});

it('the computer is told whom to hunt, one unit or those of a class within corners', () => {
  const order = { ai: 3, actor_id2: 0, desc_x: 5, desc_y: 6 };
  enemies[1]!.isAssistArmy = 1;
  runCommand(
    commandOf(Script78_4e_ChangeActorAI, { ...order, which_index: 1, relation: 2, x1: 8, y1: 8, x2: 7, y2: 7 }),
  );
  runCommand(commandOf(Script78_4e_ChangeActorAI, { ...order, which_index: 1, relation: -1, actor_id: 1 }));
  expect([...enemies, friend].map(({ ai_type, dest_y }) => [ai_type, dest_y])).toEqual([
    [3, 6],
    [1, 0],
    [1, 0],
    [3, 6],
  ]);
});

it('a hidden unit comes back beside whoever has taken its tile', () => {
  own.setState(Const.ACTOR_STATE_LEAVE_HIDE);
  Object.assign(own, { x: 2, y: 1 });
  expect(runCommand(commandOf(Script76_4c_SetActorVisible, { actor_id: 0 }))).toEqual([4, 3, 2, 1, 0]);
  expect(own.x).toBe(3);
  expect(own.y).toBe(1);
  expect(own.hide).toBe(0);
  expect(own.is_leave).toBe(0);
  expect(own.style).toBe(Const.ACTOR_STATE_NORMAL);
});

it("another job brings its skills and its pictures, unless they are the hero's own", () => {
  const job = SRPGApp.trData.occupation_image_id.findIndex(
    (image, index) => index > 0 && image !== own.history_image_fight_id,
  );
  Object.assign(own, { history_image_fight_id: 5 });
  Object.assign(friend, { history_image_fight_id: 401 });
  for (const actor_id of [0, 1, 9999]) runCommand(commandOf(Script82_52_ChangeActorOccu, { actor_id, occu_id: job }));
  runCommand(commandOf(Script82_52_ChangeActorOccu, { actor_id: 1, occu_id: 9999 }));
  expect([own, friend].map((unit) => [unit.occupation_id, unit.history_image_fight_id])).toEqual([
    [job, SRPGApp.trData.occupation_image_id[job]],
    [job, 401],
  ]);
});
