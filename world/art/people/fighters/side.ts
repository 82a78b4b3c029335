/** The fighter from the side: his limbs, and where they are in a pose. */
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import { angleTo, between, limb, reach, type Spot, turned } from './bones';
import { dark, type Fighter, gold, goldLight, ink, lacquer, light, paper, paperDeep, seal } from './Fighter';
import { drawHead, type Mood } from './heads';
import { horseLimbs, placeHorse } from './horse';
import type { Limb, Placements } from './Limb';
import { drawShield } from './shield';
import { type Foot, type Motion, type Pose, poseOf, type Style } from './sidePoses';
import { arrow, PAIRED, weapons } from './weapons';

/**
 * The same four lengths size the drawings and go to `reach` when a pose is placed. Replace one
 * with a plain number in either use and elbows, knees or hands come apart. An arm spans 52 in all,
 * a leg 71.5.
 */
const UPPER_ARM = 26;
const FOREARM = 26;
const THIGH = 35;
const SHIN = 36.5;
/**
 * Heights are negative because y grows downward from the ground at 0, so the hips lie 82 above it.
 */
const HIPS: Spot = [0, -82];

const STYLES: Readonly<Partial<Record<Fighter['weapon'], Style>>> = {
  sabre: 'blade',
  sword: 'blade',
  twinHalberds: 'pair',
  whips: 'pair',
  bow: 'bow',
  featherFan: 'fan',
  silkFan: 'fan',
};

/**
 * The horse is asked first: a mounted swordsman gets the `rider` style, while a mounted archer
 * keeps `bow`. A weapon that STYLES does not list falls back to `shaft`.
 */
export const styleOf = ({ weapon, looks }: Fighter): Style =>
  looks.horse && weapon !== 'bow' ? 'rider' : (STYLES[weapon] ?? 'shaft');

/* ---- limbs, each hanging from its joint ---- */

function upperArm(sketch: Sketch, { cloth }: Fighter, far: boolean): void {
  const color = far ? dark(cloth, 0.34) : cloth;
  // The shoulder is at the origin and the elbow straight below it, so angle 0 means a hanging arm.
  // Forearm, thigh and shin follow the same rule, with their own upper joint at the origin.
  sketch.part(
    limb([
      [0, 0, 9.5],
      [0, UPPER_ARM, 8.5],
    ]),
    color,
    { edge: 0 },
  );
  if (!far) sketch.tone('-12,-10 -5,0 -4,40 -14,40', dark(cloth, 0.34));
}

function forearm(sketch: Sketch, fighter: Fighter, far: boolean): void {
  const { cloth, leather, plate, trim, skin, skinDark, officer } = fighter;
  const bracer = officer ? plate : leather;
  sketch.part(
    limb([
      [0, 0, 8.5],
      [0, FOREARM * 0.9, 6.5],
    ]),
    far ? dark(cloth, 0.34) : cloth,
  );
  sketch.part(
    limb([
      [0, FOREARM * 0.32, 7.8],
      [0, FOREARM * 0.84, 6.6],
    ]),
    far ? dark(bracer, 0.3) : bracer,
  );
  for (const share of [0.42, 0.8]) sketch.crease(`-11,${FOREARM * share} 11,${FOREARM * share}`, trim, 2);
  sketch.part(oval(0, FOREARM, 6.3, 6), skin).tone(oval(-2, FOREARM + 5, 6, 4), skinDark);
}

/** Sleeves that widen down to the hand. */
function wideSleeve(sketch: Sketch, { cloth, trim, skin }: Fighter, far: boolean): void {
  const color = far ? dark(cloth, 0.34) : cloth;
  // The hand goes first so that the sleeve covers its upper part; it reaches down to 32.6 while
  // the cuff ends near 25, which leaves the rest in sight.
  sketch
    .part(oval(1, FOREARM + 1, 6, 5.6), skin)
    .part('-8,-4 8,-4 10,10 14,22* 6,25 -12,24 -28,20* -20,8', color)
    .tone('-30,6 -8,10 -10,30 -32,30', dark(cloth, far ? 0.5 : 0.34))
    .crease('16,20 6,23 -12,22 -30,18', trim, 5.5);
}

function wideUpperArm(sketch: Sketch, { cloth }: Fighter, far: boolean): void {
  const color = far ? dark(cloth, 0.34) : cloth;
  sketch.part(
    limb([
      [0, 0, 10],
      [0, UPPER_ARM, 10.5],
    ]),
    color,
    { edge: 0 },
  );
  if (!far) sketch.tone('-13,-10 -6,0 -6,40 -15,40', dark(cloth, 0.34));
}

function shoulderPlate(sketch: Sketch, { plate, trim, officer }: Fighter, far: boolean): void {
  const shade = dark(plate, 0.42);
  const draw = () => {
    sketch.part('-13,0 -8,-9 3,-11 11,-5 12,8 11,20* 0,23 -13,19*', far ? shade : plate);
    if (!far) sketch.tone('-14,-2 -6,2 -5,24 -15,24', shade);
    for (const y of [4, 11, 18]) sketch.crease(`-16,${y} 0,${y + 2} 16,${y - 1}`, far ? ink : shade, 1.5);
    sketch.crease('-14,20 0,22.5 13,20', trim, officer ? 4 : 2.6);
    if (officer)
      sketch
        .crease('-10,-7 1,-10 10,-3', trim, 3)
        .part(oval(0, 3, 4.2), gold)
        .tone(oval(-1, 2, 2), goldLight);
  };
  sketch.at(0, 0, 0, draw, officer ? 1.14 : 1);
}

function thigh(sketch: Sketch, { pants }: Fighter, far: boolean): void {
  const color = far ? dark(pants, 0.34) : pants;
  sketch.part(
    limb([
      [0, 0, 11],
      [0, THIGH, 9.5],
    ]),
    color,
    { edge: 0 },
  );
  if (!far) sketch.tone('-14,-12 -5,0 -4,50 -14,50', dark(pants, 0.34));
}

function shin(sketch: Sketch, { pants, boot, trim }: Fighter, far: boolean): void {
  const leather = far ? dark(boot) : boot;
  sketch.part(
    limb([
      [0, 0, 9.5],
      [0, SHIN, 7],
    ]),
    far ? dark(pants, 0.34) : pants,
  );
  sketch.part(
    limb([
      [0, SHIN * 0.28, 9],
      [0, SHIN * 0.7, 8.2],
      [0, SHIN, 7],
    ]),
    leather,
  );
  if (!far) sketch.tone('-12,4 -4,6 -3,44 -12,44', dark(boot));
  sketch.crease(`-11,${SHIN * 0.28 + 2} 11,${SHIN * 0.28 + 1}`, trim, 2.4);
}

/**
 * The ankle is the origin, the toes point to positive x and the sole lies 8 below. An ankle at -8,
 * as the near foot has in `stand`, therefore sets the sole on the ground.
 */
const foot = (sketch: Sketch, { boot }: Fighter, far: boolean): void =>
  void sketch
    .part('-8,-3 -2,-8 6,-6 14,-1 21,1* 20,8* -8,8*', far ? dark(boot) : boot)
    .tone('-10,4.6* 24,4.6* 24,9* -10,9*', ink)
    .tone('-9,-6 -2,-4 -2,6 -9,6', dark(boot));

/** The bow of the chest, from the collar at -56 to the belt at 0. */
function chest(sketch: Sketch, fighter: Fighter): void {
  const { armour, cloth, clothLight, plate, trim, trimLight, leather, belt, scarf, officer } = fighter;
  const shade = dark(plate, 0.42);
  // Robe and vest share the cloth body with its paper-coloured inset and then part ways. Every
  // other kind of armour takes the plated branch, so a new kind would get plates here by default.
  if (armour === 'robe' || armour === 'vest') {
    sketch
      .part('-17,-49 -6,-55 12,-55 20,-48 20,-28 16,-6* -16,-6* -19,-28', cloth)
      .tone('-24,-54 -10,-48 -8,-4 -24,-4', dark(cloth, 0.34))
      .part('-7,-56 4,-57 17,-52 14,-44 8,-26* -2,-40', paper)
      .tone('-8,-57 0,-52 9,-24 -4,-36', paperDeep);
    if (armour === 'robe')
      sketch.rod('-8,-55 -1,-40 10,-22 13,-8', trimLight, 4.5).rod('16,-52 14,-40 8,-26', trimLight, 4);
    else
      sketch
        .part('-19,-36 -14,-40 6,-26 19,-28 18,-8* -17,-8*', leather)
        .tone('-24,-42 -9,-34 -8,-4 -24,-4', dark(leather))
        .crease('-22,-20 0,-16 22,-19', dark(leather), 1.4)
        .rod('-15,-46 2,-30 18,-16', dark(leather), 4.4)
        .rod('-15,-46 2,-30 18,-16', trim, 1.2);
  } else {
    sketch
      .part('-20,-48 -8,-56 12,-56 22,-48 23,-30 18,-6* -17,-6* -21,-28', plate)
      .tone('-27,-56 -11,-48 -8,-4 -27,-4', shade)
      .tone('14,-56 26,-52 26,-18 19,-30', light(plate, 0.38));
    for (let row = 0; row < 6; row++) {
      const y = -48 + row * 7;
      sketch.crease(`-26,${y} 3,${y + 2} 28,${y - 1}`, shade, 1.3);
      // Odd rows start 3 further right, half of the step of 6, so the upright joints are
      // staggered: row 0 has them at -22, -16 and so on, row 1 at -19, -13.
      for (let x = -22 + (row % 2) * 3; x < 26; x += 6) sketch.crease(`${x},${y + 2} ${x},${y + 8}`, shade, 0.9);
    }
    if (armour === 'mirror') {
      sketch.rod('-14,-52 -6,-36 5,-30 15,-36 20,-51', seal, 3);
      for (const [x, radius] of [
        [-6, 9.5],
        [13.5, 8.5],
      ] as const)
        sketch
          .part(oval(x, -35, radius, radius + 1), gold)
          .tone(oval(x - 2, -33, radius), dark(gold, 0.38))
          .part(oval(x, -35, radius - 3, radius - 2), goldLight)
          .tone(oval(x - 2, -33, radius - 3), gold);
    }
  }
  sketch
    .part('-18.5,-14* 19.5,-15* 19.5,-5* -18.5,-4*', belt)
    .crease('-26,-12 26,-13', trim, 1.4)
    .crease('-26,-6 26,-7', trim, 1.4)
    .part(oval(6, -9.5, officer ? 8 : 5.5, officer ? 7 : 5), trimLight)
    .tone(oval(5, -8, officer ? 7 : 5, 5), trim);
  if (armour !== 'robe')
    sketch
      .part('-13,-55 -3,-60 10,-60 17,-54 13,-46 4,-43 -8,-46', scarf)
      .tone('-14,-56 -5,-52 6,-46 4,-40 -14,-44', scarf === clothLight ? cloth : dark(scarf, 0.3));
}

/** One half of what hangs from the belt; it follows its leg. */
function skirt(sketch: Sketch, fighter: Fighter, far: boolean): void {
  const { armour, cloth, clothLight, plate, trim, trimLight, officer } = fighter;
  const shade = dark(cloth, 0.34);
  // The robe's halves hang to about 78, far below the 46 of the shorter skirt, and get no plates.
  // That length covers the legs, so `sideLimbs` adds only the feet for robes.
  if (armour === 'robe') {
    const outline = far
      ? '-12,-8* 17,-8* 22,26 27,73* 12,78 -8,76* -10,30'
      : '-17,-8* 10,-8* 10,30 8,77* -8,78 -28,74* -22,26';
    sketch.part(outline, far ? dark(cloth, 0.14) : cloth);
    sketch.tone(far ? '10,2 13,42 20,82 12,82' : '-34,-12 -8,-10 -11,42 -9,82 -36,82', shade);
    sketch.crease(far ? '-12,72 10,76 30,71' : '-31,72 -8,76 10,74', trimLight, 5);
    if (!far) return;
    return;
  }
  const cut = far ? '-10,-8* 18,-8* 25,18 28,41* 8,46 -8,44*' : '-17,-8* 10,-8* 9,44* -8,46 -28,42* -24,20';
  sketch
    .part(cut, far ? dark(cloth, 0.12) : cloth)
    .tone(far ? '4,12 8,12 11,48 2,48' : '-36,-10 -10,-10 -12,48 -36,48', shade);
  sketch.crease(far ? '-10,42 8,44 30,39' : '-31,40 -8,44 10,42', clothLight, 4);
  if (armour === 'vest') return;
  const plates = far ? '4,-8* 19,-8* 25,8 28,29* 11,32*' : '-18,-8* 3,-8* 1,35* -12,36 -29,33* -24,12';
  sketch.part(plates, far ? dark(plate, 0.15) : plate);
  if (!far) sketch.tone('-44,-12 -14,-10 -17,38 -44,42', dark(plate, 0.42));
  for (let y = -2; y < 30; y += 7.5) sketch.crease(`-40,${y} 0,${y + 2.5} 44,${y - 1}`, dark(plate, 0.42), 1.4);
  sketch.crease(far ? '4,31 30,28' : '-32,32 -12,35 4,34', trim, officer ? 5 : 3);
}

/** The end of the sash between both halves. */
function sash(sketch: Sketch, { armour, clothLight, cloth, trim, officer }: Fighter): void {
  if (armour === 'robe')
    sketch
      .part('2,-5* 10,-5* 13,38 12,56* 3,56* 4,34', paper)
      .tone('0,-6 5,-6 7,58 0,58', paperDeep)
      .crease('0,51 18,51', trim, 2.4);
  else
    sketch
      .part('2,-6* 10,-6* 12,26 7,48* 2,26', officer ? seal : clothLight)
      .tone('0,-8 5,-8 7,50 0,42', officer ? dark(seal, 0.3) : cloth);
}

function cape(sketch: Sketch, { capeColor, officer, cape: length }: Fighter): void {
  // Only `short` shortens the cape. `none` does not get here, as `sideLimbs` adds no cape limb for
  // it. The long one, hung from a collar 132 above the ground, ends just short of it.
  const end = length === 'short' ? 66 : 116;
  const shade = dark(capeColor);
  sketch
    .part(
      `-3,-3* -14,30 -22,${end * 0.62} -34,${end - 4}* -20,${end + 3} -10,${end - 3} 2,${end + 5} 16,${end + 1}* 30,50 30,0*`,
      capeColor,
    )
    .tone(`-4,14 -12,${end - 30} -16,${end + 8} -6,${end + 8} -2,${end - 30}`, shade)
    .tone(`6,10 4,${end - 20} 8,${end + 12} 50,${end + 12} 42,0`, shade)
    .crease(
      `-36,${end - 6} -20,${end + 1} -10,${end - 5} 2,${end + 3} 18,${end - 1}`,
      officer ? gold : light(capeColor),
      3.6,
    );
}

function quiver(sketch: Sketch, { leather, trim }: Fighter): void {
  // Arrows come before the leather so that their lower ends vanish behind it. The factor 1.3 fans
  // them out from 4 to 5.2 on either side; the middle arrow has x 0, which counts as false and so
  // picks the `seal` colour.
  for (const x of [-4, 0, 4])
    sketch
      .rod(`${x},-20 ${x * 1.3},-36`, leather, 1.6)
      .at(x * 1.3, 0, 0, () => sketch.part('M-2.6 -43H2.6V-32L0 -29L-2.6 -32Z', x ? paper : seal, { edge: 1 }));
  sketch
    .part('-8,-24* 8,-24* 7,22 0,26 -7,22', leather)
    .tone('M-10 -26H-2V28H-10Z', dark(leather))
    .crease('-10,-19 10,-19', trim, 2.6)
    .crease('-10,14 10,14', trim, 2.6);
}

/**
 * Drawn, the string's middle is pulled back to -56. The arrow in `weapon` is placed at the same
 * -56, and the drawn bow poses keep the hands 56 apart, at x -4 and 52, so the three must change
 * together.
 */
const bowstring = (sketch: Sketch, drawn: boolean) =>
  sketch.rod(drawn ? 'M-14 -49L-56 0L-14 49' : 'M-11 -50V50', paper, 1.3);

function weapon(sketch: Sketch, fighter: Fighter, drawing: string): void {
  const draw = weapons[fighter.weapon as keyof typeof weapons];
  if (fighter.weapon !== 'bow') return void draw(sketch);
  bowstring(sketch, drawing === 'drawn');
  draw(sketch);
  if (drawing === 'drawn') sketch.at(-56, 0, 0, () => arrow(sketch, 56));
}

const MOODS: readonly Mood[] = ['calm', 'fierce', 'pain', 'asleep'];

/** Back to front. */
export function sideLimbs(fighter: Fighter): Limb[] {
  const { armour } = fighter;
  const robe = armour === 'robe';
  const mounted = fighter.looks.horse !== undefined;
  // Turns a drawing function into a Limb by fixing the fighter and `far`. The names agree with the
  // keys that `placePerson` returns; keep both in step.
  const piece = (name: string, draw: (sketch: Sketch, fighter: Fighter, far: boolean) => void, far = false): Limb => ({
    name,
    draw: (sketch) => draw(sketch, fighter, far),
  });
  const [upper, lower] = robe ? [wideUpperArm, wideSleeve] : [upperArm, forearm];
  const legs = (far: boolean) => {
    const side = far ? 'far' : 'near';
    const upperLeg = [piece(`${side}Thigh`, thigh, far), piece(`${side}Shin`, shin, far)];
    return [...(robe ? [] : upperLeg), piece(`${side}Foot`, foot, far)];
  };
  const plates = robe || armour === 'vest' ? [] : [shoulderPlate];
  const held: Limb = {
    name: 'weapon',
    drawings: fighter.weapon === 'bow' ? ['bow', 'drawn'] : undefined,
    draw: (sketch, drawing) => weapon(sketch, fighter, drawing),
  };
  // A fan passes before the face, so it is drawn after the head; other weapons go beneath the
  // head.
  const light = ['featherFan', 'silkFan'].includes(fighter.weapon);
  const head: Limb = {
    name: 'head',
    drawings: MOODS,
    draw: (sketch, mood) => sketch.at(2, -25, 0, () => drawHead(sketch, fighter, 'side', mood as Mood)),
  };
  // The order is the layering. The horse, the second weapon and the far arm lie behind the body;
  // the far fist comes after the weapon so that it covers the shaft, and the near arm is last but
  // for its plate. A mounted fighter gets one `riderLeg` in place of both legs.
  return [
    ...(mounted ? horseLimbs(fighter) : []),
    ...(fighter.cape === 'none' ? [] : [piece('cape', cape)]),
    ...(fighter.weapon === 'bow' ? [piece('quiver', quiver)] : []),
    ...(PAIRED.has(fighter.weapon) ? [{ ...held, name: 'secondWeapon' }] : []),
    piece('farUpperArm', upper, true),
    piece('farForearm', lower, true),
    ...plates.map((draw) => piece('farShoulder', draw, true)),
    ...(mounted ? [] : [...legs(true), ...legs(false)]),
    ...(mounted ? [piece('riderLeg', riderLeg)] : []),
    piece('farSkirt', skirt, true),
    piece('nearSkirt', skirt),
    piece('sash', sash),
    piece('chest', chest),
    ...(fighter.shield ? [piece('shield', drawShield)] : []),
    ...(light ? [head, held] : [held, head]),
    piece('farFist', farFist),
    piece('nearUpperArm', upper),
    piece('nearForearm', lower),
    ...plates.map((draw) => piece('nearShoulder', draw)),
  ];
}

/** Closes round the shaft when both hands hold it. */
const farFist = (sketch: Sketch, { skin, skinDark }: Fighter): void =>
  void sketch.part(oval(0, 0, 6.2, 5.8), skin).tone(oval(-2, 5, 6, 4), skinDark);

/**
 * One drawing for the whole seated leg, hung from the hips: from (-6, 2) over the knee at (17, 16)
 * to the ankle at (13, 46). The pose does not bend it.
 */
function riderLeg(sketch: Sketch, { pants, boot, trim }: Fighter): void {
  sketch
    .part(
      limb([
        [-6, 2, 12],
        [17, 16, 9.5],
        [13, 46, 7],
      ]),
      pants,
    )
    .tone(
      limb([
        [-10, 10, 8],
        [10, 24, 6],
        [8, 47, 5],
      ]),
      dark(pants, 0.34),
    )
    .part(
      limb([
        [16.4, 26, 9],
        [14.6, 36, 8],
        [13, 48, 7],
      ]),
      boot,
    )
    .crease('4,27 28,29', trim, 2.4);
  sketch.at(13, 48, -6, () =>
    sketch
      .part('-8,-3 -2,-8 6,-6 14,-1 21,1* 20,8* -8,8*', boot)
      .tone('-10,4.6* 24,4.6* 24,9* -10,9*', lacquer)
      .crease('-2,9 10,9', trim, 2),
  );
}

/* ---- poses ---- */

/** Where all limbs are in a motion, with the horse of those who ride. */
export function placeSide(fighter: Fighter, motion: Motion): Placements {
  const person = placePerson(fighter, poseOf(motion, styleOf(fighter)));
  if (!fighter.looks.horse) return person;
  const { horse, rider } = placeHorse(motion);
  // Riding only shifts the fighter: x and y move by the rider's offset while angles, lengths and
  // drawings stay. This happens after the arms are solved, so it cannot change how they bend.
  const moved = Object.entries(person).map(([name, place]) => [
    name,
    { ...place, x: place.x + rider[0], y: place.y + rider[1] },
  ]);
  return { ...horse, ...Object.fromEntries(moved) };
}

function placePerson(fighter: Fighter, pose: Pose): Placements {
  const { looks, weapon: kind } = fighter;
  const { lean, wind } = pose;
  // A rider stays in the saddle.
  const sink = looks.horse ? 0 : pose.sink;
  // Skirts and cape shorten as the body sinks: kneeling with sink 31 gives about 0.66. The cap at
  // 1 matters for `pass` and `swap`, whose sink of -1 would otherwise stretch the cloth to 1.01.
  const length = Math.min(1, 1 - sink / 90);
  const hips: Spot = [HIPS[0], HIPS[1] + sink];
  // Points fixed to the body are widened by the build, lowered by the sink and then turned by the
  // lean about the sunken hips.
  const onBody = ([x, y]: Spot): Spot => turned([x * looks.build, y + sink], lean, hips);
  // Hands only sink. The lean does not carry them, so a pose can change its lean without moving
  // the weapon, and the arm is solved to meet the hand.
  const hand = ([x, y]: Spot): Spot => [x, y + sink];
  const shoulders = { near: onBody([-17, -125]), far: onBody([17, -126]) };

  const nearHand = hand(pose.nearHand);
  // Angle 0 points up and 90 forward, hence sine for x and minus cosine for y. In the shaft's
  // `strike`, near hand (8, -92), sink 10, angle 88 and grip 42 put the far hand at about (50,
  // -83.5). Without a grip, or with 0, the pose's own far hand is used.
  const radians = (pose.angle * Math.PI) / 180;
  const farHand: Spot = pose.grip
    ? [nearHand[0] + Math.sin(radians) * pose.grip, nearHand[1] - Math.cos(radians) * pose.grip]
    : hand(pose.farHand);
  // The last argument scores a possible elbow, higher the lower and further back it lies. Lying
  // back counts 0.55 for the near arm but only 0.2 for the far one.
  const near = reach(shoulders.near, nearHand, UPPER_ARM, FOREARM, ([x, y]) => y - x * 0.55);
  const far = reach(shoulders.far, farHand, UPPER_ARM, FOREARM, ([x, y]) => y - x * 0.2);
  const holding = pose.hand === 'near' ? near.end : far.end;

  // The shoulder plate turns by three quarters of the upper arm's angle: an arm at 80 degrees
  // turns it by 60. Its key is made for robes and vests as well, where no plate is drawn.
  const arm = (side: 'near' | 'far', { bend, end }: { bend: Spot; end: Spot }): Placements => {
    const shoulder = shoulders[side];
    const upper = angleTo(shoulder, bend);
    return {
      [`${side}UpperArm`]: { x: shoulder[0], y: shoulder[1], angle: upper },
      [`${side}Forearm`]: { x: bend[0], y: bend[1], angle: angleTo(bend, end) },
      [`${side}Shoulder`]: { x: shoulder[0], y: shoulder[1], angle: upper * 0.75 },
    };
  };

  // Only the hip sinks with the body; the ankle stays put, so the feet hold the ground and the
  // knee takes up the difference. In `stand` the near hip is 72.3 from the ankle, more than the
  // 71.5 of thigh and shin, so the foot is set at `end`, the spot `reach` returns, rather than at
  // the ankle asked for.
  const leg = (side: 'near' | 'far', x: number, [ankleX, ankleY, angle]: Foot) => {
    const hip: Spot = [x, -80 + sink];
    const { bend, end } = reach(hip, [ankleX, ankleY], THIGH, SHIN, ([kneeX]) => kneeX);
    const upper = angleTo(hip, bend);
    // For a thigh at 20 degrees and a line from hip to ankle at 10, the skirt turns by (8 + 6) *
    // 0.62, about 8.7.
    const placements: Placements = {
      [`${side}Thigh`]: { x: hip[0], y: hip[1], angle: upper },
      [`${side}Shin`]: { x: bend[0], y: bend[1], angle: angleTo(bend, end) },
      [`${side}Foot`]: { x: end[0], y: end[1], angle },
      // Cloth follows the leg halfway, between thigh and ankle.
      [`${side}Skirt`]: { x: hips[0], y: hips[1], angle: (upper * 0.4 + angleTo(hip, end) * 0.6) * 0.62, length },
    };
    return placements;
  };
  const onHorse = looks.horse !== undefined;
  // A rider has no solved legs: the pose's two feet go unused, and the skirt halves are spread at
  // fixed angles of 14 and -30.
  const legs = onHorse
    ? {
        riderLeg: { x: hips[0], y: hips[1] },
        nearSkirt: { x: hips[0], y: hips[1], angle: 14 },
        farSkirt: { x: hips[0], y: hips[1], angle: -30 },
      }
    : { ...leg('near', -7, pose.nearFoot), ...leg('far', 8, pose.farFoot) };

  const neck = onBody([2, -136]);
  const back = onBody([-14, -112]);
  const collar = onBody([-16, -132]);
  const shield = between(far.bend, far.end, 1);
  // Wind and lean are mixed for each limb: in `strike`, wind 34 brings the cape to 43.4 degrees,
  // and the head takes 0.55 of the lean of 13 plus a nod of -6, which is 1.15. Entries such as
  // `quiver`, `shield` and `secondWeapon` are returned whether or not the fighter has them;
  // `sideLimbs` holds the conditions.
  return {
    ...arm('near', near),
    ...arm('far', far),
    ...legs,
    cape: { x: collar[0], y: collar[1], angle: 6 + wind * 1.1, length },
    quiver: { x: back[0], y: back[1], angle: lean - 32 },
    sash: { x: hips[0], y: hips[1], angle: lean * -0.4 },
    chest: { x: hips[0], y: hips[1], angle: lean },
    head: { x: neck[0], y: neck[1], angle: lean * 0.55 + pose.nod, drawing: pose.mood },
    shield: { x: shield[0] + 7, y: shield[1] + 4, angle: lean * 0.4 },
    farFist: { x: far.end[0], y: far.end[1] },
    weapon: {
      x: holding[0],
      y: holding[1],
      angle: pose.angle,
      drawing: kind === 'bow' ? (pose.drawn ? 'drawn' : 'bow') : undefined,
    },
    secondWeapon: { x: far.end[0], y: far.end[1], angle: pose.angle + 22 },
  };
}
