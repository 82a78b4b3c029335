/** Two scenes of the drill by night: the rampart under the moon, and the censer that measures the time. */
import { INCENSE, RAMPART } from '../../../src/plans/drill/night';
import type { Pen } from '../canvas';
import type { Pictures } from '../painted';
import { scenes } from '../places/backdrops/scenes';
import {
  cinnabar,
  gold,
  goldLight,
  ink,
  inkSoft,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  stone,
  veil,
} from '../places/paint/colors';
import { block, fill, line, oval, placed, polygon, stroke } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { standard, warDrum, watchTower } from '../places/things/camp';
import { brazier } from '../places/things/rooms';
import { plain } from './plain';

const { sun: moonlight, ...camp } = scenes.NightCamp;
/** Land of the night camp without its moon, which `moon` paints at another place. */
const nightLand = { ...camp, sky: scenes.NightShip.sky, haze: mix(night, mist, 0.3) };

function moon(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y, 42), veil(moonlight, 0.3));
  fill(pen, oval(x, y, 31), moonlight);
}

function shine(pen: Pen, x: number, y: number, radius: number, strength = 0.5): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, veil(goldLight, strength));
  light.addColorStop(0.4, veil(orange, strength * 0.4));
  light.addColorStop(1, veil(orange, 0));
  pen.fillStyle = light;
  pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

// ---------------------------------------------------------------- the rampart

const wall = mix(stone, night, 0.42);
const joint = mix(wall, ink, 0.42);
const PARAPET = { top: 372, foot: 470, merlon: 84, gap: 48, high: 54 };

function parapet(pen: Pen): void {
  const { width } = RAMPART;
  const { top, foot, merlon, gap, high } = PARAPET;
  for (let x = -30; x < width; x += merlon + gap) {
    const tooth = block(x, top - high, merlon, high + 10);
    fill(pen, tooth, wall);
    stroke(pen, tooth, ink, 3);
    fill(pen, block(x - 5, top - high - 8, merlon + 10, 14), mix(wall, paper, 0.22));
    stroke(pen, block(x - 5, top - high - 8, merlon + 10, 14), ink, 3);
  }
  fill(pen, block(-4, top, width + 8, foot - top), wall);
  for (let row = 0; row < 3; row++) {
    const y = top + 34 + row * 32;
    line(pen, `M0,${y}H${width}`, joint, 2);
    for (let x = row % 2 ? 40 : 84; x < width; x += 96) line(pen, `M${x},${y - 32}V${y}`, joint, 2);
  }
  line(pen, `M0,${top}H${width}M0,${foot}H${width}`, ink, 3);
}

/** Paints the rampart's flagstones, which spread towards the viewer. */
function walk(pen: Pen): void {
  const { width, height } = RAMPART;
  const { foot } = PARAPET;
  const pale = mix(wall, paper, 0.16);
  fill(pen, block(0, foot, width, height - foot), pale);
  const spread = (x: number, y: number) => width / 2 + (x - width / 2) * (1 + (y - foot) / 240);
  const rows = [foot, foot + 34, foot + 84, foot + 152, height + 4];
  rows.slice(1).forEach((y, row) => {
    const from = rows[row]!;
    line(pen, `M0,${y}H${width}`, mix(pale, ink, 0.32), 2.4);
    for (let x = row % 2 ? 0 : 55; x < width; x += 110)
      line(pen, `M${spread(x, from)},${from}L${spread(x, y)},${y}`, mix(pale, ink, 0.32), 2.4);
  });
  const shade = polygon([
    [0, foot],
    [width, foot],
    [width, foot + 20],
    [0, foot + 20],
  ]);
  fill(pen, shade, veil(ink, 0.28));
}

export function paintRampart(pen: Pen): void {
  const { width, walk: feet } = RAMPART;
  plain(pen, -60, 356, 0.7, nightLand);
  moon(pen, 300, 170);
  placed(pen, 960, PARAPET.top + 4, 1.3, () => watchTower(pen, 0, 0));
  parapet(pen);
  walk(pen);
  standard(pen, 72, feet - 34, '蜀', 1.5);
  placed(pen, width - 96, feet + 8, 1.3, () => warDrum(pen, 0, 0));
  for (const x of [250, width - 250]) {
    placed(pen, x, feet + 4, 1.35, () => brazier(pen, 0, 0));
    shine(pen, x, feet - 76, 210);
  }
}

// ---------------------------------------------------------------- the incense

const bronze = mix(gold, inkSoft, 0.4);

function paintBurner(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y + 96, 92, 14), veil(ink, 0.4));
  new Sketch(x, y, 2.5)
    .part('-24,38* -20,18* -11,18* -13,38*', bronze)
    .part('24,38* 20,18* 11,18* 13,38*', mix(bronze, ink, 0.2))
    .part('-31,-2* -30,14 -16,24 16,24 30,14 31,-2*', bronze)
    .tone(block(8, -6, 30, 34), mix(bronze, ink, 0.24))
    .crease('-26,8* 26,8*', mix(bronze, goldLight, 0.5), 1.4)
    .part(block(-35, -6, 70, 8, 3), mix(bronze, goldLight, 0.3))
    .part('-31,-6 -36,-22 -25,-20 -23,-6', bronze)
    .part('31,-6 36,-22 25,-20 23,-6', bronze)
    .draw(pen, { outer: 1.4 });
  fill(pen, oval(x, y - 14, 66, 7), mix(mist, inkSoft, 0.35));
}

export function paintIncense(pen: Pen): void {
  const { width, height, x, foot, length } = INCENSE;
  plain(pen, -290, height - 112, 0.75, nightLand);
  fill(pen, block(0, 0, width, height), veil(mix(night, ink, 0.5), 0.22));
  moon(pen, width - 92, 84);
  // A window, and a table before it.
  const frame = mix(lacquer, ink, 0.25);
  for (const x of [0, width - 12]) fill(pen, block(x, 0, 12, height), frame);
  fill(pen, block(0, 0, width, 12), frame);
  const table = height - 96;
  fill(pen, block(0, table, width, 96), lacquerLight);
  fill(pen, block(0, table, width, 14), mix(lacquerLight, goldLight, 0.24));
  line(pen, `M0,${table}H${width}M0,${table + 14}H${width}`, ink, 3);
  const cloth = `M${x - 104},${table + 2}H${x + 104}L${x + 96},${table + 60}Q${x},${table + 76} ${x - 96},${table + 60}Z`;
  fill(pen, cloth, mix(cinnabar, ink, 0.35));
  stroke(pen, cloth, ink, 3);
  shine(pen, x, foot - length * 0.7, 230, 0.3);
  paintBurner(pen, x, foot + 12);
}

const EMBER = { width: 120, height: 190 };

/** Paints the glowing tip of the incense, with smoke above it. */
function paintEmber(pen: Pen): void {
  const [x, y] = [EMBER.width / 2, EMBER.height - 12];
  shine(pen, x, y - 4, 56, 0.8);
  const smoke = `M${x},${y - 14}c-16,-26 20,-38 4,-66c-14,-24 -22,-40 2,-66c10,-12 8,-20 4,-28`;
  for (const [width, alpha] of [
    [13, 0.16],
    [7, 0.3],
    [3, 0.5],
  ] as const)
    line(pen, smoke, veil(paper, alpha), width);
  fill(pen, oval(x, y - 3, 8, 10), ink);
  fill(pen, oval(x, y - 3, 6, 8), orange);
  fill(pen, oval(x - 1, y - 5, 3, 4), goldLight);
}

export const nightPictures: Pictures = { ember: { size: [EMBER.width, EMBER.height], draw: paintEmber } };
