/** War machines. Their pictures stand among those of the soldiers who serve them. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Pen } from '../../canvas';
import { oval } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { catapult, watchTower } from '../../places/things/camp';
import { dark, gold, light, steel, wood } from '../walkers/Walker';

const { paperDeep, ink, seal } = theme.color;
const timber = mix(wood, gold, 0.2);

const wheel = (sketch: Sketch, x: number, y: number, radius: number): void => {
  sketch.part(oval(x, y, radius), dark(wood, 0.2)).tone(oval(x, y, radius * 0.62), mix(wood, gold, 0.3));
  for (const angle of [0, 45, 90, 135])
    sketch.at(x, y, angle, () => sketch.crease(`${-radius},0* ${radius},0*`, dark(wood, 0.3), 3));
  sketch.part(oval(x, y, radius * 0.24), gold);
};

/** A beam with an iron head under a roof of hides. */
function ram(pen: Pen): void {
  const sketch = new Sketch(95, 150);
  sketch
    .rod('-58,-20* -46,-92*', timber, 8)
    .rod('50,-20* 38,-92*', timber, 8)
    .part('-74,-34* 60,-34* 60,-50* -74,-50*', timber)
    .tone('-80,-40* 70,-40* 70,-28* -80,-28*', dark(timber, 0.3))
    .part('56,-56* 74,-58 88,-50* 88,-34* 74,-26 56,-28*', steel)
    .tone('50,-40* 96,-40* 96,-20* 50,-20*', dark(steel, 0.35))
    .rod('-30,-50* -24,-90*', paperDeep, 3)
    .rod('24,-50* 18,-90*', paperDeep, 3)
    .part('-74,-82* -38,-116* 34,-116* 68,-82*', mix(wood, ink, 0.15))
    .tone('-80,-94* 76,-94* 76,-78* -80,-78*', dark(wood, 0.45));
  for (const x of [-44, -22, 0, 22, 44]) sketch.crease(`${x * 0.8},-118* ${x * 1.15},-80*`, dark(wood, 0.5), 2);
  sketch.rod('-66,-16* 58,-16*', dark(wood, 0.1), 10);
  wheel(sketch, -44, -4, 19);
  wheel(sketch, 38, -4, 19);
  sketch.draw(pen, { outer: 2 });
}

/** The wooden ox that carries grain over the mountains. */
function woodenOx(pen: Pen): void {
  const sketch = new Sketch(98, 150);
  for (const [x, color] of [
    [-34, dark(timber, 0.3)],
    [34, dark(timber, 0.3)],
    [-46, timber],
    [22, timber],
  ] as const)
    sketch
      .part(`${x - 7},-44* ${x + 7},-44* ${x + 6},0* ${x - 6},0*`, color)
      .tone(`${x - 9},-8* ${x + 9},-8* ${x + 9},4* ${x - 9},4*`, ink);
  sketch
    .part('-62,-84* 42,-88* 46,-40* -60,-36*', timber)
    .tone('-70,-54* 60,-58* 60,-30* -70,-30*', dark(timber, 0.26));
  for (const y of [-74, -62, -50]) sketch.crease(`-62,${y}* 46,${y - 3}*`, dark(timber, 0.45), 2);
  for (const x of [-44, 30]) sketch.crease(`${x},-90* ${x},-34*`, gold, 4);
  sketch
    .part('36,-96* 58,-112* 78,-104* 90,-84* 84,-70* 62,-66* 40,-72*', light(timber, 0.14))
    .tone('40,-84* 92,-80* 84,-62* 40,-62*', dark(timber, 0.2))
    .part(oval(66, -92, 3.6), ink)
    .part('56,-110 50,-126 60,-138 56,-124 64,-112', paperDeep)
    .part('70,-108 74,-124 86,-132 78,-120 78,-106', paperDeep)
    .part('-52,-88 -58,-112 -36,-124 -14,-114 -10,-90', mix(paperDeep, gold, 0.3))
    .part('-16,-90 -16,-114 8,-126 30,-114 30,-92', mix(paperDeep, gold, 0.16))
    .rod('-50,-106 -34,-104 -16,-108', seal, 3)
    .rod('-14,-108 6,-106 28,-110', seal, 3);
  sketch.draw(pen, { outer: 2 });
}

const fitted = (draw: (pen: Pen, x: number, y: number) => void, x: number, y: number, scale: number) => (pen: Pen) => {
  pen.translate(x, y);
  pen.scale(scale, scale);
  draw(pen, 0, 0);
};

/** Machines by rank. Each is painted on a square of 190. */
export const machines: readonly ((pen: Pen) => void)[] = [
  ram,
  fitted(watchTower, 95, 172, 0.72),
  fitted(catapult, 98, 152, 0.92),
  woodenOx,
];
