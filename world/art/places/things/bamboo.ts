/**
 * Bamboo: canes with air between them, light on their left, a ring at every knot, and fans of long leaves that hang
 * from bent tips. Each cane is a drawing of its own, so that its outline shows before its neighbours.
 */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { band, fill, oval, type Pen, type Point } from '../paint/paths';
import { Sketch } from '../paint/Sketch';

const { ink, night, jade, gold, goldLight, paper, outline, straw, inkSoft } = color;

interface Cane {
  x: number;
  /** Height of its foot, counted from that of the whole stand. */
  y: number;
  height: number;
  /** Distance by which its tip bends to one side. */
  bow: number;
  /** Distance from the viewer: 0 is in front, 1 at the back. Farther canes are darker. */
  far: number;
  seed: number;
}

const KNOT = 27;
const LEAF = '0,0* 4.6,9 3.4,22 0,35* -3.4,22 -4.6,9';

function drawCane(pen: Pen, { x, y, height, bow, far, seed }: Cane): void {
  const stem = mix(mix(jade, goldLight, 0.56), night, far * 0.34);
  const leaf = mix(mix(jade, gold, 0.16), night, far * 0.3);
  const edge = mix(outline, jade, 0.22 + far * 0.2);
  const width = 8.6 - far * 1.6;
  /** A place on the cane, by its height. */
  const at = (up: number): Point => [
    x + bow * (up / height) ** 2.4,
    y - up + Math.abs(bow) * 0.22 * (up / height) ** 3,
  ];
  const cane = new Sketch();
  const course: Point[] = [0, 0.3, 0.55, 0.78, 1].map((share) => at(share * height));
  cane
    .part(
      band(course, width, (share) => 1 - 0.66 * share ** 2),
      stem,
      { edge: 0 },
    )
    .draw(pen, { outer: 1.6, color: edge });
  const thick = (up: number) => (width / 2) * (1 - 0.66 * (up / height) ** 2);
  const marks = new Sketch();
  for (let up = 12 + 12 * chanceAt(seed, 1, 2); up < height * 0.94; up += KNOT - 6 * (up / height)) {
    const [kx, ky] = at(up);
    marks
      .part(oval(kx, ky, thick(up) + 1.2, 1.8), mix(stem, ink, 0.36), { edge: 0, outlined: false })
      .part(oval(kx, ky - 2.6, thick(up) - 0.2, 1.1), mix(stem, paper, 0.5), { edge: 0, outlined: false });
  }
  marks.draw(pen, { outer: 0 });
  const shine = new Sketch();
  shine
    .rod(
      course.slice(0, 4).map(([px, py]) => [px - width * 0.2, py] as Point),
      mix(stem, paper, 0.42),
      1.7,
    )
    .draw(pen, { outer: 0 });
  // Fans of leaves: the lower ones on twigs beside the cane, the last one hangs from the tip.
  const fans = Math.max(4, Math.round(height / 44));
  for (let fan = 0; fan < fans; fan++) {
    const share = 0.46 + (0.54 * (fan + 0.6 * chanceAt(fan, seed, 3))) / (fans - 0.4);
    const [fx, fy] = at(Math.min(1, share) * height);
    const side = fan === fans - 1 ? Math.sign(bow) || 1 : fan & 1 ? 1 : -1;
    const reach = fan === fans - 1 ? 4 : 11 + 9 * chanceAt(fan, seed, 4);
    const [tx, ty] = [fx + side * reach, fy - (fan === fans - 1 ? 7 : 3)];
    const spray = new Sketch();
    spray.rod(
      [
        [fx, fy + 2],
        [(fx + tx) / 2, fy - 4],
        [tx, ty],
      ],
      mix(stem, ink, 0.2),
      1.8,
    );
    const blades = fan === fans - 1 ? 6 : 4 + Math.round(chanceAt(fan, seed, 5));
    for (let blade = 0; blade < blades; blade++) {
      const spread = (blade / (blades - 1)) * 2 - 1;
      const turn = -side * 26 + spread * (fan === fans - 1 ? 86 : 58) + 10 * (chanceAt(blade, fan, seed) - 0.5);
      const tone =
        (blade + fan) % 3 === 0 ? mix(leaf, goldLight, 0.34) : (blade + fan) % 3 === 1 ? leaf : mix(leaf, night, 0.14);
      spray.at(tx, ty, turn, () => spray.part(LEAF, tone, { edge: 0.8 }), 0.84 + 0.24 * chanceAt(blade, seed, 7));
    }
    spray.draw(pen, { outer: 1.3, color: edge });
  }
}

/** A stand of bamboo in ranks, the far ones first. Each rank stands in the gaps of the one behind it. */
export function bambooStand(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  canes: number,
  seed = 1,
  depth = 30,
): void {
  fill(pen, oval(x + 12, y - depth * 0.3, width * 0.54, 12 + depth * 0.45), veil(ink, 0.2));
  const stand: Cane[] = [];
  const ranks = depth > 10 ? 3 : 1;
  for (let rank = 0; rank < ranks; rank++) {
    const here = Math.round(canes * (rank === 1 ? 0.36 : 0.32) + (ranks === 1 ? canes : 0) * 0.68);
    for (let index = 0; index < here; index++) {
      const share = ((index + 0.5 + (rank === 1 ? 0 : 0.22) * (rank - 1)) / here) * 2 - 1;
      const loose = (question: number) => chanceAt(index + rank * 9, seed, question) - 0.5;
      const far = ranks === 1 ? 0 : 1 - rank / (ranks - 1);
      stand.push({
        x: x + share * (width / 2 - 10) + loose(1) * 9,
        y: y - far * depth + loose(2) * 7,
        height: height * (0.84 + 0.16 * (loose(3) + 0.5)) - (1 - far) * depth * 0.2 - Math.abs(share) * height * 0.08,
        bow: share * 26 + loose(4) * 22,
        far,
        seed: seed * 31 + rank * 11 + index,
      });
    }
  }
  for (const cane of stand.sort((one, other) => one.y - other.y)) drawCane(pen, cane);
  for (let fallen = 0; fallen < canes; fallen++)
    fill(
      pen,
      oval(
        x + (chanceAt(fallen, seed, 8) - 0.5) * width,
        y + 2 + 7 * chanceAt(fallen, seed, 9),
        4,
        1.4,
        chanceAt(fallen, 1, 1) * 3,
      ),
      mix(jade, goldLight, 0.5),
    );
}

export function bambooShoots(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 6, y, 30, 8), veil(ink, 0.18));
  for (const [dx, dy, size] of [
    [-20, -6, 0.8],
    [14, -8, 1.05],
    [-3, 2, 1.2],
  ] as const) {
    const husk = mix(straw, inkSoft, 0.3);
    new Sketch(x + dx, y + dy, size)
      .part('-9,0* -9,-12 -4,-26 0,-36* 5,-26 9,-12 9,0*', husk)
      .tone('2,-40* 14,-40* 14,4* 4,4* 3,-14', mix(husk, ink, 0.22))
      .crease('-9,-6 0,-14 9,-6', veil(ink, 0.45), 1.4)
      .crease('-7,-16 0,-24 7,-16', veil(ink, 0.45), 1.4)
      .part('-2,-32* -6,-44 0,-38* 5,-46 3,-32*', mix(jade, goldLight, 0.4))
      .draw(pen, { outer: 1.6 });
  }
}
