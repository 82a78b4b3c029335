/** The furnace with the eight trigrams. Each of its places glows when a piece lies in it. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { drawEmblem, type OutlineName } from '../emblems/emblem';
import { outlines } from '../emblems/outlines';
import { weapon } from '../icons/weapons';
import { CLOUD_SCROLL } from '../interface/frames';
import { nightHills } from '../interface/grounds';
import { disc, group, inset, inside, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import { BRICK, edge, flame, ORANGE } from './fire';

const { gold, goldLight, ink, inkSoft, jade, lacquer, lacquerLight, mist, night, paper, paperLine, seal } = theme.color;

const bronze = mix(mix(gold, jade, 0.2), lacquerLight, 0.4);
const [shade, shine] = [mix(bronze, ink, 0.45), mix(bronze, goldLight, 0.45)];

// ---------------------------------------------------------------- the eight places

/** Lines of each trigram from the inside out: 1 is whole, 0 is broken. */
const SIGNS = ['101', '000', '110', '111', '010', '001', '100', '011'];
const HALF = Math.PI / SIGNS.length;

const on = (reach: number, angle: number) => `${reach * Math.sin(angle)},${-reach * Math.cos(angle)}`;

/** Outline of one of eight parts of a ring, with a gap at both sides. */
function wedge(inner: number, outer: number, gap: number): string {
  const outerGap = (gap * inner) / outer;
  return `M${on(inner, gap - HALF)}L${on(outer, outerGap - HALF)}A${outer},${outer} 0 0 1 ${on(outer, HALF - outerGap)}L${on(inner, HALF - gap)}A${inner},${inner} 0 0 0 ${on(inner, gap - HALF)}Z`;
}

function place(sign: string, colors: readonly [rim: string, middle: string, heart: string], line: string): Shape[] {
  const lines = [...sign].map((whole, index) => `M-34,${-404 - index * 10}${whole === '1' ? 'h68' : 'h25m18,0h25'}`);
  return [
    path(wedge(214, 394, 0.045), { fill: colors[0], ...edge(4) }),
    path(wedge(218, 330, 0.07), { fill: colors[1] }),
    path(wedge(218, 262, 0.07), { fill: colors[2] }),
    path(lines.join(''), { line, width: 5.4 }),
  ];
}

const COLD = [shade, mix(shade, ink, 0.3), mix(shade, ink, 0.3)] as const;
const GLOWING = [mix(seal, ink, 0.12), ORANGE, mix(ORANGE, goldLight, 0.6)] as const;

const PLACE = { width: 304, height: 246, x: 152, y: 436 };

// ---------------------------------------------------------------- the furnace

const FURNACE = { width: 944, height: 976, x: 472, y: 482 };

const side = (mirrored: 1 | -1): Shape =>
  group(
    [0, 0, mirrored, 1],
    path('M330,486Q340,454 372,462Q392,444 420,460Q452,452 462,486Z', { fill: mix(night, ink, 0.6), ...edge(4) }),
    path('M214,-330V-452Q214,-474 236,-474H344Q366,-474 366,-452V-200H318V-428H262V-330Z', {
      fill: bronze,
      ...edge(5),
    }),
    path('M222,-360V-450Q222,-466 238,-466H342Q358,-466 358,-450', { line: shine, width: 5 }),
    path('M190,330Q250,420 238,470Q236,486 254,486H338Q356,486 350,468Q336,400 338,262Z', { fill: bronze, ...edge(5) }),
    path('M338,262Q336,400 350,468Q354,484 338,484H308Q326,400 316,330Z', { fill: shade }),
    path('M262,484v-22M290,484v-24M318,484v-22', edge(5)),
    path(CLOUD_SCROLL, { line: shine, width: 2.4 }, [284, 436, 2]),
  );

const logs = [-153, -51, 51, 153].flatMap((x, log) => [
  path(`M${x - 58},452h116q14,16 0,32h-116q-14,-16 0,-32Z`, { fill: log % 2 ? lacquerLight : BRICK, ...edge(4) }),
  path('M-9,0a9,16 0 1 0 18,0a9,16 0 1 0 -18,0Z', { fill: paperLine, ...edge(3) }, [x + (log % 2 ? 58 : -58), 468]),
]);

const furnace = group(
  [FURNACE.x, FURNACE.y],
  side(-1),
  side(1),
  ...logs,
  disc(0, 0, 444, { fill: bronze, ...edge(5) }),
  disc(0, 0, 437, { line: shine, width: 4 }),
  disc(0, 0, 398, { fill: shade }),
  ...SIGNS.map((sign, turn) => group([0, 0, 1, 1, turn * 45], ...place(sign, COLD, shine))),
  disc(0, 0, 208, { fill: shine, ...edge(5) }),
  disc(0, 0, 192, { fill: ORANGE, ...edge(4) }),
  disc(0, 0, 180, { fill: goldLight }),
);

/** The fire in the middle of the furnace. The page turns it. */
const swirl = inside(
  'M0,180a180,180 0 1 0 360,0a180,180 0 1 0 -360,0Z',
  group(
    [180, 180],
    ...[0, 120, 240].flatMap((turn) => [
      path('M0,0C40,-90 120,-110 186,-40C130,-66 70,-40 0,0Z', { fill: mix(goldLight, ORANGE, 0.5) }, [
        0,
        0,
        1,
        1,
        turn + 20,
      ]),
      path('M0,0C20,-70 90,-120 150,-96C90,-90 40,-50 0,0Z', { fill: paper }, [0, 0, 1, 1, turn + 80]),
    ]),
  ),
);

// ---------------------------------------------------------------- where it stands

const SCENE = { width: 2400, height: 1710 };
/** Place of the usual screen within the scene. Larger screens show more of it. */
const SCREEN = { left: 240, top: 315 };
const MIDDLE = { x: SCREEN.left + 1032, y: SCREEN.top + 590 };

function drawScene(pen: Pen): void {
  const warm = mix(night, lacquerLight, 0.5);
  paint(pen, [
    rect(0, 0, SCENE.width, SCENE.height, 0, { fill: mix(mix(night, ink, 0.3), mist, 0.02) }),
    group([0, 180, 1.25], ...nightHills()),
    disc(MIDDLE.x, MIDDLE.y, 620, { fill: warm }),
    disc(MIDDLE.x, MIDDLE.y, 520, { fill: mix(warm, ORANGE, 0.3) }),
    path(
      `M0,${SCREEN.top + 966}Q${MIDDLE.x},${SCREEN.top + 894} ${SCENE.width},${SCREEN.top + 966}V${SCENE.height}H0Z`,
      {
        fill: mix(lacquer, ink, 0.5),
      },
    ),
  ]);
}

// ---------------------------------------------------------------- what comes out

const END = { width: 364, height: 170 };

function drawSuccess(pen: Pen): void {
  const rays = Array.from({ length: 12 }, (_, ray) => {
    const end = (turn: number) => {
      const angle = (ray * Math.PI) / 6 + turn;
      return `${182 + 300 * Math.sin(angle)},${86 - 300 * Math.cos(angle)}`;
    };
    return `M182,86L${end(-0.1)}L${end(0.1)}Z`;
  });
  paint(pen, [
    rect(0, 0, END.width, END.height, 0, { fill: mix(gold, goldLight, 0.5) }),
    path(rays.join(''), { fill: paper, alpha: 0.6 }),
  ]);
  drawEmblem(pen, weapon('sword', '', 12), 104, 7, 156);
}

const SLAG = 'M140,124L150,86L176,66L212,72L232,104L222,142L186,152L152,146Z';

function drawFailure(pen: Pen): void {
  const stone = mix(mist, ink, 0.3);
  paint(pen, [
    rect(0, 0, END.width, END.height, 0, { fill: mix(night, theme.color.inkSoft, 0.3) }),
    path('M152,74q-22,-22 0,-42t2,-44M190,58q20,-20 0,-38t2,-40M224,80q20,-22 2,-42t4,-50', {
      line: mist,
      width: 11,
      alpha: 0.34,
    }),
    path('M0,140Q182,110 364,140V170H0Z', { fill: ink, alpha: 0.5 }),
    path(SLAG, { fill: stone, ...edge(5) }),
    inside(SLAG, path('M130,160L168,128L160,96L190,104L240,90V170Z', { fill: mix(stone, ink, 0.34) })),
    path('M176,68L190,104L222,142M190,104L160,96M190,104L232,104', { line: ink, width: 3, alpha: 0.6 }),
  ]);
}

// ---------------------------------------------------------------- small parts

const SLOT = [136, 136] as const;
const mould = mix(inkSoft, ink, 0.35);
/** Shapes of the moulds, which stand for gear of all kinds: each place takes any piece. */
const MOULDS = ['broadsword', 'lamellar', 'horseshoe', 'white-book'] as const;
const SHAPE = 0.17;
/** A clay mould. If a tap opens the choice of a piece, it glows and has a plus sign. */
const slot = (shape: OutlineName, asks: boolean): Shape[] => [
  inset(SLOT, 1, 13, { fill: ink }),
  inset(SLOT, 4, 11, { fill: mould }),
  inset(SLOT, 9, 8, { line: mix(mould, paperLine, 0.35), width: 2.5 }),
  path(outlines[shape], { fill: mix(mould, ink, 0.7) }, [21, 21, SHAPE]),
  path(outlines[shape], { fill: asks ? ORANGE : mix(mould, ink, 0.45) }, [24, 24, SHAPE]),
  ...(asks
    ? [
        path('M108,92V122M93,107H123', { line: ink, width: 13 }),
        path('M108,94V120M95,107H121', { line: goldLight, width: 7 }),
      ]
    : []),
];

const TAB = { width: 120, height: 252 };
const tab = (fill: string, line: string): Shape[] => [
  inset([TAB.width, TAB.height], 1, 9, { fill, line: ink, width: 2 }),
  inset([TAB.width, TAB.height], 7, 5, { line, width: 2 }),
];

const GRADE = { width: 380, height: 171 };
/** A button for a grade. The chosen one has a point towards the list beside it. */
const grade = (fill: string, line: string, chosen: boolean): Shape[] => {
  const [tip, side] = chosen ? [378, 352] : [352, 352];
  return [
    path(`M10,2H${side}L${tip},86L${side},169H10Q2,169 2,161V10Q2,2 10,2Z`, { fill, ...edge(4) }),
    path(`M11,10H${side - 8}L${tip - (chosen ? 12 : 8)},86L${side - 8},161H11Z`, { line, width: 2 }),
    disc(270, 86, 68, { fill: mix(fill, ink, 0.34) }),
  ];
};

const STREAM = { width: 1496, height: 236 };
/** Layers of molten metal. The chosen pieces lie on it. */
const stream: readonly Shape[] = [
  rect(0, 0, STREAM.width, STREAM.height, 0, { fill: mix(seal, ink, 0.45) }),
  ...(
    [
      [52, mix(seal, ink, 0.1)],
      [92, ORANGE],
      [130, mix(goldLight, ORANGE, 0.3)],
      [164, goldLight],
    ] as const
  ).map(([y, fill], layer) =>
    path(`M${-layer * 70},${y}${'q60,-26 120,0t120,0'.repeat(8)}V${STREAM.height}H${-layer * 70}Z`, { fill }),
  ),
  rect(0, STREAM.height - 4, STREAM.width, 4, 0, { fill: ink }),
];

/** The room below the molten metal, with fires along its whole floor. */
const HEARTH = { width: 1496, height: 842 };
const soot = mix(mix(lacquer, night, 0.4), ink, 0.2);
/** Place, width and height of each fire, from the left edge on. The right side mirrors them. */
const FIRES = [
  [40, 60, 96],
  [300, -52, 74],
  [126, -74, 122],
  [214, 62, 100],
  [390, 44, 56],
] as const;

function drawHearth(pen: Pen): void {
  const { width, height } = HEARTH;
  const courses = Array.from({ length: 14 }, (_, row) =>
    Array.from({ length: 14 }, (_, brick) =>
      chance('hearth', `${row} ${brick}`) > 0.55
        ? ''
        : `M${brick * 116 + (row % 2) * 58 - 30},${STREAM.height + 26 + row * 46}h${50 + 40 * chance('hearth', `long ${row} ${brick}`)}`,
    ).join(''),
  ).join('');
  paint(pen, [rect(0, 0, width, height, 0, { fill: soot }), path(courses, { line: mix(soot, ink, 0.4), width: 4 })]);
  const light = pen.createLinearGradient(0, STREAM.height, 0, height);
  for (const [at, strength] of [
    [0, '70'],
    [0.22, '14'],
    [0.62, '10'],
    [1, 'a0'],
  ] as const)
    light.addColorStop(at, ORANGE + strength);
  pen.fillStyle = light;
  pen.fillRect(0, STREAM.height, width, height - STREAM.height);
  // The middle stays free for a button.
  const fires = FIRES.flatMap(([x, size, high]) => [
    ...flame(x, height + 4, size, high),
    ...flame(width - x, height + 4, -size, high),
  ]);
  paint(pen, [
    path(`M0,${height}V${height - 22}${'q34,-26 68,0'.repeat(22)}V${height}Z`, { fill: ink }),
    ...fires,
    ...stream,
  ]);
}

/** A picture that holds several states, one below the other. */
const states = ({ width, height }: { width: number; height: number }, ...shapes: readonly (readonly Shape[])[]) => ({
  size: [width, height * shapes.length] as const,
  draw: (pen: Pen) =>
    paint(
      pen,
      shapes.map((one, state) => group([0, height * state], ...one)),
    ),
});

export const furnacePictures: Pictures = {
  furnace: states(FURNACE, [furnace]),
  place: states(PLACE, ...SIGNS.map((sign) => [group([PLACE.x, PLACE.y], ...place(sign, GLOWING, goldLight))])),
  swirl: states({ width: 360, height: 360 }, [swirl]),
  flame: states({ width: 200, height: 256 }, flame(100, 254, 87, 250)),
  success: { size: [END.width, END.height], draw: drawSuccess },
  failure: { size: [END.width, END.height], draw: drawFailure },
  slot: states({ width: 136, height: 136 }, ...MOULDS.map((shape) => slot(shape, true)), slot('broadsword', false)),
  tab: states(TAB, tab(lacquerLight, gold), tab(paper, paperLine)),
  grade: states(GRADE, grade(lacquerLight, gold, false), grade(seal, goldLight, true)),
  stream: states(STREAM, stream),
};

export const furnaceGrounds: Pictures = {
  night: { size: [SCENE.width, SCENE.height], draw: drawScene },
  hearth: { size: [HEARTH.width, HEARTH.height], draw: drawHearth },
};
