/** Things with a story: keepsakes, letters, maps, books, and the goods that traders carry. */
import type { Quality } from '../../../src/state/rows';
import { chineseNumber } from '../build';
import { heroNames } from '../heroes/roster';
import { places } from '../places';
import { itemIds } from './ids';
import { numberedFrom, type Thing } from './Thing';

/** Keepsakes of the story. */
const story = numberedFrom(
  21,
  [
    ['桃园盟书', '桃花树下，四人歃血为盟。墨迹犹新。'],
    ['黄巾令旗', '苍天已死，黄天当立。'],
    ['太平符水', '据说饮之可愈百病，闻来却只是香灰。'],
    ['卢植书信', '海内大儒亲笔，荐汝于诸侯。'],
    ['汜水关酒樽', '酒尚温时，华雄已斩。'],
    ['断弦古琴', '隆中草庐外拾得，余音不绝。'],
    ['隆中地图', '图上三分，天下大势尽在其中。'],
    ['博望火种', '一点星火，可焚十万曹军。'],
    ['阿斗襁褓', '七进七出，怀中婴孩犹在酣睡。'],
    ['当阳断桥木', '燕人一喝，水倒流，桥梁断。'],
    ['苦肉计杖', '杖上斑斑，皆是老将忠心。'],
    ['草船箭捆', '十万雕翎，不费江东半文。'],
    ['七星坛令', '坛上风起，正是东南。'],
    ['连环铁索', '锁得住战船，锁不住火。'],
    ['华容道草鞋', '昔日恩义，今日相还。'],
    ['荆州印绶', '借与不借，说了许多年。'],
    ['定军山箭镞', '老将一箭，曹营夺气。'],
    ['白帝城遗诏', '君才十倍曹丕，必能安国。'],
    ['出师表抄本', '臣鞠躬尽瘁，死而后已。'],
    ['明月玉佩', '自幼佩在身边，夜间会微微发亮。'],
  ],
  { icon: 'keepsake', quality: 4, type: 2 },
);

/** Told of the things that the holiday stall takes. */
const SWAPPED = '\n「活动」里有假期兑换时，凭它换礼。';

/** Things of festivals, one for each month. */
const festivals = numberedFrom(
  126,
  [
    ['爆竹', `爆竹声中一岁除。${SWAPPED}`],
    ['花灯', '上元之夜，灯火如昼。'],
    ['柳枝', '三月三，踏青折柳。'],
    ['寒食糕', '是日禁火，冷食祭先人。'],
    ['角黍', '五月初五，投于江中。'],
    ['荷花灯', `逐水而去，载着心愿。${SWAPPED}`],
    ['七巧针', '七夕月下，穿针乞巧。'],
    ['月团', `八月十五，天下共此明月。${SWAPPED}`],
    ['茱萸囊', '重阳登高，佩之避灾。'],
    ['寒衣', '十月一，送与戍边之人。'],
    ['赤豆粥', '冬至日食，以御寒气。'],
    ['腊八粥', '百果同煮，甜糯暖心。'],
    ['春联', '新桃换旧符。'],
  ],
  { icon: 'festival', quality: 3, price: 60 },
);

/** Towns to which the letters below are sent. */
const towns = places.filter(({ spot }) => spot);
const letters = numberedFrom(
  148,
  towns.slice(0, 15).map(({ name }) => [`${name}书信`, `寄往${name}的家书，封口处压着火漆。`] as const),
  { icon: 'letter', quality: 1, type: 2 },
);

const pendants = numberedFrom(
  164,
  [
    ['青龙佩', '东方甲乙木，其神为青龙。'],
    ['白虎佩', '西方庚辛金，其神为白虎。'],
    ['朱雀佩', '南方丙丁火，其神为朱雀。'],
    ['玄武佩', '北方壬癸水，其神为玄武。'],
  ],
  { icon: 'pendant', quality: 4, price: 900 },
);
const tickets = numberedFrom(
  171,
  [
    ['观战帖', '凭帖入演武场观战。'],
    ['船票', '渡江赴蓬莱所用。'],
    ['客栈房牌', '天字一号房。'],
    ['酒楼花笺', '凭笺可点一曲。'],
  ],
  { icon: 'ticket', quality: 2, price: 50 },
);

/** Goods that traders carry from town to town, in three qualities. Three of one quality make one of the next. */
const TRADE = [
  ['蜀锦', '蜀中'],
  ['吴绫', '江东'],
  ['胡椒', '西域'],
  ['茶饼', '巴蜀'],
  ['青瓷', '越州'],
  ['漆器', '长沙'],
  ['铜器', '荆州'],
  ['铁锅', '南阳'],
  ['海盐', '东海'],
  ['干鱼', '渤海'],
  ['皮裘', '辽东'],
  ['毛毡', '幽州'],
  ['葡萄酒', '西凉'],
  ['骏马图', '凉州'],
  ['药材', '汉中'],
  ['竹器', '成都'],
  ['纸伞', '建业'],
  ['折扇', '吴郡'],
  ['铜灯', '洛阳'],
  ['玉器', '长安'],
  ['香料', '交趾'],
  ['象牙', '南中'],
  ['柑橘', '柴桑'],
  ['红枣', '冀州'],
  ['莲子', '襄阳'],
] as const;
const TRADE_GRADES = ['寻常', '上等', '贡品'];
const FIRST_TRADE = 233;

const tradeGoods = TRADE.flatMap(([name, origin], kind) =>
  TRADE_GRADES.map(
    (grade, level): Thing => ({
      id: FIRST_TRADE + kind * TRADE_GRADES.length + level,
      name: `${grade}${name}`,
      text: `${origin}所产${name}，货郎四处贩运。`,
      icon: 'cargo',
      quality: (level * 2 + 1) as Quality,
      price: 60 * 4 ** level,
      composes: level < TRADE_GRADES.length - 1,
    }),
  ),
);

const maps = numberedFrom(
  309,
  towns.slice(0, 19).map(({ name }) => [`${name}舆图`, `详绘${name}一带山川道路。`] as const),
  { icon: 'map', quality: 2, price: 120 },
);

const tallies = numberedFrom(
  329,
  ['枪兵', '刀盾兵', '弓兵', '谋士', '骑兵', '将军', '医者'].map(
    (kind) => [`${kind}兵符`, `号令${kind}的信物。`] as const,
  ),
  { icon: 'tally', quality: 4, price: 800 },
);

/** Chapters of the old books on war. */
const STRATAGEMS =
  '瞒天过海 围魏救赵 借刀杀人 以逸待劳 趁火打劫 声东击西 无中生有 暗度陈仓 隔岸观火 笑里藏刀 李代桃僵 顺手牵羊 ' +
  '打草惊蛇 借尸还魂 调虎离山 欲擒故纵 抛砖引玉 擒贼擒王 釜底抽薪 浑水摸鱼 金蝉脱壳 关门捉贼 远交近攻 假道伐虢 ' +
  '偷梁换柱 指桑骂槐 假痴不癫 上屋抽梯 树上开花 反客为主 美人计 空城计 反间计 苦肉计 连环计 走为上计';
const CHAPTERS = '始计 作战 谋攻 军形 兵势 虚实 军争 九变 行军 地形 九地 火攻 用间';
const books = [
  ...numberedFrom(
    337,
    STRATAGEMS.split(' ').map(
      (name, index) => [`计策残页·${name}`, `三十六计之第${chineseNumber(index + 1)}。`] as const,
    ),
    {
      icon: 'page',
      quality: 2,
      price: 90,
    },
  ),
  ...numberedFrom(
    373,
    CHAPTERS.split(' ').map((name) => [`孙子兵法·${name}篇`, '兵者，国之大事，死生之地，存亡之道。'] as const),
    {
      icon: 'book',
      quality: 4,
      price: 600,
    },
  ),
  ...numberedFrom(
    386,
    [...'文武龙虎豹犬'].map((name) => [`六韬·${name}韬`, '太公望所传，王者之师。'] as const),
    {
      icon: 'book',
      quality: 3,
      price: 300,
    },
  ),
  ...numberedFrom(
    392,
    [...'上中下'].map((name) => [`三略·${name}略`, '圯上老人授张良之书。'] as const),
    {
      icon: 'book',
      quality: 3,
      price: 300,
    },
  ),
  ...numberedFrom(
    395,
    [...'上中下'].map((name) => [`太平要术·${name}卷`, '南华老仙所授，代天宣化，普救世人。'] as const),
    {
      icon: 'book',
      quality: 5,
      price: 1500,
    },
  ),
];

/** Id of the first token of friendship. The tokens follow the order of the heroes. */
const FIRST_TOKEN = 399;
const friendship = numberedFrom(
  FIRST_TOKEN,
  heroNames
    .slice(1, itemIds.militaryOrder - FIRST_TOKEN + 1)
    .map((name) => [`${name}手书`, `${name}亲笔所书，见字如面。`] as const),
  { icon: 'letter', quality: 3, price: 260 },
);

export const keepsakes: readonly Thing[] = [
  ...story,
  ...festivals,
  ...letters,
  ...pendants,
  ...tickets,
  ...tradeGoods,
  ...maps,
  ...tallies,
  ...books,
  ...friendship,
];
