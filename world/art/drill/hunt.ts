/** The hunting ground in autumn: hills, a stubble field between two great maples, and deer that run across it. */
import type { Canvas, Path2D } from '@napi-rs/canvas';
import { CLIPS, DEER, HUNT_GROUND, NOTICE, ROPE, TRAIL } from '../../../src/plans/drill/hunt';
import { drawing, type Pen } from '../canvas';
import { chance } from '../chance';
import { toJpeg } from '../encode';
import { inset, paint as paintShapes, path, rect } from '../interface/shapes';
import type { Pictures } from '../painted';
import { limb } from '../people/battlers/joints';
import {
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  orange,
  paper,
  paperLine,
  seal,
  veil,
} from '../places/paint/colors';
import { curve, fill, line, oval, placed, stroke } from '../places/paint/paths';
import { cloud } from '../places/things/sky';
import type { Recipe } from '../Recipe';

const straw = mix(mix(goldLight, gold, 0.3), paper, 0.2);
const rust = mix(orange, seal, 0.45);
const amber = mix(orange, goldLight, 0.25);
const wine = mix(seal, lacquer, 0.3);
const green = mix(jade, gold, 0.45);

// ---------------------------------------------------------------- deer

const HORNS =
  'M56,-120C44,-132 38,-148 44,-168M45,-140C56,-146 62,-156 61,-170M41,-152C34,-158 30,-166 30,-174M62,-119C62,-132 66,-142 76,-152M65,-136C74,-138 80,-142 84,-148';
const SPOTS = [
  [-26, -74],
  [-10, -72],
  [6, -74],
  [-34, -64],
  [-16, -63],
  [0, -64],
  [18, -70],
] as const;

/** Parts of a body, the far ones first, within one outline. */
function paintParts(pen: Pen, parts: readonly (readonly [shape: Path2D, color: string])[]): void {
  for (const [part] of parts) {
    fill(pen, part, ink);
    stroke(pen, part, ink, 5);
  }
  for (const [part, color] of parts) {
    fill(pen, part, color);
    stroke(pen, part, mix(color, ink, 0.6), 1.2);
  }
}

/** Draws a deer that runs to the right. */
function paintDeer(pen: Pen, coat: string, isBuck: boolean): void {
  const [dark, light] = [mix(coat, ink, 0.28), mix(coat, paper, 0.75)];
  const parts = [
    [
      limb([
        [34, -54, 9],
        [58, -32, 5],
        [82, -34, 3.4],
        [92, -26, 2.6],
      ]),
      dark,
    ],
    [
      limb([
        [-40, -60, 13],
        [-60, -40, 6.4],
        [-88, -44, 3.8],
        [-104, -32, 2.8],
      ]),
      dark,
    ],
    [
      curve([
        [50, -64],
        [38, -84],
        [4, -80],
        [-36, -84],
        [-54, -66],
        [-40, -46],
        [-4, -48],
        [30, -42],
      ]),
      coat,
    ],
    [
      limb([
        [36, -66, 17],
        [50, -92, 11],
        [58, -108, 8.5],
      ]),
      coat,
    ],
    [
      limb([
        [40, -52, 10],
        [70, -50, 5.4],
        [96, -62, 3.4],
        [108, -58, 2.6],
      ]),
      coat,
    ],
    [
      limb([
        [-40, -62, 16],
        [-66, -52, 7],
        [-92, -62, 4],
        [-112, -54, 2.8],
      ]),
      coat,
    ],
    [
      curve([
        [-48, -76],
        [-66, -90],
        [-58, -70],
      ]),
      light,
    ],
    [
      curve([
        [54, -114],
        [38, -124],
        [46, -108],
      ]),
      dark,
    ],
    [
      limb([
        [60, -112, 9.4],
        [76, -106, 6],
        [86, -102, 4],
      ]),
      coat,
    ],
  ] as const;
  if (isBuck) line(pen, HORNS, ink, 8.5);
  paintParts(pen, parts);
  fill(
    pen,
    curve([
      [30, -46],
      [-4, -51],
      [-34, -50],
      [-4, -57],
    ]),
    light,
  );
  for (const [x, y] of SPOTS) fill(pen, oval(x, y, 2.6), light);
  fill(pen, oval(66, -112, 2.4), ink);
  fill(pen, oval(88, -102, 2.6), ink);
  if (isBuck) line(pen, HORNS, mix(paperLine, inkSoft, 0.25), 4.4);
}

const brown = mix(orange, lacquerLight, 0.35);
const deer = (coat: string, isBuck: boolean): Pictures[string] => ({
  size: [DEER.width, DEER.height],
  draw(pen) {
    pen.translate(DEER.width / 2, DEER.height - DEER.ground);
    paintDeer(pen, coat, isBuck);
  },
});

// ---------------------------------------------------------------- fox

const [red, sock] = [mix(orange, seal, 0.25), mix(lacquer, ink, 0.3)];
const FOX = [
  [
    limb([
      [24, -36, 8],
      [48, -20, 4.6],
      [74, -22, 3],
    ]),
    sock,
  ],
  [
    limb([
      [-30, -38, 10],
      [-50, -20, 5],
      [-76, -20, 3],
    ]),
    sock,
  ],
  [
    limb([
      [-34, -46, 7],
      [-62, -58, 14],
      [-94, -56, 14],
      [-118, -42, 4],
    ]),
    red,
  ],
  [
    limb([
      [-98, -56, 12],
      [-118, -42, 4],
    ]),
    paper,
  ],
  [
    curve([
      [42, -48],
      [30, -62],
      [-2, -57],
      [-34, -62],
      [-46, -46],
      [-32, -32],
      [-2, -36],
      [28, -29],
    ]),
    red,
  ],
  [
    curve([
      [40, -76],
      [36, -98],
      [54, -80],
    ]),
    sock,
  ],
  [
    limb([
      [30, -50, 12],
      [48, -62, 11],
    ]),
    red,
  ],
  [
    curve([
      [40, -74],
      [58, -78],
      [74, -66],
      [94, -57],
      [74, -50],
      [54, -48],
      [40, -58],
    ]),
    red,
  ],
  [
    curve([
      [50, -78],
      [54, -101],
      [66, -76],
    ]),
    red,
  ],
  [
    limb([
      [28, -34, 9],
      [58, -32, 5],
      [86, -42, 3.2],
    ]),
    sock,
  ],
  [
    limb([
      [-32, -40, 12],
      [-60, -34, 5.6],
      [-88, -44, 3.2],
    ]),
    sock,
  ],
] as const;

/** A fox that runs to the right, as large as a deer in its picture. */
function paintFox(pen: Pen): void {
  pen.translate(DEER.width / 2, DEER.height - DEER.ground);
  paintParts(pen, FOX);
  fill(
    pen,
    curve([
      [91, -56],
      [74, -51],
      [56, -49],
      [50, -56],
      [70, -59],
    ]),
    paper,
  );
  fill(pen, oval(64, -66, 2.8), ink);
  fill(pen, oval(93, -57, 3.2), ink);
}

// ---------------------------------------------------------------- trees

const CROWN = [
  [-24, -62, 24],
  [24, -64, 24],
  [0, -54, 22],
  [-10, -88, 24],
  [16, -92, 20],
] as const;

/** Draws a tree with a round crown, lit from the upper left. */
function tree(pen: Pen, x: number, y: number, size: number, color: string): void {
  placed(pen, x, y, size, () => {
    fill(pen, oval(8, 0, 36, 7), veil(ink, 0.25));
    const trunk = 'M-6,2Q-4,-30 -14,-56L0,-40 14,-58Q4,-28 7,2Z';
    fill(pen, trunk, lacquerLight);
    stroke(pen, trunk, ink, 3);
    const round = (grown: number, left: number, up: number, tone: string) => {
      for (const [at, top, radius] of CROWN) {
        fill(pen, oval(at - radius * left, top - radius * up, grown > 1 ? radius + 3 : radius * grown), tone);
      }
    };
    round(2, 0, 0, ink);
    round(1, 0, 0, mix(color, ink, 0.24));
    round(0.84, 0.1, 0.12, color);
    round(0.44, 0.26, 0.3, mix(color, goldLight, 0.34));
  });
}

const LEAF = 'M0,-11L3,-4 10,-6 6,1 9,7 2,6 0,12 -2,6 -9,7 -6,1 -10,-6 -3,-4Z';

function leaf(pen: Pen, x: number, y: number, turn: number, size: number, color: string, edge = 0): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(turn * Math.PI * 2);
  pen.scale(size, size);
  fill(pen, LEAF, color);
  if (edge) stroke(pen, LEAF, ink, edge);
  pen.restore();
}

type Round = readonly [x: number, y: number, radius: number];
const MAPLES: readonly (readonly Round[])[] = [
  [
    [1560, 40, 70],
    [1500, 18, 56],
    [1424, 6, 48],
    [1356, -10, 42],
    [1522, 96, 50],
    [1466, 66, 42],
    [1566, 140, 38],
  ],
  [
    [-4, 40, 60],
    [40, 0, 52],
    [120, -18, 42],
    [2, 110, 44],
    [-10, 170, 34],
  ],
];
/** Leaves of a crown from its rim inwards: how far out they lie, how many, and their colour. */
const TONES = [
  [0.82, 13, mix(rust, seal, 0.3)],
  [0.56, 9, rust],
  [0.34, 6, mix(orange, rust, 0.4)],
  [0.74, 7, amber],
] as const;

/** Draws one of the great maples at the sides. Single leaves stand out at the rim of its crown. */
function maple(pen: Pen, rounds: readonly Round[]): void {
  const strew = (
    [x, y, radius]: Round,
    seed: string,
    count: number,
    out: number,
    color: string,
    size: number,
    edge = 0,
  ) => {
    for (let one = 0; one < count; one++) {
      const angle = ((one + chance(seed, `angle${one}`) * 0.6) / count) * Math.PI * 2;
      const [left, top] = [x + Math.cos(angle) * radius * out, y + Math.sin(angle) * radius * out];
      leaf(pen, left, top, chance(seed, `turn${one}`), size + chance(seed, `size${one}`) * 0.5, color, edge);
    }
  };
  for (const [index, round] of rounds.entries()) strew(round, `rim ${index}`, 13, 1, rust, 1.4, 2.6);
  for (const [x, y, radius] of rounds) fill(pen, oval(x, y, radius), mix(rust, ink, 0.14));
  for (const [index, round] of rounds.entries()) {
    for (const [tone, [out, count, color]] of TONES.entries()) {
      strew(round, `leaves ${index} ${tone}`, count, out, color, 1.3);
    }
  }
}

const TRUNK = 'M-40,-10C-22,120 -30,300 -26,500S-50,800 -70,910H66C40,800 34,640 32,500S30,200 60,-10Z';
const BARK = 'M4,40C16,240 4,420 14,690M-12,180C-4,330 -14,470 -10,640';

function trunk(pen: Pen, x: number, side: 1 | -1): void {
  placed(pen, x, 0, side, () => {
    fill(pen, TRUNK, lacquerLight);
    stroke(pen, TRUNK, ink, 4);
    line(pen, BARK, lacquer, 5);
  });
}

// ---------------------------------------------------------------- the ground

const { width, height } = HUNT_GROUND;

function ridge(pen: Pen, seed: string, y: number, rise: number, peaks: number, color: string): void {
  const at = (peak: number) =>
    y - rise * (peak % 2 ? 0.5 + 0.5 * chance(seed, `${peak}`) : peak && 0.3 * chance(seed, `${peak}`));
  const step = (width + 40) / peaks;
  let outline = `M-20,${height}V${at(0)}`;
  for (let peak = 1; peak <= peaks; peak++) {
    const x = peak * step - 20;
    outline += `C${x - step / 2},${at(peak - 1)} ${x - step / 2},${at(peak)} ${x},${at(peak)}`;
  }
  fill(pen, `${outline}V${height}Z`, color);
  stroke(pen, `${outline}V${height}Z`, mix(color, ink, 0.5), 2);
}

function grass(pen: Pen): void {
  for (let tuft = 0; tuft < 150; tuft++) {
    const of = (question: string) => chance(`tuft ${tuft}`, question);
    const [x, y] = [of('x') * width, 246 + of('y') * 640];
    const high = 9 + y / 50;
    const blades = `M${x},${y}q-3,${-high * 0.7} -7,${-high}M${x},${y}q1,${-high * 0.8} 1,${-high * 1.3}M${x},${y}q4,${-high * 0.7} 8,${-high}`;
    line(pen, blades, mix(gold, rust, of('color') * 0.6), 2.6);
  }
}

function rope(pen: Pen): void {
  let way = `M-10,${ROPE.end}`;
  for (let notice = 0; notice < 4; notice++) {
    const left = NOTICE.left + notice * (NOTICE.width + NOTICE.gap);
    const [first, last] = CLIPS;
    way += `Q${left + 4},${ROPE.clip - 2} ${left + first},${ROPE.clip}`;
    way += `Q${left + (first + last) / 2},${ROPE.low} ${left + last},${ROPE.clip}`;
  }
  way += `Q${width - 30},${ROPE.clip - 2} ${width + 10},${ROPE.end}`;
  line(pen, way, ink, 10);
  line(pen, way, paperLine, 5);
}

function paintGround(pen: Pen): void {
  fill(pen, `M0,0H${width}V${height}H0Z`, mix(paper, goldLight, 0.35));
  fill(pen, oval(1010, 110, 104), veil(goldLight, 0.5));
  fill(pen, oval(1010, 110, 70), mix(seal, paper, 0.25));
  ridge(pen, 'far', 186, 110, 9, mix(mist, gold, 0.28));
  cloud(pen, 700, 70, 0.9);
  cloud(pen, 1180, 62, 1.1);
  ridge(pen, 'middle', 214, 80, 8, mix(rust, paperLine, 0.62));
  ridge(pen, 'near', 236, 40, 7, mix(straw, rust, 0.22));
  for (let index = 0; index < 22; index++) {
    const of = (question: string) => chance(`tree ${index}`, question);
    const color = [rust, amber, wine, green][index % 4]!;
    tree(pen, 40 + index * 70 + of('x') * 36, 206 + of('y') * 22, 0.34 + 0.14 * of('size'), color);
  }
  const field = `M-20,232Q400,214 800,230T${width + 20},226V${height}H-20Z`;
  fill(pen, field, straw);
  stroke(pen, field, mix(straw, ink, 0.5), 2);
  grass(pen);
}

function paintFrame(pen: Pen): void {
  trunk(pen, 12, 1);
  trunk(pen, width - 12, -1);
  for (const rounds of MAPLES) maple(pen, rounds);
  rope(pen);
  for (let index = 0; index < 34; index++) {
    const of = (question: string) => chance(`fallen ${index}`, question);
    const [x, y] = [of('x') * width, 330 + of('y') * 550];
    leaf(pen, x, y, of('turn'), 1, index % 2 ? rust : amber, 1.6);
  }
}

/** Paints the ground before the hunt is open. Trees stand where the notices will hang. */
function paintGrove(pen: Pen): void {
  paintGround(pen);
  tree(pen, 250, 560, 2.1, amber);
  tree(pen, 1330, 540, 1.9, wine);
  tree(pen, 400, 470, 1.2, rust);
  tree(pen, 1190, 450, 1.1, green);
  paintFrame(pen);
}

const scenes: Readonly<Record<string, () => Canvas>> = {
  hunt: () =>
    drawing(width, height, (pen) => {
      paintGround(pen);
      paintFrame(pen);
    }),
  hunt_shut: () => drawing(width, height, paintGrove),
  hunt_trail: () =>
    drawing(TRAIL.width, TRAIL.height, (pen) => {
      pen.translate(-TRAIL.left, -TRAIL.top);
      paintGround(pen);
      // Between the places of the chosen soldiers.
      tree(pen, 1462, 284, 1.5, wine);
      tree(pen, 396, 278, 1, amber);
    }),
};

export const huntRecipe: Recipe = {
  kind: 'hunting ground of the drill',
  matches: /^image\/drill\/(hunt(?:_\w+)?)\.jpg$/,
  source: import.meta.url,
  addresses: () => Object.keys(scenes).map((name) => `image/drill/${name}.jpg`),
  make: (address) => toJpeg(scenes[huntRecipe.matches.exec(address)![1]!]!(), 1, 88),
};

// ---------------------------------------------------------------- on the notices

const CAMP = [240, 112] as const;

/** The sign for soldiers who rest: a tent and a fire. */
function camp(pen: Pen): void {
  const edge = { line: ink, width: 3 };
  paintShapes(pen, [
    path('M6,104a112,8 0 1 0 224,0a112,8 0 1 0 -224,0Z', { fill: ink, alpha: 0.2 }),
    path('M24,102L86,14L164,102Z', { fill: mix(paper, paperLine, 0.5), ...edge }),
    path('M86,14L164,102H124Z', { fill: mix(paperLine, inkSoft, 0.3), ...edge }),
    path('M86,14L62,102H98Z', { fill: lacquer, ...edge }),
    path('M86,14V2', { line: ink, width: 5 }),
    path('M86,2L108,7 86,13Z', { fill: seal, ...edge }),
    path('M182,102L214,92M182,92L214,102', { line: ink, width: 9 }),
    path('M198,94C178,86 188,70 194,58C200,68 206,64 206,54C216,68 216,88 198,94Z', { fill: orange, ...edge }),
    path('M198,92C190,86 194,78 199,72C205,80 206,88 198,92Z', { fill: goldLight }),
  ]);
}

const LOCK = [96, 116] as const;
function padlock(pen: Pen): void {
  const shackle = 'M22,54V36Q22,8 48,8T74,36V54';
  pen.translate(0, 4);
  paintShapes(pen, [
    path(shackle, { line: ink, width: 20 }),
    path(shackle, { line: paperLine, width: 11 }),
    rect(6, 48, 84, 60, 9, { fill: gold, line: ink, width: 4 }),
    path('M12,54H84V66H12Z', { fill: goldLight }),
    path('M48,68a8,8 0 0 1 5,14L56,98H40L43,82A8,8 0 0 1 48,68Z', { fill: ink }),
  ]);
}

const PERIOD = [120, 90] as const;
/** Buttons for the day, the week and the month: free, under the pointer, chosen. */
function periods(pen: Pen): void {
  [lacquerLight, mix(lacquerLight, gold, 0.2), seal].forEach((face, state) => {
    const body = [PERIOD[0], PERIOD[1] - 6] as const;
    pen.save();
    pen.translate(0, PERIOD[1] * state);
    paintShapes(pen, [
      rect(0, 6, ...body, 10, { fill: ink }),
      inset(body, 0, 10, { fill: ink }),
      inset(body, 2, 8, { fill: face }),
      inset(body, 6, 5, { line: state === 2 ? goldLight : gold, width: 2 }),
    ]);
    pen.restore();
  });
}

export const huntPictures: Pictures = {
  period: { size: [PERIOD[0], PERIOD[1] * 3], draw: periods },
  doe: deer(brown, false),
  fawn: deer(mix(orange, lacquerLight, 0.2), false),
  buck: deer(brown, true),
  fox: { size: [DEER.width, DEER.height], draw: paintFox },
  resting: { size: CAMP, draw: camp },
  padlock: { size: LOCK, draw: padlock },
  clip: {
    size: [19, 45],
    draw: (pen) =>
      paintShapes(pen, [
        rect(1.5, 1.5, 16, 42, 4, { fill: gold, line: ink, width: 3 }),
        path('M2,17H17', { line: ink, width: 3 }),
      ]),
  },
  maple_leaf: { size: [28, 28], draw: (pen) => leaf(pen, 14, 14, 0, 1, rust, 1.6) },
};
