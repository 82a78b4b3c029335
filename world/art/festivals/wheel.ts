/** The wheel of fortune: twelve cells around a bronze plate with the signs of the hours, and a ladle as its pointer. */
import type { Pen } from '../canvas';
import { write } from '../canvas';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, group, inside, paint, path, type Shape } from '../interface/shapes';
import {
  gold,
  goldLight,
  ink,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
} from '../places/paint/colors';

const RADIUS = 380;
export const DIAL = [RADIUS * 2, RADIUS * 2] as const;
/** Inner and outer radius of the cells. The rim outside them has room for the numbers. */
const [INNER, OUTER] = [197, 323];
const RIM = 349;
const PLATE = 139;
const HOURS = '子丑寅卯辰巳午未申酉戌亥';
const STEP = 360 / HOURS.length;

const at = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(Math.sin(angle) * radius).toFixed(2)},${(-Math.cos(angle) * radius).toFixed(2)}`;
};
const sector = (middle: number) => {
  const [from, to] = [middle - STEP / 2, middle + STEP / 2];
  return `M${at(OUTER, from)}A${OUTER},${OUTER} 0 0 1 ${at(OUTER, to)}L${at(INNER, to)}A${INNER},${INNER} 0 0 0 ${at(INNER, from)}Z`;
};
const ring = (radius: number, fill: string): Shape => disc(0, 0, radius, { fill });
const turned = (degrees: number, ...shapes: readonly Shape[]) => group([0, 0, 1, 1, degrees], ...shapes);
const each = (make: (degrees: number, index: number) => Shape[]) =>
  [...HOURS].flatMap((_, index) => make(index * STEP, index));

const bronze = mix(gold, lacquerLight, 0.3);

export function dial(pen: Pen): void {
  pen.translate(RADIUS, RADIUS);
  paint(pen, [
    ring(RADIUS, ink),
    ring(RADIUS - 3, gold),
    ring(RADIUS - 9, lacquer),
    ring(RADIUS - 12, seal),
    ring(330, ink),
    ring(327, goldLight),
    ...each((degrees, index) => [
      path(sector(degrees), { fill: index % 2 ? mix(goldLight, paper, 0.35) : paper, line: lacquer, width: 2.4 }),
      turned(
        degrees + STEP / 2,
        disc(0, -RIM, 9, { fill: ink }),
        disc(0, -RIM, 7, { fill: gold }),
        disc(-2, -RIM - 2, 3, { fill: goldLight }),
      ),
    ]),
    ring(INNER, ink),
    ring(INNER - 3, gold),
    disc(0, 0, INNER - 10, { fill: bronze, line: lacquer, width: 1.6 }),
    disc(0, 0, PLATE, { fill: mix(bronze, gold, 0.5), line: lacquer, width: 2.4 }),
    ring(PLATE - 8, gold),
    ...each((degrees) => [
      turned(degrees, path(`M0,${-PLATE}V${8 - PLATE}`, { line: lacquer, width: 3 })),
      turned(
        degrees + STEP / 2,
        path(`M0,${10 - INNER}V${-PLATE}`, { line: lacquer, width: 1.6, alpha: 0.7 }),
        path(CLOUD_SCROLL, { line: mix(gold, lacquer, 0.45), width: 1.8 }, [0, -104, 1.5]),
      ),
    ]),
  ]);
  [...HOURS].forEach((hour, index) => {
    pen.save();
    pen.rotate((index * STEP * Math.PI) / 180);
    write(pen, hour, 0, -164, 37, mix(bronze, ink, 0.62));
    pen.restore();
  });
}

/** Size of the light over the cell that is drawn. The picture fits the top cell, from the rim down. */
export const GLOW = [172, RADIUS - INNER + 8] as const;
export function cellLight(pen: Pen): void {
  pen.translate(GLOW[0] / 2, RADIUS);
  paint(pen, [
    inside(
      sector(0),
      path(sector(0), { fill: orange }),
      disc(0, -264, 80, { fill: mix(orange, goldLight, 0.45) }),
      disc(0, -264, 60, { fill: goldLight }),
    ),
    path(sector(0), { line: seal, width: 5 }),
  ]);
}

/** Size of the ladle. It turns around the middle of its picture, and its handle points up. */
export const LADLE = [140, 400] as const;
const spoon =
  'M0,68C-37,68 -62,44 -62,8C-62,-25 -42,-39 -28,-62C-17,-83 -13,-116 -13,-147L0,-191L13,-147C13,-116 17,-83 28,-62C42,-39 62,-25 62,8C62,44 37,68 0,68Z';
const stone = mix(night, ink, 0.3);

export function ladle(pen: Pen): void {
  pen.translate(LADLE[0] / 2, LADLE[1] / 2);
  paint(pen, [
    path(spoon, { fill: ink, alpha: 0.35 }, [3, 9]),
    path(spoon, { fill: stone }),
    inside(
      spoon,
      path(spoon, { fill: mix(stone, mist, 0.26) }, [-10, -4]),
      path('M-40,-112H40V-200H-40Z', { fill: mix(seal, ink, 0.3) }),
      path('M-40,-112H3V-200H-40Z', { fill: seal }),
      path('M-40,-108H40M-40,-69H40', { line: goldLight, width: 7 }),
    ),
    path(spoon, { line: ink, width: 5 }),
    disc(0, 12, 45, { fill: mix(stone, ink, 0.5) }),
    disc(3, 16, 39, { fill: stone }),
    path('M-29,21C-27,41 -6,50 10,46', { line: mix(stone, mist, 0.4), width: 4 }),
    disc(0, 0, 15, { fill: ink }),
    disc(0, 0, 12, { fill: gold }),
    disc(-3, -3, 5, { fill: goldLight }),
  ]);
}
