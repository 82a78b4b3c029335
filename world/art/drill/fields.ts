/** Grounds of the drill: the ladder's terraces, the field of its fights, and the grounds of the soldiers' pages. */
import { DRILL_FIELD } from '../../../src/plans/drill/lanes';
import { CAMP, GROUND as LEGION_GROUND } from '../../../src/plans/drill/legion';
import { MUSTER, REVIEW } from '../../../src/plans/drill/muster';
import { INCENSE, RAMPART } from '../../../src/plans/drill/night';
import { HOME, LADDER_GROUND, OPPONENTS, TERRACE, terrace } from '../../../src/plans/drill/terraces';
import { WARD } from '../../../src/plans/drill/ward';
import { YARD } from '../../../src/plans/drill/yard';
import { drawing, type Pen } from '../canvas';
import { toJpeg } from '../encode';
import { chances } from '../places/paint/chance';
import { blend, ink, inkSoft, mist, mix, paper, paperLine, seal } from '../places/paint/colors';
import { block, fill, line, placed, polygon, stroke } from '../places/paint/paths';
import { type Camp, campGate, palisade, standard, tent, watchTower } from '../places/things/camp';
import { thingArt } from '../places/tiles/thingArt';
import type { Recipe } from '../Recipe';
import { paintCamp, paintGround } from './legion';
import { paintMuster, paintReview } from './muster';
import { paintIncense, paintRampart } from './night';
import { plain } from './plain';
import { paintWard } from './ward';
import { paintYard } from './yard';

// ---------------------------------------------------------------- terraces

const stone = blend([paperLine, 0.5], [mist, 0.4], [inkSoft, 0.12]);
const DEPTH = { across: 16, down: 44 };
const COURSE = 46;

/** Paints a terrace of stone. Its right side stays open, where the next one stands higher. */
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
  fill(pen, block(x, y, width, LADDER_GROUND.height - y), stone);
  const joint = mix(stone, ink, 0.3);
  for (let row = 0, from = y + 40; from < LADDER_GROUND.height; row++, from += COURSE) {
    line(pen, `M${x},${from}H${right}`, joint, 2);
    for (let at = x + (row % 2 ? 38 : 84) + next() * 20; at < right - 14; at += 78 + next() * 26)
      line(pen, `M${at},${from}V${Math.min(LADDER_GROUND.height, from + COURSE)}`, joint, 2);
  }
  fill(pen, block(x, y, width, 18), mix(stone, paper, 0.35));
  stroke(pen, block(x, y, width, 18), ink, 2.4);
  line(pen, `M${x},${y}V${LADDER_GROUND.height}`, ink, 2.4);
}

const BANNERS: readonly Camp[] = ['吴', '群', '蜀', '魏'];

function paintLadder(pen: Pen): void {
  plain(pen, 0, 300, 1.06);
  paintTerrace(pen, HOME.left, HOME.top, HOME.width, 3);
  standard(pen, 62, HOME.top - 12, '蜀', 1.4, 1, '帅', seal);
  for (let place = 0; place < OPPONENTS; place++) {
    const { left, top } = terrace(place);
    const isLast = place === OPPONENTS - 1;
    paintTerrace(pen, left, top, isLast ? LADDER_GROUND.width - left : TERRACE.width, 11 + place);
    standard(pen, left + 42, top - 20, BANNERS[place]!, 1.1, 1, BANNERS[place]!);
  }
  placed(pen, 508, 700, 1.05, () => thingArt.warDrum(pen));
}

// ---------------------------------------------------------------- the field of the fights

const SPACE = { left: (DRILL_FIELD.width - 1920) / 2, top: (DRILL_FIELD.height - 1080) / 2 };

/** Paints fences, tents, a tower and a gate. All places are counted from the camp's own side of the field. */
function paintFightCamp(pen: Pen, side: 1 | -1, camp: Camp): void {
  const at = (x: number) => (side > 0 ? x : 1920 - x);
  const fence = (from: number, to: number, seed: number) =>
    palisade(pen, Math.min(at(from), at(to)), 342, to - from, seed);
  tent(pen, at(-150), 326, camp, 0.9);
  tent(pen, at(236), 322, camp, 0.8);
  tent(pen, at(320), 326, camp, 0.86);
  fence(-SPACE.left - 20, 170, 3);
  fence(390, 610, 8);
  tent(pen, at(70), 368, camp, 1.15);
  tent(pen, at(490), 372, camp, 1.2);
  placed(pen, at(610), 362, 1, () => watchTower(pen, 0, 0));
  placed(pen, at(280), 372, 0.98, () => campGate(pen, 0, 0));
}

function paintDrillField(pen: Pen): void {
  plain(pen, -225, SPACE.top + 300, 1.5);
  pen.translate(SPACE.left, SPACE.top);
  paintFightCamp(pen, 1, '魏');
  paintFightCamp(pen, -1, '吴');
}

const fields: Readonly<Record<string, readonly [width: number, height: number, paint: (pen: Pen) => void]>> = {
  ladder: [LADDER_GROUND.width, LADDER_GROUND.height, paintLadder],
  lanes: [DRILL_FIELD.width, DRILL_FIELD.height, paintDrillField],
  yard: [YARD.width, YARD.height, paintYard],
  muster: [MUSTER.width, MUSTER.height, paintMuster],
  review: [REVIEW.width, REVIEW.height, paintReview],
  ward: [WARD.width, WARD.height, paintWard],
  rampart: [RAMPART.width, RAMPART.height, paintRampart],
  incense: [INCENSE.width, INCENSE.height, paintIncense],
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
