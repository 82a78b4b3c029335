/** Everything that lies in a bag: what each kind of item looks like, and the many that look like nothing else. */
import type { Part } from '../emblems/emblem';
import type { Paint } from '../emblems/paints';
import type { Place } from '../interface/shapes';
import { bambooBook, boundBook, cord, disc, fringe, pearl } from './armour';

/* ---- shapes that several things share ---- */

const word = (text: string, color: Paint, size: number, x = 256, y = 256): Part => ({ word: text, color, size, x, y });

/** Two columns, read from the right. */
const page = (text: string, color: Paint, size: number): Part[] => {
  const characters = [...text];
  const half = Math.ceil(characters.length / 2);
  return [
    word(characters.slice(0, half).join(''), color, size, 256 + size * 0.54, 256),
    word(characters.slice(half).join(''), color, size, 256 - size * 0.54, 256),
  ];
};

const jar = (clay: Paint, sign: string, ink: Paint = 'ink'): Part[] => [
  ['covered-jar', clay],
  ['M176,230H336V390H176Z', 'paper'],
  word(sign, ink, 130, 256, 312),
];

/** A jar under a red cloth. */
const wine = (sign: string, clay: Paint = 'clay'): Part[] => [
  ['M120,180C40,260 50,420 150,484H362C462,420 472,260 392,180Z', clay],
  ['M256,190L376,310L256,430L136,310Z', 'red'],
  word(sign, 'goldLight', 126, 256, 312),
  [
    'M150,190C120,120 160,60 200,40C230,24 282,24 312,40C352,60 392,120 362,190C330,170 290,200 256,184C222,200 182,170 150,190Z',
    'red',
  ],
  { rod: 'M150,128C210,150 302,150 362,128', color: 'goldLight', width: 12 },
];

const pill = (color: Paint): Part[] => [
  pearl(color, [0, -70, 1]),
  pearl(color, [-96, 96, 1]),
  pearl(color, [96, 96, 1]),
];

const strip = (text: string, paper: Paint = 'goldLight'): Part[] => [
  ['M146,16H366V496H146Z', paper],
  { mark: 'M170,40H342V472H170Z', color: 'red', width: 8 },
  word(text, 'red', text.length > 1 ? 150 : 180),
];

const plate = (metal: Paint, text: string, ink: Paint = 'paper'): Part[] => [
  ['order', metal],
  { mark: 'M150,176H362V438H150Z', color: ink, width: 10 },
  word(text, ink, text.length > 1 ? 124 : 184, 256, 308),
];

/** A banner on a pole, with one character. */
export const banner = (cloth: Paint, text: string, hem: Paint = 'goldLight'): Part[] => [
  { rod: 'M96,20V496', color: 'darkWood', width: 22 },
  [
    'M112,40C200,20 250,80 340,56C400,40 440,50 480,64L430,190L480,320C420,300 390,310 340,322C250,340 200,290 112,310Z',
    cloth,
  ],
  { mark: 'M112,66C200,46 250,106 340,82M112,284C200,264 250,314 340,296', color: hem, width: 12 },
  word(text, hem, 190, 276, 190),
];

const coin = (metal: Paint, x = 0, y = 0, scale = 1): Part[] => [
  ['coin', metal, [x, y, scale]],
  { mark: 'M256,76a180,180 0 1 0 .1,0Z', color: 'ink', width: 8, at: [x, y, scale] },
];

const ingot = (place: Place = [0, 0]): Part[] => [
  ['ingotTop', 'goldLight', place],
  ['ingot', 'gold', place],
];

const letter = (name: string): Part[] => [
  ['letter', 'goldLight'],
  ['letterStrip', 'paper'],
  word(name, 'ink', name.length > 2 ? 104 : 118, 256, 240),
  { mark: 'M206,420H306V470H206Z', color: 'red' },
];

/** A map of a place, rolled at both ends. */
const chart = (place: string): Part[] => [
  ['M60,76H452V436H60Z', 'paper'],
  { mark: 'M70,330C130,260 170,300 210,250C260,190 330,260 442,180', color: 'water', width: 20 },
  { mark: 'M92,200L130,130L168,200ZM340,400L382,324L424,400Z', color: 'leaf' },
  { mark: 'M110,380L210,340M250,330L330,300', color: 'red', width: 10 },
  ['M24,52H84V460H24Z', 'darkWood'],
  ['M428,52H488V460H428Z', 'darkWood'],
  word(place, 'ink', place.length > 2 ? 112 : 140, 256, 256),
];

const sachet = (silk: Paint, sign: string): Part[] => [
  { rod: 'M256,20V130', color: 'goldLight', width: 16 },
  fringe('red', [0, 0]),
  ['M256,110C300,160 420,170 420,270C420,370 330,410 256,410C182,410 92,370 92,270C92,170 212,160 256,110Z', silk],
  word(sign, 'goldLight', 150, 256, 276),
];

/** Bamboo lots in a cup. */
const lots = (cup: Paint, sign: string): Part[] => [
  ...[-34, -12, 10, 32].map((turn): Part => ['M-20,-330H20V40H-20Z', 'goldLight', [256, 380, 1, 1, turn]]),
  ['M130,236H382L356,488H156Z', cup],
  word(sign, 'goldLight', 150, 256, 362),
];

const tag = (wood: Paint, text: string): Part[] => [
  { rod: 'M256,110C200,60 230,16 256,16C282,16 312,60 256,110', color: 'red', width: 12 },
  ['M170,84H342L392,134V496H120V134Z', wood],
  word(text, 'goldLight', 150, 256, 312),
];

const fruit = (skin: Paint, sign: string): Part[] => [
  ['M250,130C270,60 350,20 430,40C420,110 350,150 250,130Z', 'leaf'],
  ['M256,120C340,70 470,130 462,280C456,400 350,486 256,486C162,486 56,400 50,280C42,130 172,70 256,120Z', skin],
  { mark: 'M256,124C220,200 216,260 236,320', color: 'ink', width: 10 },
  word(sign, 'paper', 170, 290, 310),
];

const bowl = (what: Paint, china: Paint = 'ice'): Part[] => [
  ['M60,230C90,150 422,150 452,230Z', what],
  ['M40,226H472C472,360 400,430 330,444V478H182V444C112,430 40,360 40,226Z', china],
  { mark: 'M90,290C180,330 332,330 422,290', color: 'blue', width: 14 },
];

/* ---- crops: what it is tells the colour, how good it is the size ---- */

const CROPS: Readonly<Record<string, readonly [sign: string, color: Paint]>> = {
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

function seedling(name: string, quality: number): Part[] {
  const [sign, color] = CROPS[name.replace(/.苗$/, '')] ?? CROPS.稻谷!;
  const shell = sign === '蚌';
  const reach = 0.62 + quality * 0.1;
  const leaf = (turn: number): Part => [
    'M0,0C-60,-70 -50,-170 0,-240C50,-170 60,-70 0,0Z',
    shell ? 'ice' : 'leaf',
    [256, 300, reach, reach, turn],
  ];
  const fruits = (
    [
      [256, 74],
      [120, 190],
      [392, 190],
    ] as const
  ).slice(0, quality - 1);
  return [
    ...(shell
      ? ([['oyster-pearl', 'ice', [86, 10, 0.66]]] as Part[])
      : [leaf(-62), leaf(62), ...(quality > 2 ? [leaf(-28), leaf(28)] : []), leaf(0)]),
    ...(shell ? [] : fruits.map(([x, y]): Part => ['M0,-34a34,34 0 1 0 .1,0Z', color, [x, y]])),
    ['M110,292H402V352H380L346,492H166L132,352H110Z', 'clay'],
    word(sign, 'paper', 112, 256, 414),
  ];
}

/* ---- wares of the caravans: better ones carry a seal ---- */

const WARES: Readonly<Record<string, readonly Part[]>> = {
  蜀锦: [['rolled-cloth', ['red', 'goldLight', 'top']]],
  吴绫: [['rolled-cloth', ['ice', 'blue', 'top']]],
  胡椒: [['powder-bag', ['hemp', 'ink', 'top']]],
  茶饼: [['M256,40a216,216 0 1 0 .1,0Z', 'leaf'], ['M186,186H326V326H186Z', 'paper'], word('茶', 'leaf', 118)],
  青瓷: [['porcelain-vase', 'jade']],
  漆器: [['covered-jar', ['red', 'ink', 'top']]],
  铜器: [['tripod', 'bronze']],
  铁锅: [
    ['M40,170H472C472,340 380,440 256,440C132,440 40,340 40,170Z', 'darkIron'],
    { rod: 'M30,176C-10,120 90,110 110,168M482,176C522,120 422,110 402,168', color: 'iron', width: 16 },
  ],
  海盐: [['powder-bag', ['hemp', 'paper', 'top']]],
  干鱼: [['flatfish', 'hemp']],
  皮裘: [['fur-shirt', ['copper', 'paper', 'top']]],
  毛毡: [['rolled-cloth', ['ash', 'copper', 'top']]],
  葡萄酒: [['grapes', ['purple', 'leaf', 'top']]],
  骏马图: [
    ['M60,60H452V452H60Z', 'paper'],
    ['horse-head', 'ink', [130, 120, 0.5]],
    { rod: 'M40,50H472M40,462H472', color: 'darkWood', width: 24 },
  ],
  药材: [['herbs-bundle', 'leaf']],
  竹器: [['basket', 'green']],
  纸伞: [['umbrella', ['red', 'wood', 'bottom']]],
  折扇: [['handheld-fan', ['paper', 'darkWood', 'grip']]],
  铜灯: [['magic-lamp', 'copper']],
  玉器: [disc('jade', [-72, -94, 1.28])],
  香料: [['pouch-with-beads', ['copper', 'flame', 'top']]],
  象牙: [['ivory-tusks', 'bone']],
  柑橘: [['tangerine', ['orange', 'leaf', 'top']]],
  红枣: [['cherry', ['red', 'leaf', 'top']]],
  莲子: [['lotus', ['green', 'goldLight', 'core']]],
};

function cargo(name: string): Part[] {
  const ware = WARES[name.slice(2)] ?? [['wooden-crate', 'wood']];
  const seal = { 上等: '上', 贡品: '贡' }[name.slice(0, 2)];
  return seal ? [...ware, ['M330,330H500V500H330Z', 'red'], word(seal, 'paper', 140, 415, 416)] : [...ware];
}

/* ---- things with a picture of their own ---- */

const lantern = (paper: Paint): Part[] => [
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

const own: Readonly<Record<string, readonly Part[]>> = {
  桃园盟书: [...strip('盟', 'paper'), ['M70,70a60,60 0 1 0 .1,0Z', 'rose'], ['M440,300a60,60 0 1 0 .1,0Z', 'rose']],
  黄巾令旗: banner('goldLight', '黄', 'red'),
  太平符水: [...bowl('ice', 'paper'), ['M210,20H302V250H210Z', 'goldLight'], word('符', 'red', 84, 256, 130)],
  卢植书信: letter('卢植'),
  汜水关酒樽: [['jeweled-chalice', 'bronze']],
  断弦古琴: [
    ['zither', 'darkWood'],
    { mark: 'M92,356L300,148M120,384L240,264M148,412L412,148', color: 'paper', width: 8 },
  ],
  隆中地图: chart('隆中'),
  博望火种: [
    ['M120,300H392L350,490H162Z', 'bronze'],
    ['flame', ['flame', 'red', 'bottom'], [90, -10, 0.65]],
  ],
  阿斗襁褓: [
    ['M256,30C390,30 430,150 400,270L300,490H212L112,270C82,150 122,30 256,30Z', 'red'],
    ['M256,90a96,96 0 1 0 .1,0Z', 'skin'],
    { mark: 'M216,180q14,14 28,0M268,180q14,14 28,0M236,224q20,18 40,0', color: 'ink', width: 8 },
    { rod: 'M150,330L362,400M362,330L150,400', color: 'goldLight', width: 16 },
  ],
  当阳断桥木: [['planks', 'wood']],
  苦肉计杖: [['bo', 'darkWood']],
  草船箭捆: [['quiver', ['copper', 'hemp', 'head']]],
  七星坛令: plate('night', '星', 'goldLight'),
  连环铁索: [['crossed-chains', 'iron']],
  华容道草鞋: [['sandal', 'hemp']],
  荆州印绶: [['sealKnob', 'gold'], ['sealBlock', ['gold', 'red', 'bottom']], word('荆', 'goldLight', 130, 256, 388)],
  定军山箭镞: [['broadhead-arrow', 'steel']],
  白帝城遗诏: [
    ...chart('诏').slice(0, 1),
    ['M24,52H84V460H24Z', 'gold'],
    ['M428,52H488V460H428Z', 'gold'],
    word('诏', 'red', 250),
  ],
  出师表抄本: boundBook('blue', '出师'),
  明月玉佩: [
    ...cord('blue'),
    fringe('blue'),
    disc('ice'),
    { mark: 'M300,170a104,104 0 1 0 40,180a120,120 0 0 1 -40,-180Z', color: 'goldLight' },
  ],

  爆竹: [['dynamite', ['red', 'goldLight', 'right']]],
  花灯: lantern('red'),
  柳枝: [['willow-tree', ['leaf', 'wood', 'bottom']]],
  寒食糕: [
    ['M70,200L256,110L442,200L256,290Z', 'paper'],
    ['M70,200L256,290V430L70,340Z', 'leaf'],
    ['M442,200L256,290V430L442,340Z', 'leaf'],
    ['M256,160a36,24 0 1 0 .1,0Z', 'red'],
  ],
  角黍: [
    ['M256,40L470,440H42Z', 'leaf'],
    { mark: 'M256,60L200,430M256,60L312,430', color: 'green', width: 12 },
    { rod: 'M130,290H382M96,360H416', color: 'red', width: 14 },
  ],
  荷花灯: [
    ['lotus', 'rose'],
    ['M256,60C310,140 300,200 256,210C212,200 202,140 256,60Z', 'flame'],
  ],
  七巧针: [['sewing-needle', ['steel', 'red', 'grip']]],
  月团: [
    ['M256,46a210,210 0 1 0 .1,0Z', 'copper'],
    { mark: 'M256,86a170,170 0 1 0 .1,0Z', color: 'goldLight', width: 14 },
    word('月', 'goldLight', 220),
  ],
  茱萸囊: sachet('leaf', '茱'),
  寒衣: [['kimono', ['night', 'paper', 'middle']]],
  赤豆粥: bowl('red'),
  腊八粥: bowl('copper', 'paper'),
  春联: [
    ['M50,20H220V492H50Z', 'red'],
    ['M292,20H462V492H292Z', 'red'],
    word('迎春', 'goldLight', 140, 377, 256),
    word('纳福', 'goldLight', 140, 135, 256),
  ],

  水车: [['water-mill', ['wood', 'water', 'bottom']]],
  耕牛: [['bull', 'copper']],
  蜂箱: [['beehive', 'gold']],
  石磨: [['stone-wheel', 'ash']],

  上品金创药: [['gourd', ['red', 'goldLight', 'top']], word('药', 'goldLight', 150, 256, 340)],
  改名帖: [...strip('名', 'paper')],
  蔡侯纸: [['papers', 'paper']],
  玄铁: [['rock', 'darkIron'], { mark: 'M150,180L220,130M180,240L280,170', color: 'ice', width: 12 }],
  陨铁: [
    ['flame', 'flame', [30, -60, 0.9]],
    ['rock', 'night', [70, 130, 0.74]],
  ],
  锦缎: [['rolled-cloth', ['red', 'goldLight', 'right']]],
  灵木: [['log', ['darkWood', 'jade', 'grip']]],
  云梯木: [
    { rod: 'M130,490L190,20M322,490L382,20', color: 'wood', width: 34 },
    { rod: 'M150,400H330M164,300H344M176,200H356M190,100H368', color: 'hemp', width: 24 },
  ],
  竹简: bambooBook('green'),
  宝剑谱: boundBook('red', '剑谱'),
  破境丹书: [['scroll-unfurled', ['red', 'goldLight', 'top']]],
  端砚: [
    ['M40,130Q40,90 90,90H422Q472,90 472,130V400Q472,440 422,440H90Q40,440 40,400Z', 'ink'],
    { mark: 'M256,150a150,110 0 1 0 .1,0Z', color: 'darkIron' },
    { mark: 'M256,180a100,54 0 1 0 .1,0Z', color: 'night' },
  ],
  鹿茸: [['deer-head', 'copper']],
  麝香: sachet('purple', '麝'),
  元宝匣: [
    ...ingot([90, -10, 0.65]),
    ['M40,230H472V470H40Z', 'darkWood'],
    { mark: 'M40,300H472M256,230V300', color: 'gold', width: 16 },
    ['M216,270H296V350H216Z', 'gold'],
  ],
  传世玉璧: [disc('jade', [-72, -94, 1.28]), { mark: 'M256,100a152,152 0 1 0 .1,0Z', color: 'paper', width: 8 }],
  兵书抄本: boundBook('leaf', '兵书'),
  天机点: [
    pearl('goldLight', [0, -12, 1]),
    { mark: 'M256,170L276,236L342,256L276,276L256,342L236,276L170,256L236,236Z', color: 'flame' },
  ],
  军屯契: [...strip('屯', 'paper')],
  房契: [...strip('房', 'paper')],
  残破旗帜: [['tattered-banner', ['red', 'darkWood', 'grip']]],
  合成石: [['emerald', 'green']],
  天魔之核: [['dragon-orb', 'purple']],
  育灵石: [['floating-crystal', 'jade']],
  青龙佩: [...cord('blue'), disc('blue'), ['spiked-dragon-head', 'jade', [96, 110, 0.64]]],
  白虎佩: [...cord('steel'), disc('steel'), ['tiger-head', 'bone', [96, 110, 0.64]]],
  朱雀佩: [...cord('red'), disc('red'), ['eagle-emblem', 'flame', [96, 110, 0.64]]],
  玄武佩: [...cord('ink'), disc('ink'), ['tortoise', 'bronze', [96, 120, 0.64]]],
};

/* ---- kinds ---- */

const TOKENS: Readonly<Record<string, readonly [Paint, string]>> = {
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
  军令: ['darkIron', '軍'],
};

const FRUITS: Readonly<Record<string, Paint>> = {
  武: 'red',
  智: 'blue',
  耐: 'orange',
  灵: 'purple',
  敏: 'green',
  幸: 'gold',
  经: 'rose',
};
const SERIES: Readonly<Record<string, Paint>> = { 孙: 'night', 六: 'red', 三: 'leaf', 太: 'gold' };
const TIERS: readonly Paint[] = ['ash', 'hemp', 'leaf', 'blue', 'purple', 'orange', 'red'];

/** The first character, or those behind the dot. */
const first = (name: string) => [...name][0] ?? '';
const behindDot = (name: string) => name.split('·')[1] ?? name;

type Kind = (name: string, quality: number) => readonly Part[];

const plain =
  (...parts: readonly Part[]): Kind =>
  () =>
    parts;

const HOURS: Readonly<Record<string, string>> = { 一刻: '刻', 一个时辰: '时', 四个时辰: '四' };

const quickener: Kind = (name) => {
  const parts: readonly Part[] = name.startsWith('研')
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

/** What stands behind an item's picture name. */
export const iconKinds: Readonly<Record<string, Kind>> = {
  jar: (name) => {
    const looks: Readonly<Record<string, readonly [Paint, string, Paint?]>> = {
      金创药: ['clay', '药'],
      百草露: ['jade', '露'],
      铁衣膏: ['darkIron', '膏'],
      火油罐: ['ink', '火', 'red'],
      石脂: ['ink', '石'],
      桐油: ['hemp', '桐'],
      生漆: ['red', '漆'],
      蜂蜜: ['gold', '蜜'],
    };
    return jar(...(looks[name] ?? (['clay', first(name)] as const)));
  },
  pill: (_name, quality) => pill((['ash', 'leaf', 'blue', 'red', 'purple', 'goldLight', 'red'] as const)[quality]!),
  powder: (name) => {
    const looks: Readonly<Record<string, Paint>> = {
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
  bundle: (_name, quality) => [['swap-bag', TIERS[quality + 1] ?? 'red'], word('礼', 'goldLight', 150, 250, 350)],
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
  zither: plain(['zither', 'darkWood'], ['zitherStrings', 'goldLight']),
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
    ).map(([x, y, color]): Part => ['M0,-32a32,32 0 1 0 .1,0Z', color, [x, y]]),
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
    ...page(behindDot(name), 'ink', 156),
  ],
  people: plain(['three-friends', ['hemp', 'wood', 'bottom']]),
};

/** An item's picture by its kind and its name; null for a kind that nobody knows. */
export function itemParts(kind: string, name: string, quality: number): readonly Part[] | null {
  return own[name] ?? iconKinds[kind]?.(name, quality) ?? null;
}
