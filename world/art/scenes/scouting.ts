/** A hero on his way through the woods, with enemies behind the bushes. */
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { completeLooks } from '../people/looks/complete';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { walkerOf } from '../people/walkers/Walker';
import { goldLight, grass, grassDark, ink, mist, mix, paper, road, veil } from '../places/paint/colors';
import { fill, placed } from '../places/paint/paths';
import { mountains } from '../places/things/landmarks';
import { bush, rock } from '../places/things/plants';
import { cloud } from '../places/things/sky';
import { leafTree, pine } from '../places/things/trees';
import { signpost } from '../places/things/yard';

export const WOODS = { width: 812, height: 260 };

const scout = walkerOf(
  completeLooks('scout', {
    woman: false,
    age: 'young',
    beard: 'none',
    headgear: 'crested',
    clothes: 'armour',
    metal: 'steel',
    main: 'red',
    cape: 'red',
    weapon: 'spear',
  }),
);

/** Draws an enemy who is half hidden by a bush. */
function ambush(pen: Pen, name: string, x: number, y: number, size: number): void {
  const looks = looksOfFolk(name);
  if (looks) placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), 'front', 0));
  bush(pen, x - 6, y + 10, 1.3 * size, x);
}

export function drawWoods(pen: Pen): void {
  const { width, height } = WOODS;
  const sky = pen.createLinearGradient(0, 0, 0, 170);
  sky.addColorStop(0, mix(mist, paper, 0.1));
  sky.addColorStop(1, mix(goldLight, paper, 0.62));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: width / 2, y: 160, width: width + 120, height: 110, seed: 7, isDeep: true });
  cloud(pen, 250, 46, 0.7);
  pen.restore();
  fill(pen, `M0,150C200,136 420,160 ${width},144V${height}H0Z`, grass);
  fill(pen, `M0,216C240,196 520,206 ${width},176V222C560,250 260,238 0,${height}Z`, road);
  for (const [x, y, size, seed] of [
    [60, 172, 1, 1],
    [330, 164, 0.8, 2],
    [600, 166, 0.9, 3],
    [770, 170, 1, 4],
  ] as const)
    placed(pen, x, y, size, () => (seed % 2 ? pine(pen, 0, 0, 1, seed) : leafTree(pen, 0, 0, 1, seed)));
  ambush(pen, 'bandit', 528, 180, 0.86);
  ambush(pen, 'turban', 690, 174, 0.86);
  placed(pen, 118, 208, 0.8, () => signpost(pen, 0, 0));
  rock(pen, 410, 248, 0.8);
  placed(pen, 262, 236, 1.36, () => drawWalker(pen, scout, 'side', 1));
  bush(pen, 776, 258, 1.2, 9, grassDark);
  fill(pen, `M0,${height - 26}H${width}V${height}H0Z`, veil(ink, 0.12));
  drawEdge(pen, WOODS);
}
