/** Things that a siege leaves in a town and before its walls: ladders, ruins, soup for the hungry, charms. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, curve, fill, oval, type Pen, type Point } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, shade } from '../paint/things';
import { turbanYellow } from './turbans';

const { ink, inkSoft, paper, paperDeep, mist, night, jade, gold, goldLight, seal, cinnabar, orange } = color;
const { lacquer, lacquerLight, wood, straw, brick } = color;

const char = mix(ink, inkSoft, 0.32);
const timber = mix(wood, gold, 0.25);

/** A ladder that leans against a wall two tiles high. */
export function siegeLadder(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 34, 6);
  const ladder = new Sketch(x, y);
  for (const side of [-1, 1])
    ladder.rod(`${side * 27},0* ${side * 17},-252*`, side < 0 ? timber : mix(timber, ink, 0.14), 7);
  for (let rung = 0; rung < 10; rung++) {
    const half = 25 - rung;
    const tilt = rung === 6 ? 9 : 0;
    ladder.rod(`${-half},${-16 - rung * 25}* ${half},${-16 - rung * 25 + tilt}*`, mix(timber, paperDeep, 0.2), 5);
  }
  for (const side of [-1, 1])
    ladder.rod(`${side * 17},-250* ${side * 16},-264 ${side * 28},-266`, mix(ink, mist, 0.3), 4.5);
  ladder.draw(pen, { outer: 1.8, inner: 0 });
}

/** A banner of the yellow turbans, trodden into the ground. */
export function fallenBanner(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 6, y - 20, 84, 20), veil(ink, 0.16));
  new Sketch(x, y)
    .rod('-88,-8* 84,-46*', lacquerLight, 5)
    .part('-62,-16 -30,-60* 8,-52 34,-66* 62,-42 40,-22* 58,-4 14,-12 -12,2* -36,-8', turbanYellow)
    .tone('-70,-14 -20,-26 20,-20 60,-6 20,6 -40,4', mix(turbanYellow, lacquerLight, 0.4))
    .crease('-34,-48 -10,-30 30,-40', veil(lacquer, 0.6), 3)
    .crease('-6,-50 2,-30 -8,-14', veil(lacquer, 0.6), 3)
    .part('84,-52* 96,-50 86,-40*', gold)
    .draw(pen, { outer: 1.6, inner: 0.8 });
}

/** A cauldron of thin soup over a fire. */
export function cauldron(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y - 8, 78, 22), veil(orange, 0.26));
  const iron = mix(ink, inkSoft, 0.42);
  const pot = new Sketch(x, y);
  for (const [dx, half] of [
    [-44, 17],
    [40, 18],
    [-4, 14],
  ] as const)
    pot.part(oval(dx, -8, half, 11), mix(brick, mist, 0.2)).tone(oval(dx + 6, -3, half, 9), mix(brick, ink, 0.2));
  pot
    .part('-34,-6* -28,-40 -16,-26 -4,-50 8,-28 22,-44 32,-6*', cinnabar)
    .tone('-20,-4 -12,-24 0,-36 10,-20 20,-4', goldLight)
    .part('-62,-78* -58,-40 -34,-22 0,-16 34,-22 58,-40 62,-78*', iron)
    .tone('20,-90* 70,-90* 60,-30 30,-16 24,-40', mix(iron, ink, 0.5))
    .part(oval(0, -80, 66, 17), mix(iron, mist, 0.12))
    .part(oval(0, -80, 55, 12), mix(paper, jade, 0.18))
    .rod('22,-82* 62,-130*', timber, 6);
  pot.draw(pen, { outer: 2 });
  for (const [dx, up, size] of [
    [-18, 108, 13],
    [6, 126, 16],
    [-8, 148, 12],
    [14, 160, 9],
  ] as const)
    fill(pen, oval(x + dx, y - up, size * 1.3, size), veil(paper, 0.42));
}

/** A cart with everything that a family could carry. */
export function refugeeCart(pen: Pen, x: number, y: number): void {
  footShadow(pen, x - 6, y, 78, 11);
  const cart = new Sketch(x, y)
    .rod('34,-42* 92,-22*', timber, 6)
    .part('-70,-52* 46,-52* 40,-34* -64,-34*', mix(wood, gold, 0.3))
    .part('-66,-52 -70,-84 -44,-98 -22,-84 -20,-52', mix(night, mist, 0.42))
    .crease('-64,-76 -42,-68 -22,-78', paper, 3)
    .part('-22,-52 -24,-92 4,-110 30,-92 28,-52', mix(seal, paperDeep, 0.35))
    .crease('-2,-110 2,-80 0,-52', goldLight, 3)
    .part(block(22, -84, 30, 32, 4), mix(straw, lacquerLight, 0.2))
    .crease('22,-74 52,-74', lacquerLight)
    .crease('22,-64 52,-64', lacquerLight)
    .part('-62,-100* 34,-116* 36,-106* -60,-90*', straw)
    .part(oval(-62, -95, 5, 7), mix(straw, lacquerLight, 0.35));
  for (const dx of [-26])
    cart.part(oval(dx, -26, 27), mix(wood, ink, 0.12)).tone(oval(dx, -26, 19), mix(paperDeep, wood, 0.3));
  for (const turn of [0, 45, 90, 135]) cart.at(-26, -26, turn, () => cart.rod('-20,0* 20,0*', mix(wood, ink, 0.12), 4));
  cart.part(oval(-26, -26, 6), gold).draw(pen, { outer: 1.9, inner: 0.9 });
}

/** Charms of yellow paper on a cord. The yellow turbans burn them and give the ashes to the sick. */
export function charms(pen: Pen, x: number, y: number): void {
  for (const post of [-82, 82]) {
    footShadow(pen, x + post, y, 8, 3);
    boxed(pen, x + post - 3, y - 138, 6, 138, timber, 1.8, 2);
  }
  const cord = new Sketch(x, y).rod('-82,-130 0,-116 82,-130', seal, 2.6);
  for (let paperSlip = 0; paperSlip < 7; paperSlip++) {
    const dx = -66 + paperSlip * 22;
    const hang = -116 - 12 * (dx / 82) ** 2;
    cord.at(dx, hang, (chanceAt(paperSlip, 1, 7) - 0.5) * 22, () =>
      cord
        .part(block(-8, 0, 16, 52 + 10 * chanceAt(paperSlip, 2, 7), 1), mix(goldLight, turbanYellow, 0.45))
        .crease('-4,8* 4,8*', cinnabar, 2)
        .crease('0,8 -4,18 4,26 -3,34 2,44', cinnabar, 2.2),
    );
  }
  cord.draw(pen, { outer: 1.4, inner: 0.6 });
}

export function rubble(pen: Pen, x: number, y: number): void {
  footShadow(pen, x - 10, y - 4, 78, 12);
  const heap = new Sketch(x, y)
    .rod('-78,-10* 26,-58*', char, 10)
    .rod('-8,-66* 74,-14*', mix(char, lacquerLight, 0.3), 9);
  for (let stone = 0; stone < 13; stone++) {
    const chance = (question: number) => chanceAt(stone, question, 41);
    const dx = -74 + stone * 12;
    const pile = 34 * (1 - Math.abs(dx) / 90);
    heap.at(dx, -6 - pile * chance(1), (chance(2) - 0.5) * 50, () =>
      heap.part(block(-13, -9, 26, 16, 2), mix(brick, stone % 3 ? paper : ink, 0.14 + 0.12 * chance(3))),
    );
  }
  heap.draw(pen, { outer: 1.7, inner: 0.8 });
}

/** Traces of a fire on the floor: black in the middle, while the slabs show through towards the edge. */
export function soot(pen: Pen, x: number, y: number): void {
  const RAYS = 22;
  for (const [size, strength] of [
    [1, 0.16],
    [0.8, 0.2],
    [0.58, 0.26],
    [0.34, 0.3],
  ] as const) {
    const edge = Array.from({ length: RAYS }, (_, ray): Point => {
      const [angle, reach] = [(ray / RAYS) * 2 * Math.PI, size * (0.72 + 0.28 * chanceAt(ray, 1, 51))];
      return [x + Math.cos(angle) * 138 * reach, y + Math.sin(angle) * 88 * reach];
    });
    fill(pen, curve(edge), veil(ink, strength));
  }
  for (let spark = 0; spark < 9; spark++) {
    const [dx, dy] = [(chanceAt(spark, 2, 51) - 0.5) * 130, (chanceAt(spark, 3, 51) - 0.5) * 70];
    fill(pen, oval(x + dx, y + dy, 3.4, 2.2), spark & 1 ? orange : cinnabar);
  }
}

/** A beam from the roof of a palace: painted at one end, burnt at the other. */
export function fallenBeam(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y - 4, 132, 12);
  const red = mix(seal, lacquer, 0.3);
  new Sketch(x, y)
    .part('-130,-14* -126,-46* 20,-62* 24,-26*', red)
    .tone('-130,-14* -128,-26* 24,-40* 24,-26*', mix(red, ink, 0.3))
    .part('-130,-14* -126,-46* -96,-49* -98,-17*', mix(jade, night, 0.2))
    .part('-92,-18* -90,-50* -80,-51* -82,-19*', gold)
    .part('14,-25* 10,-61* 58,-62 84,-70* 96,-56 126,-58* 112,-40 130,-30* 92,-26 60,-18*', char)
    .tone('14,-25* 60,-18* 92,-26 130,-30* 110,-36 60,-34', ink)
    .crease('34,-52 60,-46 74,-54', orange, 3)
    .crease('66,-34 92,-40 112,-34', cinnabar, 3)
    .crease('16,-56 20,-42 14,-30', orange, 4)
    .draw(pen, { outer: 2, inner: 0.9 });
}

export function burntPillar(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 28, 8);
  boxed(pen, x - 26, y - 16, 52, 18, mix(color.stone, ink, 0.2), 2.2, 6);
  new Sketch(x, y - 14)
    .part('-17,0* -17,-92* 17,-84* 17,0*', mix(seal, lacquer, 0.3))
    .tone('5,0* 5,-100* 20,-100* 20,0*', mix(lacquer, ink, 0.2))
    .part('-18,-72* -19,-118* -9,-104* -3,-132* 5,-108* 12,-120* 18,-74* 8,-82 0,-68 -8,-80', char)
    .crease('-12,-84 -6,-98 -9,-108', orange, 3)
    .crease('8,-86 6,-98 10,-108', cinnabar, 3)
    .draw(pen, { outer: 2, inner: 0.9 });
}

export function arrows(pen: Pen): void {
  const shafts = new Sketch();
  for (const [x, y, lean] of [
    [26, 74, -18],
    [48, 58, 8],
    [70, 82, 24],
  ] as const) {
    fill(pen, oval(x + 3, y, 9, 3), veil(ink, 0.24));
    shafts.at(x, y, lean, () =>
      shafts
        .rod('0,0* 0,-40*', timber, 2.6)
        .part('0,-34* 6,-40* 6,-54* 0,-47* -6,-54* -6,-40*', lean > 20 ? seal : paper),
    );
  }
  shafts.draw(pen, { outer: 1.2, inner: 0.6 });
}

/** A burnt house: only posts and one wall are left. */
export function burntHouse(pen: Pen, x: number, y: number): void {
  castShadow(pen, x - 112, y - 8, '8,0* 220,0* 246,-18* 40,-24*');
  fill(pen, oval(x, y - 14, 128, 26), veil(ink, 0.34));
  boxed(pen, x - 112, y - 26, 224, 16, mix(brick, ink, 0.3), 2.2, 2);
  const wall: Point[] = [
    [-104, -26, 1],
    [-104, -128, 1],
    [-84, -116],
    [-66, -132, 1],
    [-44, -92, 1],
    [-20, -98],
    [-4, -62, 1],
    [26, -52],
    [44, -26, 1],
  ];
  const house = new Sketch(x, y).part(wall, mix(color.plaster, char, 0.42));
  house.tone('-110,-140* -30,-140* -52,-86 -84,-70 -110,-90*', char);
  for (const [dx, high, lean] of [
    [-100, 152, 0],
    [-34, 118, -3],
    [36, 166, 2],
    [98, 96, 6],
  ] as const)
    house.at(dx, -24, lean, () => house.part(`-6,0* -6,${-high}* 1,${-high - 10} 6,${-high + 6}* 6,0*`, char));
  house
    .rod('-108,-166* 62,-186*', char, 10)
    .rod('-72,-178* -96,-214*', char, 7)
    .rod('-20,-184* -8,-232*', char, 7)
    .rod('34,-180* 20,-222*', char, 7)
    .rod('22,-22* 112,-74*', mix(char, lacquerLight, 0.25), 9);
  house.draw(pen, { outer: 1.9, inner: 0.9 });
  for (let glow = 0; glow < 7; glow++)
    fill(pen, oval(x - 84 + glow * 28, y - 20 - 8 * chanceAt(glow, 3, 9), 4, 2.6), glow % 2 ? orange : cinnabar);
  shade(pen, x - 104, y - 40, 150, 14, 0.2);
}
