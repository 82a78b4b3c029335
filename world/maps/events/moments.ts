/** What a chapter is named after is seen: a great moment as a picture over the map, and what is told of it. */
import { type MomentName, sheetName, sheetsOf } from '../../art/stories/moments/plan';
import { captions, erasesPicture, fadeIn, fadeOut, movesPicture, type Story, showsPicture, story } from './commands';

/** Steps in which everything comes to rest, and in which a sheet appears that had to wait for its words. */
const [DRIFT, APPEARS] = [600, 40];

/**
 * Goes over to the picture, and back to the map behind its last words; `before` is heard while it is dark. Each text is a
 * page of its own, and brings the next one of the sheets that wait.
 */
export function momentOf(name: MomentName, before: Story, ...pages: string[]): Story {
  const sheets = sheetsOf(name).map(([sheet, look], index) => ({
    id: index + 1,
    file: sheetName(name, sheet),
    ...look,
  }));
  const waiting = sheets.filter(({ later }) => later);
  const drifts = sheets.filter(({ moves }) => moves);
  return story(
    fadeOut,
    before,
    sheets.map(({ id, file, moves: [x, y] = [0, 0], glows, later }) =>
      showsPicture(id, file, { off: [-x, -y], glows, opacity: later ? 0 : 255 }),
    ),
    drifts.map(({ id, glows, later }) => movesPicture(id, { glows, opacity: later ? 0 : 255 }, DRIFT)),
    fadeIn,
    ...pages.map((page, index) => {
      const next = index && waiting[index - 1];
      return story(
        next ? movesPicture(next.id, { glows: next.glows }, next.moves ? DRIFT : APPEARS) : [],
        captions(page),
      );
    }),
    fadeOut,
    sheets.map(({ id }) => erasesPicture(id)),
    fadeIn,
  );
}
