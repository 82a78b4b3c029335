/** Gifts, materials, tokens, and presents for heroes. */
import type { Quality } from '../../../src/state/rows';
import { Scope } from '../../../src/state/scopes';
import { itemIds } from './ids';
import { lines, type Thing } from './Thing';

const gifts: Thing[] = [
  ...lines(
    [
      [41, '启程行囊', '乡亲们连夜备下的行装。', 'bundle', 2, 0],
      [42, '十级行囊', '少侠升至十级，四方来贺。', 'bundle', 3, 0],
      [43, '二十级行囊', '少侠升至二十级，四方来贺。', 'bundle', 3, 0],
      [44, '三十级行囊', '少侠升至三十级，四方来贺。', 'bundle', 4, 0],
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
      [itemIds.pearl, '珍珠', '粒粒圆润，商人见了就掏铜钱。', 'pearl', 4, 700],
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

const plain = lines([
  [54, '改名帖', '凭此可更改名号一次。', 'paper', 3, 500],
  [55, '传音螺', '对全服少侠说一句话。', 'shell', 2, 100],
  [56, '离线令', '少侠休憩之时，麾下仍可自行征讨。', 'order', 3, 300],
  [57, '双倍经验符', '朱砂画得很足。灵不灵，画符的已经走了。', 'talisman', 4, 800],
  [58, '双倍铜钱符', '贴在钱袋上，钱袋看着鼓了些。', 'talisman', 4, 800],
  [59, '免战旗', '八个时辰内，无人可来夺矿。', 'flag', 3, 400],
  [60, '侦察令', '遣斥候查看敌军虚实。', 'order', 2, 150],
  [itemIds.iron, '生铁', '强化旧式兵甲用得着，驿丞的差事也常要。', 'ore', 1, 20],
  [itemIds.darkIron, '玄铁', '色如墨玉，百炼不折。', 'ore', 3, 200],
  [itemIds.strengthenStone, '强化石', '强化新式装备之用。', 'gem', 2, 80],
  [64, '精金', '熔于炉中，光彩夺目。', 'ingot', 4, 900],
  [itemIds.meteorIron, '陨铁', '天外坠落之铁，可铸神兵。', 'ore', 5, 2600],
  [66, '兽皮', '毛色尚好，铺着暖和。', 'hide', 1, 20],
  [67, '麻布', '寻常布料，结实耐用。', 'cloth', 1, 15],
  [68, '锦缎', '蜀中所产，价比黄金。', 'cloth', 4, 600],
  [69, '灵木', '百年雷击木，纹理如云。', 'wood', 3, 240],
  [70, '朱砂', '道士拿它画符，官府拿它批红。', 'powder', 2, 60],
  [itemIds.bronzeOrder, '青铜军令', '武将升至二星、三星所需。', 'order', 2, 300],
  [itemIds.silverOrder, '白银军令', '武将升至四星所需。', 'order', 4, 1500],
  [itemIds.goldOrder, '黄金军令', '武将升至五星所需。', 'order', 5, 6000],
  [itemIds.meritScroll, '功勋簿', '记录战功，晋升官职所需。', 'scroll', 3, 200],
  [itemIds.gradeScroll, '破境丹书', '突破武将品质所需。', 'scroll', 5, 4000],
  [76, '战马草料', '马闻着香，人闻着像秋天。', 'hay', 1, 30],
  [77, '马鞍', '鞍鞯俱全，只差一匹马。', 'saddle', 2, 160],
  [78, '弓弦', '牛筋所制，弹力十足。', 'string', 1, 40],
  [79, '箭羽', '雕翎最佳，鹅羽次之。', 'feather', 1, 20],
  [80, '铁蒺藜', '四面都是尖，收着也扎手。', 'caltrop', 2, 50],
  [81, '云梯木', '攻城拔寨之用。', 'wood', 2, 70],
  [82, '火药', '硝、硫、炭，分量要准。', 'powder', 3, 180],
  [83, '石脂', '色黑而稠，遇火不熄。', 'jar', 3, 180],
  [84, '松明', '松脂多，凑近了满鼻子山林气。', 'torch', 1, 15],
  [85, '桐油', '涂于船板，经年不朽。', 'jar', 1, 30],
  [86, '生漆', '髹甲饰器，光可鉴人。', 'jar', 2, 90],
  [87, '玉料', '未琢之玉，温润有光。', 'jade', 3, 320],
  [89, '珊瑚', '南海贡物，红艳如火。', 'coral', 4, 760],
  [90, '龙骨', '药铺如此称呼，谁也未见过龙。', 'bone', 4, 800],
  [91, '人参', '长白老参，须长如人。', 'root', 4, 850],
  [92, '灵芝', '生于绝壁，状若祥云。', 'mushroom', 4, 850],
  [93, '雪莲', '天山之巅，十年一开。', 'flower', 5, 1800],
  [94, '冬虫夏草', '冬为虫，夏为草。', 'root', 4, 900],
  [95, '鹿茸', '补气益血，军中将领多备之。', 'horn', 3, 380],
  [96, '麝香', '香气浓烈，可醒神开窍。', 'pouch', 4, 680],
  [98, '蜂蜜', '江亭袁公路所求而不得者。', 'jar', 2, 60],
  [99, '井盐', '蜀中井盐，色白如雪。', 'powder', 2, 70],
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

/** Experience in one 经验果. In the realms of wars it is less, because a level takes far less there. */
export const FRUIT_TEACHES = { map: 200, tactics: 40 } as const;

/** Tells players where to eat fruits: on the hero's page, since the bag has no button for it. */
const EATEN = '在「武将」里点「＋」服用，';
export const fruitText = (experience: number) => `${EATEN}获得${experience}点经验。`;
export const growthText = (value: string) => `${EATEN}永久提高${value}。`;

/** Money, fruits, and other things whose numbers stand in the player's record. */
const fixed = lines([
  [itemIds.coins, '铜钱', '通行天下的五铢钱。', 'coins', 1, 1],
  [itemIds.food, '粮草', '兵马未动，粮草先行。', 'grain', 1, 1],
  [itemIds.atkFruit, '武力果', growthText('物攻'), 'peach', 4, 400],
  [itemIds.intsFruit, '智力果', growthText('法攻'), 'peach', 4, 400],
  [itemIds.defFruit, '耐力果', growthText('物防'), 'peach', 4, 400],
  [itemIds.intsdefFruit, '灵力果', growthText('法防'), 'peach', 4, 400],
  [itemIds.burstFruit, '敏捷果', growthText('速度'), 'peach', 4, 400],
  [itemIds.fortuneFruit, '幸运果', growthText('幸运'), 'peach', 4, 400],
  [itemIds.expFruit, '经验果', fruitText(FRUIT_TEACHES.map), 'peach', 3, 150],
  [121, '万年桃核', '蟠桃之核，种之不发，弃之可惜。', 'seed', 3, 100],
  [itemIds.yuanbao, '元宝', '足色纹银，成锭如舟。', 'yuanbao', 5, 100],
  [itemIds.composeStone, '合成石', '人人都说有用，没人说得清用在哪。', 'gem', 3, 120],
  [itemIds.wood, '木材', '营造屋舍、器械所需。', 'wood', 1, 20],
  [itemIds.stone, '石料', '营造与强化所需。', 'stone', 1, 20],
  [itemIds.houseDeed, '房契', '持此契者，即为宅院之主。', 'deed', 4, 2000],
  [itemIds.wheelTicket, '天机签', '「活动」里有元宝转盘或兽魂转盘时，凭此转一次。', 'lot', 3, 200],
  [itemIds.sweepOrder, '扫荡令', '行侠的榜文，凭此令可遣人代劳。', 'order', 2, 100],
  [itemIds.tillingToken, '耕作令', '延长耕作时辰。', 'order', 2, 120],
  [itemIds.challengeToken, '挑战令', '演武场免费的几场打完，VIP凭此加战。', 'order', 3, 200],
  [itemIds.seizeToken, '夺取令', '夺取他人矿场所需。', 'order', 3, 250],
  [itemIds.refreshToken, '刷新令', '请店家重新上货。', 'order', 2, 100],
  [itemIds.makeUpToken, '补签令', '补上错过的一日签到。', 'order', 2, 100],
  [itemIds.fertiliser, '沃肥', '施于田中，地力渐肥，收成更多。', 'bag', 2, 60],
  [itemIds.recastToken, '重铸令', '重铸装备的随机特性。', 'order', 4, 300],
  [itemIds.resetToken, '转职令', '重置武将的职业或阶数所需。', 'order', 5, 1000],
  [itemIds.dragonCoin, '龙魂币', '投入炉中，熔炼更易成功。', 'coin', 5, 800],
  [itemIds.suitStone, '育灵石', '开启装备的套装之灵。', 'gem', 5, 900],
  [itemIds.militaryOrder, '军令', '科研与营寨所需的调令，营寨的军令台时时有产出。', 'order', 3, 100],
  [itemIds.brokenFlag, '残破旗帜', '可于旗坊重新炼制，营寨的旗坊时时有产出。', 'flag', 2, 80],
  [itemIds.manpower, '人力', '应募而来的乡勇，可操练成兵，营寨的募兵处时时有产出。', 'people', 1, 30],
]);

/** A prize that the wheel shows. Its yuanbao go to the purse at once, so it never lies in the bag. */
const wheelChest = lines([[itemIds.wheelChest, '聚宝匣', '元宝转盘之大奖，匣中元宝当场入账。', 'purse', 5, 0]], {
  type: 3,
});

/**
 * Presents. Heroes like a player who gives them these. In battle, a spirit can be given them, too: it joins him once its
 * favour is as high as its number of shards.
 */
const pleases = (favour: number, more: Partial<Thing> = {}) => ({
  favour,
  battle: { scope: Scope.ONE, effects: [] },
  ...more,
});
/** How a present wins a hero. */
export const winsBy = (favour: number) => `\n阵前赠英灵，好感加${favour}，够了便来投。`;
const favours = [
  ...lines([[itemIds.jadeDisc, '传世玉璧', '价值连城，完璧归之。', 'jade', 5, 5000]], pleases(20)),
  ...lines([[itemIds.zither, '绝世名琴', '焦尾一曲，高山流水。', 'zither', 5, 5000]], pleases(20)),
  ...lines([[141, '杜康酒', '何以解忧？唯有杜康。', 'wine', 2, 200]], pleases(1)),
  ...lines([[142, '兵书抄本', '行间朱批，颇见心得。', 'book', 2, 200]], pleases(1)),
  ...lines([[143, '香囊', '针脚细密，余香不散。', 'pouch', 2, 200]], pleases(1)),
  ...lines([[144, '玲珑棋', '黑白之间，自有乾坤。', 'board', 3, 500]], pleases(2, { composes: true })),
  ...lines([[145, '玉如意', '事事如意，岁岁平安。', 'sceptre', 3, 500]], pleases(2, { composes: true })),
  ...lines([[146, '夜明珠', '置于帐中，彻夜如昼。', 'pearl', 4, 1200]], pleases(6)),
  ...lines([[147, '宝剑谱', '欧冶子遗篇，剑客争藏。', 'scroll', 4, 1200]], pleases(6)),
].map((present): Thing => ({ ...present, text: present.text + winsBy(present.favour ?? 0) }));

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
    [itemIds.ballot, '狂欢花签', '涿县灯市的充值狂欢里，达到了哪一档，便可为哪一档的奖励投票。', 'lot', 3, 0],
  ]),
];

export const materials: readonly Thing[] = [...gifts, ...plain, ...fixed, ...wheelChest, ...favours, ...drill];
