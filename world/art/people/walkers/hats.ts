/** Headgear of the walking people, from the front, the side and the back. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Headgear } from '../looks/Looks';
import { dark, gold, goldLight, ink, light, seal, straw, type View, type Walker } from './Walker';

type Hat = (sketch: Sketch, walker: Walker, view: View) => void;

const { jade, paper } = theme.color;
const PLAIN = { edge: 0, outlined: false };
const blossom = mix('#c5372f', paper, 0.2);

/** Middle of the top of the head. From the side it lies further back. */
const crownX = (view: View) => (view === 'side' ? -5 : 0);

const topknot: Hat = (sketch, { hair }, view) => void sketch.part(oval(crownX(view), -118, 8, 7.5), hair);

const pin: Hat = (sketch, _, view) =>
  void sketch.rod(`${crownX(view) - 14},-116 ${crownX(view) + 14},-116`, goldLight, 2.4);

const crown: Hat = (sketch, walker, view) => {
  topknot(sketch, walker, view);
  pin(sketch, walker, view);
  sketch.at(crownX(view), 0, 0, () => {
    sketch
      .part('-8,-109* -11,-115 -10,-122* -5,-117 0,-125 5,-117 10,-122* 11,-115 8,-109* 0,-107', gold)
      .tone('1,-126* 14,-124* 10,-104* 2,-104*', dark(gold, 0.2))
      .part(oval(0, -114, 2.2, 2.8), seal, { edge: 0.6 });
  });
};

const plumes: Hat = (sketch, walker, view) => {
  const color = mix(gold, seal, 0.35);
  const plume = (drop: number) => {
    sketch.rod(`4,-118 15,-133 32,${-137 + drop} 44,${-126 + drop}`, color, 3.4);
    for (const mark of [0, 1, 2, 3])
      sketch.part(oval(17 + 8 * mark, -134 + Math.abs(mark - 1.2) * 1.6 + (drop * mark) / 4, 1.6), ink, PLAIN);
  };
  if (view === 'side') {
    sketch.at(-5, 0, 0, () => plume(2), -1);
    sketch.at(-5, 0, 0, () => plume(12), -1);
  } else sketch.both(() => plume(0));
  crown(sketch, walker, view);
};

const beads: Hat = (sketch, { cap }, view) => {
  const string = (x: number, y: number, count: number) => {
    for (let bead = 0; bead < count; bead++)
      sketch.part(oval(x, y + bead * 3.6, 1.5), bead % 2 ? goldLight : seal, { edge: 0.4, outlined: false });
  };
  if (view === 'side') {
    sketch.part('-14,-104* -13,-121* 11,-121* 13,-106*', cap).tone('-20,-110* 20,-111* 20,-100* -20,-100*', gold);
    sketch.part('-26,-124* 28,-122* 28,-118* -26,-120*', dark(cap, 0.3));
    for (const [x, y, count] of [
      [26, -116, 5],
      [21, -116, 4],
      [-24, -117, 4],
    ] as const)
      string(x, y, count);
    return;
  }
  sketch
    .part('-14,-104* -13,-121* 13,-121* 14,-104* 0,-107', cap)
    .tone('-20,-109 0,-112 20,-109 20,-100* -20,-100*', gold);
  sketch
    .part('-19,-126* 19,-126* 22,-118* -22,-118*', dark(cap, 0.3))
    .tone('-24,-120* 24,-120* 24,-116* -24,-116*', gold);
  for (const x of [-18, -11, -4, 4, 11, 18]) string(x, -115.5, view === 'front' && Math.abs(x) > 12 ? 6 : 4);
};

const hood: Hat = (sketch, { cap }, view) => {
  if (view === 'front') {
    sketch.both(() => sketch.part('-21,-98 -28,-84 -29,-62* -22,-60* -21,-80', cap));
    sketch
      .part('-24,-84* -26,-103 -16,-117 -6,-120 0,-126* 6,-120 16,-117 26,-103 24,-84* 20,-96 0,-101 -20,-96', cap)
      .tone('-28,-95* -18,-101 0,-106.5 18,-101 28,-95* 26,-84* 20,-93 0,-99 -20,-93 -26,-84*', gold)
      .part(oval(0, -104, 3), seal, { edge: 0.7 });
  } else if (view === 'back') {
    sketch
      .part(
        '-25,-84 -26,-103 -16,-117 -6,-120 0,-126* 6,-120 16,-117 26,-103 25,-84 22,-66 24,-52* 0,-48 -24,-52* -22,-66',
        cap,
      )
      .tone('-28,-93 0,-98 28,-93 28,-87 0,-92 -28,-87', gold)
      .crease('-9,-88 -12,-54', dark(cap, 0.4))
      .crease('9,-88 12,-54', dark(cap, 0.4));
  } else
    sketch
      .part(
        '19,-96* 14,-111 4,-119 -2,-126* -8,-119 -22,-108 -26,-90 -25,-70 -29,-54* -15,-52* -9,-70 -5,-88 6,-98',
        cap,
      )
      .tone('22,-102* 8,-106 -6,-96 -12,-76 -8,-68* -2,-90 8,-97 22,-94*', gold);
};

/** Horsehair on top of a helmet. */
function crest(sketch: Sketch, x: number, color: string): void {
  sketch.at(x, 0, 0, () =>
    sketch
      .part('-2,-119 -10,-126 -13,-120* -16,-130 -4,-139 8,-133 10,-123 2,-119', color)
      .crease('0,-120 -2,-130 -10,-133', dark(color, 0.4), 1.1)
      .part('-4,-115* -2,-122* 2,-122* 4,-115*', gold),
  );
}

const helmet: Hat = (sketch, { metal, plume, sleeve, looks }, view) => {
  const shade = dark(metal, 0.2);
  const joint = dark(metal, 0.5);
  const middle = view === 'side' ? -2 : 0;
  if (looks.headgear === 'crested') sketch.part(`${middle - 15},-112 ${middle},-127 ${middle + 15},-112`, sleeve);
  else crest(sketch, middle, plume);
  if (view === 'front') {
    sketch.both(() =>
      sketch
        .part('-21,-97 -28,-86 -27,-70 -19,-66* -19,-80', metal)
        .crease('-28,-82 -19,-80', joint, 1)
        .crease('-28,-75 -19,-73', joint, 1),
    );
    sketch
      .part('-26,-91* -24,-106 -13,-117 0,-119 13,-117 24,-106 26,-91* 12,-97 0,-93* -12,-97', metal)
      .tone('0,-122* 28,-118* 28,-88* 8,-90', shade)
      .tone('-30,-97* -13,-102 0,-99 13,-102 30,-97* 28,-84* -28,-84*', gold)
      .crease('0,-120 0,-98', gold, 2);
  } else if (view === 'back') {
    sketch
      .part('-25,-92 -24,-106 -13,-117 0,-119 13,-117 24,-106 25,-92 28,-72 25,-62* 0,-58 -25,-62* -28,-72', metal)
      .tone('2,-122* 30,-118* 30,-60* 10,-56', shade)
      .tone('-30,-96 0,-93 30,-96 30,-91 0,-88 -30,-91', gold);
    for (const y of [-82, -75, -68]) sketch.crease(`-29,${y} 0,${y + 3} 29,${y}`, joint, 1);
  } else {
    sketch
      .part(
        '21,-93* 18,-107 8,-117 -4,-119 -18,-112 -25,-98 -27,-78 -29,-62* -12,-59 -5,-66* -3,-80 2,-90 12,-95',
        metal,
      )
      .tone('-12,-122* -32,-110* -32,-60* -16,-56 -18,-90', shade)
      .tone('24,-100* 4,-99 -28,-94 -28,-89 2,-93 24,-92*', gold);
    for (const y of [-82, -75, -68]) sketch.crease(`-30,${y} -3,${y + 1}`, joint, 1);
  }
};

const brim: Hat = (sketch, { metal, plume }, view) => {
  const x = view === 'side' ? -1 : 0;
  const low = view === 'back' ? -84 : -90;
  sketch.at(x, 0, 0, () =>
    sketch
      .part('-4,-118 -8,-127 0,-137 8,-127 4,-118', plume)
      .part('-19,-99* -18,-111 -8,-120 0,-122 8,-120 18,-111 19,-99*', metal)
      .tone('2,-124* 24,-118* 24,-96* 8,-96*', dark(metal, 0.2))
      .part(`-34,-92* -20,-101 0,-104 20,-101 34,-92* 18,${low} 0,${low + 1} -18,${low}`, metal)
      .tone('6,-106* 38,-100* 38,-84* 14,-84*', dark(metal, 0.2))
      .crease('-30,-94 0,-100 30,-94', gold, 1.5),
  );
};

const scholar: Hat = (sketch, { cap, trim }, view) => {
  const band = light(trim, 0.25);
  const lappet = (x: number) =>
    sketch.at(x, 0, 0, () => sketch.part('-4,-100 -7,-80 -6,-58* 1,-58* 2,-80 4,-100', cap));
  if (view === 'side') lappet(-18);
  if (view === 'back') {
    lappet(-7);
    lappet(12);
  }
  if (view === 'side') {
    sketch
      .part('18,-99* 19,-117 14,-128* 0,-123 -15,-125* -21,-114 -23,-96* -2,-103', cap)
      .tone('24,-108* -2,-111 -26,-104* -26,-92* 24,-94*', band);
    for (const x of [-10, 0, 10]) sketch.crease(`${x - 1},-110 ${x},-128`, band, 1.4);
    return;
  }
  sketch
    .part('-24,-95* -23,-115 -17,-128* 0,-122 17,-128* 23,-115 24,-95* 12,-102 0,-104 -12,-102', cap)
    .tone('-26,-104* -12,-110 0,-112 12,-110 26,-104* 26,-90* -26,-90*', band);
  for (const x of [-13, -4.5, 4.5, 13]) sketch.crease(`${x},-110 ${x * 1.05},-130`, band, 1.5);
  if (view === 'front') sketch.part(oval(0, -107.5, 2.6, 3), jade, { edge: 0.7 });
};

const official: Hat = (sketch, { cap }, view) => {
  if (view === 'side') {
    sketch
      .part('-17,-102* -18,-124* -4,-127 2,-118* 14,-116* 17,-104* 0,-108', cap)
      .tone('-20,-110* 20,-111* 20,-100* -20,-100*', gold)
      .crease('-12,-114 -10,-126', gold, 1.2)
      .crease('-4,-114 -2,-126', gold, 1.2);
    sketch.rod('-6,-102 -6,-84 1,-68', seal, 1.5);
    return;
  }
  sketch
    .part('-17,-103* -16,-124* 0,-129 16,-124* 17,-103* 0,-107', cap)
    .tone('-20,-110 0,-113 20,-110 20,-100* -20,-100*', gold);
  for (const x of [-7, 0, 7]) sketch.crease(`${x},-112 ${x},-128`, gold, 1.3);
  if (view === 'front') {
    sketch.both(() => sketch.rod('-19,-100 -20,-80 -10,-67', seal, 1.4));
    sketch.part('-5,-110* 0,-118 5,-110* 0,-104*', gold).part(oval(0, -110.5, 1.8), seal, { edge: 0.5 });
  }
};

const headband: Hat = (sketch, walker, view) => {
  const { hair, cap, looks } = walker;
  sketch.at(crownX(view), 0, 0, () => {
    if (looks.beard === 'bristle' || looks.loose)
      sketch.part('-10,-108 -14,-118 -17,-128* -7,-122 -2,-133* 4,-122 14,-127* 12,-116 9,-108', hair);
    else sketch.part(oval(0, -117, 8, 7), hair);
    sketch.part('-9,-112 0,-109 9,-112 8,-107 0,-104 -8,-107', gold);
  });
  if (view === 'side') {
    sketch.part('17,-101 0,-99 -23,-92 -24,-86 0,-93 18,-95', cap);
    sketch.part('-22,-92 -34,-88 -38,-78* -31,-80 -30,-72* -22,-85', cap);
    return;
  }
  sketch.part('-24,-93 0,-101 24,-93 24,-87 0,-95 -24,-87', cap);
  if (view === 'back') sketch.part('-3,-92 -10,-78 -6,-68* 0,-84 7,-70* 9,-80 3,-92', cap);
};

/** A cloth cap that follows the head; turbans have a knot and loose ends. */
const clothCap: Hat = (sketch, { cap, looks }, view) => {
  const turban = looks.headgear === 'turban';
  const x = view === 'side' ? -2 : 0;
  if (view !== 'front' || turban)
    sketch.at(x, 0, 0, () => sketch.part('-12,-100 -24,-92 -27,-78* -19,-83 -15,-74* -8,-96', dark(cap, 0.12)));
  sketch.at(x, 0, 0, () => {
    if (!turban) sketch.part(oval(0, -121, 8, 6), cap);
    sketch
      .part('-25,-92* -24,-110 -14,-120 2,-122 16,-118 24,-108 25,-92* 10,-100 -10,-100', cap)
      .tone('6,-124* 28,-118* 28,-88* 14,-90', dark(cap, 0.14))
      .crease('-22,-104 0,-110 16,-118', dark(cap, 0.35), 1.3)
      .crease('22,-104 0,-112 -14,-118', dark(cap, 0.35), 1.3);
  });
  if (turban && view === 'front') sketch.part(oval(0, -103, 5, 4), light(cap, 0.2));
};

const feathers: Hat = (sketch, walker, view) => {
  const { cap, plume } = walker;
  topknot(sketch, walker, view);
  for (const angle of [-44, -22, 22, 44, 0])
    sketch.at(crownX(view) + angle * 0.26, -100 + Math.abs(angle) * 0.06, angle, () =>
      sketch
        .part('-2,0 -6,-12 -5,-24 0,-33* 5,-24 6,-12 2,0', angle % 44 ? plume : paper)
        .tone('-8,-24 0,-26 8,-24 8,-36* -8,-36*', ink)
        .crease('0,0 0,-30', dark(plume, 0.4), 1),
    );
  const band =
    view === 'side' ? '18,-102 0,-102 -24,-95 -24,-87 0,-93 19,-95' : '-25,-95 0,-103 25,-95 25,-87 0,-95 -25,-87';
  sketch.part(band, cap).crease(view === 'side' ? '16,-98 0,-97 -22,-91' : '-22,-91 0,-99 22,-91', goldLight, 2);
};

const strawHat: Hat = (sketch, _, view) => {
  const low = view === 'back' ? -84 : -88;
  sketch
    .part(`-37,-95* -18,-110 0,-125 18,-110 37,-95* 18,${low - 2} 0,${low} -18,${low - 2}`, straw)
    .tone('2,-128* 40,-100* 38,-88* 10,-84', dark(straw, 0.16));
  for (const x of [-26, -13, 0, 13, 26]) sketch.crease(`0,-124 ${x * 0.6},-108 ${x},-88`, dark(straw, 0.45), 1);
  sketch.crease('-25,-99 0,-95 25,-99', dark(straw, 0.4), 1).crease('-13,-109 0,-106 13,-109', dark(straw, 0.4), 1);
};

function flower(sketch: Sketch, x: number, y: number): void {
  sketch.part(oval(x, y, 4.4), blossom).part(oval(x, y, 1.6), goldLight, { edge: 0.4 });
}

function pendant(sketch: Sketch): void {
  sketch.rod('-20,-104 -23,-95 -23,-88', gold, 1.5).part(oval(-23, -86, 1.8), seal, { edge: 0.5 });
}

const comb = '-9,-112 0,-115 9,-112 7,-107 0,-109 -7,-107';
const sideComb = '-12,-113 0,-110 3,-105 -10,-107';

const loops: Hat = (sketch, { hair, skin }, view) => {
  const loop = (x: number, y: number, turn: number) =>
    sketch.part(oval(x, y, 9, 11, turn), hair).part(oval(x, y, 3, 4.5, turn), skin, { edge: 1 });
  if (view === 'side') {
    loop(-7, -120, -0.3);
    sketch.part(sideComb, gold);
    flower(sketch, 4, -108);
    return;
  }
  loop(-13, -119, -0.35);
  loop(13, -119, 0.35);
  sketch.part(comb, gold);
  if (view === 'back') return;
  flower(sketch, 19, -104);
  pendant(sketch);
};

const cloudBun: Hat = (sketch, { hair }, view) => {
  sketch.at(crownX(view) * 1.4, 0, 0, () =>
    sketch
      .part('-16,-106 -20,-116 -12,-126 0,-129 12,-126 20,-116 16,-106', hair)
      .crease('-14,-108 -12,-120 0,-126', light(hair, 0.2))
      .crease('14,-108 12,-120 2,-126', light(hair, 0.2)),
  );
  sketch.part(view === 'side' ? sideComb : comb, gold);
  if (view === 'back') return;
  flower(sketch, view === 'side' ? 4 : -16, -109);
  flower(sketch, view === 'side' ? -2 : -21, -102);
  if (view === 'front') sketch.rod('12,-118 27,-122 27,-110', gold, 1.6).part(oval(27, -108, 1.8), seal, { edge: 0.5 });
};

const ponytail: Hat = (sketch, { hair }, view) => {
  if (view === 'side')
    sketch
      .part('-6,-112 -16,-124 -30,-120 -38,-104 -37,-84 -42,-66* -30,-74 -25,-92 -16,-104', hair)
      .crease('-12,-116 -28,-112 -33,-84', light(hair, 0.2));
  else {
    const tail = '-2,-114 10,-126 26,-120 33,-102 31,-82 36,-66* 25,-74 21,-92 12,-106';
    sketch.part(tail, hair).crease('6,-118 22,-114 28,-84', light(hair, 0.2));
  }
  sketch.part(oval(view === 'side' ? -8 : 2, -114, 6, 5), seal);
  const band =
    view === 'side' ? '18,-102 4,-104 -14,-102 -14,-97 4,-99 19,-97' : '-22,-97 0,-104 22,-97 21,-92 0,-99 -21,-92';
  if (view !== 'back')
    sketch.part(band, gold).part(oval(view === 'side' ? 13 : 0, -101, 2.2, 2.8), seal, { edge: 0.6 });
};

const twinBuns: Hat = (sketch, { hair }, view) => {
  const bun = (x: number, y: number) => sketch.part(oval(x, y, 7.5), hair).part(oval(x * 0.84, y + 6, 4, 2.6), seal);
  if (view === 'side') bun(-6, -118);
  else {
    bun(-17, -114);
    bun(17, -114);
  }
};

export const hats: Readonly<Record<Headgear, Hat>> = {
  none: (sketch, walker, view) => {
    topknot(sketch, walker, view);
    pin(sketch, walker, view);
  },
  crown,
  plumes,
  beads,
  hood,
  helmet,
  brim,
  crested: helmet,
  scholar,
  official,
  headband,
  turban: clothCap,
  wrap: clothCap,
  feathers,
  straw: strawHat,
  loops,
  cloudBun,
  ponytail,
  twinBuns,
};

export const COVERS_HAIR: ReadonlySet<Headgear> = new Set(['hood']);
export const COVERS_EARS: ReadonlySet<Headgear> = new Set(['hood', 'helmet', 'crested']);
