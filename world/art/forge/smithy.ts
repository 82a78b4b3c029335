/** The smithy where a piece is improved: a furnace at the back, and the anvil or the melting pot in front. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { CLOUD_SCROLL, frame } from '../interface/frames';
import { CLOUD } from '../interface/grounds';
import { disc, group, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import { BRICK, edge, flame, HEATS, IRON, ORANGE, sparks } from './fire';

const { gold, goldLight, ink, lacquer, lacquerLight, mist, night, paper, paperLine, seal } = theme.color;

const SIZE = [616, 560] as const;
/** Middle of the furnace's arch. */
const ARCH = { x: 308, y: 246 };

const wall = mix(lacquer, night, 0.45);

const ellipse = (x: number, y: number, width: number, height: number, look: object): Shape =>
  path(`M${-width},0a${width},${height} 0 1 0 ${width * 2},0a${width},${height} 0 1 0 ${-width * 2},0Z`, look, [x, y]);

const arch = (reach: number) =>
  `M${ARCH.x - reach},446V${ARCH.y}A${reach},${reach} 0 0 1 ${ARCH.x + reach},${ARCH.y}V446Z`;

const joints = Array.from({ length: 15 }, (_, stone) => {
  const angle = Math.PI * (1 + stone / 14);
  const at = (reach: number) => `${ARCH.x + reach * Math.cos(angle)},${ARCH.y + reach * Math.sin(angle)}`;
  return `M${at(198)}L${at(244)}`;
}).join('');

const bricks = Array.from({ length: 54 }, (_, brick) => {
  const [column, row] = [brick % 6, Math.floor(brick / 6)];
  if (chance('wall', `${brick}`) > 0.55) return '';
  return `M${column * 116 + (row % 2) * 58 - 20},${30 + row * 54}h${60 + chance('wall', `length${brick}`) * 36}`;
}).join('');

const COALS =
  'M112,446V434Q140,420 166,432Q196,418 226,432Q262,420 296,432Q330,418 366,432Q400,420 432,432Q470,420 504,434V446Z';

const furnace: readonly Shape[] = [
  rect(0, 0, ...SIZE, 0, { fill: wall }),
  path(bricks, { line: mix(wall, ink, 0.35), width: 4 }),
  path('M0,486H616V560H0Z', { fill: mix(wall, ink, 0.5) }),
  path(arch(246), { fill: BRICK, ...edge(4) }),
  path(`${joints}${[296, 346, 396].map((y) => `M64,${y}h46M506,${y}h46`).join('')}`, {
    line: mix(BRICK, ink, 0.5),
    width: 4,
  }),
  path(arch(196), { fill: mix(seal, ink, 0.35), ...edge(4) }),
  ...(
    [
      [182, 0],
      [160, 0.45],
      [134, 0.9],
    ] as const
  ).map(([reach, heat]) => disc(ARCH.x, 252, reach, { fill: mix(mix(seal, ink, 0.15), goldLight, heat) })),
  ...flame(190, 440, 58, 190),
  ...flame(428, 440, -58, 200),
  ...flame(258, 440, -50, 130),
  ...flame(362, 440, 50, 140),
  path(COALS, { fill: ink }),
];

const tools: readonly Shape[] = [
  path('M40,446H148L138,552H50Z', { fill: BRICK, ...edge() }),
  ellipse(94, 446, 54, 13, { fill: mix(night, mist, 0.35), ...edge() }),
  path('M41,474Q94,488 146,474L145,488Q94,502 43,488Z', { fill: IRON, ...edge() }),
  group(
    [506, 552, 0.86, 0.86, 15],
    path('M-7,4V-122H7V4Z', { fill: mix(paperLine, lacquerLight, 0.3), ...edge() }),
    path('M-42,-156H42V-112H-42Z', { fill: IRON, ...edge() }),
    path('M-40,-124H40V-114H-40Z', { fill: mix(IRON, ink, 0.4) }),
  ),
  path('M64,442q12,-4 26,0M96,450q14,-5 30,0', { line: mist, width: 3 }),
  path('M74,424q-14,-22 2,-42t0,-44M112,426q14,-20 -2,-38', { line: mist, width: 7, alpha: 0.35 }),
];

const anvil: readonly Shape[] = [
  path('M214,500H402L414,570H202Z', { fill: mix(lacquerLight, paperLine, 0.2), ...edge(4) }),
  path('M214,502H262L256,570H203Z', { fill: lacquerLight }),
  path('M236,506Q262,478 250,452H366Q354,478 380,506Z', { fill: mix(IRON, ink, 0.3), ...edge(4) }),
  path('M116,408Q150,404 178,404H474V446Q440,458 404,458H212Q150,446 116,408Z', { fill: IRON, ...edge(4) }),
  path('M130,410Q160,407 180,407H471V419H168Q146,417 130,410Z', { fill: mix(IRON, paper, 0.45) }),
  path('M404,456Q440,456 472,444V430Q430,446 220,444Z', { fill: mix(IRON, ink, 0.35) }),
];

const rim: readonly Shape[] = [
  ellipse(308, 420, 172, 30, { fill: mix(IRON, paper, 0.3), ...edge(4) }),
  ellipse(308, 421, 150, 20, { fill: HEATS[2], ...edge(3) }),
  ellipse(300, 424, 104, 10, { fill: HEATS[3] }),
];
const pot: readonly Shape[] = [
  path('M158,420A150,20 0 0 0 458,420L480,420Q486,548 366,566H250Q130,548 136,420Z', { fill: IRON, ...edge(4) }),
  path('M139,432Q140,540 252,563H306Q186,528 176,440Z', { fill: mix(IRON, ink, 0.35) }),
  path('M137,424Q150,452 308,452T479,424', { line: mix(IRON, paper, 0.4), width: 5 }),
  ...[-72, 0, 72].map((x) =>
    path(CLOUD_SCROLL, { line: gold, width: 2.2 }, [308 + x, 504 - Math.abs(x) * 0.08, x < 0 ? 2.2 : -2.2, 2.2]),
  ),
];

// ---------------------------------------------------------------- what a piece turns into

const BANNER = [848, 304] as const;

function drawBanner(pen: Pen): void {
  const [x, y] = [424, 152];
  const rays = Array.from({ length: 24 }, (_, ray) => {
    const end = (turn: number) => {
      const angle = (ray * Math.PI) / 12 + turn;
      return `${x + 600 * Math.cos(angle)},${y + 600 * Math.sin(angle)}`;
    };
    return `M${x},${y}L${end(0)}L${end(0.13)}Z`;
  });
  paint(pen, [
    rect(0, 0, ...BANNER, 8, { fill: mix(seal, ink, 0.4) }),
    path(rays.join(''), { fill: mix(seal, ORANGE, 0.35) }),
    disc(x, y, 146, { fill: ORANGE }),
    disc(x, y, 128, { fill: goldLight }),
    ...[-1, 1].map((way) => path(CLOUD, { fill: gold, line: ink, width: 1.4 }, [x + way * 262, 262, way * 2.3, 2.3])),
    ...frame(BANNER, theme.quality[6]!, 2),
  ]);
}

// ---------------------------------------------------------------- a rack without weapons

const timber = mix(lacquerLight, paperLine, 0.3);
const rack: readonly Shape[] = [
  ellipse(150, 166, 140, 11, { fill: ink, alpha: 0.14 }),
  ...[44, 256].flatMap((x) => [
    path('M-9,160V14Q0,4 9,14V160Z', { fill: timber, ...edge() }, [x, 0]),
    path('M-34,166Q-30,150 -9,148H9Q30,150 34,166Z', { fill: lacquerLight, ...edge() }, [x, 0]),
  ]),
  ...[44, 112].flatMap((y) => [
    rect(20, y, 260, 18, 5, { fill: timber, ...edge() }),
    path('M26,5H254', { line: mix(timber, paper, 0.4), width: 3 }, [20, y]),
  ]),
  ...[84, 128, 172, 216].map((x) =>
    path('M-11,44V34Q-11,28 -5,28M11,44V34Q11,28 5,28', { line: ink, width: 7 }, [x, 0]),
  ),
];

// ---------------------------------------------------------------- files

const scene = (...shapes: readonly Shape[]) => ({ size: SIZE, draw: (pen: Pen) => paint(pen, shapes) });

const FRAME = 132;

export const smithyPictures: Pictures = {
  anvil: scene(...anvil, ...tools),
  pot: scene(...pot, ...tools),
  sparks: scene(...sparks(18, 308, 430, 200, 300)),
  /** Frames of the pieces, one for each quality. */
  frames: {
    size: [FRAME, FRAME * theme.quality.length],
    draw: (pen) =>
      paint(
        pen,
        theme.quality.map((color, quality) => group([0, FRAME * quality], ...frame([FRAME, FRAME], color, 2))),
      ),
  },
  badge: {
    size: [108, 72],
    draw: (pen) =>
      paint(pen, [
        rect(0, 0, 108, 72, 10, { fill: ink }),
        rect(4.5, 4.5, 99, 63, 6, { fill: seal, line: goldLight, width: 3 }),
      ]),
  },
  rack: {
    size: [300, 180],
    draw: (pen) => paint(pen, rack),
  },
  link: {
    size: [24, 40],
    draw: (pen) => paint(pen, [rect(0, 0, 24, 40, 0, { fill: ink }), rect(5, 0, 14, 40, 0, { fill: gold })]),
  },
};

export const smithyGrounds: Pictures = {
  smithy: scene(...furnace),
  crucible: scene(...furnace, ...rim),
  banner: { size: BANNER, draw: drawBanner },
};
