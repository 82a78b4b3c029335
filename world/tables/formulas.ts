/** Formulas by number. The code that reads one provides the names in its text. */
import { formulaIds } from '../../src/state/formulaIds';
import type { FormulaRow, Table } from '../../src/state/rows';
import { STATISTICS } from '../../src/state/statistics';
import { placedById } from './build';
import { itemIds } from './items/ids';

/**
 * Statistic of a hero: the value in his row, the growth of his class with each level, and the fruits that he has eaten.
 */
const heroStatistic = (name: string, index: number) =>
  `${name} + classData.${name} * growth * (level - 1) + plusAttribute[${index}] * plusAttributeRate`;
const enemyStatistic = (name: string) => `${name} + classData.${name} * growth * (level - 1)`;

const from = (first: number, texts: readonly string[]) => Object.fromEntries(texts.map((text, i) => [first + i, text]));

const hours = (count: number) => String(count * 3_600_000);

const texts: Record<number, string | number> = {
  [formulaIds.combatPower]: 'hp * 2 + mp + (atk + def + ints + intsdef + burst) * 20 + fortune * 10',
  ...from(formulaIds.heroStatistics, STATISTICS.map(heroStatistic)),
  [formulaIds.weaponHit]: '0.92 + (a.burst - b.burst) / (a.burst + b.burst) * 0.3',
  [formulaIds.skillHit]: '0.95 + (a.ints - b.intsdef) / (a.ints + b.intsdef) * 0.2',
  [formulaIds.critical]: '0.05 + a.fortune / (a.fortune + b.fortune) * 0.1',
  [formulaIds.staminaCost]: 10,
  [formulaIds.olderGearLevels]: 39,
  // At least 10, so that even the first sword becomes noticeably stronger.
  [formulaIds.gearLevels]: 'max(10, quality * basiclevel)',
  [formulaIds.mineTime]: hours(8),
  [formulaIds.mostExtensions]: 3,
  [formulaIds.extensionPrice]: '(count + 1) * 20',
  [formulaIds.trainingTime]: '(2 + vipLV) * 3600000',
  [formulaIds.classResetPrice]: '(resetTimes + 1) * 100',
  [formulaIds.tillingToken]: itemIds.tillingToken,
  [formulaIds.challengeToken]: itemIds.challengeToken,
  [formulaIds.seizeToken]: itemIds.seizeToken,
  [formulaIds.refreshToken]: itemIds.refreshToken,
  [formulaIds.makeUpToken]: itemIds.makeUpToken,
  [formulaIds.bossTipsPeriod]: 10,
  // Values that a level adds to a piece of equipment. For old pieces these are their first values.
  ...from(
    formulaIds.gearStatistics,
    STATISTICS.map((name) => `${name}up * level`),
  ),
  ...from(
    formulaIds.hpGrowth,
    ['hp', 'mp', 'atk', 'ints', 'intsdef', 'def', 'burst', 'fortune'].map((name) => `classData.${name} * growth`),
  ),
  [formulaIds.cityNameSize]: 35,
  [formulaIds.damageScale]: 1,
  [formulaIds.refundedMaterials]: 0.5,
  [formulaIds.refundedCoins]: 1,
  [formulaIds.recastTokens]: 1,
  [formulaIds.recastPrice]: 20,
  [formulaIds.highLevelExp]: '78201 + 9300 * (actorLevel - 25) + 50 * pow(actorLevel - 25, 3)',
  [formulaIds.mostWeaponHit]: 1,
  [formulaIds.leastWeaponHit]: 0.25,
  [formulaIds.mostCritical]: 0.75,
  [formulaIds.leastCritical]: 0,
  [formulaIds.mostSkillHit]: 1,
  [formulaIds.leastSkillHit]: 0.5,
  [formulaIds.leastElementRate]: -0.75,
  [formulaIds.mostElementRate]: 1,
  [formulaIds.leastSpecialRate]: -0.75,
  [formulaIds.mostSpecialRate]: 1,
  // The formula for high levels goes on where the curve of the classes ends.
  [formulaIds.isHighLevel]: 'level > 25',
  ...from(formulaIds.enemyStatistics, STATISTICS.map(enemyStatistic)),
  [formulaIds.classResetToken]: itemIds.resetToken,
  [formulaIds.gradeResetToken]: itemIds.resetToken,
  [formulaIds.gradeResetPrice]: 100,
  [formulaIds.errandsADay]: 20,
  [formulaIds.sweepOrder]: itemIds.sweepOrder,
  [formulaIds.suitStones]: 5,
  [formulaIds.soldierPower]: '(force * 2 + morale + organizing) * (1 + discipline + skillamendment)',
  [formulaIds.campUpgrade]: 'levelupcost * nowlevel',
  // Each level of the building adds a tenth to what the hero's values bring.
  [formulaIds.campOutputByHero]: 'ints * (9 + buildingnowlevel) / 2000 + 1',
  [formulaIds.campRoomByHero]: 'intsdef * (9 + buildingnowlevel) / 200 + buildingnowlevel * 10',
  [formulaIds.campCoins]: 'levelupcost * nowlevel * nowlevel',
  [formulaIds.campFood]: 'levelupcost * nowlevel * nowlevel',
  [formulaIds.campOrders]: 'nowlevel * nowlevel * 10',
  [formulaIds.soldierTrainingTime]:
    'initialtime * solidernumber * max(1 - traintimereduce, 0.2) / (1 + traintimeaccelerated)',
  [formulaIds.soldierTrainingCost]: 'ceil(itemcost * solidernumber * max(1 - traincosrperred, 0.2))',
  [formulaIds.researchCost]: 'ceil((initialtechcost + techcostup * techlevel) * max(1 - techcosrperred, 0.2))',
  [formulaIds.healingCost]: 'ceil(healitemcost * solidernumber * max(1 - medicalcosrperred, 0.2))',
  [formulaIds.healingTime]:
    'healtimecost * solidernumber * max(1 - medicaltimereduce, 0.2) / (1 + medicaltimeaccelerated)',
};

const row = (id: number, gongshi: string | number = 0): FormulaRow => ({ id, type: id, gongshi: String(gongshi) });

export const formulas: Table<FormulaRow> = placedById(
  Object.entries(texts).map(([id, text]) => row(Number(id), text)),
  (id) => row(id),
);
