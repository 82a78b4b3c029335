/** Draws the small pictures of the screens: signs with names, words written with the brush, plates and frames. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AtlasPicture } from '../atlas';
import { type Pen, write } from '../canvas';
import { drawEmblem, drawGlyph, type Emblem, type OutlineName } from '../emblems/emblem';
import { toast } from '../interface/controls';
import { frame } from '../interface/frames';
import { disc, group, inset, paint, rect, type Shape } from '../interface/shapes';

export const {
  paper,
  paperDeep,
  paperLine,
  ink,
  inkSoft,
  lacquer,
  lacquerLight,
  gold,
  goldLight,
  seal,
  jade,
  night,
  mist,
} = theme.color;

export type Size = readonly [width: number, height: number];

export const picture = (name: string, [width, height]: Size, draw: (pen: Pen) => void): AtlasPicture => ({
  name: `${name}.png`,
  width,
  height,
  draw,
});

export const shapes = (name: string, size: Size, ...drawn: readonly Shape[]): AtlasPicture =>
  picture(name, size, (pen) => paint(pen, drawn));

/** A picture that holds all states of a part, one below the other. */
export function states(
  name: string,
  [width, height]: Size,
  count: number,
  draw: (size: Size, state: number) => readonly Shape[],
): AtlasPicture {
  const all = Array.from({ length: count }, (_, state) => group([0, height * state], ...draw([width, height], state)));
  return shapes(name, [width, height * count], ...all);
}

const MENU: Size = [132, 150];
/** Measures of the plate with the name, below a sign. */
const CAPTION = { middle: 129, height: 40, letter: 33, margin: 12 };

/**
 * Look of a sign on the map: "lit" is red all over, for what matters most or is open now; "waits" has a red name,
 * because there is something new behind it.
 */
export type SignLook = 'plain' | 'lit' | 'waits';

function caption(pen: Pen, text: string, look: SignLook, width: number): void {
  const { middle, height, letter } = CAPTION;
  const [left, top] = [(MENU[0] - width) / 2, middle - height / 2];
  const isRed = look !== 'plain';
  paint(pen, [
    rect(left, top, width, height, 8, { fill: isRed ? seal : mix(lacquer, ink, 0.25) }),
    rect(left + 3, top + 3, width - 6, height - 6, 5.5, { line: isRed ? goldLight : gold, width: 1.6 }),
  ]);
  write(pen, text, MENU[0] / 2, middle + 1, letter, '#ffffff', { face: 'hand' });
}
const widthOf = (text: string) => Math.max(84, [...text].length * CAPTION.letter + CAPTION.margin * 2);

/** A plate with a name, without the sign: for signs whose name changes. */
export function menuCaption(name: string, text: string): AtlasPicture {
  const size: Size = [widthOf(text), CAPTION.height];
  return picture(name, size, (pen) => {
    pen.translate((size[0] - MENU[0]) / 2, CAPTION.height / 2 - CAPTION.middle);
    caption(pen, text, 'waits', size[0]);
  });
}

/** A button that lies over the map: a round lacquer plate with a thing on it, and its name below. */
export function menuSign(
  name: string,
  text: string,
  emblem: Emblem,
  looks: readonly SignLook[] = ['plain'],
): AtlasPicture {
  const [width, height] = MENU;
  return picture(name, [width, height * looks.length], (pen) => {
    looks.forEach((look, state) => {
      const on = look === 'lit';
      pen.save();
      pen.translate(0, height * state);
      paint(pen, [
        disc(66, 60, 59, { fill: ink }),
        disc(66, 60, 56, { fill: on ? goldLight : gold }),
        disc(66, 60, 51, { fill: mix(lacquer, ink, 0.3) }),
        disc(66, 58, 50, { fill: on ? seal : lacquerLight }),
        disc(66, 58, 44, { line: on ? goldLight : gold, width: 1.6, alpha: 0.7 }),
      ]);
      drawEmblem(pen, emblem, 29, 16, 74);
      if (text) caption(pen, text, look, Math.min(MENU[0], widthOf(text)));
      pen.restore();
    });
  });
}

/** A sign in gold on a small lacquer plate. */
export const roundSign = (name: string, glyph: OutlineName, size = 56, face: string = lacquerLight): AtlasPicture =>
  picture(name, [size, size], (pen) => {
    const middle = size / 2;
    paint(pen, [
      disc(middle, middle, middle, { fill: ink }),
      disc(middle, middle, middle - 3, { fill: face, line: gold, width: 2 }),
    ]);
    drawGlyph(pen, glyph, size * 0.2, size * 0.2, size * 0.6);
  });

export const icon = (name: string, emblem: Emblem, size = 64): AtlasPicture =>
  picture(name, [size, size], (pen) => drawEmblem(pen, emblem, 0, 0, size));

/** Words written with the brush, in gold with an ink edge. */
export const words = (name: string, text: string, size: number, color: string = goldLight): AtlasPicture =>
  picture(name, [Math.ceil([...text].length * size * 1.02 + 24), Math.ceil(size * 1.3)], (pen) => {
    write(pen, text, ([...text].length * size * 1.02 + 24) / 2, size * 0.65, size, color, {
      edges: [[ink, size * 0.2]],
    });
  });

/** A heading on a ribbon. */
export function heading(name: string, text: string, face: string = seal): AtlasPicture {
  const size: Size = [560, 96];
  return picture(name, size, (pen) => {
    paint(pen, toast(size, 0, face));
    write(pen, text, size[0] / 2, size[1] / 2 + 2, 64, goldLight, { edges: [[mix(face, ink, 0.6), 10]] });
  });
}

/** A small sign with one or two words on it. */
export const tag = (name: string, text: string, face: string, [width, height]: Size = [44, 44]): AtlasPicture =>
  picture(name, [width, height], (pen) => {
    paint(pen, [
      inset([width, height], 0, 8, { fill: ink }),
      inset([width, height], 2, 6.5, { fill: face }),
      inset([width, height], 4.5, 4.5, { line: mix(face, paper, 0.55), width: 1.4 }),
    ]);
    const room = Math.min(height * 0.72, (width - 10) / [...text].length);
    write(pen, text, width / 2, height / 2, room, paper, { face: 'hand' });
  });

/** A panel of the given colour in a lacquer frame. */
export const panel = (name: string, size: Size, ground: string, corner: 0 | 1 | 2 = 1): AtlasPicture =>
  shapes(name, size, inset(size, 2, 10, { fill: ground }), ...frame(size, lacquer, corner));

/** A plain box to hold texts or a picture. */
export const box = (name: string, size: Size, fill: string, line: string, alpha = 1): AtlasPicture =>
  shapes(name, size, inset(size, 1, 7, { fill, alpha }), inset(size, 1, 7, { line, width: 2 }));
