/** The window of the first seven days: beacons on the frontier wall. One more is lit on each day. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { cel } from '../interface/cel';
import { frame } from '../interface/frames';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';

const { gold, goldLight, ink, lacquer, lacquerLight, mist, night, paper, seal } = theme.color;
const ORANGE = theme.quality[4]!;

// ---------------------------------------------------------------- the wall at night

const SCENE = { width: 2400, height: 1710 };
/** Place of the usual screen within the scene. Larger screens show more of it. */
const SCREEN = { left: 240, top: 315, width: 1920 };
const WALL = 428;

const far = mix(night, lacquerLight, 0.3);

type Peak = readonly [x: number, y: number];

/** A range of steep peaks. */
const range = (peaks: readonly Peak[], reach: number, fill: string): Shape =>
  path(
    `M-300,350${peaks
      .map(
        ([x, y]) =>
          `Q${x - reach * 0.3},${y + (350 - y) * 0.5} ${x - 6},${y}Q${x},${y - 5} ${x + 8},${y + 3}Q${x + reach * 0.34},${y + (350 - y) * 0.6} ${x + reach},350`,
      )
      .join('')}L2300,350V640H-300Z`,
    { fill },
  );

/** Joints between the stones of a wall. */
function stones(left: number, right: number, top: number, bottom: number, height: number, width: number): string {
  let joints = '';
  for (let y = top, row = 0; y < bottom; y += height, row++) {
    joints += `M${left},${y}H${right}`;
    for (let x = left + (row % 2 ? width / 2 : width); x < right; x += width)
      joints += `M${x},${y}V${Math.min(bottom, y + height)}`;
  }
  return joints;
}

const HEATS = [
  [seal, 1],
  [ORANGE, 0.76],
  [goldLight, 0.5],
  [paper, 0.24],
] as const;
const TONGUE =
  'M-38,0C-62,-34 -34,-52 -36,-84C-18,-76 -14,-62 -12,-54C-8,-84 4,-104 -2,-132C26,-110 30,-78 28,-60C34,-64 36,-74 36,-82C52,-52 56,-26 40,0Z';
const flame = (x: number, y: number, size: number): Shape =>
  group(
    [x, y, size],
    path(TONGUE, { line: ink, width: 5 }),
    ...HEATS.map(([fill, heat]) => path(TONGUE, { fill }, [0, 0, heat])),
  );

const FAR_BEACONS = [262, 240, 256, 232, 250, 238].map((y, index): Peak => [308 + index * 260.7, y]);

function drawScene(pen: Pen): void {
  const sky = pen.createLinearGradient(0, 0, 0, SCREEN.top + WALL);
  sky.addColorStop(0, mix(night, ink, 0.5));
  sky.addColorStop(0.7, mix(night, mist, 0.16));
  sky.addColorStop(1, mix(ORANGE, lacquerLight, 0.45));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, SCENE.width, SCENE.height);
  pen.translate(SCREEN.left, SCREEN.top);
  const [left, right, bottom] = [-SCREEN.left, SCREEN.width + SCREEN.left, SCENE.height - SCREEN.top];
  paint(pen, [
    range(
      [
        [-120, 190],
        [90, 176],
        [430, 206],
        [690, 164],
        [1010, 196],
        [1300, 150],
        [1590, 188],
        [1850, 158],
        [2080, 190],
      ],
      210,
      mix(far, mist, 0.2),
    ),
    range(
      [
        [-60, 220],
        [250, 214],
        [560, 190],
        [880, 222],
        [1170, 186],
        [1450, 208],
        [1740, 196],
        [2010, 214],
      ],
      180,
      mix(far, mist, 0.11),
    ),
    path(
      `M${left},340${FAR_BEACONS.map(([x, y]) => `Q${x - 34},${y + 64} ${x - 12},${y}H${x + 12}Q${x + 40},${y + 70} ${x + 130},340`).join('')}L${right},330V600H${left}Z`,
      { fill: mix(far, ink, 0.12) },
    ),
    ...FAR_BEACONS.flatMap(([x, y]) => [
      disc(x, y - 18, 40, { fill: ORANGE, alpha: 0.16 }),
      disc(x, y - 18, 24, { fill: goldLight, alpha: 0.2 }),
      flame(x, y - 14, 0.17),
      path('M-11,8L-8,-16H8L11,8Z', { fill: mix(night, ink, 0.7) }, [x, y]),
    ]),
    path(`M${left},${WALL}${'v-20h34v20h26'.repeat(41)}V${bottom}H${left}Z`, { fill: mix(lacquer, night, 0.28) }),
    path(stones(left, right, WALL + 20, bottom, 60, 160), { line: ink, width: 3, alpha: 0.4 }),
    path(`M${left},${WALL + 12}H${right}`, { line: mix(lacquerLight, gold, 0.3), width: 3 }),
  ]);
}

// ---------------------------------------------------------------- beacons

const BEACON = { width: 268, height: 320 };
/** Middle of a beacon's foot in its picture. */
const FOOT = { x: 134, y: 292 };

interface Mood {
  stone: string;
  tile: string;
  metal: string;
  edge: string;
  plate: string;
}
const stone = mix(lacquerLight, theme.color.paperLine, 0.2);
const coldTile = mix(night, mist, 0.06);
const moods: Readonly<Record<'lit' | 'chosen' | 'cold' | 'coldPressed', Mood>> = {
  lit: { stone, tile: mix(night, ink, 0.3), metal: gold, edge: gold, plate: lacquer },
  chosen: {
    stone: mix(lacquerLight, theme.color.paperLine, 0.5),
    tile: mix(night, ink, 0.3),
    metal: gold,
    edge: goldLight,
    plate: seal,
  },
  cold: {
    stone: mix(night, mist, 0.14),
    tile: coldTile,
    metal: coldTile,
    edge: mix(night, mist, 0.4),
    plate: mix(night, ink, 0.4),
  },
  coldPressed: {
    stone: mix(night, mist, 0.26),
    tile: coldTile,
    metal: coldTile,
    edge: mist,
    plate: mix(night, ink, 0.4),
  },
};

const beacon = ({ stone, tile, metal, edge, plate }: Mood): Shape[] => [
  cel(stone, 'M-112,0L-104,-186H104L112,0Z', [-8, 0]),
  path(stones(-104, 104, -168, -2, 28, 56), { line: ink, width: 2, alpha: 0.2 }),
  cel(stone, 'M-66,-226V-246H-46V-236H-22V-246H22V-236H46V-246H66V-226L62,-206H-62Z', [-5, -3]),
  cel(
    tile,
    'M-130,-190C-108,-188 -90,-204 -78,-224H78C90,-204 108,-188 130,-190C122,-176 112,-172 96,-172H-96C-112,-172 -122,-176 -130,-190Z',
    [-4, -5],
  ),
  path(
    [-70, -47, -24, 0, 24, 47, 70].map((x) => `M${x * 0.95},-221C${x},-204 ${x * 1.16},-190 ${x * 1.28},-176`).join(''),
    { line: ink, width: 2.4, alpha: 0.55 },
  ),
  path('M-76,-223H76', { line: edge, width: 2.4 }),
  cel(metal, 'M-40,-276H40C40,-256 26,-246 0,-246C-26,-246 -40,-256 -40,-276Z', [-4, -3]),
  cel(metal, 'M-46,-284H46V-274H-46Z', [0, -3]),
  rect(-108, -26, 216, 44, 6, { fill: ink }),
  rect(-105, -23, 210, 38, 4, { fill: plate, line: edge, width: 2 }),
];

const FLAG = { width: 64, height: 150 };
const flag = (cloth: string, edge: string): Shape[] => [
  cel(cloth, 'M4,4H60V134L32,146L4,134Z', [-4, 0], 2.6),
  path('M10,10V130L32,139L54,130V10', { line: edge, width: 1.8 }),
];

// ---------------------------------------------------------------- entries and the pack

const ENTRY = { width: 312, height: 104 };
const entry = (width: number, ground: string, edge: string): Shape[] => [
  path(`M8,2H${width - 34}L${width - 4},52L${width - 34},102H8Q2,102 2,96V8Q2,2 8,2Z`, {
    fill: ground,
    line: ink,
    width: 4,
  }),
  path(`M10,10H${width - 38}L${width - 14},52L${width - 38},94H10Z`, { line: edge, width: 2 }),
];

const PACK = { width: 1524, height: 504 };
const COIN = { x: 228, y: 252 };
const wine = mix(seal, lacquer, 0.5);

/** Draws one half of a broken coin. */
function halfCoin(pen: Pen, side: -1 | 1, sign: string): void {
  const crack = 'L-10,-90L12,-20L-8,50L10,200';
  pen.save();
  pen.translate(COIN.x + side * 14, COIN.y + side * 6);
  pen.rotate((side * 5 * Math.PI) / 180);
  pen.scale(1.12, 1.12);
  paint(pen, [
    inside(
      `M${side * 200},-200H8${crack}H${side * 200}Z`,
      disc(0, 0, 150, { fill: gold, line: ink, width: 5 }),
      disc(0, 0, 134, { line: goldLight, width: 5 }),
      disc(0, 0, 124, { line: ink, width: 3, alpha: 0.6 }),
      rect(-32, -32, 64, 64, 0, { fill: wine, line: ink, width: 5 }),
    ),
    path('M8,-148L-10,-90L12,-20L-8,50L8,148', { line: ink, width: 5 }),
  ]);
  write(pen, sign, side * 80, 0, 86, lacquer);
  pen.restore();
}

function drawPack(pen: Pen): void {
  const rays = Array.from({ length: 22 }, (_, ray) => {
    const [from, to] = [ray, ray + 0.5].map((turn) => (turn / 22) * Math.PI * 2) as [number, number];
    const end = (angle: number) => `${COIN.x + Math.cos(angle) * 1500},${COIN.y + Math.sin(angle) * 1500}`;
    return `M${COIN.x},${COIN.y}L${end(from)}L${end(to)}Z`;
  });
  paint(pen, [
    rect(0, 0, PACK.width, PACK.height, 0, { fill: wine }),
    path(rays.join(''), { fill: mix(seal, lacquer, 0.28) }),
    path('M448,300H1072V350H448Z', { fill: lacquerLight, line: ink, width: 4 }),
    path('M450,305H1070', { line: gold, width: 3 }),
    ...[36, 258].map((y) => rect(1102, y, 374, 210, 8, { fill: lacquer, line: gold, width: 2 })),
  ]);
  halfCoin(pen, -1, '半');
  halfCoin(pen, 1, '价');
  paint(pen, frame([PACK.width, PACK.height], lacquer, 1));
}

// ---------------------------------------------------------------- files

interface Picture {
  width: number;
  height: number;
  draw(pen: Pen): void;
}

/** A picture that holds several states, one below the other. */
const states = (
  { width, height }: { width: number; height: number },
  shapes: readonly (readonly Shape[])[],
  [x, y]: readonly [number, number] = [0, 0],
): Picture => ({
  width,
  height: height * shapes.length,
  draw: (pen) =>
    paint(
      pen,
      shapes.map((one, state) => group([x, y + state * height], ...one)),
    ),
});

const foot = [FOOT.x, FOOT.y] as const;
const pictures: Readonly<Record<string, Picture>> = {
  beacon: states(BEACON, [beacon(moods.lit), beacon(moods.chosen)], foot),
  beaconCold: states(BEACON, [beacon(moods.cold), beacon(moods.coldPressed)], foot),
  flag: states(FLAG, [flag(lacquerLight, goldLight), flag(coldTile, mix(night, mist, 0.4)), flag(seal, goldLight)]),
  flame: { width: 110, height: 140, draw: (pen) => paint(pen, [flame(54, 137, 1)]) },
  glow: {
    width: 240,
    height: 240,
    draw(pen) {
      const light = pen.createRadialGradient(120, 120, 0, 120, 120, 120);
      for (const [at, color] of [
        [0, `${goldLight}bf`],
        [0.35, `${ORANGE}59`],
        [1, `${ORANGE}00`],
      ] as const)
        light.addColorStop(at, color);
      pen.fillStyle = light;
      pen.fillRect(0, 0, 240, 240);
    },
  },
  clock: {
    width: 120,
    height: 60,
    draw: (pen) => paint(pen, [rect(1, 1, 118, 58, 29, { fill: ink, line: gold, width: 2 })]),
  },
  caption: {
    width: 404,
    height: 64,
    draw: (pen) => paint(pen, [path('M2,2H402L378,32L402,62H2Z', { fill: seal, line: ink, width: 3 })]),
  },
  entry: states(ENTRY, [entry(280, lacquerLight, gold), entry(312, seal, goldLight)]),
};
const grounds: Readonly<Record<string, Picture>> = {
  scene: { ...SCENE, draw: drawScene },
  pack: { ...PACK, draw: drawPack },
};

export const recipes: Recipe[] = [
  painted('parts of the seven days', 'image/openingDays/*.png', pictures),
  painted('grounds of the seven days', 'image/openingDays/*.jpg', grounds),
];
