/** The ground of the line-up: the plain of the battles, the player's banner, and the enemy far away. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { BOARD, boardAt, FIELD } from '../../../src/plans/formation';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { group, paint, path, type Shape } from '../interface/shapes';
import { drawBackdrop } from '../places/backdrops/picture';
import { scenes } from '../places/backdrops/scenes';
import { boardOutline } from './boards';

const { gold, goldLight, ink, lacquer, lacquerLight, mist, seal } = theme.color;

/** Height in the battle ground's picture at which its hills end. */
const HORIZON = 678;
const ZOOM = 0.7155;
/** The battle ground without its sun, which would shine behind the formation's name. */
const { sun: _, ...grassland } = scenes.Grassland;
let plain: ReturnType<typeof drawBackdrop> | undefined;

/** Draws the battle ground. `horizon` is the height at which its hills end. */
export function drawPlain(pen: Pen, left: number, horizon: number): void {
  plain ??= drawBackdrop(grassland);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(plain, left, horizon - HORIZON * ZOOM, plain.width * ZOOM, plain.height * ZOOM);
}

const enemyFlag = (place: number): Shape[] => {
  const ask = (question: string) => chance('enemy', `${question}${place}`);
  const [x, y, size] = [752 + place * 27 + 12 * ask('x'), 212 - 5 * ask('y'), 34 + 16 * ask('size')];
  const cloth = `M${x},${y - size}q${size * 0.25},-4 ${size * 0.52},0v${size * 0.46}q${-size * 0.26},4 ${-size * 0.52},0Z`;
  return [
    path(`M${x},${y}V${y - size}`, { line: mix(lacquer, mist, 0.55), width: 2.4 }),
    path(cloth, { fill: mix(seal, mist, 0.5) }),
  ];
};
const enemyHead = (place: number): Shape =>
  path(`M${742 + place * 8.2},${214 + 4 * chance('enemy', `head${place}`)}q0,-14 5,-14q5,0 5,14Z`, {
    fill: mix(lacquer, mist, 0.62),
  });

const CLOTH = 'M4,-280Q40,-292 74,-280T132,-282Q122,-236 132,-196T126,-140Q92,-128 66,-138T4,-134Z';
const SEAM = 'M12,-271Q42,-282 74,-271T121,-273Q113,-236 121,-196T117,-148Q92,-138 66,-147T12,-143Z';
const MOON = 'M84,-240A34,34 0 1 0 84,-178A27,27 0 1 1 84,-240Z';
const ownBanner = group(
  [34, 336, 0.74],
  path('M-4,0V-286H4V0Z', { fill: lacquerLight, line: ink, width: 2.6 }),
  path('M0,-314L8,-298L0,-284L-8,-298Z', { fill: gold, line: ink, width: 2.6 }),
  path(CLOTH, { fill: theme.camp.魏, line: ink, width: 2.6 }),
  path(SEAM, { line: goldLight, width: 2.6 }),
  path(MOON, { fill: goldLight }),
);

export function drawField(pen: Pen): void {
  drawPlain(pen, (FIELD.width - 1920 * ZOOM) / 2, 223);
  paint(pen, [
    ...Array.from({ length: 12 }, (_, index) => enemyFlag(index)).flat(),
    ...Array.from({ length: 40 }, (_, index) => enemyHead(index)),
    ownBanner,
  ]);
  // Every place is marked on the grass. A formation puts boards on some of them.
  pen.setLineDash([10, 9]);
  for (let place = 0; place < 9; place++) {
    const { left, top } = boardAt(place);
    paint(pen, [
      path(boardOutline(3), { fill: `${ink}0d`, line: `${ink}52`, width: 2.5 }, [left + BOARD.x, top + BOARD.y]),
    ]);
  }
  pen.setLineDash([]);
}
