/** Parts of the lists on the menu's pages: lacquer plates with signs, and sheets of paper. */
import { PLATE } from '../../../src/plans/page';
import type { Pen } from '../canvas';
import { drawGlyph, type OutlineName } from '../emblems/emblem';
import { group, paint, rect, type Shape } from '../interface/shapes';
import { gold, goldLight, ink, lacquerLight, paper, paperLine, seal } from '../places/paint/colors';

const plate = (fill: string, edge: string): Shape[] => [
  rect(1, 6, 294, 70, 9, { fill: ink }),
  rect(1, 1, 294, 70, 9, { fill, line: ink, width: 2 }),
  rect(6, 6, 284, 60, 5, { line: edge, width: 2 }),
];

/** Draws a plate, free and chosen. */
export const drawPlates = (pen: Pen) =>
  paint(pen, [group([0, 0], ...plate(lacquerLight, gold)), group([0, PLATE.height], ...plate(goldLight, seal))]);

export const SIGN = 40;

/** Sign of each ranking, in the order of the page. Each is drawn in gold, and below that in red for the chosen one. */
export const signs: readonly OutlineName[] = [
  'light-helm',
  'coin',
  'wheat',
  'spears',
  'broadsword',
  'scroll-unfurled',
  'horse-head',
  'two-feathers',
  'fist',
  'shield',
  'secret-book',
  'yin-yang',
  'wingfoot',
  'shamrock',
  'hearts',
  'water-drop',
  'crossed-swords',
  'spiked-dragon-head',
  'pagoda',
];

export function drawSigns(pen: Pen): void {
  signs.forEach((sign, index) => {
    drawGlyph(pen, sign, 0, 2 * index * SIGN, SIGN);
    drawGlyph(pen, sign, 0, (2 * index + 1) * SIGN, SIGN, seal);
  });
}

export const SLIP = { width: 48, height: 112 };

const slip = (ground: string, edge: string, line: number): Shape[] => [
  rect(1, 1, SLIP.width - 2, SLIP.height - 2, 10, { fill: ground, line: ink, width: 2 }),
  rect(5, 5, SLIP.width - 10, SLIP.height - 10, 7, { line: edge, width: line }),
];

/** Draws a row of a list, and the row of the player himself. The page stretches them to any width. */
export const drawSlips = (pen: Pen) =>
  paint(pen, [group([0, 0], ...slip(paper, paperLine, 2)), group([0, SLIP.height], ...slip(goldLight, seal, 3))]);
