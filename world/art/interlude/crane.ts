/** Draws a crane that flies to the right with raised wings. */
import { cinnabar, gold, ink, inkSoft, mist, mix, paper, white } from '../places/paint/colors';
import { oval, type Pen } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';

const feathers = mix(paper, white, 0.7);
const shade = mix(feathers, mist, 0.6);
const dark = mix(ink, inkSoft, 0.25);

export function crane(pen: Pen): void {
  const bird = new Sketch(0, 0);
  bird
    .rod('-50,6* -132,24*', inkSoft, 3)
    .rod('-48,10* -128,33*', inkSoft, 3)
    // The far wing.
    .part('18,-6 34,-52 26,-112* 6,-104* 0,-116* -14,-100* -24,-106* -30,-84 -26,-40 -14,-4', shade)
    .tone('40,-130* 40,-92* 8,-84 -20,-80 -40,-74* -40,-130*', dark)
    .part('-46,0 -84,-2* -74,8* -82,14* -44,14', dark)
    .part('-58,4 -28,-12 14,-15 46,-9 54,-2 30,12 -18,17', feathers)
    .tone('-60,8 -10,10 40,2 60,4 30,24 -40,24', shade)
    .rod('46,-5 70,-16 96,-14', feathers, 10)
    .rod('58,-8 78,-13 96,-11', dark, 5)
    .part(oval(104, -14, 10, 7.6), feathers)
    .tone(oval(104, -21, 9, 6), cinnabar)
    .part('112,-16* 142,-9* 112,-10*', mix(gold, inkSoft, 0.3))
    .part(oval(107, -14, 1.6), ink, { edge: 0, outlined: false })
    // The near wing.
    .part('20,-4 2,-48 -40,-96 -74,-122* -82,-106* -96,-108* -98,-92* -112,-90* -108,-74 -74,-38 -34,2 0,8', feathers)
    .tone('-40,-140* -58,-104 -78,-78 -96,-56 -130,-50* -130,-140*', dark)
    .crease('8,-8 -20,-40 -52,-72', shade, 2.4)
    .crease('-8,-2 -36,-28 -66,-54', shade, 2.4);
  bird.draw(pen, { outer: 2.6, inner: 1 });
}
