/** Pictures of the player's own page: behind the portrait, the settings, and the form for a phone number. */
import type { Pen } from '../canvas';
import { GRID } from '../emblems/emblem';
import { type OutlineName, outlines } from '../emblems/outlines';
import { sky } from '../heroes/picture';
import { paint, path } from '../interface/shapes';
import type { Pictures } from '../painted';
import type { Looks } from '../people/looks/Looks';
import { looksOfHero } from '../people/officers';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { drawFolk } from '../people/walkers/standing';
import { walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import {
  azure,
  gold,
  goldLight,
  grass,
  ink,
  inkSoft,
  jade,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  paperDeep,
  paperLine,
  road,
  seal,
  veil,
} from '../places/paint/colors';
import { block, fill, line, oval, placed } from '../places/paint/paths';
import { boxed } from '../places/paint/things';
import { warDrum } from '../places/things/camp';
import { lantern } from '../places/things/house';
import { mountains } from '../places/things/landmarks';
import { lotus } from '../places/things/plants';
import { desk, zither } from '../places/things/rooms';
import { cloud } from '../places/things/sky';
import { stele } from '../places/things/stonework';
import { bamboo, blossomTree, pine } from '../places/things/trees';
import { noticeBoard } from '../places/things/yard';
import { far, haze } from './air';

const WIDE = [616, 560] as const;
const HIGH = [616, 796] as const;
const CARD = [264, 300] as const;
const PERSON = [156, 166] as const;
const SIGN = [76, 76] as const;

/** Draws the morning sun behind the player's head, with blossoms at both sides. */
function drawMorning(pen: Pen): void {
  const [width, height] = WIDE;
  sky(pen, WIDE, mix(paper, mist, 0.55), mix(paper, goldLight, 0.45), mix(paper, orange, 0.2));
  fill(pen, oval(308, 236, 196), mix(seal, goldLight, 0.38));
  fill(pen, oval(308, 236, 180), mix(seal, goldLight, 0.3));
  pen.save();
  pen.globalAlpha = 0.75;
  mountains(pen, { x: 90, y: 440, width: 420, height: 190, seed: 6, isDeep: true, color: far });
  mountains(pen, { x: 540, y: 440, width: 420, height: 210, seed: 9, isDeep: true, color: far });
  pen.restore();
  cloud(pen, 96, 120, 0.9);
  cloud(pen, 530, 92, 0.8, -1);
  haze(pen, 308, 440, 420, 0.95, 0.26);
  fill(pen, `M0,452C160,430 420,452 ${width},436V${height}H0Z`, mix(jade, paperDeep, 0.5));
  blossomTree(pen, 58, 520, 1.9, 1);
  blossomTree(pen, 574, 530, 1.8, 4);
}

/** Draws the pond before the terrace, with the moon in it. */
function drawPond(pen: Pen): void {
  const [width] = WIDE;
  fill(pen, oval(308, 210, 132), veil(goldLight, 0.2));
  fill(pen, oval(308, 210, 106), mix(goldLight, paper, 0.55));
  pen.save();
  pen.globalAlpha = 0.55;
  mountains(pen, { x: 308, y: 370, width: 760, height: 130, seed: 4, isDeep: true, color: mix(night, mist, 0.35) });
  pen.restore();
  fill(pen, block(0, 362, width, 70), mix(night, azure, 0.5));
  for (let ripple = 0; ripple < 14; ripple++) {
    const [from, length] = [230 + 60 * chanceAt(ripple, 1), 60 + 60 * chanceAt(ripple, 2)];
    line(pen, `M${from},${368 + ripple * 4.5}h${length}`, veil(goldLight, 0.5), 2.4);
  }
  lotus(pen, 96, 412, 1, 2);
  lotus(pen, 520, 408, 1, 5);
}

function drawTerrace(pen: Pen): void {
  const [width, height] = WIDE;
  fill(pen, block(0, 424, width, height - 424), mix(lacquerLight, ink, 0.2));
  for (const y of [456, 496]) fill(pen, block(0, y, width, 3), veil(ink, 0.4));
  for (let x = 40; x < width; x += 92) fill(pen, block(x, 424, 3, 136), veil(ink, 0.28));
  boxed(pen, -4, 416, width + 8, 14, mix(lacquerLight, gold, 0.25), 3);
  fill(pen, oval(252, 512, 214, 40), mix(seal, ink, 0.25));
  for (const x of [26, width - 26]) {
    boxed(pen, x - 17, -4, 34, 474, seal, 3);
    fill(pen, block(x - 11, 0, 6, 470), veil(paper, 0.25));
    boxed(pen, x - 24, 462, 48, 16, mix(mist, inkSoft, 0.4), 3, 4);
  }
  boxed(pen, -4, -4, width + 8, 40, mix(jade, night, 0.5), 3);
  for (const y of [6, 30]) fill(pen, block(0, y, width, 3), gold);
  for (const x of [104, width - 104]) lantern(pen, x, 40, 1.25);
}

/** Draws a lady who plays the zither by moonlight, with a drum beside her. */
function drawMusic(pen: Pen): void {
  sky(pen, WIDE, mix(night, ink, 0.25), mix(night, azure, 0.35), mix(azure, orange, 0.4));
  drawPond(pen);
  drawTerrace(pen);
  const player = walkerOf({ ...looksOfFolk('lady')!, weapon: 'none' });
  placed(pen, 200, 496, 2.5, () => drawWalker(pen, player, 'front', 0), 2.5);
  placed(pen, 206, 528, 2.05, () => zither(pen, 0, 0));
  placed(pen, 474, 524, 2, () => warDrum(pen, 0, 0));
  haze(pen, 300, 470, 360, 0.22, 0.6, goldLight);
}

/** Draws the courier who brings the code. */
function drawPost(pen: Pen): void {
  const [width, height] = HIGH;
  sky(pen, HIGH, mix(paper, mist, 0.6), mix(paper, goldLight, 0.4));
  fill(pen, oval(452, 200, 66), mix(seal, paper, 0.4));
  cloud(pen, 150, 150, 1.1);
  mountains(pen, { x: 308, y: 470, width: 800, height: 210, seed: 3, isDeep: true, color: far });
  haze(pen, 308, 470, 460, 0.8);
  fill(pen, `M0,460C160,442 420,472 ${width},452V${height}H0Z`, mix(grass, paperDeep, 0.35));
  fill(pen, `M150,${height}C240,640 330,560 296,470L340,468C410,560 430,650 500,${height}Z`, mix(road, paper, 0.2));
  pine(pen, 84, 590, 2, 2);
  blossomTree(pen, 552, 560, 1.6, 2);
  placed(pen, 518, 680, 1.7, () => stele(pen, 0, 0));
  drawFolk(pen, 'courier', 306, 716, 3.1);
}

/** A person on a pale disc, beside a fact about the player. */
const person = (looks: Looks, weapon = true) => ({
  size: PERSON,
  draw(pen: Pen) {
    fill(pen, oval(78, 88, 68), mix(paperLine, paper, 0.35));
    const walker = walkerOf(weapon ? looks : { ...looks, weapon: 'none' });
    placed(pen, 78, 234, 1.8, () => drawWalker(pen, walker, 'front', 0, false), 1.8);
  },
});

/** Sign of a text that the player can open. */
const sign = (name: OutlineName) => ({
  size: SIGN,
  draw(pen: Pen) {
    paint(pen, [path(outlines[name], { fill: lacquerLight }, [0, 0, SIGN[0] / GRID])]);
  },
});

/** A card of the settings: a scene before hills in the mist. */
const card = (draw: (pen: Pen) => void) => ({
  size: CARD,
  draw(pen: Pen) {
    const [width, height] = CARD;
    sky(pen, CARD, mix(paper, mist, 0.5), mix(paper, goldLight, 0.35), paperDeep);
    mountains(pen, {
      x: width / 2,
      y: 196,
      width: 380,
      height: 86,
      seed: 5,
      isDeep: true,
      color: mix(far, paper, 0.25),
    });
    haze(pen, width / 2, 196, 220, 0.85);
    fill(pen, `M0,196C80,186 180,202 ${width},190V${height}H0Z`, mix(grass, paperDeep, 0.4));
    draw(pen);
  },
});

export const playerParts: Pictures = {
  nobility: person(looksOfHero('刘备')),
  heroes: person(looksOfHero('赵云')),
  civil: person(looksOfFolk('official')!, false),
  military: person(looksOfFolk('captain')!, false),
  privacy: sign('shield'),
  children: sign('tied-scroll'),
  agreement: sign('scroll-unfurled'),
};

export const playerPictures: Pictures = {
  morning: { size: WIDE, draw: drawMorning },
  music: { size: WIDE, draw: drawMusic },
  post: { size: HIGH, draw: drawPost },
  news: card((pen) => {
    blossomTree(pen, 232, 226, 1.1, 3);
    placed(pen, 118, 244, 1.4, () => noticeBoard(pen, 0, 0));
    drawFolk(pen, 'boy', 212, 274, 1.1);
  }),
  makers: card((pen) => {
    bamboo(pen, 34, 232, 1.2, 2);
    bamboo(pen, 236, 228, 1.1, 5);
    const writer = walkerOf({ ...looksOfFolk('scholar')!, weapon: 'none' });
    placed(pen, 132, 238, 1.65, () => drawWalker(pen, writer, 'front', 0), 1.65);
    placed(pen, 132, 284, 1.4, () => desk(pen, 0, 0));
  }),
  version: card((pen) => {
    pine(pen, 220, 246, 1.25, 4);
    placed(pen, 122, 262, 1.65, () => stele(pen, 0, 0));
  }),
};
