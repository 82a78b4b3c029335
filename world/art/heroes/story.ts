/** Painted paper: hills beside the story of a life, and an orchard in bloom for a hero whom nobody has sworn to. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { paint, path, rect } from '../interface/shapes';
import { placed } from '../places/paint/paths';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { stoneTable } from '../places/things/stonework';
import { blossomTree, pine } from '../places/things/trees';
import { type Pictures, sky } from './picture';

const { gold, jade, mist, paper, paperDeep, paperLine } = theme.color;

const STORY = [900, 206] as const;
const ORCHARD = [900, 690] as const;

function drawStory(pen: Pen): void {
  const [width, height] = STORY;
  const silk = mix(paperDeep, paper, 0.3);
  sky(pen, STORY, silk, mix(silk, gold, 0.16));
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, 788, 214, 300, 74, 6, true, mix(jade, mist, 0.4));
  cloud(pen, 700, 194, 0.45);
  pine(pen, 850, 214, 0.66, 3);
  pen.restore();
  // The words stand at the left, on clean silk.
  const veil = pen.createLinearGradient(380, 0, 760, 0);
  veil.addColorStop(0, silk);
  veil.addColorStop(1, `${silk}00`);
  pen.fillStyle = veil;
  pen.fillRect(0, 0, width, height);
  paint(pen, [
    rect(1, 1, width - 2, height - 2, 0, { line: paperLine, width: 2 }),
    rect(7, 7, width - 14, height - 14, 0, { line: gold, width: 1.5 }),
  ]);
}

function drawOrchard(pen: Pen): void {
  const [width, height] = ORCHARD;
  sky(pen, ORCHARD, mix(paper, mist, 0.5), mix(paper, gold, 0.2), paperDeep);
  mountains(pen, 450, 440, 1000, 170, 3, true, mix(jade, mist, 0.5));
  paint(pen, [
    path(`M0,440C200,410 420,446 620,424S860,430 ${width},418V${height}H0Z`, { fill: mix(jade, paperDeep, 0.55) }),
  ]);
  blossomTree(pen, 150, 560, 2.2, 1);
  blossomTree(pen, 770, 540, 2, 2);
  blossomTree(pen, 460, 470, 1.1, 3);
  placed(pen, 450, 610, 1.7, () => stoneTable(pen, 0, 0));
}

export const scrolls: Pictures = {
  story: { size: STORY, draw: drawStory },
  alone: { size: ORCHARD, draw: drawOrchard },
};
