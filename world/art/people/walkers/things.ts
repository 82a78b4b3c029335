/** Things that the walking people carry. Those in the hand have their origin where they are gripped. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { block, oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Weapon } from '../looks/Looks';
import { dark, gold, goldLight, inkSoft, lacquer, light, paper, seal, steel, type View, wood } from './Walker';

const { paperDeep, mist, jade, night } = theme.color;

type Thing = (sketch: Sketch) => void;

const shaft = (sketch: Sketch, color: string = wood) => sketch.part(block(-1.6, -64, 3.2, 104, 1.5), color);
const tassel = (sketch: Sketch) => sketch.part('-2,-62 -6,-53 -3,-50 0,-54 3,-50 6,-53 2,-62', seal);

const spear: Thing = (sketch) => {
  shaft(sketch).part('-4,-63* 0,-86* 4,-63* 0,-60*', steel).tone('0,-90* 6,-60* 0,-58*', light(steel, 0.5));
  tassel(sketch);
};

const fanRibs = [-9, -4.5, 0, 4.5, 9];

/** Things that are held upright in one hand. */
export const inHand: Readonly<Partial<Record<Weapon, Thing>>> = {
  spear,
  snakeSpear: (sketch) => {
    shaft(sketch, lacquer).part('-3,-62* -5,-68 0,-73 -4,-79 1,-84 0,-92* 5,-84 1,-78 6,-72 3,-62*', steel);
    tassel(sketch);
  },
  glaive: (sketch) =>
    shaft(sketch)
      .part('-3,-60* -4,-72 -1,-92* 9,-86 12,-74 7,-64 3,-60*', steel)
      .tone('-4,-60* -3,-74 0,-95* 2,-84 3,-70 2,-60*', dark(steel, 0.25))
      .part(oval(0, -59, 5, 3), gold),
  halberd: (sketch) =>
    shaft(sketch)
      .part('-3,-63* 0,-84* 3,-63*', steel)
      .part('3,-74* 10,-80* 8,-70 10,-60* 3,-66*', steel)
      .part(oval(0, -61, 4, 2.6), gold),
  axe: (sketch) =>
    shaft(sketch)
      .part('2,-74* 7,-74 12,-82* 14,-68 12,-54* 7,-60 2,-60*', steel)
      .tone('9,-84* 16,-84* 16,-52* 11,-52* 11,-68', light(steel, 0.5))
      .part(oval(0, -67, 3, 5), gold),
  staff: (sketch) =>
    sketch
      .rod('0,38 0,-56 4,-68 11,-66 9,-59', wood, 3.4)
      .rod('10,-60 10,-54', seal, 1)
      .part(oval(10, -51, 3, 3), gold)
      .part(oval(10, -45, 4, 4), gold),
  hoe: (sketch) =>
    sketch.part(block(-1.6, -58, 3.2, 92, 1.5), wood).part('-2,-59* -16,-56* -17,-46* -2,-53*', dark(steel, 0.2)),
  featherFan: (sketch) => {
    sketch
      .part('0,2* -8,-10 -12.5,-25 -7.5,-34 0,-37 7.5,-34 12.5,-25 8,-10', light(paper, 0.2))
      .tone('0,0* 5,-10 8,-38* 20,-30* 12,-6*', mix(mist, paperDeep, 0.5));
    for (const x of fanRibs) sketch.crease(`0,0 ${x * 0.7},-18 ${x * 1.2},-36`, mix(inkSoft, paper, 0.3), 0.9);
    sketch.part(oval(0, -6, 3.4, 4), seal).part(block(-1.4, -2, 2.8, 9, 1), wood);
  },
  silkFan: (sketch) =>
    sketch
      .part(block(-1.2, -12, 2.4, 20, 1), wood)
      .part(oval(0, -22, 11), paper)
      .tone(oval(3, -20, 3), mix(seal, paper, 0.25))
      .crease('-7,-16 0,-20 6,-28', jade, 1.4),
  pinwheel: (sketch) => {
    sketch.part(block(-1, -26, 2, 32, 1), wood);
    for (const wing of [0, 1, 2, 3])
      sketch.at(0, -28, wing * 90 + 20, () => sketch.part('0,0* 0,-11* 8,-8 6,0', wing % 2 ? goldLight : jade));
    sketch.part(oval(0, -28, 1.8), seal);
  },
};

/** Light things, which are held in front of the sleeve. */
export const HELD_IN_FRONT: ReadonlySet<Weapon> = new Set(['featherFan', 'silkFan', 'pinwheel']);
/** Weapons whose blades point away from the body. */
export const FACES_OUT: ReadonlySet<Weapon> = new Set(['halberd', 'glaive', 'axe', 'staff']);

const scabbard = (sketch: Sketch) =>
  sketch
    .part(block(-2.5, 0, 5, 33, 2), lacquer)
    .tone(block(-4, 25, 8, 12), gold)
    .part(block(-4.5, -3, 9, 3.4, 1), gold)
    .part(block(-1.8, -12, 3.6, 10, 1.5), seal);

const SWORD_PLACES = { front: [17, -40, -18], side: [4, -40, 42], back: [-17, -40, 18] } as const;

const onBelt = (sketch: Sketch, view: View): void => {
  const [x, y, angle] = SWORD_PLACES[view];
  sketch.at(x, y, angle, () => scabbard(sketch));
};

/** Bow and arrows on the back. */
const quiver = (sketch: Sketch, view: View): void => {
  const [x, angle] = view === 'front' ? [19, 24] : view === 'side' ? [-13, -24] : [-8, 24];
  sketch.at(x, -60, angle, () => {
    for (const arrow of [-3.5, 0, 3.5])
      sketch.part(
        `${arrow - 2},-26* ${arrow + 2},-26* ${arrow + 2},-14 ${arrow},-12 ${arrow - 2},-14`,
        arrow ? paper : seal,
      );
    sketch
      .part('-6,-15* 6,-15* 5,16 0,18 -5,16', wood)
      .crease('-7,-11 7,-11', gold, 1.6)
      .crease('-7,10 7,10', gold, 1.6);
  });
  const bow = view === 'front' ? '-16,-92 -33,-78 -31,-60 -36,-40 -22,-20' : '14,-90 -6,-88 -26,-72 -30,-50 -20,-26';
  sketch.rod(bow, seal, 3);
};

const twins = (sketch: Sketch, view: View): void => {
  const [x, lean] = view === 'side' ? [-10, -8] : [0, 0];
  for (const angle of [-26, 26])
    sketch.at(x, -62, angle + lean, () =>
      sketch
        .part(block(-1.5, -44, 3, 82, 1.4), wood)
        .part('-3,-42* 0,-62* 3,-42*', steel)
        .part('3,-50* 10,-56* 8,-47 10,-38* 3,-43*', steel),
    );
};

const lute = (sketch: Sketch, view: View): void => {
  const [x, angle] = view === 'front' ? [6, 38] : view === 'side' ? [-14, -24] : [0, -32];
  sketch.at(x, -52, angle, () =>
    sketch
      .part(block(-2, -52, 4, 46, 1.5), wood)
      .part('-3,-12 -13,0 -14,14 0,22 14,14 13,0 3,-12', mix(gold, paperDeep, 0.4))
      .crease('-2,-10 -2,16', dark(gold, 0.4), 0.8)
      .crease('2,-10 2,16', dark(gold, 0.4), 0.8),
  );
};

const whips = (sketch: Sketch, view: View): void => {
  const x = view === 'side' ? -10 : 0;
  for (const angle of [-24, 24])
    sketch.at(x, -62, angle, () => {
      sketch.part(block(-2.2, -46, 4.4, 64, 1), steel);
      for (const y of [-38, -30, -22, -14, -6]) sketch.crease(`-3,${y} 3,${y}`, dark(steel, 0.5), 1.2);
    });
};

/** A pedlar's frame with his wares. */
const pack = (sketch: Sketch, view: View): void => {
  const frame = mix(gold, wood, 0.6);
  const bundle = mix(paperDeep, gold, 0.3);
  if (view === 'side')
    sketch
      .part(block(-37, -78, 20, 46, 3), frame)
      .crease('-37,-56 -17,-56', dark(frame, 0.4), 1.6)
      .part('-38,-76 -36,-92 -26,-96 -16,-90 -16,-76', jade)
      .part(oval(-27, -64, 8, 6), seal)
      .part(oval(-27, -45, 7, 7), bundle);
  else if (view === 'front')
    sketch.part(block(-30, -98, 60, 50, 4), frame).part('-30,-96 -26,-112 0,-116 26,-112 30,-96', jade);
  else
    sketch
      .part(block(-24, -92, 48, 60, 4), frame)
      .crease('-24,-62 24,-62', dark(frame, 0.45), 2)
      .part('-27,-90 -23,-108 0,-113 23,-108 27,-90 0,-87', jade)
      .crease('0,-112 0,-88', dark(jade, 0.4))
      .part(oval(-10, -74, 9, 8), seal)
      .part(oval(11, -75, 8, 9), goldLight)
      .part(oval(-9, -47, 9), bundle)
      .part(block(4, -56, 14, 17, 2), mix(night, mist, 0.3));
};

interface Worn {
  draw(sketch: Sketch, view: View): void;
  /** True when it hangs on the back, false at the belt. */
  back: boolean;
}

export const worn: Readonly<Partial<Record<Weapon, Worn>>> = {
  sword: { draw: onBelt, back: false },
  sabre: { draw: onBelt, back: false },
  bow: { draw: quiver, back: true },
  twinHalberds: { draw: twins, back: true },
  whips: { draw: whips, back: true },
  lute: { draw: lute, back: true },
  pack: { draw: pack, back: true },
};
