import { beforeEach, expect, it } from 'vitest';
import { services } from '../../services';
import { NO_EFFECT } from '../../state/ids';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import { loadTables } from '../testing';
import { HistoryActor } from '../unit/HistoryActor';
import { SkillAttr } from './SkillAttr';

const { AIR_TYPE_SUN: SUN, AIR_TYPE_CLOUDY: CLOUDY, AIR_TYPE_RAIN: RAIN, AIR_TYPE_ECLIPSE: ECLIPSE } = Const;

beforeEach(() => loadTables());

function casts(skill: Partial<SkillAttr>, unit: Partial<HistoryActor> = {}, mana = 30, health = 100): boolean {
  const caster = Object.assign(new HistoryActor(), { relation: 0 }, unit);
  caster.SetBaseMp(30);
  caster.SetCurMp(mana);
  caster.SetCurHp(health);
  return Object.assign(new SkillAttr(), { seid: NO_EFFECT, mp_consume: 20 }, skill).BeingAbleToCastSpells(caster);
}

it('asks for mana, less of it from some, or for money', () => {
  SRPGApp.history.SetMoney(50);
  expect(casts({}, {}, 19)).toBe(false);
  expect(casts({}, { good_retrench_MP: 50 }, 10)).toBe(true);
  expect(casts({}, { good_retrench_MP: 50 }, 9)).toBe(false);
  const paid = { skill_limit: 10, mp_consume: 60 };
  expect(casts(paid, {}, 0)).toBe(false);
  expect(casts({ ...paid, mp_consume: 30 }, {}, 0)).toBe(true);
  expect(casts(paid, { relation: 2 }, 0)).toBe(true);
});

it.each([
  [0, SUN, true, true],
  [3, SUN, false, true],
  [3, RAIN, false, false],
  [5, RAIN, false, true],
  [6, RAIN, true, true],
  [7, RAIN, true, true],
  [8, CLOUDY, false, false],
  [32, ECLIPSE, false, false],
  [33, SUN, false, false],
  [34, ECLIPSE, true, true],
  [31, SUN, false, false],
])('condition %i in the weather %i: plainly %j, by a summoner %j', (skill_limit, cur_air, plainly, summoner) => {
  SRPGApp.history.cur_air = cur_air;
  const free = skill_limit === 6;
  const gift = { good_call_myth: 1 };
  expect([
    casts({ skill_limit }, free ? { good_magic_no_air: 1 } : {}),
    casts({ skill_limit }, free ? { ...gift, good_magic_no_air: 1 } : gift),
  ]).toEqual([plainly, summoner]);
});

it('knows formations, health, single uses and automatic battles', () => {
  expect([casts({ skill_limit: 12 }), casts({ skill_limit: 13 })]).toEqual([true, false]);
  SRPGApp.history.cur_array = 0;
  expect(casts({ skill_limit: 12 })).toBe(false);
  expect(casts({ skill_limit: 13 })).toBe(true);
  expect(casts({ skill_limit: 29 })).toBe(false);
  expect([24, 25].map((health) => casts({ skill_limit: 1 }, {}, 30, health))).toEqual([false, true]);

  const used = unitThatUsed(4);
  expect(casts({ skill_limit: 11, skill_id: 4 }, { used_skill_ids: used.used_skill_ids })).toBe(false);
  SRPGApp.history.battleFriend = [used];
  expect([casts({ skill_limit: 37, skill_id: 4 }), casts({ skill_limit: 37, skill_id: 4 }, { relation: 2 })]).toEqual([
    false,
    true,
  ]);

  Object.assign(services, { BattleControler: { tuoGuan: true } });
  expect([casts({ skill_object: 3 }), casts({ skill_object: 0 })]).toEqual([false, true]);
  Object.assign(services, { BattleControler: undefined });
});

function unitThatUsed(skill: number): HistoryActor {
  const unit = new HistoryActor();
  unit.used_skill_ids[skill] = 1;
  return unit;
}
