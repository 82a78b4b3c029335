/** Helmets and caps in a fight. What nobody goes to war in comes from the people on the maps. */
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Headgear } from '../looks/Looks';
import { hats } from '../walkers/hats';
import type { View } from '../walkers/Walker';
import { symmetric } from './bones';
import { dark, type Fighter, gold, goldLight, light, seal } from './Fighter';

const { jade } = theme.color;

/**
 * Heads.ts asks this set too: in back view a headgear listed here gets the back of the head
 * painted in darkened plate instead of hair. A new metal headgear has to be added here as well as
 * to `pieces`, or hair colour would stay below its bowl.
 */
const HELMETS: ReadonlySet<Headgear> = new Set(['helmet', 'brim', 'crested', 'plumes']);
export const isHelmet = (headgear: Headgear) => HELMETS.has(headgear);
/**
 * A hood covers the ear but is no helmet, so it counts here alone: from the side the ear is left
 * out, while from behind the head under the cloth keeps its hair colour.
 */
export const hidesEar = (headgear: Headgear) => isHelmet(headgear) || headgear === 'hood';

/** Heads on the maps are larger and stand on their feet: brings what is drawn for them to this head. */
export const onMapHead = (sketch: Sketch, view: View, draw: () => void): Sketch =>
  sketch.at(view === 'side' ? -1.5 : 0, 77, 0, draw, 0.87);

/**
 * `behind` is painted before the head and `top` after the face, so what hangs at the far side goes
 * into the first and what lies on the brow into the second. A piece without `behind` gets nothing
 * there, not even the hair at the neck.
 */
interface Piece {
  behind?(sketch: Sketch, fighter: Fighter, view: View): void;
  top(sketch: Sketch, fighter: Fighter, view: View): void;
}

/** The shaded half of something that is seen from the front. */
const shadeTo = (x: number) => `M-60 -70H${x}L${x - 2} 60H-60Z`;

/**
 * Hair for headgear that leaves the brow open. It has to come before the cap or band, which then
 * covers its upper part. From behind the shape fills the whole back of the head; from the front
 * its lower edge stays at about -12 in the middle, so that eyes and brows remain free.
 */
function hairline(sketch: Sketch, { hair, hairLight }: Fighter, view: View): void {
  if (view === 'back')
    sketch
      .part(symmetric('0,-29 -14,-25 -21,-10 -21,6 -12,21 0,24'), hair)
      .tone('-10,-22 2,-26 12,-20 2,-18', hairLight);
  else if (view === 'front')
    sketch
      .part('-21,2* -22,-14 -12,-27 0,-30 12,-27 22,-14 21,2* 17,-8 8,-14 0,-12 -8,-14 -17,-8', hair)
      .tone('-10,-22 2,-27 12,-20 2,-21', hairLight);
  else
    sketch
      .part('-13,2* -20,-2 -22,-14 -12,-27 4,-29 17,-21 20,-9* 13,-14 4,-15 -4,-12 -7,-5* -10,-8', hair)
      .tone('-10,-22 2,-26 14,-20 4,-20', hairLight);
}

/**
 * Hair that falls below the head, painted before it so that only the ends show past cheeks and
 * neck. From behind it draws nothing, because there the back of the head and `hairline` already
 * bring the hair.
 */
const nape = (sketch: Sketch, { hair }: Fighter, view: View): void => {
  if (view === 'side') sketch.part('-16,-14 -23,0 -22,16 -12,22 -4,14', hair);
  else if (view === 'front') sketch.part('-19,-10 -23,6 -17,20 17,20 23,6 19,-10', hair);
};

/** Plates that hang from a helmet over neck and ears. */
function neckGuard(sketch: Sketch, { plate, trim }: Fighter, view: View, low = 20): void {
  const shade = dark(plate, 0.42);
  if (view === 'side') {
    sketch
      .part(`-21,-8* -25,6 -28,${low}* -14,${low + 3} -6,${low - 2}* -8,6 -8,-6*`, plate)
      .tone(`-30,-10 -17,-8 -18,${low + 4} -32,${low + 4}`, shade);
    // The rows of plates have fixed heights, while `low` moves only the lower edge with its trim.
    // The shortest guard in use has 18: the last row runs 16, 18, 14 and the trim just below it
    // 18, 20, 15. A much smaller `low` would bring the trim up among the rows.
    for (const y of [2, 9, 16]) sketch.crease(`-32,${y} -15,${y + 2} 0,${y - 2}`, shade, 1.3);
    sketch.crease(`-30,${low} -14,${low + 2} 0,${low - 3}`, trim, 2.4);
  } else if (view === 'back') {
    sketch.part(symmetric(`0,-8 -21,-8* -23,4 -22,${low - 3}* 0,${low + 2}`), plate).tone(shadeTo(-9), shade);
    for (const y of [2, 9, 16]) sketch.crease(`-30,${y} 0,${y + 3} 30,${y}`, shade, 1.4);
    sketch.crease(`-30,${low - 3} 0,${low} 30,${low - 3}`, trim, 4);
  } else
    sketch.both((side) => {
      sketch.part(`-21,-9* -25,5 -25,${low - 2}* -15,${low}* -15,4 -13,-9*`, plate);
      // Both flaps are drawn from the same points, so the shade must be held back for one of them.
      // With both shaded, the guard would no longer match the bowl, where `shadeTo` darkens one
      // half only.
      if (side > 0) sketch.tone('M-30 -10H-19V30H-30Z', shade);
      sketch.crease(`-26,${low - 2} -14,${low}`, trim, 2.6);
    });
}

function cheekPlate(sketch: Sketch, { plate, trim }: Fighter, view: View): void {
  // Callers may pass any view. From the front the two flaps of `neckGuard` already hang beside the
  // face, and from behind the cheeks are out of sight.
  if (view !== 'side') return;
  sketch
    .part('-13,-7* -3,-7* -5,4 -1,14 -4,20* -12,12', plate)
    .tone('-14,-8 -9,-8 -8,20 -16,20', dark(plate, 0.42))
    .crease('-3,-7 -5,4 -1,14 -4,20', trim, 2.4);
}

/** The bowl of a helmet up to `top`; pointed ones run out into a spike. */
function bowl(sketch: Sketch, { plate }: Fighter, view: View, top: number, pointed = false): void {
  // Shade and shine are derived from the plate, so a helmet follows its fighter's armour. `top` is
  // the height of the tip and is negative, as y grows downwards from the middle of the head: -45
  // stands higher than -36.
  const [shade, shine] = [dark(plate, 0.42), light(plate, 0.38)];
  if (view === 'side') {
    const outline = pointed
      ? `-22,-6* -21,-20 -11,-34 0,${top}* 9,-34 19,-22 22,-9* 2,-9`
      : `-22,-6* -22,-20 -12,-33 1,${top} 14,-32 21,-20 22,-9* 2,-9`;
    sketch
      .part(outline, plate)
      .tone('-25,-4 -9,-6 -8,-30 0,-46 -28,-36', shade)
      .tone('10,-32 17,-23 18,-10 13,-10 12,-22', shine);
    if (pointed) sketch.crease('0,-46 4,-24 4,-6', shade, 1.4);
    return;
  }
  // One outline serves front and back. The star makes the tip a sharp corner, and the next point
  // drops by 12 instead of 3 for a spike: -45 gives -33, and a round bowl of -36 gives -33 too. So
  // the spike rises from a dome of the usual height.
  sketch
    .part(symmetric(`0,${top}${pointed ? '*' : ''} -12,${top + (pointed ? 12 : 3)} -21,-21 -22,-7* 0,-8`), plate)
    .tone(shadeTo(-8), shade)
    .tone('10,-34 17,-24 17,-8 12,-8 11,-24', shine)
    .crease(`0,${top} 0,-6`, shade, 1.4);
}

/**
 * `color` falls back to the trim of the fighter before it. The shade is mixed from the colour
 * actually used, so a rim in gold gets a gold shadow and not one in the trim's tone.
 */
function rim(sketch: Sketch, { trim }: Fighter, view: View, color = trim): void {
  if (view === 'side')
    sketch.part('-23,-5 -22,-12 2,-14 22,-15 25,-8 2,-6', color).tone('-24,-3 -9,-6 -9,-16 -26,-14', dark(color, 0.38));
  else sketch.part(symmetric('0,-15 -21,-14 -25,-8 -20,-5 0,-6'), color).tone(shadeTo(-10), dark(color, 0.38));
}

/**
 * Headgear without an entry is taken from `hats` on the maps. Within a `top` the order of calls is
 * the order of the layers: neck guard and cheek plate first, then the bowl over their upper edges,
 * then the rim over the lower edge of the bowl.
 */
const pieces: Readonly<Partial<Record<Headgear, Piece>>> = {
  /** A footsoldier's pointed helmet, with a wide rim for officers. */
  brim: {
    top(sketch, fighter, view) {
      neckGuard(sketch, fighter, view, 18);
      const tuft =
        view === 'side' ? '-3,-44* -14,-50 -20,-40 -17,-30* -10,-36 -1,-40*' : '-4,-44 -9,-54 0,-60 9,-54 4,-44';
      // The tuft comes before the bowl so that its root at about -44 disappears behind the spike,
      // which ends at -45.
      sketch.part(tuft, fighter.head.plume).tone('-20,-60 -6,-60 -6,-34 -20,-28', dark(fighter.head.plume, 0.32));
      bowl(sketch, fighter, view, -45, true);
      // Ordinary soldiers get the narrow rim and are finished here. For an officer the wide brim
      // of plate takes its place, reaching out to 34 on either side from the front where the
      // narrow one ends at 25, and a gold line follows its upper side.
      if (!fighter.officer) return rim(sketch, fighter, view);
      const shade = dark(fighter.plate, 0.42);
      sketch
        .part(
          view === 'side'
            ? '-33,0* -21,-13 2,-17 22,-16 36,-3* 22,-7 2,-9 -18,-7'
            : '-34,-1* -21,-13 0,-17 21,-13 34,-1* 20,-6 0,-8 -20,-6',
          fighter.plate,
        )
        .tone('-40,4 -9,-4 -9,-20 -40,-20', shade)
        .crease(view === 'side' ? '-31,-3 -18,-11 2,-14 22,-13 34,-5' : '-32,-3 -20,-10 0,-14 20,-10 32,-3', gold, 1.8);
    },
  },
  crested: {
    top(sketch, fighter, view) {
      const { cloth, trimLight } = fighter;
      neckGuard(sketch, fighter, view);
      cheekPlate(sketch, fighter, view);
      bowl(sketch, fighter, view, -36);
      if (view === 'side')
        sketch
          .part('-19,-26* -10,-38 3,-42 15,-36 19,-26* 10,-32 2,-34 -10,-31', cloth)
          .tone('-20,-25 -8,-32 2,-35 2,-38 -20,-36', dark(cloth, 0.34));
      else sketch.part('-5,-37 0,-43 5,-37 6,-14 -6,-14', cloth);
      // From front and back the crest runs down to -14, and the rim, whose upper edge lies at -15
      // in the middle, closes over that end. Drawn earlier, the rim would be cut by the crest.
      rim(sketch, fighter, view);
      // The badge sits on the rim, so it comes last. The head looks to the right from the side,
      // which moves the brow, and with it the badge, to 12; from behind it cannot be seen.
      if (view !== 'back')
        sketch.at(view === 'side' ? 12 : 0, 0, 0, () => sketch.part('-4,-16* 0,-22 4,-16* 0,-9', trimLight));
    },
  },
  helmet: {
    // The plume falls down the back of the helmet. From side and front that is beyond the head, so
    // it is painted here; from behind it is nearest to the viewer, and `top` paints it last
    // instead.
    behind(sketch, { head }, view) {
      if (view === 'side')
        sketch
          .part('-2,-40 -16,-48 -36,-40 -48,-20 -46,4 -54,16* -40,14 -34,-2 -30,-20 -16,-30', head.plume)
          .tone('-8,-34 -26,-32 -38,-14 -38,6 -54,18 -30,2 -24,-18', dark(head.plume, 0.34));
      else if (view === 'front') sketch.part('-3,-42 -12,-50 -26,-40 -32,-18 -38,-4* -26,-8 -20,-28', head.plume);
    },
    top(sketch, fighter, view) {
      const { head, trimLight } = fighter;
      neckGuard(sketch, fighter, view);
      cheekPlate(sketch, fighter, view);
      bowl(sketch, fighter, view, -39);
      sketch.part('-3,-38* -2,-48 2,-48 3,-38*', trimLight);
      rim(sketch, fighter, view);
      if (view === 'back')
        sketch.part('-4,-44 4,-44 9,-28 8,0 0,18* -9,0 -9,-28', head.plume).tone(shadeTo(-2), dark(head.plume, 0.34));
    },
  },
  plumes: {
    behind(sketch, _, view) {
      // Two strokes over the same points make a feather: a broad one in its colour and a thin
      // lighter one on it as the sheen. The second must follow the first or it would be hidden.
      const plume = (points: string, color: string) =>
        sketch.rod(points, color, 3.6).rod(points, light(color, 0.4), 1.1);
      // From the side both feathers sweep backwards and need curves of their own. From front and
      // back a single curve is used for both sides, and only the colour tells them apart.
      if (view === 'side') {
        plume('2,-34 -6,-58 -24,-70 -43,-62 -50,-46', seal);
        plume('-4,-34 -14,-51 -34,-55 -49,-42 -52,-25', gold);
      } else sketch.both((side) => plume('-6,-34 -14,-60 -32,-68 -46,-52', side > 0 ? seal : gold));
    },
    top(sketch, fighter, view) {
      neckGuard(sketch, fighter, view);
      cheekPlate(sketch, fighter, view);
      bowl(sketch, fighter, view, -38);
      const shade = dark(gold, 0.38);
      if (view === 'side')
        sketch
          .part('0,-14* -2,-26 3,-36 9,-48* 14,-36 21,-28 21,-15* 12,-20', gold)
          .tone('0,-12 -3,-28 5,-40 9,-50 8,-28 11,-18', shade)
          .part(oval(11, -25, 3.4, 4.4), seal)
          .part('-8,-10* -14,-18 -30,-30* -29,-20 -34,-18* -28,-11 -30,-6* -18,-5', gold)
          .tone('-8,-9 -20,-13 -34,-19 -30,-4 -14,-3', shade);
      else {
        // The gold plate with its red stone belongs to the brow, so the back view leaves it out,
        // while the wings below are drawn for front and back alike.
        if (view === 'front')
          sketch
            .part(symmetric('0,-50* -5,-38 -13,-29 -12,-15* 0,-20'), gold)
            .tone(shadeTo(-2), shade)
            .part(oval(0, -27, 3.4, 4.4), seal);
        sketch.both((side) => {
          sketch.part('-18,-10* -24,-20 -37,-31* -35,-20 -39,-16* -32,-10 -24,-5', gold);
          if (side > 0) sketch.tone('M-40 -12H-18V0H-40Z', shade);
        });
      }
      rim(sketch, fighter, view, gold);
    },
  },
  headband: {
    behind(sketch, { hair, hairLight }, view) {
      if (view === 'side')
        sketch
          .part('-14,-12 -26,-8 -34,6 -33,24 -38,38* -27,32 -22,14 -14,6', hair)
          .tone('-18,-4 -26,2 -28,20 -36,40 -22,20', hairLight);
      else if (view === 'front') sketch.part('-19,-10 -23,6 -17,20 17,20 23,6 19,-10', hair);
    },
    top(sketch, fighter, view) {
      const { hair, hairLight, head } = fighter;
      const shade = dark(head.cap, 0.3);
      hairline(sketch, fighter, view);
      // The knot of hair stands on the crown of the head. It follows `hairline` and precedes the
      // band, which goes round the head beneath it.
      const knot = view === 'side' ? '-10,-26 -16,-36 -6,-42 4,-38 3,-28' : '-9,-27 -13,-36 0,-44 13,-36 9,-27';
      sketch.part(knot, hair).tone('-8,-37 0,-40 5,-36 -2,-35', hairLight);
      if (view === 'side')
        sketch
          .part('-20,-8 -30,-12 -44,-4 -48,6* -38,4 -30,-2 -40,10 -40,18* -30,10 -20,-2', head.cap)
          .tone('-20,-4 -30,-4 -42,14 -38,20 -20,2', shade)
          .part('-22,-5 -22,-15 -6,-20 10,-21 21,-17 22,-9 8,-12 -8,-10', head.cap)
          .tone('-24,-3 -10,-8 -9,-20 -26,-14', shade);
      else {
        sketch.part(symmetric('0,-21 -20,-16 -22,-6 0,-11'), head.cap).tone(shadeTo(-10), shade);
        // From behind the knot and loose ends of the band face the viewer and so lie over it. In
        // side view the ends come before the band, which covers the place where they start.
        if (view === 'back') sketch.part('-4,-14 4,-14 10,4 12,22* 3,12 -6,26* -8,4', head.cap).tone(shadeTo(0), shade);
      }
    },
  },
  scholar: {
    behind: nape,
    top(sketch, fighter, view) {
      const { head, trim, trimLight, clothLight, cloth } = fighter;
      const shade = dark(head.cap, 0.36);
      // From the front the ribbons hang beyond the cap, so they are laid down before hair and cap,
      // which hide their upper ends at -10. From behind they hang nearer than the cap and are
      // therefore painted after it.
      if (view === 'front') sketch.both(() => sketch.part('-18,-10* -27,4 -29,30* -21,30* -19,6', clothLight));
      hairline(sketch, fighter, view);
      if (view === 'side')
        sketch
          .part('-18,-12 -30,-4 -34,16 -40,34* -30,36* -24,16 -16,-4', clothLight)
          .tone('-20,-6 -28,6 -34,34 -26,36 -18,0', cloth)
          .part('-20,-12* -26,-28 -27,-46* -16,-50 -6,-43 6,-47 14,-42* 18,-28 20,-16* 4,-18', head.cap)
          .tone('-30,-10 -12,-14 -11,-30 -8,-44 -32,-54', shade)
          .tone('2,-48 9,-40 11,-18 7,-18 4,-34', shade)
          .crease('-27,-42 -14,-41 -6,-38 6,-41 16,-37', trim, 2.4)
          .part('-22,-9 -22,-18 2,-22 20,-21 21,-13 2,-14', trimLight)
          .tone('-24,-6 -10,-11 -9,-24 -26,-20', trim)
          .part(oval(13, -17, 3, 3.4), jade);
      else {
        sketch
          .part(symmetric('0,-43 -10,-49 -22,-45* -23,-28 -20,-15* 0,-18'), head.cap)
          .tone(shadeTo(-8), shade)
          .crease('-26,-41 -10,-42 0,-39 10,-42 26,-41', trim, 2.4)
          .part(symmetric('0,-22 -20,-20 -21,-12 0,-14'), trimLight)
          .tone(shadeTo(-9), trim);
        if (view === 'back') sketch.both(() => sketch.part('-2,-14* -9,-14* -13,10 -15,34* -5,34* -4,10', clothLight));
        else sketch.part(oval(0, -18, 3, 3.4), jade);
      }
    },
  },
  crown: {
    behind: nape,
    top(sketch, fighter, view) {
      const { hair } = fighter;
      const shade = dark(gold, 0.38);
      hairline(sketch, fighter, view);
      if (view === 'side')
        sketch
          .part('-10,-27* -12,-36 -4,-43 5,-40 6,-28*', hair)
          .rod('-22,-33 18,-31', goldLight, 2.8)
          .part('-13,-26* -15,-36 -11,-47 -1,-50 8,-44 11,-35 9,-26*', gold)
          .tone('-16,-25 -6,-26 -6,-52 -18,-50', shade)
          .tone('3,-48 8,-43 9,-30 5,-30', goldLight);
      else
        sketch
          .part('-9,-27* -10,-38 0,-44 10,-38 9,-27*', hair)
          .rod('-19,-35 19,-35', goldLight, 2.6)
          .part(symmetric('0,-50 -9,-47 -14,-36 -11,-26* 0,-25'), gold)
          .tone(shadeTo(-5), shade);
      // These lines and the stone stand around x 0, where the crown has its middle in front and
      // back view and nearly so from the side, so one set does for them all.
      sketch
        .crease('-3,-52 -4,-38 -3,-24', shade, 1.6)
        .crease('3,-52 4,-38 3,-24', shade, 1.6)
        .part(oval(0, -33, 2.6, 3.4), seal);
    },
  },
  hood: {
    // From behind the cloth falls over the neck on the viewer's side, so that view draws nothing
    // here and `top` adds the drape.
    behind(sketch, { head }, view) {
      if (view === 'side')
        sketch
          .part('-16,-12 -26,-4 -32,14 -38,30* -24,26 -18,8', head.cap)
          .tone('-18,-4 -26,6 -36,30 -20,10', dark(head.cap, 0.34));
      else if (view === 'front')
        sketch.part('-20,-10 -26,8 -25,28* -12,24 12,24 25,28* 26,8 20,-10', dark(head.cap, 0.2));
    },
    top(sketch, { head }, view) {
      const shade = dark(head.cap, 0.34);
      if (view === 'side')
        sketch
          .part('-21,-8* -27,-22 -22,-38 -6,-44 8,-42 18,-32 21,-13* 4,-16', head.cap)
          .tone('-28,-6 -11,-11 -13,-28 -4,-46 -30,-44', shade)
          .crease('-20,-32 -6,-30 6,-40', shade, 1.8)
          .part('-22,-5 -22,-14 2,-19 21,-18 22,-10 2,-11', gold)
          .tone('-24,-3 -10,-8 -9,-20 -26,-16', dark(gold, 0.38))
          .part(oval(12, -20, 5, 6), gold)
          .tone(oval(13, -21, 2.6), jade);
      else {
        sketch.part(symmetric('0,-43 -14,-41 -24,-26 -22,-9* 0,-13'), head.cap).tone(shadeTo(-9), shade);
        if (view === 'back')
          sketch.part('-14,-12 14,-12 17,12 12,28* 0,22 -12,28* -17,12', head.cap).tone(shadeTo(-4), shade);
        // The band follows the drape, whose straight upper edge at -12 vanishes beneath it, as the
        // band covers -19 to -10 in the middle. The jewel comes later still and only in front.
        sketch.part(symmetric('0,-19 -21,-16 -22,-8 0,-10'), gold).tone(shadeTo(-10), dark(gold, 0.38));
        if (view === 'front') sketch.part(oval(0, -19, 5, 6), gold).tone(oval(0, -19, 2.6), jade);
      }
    },
  },
};

/**
 * Has to run before the head is painted. A headgear with an entry decides for itself what shows
 * behind, even if that is nothing; one without an entry gets the plain hair at the neck.
 */
export function drawHeadgearBehind(sketch: Sketch, fighter: Fighter, view: View): void {
  const piece = pieces[fighter.looks.headgear];
  if (piece) piece.behind?.(sketch, fighter, view);
  else nape(sketch, fighter, view);
}

/**
 * Has to run after the face, since hairlines and rims lie over the brow.
 */
export function drawHeadgear(sketch: Sketch, fighter: Fighter, view: View): void {
  const piece = pieces[fighter.looks.headgear];
  if (piece) return piece.top(sketch, fighter, view);
  hairline(sketch, fighter, view);
  // The hats are made for the heads on the maps and so take `fighter.head`, not the fighter.
  // `onMapHead` brings them to this head's size and middle; without it they would be too large and
  // in the wrong place.
  onMapHead(sketch, view, () => hats[fighter.looks.headgear](sketch, fighter.head, view));
}
