import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GameDataManager } from '../../../state/GameDataManager';
import { NO_EFFECT } from '../../../state/ids';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import { commandOf, newBattle, newCampaign, runCommand } from '../../testing';
import { HistoryGood } from '../../unit/HistoryGood';
import { Script } from '../Script';
import { Script55_37_MoneyTest } from './Script55_37_MoneyTest';
import { Script58_3a_MoneyChange } from './Script58_3a_MoneyChange';
import { Script114_72_MsgTransmit } from './Script114_72_MsgTransmit';
import { Script119_77_ValueOperation } from './Script119_77_ValueOperation';
import { Script120_78_ValueIntValuation } from './Script120_78_ValueIntValuation';
import { Script121_79_TestValuePlus } from './Script121_79_TestValuePlus';

let history: typeof SRPGApp.history;
beforeEach(() => {
  history = newCampaign();
  Script.test_index = 0;
});

describe('the calculating command', () => {
  const [POINT, POINT_FROM, VARIABLE] = [0, 1, 2];
  const [ADD, SUBTRACT, SET, TIMES, BY, REST] = [0, 1, 2, 3, 4, 5];
  const calculate = (value_type1: number, num1: number, operation_type: number, value_type2: number, num2: number) => {
    const before = Script119_77_ValueOperation.pointValues;
    const fields = { value_type1, num1, operation_type, value_type2, num2 };
    const command = commandOf(Script119_77_ValueOperation, fields);
    // Creating a command clears the point values, so they are restored.
    Script119_77_ValueOperation.pointValues = before;
    runCommand(command);
  };

  it('works on variables with numbers, variables and point values, and keeps fractions', () => {
    const results = [
      [ADD, 0, 5],
      [SUBTRACT, 0, 9],
      [TIMES, 4, 2],
      [BY, 0, 2],
      [REST, 0, -2],
      [SET, 1, 8],
      [SET, 1, 9],
    ].map(([operation, kind, number]) => {
      Script119_77_ValueOperation.pointValues = new Map([[8, 50]]);
      Object.assign(history.var2, { 1: 7, 2: 3 });
      calculate(VARIABLE, 1, operation!, kind!, number!);
      return history.var2[1];
    });
    expect(results).toEqual([12, -2, 21, 3.5, 1, 50, 7]);
    calculate(VARIABLE, 9999, SET, 0, 5);
    expect(history.var2.length).toBe(Const.MAX_INT_VAR_NUM);
  });

  it('changes only point values that are there, and finds others by calculating their keys', () => {
    const { pointValues } = Script119_77_ValueOperation;
    pointValues.clear();
    calculate(POINT, 1, ADD, 0, 5);
    expect(pointValues.size).toBe(0);
    calculate(POINT, 1, SET, 0, 5);
    calculate(POINT, 1, ADD, 0, 5);
    calculate(POINT_FROM, 7, SUBTRACT, 0, 6);
    calculate(POINT_FROM, 8, SET, 2, 1);
    calculate(POINT_FROM, 9, ADD, 0, 90);
    expect([...pointValues]).toEqual([
      [1, 10],
      [7, 10],
      [8, 10],
    ]);
  });

  it('starts variables and the army anew, but only where they are set to 1', () => {
    Object.assign(history.var2, { 4: 1, 5024: 1, 5300: 1, 6999: 1, 7000: 1 });
    history.var1.fill(1);
    calculate(VARIABLE, 5021, ADD, 0, 1);
    expect(history.var2[4]).toBe(1);
    SRPGApp.modConst.VAR_DONT_CLEAN = 1;
    calculate(VARIABLE, 5021, SET, 0, 1);
    expect([4, 5021, 5024, 5300, 6999, 7000].map((index) => history.var2[index])).toEqual([0, 0, 1, 1, 1, 0]);
    expect(history.var1[8998]).toBe(0);
    expect(history.var1[8999]).toBe(1);
    expect(history.var1).toHaveLength(9999);

    history.ArmyCome(0, 3);
    history.SetMoney(50);
    history.goods.push(new HistoryGood());
    history.consume_goods[0] = 4;
    calculate(VARIABLE, 5022, SET, 0, 1);
    expect(history.ownArmyNum).toBe(0);
    expect(history.ownArmy).toHaveLength(50);
    expect(history.GetMoney()).toBe(0);
    expect(history.goods).toHaveLength(0);
    expect(history.consume_goods[0]).toBe(0);
    expect(history.actors[0]!.relation).toBe(-1);
    expect(history.var2[5022]).toBe(1);
  });
});

describe('values of units', () => {
  const [READ, WRITE] = [0, 1];
  const move = (operation_type: number, attr_id: number, actor_id = 0, num = 1) =>
    runCommand(commandOf(Script120_78_ValueIntValuation, { num, operation_type, actor_id, attr_id }));
  const read = (attr_id: number, actor_id = 0) => {
    history.var2[1] = -5;
    move(READ, attr_id, actor_id);
    return history.var2[1];
  };
  const write = (attr_id: number, value: number, actor_id = 0) => {
    history.var2[1] = value;
    move(WRITE, attr_id, actor_id);
  };

  it('come back as they were written, and nothing happens to units that are not there', () => {
    const unchanged = [];
    // The position in the player's side can't be written, and one number has no meaning.
    for (const attribute of Array.from({ length: 41 }, (_, index) => index).filter(
      (place) => ![27, 28].includes(place),
    )) {
      const value = read(attribute)!;
      write(attribute, value);
      if (read(attribute) === value) unchanged.push(attribute);
    }
    expect(unchanged.length).toBe(39);
    history.var2[3] = 4;
    write(14, 9, -5);
    expect(history.actors[4]!.battleTimes).toBe(9);
    expect(read(14, -5)).toBe(9);
    expect(read(14, 9999)).toBe(-5);
  });

  it('are cut to whole numbers, never set below 0, and count goods where a variable says so', () => {
    const unit = history.actors[0]!;
    write(2, 3.7);
    write(2, -1);
    unit.SetGoodsAddPower(4);
    expect(read(2)).toBe(3);
    history.var2[5040] = 1;
    expect([read(2), read(7)]).toEqual([7, unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)]);
  });

  it('tell of the own side, and let units change camps', () => {
    const { battleOwn, battleFriend } = newBattle(
      [
        { id: 3, x: 1, y: 1 },
        { id: 0, x: 2, y: 1 },
      ],
      [{ id: 5, x: 3, y: 1 }],
    );
    expect([read(28), read(28, 5)]).toEqual([1, -5]);
    history.var2[4080] = 1;
    expect([read(28), read(28, 2)]).toEqual([3, -5]);
    write(32, 7, 5);
    write(32, 8, 3);
    write(32, 7, 0);
    expect(history.battleOwn.map(({ actor_id }) => actor_id)).toEqual([0, 5]);
    expect(history.battleFriend).toEqual([battleOwn[0]]);
    expect([battleOwn[0]!, battleFriend[0]!].map((unit) => [unit.relation, unit.real_relation, unit.ai_type])).toEqual([
      [1, 0, 2],
      [0, 0, 1],
    ]);
  });
});

it('numbers are compared, the hour of the battle among them; a failed test leaves its block', () => {
  Object.assign(history, { cur_time: 4 });
  history.var2[1] = 7;
  history.var3[0] = 7;
  // Creating a command clears all point values.
  new Script119_77_ValueOperation();
  const ITSELF = 0;
  const POINT = 1;
  const LISTED = 2;
  const VARIABLE = 4;
  const test = (value_type1: number, num1: number, operation_type: number, value_type2: number, num2: number) => {
    Script.test_index = 2;
    const command = commandOf(Script121_79_TestValuePlus, { value_type1, num1, operation_type, value_type2, num2 });
    return [...runCommand(command), Script.test_index];
  };
  expect(test(VARIABLE, 1, 0, ITSELF, 7)).toEqual([0, 2]);
  expect(test(VARIABLE, 5025, 1, ITSELF, 5)).toEqual([-1, 1]);
  expect(test(ITSELF, 7, 2, LISTED, 0)).toEqual([0, 2]);
  expect(test(ITSELF, 0, 2, POINT, 0)).toEqual([-1, 1]);
  expect(test(ITSELF, 7, 3, ITSELF, 7)).toEqual([-1, 1]);
});

describe('money, stage and extent', () => {
  const [MONEY, STAGE, EXTENT] = [0, 1, 2];
  const [SET, ADD, SUBTRACT] = [0, 1, 2];
  it.each([
    [MONEY, SUBTRACT, 500, 0, 1],
    [MONEY, SET, -5, 30, 1],
    [MONEY, ADD, -40, -10, 1],
    [STAGE, SUBTRACT, 50, 0, 1],
    [EXTENT, SET, 80, 80, 151],
    [EXTENT, ADD, 90, 100, 271],
    [EXTENT, ADD, -50, -20, 151],
  ])('%i, changed by way %i and %i, is %i after %i steps', (field, set_type, num, value, steps) => {
    Object.assign(history, { game_scene: 30, extend_value: 30, BG_index: 3 });
    history.SetMoney(30);
    expect(runCommand(commandOf(Script58_3a_MoneyChange, { field, set_type, num })).length).toBe(steps);
    const test = (comparison: number) => commandOf(Script55_37_MoneyTest, { field, num: value, set_type: comparison });
    expect([0, 1, 2].map((comparison) => runCommand(test(comparison))[0])).toEqual([0, -1, 0]);
  });
});

describe('the command for everything else', () => {
  const transmit = (function_id: number, ...lines: (number | string)[]) =>
    runCommand(commandOf(Script114_72_MsgTransmit, { function_id, msgData: lines.join('\n\n') }));

  it('sets hour and formation, and passes over texts without a number', () => {
    transmit(7, 3);
    transmit(8, 4);
    transmit(7, 'dawn');
    transmit(7);
    expect([history.cur_time, history.cur_array]).toEqual([3, 3]);
  });

  it('gives a kind of goods further effects, which whoever wears it feels at once, and takes them back', () => {
    const { battleOwn } = newBattle([{ id: 0, x: 1, y: 1 }]);
    const index = SRPGApp.trData.goods.findIndex((good) => good.isEquip());
    battleOwn[0]!.weapon.init(SRPGApp.trData.goods[index]!.good_id, 1);
    const seid = Number(Object.keys(SRPGApp.trData.Init_seid).findLast((id) => Number(id) > NO_EFFECT));
    const before = battleOwn[0]!.AllSeid.filter((id) => id === seid).length;
    const gained = () => battleOwn[0]!.AllSeid.filter((id) => id === seid).length - before;
    transmit(10, `${seid},12`, 1, index + 1);
    transmit(10, seid, 1, index + 1);
    expect([gained(), Object.values(history.Good_seid)]).toEqual([1, [[seid]]]);
    transmit(10, seid, 0, index + 1);
    expect(gained()).toBe(0);
  });

  it('holds the script until the units of the stage have come', () => {
    Object.assign(GameDataManager, { $dataDispatch: null });
    let arrive = () => {};
    const load = vi.spyOn(GameDataManager, 'loadWarHeroData').mockImplementation((_, done) => {
      arrive = () => done?.('');
    });
    const arriveAt = (step: number) =>
      runCommand(commandOf(Script114_72_MsgTransmit, { function_id: 25, msgData: '1' }), (now) => {
        if (now === step) arrive();
      }).length;
    expect([arriveAt(2), arriveAt(9)]).toEqual([6, 10]);
    load.mockRestore();
  });
});
