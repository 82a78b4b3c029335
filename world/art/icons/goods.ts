/** Pictures of items, by their kind. */
import type { EmblemPart } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import {
  banner,
  boundBook,
  chart,
  coin,
  cord,
  disc,
  fringe,
  fruit,
  ingot,
  jar,
  lantern,
  letter,
  lots,
  pill,
  plate,
  sachet,
  strip,
  tag,
  twoColumns,
  wine,
  word,
} from './forms';
import { cargo, singles } from './singles';

/* ---- crops: the colour tells the kind, the size tells the quality ---- */

const CROPS: Readonly<Record<string, readonly [sign: string, color: PaintName]>> = {
  稻谷: ['稻', 'goldLight'],
  经验树: ['经', 'rose'],
  武力树: ['武', 'red'],
  耐力树: ['耐', 'orange'],
  智力树: ['智', 'blue'],
  灵力树: ['灵', 'purple'],
  敏捷树: ['敏', 'green'],
  幸运树: ['幸', 'gold'],
  河蚌: ['蚌', 'paper'],
};

/** Places above the pot for ripe fruits. */
const RIPE = [
  [256, 74],
  [120, 190],
  [392, 190],
] as const;

function seedling(name: string, quality: number): EmblemPart[] {
  const [sign, color] = CROPS[name.replace(/.苗$/, '')] ?? CROPS.稻谷!;
  const reach = 0.62 + quality * 0.1;
  const leaf = (turn: number): EmblemPart => [
    'M0,0C-60,-70 -50,-170 0,-240C50,-170 60,-70 0,0Z',
    'leaf',
    [256, 300, reach, reach, turn],
  ];
  const leaves = [-62, 62, ...(quality > 2 ? [-28, 28] : []), 0].map(leaf);
  const ripe = RIPE.slice(0, quality - 1).map(([x, y]): EmblemPart => ['M0,-34a34,34 0 1 0 .1,0Z', color, [x, y]]);
  return [
    ...(sign === '蚌' ? [['oyster-pearl', 'ice', [86, 10, 0.66]] satisfies EmblemPart] : leaves),
    ...ripe,
    ['M110,292H402V352H380L346,492H166L132,352H110Z', 'clay'],
    word(sign, 'paper', 112, 256, 414),
  ];
}

const TOKENS: Readonly<Record<string, readonly [PaintName, string]>> = {
  离线令: ['leaf', '离'],
  侦察令: ['night', '察'],
  青铜军令: ['bronze', '令'],
  白银军令: ['iron', '令'],
  黄金军令: ['gold', '令'],
  扫荡令: ['red', '扫'],
  耕作令: ['wood', '耕'],
  挑战令: ['orange', '战'],
  夺取令: ['purple', '夺'],
  刷新令: ['blue', '新'],
  补签令: ['jade', '补'],
  重铸令: ['copper', '铸'],
  转职令: ['red', '转'],
  军令: ['darkIron', '军'],
};

const FRUITS: Readonly<Record<string, PaintName>> = {
  武: 'red',
  智: 'blue',
  耐: 'orange',
  灵: 'purple',
  敏: 'green',
  幸: 'gold',
  经: 'rose',
};
const SERIES: Readonly<Record<string, PaintName>> = { 孙: 'night', 六: 'red', 三: 'leaf', 太: 'gold' };
const TIERS: readonly PaintName[] = ['ash', 'hemp', 'leaf', 'blue', 'purple', 'orange', 'red'];

/** The first character of a name; below it, the characters behind its dot. */
const first = (name: string) => [...name][0] ?? '';
const behindDot = (name: string) => name.split('·')[1] ?? name;

type Kind = (name: string, quality: number) => readonly EmblemPart[];

const plain =
  (...parts: readonly EmblemPart[]): Kind =>
  () =>
    parts;

const HOURS: Readonly<Record<string, string>> = { 一刻: '刻', 一个时辰: '时', 四个时辰: '四' };

const quickener: Kind = (name) => {
  const parts: readonly EmblemPart[] = name.startsWith('研')
    ? [
        { rod: 'M256,300V150', color: 'red', width: 18 },
        { rod: 'M256,130C200,90 310,70 256,20', color: 'ash', width: 12 },
        ['M100,290H412L380,450H400V484H112V450H132Z', 'bronze'],
      ]
    : name.startsWith('操')
      ? [['drum', ['red', 'goldLight', 'top']]]
      : [['covered-jar', 'jade']];
  return [...parts, ['M340,340H504V504H340Z', 'red'], word(HOURS[behindDot(name)] ?? '时', 'paper', 136, 422, 424)];
};

/** Drawings by the kind of an item: its picture's name without the number. */
export const iconKinds = {
  jar: (name) => {
    const looks: Readonly<Record<string, readonly [PaintName, string, PaintName?]>> = {
      金创药: ['clay', '药'],
      百草露: ['jade', '露'],
      铁衣膏: ['darkIron', '膏'],
      火油罐: ['ink', '火', 'red'],
      石脂: ['ink', '石'],
      桐油: ['hemp', '桐'],
      生漆: ['red', '漆'],
      蜂蜜: ['gold', '蜜'],
      猪血: ['red', '血'],
    };
    return jar(...(looks[name] ?? (['clay', first(name)] as const)));
  },
  pill: (name) => {
    const looks: Readonly<Record<string, PaintName>> = { 九转还魂丹: 'goldLight', 凝神丹: 'blue', 太乙丹: 'purple' };
    return pill(looks[name] ?? 'red', [...name].at(-2)!);
  },
  powder: (name) => {
    const looks: Readonly<Record<string, PaintName>> = {
      清心散: 'ice',
      解毒散: 'leaf',
      朱砂: 'red',
      火药: 'darkIron',
      井盐: 'paper',
    };
    return [
      ['powder', looks[name] ?? 'hemp', [0, -40, 1]],
      ['M20,370C120,340 392,340 492,370C470,450 380,476 256,476C132,476 42,450 20,370Z', 'wood'],
    ];
  },
  incense: (name) => [['incense', name.startsWith('醒') ? 'ice' : 'purple']],
  wine: (name) =>
    wine(name === '得胜酒' ? '胜' : name === '杜康酒' ? '杜' : first(name), name === '虎骨酒' ? 'darkWood' : 'clay'),
  talisman: (name) => strip(name === '神行符' ? '神行' : name.includes('经验') ? '双经' : '双钱'),
  tea: plain(['teapot', 'clay']),
  bread: plain(['dumpling-bao', 'paper']),
  bomb: (name) =>
    name === '霹雳弹'
      ? [['fire-bomb', ['darkIron', 'flame', 'core']]]
      : [['fire-bomb', ['green', 'goldLight', 'core']]],
  bundle: (name, quality) => {
    const sign = { 十级行囊: '十', 二十级行囊: '廿', 三十级行囊: '卅' }[name] ?? '礼';
    return [['swap-bag', TIERS[quality + 1] ?? 'red'], word(sign, 'goldLight', 150, 250, 350)];
  },
  chest: (name) => [
    [
      'locked-chest',
      [name.startsWith('青铜') ? 'bronze' : name.startsWith('白银') ? 'steel' : 'gold', 'darkWood', 'bottom'],
    ],
  ],
  box: (name) => [
    ['M40,130L130,60H472V360L400,440H40Z', 'darkWood'],
    ['M40,130H400V440H40Z', 'red'],
    { mark: 'M64,154H376V416H64Z', color: 'goldLight', width: 10 },
    word(name.startsWith('名将') ? '将' : name.startsWith('神兵') ? '兵' : '果', 'goldLight', 190, 220, 286),
  ],
  cart: plain(['wheelbarrow', ['wood', 'goldLight', 'top']]),
  purse: plain(['swap-bag', 'copper'], ['coin', 'goldLight', [156, 240, 0.4]]),
  paper: plain(['papers', 'paper']),
  shell: plain(['spiral-shell', 'rose']),
  order: (name) => plate(...(TOKENS[name] ?? (['bronze', first(name)] as const))),
  flag: (name) => banner('red', first(name)),
  ore: plain(['rock', 'iron']),
  gem: plain(['saphir', 'blue']),
  ingot: plain(['metal-bar', 'goldLight']),
  hide: plain(['animal-hide', 'copper']),
  cloth: plain(['rolled-cloth', 'hemp']),
  wood: plain(['wood-pile', 'wood']),
  scroll: plain(['tied-scroll', ['goldLight', 'red', 'grip']]),
  hay: plain(['round-straw-bale', 'goldLight']),
  saddle: plain(['saddle', 'copper']),
  string: plain(['rope-coil', 'hemp']),
  feather: plain(['two-feathers', ['paper', 'ash', 'right']]),
  caltrop: plain(['caltrops', 'iron']),
  torch: plain(['torch', ['wood', 'flame', 'head']]),
  jade: plain(['rock', 'jade']),
  pearl: plain(['oyster-pearl', ['ice', 'paper', 'core']]),
  coral: plain(['coral', 'red']),
  bone: plain(['dinosaur-bones', 'bone']),
  root: (name) => [['root-tip', name === '人参' ? 'hemp' : 'copper']],
  mushroom: plain(['mushroom', ['red', 'paper', 'bottom']]),
  flower: plain(['lotus-flower', 'ice']),
  horn: plain(['hunting-horn', 'copper']),
  pouch: (name) => sachet('rose', first(name)),
  coins: plain(...coin('copper', 10, 170, 0.62), ...coin('gold', 180, 120, 0.64), ...coin('goldLight', 76, 6, 0.66)),
  plum: plain(['plum', 'green'], ['M150,150a110,120 0 1 0 .1,0Z', 'green'], ['M350,190a110,120 0 1 0 .1,0Z', 'leaf'], {
    rod: 'M156,150C180,80 260,40 330,30M350,190C350,120 330,70 300,40',
    color: 'wood',
    width: 14,
  }),
  ink: plain(
    ['M176,20H336V492H176Z', 'ink'],
    { mark: 'M200,44H312V468H200Z', color: 'gold', width: 8 },
    word('徽墨', 'goldLight', 104),
  ),
  brush: plain(['paint-brush', ['wood', 'ink', 'grip']]),
  stone: plain(['stone-block', 'ash']),
  pot: plain(['cooking-pot', 'darkIron']),
  mirror: plain(
    ['M236,380H276V496H236Z', 'darkWood'],
    ['M256,20a184,184 0 1 0 .1,0Z', 'copper'],
    { mark: 'M256,70a134,134 0 1 0 .1,0Z', color: 'goldLight' },
    { mark: 'M176,230L300,110M210,270L340,150', color: 'paper', width: 18 },
  ),
  flute: plain(['ocarina', 'clay']),
  grain: plain(['grain', ['hemp', 'goldLight', 'right']]),
  drum: plain(['drum', ['red', 'hemp', 'top']]),
  tally: (name) => [
    ['tiger-head', 'gold', [10, -20, 0.86]],
    ['M330,330H500V500H330Z', 'red'],
    word(name === '虎符残片' ? '半' : name.startsWith('刀盾') ? '盾' : first(name), 'paper', 140, 415, 416),
  ],
  deed: (name) => strip(first(name), 'paper'),
  peach: (name) => fruit(FRUITS[first(name)] ?? 'rose', first(name)),
  seed: plain(['almond', 'wood']),
  yuanbao: plain(...ingot()),
  festival: plain(...lantern('red')),
  keepsake: (name) => letter(name.slice(0, 2)),
  zither: plain(
    ['M430,110H462L474,246Q446,262 418,246Z', 'red'],
    ['zither', 'darkWood'],
    ['zitherStrings', 'goldLight'],
    { mark: 'M430,206H462', color: 'goldLight', width: 12 },
  ),
  book: (name) => boundBook(SERIES[first(name)] ?? 'blue', behindDot(name).slice(0, 2)),
  board: plain(
    ['M40,40H472V472H40Z', 'hemp'],
    {
      mark: 'M100,60V452M178,60V452M256,60V452M334,60V452M412,60V452M60,100H452M60,178H452M60,256H452M60,334H452M60,412H452',
      color: 'darkWood',
      width: 6,
    },
    ...(
      [
        [178, 178, 'ink'],
        [256, 178, 'paper'],
        [256, 256, 'ink'],
        [334, 256, 'paper'],
        [178, 334, 'paper'],
        [334, 334, 'ink'],
      ] as const
    ).map(([x, y, color]): EmblemPart => ['M0,-32a32,32 0 1 0 .1,0Z', color, [x, y]]),
  ),
  sceptre: plain(['sceptre', 'jade']),
  letter: (name) => letter(name.replace(/(书信|手书)$/, '')),
  pendant: plain(...cord('red'), disc('jade'), fringe('red')),
  lot: (name) => lots(name.startsWith('天机') ? 'red' : 'purple', name.startsWith('天机') ? '签' : '花'),
  ticket: (name) =>
    tag(
      name.startsWith('观') ? 'red' : name.startsWith('船') ? 'blue' : name.startsWith('客') ? 'wood' : 'leaf',
      first(name) === '酒' ? '酒' : first(name),
    ),
  bag: plain(['swap-bag', 'darkWood'], word('肥', 'goldLight', 150, 250, 350)),
  seedling,
  manor: plain(['water-mill', 'wood']),
  sandglass: quickener,
  shard: plain(['broken-tablet', 'purple']),
  cargo,
  map: (name) => chart(name.replace('舆图', '')),
  coin: plain(...coin('goldLight'), { mark: 'M180,180H332V332H180Z', color: 'red' }, word('龙', 'goldLight', 140)),
  page: (name) => [
    ['M60,30L440,20L460,250L430,300L456,340L446,480L320,470L280,494L230,472L70,486L52,300L76,240Z', 'hemp'],
    ...twoColumns(behindDot(name), 'ink', 156),
  ],
  people: plain(['three-friends', ['hemp', 'wood', 'bottom']]),
} satisfies Record<string, Kind>;

export type IconKind = keyof typeof iconKinds;
const isKind = (kind: string): kind is IconKind => Object.hasOwn(iconKinds, kind);

/** Picture of an item by its kind and its name; null for an unknown kind. */
export function itemParts(kind: string, name: string, quality: number): readonly EmblemPart[] | null {
  return singles[name] ?? (isKind(kind) ? (iconKinds[kind] as Kind)(name, quality) : null);
}
