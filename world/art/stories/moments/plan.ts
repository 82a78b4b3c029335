/**
 * Sheets of the great moments, which the story shows as pictures over the map. The farthest sheet of a moment comes
 * first. The files beside this one draw them.
 */

export interface Sheet {
  /** Pixels by which the sheet moves until it rests at its drawn place. Near things move farther than distant ones. */
  moves?: readonly [x: number, y: number];
  /** True to add its colours to the sheets behind it, as light does. */
  glows?: true;
  /** True for a sheet that appears later, when the text speaks of it. */
  later?: true;
}

const still: Sheet = {};
const sparks = (x: number): Sheet => ({ moves: [x, -340], glows: true });
const petals: Sheet = { moves: [-260, 400] };

export const moments = {
  firewood: { camp: still, riders: still, hiccup: { later: true } },
  sixteen: { night: still, morning: { later: true }, sparks: sparks(300), petals },
  scarves: { land: still, sparks: sparks(260), wanderer: { later: true } },
  oath: { far: still, boughs: { moves: [0, 36] }, petals },
  palace: { sky: still, field: { moves: [0, -30] }, fireflies: { moves: [-180, -60], glows: true } },
  duel: { sky: still, riders: { moves: [-60, 0] }, brothers: { moves: [70, 0] }, weeds: { moves: [0, -40] } },
  granary: { sky: still, hill: { moves: [0, -30] }, sparks: sparks(260) },
  years: {
    table: still,
    picture1: still,
    picture2: { later: true },
    picture3: { later: true },
    brothers: { moves: [900, 0], later: true },
  },
  bowang: { land: still, reeds: { moves: [0, -36] }, sparks: sparks(300) },
  redCliffs: { sky: still, fireships: { moves: [150, -10] }, shore: still, sparks: sparks(-260) },
  mist: { veil: still, banks: { moves: [280, 0] } },
  ending: { night: still, boat: { moves: [90, 6] }, 'way back': still, petals },
} satisfies Record<string, Record<string, Sheet>>;

export type MomentName = keyof typeof moments;

export const sheetsOf = (name: MomentName): [sheet: string, Sheet][] => Object.entries(moments[name]);

export const sheetName = (moment: string, sheet: string): string => `${moment}-${sheet.replace(' ', '-')}`;

/** Name of the silk on which the pictures are mounted. It shows below them on a tablet. */
export const SILK = 'silk';
