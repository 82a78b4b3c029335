/** Draws effects frame by frame: as sheets of cells for the animation table, and as packed frames for skills. */
import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { blessings } from './blessings';
import { elements } from './elements';
import { type EffectPainter, strikes } from './strikes';

const effects: Readonly<Record<string, EffectPainter>> = { ...strikes, ...elements, ...blessings };
const names = Object.keys(effects);

/** Effect of a name. A name without a drawing always gets the same one of the others. */
function effectOf(name: string): EffectPainter {
  const sum = [...name].reduce((total, char) => (total * 31 + char.codePointAt(0)!) % 9973, 7);
  return effects[name] ?? effects[names[sum % names.length]!]!;
}

/** Edge of a cell, in pixels. */
export const CELL = 192;
export const COLUMNS = 5;

/** Width of a cell's soft rim. Without it, pictures larger than their cell would look cut off. */
const FADE = 16;
const EDGES = [
  [0, 0, 1, 0],
  [0, 0, 0, 1],
  [CELL, CELL, -1, 0],
  [CELL, CELL, 0, -1],
] as const;

function soften(pen: SKRSContext2D): void {
  pen.globalCompositeOperation = 'destination-out';
  for (const [x, y, right, down] of EDGES) {
    const fade = pen.createLinearGradient(x, y, x + right * FADE, y + down * FADE);
    fade.addColorStop(0, 'rgba(0, 0, 0, 1)');
    fade.addColorStop(1, 'rgba(0, 0, 0, 0)');
    pen.fillStyle = fade;
    pen.fillRect(0, 0, CELL, CELL);
  }
}

export function drawFrames(name: string, frames: number, scale: number): Canvas {
  const columns = Math.min(COLUMNS, frames);
  const canvas = createCanvas(columns * CELL * scale, Math.ceil(frames / columns) * CELL * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  const draw = effectOf(name);
  for (let frame = 0; frame < frames; frame++) {
    pen.save();
    pen.translate((frame % columns) * CELL, Math.floor(frame / columns) * CELL);
    pen.beginPath();
    pen.rect(1, 1, CELL - 2, CELL - 2);
    pen.clip();
    pen.save();
    pen.translate(CELL / 2, CELL / 2);
    draw(pen, (frame + 0.5) / frames);
    pen.restore();
    soften(pen);
    pen.restore();
  }
  return canvas;
}
