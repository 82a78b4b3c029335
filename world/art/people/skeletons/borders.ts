/** Lights that run around the frames of rare things, and stars that glint on them; 0, 0 is the frame's middle. */

import type { NumberKey, PartEntry, PartTracks } from '../../../../src/engine/skeleton/format';
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Pen } from '../../places/paint/paths';
import { sway } from './keys';
import type { Puppet } from './Puppet';

/** Half the edge of a frame around an item. */
const HALF = 64;
const TURN = 2400;
const { quality, color } = theme;

function glow(pen: Pen, tint: string, radius: number, stretch = 1): void {
  const light = pen.createRadialGradient(0, 0, 0, 0, 0, radius);
  light.addColorStop(0, '#ffffff');
  light.addColorStop(0.25, `${mix(tint, color.paper, 0.5)}dd`);
  light.addColorStop(0.6, `${tint}55`);
  light.addColorStop(1, `${tint}00`);
  pen.save();
  pen.scale(stretch, 1);
  pen.fillStyle = light;
  pen.fillRect(-radius, -radius, radius * 2, radius * 2);
  pen.restore();
}

function edge(pen: Pen, tint: string): void {
  for (const [width, alpha] of [
    [12, '22'],
    [8, '33'],
    [4, '88'],
    [1.6, 'ee'],
  ] as const) {
    pen.strokeStyle = `${tint}${alpha}`;
    pen.lineWidth = width;
    pen.beginPath();
    pen.roundRect(-HALF, -HALF, HALF * 2, HALF * 2, 9);
    pen.stroke();
  }
}

/** Movement once around the frame. `start` is the share of the way at which it begins. */
function course(start: number): Pick<PartTracks, 'x' | 'y' | 'rotation'> {
  const corners = [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ] as const;
  const at = (way: number) => {
    const side = Math.floor(way * 4) % 4;
    const share = (way * 4) % 1;
    const [from, to] = [corners[side]!, corners[(side + 1) % 4]!];
    return [0, 1].map((axis) => (from[axis]! + (to[axis]! - from[axis]!) * share) * HALF) as [number, number];
  };
  // Keys stand at the corners, and at the start and end of the way.
  const turns = [0, 1, 2, 3, 4]
    .map((corner) => (corner / 4 - start + 2) % 1)
    .filter((way) => way > 0.001 && way < 0.999);
  const ways = [0, ...turns.sort((one, other) => one - other), 1];
  const keys = (axis: 0 | 1): NumberKey[] => ways.map((way) => [way * TURN, at((way + start) % 1)[axis], 'linear']);
  const sides: NumberKey[] = ways
    .slice(0, -1)
    .map((way) => [way * TURN, (Math.floor(((way + start + 0.001) % 1) * 4) % 2) * 90, 'hold']);
  return { x: keys(0), y: keys(1), rotation: sides };
}

function runningLight(tint: string): Puppet {
  const tail = [0, 0.022, 0.044, 0.066];
  const lights = [0, 0.5].flatMap((start) =>
    tail.map((behind, index) => ({
      name: `light${start * 2}${index}`,
      start: (start - behind + 1) % 1,
      size: 1 - index * 0.2,
    })),
  );
  return {
    pictures: { edge: (pen) => edge(pen, tint), light: (pen) => glow(pen, tint, 17, 1.5) },
    parts: [
      { name: 'edge', blend: 'add' },
      ...lights.map(
        ({ name, size }): PartEntry => ({
          name,
          picture: 'light',
          blend: 'add',
          scaleX: size,
          scaleY: size,
          alpha: size,
        }),
      ),
    ],
    animations: {
      run: {
        ms: TURN,
        tracks: {
          edge: { alpha: sway(TURN, 0.55, 1, 2) },
          ...Object.fromEntries(lights.map(({ name, start }) => [name, course(start)])),
        },
      },
    },
    bounds: [-HALF - 6, -HALF - 6, HALF * 2 + 12, HALF * 2 + 12],
  };
}

function star(pen: Pen, tint: string): void {
  glow(pen, tint, 12);
  pen.fillStyle = '#ffffff';
  pen.beginPath();
  for (let point = 0; point < 8; point++) {
    const radius = point % 2 ? 2.2 : point % 4 ? 9 : 14;
    pen.lineTo(Math.sin((point * Math.PI) / 4) * radius, -Math.cos((point * Math.PI) / 4) * radius);
  }
  pen.fill();
}

const STARS = [
  [-50, -48, 1, 0],
  [46, -52, 0.7, 900],
  [54, 2, 1, 1500],
  [-44, 50, 0.65, 2100],
] as const;
const STAR_TIME = 3000;

function glint(start: number): PartTracks {
  const flash: NumberKey[] = [
    [0, 0],
    [start, 0],
    [start + 280, 1],
    [start + 700, 0],
    [STAR_TIME, 0],
  ];
  return {
    alpha: flash,
    scaleX: flash,
    scaleY: flash,
    rotation: [
      [start, -30],
      [start + 700, 40, 'linear'],
    ],
  };
}

const stars: Puppet = {
  pictures: { star: (pen) => star(pen, quality[4]!) },
  parts: STARS.map(([x, y, size], index) => ({
    name: `star${index}`,
    picture: 'star',
    x,
    y,
    scaleX: size,
    scaleY: size,
    blend: 'add',
  })),
  animations: {
    glint: {
      ms: STAR_TIME,
      tracks: Object.fromEntries(STARS.map(([, , , start], index) => [`star${index}`, glint(start)])),
    },
  },
  bounds: [-HALF - 6, -HALF - 6, HALF * 2 + 12, HALF * 2 + 12],
};

export const borders: Readonly<Record<string, Puppet>> = {
  goldentx: runningLight(quality[5]!),
  redtx: runningLight(quality[6]!),
  orangetx: stars,
};
