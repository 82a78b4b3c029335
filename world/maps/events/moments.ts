/** Shows the great moment after which a chapter is named: pictures over the map, with a few words. */
import { type MomentName, type Sheet, SILK, sheetName, sheetsOf } from '../../art/stories/moments/plan';
import {
  captions,
  erasesPicture,
  fadeIn,
  fadeOut,
  movesPicture,
  type Story,
  script,
  showsPicture,
  story,
} from './commands';

/** Moments whose pictures are dark below, where the words stand. */
const DARK: readonly MomentName[] = ['years'];
/** Mist is no picture of its own: it lies over the map, whatever shape the stage has. */
const VEIL: MomentName = 'mist';
/** Height of the pictures as they were painted. */
const HEIGHT = 1080;

/** Steps until all pictures have come to rest, and until a picture that waited for its words has appeared. */
const DRIFT = 600;
const APPEARS = 40;

interface Laid extends Sheet {
  file: string;
  /** Distance from the usual place. */
  off?: readonly [x: number, y: number];
}
/** The sheets of a moment, and the silk below them, which also hides what moves out of the picture. */
const numbered = (name: MomentName) => {
  const sheets: Laid[] = sheetsOf(name).map(([sheet, look]) => ({ file: sheetName(name, sheet), ...look }));
  const silk: Laid[] = name === VEIL ? [] : [{ file: SILK, off: [0, HEIGHT] }];
  return [...sheets, ...silk].map((look, index) => ({
    id: index + 1,
    keepsTop: !DARK.includes(name),
    stretches: name === VEIL,
    ...look,
  }));
};

/** Lays the pictures over the map, where they begin to move. */
function lays(name: MomentName): Story {
  const sheets = numbered(name);
  const opacity = ({ later }: Sheet) => (later ? 0 : 255);
  return [
    ...sheets.flatMap(({ id, file, moves: [x, y] = [0, 0], off = [-x, -y], ...look }) =>
      showsPicture(id, file, { ...look, off, opacity: opacity(look) }),
    ),
    ...sheets.flatMap(({ id, moves, ...look }) =>
      moves ? movesPicture(id, { ...look, opacity: opacity(look) }, DRIFT) : [],
    ),
  ];
}
const takes = (name: MomentName): Story => numbered(name).map(({ id }) => erasesPicture(id));

/** Loads the pictures of a moment that will soon be told, while the network has nothing else to bring. */
export const loadsMoment = (name: MomentName): Story =>
  script(`Command.loadPictures(${numbered(name).map(({ file }) => `'${file}'`)})`);

/** Keeps the pictures over the map while people speak, until `lifts` takes them away. */
export const hangsOver = lays;
export const lifts = takes;

/**
 * A scene that begins and ends with a dark screen. Each text is a page of its own,
 * and from the second one on brings in the next of the pictures that wait.
 */
export function scene(name: MomentName, ...pages: string[]): Story {
  const waiting = numbered(name).filter(({ later }) => later);
  const brings = ({ id, moves, ...look }: (typeof waiting)[number]) => movesPicture(id, look, moves ? DRIFT : APPEARS);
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

/** Leads from the map to the pictures and back to the map. `before` is told while the screen is dark. */
export const momentOf = (name: MomentName, before: Story, ...pages: string[]): Story =>
  story(fadeOut, before, scene(name, ...pages), fadeIn);
