/**
 * Things and animals that move on the maps, in sheets like those of people: boats, cranes, fires, smoke, hens, the moon
 * in the water. A thing that can't turn shows another size or kind in each direction.
 */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { commonFigures } from '../../../tables/battle/commonEnemies';
import type { Pen } from '../../canvas';
import { veil } from '../../places/paint/colors';
import { fill, oval, placed } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { blaze } from '../../places/things/blaze';
import { HOUSES, standard } from '../../places/things/camp';
import { boat } from '../../places/things/crossings';
import { hen } from '../../places/things/homely';
import { looksOf } from '../battlers/cast';
import { paintFigure } from '../battlers/drawing';
import { poseOf } from '../battlers/poses';
import { sideFigure } from '../battlers/side';
import { wearOf } from '../battlers/wearOf';
import { type FolkName, looksOfFolk } from '../townsfolk';
import { offerings } from './offerings';
import { personDraw } from './sheet';
import { townProps } from './townProps';
import { dark, gold, ink, paper, seal, type View, type WalkStep } from './Walker';

const { mist } = theme.color;

export interface Prop {
  cell: { width: number; height: number };
  /** Distance from the cell's lower edge to the ground. */
  ground: number;
  /** Drawings of up to eight kinds that share a sheet. Each has its foot at 0, 0. */
  kinds: readonly ((pen: Pen, view: View, step: WalkStep) => void)[];
}

/** A boat. From the front and the back it looks shorter. */
const boatOf = (size: number) => (pen: Pen, view: View, step: WalkStep) => {
  pen.scale(view === 'side' ? 1 : 0.62, 1);
  boat(pen, 0, -14 + step * 1.5, size);
};

function crane(pen: Pen, view: View, step: WalkStep): void {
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

const hens = (pen: Pen, _view: View, step: WalkStep) => {
  hen(pen, -26, -14 + Math.abs(step) * 2, 1);
  hen(pen, 24, -4 - Math.abs(step) * 2, -1);
  for (const [index, x] of [-40, -8, 10].entries()) hen(pen, x + step * 4, 4, index & 1 ? -1 : 1, true);
};

const PUFFS = 8;
/** Puffs of smoke that rise, spread and drift aside. Each step lifts them by a third of the way to the next puff. */
const smoke = (pen: Pen, view: View, step: WalkStep) => {
  const tone = view === 'front' ? paper : view === 'back' ? '#fffaf0' : mix(mist, ink, 0.3);
  const size = view === 'back' ? 0.62 : 1;
  for (let puff = 0; puff < PUFFS; puff++) {
    const up = (puff + (step + 1) / 3) / PUFFS;
    const across = (Math.sin(up * 5 + 1) * 9 + up * 26) * size;
    fill(pen, oval(across, -up * 150 * size, (6 + up * 21) * size, (5 + up * 15) * size), veil(tone, 0.5 * (1 - up)));
  }
};

/** The moon in the water, cut by ripples. */
const moon = (pen: Pen, _view: View, step: WalkStep) => {
  for (let row = -5; row <= 5; row++) {
    const half = Math.sqrt(1 - (row / 5.6) ** 2) * 46;
    const across = Math.sin(row * 2.1 + step * 0.9) * 7;
    fill(pen, oval(across, row * 8.4 - 56, half, 3.5), veil('#fffae2', 0.95 - Math.abs(row) * 0.04));
  }
};

const RANKS = 4;
/** An army seen from a hill: soldiers in two rows, small, behind their flag. */
const army = (camp: keyof typeof HOUSES, soldier: FolkName) => {
  const draw = personDraw(looksOfFolk(soldier)!);
  return (pen: Pen, _view: View, step: WalkStep) => {
    fill(pen, oval(0, 2, 26 + RANKS * 17, 12), veil(ink, 0.22));
    for (const row of [0, 1])
      for (let man = RANKS - 1; man >= 0; man--)
        placed(pen, RANKS * 14 - 34 - man * 31 - row * 9, row * 14 - 14, 0.42, () =>
          draw(pen, 'side', (((man + row + step + 3) % 3) - 1) as WalkStep),
        );
    placed(pen, RANKS * 14 + 2, -2, 1, () => standard(pen, 0, 0, camp, 0.66, 1, HOUSES[camp]));
  };
};

/** Three boats in line, each with its flag. */
const fleet = (pen: Pen, _view: View, step: WalkStep) => {
  for (const [x, y, size] of [
    [62, -62, 0.84],
    [0, -34, 0.94],
    [-58, -8, 0.84],
  ] as const) {
    boat(pen, x, y + step, size);
    placed(pen, x + 34, y - 4 + step, 1, () => standard(pen, 0, 0, '吴', 0.44, 1, HOUSES.吴));
  }
};

const fires = { front: [200, 230, 40], side: [92, 120, 30], back: [110, 112, 18] } as const;

/** A boat of burning straw that drifts towards the enemy, with its light on the water. */
const fireBoat = (pen: Pen, view: View, step: WalkStep) => {
  const size = view === 'front' ? 1.4 : 1.15;
  for (let row = 0; row < 7; row++) {
    const across = Math.sin(row * 2.3 + step) * 12;
    fill(pen, oval(across, 4 + row * 9, 56 * size * (1 - row / 9), 3), veil('#ffa85c', 0.7 - row * 0.08));
  }
  boat(pen, 0, -16 + step, size);
  blaze(pen, -8, -34 + step, 84 * size, 106 * size, 3 + step, 30 + step * 6);
};

/** A rider of the northern cavalry, in the size of the people on the map, with dust around the hooves. */
const cavalry = (pen: Pen, view: View, step: WalkStep) => {
  const looks = looksOf(commonFigures.find(({ name }) => name === '虎豹骑')!.number);
  const wear = wearOf(looks);
  const moment = view === 'front' ? 'attack' : 'walk';
  fill(pen, oval(0, 0, 62, 14), veil(ink, 0.24));
  pen.save();
  pen.translate(0, -Math.abs(step) * 5);
  pen.scale(0.72, 0.72);
  paintFigure(pen, sideFigure(wear, poseOf(wear, moment)), 2.2);
  pen.restore();
  for (const [x, y, size] of [
    [-70, -6, 22],
    [-36, 2, 18],
    [6, 4, 16],
    [44, 0, 18],
    [-96, -14, 15],
  ] as const) {
    const near = size * (1 + step * 0.12);
    fill(pen, oval(x, y + 3, near * 1.2, near * 0.9), '#cfb78d');
    fill(pen, oval(x - 3, y - 3, near, near * 0.7), '#ebdfc4');
  }
};

/** A camel with a load of silk. */
const camel = (pen: Pen, _view: View, step: WalkStep) => {
  const coat = mix(gold, mix(paper, ink, 0.3), 0.5);
  fill(pen, oval(0, 0, 74, 12), veil(ink, 0.24));
  const beast = new Sketch(0, -Math.abs(step) * 2);
  for (const [x, swing] of [
    [-44, step],
    [-26, -step],
    [26, step],
    [40, -step],
  ] as const)
    beast.part(`${x - 6},-56* ${x - 4 + swing * 7},-4* ${x + 6 + swing * 7},-4* ${x + 8},-56*`, dark(coat, 0.12));
  beast
    .part('-58,-84 -66,-62 -62,-40* -58,-62', dark(coat, 0.2))
    .part(
      '-58,-78 -50,-100 -38,-126 -24,-104 -8,-98 8,-106 20,-128 34,-104 50,-92 60,-78 66,-100 70,-132 82,-142 100,-136* 102,-124* 86,-120 82,-96 74,-62 48,-48 0,-44 -46,-48',
      coat,
    )
    .tone('-60,-60 0,-50 60,-64 80,-70 60,-40 -50,-40', dark(coat, 0.14))
    .part('-24,-104* 8,-106* 14,-70* -28,-68*', seal)
    .tone('-30,-76* 14,-78* 14,-66* -30,-64*', gold)
    .part('-34,-92 -30,-112 -14,-118 4,-116 16,-106 14,-90 -10,-84', mix(paper, mist, 0.3))
    .crease('-20,-116* -18,-86*', seal, 3)
    .crease('0,-116* 0,-86*', seal, 3)
    .part(oval(86, -134, 2), ink, { edge: 0, outlined: false })
    .draw(pen, { outer: 2, inner: 1 });
};

const VESSEL = { width: 176, height: 112 };

export const props: Readonly<Record<string, Prop>> = {
  $boat: { cell: VESSEL, ground: 12, kinds: [boatOf(0.9)] },
  $ship: { cell: VESSEL, ground: 12, kinds: [boatOf(1.12)] },
  $fire: {
    cell: { width: 320, height: 352 },
    ground: 12,
    kinds: [
      (pen, view, step) => {
        const [width, height, lean] = fires[view];
        blaze(pen, -lean / 2, 0, width, height, 2 + step, lean + step * 6);
      },
    ],
  },
  $fireBoat: { cell: { width: 224, height: 292 }, ground: 66, kinds: [fireBoat] },
  $cavalry: { cell: { width: 250, height: 230 }, ground: 26, kinds: [cavalry] },
  $camel: { cell: { width: 224, height: 168 }, ground: 14, kinds: [camel] },
  $smoke: { cell: { width: 130, height: 190 }, ground: 8, kinds: [smoke] },
  $moon: { cell: { width: 124, height: 120 }, ground: 4, kinds: [moon] },
  $hens: { cell: { width: 124, height: 80 }, ground: 12, kinds: [hens] },
  $armyWei: { cell: { width: 236, height: 150 }, ground: 14, kinds: [army('魏', 'guardWei')] },
  $armyShu: { cell: { width: 236, height: 150 }, ground: 14, kinds: [army('蜀', 'guardShu')] },
  $fleet: { cell: { width: 280, height: 170 }, ground: 16, kinds: [fleet] },
  $crane: { cell: { width: 188, height: 156 }, ground: 8, kinds: [crane] },
  ...offerings,
  ...townProps,
};
