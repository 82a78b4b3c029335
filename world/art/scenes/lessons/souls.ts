/** The spirit of a famous hero is beaten by night. Shards of his soul fly to the player, and the hero appears. */
import { LESSON } from '../../../../src/plans/scenes';
import { drawing, type Pen } from '../../canvas';
import { sky } from '../../heroes/picture';
import { chanceAt } from '../../places/paint/chance';
import { azure, goldLight, grass, ink, mist, mix, night, paper, veil } from '../../places/paint/colors';
import { fill, oval, polygon, stroke } from '../../places/paint/paths';
import { mountains } from '../../places/things/landmarks';
import { fighter } from '../people';

const HERO = '马超';
const GHOSTLY = mix(azure, paper, 0.6);
const SHARDS = [
  [300, 250, 15],
  [352, 200, 19],
  [412, 176, 22],
  [474, 188, 19],
  [530, 226, 15],
] as const;

function plainByNight(pen: Pen): void {
  const { width, height } = LESSON;
  sky(pen, [width, 260], mix(night, ink, 0.35), mix(night, azure, 0.45));
  for (let star = 0; star < 34; star++)
    fill(pen, oval(chanceAt(star, 1) * width, chanceAt(star, 2) * 150, 1 + chanceAt(star, 3) * 1.6), veil(paper, 0.7));
  pen.save();
  pen.globalAlpha = 0.5;
  mountains(pen, { x: width / 2, y: 258, width: width + 60, height: 130, seed: 9, color: mix(night, mist, 0.18) });
  pen.restore();
  fill(pen, `M0,252C200,242 580,244 ${width},254V${height}H0Z`, mix(grass, night, 0.52));
}

/** Draws the spirit, transparent and in one colour. */
function ghost(pen: Pen): void {
  const { width, height } = LESSON;
  const glow = pen.createRadialGradient(170, 230, 20, 170, 230, 190);
  glow.addColorStop(0, veil(azure, 0.7));
  glow.addColorStop(1, veil(azure, 0));
  pen.fillStyle = glow;
  pen.fillRect(0, 40, 370, 360);
  const alone = drawing(width, height, (own) => fighter(own, HERO, 'hurt', 176, 360, 1.2), 1.5);
  const tint = alone.getContext('2d');
  tint.globalCompositeOperation = 'source-atop';
  tint.fillStyle = veil(GHOSTLY, 0.62);
  tint.fillRect(0, 0, width, height);
  pen.save();
  pen.globalAlpha = 0.82;
  pen.drawImage(alone, 0, 0, width, height);
  pen.restore();
}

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
  ghost(pen);
  for (const [x, y, size] of SHARDS) shard(pen, x, y, size);
  fighter(pen, HERO, 'cheer', 620, 362, 1.2);
}
