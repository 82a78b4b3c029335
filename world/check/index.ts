/** Finds all mistakes in a set of tables and in the maps that belong to them. */
import type { Tables } from '../index';
import { maps } from '../maps/index';
import { checkBattles } from './battles';
import { checkFormulas } from './formulas';
import { checkLinks } from './links';
import { checkMaps, type Maps } from './maps';
import { checkNumbers } from './numbers';
import { checkOpenings } from './openings';
import type { Problem } from './Problem';
import { checkPrices } from './prices';
import { checkReferences } from './references';
import { checkRows } from './rows';
import { checkSpeakers } from './speakers';
import { checkStories } from './stories';
import { checkWars } from './wars';

export const problemsIn = (tables: Tables, documents: Maps = maps): Problem[] => [
  ...[checkRows, checkReferences, checkLinks, checkFormulas, checkPrices].flatMap((check) => check(tables)),
  ...checkBattles(tables),
  ...checkMaps(documents, tables),
  ...checkSpeakers(documents),
  ...checkStories(documents),
  ...checkWars(documents),
  ...checkOpenings(documents),
  ...checkNumbers(tables, documents),
];
