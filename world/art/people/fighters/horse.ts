/** A saddled horse from the side: its limbs, and how it stands, trots and rears. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Coat } from '../looks/Looks';
import { angleTo, limb, type Spot, turned } from './bones';
import { dark, type Fighter, gold, ink, inkSoft, lacquerLight, light, mist, paper, paperDeep, seal } from './Fighter';
import type { Limb, Placements } from './Limb';
import type { Motion } from './sidePoses';

const { night } = theme.color;

const coats: Readonly<Record<Coat, string>> = {
  bay: mix(lacquerLight, gold, 0.34),
  black: mix(ink, night, 0.5),
  white: mix(paper, mist, 0.55),
  red: mix(seal, lacquerLight, 0.5),
  sand: mix(gold, paperDeep, 0.35),
};

/**
 * Body, head, legs and tail take their colours from here, so they match. A fighter whose looks
 * name no horse gets a bay. The mane blends ink with the coat, except on a white horse, which has
 * a grey one of its own.
 */
export function coatOf({ looks }: Fighter) {
  const coat = coats[looks.horse ?? 'bay'];
  const mane = looks.horse === 'white' ? mix(inkSoft, mist, 0.55) : mix(ink, coat, 0.18);
  return { coat, shade: dark(coat), shine: light(coat, 0.22), mane, maneShine: light(mane, 0.2) };
}

export const hoofColor = mix(ink, lacquerLight, 0.25);

/**
 * Leg parts are drawn at these lengths whatever the gait says; its points only place and turn
 * them. So points must lie about this far apart or a gap opens at the joint. Standing, the near
 * hind knee is about 34 from the hip, and the fetlock about 25.5 from the knee.
 */
const UPPER = { hind: 35, fore: 30 };
const LOWER = 27;

type Leg = readonly [knee: Spot, fetlock: Spot];
interface Gait {
  /** The horse rears by so many degrees about its hind feet. */
  rear: number;
  /**
   * Degrees added to those of `rear`. Positive values lower the nose, as in `slump` with 32;
   * negative ones raise it, as in `shying` with -16.
   */
  head: number;
  nearFore: Leg;
  farFore: Leg;
  nearHind: Leg;
  farHind: Leg;
}

const standing: Gait = {
  rear: 0,
  head: 0,
  nearFore: [
    [41, -35],
    [39, -10],
  ],
  farFore: [
    [50, -36],
    [51, -13],
  ],
  nearHind: [
    [-46, -35],
    [-41, -10],
  ],
  farHind: [
    [-33, -36],
    [-29, -13],
  ],
};
const trotting: Gait = {
  rear: 0,
  head: 4,
  nearFore: [
    [51, -40],
    [57, -15],
  ],
  farFore: [
    [40, -36],
    [30, -14],
  ],
  nearHind: [
    [-56, -34],
    [-61, -13],
  ],
  farHind: [
    [-30, -38],
    [-20, -13],
  ],
};
const striding: Gait = {
  rear: 0,
  head: 1,
  nearFore: [
    [37, -36],
    [28, -13],
  ],
  farFore: [
    [56, -41],
    [62, -17],
  ],
  nearHind: [
    [-38, -38],
    [-26, -12],
  ],
  farHind: [
    [-46, -35],
    [-54, -14],
  ],
};
/**
 * The points of the forelegs are those before rearing; `placeHorse` turns them along with the
 * body. The points of the hind legs are final.
 */
const charging: Gait = {
  rear: -11,
  head: 8,
  nearFore: [
    [60, -52],
    [52, -30],
  ],
  farFore: [
    [68, -60],
    [66, -36],
  ],
  nearHind: [
    [-58, -32],
    [-64, -8],
  ],
  farHind: [
    [-42, -34],
    [-46, -10],
  ],
};
const shying: Gait = {
  rear: -17,
  head: -16,
  nearFore: [
    [58, -58],
    [68, -40],
  ],
  farFore: [
    [66, -66],
    [78, -54],
  ],
  nearHind: [
    [-52, -33],
    [-44, -10],
  ],
  farHind: [
    [-36, -35],
    [-27, -12],
  ],
};

/**
 * The entries that spread `standing` keep its legs and change the head alone, so a new foothold
 * there reaches them too. They are objects of their own, though, and the tail in `placeHorse`
 * tells them apart from `standing` itself.
 */
const gaits: Readonly<Record<Motion, Gait>> = {
  stand: standing,
  breathe: { ...standing, head: 3 },
  walk: trotting,
  pass: { ...standing, head: 2 },
  stride: striding,
  swap: { ...standing, head: 2 },
  ready: { ...standing, head: 6 },
  strike: charging,
  follow: { ...trotting, rear: -4, head: 8 },
  shoot: standing,
  cast: { ...standing, head: -4 },
  guard: { ...standing, head: -6 },
  hurt: shying,
  kneel: { ...standing, head: 24 },
  slump: { ...standing, head: 32 },
  dazed: { ...standing, head: 14 },
  cheer: { ...charging, head: -4 },
};

const HIND_FEET: Spot = [-42, 0];
const JOINTS = { nearHind: [-38, -68], farHind: [-28, -66], nearFore: [40, -66], farFore: [44, -62] } as const;
/** Where the rider sits, counted from his own feet. */
const SADDLE: Spot = [-6, -23];

/**
 * Turns a gait into a place and an angle for each horse limb, and gives the spot to which the
 * rider is lifted. The rider gets no angle here, only the saddle's position after rearing.
 */
export function placeHorse(motion: Motion): { horse: Placements; rider: Spot } {
  const gait = gaits[motion];
  const onBody = (spot: Spot) => turned(spot, gait.rear, HIND_FEET);
  const placements: Record<string, { x: number; y: number; angle: number }> = {};
  for (const [name, joint] of Object.entries(JOINTS) as [keyof typeof JOINTS, Spot][]) {
    const hind = name.endsWith('Hind');
    // Hind feet stay on the ground while the horse rears.
    const place = (spot: Spot) => (hind ? spot : onBody(spot));
    // The hip turns with the body even on hind legs, while their knee and fetlock stay put, and
    // the thigh's angle makes up the difference. With `rear` at -11 the near hip moves from -38,
    // -68 to about -51, -67; the knee waits at -58, -32, about 36 away, close to the 35 of the
    // thigh.
    const [top, knee, fetlock] = [onBody(joint), place(gait[name][0]), place(gait[name][1])];
    // The names built here must be the same as those in `horseLimbs`, for they tie a drawing to
    // its place.
    placements[`${name}Thigh`] = { x: top[0], y: top[1], angle: angleTo(top, knee) };
    placements[`${name}Shin`] = { x: knee[0], y: knee[1], angle: angleTo(knee, fetlock) };
  }
  // Moves a spot with the body and adds `rear` to the limb's own angle. Without that sum the parts
  // would rise as the horse rears but stay level.
  const at = (spot: Spot, angle: number) => {
    const [x, y] = onBody(spot);
    return { x, y, angle: gait.rear + angle };
  };
  // The tail hangs straight only where the gait is the very object `standing`, which is the case
  // for `stand` and `shoot`; elsewhere it swings out by 8.
  return {
    horse: {
      ...placements,
      horseBody: at([0, -80], 0),
      tail: at([-52, -86], gait === standing ? 0 : 8),
      horseHead: at([58, -136], gait.head),
    },
    rider: onBody(SADDLE),
  };
}

function upperLeg(sketch: Sketch, fighter: Fighter, hind: boolean, far: boolean): void {
  const { coat, shade } = coatOf(fighter);
  const length = UPPER[hind ? 'hind' : 'fore'];
  // Drawn from the joint at 0, 0 downwards. It ends with 6.8, the same measure with which
  // `lowerLeg` begins, so the knee shows no step when the two parts turn against each other.
  const shape = limb([
    [0, 0, hind ? 16 : 13],
    [0, length * 0.58, hind ? 9.5 : 9],
    [0, length, 6.8],
  ]);
  sketch.part(shape, far ? shade : coat, { edge: 0 });
  // The far legs are already in the shade colour as a whole, which sets them back behind the near
  // ones.
  if (!far)
    sketch.tone(
      limb([
        [-11, 0, 11],
        [-7, length, 4.6],
      ]),
      shade,
    );
}

function lowerLeg(sketch: Sketch, fighter: Fighter, far: boolean): void {
  const { coat, shade } = coatOf(fighter);
  sketch.part(
    limb([
      [0, 0, 6.8],
      [0, LOWER, 5.4],
    ]),
    far ? shade : coat,
    { edge: 0 },
  );
  if (!far) sketch.tone('-9,-8 -2,-4 -2,34 -9,34', shade);
  // The hoof hangs at the fetlock and reaches 9.5 below it. A standing near leg has its fetlock at
  // -10, which puts the sole at about 0, the ground.
  sketch.at(0, LOWER, 0, () =>
    sketch.part('M-5.4 -3H5.4L8.6 9.5H-6.6Z', hoofColor).tone('M-6 -4H6L6.6 1H-6Z', light(coat, 0.22)),
  );
}

function body(sketch: Sketch, fighter: Fighter): void {
  const { coat, shade, shine } = coatOf(fighter);
  const { cloth, trim } = fighter;
  sketch
    .part(
      '-56,2 -50,-14 -32,-20 -4,-14 20,-19 34,-32 44,-54 58,-66* 70,-48* 66,-26 62,-4 52,16 32,24 0,28 -26,24 -46,20',
      coat,
    )
    .tone('-60,14 -30,14 10,17 46,10 62,-12 76,-10 50,34 -60,34', shade)
    .tone('-48,-12 -32,-17 -20,-14 -32,-10', shine)
    .part('-30,-20* 20,-19* 24,4 20,20* -4,24 -30,19* -33,0', cloth)
    .tone('-36,2 -6,6 26,2 26,28 -36,28', dark(cloth, 0.32))
    .crease('20,-22 24,4 20,20 -4,24 -30,19 -33,0 -30,-22', trim, 5)
    .rod('24,-4 46,2 63,-8', trim, 3)
    .part(oval(46, 1, 3.4), seal)
    .rod('-32,-4 -46,1 -55,-2', trim, 3);
}

function head(sketch: Sketch, fighter: Fighter): void {
  const { coat, shade, shine, mane, maneShine } = coatOf(fighter);
  const { trim } = fighter;
  // The far ear comes before the skull and the near one after it, so the head stands between them.
  // The mane is last and falls back over the neck, where it hides the seam between head and body.
  sketch
    .part('M-5 -8L-5 -24L5 -12Z', shade)
    .part('-12,-6 0,-15 12,-12 26,2 37,14 39,23 31,29 21,25 11,19 -2,16 -12,8', coat)
    .tone('-14,8 4,10 20,20 32,26 26,36 -14,24', shade)
    .tone('2,-13 13,-10 24,3 18,4 8,-6', shine)
    .tone(oval(12, 0, 2.6, 3), ink)
    .crease('8,-4.6 12,-5.5 16,-3', ink, 1.5)
    .tone(oval(34.5, 18.5, 1.7, 2.1), ink)
    .crease('30,25 27,22 24,20', ink, 1.3)
    .crease('-2,-13 4,2 2,17', trim, 2.6)
    .crease('21,-2 22,10 19,23', trim, 2.6)
    .crease('5,6 20,12', trim, 2.2)
    .tone(oval(5, 6, 2.6), seal)
    .part('M2 -10L5 -25L12 -10Z', coat)
    .tone('M2 -10L5 -26L6 -10Z', shade)
    .part('4,-24* -12,-18 -24,0 -36,18 -50,36* -38,39 -28,38* -24,28 -15,24* -16,14 -6,8* -6,-4', mane)
    .tone('-2,-18 -14,-10 -24,8 -38,30 -26,24 -14,2', maneShine);
}

function tail(sketch: Sketch, fighter: Fighter): void {
  const { mane, maneShine } = coatOf(fighter);
  sketch
    .part('2,-2* -12,-4 -26,14 -28,38 -36,58* -20,54 -12,36 -6,18 4,12*', mane)
    .tone('-4,0 -18,8 -22,32 -28,52 -14,32', maneShine);
}

/** Back to front; the rider comes after it. */
export function horseLimbs(fighter: Fighter): Limb[] {
  // The shin is listed before the thigh, so the thigh lies over it at the knee. Side and depth are
  // read from the name, which therefore has to begin with `near` or `far` and end in `Hind` or
  // `Fore`.
  const leg = (name: keyof typeof JOINTS): Limb[] => {
    const [hind, far] = [name.endsWith('Hind'), name.startsWith('far')];
    return [
      { name: `${name}Shin`, draw: (sketch) => lowerLeg(sketch, fighter, far) },
      { name: `${name}Thigh`, draw: (sketch) => upperLeg(sketch, fighter, hind, far) },
    ];
  };
  // The body follows the legs and covers their upper ends and the root of the tail; the head
  // follows the body so that the mane can lie on the neck.
  return [
    ...leg('farHind'),
    ...leg('farFore'),
    { name: 'tail', draw: (sketch) => tail(sketch, fighter) },
    ...leg('nearHind'),
    ...leg('nearFore'),
    { name: 'horseBody', draw: (sketch) => body(sketch, fighter) },
    { name: 'horseHead', draw: (sketch) => head(sketch, fighter) },
  ];
}
