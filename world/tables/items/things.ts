/** The things that a player can own, by id: medicines, gifts, materials, tokens, seedlings, goods and books. */
import type { Quality, UsableEffect } from '../../../src/state/rows';
import { gradedState } from '../battle/states';
import { chineseNumber } from '../build';
import { heroNames } from '../heroes/roster';
import { places } from '../places';
import { itemIds } from './ids';

export interface Thing {
  id: number;
  name: string;
  text: string;
  /** What its picture shows. */
  icon: string;
  quality: Quality;
  price?: number;
  /** Ordinary, key, hidden A, hidden B, sapling. */
  type?: 1 | 2 | 3 | 4 | 5;
  /** What a gift gives: everything, one by choice, everything by the hundred. */
  gift?: 1 | 2 | 3;
  /** Two or three pieces make a better one. */
  composes?: boolean;
  /** Affinity that a hero feels for whoever gives it. */
  favour?: number;
  /** Whom it reaches in battle, and what it does there. */
  battle?: { scope: number; effects: UsableEffect[]; power?: number; use?: number };
}

type Line = readonly [id: number, name: string, text: string, icon: string, quality: Quality, price: number];

const lines = (rows: readonly Line[], more: Partial<Thing> = {}): Thing[] =>
  rows.map(([id, name, text, icon, quality, price]) => ({ id, name, text, icon, quality, price, ...more }));

/** Names and texts in a row take the ids from `first` on. */
const run = (
  first: number,
  told: readonly (readonly [name: string, text: string])[],
  shared: Omit<Thing, 'id' | 'name' | 'text'>,
): Thing[] => told.map(([name, text], index) => ({ id: first + index, name, text, ...shared }));

const ONE_FRIEND = 7;
const ALL_FRIENDS = 8;
const ONE_FALLEN = 9;
const ONE_ENEMY = 1;
const ALL_ENEMIES = 2;

const effect = (code: number, value1: number, value2 = 0, dataId = 0): UsableEffect => ({
  code,
  dataId,
  value1,
  value2,
});
const gains = {
  hp: (rate: number, points = 0) => effect(11, rate, points),
  mp: (rate: number, points = 0) => effect(12, rate, points),
};
const brings = (state: number, chance = 1) => effect(21, chance, 0, state);
const cures = (...states: readonly number[]) => states.map((state) => effect(22, 1, 0, state));

/** How the tactics battles use an item: HP, MP, cures, harm. */
const USE = { hp: 1, mp: 2, confusion: 3, poison: 4, all: 7, damage: 60, weaken: 61, poisons: 68, confuses: 67 };

type Battle = NonNullable<Thing['battle']>;
const medicine = (line: Line, battle: Battle): Thing => ({ ...lines([line])[0]!, battle });

const medicines: Thing[] = [
  medicine([1, '金创药', '行军必备，恢复三百点生命。', 'jar', 1, 50], {
    scope: ONE_FRIEND,
    effects: [gains.hp(0, 300)],
    power: 60,
    use: USE.hp,
  }),
  medicine([2, '上品金创药', '药力醇厚，恢复一千二百点生命。', 'jar', 2, 180], {
    scope: ONE_FRIEND,
    effects: [gains.hp(0, 1200)],
    power: 150,
    use: USE.hp,
  }),
  medicine([3, '大还丹', '恢复三成半生命。', 'pill', 3, 600], {
    scope: ONE_FRIEND,
    effects: [gains.hp(0.35)],
    power: 300,
    use: USE.hp,
  }),
  medicine([4, '九转还魂丹', '救回倒下的同伴，并恢复三成生命。', 'pill', 5, 3000], {
    scope: ONE_FALLEN,
    effects: [...cures(1), gains.hp(0.3)],
    power: 500,
    use: USE.hp,
  }),
  medicine([5, '清心散', '恢复一百点法力。', 'powder', 1, 60], {
    scope: ONE_FRIEND,
    effects: [gains.mp(0, 100)],
    power: 20,
    use: USE.mp,
  }),
  medicine([6, '凝神丹', '恢复五百点法力。', 'pill', 2, 220], {
    scope: ONE_FRIEND,
    effects: [gains.mp(0, 500)],
    power: 50,
    use: USE.mp,
  }),
  medicine([7, '太乙丹', '恢复一半法力。', 'pill', 3, 700], {
    scope: ONE_FRIEND,
    effects: [gains.mp(0.5)],
    power: 100,
    use: USE.mp,
  }),
  medicine([8, '解毒散', '解除中毒。', 'powder', 1, 80], {
    scope: ONE_FRIEND,
    effects: cures(gradedState('中毒', 4), gradedState('中毒', 8)),
    use: USE.poison,
  }),
  medicine([9, '醒神香', '解除混乱与眩晕。', 'incense', 1, 90], {
    scope: ONE_FRIEND,
    effects: cures(3, 4, 5),
    use: USE.confusion,
  }),
  medicine([10, '百草露', '恢复两成生命，神志清明。', 'jar', 3, 800], {
    scope: ONE_FRIEND,
    effects: [gains.hp(0.2), ...cures(3, 4, 5, 6)],
    use: USE.all,
  }),
  medicine([11, '虎骨酒', '饮之气血翻涌，物攻大增。', 'wine', 2, 260], {
    scope: ONE_FRIEND,
    effects: [brings(gradedState('鼓舞', 6))],
    power: 30,
    use: USE.hp,
  }),
  medicine([12, '铁衣膏', '涂于肌肤，刀剑难入。', 'jar', 2, 260], {
    scope: ONE_FRIEND,
    effects: [brings(gradedState('坚壁', 6))],
    power: 30,
    use: USE.hp,
  }),
  medicine([13, '神行符', '缚于腿上，日行八百。', 'talisman', 2, 260], {
    scope: ONE_FRIEND,
    effects: [brings(gradedState('疾行', 6))],
    power: 10,
    use: USE.mp,
  }),
  medicine([14, '明心茶', '一盏入喉，计上心来。', 'tea', 2, 260], {
    scope: ONE_FRIEND,
    effects: [brings(gradedState('明智', 6))],
    power: 30,
    use: USE.mp,
  }),
  medicine([15, '行军干粮', '全军各恢复二百点生命。', 'bread', 1, 160], {
    scope: ALL_FRIENDS,
    effects: [gains.hp(0, 200)],
    power: 40,
    use: USE.hp,
  }),
  medicine([16, '得胜酒', '全军各恢复两成生命。', 'wine', 3, 900], {
    scope: ALL_FRIENDS,
    effects: [gains.hp(0.2)],
    power: 120,
    use: USE.hp,
  }),
  medicine([17, '火油罐', '掷向一名敌人，烈焰焚身。', 'jar', 2, 200], {
    scope: ONE_ENEMY,
    effects: [brings(gradedState('灼烧', 6))],
    power: 120,
    use: USE.damage,
  }),
  medicine([18, '毒烟筒', '毒烟弥漫，敌人皆中毒。', 'bomb', 2, 300], {
    scope: ALL_ENEMIES,
    effects: [brings(gradedState('中毒', 4), 0.8)],
    power: 40,
    use: USE.poisons,
  }),
  medicine([19, '霹雳弹', '声如霹雳，或令敌人眩晕。', 'bomb', 3, 500], {
    scope: ALL_ENEMIES,
    effects: [brings(3, 0.4)],
    power: 200,
    use: USE.damage,
  }),
  medicine([20, '迷魂香', '异香扑鼻，敌我难分。', 'incense', 3, 500], {
    scope: ONE_ENEMY,
    effects: [brings(4, 0.8)],
    power: 1,
    use: USE.confuses,
  }),
];

/** Keepsakes of the story. */
const story = run(
  21,
  [
    ['桃园盟书', '桃花树下，三人歃血为盟。墨迹犹新。'],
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

const gifts: Thing[] = [
  ...lines(
    [
      [41, '启程行囊', '乡亲们连夜备下的行装。', 'bundle', 2, 0],
      [42, '十级行囊', '主公升至十级，四方来贺。', 'bundle', 3, 0],
      [43, '二十级行囊', '主公升至二十级，四方来贺。', 'bundle', 3, 0],
      [44, '三十级行囊', '主公升至三十级，四方来贺。', 'bundle', 4, 0],
    ],
    { gift: 1 },
  ),
  ...lines(
    [
      [45, '青铜宝箱', '内有铜钱与强化石。', 'chest', 2, 200],
      [46, '白银宝箱', '内有铜钱、强化石与果子。', 'chest', 3, 800],
      [47, '黄金宝箱', '内有珍贵材料与元宝。', 'chest', 5, 3000],
      [51, '粮草车', '满载军粮，打开即可入库。', 'cart', 2, 300],
      [52, '铜钱袋', '沉甸甸的一袋铜钱。', 'purse', 2, 300],
      [53, '元宝匣', '内有元宝二十。', 'purse', 4, 0],
    ],
    { gift: 3 },
  ),
  ...lines(
    [
      [48, '名将信物匣', '可从数位名将的将魂中选取其一。', 'box', 5, 0],
      [49, '神兵匣', '可从六件神兵中选取其一。', 'box', 5, 0],
      [itemIds.fruitBox, '六维果自选箱', '可从六种属性果中选取其一。', 'box', 4, 0],
    ],
    { gift: 2 },
  ),
];

const materials = lines([
  [54, '改名帖', '凭此可更改名号一次。', 'paper', 3, 500],
  [55, '传音螺', '对全服主公说一句话。', 'shell', 2, 100],
  [56, '离线令', '主公休憩之时，麾下仍可自行征讨。', 'order', 3, 300],
  [57, '双倍经验符', '一个时辰内，所得经验加倍。', 'talisman', 4, 800],
  [58, '双倍铜钱符', '一个时辰内，所得铜钱加倍。', 'talisman', 4, 800],
  [59, '免战旗', '八个时辰内，无人可来夺矿。', 'flag', 3, 400],
  [60, '侦察令', '遣斥候查看敌军虚实。', 'order', 2, 150],
  [itemIds.iron, '生铁', '强化兵器衣甲的寻常矿料。', 'ore', 1, 20],
  [itemIds.darkIron, '玄铁', '色如墨玉，百炼不折。', 'ore', 3, 200],
  [itemIds.strengthenStone, '强化石', '强化新式装备之用。', 'gem', 2, 80],
  [64, '精金', '熔于炉中，光彩夺目。', 'ingot', 4, 900],
  [65, '陨铁', '天外坠落之铁，可铸神兵。', 'ore', 5, 2600],
  [66, '兽皮', '鞣制后可为衣甲。', 'hide', 1, 20],
  [67, '麻布', '寻常布料，结实耐用。', 'cloth', 1, 15],
  [68, '锦缎', '蜀中所产，价比黄金。', 'cloth', 4, 600],
  [69, '灵木', '百年雷击木，纹理如云。', 'wood', 3, 240],
  [70, '朱砂', '书符炼药皆不可缺。', 'powder', 2, 60],
  [itemIds.bronzeOrder, '青铜军令', '武将升至二星、三星所需。', 'order', 2, 300],
  [itemIds.silverOrder, '白银军令', '武将升至四星所需。', 'order', 4, 1500],
  [itemIds.goldOrder, '黄金军令', '武将升至五星所需。', 'order', 5, 6000],
  [itemIds.meritScroll, '功勋簿', '记录战功，晋升官职所需。', 'scroll', 3, 200],
  [itemIds.gradeScroll, '破境丹书', '突破武将品质所需。', 'scroll', 5, 4000],
  [76, '战马草料', '喂养坐骑，日行千里。', 'hay', 1, 30],
  [77, '马鞍', '鞍鞯俱全，可换良马。', 'saddle', 2, 160],
  [78, '弓弦', '牛筋所制，弹力十足。', 'string', 1, 40],
  [79, '箭羽', '雕翎最佳，鹅羽次之。', 'feather', 1, 20],
  [80, '铁蒺藜', '撒于道上，骑兵却步。', 'caltrop', 2, 50],
  [81, '云梯木', '攻城拔寨之用。', 'wood', 2, 70],
  [82, '火药', '硝、硫、炭，分量要准。', 'powder', 3, 180],
  [83, '石脂', '色黑而稠，遇火不熄。', 'jar', 3, 180],
  [84, '松明', '夜行照路，亦可引火。', 'torch', 1, 15],
  [85, '桐油', '涂于船板，经年不朽。', 'jar', 1, 30],
  [86, '生漆', '髹甲饰器，光可鉴人。', 'jar', 2, 90],
  [87, '玉料', '未琢之玉，温润有光。', 'jade', 3, 320],
  [88, '珍珠', '合浦所产，粒粒圆润。', 'pearl', 4, 700],
  [89, '珊瑚', '南海贡物，红艳如火。', 'coral', 4, 760],
  [90, '龙骨', '药铺如此称呼，谁也未见过龙。', 'bone', 4, 800],
  [91, '人参', '长白老参，须长如人。', 'root', 4, 850],
  [92, '灵芝', '生于绝壁，状若祥云。', 'mushroom', 4, 850],
  [93, '雪莲', '天山之巅，十年一开。', 'flower', 5, 1800],
  [94, '冬虫夏草', '冬为虫，夏为草。', 'root', 4, 900],
  [95, '鹿茸', '补气益血，军中将领多备之。', 'horn', 3, 380],
  [96, '麝香', '香气浓烈，可醒神开窍。', 'pouch', 4, 680],
  [98, '蜂蜜', '江东袁公路所求而不得者。', 'jar', 2, 60],
  [99, '井盐', '蜀中井盐，色白如雪。', 'powder', 2, 70],
  [100, '青梅', '望之口舌生津。', 'plum', 1, 20],
  [101, '黄酒', '青梅煮之，可论英雄。', 'wine', 2, 60],
  [102, '竹简', '可书可读，沉重非常。', 'scroll', 1, 25],
  [103, '蔡侯纸', '轻便洁白，文士所爱。', 'paper', 2, 50],
  [104, '徽墨', '落纸如漆，万载存真。', 'ink', 3, 150],
  [105, '狼毫', '笔锋劲健，挥洒自如。', 'brush', 3, 150],
  [106, '端砚', '呵气成墨，发墨不损毫。', 'stone', 4, 500],
  [107, '铜镜', '以铜为镜，可正衣冠。', 'mirror', 3, 260],
  [108, '陶埙', '其声呜咽，闻者思乡。', 'flute', 2, 90],
  [110, '战鼓皮', '一鼓作气。', 'drum', 2, 130],
  [111, '号角', '牛角所制，声传十里。', 'horn', 2, 140],
  [112, '虎符残片', '合之可调三军，惜只余其半。', 'tally', 4, 800],
  [113, '军屯契', '凭此于边地开垦军田。', 'deed', 3, 300],
]);

/** Money, fruits, and what the player's record mirrors. */
const fixed = lines([
  [itemIds.coins, '铜钱', '通行天下的五铢钱。', 'coins', 1, 1],
  [itemIds.food, '粮草', '兵马未动，粮草先行。', 'grain', 1, 1],
  [itemIds.atkFruit, '武力果', '服用后永久提高物攻。', 'peach', 4, 400],
  [itemIds.intsFruit, '智力果', '服用后永久提高法攻。', 'peach', 4, 400],
  [itemIds.defFruit, '耐力果', '服用后永久提高物防。', 'peach', 4, 400],
  [itemIds.intsdefFruit, '灵力果', '服用后永久提高法防。', 'peach', 4, 400],
  [itemIds.burstFruit, '敏捷果', '服用后永久提高敏捷。', 'peach', 4, 400],
  [itemIds.fortuneFruit, '幸运果', '服用后永久提高幸运。', 'peach', 4, 400],
  [itemIds.expFruit, '经验果', '服用后获得五百点经验。', 'peach', 3, 150],
  [121, '万年桃核', '蟠桃之核，种之不发，弃之可惜。', 'seed', 3, 100],
  [itemIds.yuanbao, '元宝', '足色纹银，成锭如舟。', 'yuanbao', 5, 100],
  [itemIds.composeStone, '合成石', '合成装备所需。', 'gem', 3, 120],
  [itemIds.wood, '木材', '营造屋舍、器械所需。', 'wood', 1, 20],
  [itemIds.stone, '石料', '营造与强化所需。', 'stone', 1, 20],
  [itemIds.houseDeed, '房契', '持此契者，即为宅院之主。', 'deed', 4, 2000],
  [itemIds.wheelTicket, '天机签', '转动天机轮一次。', 'lot', 3, 200],
  [itemIds.wheelPoint, '天机点', '天机轮所积之缘，可换珍宝。', 'pearl', 4, 0],
  [itemIds.sweepOrder, '扫荡令', '已胜之敌，凭此令可遣将代征。', 'order', 2, 100],
  [itemIds.tilling, '耕作令', '延长耕作时辰。', 'order', 2, 120],
  [itemIds.challenge, '挑战令', '演武场多战一场。', 'order', 3, 200],
  [itemIds.seize, '夺取令', '夺取他人矿场所需。', 'order', 3, 250],
  [itemIds.shopRefresh, '刷新令', '请店家重新上货。', 'order', 2, 100],
  [itemIds.makeUp, '补签令', '补上错过的一日签到。', 'order', 2, 100],
  [itemIds.fertiliser, '沃肥', '施于田中，作物早熟。', 'bag', 2, 60],
  [itemIds.recastToken, '重铸令', '重铸装备的随机特性。', 'order', 4, 300],
  [itemIds.resetToken, '转职令', '武将重择兵种所需。', 'order', 5, 1000],
  [itemIds.dragonCoin, '龙魂币', '投入炉中，熔炼更易成功。', 'coin', 5, 800],
  [itemIds.suitStone, '育灵石', '开启装备的套装之灵。', 'gem', 5, 900],
  [itemIds.militaryOrder, '军令', '兵营、科研所需的调令。', 'order', 3, 100],
  [itemIds.brokenFlag, '残破旗帜', '可于旗坊重新炼制。', 'flag', 2, 80],
  [itemIds.manpower, '人力', '应募而来的乡勇。', 'people', 1, 30],
]);

/** Heroes like whoever gives them these. */
const favours: Thing[] = [
  ...lines([[itemIds.jadeDisc, '传世玉璧', '价值连城，完璧归之。', 'jade', 5, 5000]], { favour: 200 }),
  ...lines([[itemIds.zither, '绝世名琴', '焦尾一曲，高山流水。', 'zither', 5, 5000]], { favour: 200 }),
  ...lines([[141, '杜康酒', '何以解忧？唯有杜康。', 'wine', 2, 200]], { favour: 10 }),
  ...lines([[142, '兵书抄本', '行间朱批，颇见心得。', 'book', 2, 200]], { favour: 10 }),
  ...lines([[143, '香囊', '针脚细密，余香不散。', 'pouch', 2, 200]], { favour: 10 }),
  ...lines([[144, '玲珑棋', '黑白之间，自有乾坤。', 'board', 3, 500]], { favour: 25, composes: true }),
  ...lines([[145, '玉如意', '事事如意，岁岁平安。', 'sceptre', 3, 500]], { favour: 25, composes: true }),
  ...lines([[146, '夜明珠', '置于帐中，彻夜如昼。', 'pearl', 4, 1200]], { favour: 60 }),
  ...lines([[147, '宝剑谱', '欧冶子遗篇，爱剑者不忍释手。', 'scroll', 4, 1200]], { favour: 60 }),
];

/** One festival for each month. */
const festivals = run(
  126,
  [
    ['爆竹', '爆竹声中一岁除。'],
    ['花灯', '上元之夜，灯火如昼。'],
    ['柳枝', '三月三，踏青折柳。'],
    ['寒食糕', '是日禁火，冷食祭先人。'],
    ['角黍', '五月初五，投于江中。'],
    ['荷花灯', '逐水而去，载着心愿。'],
    ['七巧针', '七夕月下，穿针乞巧。'],
    ['月团', '八月十五，天下共此明月。'],
    ['茱萸囊', '重阳登高，佩之避灾。'],
    ['寒衣', '十月一，送与戍边之人。'],
    ['赤豆粥', '冬至日食，以御寒气。'],
    ['腊八粥', '百果同煮，甜糯暖心。'],
    ['春联', '新桃换旧符。'],
  ],
  { icon: 'festival', quality: 3, price: 60 },
);

/** Letters that are carried from town to town. */
const towns = places.filter(({ spot }) => spot);
const letters = run(
  148,
  towns.slice(0, 15).map(({ name }) => [`${name}书信`, `寄往${name}的家书，封口处压着火漆。`] as const),
  { icon: 'letter', quality: 1, type: 2 },
);

const pendants = run(
  164,
  [
    ['青龙佩', '东方甲乙木，其神为青龙。'],
    ['白虎佩', '西方庚辛金，其神为白虎。'],
    ['朱雀佩', '南方丙丁火，其神为朱雀。'],
    ['玄武佩', '北方壬癸水，其神为玄武。'],
  ],
  { icon: 'pendant', quality: 4, price: 900 },
);
const tickets = run(
  171,
  [
    ['观战帖', '凭帖入演武场观战。'],
    ['船票', '渡江赴蓬莱所用。'],
    ['客栈房牌', '天字一号房。'],
    ['酒楼花笺', '凭笺可点一曲。'],
  ],
  { icon: 'ticket', quality: 2, price: 50 },
);

/** Nine crops in four sizes; planting one makes a tree of that kind and level. */
export const crops = [
  ['稻谷', 1],
  ['经验树', 3],
  ['武力树', 4],
  ['耐力树', 5],
  ['智力树', 6],
  ['灵力树', 7],
  ['敏捷树', 8],
  ['幸运树', 9],
  ['河蚌', 15],
] as const;
const CROP_SIZES = ['幼苗', '良苗', '珍苗', '灵苗'];

/** What grows from a seedling. */
export function cropOf(itemId: number): { treetype: number; level: number } | undefined {
  const place = itemId - itemIds.firstSeedling;
  const crop = crops[Math.floor(place / CROP_SIZES.length)];
  return place >= 0 && crop ? { treetype: crop[1], level: (place % CROP_SIZES.length) + 1 } : undefined;
}

const seedlings = crops.flatMap(([crop], kind) =>
  CROP_SIZES.map(
    (size, level): Thing => ({
      id: itemIds.firstSeedling + kind * CROP_SIZES.length + level,
      name: `${crop}${size}`,
      text: `种于庄园田中，可收获${crop === '稻谷' ? '粮草' : crop === '河蚌' ? '珍珠' : crop.replace('树', '果')}。`,
      icon: 'seedling',
      quality: (level + 1) as Quality,
      price: 80 * 3 ** level,
      type: 5,
    }),
  ),
);

const manorGoods = run(
  217,
  [
    ['水车', '引水灌溉，省力省时。'],
    ['耕牛', '一犁春雨，万顷良田。'],
    ['蜂箱', '花开时节，满园嗡嗡。'],
    ['石磨', '磨麦成粉，终日不歇。'],
  ],
  { icon: 'manor', quality: 3, price: 400 },
);

const HOURS = ['一刻', '一个时辰', '四个时辰'];
const drill = [
  ...(
    [
      [itemIds.quickResearch, '研习香', '科研'],
      [itemIds.quickTraining, '操练鼓', '操练'],
      [itemIds.quickHealing, '续骨膏', '医治'],
    ] as const
  ).flatMap(([first, name, what]) =>
    HOURS.map(
      (time, index): Thing => ({
        id: first + index,
        name: `${name}·${time}`,
        text: `使${what}提前${time}完成。`,
        icon: 'sandglass',
        quality: (index + 2) as Quality,
        price: 60 * 4 ** index,
      }),
    ),
  ),
  ...lines([
    [itemIds.grailShard, '天魔碎片', '注入神器，化为能量。', 'shard', 4, 300],
    [itemIds.grailCore, '天魔之核', '突破神器技能所需。', 'gem', 5, 2000],
    [itemIds.ballot, '狂欢花签', '为心仪的奖励投上一票。', 'lot', 3, 0],
  ]),
];

/** Goods that traders carry from town to town, in three qualities; three pieces make one of the next. */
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

const maps = run(
  309,
  towns.slice(0, 19).map(({ name }) => [`${name}舆图`, `详绘${name}一带山川道路。`] as const),
  { icon: 'map', quality: 2, price: 120 },
);

const tallies = run(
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
  ...run(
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
  ...run(
    373,
    CHAPTERS.split(' ').map((name) => [`孙子兵法·${name}篇`, '兵者，国之大事，死生之地，存亡之道。'] as const),
    {
      icon: 'book',
      quality: 4,
      price: 600,
    },
  ),
  ...run(
    386,
    [...'文武龙虎豹犬'].map((name) => [`六韬·${name}韬`, '太公望所传，王者之师。'] as const),
    {
      icon: 'book',
      quality: 3,
      price: 300,
    },
  ),
  ...run(
    392,
    [...'上中下'].map((name) => [`三略·${name}略`, '圯上老人授张良之书。'] as const),
    {
      icon: 'book',
      quality: 3,
      price: 300,
    },
  ),
  ...run(
    395,
    [...'上中下'].map((name) => [`太平要术·${name}卷`, '南华老仙所授，代天宣化，普救世人。'] as const),
    {
      icon: 'book',
      quality: 5,
      price: 1500,
    },
  ),
];

/** Tokens of friendship, from the first heroes on. */
const FIRST_TOKEN = 399;
const friendship = run(
  FIRST_TOKEN,
  heroNames
    .slice(1, itemIds.militaryOrder - FIRST_TOKEN + 1)
    .map((name) => [`${name}手书`, `${name}亲笔所书，见字如面。`] as const),
  { icon: 'letter', quality: 3, price: 260 },
);

export const things: readonly Thing[] = [
  ...medicines,
  ...story,
  ...gifts,
  ...materials,
  ...fixed,
  ...favours,
  ...festivals,
  ...letters,
  ...pendants,
  ...tickets,
  ...seedlings,
  ...manorGoods,
  ...drill,
  ...tradeGoods,
  ...maps,
  ...tallies,
  ...books,
  ...friendship,
];
