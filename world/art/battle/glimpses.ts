/** Small pictures of the great battles, shown beside their saves: a part of the field and some of the units on it. */
import { GLIMPSE } from '../../../src/plans/battle';
import { commonFigures } from '../../tables/battle/commonEnemies';
import type { Pen } from '../canvas';
import type { Pictures } from '../painted';
import { looksOf } from '../people/battlers/cast';
import { paintFigure } from '../people/battlers/drawing';
import { poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { uprightFigure } from '../people/battlers/upright';
import { wearOf } from '../people/battlers/wearOf';
import { looksOfHero } from '../people/officers';
import { drawBattlefield } from '../places/battlefields/picture';
import { type FieldName, fieldNumber } from '../places/battlefields/plans';
import { elements } from '../places/effects/elements';
import { ink, jade, mix, orange, paper, seal, veil } from '../places/paint/colors';
import { fill, oval, placed, stroke } from '../places/paint/paths';

/** Edge of a tile of the field, in pixels. */
const TILE = 144;
/** Size and build of units. Their heads are large, as on the field. */
const [RIDER, ON_FOOT] = [
  { size: 0.6, build: { head: 1.36, squat: 0 } },
  { size: 0.7, build: { head: 1.46, squat: 14 } },
];
const LINE = 2.2;

const sides = { own: jade, friend: orange, foe: seal };
type Unit = readonly [
  name: string,
  column: number,
  row: number,
  looks: 'front' | 'back' | 'left' | 'right',
  side: keyof typeof sides,
];

interface Memory {
  /** Tile at the picture's upper left corner. */
  from: readonly [column: number, row: number];
  units: readonly Unit[];
  fires?: readonly (readonly [column: number, row: number])[];
}

const memories: Readonly<Record<FieldName, Memory>> = {
  乌巢劫粮: {
    from: [6, 2.5],
    units: [
      ['曹操', 9, 4.5, 'back', 'own'],
      ['徐晃', 7.8, 4.7, 'right', 'own'],
      ['许褚', 10.3, 4.6, 'left', 'own'],
    ],
    fires: [
      [8, 3],
      [10, 3],
    ],
  },
  桃园剿匪: {
    from: [3.5, 3.25],
    units: [
      ['明月', 5.2, 5, 'right', 'own'],
      ['周仓', 4.3, 5.5, 'right', 'own'],
      ['山贼', 7.3, 5, 'left', 'foe'],
      ['山贼', 8.1, 5.6, 'left', 'foe'],
    ],
  },
  阵前单挑: {
    from: [6.5, 0.1],
    units: [
      ['明月', 8.1, 2, 'right', 'own'],
      ['张梁', 10.2, 2, 'left', 'foe'],
    ],
  },
  决战广宗: {
    from: [7, 0.1],
    units: [
      ['张角', 9.5, 1.6, 'front', 'foe'],
      ['明月', 8.4, 2.4, 'back', 'own'],
      ['张飞', 10.7, 2.3, 'back', 'friend'],
    ],
  },
  新野守粮: {
    from: [6.9, 4.8],
    units: [
      ['曹军步卒', 8, 5.8, 'right', 'foe'],
      ['明月', 11, 7, 'left', 'own'],
      ['关平', 8.3, 6.9, 'left', 'friend'],
      ['虎豹骑', 11.2, 5.8, 'left', 'foe'],
    ],
  },
  火烧博望: {
    from: [8.2, 3.7],
    units: [
      ['明月', 9.3, 5.2, 'left', 'own'],
      ['夏侯惇', 11.6, 5, 'left', 'foe'],
      ['虎豹骑', 12.6, 5.6, 'left', 'foe'],
    ],
    fires: [
      [10, 4],
      [12.6, 4],
    ],
  },
  长坂救主: {
    from: [17.2, 3.2],
    units: [
      ['赵云', 19.4, 4.8, 'right', 'own'],
      ['虎豹骑', 17.7, 5, 'right', 'foe'],
      ['张飞', 21.8, 4.8, 'left', 'friend'],
    ],
  },
  断喝当阳: {
    from: [4.8, 2.4],
    units: [
      ['张飞', 8.6, 4, 'left', 'friend'],
      ['曹仁', 5.9, 4, 'right', 'foe'],
      ['曹军步卒', 5.1, 4.6, 'right', 'foe'],
    ],
  },
  火烧赤壁: {
    from: [6.9, 3.9],
    units: [
      ['曹操', 9.9, 5, 'front', 'foe'],
      ['黄盖', 9, 6.1, 'back', 'friend'],
      ['明月', 10.6, 6.1, 'back', 'own'],
    ],
    fires: [
      [8, 5],
      [12, 5],
    ],
  },
  八门金锁: {
    from: [6.6, 3.8],
    units: [
      ['曹仁', 9.4, 5.8, 'front', 'foe'],
      ['明月', 7.8, 5.9, 'right', 'own'],
      ['关羽', 10.9, 5.9, 'left', 'friend'],
    ],
  },
  虎牢关前: {
    from: [6.5, 1.64],
    units: [
      ['吕布', 9.2, 3.9, 'left', 'foe'],
      ['张飞', 8, 3.9, 'right', 'friend'],
      ['关羽', 10.7, 3.9, 'left', 'friend'],
      ['明月', 6.9, 4, 'right', 'own'],
    ],
  },
  乌巢送柴: {
    from: [5, 1.5],
    units: [
      ['明月', 7.6, 3.2, 'back', 'own'],
      ['周仓', 6.5, 3.5, 'right', 'own'],
      ['韩当', 8.8, 3.5, 'left', 'own'],
    ],
    fires: [[7, 2]],
  },
  北宫守门: {
    from: [5.2, 5.65],
    units: [
      ['明月', 7, 6.7, 'front', 'own'],
      ['廖化', 8, 6.7, 'front', 'own'],
      ['西凉铁骑', 7.5, 7.85, 'back', 'foe'],
    ],
  },
};

function looksOfUnit(name: string) {
  const soldier = commonFigures.find((figure) => figure.name === name);
  return soldier ? looksOf(soldier.number) : looksOfHero(name);
}

function drawUnit(pen: Pen, [name, column, row, looks, side]: Unit): void {
  const [x, y] = [(column + 0.5) * TILE, (row + 1) * TILE - 22];
  const color = sides[side];
  fill(pen, oval(x, y, 53, 15), veil(mix(color, ink, 0.2), 0.5));
  stroke(pen, oval(x, y, 53, 15), mix(color, ink, 0.35), 2.6);
  stroke(pen, oval(x, y, 47, 12), mix(color, paper, 0.35), 1.8);
  const wear = wearOf(looksOfUnit(name));
  const { size, build } = wear.horse ? RIDER : ON_FOOT;
  const isSide = looks === 'left' || looks === 'right';
  const figure = isSide
    ? sideFigure(wear, poseOf(wear, 'stand'), build)
    : uprightFigure(wear, 'stand', looks === 'back', build);
  placed(pen, x, y, looks === 'left' ? -size : size, () => paintFigure(pen, figure, LINE), size);
}

function drawMemory(pen: Pen, name: FieldName): void {
  const { from, units, fires = [] } = memories[name];
  pen.translate(-from[0] * TILE, -from[1] * TILE);
  pen.drawImage(drawBattlefield(fieldNumber(name)), 0, 0);
  for (const [column, row] of fires)
    placed(pen, (column + 0.5) * TILE, row * TILE + 56, 0.92, () => elements.blaze(pen, 0.5));
  for (const unit of units.toSorted((a, b) => a[2] - b[2])) drawUnit(pen, unit);
}

export const glimpses: Pictures = Object.fromEntries(
  (Object.keys(memories) as FieldName[]).map((name) => [
    String(fieldNumber(name)),
    { size: [GLIMPSE.width, GLIMPSE.height], draw: (pen) => drawMemory(pen, name) },
  ]),
);
