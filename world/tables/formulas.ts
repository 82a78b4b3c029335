/** Formulas by number. The code that reads one provides the names in its text. */
import type { FormulaRow, Table } from '../../src/state/rows';
import { STATISTICS } from '../../src/state/statistics';
import { placed } from './build';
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
  // Combat power.
  1: 'hp * 2 + mp + (atk + def + ints + intsdef + burst) * 20 + fortune * 10',
  ...from(30, STATISTICS.map(heroStatistic)),
  // Chances to hit by weapons and by skill, and of a critical hit.
  38: '0.92 + (a.burst - b.burst) / (a.burst + b.burst) * 0.3',
  39: '0.95 + (a.ints - b.intsdef) / (a.ints + b.intsdef) * 0.2',
  40: '0.05 + a.fortune / (a.fortune + b.fortune) * 0.1',
  // Stamina that a victory costs.
  48: 10,
  // Highest levels of old and of newer equipment. At least 10, so
  // that even the first sword becomes noticeably stronger.
  49: 39,
  99: 'max(10, quality * basiclevel)',
  // Public mines: the time for which one is held, the number of extensions, and their price.
  51: hours(8),
  54: 3,
  57: '(count + 1) * 20',
  // Training time for each day.
  59: '(2 + vipLV) * 3600000',
  63: '(resetTimes + 1) * 100',
  65: itemIds.tillingToken,
  66: itemIds.challengeToken,
  67: itemIds.seizeToken,
  68: itemIds.refreshToken,
  69: itemIds.makeUpToken,
  70: 10,
  // Values that a level adds to a piece of equipment. For old pieces these are their first values.
  ...from(
    74,
    STATISTICS.map((name) => `${name}up * level`),
  ),
  // Growth that is shown on a hero's pages.
  ...from(
    82,
    ['hp', 'mp', 'atk', 'ints', 'intsdef', 'def', 'burst', 'fortune'].map((name) => `classData.${name} * growth`),
  ),
  96: 35,
  97: 1,
  // Shares of materials and coins that come back when equipment is taken apart.
  100: 0.5,
  101: 1,
  106: 1,
  107: 20,
  109: '78201 + 9300 * (actorLevel - 25) + 50 * pow(actorLevel - 25, 3)',
  110: 1,
  111: 0.25,
  112: 0.75,
  113: 0,
  114: 1,
  115: 0.5,
  116: -0.75,
  117: 1,
  118: -0.75,
  119: 1,
  // Condition for levels to follow formula 109, which goes on where the curve of the classes ends.
  120: 'level > 25',
  ...from(122, STATISTICS.map(enemyStatistic)),
  130: itemIds.resetToken,
  131: itemIds.resetToken,
  132: 100,
  134: 20,
  137: itemIds.sweepOrder,
  139: 5,
  // The drill: a soldier's strength, the camps, training, research and healing.
  140: '(force * 2 + morale + organizing) * (1 + discipline + skillamendment)',
  152: 'levelupcost * nowlevel',
  153: 'ints / 200 + 1',
  154: 'intsdef / 20 + buildingnowlevel * 10',
  155: 'levelupcost * nowlevel * nowlevel',
  156: 'levelupcost * nowlevel * nowlevel',
  157: 'nowlevel * nowlevel * 10',
  160: 'initialtime * solidernumber * max(1 - traintimereduce, 0.2) / (1 + traintimeaccelerated)',
  161: 'ceil(itemcost * solidernumber * max(1 - traincosrperred, 0.2))',
  167: 'ceil((initialtechcost + techcostup * techlevel) * max(1 - techcosrperred, 0.2))',
  169: 'ceil(healitemcost * solidernumber * max(1 - medicalcosrperred, 0.2))',
  170: 'healtimecost * solidernumber * max(1 - medicaltimereduce, 0.2) / (1 + medicaltimeaccelerated)',
};

const row = (id: number, gongshi: string | number = 0): FormulaRow => ({ id, type: id, gongshi: String(gongshi) });

export const formulas: Table<FormulaRow> = placed(
  Object.entries(texts).map(([id, text]) => row(Number(id), text)),
  (id) => row(id),
);
