/** Pictures of the carnival: a street on the river by night, sky lanterns over it, lotus lamps on the water. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawScene } from '../activities/scene';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { type Picture, type Pictures, painted } from '../painted';
import type { Recipe } from '../Recipe';

const { ink, gold, goldLight, jade, lacquerLight, mist, night, paper, seal } = theme.color;
const ORANGE = theme.quality[4]!;
const dusk = mix(night, mist, 0.2);

/** A picture of a lamp, dark in its upper half and lit in the lower one. */
const unlitAndLit = (width: number, height: number, shapes: (isLit: boolean) => readonly Shape[]): Picture => ({
  size: [width, height * 2],
  draw: (pen) => paint(pen, [group([0, 0], ...shapes(false)), group([0, height], ...shapes(true))]),
});

// ---------------------------------------------------------------- the lamps

const PAPER = 'M-172,84C-172,22 -112,-6 0,-6C112,-6 172,22 172,84L152,200H-152Z';
const RIBS = 'M-22,-6C-64,40 -68,130 -56,200M22,-6C64,40 68,130 56,200';

const lantern = (isLit: boolean): Shape[] => {
  const color = isLit ? mix(ORANGE, goldLight, 0.6) : dusk;
  return [
    group(
      [178, 14],
      path(PAPER, { fill: color }),
      inside(
        PAPER,
        path('M-161,150L-152,210H152L161,150C80,176 -80,176 -161,150Z', { fill: isLit ? ORANGE : night, alpha: 0.55 }),
      ),
      path(RIBS, { line: isLit ? ORANGE : night, width: 2.4, alpha: 0.5 }),
      ...(isLit ? [path('M-104,198C-84,160 84,160 104,198Z', { fill: goldLight, alpha: 0.7 })] : []),
      path(PAPER, { line: ink, width: 3.2 }),
      path('M-156,196H156L151,212H-151Z', { fill: isLit ? gold : mix(dusk, ink, 0.2), line: ink, width: 2.8 }),
    ),
  ];
};

const PETAL = 'M0,0C-34,-22 -34,-66 0,-100C34,-66 34,-22 0,0Z';
const petals = (
  color: string,
  places: readonly (readonly [x: number, y: number, turn: number, size: number])[],
): Shape[] =>
  places.flatMap(([x, y, turn, size]) => [
    path(PETAL, { fill: color }, [x, y, size, size, turn]),
    path('M-6,-20C-16,-44 -12,-70 0,-86', { line: mix(color, paper, 0.4), width: 4, alpha: 0.5 }, [
      x,
      y,
      size,
      size,
      turn,
    ]),
    path(PETAL, { line: ink, width: 2.8 / size }, [x, y, size, size, turn]),
  ]);

const WIDE = 320;
const back = (isLit: boolean) => [
  group(
    [WIDE / 2, 150],
    ...petals(isLit ? seal : mix(dusk, ink, 0.25), [
      [-66, 20, -50, 1.12],
      [66, 20, 50, 1.12],
      [-40, 20, -26, 1.12],
      [40, 20, 26, 1.12],
      [0, 16, 0, 1.25],
    ]),
  ),
];
const front = (isLit: boolean) => [
  group(
    [WIDE / 2, 70],
    ...petals(isLit ? mix(seal, paper, 0.5) : dusk, [
      [-64, 44, -78, 0.86],
      [64, 44, 78, 0.86],
      [-44, 44, -52, 0.86],
      [44, 44, 52, 0.86],
      [-20, 44, -24, 0.74],
      [20, 44, 24, 0.74],
      [0, 44, 0, 0.66],
    ]),
  ),
];

const STAR = Array.from({ length: 10 }, (_, point) => {
  const angle = (point * Math.PI) / 5 - Math.PI / 2;
  const far = point % 2 ? 8 : 19;
  return `${point ? 'L' : 'M'}${Math.cos(angle) * far},${Math.sin(angle) * far}`;
}).join('');
const price = (isLit: boolean) => [
  rect(0, 0, 180, 58, 29, { fill: ink }),
  rect(2.5, 2.5, 175, 53, 26.5, {
    fill: isLit ? seal : mix(night, ink, 0.25),
    line: isLit ? goldLight : mix(night, mist, 0.4),
    width: 2.5,
  }),
  path(`${STAR}Z`, { fill: isLit ? goldLight : mix(night, mist, 0.35), line: ink, width: 2 }, [36, 30]),
];

// ---------------------------------------------------------------- the street

const PAGE = { width: 1740, height: 972 };
const QUAY = 600;
const RIVER = 636;

const burst = (x: number, y: number, radius: number, color: string): Shape[] => [
  disc(x, y, radius * 1.3, { fill: color, alpha: 0.14 }),
  ...Array.from({ length: 18 }, (_, ray) => {
    const far = radius * (ray % 2 ? 1 : 0.66);
    return path(`M0,${-radius * 0.14}V${-far}`, { line: ray % 2 ? color : mix(color, paper, 0.45), width: 4 }, [
      x,
      y,
      1,
      1,
      ray * 20,
    ]);
  }),
];

const BANNER = 'M0,0H200V290L100,326L0,290Z';
function banner(pen: Pen, y: number, color: string, name: string): void {
  paint(pen, [
    path(BANNER, { fill: color, line: ink, width: 3.2 }, [40, y]),
    path('M11,0V282L100,313L189,282V0', { line: goldLight, width: 2.4 }, [40, y]),
    path('M34,156H166', { line: gold, width: 2 }, [40, y]),
  ]);
  write(pen, name, 140, y + 60, 72, goldLight);
  write(pen, '狂欢值', 140, y + 124, 32, paper, { face: 'hand' });
}

function scene(pen: Pen): void {
  const { width, height } = PAGE;
  const street = { width, height: QUAY + 30 };
  pen.drawImage(
    drawScene(
      street,
      {
        time: 'night',
        things: [
          ['tavern', 0.06, 1.25],
          ['blossom', 0.16, 1.1],
          ['teahouse', 0.25, 1.25],
          ['willow', 0.36, 1.1],
          ['inn', 0.49, 1.25],
          ['blossomWhite', 0.61, 1.1],
          ['pharmacy', 0.71, 1.25],
          ['blossom', 0.81, 1.1],
          ['clothShop', 0.91, 1.25],
        ],
      },
      11,
      1,
    ),
    0,
    0,
    street.width,
    street.height,
  );
  const of = (what: string, index: number) => chance('carnival', what + index);
  paint(pen, [
    ...burst(352, 436, 46, ORANGE),
    ...burst(706, 434, 44, mix(seal, paper, 0.25)),
    ...burst(1062, 436, 46, mix(jade, paper, 0.3)),
    ...burst(1400, 436, 44, goldLight),
    ...Array.from({ length: 22 }, (_, index) => {
      const [x, y, size] = [270 + of('x', index) * 1440, 110 + of('y', index) * 320, 7 + of('s', index) * 5];
      return group(
        [x, y, size],
        disc(0, 0, 2, { fill: goldLight, alpha: 0.14 }),
        path('M-1,0.5C-1,-1.3 1,-1.3 1,0.5L0.75,1.4H-0.75Z', { fill: mix(ORANGE, goldLight, 0.4) }),
      );
    }),
    rect(0, QUAY, width, 40, 0, { fill: mix(night, theme.color.inkSoft, 0.45) }),
    path(`M0,${QUAY}H${width}M0,${RIVER}H${width}`, { line: ink, width: 3 }),
    rect(0, RIVER, width, height - RIVER, 0, { fill: mix(night, theme.quality[2]!, 0.24) }),
    ...Array.from({ length: 70 }, (_, index) =>
      path(
        `M0,0q${10 + of('l', index) * 20},-5 ${20 + of('l', index) * 40},0t${20 + of('l', index) * 40},0`,
        { line: index % 4 ? mix(night, mist, 0.4) : gold, width: 3, alpha: 0.45 },
        [of('rx', index) * width, RIVER + 16 + of('ry', index) * 310],
      ),
    ),
    ...[
      [380, 912, 0.34],
      [560, 884, 0.26],
      [1240, 900, 0.3],
      [1420, 928, 0.38],
      [1640, 890, 0.28],
    ].map(([x, y, size]) => group([x! - 54, y! - 60, size!], ...back(true), group([0, 80], ...front(true)))),
    path('M132,540H148V980H132Z', { fill: lacquerLight, line: ink, width: 2.6 }),
    path('M32,546H248V562H32Z', { fill: lacquerLight, line: ink, width: 2.6 }),
    ...[32, 140, 248].map((x) => disc(x, 554, 12, { fill: gold, line: ink, width: 2.4 })),
  ]);
  banner(pen, 92, seal, '全服');
  banner(pen, 562, jade, '个人');
  // The bar of the title.
  paint(pen, [rect(0, 0, width, 84, 0, { fill: lacquerLight }), path(`M0,84H${width}`, { line: gold, width: 2 })]);
}

const pictures: Pictures = {
  lantern: unlitAndLit(356, 232, lantern),
  lotusBack: unlitAndLit(WIDE, 180, back),
  lotusFront: unlitAndLit(WIDE, 130, front),
  price: unlitAndLit(180, 58, price),
  ring: {
    size: [148, 148],
    draw: (pen) => paint(pen, [rect(1, 1, 146, 146, 17, { fill: ink }), rect(3, 3, 142, 142, 15, { fill: goldLight })]),
  },
};

export const recipes: Recipe[] = [
  painted('lamps of the carnival', 'image/carnival/*.png', pictures),
  painted('street of the carnival', 'image/carnival/*.jpg', { scene: { ...PAGE, draw: scene } }),
];
