/** All that is wrong with a set of tables. */
import type { Tables } from '../index';
import { checkFormulas } from './formulas';
import { checkLinks } from './links';
import type { Problem } from './Problem';
import { checkReferences } from './references';
import { checkRows } from './rows';

export const problemsIn = (tables: Tables): Problem[] =>
  [checkRows, checkReferences, checkLinks, checkFormulas].flatMap((check) => check(tables));
