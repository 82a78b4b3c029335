/** Words of realms of wars for tables that say the same on both kinds of realms. */
import type { Table } from '../../../src/state/rows';

/** Names of a hero's values. */
const NAMES: Readonly<Record<string, string>> = {
  物攻: '攻击',
  物防: '防御',
  法攻: '精神',
  速度: '爆发',
  敏捷: '爆发',
  幸运: '士气',
};
const others = new RegExp(Object.keys(NAMES).join('|'), 'g');

export const inWarWords = <Row>(table: Table<Row>): Table<Row> =>
  JSON.parse(JSON.stringify(table).replace(others, (name) => NAMES[name]!));
