/** The orchard in bloom, behind a hero's story, his bonds, and his rise into a higher class. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { paint, path } from '../interface/shapes';
import type { Pictures } from '../painted';
import { placed } from '../places/paint/paths';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { stoneTable } from '../places/things/stonework';
import { blossomTree } from '../places/things/trees';
import { sky } from './picture';

const { gold, jade, mist, paper, paperDeep } = theme.color;

const ORCHARD = [932, 690] as const;
const GARDEN = [932, 464] as const;

const TREES = [
  [326, 322, 0.7, 3],
  [640, 316, 0.62, 2],
  [96, 398, 1.7, 1],
  [850, 392, 1.8, 2],
] as const;

/** Draws the orchard. Its middle stays free for the heroes. */
function drawGarden(pen: Pen): void {
  const [width, height] = GARDEN;
  sky(pen, GARDEN, mix(paper, mist, 0.6), mix(paper, gold, 0.16), paperDeep);
  mountains(pen, { x: 466, y: 318, width: 1060, height: 190, seed: 5, isDeep: true, color: mix(jade, mist, 0.4) });
  cloud(pen, 250, 150, 0.9);
  cloud(pen, 640, 96, 0.7, -1);
  paint(pen, [
    path(`M0,316C210,286 440,322 640,300S870,306 ${width},294V${height}H0Z`, { fill: mix(jade, paperDeep, 0.5) }),
    path(`M0,404C240,380 520,414 ${width},384V${height}H0Z`, { fill: mix(jade, paperDeep, 0.42) }),
  ]);
  for (const [x, y, size, kind] of TREES) blossomTree(pen, x, y, size, kind);
}

function drawOrchard(pen: Pen): void {
  const [width, height] = ORCHARD;
  sky(pen, ORCHARD, mix(paper, mist, 0.5), mix(paper, gold, 0.2), paperDeep);
  mountains(pen, { x: 466, y: 440, width: 1040, height: 170, seed: 3, isDeep: true, color: mix(jade, mist, 0.5) });
  paint(pen, [
    path(`M0,440C200,410 420,446 620,424S860,430 ${width},418V${height}H0Z`, { fill: mix(jade, paperDeep, 0.55) }),
  ]);
  blossomTree(pen, 150, 560, 2.2, 1);
  blossomTree(pen, 770, 540, 2, 2);
  blossomTree(pen, 460, 470, 1.1, 3);
  placed(pen, 450, 610, 1.7, () => stoneTable(pen, 0, 0));
}

export const scrolls: Pictures = {
  garden: { size: GARDEN, draw: drawGarden },
  alone: { size: ORCHARD, draw: drawOrchard },
};
