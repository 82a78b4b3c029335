/** Grounds behind a hero's skills: the drill ground at dusk for active ones, a mountain at night for passive ones. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { lamplight } from '../activities/scene';
import type { Pen } from '../canvas';
import { disc, paint, path, rect } from '../interface/shapes';
import type { Pictures } from '../painted';
import { placed } from '../places/paint/paths';
import { palisade, warDrum, weaponRack } from '../places/things/camp';
import { mountains, pavilion } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { pine } from '../places/things/trees';
import { rays } from '../treasury/paint';
import { sky } from './picture';

const { gold, goldLight, ink, jade, lacquer, lacquerLight, mist, night, seal } = theme.color;
const ORANGE = theme.quality[4]!;

const SIZE = [816, 338] as const;
const [WIDTH, HEIGHT] = SIZE;

/** Darkens a ground, so that the skills on it can be read. */
function dim(pen: Pen, color: string): void {
  pen.fillStyle = `${color}66`;
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  paint(pen, [
    rect(1.5, 1.5, WIDTH - 3, HEIGHT - 3, 0, { line: ink, width: 3 }),
    rect(4, 4, WIDTH - 8, HEIGHT - 8, 0, { line: gold, width: 2 }),
  ]);
}

function drawActive(pen: Pen): void {
  const earth = mix(lacquerLight, ORANGE, 0.24);
  sky(pen, SIZE, mix(seal, ink, 0.5), mix(seal, ORANGE, 0.4), mix(ORANGE, goldLight, 0.3));
  paint(pen, [
    path(rays(600, 210, 900, 16), { fill: goldLight, alpha: 0.14 }),
    disc(600, 206, 92, { fill: goldLight, alpha: 0.8 }),
  ]);
  palisade(pen, 0, 246, WIDTH, 5);
  paint(pen, [path(`M0,244H${WIDTH}V${HEIGHT}H0Z`, { fill: earth })]);
  placed(pen, 110, 312, 1.3, () => weaponRack(pen, 0, 0));
  placed(pen, 730, 318, 1.3, () => warDrum(pen, 0, 0));
  dim(pen, lacquer);
}

function drawPassive(pen: Pen): void {
  sky(pen, SIZE, mix(night, ink, 0.4), mix(night, jade, 0.4), mix(jade, mist, 0.4));
  paint(pen, [disc(610, 92, 62, { fill: goldLight }), disc(610, 92, 54, { line: gold, width: 2 })]);
  lamplight(pen, 610, 92, 190);
  mountains(pen, { x: 400, y: 300, width: 1000, height: 190, seed: 4, isDeep: true, color: mix(jade, night, 0.4) });
  cloud(pen, 220, 220, 1.1);
  cloud(pen, 560, 262, 1.4, -1);
  placed(pen, 700, 322, 0.9, () => pavilion(pen, 0, 0));
  pine(pen, 60, 336, 1.5, 2);
  dim(pen, night);
}

export const grounds: Pictures = {
  active: { size: SIZE, draw: drawActive },
  passive: { size: SIZE, draw: drawPassive },
};
