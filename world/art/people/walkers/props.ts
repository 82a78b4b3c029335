/** Things that stand or move on the maps as people do: what grows on the manor, boats, and the crane that carries. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import type { Pen } from '../../canvas';
import { veil } from '../../places/paint/colors';
import { fill, oval } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { boat } from '../../places/things/crossings';
import { field, crops as plants } from '../../places/things/farm';
import { dark, gold, goldLight, ink, light, paper, type Step, seal, type View } from './Walker';

const { jade, mist, lacquerLight } = theme.color;
const [, , blue, violet, orange] = theme.quality as readonly string[] as [string, string, string, string, string];

interface Prop {
  cell: { width: number; height: number };
  /** From the cell's lower edge to the ground. */
  ground: number;
  /** Up to eight kinds on one sheet; each is drawn with its foot at 0, 0. */
  kinds: readonly ((pen: Pen, view: View, step: Step) => void)[];
}

/** A young tree in its bed, with fruit that tells what it is good for. */
const sapling = (fruit: string) => (pen: Pen) => {
  fill(pen, oval(0, -6, 30, 11), dark(lacquerLight, 0.25));
  fill(pen, oval(0, -8, 26, 9), mix(lacquerLight, gold, 0.16));
  const leaves = mix(jade, gold, 0.16);
  const tree = new Sketch()
    .rod('0,-6* -1,-30 2,-52', mix(lacquerLight, ink, 0.1), 6)
    .rod('0,-34 12,-48', mix(lacquerLight, ink, 0.1), 4)
    .part('-4,-98 -22,-92 -34,-74 -28,-54 -8,-46 14,-46 32,-56 34,-78 20,-94', leaves)
    .tone('-36,-62 -8,-54 20,-56 38,-72 36,-40 -36,-40', dark(leaves, 0.22))
    .tone('-18,-88 -4,-94 8,-88 -6,-80', light(leaves, 0.2));
  for (const [x, y] of [
    [-18, -68],
    [-2, -80],
    [14, -66],
    [22, -82],
    [-4, -58],
  ] as const)
    tree.part(oval(x, y, 5.6, 5.8), fruit).tone(oval(x - 1.6, y - 2, 1.8), light(fruit, 0.5));
  tree.draw(pen, { outer: 1.9, inner: 1 });
};

/** Turned soil with a little fence of sticks. */
const openBed = (pen: Pen) => {
  const soil = mix(lacquerLight, gold, 0.22);
  const bed = new Sketch().part('-42,-6 -43,-56 -36,-62 36,-62 43,-56 42,-6 34,0 -34,0', soil);
  for (const y of [-54, -42, -30, -18, -6])
    bed
      .crease(`-40,${y} -14,${y - 3} 12,${y + 1} 40,${y - 2}`, dark(soil, 0.34), 4)
      .crease(`-38,${y + 4} 0,${y + 2} 38,${y + 3}`, light(soil, 0.2), 1.6);
  bed.draw(pen, { outer: 1.8, inner: 1 });
};

const rice = (pen: Pen) => {
  field(pen, -40, -62, 80, 58, 'riceRipe');
  const { plant, tones } = plants.wheat;
  for (const x of [-22, 0, 22]) {
    const stalks = new Sketch(x, -8);
    plant(stalks, tones[0]);
    stalks.draw(pen, { outer: 1.4, inner: 0.6 });
  }
};

/** From ahead one sees little of a boat's length. */
const boatOf = (size: number) => (pen: Pen, view: View, step: Step) => {
  pen.scale(view === 'side' ? 1 : 0.62, 1);
  boat(pen, 0, -14 + step * 1.5, size);
};

function crane(pen: Pen, view: View, step: Step): void {
  fill(pen, oval(0, 0, 34, 8), veil(ink, 0.2));
  const white = mix(paper, mist, 0.3);
  const bird = new Sketch(0, -50 + step * 4);
  const beat = step * 22;
  if (view === 'side')
    bird
      .part('-8,4* -40,10 -54,22* -34,20 -10,14*', ink)
      .at(-4, -6, -beat, () =>
        bird
          .part('0,0 -10,-34 -34,-58 -62,-62* -52,-44 -40,-30 -20,-8', dark(white, 0.12))
          .tone('-64,-66* -30,-60 -44,-38 -66,-50*', ink),
      )
      .part('-26,4 -10,-12 14,-14 30,-6 24,8 0,14 -18,12', white)
      .tone('-30,8 0,6 30,-2 20,18 -24,18', dark(white, 0.16))
      .part('20,-6 34,-22 42,-40 50,-46 56,-40 50,-30 40,-14 28,2', white)
      .part('54,-44* 78,-38* 54,-38*', gold)
      .part(oval(51, -46, 4, 2.4), seal)
      .part(oval(54, -42, 1.4), ink, { edge: 0, outlined: false })
      .at(2, -8, beat, () =>
        bird
          .part('-10,0 -16,-34 -40,-62 -66,-70* -48,-40 -32,-20 8,0', white)
          .tone('-68,-74* -34,-66 -42,-40 -62,-52*', ink),
      );
  else {
    bird.both(() =>
      bird.at(-10, -4, beat, () =>
        bird.part('0,-6 -26,-20 -54,-18 -70,-6* -44,-2 -20,8 0,8', white).tone('-72,-12* -50,-22 -46,0 -72,0*', ink),
      ),
    );
    bird.part('0,-18 -13,-8 -14,8 0,18 14,8 13,-8', white).tone('2,-20 18,-10 18,20 4,20', dark(white, 0.14));
    bird.part('-4,-12 -5,-34 0,-42 5,-34 4,-12', white).part(oval(0, -42, 5, 4), view === 'front' ? seal : white);
    if (view === 'front') bird.part('M-2.4 -40H2.4L0 -26Z', gold);
  }
  bird.draw(pen, { outer: 1.9, inner: 1 });
}

const VESSEL = { width: 176, height: 112 };

export const props: Readonly<Record<string, Prop>> = {
  /** An open bed in which nothing grows yet. */
  field: { cell: { width: 96, height: 72 }, ground: 4, kinds: [openBed] },
  /** In the order of the manor's crops. */
  crops: {
    cell: { width: 112, height: 116 },
    ground: 6,
    kinds: [rice, ...[violet, seal, orange, blue, goldLight, light(jade, 0.4), gold].map(sapling)],
  },
  boat: { cell: VESSEL, ground: 12, kinds: [boatOf(0.9)] },
  ship: { cell: VESSEL, ground: 12, kinds: [boatOf(1.12)] },
  crane: { cell: { width: 188, height: 156 }, ground: 8, kinds: [crane] },
};
