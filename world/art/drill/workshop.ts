/** The flag workshop: a furnace that makes new flags of old ones, pennants of the grades, and the chest of flags. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { chance } from '../chance';
import { drawEmblem, emblem } from '../emblems/emblem';
import { banner } from '../icons/forms';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, group, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';

const { gold, goldLight, ink, jade, lacquer, lacquerLight, mist, night, paper, paperLine, seal } = theme.color;
const ORANGE = theme.quality[4]!;
const NAMES = ['残次', '合格', '稀有', '罕见', '传世', '神话'];

// ---------------------------------------------------------------- the furnace

const SCENE = { width: 960, height: 696, x: 480 };
const bronze = mix(mix(gold, jade, 0.2), lacquerLight, 0.34);
const [shade, shine] = [mix(bronze, ink, 0.42), mix(bronze, goldLight, 0.45)];
const edge = { line: ink, width: 4 };

const tripod: readonly Shape[] = [
  path('M-150,120L-176,252H-126L-104,150ZM150,120L176,252H126L104,150Z', { fill: shade, ...edge }),
  path(
    'M-160,-6V-78Q-160,-94 -144,-94H-104Q-88,-94 -88,-78V-6H-108V-70H-140V-6ZM160,-6V-78Q160,-94 144,-94H104Q88,-94 88,-78V-6H108V-70H140V-6Z',
    { fill: bronze, ...edge },
  ),
  path('M-206,6Q-214,150 -116,182Q0,208 116,182Q214,150 206,6Z', { fill: bronze, ...edge }),
  path('M-203,30Q-206,148 -116,180Q-20,202 40,196Q-130,160 -140,12L-204,6Z', { fill: shade }),
  path('M150,20Q160,110 96,160Q170,138 184,20Z', { fill: shine }),
  path('M-28,176L-34,262H34L28,176Q0,182 -28,176Z', { fill: bronze, ...edge }),
  path('M-216,-14H216Q224,-14 224,-4V14Q224,24 216,24H-216Q-224,24 -224,14V-4Q-224,-14 -216,-14Z', {
    fill: shine,
    ...edge,
  }),
  path('M-196,50Q0,74 196,50M-190,122Q0,152 190,122', { line: mix(shine, goldLight, 0.4), width: 4 }),
  ...[-136, -68, 68, 136].map((x) =>
    path(CLOUD_SCROLL, { line: mix(shine, goldLight, 0.4), width: 2 }, [
      x,
      98 - Math.abs(x) * 0.05,
      x < 0 ? 2.3 : -2.3,
      2.3,
    ]),
  ),
  disc(0, 98, 27, { fill: gold, line: ink, width: 3 }),
  disc(0, 98, 17, { fill: seal, line: ink, width: 3 }),
];

const HEATS = [
  [seal, 1],
  [ORANGE, 0.78],
  [goldLight, 0.52],
  [paper, 0.26],
] as const;
const TONGUE =
  'M-1,0C-1.1,-0.4 -0.5,-0.42 -0.62,-0.78C-0.3,-0.62 -0.24,-0.56 -0.2,-0.5C-0.16,-0.8 0.02,-0.86 0.06,-1C0.2,-0.82 0.3,-0.7 0.26,-0.52C0.4,-0.58 0.5,-0.7 0.66,-0.82C0.56,-0.5 1.1,-0.4 1,0Z';
const fire = (x: number, y: number, width: number, height: number): Shape =>
  group([x, y], ...HEATS.map(([fill, heat]) => path(TONGUE, { fill }, [0, 0, width * heat, height * heat])));

const GREAT_FLAG = 'M850,182H1070L1064,300L1074,420L1030,404L990,440L950,410L908,442L880,408L846,424L856,300Z';

function furnace(pen: Pen): void {
  const { x } = SCENE;
  paint(pen, [
    disc(x, 362, 330, { fill: ORANGE, alpha: 0.14 }),
    disc(x, 392, 240, { fill: ORANGE, alpha: 0.18 }),
    ...Array.from({ length: 26 }, (_, spark) => {
      const of = (what: string) => chance('spark', what + spark);
      return disc(x + (of('x') - 0.5) * 360, 72 + of('y') * 330, 2 + of('r') * 3, {
        fill: spark % 3 ? goldLight : ORANGE,
      });
    }),
    path(`M0,62Q240,92 ${x},62T960,62`, { line: ink, width: 9 }),
    path(`M0,62Q240,92 ${x},62T960,62`, { line: paperLine, width: 4.5 }),
    path('M230,660a250,20 0 1 0 500,0a250,20 0 1 0 -500,0Z', { fill: ink, alpha: 0.5 }),
    fire(x - 58, 654, 46, 84),
    fire(x + 58, 654, 46, 80),
    rect(x - 114, 644, 228, 16, 4, { fill: lacquerLight, line: ink, width: 3 }),
    fire(x, 426, 150, 180),
    group(
      [x - 960, -108],
      path('M955,140H965V500H955Z', { fill: lacquerLight, line: ink, width: 3.4 }),
      path('M960,112L971,136L960,156L949,136Z', { fill: gold, line: ink, width: 3.4 }),
      path('M838,168H1082V182H838Z', { fill: gold, line: ink, width: 3.4 }),
      path(GREAT_FLAG, { fill: ORANGE, line: ink, width: 3.4 }),
      path('M852,183H884L890,300L878,408L848,422L857,300Z', { fill: mix(ORANGE, ink, 0.3) }),
      path('M866,196H1054L1049,300L1056,396', { line: goldLight, width: 3 }),
    ),
  ]);
  write(pen, '虎', x, 192, 164, paper);
  paint(pen, [
    fire(x - 64, 428, 66, 112),
    fire(x + 70, 428, 66, 122),
    fire(x + 2, 428, 76, 98),
    group([x, 430, 0.92], ...tripod),
  ]);
}

// ---------------------------------------------------------------- grades

const PENNANT = [100, 180] as const;
const CLOTH = 'M4,4Q50,13 96,4L94,140L50,174L6,140Z';

const grade = (quality: number): Pictures[string] => ({
  size: [PENNANT[0], PENNANT[1] * 2],
  draw(pen) {
    const dull = mix(night, mist, 0.2);
    [dull, theme.quality[quality]].forEach((cloth, awake) => {
      pen.save();
      pen.translate(0, PENNANT[1] * awake);
      paint(pen, [
        path(CLOTH, { fill: cloth, line: ink, width: 3.4 }),
        path('M14,15Q50,23 86,15L84,135L50,161L16,135Z', { line: awake ? goldLight : mix(dull, mist, 0.4), width: 2 }),
      ]);
      [...NAMES[quality - 1]!].forEach((sign, index) =>
        write(pen, sign, 50, 54 + index * 50, 48, awake ? paper : mix(dull, mist, 0.5)),
      );
      pen.restore();
    });
  },
});

const CHEST = 230;
const chest: Pictures[string] = {
  size: [CHEST, CHEST * 3],
  draw(pen) {
    for (const state of [0, 1, 2]) {
      pen.save();
      pen.translate(0, CHEST * state + (state === 2 ? 4 : 0));
      for (const [x, cloth, sign] of [
        [14, 'purple', '中'],
        [52, 'jade', '巡'],
        [88, 'gold', '虎'],
      ] as const)
        drawEmblem(pen, emblem(...banner(cloth, sign)), x, 6, 118);
      const wood = state === 1 ? mix(lacquerLight, gold, 0.2) : lacquerLight;
      paint(pen, [
        path('M22,112H208L196,212H34Z', { fill: wood, line: ink, width: 3.4 }),
        path('M24,126H82L92,210H36Z', { fill: lacquer }),
        path('M14,102H216V126H14Z', { fill: gold, line: ink, width: 3.4 }),
        path('M98,118H134V156L116,168L98,156Z', { fill: gold, line: ink, width: 3.4 }),
      ]);
      pen.restore();
    }
  },
};

export const workshopPictures: Pictures = {
  furnace: { size: [SCENE.width, SCENE.height], draw: furnace },
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((quality) => [`grade${quality}`, grade(quality)])),
  gradePlate: { size: [100, 78], draw: (pen) => paint(pen, [rect(0, 0, 100, 78, 8, { fill: ink, alpha: 0.9 })]) },
  flagChest: chest,
  noFlag: { size: [260, 260], draw: (pen) => drawEmblem(pen, emblem(...banner('ash', '空')), 0, 0, 260) },
};
