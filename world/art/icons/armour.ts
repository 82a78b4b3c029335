/** Equipment other than weapons: armour, robes, mounts, books, shoes and trinkets. */
import type { Emblem, EmblemPart } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import { bambooBook, boundBook, cord, disc, fringe, pearl, strawSandals } from './forms';
import { type Make, makes } from './weapons';

const MIRROR = 'M256,196a52,52 0 1 0 .1,0Z';

/**
 * Outlines of heavy and light armour, from the plainest to the richest. The richest heavy one has a mirror on its
 * breast.
 */
const plates = ['armor-vest', 'chest-armor', 'lamellar', 'lamellar'] as const;
const mails = ['leather-vest', 'leather-armor', 'scale-mail', 'scale-mail'] as const;

/** Armour whose colours don't follow its grade: the first piece that players have, and pieces of the four spirits. */
const special: Readonly<Record<string, Partial<Make>>> = {
  旧皮甲: { metal: 'clay' },
  四象·玄武甲: { metal: 'bronze', trim: 'ink', glow: 'jade' },
  四象·白虎皮: { metal: 'paper', trim: 'orange', glow: 'steel' },
};

function armour(outlines: typeof plates | typeof mails, name: string, grade: number): Emblem {
  const { metal, trim, shape, glow } = { ...makes[grade - 1]!, ...special[name] };
  const outline = outlines[shape]!;
  return {
    glow,
    parts: [
      [outline, [metal, trim, 'top']],
      ...(shape === 3 && outlines === plates ? ([[MIRROR, grade > 9 ? 'red' : 'gold']] as EmblemPart[]) : []),
    ],
  };
}

/* ---- robes ---- */

const ROBE = 'M196,40L316,40L352,70L492,180L470,330L384,300L376,196L392,486H120L136,196L128,300L42,330L20,180L160,70Z';

/** Colours of cloth and hem, and the sign on the breast, by grade. */
const robes: readonly (readonly [cloth: PaintName, hem: PaintName, sign?: string])[] = [
  ['hemp', 'wood'],
  ['ash', 'darkWood'],
  ['jade', 'paper'],
  ['paper', 'ink'],
  ['ice', 'blue', '云'],
  ['goldLight', 'ink', '易'],
  ['purple', 'goldLight', '绶'],
  ['night', 'goldLight', '宿'],
  ['flame', 'red', '乙'],
  ['red', 'goldLight', '道'],
  ['blue', 'goldLight', '霄'],
  ['ink', 'red', '极'],
];

function robe(cloth: PaintName, hem: PaintName, sign?: string): EmblemPart[] {
  return [
    [ROBE, cloth],
    { mark: 'M196,40L256,196L316,40M256,196L216,300', color: hem, width: 30 },
    { mark: 'M34,316L50,196M478,316L462,196M128,470H384', color: hem, width: 24 },
    ['M130,286H382V330H130Z', hem],
    ...(sign ? ([{ word: sign, color: hem, size: 120, x: 256, y: 400 }] as EmblemPart[]) : []),
  ];
}

/* ---- mounts ---- */

const horses: Readonly<Record<string, readonly [coat: PaintName, mane: PaintName, harness?: PaintName]>> = {
  老马: ['hemp', 'ash'],
  驽马: ['ash', 'darkWood'],
  黄骠: ['goldLight', 'wood'],
  青骢: ['ice', 'darkIron'],
  乌骓: ['ink', 'ash', 'red'],
  白义: ['paper', 'ice', 'blue'],
  渠黄: ['gold', 'paper', 'red'],
  盗骊: ['darkIron', 'ink', 'goldLight'],
  骅骝: ['copper', 'ink', 'goldLight'],
  绿耳: ['jade', 'leaf', 'goldLight'],
  山子: ['wood', 'goldLight', 'red'],
  超影: ['night', 'purple', 'goldLight'],
  腾雾: ['steel', 'ice', 'goldLight'],
  赤兔: ['red', 'flame', 'goldLight'],
  的卢: ['paper', 'ash', 'red'],
  绝影: ['ink', 'purple', 'goldLight'],
  四象·龙驹: ['blue', 'goldLight', 'red'],
};

function horse(name: string, grade: number): Emblem {
  const [coat, mane, harness] = horses[name] ?? horses.驽马!;
  return {
    glow: makes[grade - 1]!.glow,
    parts: [
      ['horse-head', [coat, mane, 'mane']],
      ...(harness
        ? ([
            {
              mark: 'M248,84C262,150 270,210 238,286M346,196C374,206 392,250 380,292M262,168L352,206',
              color: harness,
              width: 20,
            },
          ] as EmblemPart[])
        : []),
    ],
  };
}

/* ---- books ---- */

const COVERS: readonly PaintName[] = [
  'hemp',
  'ash',
  'leaf',
  'jade',
  'blue',
  'night',
  'orange',
  'purple',
  'red',
  'gold',
  'night',
  'red',
];

/* ---- shoes ---- */

const straw: Readonly<Record<string, PaintName>> = { 草鞋: 'hemp', 旧草鞋: 'ash' };
const shoes = {
  布靴: ['rubber-boot', 'night', 'paper'],
  皮靴: ['leather-boot', 'copper', 'wood'],
  铁靴: ['metal-boot', 'iron', 'steel'],
  云履: ['rubber-boot', 'ice', 'blue'],
  鹿靴: ['fur-boot', 'copper', 'paper'],
  虎靴: ['leather-boot', 'orange', 'ink'],
  踏雪: ['fur-boot', 'steel', 'paper'],
  追风: ['wingfoot', 'jade', 'goldLight'],
  登云: ['wingfoot', 'ice', 'paper'],
  步月: ['leather-boot', 'night', 'goldLight'],
  凌霄: ['wingfoot', 'goldLight', 'red'],
  四象·踏云: ['wingfoot', 'blue', 'goldLight'],
} as const satisfies Record<string, readonly [string, PaintName, PaintName]>;

/* ---- trinkets ---- */

const plaque = (color: PaintName): EmblemPart => ['M256,96L392,172V330L256,412L120,330V172Z', color];
const drop = (color: PaintName): EmblemPart => [
  'M256,90C350,190 400,260 376,330C346,424 166,424 136,330C112,260 162,190 256,90Z',
  color,
];
const trinkets: Readonly<Record<string, readonly EmblemPart[]>> = {
  旧木牌: [...cord('hemp'), ['M150,100H362V470H150Z', 'wood'], { word: '安', color: 'ink', size: 190, x: 256, y: 290 }],
  木珠: [['prayer-beads', 'wood']],
  铜环: [...cord('hemp'), disc('copper')],
  银佩: [...cord('blue'), fringe('blue'), plaque('steel'), { word: '福', color: 'night', size: 180, x: 256, y: 254 }],
  玉坠: [...cord('red'), fringe('red'), drop('jade')],
  琥珀: [...cord('darkWood'), fringe('darkWood'), drop('flame')],
  玛瑙: [...cord('goldLight'), fringe('goldLight'), plaque('red')],
  青玉: [...cord('red'), fringe('red'), disc('jade')],
  金锁: [
    ...cord('red'),
    ['M70,130C140,190 372,190 442,130C520,290 400,470 256,470C112,470 -8,290 70,130Z', 'gold'],
    { word: '寿', color: 'red', size: 190, x: 256, y: 324 },
  ],
  明珠: [...cord('goldLight'), fringe('red'), pearl('paper')],
  翡翠: [...cord('goldLight'), fringe('goldLight'), plaque('green')],
  龙珏: [
    ['ring', 'gold', [64, 40, 0.76]],
    ['dragon-spiral', 'jade'],
  ],
  凤佩: [...cord('red'), fringe('red'), ['eagle-emblem', 'flame', [56, 90, 0.78]]],
  传国玉玺: [
    ['sealKnob', 'jade'],
    ['sealBlock', ['jade', 'gold', 'bottom']],
    { word: '受', color: 'red', size: 130, x: 190, y: 394 },
    { word: '命', color: 'red', size: 130, x: 322, y: 394 },
  ],
  四象·灵珠: [
    ...cord('goldLight'),
    fringe('purple'),
    pearl('purple'),
    { mark: 'M256,160a90,90 0 1 0 .1,0Z', color: 'ice', width: 12 },
  ],
};

/** Picture of a piece by its kind, its name, and its grade from 1 to 12; null for a kind that isn't worn. */
export function armourPiece(kind: string, name: string, grade: number): Emblem | null {
  const level = Math.min(Math.max(grade, 1), makes.length);
  const { glow } = makes[level - 1]!;
  if (kind === 'plate') return armour(plates, name, level);
  if (kind === 'mail') return armour(mails, name, level);
  if (kind === 'robe')
    return { glow, parts: name === '四象·星河衣' ? robe('night', 'ice', '星') : robe(...robes[level - 1]!) };
  if (kind === 'horse') return horse(name, level);
  if (kind === 'book') {
    const parts = name === '旧竹简' ? bambooBook('hemp') : boundBook(COVERS[level - 1]!, name.replace('四象·', ''));
    return { glow, parts };
  }
  if (kind === 'boots') {
    if (straw[name]) return { glow, parts: strawSandals(straw[name]) };
    const [outline, color, trim] = shoes[name as keyof typeof shoes] ?? shoes.布靴;
    return { glow, parts: [[outline, [color, trim, 'top']]] };
  }
  if (kind === 'pendant') return { glow, parts: trinkets[name] ?? trinkets.青玉! };
  return null;
}
