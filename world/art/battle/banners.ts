/** Frames of a formation battle: plates of both armies, the stroke under a skill's name, the dusk around a blow. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { ARMY, STROKE } from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { disc, paint, rect } from '../interface/shapes';
import { chances } from '../places/paint/chance';

const { gold, ink, jade, lacquer, night, paper, seal } = theme.color;

/** Plates of both armies, the player's above the enemy's. The leader's face lies in the ring at the left. */
export function drawArmies(pen: Pen): void {
  for (const [state, color] of [jade, seal].entries()) {
    const top = state * ARMY.height;
    const { x, y } = ARMY.face;
    const plate = { left: x - 4, top: top + 20, width: ARMY.width - x, height: 74 };
    paint(pen, [
      rect(plate.left, plate.top + 4, plate.width, plate.height, 9, { fill: ink, alpha: 0.4 }),
      rect(plate.left, plate.top, plate.width, plate.height, 9, { fill: lacquer, line: ink, width: 2.4 }),
      rect(plate.left + 6, plate.top + 6, plate.width - 12, plate.height - 12, 5, { line: gold, width: 2 }),
      disc(x, top + y, 54, { fill: ink }),
      disc(x, top + y, 51, { fill: gold }),
      disc(x, top + y, 47, { fill: mix(color, paper, 0.55) }),
    ]);
  }
}

/** One stroke of a broad dry brush. */
export function drawStroke(pen: Pen): void {
  const next = chances(7);
  const lines = 38;
  const [left, width, top, height] = [24, STROKE.width - 60, 18, 112];
  pen.strokeStyle = ink;
  pen.lineCap = 'round';
  for (let line = 0; line < lines; line++) {
    const share = line / (lines - 1);
    const room = 1 - Math.sin(share * Math.PI);
    const y = top + share * height;
    const from = left + room * width * 0.05 + next() * width * 0.05;
    const to = left + width - room * width * 0.07 - next() * width * 0.12;
    pen.lineWidth = 3.6 + next() * 2.4;
    pen.beginPath();
    pen.moveTo(from, y);
    pen.quadraticCurveTo(left + width / 2, y - 7, to, y + next() * 3);
    pen.stroke();
    if (next() > 0.5) continue;
    const start = to + 8 + next() * 16;
    pen.lineWidth = 2.6;
    pen.beginPath();
    pen.moveTo(start, y);
    pen.lineTo(start + 10 + next() * width * 0.07, y);
    pen.stroke();
  }
}

export const DUSK = { width: 480, height: 270 };

/** Darkness around a blow: clear in the middle, where the blow falls, and dark towards the edges. */
export function drawDusk(pen: Pen): void {
  const { width, height } = DUSK;
  pen.scale(1, height / width);
  const dark = pen.createRadialGradient(width / 2, width * 0.58, 0, width / 2, width * 0.58, width * 0.6);
  for (const [at, strength] of [
    [0, 0.12],
    [0.3, 0.3],
    [1, 0.72],
  ] as const)
    dark.addColorStop(at, night + Math.round(strength * 255).toString(16));
  pen.fillStyle = dark;
  pen.fillRect(0, 0, width, width);
}
