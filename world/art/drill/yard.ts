/** The training ground, and the tools on it while no soldiers train there. */
import { MASTER, TOOL, YARD } from '../../../src/plans/drill/yard';
import type { Pen } from '../canvas';
import type { Pictures } from '../painted';
import { looksOfFolk } from '../people/townsfolk';
import { personDraw } from '../people/walkers/sheet';
import { gold, jade, lacquerLight, mix, paper, paperLine, seal } from '../places/paint/colors';
import { oval, placed } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { footShadow } from '../places/paint/things';
import { palisade, standard, tent, warDrum, watchTower, weaponRack } from '../places/things/camp';
import { plain } from './plain';

const HORIZON = 190;

export function paintYard(pen: Pen): void {
  plain(pen, -180, HORIZON, 1.1);
  palisade(pen, -10, HORIZON + 30, YARD.width + 20, 3);
  for (const [x, size] of [
    [330, 0.86],
    [430, 0.7],
    [1246, 0.7],
    [1346, 0.86],
  ] as const)
    tent(pen, x, HORIZON + 44, '蜀', size);
  placed(pen, YARD.width / 2, HORIZON + 40, 0.8, () => watchTower(pen, 0, 0));
  standard(pen, 40, 362, '群', 1.34, 1, '汉', seal);
  standard(pen, YARD.width - 40, 362, '蜀', 1.34, -1, '军', jade);
}

function target(pen: Pen, x: number, y: number, size: number): void {
  footShadow(pen, x, y, 30 * size, 7 * size);
  new Sketch(x, y, size)
    .part('-22,0* -6,-88* 6,-88* 22,0* 14,0* 0,-70* -14,0*', lacquerLight)
    .part(oval(0, -104, 27, 40), mix(paperLine, gold, 0.3))
    .part(oval(-2, -104, 19, 29), paper)
    .part(oval(-3, -104, 10, 16), seal)
    .draw(pen, { outer: 2, inner: 1 });
}

/** Draws the captain. He stands on ground that a higher level of the yard will open. */
function drillmaster(pen: Pen): void {
  const captain = personDraw(looksOfFolk('captain')!);
  placed(pen, MASTER.width / 2, MASTER.height - MASTER.ground, 2.3, () => captain(pen, 'front', 0));
}

const tool = (draw: (pen: Pen, x: number, y: number) => void): Pictures[string] => ({
  size: [TOOL.width, TOOL.height],
  draw: (pen) => draw(pen, TOOL.width / 2, TOOL.height - TOOL.ground),
});

export const yardPictures: Pictures = {
  targets: tool((pen, x, y) => {
    target(pen, x - 64, y - 44, 1.1);
    target(pen, x + 58, y - 34, 1.16);
    target(pen, x - 8, y, 1.3);
  }),
  drum: tool((pen, x, y) => placed(pen, x, y, 1.9, () => warDrum(pen, 0, 0))),
  drillmaster: { size: [MASTER.width, MASTER.height], draw: drillmaster },
  rack: tool((pen, x, y) => placed(pen, x, y, 1.8, () => weaponRack(pen, 0, 0))),
};
