/** Places in the quiet room and on its round board: the pupils, and the light that flows to them. */
import { mix } from '../engine/theme/mix';
import { theme } from '../engine/theme/theme';

const { lacquer, lacquerLight, night } = theme.color;

/** The picture of the room, and the colours above and below it where the window is higher. */
export const ROOM = {
  width: 2560,
  height: 1080,
  beam: mix(lacquer, night, 0.42),
  floor: mix(lacquerLight, night, 0.45),
} as const;

/** The board's picture with the shine around it, and the distance of the pupils from its middle. */
export const BOARD = { size: 1040, radius: 446, pupils: 286 } as const;

/** The pupils' places clockwise from the top, in degrees from the right. */
export const PLACES = [-90, -18, 54, 126, 198] as const;

export function onBoard(degrees: number, far: number): readonly [x: number, y: number] {
  const turn = (degrees * Math.PI) / 180;
  return [Math.cos(turn) * far, Math.sin(turn) * far];
}

/**
 * Both banks of a stream and its middle: four points of a curve, in degrees before its place and as far from the middle.
 */
export const STREAM = {
  left: [
    [-70, 104],
    [-62, 190],
    [-26, 262],
    [0, BOARD.pupils],
  ],
  right: [
    [-40, 104],
    [-40, 170],
    [-18, 236],
    [0, BOARD.pupils],
  ],
  middle: [
    [-55, 104],
    [-51, 180],
    [-22, 249],
    [0, BOARD.pupils],
  ],
} as const;

/** A point of the light on its way from the middle (0) to the pupil at a place (1). */
export function inStream(place: number, share: number): readonly [x: number, y: number] {
  const rest = 1 - share;
  const weights = [rest ** 3, 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
  const points = STREAM.middle.map(([degrees, far]) => onBoard(place + degrees, far));
  const along = (axis: 0 | 1) => points.reduce((sum, point, index) => sum + point[axis] * weights[index]!, 0);
  return [along(0), along(1)];
}
