/** Pictures of the magic weapons' screen: each weapon in flames on a bronze disc, and the stone that feeds it. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { GRAIL_SCENE } from '../../../src/plans/grail';
import { drawing, type Pen } from '../canvas';
import { chance } from '../chance';
import { drawGlyph } from '../emblems/emblem';
import { toPng } from '../encode';
import { disc, group, inside, paint, path, type Shape } from '../interface/shapes';
import type { Recipe } from '../Recipe';
import { weapons } from './weapons';

const { ink, gold, goldLight, lacquer, lacquerLight, night } = theme.color;
const sky = mix(night, ink, 0.3);
/** Colour of the light of each weapon. */
const lights = { 1: mix(theme.quality[3]!, theme.color.seal, 0.35), 2: mix(theme.quality[6]!, ink, 0.12) } as const;

const { width, height, x: X, y: Y, radius } = GRAIL_SCENE;
const bronze = mix(gold, lacquerLight, 0.45);

const FLAME =
  'M2,0C-24,-2 -30,-28 -14,-48C-12,-38 -4,-38 -4,-50C-4,-66 2,-80 14,-92C10,-72 28,-60 26,-38C30,-42 31,-48 29,-56C42,-36 34,-2 2,0Z';
/** Place and size of each flame, and the share of night in its colour. */
const flames = [
  [-150, 4.2, 0.66],
  [140, 4.6, 0.66],
  [-70, 5.2, 0.5],
  [80, 4.9, 0.5],
  [0, 5, 0.3],
  [-110, 3, 0.3],
  [112, 3.2, 0.3],
  [-40, 3.6, 0.08],
  [48, 3.3, 0.08],
] as const;

/** The eight trigrams between the skills. A set bit is an unbroken line. */
const TRIGRAMS = [7, 3, 5, 1, 0, 4, 2, 6];
const trigram = (lines: number, place: number): Shape =>
  group(
    [0, 0, 1, 1, place * 45 + 22.5],
    ...[0, 1, 2].map((line) => {
      const y = line * 20 - radius - 20;
      return path((lines >> line) & 1 ? `M-30,${y}H30` : `M-30,${y}H-10M10,${y}H30`, {
        line: mix(bronze, ink, 0.6),
        width: 9,
      });
    }),
  );

const circle = (r: number) => `M${-r},0a${r},${r} 0 1 0 ${r * 2},0a${r},${r} 0 1 0 ${-r * 2},0Z`;

/** Draws rays that fade out before the edge of the picture. */
function shine(pen: Pen, light: string): void {
  const fade = pen.createRadialGradient(0, 0, 200, 0, 0, 640);
  fade.addColorStop(0, `${light}30`);
  fade.addColorStop(1, `${light}00`);
  pen.fillStyle = fade;
  for (let ray = 0; ray < 16; ray++) {
    pen.save();
    pen.rotate(((ray * 22.5 + 11.25) * Math.PI) / 180);
    pen.beginPath();
    for (const [x, y] of [
      [0, 0],
      [-70, -660],
      [70, -660],
    ] as const)
      pen.lineTo(x, y);
    pen.fill();
    pen.restore();
  }
}

function scene(pen: Pen, type: 1 | 2): void {
  const light = lights[type];
  const spark = (index: number): Shape => {
    const of = (what: string) => chance('grail', `${type}${what}${index}`);
    const [angle, far] = [of('a') * 2 * Math.PI, 60 + of('r') * 176];
    return disc(Math.cos(angle) * far, Math.sin(angle) * far, 1 + of('s') * 2.4, { fill: goldLight });
  };
  pen.translate(X, Y);
  shine(pen, light);
  paint(pen, [
    disc(0, 0, 402, { fill: mix(sky, light, 0.24), alpha: 0.8 }),
    disc(0, 0, 378, { fill: ink }),
    disc(0, 0, 374, { fill: gold }),
    disc(0, 0, 368, { fill: bronze }),
    path('M-368,0A368,368 0 0 1 260,-260L176,-176A250,250 0 0 0 -250,0Z', { fill: gold, alpha: 0.3 }),
    disc(0, 0, 356, { line: gold, width: 3, alpha: 0.6 }),
    disc(0, 0, 266, { line: gold, width: 3, alpha: 0.6 }),
    disc(0, 0, 254, { fill: gold }),
    disc(0, 0, 249, { fill: ink }),
    disc(0, 0, 246, { fill: mix(sky, ink, 0.35) }),
    disc(0, 0, 190, { fill: mix(sky, light, 0.2) }),
    disc(0, 0, 130, { fill: mix(sky, light, 0.34) }),
    ...Array.from({ length: 40 }, (_, index) => spark(index)),
    group(
      [0, 0],
      inside(
        circle(246),
        ...flames.map(([x, size, dark]) =>
          path(FLAME, { fill: mix(light, sky, dark) }, [x, 270 - Math.abs(x) * 0.35, x > 0 ? -size : size, size]),
        ),
        path(FLAME, { fill: mix(light, goldLight, 0.35) }, [0, 270, 2.4]),
      ),
    ),
    ...TRIGRAMS.map(trigram),
  ]);
  pen.translate(0, -8);
  pen.scale(0.87, 0.87);
  weapons[type](pen);
}

const ICON = 96;
/** Draws the stone that gives a weapon its energy. */
function stone(pen: Pen, type: 1 | 2): void {
  const middle = ICON / 2;
  const light = lights[type];
  paint(pen, [
    disc(middle, middle, 44, { fill: light, alpha: 0.35 }),
    path('M0,-42L26,-22L32,12L8,42L-24,34L-34,2L-20,-28Z', { fill: light, line: ink, width: 4 }, [middle, middle]),
    path('M0,-42L26,-22L4,-10L-20,-28Z', { fill: mix(light, goldLight, 0.5) }, [middle, middle]),
    path('M4,-10L26,-22L32,12L8,42Z', { fill: mix(light, ink, 0.3) }, [middle, middle]),
    path('M0,-42L26,-22L32,12L8,42L-24,34L-34,2L-20,-28Z', { line: ink, width: 4 }, [middle, middle]),
  ]);
  drawGlyph(pen, type === 1 ? 'broadsword' : 'ring', middle - 16, middle - 4, 28);
}

/** Size of the ground beside a skill's details. The skill stands at height `y`, with rays behind it. */
const SIDE = { width: 392, height: 784, y: 232 };

function side(pen: Pen): void {
  const { width: wide, height: high, y } = SIDE;
  paint(pen, [
    path(`M0,0H${wide}V${high}H0Z`, { fill: lacquer }),
    ...Array.from({ length: 20 }, (_, ray) =>
      path('M0,0L-50,-640H50Z', { fill: gold, alpha: ray % 2 ? 0.07 : 0.16 }, [wide / 2, y, 1, 1, ray * 18]),
    ),
    path(`M${wide - 1},0V${high}`, { line: gold, width: 2 }),
  ]);
}

const FOLDER = 'res/UI/loadimg/magicweaponview/magicweaponview_';
const matches = new RegExp(`^${FOLDER}(loaderbg|loaderitemicon)([12])\\.png$`);
const SCALE = 1.5;

export const recipes: Recipe[] = [
  {
    kind: 'magic weapons',
    matches,
    addresses: () =>
      ['loaderbg', 'loaderitemicon'].flatMap((name) => [1, 2].map((type) => `${FOLDER}${name}${type}.png`)),
    make(address) {
      const [, what, kind] = matches.exec(address)!;
      const type = Number(kind) as 1 | 2;
      return what === 'loaderbg'
        ? toPng(
            drawing(width, height, (pen) => scene(pen, type), SCALE),
            SCALE,
          )
        : toPng(
            drawing(ICON, ICON, (pen) => stone(pen, type), SCALE),
            SCALE,
          );
    },
  },
  {
    kind: "ground of a magic weapon's skill",
    matches: /^image\/grail\/side\.png$/,
    addresses: () => ['image/grail/side.png'],
    make: () => toPng(drawing(SIDE.width, SIDE.height, side, SCALE), SCALE),
  },
];
