/** Noses, mouths and the lines of a face. The nose points to the right, away from the near cheek. */
import type { FaceLine, Mouth, Nose } from '../looks/Looks';
import { flat, line, type Mark, shaded, wisp } from './marks';

/** A nose with its shaded side. */
const bridge = (shade: string, edge: string, width = 1.8): readonly Mark[] => [
  flat('skin-', shade),
  line('inkSoft', width, edge),
];

export const noses: Readonly<Record<Nose, readonly Mark[]>> = {
  straight: bridge(
    'M12,-2C14,8 19,14 17,19C14,23 9,22 6,20C12,18 12,10 12,-2Z',
    'M13,1C14,8 19,14 17,18C15,21 11,21 8,20',
  ),
  /** Like an eagle's beak: it bends at the bridge and hangs at the tip. */
  hooked: bridge(
    'M11,-4C17,0 21,9 20,20C17,22 13,20 7,19C13,17 13,6 11,-4Z',
    'M15,1C18,5 21,11 20,20C17,19 15,22 11,20C9,19 8,18 7,17',
  ),
  /** Like a lion's, with wide wings. */
  broad: bridge(
    'M13,3C15,9 21,12 21,17C20,22 15,22 11,21C7,23 1,21 2,16C8,18 13,14 13,3Z',
    'M14,5C15,10 21,12 21,17C20,21 15,21 11,21C7,23 1,21 2,15',
  ),
  long: bridge(
    'M11,-6C13,6 19,15 17,21C14,25 9,24 6,22C12,20 12,8 11,-6Z',
    'M13,2C14,9 19,16 17,20.5C15,23 11,23 8,22',
  ),
  /** Turned up a little. */
  short: bridge(
    'M13,5C14,9 19,11 18,15C15,19 11,19 8,18C12,16 13,11 13,5Z',
    'M14,7C15,10 19,11 18,15C16,18 12,18 9.5,17',
  ),
  /** Slender, for handsome men. */
  fine: bridge(
    'M13,1C14,8 17,13 16,17C14,20 11,20 9,19C13,17 13,9 13,1Z',
    'M14,5C15,10 17.5,13 16,17C14,19 12,19 10.5,18',
    1.5,
  ),
  /** Bent, as if once broken. */
  bent: bridge(
    'M11,-3C17,2 13,7 15,10C20,14 20,19 16,21C12,23 8,22 5,20C11,18 12,8 11,-3Z',
    'M14.6,1C16,4 13,7 15,10C20,14 20,19 16,20.5C13,22 9,21 6,19',
  ),
  /** Hardly more than a shadow, as women and children have them. */
  slight: [wisp('skin--', 1.1, 13, 11, 16.5, 17, 8, 19)],
  slender: [wisp('skin--', 0.9, 13, 4, 17, 16, 12, 18), wisp('skin--', 0.9, 15, 17, 12, 20, 8, 18)],
  button: [wisp('skin--', 1.2, 14, 13, 16, 18.5, 8, 17)],
};

/** An open mouth, with its tongue and the upper teeth, whose edge lies at the height `teeth`. */
const openMouth =
  (path: string, teeth: number): Mark =>
  (brush) => {
    brush.fill(path, 'red--');
    brush.within(path, () => {
      brush.fill('M0,45a8,5.4 0 1 0 16,0a8,5.4 0 1 0 -16,0', 'red+');
      brush.fill(`M-10,20H24V${teeth - 1}Q8,${teeth + 2} -10,${teeth}Z`, 'white');
    });
    brush.stroke(path, 'ink', 1.8);
  };

const underLip = wisp('skin--', 1, 3, 39, 8, 41, 13, 39, 0.9);

export const mouths: Readonly<Record<Mouth, readonly Mark[]>> = {
  calm: [wisp('ink', 1.2, -3, 32, 8, 34, 18, 31), underLip],
  smile: [wisp('ink', 1.3, -5, 29.5, 8, 37.5, 19, 28.5), wisp('skin--', 0.9, -7, 27, -7.5, 30, -5, 32), underLip],
  /** Only one corner smiles. */
  wry: [wisp('ink', 1.3, -3, 33, 11, 35.5, 20, 27.5), wisp('skin--', 0.9, 20, 25, 22.5, 28, 20.5, 31), underLip],
  stern: [wisp('ink', 1.4, -4, 33.4, 8, 30.4, 18, 32.6), wisp('skin--', 1.3, 1, 39, 8, 36.5, 14, 38.5)],
  thin: [wisp('ink', 0.9, -1, 32, 8, 32.4, 17, 31.4)],
  full: [
    flat('red', 'M-3,32C1,28 5,28 8,29.4C11,28 15,28 18,31C14,37 3,38.5 -3,32Z', 0.3),
    wisp('ink', 1.2, -4, 32, 8, 34, 19, 31),
    wisp('skin--', 1, 2, 40.5, 8, 42, 13, 40),
  ],
  sneer: [
    wisp('ink', 1.5, -4, 34, 9, 33, 20.4, 26),
    wisp('skin--', 1.2, 22, 20, 26, 25, 23.6, 31),
    wisp('skin--', 1.2, 2, 39.4, 9, 38, 15, 38),
  ],
  laugh: [openMouth('M-7,28C0,32 14,32 21,26.5C21,36 15,43 7.5,43C0,43 -6,37 -7,28Z', 34.4)],
  shout: [openMouth('M-3,31C0,26 14,25 18,29.5C21,36 18,46 8,46C-2,46 -6,38 -3,31Z', 32.4)],
  clenched: [
    shaded('white', 'M-7,30C2,27 12,27 20,28.5C20,33 19,36 17,38.5C10,40 2,40 -4,39C-6,36 -7,33 -7,30Z', [0, -1], 1.8),
    line('ink', 1, 'M-6,34.4C2,33.4 12,33.2 19,33.6M-1,29V39M4,28V39.6M9,27.6V39.8M14,28V39', 0.7),
  ],
};

/** The same mouths with colour on the lips, as far as these are seen. */
export const paintedMouths: Readonly<Record<Mouth, readonly Mark[]>> = {
  ...mouths,
  calm: [
    flat('red', 'M0,30Q5,26 8,27.8Q11,26 15,30Q8,32 0,30Z'),
    flat('red+', 'M1.4,30.4Q8,38 14,30.4Q8,32 1.4,30.4Z'),
    wisp('ink', 0.5, -0.5, 30, 8, 32.4, 15.6, 29.6, 0.7),
  ],
  smile: [
    flat('red', 'M-2,28.6Q4,27 8,28.6Q12,27 17,28Q8,34 -2,28.6Z'),
    flat('red+', 'M0,29.8Q8,39 15.4,29.2Q8,34 0,29.8Z'),
    wisp('ink', 0.6, -3.4, 28, 8, 35.4, 18.4, 27.2, 0.8),
  ],
  wry: [
    flat('red', 'M0,30.4Q5,27 8,28.4Q12,26 17,27.6Q9,33 0,30.4Z'),
    flat('red+', 'M1.4,30.8Q9,38 15.6,28.8Q9,33 1.4,30.8Z'),
    wisp('ink', 0.6, -1, 30.4, 10, 33.8, 18.6, 26.6, 0.8),
  ],
  stern: [
    flat('red', 'M-1,31Q4,26 8,27.4Q12,26 16.4,30.6Q8,29.6 -1,31Z'),
    flat('red+', 'M0.6,31.2Q8,36.6 15,30.8Q8,29.8 0.6,31.2Z'),
    wisp('ink', 0.6, -2, 31.6, 8, 28.8, 17.4, 31.2, 0.8),
  ],
  thin: [
    flat('red', 'M-1,30Q5,27.6 8,28.6Q11,27.6 16,29.6Q8,33.6 -1,30Z'),
    wisp('ink', 0.5, -2, 29.8, 8, 32, 17, 29.2, 0.8),
  ],
  full: [
    flat('red', 'M-1,30Q4,24.6 8,27Q12,24.6 16.4,29.6Q8,32 -1,30Z'),
    flat('red+', 'M0,30.4Q8,40.4 15.6,30Q8,32 0,30.4Z'),
    wisp('ink', 0.6, -1.6, 30, 8, 32.6, 17, 29.4, 0.8),
  ],
};

export const faceLines: Readonly<Record<FaceLine, readonly Mark[]>> = {
  /** Folds from the nose to the corners of the mouth. */
  folds: [wisp('skin--', 0.9, -7, 20, -11, 25, -12, 31), wisp('skin--', 0.8, 23, 20, 26, 24, 26, 29)],
  frown: [
    wisp('inkSoft', 0.8, 3.6, -13, 6.4, -9, 4.6, -4.5, 0.8),
    wisp('inkSoft', 0.8, 10.4, -13, 8.4, -9, 10, -5.5, 0.8),
  ],
  /** Small folds beside the eyes. */
  crow: [
    wisp('skin--', 0.8, -25, -2, -28, -4, -32, -5),
    wisp('skin--', 0.8, -25, 1, -28, 1.4, -32, 2),
    wisp('skin--', 0.8, -24, 4, -27, 6, -30, 8.5),
  ],
  bags: [wisp('skin--', 0.9, -20, 6, -11, 12, -2, 6.4), wisp('skin--', 0.9, 15, 6.4, 22, 11, 29, 5.6)],
  /** High cheek bones, whose shadow reaches down to the jaw. */
  cheekbones: [flat('skin-', 'M-46,11C-31,11 -21,15 -17,23C-20,29 -24,35 -29,44H-46Z', 0.36)],
  /** Cheeks that have fallen in. */
  hollow: [
    flat('skin-', 'M-46,11C-30,11 -18,15 -14,25C-14,34 -18,42 -24,52H-46Z', 0.75),
    flat('skin-', 'M40,8C31,13 27,19 28,27L33,40H40Z'),
  ],
  jowls: [wisp('skin--', 1.2, -22, 27, -24, 37, -15, 41), wisp('inkSoft', 1, -9, 46.5, 5, 51, 18, 45.5, 0.7)],
  freckles: [line('skin--', 1.7, 'M-17,12h0M-12,15h0M-7,12h0M-13,10h0M-8,16h0M19,13h0M24,11h0M23,15h0M28,13h0', 0.8)],
  mole: [flat('ink', 'M-15.4,27a1.5,1.5 0 1 0 3,0a1.5,1.5 0 1 0 -3,0Z')],
};
