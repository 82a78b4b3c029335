/** The shops of the activity window: a striped awning over the goods, and the stamp on those that are sold out. */
import { type Pen, write } from '../canvas';
import { paint, path, rect } from '../interface/shapes';
import { gold, ink, lacquerLight, mix, paper, seal } from '../places/paint/colors';

export const AWNING = [1244, 70] as const;

export function awning(pen: Pen, color: string, width: number = AWNING[0], count = 22): void {
  const stripe = width / count;
  const stripes = Array.from({ length: count }, (_, index) => {
    const fill = index % 2 ? mix(paper, gold, 0.12) : color;
    const flap = `M${index * stripe},14h${stripe}V44a${stripe / 2},20 0 0 1 ${-stripe},0Z`;
    return [
      path(flap, { fill, line: ink, width: 3 }),
      path(`M${index * stripe + 3},18h${stripe - 6}v8h${6 - stripe}Z`, { fill: mix(fill, ink, 0.25), alpha: 0.6 }),
    ];
  });
  paint(pen, [
    ...stripes.flat(),
    rect(0, 1, width, 16, 4, { fill: lacquerLight, line: ink, width: 3 }),
    path(`M6,8H${width - 6}`, { line: gold, width: 2 }),
  ]);
}

export const STAMP = [168, 92] as const;
export function soldOut(pen: Pen): void {
  pen.translate(STAMP[0] / 2, STAMP[1] / 2);
  pen.rotate(-0.16);
  paint(pen, [
    rect(-70, -31, 140, 62, 8, { fill: paper, line: seal, width: 5 }),
    rect(-62, -23, 124, 46, 4, { line: seal, width: 2 }),
  ]);
  write(pen, '售 罄', 0, 2, 46, seal);
}
