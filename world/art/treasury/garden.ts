/** The garden with the rewards for recharges: a wall with a round gate, peach branches and petals. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { frame } from '../interface/frames';
import { disc as circle, inset, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { at, flat, line, type Mark, shaded } from '../people/portraits/marks';
import { paintMarks } from './paint';

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, jade, night, mist } =
  theme.color;

export const GARDEN = [1560, 852] as const;
const [WIDTH, HEIGHT] = GARDEN;
const GATE = { x: 372, y: 422, radius: 318 };
const TERRACE = HEIGHT - 120;
const EAVES = 50;

interface Offer {
  name: string;
  board: number;
  /** Colours of the air behind the gate, from its top to its foot. */
  air: readonly [string, string];
  sun: string;
  /** True for a cabinet with room for six things. */
  cabinet?: boolean;
  /** Name of the hero who stands in the gate and is one of the rewards. */
  person?: string;
}

const orange = theme.quality[4]!;
const offers = {
  first: {
    name: '首充奖励',
    board: 560,
    air: [mix(mist, jade, 0.16), mix(paper, goldLight, 0.3)],
    sun: paper,
    cabinet: true,
    person: '孙尚香',
  },
  more: {
    name: '累计充值奖励',
    board: 660,
    air: [mix(orange, goldLight, 0.5), mix(orange, lacquerLight, 0.35)],
    sun: mix(seal, orange, 0.5),
  },
} satisfies Record<string, Offer>;
export type OfferName = keyof typeof offers;
export const offerNames = Object.keys(offers) as OfferName[];

function hills(seed: string, y: number, height: number, peaks: number, fill: string): Shape {
  const rise = (peak: number) =>
    y - height * (peak % 2 ? 0.5 + 0.5 * chance(seed, `${peak}`) : 0.3 * chance(seed, `${peak}`));
  const step = 800 / peaks;
  let outline = `M-30,${HEIGHT}V${y}`;
  for (let peak = 1; peak <= peaks; peak++) {
    const [x, before] = [peak * step - 30, peak > 1 ? rise(peak - 1) : y];
    outline += `C${x - step / 2},${before} ${x - step / 2},${rise(peak)} ${x},${rise(peak)}`;
  }
  return path(`${outline}V${HEIGHT}Z`, { fill });
}

const round = (x: number, y: number, radius: number) =>
  `M${x - radius},${y}a${radius},${radius} 0 1 0 ${radius * 2},0a${radius},${radius} 0 1 0 ${-radius * 2},0Z`;

function terrace(): Shape[] {
  const middle = WIDTH / 2;
  const joints = Array.from({ length: 13 }, (_, stone) => {
    const x = stone * 130;
    const lean = (at: number, share: number) => at - (middle - x) * share;
    return `M${x},${TERRACE}L${lean(x, 0.1)},${TERRACE + 42}M${lean(x + 65, 0.1)},${TERRACE + 42}L${lean(x + 65, 0.24)},${HEIGHT}`;
  });
  return [
    rect(0, TERRACE, WIDTH, 120, 0, { fill: mix(paperLine, inkSoft, 0.25) }),
    path(`M0,${TERRACE + 42}H${WIDTH}${joints.join('')}`, { line: ink, width: 3, alpha: 0.5 }),
    path(`M0,${TERRACE}H${WIDTH}`, { line: ink, width: 4 }),
  ];
}

function gate({ air: [above, below], sun }: Offer): Shape[] {
  const { x, y, radius } = GATE;
  const bands = Array.from({ length: 24 }, (_, band) =>
    rect(0, y - radius + band * 27, 760, 28, 0, { fill: mix(above as `#${string}`, below as `#${string}`, band / 23) }),
  );
  return [
    circle(x, y, radius + 40, { fill: ink }),
    circle(x, y, radius + 37, { fill: mix(paperLine, inkSoft, 0.35) }),
    inside(
      round(x, y, radius),
      ...bands,
      circle(x + 150, y - 180, 76, { fill: sun }),
      hills('far', 442, 190, 5, mix(above as `#${string}`, jade, 0.35)),
      hills('near', 542, 130, 4, mix(above as `#${string}`, jade, 0.6)),
      rect(0, 572, 760, 200, 0, { fill: mix(above as `#${string}`, night, 0.35) }),
    ),
    circle(x, y, radius + 2, { line: ink, width: 5 }),
  ];
}

function eaves(): Shape[] {
  const tiles = Array.from({ length: 40 }, (_, tile) => tile * 40);
  return [
    rect(0, 0, WIDTH, EAVES, 0, { fill: mix(night, ink, 0.3) }),
    ...tiles.flatMap((x) => [
      path(`M${x},${EAVES - 8}a20,20 0 0 0 40,0Z`, { fill: mix(night, mist, 0.12), line: ink, width: 3 }),
      path(`M${x},0V${EAVES - 8}`, { line: ink, width: 3, alpha: 0.6 }),
    ]),
    path(`M0,${EAVES - 8}H${WIDTH}`, { line: ink, width: 4 }),
  ];
}

const BOARD_X = 1112;

function board(pen: Pen, { name, board: width }: Offer): void {
  const [left, right] = [BOARD_X - width / 2, BOARD_X + width / 2];
  const ropes = `M${left + 90},14V52M${right - 90},14V52`;
  paint(pen, [path(ropes, { line: ink, width: 12 }), path(ropes, { line: gold, width: 6 })]);
  paintMarks(pen, shaded('gold', `M${left - 14},48H${right + 14}L${right},172H${left}Z`, [-4, -4], 4));
  paint(pen, [
    path(`M${left + 2},60H${right - 2}L${right - 12},160H${left + 12}Z`, {
      fill: mix(seal, lacquer, 0.3),
      line: ink,
      width: 3,
    }),
  ]);
  const step = (width - 110) / name.length;
  [...name].forEach((sign, index) => {
    write(pen, sign, left + 55 + step * (index + 0.5), 112, 96, goldLight, { edges: [[ink, 7]] });
  });
}

/** Draws a tablet with a name, which hangs from the eaves. */
function tablet(pen: Pen, name: string): void {
  const [left, top, width, sign] = [36, 76, 92, 72];
  const height = name.length * sign + 28;
  const ropes = `M${left + 22},${EAVES - 10}V${top}M${left + width - 22},${EAVES - 10}V${top}`;
  paint(pen, [
    path(ropes, { line: ink, width: 10 }),
    path(ropes, { line: gold, width: 5 }),
    rect(left, top, width, height, 8, { fill: ink }),
    rect(left + 3, top + 3, width - 6, height - 6, 6, { fill: gold }),
    rect(left + 10, top + 10, width - 20, height - 20, 3, { fill: mix(seal, lacquer, 0.3), line: ink, width: 2 }),
  ]);
  [...name].forEach((letter, index) => {
    write(pen, letter, left + width / 2, top + 14 + sign * (index + 0.5), 62, goldLight, { edges: [[ink, 6]] });
  });
}

function cabinet(): Shape[] {
  const shelves = 'M762,430H1462M995,200V660M1229,200V660';
  return [
    rect(752, 190, 720, 482, 10, { fill: ink }),
    rect(755, 193, 714, 474, 8, { fill: lacquerLight }),
    rect(762, 200, 700, 460, 5, { fill: lacquer, line: gold, width: 2 }),
    path(shelves, { line: ink, width: 14 }),
    path(shelves, { line: lacquerLight, width: 9 }),
  ];
}

/** Draws the garden without people and rewards. The page puts them in front. */
export function garden(pen: Pen, name: OfferName): void {
  const offer: Offer = offers[name];
  pen.save();
  pen.beginPath();
  pen.roundRect(4, 4, WIDTH - 8, HEIGHT - 8, 8);
  pen.clip();
  paint(pen, [inset(GARDEN, 0, 0, { fill: mix(paper, paperDeep, 0.35) }), ...terrace(), ...gate(offer), ...eaves()]);
  pen.restore();
  paint(pen, frame(GARDEN, lacquer, 2, 1.3));
  board(pen, offer);
  if (offer.cabinet) paint(pen, cabinet());
  if (offer.person) tablet(pen, offer.person);
}

const petalMark = shaded('pink', 'M0,14C-14,6 -14,-12 -4,-16L0,-11L4,-16C14,-12 14,6 0,14Z', [-2, -2], 1.6);
const PETAL_OF_BLOSSOM = shaded('pink', 'M0,-3C-17,-9 -18,-32 -5,-35L0,-30L5,-35C18,-32 17,-9 0,-3Z', [-2, -2], 2.4);

const fifths = (turn: number, ...marks: readonly Mark[]): Mark[] =>
  [0, 1, 2, 3, 4].map((part) => at([0, 0, 1, part * 72 + turn], ...marks));

const blossom = ([x, y, size]: Spot): Mark =>
  at(
    [x, y, size, chance(`${x} ${y}`, 'turn') * 72],
    ...fifths(0, PETAL_OF_BLOSSOM),
    flat('red', round(0, 0, 8)),
    ...fifths(36, line('red', 2, 'M0,-6V-17'), flat('goldLight', round(0, -18, 2.6))),
  );

type Spot = readonly [x: number, y: number, size: number];

interface Branch {
  size: readonly [width: number, height: number];
  twigs: readonly (readonly [outline: string, width: number])[];
  blossoms: readonly Spot[];
}

const branches = {
  /** A branch that hangs in from the upper right. */
  above: {
    size: [300, 390],
    twigs: [
      ['M280,20L210,64L120,80L40,68', 13],
      ['M210,64V150L184,222', 9],
      ['M280,20L268,140L236,260L242,340', 10],
    ],
    blossoms: [
      [40, 66, 0.9],
      [92, 100, 0.8],
      [124, 64, 1.25],
      [188, 90, 1],
      [220, 40, 1.3],
      [258, 94, 1.15],
      [210, 156, 1.1],
      [182, 222, 0.85],
      [258, 186, 1.2],
      [232, 260, 1],
      [246, 344, 0.85],
    ],
  },
  /** A branch that grows at the lower left. */
  below: {
    size: [260, 250],
    twigs: [
      ['M20,230L84,170L166,150L220,166', 12],
      ['M84,170L76,100L96,40', 9],
    ],
    blossoms: [
      [220, 166, 0.9],
      [162, 144, 1.2],
      [102, 180, 1.3],
      [46, 200, 1.1],
      [74, 104, 1.15],
      [98, 38, 0.85],
      [128, 120, 0.7],
    ],
  },
} satisfies Record<string, Branch>;
export type BranchName = keyof typeof branches;
export const branchNames = Object.keys(branches) as BranchName[];
export const branchSize = (name: BranchName): readonly [number, number] => branches[name].size;

export function branch(pen: Pen, name: BranchName): void {
  const { twigs, blossoms }: Branch = branches[name];
  const bark = mix(lacquerLight, inkSoft, 0.5);
  paint(
    pen,
    twigs.flatMap(([outline, width]) => [
      path(outline, { line: ink, width: width + 6 }),
      path(outline, { line: bark, width }),
    ]),
  );
  paintMarks(pen, ...blossoms.map(blossom));
}

export const PETAL = [40, 40] as const;
export const petal = (pen: Pen): void => paintMarks(pen, at([20, 20], petalMark));
