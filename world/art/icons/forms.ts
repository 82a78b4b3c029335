/** Forms that many goods share: jars, plates, letters, jewels, books. Colours and characters tell the goods apart. */
import type { EmblemPart } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import type { ShapePlace } from '../interface/shapes';

export const word = (text: string, color: PaintName, size: number, x = 256, y = 256): EmblemPart => ({
  word: text,
  color,
  size,
  x,
  y,
});

/** Text in two columns. The right one is read first. */
export const twoColumns = (text: string, color: PaintName, size: number): EmblemPart[] => {
  const characters = [...text];
  const half = Math.ceil(characters.length / 2);
  return [
    word(characters.slice(0, half).join(''), color, size, 256 + size * 0.54, 256),
    word(characters.slice(half).join(''), color, size, 256 - size * 0.54, 256),
  ];
};

export const jar = (clay: PaintName, sign: string, ink: PaintName = 'ink'): EmblemPart[] => [
  ['covered-jar', clay],
  ['M176,230H336V390H176Z', 'paper'],
  word(sign, ink, 130, 256, 312),
];

/** A jar under a red cloth. */
export const wine = (sign: string, clay: PaintName = 'clay'): EmblemPart[] => [
  ['M120,180C40,260 50,420 150,484H362C462,420 472,260 392,180Z', clay],
  ['M256,190L376,310L256,430L136,310Z', 'red'],
  word(sign, 'goldLight', 126, 256, 312),
  [
    'M150,190C120,120 160,60 200,40C230,24 282,24 312,40C352,60 392,120 362,190C330,170 290,200 256,184C222,200 182,170 150,190Z',
    'red',
  ],
  { rod: 'M150,128C210,150 302,150 362,128', color: 'goldLight', width: 12 },
];

/** Four pills in a dish. The front one has a sign. */
export const pill = (color: PaintName, sign: string): EmblemPart[] => [
  pearl(color, [-34, 76, 0.66]),
  pearl(color, [208, 76, 0.66]),
  pearl(color, [87, -66, 0.66]),
  ['M26,342C150,392 362,392 486,342C470,440 392,486 256,486C120,486 42,440 26,342Z', 'paper'],
  { mark: 'M62,392C160,432 352,432 450,392', color: 'blue', width: 12 },
  pearl(color, [87, 128, 0.66]),
  word(sign, color === 'goldLight' ? 'red' : 'paper', 118, 256, 298),
];

export const strip = (text: string, paper: PaintName = 'goldLight'): EmblemPart[] => [
  ['M146,16H366V496H146Z', paper],
  { mark: 'M170,40H342V472H170Z', color: 'red', width: 8 },
  word(text, 'red', text.length > 1 ? 150 : 180),
];

export const plate = (metal: PaintName, text: string, ink: PaintName = 'paper'): EmblemPart[] => [
  ['order', metal],
  { mark: 'M150,176H362V438H150Z', color: ink, width: 10 },
  word(text, ink, text.length > 1 ? 124 : 184, 256, 308),
];

/** A banner on a pole, with a character on it. */
export const banner = (cloth: PaintName, text: string, hem: PaintName = 'goldLight'): EmblemPart[] => [
  { rod: 'M96,20V496', color: 'darkWood', width: 22 },
  [
    'M112,40C200,20 250,80 340,56C400,40 440,50 480,64L430,190L480,320C420,300 390,310 340,322C250,340 200,290 112,310Z',
    cloth,
  ],
  { mark: 'M112,66C200,46 250,106 340,82M112,284C200,264 250,314 340,296', color: hem, width: 12 },
  word(text, hem, 190, 276, 190),
];

export const coin = (metal: PaintName, x = 0, y = 0, scale = 1): EmblemPart[] => [
  ['coin', metal, [x, y, scale]],
  { mark: 'M256,76a180,180 0 1 0 .1,0Z', color: 'ink', width: 8, at: [x, y, scale] },
];

export const ingot = (place: ShapePlace = [0, 0]): EmblemPart[] => [
  ['ingotTop', 'goldLight', place],
  ['ingot', 'gold', place],
];

export const letter = (name: string): EmblemPart[] => [
  ['letter', 'goldLight'],
  ['letterStrip', 'paper'],
  word(name, 'ink', name.length > 2 ? 104 : 118, 256, 240),
  { mark: 'M206,420H306V470H206Z', color: 'red' },
];

/** A map of a place, rolled at both ends. */
export const chart = (place: string): EmblemPart[] => [
  ['M60,76H452V436H60Z', 'paper'],
  { mark: 'M70,330C130,260 170,300 210,250C260,190 330,260 442,180', color: 'water', width: 20 },
  { mark: 'M92,200L130,130L168,200ZM340,400L382,324L424,400Z', color: 'leaf' },
  { mark: 'M110,380L210,340M250,330L330,300', color: 'red', width: 10 },
  ['M24,52H84V460H24Z', 'darkWood'],
  ['M428,52H488V460H428Z', 'darkWood'],
  word(place, 'ink', place.length > 2 ? 112 : 140, 256, 256),
];

export const sachet = (silk: PaintName, sign: string): EmblemPart[] => [
  { rod: 'M256,20V130', color: 'goldLight', width: 16 },
  fringe('red', [0, 0]),
  ['M256,110C300,160 420,170 420,270C420,370 330,410 256,410C182,410 92,370 92,270C92,170 212,160 256,110Z', silk],
  word(sign, 'goldLight', 150, 256, 276),
];

/** Lots of bamboo, each with a red flower and a line of writing, in a tube of lacquer. */
export const lots = (tube: PaintName, sign: string): EmblemPart[] => [
  ...[-20, 20, 0].flatMap((turn): EmblemPart[] => {
    const at: ShapePlace = [256, turn ? 420 : 400, 1, 1, turn];
    return [
      ['M-33,40V-350Q0,-384 33,-350V40Z', 'goldLight', at],
      { mark: 'M0,-334a15,15 0 1 0 .1,0Z', color: 'red', at },
      { mark: 'M0,-284V-200', color: 'ink', width: 9, at },
    ];
  }),
  ['M146,206H366V464Q256,504 146,464Z', tube],
  { rod: 'M152,238H360', color: 'gold', width: 12 },
  { rod: 'M152,422Q256,460 360,422', color: 'gold', width: 12 },
  word(sign, 'goldLight', 130, 256, 336),
];

export const tag = (wood: PaintName, text: string): EmblemPart[] => [
  { rod: 'M256,110C200,60 230,16 256,16C282,16 312,60 256,110', color: 'red', width: 12 },
  ['M170,84H342L392,134V496H120V134Z', wood],
  word(text, 'goldLight', 150, 256, 312),
];

export const fruit = (skin: PaintName, sign: string): EmblemPart[] => [
  ['M250,130C270,60 350,20 430,40C420,110 350,150 250,130Z', 'leaf'],
  ['M256,120C340,70 470,130 462,280C456,400 350,486 256,486C162,486 56,400 50,280C42,130 172,70 256,120Z', skin],
  { mark: 'M256,124C220,200 216,260 236,320', color: 'ink', width: 10 },
  word(sign, 'paper', 170, 290, 310),
];

export const bowl = (what: PaintName, china: PaintName = 'ice'): EmblemPart[] => [
  ['M60,230C90,150 422,150 452,230Z', what],
  ['M40,226H472C472,360 400,430 330,444V478H182V444C112,430 40,360 40,226Z', china],
  { mark: 'M90,290C180,330 332,330 422,290', color: 'blue', width: 14 },
];

/** Two sandals of plaited straw. */
export const strawSandals = (straw: PaintName, strap: PaintName = 'wood'): EmblemPart[] =>
  [0, 222].flatMap((x): EmblemPart[] => [
    [`M${x + 145},40c70,0 96,74 88,170c-8,90 14,250 -88,262c-102,-12 -80,-172 -88,-262c-8,-96 18,-170 88,-170Z`, straw],
    {
      mark: `M${x + 74},110c40,20 102,20 142,0m-146,190c40,20 102,20 146,0m-140,56c40,20 98,20 136,0`,
      color: strap,
      width: 9,
    },
    {
      rod: `M${x + 62},270C${x + 90},200 ${x + 130},160 ${x + 145},120C${x + 160},160 ${x + 200},200 ${x + 228},270`,
      color: strap,
      width: 22,
    },
  ]);

export const lantern = (paper: PaintName): EmblemPart[] => [
  { rod: 'M256,10V70', color: 'darkWood', width: 16 },
  ['M232,400H280L296,500H216Z', 'goldLight'],
  ['M256,80C420,80 470,160 470,240C470,330 420,400 256,400C92,400 42,330 42,240C42,160 92,80 256,80Z', paper],
  {
    mark: 'M256,90V390M170,100C130,180 130,300 170,384M342,100C382,180 382,300 342,384',
    color: 'goldLight',
    width: 10,
  },
  ['M176,62H336V98H176ZM176,386H336V422H176Z', 'gold'],
];

/* ---- jewels and books ---- */

export const cord = (color: PaintName): EmblemPart[] => [
  { rod: 'M186,14C196,70 230,90 256,100C282,90 316,70 326,14', color, width: 14 },
];
export const fringe = (color: PaintName, at?: ShapePlace): EmblemPart => [
  'M206,396H306L326,506L292,488L256,508L220,488L186,506Z',
  color,
  at,
];
/** A disc of jade with a hole in its middle. */
export const disc = (color: PaintName, at?: ShapePlace): EmblemPart => [
  'M96,250a160,160 0 1 0 320,0a160,160 0 1 0 -320,0ZM206,250a50,50 0 1 1 100,0a50,50 0 1 1 -100,0Z',
  color,
  at,
];
export const pearl = (color: PaintName, at?: ShapePlace): EmblemPart => ['M256,104a146,146 0 1 0 .1,0Z', color, at];

/** A book bound with thread. Its title stands on a strip of paper. */
export function boundBook(cover: PaintName, title: string): EmblemPart[] {
  return [
    ['M86,44H446V484H86Z', 'paper'],
    ['M66,24H426V464H66Z', cover],
    { mark: 'M378,24V464M378,70H426M378,160H426M378,328H426M378,418H426', color: 'paper', width: 9 },
    ['M104,66H232V400H104Z', 'paper'],
    { word: title, color: 'ink', size: title.length > 3 ? 80 : title.length > 2 ? 104 : 128, x: 168, y: 232 },
  ];
}

/** A book of bamboo slips, from the time before paper. */
export const bambooBook = (color: PaintName): EmblemPart[] => [
  ['slips', color],
  ['slipCords', 'red'],
];
