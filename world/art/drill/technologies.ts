/**
 * Pictures of technologies in the tree: the face, the medal or diamond under it, and the frame of a tier's main
 * technology. Each file holds its picture twice: in colours, and below that in grey, for technologies that can't be
 * researched yet.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { rowsOf } from '../../tables/build';
import { techTrees } from '../../tables/features/drill/research';
import { drawing, type Pen } from '../canvas';
import { drawEmblem, type EmblemPart } from '../emblems/emblem';
import { toPng } from '../encode';
import { frame } from '../interface/frames';
import { disc, inset, paint, path, rect } from '../interface/shapes';
import { soldierLooks } from '../people/looks/soldiers';
import { machines } from '../people/portraits/machines';
import { facePicture, headPicture } from '../people/portraits/pictures';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';

const { ink, gold, lacquer, lacquerLight, paper, night } = theme.color;

const SCALE = 1.5;
/** Sizes in pixels: medals and diamonds fill the whole node, the face and its frame lie in the middle. */
const [NODE, FACE, FRAME] = [180, 124, 136];

const VIRTUES: Readonly<Record<string, EmblemPart>> = {
  forceup: ['biceps', 'copper'],
  moraleup: ['flying-flag', 'red'],
  organizingup: ['all-for-one', 'steel'],
};

const HOUSEHOLD: Readonly<Record<string, EmblemPart>> = {
  旗鼓: ['drum', 'red'],
  屯田: ['wheat', 'goldLight'],
  操练场: ['bullseye', 'red'],
  太学: ['book-pile', 'blue'],
  兵甲坊: ['lamellar', 'steel'],
  束伍: ['guards', 'steel'],
  义仓: ['granary', 'hemp'],
  围猎令: ['deer-head', 'copper'],
  察举: ['laurels', 'green'],
  弓弩坊: ['crossbow', 'wood'],
  军法: ['slips', 'red'],
  平准: ['scales', 'goldLight'],
  律令: ['white-book', 'red'],
  马政: ['horseshoe', 'iron'],
  阵图: ['treasure-map', 'hemp'],
  均输: ['swap-bag', 'copper'],
  立军令: ['tiger-head', 'gold'],
  编伍令: ['rally-the-troops', 'red'],
  征辟: ['tied-scroll', 'goldLight'],
  夜战: ['moon', 'goldLight'],
  盐官: ['powder-bag', 'paper'],
  车船坊: ['sailboat', 'hemp'],
  刻石: ['stone-tablet', 'ash'],
  药圃: ['herbs-bundle', 'green'],
  医馆: ['temple-gate', 'red'],
  医官: ['gourd', 'red'],
  修史: ['paint-brush', 'wood'],
  金疮局: ['bandage-roll', 'paper'],
};

const technologies = techTrees.flatMap((tree) => rowsOf(tree));

// ---------------------------------------------------------------- pictures

function soldier(arm: string, rank: number): Canvas {
  const machine = arm === 'APP' && machines[rank - 1];
  return machine ? headPicture({ camp: '蜀' }, machine) : facePicture(soldierLooks(arm, rank));
}

const EMBLEM = { small: 70, large: 104 };

/** Paints a soldier, who fills the frame, or an emblem. Emblems with a frame are larger and get a ground. */
function paintFace(pen: Pen, name: string): void {
  const [, arm = '', rank = ''] = /^([A-Z]+)_(\d)$/.exec(name) ?? [];
  if (arm) return pen.drawImage(soldier(arm, Number(rank)), 0, 0, FACE, FACE);
  const row = technologies.find(({ techface }) => techface === name);
  if (row?.techframe) {
    paint(pen, [
      inset([FACE, FACE], 0, 6, { fill: mix(night, paper, 0.72) }),
      disc(FACE / 2, FACE / 2, FACE * 0.42, { fill: mix(night, paper, 0.86) }),
    ]);
  }
  const size = row?.techframe ? EMBLEM.large : EMBLEM.small;
  const part = VIRTUES[name] ?? HOUSEHOLD[row?.name ?? ''] ?? HOUSEHOLD.太学!;
  drawEmblem(pen, { parts: [part] }, (FACE - size) / 2, (FACE - size) / 2, size);
}

const color = (rank: number) => theme.quality[Math.min(rank, theme.quality.length - 1)]!;

const SHINE = 'M-36,-36A51,51 0 0 1 36,-36';

function paintMedal(pen: Pen, rank: number): void {
  const middle = NODE / 2;
  const ring = (radius: number, fill: string) => disc(middle, middle, radius, { fill });
  paint(pen, [
    ring(62, ink),
    ring(59, gold),
    ring(54, color(rank)),
    ring(46, ink),
    ring(44, mix(color(rank), ink, 0.55)),
    path(SHINE, { line: mix(color(rank), paper, 0.55), width: 3 }, [middle, middle]),
  ]);
}

function paintDiamond(pen: Pen): void {
  const middle = NODE / 2;
  const diamond = (reach: number, fill: string) =>
    path(`M0,${-reach}L${reach},0L0,${reach}L${-reach},0Z`, { fill }, [middle, middle]);
  paint(pen, [diamond(89, ink), diamond(85, gold), diamond(78, lacquerLight), diamond(72, lacquer)]);
  const corner = (NODE - FRAME) / 2 - 1;
  paint(pen, [rect(corner, corner, FRAME + 2, FRAME + 2, 11, { fill: ink })]);
}

const paintFrame = (pen: Pen, rank: number) => paint(pen, frame([FRAME, FRAME], color(rank), 2, 0.8));

const kinds: Readonly<Record<string, { size: number; paint(pen: Pen, rank: number): void }>> = {
  medal: { size: NODE, paint: paintMedal },
  diamond: { size: NODE, paint: paintDiamond },
  frame: { size: FRAME, paint: paintFrame },
};

// ---------------------------------------------------------------- in ashes

/** Shares of the grey pictures: colour that is left, and brightness. */
const ASHES = { color: 0.12, light: 0.92 };

/** Puts a grey copy below the picture. */
function withAshes(picture: Canvas): Canvas {
  const { width, height } = picture;
  const both = createCanvas(width, height * 2);
  const pen = both.getContext('2d');
  pen.drawImage(picture, 0, 0);
  const pixels = picture.getContext('2d').getImageData(0, 0, width, height);
  const { data } = pixels;
  for (let at = 0; at < data.length; at += 4) {
    const gray = data[at]! * 0.3 + data[at + 1]! * 0.59 + data[at + 2]! * 0.11;
    for (let channel = at; channel < at + 3; channel++) {
      data[channel] = (gray + (data[channel]! - gray) * ASHES.color) * ASHES.light;
    }
  }
  pen.putImageData(pixels, 0, height);
  return both;
}

const files = folder('img/technology', 'png');

export const technologyRecipe: Recipe = {
  kind: 'technologies',
  matches: files.matches,
  source: import.meta.url,
  addresses: () => [
    ...new Set(
      technologies.flatMap(({ techface, techbackground, techframe }) =>
        [techface, techbackground, techframe ?? []].flat().map(files.address),
      ),
    ),
  ],
  make(address) {
    const name = files.name(address);
    const [, kind = '', rank] = /^([a-z]+)_(\d)$/.exec(name) ?? [];
    const { size, paint: draw } = kinds[kind] ?? { size: FACE, paint: (pen: Pen) => paintFace(pen, name) };
    return toPng(withAshes(drawing(size, size, (pen) => draw(pen, Number(rank)), SCALE)), SCALE);
  },
};
