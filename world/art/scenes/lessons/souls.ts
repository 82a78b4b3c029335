/** The spirit of a famous hero is beaten by night. Shards of his soul fly to the player, and the hero appears. */
import type { Pen } from '../../canvas';
import { azure, goldLight, ink, mix, paper, veil } from '../../places/paint/colors';
import { fill, oval, polygon, stroke } from '../../places/paint/paths';
import { fighter } from '../people';
import { GHOSTLY, ghost, plainByNight } from './spirits';

const HERO = '马超';
const SHARDS = [
  [300, 250, 15],
  [352, 200, 19],
  [412, 176, 22],
  [474, 188, 19],
  [530, 226, 15],
] as const;

function shard(pen: Pen, x: number, y: number, size: number): void {
  const corner = (dx: number, dy: number) => [x + dx * size, y + dy * size] as const;
  const shape = polygon([corner(0, -1.5), corner(1, -0.3), corner(0.5, 1.3), corner(-0.7, 1), corner(-1, -0.4)]);
  fill(pen, oval(x, y, size * 2), veil(GHOSTLY, 0.28));
  fill(pen, shape, mix(azure, paper, 0.35));
  fill(pen, polygon([corner(0, -1.5), corner(0, 0.2), corner(-1, -0.4)]), mix(azure, paper, 0.7));
  stroke(pen, shape, ink, 2.8);
}

export function drawSouls(pen: Pen): void {
  plainByNight(pen);
  const light = pen.createLinearGradient(0, 0, 0, 380);
  light.addColorStop(0, veil(goldLight, 0));
  light.addColorStop(1, veil(goldLight, 0.72));
  pen.fillStyle = light;
  pen.fill(
    polygon([
      [560, 0],
      [680, 0],
      [724, 362],
      [516, 362],
    ]),
  );
  fill(pen, oval(620, 364, 104, 24), veil(goldLight, 0.7));
  ghost(pen, (own) => fighter(own, HERO, 'hurt', 176, 360, 1.2), [170, 230, 190]);
  for (const [x, y, size] of SHARDS) shard(pen, x, y, size);
  fighter(pen, HERO, 'cheer', 620, 362, 1.2);
}
