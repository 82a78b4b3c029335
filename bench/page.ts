/** Measurements that run in a browser. */
import './stage';
import { costOfActivities, pagesOfDots } from './activities';
import { costOfBag, costOfScrolling } from './bag';
import { costOfBattle, memoryOfBattles, nodesOfBattles, picturesOfBattles } from './battlefield';
import { costOfRebinding } from './lists';
import { type Figure, type Measure, measured } from './Measure';
import { costOfNodes } from './pictures';
import { costOfTechTree } from './research';
import { costOfBuilding, memoryLeft, picturesLeft } from './screens';
import { costOfLargeMap, costOfTown, costOfTownWithMenu, memoryOfTravels, picturesOfTravels } from './town';

declare global {
  interface Window {
    measure(wanted: string): Promise<Figure[]>;
  }
}

const MEASURES: readonly Measure[] = [
  { name: '3,000 moving pictures as nodes beside bare PixiJS', unit: 'times', limit: 1.2, run: costOfNodes },
  { name: 'four lists of twenty rows given the same data again', unit: 'ms', limit: 1, run: costOfRebinding },
  { name: 'a screen of 300 nodes, built and laid out', unit: 'ms', limit: 10, run: costOfBuilding },
  { name: 'memory that 200 openings of a screen leave over 20', unit: 'MB', limit: 1, run: memoryLeft },
  { name: 'pictures that 200 openings of a screen leave over 20', unit: 'textures', limit: 0, run: picturesLeft },
  { name: 'a bag of 2,000 pieces, opened', unit: 'ms', limit: 200, run: costOfBag },
  { name: 'a frame while that bag scrolls', unit: 'ms', limit: 8, run: costOfScrolling },
  { name: 'the activity window with all 24 types, opened', unit: 'ms', limit: 200, run: costOfActivities },
  { name: 'pages made while the activity window draws its dots', unit: 'pages', limit: 0, run: pagesOfDots },
  { name: 'a frame of the largest research tree beside bare PixiJS', unit: 'times', limit: 1.2, run: costOfTechTree },
  { name: 'a frame of a town with 60 people beside bare PixiJS', unit: 'times', limit: 1.3, run: costOfTown },
  { name: 'a frame of that town with the whole menu', unit: 'times', limit: 1.3, run: costOfTownWithMenu },
  { name: 'a map of 100 x 100 tiles from its document to the screen', unit: 'ms', limit: 1000, run: costOfLargeMap },
  { name: 'memory that 50 more journeys leave', unit: 'MB', limit: 1, run: memoryOfTravels },
  // One picture may belong to something that is on the map only now and then, such as a bird.
  { name: 'pictures that 50 more journeys leave', unit: 'textures', limit: 1, run: picturesOfTravels },
  { name: 'a frame of a battle of 40 units beside bare PixiJS', unit: 'times', limit: 1.3, run: costOfBattle },
  { name: 'memory that ten battles leave over two', unit: 'MB', limit: 1, run: memoryOfBattles },
  // One picture may belong to a message that is just disappearing.
  { name: 'pictures that ten battles leave over two', unit: 'textures', limit: 1, run: picturesOfBattles },
  { name: 'nodes that ten battles leave over two', unit: 'nodes', limit: 0, run: nodesOfBattles },
];

window.measure = (wanted) => measured(MEASURES, wanted);
