/** Pictures of the screens for heroes and their equipment: frames by rank, badges, empty slots, plates and bars. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AtlasPicture } from '../atlas';
import { write } from '../canvas';
import { drawGlyph, type OutlineName } from '../emblems/emblem';
import {
  bar,
  barFill,
  check,
  closeButton,
  lacquerPlainButton,
  sealPlainButton,
  sideTab,
  tab,
} from '../interface/controls';
import { frame, qualityCorner } from '../interface/frames';
import { badge, qualityFrame, star } from '../interface/items';
import { disc, inset, inside, paint, path, rect, type Shape } from '../interface/shapes';
import * as d from './draw';

const { gold, goldLight, ink, lacquer, lacquerLight, paper, paperDeep, paperLine, seal } = d;

const WORDS = { green: 1, blue: 2, purple: 3, orange: 4, golden: 5, red: 6 } as const;
const CARD: d.Size = [300, 420];

/** Background of a hero's card: sun, hills, and the strip for the stars. */
function card(word: keyof typeof WORDS): AtlasPicture {
  const quality = WORDS[word];
  const color = theme.quality[quality]!;
  const ground = (share: number) => mix(mix(paper, paperDeep, 0.45), color, share);
  const [width, height] = CARD;
  return d.shapes(
    `WJ_${word}_gq`,
    CARD,
    inset(CARD, 2, 10, { fill: ground(0.06) }),
    inside(
      `M9,9H${width - 9}V${height - 9}H9Z`,
      disc(160, 146, 112, { fill: ground(0.2) }),
      path('M0,262C50,262 60,206 110,214C150,220 160,250 200,224C240,198 270,210 300,236V420H0Z', {
        fill: ground(0.3),
      }),
      path('M0,330C40,290 70,276 110,300C150,324 190,268 230,276C260,282 280,300 300,316V420H0Z', {
        fill: ground(0.44),
      }),
      rect(9, 372, 282, 40, 0, { fill: lacquer }),
      rect(9, 370, 282, 2, 0, { fill: gold }),
    ),
    ...frame(CARD, color, qualityCorner(quality)),
  );
}

/** Disc behind the round face of a hero. */
const head = (word: keyof typeof WORDS): AtlasPicture => {
  const color = theme.quality[WORDS[word]]!;
  return d.shapes(
    `WJ_head_${word}_gq`,
    [140, 140],
    disc(70, 70, 69, { fill: ink }),
    disc(70, 70, 66, { fill: color }),
    disc(70, 70, 58, { fill: gold }),
    disc(70, 70, 55.5, { fill: mix(mix(paper, paperDeep, 0.4), color, 0.3) }),
  );
};

const CAMPS = { wei: '魏', shu: '蜀', wu: '吴', qun: '群' } as const;
const campBadges = [
  ...Object.entries(CAMPS).map(([word, camp], index) =>
    d.picture(`WJ_${word}_gq`, [50, 50], (pen) => {
      paint(pen, badge([50, 50], index));
      write(pen, camp, 25, 25, 30, paper);
    }),
  ),
  d.picture('WJ_yin_gq', [50, 50], (pen) => {
    paint(pen, [
      disc(25, 25, 25, { fill: ink }),
      disc(25, 25, 23.4, { fill: gold }),
      disc(25, 25, 20.6, { fill: lacquerLight }),
    ]);
    write(pen, '隐', 25, 25, 30, paper);
  }),
];

const SLOTS = {
  weapon: 'broadsword',
  clothes: 'lamellar',
  mounts: 'horse-head',
  book: 'secret-book',
  ornaments: 'leather-boot',
  ding: 'ring',
} as const satisfies Record<string, OutlineName>;

const slot = (name: string, glyph?: OutlineName): AtlasPicture =>
  d.picture(name, [120, 120], (pen) => {
    paint(pen, [
      inset([120, 120], 1, 10, { fill: mix(lacquer, ink, 0.2) }),
      disc(60, 60, 46, { fill: mix(lacquer, paper, 0.06) }),
      inset([120, 120], 2, 9, { line: mix(gold, lacquer, 0.45), width: 3 }),
    ]);
    if (glyph) drawGlyph(pen, glyph, 26, 26, 68, mix(lacquer, paperLine, 0.35));
  });

export const slots = () => Object.entries(SLOTS).map(([name, glyph]) => slot(`WJ_${name}_gq`, glyph));
export const emptySlot = () => slot('WJ_goods_gq');

/** A star of bronze, silver or gold. */
const metalStar = (name: string, light: string, dark: string): AtlasPicture => {
  const points = (radius: number, inner: number) =>
    Array.from({ length: 10 }, (_, index) => {
      const [angle, reach] = [((index * 36 - 90) * Math.PI) / 180, index % 2 ? inner : radius];
      return `${(16 + Math.cos(angle) * reach).toFixed(1)},${(16.5 + Math.sin(angle) * reach).toFixed(1)}`;
    }).join('L');
  return d.shapes(
    name,
    [32, 32],
    path(`M${points(14, 6.6)}Z`, { fill: dark, line: ink, width: 2 }),
    path(`M${points(9.5, 4.4)}Z`, { fill: light }),
  );
};

const filled = (name: string, color: number): AtlasPicture => d.shapes(name, [40, 26], ...barFill([40, 26], color));
const rule = (name: string, size: d.Size, line: string) => d.shapes(name, size, path(line, { fill: gold }));
const button = (name: string, size: d.Size, draw: (size: d.Size, state: number) => Shape[] = lacquerPlainButton) =>
  d.states(name, size, 2, (each, state) => draw(each, state ? 2 : 0));

/** A round button that opens an explanation, at rest and pressed. */
const info = (name: string): AtlasPicture =>
  d.picture(name, [56, 112], (pen) => {
    for (const [state, face] of [lacquerLight, seal].entries()) {
      const middle = 28 + 56 * state;
      paint(pen, [disc(28, middle, 27, { fill: ink }), disc(28, middle, 24, { fill: face, line: gold, width: 2.4 })]);
      write(pen, '?', 28, middle + 2, 38, goldLight, { face: 'hand' });
    }
  });

export const heroPictures = (): AtlasPicture[] => {
  const words = Object.keys(WORDS) as (keyof typeof WORDS)[];
  return [
    ...words.map(card),
    ...words.map(head),
    ...campBadges,
    ...slots(),
    emptySlot(),
    metalStar('icon_star12_copper', '#e0a878', '#a96c42'),
    metalStar('icon_star12_silver', '#eef0ea', '#9aa5a4'),
    metalStar('icon_star12_golden', goldLight, gold),
    d.shapes('WJ_star_gq', [32, 32], ...star([32, 32], 1)),
    d.shapes('WJ_hero_select_gq', [140, 140], ...qualityFrame([140, 140], 5)),
    d.box('WJ_bottom_gq', [80, 80], paper, paperLine),
    d.box('WJ_bottom_01_gq', [80, 80], paperDeep, paperLine),
    d.panel('bg', [160, 160], lacquer, 1),
    filled('WJ_progress_hp_gq', 0),
    filled('WJ_progress_mp_gq', 1),
    filled('WJ_progress_experience_gq', 2),
    d.shapes('WJ_progress_bg_gq', [40, 36], ...bar([40, 36])),
    rule('WJ_division_transverse_01_gq', [240, 4], 'M0,2L120,0L240,2L120,4Z'),
    rule('WJ_division_vertical_gq', [4, 120], 'M2,0L4,60L2,120L0,60Z'),
    button('WJ_btn_01_gq', [168, 60]),
    d.states('WJ_btn_02_gq', [72, 72], 2, (size, state) => closeButton(size, state ? 2 : 0)),
    d.box('WJ_smalltitle_bottom_gq', [200, 48], lacquerLight, gold),
    d.shapes(
      'WJ_ornament_01_gq',
      [48, 48],
      disc(24, 24, 20, { line: gold, width: 3 }),
      disc(24, 24, 9, { fill: seal }),
    ),
    d.states('WJ_tabs_02_gq', [80, 120], 2, (size, state) => sideTab(size, state ? 2 : 0)),
  ];
};

export const equipmentPictures = (): AtlasPicture[] => [
  d.shapes(
    'ZB_bottom_title_gq',
    [360, 84],
    inset([360, 84], 0, 9, { fill: lacquerLight }),
    inset([360, 84], 5, 6, { line: gold, width: 2 }),
  ),
  d.box('ZB_bottom_type_gq', [160, 44], lacquerLight, gold),
  button('ZB_btn_02_gq', [216, 78], sealPlainButton),
  button('ZB_btn_bottom_gq', [216, 78]),
  d.states('ZB_btn_class_gq', [132, 60], 2, (size, state) => tab(size, state ? 2 : 0)),
  info('ZB_btn_tips_gq'),
  button('ZB_btn_top_gq', [168, 60]),
  d.states('ZB_check_bottom_gq', [48, 48], 2, check),
];
