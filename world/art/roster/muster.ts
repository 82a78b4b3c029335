/** The army at nightfall behind the heroes' roster, and the parts of the heroes' cards. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { lamplight } from '../activities/scene';
import { type Pen, write } from '../canvas';
import { frame, qualityCorner } from '../interface/frames';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import { placed } from '../places/paint/paths';
import { palisade, standard, tent } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';

const { gold, goldLight, ink, lacquer, lacquerLight, mist, night, paper, seal } = theme.color;
const ORANGE = theme.quality[4]!;

export const MUSTER = { width: 1920, height: 972 };
/** Height at which the field ends and the fence stands. */
const FENCE = 580;

const FLAME =
  'M-24,0C-38,-24 -22,-40 -20,-58C-12,-50 -8,-44 -6,-36C0,-58 4,-74 0,-96C18,-74 22,-50 20,-38C26,-42 28,-48 28,-54C38,-32 36,-14 24,0Z';

function drawBasin(pen: Pen, x: number, y: number, size: number): void {
  lamplight(pen, x, y - 90 * size, 260 * size);
  placed(pen, x, y, size, () =>
    paint(pen, [
      path('M-24,-34L-34,20H-24L-14,-34ZM24,-34L34,20H24L14,-34Z', { fill: lacquer, line: ink, width: 3 }),
      path(FLAME, { fill: ORANGE, line: ink, width: 3 }, [0, -54, 1.1]),
      path(FLAME, { fill: goldLight }, [0, -54, 0.6]),
      path('M-42,-62H42C42,-40 26,-28 0,-28C-26,-28 -42,-40 -42,-62Z', {
        fill: mix(gold, lacquerLight, 0.3),
        line: ink,
        width: 3,
      }),
    ]),
  );
}

export function drawMuster(pen: Pen): void {
  const { width, height } = MUSTER;
  const sky = pen.createLinearGradient(0, 0, 0, FENCE);
  sky.addColorStop(0, mix(night, ink, 0.3));
  sky.addColorStop(0.7, mix(night, mist, 0.2));
  sky.addColorStop(1, mix(ORANGE, night, 0.5));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.35;
  mountains(pen, { x: 960, y: 470, width: 2100, height: 150, seed: 3, isDeep: true, color: night });
  pen.restore();
  palisade(pen, 0, FENCE, width, 4);
  pen.fillStyle = mix(night, ink, 0.4);
  pen.fillRect(0, FENCE, width, height);
  for (const [x, camp, size] of [
    [412, '群', 1.3],
    [752, '魏', 1.1],
    [1326, '吴', 1.1],
    [1666, '蜀', 1.3],
  ] as const)
    tent(pen, x, FENCE + 20, camp, size);
  for (const [x, camp] of [
    [222, '蜀'],
    [570, '魏'],
    [1428, '吴'],
    [1778, '群'],
  ] as const)
    standard(pen, x, FENCE + 10, camp);
  paint(pen, [
    path(`M900,${FENCE + 6}H1020L1150,${height}H770Z`, { fill: mix(seal, ORANGE, 0.3) }),
    path(`M906,${FENCE + 6}L782,${height}M1014,${FENCE + 6}L1138,${height}`, { line: gold, width: 4 }),
  ]);
  const soldier = walkerOf(looksOfFolk('guard')!);
  for (const [row, y] of [640, 712, 800, 910].entries()) {
    const size = 1.15 + row * 0.3;
    const path = 90 + (y - FENCE) * 0.36;
    for (let x = path + 60 * size; x < width / 2 + 60; x += 74 * size)
      for (const side of [-1, 1]) placed(pen, width / 2 + side * x, y, size, () => drawWalker(pen, soldier, 'back', 0));
  }
  pen.fillStyle = `${night}66`;
  pen.fillRect(0, 0, width, height);
  drawBasin(pen, 860, 690, 0.9);
  drawBasin(pen, 1060, 690, 0.9);
  drawBasin(pen, 776, 880, 1.2);
  drawBasin(pen, 1144, 880, 1.2);
}

// ---------------------------------------------------------------- cards

const CARD = [316, 376] as const;

/** The part of a card that lies over the portrait: the strip of the class, and the board of the name. */
const cardOf = (quality: number): Shape[] => {
  const color = theme.quality[quality]!;
  return [
    rect(8, 234, 300, 42, 0, { fill: ink, alpha: 0.74 }),
    rect(8, 274, 300, 94, 0, { fill: mix(color, lacquer, 0.8) }),
    path('M8,274H308', { line: gold, width: 2 }),
    ...frame(CARD, color, quality < 4 ? qualityCorner(quality) : 2, quality < 4 ? 0.8 : 0.62),
  ];
};

const campColors = { 隐: mix(night, mist, 0.22), ...theme.camp };
/** Camps in the order of their numbers. */
const CAMPS = ['隐', '魏', '蜀', '吴', '群'] as const;

function drawCamp(pen: Pen, camp: (typeof CAMPS)[number]): void {
  const color = campColors[camp];
  paint(pen, [
    path('M2,2H62V110L32,94L2,110Z', { fill: mix(color, ink, 0.3), line: ink, width: 3 }),
    path('M7,4H57V102L32,88L7,102Z', { fill: mix(color, ink, 0.14), line: goldLight, width: 1.8 }),
  ]);
  write(pen, camp, 32, 30, 42, paper);
}

/** Draws a round seal that filters the list: at rest, and below that pressed or chosen. */
function drawSeal(pen: Pen, sign: string, color: string): void {
  for (const state of [0, 1]) {
    const y = 46 + 92 * state;
    paint(pen, [
      ...(state ? [disc(46, y, 45, { fill: goldLight })] : []),
      disc(46, y, 39, { fill: ink }),
      disc(46, y, 36, { fill: color, line: state ? goldLight : gold, width: 3 }),
    ]);
    write(pen, sign, 46, y, 44, paper);
  }
}

const seals: Readonly<Record<string, readonly [sign: string, color: string]>> = {
  all: ['全', lacquerLight],
  red: ['红', theme.quality[6]!],
  gold: ['金', mix(theme.quality[5]!, lacquerLight, 0.25)],
  orange: ['橙', ORANGE],
  purple: ['紫', theme.quality[3]!],
  blue: ['蓝', theme.quality[2]!],
  green: ['绿', theme.quality[1]!],
  ...Object.fromEntries(CAMPS.map((camp, index) => [`camp${index}`, [camp, campColors[camp]] as const])),
};

type Picture = { size: readonly [width: number, height: number]; draw(pen: Pen): void };

const heart = (fill: string, line: string): Picture => ({
  size: [72, 66],
  draw: (pen) =>
    paint(pen, [
      path(
        'M0,18C-32,-2 -26,-24 -11,-24C-4,-24 0,-18 0,-14C0,-18 4,-24 11,-24C26,-24 32,-2 0,18Z',
        { fill, line, width: 2 },
        [36, 36, 1.35],
      ),
    ]),
});

export const cardPictures: Readonly<Record<string, Picture>> = {
  ...Object.fromEntries(
    theme.quality.map((_, quality) => [
      `card${quality}`,
      { size: CARD, draw: (pen: Pen) => paint(pen, cardOf(quality)) },
    ]),
  ),
  ...Object.fromEntries(
    CAMPS.map((camp, index) => [`flag${index}`, { size: [64, 114] as const, draw: (pen: Pen) => drawCamp(pen, camp) }]),
  ),
  ...Object.fromEntries(
    Object.entries(seals).map(([name, [sign, color]]) => [
      `seal_${name}`,
      { size: [92, 184] as const, draw: (pen: Pen) => drawSeal(pen, sign, color) },
    ]),
  ),
  heart: heart(seal, ink),
  heartPale: heart(mix(paper, seal, 0.25), mix(ink, paper, 0.45)),
};
