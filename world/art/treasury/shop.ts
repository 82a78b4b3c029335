/** The recharge shop: packs in their niches, cards, the hall behind the hostess, and the cloth on her counter. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { CLOUD } from '../interface/grounds';
import { disc as circle, paint, path, rect } from '../interface/shapes';
import { at, disc, flat, line, type Mark, mirrored, scroll, shaded, wisp } from '../people/portraits/marks';
import { heaps, pile } from './ingots';
import { paintMarks, rays } from './paint';

const { paper, paperDeep, paperLine, ink, lacquerLight, gold, goldLight, seal, jade, night, mist } = theme.color;

export const NICHE = [408, 196] as const;
/** Half the width of each heap's shadow; below it, the heap's size. */
const FOOT = [84, 110, 130, 130, 160, 184];
const SIZES = [1, 1, 1, 1, 0.92, 0.86];

/** Draws a pack in its niche. Better packs have the colour of a higher quality. */
export function niche(pen: Pen, place: number): void {
  const [width, height] = NICHE;
  const quality = theme.quality[place + 1]!;
  const tint = (share: number) => mix(mix(paper, paperDeep, 0.35), quality, share);
  const [middle, shelf] = [width / 2, height - 30];
  paint(pen, [
    rect(0, 0, width, height, 0, { fill: tint(0.16) }),
    ...(place > 2 ? [path(rays(middle, 120, 300), { fill: tint(0.08) })] : []),
    circle(middle, 110, 92, { fill: tint(0.3) }),
    circle(middle, 110, 84, { line: tint(0.14), width: 2 }),
    rect(0, shelf, width, 40, 0, { fill: mix(lacquerLight, quality, 0.28) }),
    path(`M0,${shelf}H${width}`, { line: ink, width: 3 }),
    path(`M0,${shelf + 4}H${width}`, { line: mix(gold, quality, 0.2), width: 2 }),
    rect(0, 0, width, 12, 0, { fill: ink, alpha: 0.13 }),
  ]);
  const half = FOOT[place]!;
  paint(pen, [
    path(`M${-half},0a${half},9 0 1 0 ${half * 2},0a${half},9 0 1 0 ${-half * 2},0Z`, { fill: ink, alpha: 0.35 }, [
      middle,
      shelf + 17,
    ]),
  ]);
  paintMarks(pen, at([middle, shelf + 19, SIZES[place]!], ...heaps[place]!));
}

/** Ribbon of a first purchase. The page stretches its middle to the length of the number. */
export const GIFT = [190, 58] as const;
export function gift(pen: Pen): void {
  const [width] = GIFT;
  paint(pen, [
    path(`M0,5H${width}L${width - 13},31L${width},57H0Z`, { fill: ink }),
    path(`M0,2H${width - 3}L${width - 16},27.5L${width - 3},53H0Z`, { fill: seal }),
    path(`M0,8H${width - 14}M0,47H${width - 14}`, { line: goldLight, width: 1.6 }),
  ]);
  write(pen, '赠', 28, 28, 36, goldLight);
}

const grain = (side: 1 | -1, row: number): Mark => {
  const x = (reach: number) => side * reach;
  const y = row * 17;
  return shaded(
    'gold',
    `M${-2 + x(2)},${-44 - y}C${x(22)},${-50 - y} ${x(24)},${-64 - y} ${x(18)},${-74 - y}C${x(6)},${-70 - y} 0,${-58 - y} ${-2 + x(2)},${-44 - y}Z`,
    [-2, -2],
  );
};
const wheat = (x: number, y: number, angle: number): Mark =>
  at(
    [x, y, 1, angle],
    line('ink', 7, 'M0,0C4,-40 0,-70 -4,-100'),
    line('gold', 3.6, 'M0,0C4,-40 0,-70 -4,-100'),
    ...[0, 1, 2, 3].flatMap((row) => [grain(-1, row), grain(1, row)]),
    shaded('gold', 'M-5,-108C-16,-122 -12,-136 -5,-144C4,-136 6,-122 -5,-108Z', [-2, -2]),
  );

const cloud = (x: number, y: number, size: number, fill: string) =>
  path(CLOUD, { fill, line: ink, width: 2 / size }, [x, y, size]);

export const CARD = [426, 184] as const;

const cards = {
  yueka1(pen: Pen, face: string) {
    paint(pen, [circle(86, 84, 62, { fill: mix(face, paper, 0.16) })]);
    paintMarks(pen, shaded('goldLight', 'M104,30A56,56 0 1 0 140,112A46,46 0 1 1 104,30Z', [-4, -4], 3));
    paint(pen, [cloud(12, 158, 1.5, mist), cloud(96, 170, 1, paper)]);
  },
  yueka2(pen: Pen, face: string) {
    paint(pen, [path(rays(84, 88, 480, 16), { fill: mix(face, goldLight, 0.16) })]);
    paintMarks(
      pen,
      disc('gold', 84, 88, 64, 3, -4, -4),
      disc('goldLight', 84, 88, 53, 2, -4, -4),
      flat(
        'gold',
        'M58,116C50,98 64,82 84,82C84,72 78,60 82,46C92,52 94,64 94,72C98,62 106,54 114,52C114,64 108,72 104,78C114,82 116,92 108,98C106,108 104,114 108,120H64C60,120 58,118 58,116Z',
      ),
      disc('red', 104, 86, 2.6, 0),
    );
    paint(pen, [cloud(2, 176, 1.3, paper), cloud(104, 170, 0.9, mist)]);
  },
  liangpiao(pen: Pen, face: string) {
    paint(pen, [circle(86, 84, 62, { fill: mix(face, paper, 0.16) })]);
    paintMarks(pen, wheat(70, 176, -15), wheat(106, 176, 15), wheat(88, 180, 0));
  },
};
export type CardName = keyof typeof cards;
export const cardNames = Object.keys(cards) as CardName[];
const CARD_FACES: Readonly<Record<CardName, string>> = {
  yueka1: theme.quality[2]!,
  yueka2: theme.quality[6]!,
  liangpiao: jade,
};

/** Draws a month card or the food ticket, without frame and text. */
export function card(pen: Pen, name: CardName): void {
  const [width, height] = CARD;
  const face = mix(CARD_FACES[name], ink, 0.42);
  pen.beginPath();
  pen.roundRect(6, 6, width - 12, height - 12, 6);
  pen.clip();
  paint(pen, [rect(0, 0, width, height, 0, { fill: face })]);
  cards[name](pen, face);
}

function lantern(pen: Pen, x: number, y: number, size: number): void {
  paint(pen, [
    circle(x, y + 60 * size, 92 * size, { fill: goldLight, alpha: 0.08 }),
    circle(x, y + 60 * size, 70 * size, { fill: goldLight, alpha: 0.12 }),
  ]);
  paintMarks(
    pen,
    at(
      [x, y, size],
      line('ink', 3, 'M0,-120V14'),
      shaded('gold', 'M-16,12H16V22H-16ZM-16,98H16V108H-16Z', [0, -3]),
      shaded('red', 'M-18,22C-58,30 -58,90 -18,98H18C58,90 58,30 18,22Z', [-8, -4], 2.8),
      line('red--', 2.4, 'M-10,24C-26,44 -26,76 -10,96M10,24C26,44 26,76 10,96'),
      wisp('goldLight', 3, -36, 48, -42, 60, -36, 74, 0.8),
      line('red', 5, 'M-6,110V142M0,110V150M6,110V142'),
    ),
  );
}

/** The moon behind the hostess, with two lanterns beside it. */
export const HALL = [560, 740] as const;
export function hall(pen: Pen): void {
  paint(pen, [
    circle(276, 338, 236, { fill: mix(night, mist, 0.34) }),
    circle(276, 338, 216, { fill: mix(paperDeep, mist, 0.3) }),
    circle(210, 272, 34, { fill: mix(paperLine, mist, 0.55), alpha: 0.5 }),
    circle(370, 222, 20, { fill: mix(paperLine, mist, 0.55), alpha: 0.5 }),
    path(CLOUD, { fill: mix(night, mist, 0.45) }, [18, 728, 4.4]),
    path(CLOUD, { fill: mix(night, mist, 0.38) }, [360, 728, 4]),
  ]);
  lantern(pen, 84, 68, 0.9);
  lantern(pen, 474, 42, 0.72);
}

/** The cloth over the counter, with ingots on it. */
export const CLOTH = [544, 314] as const;
export function cloth(pen: Pen): void {
  pen.translate(0, -752);
  paintMarks(
    pen,
    shaded('red', 'M24,852H520V1004L272,1060L24,1004Z', [-4, -5], 3),
    line('gold', 3, 'M40,852V992L272,1044L504,992V852'),
    line('gold', 1.6, 'M52,852V982L272,1031L492,982V852'),
    disc('gold', 272, 936, 56, 3, -4, -4),
    line('goldLight', 2.4, 'M272,890a46,46 0 1 0 .1,0'),
    shaded('red--', 'M254,918H290V954H254Z', [3, 3], 2.6),
    scroll('gold', 112, 924, 32),
    at([432, 924], mirrored(scroll('gold', 0, 0, 32))),
    at([118, 850], ...pile([2, 1])),
    at([440, 850], ...pile([2], 0.9)),
  );
}

/** Ingots for the upper edge of an order. */
export const INGOTS = [300, 150] as const;
export const ingots = (pen: Pen): void => paintMarks(pen, at([150, 144, 0.94], ...pile([3, 2])));

/** The hostess's abacus. It lies on the counter when there is no food ticket. */
export const ABACUS = [400, 170] as const;
const RODS = 9;
export function abacus(pen: Pen): void {
  const rods = Array.from({ length: RODS }, (_, rod) => 52 + rod * 37);
  const beads = rods.flatMap((x, rod) => {
    const counted = (rod * 3 + 1) % 5;
    const above = [30 + (rod % 2) * 8];
    const below = [0, 1, 2, 3, 4].map((bead) => 74 + bead * 14 + (bead >= counted ? 14 : 0));
    return [...above, ...below].map((y) =>
      shaded(
        y < 60 ? 'red' : 'gold',
        `M${x - 14},${y}L${x - 9},${y - 6}H${x + 9}L${x + 14},${y}L${x + 9},${y + 6}H${x - 9}Z`,
        [-2, -2],
        1.8,
      ),
    );
  });
  paintMarks(
    pen,
    flat('darkWood', 'M14,12H386V158H14Z'),
    ...rods.map((x) => line('gold-', 3, `M${x},12V158`)),
    ...beads,
    shaded('wood', 'M6,4H394V166H6ZM22,20V150H378V20Z', [-3, -3], 3),
    shaded('wood', 'M20,50H380V61H20Z', [0, -3], 2.2),
  );
}
