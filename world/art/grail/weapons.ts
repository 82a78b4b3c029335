/** The two magic weapons: a sword in the jaws of a beast, and a ring with four blades. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { disc, group, paint, path, type Shape } from '../interface/shapes';

const { ink, gold, goldLight, mist, paper, seal } = theme.color;
const [PURPLE, RED] = [theme.quality[3]!, theme.quality[6]!];
const steel = mix(mist, PURPLE, 0.16);

/** A shape with two equal halves, of which the right one is given. The left half is lighter. */
const both = (half: string, color: string, width = 5): Shape[] => [
  path(half, { fill: mix(color, ink, 0.32) }),
  path(half, { fill: color }, [0, 0, -1, 1]),
  path(half, { line: ink, width }),
  path(half, { line: ink, width }, [0, 0, -1, 1]),
];
const twice = (shapes: readonly Shape[]): Shape[] => [group([0, 0], ...shapes), group([0, 0, -1, 1], ...shapes)];

const edge = { line: ink, width: 3.4 };

/** Right half of the beast's face: brow, eye, muzzle and fangs. */
const face: readonly Shape[] = [
  path('M8,-90C16,-104 32,-110 46,-104C40,-90 24,-82 8,-90Z', { fill: RED, ...edge }),
  disc(27, -97, 4.6, { fill: goldLight }),
  path('M3,-98C12,-118 34,-128 50,-122C46,-112 24,-112 8,-92Z', { fill: gold, ...edge }),
  path('M0,-86C8,-84 10,-74 20,-70C22,-60 12,-56 0,-57', { fill: goldLight, ...edge }),
  disc(10, -65, 3.4, { fill: ink }),
  path('M18,-56L34,-62L28,-28Z', { fill: paper, ...edge }),
  path('M4,-55H14L9,-42Z', { fill: paper, ...edge }),
];
const beast: readonly Shape[] = [
  ...both(
    'M0,-142C14,-142 26,-150 32,-164C40,-148 52,-134 54,-114C56,-96 50,-82 42,-74C48,-60 42,-42 30,-30L22,-50C14,-44 8,-42 0,-42',
    mix(gold, goldLight, 0.45),
  ),
  ...twice(face),
  path('M0,-136L9,-122L0,-106L-9,-122Z', { fill: seal, ...edge }),
];

const TASSEL = 'M14,-240C40,-236 52,-214 48,-186';
const GRIP = [0, 1, 2, 3, 4].map((turn) =>
  path(`M-14,${turn * 20 - 212}L14,${turn * 20 - 200}`, { line: gold, width: 5 }),
);

const sword: readonly Shape[] = [
  ...both('M0,-70H36C30,-20 26,10 30,40L56,60L32,82C30,120 44,150 44,178C38,214 18,242 0,274', steel),
  ...both('M0,-60H18C14,-10 12,30 15,70C14,110 24,150 22,176C18,204 8,222 0,238', mix(PURPLE, ink, 0.62), 3),
  path('M0,122L9,142L0,162L-9,142ZM0,176L6,190L0,206L-6,190Z', { fill: goldLight, line: RED, width: 3 }),
  path(TASSEL, { line: ink, width: 9 }),
  path(TASSEL, { line: gold, width: 4 }),
  path('M38,-186H58L66,-128L56,-134L48,-122L40,-134L30,-128Z', { fill: seal, line: ink, width: 4 }),
  path('M38,-176H58', { line: gold, width: 5 }),
  ...both('M0,-226H14V-120H0', seal),
  ...GRIP,
  disc(0, -244, 19, { line: ink, width: 18 }),
  disc(0, -244, 19, { line: gold, width: 9 }),
  ...both(
    'M0,-112C40,-116 70,-104 96,-126C112,-140 114,-160 104,-182C146,-154 142,-98 100,-76C72,-62 50,-66 34,-50L0,-44',
    gold,
  ),
  ...beast,
];

const BLADE = 'M-34,-172C-30,-214 -6,-240 40,-262C28,-236 34,-206 36,-172Z';
const SHINE = 'M-12,-178C-8,-208 6,-226 26,-242';
const hoop = (radius: number, color: string, width: number) => disc(0, 0, radius, { line: color, width });

const ring: readonly Shape[] = [
  ...[45, 135, 225, 315].map((turn) =>
    group(
      [0, 0, 1, 1, turn],
      path(BLADE, { fill: steel, line: ink, width: 5 }),
      path(SHINE, { line: paper, width: 5, alpha: 0.7 }),
    ),
  ),
  hoop(148, ink, 76),
  hoop(148, gold, 66),
  hoop(148, mix(PURPLE, ink, 0.62), 46),
  hoop(174, goldLight, 3),
  hoop(122, goldLight, 3),
  ...Array.from({ length: 12 }, (_, stud) =>
    group(
      [0, 0, 1, 1, stud * 30 + 15],
      disc(0, -148, 11, { fill: stud % 3 ? gold : RED, line: ink, width: 3.4 }),
      disc(-3, -151, 3, { fill: paper }),
    ),
  ),
  group([0, -50, 1.05], ...beast),
];

const LETTERS = { edges: [[RED, 7]] } as const;

export const weapons: Readonly<Record<1 | 2, (pen: Pen) => void>> = {
  1(pen) {
    paint(pen, sword);
    [...'天魔'].forEach((sign, index) => write(pen, sign, 0, 22 + index * 50, 46, goldLight, LETTERS));
  },
  2(pen) {
    paint(pen, ring);
    write(pen, '天魔', 0, 62, 64, goldLight, LETTERS);
  },
};
