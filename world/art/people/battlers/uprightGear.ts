/** Gear of fighters seen from the front or from behind: shields, quivers, capes and horses. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { curve, oval, type Point } from '../../places/paint/paths';
import { even, type FigurePart, group, line, shape } from './drawing';
import { limb, type Spot } from './joints';
import type { Moment } from './poses';
import { coatColors, type Wear } from './Wear';

const { paper, ink, seal } = theme.color;
const inner = { inner: true } as const;

export function shield({ colors }: Wear, [x, y]: Spot, back: boolean): FigurePart {
  return group(
    [x * 0.96, y + 2],
    shape(even('0,-38 -20,-31 -24,0 -18,25 0,38'), colors.trim, {
      shade: [['-30,-40 -14,-30 -16,20 0,42 -30,42', colors.goldDark]],
    }),
    shape(even('0,-32 -16,-26 -19,0 -14,21 0,32'), back ? colors.leather : colors.cloth, {
      shade: [['-24,-34 -7,-30 -8,10 2,36 -24,34', back ? colors.leatherDark : colors.clothDark]],
      lines: [['M-22 -16L22 -16M-22 16L22 16', colors.trim, 2.4]],
      edge: 1.2,
    }),
    back ? null : shape(oval(0, 0, 10.5), colors.trimLight, { shade: [[oval(-3, 3, 10), colors.trim]], edge: 1.2 }),
    back ? null : shape(oval(0, 0, 4.4), colors.red, { inner: true, edge: 1 }),
  );
}

export const quiver = ({ colors }: Wear): FigurePart =>
  group(
    [6, -112, 28],
    ...[-4, 0, 4].map((x) =>
      shape(`M${x - 2.6} -42L${x + 2.6} -42L${x + 2.4} -30L${x} -24L${x - 2.4} -30Z`, x ? paper : colors.red, {
        edge: 1,
      }),
    ),
    shape('-8,-24* 8,-24* 7,22 0,26 -7,22', colors.leather, {
      shade: [['M-10 -26L-2 -26L-2 28L-10 28Z', colors.leatherDark]],
      lines: [['M-10 -19L10 -19M-10 14L10 14', colors.trim, 2.6]],
    }),
  );

export function cape({ cape: kind, colors, officer, horse }: Wear): FigurePart {
  if (!kind) return null;
  const dark = mix(colors.cape, ink, 0.36);
  const [width, hem] = kind === 'long' ? [33, -14] : [27, horse ? -58 : -52];
  const wavy = (overlap: number, drop: number): Point[] => [
    [-width - overlap, hem - 6 - drop],
    [-width * 0.62, hem + 3 - drop],
    [-width * 0.2, hem - 2 - drop],
    [width * 0.25, hem + 3 - drop],
    [width * 0.65, hem - 2 - drop],
    [width + overlap, hem + 1 - drop],
  ];
  return shape(curve([[-17, -134, 1], [-24, -110], ...wavy(0, 0), [24, -110], [17, -134, 1]]), colors.cape, {
    shade: [
      [
        curve([
          [-40, -136],
          [-17, -130],
          [-width * 0.5, hem + 8],
          [-width - 8, hem + 8],
        ]),
        dark,
      ],
      [
        curve([
          [2, -120],
          [6, -120],
          [width * 0.5, hem + 8],
          [width * 0.05, hem + 8],
        ]),
        dark,
      ],
    ],
    lines: [[curve(wavy(4, 2), true), officer ? colors.gold : mix(colors.cape, paper, 0.3), 3.6]],
  });
}

/** The parts of a horse that show below its rider, and its head, which is drawn over him. */
export function horse(
  { horse: coat, colors }: Wear,
  moment: Moment,
  back: boolean,
): { body: FigurePart[]; head: FigurePart } {
  const { base, dark, light, mane, hoof } = coatColors(coat!);
  const lift = moment === 'walk' ? 9 : moment === 'attack' || moment === 'after' ? 16 : 0;
  const leg = (x: number, top: number, far: boolean, up = 0) => [
    shape(
      limb([
        [x * 0.9, top, 12],
        [x, -34 - up, 7.5],
        [x * 0.96, -12 - up, 6],
      ]),
      far ? dark : base,
      {
        shade: far ? null : [[`M${x - 12} ${top}L${x - 2} ${top}L${x - 2} 0L${x - 12} 0Z`, dark]],
      },
    ),
    shape(`M${x - 6} ${-13 - up}L${x + 6} ${-13 - up}L${x + 8} ${-1 - up}L${x - 8} ${-1 - up}Z`, hoof),
  ];
  const side = ['-34,-110 -16,-100 -16,-40 -34,-40', dark] as const;
  if (back)
    return {
      body: [
        leg(-15, -60, false, lift),
        leg(15, -60, false),
        shape(even('0,-106 -18,-102 -27,-82 -24,-58 -10,-48 0,-47'), base, { shade: [side] }),
        shape(even('0,-104 -20,-100 -30,-80 -28,-66* 0,-70'), colors.cloth, {
          shade: [['-34,-110 -14,-100 -14,-60 -34,-60', colors.clothDark]],
          lines: [['M-32 -69Q0 -73 32 -69', colors.trim, 5]],
        }),
        shape('-5,-72* 5,-72* 9,-50 7,-24 0,-8* -8,-24 -9,-50', mane, {
          shade: [['-10,-70 -2,-70 -2,-10 -12,-20', mix(mane, ink, 0.3)]],
        }),
      ],
      head: null,
    };
  const dot = (x: number, y: number, width: number, height: number) =>
    shape(oval(x, y, width, height), ink, { soft: true, inner: true });
  return {
    body: [
      leg(-12, -60, true),
      leg(12, -60, true),
      shape(even('0,-106 -20,-102 -28,-82 -25,-60 -12,-50 0,-48'), base, { shade: [side] }),
      leg(-15, -62, false, lift),
      leg(15, -62, false),
      line('M-25 -74Q0 -58 25 -74', colors.trim, 3, inner),
      shape(oval(0, -66, 3.6), seal, { inner: true, edge: 1 }),
    ],
    head: group(
      [0, 10, 0, 1.02],
      shape('-14,-120 0,-126 14,-120 17,-90 0,-78 -17,-90', base, {
        shade: [['-20,-126 -8,-120 -9,-76 -20,-76', dark]],
      }),
      shape('M-13 -112L-15 -130L-4 -118Z', base),
      shape('M13 -112L15 -130L4 -118Z', base),
      shape(even('0,-120 -12,-114 -12,-98 -8,-80 -9,-68 0,-62'), base, {
        shade: [
          ['-16,-118 -6,-116 -4,-64 -16,-60', dark],
          ['-2,-114 3,-114 3,-76 -2,-76', light],
        ],
      }),
      shape('-7,-126 0,-130 7,-126 5,-108 0,-102* -5,-110', mane),
      dot(-9, -98, 2.2, 2.8),
      dot(9, -98, 2.2, 2.8),
      dot(-4, -69, 1.5, 2),
      dot(4, -69, 1.5, 2),
      line('M-11 -89Q0 -85 11 -89M-9 -76Q0 -72 9 -76', colors.trim, 2.4, inner),
    ),
  };
}
