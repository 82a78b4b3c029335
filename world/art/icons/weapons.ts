/** Swords, blades, spears, bows, fans and staffs in twelve grades, and famous weapons with a look of their own. */
import type { Emblem, EmblemPart } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import type { ShapePlace } from '../interface/shapes';

type Path = `M${string}`;

/** Materials and richness of a piece. */
export interface Make {
  metal: PaintName;
  trim: PaintName;
  grip: PaintName;
  /** Number of the shape. 0 is the plainest. */
  shape: 0 | 1 | 2 | 3;
  tassel?: PaintName;
  glow?: PaintName;
}

/** Materials by grade, the lowest first. */
export const makes: readonly Make[] = [
  { metal: 'ash', trim: 'wood', grip: 'wood', shape: 0 },
  { metal: 'bronze', trim: 'copper', grip: 'wood', shape: 0 },
  { metal: 'iron', trim: 'iron', grip: 'darkWood', shape: 1 },
  { metal: 'steel', trim: 'copper', grip: 'darkWood', shape: 1, tassel: 'leaf' },
  { metal: 'darkIron', trim: 'steel', grip: 'ink', shape: 2 },
  { metal: 'ice', trim: 'steel', grip: 'blue', shape: 2, tassel: 'blue' },
  { metal: 'flame', trim: 'red', grip: 'ink', shape: 2, tassel: 'red' },
  { metal: 'purple', trim: 'goldLight', grip: 'night', shape: 3, tassel: 'purple' },
  { metal: 'jade', trim: 'gold', grip: 'red', shape: 3, tassel: 'red' },
  { metal: 'goldLight', trim: 'red', grip: 'darkWood', shape: 3, tassel: 'red', glow: 'goldLight' },
  { metal: 'night', trim: 'goldLight', grip: 'purple', shape: 3, tassel: 'goldLight', glow: 'ice' },
  { metal: 'bone', trim: 'copper', grip: 'red', shape: 3, tassel: 'red', glow: 'flame' },
];

const placed = (parts: readonly EmblemPart[], at: ShapePlace): EmblemPart[] =>
  parts.map((part) => ('length' in part ? [part[0], part[1], at] : { ...part, at }));

/** Places parts that are drawn upright around 0, 0, and leans them to the right. */
const leant = (parts: readonly EmblemPart[]) => placed(parts, [250, 262, 0.94, 0.94, 45]);
/** Does the same for weapons on poles, but larger. A part of the pole is cut off, so that the head can be seen well. */
const headFirst = (parts: readonly EmblemPart[]) => placed(parts, [200, 312, 1.18, 1.18, 45]);

const ball = (y: number, r: number): Path => `M${-r},${y}a${r},${r} 0 1 0 ${r * 2},0a${r},${r} 0 1 0 ${-r * 2},0Z`;
const ring = (y: number, r: number, hole: number): Path =>
  `${ball(y, r)}M${-hole},${y}a${hole},${hole} 0 1 1 ${hole * 2},0a${hole},${hole} 0 1 1 ${-hole * 2},0Z`;

/* ---- swords: two edges, straight ---- */

const SWORDS: readonly Path[] = [
  'M0,-292L40,-226L36,110H-36L-40,-226Z',
  'M0,-326L42,-250L38,110H-38L-42,-250Z',
  'M0,-330C32,-284 48,-240 38,-150C30,-90 32,-20 44,110H-44C-32,-20 -30,-90 -38,-150C-48,-240 -32,-284 0,-330Z',
  'M0,-336L40,-270L34,-206L54,-160L40,-100L52,110H-52L-40,-100L-54,-160L-34,-206L-40,-270Z',
];
const GUARDS: readonly Path[] = [
  'M-84,106H84V146H-84Z',
  'M-96,100Q0,124 96,100L88,146Q0,160 -88,146Z',
  'M0,96C44,96 84,84 112,112C112,142 84,158 60,146C36,136 20,150 0,150C-20,150 -36,136 -60,146C-84,158 -112,142 -112,112C-84,84 -44,96 0,96Z',
  'M0,110C44,62 104,64 134,104C118,110 112,128 118,152C74,136 44,166 0,166C-44,166 -74,136 -118,152C-112,128 -118,110 -134,104C-104,64 -44,62 0,110Z',
];
const GRIP: Path = 'M-24,146H24L20,272H-20Z';

/** Tassel on the end of a grip, in the lower left corner. */
const tassel = (color: PaintName): EmblemPart[] => [
  { rod: 'M66,452C96,470 110,440 140,452', color, width: 14 },
  ['M126,436L158,442C190,462 206,480 214,506C190,502 176,506 164,512C150,494 132,470 126,436Z', color],
];

function sword({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  return [
    ...(hanging ? tassel(hanging) : []),
    ...leant([
      [GRIP, grip],
      [SWORDS[shape]!, metal],
      { mark: `M0,${shape ? -250 : -210}V96`, color: shape === 0 ? 'ink' : trim, width: 10 },
      [GUARDS[shape]!, trim],
      [ball(286, shape > 1 ? 34 : 28), trim],
    ]),
  ];
}

/* ---- blades: one edge, a ring at the end ---- */

const BLADES: readonly Path[] = [
  'M-34,-286L34,-318L38,120H-34Z',
  'M-46,-240C-20,-270 20,-310 58,-330C56,-200 52,0 44,120H-36C-36,0 -34,-140 -46,-240Z',
  'M-66,-196C-30,-220 26,-270 70,-332C86,-210 76,-60 44,120H-34C-38,20 -40,-90 -66,-196Z',
  'M-88,-176C-50,-180 -40,-214 -62,-244C-10,-240 40,-280 74,-336C104,-200 84,-50 46,120H-34C-36,20 -50,-90 -88,-176Z',
];

function blade({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  return [
    ...(hanging ? tassel(hanging) : []),
    ...leant([
      ['M-22,146H22L18,250H-18Z', grip],
      [BLADES[shape]!, metal],
      { mark: shape < 2 ? 'M-6,-220V100' : 'M4,-190C22,-90 16,20 6,100', color: trim, width: 9 },
      [shape < 2 ? 'M-72,112H72V148H-72Z' : 'M-84,118C-40,92 40,92 84,118C70,152 -70,152 -84,118Z', trim],
      [ring(284, 42, 17), trim],
    ]),
  ];
}

/* ---- spears: a large head on a piece of its pole ---- */

const HEADS: readonly Path[] = [
  'M0,-334C48,-250 52,-200 24,-118H-24C-52,-200 -48,-250 0,-334Z',
  'M0,-344L56,-212L26,-112H-26L-56,-212Z',
  'M0,-348C30,-270 72,-230 56,-176C48,-150 34,-140 28,-108H-28C-34,-140 -48,-150 -56,-176C-72,-230 -30,-270 0,-348Z',
  'M0,-350L44,-240L34,-190L86,-222C92,-160 60,-130 28,-104H-28C-60,-130 -92,-160 -86,-222L-34,-190L-44,-240Z',
];

const pole = (color: PaintName): EmblemPart => ['M-15,-90H15V226H-15Z', color];
const collar = (color: PaintName): EmblemPart => ['M-34,-118H34V-78H-34Z', color];
const mane = (color: PaintName): EmblemPart => [
  'M-30,-92C-56,-46 -66,-12 -62,34L-36,10L-20,46L0,16L20,46L36,10L62,34C66,-12 56,-46 30,-92Z',
  color,
];

function spear({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  return headFirst([
    pole(grip),
    ...(hanging ? [mane(hanging)] : []),
    [HEADS[shape]!, metal],
    { mark: 'M0,-280V-130', color: trim, width: 10 },
    collar(trim),
  ]);
}

/* ---- bows ---- */

/** Outlines of the bows' wood. Its back points to the upper left. */
const BOWS: readonly Path[] = [
  'M92,470C20,300 90,90 300,36C360,22 420,30 470,92',
  'M80,482C104,446 70,420 66,360C56,200 200,56 360,66C420,70 446,104 482,80',
  'M60,492C110,470 82,424 74,370C50,200 200,50 370,74C424,82 470,110 492,60',
  'M60,492C110,470 82,424 74,370C50,200 200,50 370,74C424,82 470,110 492,60',
];

function bow({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  return [
    { rod: shape ? 'M72,484L484,72' : 'M92,470L470,92', color: 'paper', width: 4 },
    { rod: BOWS[shape]!, color: metal, width: 34 },
    { rod: 'M122,214C136,176 176,136 214,122', color: grip, width: 46 },
    { mark: 'M104,262C106,250 110,240 114,230M230,112C242,106 254,104 264,102', color: trim, width: 16 },
    ...(shape === 3
      ? ([
          ['M40,512L20,424L96,440Z', trim],
          ['M512,40L424,20L440,96Z', trim],
        ] as EmblemPart[])
      : []),
    { rod: 'M170,170L446,446', color: 'hemp', width: 12 },
    ['M96,96L206,142L142,206Z', shape > 1 ? trim : 'steel'],
    ['M410,378L486,404L494,494L404,486L378,410L432,432Z', hanging ?? 'paper'],
  ];
}

/* ---- fans of feathers ---- */

const FEATHER: Path = 'M0,0C-46,-60 -54,-190 0,-300C54,-190 46,-60 0,0Z';

function fan({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  const spread = shape < 2 ? [-52, -26, 0, 26, 52] : [-66, -44, -22, 0, 22, 44, 66];
  const outside = [...spread].sort((a, b) => Math.abs(b) - Math.abs(a));
  return [
    ...outside.flatMap((angle): EmblemPart[] => {
      const at = [256, 356, 1, 1.06 - Math.abs(angle) / 500, angle] as const;
      return [
        [FEATHER, metal, at],
        { mark: 'M0,-30V-250', color: 'ink', width: 7, at },
        ...(shape
          ? [{ mark: 'M0,-296C-30,-232 -26,-214 0,-200C26,-214 30,-232 0,-296Z' as Path, color: trim, at }]
          : []),
      ];
    }),
    ['M178,316C210,280 302,280 334,316L296,400H216Z', trim],
    [shape > 2 ? 'M256,316L290,346L256,376L222,346Z' : 'M236,330H276V360H236Z', hanging ?? grip],
    ['M236,396H276V494H236Z', grip],
  ];
}

/* ---- staffs ---- */

const STAFF_HEADS: readonly (readonly EmblemPart[])[] = [
  [
    [
      'M-20,-330C-70,-300 -64,-230 -22,-196H22C44,-214 58,-240 40,-262C20,-284 -10,-262 2,-244C-30,-250 -28,-300 20,-296Z',
      'wood',
    ],
  ],
  [
    [
      'M0,-190C-70,-190 -74,-270 -30,-286C-16,-292 -14,-306 -18,-330H18C14,-306 16,-292 30,-286C74,-270 70,-190 0,-190Z',
      'copper',
    ],
  ],
  [[ring(-254, 76, 38), 'steel']],
  [[ring(-254, 84, 46), 'gold']],
];

function staff({ metal, trim, grip, shape, tassel: hanging }: Make): EmblemPart[] {
  const [[outline]] = STAFF_HEADS[shape] as [[Path, PaintName]];
  return headFirst([
    ['M-17,-196H17V226H-17Z', grip],
    ...(hanging ? [mane(hanging)] : []),
    [outline, metal],
    ...(shape > 1 ? ([[ball(-254, 30), trim]] as EmblemPart[]) : []),
    ['M-36,-196H36V-150H-36Z', trim],
    { mark: 'M-14,110H14M-14,144H14', color: trim, width: 12 },
  ]);
}

const kinds = { sword, blade, spear, bow, fan, staff } satisfies Record<string, (make: Make) => EmblemPart[]>;
type WeaponKind = keyof typeof kinds;
export const isWeaponKind = (kind: string): kind is WeaponKind => Object.hasOwn(kinds, kind);

/* ---- famous weapons, and the first ones that players have ---- */

const best = makes.at(-1)!;

/** Weapons with a look of their own, by name. */
const famous: Readonly<Record<string, Emblem>> = {
  旧铁剑: { parts: sword({ ...makes[0]!, metal: 'clay' }) },
  旧长枪: { parts: spear({ ...makes[0]!, metal: 'clay' }) },
  青龙偃月刀: {
    glow: 'jade',
    parts: headFirst([
      pole('red'),
      mane('red'),
      [
        'M-30,-96C-34,-160 -60,-180 -96,-190C-70,-210 -60,-232 -66,-262C-20,-270 10,-300 34,-350C100,-270 110,-170 40,-96Z',
        ['steel', 'jade', 'bottom'],
      ],
      { mark: 'M28,-300C74,-240 78,-170 32,-120', color: 'jade', width: 14 },
      collar('gold'),
    ]),
  },
  丈八蛇矛: {
    glow: 'steel',
    parts: headFirst([
      pole('ink'),
      mane('ink'),
      [
        'M10,-354C20,-322 64,-312 54,-272C44,-236 8,-240 22,-212C34,-186 70,-180 58,-142C52,-122 34,-122 28,-104H-28C-22,-130 0,-140 -8,-160C-18,-184 -58,-186 -52,-224C-46,-260 -6,-256 -16,-280C-26,-304 -18,-330 10,-354Z',
        'steel',
      ],
      collar('copper'),
    ]),
  },
  龙胆亮银枪: {
    glow: 'ice',
    parts: headFirst([
      pole('steel'),
      mane('red'),
      [HEADS[1]!, 'steel'],
      { mark: 'M0,-284V-130', color: 'ice', width: 12 },
      [
        'M0,-140C40,-150 66,-130 74,-96C50,-104 40,-84 34,-66H-34C-40,-84 -50,-104 -74,-96C-66,-130 -40,-150 0,-140Z',
        'gold',
      ],
    ]),
  },
  方天画戟: {
    glow: 'red',
    parts: headFirst([
      pole('red'),
      mane('purple'),
      ['M52,-250C110,-230 128,-190 118,-130C104,-150 84,-160 52,-160Z', 'steel'],
      ['M-52,-250C-110,-230 -128,-190 -118,-130C-104,-150 -84,-160 -52,-160Z', 'steel'],
      { rod: 'M-60,-226H60M-60,-180H60', color: 'gold', width: 12 },
      [HEADS[0]!, 'steel'],
      collar('gold'),
    ]),
  },
  雌雄双股剑: {
    glow: 'goldLight',
    parts: [
      ...([-1, 1] as const).flatMap((side) =>
        placed(
          [
            [GRIP, side > 0 ? 'red' : 'blue'],
            [SWORDS[1]!, 'steel'],
            { mark: 'M0,-250V96', color: 'gold', width: 10 },
            [GUARDS[2]!, 'gold'],
            [ball(286, 30), 'gold'],
          ],
          [256, 250, 0.92, 0.92, side * 38],
        ),
      ),
    ],
  },
  倚天剑: {
    glow: 'steel',
    parts: sword({ ...best, metal: 'steel', trim: 'gold', grip: 'blue', shape: 2, tassel: 'blue' }),
  },
  古锭刀: {
    glow: 'red',
    parts: blade({ ...best, metal: 'copper', trim: 'gold', grip: 'red', shape: 1, tassel: 'red' }),
  },
  鹤羽扇: { glow: 'steel', parts: fan({ ...best, metal: 'paper', trim: 'ink', grip: 'darkWood', tassel: 'red' }) },
  落日神弓: { glow: 'flame', parts: bow({ ...best, metal: 'red', trim: 'gold', grip: 'ink', tassel: 'goldLight' }) },
  月华剑: {
    glow: 'ice',
    parts: sword({ ...best, metal: 'ice', trim: 'steel', grip: 'night', shape: 1, tassel: 'steel' }),
  },
  四象·青锋: {
    glow: 'jade',
    parts: sword({ ...best, metal: 'jade', trim: 'goldLight', grip: 'leaf', tassel: 'leaf' }),
  },
  四象·白虎牙: {
    glow: 'steel',
    parts: blade({ ...best, metal: 'bone', trim: 'ink', grip: 'orange', tassel: 'orange' }),
  },
  四象·苍龙角: {
    glow: 'blue',
    parts: spear({ ...best, metal: 'blue', trim: 'goldLight', grip: 'night', tassel: 'blue' }),
  },
  四象·朱雀翎: { glow: 'flame', parts: bow({ ...best, metal: 'flame', trim: 'red', grip: 'red', tassel: 'red' }) },
  四象·凤羽: { glow: 'flame', parts: fan({ ...best, metal: 'red', trim: 'goldLight', grip: 'gold', tassel: 'flame' }) },
  四象·龟卜: {
    glow: 'bronze',
    parts: staff({ ...best, metal: 'bronze', trim: 'bone', grip: 'night', tassel: 'bronze' }),
  },
};

/** Picture of a weapon by its kind, its name, and its grade from 1 to 12. */
export function weapon(kind: WeaponKind, name: string, grade: number): Emblem {
  const make = makes[Math.min(Math.max(grade, 1), makes.length) - 1]!;
  return famous[name] ?? { parts: kinds[kind](make), glow: make.glow };
}
