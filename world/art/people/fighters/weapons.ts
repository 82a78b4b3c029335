/** Weapons as they are held in a fight: the hand at 0, 0, the point upwards. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Weapon } from '../looks/Looks';
import {
  dark,
  gold,
  goldLight,
  ink,
  inkSoft,
  lacquer,
  lacquerLight,
  mist,
  paper,
  paperDeep,
  paperLine,
  seal,
  steel,
  steelDark,
  wood,
} from './Fighter';

const { jade } = theme.color;
const THIN = { edge: 1 };

/** From the end of the shaft below the hand to where the blade begins. */
function shaft(sketch: Sketch, top: number, end: number, color = wood, width = 2.2): void {
  sketch
    .part(`M${-width} ${-top}H${width}V${end}H${-width}Z`, color, THIN)
    .tone(`M${-width} ${-top}H0V${end}H${-width}Z`, dark(color, 0.4));
}

function tassel(sketch: Sketch, y: number, size = 1): void {
  sketch.at(
    0,
    y,
    0,
    () => sketch.part('-3,0* 3,0* 7,9 4,18* 0,14 -5,19* -7,9', seal).tone('-8,4 -1,3 -2,20 -8,20', dark(seal, 0.35)),
    size,
  );
}

const shoe = (sketch: Sketch, y: number) => sketch.part(`M-3.4 ${y}H3.4L0 ${y + 9}Z`, gold);
const leather = mix(lacquer, ink, 0.2);

const grip = (sketch: Sketch) => sketch.part('M-2 -4H2V11H-2Z', leather);

function bow(sketch: Sketch): void {
  sketch
    .part(
      '-13,-54* -7,-49 0,-30 4.5,-12 3,0 4.5,12 0,30 -7,49 -13,54* -12,45 -5,27 -0.5,11 -2,0 -0.5,-11 -5,-27 -12,-45',
      seal,
    )
    .tone('M-8 -8H8V8H-8Z', lacquer);
  for (const y of [-26, -12, 12, 26]) sketch.crease(`M-12 ${y}H8`, gold, 2.2);
}

function twinHalberd(sketch: Sketch): void {
  shaft(sketch, 40, 30, lacquerLight);
  sketch
    .part('M0 -66L4.6 -50L2.6 -38H-2.6L-4.6 -50Z', steel)
    .tone('M0 -68L-6 -48L-3 -36H0Z', steelDark)
    .part('2,-44* 9,-48 13,-58* 17,-46 15,-34 10,-28* 8,-36 2,-38*', steel)
    .part('M-3.6 -42H3.6V-34H-3.6Z', gold);
}

function whip(sketch: Sketch): void {
  sketch.part('M-3 -6L-2.4 -62L0 -68L2.4 -62L3 -6Z', steel).tone('M-4 -5V-70H0V-5Z', steelDark);
  for (const y of [-56, -47, -38, -29, -20]) sketch.crease(`M-4 ${y}H4`, dark(steel, 0.6), 1.6);
  sketch.part('M-6 -8H6V-4H-6Z', gold);
  grip(sketch);
}

const featherFan = (sketch: Sketch) => {
  for (const feather of [-3, 3, -2, 2, -1, 1, 0])
    sketch.at(0, -9, feather * 17, () =>
      sketch
        .part('-2,0 -6,-18 -4,-32 0,-38* 4,-32 6,-18 2,0', feather % 2 ? paperDeep : paper, { edge: 1.1 })
        .crease('0,-2 0,-34', paperLine, 1.2)
        .tone('-7,-28 0,-31 7,-28 3,-40 -3,-40', feather % 2 ? inkSoft : mix(inkSoft, mist, 0.3)),
    );
  sketch
    .part('M-1.9 -12H1.9L1.6 13H-1.6Z', leather)
    .part(oval(0, -10, 5, 4.4), gold)
    .rod('0,13 3,20 0,28', seal, 2.4);
};

export const weapons: Readonly<
  Record<Exclude<Weapon, 'none' | 'lute' | 'pinwheel' | 'pack'>, (sketch: Sketch) => void>
> = {
  spear(sketch) {
    shaft(sketch, 92, 72);
    tassel(sketch, -91, 0.95);
    sketch
      .part('M0 -119L5.4 -102L2.4 -92H-2.4L-5.4 -102Z', steel)
      .tone('M0 -120L-7 -100L-3 -90H0Z', steelDark)
      .part('M-3 72H3L0 80Z', steelDark);
  },
  snakeSpear(sketch) {
    shaft(sketch, 88, 72, mix(ink, lacquerLight, 0.5), 2.3);
    tassel(sketch, -86);
    sketch
      .part('-3,-88* -5,-97 0,-103 -5,-112 1,-119 0,-130* 6,-119 1,-111 7,-102 3,-88*', steel)
      .tone('-6,-88 0,-88 2,-103 -3,-112 2,-130 -8,-128', steelDark);
  },
  halberd(sketch) {
    shaft(sketch, 86, 74, lacquerLight, 2.5);
    tassel(sketch, -76, 1.1);
    sketch
      .part('2,-90* 10,-96 13,-110* 20,-96 19,-80 12,-72* 10,-83 2,-84*', steel)
      .tone('3,-86 11,-87 15,-106 9,-106', steelDark)
      .part('M0 -120L5.6 -100L3 -86H-3L-5.6 -100Z', steel)
      .tone('M0 -122L-7 -98L-4 -84H0Z', steelDark)
      .part('M-4 -86H4V-78H-4Z', gold);
    shoe(sketch, 74);
  },
  glaive(sketch) {
    shaft(sketch, 80, 74, mix(jade, ink, 0.45), 2.5);
    sketch
      .part('-3,-80* -6,-96 -2,-114 10,-136* 17,-114 16,-94 8,-85 3,-80*', steel)
      .tone('-4,-78 3,-82 6,-98 10,-138 -12,-120', steelDark)
      .crease('4,-84 9,-98 10,-120', mist, 1.4)
      .part('-6,-92* -13,-98 -8,-102*', steelDark)
      .part('-6,-79 -5,-87 6,-87 7,-79 0,-71', gold)
      .tone(oval(-2, -82, 2.4), goldLight);
    tassel(sketch, -72);
    shoe(sketch, 74);
  },
  axe(sketch) {
    shaft(sketch, 90, 72, lacquerLight, 2.6);
    sketch
      .part('2,-79* 10,-80 18,-64* 28,-84 22,-108* 12,-92 2,-92*', steel)
      .tone('2,-78 12,-81 16,-88 14,-96 2,-94', steelDark)
      .part('M-4 -94H4V-76H-4Z', gold)
      .part('M0 -108L4 -94H-4Z', steel);
    shoe(sketch, 72);
  },
  staff(sketch) {
    sketch
      .part('-2.6,74* 2.6,74* 2.6,-70 6,-80 14,-78 14,-70 10,-68* 12,-84 2,-90 -5,-80 -2.6,-66', wood)
      .tone('-6,76* 0,76* 0,-70 -6,-90*', dark(wood, 0.4))
      .rod('12,-68 12,-60', seal, 1.6)
      .part(oval(12, -56, 3.6, 3.6), gold)
      .part(oval(12, -48, 5.4, 5.4), gold)
      .tone(oval(10, -49, 3), goldLight);
  },
  hoe(sketch) {
    shaft(sketch, 78, 62);
    sketch.part('2,-80* -20,-76* -22,-62* 2,-72*', steelDark);
  },
  sabre(sketch) {
    sketch
      .part('-2.6,-6* -3.4,-30 -2,-52 4,-66* 5,-48 3.4,-6*', steel)
      .tone('-4,-5 -0.8,-5 -1,-34 1,-54 4,-67 -6,-60', steelDark)
      .part('M-7 -7H7L6 -3.4H-6Z', gold);
    grip(sketch);
    sketch.rod(oval(0, 14.5, 3.2), gold, 2);
  },
  sword(sketch) {
    sketch
      .part('M0 -70L3.6 -60L3.2 -6H-3.2L-3.6 -60Z', steel)
      .tone('M0 -72L-5 -60L-4 -5H0Z', steelDark)
      .part('-9,-8* 0,-5 9,-8* 7,-2.6 -7,-2.6', gold);
    grip(sketch);
    sketch.part(oval(0, 13, 3.2), gold).rod('0,15 3,22 0,30', seal, 2.6);
  },
  twinHalberds: twinHalberd,
  whips: whip,
  featherFan,
  silkFan(sketch) {
    sketch
      .part('M-1.8 -16H1.8V14H-1.8Z', leather)
      .part(oval(0, -32, 17), paper)
      .tone(oval(4, -28, 5), mix(seal, paper, 0.3))
      .tone(oval(-5, -36, 3), mix(seal, paper, 0.5))
      .crease('-12,-22 0,-28 8,-42', jade, 1.6)
      .rod('0,14 3,20 0,27', seal, 2.2);
  },
  bow,
};

/** One for each hand. */
export const PAIRED: ReadonlySet<Weapon> = new Set(['twinHalberds', 'whips']);

/** The arrow on the string, its tail at the drawing hand. */
export function arrow(sketch: Sketch, length: number): void {
  sketch
    .rod(`0,0 ${length + 22},0`, wood, 2.2)
    .part(`M${length + 33} 0L${length + 21} -4.5L${length + 23} 0L${length + 21} 4.5Z`, steel)
    .part('M-3 -4H10L13 0L10 4H-3L1 0Z', paper, { edge: 1.1 });
}
