/** The picture between two chapters and at the end of a campaign: a scroll over the map of the country. */
import type { Canvas } from '@napi-rs/canvas';
import { theme } from '../../../src/engine/theme/theme';
import { write } from '../canvas';
import { drawOverland } from '../places/overland/picture';
import { onStage, STAGE } from './picture';

const { ink, paper, paperDeep, lacquer, gold, seal } = theme.color;
const SCROLL = { width: 1280, height: 380, rod: 34 };
const WORDS = '天下风云';
const SEAL = { text: '三国', size: 92 };

export function drawChapter(): Canvas {
  const canvas = onStage(drawOverland());
  const pen = canvas.getContext('2d');
  const [middle, height] = [STAGE.width / 2, STAGE.height / 2];
  const dusk = pen.createRadialGradient(middle, height, 200, middle, height, 1150);
  dusk.addColorStop(0, 'rgba(32, 24, 20, 0.35)');
  dusk.addColorStop(1, 'rgba(32, 24, 20, 0.9)');
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, STAGE.width, STAGE.height);

  const [left, top] = [middle - SCROLL.width / 2, height - SCROLL.height / 2];
  const sheet = pen.createLinearGradient(left, 0, left + SCROLL.width, 0);
  for (const [at, color] of [
    [0, paperDeep],
    [0.08, paper],
    [0.92, paper],
    [1, paperDeep],
  ] as const)
    sheet.addColorStop(at, color);
  pen.save();
  Object.assign(pen, { shadowColor: 'rgba(0, 0, 0, 0.5)', shadowBlur: 40, shadowOffsetY: 14, fillStyle: sheet });
  pen.fillRect(left, top, SCROLL.width, SCROLL.height);
  pen.restore();
  Object.assign(pen, { strokeStyle: gold, lineWidth: 3 });
  pen.strokeRect(left + 40, top + 20, SCROLL.width - 80, SCROLL.height - 40);
  for (const x of [left, left + SCROLL.width]) {
    pen.fillStyle = lacquer;
    pen.beginPath();
    pen.roundRect(x - SCROLL.rod / 2, top - 34, SCROLL.rod, SCROLL.height + 68, 10);
    pen.fill();
    pen.fillStyle = gold;
    for (const y of [top - 34, top + SCROLL.height + 18]) pen.fillRect(x - SCROLL.rod / 2, y, SCROLL.rod, 16);
  }
  write(pen, WORDS, middle - 40, height + 6, 220, ink);
  const [x, y] = [left + SCROLL.width - 170, top + SCROLL.height - 150];
  pen.fillStyle = seal;
  pen.beginPath();
  pen.roundRect(x, y, SEAL.size, SEAL.size, 8);
  pen.fill();
  write(pen, SEAL.text, x + SEAL.size / 2, y + SEAL.size / 2, 40, paper);
  return canvas;
}
