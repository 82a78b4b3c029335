/** The marks that portraits are made of. Each part of a portrait is a list of them, back to front. */
import type { Brush, MarkPlace, Tint } from './Brush';

export type Mark = (brush: Brush) => void;
type Shift = readonly [x: number, y: number];

export const paintAll = (brush: Brush, marks: readonly Mark[]): void => {
  for (const mark of marks) mark(brush);
};

/** A shape with a shaded edge and an ink line. `light` is the distance by which its lit face is moved. */
export const shaded =
  (tint: Tint, path: string, light: Shift = [-5, -4], line = 2.2): Mark =>
  (brush) => {
    brush.shaded(path, tint, light);
    if (line) brush.stroke(path, 'ink', line);
  };

export const flat =
  (tint: Tint, path: string, alpha = 1): Mark =>
  (brush) =>
    brush.fill(path, tint, alpha);

export const line =
  (tint: Tint, width: number, path: string, alpha = 1, dashes: readonly number[] = []): Mark =>
  (brush) =>
    brush.stroke(path, tint, width, alpha, dashes);

/** A cord or rod with an ink line on both sides. */
export const rod =
  (tint: Tint, width: number, path: string): Mark =>
  (brush) => {
    brush.stroke(path, 'ink', width + 3.6);
    brush.stroke(path, tint, width);
  };

/** Beads on strings. */
export const beads =
  (path: string, size = 3.6): Mark =>
  (brush) => {
    const dashes = [0, size * 1.75];
    brush.stroke(path, 'ink', size + 1.8, 1, dashes);
    brush.stroke(path, 'goldLight', size, 1, dashes);
  };

/** A strip of cloth along a line, with a seam along its middle. */
export const band =
  (tint: Tint, width: number, path: string, seam?: Tint): Mark =>
  (brush) => {
    brush.pen.lineCap = 'butt';
    brush.stroke(path, 'ink', width + 4);
    brush.stroke(path, tint, width);
    if (seam) brush.stroke(path, seam, 1.6);
    brush.pen.lineCap = 'round';
  };

/** A stroke that is thin at both ends: a strand of hair, a fold, an eyebrow. */
export const wisp = (
  tint: Tint,
  width: number,
  fromX: number,
  fromY: number,
  viaX: number,
  viaY: number,
  toX: number,
  toY: number,
  alpha = 1,
): Mark => {
  const length = Math.hypot(toX - fromX, toY - fromY) || 1;
  const [dx, dy] = [(-(toY - fromY) / length) * width, ((toX - fromX) / length) * width];
  const path =
    `M${fromX},${fromY}Q${viaX + dx},${viaY + dy} ${toX},${toY}` + `Q${viaX - dx},${viaY - dy} ${fromX},${fromY}Z`;
  return flat(tint, path, alpha);
};

const circle = (x: number, y: number, r: number, ry = r) =>
  `M${x - r},${y}a${r},${ry} 0 1 0 ${2 * r},0a${r},${ry} 0 1 0 ${-2 * r},0Z`;

export const disc = (tint: Tint, x: number, y: number, radius: number, line = 2, lightX = -2, lightY = -2): Mark =>
  shaded(tint, circle(x, y, radius), [lightX, lightY], line);

export const at =
  (place: MarkPlace, ...marks: readonly Mark[]): Mark =>
  (brush) =>
    brush.placed(place, () => paintAll(brush, marks));

export const mirrored =
  (...marks: readonly Mark[]): Mark =>
  (brush) =>
    brush.placed([0, 0], () => paintAll(brush, marks), true);

export const bothSides =
  (...marks: readonly Mark[]): Mark =>
  (brush) => {
    paintAll(brush, marks);
    mirrored(...marks)(brush);
  };

/** A small cloud scroll, the pattern of brocade. */
const SCROLL = 'M-12,5H6C13,5 13,-5 6,-5C1,-5 1,1 5,1M1,-4C0,-11 -10,-10 -9,-3C-8,1 -3,0 -4,-4';
export const scroll = (tint: Tint, x: number, y: number, radius: number): Mark =>
  at([x, y, radius * 0.105], line(tint, 2, SCROLL));

/** Rows of scrolls woven into a robe. */
export const brocade =
  (tint: Tint, path: string): Mark =>
  (brush) => {
    if (!brush.brocade) return;
    const woven = brush.color(tint);
    brush.within(path, () => {
      for (let row = 0; row < 7; row++)
        for (let x = -132 + (row % 2) * 22; x < 140; x += 44)
          brush.placed([x, 24 + row * 30, 1.05], () => {
            Object.assign(brush.pen, { globalAlpha: 0.55, strokeStyle: woven, lineWidth: 2 });
            brush.stroke(SCROLL, tint, 2, 0.55);
          });
    });
  };

/** Armour of small plates, `width` x `height` each, in rows that overlap like tiles. */
export const scales =
  (tint: Tint, path: string, width: number, height: number): Mark =>
  (brush) => {
    brush.fill(path, `${tint}-` as Tint);
    const plate = `M1,0H${width - 1}V${height - 4}Q${width / 2},${height + 3} 1,${height - 4}Z`;
    brush.within(path, () => {
      for (let row = 0, y = -4; y < 170; y += height, row++)
        for (let x = -84 + (row % 2 ? width / 2 : 0); x < 84; x += width)
          brush.placed([x, y], () => {
            brush.fill(plate, tint);
            brush.stroke(plate, 'ink', 1.3, 0.7);
            brush.fill(`M3,2H5.6V${height - 5}H3Z`, `${tint}+` as Tint, 0.8);
          });
      brush.fill('M24,-10C60,40 60,130 50,220H100V-10Z', 'ink', 0.15);
    });
    brush.stroke(path, 'ink', 2.2);
  };

/** The edge of a coat, set with feathers. */
export const feathered =
  (path: string): Mark =>
  (brush) =>
    brush.within(path, () => {
      for (let row = 0, y = 34; y < 210; y += 22, row++)
        for (let x = -140 + (row % 2) * 9; x < -30; x += 18)
          brush.placed([x, y], () => brush.stroke('M-9,-10C-9,4 -4,9 0,11C4,9 9,4 9,-10', 'paperLine', 1.8, 0.75));
    });

/** Fur of many tufts that grow into one another. */
export const fur =
  (tint: Tint, tufts: readonly (readonly [x: number, y: number, radius: number])[]): Mark =>
  (brush) => {
    for (const [x, y, r] of tufts) brush.fill(circle(x, y, r + 2.2), 'ink');
    for (const [x, y, r] of tufts) brush.fill(circle(x, y, r), `${tint}-` as Tint);
    for (const [x, y, r] of tufts) brush.fill(circle(x - 2, y - 2.5, r - 2), tint);
  };

export const flower = (x: number, y: number, radius: number, tint: Tint): Mark =>
  at(
    [x, y],
    ...[0, 1, 2, 3, 4].map((petal) => {
      const angle = (petal * 72 * Math.PI) / 180;
      return disc(tint, Math.sin(angle) * radius * 0.62, -Math.cos(angle) * radius * 0.62, radius * 0.5, 1.4, -1, -1);
    }),
    disc('goldLight', 0, 0, radius * 0.28, 1.2, 0, 0),
  );

export const hairLoop = (x: number, y: number, width: number, height: number, angle: number): Mark =>
  at(
    [x, y, 1, angle],
    line('ink', 15, circle(0, 0, width, height)),
    line('hair', 10.6, circle(0, 0, width, height)),
    line(
      'hair++',
      1.4,
      `M${-width - 2},6C${-width - 2},${-height - 6} ${width + 2},${-height - 6} ${width + 2},6`,
      0.8,
    ),
  );

/** The tail feather of a pheasant, as generals wear them. */
export const pheasantPlume = (path: string): Mark[] => [
  line('ink', 12, path),
  line('bronze', 8, path),
  line('goldLight', 8, path, 1, [2.6, 9]),
  line('ink', 1.3, path, 0.7),
];

export const pole = (tint: Tint, width: number): Mark =>
  shaded(tint, `M${-width / 2},30H${width / 2}V420H${-width / 2}Z`, [-2.4, 0], 2);

export const tassel = (tint: Tint, y: number): Mark =>
  at([0, y], shaded(tint, 'M-7,0C-17,12 -18,26 -15,44L-7,36L-1,50L6,36L14,44C17,26 16,12 7,0Z', [-3, -2], 2));

export const arrow = (x: number, y: number): Mark =>
  at(
    [x, y],
    line('ink', 3, 'M0,0V110'),
    shaded('white', 'M0,-8L8,2V34L0,26L-8,34V2Z', [-3, 0], 1.8),
    line('ink', 1.4, 'M0,-8V26'),
  );

export const hand = (x: number, y: number): Mark =>
  at(
    [x, y],
    shaded('skin', 'M16,-6C4,-12 -10,-8 -12,0C-15,6 -13,20 -6,24C4,28 14,24 20,16Z', [-2, -2], 1.8),
    line('ink', 1.4, 'M-12,4C-6,2 0,2 5,4M-12,11C-6,9 0,9 5,11M-10,18C-5,16 0,16 4,18', 0.8),
  );
