/** Bridges, steps, piers and boats. */
import { Path2D } from '@napi-rs/canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, curve, fill, line, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, glint, shade } from '../paint/things';
import { archRing } from './walls';

const { ink, paper, mist, night, gold, inkSoft, lacquerLight, outline, brick, wood, straw, seal } = color;

export interface Bridge {
  x: number;
  /** Height of the far edge of its deck at both ends. */
  y: number;
  width: number;
  /** Distance from the far edge of the deck to the near one. */
  depth: number;
}

const stone = mix(brick, mist, 0.45);
const HIGH = 26;
const rise = (share: number) => -HIGH * Math.sin(Math.PI * share);
const shares = (count: number) => Array.from({ length: count + 1 }, (_, index) => index / count);

/** Line along the deck's far edge, moved `down` pixels towards the viewer. */
const edge = ({ x, y, width }: Bridge, down: number): Point[] =>
  shares(28).map((share) => [x + width * share, y + down + rise(share)]);

function rail(pen: Pen, bridge: Bridge, down: number): void {
  const { x, y, width } = bridge;
  const panels = Math.round(width / 36);
  const at = (share: number, up: number) => [x + width * share, y + down - up + rise(share)] as const;
  const sketch = new Sketch().part(
    polygon([...edge(bridge, down - 20), ...edge(bridge, down).reverse()]),
    mix(stone, paper, 0.15),
  );
  for (let panel = 0; panel < panels; panel++) {
    const [from, to] = [(panel + 0.18) / panels, (panel + 0.82) / panels];
    sketch.tone(polygon([at(from, 15), at(to, 15), at(to, 5), at(from, 5)]), mix(stone, ink, 0.3));
  }
  for (const share of shares(panels)) {
    const [left, foot] = at(share, 0);
    sketch
      .part(block(left - 5, foot - 29, 10, 31, 2), stone)
      .tone(block(left + 1, foot - 30, 8, 34), mix(stone, ink, 0.2))
      .part(oval(left, foot - 31, 5.4, 5), mix(stone, paper, 0.3));
  }
  sketch.draw(pen, { outer: 1.8, inner: 0.9 });
}

/** The parts of a bridge behind the people who cross it: arch, deck and far rail. */
export function stoneBridge(pen: Pen, bridge: Bridge): void {
  const { x, y, width, depth } = bridge;
  const foot = y + depth + 34;
  const shadow = curve([
    [x + 24, foot - 8, 1],
    [x + width / 2, foot + 24],
    [x + width - 24, foot - 8, 1],
    [x + width / 2, foot - 14],
  ]);
  fill(pen, shadow, veil(night, 0.35));
  const face = polygon([...edge(bridge, depth), [x + width, foot], [x, foot]]);
  fill(pen, face, mix(stone, ink, 0.16));
  stroke(pen, face, outline, 2.6);
  within(pen, face, () => archFace(pen, bridge));
  const deck = polygon([...edge(bridge, 0), ...edge(bridge, depth).reverse()]);
  fill(pen, deck, mix(color.stone, paper, 0.12));
  within(pen, deck, () => planks(pen, bridge));
  stroke(pen, deck, outline, 2.4);
  rail(pen, bridge, 3);
}

/** The rail in front of the people who cross. */
export const nearRail = (pen: Pen, bridge: Bridge) => rail(pen, bridge, bridge.depth + 2);

function archFace(pen: Pen, { x, y, width, depth }: Bridge): void {
  const foot = y + depth;
  pen.beginPath();
  for (let joint = 0; joint < width / 22; joint++) {
    const left = x + joint * 22 + 8 * chanceAt(joint, 3, 8);
    const top = foot - 8 + 30 * chanceAt(joint, 4, 8);
    pen.moveTo(left, top);
    pen.lineTo(left + 15, top);
    pen.lineTo(left + 15, top + 8);
  }
  Object.assign(pen, { strokeStyle: veil(ink, 0.32), lineWidth: 1.3 });
  pen.stroke();
  const arch = new Path2D();
  arch.moveTo(x + width * 0.2, foot + 36);
  arch.quadraticCurveTo(x + width * 0.24, foot - 10, x + width * 0.5, foot - 12);
  arch.quadraticCurveTo(x + width * 0.76, foot - 10, x + width * 0.8, foot + 36);
  arch.closePath();
  archRing(pen, arch, 11, mix(stone, paper, 0.2));
  fill(pen, arch, mix(color.waterDark, night, 0.55));
  within(pen, arch, () => {
    pen.fillStyle = color.waterDark;
    pen.fillRect(x, foot + 14, width, 40);
    glint(pen, x + width * 0.3, foot + 18, width * 0.16, 2, 0.4);
    glint(pen, x + width * 0.52, foot + 24, width * 0.2, 2, 0.4);
  });
  stroke(pen, arch, outline, 2);
}

function planks(pen: Pen, bridge: Bridge): void {
  const { x, y, width, depth } = bridge;
  const count = Math.round(width / 15);
  const at = (share: number, down: number) => [x + width * share, y + down + rise(share)] as const;
  for (let plank = 0; plank < count; plank++) {
    const [from, to] = [plank / count, (plank + 1) / count];
    const look = chanceAt(plank, 9, 8);
    if (look < 0.4)
      fill(
        pen,
        polygon([at(from, -2), at(to, -2), at(to, depth), at(from, depth)]),
        veil(look < 0.2 ? inkSoft : paper, 0.18),
      );
    stroke(pen, polygon([at(from, 0), at(from, depth)], true), veil(inkSoft, 0.55), 1.6);
  }
  fill(pen, polygon([...edge(bridge, 0), ...edge(bridge, 12).reverse()]), veil(ink, 0.14));
}

/** A flat bridge of boards between red rails. `along` is true when people cross it from left to right. */
export function plankBridge(pen: Pen, x: number, y: number, width: number, height: number, along: boolean): void {
  const timber = mix(lacquerLight, gold, 0.36);
  shade(pen, x, y + height, width, 12, 0.25);
  boxed(pen, x, y, width, height, timber, 3);
  const length = along ? width : height;
  for (let plank = 1; plank * 13 < length; plank++) {
    const at = plank * 13;
    if (chanceAt(plank, 3, 7) > 0.6) {
      pen.fillStyle = mix(lacquerLight, gold, 0.2);
      if (along) pen.fillRect(x + at - 12, y + 2, 11, height - 4);
      else pen.fillRect(x + 2, y + at - 12, width - 4, 11);
    }
    const seam = along
      ? ([
          [x + at, y],
          [x + at, y + height],
        ] as const)
      : ([
          [x, y + at],
          [x + width, y + at],
        ] as const);
    stroke(pen, polygon(seam, true), color.lacquer, 1.8);
  }
  const posts = Math.max(2, Math.round(length / 62) + (along ? 0 : 1));
  for (const side of [0, 1]) {
    const across = (along ? height : width) * side - 6;
    if (along) boxed(pen, x - 4, y + across, width + 8, 12, seal, 2.6, 3);
    else boxed(pen, x + across, y - 4, 12, height + 8, seal, 2.6, 3);
    for (let post = 0; post < posts; post++) {
      // Pieces that run from left to right are laid end to end. Their posts then stand at equal distances.
      const at = along ? (length * (post + 0.5)) / posts : (length * post) / (posts - 1);
      const [px, py] = along ? [x + at, y + across + 6] : [x + across + 6, y + at];
      boxed(pen, px - 7, py - 18, 14, 26, lacquerLight, 2.4, 3);
      boxed(pen, px - 8, py - 22, 16, 8, gold, 2, 4);
    }
  }
}

export function boat(pen: Pen, x: number, y: number, size = 1): void {
  fill(pen, oval(x + 4 * size, y + 9 * size, 66 * size, 13 * size), veil(night, 0.35));
  const wake: Point[] = [
    [x - 80 * size, y + 10 * size],
    [x - 40 * size, y + 19 * size],
    [x + 20 * size, y + 21 * size],
    [x + 76 * size, y + 13 * size],
  ];
  line(pen, wake, veil(paper, 0.5), 2);
  const hood = new Sketch(x, y, size)
    .part('-72,-15* -44,-5 0,-2 44,-5 70,-14* 52,10 20,15 -24,15 -54,9', wood)
    .tone('-80,4 0,8 80,2 80,24* -80,24*', mix(wood, ink, 0.3))
    .crease('-64,-8 -20,4 24,4 62,-8', mix(wood, gold, 0.4), 2)
    .part('-30,-4* -28,-24 -14,-35 6,-36 20,-26 24,-4* 0,0', straw)
    .tone('4,-40* 40,-40* 40,2* 8,2*', mix(straw, ink, 0.2));
  for (const rib of [-20, -9, 2, 13])
    hood.crease(
      [
        [rib - 3, 0],
        [rib - 2, -20],
        [rib + 3, -40],
      ],
      veil(lacquerLight, 0.7),
      1.5,
    );
  hood
    .crease('-32,-14 0,-12 28,-14', veil(lacquerLight, 0.6), 1.3)
    .rod('46,-34 58,-6 74,14', mix(wood, gold, 0.3), 3)
    .draw(pen, { outer: 1.9 });
}

export function raft(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 4, y + 10, 74, 14), veil(night, 0.35));
  const bound = new Sketch(x, y);
  for (let trunk = 0; trunk < 5; trunk++)
    bound.part(block(-70 + (trunk & 1) * 6, -18 + trunk * 7, 138, 9, 4), mix(wood, gold, 0.2 + 0.1 * (trunk & 1)));
  for (const rope of [-48, 0, 46]) bound.part(block(rope, -20, 5, 40, 2), straw, { edge: 0.6 });
  bound.rod('30,-10 44,-54', mix(wood, gold, 0.3), 3.4).draw(pen, { outer: 1.8 });
}

/** Broad steps of stone; the far one is the highest. */
export function steps(pen: Pen, x: number, y: number, width: number, height: number): void {
  const count = Math.round(height / 16);
  for (let step = 0; step < count; step++) {
    boxed(pen, x, y + step * 16, width, 17, mix(color.stone, ink, 0.04 * step), 2, 1);
    glint(pen, x + 2, y + step * 16 + 2, width - 4, 4, 0.45);
    for (let joint = 1; joint < 4; joint++)
      shade(pen, x + width * (joint / 4 + 0.1 * (chanceAt(joint, step, 4) - 0.5)), y + step * 16 + 6, 1.4, 10, 0.3);
  }
}

/** A landing of boards on posts. */
export function pier(pen: Pen, x: number, y: number, width: number, height: number): void {
  boxed(pen, x, y, width, height, mix(wood, color.paperDeep, 0.42), 2.6, 2);
  for (let plank = 1; plank * 16 < height; plank++) {
    shade(pen, x + 1, y + plank * 16, width - 2, 1.8, 0.45);
    if (chanceAt(plank, 2, 6) < 0.4) shade(pen, x + 2, y + plank * 16 - 15, width - 4, 15, 0.07);
  }
  // The beam in front carries the planks.
  shade(pen, x + 1, y + height - 14, width - 2, 13, 0.36);
  for (const post of [x + 4, x + width - 16]) {
    boxed(pen, post, y + height - 32, 12, 26, mix(wood, gold, 0.16), 2, 3);
    boxed(pen, post - 1, y + height - 26, 14, 5, straw, 1.2, 2);
  }
}

/** Foam where water falls into a pool. */
export function spray(pen: Pen, x: number, width: number): void {
  for (const [y, tone] of [
    [26, veil(paper, 0.3)],
    [15, veil(paper, 0.55)],
    [4, mix(paper, mist, 0.25)],
  ] as const)
    for (let puff = 0; puff < 7; puff++) {
      const [share, turn] = [(puff / 6) * 2 - 1, chanceAt(puff, y, 3)];
      const size = 17 * (1 - 0.5 * share ** 2) * (0.8 + 0.4 * turn);
      fill(pen, oval(x + (share * width) / 2, y * (1 - 0.4 * share ** 2) + 6 * turn - 3, size, size * 0.55), tone);
    }
}

/** The edge over which a river falls: its water bends down, and breaks into streaks. */
export function brink(pen: Pen, left: number, right: number): void {
  const edge: Point[] = [];
  for (let x = left; x <= right; x += 6) edge.push([x, 30 + 8 * Math.sin(x / 17) + 5 * Math.sin(x / 7.3 + 1)]);
  edge.push([right, edge.at(-1)![1]]);
  for (const [x, y] of edge.filter((_, index) => index % 3 === 1)) {
    const length = 22 + 40 * chanceAt(x, 1, 5);
    line(
      pen,
      `${x},${y} ${x - 1},${y + length / 2} ${x + 1},${y + length}`,
      veil(paper, 0.55),
      3 + 3 * chanceAt(x, 2, 5),
    );
  }
  fill(pen, polygon([[left, 0], ...edge, [right, 0]]), color.water);
  line(
    pen,
    edge.map(([x, y]): Point => [x, y - 9]),
    color.waterDark,
    3,
  );
  line(pen, edge, veil(paper, 0.85), 6);
}
