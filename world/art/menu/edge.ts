/** The lacquer frame around a ground that fills its page. Its corners are round, and the night behind the page shows there. */
import type { Pen } from '../canvas';
import { frame } from '../interface/frames';
import { paint, path } from '../interface/shapes';
import { ink, lacquer, mix, night } from '../places/paint/colors';

const CORNER = 'M0,0H12Q0,0 0,12Z';

export function drawEdge(pen: Pen, { width, height }: { width: number; height: number }): void {
  const corners = [
    [0, 0, 1, 1],
    [width, 0, -1, 1],
    [0, height, 1, -1],
    [width, height, -1, -1],
  ] as const;
  paint(pen, [
    ...corners.map((at) => path(CORNER, { fill: mix(night, ink, 0.3) }, at)),
    ...frame([width, height], lacquer, 2, 1.1),
  ]);
}
