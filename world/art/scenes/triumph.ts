/** An army cheers around a block of stone. The page puts the army's best hero on it, and his name on the flags. */
import type { CampColor } from '../../../src/plans/drill/troops';
import { TRIUMPH } from '../../../src/plans/scenes';
import type { Pen } from '../canvas';
import { paintTrooper } from '../drill/troops';
import { sky } from '../heroes/picture';
import { drawEdge } from '../menu/edge';
import { chanceAt } from '../places/paint/chance';
import { gold, goldLight, ink, inkSoft, lacquer, mist, mix, orange, paper, seal, veil } from '../places/paint/colors';
import { block, fill, line, oval, placed, polygon } from '../places/paint/paths';
import { boxed } from '../places/paint/things';
import { standard } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';

/** Height of the sun behind the hero. */
const SUN = 248;
const RAYS = 30;

function sunset(pen: Pen): void {
  const { width, height } = TRIUMPH;
  const { x } = TRIUMPH;
  sky(pen, [width, height], mix(seal, lacquer, 0.5), mix(seal, orange, 0.4), mix(goldLight, orange, 0.3));
  const tip = (turn: number) => [x + Math.cos(turn) * 900, SUN + Math.sin(turn) * 900] as const;
  for (let ray = 0; ray < RAYS; ray++) {
    const angle = (ray / RAYS) * 2 * Math.PI - 0.055;
    fill(pen, polygon([[x, SUN], tip(angle), tip(angle + 0.11)]), veil(goldLight, 0.3));
  }
  fill(pen, oval(x, SUN, 186), veil(goldLight, 0.5));
  fill(pen, oval(x, SUN, 164), mix(goldLight, paper, 0.35));
  pen.save();
  pen.globalAlpha = 0.55;
  mountains(pen, { x: 130, y: 410, width: 520, height: 130, seed: 5, isDeep: true, color: mix(seal, lacquer, 0.35) });
  mountains(pen, { x: 860, y: 410, width: 520, height: 130, seed: 8, isDeep: true, color: mix(seal, lacquer, 0.35) });
  pen.restore();
  fill(pen, block(0, 404, width, 100), mix(lacquer, orange, 0.34));
}

const ARMS = ['INF', 'ARC', 'SOL', 'INF'] as const;

function army(pen: Pen, camp: CampColor): void {
  for (let row = 0; row < 2; row++)
    for (let place = 0; place < 9; place++) {
      const x = 24 + place * 112 + row * 52;
      if (Math.abs(x - TRIUMPH.x) < 96) continue;
      const size = 0.72 + row * 0.1;
      const rank = 2 + ((place + row) % 2);
      placed(pen, x, 454 + row * 40, x < TRIUMPH.x ? size : -size, () =>
        paintTrooper(pen, ARMS[(place + row) % 4]!, rank, camp, 'cheer'),
      );
    }
}

function stone(pen: Pen): void {
  const { x, ground } = TRIUMPH;
  boxed(pen, x - 142, ground + 18, 284, 60, mix(mist, inkSoft, 0.3), 3, 4);
  boxed(pen, x - 112, ground - 10, 224, 32, mix(mist, inkSoft, 0.12), 3, 4);
  fill(pen, `M${x - 46},${ground - 8}H${x + 46}L${x + 62},${ground + 84}H${x - 62}Z`, seal);
  for (const side of [-1, 1]) line(pen, `${x + side * 40},${ground - 8}* ${x + side * 54},${ground + 84}*`, gold, 3);
  fill(pen, oval(x, ground, 92, 14), veil(ink, 0.3));
}

function petals(pen: Pen): void {
  for (let place = 0; place < 46; place++) {
    const [x, y] = [chanceAt(place, 1) * TRIUMPH.width, 38 + chanceAt(place, 2) * 380];
    if (Math.abs(x - TRIUMPH.x) < 110 && y > 98) continue;
    fill(pen, oval(x, y, 7, 3.6, chanceAt(place, 3) * 3), [goldLight, paper, seal][place % 3]!);
  }
}

const triumph = (name: '魏' | '蜀' | '吴' | '群', camp: CampColor) => ({
  ...TRIUMPH,
  draw(pen: Pen): void {
    sunset(pen);
    for (const [x, side] of [
      [330, 1],
      [792, -1],
    ] as const)
      standard(pen, x, 422, name, 1.66, side, '');
    army(pen, camp);
    stone(pen);
    petals(pen);
    drawEdge(pen, TRIUMPH, 'sheet', gold);
  },
});

/** Pictures by the number of the hero's camp. */
export const triumphs = {
  triumph1: triumph('魏', 'wei'),
  triumph2: triumph('蜀', 'shu'),
  triumph3: triumph('吴', 'wu'),
  triumph4: triumph('群', 'qun'),
};
