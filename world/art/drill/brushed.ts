/** A ground that ends below in dry brush strokes on paper. */
import { drawing, type Pen } from '../canvas';
import { chances } from '../places/paint/chance';
import { ink, paper } from '../places/paint/colors';

const STROKES = 26;
const APART = 3;
/** Paper alone, below them. */
const MARGIN = 8;
/** From here on strokes get thin and let the paper through. */
const DRY = 17;

function strokes(pen: Pen, width: number, height: number, seed: number): void {
  const next = chances(seed);
  const edge = height - MARGIN - STROKES * APART;
  pen.fillStyle = pen.strokeStyle = ink;
  pen.lineCap = 'round';
  pen.fillRect(0, 0, width, edge + APART);
  for (let stroke = 0; stroke < STROKES; stroke++) {
    const [left, right, bow, thick] = [next(), next(), next(), next()];
    const y = edge + stroke * APART;
    pen.lineWidth = stroke < DRY ? 8 : 3.4 + thick * 2;
    pen.beginPath();
    pen.moveTo(-20 + left * stroke * stroke * 0.9, y);
    pen.quadraticCurveTo(width / 2, y - 6 + bow * 8, width + 20 - right * stroke * stroke * 0.9, y);
    pen.stroke();
  }
}

export function brushed(pen: Pen, width: number, height: number, seed: number, paint: (pen: Pen) => void): void {
  const ground = drawing(width, height, paint);
  const brush = ground.getContext('2d');
  brush.globalCompositeOperation = 'destination-in';
  brush.drawImage(
    drawing(width, height, (mask) => strokes(mask, width, height, seed)),
    0,
    0,
  );
  pen.fillStyle = paper;
  pen.fillRect(0, 0, width, height);
  pen.drawImage(ground, 0, 0);
}
