/** Marks of a blow that lands: sparks, ink for a critical hit, dust for a fall. */
import { theme } from '../../../src/engine/theme/theme';
import { IMPACT, IMPACTS, type ImpactLook } from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { burst, onCircle, puff, spark } from '../places/effects/marks';
import { chanceAt } from '../places/paint/chance';
import { brush, fill, oval } from '../places/paint/paths';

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

const looks: Readonly<Record<ImpactLook, (pen: Pen) => void>> = { sparks, ink: splash, dust };

export function drawImpacts(pen: Pen): void {
  for (const [place, look] of IMPACTS.entries()) {
    pen.save();
    pen.translate(IMPACT.width / 2, IMPACT.height * (place + 0.5));
    looks[look](pen);
    pen.restore();
  }
}
