/** Checks the sample world, and names the table, row and field of each mistake. */
import { problemsIn } from './check/index';
import { rememberNumbers } from './check/numbers';
import { tell } from './check/Problem';
import { checkScripts, loadGame } from './check/scripts';
import { tablesOf } from './index';
import { maps } from './maps/index';

await loadGame();
const problems = [...problemsIn(tablesOf('map')), ...problemsIn(tablesOf('tactics')), ...(await checkScripts(maps))];
const told = new Set(problems.map(tell));
for (const text of told) console.error(text);
if (!told.size) rememberNumbers(tablesOf('map'), maps);
console.log(told.size ? `${told.size} mistakes in the sample world` : 'The sample world holds together');
process.exit(told.size ? 1 : 0);
