/** Checks that every formula gives a number with the names that its callers pass. */
import { number } from '../../src/engine/expr';
import type { Tables } from '../index';
import type { Problem } from './Problem';

const statistics = { hp: 500, mp: 100, atk: 80, def: 70, ints: 60, intsdef: 50, burst: 40, fortune: 30 };
const growth = Object.fromEntries(Object.entries(statistics).map(([name, value]) => [`${name}up`, value / 10]));
const battler = { ...statistics, mhp: 600, mmp: 120, tp: 0, level: 10, hit: 1, eva: 0, cri: 0, cev: 0, mev: 0 };
const grown = {
  growth: 1.2,
  growthUP: 0.1,
  level: 10,
  classData: statistics,
  actorData: statistics,
  plusAttribute: [1, 2, 3, 4, 5, 6, 7, 8],
  plusAttributeRate: 2,
};
const battle = { a: battler, b: battler, v: [0, 1, 2], atk: 80, def: 70, item: {} };

type Names = Readonly<Record<string, unknown>>;

/** Names that formulas may use, by the numbers of the first and the last formula. */
const SCOPES: readonly (readonly [from: number, to: number, names: Names])[] = [
  [1, 1, statistics],
  [30, 37, { ...grown, ...statistics }],
  [38, 40, { a: battler, b: battler }],
  [57, 57, { count: 1 }],
  [59, 59, { vipLV: 3 }],
  [63, 63, { resetTimes: 1 }],
  [74, 81, { ...statistics, ...growth, level: 5 }],
  [82, 89, { ...grown, nextGrowthUP: 0.2 }],
  [99, 99, { quality: 3, basiclevel: 5 }],
  [109, 109, { actorLevel: 12, level: 12 }],
  [120, 120, { level: 12 }],
  [122, 129, { ...grown, ...statistics }],
  [140, 140, { force: 10, morale: 20, organizing: 5, discipline: 0.1, skillamendment: 0 }],
  [152, 157, { levelupcost: 100, nowlevel: 3, ints: 400, intsdef: 300, buildingnowlevel: 2 }],
  [160, 160, { initialtime: 10, traintimereduce: 0.1, traintimeaccelerated: 0.1, solidernumber: 5 }],
  [161, 161, { itemcost: 10, traincosrperred: 0.1, solidernumber: 5 }],
  [167, 167, { initialtechcost: 100, techlevel: 2, techcostup: 50, techcosrperred: 0.1 }],
  [169, 169, { healitemcost: 5, medicalcosrperred: 0.1, solidernumber: 5 }],
  [170, 170, { healtimecost: 5, medicaltimereduce: 0.1, medicaltimeaccelerated: 0.1, solidernumber: 5 }],
];

/** Formulas that must be in the table, because the code has no text in their place. */
const REQUIRED = [...SCOPES.map(([from]) => from), 48, 51, 54, 137, 139];

const KEYS =
  'UIshiyongbanben skinkaiqi liuweiguochiyigejiadeshuxing xiaohaoliuweiguodedengjixianzhi dangeguozishangxian ' +
  'zhujuechijingyanguoxianzhi jingyanguozengjiadeshuzhi jingjichangmianfeicishu jingjichangfufeicishu ' +
  'shouhunzhuanpansuoxudaojuID shouhunzhuanpansuoxudaojushuliang redpointkaiqi publicTreeSocket jibankaifangdengji';
/** Row with the price of a point of stamina. The game finds it by its index, not by a key. */
const STAMINA_PRICE = 38;

export function checkFormulas(tables: Tables): Problem[] {
  const problems: Problem[] = [];
  const test = (table: string, row: number, field: string, text: unknown, names: Names) => {
    if (text !== '' && Number.isNaN(number(text, names, Number.NaN))) {
      problems.push({ table, row, field, text: `"${text}" gives no number` });
    }
  };

  tables.$gongshi.forEach((formula, id) => {
    if (!formula) return;
    const names = SCOPES.find(([from, to]) => id >= from && id <= to)?.[2] ?? {};
    test('$gongshi', id, 'gongshi', formula.gongshi, names);
    if (String(formula.type) !== String(formula.id)) {
      problems.push({ table: '$gongshi', row: id, field: 'type', text: 'must be the id' });
    }
  });
  for (const id of REQUIRED) {
    if (!tables.$gongshi[id]) problems.push({ table: '$gongshi', row: id, text: 'is missing' });
  }

  const keys = new Set(tables.$gameConfig.map((row) => row?.key));
  for (const key of KEYS.split(' ')) {
    if (!keys.has(key)) problems.push({ table: '$gameConfig', field: key, text: 'is missing' });
  }
  if (!(number(tables.$gameConfig[STAMINA_PRICE]?.value) > 0)) {
    problems.push({ table: '$gameConfig', row: STAMINA_PRICE, field: 'value', text: 'must be the price of stamina' });
  }

  tables.$dataSkills.forEach((skill, id) => {
    if (skill) test('$dataSkills', id, 'damage.formula', skill.damage.formula, battle);
  });
  const LOSS = 125;
  tables.$dataStates.forEach((state, id) => {
    for (const { code, value } of state?.traits ?? [])
      if (code === LOSS) test('$dataStates', id, 'traits', value, battle);
  });
  tables.$training.forEach((row, id) => {
    if (row) test('$training', id, 'formula', row.formula, { unLockCount: 1, second: 1, actorID: 2, slotID: 1 });
  });
  tables.$zhuangYuanLevelUpControl.forEach((row, id) => {
    if (!row) return;
    test('$zhuangYuanLevelUpControl', id, 'chuandaoCountFormula', row.chuandaoCountFormula, { vipLevel: 3 });
    test('$zhuangYuanLevelUpControl', id, 'chuandaoExpFormula', row.chuandaoExpFormula, { RoduVedLevel: 9, level: 2 });
  });
  return problems;
}
