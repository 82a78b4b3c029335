/** What a chapter is named after is seen: a great moment as a picture over the map, and what is told of it. */
import { type MomentName, type Sheet, sheetName, sheetsOf } from '../../art/stories/moments/plan';
import { captions, erasesPicture, fadeIn, fadeOut, movesPicture, type Story, showsPicture, story } from './commands';

/** Their lower part is a dark desk. */
const DARK: readonly MomentName[] = ['years'];

/** Steps in which everything comes to rest, and in which a sheet appears that had to wait for its words. */
const [DRIFT, APPEARS] = [600, 40];

const numbered = (name: MomentName) =>
  sheetsOf(name).map(([sheet, look], index) => ({ id: index + 1, file: sheetName(name, sheet), ...look }));

/** Lays the pictures over the map, where they begin to move. */
function lays(name: MomentName): Story {
  const sheets = numbered(name);
  const opacity = ({ later }: Sheet) => (later ? 0 : 255);
  return [
    ...sheets.map(({ id, file, moves: [x, y] = [0, 0], ...look }) =>
      showsPicture(id, file, { off: [-x, -y], glows: look.glows, opacity: opacity(look) }),
    ),
    ...sheets.flatMap(({ id, moves, ...look }) =>
      moves ? movesPicture(id, { glows: look.glows, opacity: opacity(look) }, DRIFT) : [],
    ),
  ];
}
const takes = (name: MomentName): Story => numbered(name).map(({ id }) => erasesPicture(id));

/** Stays over the map while people speak there. */
export const hangsOver = lays;
export const lifts = takes;

/** From a dark screen to a dark screen. Each text is a page of its own, and brings the next one of the sheets that wait. */
export function scene(name: MomentName, ...pages: string[]): Story {
  const waiting = numbered(name).filter(({ later }) => later);
  const brings = ({ id, glows, moves }: (typeof waiting)[number]) =>
    movesPicture(id, { glows }, moves ? DRIFT : APPEARS);
  return story(
    lays(name),
    fadeIn,
    ...pages.map((page, index) => {
      const next = index ? waiting[index - 1] : undefined;
      return story(next ? brings(next) : [], captions(page, DARK.includes(name)));
    }),
    fadeOut,
    takes(name),
  );
}

/** Goes over from the map to the picture, and back to the map behind its last words; `before` is heard while it is dark. */
export const momentOf = (name: MomentName, before: Story, ...pages: string[]): Story =>
  story(fadeOut, before, scene(name, ...pages), fadeIn);
