import { beforeEach, expect, it } from 'vitest';
import { table } from '../../../../world/tables/build';
import { language } from '../../../../world/texts/language';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { GameDataManager } from '../../../state/GameDataManager';
import type { GrailRow } from '../../../state/rows';
import { GrailCfg } from './GrailCfg';
import { GrailDataManage, type SkillState } from './GrailDataManage';

const stages = [1, 2].map((stageid) => ({ stageid, levelmax: 3, explan: `第${stageid}重` }));
const skill = (
  id: number,
  effects: readonly (readonly [number, number, string])[],
  grailid: number[] = [],
): GrailRow => ({
  id,
  grailtype: 1,
  name: `技${id}`,
  colorface: '',
  pos: { x: 0, y: 0 },
  stage: stages,
  leveleffect: effects.map(([stageid, effectid, effectnumber]) => ({ stageid, effectid, effectnumber })),
  unlock: { grailid },
});
const state = (id: number, stageNow: number, level1: number, level2 = 0, more: object = {}): SkillState => ({
  id,
  stageNow,
  canLevelUp: true,
  level1,
  levelMax1: 3,
  level2,
  levelMax2: 3,
  ...more,
});
const own = (...grailState: SkillState[]) =>
  GrailDataManage.getInstance().setGrailData([
    { grailID: 1, grailState, powerNumNow: 0, allLevel: 0, breakNum: 0, isUsed: true },
  ]);
const summary = (id: number) => GrailDataManage.getInstance().getGrailSkillData(1, id);

beforeEach(() => {
  GameDataManager.clearJsonData();
  LanguageManager.setData(language);
  GameDataManager.$grail = table([
    skill(1, [
      [1, 9, '3&4&5'],
      [1, 1, '0.1&0.2&0.3'],
    ]),
    skill(2, [
      [1, 9, '1&1&1'],
      [1, 21, '0&0&1001'],
    ]),
    skill(3, [], [1, 2]),
  ]);
  GameDataManager.$graileffect = table([
    { id: 1, name: '生命成长' },
    { id: 9, name: '物攻' },
  ]);
  GameDataManager.$dataSpecialEffect = [{ seid: 1001, sename: '破阵', Info1: '破敌之阵' }] as never;
});

it('levels add up, and a level past the last has no value', () => {
  const amount = (level: number, isNext = false) =>
    GrailCfg.getInstance().getLevelAttrNum(1, 1, 9, level, isNext).effectNumber;
  expect(amount(2)).toBe(7);
  expect(amount(3, true)).toBe(5);
  expect(amount(0)).toBe(0);
  expect(amount(4)).toBeUndefined();
});

it('a special effect comes with its level, and is named before', () => {
  const cfg = GrailCfg.getInstance();
  expect([cfg.getSpecialEffectIds(2, 1, 2), cfg.getSpecialEffectIds(2, 1, 3)]).toEqual([[], [1001]]);
  expect(cfg.getSpecialSkillName(2, 1)).toBe('破阵:破敌之阵<br>');
  expect(cfg.getSpecialSkillName(1, 1)).toBe('无神器技能');
  expect(cfg.getUnlockSkillName(3)).toBe('需要解锁:技1,技2');
});

it('skills of one weapon share a line for each effect, in the order of the effects', () => {
  own(state(1, 1, 2), state(2, 1, 3));
  const text = GrailDataManage.getInstance().getGrailAttrDataByTypeId(1);
  expect(text.replace(/<\/?font[^>]*>/g, '')).toBe('生命成长: 0.3<br>物攻: 10<br>');
  expect(GrailDataManage.getInstance().getGraildSpecialEffectIds()).toEqual([1001]);
});

it('a breakthrough needs the end of the stage, and what it asks for exactly one stage on', () => {
  const cases: [SkillState, SkillState, SkillState][] = [
    [state(3, 1, 3), state(1, 2, 3), state(2, 2, 3)],
    [state(3, 1, 3), state(1, 1, 3), state(2, 2, 3)],
    [state(3, 1, 3), state(1, 3, 3), state(2, 2, 3)],
    [state(3, 1, 2), state(1, 2, 3), state(2, 2, 3)],
  ];
  const canBreak = (states: SkillState[]) => {
    own(...states);
    return summary(3).canBreak;
  };
  expect(cases.map(canBreak)).toEqual([true, false, false, false]);
  own(state(1, 2, 3, 3));
  expect(summary(1)).toMatchObject({ level: 3, isFullLevel: true });
  own();
  expect(summary(1)).toMatchObject({ level: 0, canLevelUp: false, canBreak: false, isFullLevel: false });
});
