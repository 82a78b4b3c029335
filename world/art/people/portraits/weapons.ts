/** Weapons and other things that people have with them. */
import type { Weapon } from '../looks/Looks';
import type { MarkPlace } from './Brush';
import { arrow, at, band, disc, flat, flower, hand, line, type Mark, pole, rod, shaded, tassel, wisp } from './marks';

/**
 * A weapon behind the shoulder, drawn with an upright shaft. `at` counts from the middle of the body and the upper edge
 * of the card.
 */
export interface Carried {
  at: MarkPlace;
  marks: readonly Mark[];
}

export const carried: Readonly<Partial<Record<Weapon, Carried>>> = {
  glaive: {
    at: [92, 44, 1, 7],
    marks: [
      pole('red-', 8),
      shaded('gold', 'M-4,70L-30,56L-27,80L-2,92Z', [-2, -2]),
      shaded('steel', 'M-4,104C-12,86 -16,60 -12,36C-9,18 0,2 15,-8C31,20 34,52 25,76C19,90 10,98 5,104Z', [-6, 0]),
      line('iron--', 1.8, 'M2,96C-5,68 -4,34 12,8', 0.7),
      shaded('gold', 'M-10,100H10L8,122H-8Z', [-2, 0]),
      tassel('red', 122),
    ],
  },
  spear: {
    at: [98, 34, 1, 8],
    marks: [
      pole('white', 8),
      shaded('steel', 'M0,-8C14,18 15,38 5,64L-5,64C-15,38 -14,18 0,-8Z', [-5, 0]),
      line('iron--', 1.8, 'M0,4V60', 0.7),
      shaded('gold', 'M-7,62H7V76H-7Z', [-2, 0]),
      tassel('red', 76),
    ],
  },
  halberd: {
    at: [102, 82, 1, 8],
    marks: [
      pole('wood', 8),
      rod('gold', 5, 'M-20,50H20M-20,70H20'),
      shaded('steel', 'M34,16C12,34 12,86 34,104C27,80 27,40 34,16Z', [-3, 0]),
      shaded('steel', 'M-34,16C-12,34 -12,86 -34,104C-27,80 -27,40 -34,16Z', [-3, 0]),
      shaded('steel', 'M0,-14C12,12 12,30 6,46L-6,46C-12,30 -12,12 0,-14Z', [-5, 0]),
      shaded('gold', 'M-7,44H7V82H-7Z', [-2, 0]),
      tassel('red', 84),
    ],
  },
  sword: {
    at: [108, 92, 1, 22],
    marks: [
      shaded('darkWood', 'M-10,66H10V300H-10Z', [-3, 0]),
      shaded('gold', 'M-12,64H12V90H-12Z', [-3, 0]),
      shaded('gold', 'M-23,50C-9,57 9,57 23,50L20,65H-20Z', [-3, -1]),
      shaded('red-', 'M-7,6H7V53H-7Z', [-2, 0]),
      line('gold', 1.8, 'M-7,16L7,22M-7,27L7,33M-7,38L7,44'),
      disc('gold', 0, 0, 11, 2),
      disc('jade+', 0, 0, 4.4, 1.4),
    ],
  },
  twinHalberds: {
    at: [82, 62, 1, 3],
    marks: [
      at(
        [-10, 16, 1, -12],
        pole('wood', 9),
        shaded('iron', 'M-4,8L-32,-2C-28,18 -28,36 -34,54L-4,44Z', [-3, -2]),
        shaded('steel', 'M0,-20L8,6L5,52H-5L-8,6Z', [-4, 0]),
        tassel('red', 56),
      ),
      at(
        [14, 0, 1, 8],
        pole('wood', 9),
        shaded('iron', 'M4,8L32,-2C28,18 28,36 34,54L4,44Z', [-3, -2]),
        shaded('steel', 'M0,-20L8,6L5,52H-5L-8,6Z', [-4, 0]),
        tassel('red', 56),
      ),
    ],
  },
  bow: {
    at: [84, 64, 1, 14],
    marks: [
      at([-16, 44, 0.9, 4], arrow(-15, -14), arrow(0, -26), arrow(15, -12)),
      line('ink', 2.4, 'M2,-30C0,80 -6,200 -20,320'),
      rod('red', 8, 'M2,-30C50,6 20,60 34,120C46,190 30,270 -20,320'),
      line('gold', 8, 'M28,80C29,92 31,106 34,120'),
      line('gold', 8, 'M6,-27L14,-20'),
    ],
  },
  whips: {
    at: [98, 44, 1, 9],
    marks: [
      at(
        [-28, 22, 1, -15],
        shaded('iron', 'M-8,0L0,-14L8,0V220H-8Z', [-3, 0]),
        line('ink', 2.2, 'M-8,20H8M-8,40H8M-8,60H8M-8,80H8M-8,100H8M-8,120H8M-8,140H8'),
      ),
      shaded('iron', 'M-8,0L0,-14L8,0V220H-8Z', [-3, 0]),
      line('ink', 2.2, 'M-8,20H8M-8,40H8M-8,60H8M-8,80H8M-8,100H8M-8,120H8M-8,140H8'),
    ],
  },
  staff: {
    at: [84, 40, 1, 7],
    marks: [
      shaded(
        'hemp-',
        'M-4.5,20C-10,0 -2,-12 14,-12C28,-10 32,4 24,14C20,18 14,16 14,11C18,10 19,2 13,0C6,-1 4,8 4.5,20V420H-4.5Z',
        [-2.4, 0],
      ),
      line('red', 2.6, 'M22,14V34'),
      shaded('gold', 'M22,32C33,32 35,46 29,52C42,58 44,86 22,88C0,86 2,58 15,52C9,46 11,32 22,32Z', [-5, -3]),
      line('red', 3.4, 'M13,52H31'),
    ],
  },
  snakeSpear: {
    at: [98, 30, 1, 8],
    marks: [
      pole('darkWood', 8),
      shaded(
        'steel',
        'M-6,74C-16,60 -14,50 -4,42C-14,32 -12,20 -2,12C-8,2 -4,-8 2,-16C10,-6 12,2 6,12C16,22 14,34 6,42C14,52 14,62 6,74Z',
        [-4, 0],
      ),
      shaded('gold', 'M-7,72H7V86H-7Z', [-2, 0]),
      tassel('red', 86),
    ],
  },
  sabre: {
    at: [104, 70, 1, 20],
    marks: [
      shaded('darkWood', 'M-9,70C-8,150 -12,230 -26,300H-4C8,230 12,150 11,70Z', [-3, 0]),
      shaded('gold', 'M-12,66H13V88H-12Z', [-3, 0]),
      shaded('gold', 'M-20,54H20V66H-20Z', [-3, -1]),
      shaded('red-', 'M-7,8H7V56H-7Z', [-2, 0]),
      line('gold', 1.8, 'M-7,18L7,24M-7,29L7,35M-7,40L7,46'),
      line('ink', 7, 'M-9,0a9,9 0 1 0 18,0a9,9 0 1 0 -18,0'),
      line('gold', 3.6, 'M-9,0a9,9 0 1 0 18,0a9,9 0 1 0 -18,0'),
      shaded('red', 'M4,6C18,10 26,24 26,44C18,36 8,26 0,10Z', [-2, -2], 1.8),
    ],
  },
  axe: {
    at: [92, 44, 1, 6],
    marks: [
      pole('wood', 9),
      shaded('iron', 'M4,40C20,40 30,26 46,14C54,40 54,66 46,90C30,80 20,68 4,68Z', [-5, -2]),
      line('steel+', 2.4, 'M44,20C50,42 50,64 44,84'),
      shaded('iron', 'M-4,44L-24,54L-4,64Z', [-2, -1]),
      shaded('steel', 'M0,-4L8,30H-8Z', [-4, 0]),
      shaded('gold', 'M-8,32H8V76H-8Z', [-2, 0]),
      tassel('red', 78),
    ],
  },
};

/** Weapons without a long shaft, as a hand holds them. */
export const drawn: Readonly<Partial<Record<Weapon, Carried>>> = {
  sword: {
    at: [57, 324, 1, 13],
    marks: [
      shaded('steel', 'M-7,-22L-5.4,-176L0,-194L5.4,-176L7,-22Z', [-4, 0]),
      line('iron--', 1.6, 'M0,-26V-180', 0.7),
      shaded('gold', 'M-21,-29C-8,-22 8,-22 21,-29L17,-13H-17Z', [-2, -1]),
      shaded('red-', 'M-6,-13H6V30H-6Z', [-2, 0]),
      disc('gold', 0, 36, 8.5, 2),
    ],
  },
  sabre: {
    at: [57, 324, 1, 9],
    marks: [
      shaded('steel', 'M-8,-20C-10,-80 -6,-140 20,-196C26,-150 18,-80 10,-20Z', [-5, 0]),
      line('iron--', 1.6, 'M-3,-26C-4,-80 0,-130 16,-176', 0.7),
      shaded('gold', 'M-18,-26H20V-13H-18Z', [-2, -1]),
      shaded('red-', 'M-6,-13H7V30H-6Z', [-2, 0]),
      line('ink', 7, 'M-8,38a8,8 0 1 0 16,0a8,8 0 1 0 -16,0'),
      line('gold', 3.6, 'M-8,38a8,8 0 1 0 16,0a8,8 0 1 0 -16,0'),
    ],
  },
  bow: {
    at: [57, 324, 1, 4],
    marks: [
      line('ink', 2, 'M40,-196L34,100'),
      rod('red', 8, 'M40,-196C6,-170 -14,-120 4,-64C10,-40 0,-24 0,0C0,30 10,50 6,100'),
      line('gold', 8, 'M-1,-84C0,-78 2,-70 4,-64M36,-193L40,-196'),
      line('darkWood', 9, 'M1,-22V26'),
    ],
  },
};

/** Angle and length of a fan's feathers, the outer ones first. */
const FAN_FEATHERS = [
  [-60, 72],
  [60, 72],
  [-41, 84],
  [41, 84],
  [-21, 92],
  [21, 92],
  [0, 96],
] as const;

const featherFan = (x: number, y: number): Mark[] => [
  at(
    [x, y, 1, -6],
    ...FAN_FEATHERS.map(([angle, length]) =>
      at(
        [0, 0, 1, angle],
        shaded(
          'white',
          `M-3,0C-19,${-length * 0.4} -17,${-length * 0.85} 0,${-length}C17,${-length * 0.85} 19,${-length * 0.4} 3,0Z`,
          [-4, 0],
          1.8,
        ),
        line('inkSoft', 1.2, `M0,-6V${10 - length}`, 0.7),
        flat(
          'night',
          `M-12.5,${-length * 0.83}C-7,${-length * 0.95} -2,${-length} 0,${-length}C2,${-length} 7,${-length * 0.95} 12.5,${-length * 0.83}C4,${-length * 0.78} -4,${-length * 0.78} -12.5,${-length * 0.83}Z`,
          0.8,
        ),
      ),
    ),
    shaded('gold', 'M-14,-18C-6,-25 6,-25 14,-18L8,4H-8Z', [-3, -1]),
    shaded('wood', 'M-4,2H4V44H-4Z', [-2, 0], 2),
  ),
  hand(x - 2, y + 10),
];

/** A sleeve before the body. */
export const raisedArm: readonly Mark[] = [
  shaded('sleeve', 'M138,220C136,160 116,122 82,112L62,122C70,150 62,184 40,220Z', [-6, -5]),
  band('trim', 12, 'M84,110C74,112 64,116 56,122'),
];
const ladysArm: readonly Mark[] = [
  shaded('sleeve', 'M114,220C114,166 98,134 74,124L54,132C58,158 52,186 36,220Z', [-6, -5]),
  band('trim', 9, 'M75,122C67,123 58,127 51,131'),
];

/** Things held in front of the body, each with sleeve and hand. */
export const held: Readonly<Partial<Record<Weapon, readonly Mark[]>>> = {
  featherFan: [...raisedArm, ...featherFan(46, 112)],
  lute: [
    at(
      [74, -14, 0.72, 16],
      shaded('hemp', 'M-8,130C-60,160 -66,260 0,290C66,260 60,160 8,130Z', [-6, -3]),
      shaded('wood', 'M-8,14H8V220H-8Z', [-3, 0]),
      shaded('wood', 'M-9,18C-14,-10 -2,-30 20,-32C17,-16 9,-8 9,18Z', [-3, -1]),
      rod('goldLight', 3.6, 'M-24,-2L13,4M-24,16L13,20'),
      line('goldLight', 1.3, 'M-3,18V250M3,18V250'),
      line('wood', 5, 'M-14,252H14'),
    ),
    ...ladysArm,
    hand(44, 126),
  ],
  silkFan: [
    ...ladysArm,
    rod('wood', 4, 'M42,150L52,84'),
    disc('white', 58, 48, 36, 2.6, -4, -4),
    line('gold', 2.4, 'M26,48a32,32 0 1 0 64,0a32,32 0 1 0 -64,0'),
    wisp('jade', 1.6, 36, 62, 56, 60, 78, 40),
    flower(52, 54, 11, 'red'),
    flower(70, 42, 8, 'pink'),
    hand(44, 126),
  ],
};
