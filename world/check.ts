/** Looks the sample world through and names the table, row and field of every mistake. */
import { problemsIn } from './check/index';
import { tell } from './check/Problem';
import { tablesOf } from './index';

const told = new Set([...problemsIn(tablesOf('map')), ...problemsIn(tablesOf('tactics'))].map(tell));
for (const text of told) console.error(text);
console.log(told.size ? `${told.size} mistakes in the sample world` : 'The sample world holds together');
process.exit(told.size ? 1 : 0);
