/**
 * Backgrounds of the daily pages: the street of the point boxes, the garden of the sign-in, the oath of the three
 * brothers.
 */
import type { Canvas } from '@napi-rs/canvas';
import { heroId } from '../../tables/heroes/roster';
import { drawing, type Pen } from '../canvas';
import { frame } from '../interface/frames';
import { disc, group, inset, paint, path, rect } from '../interface/shapes';
import { looksOfSheet } from '../people/battlers/cast';
import { drawWalker } from '../people/walkers/figure';
import { drawFolk } from '../people/walkers/standing';
import { walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import {
  cinnabar,
  gold,
  goldLight,
  ink,
  jade,
  lacquer,
  lacquerLight,
  mix,
  orange,
  paper,
  road,
  seal,
  veil,
} from '../places/paint/colors';
import { block, fill, oval, placed } from '../places/paint/paths';
import { drawHouse } from '../places/things/house';
import { blossomTree, pine } from '../places/things/trees';
import { cityGate, townWall } from '../places/things/walls';
import { drawScene, inLightOf, lamplight, paintHero, paintSky, ropes, type Scene } from './scene';

/** Background of the point boxes, as large as the inside of the page's frame. */
const STREET = { width: 1676, height: 884 };
/**
 * Right part of the background: its left edge, the foot of its houses, and the lower edge of the counter below them.
 */
const PAGE = { left: 396, band: 118, top: 194 };
const GATE = { x: 198, y: 396 };

const row: Scene = {
  time: 'night',
  moon: [-200, 0, 1],
  // Houses stand between the boxes, trees behind them.
  things: [
    ['blossom', 0.1, 0.5],
    ['teahouse', 0.21, 0.42],
    ['willow', 0.3, 0.45],
    ['tavern', 0.41, 0.42],
    ['blossom', 0.5, 0.5],
    ['pharmacy', 0.61, 0.42],
    ['pine', 0.7, 0.5],
    ['tavern', 0.81, 0.42],
    ['willow', 0.92, 0.45],
  ],
};

/** Draws the paved way to the city gate, and the people on it. */
function drawWay(pen: Pen): void {
  const { x, y } = GATE;
  const bottom = STREET.height;
  fill(pen, block(0, y - 6, PAGE.left + 20, bottom - y + 6), mix(jade, paper, 0.25));
  fill(pen, `M${x - 50},${y}H${x + 50}L${x + 320},${bottom}H${x - 350}Z`, mix(road, paper, 0.2));
  for (let line = 0; line < 12; line++)
    fill(pen, block(0, y + 8 + line * line * 3.6 + line * 8, 420, 2.4), veil(ink, 0.22));
  townWall(pen, -20, PAGE.left + 20, y, 92, 4);
  cityGate(pen, x, y, '涿县', 148);
  pine(pen, 26, y + 44, 1.15, 2);
  blossomTree(pen, 372, y + 54, 1.2, 1);
  drawFolk(pen, 'guard', 122, 500, 1.15);
  drawFolk(pen, 'merchant', 268, 478, 1.05);
  drawFolk(pen, 'boy', 300, 540, 1.1);
}

export const drawStreet = (scale: number): Canvas =>
  drawing(
    STREET.width,
    STREET.height,
    (pen) => {
      const { width, height } = STREET;
      const { left, band, top } = PAGE;
      const night: Scene = { time: 'night', things: [], moon: [338, 74, 54] };
      paintSky(pen, { width, height: GATE.y + 30 }, night, 3);
      const houses = { width: width - left, height: band + 8 };
      pen.save();
      pen.beginPath();
      pen.rect(left, 0, houses.width, houses.height);
      pen.clip();
      pen.drawImage(drawScene(houses, row, 5, scale), left, 0, houses.width, houses.height);
      pen.restore();
      pen.drawImage(inLightOf('night', STREET, scale, drawWay), 0, 0, width, height);
      lamplight(pen, GATE.x, GATE.y - 20, 120);
      lamplight(pen, GATE.x, 620, 260);
      ropes(pen, STREET);
      paintHero(pen, '诸葛亮', GATE.x, 524, 1.36);
      paint(pen, [
        rect(left, band, width - left, top - band, 0, { fill: lacquerLight }),
        rect(left, band - 2, width - left, 2, 0, { fill: ink }),
        rect(left, band, width - left, 10, 0, { fill: seal }),
        rect(left, band + 10, width - left, 2, 0, { fill: gold }),
        rect(left, top, width - left, height - top, 0, { fill: paper }),
        rect(left, top - 3, width - left, 3, 0, { fill: gold }),
        rect(left - 4, band, 4, height - band, 0, { fill: ink }),
      ]);
    },
    scale,
  );

const GARDEN = { width: 470, height: 884 };
export const OATH = { width: 396, height: 884 };

interface Walk {
  size: typeof GARDEN;
  scene: Scene;
  /** Height at which the sky ends. */
  horizon: number;
  /** Looks of the people, by the name of their sheet, and the place of their feet. */
  people: readonly (readonly [sheet: string, x: number, y: number])[];
  view: 'front' | 'back';
  /** Draw the far and the near things as they look by day. The light of the hour is added afterwards. */
  far(pen: Pen): void;
  near(pen: Pen): void;
  lamps: readonly (readonly [x: number, y: number, radius: number])[];
}

const PETALS = 30;

/** Draws people who walk under blossoming trees. */
const drawWalk = ({ size, scene, horizon, people, view, far, near, lamps }: Walk, scale: number): Canvas =>
  drawing(
    size.width,
    size.height,
    (pen) => {
      const { width, height } = size;
      paintSky(pen, { width, height: horizon + 26 }, scene, 3);
      const lit = (draw: (pen: Pen) => void) =>
        pen.drawImage(inLightOf(scene.time, size, scale, draw), 0, 0, width, height);
      lit((day) => {
        day.fillStyle = mix(jade, ink, 0.24);
        day.fillRect(0, horizon + 60, width, height);
        fill(day, oval(width * 0.25, horizon + 124, width * 0.9, 130), mix(jade, ink, 0.2));
        fill(day, oval(width * 0.9, horizon + 154, width * 0.7, 150), mix(jade, ink, 0.28));
        far(day);
      });
      for (const lamp of lamps) lamplight(pen, ...lamp);
      lit(near);
      for (let petal = 0; petal < PETALS; petal++) {
        const at = (part: number) => chanceAt(petal, part, 7);
        const place = oval(at(1) * width, horizon - 200 + at(2) * (height - horizon + 180), 5, 2.6, at(4) * 3);
        fill(pen, place, mix(cinnabar, paper, 0.5 + 0.3 * at(3)));
      }
      for (const [sheet, x, y] of people)
        placed(pen, x, y, 1.15, () => drawWalker(pen, walkerOf(looksOfSheet(sheet)), view, 0));
    },
    scale,
  );

/** Two people on their way home. The page writes the number of days on the moon. */
const garden: Walk = {
  size: GARDEN,
  scene: { time: 'night', things: [], moon: [235, 232, 160] },
  horizon: 676,
  people: [
    ['$1001', 232, 846],
    ['$boy', 306, 856],
  ],
  view: 'back',
  far(pen) {
    pen.fillStyle = mix(road, paper, 0.15);
    pen.beginPath();
    pen.moveTo(282, 700);
    pen.bezierCurveTo(290, 760, 170, 800, 150, GARDEN.height);
    pen.lineTo(340, GARDEN.height);
    pen.bezierCurveTo(330, 800, 330, 760, 322, 700);
    pen.fill();
    const home = { bays: 'wdw', seed: 3, lit: true, lanterns: true };
    placed(pen, 222, 706, 0.9, () => drawHouse(pen, 0, 0, 176, home));
  },
  near(pen) {
    blossomTree(pen, 62, 772, 1.9, 1);
    blossomTree(pen, 424, 804, 1.5, 2);
  },
  lamps: [
    [302, 664, 96],
    [282, 770, 70],
  ],
};

/** The three men who swear to be brothers. */
const oath: Walk = {
  size: OATH,
  scene: { time: 'dusk', things: [], moon: [214, 200, 88] },
  horizon: 620,
  people: [
    [`$${1000 + heroId('关羽')}`, 108, 806],
    [`$${1000 + heroId('张飞')}`, 292, 806],
    [`$${1000 + heroId('刘备')}`, 200, 836],
  ],
  view: 'front',
  far(pen) {
    blossomTree(pen, 300, 664, 1.4, 4);
    blossomTree(pen, 176, 650, 1.1, 5);
  },
  near(pen) {
    blossomTree(pen, 50, 720, 2.3, 1);
  },
  lamps: [],
};

export const drawGarden = (scale: number): Canvas => drawWalk(garden, scale);
export const drawOath = (scale: number): Canvas => drawWalk(oath, scale);

const RAYS = { side: 256, count: 16 };

/** Draws the light behind a reward that can be taken: golden on dark grounds, orange on paper. */
const drawLight =
  (near: string, far: string) =>
  (scale: number): Canvas =>
    drawing(
      RAYS.side,
      RAYS.side,
      (pen) => {
        const middle = RAYS.side / 2;
        const light = pen.createRadialGradient(middle, middle, 0, middle, middle, middle);
        light.addColorStop(0, veil(near, 1));
        light.addColorStop(0.5, veil(near, 0.6));
        light.addColorStop(1, veil(far, 0));
        pen.fillStyle = light;
        for (let ray = 0; ray < RAYS.count; ray++) {
          const angle = (ray * 2 * Math.PI) / RAYS.count;
          pen.beginPath();
          pen.moveTo(middle, middle);
          pen.arc(middle, middle, middle * (ray % 2 ? 0.82 : 1), angle, angle + Math.PI / RAYS.count);
          pen.fill();
        }
        pen.globalAlpha = 0.4;
        pen.fillRect(0, 0, RAYS.side, RAYS.side);
      },
      scale,
    );
export const drawRays = drawLight(goldLight, gold);
export const drawRaysOnPaper = drawLight(orange, gold);

const PLATE = [160, 160] as const;

/** Draws the plate under the reward of today. */
export const drawToday = (scale: number): Canvas =>
  drawing(
    ...PLATE,
    (pen) => paint(pen, [inset(PLATE, 2, 18, { fill: goldLight }), inset(PLATE, 3, 17, { line: seal, width: 5 })]),
    scale,
  );

const CHECK = 'M19,40C25,43 30,49 33,56C40,40 49,27 62,17C52,34 44,49 37,65C33,67 31,65 30,62C28,54 24,46 19,40Z';

/** Draws the cover of a reward that the player has taken: it makes the reward pale and puts a seal on it. */
export const drawSigned = (scale: number): Canvas =>
  drawing(
    136,
    136,
    (pen) =>
      paint(pen, [
        inset([136, 136], 0, 12, { fill: '#e9d9b4', alpha: 0.68 }),
        group(
          [23, 33, 1, 1, -8],
          disc(40, 40, 36, { fill: paper, alpha: 0.55 }),
          disc(40, 40, 36, { line: seal, width: 4 }),
          disc(40, 40, 30, { line: seal, width: 1.6 }),
          path(CHECK, { fill: seal }),
        ),
      ]),
    scale,
  );

/** Draws the ribbon over the corner of a reward. */
export const drawRibbon = (scale: number): Canvas =>
  drawing(
    60,
    34,
    (pen) => paint(pen, [path('M1,1H43C54,1 59,8 59,17C59,26 54,33 43,33H1Z', { fill: seal, line: ink, width: 2 })]),
    scale,
  );

const WELCOME = { width: 1244, height: 656 };

/** Draws the welcome page: somebody waits for the new player at the city gate. */
export const drawWelcome = (scale: number): Canvas =>
  drawing(
    WELCOME.width,
    WELCOME.height,
    (pen) => {
      const { width, height } = WELCOME;
      const scene: Scene = {
        time: 'dusk',
        moon: [-200, 0, 1],
        things: [
          ['blossom', 0.08, 1.9],
          ['cityGate', 0.36, 1.9],
          ['pine', 0.66, 1.9],
          ['blossom', 0.94, 2.1],
        ],
      };
      pen.drawImage(drawScene(WELCOME, scene, 9, scale), 0, 0, width, height);
      paintHero(pen, '孙尚香', 1010, 70, 2.4);
      paint(pen, frame([width, height], lacquer, 1));
    },
    scale,
  );
