/** Trees. Each stands on x, y and differs by its seed. */
import { chanceAt, chances } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { band, fill, oval, type Pen, type Point, placed, polygon } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { footShadow } from '../paint/things';
import { scaled, scallop } from './scallop';

const { ink, night, jade, paper, paperDeep, goldLight, seal, inkSoft, lacquer, lacquerLight, outline, cinnabar } =
  color;
const { grass, grassDark } = color;

/** Places from 0 to 1 at equal distances. */
const spread = (count: number) => Array.from({ length: count }, (_, index) => (index + 0.5) / count);

/** Curtains of a willow from back to front: number of strands, reach to the sides, heights of their ends, width. */
const CURTAINS = [
  { strands: 13, reach: 72, top: -134, ends: [-30, -6], width: 17 },
  { strands: 10, reach: 58, top: -136, ends: [-66, -34], width: 16 },
  { strands: 7, reach: 40, top: -138, ends: [-100, -66], width: 14 },
] as const;
const STRAND = (share: number) =>
  share < 0.72 ? 0.55 + (0.45 * share) / 0.72 : Math.sqrt(Math.max(0, (1 - share) / 0.28));

export function willow(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  const next = chances(seed * 97 + 5);
  footShadow(pen, x, y, 66 * size);
  const lean = (next() - 0.5) * 26;
  const bark = mix(inkSoft, lacquerLight, 0.35);
  const tones = [mix(mix(grassDark, jade, 0.68), night, 0.2), mix(grassDark, jade, 0.42), mix(grass, goldLight, 0.22)];
  placed(pen, x, y, size, () => {
    new Sketch()
      .part(
        [
          [-12, 2, 1],
          [-7, -18],
          [-7 + lean * 0.25, -48],
          [-22 + lean * 0.6, -86, 1],
          [-8 + lean * 0.7, -80],
          [lean, -112, 1],
          [9 + lean, -82],
          [26 + lean, -92, 1],
          [10 + lean * 0.4, -48],
          [8, -18],
          [14, 2, 1],
          [4, -2],
          [-3, 3],
        ],
        bark,
      )
      .tone(
        [
          [3 + lean, -112, 1],
          [40, -110, 1],
          [40, 10, 1],
          [5, 10, 1],
          [3 + lean * 0.3, -50],
        ],
        mix(bark, ink, 0.3),
      )
      .draw(pen, { inner: 1.2 });
    const crown = new Sketch(lean).part('-44,-112 -26,-132 0,-138 28,-131 46,-110 30,-92 0,-88 -30,-92', tones[0]!);
    for (const [layer, { strands, reach, top, ends, width }] of CURTAINS.entries()) {
      // The outer strands hang behind the middle ones.
      const order = spread(strands).sort((a, b) => Math.abs(b - 0.5) - Math.abs(a - 0.5));
      for (const [index, share] of order.entries()) {
        const side = share * 2 - 1 + (next() - 0.5) * 0.12;
        const end = ends[0] + (ends[1] - ends[0]) * next() - 10 * (1 - Math.abs(side));
        const sway = 4 + 6 * next();
        const out = side * reach;
        const line: Point[] = [
          [out * 0.34, top + 3 + side * side * 3],
          [out * 0.66, top + 2 + side * side * 6],
          [out * 0.97, top + 20 + side * side * 16],
          [out * 1.06, (top + end) / 2 + 14],
          [out * 1.03 + sway * 0.8, end],
        ];
        const tone = tones[layer]!;
        crown.part(band(line, width, STRAND), index % 3 === 1 ? mix(tone, paper, 0.07) : tone);
        crown.crease(line, veil(ink, 0.17), 1);
      }
    }
    crown.draw(pen, { outer: 1.9, color: mix(outline, jade, 0.15), inner: 0.8 });
  });
}

/** Flat clouds of needles on a pine: their middle and half their size. */
const PADS: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [-36, -74, 38, 24],
  [38, -94, 36, 24],
  [-16, -112, 40, 26],
  [12, -136, 34, 26],
];

export function pine(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  const next = chances(seed * 131 + 9);
  footShadow(pen, x, y, 56 * size);
  const bark = mix(lacquerLight, inkSoft, 0.4);
  placed(pen, x, y, seed & 1 ? size : -size, () => {
    const trunk = new Sketch()
      .part('-10,2* -6,-22 -14,-52 -3,-86 6,-124 3,-150* 14,-124 8,-84 -1,-52 7,-24 13,2* 2,-2', bark)
      .tone('0,-160* 30,-160* 30,10* 4,10* 2,-26 -6,-52 3,-86 10,-124', mix(bark, ink, 0.32));
    for (const [left, down] of [
      [-7, -14],
      [-10, -40],
      [-9, -66],
      [-2, -98],
    ] as const)
      trunk.crease(
        [
          [left, down],
          [left + 5, down - 3],
          [left + 10, down],
        ],
        veil(ink, 0.5),
        1.3,
      );
    trunk.rod('-6,-66 -24,-76 -42,-78', bark, 6).rod('4,-92 22,-98 40,-98', bark, 5.4).draw(pen, { inner: 1.1 });
    for (const pad of PADS) needles(pen, next, ...pad);
  });
}

function needles(pen: Pen, next: () => number, x: number, y: number, width: number, height: number): void {
  const base = mix(jade, night, 0.26);
  const middle = mix(jade, paperDeep, 0.12);
  const bumps = 7;
  const edge: Point[] = [[x - width, y + 3]];
  for (let bump = 0; bump < bumps; bump++) {
    const angle = Math.PI * (1 - (bump + 0.5) / bumps);
    edge.push([x + Math.cos(angle) * width * 1.03, y - Math.sin(angle) * height * (1 + 0.12 * (next() - 0.5))]);
    const notch = Math.PI * (1 - (bump + 1) / bumps);
    if (bump < bumps - 1) edge.push([x + Math.cos(notch) * width * 0.95, y - Math.sin(notch) * height * 0.86, 1]);
  }
  edge.push([x + width, y + 3], [x + width * 0.5, y + 8], [x, y + 5], [x - width * 0.5, y + 8]);
  const smaller = (size: number, dx: number, dy: number): Point[] =>
    edge.map(([px, py, corner]) => [x + dx + (px - x) * size, y + dy + (py - y) * size, corner]);
  const pad = new Sketch()
    .part(edge, base)
    .tone(smaller(0.86, -2, -5), middle)
    .tone(smaller(0.5, -width * 0.2, -height * 0.42), mix(middle, goldLight, 0.28));
  for (const share of spread(9)) {
    const angle = Math.PI * (0.08 + 0.84 * share);
    const from = 0.34 + 0.3 * next();
    const at = (reach: number) => [x + Math.cos(angle) * width * reach, y - Math.sin(angle) * height * reach] as const;
    pad.crease(polygon([at(from), at(from + 0.21)], true), veil(ink, 0.28));
  }
  pad.draw(pen, { color: mix(outline, night, 0.2) });
}

const BLOSSOMS = [
  [-34, -78, 24],
  [28, -84, 26],
  [-4, -92, 30],
  [-20, -106, 22],
  [14, -112, 24],
] as const;

/** A fruit tree in bloom; `petal` is the colour of its flowers. */
export function blossomTree(pen: Pen, x: number, y: number, size = 1, seed = 1, petal = cinnabar): void {
  const next = chances(seed * 71 + 3);
  footShadow(pen, x, y, 50 * size);
  const tones = [mix(petal, lacquerLight, 0.25), mix(petal, paper, 0.42), mix(petal, paper, 0.68)];
  placed(pen, x, y, size, () => {
    const trunk: Point[] = [
      [-8, 2, 1],
      [-5, -24],
      [-12, -50],
      [-30, -72, 1],
      [-8, -60],
      [-2, -84, 1],
      [3, -60],
      [24, -80, 1],
      [8, -50],
      [5, -22],
      [10, 2, 1],
      [1, -2],
    ];
    new Sketch().part(trunk, mix(lacquer, inkSoft, 0.45)).draw(pen, { inner: 1.1 });
    const crown = new Sketch();
    const cluster = scallop(9, () => 0.5);
    for (const [layer, [dx, dy, share]] of [
      [0, 0, 1],
      [-3, -4, 0.84],
      [-7, -8, 0.5],
    ].entries())
      for (const [cx, cy, width] of BLOSSOMS)
        crown.part(scaled(cluster, cx + dx!, cy + dy!, width * share!, width * share! * 0.82), tones[layer]!, {
          edge: 0,
        });
    crown.draw(pen, { outer: 1.9 });
    for (let dot = 0; dot < 46; dot++) {
      const [cx, cy, width] = BLOSSOMS[dot % BLOSSOMS.length]!;
      const [angle, reach] = [next() * Math.PI * 2, next() ** 0.6 * width * 0.86];
      const look = next() < 0.6 ? mix(tones[2]!, paper, 0.5) : mix(petal, seal, 0.6);
      fill(pen, oval(cx + Math.cos(angle) * reach, cy + Math.sin(angle) * reach * 0.8, 2, 1.8), look);
    }
    for (let fallen = 0; fallen < 9; fallen++)
      fill(pen, oval((next() - 0.4) * 90, (next() - 0.5) * 14, 2.4, 1.6, next() * 3), tones[2]!);
  });
}

/** Round heads of leaves, the widest first. */
const HEADS = [
  [0, -34, 24],
  [-19, -30, 17],
  [19, -29, 17],
  [-10, -50, 17],
  [11, -51, 18],
  [0, -60, 14],
] as const;

export function leafTree(pen: Pen, x: number, y: number, size = 1, seed = 1, leaf = mix(jade, ink, 0.1)): void {
  const next = chances(seed * 43 + 11);
  footShadow(pen, x, y, 26 * size, 8 * size);
  const heads = HEADS.map(
    ([dx, dy, r]) => [dx + next() * 4 - 2, dy + next() * 4 - 2, r * (0.94 + next() * 0.12)] as const,
  );
  const tree = new Sketch(x, y, size).part('-5,2* -3,-18* 3,-18* 5,2*', lacquerLight);
  for (const [dx, dy, r] of heads) tree.part(oval(dx, dy, r), mix(leaf, night, 0.38), { edge: 0 });
  for (const [dx, dy, r] of heads) tree.part(oval(dx - 2.5, dy - 4, r * 0.84), leaf, { edge: 0, outlined: false });
  for (const [dx, dy, r] of heads.slice(1))
    tree.part(oval(dx - 5, dy - 7, r * 0.42), mix(leaf, goldLight, 0.3), { edge: 0, outlined: false });
  tree.draw(pen, { outer: 2.4 });
}

/** Branches of a fir, the lowest first: height of their lower edge, half their width, and their own height. */
const TIERS = [
  [-12, 30, 34],
  [-34, 24, 31],
  [-55, 17, 32],
] as const;

export function fir(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  footShadow(pen, x, y, 26 * size, 8 * size);
  const needle = mix(mix(jade, ink, 0.1), night, 0.16 + 0.2 * chanceAt(seed, 1, 3));
  const tree = new Sketch(x, y, size).part('-4,2* -3,-18* 3,-18* 4,2*', lacquerLight);
  for (const [foot, half, rise] of TIERS) {
    const side = (sign: 1 | -1): Point[] => [
      [sign * half * 0.55, foot - rise * 0.36],
      [sign * half, foot, 1],
      [sign * half * 0.4, foot + 3],
    ];
    tree
      .part([[0, foot - rise, 1], ...side(-1), [0, foot - 1], ...side(1).reverse()], needle)
      .tone(
        [
          [1, foot - rise + 5, 1],
          [half * 0.5, foot - rise * 0.34],
          [half * 0.9, foot + 4, 1],
          [3, foot + 4],
        ],
        mix(needle, ink, 0.35),
      )
      .tone(
        [
          [-3, foot - rise + 10, 1],
          [-half * 0.5, foot - rise * 0.26],
          [-half * 0.7, foot - 4, 1],
          [-half * 0.3, foot - rise * 0.3],
        ],
        mix(needle, goldLight, 0.2),
      );
  }
  tree.draw(pen, { outer: 1.5 });
}

export function bamboo(pen: Pen, x: number, y: number, size = 1, seed = 1, canes = 4): void {
  footShadow(pen, x, y, 22 * size, 7 * size);
  const stem = mix(jade, goldLight, 0.42);
  const leaf = mix(jade, paperDeep, 0.12);
  const grove = new Sketch(x, y, size);
  const places = spread(canes).map((share, index) => ({
    foot: (share - 0.5) * 34,
    tip: (share - 0.5) * 58 + (chanceAt(index, seed, 1) - 0.5) * 10,
    height: 104 + 46 * chanceAt(index, seed, 2),
  }));
  for (const { foot, tip, height } of places)
    grove.rod(
      [
        [foot, 0],
        [foot + (tip - foot) * 0.2, -height * 0.5],
        [tip, -height],
      ],
      stem,
      5.4,
    );
  for (const [cane, { foot, tip, height }] of places.entries()) {
    for (let knot = 1; knot < 6; knot++) {
      const bend = (knot / 6) ** 2;
      grove.part(oval(foot + (tip - foot) * bend, (-height * knot) / 6, 3.4, 1.1), mix(stem, ink, 0.4), {
        edge: 0,
        outlined: false,
      });
    }
    for (let blade = 0; blade < 9; blade++) {
      const share = 0.42 + 0.6 * chanceAt(blade, cane, seed + 3);
      const side = blade & 1 ? 1 : -1;
      grove.at(
        foot + (tip - foot) * share * share,
        -height * share,
        side * (52 + 40 * chanceAt(blade, cane, seed + 4)),
        () => grove.part('0,0* 4,-10 0,-25* -4,-10', blade % 3 ? leaf : mix(leaf, goldLight, 0.3), { edge: 0.7 }),
      );
    }
  }
  grove.draw(pen, { outer: 1.4, color: mix(outline, jade, 0.2) });
}

export function bareTree(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  footShadow(pen, x, y, 40 * size);
  const bark = mix(inkSoft, lacquerLight, 0.3);
  const tree = new Sketch(x, y, seed & 1 ? size : -size, size).part(
    '-11,2* -6,-26 -10,-56 -4,-84 5,-84 6,-54 8,-24 14,2* 2,-2',
    bark,
  );
  for (const [points, width] of [
    [
      [
        [-7, -52],
        [-26, -72],
        [-50, -82],
      ],
      6,
    ],
    [
      [
        [-30, -74],
        [-38, -94],
        [-36, -108],
      ],
      3.6,
    ],
    [
      [
        [-1, -80],
        [-8, -108],
        [-18, -132],
      ],
      6,
    ],
    [
      [
        [2, -80],
        [18, -106],
        [26, -138],
      ],
      5.4,
    ],
    [
      [
        [4, -58],
        [28, -72],
        [52, -100],
      ],
      5.4,
    ],
    [
      [
        [32, -76],
        [46, -74],
        [60, -80],
      ],
      3.2,
    ],
    [
      [
        [19, -108],
        [34, -118],
        [42, -132],
      ],
      3.2,
    ],
  ] as const)
    tree.rod(points, bark, width);
  tree.draw(pen, { inner: 1.1 });
}
