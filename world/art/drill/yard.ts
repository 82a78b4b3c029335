/** The training ground above the slots, and the tools that stand there while nobody uses them. */
import { TOOL, YARD } from '../../../src/plans/drill/yard';
import type { Pen } from '../canvas';
import { gold, jade, lacquerLight, mix, paper, paperLine, seal } from '../places/paint/colors';
import { oval, placed } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { footShadow } from '../places/paint/things';
import { palisade, standard, tent, warDrum, weaponRack } from '../places/things/camp';
import { brushed } from './brushed';
import type { Pictures } from './picture';
import { plain } from './plain';

const HORIZON = 214;

export function paintYard(pen: Pen): void {
  brushed(pen, YARD.width, YARD.height, 5, (ground) => {
    plain(ground, -60, HORIZON, 1);
    palisade(ground, -10, HORIZON + 26, 420, 2);
    palisade(ground, 1290, HORIZON + 26, 420, 5);
    for (const [x, size] of [
      [470, 0.8],
      [566, 0.66],
      [1130, 0.66],
      [1226, 0.8],
    ] as const)
      tent(ground, x, HORIZON + 22, '蜀', size);
    standard(ground, 52, 340, '群', 1.44, 1, '汉', seal);
    standard(ground, YARD.width - 58, 368, '蜀', 1.3, -1, '军', jade);
  });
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
  rack: tool((pen, x, y) => placed(pen, x, y, 1.8, () => weaponRack(pen, 0, 0))),
};
