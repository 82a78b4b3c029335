/** Small animals of the maps: sparrows and a carp. */
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { fill, oval, type Pen } from '../paint/paths';
import { Sketch } from '../paint/Sketch';

const { ink, paper, lacquerLight, gold, orange, cinnabar } = color;

const coat = mix(lacquerLight, gold, 0.28);
const belly = mix(paper, gold, 0.16);
const wing = mix(coat, ink, 0.3);

const onGround = (pecks: boolean) => (pen: Pen) => {
  fill(pen, oval(24, 40, 11, 3), veil(ink, 0.22));
  const bird = new Sketch(24, 38);
  bird.rod('-2,0* -2,-6*', gold, 1.6).rod('3,0* 3,-6*', gold, 1.6);
  bird.at(0, -12, pecks ? 34 : -6, () =>
    bird
      .part('-11,-1 -21,-3* -21,2* -11,4', wing)
      .part('-12,0 -4,-8 8,-9 12,-2 7,7 -6,8', belly)
      .tone('-14,2 -4,1 8,-4 14,-12 -4,-14 -16,-6', coat)
      .part('-10,-2 -2,-5 5,-2 -2,4 -10,3', wing)
      .part(oval(10, -9, 6.4, 6), coat)
      .tone(oval(12, -6, 4.5, 3), belly)
      .part('15,-11* 21,-8* 15,-6*', ink)
      .part(oval(11.5, -10.5, 1.2), ink, { edge: 0, outlined: false }),
  );
  bird.draw(pen, { outer: 1.2, inner: 0.6 });
};

const inAir = (rises: boolean) => (pen: Pen) => {
  const bird = new Sketch(24, 26);
  const far = rises ? '-4,-2 -14,-16 -8,-20* 6,-6' : '-4,0 -12,12 -4,15* 6,4';
  bird
    .part(far, mix(wing, ink, 0.2))
    .part('-10,0 -20,-3* -20,4* -9,5', wing)
    .part('-12,1 -3,-5 8,-6 13,-1 6,6 -6,7', belly)
    .tone('-14,2 8,-1 16,-10 -4,-12 -16,-4', coat)
    .part(oval(12, -5, 5.6, 5.2), coat)
    .part('16,-7* 22,-4* 16,-3*', ink)
    .part(rises ? '-5,-1 -6,-16 4,-23* 9,-10 7,0' : '-5,0 -4,13 5,19* 9,8 7,-1', wing)
    .draw(pen, { outer: 1.2, inner: 0.6 });
};

function fish(pen: Pen): void {
  const scales = mix(orange, cinnabar, 0.3);
  new Sketch(24, 22)
    .part('-13,0 -22,-9* -20,0 -22,9*', mix(scales, paper, 0.25))
    .part('-2,-6 3,-12* 8,-6', mix(scales, ink, 0.1))
    .part('-15,0 -4,-8 9,-7 18,1 9,8 -4,7', scales)
    .tone('-16,2 0,4 20,2 10,12 -8,12', paper)
    .part(oval(11, -1, 1.6), ink, { edge: 0, outlined: false })
    .draw(pen, { outer: 1.3, inner: 0.6 });
}

export const smallOnes = {
  stands: onGround(false),
  pecks: onGround(true),
  rises: inAir(true),
  falls: inAir(false),
  fish,
};
