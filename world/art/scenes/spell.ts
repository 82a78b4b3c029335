/** A plain by night, on which the page shows a skill: hills under stars, and room for attacker and target. */
import { SKILL_PLAIN } from '../../../src/plans/scenes';
import type { Pen } from '../canvas';
import { drawEdge } from '../menu/edge';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, ink, jade, mix, night, paper, road, veil } from '../places/paint/colors';
import { block, fill, oval } from '../places/paint/paths';
import { mountains } from '../places/things/landmarks';

const GROUND = 216;
const STARS = 22;

/** `glow` is the colour of the light over the hills: cold for tricks, red for weapons. */
export const drawSkillPlain = (glow: string) => (pen: Pen) => {
  const { width, height } = SKILL_PLAIN;
  const sky = pen.createLinearGradient(0, 0, 0, GROUND);
  sky.addColorStop(0, mix(night, ink, 0.45));
  sky.addColorStop(1, mix(night, glow, 0.4));
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
  for (let star = 0; star < STARS; star++)
    fill(pen, oval(chanceAt(star, 1) * width, chanceAt(star, 2) * 130, 1 + chanceAt(star, 3) * 1.4), veil(paper, 0.75));
  pen.save();
  pen.globalAlpha = 0.2;
  mountains(pen, { x: width / 2, y: GROUND + 8, width: width + 90, height: 104, seed: 9, isDeep: true });
  pen.restore();
  fill(pen, block(0, GROUND - 40, width, 60), veil(mix(night, glow, 0.35), 0.35));
  fill(
    pen,
    `M0,${GROUND}C160,${GROUND - 10} 420,${GROUND - 6} ${width},${GROUND + 2}V${height}H0Z`,
    mix(grass, night, 0.58),
  );
  fill(pen, `M0,262C160,248 420,250 ${width},264V${height}H0Z`, mix(mix(road, jade, 0.2), night, 0.55));
  for (let blade = 0; blade < 40; blade++)
    fill(pen, oval(chanceAt(blade, 4) * width, GROUND + 8 + chanceAt(blade, 5) * 76, 5, 1.6), veil(goldLight, 0.08));
  drawEdge(pen, SKILL_PLAIN);
};
