/** Small pictures of things: flat parts with an ink outline, each in one colour and lit from the upper left. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, type Typeface, write } from '../canvas';
import { group, inside, paint, path, type Shape, type ShapePlace } from '../interface/shapes';
import { type OutlineName, outlines } from './outlines';
import { type PaintName, paints } from './paints';

export type { OutlineName };

/** Side of the square on which all outlines and emblems are drawn. */
export const GRID = 512;
const EDGE = 26;

/** Areas of the square where a part takes its second colour: grips, lids, hems. */
const cuts = {
  grip: 'M-60,190L322,572H-60Z',
  head: 'M180,-60H572V332Z',
  top: 'M-60,-60H572V190H-60Z',
  bottom: 'M-60,330H572V572H-60Z',
  mane: 'M-60,-60H330L250,60L170,160L150,280L160,400L170,572H-60Z',
  middle: 'M-60,200H572V320H-60Z',
  right: 'M262,-60H572V572H262Z',
  core: 'M256,136a120,120 0 1 0 .1,0Z',
} as const;
type Tone = PaintName | readonly [color: PaintName, other: PaintName, where: keyof typeof cuts];

/** An outline that is used only once and has no name. */
type Path = `M${string}`;

/** An outline in one colour or two. `at` moves, scales, turns or mirrors it. */
type Body = readonly [outline: OutlineName | Path, color: Tone, at?: ShapePlace];

/** A line with an ink edge: a string, a staff, a rope. */
interface Rod {
  rod: Path;
  color: PaintName;
  width: number;
  at?: ShapePlace;
}

/** A sign on a part, without an edge. It is filled unless it has a width. */
interface Mark {
  mark: OutlineName | Path;
  color: PaintName;
  width?: number;
  at?: ShapePlace;
}

/** Characters written from top to bottom; their middle is at x, y. */
interface Word {
  word: string;
  color: PaintName;
  size: number;
  x: number;
  y: number;
  /** Small words are easier to read in the font "hand". */
  face?: Typeface;
}

export type EmblemPart = Body | Rod | Mark | Word;

export interface Emblem {
  parts: readonly EmblemPart[];
  /** Colour of the rays behind a precious thing. */
  glow?: PaintName;
  /** Characters on a small red seal in the corner. They tell things of one kind apart. */
  sign?: string;
}

export const emblem = (...parts: EmblemPart[]): Emblem => ({ parts });
export const signed = (sign: string, ...parts: EmblemPart[]): Emblem => ({ parts, sign });

const { ink, paper, seal, goldLight } = theme.color;

const pathOf = (outline: OutlineName | Path): string => outlines[outline as OutlineName] ?? outline;

function drawn(part: Exclude<EmblemPart, Word>): Shape {
  if ('rod' in part) {
    const { rod, color, width, at = [0, 0] } = part;
    const tone = paints[color];
    return group(
      at,
      path(rod, { line: ink, width: width + EDGE }),
      path(rod, { line: mix(tone, ink, 0.3), width }),
      path(rod, { line: tone, width: width * 0.5 }, [-width * 0.18, -width * 0.18]),
    );
  }
  if ('mark' in part) {
    const { mark, color, width, at } = part;
    return path(pathOf(mark), width ? { line: paints[color], width } : { fill: paints[color] }, at);
  }
  return body(part);
}

/** Draws a body. Its light comes from the upper left, also when the body is turned. */
function body([name, tone, at = [0, 0]]: Body): Shape {
  const outline = pathOf(name);
  const [, , scale = 1, , degrees = 0] = at;
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const aside: ShapePlace = [-14 * (cos + sin), 14 * (sin - cos)];
  const face = (color: string) => [
    path(outline, { fill: mix(color, ink, 0.3) }),
    inside(outline, path(outline, { fill: color }, aside)),
  ];
  const [main, second] = typeof tone === 'string' ? [tone] : [tone[0], tone];
  const light = (place?: ShapePlace) =>
    path('M-20,-20H300L-20,300Z', { fill: mix(paints[main], paper, 0.45), alpha: 0.5 }, place);
  return group(
    at,
    path(outline, { fill: ink, line: ink, width: EDGE / Math.abs(scale) }),
    ...face(paints[main]),
    ...(second ? [inside(cuts[second[2]], ...face(paints[second[1]]))] : []),
    inside(outline, degrees ? group([0, 0, 1, 1, -degrees], light([-256, -256])) : light()),
  );
}

const RAYS = 12;
/** Long and short rays around the middle of the square. */
const rays = Array.from({ length: RAYS }, (_, ray) => {
  const corner = (turn: number, reach: number) => {
    const angle = ((ray + turn) * 2 * Math.PI) / RAYS;
    return `${(256 + Math.cos(angle) * reach).toFixed(1)},${(256 + Math.sin(angle) * reach).toFixed(1)}`;
  };
  return `M256,256L${corner(-0.22, 170)}L${corner(0, ray % 2 ? 222 : 264)}L${corner(0.22, 170)}Z`;
}).join('');

/** Draws an emblem into a square whose upper left corner is at x, y. */
export function drawEmblem(pen: Pen, { parts, sign, glow }: Emblem, x: number, y: number, size: number): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(size / (GRID + EDGE), size / (GRID + EDGE));
  pen.translate(EDGE / 2, EDGE / 2);
  if (glow) paint(pen, [path(rays, { fill: paints[glow], alpha: 0.5 })]);
  for (const part of parts) 'word' in part ? column(pen, part) : paint(pen, [drawn(part)]);
  if (sign) stamp(pen, sign);
  pen.restore();
}

function column(pen: Pen, { word, color, size, x, y, face }: Word): void {
  const characters = [...word];
  characters.forEach((character, index) => {
    write(pen, character, x, y + (index - (characters.length - 1) / 2) * size * 0.98, size, paints[color], { face });
  });
}

/** Draws the red seal in the lower right corner: one character, or two below each other. */
function stamp(pen: Pen, sign: string): void {
  const characters = [...sign];
  const size = characters.length > 1 ? 148 : 176;
  const [width, height] = [size + 26, size * characters.length + 26];
  const [left, top] = [GRID - width + 6, GRID - height + 6];
  paint(pen, [
    { kind: 'rect', x: left - 10, y: top - 10, w: width + 20, h: height + 20, radius: 26, fill: ink },
    { kind: 'rect', x: left, y: top, w: width, h: height, radius: 18, fill: seal },
  ]);
  characters.forEach((character, index) => {
    write(pen, character, left + width / 2, top + 13 + size * (index + 0.5), size, paper, { face: 'hand' });
  });
}

/** Draws an outline in one colour, for plates, buttons and signs. */
export function drawGlyph(pen: Pen, name: OutlineName, x: number, y: number, size: number, color = goldLight): void {
  paint(pen, [path(outlines[name], { fill: color }, [x, y, size / GRID])]);
}
