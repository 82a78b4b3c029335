/**
 * Moving things that only one town has, and small animals that live in all of them. A thing that can't turn shows
 * another look in each direction.
 */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Pen } from '../../canvas';
import { veil } from '../../places/paint/colors';
import { block, fill, oval } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import type { Prop } from './props';
import {
  dark,
  gold,
  goldLight,
  ink,
  inkSoft,
  lacquer,
  light,
  paper,
  seal,
  type View,
  type WalkStep,
  wood,
} from './Walker';

const { jade, mist, night, paperDeep } = theme.color;

type Draw = (pen: Pen, view: View, step: WalkStep) => void;

const BUCKETS = 12;
/** A wheel that lifts the river's water over the bank. A step turns it by half the distance between two buckets. */
const waterWheel: Draw = (pen, _view, step) => {
  fill(pen, oval(8, -2, 96, 14), veil(ink, 0.24));
  const timber = mix(wood, gold, 0.26);
  const wheel = new Sketch(0, -116);
  for (const side of [-1, 1]) wheel.rod(`${side * 58},116* 0,0*`, dark(timber, 0.2), 10);
  wheel.at(0, 0, (Math.abs(step) * 180) / BUCKETS, () => {
    for (let bucket = 0; bucket < BUCKETS; bucket++)
      wheel.at(0, 0, (bucket * 360) / BUCKETS, () => {
        wheel.rod('0,0* 0,-92*', timber, 4).part('-15,-88* 13,-96* 17,-108* -13,-102*', mix(wood, paperDeep, 0.35));
      });
  });
  const ring = (radius: number) => {
    const points = Array.from({ length: 25 }, (_, index) => {
      const angle = (index / 24) * Math.PI * 2;
      return `${Math.cos(angle) * radius},${Math.sin(angle) * radius}`;
    });
    wheel.rod(points.join(' '), timber, 7);
  };
  ring(90);
  ring(60);
  wheel
    .part(oval(0, 0, 13), dark(timber, 0.2))
    .part(oval(0, 0, 5), gold)
    .draw(pen, { outer: 1.9, inner: 0.8 });
  for (let drop = 0; drop < 12; drop++) {
    const angle = -1.3 + drop * 0.17;
    const [x, y] = [Math.cos(angle) * 104, -116 + Math.sin(angle) * 104 + ((drop * 7 + step * 9 + 9) % 22)];
    fill(pen, oval(x, y, 3, 5), veil('#dcecec', 0.85));
  }
};

/** A sail of bamboo mats, its battens bowed by the wind. */
function sail(ship: Sketch, x: number, foot: number, width: number, height: number, bow: number): void {
  const cloth = mix(seal, '#d7662a', 0.25);
  ship
    .rod(`${x},${foot + 30}* ${x},${foot - height - 16}*`, lacquer, 6)
    .part(
      `${x - width * 0.36},${foot}* ${x + width * 0.64},${foot - 6}* ${x + width * 0.74 + bow},${foot - height * 0.55} ${x + width * 0.5},${foot - height - 6}* ${x - width * 0.3},${foot - height}* ${x - width * 0.42 + bow * 0.5},${foot - height * 0.5}`,
      cloth,
    );
  for (let batten = 1; batten < 6; batten++) {
    const y = foot - (height * batten) / 6;
    ship.crease(
      `${x - width * 0.5},${y + 3} ${x + width * 0.2},${y - 3} ${x + width},${y - 1}`,
      dark(cloth, 0.42),
      2.6,
    );
  }
  ship.tone(block(x + width * 0.4, foot - height - 10, width, height + 20), veil(ink, 0.14));
}

const junk: Draw = (pen, _view, step) => {
  const rock = step * 2.4;
  fill(pen, oval(6, 4, 146, 20), veil(night, 0.32));
  for (const [x, y, half] of [
    [-60, 14, 60],
    [40, 20, 84],
  ] as const)
    fill(pen, oval(x + step * 5, y, half, 2.4), veil(paper, 0.5));
  const ship = new Sketch(0, rock);
  sail(ship, -34, -58, 108, 190, 8 + step * 5);
  sail(ship, 74, -60, 72, 128, 6 + step * 4);
  ship
    .part('-146,-84* -112,-62 -40,-42 60,-42 116,-58 146,-80* 132,-22 104,4 -92,6 -128,-30', mix(wood, gold, 0.16))
    .tone('-160,-22 -40,-10 60,-10 160,-24* 150,20* -150,20*', dark(wood, 0.28))
    .crease('-138,-56 -60,-30 70,-30 140,-54', goldLight, 3)
    .part('-140,-86* -142,-112* -96,-104* -92,-62*', mix(wood, paperDeep, 0.3))
    .part(oval(112, -30, 9), paper)
    .tone(oval(114, -30, 4), ink)
    .draw(pen, { outer: 2.1, inner: 1 });
};

const silks = [seal, goldLight, jade, '#4a78b4', '#b0567a', paper] as const;
/** Lengths of brocade that were washed in the river and hang in the wind to dry. */
const brocade: Draw = (pen, _view, step) => {
  const frame = new Sketch();
  for (const x of [-132, 132]) {
    fill(pen, oval(x + 6, 0, 14, 5), veil(ink, 0.24));
    frame.part(block(x - 4, -232, 8, 232, 2), mix(wood, gold, 0.2));
  }
  frame.part(block(-142, -236, 284, 8, 3), mix(wood, gold, 0.3));
  silks.forEach((silk, index) => {
    const x = -126 + index * 42;
    const wave = (depth: number) => Math.sin(index * 1.3 + depth + step * 1.1) * 11 * depth;
    const [upper, lower, end] = [wave(0.5), wave(1), wave(1.5)];
    frame
      .part(
        `${x},-230* ${x + 38},-230* ${x + 38 + upper},-160 ${x + 38 + lower},-90 ${x + 38 + end},-22* ${x + 18 + end},-14 ${x + end},-24* ${x + lower},-90 ${x + upper},-160`,
        silk,
      )
      .tone(
        `${x + 26},-232* ${x + 60},-232* ${x + 60 + end},-10* ${x + 24 + end},-10* ${x + 28 + lower},-90`,
        veil(ink, 0.14),
      );
    for (let flower = 0; flower < 4; flower++)
      frame.tone(oval(x + 18 + wave(0.3 + flower * 0.4), -196 + flower * 48, 6, 7), light(silk, 0.5));
  });
  frame.draw(pen, { outer: 1.9, inner: 0.8 });
};

/** A panda that eats bamboo. */
const panda: Draw = (pen, view, step) => {
  const white = mix(paper, '#ffffff', 0.4);
  const black = mix(ink, night, 0.3);
  fill(pen, oval(2, 0, 40, 9), veil(ink, 0.24));
  const bear = new Sketch(0, view === 'side' ? -2 : 0);
  bear
    .part('-32,-8 -34,-34 -20,-54 20,-54 34,-34 32,-8 16,2 -16,2', white)
    .part('-34,-26* -36,-46 -20,-56 -8,-48 -18,-30 -24,-16', black)
    .part('34,-26* 36,-46 20,-56 8,-48 18,-30 24,-16', black)
    .part(oval(-22, -5, 13, 9), black)
    .part(oval(22, -5, 13, 9), black)
    .part(oval(-21, -90, 9.5), black)
    .part(oval(21, -90, 9.5), black)
    .part(oval(0, -70, 30, 25), white);
  if (view !== 'back')
    bear
      .part(oval(-11.5, -70, 7, 8.5, 0.4), black, { edge: 0, outlined: false })
      .part(oval(11.5, -70, 7, 8.5, -0.4), black, { edge: 0, outlined: false })
      .part(oval(-10.5, -71, 2), white, { edge: 0, outlined: false })
      .part(oval(10.5, -71, 2), white, { edge: 0, outlined: false })
      .part(oval(0, -61, 4, 3), black, { edge: 0, outlined: false });
  const chews = step * 3;
  bear
    .rod(`30,${-22 + chews}* -8,${-54 + chews}*`, mix(jade, goldLight, 0.4), 5)
    .part(`-8,${-54 + chews}* -24,${-58 + chews} -30,${-50 + chews}* -18,${-49 + chews}`, jade)
    .part(`-6,${-56 + chews}* -12,${-72 + chews} -2,${-76 + chews}* 0,${-62 + chews}`, jade)
    .part(oval(16, -36 + chews, 9, 8), black)
    .draw(pen, { outer: 1.9, inner: 0.8 });
};

const coats: Readonly<Record<View, string>> = {
  front: '#d98a3c',
  side: mix(paper, mist, 0.3),
  back: mix(ink, inkSoft, 0.4),
};
/** A cat for roofs and walls. It differs by direction: a red one watches, a white one sleeps, a black one washes. */
const cat: Draw = (pen, view, step) => {
  const coat = coats[view];
  const beast = new Sketch();
  fill(pen, oval(2, 0, 19, 4), veil(ink, 0.26));
  if (view === 'side')
    beast
      .part(`-22,-6 -34,${-8 - step * 3} -36,${-18 - step * 4}* -30,${-14 - step * 3} -20,-12`, dark(coat, 0.12))
      .part('-24,-2* -26,-16 -12,-25 10,-24 22,-14 22,-2* 0,2', coat)
      .part('8,-22* 10,-33* 17,-27 24,-32* 27,-21 23,-10 12,-9', coat)
      .crease('14,-18 17,-16 20,-18', ink, 1.4);
  else
    beast
      .part(`12,-6 26,-4 ${32 + step * 3},-16 ${28 + step * 5},-28* ${24 + step * 4},-18 14,-14`, dark(coat, 0.12))
      .part('-15,0* -16,-20 -9,-34 9,-34 16,-20 15,0* 0,3', coat)
      .tone(oval(0, -10, 8, 12), light(coat, 0.5))
      .part('-15,-44* -17,-60* -7,-54 7,-54 17,-60* 15,-44 9,-34 -9,-34', coat)
      .part(oval(-6, -45, 1.8, 2.6), view === 'back' ? goldLight : ink, { edge: 0, outlined: false })
      .part(oval(6, -45, 1.8, 2.6), view === 'back' ? goldLight : ink, { edge: 0, outlined: false })
      .part(oval(0, -40, 1.6), seal, { edge: 0, outlined: false });
  if (view === 'back') beast.part(`6,-20 14,-30 8,${-42 + step * 4}* 2,${-36 + step * 3} 2,-24`, coat);
  beast.draw(pen, { outer: 1.7, inner: 0.7 });
};

const ducks: Draw = (pen, _view, step) => {
  for (const [x, y, size, drake] of [
    [-36, -14, 0.9, true],
    [8, -4, 1, false],
    [42, -16, 0.62, false],
  ] as const) {
    const bob = y + step * (drake ? 1.6 : -1.6);
    fill(pen, oval(x + 2, bob + 3, 25 * size, 5 * size), veil(paper, 0.4));
    const body = drake ? mix(mist, inkSoft, 0.25) : mix(gold, inkSoft, 0.4);
    new Sketch(x, bob, size)
      .part('-24,-12* -18,-2 0,3 18,-1 20,-10 6,-14 -10,-12', body)
      .tone('-26,-14* -14,-12 2,-12 8,-4 -10,-1', dark(body, 0.2))
      .part('10,-8 8,-24 14,-33 23,-31 24,-22 19,-10', drake ? jade : light(body, 0.12))
      .part('23,-28* 33,-24* 23,-21*', goldLight)
      .part(oval(18, -27, 1.7), ink, { edge: 0, outlined: false })
      .draw(pen, { outer: 1.6, inner: 0.7 });
  }
};

/** The bronze bird on the highest roof of 邺. It turns with the wind and shines over the snow. */
const bronzeBird: Draw = (pen, _view, step) => {
  const bronze = mix(gold, goldLight, 0.35);
  fill(pen, oval(0, -70, 66, 60), veil('#ffdf8e', 0.12 + Math.abs(step) * 0.05));
  const bird = new Sketch(0, -8);
  bird.rod('0,8* 0,-30*', dark(gold, 0.3), 6);
  for (const tail of [0, 1, 2])
    bird.part(
      `-10,-44 -34,${-58 - tail * 16} -62,${-52 - tail * 26 + step * 4}* -44,${-44 - tail * 16} -14,-36`,
      tail === 1 ? bronze : dark(bronze, 0.2),
    );
  bird
    .part(`-8,-56 -20,-92 0,${-122 - step * 4}* 10,-90 12,-58`, dark(bronze, 0.14))
    .part('-20,-44 -8,-64 16,-66 30,-54 22,-36 0,-30', bronze)
    .tone('-20,-36 0,-40 30,-50 30,-26 -10,-24', dark(bronze, 0.24))
    .part('18,-60 26,-80 38,-86 48,-78 44,-66 32,-54', bronze)
    .part('47,-80* 62,-74* 47,-71*', dark(gold, 0.3))
    .part('34,-86 32,-100* 40,-92 46,-100* 44,-84', goldLight)
    .part(`-4,-54 8,-88 30,${-112 - step * 4}* 28,-84 18,-56`, light(bronze, 0.24))
    .part(oval(40, -77, 2), ink, { edge: 0, outlined: false })
    .draw(pen, { outer: 1.9, inner: 0.9 });
};

/** A kite high over the roofs. Its string comes off a reel in the ground. */
const kite: Draw = (pen, _view, step) => {
  const sway = step * 9;
  fill(pen, oval(0, 1, 13, 4), veil(ink, 0.24));
  const flown = new Sketch()
    .rod('0,1* 0,-38*', wood, 5)
    .part('-11,-32* 11,-32* 7,-22 11,-12* -11,-12* -7,-22', seal)
    .rod(`0,-24 ${22 + sway * 0.3},-150 ${46 + sway},-286`, paper, 1.6);
  flown.at(46 + sway, -300, 14 + step * 7, () =>
    flown
      .part('0,-8* -20,-34 -56,-40* -48,-16 -20,2', seal)
      .part('0,-8* 20,-34 56,-40* 48,-16 20,2', seal)
      .tone('-60,-44* 60,-44* 40,-26 -40,-26', goldLight)
      .part('-9,-30 0,-44 9,-30 8,14 0,22 -8,14', mix(night, '#4a78b4', 0.5))
      .part(`-5,18* -16,46 ${-8 + step * 6},78* -2,48 0,20`, goldLight)
      .part(`5,18* 14,44 ${16 + step * 6},74* 8,46 0,20`, goldLight),
  );
  flown.draw(pen, { outer: 1.5, inner: 0.8 });
};

export const townProps = {
  $waterWheel: { cell: { width: 244, height: 244 }, ground: 14, kinds: [waterWheel] },
  $junk: { cell: { width: 320, height: 316 }, ground: 30, kinds: [junk] },
  $brocade: { cell: { width: 312, height: 252 }, ground: 10, kinds: [brocade] },
  $panda: { cell: { width: 100, height: 116 }, ground: 10, kinds: [panda] },
  $cat: { cell: { width: 84, height: 72 }, ground: 8, kinds: [cat] },
  $ducks: { cell: { width: 132, height: 64 }, ground: 14, kinds: [ducks] },
  $bronzeBird: { cell: { width: 144, height: 152 }, ground: 8, kinds: [bronzeBird] },
  $kite: { cell: { width: 250, height: 392 }, ground: 6, kinds: [kite] },
} satisfies Record<string, Prop>;
