/** Clouds that close over one scene and open on the next: banks of round puffs. Lower banks lie before higher ones. */
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { painted } from '../painted';
import { mist, mix, night, paper, white } from '../places/paint/colors';
import { fill, oval, placed } from '../places/paint/paths';
import { crane } from './crane';

/** Size of the picture. The layout stretches it to twice its width. */
const SIZE = { width: 4292, height: 1710 };
/** Pixels drawn for each pixel of the stage: as many as a usual window shows. */
const SCALE = 2 / 3;

const BANKS = 9;
const RISE = SIZE.height / (BANKS - 1.7);
/** Number of puffs in a bank, and the free room at both ends. The ends can be seen when the clouds part. */
const PUFFS = 17;
const MARGIN = 260;
/** Place and size of each crane. They fly to the left with the upper cloud, and pass the middle as it closes. */
const CRANES = [
  [2560, 800, 1.7],
  [2840, 950, 1.25],
  [2930, 700, 1.05],
] as const;

const pale = mix(paper, white, 0.55);
const edge = mix(mist, night, 0.42);

type Puff = readonly [x: number, y: number, radius: number];

function puffsOf(bank: number): Puff[] {
  const of = (what: string, puff = 0) => chance(`clouds ${bank}`, `${what} ${puff}`);
  const [left, step] = [MARGIN - 120 * of('left'), (SIZE.width - 2 * MARGIN + 120) / (PUFFS - 1)];
  return Array.from({ length: PUFFS }, (_, puff) => {
    const isEnd = puff === 0 || puff === PUFFS - 1;
    // Some puffs are much larger than the others.
    const radius = isEnd ? 140 : 156 + 116 * of('radius', puff) ** 2.4;
    return [left + step * (puff + 0.2 * (of('x', puff) - 0.5)), bank * RISE + 50 * of('y', puff), radius];
  });
}

/** Draws a line that winds inwards from the rim of a puff. */
function scroll(pen: Pen, x: number, y: number, size: number, side: 1 | -1): void {
  pen.beginPath();
  for (let turn = 0; turn <= 1.001; turn += 0.02) {
    const angle = Math.PI * (0.95 + 3.1 * turn);
    const reach = size * (1 - 0.8 * turn);
    const [dx, dy] = [Math.cos(angle) * reach * side, Math.sin(angle) * reach];
    if (turn) pen.lineTo(x + dx, y + dy);
    else pen.moveTo(x + dx, y + dy);
  }
  pen.stroke();
}

function paintBank(pen: Pen, bank: number): void {
  const puffs = puffsOf(bank);
  const [first, last] = [puffs[0]!, puffs.at(-1)!];
  const foot = bank * RISE + 40;
  const light = pen.createLinearGradient(0, foot - 230, 0, foot + RISE * 0.75);
  light.addColorStop(0, mix(pale, white, 0.4));
  light.addColorStop(0.5, mix(pale, mist, 0.3));
  light.addColorStop(1, mix(mist, night, 0.2));
  for (const [x, y, radius] of puffs) fill(pen, oval(x, y, radius + 4), edge);
  pen.fillStyle = light;
  // The bank is filled as one body, so that no edge remains between two puffs.
  pen.beginPath();
  pen.rect(first[0], foot, last[0] - first[0], RISE + 60);
  pen.fill();
  for (const [x, y, radius] of puffs) {
    pen.beginPath();
    pen.arc(x, y, radius, 0, Math.PI * 2);
    pen.fill();
  }
  Object.assign(pen, { strokeStyle: edge, lineWidth: 4, lineCap: 'round', lineJoin: 'round' });
  for (const [index, [x, y, radius]] of puffs.entries())
    if ((index + bank * 2) % 3 === 0) scroll(pen, x, y - radius * 0.5, radius * 0.34, index % 2 ? 1 : -1);
}

function drawClouds(pen: Pen): void {
  for (let bank = 0; bank < BANKS; bank++) paintBank(pen, bank);
  for (const [x, y, size] of CRANES) placed(pen, x, y, -size, () => crane(pen), size);
}

export const recipes = [
  painted(
    'clouds between scenes',
    'image/NewUI_Public_GQ_PList.Dir/*.png',
    { cloud: { ...SIZE, draw: drawClouds } },
    SCALE,
  ),
];
