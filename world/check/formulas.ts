/** Checks that every formula gives a number with the names that its callers pass. */
import { number } from '../../src/engine/expr';
import { BattlerCodes } from '../../src/state/battlerCodes';
import { formulaIds } from '../../src/state/formulaIds';
import { STAMINA_PRICE_ROW } from '../../src/state/ids';
import { STATISTICS } from '../../src/state/statistics';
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

const eight = (first: number, names: Names) => Object.fromEntries(STATISTICS.map((_, index) => [first + index, names]));
const fighters: Names = { a: battler, b: battler };
const camp: Names = { levelupcost: 100, nowlevel: 3, ints: 400, intsdef: 300, buildingnowlevel: 2 };

/** Names that the text of each formula may use, with a sample value for each. */
const SCOPES: Readonly<Record<number, Names>> = {
  [formulaIds.combatPower]: statistics,
  ...eight(formulaIds.heroStatistics, { ...grown, ...statistics }),
  ...eight(formulaIds.enemyStatistics, { ...grown, ...statistics }),
  ...eight(formulaIds.gearStatistics, { ...statistics, ...growth, level: 5 }),
  ...eight(formulaIds.hpGrowth, { ...grown, nextGrowthUP: 0.2 }),
  [formulaIds.weaponHit]: fighters,
  [formulaIds.skillHit]: fighters,
  [formulaIds.critical]: fighters,
  [formulaIds.extensionPrice]: { count: 1 },
  [formulaIds.trainingTime]: { vipLV: 3 },
  [formulaIds.classResetPrice]: { resetTimes: 1 },
  [formulaIds.gearLevels]: { quality: 3, basiclevel: 5 },
  [formulaIds.highLevelExp]: { actorLevel: 12, level: 12 },
  [formulaIds.isHighLevel]: { level: 12 },
  [formulaIds.soldierPower]: { force: 10, morale: 20, organizing: 5, discipline: 0.1, skillamendment: 0 },
  [formulaIds.campUpgrade]: camp,
  [formulaIds.campOutputByHero]: camp,
  [formulaIds.campRoomByHero]: camp,
  [formulaIds.campCoins]: camp,
  [formulaIds.campFood]: camp,
  [formulaIds.campOrders]: camp,
  [formulaIds.soldierTrainingTime]: {
    initialtime: 10,
    traintimereduce: 0.1,
    traintimeaccelerated: 0.1,
    solidernumber: 5,
  },
  [formulaIds.soldierTrainingCost]: { itemcost: 10, traincosrperred: 0.1, solidernumber: 5 },
  [formulaIds.researchCost]: { initialtechcost: 100, techlevel: 2, techcostup: 50, techcosrperred: 0.1 },
  [formulaIds.healingCost]: { healitemcost: 5, medicalcosrperred: 0.1, solidernumber: 5 },
  [formulaIds.healingTime]: {
    healtimecost: 5,
    medicaltimereduce: 0.1,
    medicaltimeaccelerated: 0.1,
    solidernumber: 5,
  },
};

/** Formulas that must be in the table, because the code has no text in their place. */
const REQUIRED = [
  ...Object.keys(SCOPES).map(Number),
  formulaIds.staminaCost,
  formulaIds.mineTime,
  formulaIds.mostExtensions,
  formulaIds.sweepOrder,
  formulaIds.suitStones,
];

/** Settings that must be in the table for the same reason. */
const REQUIRED_SETTINGS = [
  'UIshiyongbanben',
  'skinkaiqi',
  'liuweiguochiyigejiadeshuxing',
  'xiaohaoliuweiguodedengjixianzhi',
  'dangeguozishangxian',
  'zhujuechijingyanguoxianzhi',
  'jingyanguozengjiadeshuzhi',
  'jingjichangmianfeicishu',
  'jingjichangfufeicishu',
  'shouhunzhuanpansuoxudaojuID',
  'shouhunzhuanpansuoxudaojushuliang',
  'redpointkaiqi',
  'publicTreeSocket',
  'jibankaifangdengji',
];

export function checkFormulas(tables: Tables): Problem[] {
  const problems: Problem[] = [];
  const test = (table: string, row: number, field: string, text: unknown, names: Names) => {
    if (text !== '' && Number.isNaN(number(text, names, Number.NaN))) {
      problems.push({ table, row, field, text: `"${text}" gives no number` });
    }
  };

  tables.$gongshi.forEach((formula, id) => {
    if (!formula) return;
    test('$gongshi', id, 'gongshi', formula.gongshi, SCOPES[id] ?? {});
    if (String(formula.type) !== String(formula.id)) {
      problems.push({ table: '$gongshi', row: id, field: 'type', text: 'must be the id' });
    }
  });
  for (const id of REQUIRED) {
    if (!tables.$gongshi[id]) problems.push({ table: '$gongshi', row: id, text: 'is missing' });
  }

  const keys = new Set(tables.$gameConfig.map((row) => row?.key));
  for (const key of REQUIRED_SETTINGS) {
    if (!keys.has(key)) problems.push({ table: '$gameConfig', field: key, text: 'is missing' });
  }
  if (!(number(tables.$gameConfig[STAMINA_PRICE_ROW]?.value) > 0)) {
    problems.push({
      table: '$gameConfig',
      row: STAMINA_PRICE_ROW,
      field: 'value',
      text: 'must be the price of stamina',
    });
  }

  tables.$dataSkills.forEach((skill, id) => {
    if (skill) test('$dataSkills', id, 'damage.formula', skill.damage.formula, battle);
  });
  tables.$dataStates.forEach((state, id) => {
    for (const { code, value } of state?.traits ?? [])
      if (code === BattlerCodes.TRAIT_DEBUFF_HP_MP) test('$dataStates', id, 'traits', value, battle);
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
