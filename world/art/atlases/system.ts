/** Pictures of the folder "system": parts of buttons, frames and signs of battle and map. */
import type { Canvas } from '@napi-rs/canvas';
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawing, type Pen, write } from '../canvas';
import { drawEmblem, drawGlyph, emblem, type OutlineName } from '../emblems/emblem';
import { toPng } from '../encode';
import { drawUnitSign } from '../icons/marks';
import { PLATE } from '../icons/plates';
import { bar, lacquerPlainButton } from '../interface/controls';
import { frame } from '../interface/frames';
import { qualityFrame } from '../interface/items';
import { disc, group, inset, paint, path } from '../interface/shapes';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';
import { coin, food, ingot } from './common';
import * as d from './draw';

const { gold, goldLight, ink, lacquer, paper, seal } = d;

/** Pixels drawn for each pixel shown. */
const SCALE = 2;

interface Picture {
  size: d.Size;
  draw(pen: Pen): void;
}

/** Draws buttons in cells of 48 pixels, the pressed ones below the others. "Done" is two cells wide. */
function buttonSheet(pen: Pen): void {
  const down = 'M14,18L24,29L34,18';
  const up = 'M14,28L24,17L34,28';
  for (const pressed of [0, 1]) {
    const button = (x: number, width: number, sign: string) =>
      paint(pen, [
        group(
          [x, pressed * 48],
          ...lacquerPlainButton([width, 48], pressed * 2),
          path(sign, { line: goldLight, width: 5 }),
        ),
      ]);
    button(48, 48, down);
    button(96, 48, up);
    button(192, 96, '');
    write(pen, '确定', 240, pressed * 48 + 22 + pressed * 3, 26, goldLight, { face: 'hand' });
  }
}

/** Draws the disc that turns while the player waits for the server. */
function waiting(pen: Pen): void {
  paint(pen, [
    disc(100, 100, 96, { fill: ink }),
    disc(100, 100, 92, { fill: gold }),
    disc(100, 100, 84, { fill: lacquer }),
  ]);
  drawGlyph(pen, 'yin-yang', 24, 24, 152);
}

/** Half of a torn tally: the mark on shards. */
const shard = (quality: number): Picture => ({
  size: [44, 44],
  draw(pen) {
    const color = theme.quality[quality]!;
    const outline = 'M4,4H40L34,14L40,22L30,30L32,40H4Z';
    paint(pen, [
      path(outline, { fill: ink, line: ink, width: 5 }),
      path(outline, { fill: color }),
      path('M8,8H33', { line: mix(color, paper, 0.5), width: 2 }),
    ]);
    write(pen, '碎', 18, 23, 22, paper, { face: 'hand' });
  },
});

const UNKNOWN: readonly OutlineName[] = ['broadsword', 'lamellar', 'horse-head', 'secret-book', 'leather-boot', 'ring'];
/** Dark picture of a ware that the shop does not show yet. Only its kind can be seen. */
const unknown = (glyph: OutlineName): Picture => ({
  size: [96, 96],
  draw(pen) {
    drawGlyph(pen, glyph, 8, 8, 80, mix(ink, paper, 0.18));
    write(pen, '?', 48, 50, 64, goldLight, { face: 'hand', edges: [[ink, 8]] });
  },
});

const thing = (emblem: Parameters<typeof drawEmblem>[1]): Picture => ({
  size: [64, 64],
  draw: (pen) => drawEmblem(pen, emblem, 0, 0, 64),
});
const shapes = (size: d.Size, ...drawn: Parameters<typeof paint>[1]): Picture => ({
  size,
  draw: (pen) => paint(pen, drawn),
});

const qualities = [0, 1, 2, 3, 4, 5, 6];
const SKIP: d.Size = [260, 50];

const pictures: Readonly<Record<string, Picture>> = {
  ButtonSet: { size: [288, 96], draw: buttonSheet },
  Window: shapes([192, 192], inset([192, 192], 2, 10, { fill: lacquer }), ...frame([192, 192], lacquer, 1)),
  timg: { size: [200, 200], draw: waiting },
  Loading: { size: [200, 200], draw: waiting },
  ...Object.fromEntries(
    qualities.map((quality) => [
      `head_quality_border0${quality}`,
      shapes([132, 132], ...qualityFrame([132, 132], quality)),
    ]),
  ),
  ...Object.fromEntries(qualities.slice(1).map((quality) => [`icon_hero_debris0${quality}`, shard(quality)])),
  ...Object.fromEntries(UNKNOWN.map((glyph, index) => [`imageForUnknowEquip0${index + 1}`, unknown(glyph)])),
  icon_coin: thing(coin),
  icon_gold: thing(ingot),
  icon_forage: thing(food),
  hpBG: shapes([160, 30], ...bar([160, 30])),
  white: shapes([8, 8]),
  skipguide: {
    size: SKIP,
    draw(pen) {
      paint(pen, [
        ...lacquerPlainButton(SKIP, 0),
        path('M206,14L218,23L206,32M222,14L234,23L222,32', { line: goldLight, width: 4 }),
      ]);
      write(pen, '跳过引导', 110, 22, 34, goldLight, { face: 'hand' });
    },
  },
};

const files = folder('img/system', 'png');
const picture = ({ size, draw }: Picture) => toPng(drawing(...size, draw, SCALE), SCALE);

/* ---- the hand that shows new players where to press ---- */

const HAND_FRAMES = 10;
const hands = folder('img/plotguide', 'png');

/** Side of the hand's picture. The finger taps its middle. */
const HAND = 280;
/**
 * Size of the hand, the place of its fingertip in the emblem, and its angle: it comes from the right, beside any words.
 */
const GRASP = { size: 116, tip: [28, 25], turn: -75 } as const;
/** Pixels by which the hand draws back, and its way from 0 to 1 in each frame. */
const BACK = 34;
const AWAY = [0.3, 0, 0, 0, 0.3, 0.8, 1, 1, 1, 0.8];

/** Draws one frame of the hand: it taps the middle, from which a ring spreads, and draws back towards the edge. */
function hand(frame: number): Canvas {
  const share = (frame % HAND_FRAMES) / HAND_FRAMES;
  const draw = (pen: Pen) => {
    pen.translate(HAND / 2, HAND / 2);
    paint(pen, [disc(0, 0, 20 + 40 * share, { line: goldLight, width: 6, alpha: 1 - share })]);
    pen.translate(BACK * AWAY[frame % HAND_FRAMES]!, 0);
    pen.rotate((GRASP.turn * Math.PI) / 180);
    drawEmblem(pen, emblem(['click', 'skin']), -GRASP.tip[0], -GRASP.tip[1], GRASP.size);
  };
  return drawing(HAND, HAND, draw, SCALE);
}

/* ---- small signs on units of the tactics field ---- */

const UNIT_SIGNS: Readonly<Record<string, readonly [OutlineName, string]>> = {
  '1.bmp': ['upgrade', theme.color.jade],
  '2.bmp': ['armor-downgrade', seal],
  '3.bmp': ['padlock', theme.color.night],
  '4.bmp': ['shield', theme.quality[2]!],
};
/** Signs that look as in the bar below the field, by their numbers there. */
const AILMENTS: Readonly<Record<string, number>> = { '11.png': 1, '12.png': 4, '13.png': 2 };
/** Their size on the field. A larger one would cover the unit's face. */
const AILMENT = 54;
const unitSigns = /^GameResource\/img\/Skill_min\/(\d+\.(?:bmp|png))$/;

export const systemRecipes: Recipe[] = [
  {
    kind: 'plates, frames and signs',
    source: import.meta.url,
    matches: new RegExp(`^GameResource/img/system/(${Object.keys(pictures).join('|')})\\.png$`),
    addresses: () => Object.keys(pictures).map(files.address),
    make: (address) => picture(pictures[files.name(address)]!),
  },
  {
    kind: 'pointing hand',
    source: import.meta.url,
    matches: /^GameResource\/img\/plotguide\/shou\d+\.png$/,
    addresses: () => Array.from({ length: HAND_FRAMES }, (_, index) => hands.address(`shou${index + 1}`)),
    make: (address) => toPng(hand(Number(/\d+/.exec(hands.name(address))![0])), SCALE),
  },
  {
    kind: 'states on the tactics field',
    source: import.meta.url,
    matches: unitSigns,
    addresses: () =>
      [...Object.keys(UNIT_SIGNS), ...Object.keys(AILMENTS)].map((name) => `GameResource/img/Skill_min/${name}`),
    make(address) {
      const name = unitSigns.exec(address)![1]!;
      const ailment = AILMENTS[name];
      if (ailment) {
        const draw = (pen: Pen) => {
          pen.scale(AILMENT / PLATE, AILMENT / PLATE);
          drawUnitSign(pen, ailment);
        };
        return toPng(drawing(AILMENT, AILMENT, draw, SCALE), SCALE);
      }
      const [glyph, face] = UNIT_SIGNS[name] ?? UNIT_SIGNS['1.bmp']!;
      const { width, height, draw } = d.roundSign('', glyph, 48, face);
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
];
