/** Clouds and weather. */
import * as color from '../paint/colors';
import { mix } from '../paint/colors';
import type { Pen } from '../paint/paths';
import { Sketch } from '../paint/Sketch';

const { paper, mist, night, inkSoft, white } = color;

/** A cloud with scrolls; `flip` -1 mirrors it. */
export function cloud(pen: Pen, x: number, y: number, size = 1, flip = 1): void {
  const puff = new Sketch(x, y, size * flip, size)
    .part(
      '-92,4* -82,-12 -62,-13 -56,-30 -34,-36 -20,-26 -8,-44 18,-48 34,-34 54,-36 66,-20 84,-16 98,2* 60,6 10,3 -40,7',
      mix(paper, white, 0.35),
    )
    .tone('-110,-4 -60,2 0,-5 60,0 110,-8 110,20* -110,20*', mix(mist, paper, 0.45));
  for (const [left, top, k] of [
    [-40, -18, 1],
    [14, -28, 1.2],
    [62, -14, 0.9],
  ] as const) {
    const scroll = [
      [15, 4],
      [10, -9],
      [-4, -9],
      [-8, 2],
      [0, 7],
      [5, 1],
      [-1, -1],
    ].map(([dx, dy]) => [left + dx! * k, top + dy! * k] as const);
    puff.crease(scroll, mix(mist, night, 0.45), 1.7);
  }
  puff.draw(pen, { outer: 1.7, color: mix(inkSoft, mist, 0.25), inner: 0 });
}
