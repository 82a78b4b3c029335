/** Measurements that run without a browser. */
import { number } from '../src/engine/expr';
import { type Measure, measured, timed } from './Measure';
import { costOfGrowth, costOfMapStep, costOfWay } from './map';
import { costOfRequests } from './server';
import { costOfTables } from './tables';
import { costOfChoice, costOfReach } from './tactics';

const FORMULA = 'floor((a.atk*4-b.def*2)*(100+v[12])/100)+max(hp*level,1)';
const SCOPE = { a: { atk: 50 }, b: { def: 20 }, v: { 12: 7 }, hp: 120, level: 5 };

function evaluate(): void {
  for (let call = 0; call < 10_000; call++) number(FORMULA, SCOPE);
}

const MEASURES: readonly Measure[] = [
  { name: '10,000 evaluations of a formula', unit: 'ms', limit: 10, run: () => timed(evaluate) },
  { name: 'data tables into their slots', unit: 'ms', limit: 500, run: costOfTables },
  { name: 'a thousand requests of a hundred players', unit: 'ms', limit: 1000, run: costOfRequests },
  { name: 'a step of a map with 200 people', unit: 'ms', limit: 1, run: costOfMapStep },
  { name: 'what fields and trees add to a step', unit: 'ms', limit: 0.1, run: costOfGrowth },
  { name: 'a way across a map', unit: 'ms', limit: 5, run: costOfWay },
  { name: 'where a unit of thirty can go', unit: 'ms', limit: 1, run: costOfReach },
  { name: 'what the computer does with it', unit: 'ms', limit: 20, run: costOfChoice },
];

export const measure = (wanted: string) => measured(MEASURES, wanted);
