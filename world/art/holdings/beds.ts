/** Beds of the fields, seen from the front: wild ground, turned soil, grain in rows, a pond of clams. */
import { chanceAt, clouded } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { block, fill, line, oval, type Pen, stroke, within } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { bush, rock } from '../places/things/plants';
import { clam, type GrowthStage, grain, wildGrass } from './plants';

const { ink, paper, gold, goldLight, road, bank, grassDark, lacquerLight, water, waterLight, cinnabar, violet } = color;

export const soil = mix(bank, lacquerLight, 0.3);

interface Bed {
  x: number;
  y: number;
  width: number;
  height: number;
}

const ROW = 27;

function ground(pen: Pen, { x, y, width, height }: Bed, rim: string, fillColor: string): void {
  fill(pen, block(x + 3, y + 5, width + 3, height + 4, 15), veil(ink, 0.2));
  const edge = block(x - 6, y - 5, width + 12, height + 11, 17);
  fill(pen, edge, rim);
  stroke(pen, edge, veil(ink, 0.5), 2);
  fill(pen, block(x, y, width, height, 13), fillColor);
}

function furrows(pen: Pen, { x, y, width, height }: Bed, dirt: string): void {
  const rows = Math.max(2, Math.round(height / ROW));
  for (let row = 0; row < rows; row++) {
    const top = y + ((row + 0.5) * height) / rows;
    fill(pen, block(x + 8, top - 2, width - 16, 10, 5), mix(dirt, road, 0.34));
    fill(pen, block(x + 8, top + 9, width - 16, 4, 2), mix(dirt, ink, 0.2));
  }
}

const edgeOf = ({ x, y, width, height }: Bed) => block(x, y, width, height, 13);

/** Places of rocks and bushes on a wild bed, as shares of its size: x and y in turn. Each stage has its own set. */
const OVERGROWN = [
  { rocks: [0.24, 0.5, 0.8, 0.86], bushes: [0.62, 0.4] },
  { rocks: [0.72, 0.84], bushes: [0.28, 0.52, 0.46, 0.94] },
  { rocks: [0.68, 0.4, 0.3, 0.92], bushes: [0.86, 0.74] },
  { rocks: [0.42, 0.46], bushes: [0.76, 0.62, 0.18, 0.86] },
] as const;

/** Where a stump or a puddle lies, as a share of the bed's width. */
const STUMPS = [0.42, 0.3, 0.2, 0.64] as const;
/** Colours of the wild flowers on each of these beds. */
const FLOWERS = [paper, mix(cinnabar, paper, 0.45), goldLight, mix(violet, paper, 0.4)] as const;

/** A puddle, or the stump of an old tree: what has to be cleared away besides the weeds. */
function obstacle(pen: Pen, x: number, y: number, look: GrowthStage): void {
  if (look % 2) {
    fill(pen, oval(x, y, 42, 17), mix(road, soil, 0.4));
    fill(pen, oval(x, y + 2, 36, 13), water);
    fill(pen, oval(x - 8, y - 1, 17, 4), waterLight);
    return;
  }
  const bark = mix(lacquerLight, soil, 0.45);
  new Sketch(x, y)
    .part('-20,-15* -19,2 -29,8* -8,7 0,11 10,7 28,7* 19,1 20,-15*', bark)
    .part(oval(0, -15, 20, 9), mix(road, gold, 0.25))
    .crease('-9,-15 0,-19 9,-15 0,-12', mix(bark, road, 0.4), 1.4)
    .draw(pen, { outer: 1.8 });
}

/** A bed of wild ground that the player has not opened yet. */
export function wildBed(pen: Pen, bed: Bed, look: GrowthStage): void {
  const { x, y, width, height } = bed;
  ground(pen, bed, mix(grassDark, bank, 0.35), mix(grassDark, gold, 0.08 + 0.07 * look));
  stroke(pen, edgeOf(bed), veil(ink, 0.6), 1.8);
  const { rocks, bushes } = OVERGROWN[look];
  for (let place = 0; place < 19; place++) {
    const across = (place * 0.618 + 0.1 + look * 0.23) % 1;
    wildGrass(pen, x + 16 + (width - 32) * across, y + 20 + ((height - 26) * place) / 18, place + look);
  }
  for (let flower = 0; flower < 12; flower++) {
    const [across, down] = [chanceAt(flower, look, 6), chanceAt(flower, look, 7)];
    fill(pen, oval(x + 18 + (width - 36) * across, y + 16 + (height - 30) * down, 4.2, 3.6), FLOWERS[look]);
  }
  obstacle(pen, x + width * STUMPS[look], y + height * 0.3, look);
  for (let at = 0; at < rocks.length; at += 2)
    rock(pen, x + width * rocks[at]!, y + height * rocks[at + 1]!, 0.7 + at * 0.08, look + at);
  for (let at = 0; at < bushes.length; at += 2)
    bush(pen, x + width * bushes[at]!, y + height * bushes[at + 1]!, 0.9, look + at);
}

/** A bed of turned soil without plants. Better soil is darker. */
export function openBed(pen: Pen, bed: Bed, rich: number): void {
  const dirt = mix(soil, ink, rich * 0.1);
  ground(pen, bed, mix(road, dirt, 0.38), dirt);
  within(pen, edgeOf(bed), () => furrows(pen, bed, dirt));
  stroke(pen, edgeOf(bed), veil(ink, 0.6), 1.8);
}

/** A bed of grain. `lean` bends the ears with the wind. */
export function grainBed(pen: Pen, bed: Bed, stage: GrowthStage, lean: number): void {
  openBed(pen, bed, 1);
  const { x, y, width, height } = bed;
  const { plant, wide, rises } = grain[stage]!;
  const rows = Math.max(2, Math.round(height / ROW)) + (rises ? 1 : 0);
  const count = Math.round((width - 20) / wide);
  for (let row = 0; row < rows; row++) {
    const line = new Sketch();
    for (let place = 0; place < count; place++) {
      const left = x + 14 + ((width - 28) * place) / (count - 1) + (chanceAt(place, row, 3) - 0.5) * 5;
      const foot = y + ((row + 0.62) * height) / rows + 4 + (chanceAt(place, row, 4) - 0.5) * 4;
      const bow = 4 + 26 * (clouded(left / 60, foot / 40, 5) - 0.3) + lean;
      line.at(left, foot, 0, () => plant(line, place + row, bow), 0.92 + 0.22 * chanceAt(place, row, 5));
    }
    line.draw(pen, { outer: 1.5, inner: 0.5 });
  }
}

const CLAMS = [
  [0.2, 0.5, 0.95],
  [0.52, 0.42, 0.85],
  [0.8, 0.56, 1],
  [0.36, 0.86, 1.05],
  [0.67, 0.92, 0.95],
] as const;

export function clamPond(pen: Pen, bed: Bed, stage: GrowthStage, drift: number): void {
  const { x, y, width, height } = bed;
  ground(pen, bed, mix(road, soil, 0.38), waterLight);
  within(pen, edgeOf(bed), () => {
    fill(pen, block(x + 3, y + 9, width, height, 12), water);
    for (let wave = 0; wave < width / 26; wave++) {
      const left = x + width * chanceAt(wave, 1, 9) + drift * 4;
      const top = y + 14 + (height - 20) * chanceAt(wave, 2, 9);
      line(pen, `${left},${top} ${left + 7},${top - 2} ${left + 15},${top}`, veil(paper, 0.55), 2);
    }
  });
  stroke(pen, edgeOf(bed), veil(ink, 0.6), 1.8);
  for (const [dx, dy, size] of CLAMS.slice(0, 2 + stage))
    clam(pen, x + width * dx, y + height * dy, size * (0.7 + stage * 0.12), stage === 3);
}
