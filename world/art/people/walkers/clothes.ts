/** Clothes and limbs of the walking people. `sway` is 1 or -1 while a foot is forward. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import { dark, gold, light, paper, type Walker, type WalkStep } from './Walker';

const { jade } = theme.color;

/** Darkens the side that is turned from the light. */
const shadeFront = (sketch: Sketch, color: string) =>
  sketch.tone('8,-70* 30,-70* 34,0* 13,0* 7,-38', dark(color, 0.17));
const shadeSide = (sketch: Sketch, color: string) =>
  sketch.tone('-30,-70* -6,-70* -5,-40 -9,0* -34,0*', dark(color, 0.17));

/** Heights of the belt: gowns are tied higher than other clothes. */
const HIGH_BELT = -52;
const BELT = -41;
const beltOf = ({ dress }: Walker) => (dress === 'gown' ? HIGH_BELT : BELT);

function frontBoot(sketch: Sketch, x: number, y: number, color: string): void {
  sketch.at(x, y, 0, () =>
    sketch
      .part('-6,-16* 6,-16* 6,-6 7,0 4,2 -4,2 -7,0 -6,-6', color)
      .tone('-9,-1* 9,-1* 9,4* -9,4*', light(color, 0.35)),
  );
}

function sideBoot(sketch: Sketch, x: number, y: number, angle: number, color: string): void {
  sketch.at(x, y, angle, () =>
    sketch
      .part('-5,-16* 5,-16* 5,-6 11,-3 11,1* -6,1* -6,-6', color)
      .tone('-8,-2* 14,-2* 14,4* -8,4*', light(color, 0.35)),
  );
}

export function drawFrontBody(sketch: Sketch, walker: Walker, sway: WalkStep, back: boolean): void {
  const { dress, main, second, trim, belt, skin, boots } = walker;
  const lift = sway > 0 ? 3.4 : sway < 0 ? -6 : 0;
  frontBoot(sketch, -9, lift, boots);
  frontBoot(sketch, 9, sway ? -2.6 - lift : 0, boots);
  if (dress === 'robe') {
    sketch.part(
      `-8,-68 -18,-62 -17,-46 -16,-38 -21,-20 ${-25 + sway},-6* 0,-2.5 ${25 + sway},-6* 21,-20 16,-38 17,-46 18,-62 8,-68`,
      main,
    );
    shadeFront(sketch, main)
      .tone('-30,-12 0,-8 30,-12 30,4* -30,4*', trim)
      .crease('-13,-34 -16,-12', dark(main, 0.4), 1.1)
      .crease('13,-34 16,-12', dark(main, 0.4), 1.1);
    if (!back)
      sketch
        .part(`-6,-40* 6,-40* ${8 + sway},-10* 0,-8 ${-8 + sway},-10*`, second)
        .tone('-12,-15* 12,-15* 12,-5* -12,-5*', dark(second, 0.3));
  } else if (dress === 'gown') {
    sketch.part(
      `-8,-68 -16,-62 -14,-52 -16,-38 -24,-16 ${-30 + sway},-3* 0,1 ${30 + sway},-3* 24,-16 16,-38 14,-52 16,-62 8,-68`,
      main,
    );
    shadeFront(sketch, main).tone('-40,-9 0,-5 40,-9 40,6* -40,6*', second);
    for (const x of [-14, -5, 5, 14]) sketch.crease(`${x * 0.6},-42 ${x * 1.2},-10`, dark(main, 0.32), 1.1);
    sketch.tone('-20,-72* 20,-72* 15,-50* -15,-50*', second);
  } else if (dress === 'tunic') {
    sketch.part('-14,-34* 14,-34* 16,-12* 2,-12* 0,-20* -2,-12* -16,-12*', dark(second, 0.3));
    sketch.part('-8,-68 -18,-62 -16,-40 -20,-24 -21,-19* 0,-16 21,-19* 20,-24 16,-40 18,-62 8,-68', main);
    shadeFront(sketch, main).tone('-30,-24 0,-21 30,-24 30,-10* -30,-10*', trim);
  } else drawFrontArmour(sketch, walker, sway, back);

  if (!back && dress !== 'armour') {
    sketch.part('-8,-69* 8,-69* 0,-56*', dress === 'gown' ? skin : light(paper, 0.2), { edge: 0.6 });
    sketch.rod('-8.5,-68 -3,-59', trim, 3.6).rod('8.5,-68 1,-56 -9,-45', trim, 3.6);
  }
  const y = beltOf(walker);
  sketch.part(`-16,${y} 0,${y + 1.8} 16,${y} 16,${y + 6} 0,${y + 8} -16,${y + 6}`, belt);
  if (back) return;
  if (dress === 'armour') sketch.part(`-5,${y}* 5,${y}* 6,${y + 5} 0,${y + 10} -6,${y + 5}`, gold);
  else
    sketch
      .part(`-3,${y + 6} -5,${y + 22}* 0,${y + 20}* 4,${y + 24}* 3,${y + 6}`, belt)
      .part(oval(0, y + 5, 3), dress === 'gown' ? gold : jade);
}

function drawFrontArmour(sketch: Sketch, { main, second, trim }: Walker, sway: WalkStep, back: boolean): void {
  sketch.part(`-15,-38* 15,-38* ${21 + sway},-13* 0,-10 ${-21 + sway},-13*`, second);
  shadeFront(sketch, second).tone('-30,-17 0,-14 30,-17 30,-6* -30,-6*', trim);
  sketch.both((side) => {
    sketch.part('-2,-40* -17,-40* -22,-20* -5,-17*', main);
    if (side < 0) sketch.tone('-30,-50* 0,-50* 0,-10* -30,-10*', dark(main, 0.14));
    sketch.tone('-30,-23.5* 0,-20.5* 0,-10* -30,-10*', trim);
    for (const y of [-35, -30, -25]) sketch.crease(`-22,${y - 1} -2,${y + 1}`, dark(main, 0.5), 1.1);
  });
  sketch.part('-8,-68 -18,-63 -18,-48 -15,-38* 0,-36 15,-38* 18,-48 18,-63 8,-68', main);
  shadeFront(sketch, main);
  if (back) {
    for (const y of [-59, -53, -47]) sketch.crease(`-19,${y} 0,${y + 1.5} 19,${y}`, dark(main, 0.5), 1.1);
    for (let x = -13; x < 16; x += 6.5) sketch.crease(`${x},-60 ${x},-40`, dark(main, 0.4), 0.8);
    return;
  }
  sketch.crease('-12,-68 -11,-58 0,-55 11,-58 12,-68', trim, 2);
  for (const y of [-55, -49, -43]) sketch.crease(`-19,${y} 0,${y + 1} 19,${y}`, dark(main, 0.45), 1.1);
  sketch.part(oval(0, -50.5, 6.6), trim).tone(oval(-1.2, -51.6, 3.4), light(trim, 0.5));
}

export function drawSideBody(sketch: Sketch, walker: Walker, sway: WalkStep): void {
  const { dress, main, second, trim, belt, boots } = walker;
  const stride = Math.abs(sway);
  const reach = sway ? (walker.wide ? 13 : 10) : 3.5;
  const foot = (x: number, color: string, behind: boolean) =>
    sideBoot(sketch, x, sway ? (behind ? -4 : 1) : 0, sway ? (behind ? 22 : -9) : 0, color);
  foot(sway > 0 ? -reach : reach, dark(boots, 0.25), sway > 0);
  foot(sway > 0 ? reach : -reach, boots, sway < 0);
  if (walker.wide) {
    const gown = dress === 'gown';
    const d = gown ? 5 : 0;
    sketch.part(
      `-7,-67 -13,-60 -12,-44 -12,-38 ${-17 - d},-20 ${-21 - d * 1.6 - stride * 2},${-5 + d * 0.5}* 0,${-2 + d * 0.5} ` +
        `${18 + d + stride * 2},${-6 + d * 0.5}* ${14 + d * 0.6},-22 11,-38 12,-50 11,-61 6,-67`,
      main,
    );
    shadeSide(sketch, main)
      .tone(gown ? '-50,-9 0,-5 40,-9 40,6* -50,6*' : '-40,-12 0,-8 40,-12 40,4* -40,4*', gown ? second : trim)
      .crease('-3,-36 -6,-10', dark(main, 0.38), 1.1)
      .crease('6,-36 10,-12', dark(main, 0.38), 1.1)
      .tone(gown ? '-20,-72* 20,-72* 15,-50* -15,-50*' : '9,-40* 14,-40* 26,-8* 14,-8*', second);
  } else if (dress === 'tunic') {
    const d = sway ? 7 : 2;
    sketch.part(`-11,-34* 11,-34* ${8 + d},-12* ${d - 4},-12* 0,-20* ${3 - d},-12* ${-9 - d},-12*`, dark(second, 0.3));
    sketch.part('-7,-67 -13,-60 -12,-40 -16,-19* 0,-16 15,-19* 11,-40 12,-58 6,-67', main);
    shadeSide(sketch, main).tone('-30,-24 0,-21 30,-24 30,-10* -30,-10*', trim);
  } else {
    sketch.part(`-11,-38* 11,-38* ${17 + stride * 2},-13* 0,-10 ${-18 - stride * 2},-13*`, second);
    shadeSide(sketch, second).tone('-30,-17 0,-14 30,-17 30,-6* -30,-6*', trim);
    sketch.part('-10,-40* 8,-40* 11,-19* -12,-18*', main).tone('-30,-23* 20,-23.5* 20,-10* -30,-10*', trim);
    for (const y of [-35, -30, -25]) sketch.crease(`-14,${y} 12,${y}`, dark(main, 0.5), 1.1);
    sketch.part('-7,-67 -13,-60 -13,-46 -11,-38* 11,-38* 14,-48 12,-61 6,-67', main);
    shadeSide(sketch, main).part(oval(9, -51, 4, 5.6), mix(trim, main, 0.25));
  }
  if (dress !== 'armour') sketch.rod('5,-67 9,-58 11,-46', trim, 3.6);
  const y = beltOf(walker);
  sketch.part(`-12,${y} 0,${y + 1.4} 12,${y} 12,${y + 6} 0,${y + 7.5} -12,${y + 6}`, belt);
}

/** An arm on the viewer's left; the other one is its mirror. A raised hand holds something. */
export function drawArm(sketch: Sketch, { wide, skin, sleeve, trim }: Walker, raised: boolean): void {
  if (wide && raised) {
    sketch.part(oval(-18, 16, 4.6), skin);
    sketch
      .part('4,-2 -6,0 -13,10 -17,11* -18,22* -15,36 -5,38 0,28 4,14', sleeve)
      .tone('-22,9* -15.5,9* -16,22 -14,40* -22,40*', trim)
      .tone('4,-2 0,12 -8,24 -4,40* 8,30', dark(sleeve, 0.2));
  } else if (wide) {
    sketch.part(oval(-9, 36, 4.4), skin);
    sketch
      .part('4,-2 -6,0 -11,12 -18,33* -9,36 -1,34* 2,18', sleeve)
      .tone('-20,28* 0,31* 0,40* -22,40*', trim)
      .tone('4,-2 -1,14 -4,31* 4,31* 6,10', dark(sleeve, 0.2));
  } else if (raised) {
    sketch.part(oval(-17, 14, 4.8), skin);
    sketch.part('4,-1 -6,1 -10,10 -15,8* -16,19* -6,22 2,14', sleeve).tone('-18,6* -11,8* -11,22* -18,22*', trim);
  } else {
    sketch.part(oval(-9, 31, 4.8), skin);
    sketch.part('4,-1 -6,1 -10,13 -13,27* -4,29* 0,16', sleeve).tone('-16,19* 0,21* 0,32* -16,32*', trim);
  }
}

/** The near arm from the side: bent when it holds something, else swinging. */
export function drawNearArm(sketch: Sketch, { wide, skin, sleeve, trim }: Walker, raised: boolean): void {
  if (raised && wide)
    sketch
      .part('-6,-62 4,-62 12,-53 24,-49* 24,-38* 20,-23 8,-19 -3,-30 -6,-46', sleeve)
      .tone('20,-52* 28,-52* 28,-30* 22,-18* 10,-14 10,-21 16,-27 20,-38', trim)
      .tone('-10,-62* -2,-60 -2,-40 3,-20* -10,-20*', dark(sleeve, 0.2));
  else if (raised)
    sketch
      .part('-6,-62 4,-62 11,-53 25,-48* 25,-38* 8,-40 -6,-48', sleeve)
      .tone('15,-56* 28,-54* 28,-34* 15,-34*', trim);
  else if (wide) {
    sketch.part(oval(2, 34, 4.4), skin);
    sketch
      .part('-6,-1 5,-1 8,14 11,31* 1,34 -9,31* -7,14', sleeve)
      .tone('-14,27* 14,27* 14,38* -14,38*', trim)
      .tone('-10,-2* -2,0 -3,16 -3,27* -14,27*', dark(sleeve, 0.2));
  } else {
    sketch.part(oval(2, 30, 4.4), skin);
    sketch.part('-6,-1 5,-1 7,14 7,27* -3,27* -6,14', sleeve).tone('-8,19* 10,19* 10,30* -8,30*', trim);
  }
}

export const drawFarArm = (sketch: Sketch, { wide, sleeve }: Walker): void =>
  void sketch.part(
    wide ? '-4,-2 4,0 8,14 9,32* -6,33* -6,14' : '-4,-1 4,1 5,14 4,28* -4,28* -5,14',
    dark(sleeve, 0.28),
  );

export function drawShoulderPlate(sketch: Sketch, { main, trim }: Walker, side: boolean): void {
  const [outline, edge, joints] = side
    ? ['-9,-3 6,-3 11,10 0,15 -12,11', '-16,6 0,11 14,6 14,18* -16,18*', ['-12,1 0,4 10,1', '-13,5 0,8 11,5']]
    : ['6,-4 -3,-5 -11,1 -14,12* -4,15 5,10*', '-16,9 -4,12 6,8 6,18* -18,18*', ['-12,2 -3,4 6,1', '-14,6 -3,8.5 6,5']];
  sketch.part(outline as string, main).tone(edge as string, trim);
  for (const joint of joints) sketch.crease(joint, dark(main, 0.45), 1.1);
}

export function drawCape(
  sketch: Sketch,
  { cape, trim }: Walker,
  view: 'front' | 'side' | 'back',
  sway: WalkStep,
): void {
  if (!cape) return;
  const blow = sway * 2;
  if (view === 'front')
    sketch
      .part(`-15,-64 -25,-44 ${-33 + blow},-9* -12,-5 12,-5 ${33 + blow},-9* 25,-44 15,-64`, cape)
      .tone('0,-70* 40,-70* 40,0* 0,0*', dark(cape, 0.16));
  else if (view === 'side')
    sketch
      .part(`-4,-66 -16,-58 -26,-34 ${-36 - Math.abs(sway) * 3},-10* -20,-5 -4,-8* 0,-40`, cape)
      .crease('-14,-54 -22,-10', dark(cape, 0.35))
      .tone('-50,-14 -20,-9 0,-12 0,4* -50,4*', trim);
  else
    sketch
      .part(`-14,-66 -19,-50 ${-27 + blow},-8* -9,-4 9,-4 ${27 + blow},-8* 19,-50 14,-66 0,-63`, cape)
      .tone('6,-70* 40,-70* 40,0* 12,0* 8,-40', dark(cape, 0.16))
      .crease('-7,-56 -12,-8', dark(cape, 0.35))
      .crease('5,-56 8,-8', dark(cape, 0.35))
      .tone('-40,-12 0,-8 40,-12 40,4* -40,4*', trim);
}

export const neckColor = (skin: string) => dark(skin, 0.15);
