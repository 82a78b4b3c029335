/** The list of heroes to choose from: rings around their faces, empty places, and buttons to sort them. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';

const { gold, goldLight, ink, lacquerLight, paper, paperDeep, paperLine, seal } = theme.color;

export const RING = { width: 108, height: 128 };
export const RINGS = { width: RING.width, height: RING.height * theme.quality.length };

/** Draws a ring for each quality, with a plate for the level. */
export function drawRings(pen: Pen): void {
  for (const [quality, color] of theme.quality.entries()) {
    const y = quality * RING.height;
    paint(pen, [
      disc(54, y + 54, 48.5, { line: ink, width: 9 }),
      disc(54, y + 54, 48.8, { line: color, width: 5.4 }),
      disc(54, y + 54, 45, { line: goldLight, width: 1.6 }),
      rect(13, y + 96, 82, 31, 15.5, { fill: ink }),
    ]);
  }
}

export const CHOSEN = { width: 144, height: 190 };
export const drawChosen = (pen: Pen) =>
  paint(pen, [
    rect(1, 1, 142, 188, 18, { fill: goldLight, alpha: 0.8 }),
    rect(6, 6, 132, 178, 14, { fill: goldLight, line: seal, width: 4 }),
  ]);

export const VACANT = { width: 128, height: 128 };

/** Draws an empty place in the list. */
export const drawVacant = (pen: Pen) =>
  paint(pen, [
    disc(64, 59, 51, { fill: mix(paper, paperDeep, 0.45), line: paperLine, width: 4 }),
    disc(64, 59, 44, { line: paperLine, width: 2 }),
    path('M0,-29a18,20 0 1 1 -.1,0ZM-33,31Q-25,13 0,13T33,31', { fill: paperLine, alpha: 0.55 }, [64, 59]),
  ]);

export const CHOICE = { width: 204, height: 204 };

/** Draws a row of the menu for sorting, free and chosen. */
export function drawChoices(pen: Pen): void {
  for (const chosen of [false, true]) {
    const y = chosen ? 102 : 0;
    paint(pen, [
      rect(0, y, 204, 102, 8, { fill: chosen ? goldLight : lacquerLight }),
      rect(26, y + 26, 50, 50, 7, { fill: paper, line: chosen ? lacquerLight : gold, width: 4 }),
    ]);
    if (chosen) paint(pen, [path('M36,51L47,64Q54,44 72,28', { line: seal, width: 6 }, [0, y])]);
  }
}

/** Draws a round button, at rest and pressed. */
function drawRound(pen: Pen, size: number, sign: readonly Shape[]): void {
  for (const pressed of [false, true]) {
    pen.save();
    pen.translate(0, pressed ? size : 0);
    pen.scale(size / 72, size / 72);
    paint(pen, [
      disc(36, 36, 34, { fill: ink }),
      disc(36, 36, 32, { fill: pressed ? goldLight : gold }),
      disc(36, 35 + (pressed ? 1 : 0), 28, { fill: lacquerLight }),
      ...sign,
    ]);
    pen.restore();
  }
}

export const NEXT = { width: 84, height: 168 };
export const drawNext = (pen: Pen) => drawRound(pen, 84, [path('M29,20L45,35L29,50', { line: goldLight, width: 7 })]);

export const PENCIL = { width: 76, height: 152 };
export const drawPencil = (pen: Pen) =>
  drawRound(pen, 76, [
    path('M22,50L25,39L45,19L53,27L33,47Z', { fill: goldLight, line: ink, width: 2.5 }),
    path('M22,50L25,39L33,47Z', { fill: paper, line: ink, width: 2.5 }),
  ]);

export const CHEVRON = { width: 34, height: 28 };
export const drawChevron = (pen: Pen) => paint(pen, [path('M6,7L17,20L28,7', { line: goldLight, width: 6 })]);
