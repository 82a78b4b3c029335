/** The ladder's page and lists: chests of rewards, the button for another opponent, medals and rows of the best. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { drawGlyph, type OutlineName } from '../emblems/emblem';
import { disc, inset, paint, path, rect } from '../interface/shapes';
import type { Pictures } from '../painted';

const { ink, lacquer, lacquerLight, gold, goldLight, seal, paper, paperDeep, paperLine, jade } = theme.color;

const CHEST = [108, 96] as const;
const chest = (color: string): Pictures[string] => ({
  size: CHEST,
  draw: (pen) =>
    paint(pen, [
      path('M10,42Q10,8 54,8T98,42Z', { fill: mix(color, paper, 0.2), line: ink, width: 4 }),
      rect(8, 42, 92, 46, 4, { fill: color, line: ink, width: 4 }),
      path('M24,14V86M84,14V86', { line: gold, width: 9 }),
      path('M8,42H100', { line: ink, width: 5 }),
      rect(40, 30, 28, 30, 4, { fill: goldLight, line: ink, width: 3 }),
      disc(54, 44, 4, { fill: ink }),
    ]),
});

const AGAIN = 72;
const ARROWS = 'M21,33A15,15 0 0 1 49,27M51,33A15,15 0 0 1 23,39';
const HEADS = 'M53,17V31H39ZM19,49V35H33Z';

/** The button for other opponents, in three states: two arrows that run in a circle. */
function again(pen: Pen): void {
  [lacquerLight, mix(lacquerLight, gold, 0.2), mix(lacquerLight, seal, 0.6)].forEach((face, state) => {
    const thick = state === 2 ? 0 : 4;
    pen.save();
    pen.translate(0, AGAIN * state);
    paint(pen, [
      rect(0, 0, AGAIN, AGAIN, 9, { fill: ink }),
      rect(2, 2, AGAIN - 4, AGAIN - 4, 7.5, { fill: lacquer }),
      rect(2, 2, AGAIN - 4, AGAIN - 4 - thick, 7.5, { fill: face }),
      rect(8, 8, AGAIN - 16, AGAIN - 16 - thick, 4, { line: gold, width: 1.8 }),
      path(ARROWS, { line: goldLight, width: 5 }, [0, 3 - thick / 2]),
      path(HEADS, { fill: goldLight }, [0, 3 - thick / 2]),
    ]);
    pen.restore();
  });
}

// ---------------------------------------------------------------- rewards by rank

const ROW = [1040, 148] as const;
/** Ground and edge of the rows: first place, the places behind it, the next ones, all others. */
const rows = [
  [mix(lacquerLight, seal, 0.45), gold],
  [mix(paper, goldLight, 0.3), gold],
  [mix(paper, jade, 0.16), jade],
  [mix(paper, paperDeep, 0.5), paperLine],
] as const;

const row = ([ground, edge]: (typeof rows)[number]): Pictures[string] => ({
  size: ROW,
  draw: (pen) =>
    paint(pen, [
      inset(ROW, 1, 10, { fill: ink }),
      inset(ROW, 3, 8, { fill: edge }),
      inset(ROW, 7, 6, { fill: ground }),
      inset(ROW, 12, 4, { line: mix(edge, ground, 0.4), width: 2 }),
    ]),
});

const MEDAL = 112;
/** Medals by group of places: numbers for the first three, helmets and shields for the others. */
const medals: readonly (readonly [color: string, sign: string | OutlineName])[] = [
  [theme.quality[5]!, '一'],
  ['#aeb6ba', '二'],
  ['#b5713c', '三'],
  [theme.quality[4]!, 'light-helm'],
  [theme.quality[3]!, 'light-helm'],
  [theme.quality[2]!, 'round-shield'],
  [theme.quality[1]!, 'round-shield'],
];

const medal = ([color, sign]: (typeof medals)[number]): Pictures[string] => ({
  size: [MEDAL, MEDAL],
  draw(pen) {
    const ribbon = (side: 1 | -1) =>
      path('M-6,58L-30,104L-18,100L-10,110L14,66Z', { fill: seal, line: ink, width: 2.4 }, [MEDAL / 2, 0, side, 1]);
    paint(pen, [
      ribbon(1),
      ribbon(-1),
      disc(56, 48, 44, { fill: ink }),
      disc(56, 48, 41.5, { fill: mix(color, goldLight, 0.45) }),
      disc(56, 48, 35, { fill: ink }),
      disc(56, 48, 33, { fill: mix(color, ink, 0.12) }),
      disc(52, 43, 27, { fill: mix(color, paper, 0.22) }),
    ]);
    if (sign.length > 1) drawGlyph(pen, sign as OutlineName, 35, 27, 42, mix(ink, color, 0.15));
    else write(pen, sign, 56, 50, 48, ink);
  },
});

const numbered = (name: string, pictures: readonly Pictures[string][]): Pictures =>
  Object.fromEntries(pictures.map((picture, index) => [`${name}${index}`, picture]));

export const ladderPictures: Pictures = {
  chest_season: chest(seal),
  chest_daily: chest(mix(lacquerLight, gold, 0.25)),
  again: { size: [AGAIN, AGAIN * 3], draw: again },
  ...numbered('reward_row', rows.map(row)),
  ...numbered('rank', medals.map(medal)),
};
