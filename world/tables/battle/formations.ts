/** The formations. Each opens five of the nine cells and raises other statistics. */
import type { Flag, FormationTypeRow, Table, UnlockRow } from '../../../src/state/rows';
import { numbered, table } from '../build';

type Buff = FormationTypeRow['buff'][number];

/** Cells of each formation, row by row. "o" is open. */
const plans: readonly (readonly [name: string, text: string, cells: string, buff: Buff])[] = [
  ['鱼鳞阵', '层层相叠，攻守有序。物防提高百分之五。', '.o. ooo .o.', { def: 0.05 }],
  ['锋矢阵', '形如箭镞，一往无前。物攻提高百分之八。', 'oo. ..o oo.', { atk: 0.08 }],
  ['方圆阵', '首尾相顾，可攻可守。双防提高百分之三。', 'o.o .o. o.o', { def: 0.03, intsdef: 0.03 }],
  ['鹤翼阵', '两翼包抄，围而歼之。速度提高百分之八。', 'o.. ooo o..', { burst: 0.08 }],
  ['长蛇阵', '击首则尾应，击尾则首应。幸运提高百分之十。', '.o. .oo oo.', { fortune: 0.1 }],
  ['雁行阵', '斜列而进。物攻提高百分之五，幸运百分之三。', 'o.. .oo oo.', { atk: 0.05, fortune: 0.03 }],
  ['八卦阵', '生门死门，变化无穷。法攻提高百分之八。', 'o.o o.o .o.', { ints: 0.08 }],
  ['玄襄阵', '多设旌旗，以疑敌军。法防提高百分之八。', 'ooo .o. .o.', { intsdef: 0.08 }],
];

export const formations: Table<FormationTypeRow> = table(
  plans.map(([formationName, description, cells, buff], index) => ({
    formationId: index + 1,
    formationName,
    description,
    formation: cells.split(' ').map((row) => [...row].map((cell): Flag => (cell === 'o' ? 1 : 0))),
    buff: [buff],
  })),
);

/**
 * Conditions for places to save line-ups: none (1), premium currency
 * (2), the leader's level (3), coins (4), VIP level (5).
 */
export const savedFormations: Table<UnlockRow> = numbered([
  { type: 1, number: 0 },
  { type: 3, number: 15 },
  { type: 4, number: 50_000 },
  { type: 3, number: 30 },
  { type: 2, number: 200 },
  { type: 5, number: 4 },
]);
