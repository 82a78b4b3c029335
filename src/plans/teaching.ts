/** Positions in the room for teaching and on its round board: the pupils, and the light that flows to them. */
import { mix } from '../engine/theme/mix';
import { theme } from '../engine/theme/theme';

const { lacquer, lacquerLight, night } = theme.color;

/** The picture of the room, and the colours above and below it in higher windows. */
export const ROOM = {
  width: 2560,
  height: 1080,
  beam: mix(lacquer, night, 0.42),
  floor: mix(lacquerLight, night, 0.45),
} as const;

/** Size of the board's picture with its glow, radius of the board, and distance of the pupils from its centre. */
export const ROUND_BOARD = { size: 1040, radius: 446, pupils: 286 } as const;

/** Angles of the pupils in degrees, clockwise from the right. The first is at the top. */
export const PUPIL_ANGLES = [-90, -18, 54, 126, 198] as const;

export function onBoard(degrees: number, far: number): readonly [x: number, y: number] {
  const turn = (degrees * Math.PI) / 180;
  return [Math.cos(turn) * far, Math.sin(turn) * far];
}

/**
 * Edges and middle line of a stream of light, as curves with four points: the angle relative to the pupil, and the
 * distance from the centre.
 */
export const STREAM = {
  left: [
    [-70, 104],
    [-62, 190],
    [-26, 262],
    [0, ROUND_BOARD.pupils],
  ],
  right: [
    [-40, 104],
    [-40, 170],
    [-18, 236],
    [0, ROUND_BOARD.pupils],
  ],
  middle: [
    [-55, 104],
    [-51, 180],
    [-22, 249],
    [0, ROUND_BOARD.pupils],
  ],
} as const;

/**
 * A point on the middle line of the stream to the pupil at angle `place`. `share` goes from 0 at the centre to 1 at the
 * pupil.
 */
export function inStream(place: number, share: number): readonly [x: number, y: number] {
  const rest = 1 - share;
  const weights = [rest ** 3, 3 * rest ** 2 * share, 3 * rest * share ** 2, share ** 3];
  const points = STREAM.middle.map(([degrees, far]) => onBoard(place + degrees, far));
  const along = (axis: 0 | 1) => points.reduce((sum, point, index) => sum + point[axis] * weights[index]!, 0);
  return [along(0), along(1)];
}
