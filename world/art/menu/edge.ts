/** Draws the frame around a picture. Outside its round corners, the colour of the page can be seen. */
import type { Pen } from '../canvas';
import { frame } from '../interface/frames';
import { paint, path } from '../interface/shapes';
import { ink, lacquer, mix, night, paper } from '../places/paint/colors';

const CORNER = 'M0,0H12Q0,0 0,12Z';

/**
 * Looks of the frame: a picture that fills a page lies on the night and has cloud scrolls; one on a paper sheet is
 * plainer.
 */
const PLACES = {
  page: { behind: mix(night, ink, 0.3), level: 2, corner: 1.1 },
  sheet: { behind: paper, level: 1, corner: 1 },
} as const;

export function drawEdge(
  pen: Pen,
  { width, height }: { width: number; height: number },
  place: keyof typeof PLACES = 'page',
  color: string = lacquer,
): void {
  const { behind, level, corner } = PLACES[place];
  const corners = [
    [0, 0, 1, 1],
    [width, 0, -1, 1],
    [0, height, 1, -1],
    [width, height, -1, -1],
  ] as const;
  paint(pen, [
    ...corners.map((at) => path(CORNER, { fill: behind }, at)),
    ...frame([width, height], color, level, corner),
  ]);
}
