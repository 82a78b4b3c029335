import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { newGame, ownHeroes } from '../../party/testing';
import { Const } from '../Const';
import { GoodAttr } from '../data/GoodAttr';
import { SRPGApp } from '../SRPGApp';
import { UNIT_LEVELS } from '../settings/ModConst';
import { loadTables } from '../testing';
import { HistoryActor } from '../unit/HistoryActor';
import { HistoryGood } from '../unit/HistoryGood';
import { roomAround } from './Camera';
import { MapElem } from './MapElem';
import { MapGenerate } from './MapGenerate';

const campaign = () => SRPGApp.history;

function unit(fields: Partial<HistoryActor> = {}, level = 1, health = 10): HistoryActor {
  const newUnit = Object.assign(new HistoryActor(), { hide: 0 }, fields);
  newUnit.SetActorLv(level);
  newUnit.SetCurHp(health);
  return newUnit;
}
const ofLevels = (...levels: number[]) => levels.map((level, actor_id) => unit({ actor_id }, level));

function army(...levels: number[]): void {
  Object.assign(campaign(), { actors: ofLevels(...levels), ownArmy: [...levels.keys()], ownArmyNum: levels.length });
}

beforeEach(() => loadTables());

describe('numbers that are hidden in memory', () => {
  it('are whole, and are set or added to', () => {
    const { history } = SRPGApp;
    history.SetMoney(100);
    history.SetMoney(-1, -30);
    expect(history.GetMoney()).toBe(70);
    history.SetMoney(-1, 2_147_483_647);
    expect(history.GetMoney()).toBe(-2_147_483_579);
    const hero = unit({ Rm_power: 900 });
    hero.SetBasepower(75 / 2);
    hero.SetGoodsAddPower(-1, 5);
    hero.SetCurHp(-5);
    expect(hero.GetBasePower()).toBe(37);
    expect(hero.GetGoodsAddPower()).toBe(0);
    expect(hero.GetCurHp()).toBe(10);
    hero.Rm_power = 0;
    expect(hero.GetGoodsAddPower()).toBe(5);
  });
});

describe('goods', () => {
  it('rise in power with their level, and with the effect that raises it', () => {
    const attr = Object.assign(new GoodAttr(), { good_id: 9, power: 20, upgrade_value: 4, seid: [0] });
    vi.spyOn(SRPGApp.trData, 'goodWithId').mockImplementation((id) => (id === 9 ? attr : null));
    const good = new HistoryGood();
    good.init(9, 2.5);
    expect([good.GetGoodLevel(), good.GetGoodPower()]).toEqual([2, 26]);
    good.minusLevel(3);
    expect([good.GetGoodLevel(), good.GetGoodPower()]).toEqual([1, 20]);
    good.SetGoodLevel(70_000);
    expect(good.GetGoodLevel()).toBe(65_000);

    SRPGApp.trData.Init_seid[5] = { type: 406, special_effe: [10, 3] } as never;
    good.setGoodAddLevel(5);
    const realLevels = [10, 8, 5].map((level) => {
      good.SetGoodLevel(level);
      return good.GetRealLevel();
    });
    expect(realLevels).toEqual([13, 18, 5]);
    good.init();
    expect(good.isNormalGood()).toBe(false);
    expect(good.GetGoodLevel()).toBe(1);
    expect(good.getInductNum()).toBe(1);
  });

  it('in the store follow the army, those that all bring along by steps of their own', () => {
    army(20, 20, 20, 5);
    for (const hero of campaign().actors) hero.updateDefaultGoodLevel = vi.fn();
    Object.assign(SRPGApp.trData, { ptrDefWeapon: [10_001, 10_002, 10_003], ptrDefCoat: [20_001, 20_003] });
    const [plain, special] = [new HistoryGood(), new HistoryGood()];
    plain.init(10_001, 1);
    special.init(10_020, 1);
    vi.spyOn(special, 'getGoodAttr').mockReturnValue(Object.assign(new GoodAttr(), { seid: [100_000_001] }));
    campaign().goods = [plain, special];
    campaign().SpecialCalcBaseLevel();
    expect(campaign().base_level).toBe(20);
    expect(plain.GetGoodID()).toBe(10_002);
    expect(plain.GetGoodLevel()).toBe(3);
    expect(special.GetGoodLevel()).toBe(6);
    expect(campaign().actors[0]!.updateDefaultGoodLevel).toHaveBeenCalledWith(3, 6);
  });

  it('that a skill takes are used up, but not by enemies', () => {
    const first = SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
    Object.assign(SRPGApp.trData.goods[first + 2]!, { ueid: 34, skill_id: 8 });
    const [own, enemy] = [unit({ relation: 0 }), unit({ relation: 2 })];
    const ask = (owner: HistoryActor, use = false) => campaign().GetSkillNeedConsume(owner, 8, use);
    expect([ask(own), ask(enemy, true), campaign().consume_goods[2]]).toEqual([0, first + 3, 0]);
    campaign().consume_goods[2] = 1;
    expect([ask(own, true), ask(own)]).toEqual([first + 3, 0]);
  });
});

describe('levels', () => {
  it.each([
    [[10, 9, 8, 1], 3, 9],
    [[10, 9, 8, 1], 5, 7],
    [[], 3, 0],
  ])('of %j the best %i have %i', (levels, count, base) => {
    campaign().battleOwn = ofLevels(...levels);
    expect(campaign().getBaseLevel(count)).toBe(base);
  });

  it.each([
    [2, [10, 9, 7], 26 / 3],
    [2, [60, 60, 60], 50],
    [2, [3], 5],
    [1, [60], 5],
    [3, [8, 12], 12],
    [0, [12], 0],
  ])('of enemies by rule %i against %j are %d', (gkLv, levels, expected) => {
    SRPGApp.trData.GkInfo.set(77, { gkLv, enemyLv: [5, 50] } as never);
    campaign().battleOwn = ofLevels(...levels);
    expect(campaign().getBattleEnemyLevel(77)).toBeCloseTo(expected);
  });
});

it('a hero of the player stops just before the level above the leader, whoever only helps goes on', () => {
  newGame({}, 'tactics');
  loadTables();
  ownHeroes(1, 2);
  army(5, 5, 5, 4);
  const [leader, hero, helper, younger] = campaign().actors as [HistoryActor, HistoryActor, HistoryActor, HistoryActor];
  const price = SRPGApp.modConst.getLevelExp(UNIT_LEVELS, 5);
  hero.exp = helper.exp = price - 4;
  expect([leader, hero, helper, younger].map((unit) => campaign().GetLearnable(unit, 10))).toEqual([10, 3, 10, 10]);
});

describe('the army', () => {
  it('closes its ranks, and keeps what the leaver wore', () => {
    army(5, 6, 7);
    const leaver = campaign().actors[1]!;
    leaver.AllSeid = [];
    leaver.mEquips.forEach((good, slot) => {
      good.init(slot < 3 ? 10_001 + slot : -1, 1);
    });
    campaign().ArmyLeave(1);
    expect([campaign().ownArmy.slice(0, 3), campaign().ownArmyNum]).toEqual([[0, 2, -1], 2]);
    expect(campaign().goods.map((good) => good.GetGoodID())).toEqual([10_003, 10_001, 10_002]);
    expect(leaver.mEquips.some((good) => good.isNormalGood())).toBe(false);
  });
});

it('a hero for whom the field has no place stays at home', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  army(1, 1);
  Object.assign(campaign().actors[1]!, { x: 9, y: 40 });
  campaign().ClearBattleUnits();
  for (const id of [0, 1]) campaign().AddBattleOwn(id);
  Object.assign(campaign().actors[0]!, { x: 5, y: 4 });
  campaign().LeaveOutUnplaced();
  expect(campaign().battleOwn.map(({ actor_id }) => actor_id)).toEqual([0]);
});

describe('a battle', () => {
  beforeEach(() => {
    campaign().game_state = Const.GAME_STATE_BATTLE;
  });

  it('gives the turn to whoever stands behind, last of all to the same one', () => {
    const [a, b, c] = [unit({ actor_id: 1 }), unit({ actor_id: 2 }), unit({ actor_id: 3, state_puzzle: 1 })];
    Object.assign(campaign(), { battleOwn: [a, b, c], cur_actor: b });
    expect(campaign().getNextActiveOwn()).toBe(a);
    a.action_finished = 1;
    expect(campaign().getNextActiveOwn()).toBe(b);
    b.hide = 1;
    expect([campaign().getNextActiveOwn(), campaign().FindBattleActor(2)]).toEqual([null, b]);
  });

  it('finds units by tile and camp, and counts them by area', () => {
    const own = unit({ actor_id: 1, relation: 0, x: 2, y: 2 });
    const friend = unit({ actor_id: 2, relation: 1, x: 3, y: 2 });
    const enemy = unit({ actor_id: 3, relation: 2, x: 4, y: 2 }, 1, 0);
    const helper = unit({ actor_id: 4, relation: 2, x: 4, y: 3, isAssistArmy: 2 });
    Object.assign(campaign(), { battleOwn: [own], battleFriend: [friend], battleEnemy: [enemy, helper] });
    expect(campaign().FindActorPosition(3, 2)).toBe(friend);
    expect(campaign().FindOppoActorPosition(enemy, 3, 2)).toBe(friend);
    expect(campaign().FindOwnActorPosition(enemy, 3, 2)).toBe(null);
    expect(campaign().getNextDeadActor()).toBe(enemy);
    expect([campaign().getBattleEnemyNum(), campaign().getBattleAssistNum()]).toEqual([1, 1]);
    const count = (region: number) => campaign().getBattleEnemyNumRect(region, 0, 0, 3, 3);
    expect(count(0)).toBe(1);
    expect(count(1)).toBe(0);
    expect(campaign().getBattleAssistNumRect(0, 0, 0, 0, 0)).toBe(0);
  });

  it('sets a unit on the nearest free tile that it can enter', () => {
    const standing = unit({ actor_id: 1, x: 3, y: 3 });
    const placed = unit({ actor_id: 2, x: 3, y: 3 });
    Object.assign(campaign(), { battleOwn: [standing], map_width: 8, map_height: 8 });
    placed.MapisMoveable = (x) => (x === 5 ? 1 : 0);
    campaign().FindNearestBlackPos(placed, placed);
    expect([placed.x, placed.y]).toEqual([5, 3]);
    placed.MapisMoveable = () => 0;
    const place = { x: 3, y: 3 };
    campaign().FindNearestBlackPos(placed, place);
    expect(place).toEqual({ x: 3, y: 3 });
  });

  it('lets what stands on a tile decide about it', () => {
    const { occupation_landmove_info: costs, land_num } = SRPGApp.trData;
    campaign().map_array = [[1, 1]];
    const wall = costs[0]!.indexOf(255);
    campaign().elem_list = [new MapElem(1, 0, 0, 2), new MapElem(1, 0, 0, wall), new MapElem(0, 0, 0, land_num)];
    expect([campaign().getLandId(0, 0), campaign().getLandId(1, 0)]).toEqual([land_num, 2]);
    expect([campaign().HasElem(0, 0, 0), campaign().HasElem(1, 0, 0)]).toEqual([true, true]);
    expect(campaign().getBarrierMoveSpend(0, 1, 0)).toBe(costs[0]![2]);
  });

  it('keeps the view within the field', () => {
    Object.assign(campaign(), { map_width: 20, map_height: 4 });
    const { screen_size_x: width } = SRPGApp;
    campaign().CenterPos(10, 1);
    expect([campaign().scr_x, campaign().scr_y]).toEqual([10.5 * 144 - width / 2, 0]);
    expect(roomAround(campaign())).toEqual({ x: 0, y: (SRPGApp.screen_size_y - 4 * 144) / 2 });
    campaign().CheckPos(19, 1);
    expect(campaign().scr_x).toBe(20 * 144 - width);
    campaign().CheckPos(2, 1);
    expect(campaign().scr_x).toBe(144);
    // The next field is narrower than the last position of the view.
    campaign().scr_x = 20 * 144;
    const map_value = Array.from({ length: 4 }, () => new Array<number>(16).fill(0));
    const known = vi.spyOn(MapGenerate, 'getMapInfo').mockReturnValue({ map_width: 16, map_height: 4, map_value });
    campaign().GenerateMapArray(77);
    expect(campaign().scr_x).toBe(Math.max(0, 16 * 144 - width));
    known.mockRestore();
  });

  it('shows the one who meets the enemy, however many have stayed behind', () => {
    Object.assign(campaign(), { map_width: 60, map_height: 4, battleEnemy: [unit({ x: 55, y: 1 })] });
    campaign().CenterPos(2, 1);
    campaign().ShowUnits([1, 2, 3, 50].map((x) => unit({ x, y: 1 })));
    expect(campaign().scr_x).toBeGreaterThan(40 * 144);
  });
  it('brings out those who stand beneath the order buttons', () => {
    Object.assign(campaign(), { map_width: 60, map_height: 4, battleEnemy: [unit({ x: 20, y: 1 })] });
    campaign().scr_x = 9 * 144;
    campaign().ShowUnits([10, 12].map((x) => unit({ x, y: 1 })));
    expect(10 * 144 - campaign().scr_x).toBeGreaterThan(180);
  });
  it.each([0, 1])('finds a unit in column %i at the left edge', (x) => {
    Object.assign(campaign(), { map_width: 18, map_height: 10, battleEnemy: [unit({ x: 3, y: 2 })] });
    campaign().CenterPos(12, 8);
    campaign().ShowUnits([unit({ x, y: 2 }), unit({ x: 9, y: 8 })]);
    expect([x * 144 - campaign().scr_x, campaign().scr_y <= 2 * 144]).toEqual([180, true]);
  });

  it('finds a unit in the top row, and stays there while he gets his orders', () => {
    const first = unit({ x: 9, y: 0 });
    Object.assign(campaign(), { map_width: 18, map_height: 10, battleEnemy: [unit({ x: 3, y: 2 })] });
    campaign().CenterPos(9, 3);
    campaign().ShowUnits([first]);
    campaign().CheckPosActor(first);
    expect(campaign().scr_y).toBe(-100);
  });

  it.each([
    [0, [10, 50, 80, 95], [0, 1, 2, 3]],
    [3, [10, 40, 60], [0, 1, 4]],
    [9, [10], [1]],
  ])('turns the weather by profile %i', (air_type, draws, kinds) => {
    const drawn = draws.map((draw) => {
      Object.assign(campaign(), { air_type, cur_air: 1 });
      setRandom(() => draw / 100);
      campaign().changeAir(-1, true);
      return campaign().cur_air;
    });
    setRandom();
    expect(drawn).toEqual(kinds);
  });
  it('leaves an eclipse alone', () => {
    campaign().cur_air = Const.AIR_TYPE_ECLIPSE;
    campaign().changeAir(2, true);
    expect(campaign().cur_air).toBe(Const.AIR_TYPE_ECLIPSE);
  });
});

it('knows the pictures of units by their sets', () => {
  const job = unit({ actor_id: 0, history_image_fight_id: 12, face_id: -4 });
  const own = unit({ actor_id: 1, history_image_fight_id: 400, occupation_id: 1, image_id: 3, face_id: 2 });
  campaign().actors = [job, own];
  campaign().LoadBattleActorImage(0);
  campaign().LoadBattleActorImage(1);
  expect(Object.keys(campaign().imgMov)).toEqual(['89', '90', '91', '4400']);
  expect(campaign().imgAtc[90]).toBe('GameResource/img/UnitS/12_2_atk.png');
  expect([campaign().imgRede1[3], campaign().imgRede2[3]]).toEqual([
    'GameResource/img/Pmapobj/7.png',
    'GameResource/img/Pmapobj/8.png',
  ]);
  expect([campaign().GetFaceImage(0), campaign().GetFaceImage(1, true), campaign().GetGoodImage(-1)]).toEqual([
    'GameResource/img/faces/1.png',
    'GameResource/img/faces/10.png',
    null,
  ]);
});
