import { beforeEach, describe, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { SceneManager } from '../../../app/scene/SceneManager';
import { heroRecord, newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { WarHeroRow } from '../../../state/rows';
import { Const } from '../../Const';
import { disband } from '../../control/leaveBattle';
import { SRPGApp } from '../../SRPGApp';
import { newBattle, newCampaign } from '../../testing';
import { Script82_52_ChangeActorOccu } from '../units/strength/Script82_52_ChangeActorOccu';
import type { ScriptDispatchOneEnemy } from './dispatch';
import { Script69_45_SetBattleValue } from './Script69_45_SetBattleValue';
import { Script70_46_DispatchFriend } from './Script70_46_DispatchFriend';
import { Script71_47_DispatchEnemy } from './Script71_47_DispatchEnemy';
import { Script74_4a_ConfigOwnForce } from './Script74_4a_ConfigOwnForce';
import { Script75_4b_DispatchOwn } from './Script75_4b_DispatchOwn';
import { DispatchEnemyAddFriend } from './warHeroes';

const campaign = () => SRPGApp.history;
const run = <Command extends { HandleScript(): number }>(command: Command, fields: Partial<Command>) =>
  expect(Object.assign(command, fields).HandleScript()).toBe(0);
const ids = (side: readonly { actor_id: number }[]) => side.map(({ actor_id }) => actor_id);

const posted = (actor_id: number, fields: Partial<ScriptDispatchOneEnemy> = {}): ScriptDispatchOneEnemy => ({
  ...{ actor_id, isAssist: 0, hide: 0, x: 3, y: 4, direction: -1, level_add: 0 },
  ...{ ai_type: -1, oppo_actor_id: -1, dest_x: 0, dest_y: 0 },
  ...fields,
});

beforeEach(() => {
  newCampaign();
  Script74_4a_ConfigOwnForce.scene_flag = -1;
});

it('the own side is filled with those who must come, then with the army, and only emptied for another stage', () => {
  const army = [0, 3, 4, 9, 12, 15];
  Object.assign(campaign(), { ownArmy: army, ownArmyNum: army.length, game_scene: 5 });
  campaign().AddBattleOwn(20);
  campaign().var2[1] = 12;
  run(new Script74_4a_ConfigOwnForce(), { num: 5, out_actor_index1: 3, out_actor_index2: -3, in_actor_index1: 4 });
  expect(ids(campaign().battleOwn)).toEqual([3, 12, 0, 9, 15]);
  run(new Script74_4a_ConfigOwnForce(), { num: 2, out_actor_index1: 7, out_actor_index2: 9999 });
  expect(ids(campaign().battleOwn)).toEqual([3, 12, 0, 9, 15, 7]);
  campaign().game_scene = 6;
  run(new Script74_4a_ConfigOwnForce(), { num: 1 });
  expect(ids(campaign().battleOwn)).toEqual([0]);

  run(new Script75_4b_DispatchOwn(), { out_index: 0, x: 6, y: 2, hide: 1 });
  run(new Script75_4b_DispatchOwn(), { out_index: 1 });
  expect(campaign().battleOwn[0]).toMatchObject({ x: 6, y: 2, hide: 1, direction: 2, relation: 0, real_relation: 0 });
});

it('a hero whom the player has led into battle is no stronger as an enemy later', () => {
  const powerAsEnemy = () => {
    run(new Script71_47_DispatchEnemy(), { units: [posted(1)] });
    const power = campaign().actors[1]!.GetCurPower();
    disband();
    return power;
  };
  const power = powerAsEnemy();
  campaign().AddBattleOwn(1);
  campaign().actors[1]!.Rm_power = 9000;
  disband();
  expect(powerAsEnemy()).toBe(power);
});

it('a battle gets its rounds, offset and leaders, and flags of its own', () => {
  const maxLevel = campaign().GetMaxActorLevel();
  campaign().SetExtraMaxRound(2);
  campaign().var1.fill(1);
  campaign().actors[20_000] = campaign().actors[1]!;
  campaign().actors[1]!.used_skill_ids[4] = 1;
  run(new Script69_45_SetBattleValue(), {
    maxRound: 30,
    level_add: maxLevel + 3,
    enemy_skipper_index: 7,
    air_type: -1,
  });
  expect(campaign()).toMatchObject({ level_add: -3, enemy_skipper_index: 7, own_skipper_index: -1, air_type: 0 });
  expect(campaign().GetMaxRound()).toBe(32);
  expect(campaign().var1.slice(255, 257)).toEqual([0, 1]);
  expect(campaign().actors[1]!.used_skill_ids[4]).toBe(0);
});

it.each([
  { base: 20, entry: 55, friend: 15, enemy: 15 },
  { base: 20, entry: -4, friend: 20, enemy: 20 },
  { base: 3, battle: -10, friend: 1, enemy: 12, lowest: 12 },
  { base: 60, friend: 30, enemy: 40, mostFriend: 30, mostEnemy: 40 },
])('levels follow the own side: $base with $battle and $entry', (levels) => {
  const { base, battle = 0, entry = 0, lowest = 0, mostFriend = 0, mostEnemy = 0 } = levels;
  Object.assign(campaign(), { base_level: base, level_add: battle });
  Object.assign(campaign().var2, { 5033: lowest, 5200: mostFriend, 5201: mostEnemy });
  run(new Script70_46_DispatchFriend(), { units: [posted(1, { level_add: entry })] });
  run(new Script71_47_DispatchEnemy(), { units: [posted(2, { level_add: entry })] });
  expect([campaign().battleFriend[0]!.GetActorLv(), campaign().battleEnemy[0]!.GetActorLv()]).toEqual([
    levels.friend,
    levels.enemy,
  ]);
});

it('sends units until a side is full, each under a second number; the army keeps its level', () => {
  SRPGApp.modConst.NEW_MAX_ENEMY_ARMY_NUM = 2;
  Object.assign(campaign(), { base_level: 20, ownArmy: [5], ownArmyNum: 1 });
  campaign().actors[5]!.SetActorLv(33);
  Object.assign(campaign().var2, { 5007: 1, 1: 8, 2: 5011 });
  run(new Script70_46_DispatchFriend(), { units: [posted(5)] });
  run(new Script71_47_DispatchEnemy(), { units: [posted(-1), posted(-4), posted(-3, { isAssist: 1 }), posted(2)] });
  run(new Script71_47_DispatchEnemy(), { units: [posted(6)] });
  const [first, second] = campaign().battleEnemy;
  expect(ids(campaign().battleEnemy)).toEqual([8, 2]);
  expect(first).toMatchObject({ relation: 2, real_relation: 2, isAssistArmy: 1, direction: 2, ai_type: 1, x: 3, y: 4 });
  expect([campaign().actors[20_000], campaign().actors[20_001], campaign().actors[20_002]]).toEqual([
    first,
    second,
    undefined,
  ]);
  expect(second!.weapon.isNormalGood()).toBe(true);
  expect(campaign().actors[30_000]!.GetActorLv()).toBe(33);
});

const row = (actor_id: number, fields: Partial<WarHeroRow> = {}): WarHeroRow => ({
  ...{ actor_id, army_id: 2, coordinates_x: 1, coordinates_y: 2, hide: 0, plus_lv: 0, orientation: -1 },
  ...{ initial_ai: '-1', weapon_id: '', armor_id: '', horse_id: '', book_id: '', assist_id: '', accessary_id: '' },
  ...{ atriPlusPercent: '', atriPlus: '' },
  ...fields,
});

describe('the table of a stage', () => {
  const WAR = 77;
  const LEVEL = 20;
  const deploy = (...rows: WarHeroRow[]) => {
    GameDataManager.$dataDispatch = [null as never, ...rows];
    DispatchEnemyAddFriend(WAR, () => {});
  };
  beforeEach(() => {
    newBattle([{ id: 0, x: 0, y: 0 }]);
    SRPGApp.trData.GkInfo.set(WAR, { warId: WAR, gkLv: 1, enemyLv: [LEVEL, 40] } as never);
  });

  it('places its units, promoted by their level until the battle is over', () => {
    const job = campaign().actors[8]!.occupation_id;
    deploy(
      row(9, { plus_lv: 3, var: 12, atriPlus: '100&&5' }),
      row(5000),
      row(10, { army_id: 1, initial_ai: '3&7' }),
      row(11, { initial_ai: '4&10&12' }),
    );
    const [enemy, marcher] = campaign().battleEnemy;
    expect([enemy!.GetActorLv(), enemy!.getQuality(), enemy!.getGrandLv(), enemy!.occupation_id - job]).toEqual([
      ...[23, 2, 4, 2],
    ]);
    expect(enemy!.GetCurHp()).toBe(enemy!.GetBaseHp() + enemy!.equipment_add_hp);
    expect(enemy).toMatchObject({ ai_type: 1, direction: 2, atriPlus: [100, 0, 5, 0, 0, 0, 0] });
    expect(campaign().battleFriend[0]).toMatchObject({ ai_type: 3, oppo_actor_id: 7, dest_x: 0, relation: 1 });
    expect(marcher).toMatchObject({ ai_type: 4, oppo_actor_id: 0, dest_x: 10, dest_y: 12 });
    expect(campaign().var2[12]).toBe(8);

    deploy(row(9));
    expect(campaign().battleEnemy).toHaveLength(3);
    enemy!.recoverState();
    expect([enemy!.getQuality(), enemy!.getGrandLv(), enemy!.occupation_id]).toEqual([1, 0, job]);
  });

  it('promotes nobody out of his class, and leaves a job that he is given meanwhile', () => {
    const { actors } = campaign();
    const first = actors[8]!.GetActorInitialJob();
    actors[8]!.occupation_id = first + 4;
    deploy(row(9), row(10));
    expect(actors[8]!.occupation_id).toBe(first + 4);
    run(new Script82_52_ChangeActorOccu(), { actor_id: 9, occu_id: 0 });
    actors[9]!.recoverState();
    expect(actors[9]!.occupation_id).toBe(0);
  });

  it("gives heroes of the player's back as they were", () => {
    newGame({}, 'tactics');
    ownHeroes(2);
    ObjectManager.$gameActors.actor(2).setQuality(3);
    campaign().loadRmHeroData(2);
    const unit = campaign().actors[1]!;
    const strength = () => [unit.getQuality(), unit.GetActorLv(), unit.occupation_id, unit.GetCurHp()];
    const before = strength();
    deploy(row(2, { army_id: 1 }));
    expect(strength()).not.toEqual(before);
    disband();
    expect(strength()).toEqual(before);
  });

  it('lets a hero who learns something amid the battle keep his wounds until its end', () => {
    newGame({}, 'tactics');
    ownHeroes(2);
    newBattle([{ id: 1, x: 1, y: 1 }]);
    Object.assign(services, { BattleControler: { sBattleCtrl: {} } });
    const unit = campaign().actors[1]!;
    unit.SetCurHp(7);
    ObjectManager.$gameActors.refreshActors([heroRecord(2, { lv: 30 })]);
    expect(unit.GetCurHp()).toBe(7);
    disband();
    expect([unit.GetCurHp(), unit.GetActorLv()]).toEqual([unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP), 30]);
    Object.assign(services, { BattleControler: undefined });
  });

  it('has heroes of the map mode come as far within their level there', () => {
    newGame();
    const [hero] = ownHeroes(2);
    hero!._level = 13;
    vi.spyOn(hero!, 'currentLevelExp').mockReturnValue(50_000);
    vi.spyOn(hero!, 'nextLevelExp').mockReturnValue(60_000);
    vi.spyOn(hero!, 'currentExp').mockReturnValue(55_000);
    campaign().loadRmHeroData(2);
    expect(campaign().actors[1]!.exp).toBe(SRPGApp.modConst.getLevelExp(1, 13) / 2);
  });

  it('arms them, and lets effects change their abilities', () => {
    const weapon = SRPGApp.trData.goods.find(({ good_id }) => Math.floor(good_id / 10_000) === 1)!.good_id;
    Object.assign(SRPGApp.trData.Init_seid, {
      900: { seid: 900, type: 1021, special_effe: [], traits: [{ dataId: 0, value: 0.25 }] },
      901: { seid: 901, type: 1109, special_effe: [], traits: [{ dataId: 2, value: 15 }] },
    });
    deploy(row(9, { weapon_id: `${weapon - 10_000}&3` }));
    const unit = campaign().battleEnemy[0]!;
    const [health, power] = [unit.GetBaseHp(), unit.GetCurPower()];
    expect([unit.weapon.GetGoodID(), unit.weapon.GetGoodLevel(), unit.weapon.forgeLevel]).toEqual([weapon, 3, 0]);
    unit.recoverState();
    deploy(row(9, { weapon_id: `${weapon - 10_000}`, seid: '900&0&901' }));
    expect([unit.weapon.GetGoodLevel(), unit.weapon.forgeLevel]).toEqual([1, 1]);
    expect([unit.GetBaseHp(), unit.GetCurPower()]).toEqual([Math.trunc(health * 1.25), power + 15]);
    expect(unit.GetCurHp()).toBe(unit.GetBaseHp() + unit.equipment_add_hp);
  });

  it('ends its battle when it can not be had', () => {
    const dialogs = vi.spyOn(TipsLayer.getInstance(), 'showDetermineDialog').mockImplementation(() => {});
    const goto = vi.spyOn(SceneManager, 'goto').mockImplementation(() => {});
    const setBranch = vi.fn();
    const before = { battle: services.BattleControler, map: ObjectManager.$gameMap };
    Object.assign(services, { BattleControler: { sBattleCtrl: { script_handler: {} } } });
    Object.assign(ObjectManager, { $gameMap: { _interpreter: { setBranch } } });
    vi.spyOn(GameDataManager, 'loadWarHeroData').mockImplementation((_war, done) => done!(''));
    GameDataManager.$dataDispatch = null;
    const done = vi.fn();
    DispatchEnemyAddFriend(WAR, done);
    expect(dialogs.mock.lastCall![0]).toContain('战场未能载入');
    expect([setBranch.mock.calls, goto.mock.calls.length]).toEqual([[[1]], 1]);
    expect([done.mock.calls, campaign().battleOwn]).toEqual([[], []]);
    Object.assign(services, { BattleControler: before.battle });
    Object.assign(ObjectManager, { $gameMap: before.map });
  });

  it('is waited for while it is on its way, also when it never comes', () => {
    let arrive = (_slot: string) => {};
    vi.spyOn(GameDataManager, 'loadWarHeroData').mockImplementation((_war, done) => {
      arrive = done!;
    });
    const done = vi.fn();
    for (const table of [null, [null, row(9)]]) {
      GameDataManager.$dataDispatch = null;
      DispatchEnemyAddFriend(WAR, done);
      expect(done).not.toHaveBeenCalled();
      GameDataManager.$dataDispatch = table as never;
      arrive('$dataDispatch');
      expect(done).toHaveBeenCalledOnce();
      done.mockClear();
    }
    expect(ids(campaign().battleEnemy)).toEqual([8]);
  });
});
