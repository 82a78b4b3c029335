/** The measures that need a page. */
import './stage';
import { costOfRebinding } from './lists';
import { type Figure, type Measure, measured } from './Measure';
import { costOfNodes } from './pictures';

declare global {
  interface Window {
    measure(wanted: string): Promise<Figure[]>;
  }
}

const MEASURES: readonly Measure[] = [
  { name: '3,000 moving pictures as nodes beside bare PixiJS', unit: 'times', limit: 1.2, run: costOfNodes },
  { name: 'four lists of twenty rows given the same data again', unit: 'ms', limit: 1, run: costOfRebinding },
];

window.measure = (wanted) => measured(MEASURES, wanted);
