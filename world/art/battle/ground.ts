/** Marks on the ground of a formation battle: rings at the feet of fighters, and the standards of both armies. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { RING, RINGS, type Ring, STANDARD } from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { paint, path } from '../interface/shapes';
import { standard } from '../places/things/camp';

const { ink, goldLight, jade, paper, seal } = theme.color;

const oval = (x: number, y: number) => `M${-x},0a${x},${y} 0 1 0 ${x * 2},0a${x},${y} 0 1 0 ${-x * 2},0Z`;
const STANDING = oval(76, 20);
const AROUND = oval(94, 28);

interface Look {
  color: string;
  line?: string;
  dashes?: readonly [number, number];
}

const looks: Readonly<Record<Ring, Look>> = {
  ours: { color: jade },
  theirs: { color: seal },
  acting: { color: jade, line: goldLight },
  free: { color: jade, dashes: [14, 10] },
  strike: { color: seal, dashes: [22, 12] },
  help: { color: jade, dashes: [22, 12] },
};

function soften(pen: Pen, x: number, y: number): void {
  pen.save();
  pen.translate(x + 6, y + 4);
  pen.scale(1, 0.27);
  const shadow = pen.createRadialGradient(0, 0, 0, 0, 0, 78);
  for (const [at, strength] of [
    [0, '80'],
    [0.55, '57'],
    [1, '00'],
  ] as const)
    shadow.addColorStop(at, ink + strength);
  pen.fillStyle = shadow;
  pen.fillRect(-80, -80, 160, 160);
  pen.restore();
}

/** Rings by their kind. Those under fighters have a shadow, those for free places and targets a dashed line only. */
export function drawRings(pen: Pen): void {
  for (const [place, ring] of RINGS.entries()) {
    const { color, line = mix(color, paper, 0.22), dashes } = looks[ring];
    const at = [RING.width / 2, (place + 0.5) * RING.height] as const;
    if (!dashes) {
      soften(pen, ...at);
      paint(pen, [
        path(STANDING, { fill: color, alpha: 0.26 }, at),
        path(STANDING, { line: ink, width: 6.5, alpha: 0.55 }, at),
        path(STANDING, { line, width: ring === 'acting' ? 5 : 3.6 }, at),
      ]);
      continue;
    }
    pen.save();
    pen.setLineDash([...dashes]);
    const isFree = ring === 'free';
    if (isFree) paint(pen, [path(STANDING, { fill: color, alpha: 0.1 }, at)]);
    paint(pen, [
      path(isFree ? STANDING : AROUND, { line: color, width: isFree ? 3.6 : 5.5, alpha: isFree ? 0.85 : 1 }, at),
    ]);
    pen.restore();
  }
}

/** Standards of both armies, the player's above the enemy's. The battle mirrors the enemy's. */
export function drawStandards(pen: Pen): void {
  const { height, foot } = STANDARD;
  standard(pen, foot.x, foot.y, '蜀', 1.9, 1, '', jade);
  standard(pen, foot.x, height + foot.y, '吴', 1.9, 1, '', seal);
}
