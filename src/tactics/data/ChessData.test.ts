import { beforeEach, describe, expect, it } from 'vitest';
import { GameDataManager } from '../../state/GameDataManager';
import { SRPGApp } from '../SRPGApp';
import { loadTables } from '../testing';
import { GoodAttr } from './GoodAttr';
import { readCooldown, readList } from './lists';

const data = () => SRPGApp.trData;

describe('lists', () => {
  it.each([
    ['1&&2&', [1, 2]],
    ['7&x&9', [7, 9]],
    ['', []],
    [undefined, []],
    ['100000012', [100000012]],
  ])('%j is %j', (text, list) => {
    expect(readList(text)).toEqual(list);
  });
  it('fills a cool-down up', () => {
    expect(['3&2', '4', '', 0, undefined].map(readCooldown)).toEqual([
      [3, 2],
      [4, 1],
      [1, 1],
      [1, 1],
      [1, 1],
    ]);
  });
});

describe('tables of the sample world', () => {
  beforeEach(() => loadTables());

  it('link heroes, jobs, classes and goods', () => {
    const { actors, occupations, occupation_skill_info, occu_types, goods, mItitGoodsList } = data();
    for (const hero of actors) {
      const job = occupations[hero.occupation_id]!;
      expect(job.mOccupationType).toBe(
        occu_types.find(({ occupation_start: first, cval }) => hero.occupation_id - first < cval),
      );
      expect(occupation_skill_info[job.occupation_id]!.some(Boolean)).toBe(true);
    }
    expect(Object.values(mItitGoodsList).flat().length + SRPGApp.modConst.NEW_CONSUME_GOODS_NUM).toBe(goods.length);
    const effects = [data().lands, data().weather, goods, occupations].flat().flatMap(({ seid }) => seid);
    expect(effects.filter((id) => id && !data().Init_seid[id])).toEqual([]);
    expect(data().goodWithId(10_001)).toMatchObject({ itemtype: 1, m_iGoodType: GoodAttr.GOOD_TYPE_WEAPON });
  });

  it('hold numbers wherever rules count with them', () => {
    const bad = (value: unknown): boolean =>
      typeof value === 'object' && value !== null ? Object.values(value).some(bad) : Number.isNaN(value);
    const { actors, occupations, goods, skills, lands, occupation_landmove_info, hitArea, effectArea } = data();
    expect([actors, occupations, goods, skills, lands, occupation_landmove_info, hitArea, effectArea].some(bad)).toBe(
      false,
    );
  });
});

describe('tables with gaps and odd entries', () => {
  it('keep a missing rule at its usual value', () => {
    loadTables({ $constData: [{ MAX_GOOD_STEP: 4, MAX_SKILL_NUM: 250 }, { ENEMY_MAX_LEVEL: 7 }] });
    expect(SRPGApp.modConst).toMatchObject({ NEW_MAX_GOOD_STEP: 3, ENEMY_MAX_LEVEL: 50, NEW_EQUIPMENT_CLASS: 12 });
  });

  it('leave holes for missing heroes', () => {
    const heroes = GameDataManager.$dataActors;
    loadTables({ $dataActors: [null, heroes[1], heroes[2], { ...heroes[3], id: 5, battlerName: '' }] });
    expect(Object.keys(data().actors)).toEqual(['0', '1', '4']);
    expect(data().actors[4]).toMatchObject({ actor_id: 4, image_fight_id: 0 });
  });

  it('count experience from the second level on', () => {
    loadTables({ $dic_level_exp: [0, 100, 200, 300].map((exp, index) => ({ lv: index + 1, exp })) });
    expect(data().actorLevelAllExp).toEqual([0, 100, 300, 600]);
    expect([1, 3, 4].map((level) => SRPGApp.modConst.getLevelExp(1, level))).toEqual([100, 300, 100_000]);
  });

  it('merge rows of one class, and never read the first one of jobs and goods', () => {
    loadTables({
      $dic_job_pk: [
        { ID: 1, '2': 120 },
        { ID: 1, '3': 80 },
      ],
      $dic_jobItem: [
        { id: 1, '2': 1 },
        { id: 2, '4': 1 },
      ],
    });
    expect(data().jobpk).toEqual({ 1: { 2: 120, 3: 80 } });
    expect(data().occupation_good_info).toEqual({ 2: { 4: 1 } });
  });

  it('tell areas from shapes', () => {
    const areas = [
      [
        [0, 1],
        [1, 0],
      ],
      [[999, 0]],
      [[995, 0]],
      [],
      [[998, 0]],
    ].map((points) => ({
      json: JSON.stringify(points.map(([x, y]) => ({ x, y }))),
    }));
    loadTables({ $dic_atk_se: areas, $dic_mp_se: areas });
    expect(data().hitArea.map(({ length }) => length)).toEqual([2, -1, -5, 0, 1]);
    expect(data().effectArea.map(({ length }) => length)).toEqual([2, 1, 1, 0, -2]);
    const covers = (area: number, x: number, y: number) => data().canRangeEffect(area, 5, 5, x, y);
    expect(covers(0, 5, 6)).toBe(true);
    expect(covers(0, 6, 6)).toBe(false);
    expect(covers(1, 0, 9)).toBe(true);
    expect(covers(2, 5, 5)).toBe(false);
    expect(covers(3, 5, 5)).toBe(false);
    expect(covers(9, 5, 5)).toBe(false);
  });
});

it.each([
  [{ up_level: 10 }, [10, 11, 21, 31, 41], [1, 2, 3, 3, 3]],
  [{ up_level: 10, super1_seid: [1], super2_seid: [1] }, [31, 41], [4, 5]],
  [{ up_level2: [3, 6, 9], super1_seid: [1] }, [3, 4, 7, 99], [1, 2, 3, 3]],
  [{ up_level2: [5] }, [99], [2]],
  [{ up_level2: [5, 10, 0, 0] }, [3, 7, 11], [1, 2, 3]],
  [{ up_level2: [0], up_level: 10 }, [11], [2]],
])('goods with %j have at levels %j the grades %j', (fields, levels, grades) => {
  const good = Object.assign(new GoodAttr(), fields);
  expect(levels.map((level) => good.GetGoodsGrade(level))).toEqual(grades);
});
