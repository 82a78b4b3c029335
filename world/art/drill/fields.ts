/** The drill's grounds: the ladder's terraces, the field with its five lanes, and those of the soldiers' pages. */
import { FIELD, LANE, LANES, laneAt } from '../../../src/plans/drill/lanes';
import { CAMP, GROUND as LEGION_GROUND } from '../../../src/plans/drill/legion';
import { MUSTER, REVIEW } from '../../../src/plans/drill/muster';
import { GROUND, HOME, OPPONENTS, TERRACE, terrace } from '../../../src/plans/drill/terraces';
import { WARD } from '../../../src/plans/drill/ward';
import { YARD } from '../../../src/plans/drill/yard';
import { drawing, type Pen } from '../canvas';
import { toJpeg } from '../encode';
import { chances } from '../places/paint/chance';
import { blend, gold, ink, inkSoft, mist, mix, paper, paperLine, seal, veil } from '../places/paint/colors';
import { block, fill, line, oval, placed, polygon, stroke } from '../places/paint/paths';
import { type Camp, commandTent, standard } from '../places/things/camp';
import { thingArt } from '../places/tiles/thingArt';
import type { Recipe } from '../Recipe';
import { paintCamp, paintGround } from './legion';
import { paintMuster, paintReview } from './muster';
import { plain } from './plain';
import { paintWard } from './ward';
import { paintYard } from './yard';

// ---------------------------------------------------------------- terraces

const stone = blend([paperLine, 0.5], [mist, 0.4], [inkSoft, 0.12]);
const DEPTH = { across: 16, down: 44 };
const COURSE = 46;

/** Flagged on top, laid in courses in front, and open to the right where the next one is higher. */
function paintTerrace(pen: Pen, x: number, y: number, width: number, seed: number): void {
  const next = chances(seed);
  const right = x + width;
  const top = polygon([
    [x, y],
    [x + DEPTH.across, y - DEPTH.down],
    [right + DEPTH.across, y - DEPTH.down],
    [right, y],
  ]);
  fill(pen, top, mix(stone, paper, 0.5));
  stroke(pen, top, ink, 2.4);
  fill(pen, block(x, y, width, GROUND.height - y), stone);
  const joint = mix(stone, ink, 0.3);
  for (let row = 0, from = y + 40; from < GROUND.height; row++, from += COURSE) {
    line(pen, `M${x},${from}H${right}`, joint, 2);
    for (let at = x + (row % 2 ? 38 : 84) + next() * 20; at < right - 14; at += 78 + next() * 26)
      line(pen, `M${at},${from}V${Math.min(GROUND.height, from + COURSE)}`, joint, 2);
  }
  fill(pen, block(x, y, width, 18), mix(stone, paper, 0.35));
  stroke(pen, block(x, y, width, 18), ink, 2.4);
  line(pen, `M${x},${y}V${GROUND.height}`, ink, 2.4);
}

const BANNERS: readonly Camp[] = ['吴', '群', '蜀', '魏'];

function paintLadder(pen: Pen): void {
  plain(pen, 0, 300, 1.06);
  paintTerrace(pen, HOME.left, HOME.top, HOME.width, 3);
  standard(pen, 62, HOME.top - 12, '蜀', 1.4, 1, '帅', seal);
  for (let place = 0; place < OPPONENTS; place++) {
    const { left, top } = terrace(place);
    const isLast = place === OPPONENTS - 1;
    paintTerrace(pen, left, top, isLast ? GROUND.width - left : TERRACE.width, 11 + place);
    standard(pen, left + 42, top - 20, BANNERS[place]!, 1.1, 1, BANNERS[place]!);
  }
  placed(pen, 508, 700, 1.05, () => thingArt.warDrum(pen));
}

// ---------------------------------------------------------------- lanes

const SPACE = { left: (FIELD.width - 1920) / 2, top: (FIELD.height - 1080) / 2 };
const WAVE = 160;
const earth = mix(mix(paperLine, paper, 0.12), inkSoft, 0.1);

/** Trodden earth between two edges that nobody has drawn with a ruler. */
function paintLane(pen: Pen, index: number): void {
  const next = chances(40 + index);
  const y = laneAt(index);
  const half = LANE.height / 2;
  const edge = (at: number) =>
    Array.from({ length: FIELD.width / WAVE + 3 }, (_, step) => [step * WAVE - WAVE, at + (next() - 0.5) * 9] as const);
  const around = [...edge(y - half), ...edge(y + half).reverse()];
  fill(pen, polygon(around), earth);
  stroke(pen, polygon(around), mix(paperLine, inkSoft, 0.5), 3);
  stroke(pen, oval(FIELD.width / 2, y + 10, 112, 38), veil(paper, 0.45), 4);
  for (let mark = 0; mark < 20; mark++) {
    const [x, at] = [next() * FIELD.width, y - half + 14 + next() * (LANE.height - 28)];
    line(pen, `M${x},${at}q16,-4 ${22 + next() * 30},0`, mix(earth, inkSoft, 0.22), 2.4);
  }
}

function paintDrillField(pen: Pen): void {
  const middle = FIELD.width / 2;
  plain(pen, -225, SPACE.top + 130, 1.5);
  pen.translate(0, SPACE.top);
  placed(pen, middle, 210, 0.72, () => commandTent(pen, 0, 0));
  for (const [away, size] of [
    [216, 0.84],
    [306, 0.7],
  ] as const) {
    standard(pen, middle - away, 208, '魏', size, -1, '攻');
    standard(pen, middle + away, 208, '吴', size, 1, '守');
  }
  for (let index = 0; index < LANES; index++) paintLane(pen, index);
}

/** The lane on which two legions fight. */
function paintLitLane(pen: Pen): void {
  const { width } = FIELD;
  fill(pen, block(0, 0, width, LANE.height), mix(paperLine, paper, 0.7));
  for (const y of [9, LANE.height - 9]) {
    pen.setLineDash([30, 14]);
    line(pen, `M0,${y}H${width}`, gold, 4);
    pen.setLineDash([]);
  }
  for (const y of [1.5, LANE.height - 1.5]) line(pen, `M0,${y}H${width}`, mix(paperLine, inkSoft, 0.5), 3);
}

const fields: Readonly<Record<string, readonly [width: number, height: number, paint: (pen: Pen) => void]>> = {
  ladder: [GROUND.width, GROUND.height, paintLadder],
  lanes: [FIELD.width, FIELD.height, paintDrillField],
  lane: [FIELD.width, LANE.height, paintLitLane],
  yard: [YARD.width, YARD.height, paintYard],
  muster: [MUSTER.width, MUSTER.height, paintMuster],
  review: [REVIEW.width, REVIEW.height, paintReview],
  ward: [WARD.width, WARD.height, paintWard],
  legions: [CAMP.width, CAMP.height, paintCamp],
  legion: [LEGION_GROUND.width, LEGION_GROUND.height, paintGround],
};
const names = Object.keys(fields);

export const fieldRecipe: Recipe = {
  kind: 'fields of the drill',
  matches: new RegExp(`^image/drill/(${names.join('|')})\\.jpg$`),
  addresses: () => names.map((name) => `image/drill/${name}.jpg`),
  make(address) {
    const [width, height, paint] = fields[fieldRecipe.matches.exec(address)![1]!]!;
    return toJpeg(drawing(width, height, paint), 1, 88);
  },
};
