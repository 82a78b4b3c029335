/** Effects frame by frame: as sheets of cells for the animation table, and as packed frames for skills. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { blessings } from './blessings';
import { elements } from './elements';
import { type Effect, strikes } from './strikes';

const effects: Readonly<Record<string, Effect>> = { ...strikes, ...elements, ...blessings };
const names = Object.keys(effects);

/** Names that nobody has drawn get one of the others, always the same. */
function effectOf(name: string): Effect {
  const sum = [...name].reduce((total, char) => (total * 31 + char.codePointAt(0)!) % 9973, 7);
  return effects[name] ?? effects[names[sum % names.length]!]!;
}

/** Pixels of a cell. */
export const CELL = 192;
export const COLUMNS = 5;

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
    pen.translate(CELL / 2, CELL / 2);
    draw(pen, (frame + 0.5) / frames);
    pen.restore();
  }
  return canvas;
}
