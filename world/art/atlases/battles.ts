/** Pictures of battles: the head-up display on the tactics field, the results, the choice box and the duel's boards. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AtlasPicture } from '../atlas';
import { write } from '../canvas';
import { drawEmblem, drawGlyph, emblem } from '../emblems/emblem';
import { bar, barFill, lacquerPlainButton, row, toast } from '../interface/controls';
import { disc, inset, paint, path } from '../interface/shapes';
import { qualityPiece } from './common';
import * as d from './draw';
import { emptySlot, slots } from './heroes';

const { gold, goldLight, ink, jade, lacquer, mist, night, paper, paperDeep, seal } = d;

/** Signs of the weather, each by day, in the evening and at night: sun, clouds, rain, heavy rain, snow, eclipse. */
const WEATHER = ['sun', 'fluffy-cloud', 'heavy-rain', 'lightning-storm', 'snowing', 'eclipse'] as const;
const SKIES = ['#6f9dbd', '#b5784e', night];
const weather = WEATHER.flatMap((glyph, kind) =>
  SKIES.map((sky, hour) => d.roundSign(`weather${hour + 1}_${kind + 1}`, glyph, 64, sky)),
);

const GROUNDS = [
  ['terrain_icon900', 'flame', seal],
  ['terrain_icon901', 'waves', theme.quality[2]],
  ['terrain_icon902', 'mountains', '#8a6a44'],
  ['terrain_icon903', 'whirlwind', jade],
] as const;

const VALUES = ['hearts', 'water-drop', 'broadsword', 'shield', 'wingfoot'] as const;
const VALUE_COLORS = ['red', 'blue', 'steel', 'iron', 'goldLight'] as const;

/** Signs of a unit's commands. The screen writes the words beside them. */
const COMMANDS = [
  ['attack', 'crossed-swords'],
  ['strategy', 'scroll-unfurled'],
  ['prop', 'knapsack'],
  ['wait', 'sands-of-time'],
] as const;
const command = ([name, glyph]: (typeof COMMANDS)[number]): AtlasPicture =>
  d.picture(`command_${name}`, [44, 44], (pen) => drawGlyph(pen, glyph, 0, 0, 44));

/** Large words that the middle of the screen shows for a moment. */
const announcement = (name: string, text: string, face: string, color: string = goldLight): AtlasPicture =>
  d.picture(name, [900, 168], (pen) => {
    paint(pen, toast([900, 168], 0, face));
    write(pen, text, 450, 86, 116, color, { edges: [[mix(face, ink, 0.6), 16]] });
  });

/** Ground of a popup, which is stretched to the size of its content. */
const popup = (name: string) => d.panel(name, [200, 200], mix(lacquer, ink, 0.15), 1);

export const tacticsPictures = (): AtlasPicture[] => [
  ...slots(),
  emptySlot(),
  ...[0, 1, 2, 3, 4, 5, 6].map((quality) => qualityPiece(`head_quality_border0${quality}`, quality)),
  announcement('MyTurnTitle', '我军阶段', mix(jade, ink, 0.35)),
  announcement('EmemyTurnTitle', '敌军阶段', mix(seal, ink, 0.3)),
  d.menuSign('icon2_intelligence', '军情', emblem(['spyglass', 'copper'])),
  d.menuSign('icon2_end', '结束', emblem(['sands-of-time', 'goldLight'])),
  d.menuSign('stayIcon', '待机', emblem(['camping-tent', 'hemp'])),
  d.menuSign('allattackIcon', '合击', emblem(['crossed-swords', 'steel'])),
  d.roundSign('icon1_setup', 'cog', 72),
  d.roundSign('icon_skill', 'secret-book', 96),
  d.roundSign('101', 'secret-book', 72),
  d.roundSign('1', 'light-helm', 120, night),
  ...GROUNDS.map(([name, glyph, face]) => d.roundSign(name, glyph, 48, face)),
  ...weather,
  ...COMMANDS.map(command),
  ...VALUES.map((outline, index) => d.icon(`ui_icon${index + 1}`, emblem([outline, VALUE_COLORS[index]!]), 40)),
  d.states('condition_bg1', [360, 48], 3, (size, state) => [
    inset(size, 1, 7, { fill: lacquer, alpha: 0.85 }),
    disc(24, 24, 10, { fill: state === 2 ? theme.quality[0] : jade, line: ink, width: 2 }),
  ]),
  d.panel('warinfo_bg1', [360, 120], lacquer, 1),
  d.shapes(
    'frame_1',
    [290, 290],
    inset([290, 290], 4, 8, { line: lacquer, width: 8 }),
    inset([290, 290], 9, 5, { line: gold, width: 2 }),
  ),
  d.menuSign('MiniMap', '地图', emblem(['treasure-map', 'hemp'])),
  d.shapes('war_hero_bg1_jd', [40, 24], path('M4,20L20,5L36,20', { line: seal, width: 5 })),
  popup('war_hero_bg1'),
  popup('war_hero_bg2'),
  popup('war_hero_bg3'),
  popup('war_hero_bg6'),
  d.shapes('war_select1', [200, 56], ...row([200, 56], 1)),
  d.shapes('war_xz_box1', [80, 80], inset([80, 80], 3, 10, { line: goldLight, width: 4 })),
  d.shapes('Public_icon_select', [120, 120], inset([120, 120], 3, 12, { line: goldLight, width: 5 })),
  d.box('WJ_bottom_01_gq', [80, 80], paperDeep, d.paperLine),
  d.states('button_hide', [60, 60], 2, (size, state) => [
    ...lacquerPlainButton(size, state ? 2 : 0),
    path('M18,22L30,34L42,22', { line: goldLight, width: 5 }),
  ]),
];

export const battlePictures = (): AtlasPicture[] => [
  announcement('Result_title_win', '大获全胜', mix(seal, ink, 0.15), goldLight),
  announcement('Result_title_lose', '败北', mix(night, ink, 0.2), mist),
  d.panel('Battle_title_bg', [240, 200], mix(lacquer, ink, 0.15), 2),
];

export const choicePictures = (): AtlasPicture[] => [
  d.panel('bg', [600, 280], lacquer, 2),
  d.shapes('choice_bg', [420, 40], inset([420, 40], 2, 8, { fill: paper, line: gold, width: 1.5 })),
];

const board = (name: string, face: string): AtlasPicture => d.panel(name, [960, 293], mix(face, ink, 0.45), 2);

const hero = (name: string, face: string): AtlasPicture =>
  d.picture(name, [500, 500], (pen) => {
    paint(pen, [disc(250, 250, 230, { fill: mix(face, ink, 0.3) }), disc(250, 250, 216, { line: gold, width: 3 })]);
    drawEmblem(pen, emblem(['light-helm', 'steel']), 90, 80, 320);
  });

export const duelPictures = (): AtlasPicture[] => [
  board('img_zc_blue', theme.camp.魏),
  board('img_zc_red', seal),
  hero('img_left_hero', theme.camp.魏),
  hero('img_right_hero', seal),
  d.roundSign('img_zc_xdbz', 'flying-flag', 64),
  d.icon('img_zc_blood_icon', emblem(['hearts', 'red']), 32),
  d.icon('img_zc_troops_icon', emblem(['spears', 'steel']), 32),
  d.icon('img_zc_gj', emblem(['broadsword', 'steel']), 32),
  d.icon('img_zc_fy', emblem(['shield', 'iron']), 32),
  d.icon('img_zc_dx', emblem(['mountains', 'wood']), 32),
  d.roundSign('img_zc_bzkz', 'crossed-swords', 64, seal),
  d.shapes('img_zc_tx1', [120, 8], path('M0,4L60,0L120,4L60,8Z', { fill: gold })),
  ...(['blood', 'troops'] as const).flatMap((kind, color) => [
    d.shapes(`img_zc_${kind}_d`, [300, 36], ...bar([300, 36])),
    d.shapes(kind === 'blood' ? 'img_zc_blood' : 'img_zc_troops_bl', [290, 26], ...barFill([290, 26], color ? 3 : 0)),
  ]),
];
