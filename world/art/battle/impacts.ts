/** Marks of a blow that lands: sparks, ink for a critical hit, dust for a fall. */
import { theme } from '../../../src/engine/theme/theme';
import { IMPACT, IMPACTS, type ImpactLook } from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { blade, burst, onCircle, puff, spark } from '../places/effects/marks';
import { chanceAt } from '../places/paint/chance';
import { brush, fill, oval, placed } from '../places/paint/paths';

const { ink, seal, paper, paperDeep, goldLight } = theme.color;

function sparks(pen: Pen): void {
  burst(pen, 0, 0, 92, seal, 6, 9);
  for (let index = 0; index < 10; index++)
    spark(pen, ...onCircle(index * 36 + 14, 84 + 44 * chanceAt(index, 3, 1), 0.72), 12, goldLight);
}

/** A splash of ink, as from a brush that hits the paper: long drops to all sides, and small ones beyond them. */
function splash(pen: Pen): void {
  for (const [size, look] of [
    [1, ink],
    [0.72, seal],
  ] as const) {
    fill(pen, oval(0, 0, 66 * size, 48 * size), look);
    for (let drop = 0; drop < 17; drop++) {
      const angle = drop * 21.2 + 9 * chanceAt(drop, 5, 1);
      const far = (66 + 74 * chanceAt(drop, 5, 2)) * size;
      brush(
        pen,
        [onCircle(angle, 20, 0.7), onCircle(angle, far * 0.6, 0.7), onCircle(angle, far, 0.7)],
        26 * size,
        look,
      );
      if (size === 1) fill(pen, oval(...onCircle(angle + 5, far + 12, 0.7), 3 + 4 * chanceAt(drop, 5, 3)), look);
    }
  }
}

function dust(pen: Pen): void {
  for (let index = 0; index < 9; index++) {
    const side = index / 4 - 1;
    puff(
      pen,
      side * 112,
      14 - 34 * (1 - side * side) * chanceAt(index, 7, 1),
      22 + 14 * chanceAt(index, 7, 2),
      index % 3 ? paperDeep : paper,
    );
  }
}

/** Long sparks that fly on to the right, in the direction of a blow. */
function flying(pen: Pen, x: number, y: number, count: number, reach: number): void {
  for (let index = 0; index < count; index++) {
    const angle = -58 + (116 * index) / (count - 1) + 8 * chanceAt(index, 11, 1);
    const far = reach * (index % 2 ? 0.72 : 1) * (0.86 + 0.14 * chanceAt(index, 11, 2));
    const trace = [0.36, 0.8, 1].map((share): [number, number] => {
      const [right, down] = onCircle(angle, far * share, 0.8);
      return [x + right, y + down];
    });
    for (const [width, look] of [
      [10, index % 2 ? seal : ink],
      [6, goldLight],
    ] as const)
      brush(pen, trace, width, look, (share) => (1 - share) * Math.min(1, share * 5));
  }
}

/** The trace of a blade that has come from the left, and the light where it strikes. */
function cut(pen: Pen): void {
  flying(pen, 0, 2, 9, 116);
  placed(pen, -90, 0, 1, () => blade(pen, { radius: 114, from: -76, to: 76, width: 38, flat: 0.95 }, seal));
  burst(pen, 12, 4, 36, seal, 6, 8);
}

/** The trace of a heavier blade, and the ink that splashes from it. */
function cleave(pen: Pen): void {
  placed(pen, 12, 0, 0.8, () => splash(pen));
  flying(pen, 8, 0, 11, 124);
  placed(pen, -112, 0, 1, () => blade(pen, { radius: 144, from: -48, to: 48, width: 56, flat: 1 }, seal));
  burst(pen, 20, 4, 46, seal, 6, 9);
}

const looks: Readonly<Record<ImpactLook, (pen: Pen) => void>> = { sparks, ink: splash, dust, cut, cleave };

export function drawImpacts(pen: Pen): void {
  for (const [place, look] of IMPACTS.entries()) {
    pen.save();
    pen.translate(IMPACT.width / 2, IMPACT.height * (place + 0.5));
    looks[look](pen);
    pen.restore();
  }
}
