/** Round buttons of the drill: to the soldiers, the flags and the camp, for help, and for more. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { drawGlyph, type OutlineName } from '../emblems/emblem';
import { disc, paint, path } from '../interface/shapes';
import type { Pictures } from '../painted';

const { ink, gold, goldLight, jade, lacquerLight, paper, seal } = theme.color;

/** Colours of a round button: normal, under the pointer, pressed. */
const LACQUER = [lacquerLight, mix(lacquerLight, gold, 0.2), mix(lacquerLight, seal, 0.6)];
const JADE = [jade, mix(jade, goldLight, 0.2), mix(jade, ink, 0.2)];

/** A round button in three states, one below the other. The pressed one is flat. */
export const roundButton = (
  size: number,
  sign: (pen: Pen, lift: number) => void,
  faces = LACQUER,
): Pictures[string] => ({
  size: [size, size * faces.length],
  draw(pen) {
    const middle = size / 2;
    faces.forEach((face, state) => {
      const thick = state === 2 ? 0 : size * 0.06;
      pen.save();
      pen.translate(0, size * state);
      paint(pen, [
        disc(middle, middle, middle - 1, { fill: ink }),
        disc(middle, middle, middle - 3, { fill: gold }),
        disc(middle, middle, middle - 6, { fill: mix(face, ink, 0.4) }),
        disc(middle, middle - thick / 2, middle - 6 - thick / 2, { fill: face }),
      ]);
      sign(pen, thick / 2);
      pen.restore();
    });
  },
});

const WAY = 108;
const GLYPH = 60;
const way = (glyph: OutlineName) =>
  roundButton(WAY, (pen, lift) => drawGlyph(pen, glyph, (WAY - GLYPH) / 2, (WAY - GLYPH) / 2 - lift, GLYPH));

const HELP = 72;
const CROSS = 'M22,36H50M36,22V50';

export const hubPictures: Pictures = {
  way_soldiers: way('light-helm'),
  way_flags: way('flying-flag'),
  way_camp: way('camping-tent'),
  more: roundButton(HELP, (pen, lift) => paint(pen, [path(CROSS, { line: paper, width: 6 }, [0, -lift])]), JADE),
  help: roundButton(HELP, (pen, lift) => write(pen, '?', HELP / 2, HELP / 2 - lift, 44, goldLight, { face: 'hand' })),
};
