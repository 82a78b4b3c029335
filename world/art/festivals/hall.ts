/** The hall of ranks: a man rises from commoner to lord of a county. His seal lies on the table before him. */
import type { Pen } from '../canvas';
import { CLOUD_SCROLL, frame } from '../interface/frames';
import { CLOUD } from '../interface/grounds';
import { disc, group, paint, path, rect } from '../interface/shapes';
import { completeLooks } from '../people/looks/complete';
import type { Looks } from '../people/looks/Looks';
import { band, line, type Mark, mirrored, shaded } from '../people/portraits/marks';
import { paintPerson } from '../people/portraits/pictures';
import { gold, goldLight, ink, lacquer, lacquerLight, mix, seal } from '../places/paint/colors';
import { placed } from '../places/paint/paths';
import { paintMarks } from '../treasury/paint';

export const HALL = [1244, 683] as const;
const [WIDTH, HEIGHT] = HALL;
const MIDDLE = WIDTH / 2;
/** Height of the table's upper edge. */
const TABLE = 520;

export function hall(pen: Pen): void {
  const wood = mix(gold, lacquerLight, 0.25);
  const moon = mix(gold, goldLight, 0.45);
  const cloud = mix(gold, goldLight, 0.3);
  const clouds = [
    [-190, 330, 1.5],
    [100, 376, 1.7],
    [-216, 170, 1.2],
    [134, 170, 1.2],
    [-220, 480, 1.6],
    [144, 516, 1.3],
  ] as const;
  paint(pen, [
    path(`M0,0H${WIDTH}V${HEIGHT}H0Z`, { fill: mix(lacquer, seal, 0.22) }),
    path(`M${MIDDLE - 236},${HEIGHT}V100H${MIDDLE + 236}V${HEIGHT}Z`, { fill: wood, line: ink, width: 4 }),
    path(`M${MIDDLE - 118},100V${HEIGHT}M${MIDDLE + 118},100V${HEIGHT}`, { line: lacquer, width: 3, alpha: 0.5 }),
    disc(MIDDLE, 244, 206, { fill: moon, line: lacquer, width: 4 }),
    disc(MIDDLE, 244, 192, { line: gold, width: 3 }),
    ...clouds.map(([x, y, size]) => path(CLOUD, { fill: cloud, line: lacquer, width: 1.6 }, [MIDDLE + x, y, size])),
  ]);
}

const drape: readonly Mark[] = [
  shaded('red-', 'M40,-10C90,50 150,76 160,170C176,290 196,360 178,480L190,683H640V-10Z', [6, -2], 4),
  line('red--', 5, 'M120,0C190,100 200,220 204,340S206,580 212,683M180,0C226,140 232,340 236,683'),
  band('gold', 12, 'M166,436C184,446 210,446 250,436'),
  shaded('gold', 'M188,444L182,504H206L200,444Z', [-3, 0], 2.4),
];
const valance = (y: number) => `M-10,${y}${'q59,40 118,0'.repeat(11)}`;

/** Draws the curtains and the table, which hide a part of the man in the hall. */
export function stageFront(pen: Pen): void {
  placed(pen, MIDDLE, 0, 1, () => paintMarks(pen, ...drape, mirrored(...drape)));
  paintMarks(
    pen,
    shaded('red-', `${valance(46)}V-10H-10Z`, [0, -6], 4),
    line('gold', 4, valance(34)),
    shaded('wood', `M-10,${TABLE + 26}H${WIDTH + 10}V${HEIGHT + 10}H-10Z`, [0, 6], 4),
    shaded('wood', `M-10,${TABLE}H${WIDTH + 10}V${TABLE + 32}H-10Z`, [0, -6], 4),
    line('gold', 3, `M-10,${TABLE + 10}H${WIDTH + 10}`),
  );
  placed(pen, MIDDLE - 666, -160, 1, () =>
    paintMarks(
      pen,
      shaded('violet', 'M612,676C590,690 596,720 578,744H606C616,724 618,700 634,684Z', [-3, -2], 3),
      shaded('violet', 'M720,676C742,690 736,724 752,752H724C716,728 714,702 698,684Z', [-3, -2], 3),
      shaded('gold', 'M616,640H716V684H616Z', [-6, -5], 4),
      shaded('gold', 'M634,640C632,610 646,596 666,596C686,596 700,610 698,640Z', [-5, -4], 4),
      line('darkWood', 3, 'M648,634C646,616 656,608 666,608C676,608 686,616 684,634M650,622H682', 0.8),
      line('goldLight', 3, 'M624,650H700'),
    ),
  );
  paint(pen, [group([MIDDLE, 618, 3], path(CLOUD_SCROLL, { line: gold, width: 1.4 })), ...frame(HALL, lacquer, 1)]);
}

/** Size of the lacquer board above the hall. The page writes the player's level on it. */
export const BOARD = [WIDTH, 187] as const;
const CLOUDS = { across: 104, down: 46 };

export function board(pen: Pen): void {
  const [width, height] = BOARD;
  const clouds = Array.from({ length: 4 * 13 }, (_, index) => {
    const [row, place] = [index % 4, Math.floor(index / 4)];
    const x = (place + (row % 2) / 2) * CLOUDS.across;
    return path(CLOUD_SCROLL, { line: mix(lacquer, gold, 0.12), width: 2 }, [x, 26 + row * CLOUDS.down, 1.1]);
  });
  paint(pen, [rect(2, 2, width - 4, height - 4, 8, { fill: lacquer }), ...clouds, ...frame(BOARD, lacquer, 1)]);
}

const ZOOM = 1.36;
export const NOBLE = [Math.round(300 * ZOOM), TABLE - 44] as const;

/** Looks of the man at each level, from 0 on. Each row names only what changes. */
const rises: readonly Partial<Looks>[] = [
  { age: 'young', clothes: 'tunic', headgear: 'none', main: 'hemp', trim: 'hemp', cap: 'hemp', beard: 'none' },
  { headgear: 'headband', cap: 'campDark' },
  { main: 'campDark' },
  { headgear: 'turban', cap: 'black' },
  { clothes: 'robe', headgear: 'scholar', main: 'sky', trim: 'white' },
  { age: 'adult', beard: 'moustache', main: 'jade', trim: 'gold' },
  { headgear: 'official', main: 'night' },
  { headgear: 'crown', main: 'violet' },
  { brocade: true },
  { main: 'red', trim: 'black' },
  { clothes: 'armour', over: 'scarf', headgear: 'helmet', metal: 'iron', plume: 'red', beard: 'goatee' },
  { over: 'mirror', metal: 'steel' },
  { over: 'beasts', cape: 'red' },
  { headgear: 'plumes', metal: 'bronze' },
  { metal: 'gold', cape: 'violet' },
  { clothes: 'robe', over: 'none', headgear: 'crown', main: 'orange', trim: 'gold', cape: 'none', beard: 'short' },
  { main: 'night', over: 'cloak', cape: 'red' },
  { over: 'none', headgear: 'beads', main: 'black', trim: 'gold', cape: 'none', beard: 'long' },
];
export const levels = rises.map((_, level) => level);

export function noble(pen: Pen, level: number): void {
  const looks = completeLooks('公大夫', {
    woman: false,
    camp: '群',
    face: 'oval',
    skin: 'normal',
    eyes: 'calm',
    brows: 'sword',
    hair: 'black',
    over: 'none',
    cape: 'none',
    weapon: 'none',
    build: 1,
    ...Object.assign({}, ...rises.slice(0, level + 1)),
  });
  pen.scale(ZOOM, ZOOM);
  paintPerson(pen, looks, 2 * ZOOM);
}

/** Size of the arrow to the next level. The page mirrors it for the level before. */
export const ARROW = [100, 100] as const;
export function arrow(pen: Pen): void {
  paint(pen, [
    disc(50, 50, 48, { fill: ink }),
    disc(50, 50, 45, { fill: gold }),
    disc(50, 50, 40, { fill: mix(lacquerLight, ink, 0.4) }),
    disc(50, 48, 38, { fill: lacquerLight }),
    path('M38,26L64,49L38,72', { line: goldLight, width: 11 }),
  ]);
}
