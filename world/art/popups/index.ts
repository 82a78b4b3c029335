/** Washed hills at the foot of plain sheets: the player's own page and the settings. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { paint, path } from '../interface/shapes';
import { placed } from '../places/paint/paths';
import { mountains, pavilion } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { pine } from '../places/things/trees';
import type { Recipe } from '../Recipe';

const { jade, mist, paper, paperDeep } = theme.color;

const SIZE = [1184, 230] as const;
const SCALE = 1.5;

function drawHills(pen: Pen): void {
  const [width, height] = SIZE;
  const meadow = mix(jade, paperDeep, 0.6);
  mountains(pen, 240, height - 20, 620, 120, 3, true, mix(jade, mist, 0.5));
  mountains(pen, 1010, height - 20, 520, 150, 5, true, mix(jade, mist, 0.5));
  cloud(pen, 560, height - 60, 1);
  cloud(pen, 150, height - 46, 0.8, -1);
  paint(pen, [
    path(`M0,${height}V190C160,170 300,206 480,196S800,176 960,190S1120,200 ${width},180V${height}Z`, { fill: meadow }),
  ]);
  pine(pen, 64, height - 8, 0.9, 2);
  placed(pen, 930, height - 12, 0.6, () => pavilion(pen, 0, 0));
  pine(pen, 1120, height - 6, 1, 3);
  // The texts above must be read first.
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = `${paper}70`;
  pen.fillRect(0, 0, width, height);
}

export const recipes: Recipe[] = [
  {
    kind: 'hills of popups',
    matches: /^image\/popups\/hills\.png$/,
    addresses: () => ['image/popups/hills.png'],
    make: () => toPng(drawing(...SIZE, drawHills, SCALE), SCALE),
  },
];
