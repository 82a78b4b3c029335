/** Pictures for the ladder's fights: the flash when duellists or legions meet, and the seals of victory and defeat. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { paint, path, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import { veil } from '../places/paint/colors';

const { ink, lacquerLight, gold, goldLight, seal, paper, paperDeep, inkSoft } = theme.color;

/** A star with uneven points around 0, 0. */
function burst(key: string, points: number, inner: number, outer: number): string {
  const corners = Array.from({ length: points * 2 }, (_, index) => {
    const angle = (index / points) * Math.PI + 0.2;
    const own = chance(key, `${index}`);
    const reach = index % 2 ? inner * (0.85 + 0.3 * own) : outer * (0.65 + 0.6 * own);
    return `${(Math.cos(angle) * reach).toFixed(1)},${(Math.sin(angle) * reach * 0.9).toFixed(1)}`;
  });
  return `M${corners.join('L')}Z`;
}

const CLIP = [400, 320] as const;

/** Frames of a flash: the size of its light, and how far the splinters have flown. */
const steps: readonly (readonly [light: number, flown: number])[] = [
  [0.45, 0],
  [0.95, 0],
  [1.15, 0.1],
  [1.05, 0.3],
  [0.85, 0.55],
  [0.5, 0.8],
  [0, 1],
];

const flash = (key: string, size: number, width = 1): Shape[] =>
  size > 0
    ? [
        path(burst(`${key} a`, 13, 52, 128), { fill: seal, line: ink, width: 4 }, [0, 0, size * width, size]),
        path(burst(`${key} a`, 13, 42, 104), { fill: goldLight }, [0, 0, size * width, size]),
        path(burst(`${key} b`, 11, 26, 64), { fill: paper }, [0, 0, size * width, size]),
      ]
    : [];

/** Splinters or puffs of dust that fly apart and fade. */
function thrown(key: string, count: number, flown: number, shape: string, color: string): Shape[] {
  if (!flown) return [];
  return Array.from({ length: count }, (_, index) => {
    const angle = ((index + chance(key, `turn${index}`)) / count) * Math.PI * 2;
    const reach = 50 + flown * (70 + 50 * chance(key, `reach${index}`));
    const size = (0.6 + 0.6 * chance(key, `size${index}`)) * (1.2 - flown * 0.5);
    const at = [Math.cos(angle) * reach, Math.sin(angle) * reach * 0.7, size, size, (angle * 180) / Math.PI] as const;
    return path(shape, { fill: color, line: ink, width: 2.4, alpha: 1 - flown * 0.75 }, at);
  });
}

const SPLINTER = 'M-14,0L4,-5L18,0L4,5Z';
const PUFF = 'M-26,4Q-34,-10 -20,-14Q-16,-28 0,-24Q14,-30 20,-16Q34,-14 28,4Z';
const dust = mix(paperDeep, paper, 0.3);

const frame = (shapes: (light: number, flown: number) => Shape[], [light, flown]: (typeof steps)[number]) => ({
  size: CLIP,
  draw(pen: Pen) {
    pen.translate(CLIP[0] / 2, CLIP[1] / 2);
    paint(pen, shapes(light, flown));
  },
});

/** The curve of a blade. Two crossed ones with a spark between them are a blow. */
const BLADE = 'M-120,62Q-20,20 124,-78Q10,46 -120,62Z';
const duel = (light: number, flown: number): Shape[] => [
  ...(light > 0
    ? [1, -1].map((side) =>
        path(BLADE, { fill: side > 0 ? paper : goldLight, line: ink, width: 3 }, [0, 0, side * light, light]),
      )
    : []),
  ...flash('duel', light * 0.5),
  ...thrown('sparks', 9, flown, SPLINTER, goldLight),
];
const clash = (light: number, flown: number): Shape[] => [
  ...thrown('dust', 9, flown, PUFF, dust),
  ...flash('clash', light, 1.15),
  ...thrown('splinters', 7, flown, SPLINTER, mix(lacquerLight, gold, 0.3)),
];

const framesOf = (name: string, shapes: typeof duel): Pictures =>
  Object.fromEntries(steps.map((step, index) => [`${name}${index}`, frame(shapes, step)]));

// ---------------------------------------------------------------- seals

const SEAL = [164, 148] as const;
const OUTER = 'M-74,-58Q-60,-70 -6,-66T70,-60Q78,-8 72,56Q20,68 -30,64T-72,58Q-80,10 -74,-58Z';
const INNER = 'M-62,-48Q-10,-58 60,-50Q66,0 60,46Q0,56 -62,48Q-68,0 -62,-48Z';

const stamp = (sign: string, color: string): Pictures[string] => ({
  size: SEAL,
  draw(pen) {
    pen.translate(SEAL[0] / 2, SEAL[1] / 2);
    pen.rotate(-0.1);
    paint(pen, [
      path(OUTER, { fill: color, line: ink, width: 3 }),
      path(INNER, { line: mix(color, paper, 0.6), width: 3 }),
    ]);
    write(pen, sign, 0, 2, 100, paper);
  },
});

/** Light behind the seal of a victory. */
const RAYS = 760;
const WEDGES = 16;
function rays(pen: Pen): void {
  const middle = RAYS / 2;
  const light = pen.createRadialGradient(middle, middle, 60, middle, middle, middle);
  light.addColorStop(0, veil(goldLight, 0.95));
  light.addColorStop(1, veil(goldLight, 0));
  pen.fillStyle = light;
  for (let wedge = 0; wedge < WEDGES; wedge++) {
    const from = (wedge / WEDGES) * Math.PI * 2;
    pen.beginPath();
    pen.moveTo(middle, middle);
    pen.arc(middle, middle, middle, from, from + Math.PI / WEDGES);
    pen.fill();
  }
}

export const clashPictures: Pictures = {
  ...framesOf('duel', duel),
  ...framesOf('clash', clash),
  rays: { size: [RAYS, RAYS], draw: rays },
  seal_win: stamp('胜', seal),
  seal_lose: stamp('败', mix(inkSoft, ink, 0.3)),
};
