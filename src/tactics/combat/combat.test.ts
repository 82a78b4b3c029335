import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { NO_EFFECT } from '../../state/ids';
import { SkillAttr } from '../data/SkillAttr';
import { SRPGApp } from '../SRPGApp';
import { newBattle, newCampaign } from '../testing';
import { EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { Way } from '../unit/ways';
import { ActionGain } from './ActionGain';
import { BattleAI } from './BattleAI';
import { ATTACK_TYPE_TWICE } from './codes';
import { forecast } from './forecast';
import { CalcAttackSingleGain, getBattleActorTurn, SideAttackStrongNum } from './outcome/attackOutcome';
import { CalcSkillSingleGain } from './outcome/skillOutcome';

let engine: BattleAI;
let own: HistoryActor;
let enemy: HistoryActor;

beforeEach(() => {
  newCampaign();
  const { battleOwn, battleEnemy } = newBattle([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 6, y: 5 }]);
  [own, enemy] = [battleOwn[0]!, battleEnemy[0]!];
  engine = new BattleAI();
  engine.GenerateMoveList(own);
  for (const unit of [own, enemy]) unit.good_effects.fill(0);
  SRPGApp.trData.jobpk = {};
  for (const row of SRPGApp.trData.occupation_land_info) row.fill(100);
});
afterEach(() => setRandom());

/** Increases a unit's abilities, which are given in the order of their codes. */
function strengthen(unit: HistoryActor, abilities: readonly number[]): void {
  unit.getRealAbility = (code) => abilities[code] ?? 0;
}
const attack = () => CalcAttackSingleGain(own, enemy, Object.assign(new ActionGain(), { point: { x: 5, y: 5 } }));
const skill = (kind: number, fields: Partial<SkillAttr> = {}) =>
  Object.assign(new SkillAttr(), { seid: NO_EFFECT + kind, hurt_num: 100, skill_type: 9, mark_num: 1 }, fields);

describe('a blow', () => {
  it.each([
    [100, 100, 10, -56],
    [200, 100, 1, -91.333],
    [50, 200, 5, -38.9],
    [0, 0, 1, -36],
  ])('of %i against %i at level %i takes %f', (power, defence, level, damage) => {
    strengthen(own, [power]);
    strengthen(enemy, [0, 0, defence]);
    own.SetActorLv(level);
    expect(attack().gain_hp).toBeCloseTo(damage, 2);
  });

  it('misses when blind, and always hits the helpless', () => {
    own.state_blind = 1;
    expect(attack()).toMatchObject({ probability: 0, gain_hp: 0 });
    enemy.state_puzzle = 1;
    expect(attack().probability).toBe(100);
  });

  it('is stronger from behind; directions count by the longer way', () => {
    Object.assign(enemy, { x: 5, y: 5, direction: 1 });
    const from = (x: number, y: number) => SideAttackStrongNum(Object.assign(own, { x, y }), enemy);
    expect(from(4, 5)).toBe(110);
    expect(from(5, 9)).toBe(105);
    expect(from(6, 5)).toBe(100);
    const turn = (x: number, y: number) => {
      Object.assign(own, { x: 0, y: 0 });
      return getBattleActorTurn(own, Object.assign(enemy, { x, y }));
    };
    expect(turn(2, 1)).toBe(1);
    expect(turn(1, 2)).toBe(2);
    expect(turn(1, 1)).toBe(1);
    expect(turn(0, 0)).toBe(3);
  });
});

describe('a skill', () => {
  const cast = (castSkill: SkillAttr, target = enemy) =>
    CalcSkillSingleGain(own, target, castSkill, Object.assign(new ActionGain(), { point: { x: 5, y: 5 } }));

  it('strikes by spirit, and looking at it changes nothing', () => {
    strengthen(own, [0, 100]);
    strengthen(enemy, [0, 100]);
    expect(cast(skill(0)).gain_hp).toBeCloseTo(-31.5);
    expect(cast(skill(0, { hurt_num: 120 })).gain_hp).toBeCloseTo(-37.8);
    const hour = SRPGApp.history.cur_time;
    cast(skill(90, { hurt_num: 7 }));
    cast(skill(69));
    expect([SRPGApp.history.cur_time, enemy.weaked_num]).toEqual([hour, 0]);
  });

  it('is told before it is cast, for the nearest one it is meant for, and marks nobody', () => {
    const prediction = forecast(own, skill(0, { hurt_num: 120 }))!;
    expect(prediction.target).toBe(enemy);
    expect(prediction.health).toBeLessThan(0);
    expect(enemy.hp_gain).toBe(0);
    expect(enemy.cur_probability).toBe(0);
    expect(forecast(own, skill(60, { skill_object: 1 }))!.target).toBe(own);
  });

  it('has whoever it is aimed at as its main target, also when it covers his neighbours', () => {
    newBattle(
      [{ id: 0, x: 5, y: 5 }],
      [],
      [-1, 0, 1].flatMap((y) => [6, 7, 8].map((x, index) => ({ id: 10 + 3 * y + index, x, y: 5 + y }))),
    );
    engine.curActor = own;
    const mainTargets = SRPGApp.trData.effectArea.map((_, area) => {
      const { x, y } = engine.GetSkillGain(skill(0, { effect_region_type: area }), 5, 5, 7, 5).gains[0]!.oppo_actor!;
      return [x, y];
    });
    expect(mainTargets).toEqual(mainTargets.map(() => [7, 5]));
  });

  it('cures only what its target suffers from', () => {
    own.state_poison = 1;
    expect(cast(skill(15, { skill_object: 1 }), own)).toMatchObject({ state_poison: 1, state_palsy: 0 });
  });
});

describe('reach', () => {
  const reached = () => new Set(Sprite_SBattlerMove.moveList!.map(({ point: { x, y } }) => `${x},${y}`));
  beforeEach(() => {
    Object.assign(SRPGApp.trData.occupations[own.occupation_id]!, { base_speed: 3 });
    for (const row of SRPGApp.trData.occupation_landmove_info) row[0] = 1;
    own.SetGoodsAddSpeed(0);
  });

  it('ends beside enemies and goes round them', () => {
    engine.GenerateMoveList(own);
    const tiles = reached();
    expect(Sprite_SBattlerMove.moveList![0]).toEqual({ point: { x: 5, y: 5 }, path: [] });
    expect(tiles.has('6,5')).toBe(false);
    expect(tiles.has('6,4')).toBe(true);
    expect(tiles.has('7,4')).toBe(false);
    expect(tiles.has('2,5')).toBe(true);
    expect(tiles.has('1,5')).toBe(false);
    own.state_palsy = 1;
    engine.GenerateMoveList(own);
    expect(reached().size).toBe(1);
  });

  it('takes rough ground like a road, but not one that only an effect opens', () => {
    const [rough, closed] = [1, 2];
    for (const row of SRPGApp.trData.occupation_landmove_info) Object.assign(row, { [rough]: 3, [closed]: 255 });
    const [opens, steps] = [NO_EFFECT + 999, 2];
    SRPGApp.trData.Init_seid[opens] = { special_effe: [closed + 1, steps] } as never;
    own.good_effects[EffectSlot.EASIER_GROUND] = opens;
    own.good_rough_move = 1;
    const farthest = (land: number) => {
      SRPGApp.history.map_array![5]!.fill(land);
      engine.GenerateMoveList(own);
      return Math.min(
        ...Sprite_SBattlerMove.moveList!.filter(({ point }) => point.y === 5).map(({ point }) => point.x),
      );
    };
    expect([farthest(rough), farthest(closed)]).toEqual([2, 4]);
  });
});

describe('what really happens', () => {
  const resolve = (gain_hp: number, fields: Partial<HistoryActor> = {}) => {
    Object.assign(enemy, fields);
    engine.curActor = own;
    engine.mostGain = new ActionGain();
    engine.mostGain.UPATE_TOTAL_HP_HURT(Object.assign(attack(), { gain_hp, probability: 100 }));
    engine.GenerateRealGain();
    return engine.mostGain.gains[0]!;
  };
  // All random numbers are in the middle of their range, so that no unit is lucky.
  beforeEach(() => setRandom(() => 0.49999999));

  it('is never more than the target has, and never nothing', () => {
    enemy.SetCurHp(30);
    expect(resolve(-500).gain_hp).toBe(-30);
    enemy.SetCurHp(30);
    expect(resolve(-1).gain_hp).toBeLessThan(0);
  });

  it('takes the mark of an earlier critical blow from everybody who is struck', () => {
    const beside = SRPGApp.history.actors[5]!;
    enemy.be_bravely_fighted = beside.be_bravely_fighted = true;
    engine.curActor = own;
    engine.mostGain = new ActionGain();
    for (const oppo_actor of [enemy, beside])
      engine.mostGain.UPATE_TOTAL_HP_HURT(Object.assign(attack(), { oppo_actor, gain_hp: -3, probability: 100 }));
    engine.GenerateRealGain();
    expect([enemy.be_bravely_fighted, beside.be_bravely_fighted]).toEqual([false, false]);
  });

  it('sends ailments back to whoever brought them', () => {
    own.good_poison_hit = 100;
    enemy.good_effects[39] = 1;
    expect(resolve(-5).state_poison).toBe(0);
    expect(engine.mostGain!.gains[1]).toMatchObject({ oppo_actor: own, state_poison: -1, gain_hp: 0 });
  });

  it('brings nobody to the brink of death whom it misses', () => {
    own.good_effects[EffectSlot.LEAVES_ONE] = 1;
    engine.attack_type = ATTACK_TYPE_TWICE;
    expect(resolve(-5, { good_hold_twice_hit: 1 })).toMatchObject({ gain_hp: 0, border_on_death: 0 });
  });

  it('is paid for by the party where it can', () => {
    SRPGApp.history.SetMoney(100);
    [own, enemy] = [enemy, own];
    enemy.good_money_defense = 2;
    expect(resolve(-40).gain_hp).toBe(-1);
    expect(SRPGApp.history.GetMoney()).toBeLessThanOrEqual(24);
  });

  it('saves some from death once', () => {
    const seid = NO_EFFECT + 9000;
    SRPGApp.trData.Init_seid[seid] = { seid, type: 524, special_effe: [1], special_effe_num: 1 } as never;
    enemy.addActorHasSeid(seid);
    enemy.SetCurHp(20);
    expect(resolve(-50).gain_hp).toBeGreaterThan(0);
    expect(resolve(-50).gain_hp).toBe(-20);
  });

  it('refuses what is only for the own side, and forgets what would have followed', () => {
    engine.mostGain = Object.assign(new ActionGain(), { skill: skill(92) });
    engine.mostGain.UPATE_TOTAL_HP_HURT(attack());
    engine.skill_need_twice = 1;
    engine.GenerateRealGain();
    expect([engine.stopCurrAction, engine.skill_need_twice]).toEqual([true, 0]);
  });
});

it.each([
  [100, 100, 100, 100, 4],
  [200, 100, 1, 1, 14],
  [1, 0, 1, 0, 50],
  [300, 100, 0, 100, 48],
  [150, 100, 1, 1, 4],
])('burst %i against %i and birth %i against %i make a deadly strike in %i of a hundred', (a, b, c, d, chance) => {
  expect(engine.DeadlyProbability(a, b, c, d)).toBe(chance);
});

describe('the computer', () => {
  const places = [1, 3, 5, 7, 9];
  /**
   * Fights until one side is defeated. All units act in turn. Of the battle's commands only changes of health are
   * carried out.
   */
  function fight(seed: number): string {
    newCampaign();
    const { battleOwn, battleEnemy } = newBattle(
      places.map((y, id) => ({ id, x: 1, y })),
      [],
      places.map((y, id) => ({ id: 10 + id, x: 10, y })),
    );
    engine = new BattleAI();
    setRandom(seed);
    const isStanding = (unit: HistoryActor) => unit.hide !== 1;
    const applyTo = (unit: HistoryActor, hp: number, mp: number) => {
      unit.SetCurHp(Math.max(0, unit.GetCurHp() + hp));
      unit.SetCurMp(Math.max(0, unit.GetCurMp() + mp));
      if (unit.GetCurHp() <= 0) unit.hide = 1;
    };
    const resolve = () => {
      engine.GenerateRealGain();
      for (const { oppo_actor, gain_hp, gain_mp } of engine.mostGain!.gains) applyTo(oppo_actor!, gain_hp, gain_mp);
      applyTo(engine.curActor!, engine.mostGain!.gain_hp, engine.mostGain!.gain_mp);
    };
    for (let round = 1; round <= 60; round++) {
      SRPGApp.history.SetCurRound(round);
      for (const unit of [...battleOwn, ...battleEnemy]) {
        if (!isStanding(unit)) continue;
        SRPGApp.history.cur_actor = unit;
        SRPGApp.history.curActionSide = unit.relation;
        engine.GenerateMoveList(unit);
        engine.GenerateMostGain();
        const { moveIndex, point, gains, need_back } = engine.mostGain!;
        if (moveIndex < 0) continue;
        Object.assign(unit, point);
        const target = gains[0]?.oppo_actor;
        if (!target) continue;
        resolve();
        if (!need_back || !isStanding(target) || !isStanding(unit)) continue;
        engine.GenerateGain_AttackType(target, unit.x, unit.y, 8);
        for (const gain of engine.mostGain!.gains) applyTo(gain.oppo_actor!, gain.gain_hp, gain.gain_mp);
      }
      const standing = [battleOwn, battleEnemy].map((side) => side.filter(isStanding).length);
      if (standing.includes(0)) return `${round}: ${standing}`;
    }
    return 'no end';
  }

  it('brings every battle to an end, the same one for the same chance', () => {
    const ends = [1, 2, 3].map(fight);
    expect(ends).not.toContain('no end');
    expect(fight(1)).toBe(ends[0]);
  });

  it('leaves those alone who have fainted while somebody else is in reach', () => {
    const { battleOwn, battleEnemy } = newBattle(
      [{ id: 0, x: 5, y: 5 }],
      [],
      [6, 4].map((x, index) => ({ id: 2 + index, x, y: 5 })),
    );
    const targets = battleEnemy.map((fainted) => {
      for (const unit of battleEnemy) {
        unit.state_obfuscation = Number(unit === fainted);
        // An attack on the unconscious unit would even do more damage.
        unit.getRealAbility = () => (unit === fainted ? 0 : 60);
      }
      engine.GenerateMoveList(battleOwn[0]!);
      engine.GenerateMostGain();
      return engine.mostGain!.gains[0]!.oppo_actor!.actor_id;
    });
    expect(targets).toEqual([3, 2]);
  });

  it('can be led away from the goal of its march, unlike an enemy', () => {
    const reach = [own, enemy].map((unit) => {
      Object.assign(unit, { ai_type: Way.MARCHES, dest_x: unit.x, dest_y: unit.y });
      for (const asks of ['GenerateMoveList', 'GenerateMostGain', 'GenerateMoveList'] as const) engine[asks](unit);
      return (Sprite_SBattlerMove.moveList ?? []).length > 1;
    });
    expect(reach).toEqual([true, false]);
  });

  it('walks towards whom it hunts, and holds when told to', () => {
    Object.assign(enemy, { x: 11, y: 5 });
    Object.assign(own, { ai_type: Way.HUNTS, oppo_actor_id: enemy.actor_id });
    engine.GenerateMoveList(own);
    engine.GenerateMostGain();
    expect(engine.mostGain!.point.x).toBeGreaterThan(5);
    own.ai_type = Way.HOLDS;
    engine.GenerateMoveList(own);
    engine.GenerateMostGain();
    expect(engine.mostGain!.moveIndex).toBe(-1);
  });
});
