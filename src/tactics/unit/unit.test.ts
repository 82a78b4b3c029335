import { beforeEach, describe, expect, it } from 'vitest';
import { GameDataManager } from '../../state/GameDataManager';
import { NO_EFFECT } from '../../state/ids';
import { Const } from '../Const';
import { GoodAttr } from '../data/GoodAttr';
import { SRPGApp } from '../SRPGApp';
import { newCampaign } from '../testing';
import type { HistoryActor } from './HistoryActor';

let unit: HistoryActor;

/** Creates effects for a test, and returns their ids. */
function effects(...list: (readonly [type: number, ...values: number[]])[]): number[] {
  return list.map(([type, ...special_effe], index) => {
    const seid = NO_EFFECT + 5000 + index;
    SRPGApp.trData.Init_seid[seid] = { seid, type, special_effe, special_effe_num: special_effe.length } as never;
    return seid;
  });
}
function lend(...list: (readonly [type: number, ...values: number[]])[]): HistoryActor {
  SRPGApp.trData.occupations[unit.occupation_id]!.seid = [];
  GameDataManager.$dataActors[unit.actor_id + 1]!.seid_learn = '';
  unit.set_hero_seid = effects(...list);
  unit.UpdataGoodEffect();
  return unit;
}

beforeEach(() => {
  newCampaign(undefined, { TYPE_CAN_SUPERPOSITION: 0 });
  unit = SRPGApp.history.actors[3]!;
});

describe('growth', () => {
  it('follows the tables by level, half of the bonuses, and the grade for all but mana', () => {
    const job = SRPGApp.trData.occupations[unit.occupation_id]!;
    const row = SRPGApp.trData.actors[3]!;
    Object.assign(row, { hp: 300, mp: 20 });
    Object.assign(job, { base_power: 2, base_hp: 4, base_mp: 3 });
    GameDataManager.$pinjie = [null, { quality: 2, order: 1, growthUP: 0.5 }] as never;
    unit.SetBasepower(75 / 2);
    const at = (level: number) => {
      unit.SetActorLv(level);
      unit.InitAbility();
      return [unit.GetCurPower(), unit.GetBaseHp(), unit.GetCurMp()];
    };
    expect([at(1), at(10)]).toEqual([
      [37, 300, 20],
      [55, 336, 47],
    ]);
    unit.plusAttribute = [0, 0, 3, 0, 0, 0, 0, 0];
    unit.setQuality(2);
    unit.setGrandLv(1);
    expect(at(10)).toEqual([61, 340, 47]);
    unit.Rm_power = 500;
    unit.InitAbility();
    expect([unit.GetCurPower(), unit.GetCurDefence()]).toEqual([500, 0]);
  });

  it('takes experience for a level where there is enough, and none at the cap', () => {
    const price = SRPGApp.modConst.getLevelExp(1, 1);
    unit.exp = price + 7;
    unit.levelUp();
    expect([unit.GetActorLv(), unit.exp]).toEqual([2, 7]);
    unit.SetActorLv(SRPGApp.history.GetMaxActorLevel());
    unit.levelUp();
    expect([unit.GetActorLv(), unit.exp]).toEqual([SRPGApp.history.GetMaxActorLevel(), 0]);
    expect(
      [14, 15, 30].map((level) => {
        unit.SetActorLv(level);
        return unit.GetActorJobGrade();
      }),
    ).toEqual([0, 1, 2]);
  });

  it('teaches skills by level, but not all of them to enemies', () => {
    const levels = SRPGApp.trData.occupation_skill_info[unit.occupation_id]!;
    const first = levels.indexOf(1);
    SRPGApp.trData.skills[first]!.enemy_strict = 1;
    unit.UpdateSkills();
    expect(unit.skill_level[first]).toBe(1);
    unit.relation = Const.ACTOR_RELATION_ENEMY;
    unit.UpdateSkills();
    expect(unit.skill_level[first]).toBe(0);
  });
});

describe('gear', () => {
  it('of others suits job and level; own units come with nothing', () => {
    unit.SetActorLv(30);
    unit.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
    expect(unit.mEquips.some((piece) => piece.isNormalGood())).toBe(false);
    unit.relation = Const.ACTOR_RELATION_ENEMY;
    unit.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
    const [weapon, coat] = unit.mEquips.map((piece) => piece.getGoodAttr());
    expect([weapon?.m_iGoodType, coat?.m_iGoodType]).toEqual([GoodAttr.GOOD_TYPE_WEAPON, GoodAttr.GOOD_TYPE_COAT]);
    expect(weapon!.fitlv).toBeGreaterThan(20);
    expect(weapon!.fitlv).toBeLessThanOrEqual(30);
    expect(unit.GetGoodsAddPower()).toBeGreaterThan(0);
  });

  it('of a set brings the effects of the set', () => {
    const [mark, brings] = effects([217], [216, 3]);
    SRPGApp.trData.suiteffect = [{ seid: mark!, seid_num: 2, effect_seid: [brings!], effect_seid_num: 1 }];
    unit.AcquisitionSeid = [mark!];
    unit.UpdataGoodEffect();
    const alone = unit.GetGoodsAddSpeed();
    unit.AcquisitionSeid = [mark!, mark!];
    unit.UpdataGoodEffect();
    expect(unit.GetGoodsAddSpeed() - alone).toBe(3);
  });
});

describe('effects', () => {
  it.each([
    [
      'good_intensify_back_hit',
      30,
      50,
      [
        [110, 20],
        [110, 30],
      ],
    ],
    [
      'good_bravely_fight',
      5,
      5,
      [
        [109, 5],
        [109, 3],
      ],
    ],
    ['good_hit_twice', 0, 0, [[47], [116, 10]]],
    [
      'good_hit_defence',
      15,
      15,
      [
        [36, 5],
        [221, 10],
      ],
    ],
    ['good_stun_hit', 15, 15, [[413]]],
    ['good_invisible', 1, 1, [[378]]],
  ] as const)('%s is %i, or %i where like ones add up', (name, alone, together, list) => {
    expect(lend(...list)[name]).toBe(alone);
    SRPGApp.modConst.TYPE_CAN_SUPERPOSITION = 1;
    expect(lend(...list)[name]).toBe(together);
  });

  it('raise abilities, in percent with the fraction cut off', () => {
    unit.SetCurpower(57);
    unit.SetCurIntellegence(50);
    lend([201, 10], [7, 4], [359, 10], [423, 952, 959, 10]);
    expect(unit.GetGoodsAddPower()).toBe(14);
    expect(unit.GetGoodsAddDefence()).toBe(10);
    expect(unit.GetGoodsAddFortune()).toBe(5);
    expect(lend([365, 5, 8, 12]).GetGoodsAddIntellegence()).toBe(5);
  });

  it('leave nothing behind when they go', () => {
    lend([360, 7], [306, 12], [12, 50]);
    expect([unit.good_effects[1], unit.skill_extra[0], unit.GetGoodsAddHp()]).toEqual([7, unit.AllSeid[1], 50]);
    lend([0]);
    expect(unit.good_effects[1]).toBe(0);
    expect(unit.skill_extra[0]).toBe(0);
    expect(unit.GetGoodsAddHp()).toBe(0);
    expect(unit.AllSeid).toHaveLength(1);
  });

  it('strengthen skills by their kind of magic', () => {
    lend([311, 999, 10, 3, 5], [311, 999, 10, 3, 5], [371, 4]);
    expect([unit.getSkillAssistHitValue(3), unit.getSkillAssistHitValue(8)]).toEqual([30, 20]);
    const stops = (skill_id: number) => unit.SkillMustDefenceCanDefence({ magic_type: 0, skill_id } as never);
    expect([stops(3), stops(4)]).toEqual([true, false]);
  });
});

describe('merged effects', () => {
  const rule = (type: number, iAbilityType: number, ...mSuperpose: number[]) => {
    SRPGApp.trData.mSeidType[type] = { iTypeId: type, iAbilityType, mSuperpose, iAddIndex: 2, iClass: 0, iEffNum: 2 };
  };

  it.each([
    [
      [99],
      [
        [7, 1],
        [7, 1],
        [7, 2],
      ],
      [7, 1, 7, 2],
    ],
    [
      [98],
      [
        [7, 1],
        [7, 1],
      ],
      [7, 1, 7, 1],
    ],
    [
      [1, 2],
      [
        [7, 1],
        [7, 4],
        [8, 1],
      ],
      [7, 5, 8, 1],
    ],
    [
      [3, 3],
      [
        [7, 1],
        [8, 4],
      ],
      [8, 4],
    ],
    [
      [4, 4],
      [
        [7, 1],
        [8, 4],
        [9, 2],
      ],
      [9, 4],
    ],
  ] as const)('by the rule %j: %j are %j', (superpose, values, merged) => {
    rule(900, 0, ...superpose);
    for (const seid of effects(...values.map((one) => [900, ...one] as const))) unit.addSpecialEffect(seid);
    expect(unit.getSpecialMap(900)).toEqual(merged);
  });

  it('come and go with a buff: abilities, areas and merged values', () => {
    rule(502, 1);
    rule(901, 2);
    rule(902, 0, 1, 2);
    const [health, area, merged, held] = effects([502, 957, 30], [901, 3, 20, 1, 3], [902, 5, 1], [902, 5, 4]);
    const most = unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    unit.addSpecialEffect(held!);
    for (const seid of [health!, area!, merged!]) unit.LoadBuffExtraSeid(seid, 0);
    expect(unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)).toBe(most + 30);
    expect([unit.mRangeEffectList.get(1)?.length, unit.mRangeEffectList.get(3)?.[0]]).toEqual([
      1,
      { area: 3, value: 20, probability: 100, index: 1 },
    ]);
    for (const seid of [health!, area!]) unit.UnLoadBuffExtraSeid(seid);
    expect([unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP), unit.mRangeEffectList.get(3)]).toEqual([most, []]);
    expect(unit.getSpecialMap(902)).toEqual([5, 5]);
  });

  it('that go by the level leave nothing behind when it has changed meanwhile', () => {
    rule(829, 1);
    const [health] = effects([829, 957, 100]);
    unit.SetActorLv(10);
    const most = unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    unit.LoadBuffExtraSeid(health!, 0);
    expect(unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)).toBeGreaterThan(most);
    unit.SetActorLv(20);
    unit.UnLoadBuffExtraSeid(health!);
    expect(unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)).toBe(most);
  });

  it('hold health to a lower maximum, or fill it up', () => {
    unit.SetBaseHp(120);
    unit.SetCurHp(80);
    unit.resetHpOrMp(1, false);
    expect(unit.GetCurHp()).toBe(80);
    unit.plusAttribute = [5, 0, 0, 0, 0, 0, 0, 0];
    unit.resetHpOrMp(1, true);
    expect([unit.GetCurHp(), unit.equipment_add_hp]).toEqual([122, 2]);
  });
});
