/** A plate on a ribbon with good wishes, which hangs over a popup. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { cel } from '../interface/cel';
import { CLOUD_SCROLL } from '../interface/frames';
import { paint, path, rect } from '../interface/shapes';

const { goldLight, ink, seal } = theme.color;

export const PLATE = { width: 820, height: 150 };
const [X, Y] = [410, 74];

/** Draws a plate with four characters. */
export function drawPlate(pen: Pen, words: string, cloth: string = seal, letters: string = goldLight): void {
  const ribbon = mix(cloth, ink, 0.4);
  const at = (side: number, reach: number) => X + side * reach;
  paint(pen, [
    ...[-1, 1].map((side) =>
      cel(
        ribbon,
        `M${at(side, 300)},${Y - 22}H${at(side, 404)}L${at(side, 376)},${Y + 20}L${at(side, 404)},${Y + 62}H${at(side, 300)}Z`,
        [0, -6],
      ),
    ),
    cel(
      cloth,
      `M62,${Y - 66}H758Q774,${Y - 66} 774,${Y - 50}V${Y + 50}Q774,${Y + 66} 758,${Y + 66}H62Q46,${Y + 66} 46,${Y + 50}V${Y - 50}Q46,${Y - 66} 62,${Y - 66}Z`,
      [0, -7],
      4.4,
    ),
    rect(58, Y - 54, 704, 104, 12, { line: letters, width: 3 }),
    ...[-1, 1].map((side) => path(CLOUD_SCROLL, { line: letters, width: 1.3 }, [at(side, 294), Y + 2, -side * 3, 3])),
  ]);
  [...words].forEach((sign, index) => {
    write(pen, sign, X + (index - (words.length - 1) / 2) * 112, Y, 100, letters, { edges: [[ink, 10]] });
  });
}
