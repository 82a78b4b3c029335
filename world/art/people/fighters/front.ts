/** The fighter from the front and from behind: his limbs, and where they are in a motion. */
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import { angleTo, limb, reach, type Spot, symmetric } from './bones';
import { dark, type Fighter, gold, goldLight, ink, light, paper, seal } from './Fighter';
import { drawHead, type Mood } from './heads';
import { coatOf, hoofColor } from './horse';
import type { Limb, Placement, Placements } from './Limb';
import { drawShield } from './shield';
import type { Motion } from './sidePoses';
import { arrow, PAIRED, weapons } from './weapons';

const ARM = 26;
const BELT = -90;
const SEAT = -21;

interface Pose {
  /** The hand with the weapon, on the viewer's left from the front, and the weapon's angle. */
  armed: readonly [x: number, y: number, angle: number];
  free: Spot;
  /** Weapons that point at the viewer or away from him look shorter. */
  foreshortened?: number;
  nod: number;
  sink: number;
  /** How far each foot is lifted: under the armed hand, under the free one. */
  lifts: readonly [number, number];
  mood: Mood;
}

const pose = (armed: Pose['armed'], free: Spot, rest: Partial<Pose> = {}): Pose => ({
  armed,
  free,
  nod: 0,
  sink: 0,
  lifts: [0, 0],
  mood: 'calm',
  ...rest,
});

const fierce = { mood: 'fierce' } as const;

const common: Readonly<Record<Motion, Pose>> = {
  stand: pose([-33, -92, -3], [28, -86]),
  breathe: pose([-33, -91, -3], [28, -85], { sink: 1.5 }),
  walk: pose([-33, -95, -7], [27, -92], { lifts: [0, 8] }),
  pass: pose([-33, -93, -5], [28, -88]),
  stride: pose([-33, -95, -3], [29, -84], { lifts: [8, 0] }),
  swap: pose([-33, -93, -5], [28, -88]),
  ready: pose([-31, -122, -34], [30, -96], { nod: 4, sink: 3, ...fierce }),
  strike: pose([-17, -96, 168], [18, -92], { foreshortened: 0.66, sink: 8, lifts: [0, 3], ...fierce }),
  follow: pose([-15, -86, 176], [20, -90], { foreshortened: 0.58, sink: 6, ...fierce }),
  shoot: pose([-17, -96, 168], [18, -92], { foreshortened: 0.66, sink: 5, ...fierce }),
  cast: pose([-30, -138, -12], [32, -124], { nod: -3, ...fierce }),
  guard: pose([-26, -104, -40], [16, -106], { sink: 9, ...fierce }),
  hurt: pose([-42, -112, -52], [42, -112], { nod: 9, lifts: [6, 0], mood: 'pain' }),
  kneel: pose([-32, -84, -2], [24, -78], { nod: 10, sink: 24, mood: 'pain' }),
  slump: pose([-32, -80, -4], [22, -70], { nod: 16, sink: 28, mood: 'asleep' }),
  dazed: pose([-33, -89, 2], [26, -82], { nod: 14, sink: 4, mood: 'pain' }),
  cheer: pose([-36, -126, -7], [33, -148], { nod: -3 }),
};

/** Away from the viewer a blow goes upwards. */
const fromBehind: Readonly<Partial<Record<Motion, Pose>>> = {
  strike: pose([-32, -134, -8], [20, -112], { foreshortened: 0.84, sink: 8, lifts: [3, 0], ...fierce }),
  follow: pose([-30, -122, 4], [20, -108], { foreshortened: 0.7, sink: 6, ...fierce }),
  shoot: pose([-32, -134, -8], [20, -112], { foreshortened: 0.84, sink: 5, ...fierce }),
};

const shadeTo = (x: number) => `M-60 -200H${x}L${x - 2} 60H-60Z`;

function leg(sketch: Sketch, { pants, boot, trim, armour }: Fighter, armedSide: boolean): void {
  if (armour !== 'robe')
    sketch
      .part(
        limb([
          [-2, -74, 11],
          [0, -42, 9],
          [0, -12, 7.4],
        ]),
        pants,
      )
      .part(
        limb([
          [0, -36, 9],
          [0, -12, 8],
        ]),
        boot,
      )
      .tone(armedSide ? 'M-14 -50H-2V0H-14Z' : 'M-14 -50H-8V0H-14Z', dark(boot))
      .crease('-14,-38 14,-38', trim, 2.4);
  sketch.part('-8,-12 0,-16 8,-12 9,-2 0,1 -9,-2', boot);
}

function skirts(sketch: Sketch, fighter: Fighter, back: boolean, mounted: boolean): void {
  const { armour, cloth, clothLight, plate, trim, trimLight, officer } = fighter;
  const shade = dark(cloth, 0.34);
  if (armour === 'robe') {
    sketch
      .part(symmetric('0,0 -16,0* -22,40 -27,81* 0,86'), cloth)
      .tone('-34,-2 -9,-2 -11,90 -34,90', shade)
      .tone('10,20 13,20 18,90 12,90', shade)
      .crease('-34,81 0,84 34,81', trimLight, 5);
    if (!back) sketch.part('M-5 2H5L6 62H-6Z', paper).crease('-8,57 8,57', trim, 2.4);
    return;
  }
  const hem = mounted ? 30 : 50;
  const plates = mounted ? 24 : 41;
  sketch
    .part(symmetric(`0,0 -18,0* -25,26 -27,${hem}* 0,${hem + 5}`), cloth)
    .tone('-34,-2 -10,-2 -12,60 -34,60', shade)
    .crease(`-32,${hem - 1} 0,${hem + 2} 32,${hem - 1}`, clothLight, 4);
  if (armour !== 'vest')
    sketch.both((side) => {
      sketch.part(`-19,0* -25,20 -28,${plates}* -14,${plates + 3} -2,${plates + 3}* -2,0*`, plate);
      if (side > 0) sketch.tone('-44,-4 -14,-2 -16,50 -44,50', dark(plate, 0.42));
      for (let y = 6; y < plates - 2; y += 7.5) sketch.crease(`-40,${y} 0,${y + 3}`, dark(plate, 0.42), 1.4);
      sketch.crease(`-40,${plates} 0,${plates + 3}`, trim, officer ? 5 : 3);
    });
  if (!back)
    sketch
      .part(`-5,2* 5,2* 6,32 0,${hem + 6}* -6,32`, officer ? seal : clothLight)
      .tone('M-9 0H-1L0 60L-9 50Z', officer ? dark(seal, 0.3) : cloth);
}

/** From the collar at -52 to the belt at 0. */
function chest(sketch: Sketch, fighter: Fighter, back: boolean): void {
  const { armour, cloth, plate, trim, trimLight, leather, belt, scarf, officer } = fighter;
  const plain = armour === 'robe' || armour === 'vest';
  const shade = dark(plate, 0.42);
  sketch
    .part(symmetric('0,-48 -8,-48 -21,-40 -22,-20 -17,2* 0,3'), plain ? cloth : plate)
    .tone('-34,-50 -10,-42 -8,6 -34,6', plain ? dark(cloth, 0.34) : shade);
  if (plain && !back)
    sketch.part('M-9 -48H9L0 -22Z', paper).rod('-9,-49 1,-20 7,0', trimLight, 4).rod('9,-49 0,-22', trimLight, 4);
  if (!plain)
    for (let row = 0; row < 6; row++) {
      const y = -40 + row * 7;
      sketch.crease(`-28,${y} 0,${y + 2} 28,${y}`, shade, 1.3);
      for (let x = -24 + (row % 2) * 3; x < 26; x += 6) sketch.crease(`${x},${y + 3} ${x},${y + 9}`, shade, 0.9);
    }
  if (armour === 'vest')
    sketch
      .part(symmetric('0,-18 -16,-26 -20,-18 -17,0* 0,2'), leather)
      .tone('-30,-30 -9,-26 -8,6 -30,6', dark(leather))
      .rod(back ? '16,-40 -17,-6' : '-16,-40 17,-6', dark(leather), 4.6);
  if (armour === 'mirror' && !back) {
    sketch.rod('-18,-43 -9,-27 9,-27 18,-43', seal, 3);
    sketch.both(() =>
      sketch
        .part(oval(-10, -26, 9.2), gold)
        .tone(oval(-12, -24, 9), dark(gold, 0.38))
        .part(oval(-10, -26, 6), goldLight)
        .tone(oval(-12, -24, 6), gold),
    );
  }
  sketch
    .part('-19,-6* 19,-6* 19,4* -19,4*', belt)
    .crease('-30,-4 30,-4', trim, 1.4)
    .crease('-30,1.6 30,1.6', trim, 1.4);
  if (!back)
    sketch
      .part(oval(0, -1.5, officer ? 8 : 5.6, officer ? 7 : 5), trimLight)
      .tone(oval(-1, 0, officer ? 7 : 5, 5), trim);
  if (armour !== 'robe')
    sketch
      .part(symmetric('0,-52 -12,-49 -15,-43 -7,-37 0,-35'), scarf)
      .tone('-16,-52 -5,-46 0,-32 -16,-32', dark(scarf, 0.3));
}

function upperArm(sketch: Sketch, { cloth, armour }: Fighter, armedSide: boolean): void {
  sketch.part(
    limb([
      [0, 0, armour === 'robe' ? 10 : 9.5],
      [0, ARM, armour === 'robe' ? 10 : 8.5],
    ]),
    cloth,
    { edge: 0 },
  );
  if (armedSide) sketch.tone('-12,-10 -5,0 -4,40 -14,40', dark(cloth, 0.34));
}

function forearm(sketch: Sketch, fighter: Fighter, armedSide: boolean): void {
  const { armour, cloth, leather, plate, trim, skin, officer } = fighter;
  if (armour === 'robe') {
    sketch.part(oval(0, ARM + 1, 5.6), skin).part('-9,-4 9,-4 14,10 17,24* 0,27 -17,24* -14,10', cloth);
    if (armedSide) sketch.tone('-22,-6 -6,-2 -8,32 -24,32', dark(cloth, 0.34));
    sketch.crease('-18,22 0,25 18,22', trim, 5);
    return;
  }
  sketch
    .part(
      limb([
        [0, 0, 8.5],
        [0, ARM * 0.9, 6.5],
      ]),
      cloth,
    )
    .part(
      limb([
        [0, ARM * 0.35, 7.8],
        [0, ARM * 0.86, 6.6],
      ]),
      officer ? plate : leather,
    )
    .crease(`-12,${ARM * 0.7} 12,${ARM * 0.7}`, trim, 2)
    .part(oval(0, ARM, 6.2, 6), skin);
}

function shoulderPlate(sketch: Sketch, { plate, trim, officer }: Fighter, armedSide: boolean): void {
  const shade = dark(plate, 0.42);
  const draw = () => {
    sketch.part('10,-7 -2,-10 -11,-4 -13,8 -12,19* 0,21 9,17* 11,4', plate);
    if (armedSide) sketch.tone('-4,-12 -14,-6 -16,22 -6,24', shade);
    sketch.crease('-16,2 0,5 14,3', shade, 1.5).crease('-16,9 0,12 14,10', shade, 1.5);
    sketch.crease('-16,18 0,20 14,18', trim, officer ? 4 : 2.6);
    if (officer) sketch.part(oval(-1, 1, 4), gold).tone(oval(-2, 0, 2), goldLight);
  };
  sketch.at(0, 0, 0, draw, (armedSide ? 1 : -1) * (officer ? 1.12 : 1));
}

function cape(sketch: Sketch, { cape: length, capeColor, officer }: Fighter): void {
  const end = length === 'short' ? 78 : 118;
  const wide = length === 'short' ? 27 : 33;
  const at = (share: number, y: number) => `${wide * share},${end + y}`;
  sketch
    .part(
      `-17,0* -24,24 ${at(-1, -6)} ${at(-0.62, 3)} ${at(-0.2, -2)} ${at(0.25, 3)} ${at(0.65, -2)} ${at(1, 1)} 24,24 17,0*`,
      capeColor,
    )
    .tone(`-40,-2 -17,4 ${at(-0.5, 8)} ${at(-1.3, 8)}`, dark(capeColor))
    .tone(`2,14 6,14 ${at(0.5, 8)} ${at(0.05, 8)}`, dark(capeColor))
    .crease(
      `${at(-1.1, -8)} ${at(-0.62, 1)} ${at(-0.2, -4)} ${at(0.25, 1)} ${at(0.65, -4)} ${at(1.1, -1)}`,
      officer ? gold : light(capeColor),
      3.6,
    );
}

function quiver(sketch: Sketch, { leather, trim }: Fighter): void {
  for (const x of [-4, 0, 4])
    sketch.part(`M${x - 2.6} -42H${x + 2.6}L${x + 2.4} -30L${x} -24L${x - 2.4} -30Z`, x ? paper : seal, { edge: 1 });
  sketch
    .part('-8,-24* 8,-24* 7,22 0,26 -7,22', leather)
    .tone('M-10 -26H-2V28H-10Z', dark(leather))
    .crease('-10,-19 10,-19', trim, 2.6)
    .crease('-10,14 10,14', trim, 2.6);
}

/* ---- the horse from the front and from behind ---- */

function horseBody(sketch: Sketch, fighter: Fighter, back: boolean): void {
  const { coat, shade } = coatOf(fighter);
  const { cloth, trim } = fighter;
  const legs = (x: number, far: boolean) =>
    sketch.both(() =>
      sketch
        .part(
          limb([
            [-x * 0.9, -60, 12],
            [-x, -34, 7.5],
            [-x * 0.96, -12, 6],
          ]),
          far ? shade : coat,
        )
        .part(`M${-x - 6} -13H${-x + 6}L${-x + 8} -1H${-x - 8}Z`, hoofColor),
    );
  if (!back) legs(12, true);
  sketch
    .part(symmetric('0,-106 -19,-102 -28,-82 -25,-60 -12,-49 0,-48'), coat)
    .tone('-34,-110 -16,-100 -15,-40 -34,-40', shade);
  legs(15, false);
  if (back) {
    sketch
      .part(symmetric('0,-104 -20,-100 -30,-80 -28,-66* 0,-70'), cloth)
      .tone(shadeTo(-15), dark(cloth, 0.34))
      .crease('-32,-69 0,-72 32,-69', trim, 5);
    const { mane } = coatOf(fighter);
    sketch
      .part('-5,-72* 5,-72* 9,-50 7,-24 0,-8* -8,-24 -9,-50', mane)
      .tone('-10,-70 -2,-70 -2,-10 -12,-20', dark(mane, 0.3));
  } else sketch.rod('-25,-74 0,-66 25,-74', trim, 3).part(oval(0, -66, 3.6), seal);
}

/** Both legs of the rider, left and right of the horse. */
function riderLegs(sketch: Sketch, { pants, boot, trim }: Fighter): void {
  sketch.both(() =>
    sketch
      .part(
        limb([
          [-12, 8, 11],
          [-29, 26, 9],
          [-28, 50, 7.4],
        ]),
        pants,
      )
      .part(
        limb([
          [-29, 32, 9],
          [-28, 52, 7.6],
        ]),
        boot,
      )
      .crease('-40,32 -18,32', trim, 2.4)
      .part(oval(-28, 57, 8, 7), boot),
  );
}

function horseHead(sketch: Sketch, fighter: Fighter): void {
  const { coat, shade, shine, mane } = coatOf(fighter);
  const { trim } = fighter;
  sketch
    .part('-14,-42 0,-48 14,-42 17,-12 0,0 -17,-12', coat)
    .tone('-20,-48 -8,-42 -9,2 -20,2', shade)
    .part('M-13 -34L-15 -52L-4 -40Z', coat)
    .part('M13 -34L15 -52L4 -40Z', coat)
    .part(symmetric('0,-42 -12,-36 -12,-20 -8,-2 -9,10 0,16'), coat)
    .tone('-16,-40 -6,-38 -4,14 -16,18', shade)
    .tone('-2,-36 3,-36 3,2 -2,2', shine)
    .crease('-11,-11 0,-9 11,-11', trim, 2.4)
    .crease('-9,2 0,4 9,2', trim, 2.4);
  for (const side of [-1, 1]) sketch.tone(oval(side * 9, -20, 2.2, 2.8), ink).tone(oval(side * 4, 9, 1.5, 2), ink);
  sketch.part('-7,-48 0,-52 7,-48 5,-30 0,-24* -5,-30', mane);
}

/** Back to front. */
export function frontLimbs(fighter: Fighter, back: boolean): Limb[] {
  const mounted = fighter.looks.horse !== undefined;
  const { armour } = fighter;
  const piece = (name: string, draw: (sketch: Sketch, fighter: Fighter, flag: boolean) => void, flag = back): Limb => ({
    name,
    draw: (sketch) => draw(sketch, fighter, flag),
  });
  const bow = fighter.weapon === 'bow';
  const weapon: Limb = {
    name: 'weapon',
    drawings: bow ? ['bow', 'drawn'] : undefined,
    draw(sketch, drawing) {
      if (bow) sketch.rod('M-11 -50V50', paper, 1.3);
      weapons[fighter.weapon as keyof typeof weapons](sketch);
      if (drawing === 'drawn') sketch.at(-4, 0, back ? -90 : 90, () => arrow(sketch, 4), 0.6, 1);
    },
  };
  const weaponsHeld = PAIRED.has(fighter.weapon) ? [weapon, { ...weapon, name: 'secondWeapon' }] : [weapon];
  const arm = (side: 'armed' | 'free') => [
    piece(`${side}UpperArm`, upperArm, side === 'armed'),
    piece(`${side}Forearm`, forearm, side === 'armed'),
    ...(armour === 'robe' || armour === 'vest' ? [] : [piece(`${side}Shoulder`, shoulderPlate, side === 'armed')]),
  ];
  const capes = fighter.cape === 'none' ? [] : [piece('cape', cape)];
  const quivers = bow ? [piece('quiver', quiver)] : [];
  const shields = fighter.shield ? [piece('shield', drawShield)] : [];
  const fan = ['featherFan', 'silkFan'].includes(fighter.weapon);
  const head: Limb = {
    name: 'head',
    drawings: ['calm', 'fierce', 'pain', 'asleep'],
    draw: (sketch, mood) =>
      sketch.at(0, -25, 0, () => drawHead(sketch, fighter, back ? 'back' : 'front', mood as Mood)),
  };
  const body = [
    ...(mounted ? [piece('riderLegs', riderLegs)] : [piece('armedLeg', leg, true), piece('freeLeg', leg, false)]),
    { name: 'skirts', draw: (sketch: Sketch) => skirts(sketch, fighter, back, mounted) },
    piece('chest', chest),
  ];
  const horse = mounted ? [piece('horseBody', horseBody)] : [];
  if (back)
    return [...horse, ...weaponsHeld, ...shields, ...body, ...arm('free'), ...arm('armed'), ...quivers, ...capes, head];
  return [
    ...capes,
    ...quivers,
    ...horse,
    ...body,
    ...arm('free'),
    ...shields,
    ...(fan ? [head, ...weaponsHeld] : [...weaponsHeld, head]),
    ...arm('armed'),
    ...(mounted ? [piece('horseHead', horseHead)] : []),
  ];
}

export function placeFront(fighter: Fighter, back: boolean, motion: Motion): Placements {
  const { looks, weapon } = fighter;
  const pose = (back && fromBehind[motion]) || common[motion];
  const mounted = looks.horse !== undefined;
  const sink = mounted ? SEAT : pose.sink;
  // Seen from behind, the armed hand is on the other side.
  const side = back ? -1 : 1;
  let [x, y, angle] = pose.armed;
  const light = weapon === 'featherFan' || weapon === 'silkFan';
  if (light && !back && (motion === 'stand' || motion === 'breathe' || motion === 'walk' || motion === 'stride'))
    [x, y, angle] = [-15, -100, -24];
  if (weapon === 'bow' && pose.foreshortened) [x, y, angle] = [-18, -118, 0];
  const armed: Spot = [x * side, y + sink];
  const free: Spot = [pose.free[0] * side, pose.free[1] + sink];
  const shoulder = 21 * looks.build * side;

  const arm = (name: 'armed' | 'free', from: Spot, hand: Spot) => {
    const out = Math.sign(from[0]);
    const { bend, end } = reach(from, hand, ARM, ARM, ([elbowX, elbowY]) => elbowX * out * 0.6 + elbowY);
    const upper = angleTo(from, bend);
    return {
      end,
      placements: {
        [`${name}UpperArm`]: { x: from[0], y: from[1], angle: upper },
        [`${name}Forearm`]: { x: bend[0], y: bend[1], angle: angleTo(bend, end) },
        [`${name}Shoulder`]: { x: from[0], y: from[1], angle: upper * 0.55 },
      } satisfies Placements,
    };
  };
  const armedArm = arm('armed', [-shoulder, -125 + sink], armed);
  const freeArm = arm('free', [shoulder, -125 + sink], free);
  const hand = armedArm.end;
  const held: Placement = {
    x: hand[0],
    y: hand[1],
    angle: angle * side,
    length: weapon === 'bow' ? 1 : pose.foreshortened,
    drawing: weapon === 'bow' ? (motion === 'strike' || motion === 'shoot' ? 'drawn' : 'bow') : undefined,
  };
  const standing = mounted ? 1 : 1 - pose.sink / 74;
  return {
    ...armedArm.placements,
    ...freeArm.placements,
    weapon: held,
    secondWeapon: { ...held, x: freeArm.end[0], y: freeArm.end[1], angle: -angle * side },
    shield: { x: freeArm.end[0] * 0.96, y: freeArm.end[1] + 2 },
    armedLeg: { x: -10 * side, y: -pose.lifts[0], length: standing },
    freeLeg: { x: 10 * side, y: -pose.lifts[1], length: standing },
    skirts: { x: 0, y: BELT + sink, length: mounted ? 1 : 1 - pose.sink / 90 },
    riderLegs: { x: 0, y: BELT + sink },
    chest: { x: 0, y: BELT + sink },
    cape: { x: 0, y: -134 + sink, length: mounted ? 1 : 1 - pose.sink / 118 },
    quiver: { x: 6 * side, y: -112 + sink, angle: 28 * side },
    head: { x: 0, y: -136 + sink, angle: pose.nod * side, drawing: pose.mood },
    horseBody: { x: 0, y: 0 },
    horseHead: { x: 0, y: -68, angle: pose.nod * 0.4 },
  };
}
