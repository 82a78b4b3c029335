import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Const } from '../../Const';
import { BattleControler } from '../../control/BattleControler';
import type { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import { commandOf, newBattle, newCampaign, runCommand } from '../../testing';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Script61_3d_GetGood } from './Script61_3d_GetGood';
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';
import { Script72_48_SetEnemyGoods } from './Script72_48_SetEnemyGoods';
import { Script111_6f_GoodThrow } from './Script111_6f_GoodThrow';

const PIECES = 5000;
const BLOCK = 4080;
const LAST_LEVEL = 4069;
let history: typeof SRPGApp.history;
let own: HistoryActor;
const placeOf = (test: (good: GoodAttr) => boolean) => SRPGApp.trData.goods.findIndex(test);
const isWeapon = (good: GoodAttr) => good.isEquip();

beforeEach(() => {
  history = newCampaign();
  own = newBattle([{ id: 0, x: 1, y: 1 }]).battleOwn[0]!;
});

describe('goods that are given', () => {
  const give = (good_id: number, fields: Partial<Script61_3d_GetGood> = {}) =>
    runCommand(commandOf(Script61_3d_GetGood, { good_id, good_level: 3, ...fields }));

  it('lie in store piece by piece, or are counted; a variable names another block of the table', () => {
    const weapon = placeOf(isWeapon);
    const potion = placeOf((good) => !!good.is_consume);
    history.var2[PIECES] = 3;
    give(weapon);
    give(potion);
    Object.assign(SRPGApp.modConst, { OLD_GOOD_NUM: 1 });
    Object.assign(history.var2, { [PIECES]: 10_000, [BLOCK]: 1 });
    give(weapon - 1);
    give(-1);
    give(9999);
    const { good_id } = SRPGApp.trData.goods[weapon]!;
    expect(history.goods.map((piece) => [piece.GetGoodID(), piece.GetGoodLevel()])).toEqual(
      new Array(4).fill([good_id, 3]),
    );
    expect(history.consume_goods[potion - SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM]).toBe(3);
  });

  it('are handed over before all eyes, with words that name them', () => {
    const showInfo = vi.fn();
    Object.assign(BattleControler, { sBattleCtrl: { scr: { showInfo } } });
    history.cur_actor = own;
    const weapon = placeOf(isWeapon);
    const given = { good_id: weapon, show_action: 1, actor_id: 1027 };
    const messages: number[] = [];
    const steps = runCommand(commandOf(Script61_3d_GetGood, given), () => messages.push(showInfo.mock.calls.length));
    BattleControler.sBattleCtrl = null;
    expect(steps).toHaveLength(16);
    expect(messages[13]).toBe(0);
    expect(messages[14]).toBe(1);
    expect(showInfo).toHaveBeenCalledWith(`得到${SRPGApp.trData.goods[weapon]!.good_name}`, 0, 0);
  });
});

it('units wear what a script names, at a level that suits them', () => {
  Object.assign(SRPGApp.modConst, { NEW_MAX_GOOD_LEVEL: 9, NEW_MAX_SPECIAL_GOOD_LEVEL: 7 });
  const [plain, special] = [0, 1].map((index) => SRPGApp.trData.goods[index]!);
  plain!.seid = [0];
  special!.seid = [Number(Object.keys(SRPGApp.trData.Init_seid)[0])];
  own.SetActorLv(25);
  const wear = (Kind: new () => Script62_3e_GoodSet, weapon_id: number, weapon_level = 0) => {
    runCommand(commandOf(Kind, { actor_id: 0, weapon_id, weapon_level, coat_id: 1, assist_good_id: 1 }));
    return [own.weapon.GetGoodID(), own.weapon.GetGoodLevel()];
  };
  expect(wear(Script62_3e_GoodSet, 2)).toEqual([plain!.good_id, 9]);
  expect(wear(Script72_48_SetEnemyGoods, 2)).toEqual([plain!.good_id, 1]);
  expect(wear(Script72_48_SetEnemyGoods, 3)).toEqual([special!.good_id, 7]);
  expect(wear(Script62_3e_GoodSet, 3, 4)).toEqual([special!.good_id, 4]);
  expect(wear(Script62_3e_GoodSet, 1)[0]).toBe(-1);
});

it('levels that a weapon lends go when it goes', () => {
  Object.assign(SRPGApp.modConst, { NEW_MAX_GOOD_LEVEL: 9, NEW_MAX_SPECIAL_GOOD_LEVEL: 9 });
  const [lending, plain] = SRPGApp.trData.goods.filter(isWeapon);
  const [seid, levels] = [100_000_901, 2];
  const effect = { seid, type: Const.SEID_ADD_EQUIP_LEVEL, special_effe: [1, levels], traits: [] };
  Object.assign(SRPGApp.trData.Init_seid, { [seid]: effect });
  lending!.seid = [seid];
  const levelOf = (good: GoodAttr | undefined) => {
    const weapon_id = SRPGApp.trData.goods.indexOf(good!) + 2;
    runCommand(
      commandOf(Script62_3e_GoodSet, { actor_id: 0, weapon_id, weapon_level: 3, coat_id: 1, assist_good_id: 1 }),
    );
    return own.weapon.GetGoodLevel();
  };
  expect([lending, lending, plain].map(levelOf)).toEqual([3 + levels, 3 + levels, 3]);
});

describe('goods that are taken', () => {
  it('go by level and experience, from the store or from those who wear them', () => {
    const index = placeOf(isWeapon);
    const { good_id } = SRPGApp.trData.goods[index]!;
    const take = () => runCommand(commandOf(Script111_6f_GoodThrow, { good_id: index }));
    for (const [level, experience] of [
      [4, 10],
      [4, 20],
      [3, 0],
    ] as const) {
      runCommand(commandOf(Script61_3d_GetGood, { good_id: index, good_level: level }));
      history.goods.at(-1)!.SetGoodExp(experience);
    }
    history.ArmyCome(0, 0);
    own.weapon.init(good_id, 5);
    const left = () => history.goods.map((piece) => piece.GetGoodExp());
    take();
    expect([own.weapon.GetGoodID(), left(), history.var2[LAST_LEVEL]]).toEqual([-1, [10, 20, 0], 5]);
    take();
    expect(left()).toEqual([10, 0]);
    history.var2[PIECES] = 9999;
    take();
    expect(left()).toEqual([]);
  });

  it('are never fewer than none, and only counted where a number is named', () => {
    const potion = placeOf((good) => !!good.is_consume);
    const consumableIndex = potion - SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
    history.consume_goods[consumableIndex] = 3;
    const left = (pieces: number) => {
      history.var2[PIECES] = pieces;
      runCommand(commandOf(Script111_6f_GoodThrow, { good_id: potion }));
      return history.consume_goods[consumableIndex];
    };
    expect(left(0)).toBe(3);
    expect(left(1)).toBe(2);
    expect(left(5)).toBe(0);
  });
});
