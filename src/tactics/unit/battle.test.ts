import { beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { NO_EFFECT } from '../../state/ids';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import { newCampaign } from '../testing';
import type { HistoryActor } from './HistoryActor';
import { Sprite_SBattlerMove } from './Sprite_SBattlerMove';

const OPEN = 0;
let own: HistoryActor;
let friend: HistoryActor;
let enemy: HistoryActor;

/** Creates an open field with one unit per side. */
beforeEach(() => {
  const campaign = newCampaign();
  const [a, b, c] = campaign.actors as [HistoryActor, HistoryActor, HistoryActor];
  [own, friend, enemy] = [a, b, c];
  Object.assign(own, { relation: 0, x: 5, y: 5 });
  Object.assign(friend, { relation: 1, x: 0, y: 0 });
  Object.assign(enemy, { relation: 2, x: 9, y: 9 });
  for (const unit of [own, friend, enemy]) unit.InitAbility();
  Object.assign(campaign, {
    battleOwn: [own],
    battleFriend: [friend],
    battleEnemy: [enemy],
    game_state: Const.GAME_STATE_BATTLE,
    map_width: 10,
    map_height: 10,
    map_array: Array.from({ length: 10 }, () => new Array(10).fill(OPEN)),
  });
});

function effect(type: number, ...special_effe: number[]): number {
  const seid = NO_EFFECT + 6000 + Object.keys(SRPGApp.trData.Init_seid).length;
  SRPGApp.trData.Init_seid[seid] = { seid, type, special_effe, special_effe_num: special_effe.length } as never;
  return seid;
}

describe('ways', () => {
  const pathTo = (x: number, y: number, ...more: number[]) => {
    const cost = own.GenerateDefaultMove(x, y, ...more);
    return [cost, Sprite_SBattlerMove.moveList?.[0]?.path.map((step) => `${step.x}${step.y}`).join(' ')];
  };

  it('take the cheapest one, the first found of two', () => {
    expect(pathTo(6, 6)).toEqual([2, '65 66']);
    expect(pathTo(4, 4)).toEqual([2, '45 44']);
    expect(pathTo(1, 0, 0, 0, 0)).toEqual([1, '10']);
  });

  it('go round walls, or over them if need be; what is walled off is out of reach', () => {
    const { map_array } = SRPGApp.history;
    const wall = SRPGApp.trData.occupation_landmove_info[own.occupation_id]!.indexOf(255);
    for (const row of map_array!) row[7] = wall;
    expect(pathTo(9, 5)).toEqual([65_535, undefined]);
    expect(pathTo(9, 5, 1)).toEqual([4, '65 75 85 95']);
    expect([own.MapisMoveable(7, 5), own.MapisMoveable(6, 5)]).toEqual([0, 1]);
    map_array![4]![7] = OPEN;
    expect(pathTo(9, 5)[0]).toBe(6);
  });

  it('end beside an enemy whom one sees', () => {
    expect(own.HasEnemyAside(9, 8)).toBe(true);
    expect(own.HasEnemyAside(0, 1)).toBe(false);
    expect(own.HasEnemyAside(8, 8)).toBe(false);
    enemy.good_invisible = 1;
    expect(own.HasEnemyAside(9, 8)).toBe(false);
  });
});

describe('areas', () => {
  beforeEach(() => {
    SRPGApp.trData.hitArea[50] = {
      pointlist: [
        { x: 1, y: 0 },
        { x: 0, y: 2 },
      ],
      length: 2,
    };
    own.good_hit_distance = 51;
  });
  it('cover tiles from where the unit stands', () => {
    expect(own.inAttackArea(6, 5)).toBe(1);
    expect(own.inAttackArea(6, 6)).toBe(0);
    expect(own.inAttackArea_PK(6, 6)).toBe(1);
    expect(own.inAttackArea_PK(7, 5)).toBe(0);
  });
  it('let a second one join a siege who can reach the target and has not acted', () => {
    Object.assign(friend, { x: 8, y: 9, good_hit_distance: 51, occupation_id: 0 });
    expect(enemy.RangeOfEnemy(own.actor_id)).toBe(friend);
    expect(enemy.RangeOfEnemy(friend.actor_id)).toBe(null);
    friend.action_finished = 1;
    expect(enemy.RangeOfEnemy(own.actor_id)).toBe(null);
  });
});

describe('abilities in battle', () => {
  const power = (includeState = true) => own.getRealAbility(Const.ACTOR_ABILITY_POWER, includeState);
  beforeEach(() => {
    own.SetCurpower(100);
    own.good_effects.fill(0);
  });

  it('follow steps and the plague', () => {
    const withSteps = [1, 0, -1].map((state_power) => {
      own.state_power = state_power;
      return power();
    });
    expect([...withSteps, power(false)]).toEqual([130, 100, 70, 100]);
    own.state_plague = 3;
    const plagued = [1, 0, -1].map((state_power) => {
      own.state_power = state_power;
      return power();
    });
    expect(plagued).toEqual([100, 70, 49]);
  });

  it('rise apart from others, with wounds, and in the own turn', () => {
    own.good_effects[26] = effect(309, 951, 20);
    expect(power()).toBe(120);
    Object.assign(friend, { x: 4, y: 4 });
    expect(power()).toBe(100);
    own.good_effects[27] = effect(310, 951, 50);
    own.SetBaseHp(100);
    own.setHpMp();
    own.SetCurHp((own.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP) * 3) / 5);
    expect(power()).toBe(120);
    own.good_effects[68] = effect(419, 666, 50, 10);
    expect(power()).toBe(180);
    SRPGApp.history.curActionSide = Const.ACTOR_RELATION_ENEMY;
    expect(power()).toBe(120);
  });

  it('feel what units around spread, for each camp its own part', () => {
    const everywhere = SRPGApp.trData.hitArea.push({ pointlist: [{ x: 999, y: 0 }], length: -1 });
    const record = (value: number) => [{ area: everywhere, value, probability: 100 }];
    friend.mRangeEffectList.set(Const.RANGE_ADD_POWER, record(25));
    enemy.mRangeEffectList.set(Const.RANGE_REDUCE_POWER, record(-10));
    enemy.mRangeEffectList.set(Const.RANGE_ADD_POWER, record(500));
    expect(power()).toBe(115);
    friend.hide = 1;
    expect(power()).toBe(90);
    enemy.mRangeEffectList.set(Const.RANGE_REDUCE_POWER, record(-150));
    expect(power()).toBe(10);
  });
});

describe('buffs', () => {
  const HARMFUL = 0;
  const buff = (iId: number, type: number, fields: object = {}) => {
    const row = { iId, iSeidId: effect(type, 30), iEffectType: 1, iRound: 2, iReset: 0, iIsRandom: 0, iIsPlay: 0 };
    SRPGApp.trData.m_mDataBuff[iId] = { ...row, ...fields } as never;
  };
  const gain = (...ids: number[]) => own.updateActorBuff(new Map(ids.map((id) => [id, 1])));
  const running = () => own.getAllEffectiveBuff().map(({ iBuffId, iCurRound }) => [iBuffId, iCurRound]);

  it('hold one place for each kind, cancel each other, and give way to stronger ones', () => {
    buff(1, 7);
    buff(2, 7, { iReset: 1, iRound: 5 });
    buff(3, 7, { iEffectType: HARMFUL });
    gain(1, 2);
    expect(running()).toEqual([[1, 2]]);
    gain(2);
    expect(running()).toEqual([[2, 5]]);
    gain(3);
    expect([running(), own.GetRunActionBuffList().length]).toEqual([[], 1]);
    gain(3);
    expect(running()).toEqual([[3, 2]]);
  });

  it('run out round by round, some of them later by luck', () => {
    buff(1, 7);
    buff(2, 8, { iRound: 0, iIsRandom: 1, iEffectType: HARMFUL });
    own.SetCurFortune(60);
    own.good_effects.fill(0);
    gain(1, 2);
    setRandom(() => 0.1);
    own.RoundStartUpdataBuff();
    expect(running()).toEqual([
      [1, 1],
      [2, 1],
    ]);
    setRandom(() => 0.9);
    own.RoundStartUpdataBuff();
    setRandom();
    expect(running()).toEqual([]);
  });
});

it('tells how long a pose lasts, and which states are seen', () => {
  SRPGApp.trData.occupations[own.occupation_id]!.moveId = 2;
  own.GenerateDefaultMove(8, 5);
  const lengths = [Const.ACTOR_STATE_ATTACK, Const.ACTOR_STATE_ROUND_SLOW, 255, Const.ACTOR_STATE_MOVE];
  expect(lengths.map((state) => own.setState(state))).toEqual([8, 108, 0, 37]);
  own.setState(Const.ACTOR_STATE_LEAVE_DEAD);
  expect([own.hide, own.is_leave]).toEqual([1, 1]);
  Object.assign(own, { state_stun: 1, state_power: -1, state_speed: 1 });
  expect(own.getAllStateInfo().map(({ id, name, imgid }) => [id, name, imgid])).toEqual([
    [1, '禁咒', 3],
    [2, '攻击↓', 102],
    [3, '移动↑', 111],
  ]);
});
