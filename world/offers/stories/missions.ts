/** The story of the player's first week, chapter by chapter, and what people along the way ask for. */
import { MissionKind } from '../../../src/state/missionCodes';
import type { RewardObject, StoryStage, StoryTask } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { gearId } from '../../tables/equipment/gear';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { startHeroes } from '../newPlayer';

const at = placeIds;

interface Step {
  name: string;
  /** The task in a few words. */
  short: string;
  story: string;
  count?: readonly [what: string, number: number];
  /** Map and tile to which the mission book leads. */
  place: readonly [map: number, x: number, y: number];
  /** Experience for the first companions. It keeps them about as strong as the enemies of the story. */
  learns?: number;
  reward: RewardObject;
}

/** Something to do in the meantime, as the mission book tells it, and its place. */
interface Pastime {
  words: string;
  place?: readonly [map: number, x: number, y: number];
}

/**
 * The pause after a chapter, until the next one begins. The mission book repeats what somebody has said about the next
 * day.
 */
interface Night {
  name: string;
  short: string;
  story: string;
  /** Something to do until then, for players who have finished all side stories. */
  awake: Pastime;
  /** Day on which the night ends. The player's first day is 1. After a long absence, there is no waiting. */
  until: number;
  /** Reward for coming back: a breakfast. */
  reward: RewardObject;
}

interface Mission {
  /** Number in the mission book. It must never change, because players' records hold it. */
  id: number;
  name: string;
  /** Name of the place where a side story is told. */
  told?: string;
  /** First of the game variables that count the steps, one for each step. They must never change, either. */
  counters: number;
  steps: readonly Step[];
  night?: Night;
}

const pay = (coins: number, more: RewardObject = {}): RewardObject => ({ addGold: coins, addFood: coins / 2, ...more });
const item = (...pairs: [number, number][]): RewardObject => ({ items: goods(...pairs) });
/** Shards of the first companions for their second and third star. No shop sells those of the leader. */
const shards = (...pairs: [string, number][]): RewardObject => ({
  souls: goods(...pairs.map(([name, count]): [number, number] => [heroId(name), count])),
});

const mainStory: readonly Mission[] = [
  {
    id: 1,
    name: '桃园结义',
    counters: 1201,
    steps: [
      {
        name: '榜文之下',
        short: '到涿县城门看榜文',
        story: '幽州太守张榜招募义兵。榜文之下，一人长叹，一人喝骂，一人在问管不管饭。',
        place: [at.zhuoxian, 26, 9],
        learns: 60,
        reward: pay(500, item([1, 5])),
      },
      {
        name: '屠沽之家',
        short: '与张飞共饮',
        story: '燕人张翼德，世居涿郡，卖酒屠猪，专好结交天下豪杰。去他庄上坐坐吧。',
        place: [at.zhuoxian, 28, 32],
        learns: 100,
        reward: pay(500, { weapons: goods([gearId('剑', 2), 1]) }),
      },
      {
        name: '初试锋芒',
        short: '击退郊野的山贼',
        story: '近来山贼四出，桃园外的小路已无人敢走。以此为义兵的第一阵，如何？',
        count: ['击退山贼', 3],
        place: [at.orchard, 19, 19],
        learns: 150,
        reward: pay(800, item([itemIds.expFruit, 2])),
      },
      {
        name: '桃园结义',
        short: '赴桃园之约',
        story: '桃花正盛。备下乌牛白马，四人焚香再拜：同心协力，救困扶危，上报国家，下安黎庶。',
        place: [at.orchard, 17, 29],
        learns: 300,
        reward: pay(1000, { souls: goods([heroId('刘备'), 20]), ...item([21, 1]) }),
      },
    ],
  },
  {
    id: 2,
    name: '黄巾之乱',
    counters: 1205,
    steps: [
      {
        name: '夜探敌营',
        short: '探查黄巾大营',
        story: '黄巾依草结营，正是火攻之象。先去看清他们的粮草与哨位。',
        count: ['探明虚实', 3],
        place: [at.turbanCamp, 19, 14],
        learns: 300,
        reward: pay(1200, { ...item([itemIds.strengthenStone, 10]), ...shards(['周仓', 20]) }),
      },
      {
        name: '剪其羽翼',
        short: '击败巡营力士',
        story: '巡营力士往来不绝。先除去他们，方可近得中军。',
        count: ['击败巡营力士', 3],
        place: [at.turbanCamp, 22, 24],
        learns: 700,
        // Together with the bundle of the first day, this is enough for the second star of all four friends.
        reward: pay(1500, { ...item([itemIds.bronzeOrder, 15]), ...shards(['廖化', 20]) }),
      },
      {
        name: '地公人公',
        short: '击败张宝与张梁',
        story: '张宝作法，飞沙走石；张梁挺刀，当先而来。破其法者，唯胆气而已。',
        count: ['击败敌将', 2],
        place: [at.turbanCamp, 24, 9],
        learns: 900,
        reward: pay(2000, { weapons: goods([gearId('枪', 2), 1]), ...shards(['韩当', 20], ['蒋琬', 20]) }),
      },
      {
        name: '决战广宗',
        short: '击败张角',
        story: '大贤良师据守广宗，病中犹能聚众。此战之后，幽冀百姓当可归田。',
        count: ['击败张角', 1],
        place: [at.guangzong, 25, 9],
        learns: 1500,
        reward: pay(3000, { ...shards(['明月', 20], ['关羽', 20]), addyuanbao: 50 }),
      },
    ],
  },
  {
    id: 7,
    name: '董卓乱京',
    counters: 1233,
    steps: [
      {
        name: '北宫火起',
        short: '赶往洛阳北宫',
        story: '大将军何进死在宫门里，袁绍一把火烧红了半座洛阳。卢中郎托你们先去看看：宫里还有两个孩子。',
        place: [at.northPalace, 15, 10],
        learns: 600,
        reward: pay(1500, item([itemIds.strengthenStone, 10])),
      },
      {
        name: '萤火引路',
        short: '寻找天子与陈留王',
        story: '一个十四岁，一个九岁，从后门跑进了黑夜。大人们只顾着抢玉玺，没人记得他们怕黑。',
        count: ['寻得踪迹', 3],
        place: [at.northPalace, 9, 11],
        learns: 600,
        reward: pay(1500, item([itemIds.expFruit, 2])),
      },
      {
        name: '千里草',
        short: '挡住西凉先锋',
        story: '童谣唱道：千里草，何青青。城外马蹄如雷，来的人说是护驾。护驾用得着三千铁骑么？',
        place: [at.northPalace, 15, 13],
        learns: 1800,
        reward: pay(3000, { armors: goods([gearId('轻甲', 2), 1]), ...shards(['周仓', 20], ['廖化', 20]) }),
      },
    ],
    night: {
      name: '借刀',
      short: '歇一晚，等曹操的消息',
      story: '曹操到王司徒府上借刀去了。他说：成了，明日洛阳无事；不成，明日檄文自会来寻你。',
      awake: { words: '行侠驿的灯还亮着，榜还没揭完。' },
      until: 2,
      reward: pay(1500, item([itemIds.expFruit, 2])),
    },
  },
  {
    id: 8,
    name: '虎牢关前',
    counters: 1237,
    steps: [
      {
        name: '温酒',
        short: '到虎牢关前的联军大营赴会',
        story: '十八路诸侯会盟，华雄已连斩数将。盟主问谁敢出战，满帐的人都低头看自己的鞋。',
        place: [at.hulaoPass, 13, 32],
        learns: 1200,
        reward: pay(2500, { ...item([itemIds.bronzeOrder, 10]), ...shards(['韩当', 20]) }),
      },
      {
        name: '孙坚的粮',
        short: '替孙坚的人马讨军粮',
        story: '江东的兵冲在最前头，三日没见着一粒米。粮归袁术管。袁术说，他什么都不管。',
        count: ['讨得军粮（车）', 3],
        place: [at.hulaoPass, 18, 32],
        learns: 1000,
        reward: pay(2500, { addFood: 3000, ...shards(['蒋琬', 20]) }),
      },
      {
        name: '三英战吕布',
        short: '在虎牢关前迎战吕布',
        story: '人中吕布，马中赤兔。三弟先上了，二哥跟上了，大哥也上了。四弟，你还看着？',
        count: ['击退吕布', 1],
        place: [at.hulaoPass, 21, 29],
        learns: 3000,
        reward: pay(5000, { armors: goods([gearId('坐骑', 2), 1]), ...shards(['明月', 20]), addyuanbao: 50 }),
      },
    ],
    night: {
      name: '西边的天',
      short: '歇一晚，明日去许昌吃梅子',
      story: '董卓烧了洛阳往西去，诸侯吵完架往家去。曹操留了句话：梅子熟时来许昌，酒我管。',
      awake: { words: '城外那座荒庄归你了。地等着苗，鸭等着喂。' },
      until: 3,
      reward: pay(2000, item([itemIds.strengthenStone, 20])),
    },
  },
  {
    id: 9,
    name: '官渡烽烟',
    counters: 1241,
    steps: [
      {
        name: '青梅煮酒',
        short: '到许昌梅亭赴宴',
        story: '曹操如今是曹司空了。大哥在许昌种菜，种得很认真，认真得有点可疑。他请你们去吃梅子。',
        place: [at.xuchang, 13, 31],
        learns: 1500,
        reward: pay(3000, item([itemIds.meritScroll, 2])),
      },
      {
        name: '还一个人情',
        short: '陪关羽迎战颜良',
        story: '兄弟失散，二哥护着两位嫂嫂，暂住曹营。曹操待他极厚，他只想早点还清。颜良来得正好。',
        place: [at.xuchang, 37, 27],
        learns: 2500,
        reward: pay(4000, { ...shards(['关羽', 40]), ...item([itemIds.strengthenStone, 20]) }),
      },
      {
        name: '夜袭乌巢',
        short: '梅亭夜半，有客来访',
        story: '袁绍兵十万，曹操兵不满万，粮只剩今晚的。三更时分，有人在亭外喊曹操的小名。',
        place: [at.xuchang, 13, 31],
        learns: 4000,
        reward: pay(6000, { ...item([itemIds.silverOrder, 2]), ...shards(['周仓', 40]), addyuanbao: 100 }),
      },
    ],
    night: {
      name: '大哥的信',
      short: '歇一晚，明日动身去新野',
      story: '一封信走了三个月，信封上踩了两个马蹄印。大哥在新野，新野有一座小城、几亩薄田，和一副多余的碗筷。',
      awake: { words: '各城铁匠的新炉子正旺。去烤烤手，问问旧兵刃怎么炼。', place: [at.zhuoxian, 30, 13] },
      until: 4,
      reward: pay(2000, { addFood: 2000, ...item([itemIds.expFruit, 3]) }),
    },
  },
  {
    id: 3,
    name: '屯兵新野',
    counters: 1209,
    steps: [
      {
        name: '安抚流民',
        short: '与新野父老交谈',
        story: '刘皇叔暂驻新野，四方流民来归。去城中走走，听听父老有何难处。',
        count: ['倾听父老', 3],
        place: [at.xinye, 17, 17],
        learns: 800,
        reward: pay(2000, { addFood: 3000 }),
      },
      {
        name: '招募乡勇',
        short: '在军营募得义兵',
        story: '城中可战之兵不足三千。张一张榜，看看有多少儿郎愿随你出征。',
        place: [at.xinye, 41, 26],
        learns: 1000,
        reward: pay(2500, { ...item([itemIds.manpower, 20]), ...shards(['关平', 60]) }),
      },
      {
        name: '走马荐贤',
        short: '为徐庶送行',
        story: '徐元直母陷曹营，方寸已乱。临行勒马，说起隆中一人：此人不可屈致，当亲往求之。',
        place: [at.xinye, 23, 8],
        learns: 1000,
        reward: pay(2500, { souls: goods([heroId('徐庶'), 20]) }),
      },
      {
        name: '三顾茅庐',
        short: '三访隆中',
        story: '一顾不遇，再顾遇雪，三顾而先生昼寝。立于阶下，莫要惊动。',
        count: ['拜访草庐', 3],
        place: [at.xiangyang, 14, 31],
        learns: 2400,
        reward: pay(4000, { souls: goods([heroId('诸葛亮'), 30]), addyuanbao: 100 }),
      },
    ],
    night: {
      name: '先生未醒',
      short: '歇一晚，明日听军师升帐',
      story: '先生下山了，带着一把扇子、一床被子。他说打仗的事明日再议，今日先把被子晒了。',
      awake: { words: '演武场今夜也在敲鼓。赢了扬名，输了请客。' },
      until: 5,
      reward: pay(2500, item([itemIds.strengthenStone, 20])),
    },
  },
  {
    id: 4,
    name: '博望设伏',
    counters: 1213,
    steps: [
      {
        name: '军师升帐',
        short: '与诸葛亮商议',
        story: '夏侯惇领兵十万，杀奔新野。军师初次用兵，关张未服。且听他如何布置。',
        place: [at.xinye, 26, 8],
        learns: 1500,
        reward: pay(3000, {
          ...item([itemIds.strengthenStone, 20], [itemIds.meritScroll, 2]),
          ...shards(['周仓', 40]),
        }),
      },
      {
        name: '诱敌入谷',
        short: '佯败引曹军入谷',
        story: '只许败，不许胜。让夏侯元让以为胜券在握，一路追进博望坡来。',
        count: ['与曹军交手', 3],
        place: [at.bowang, 24, 14],
        learns: 1500,
        reward: pay(3500, { ...item([17, 5]), ...shards(['廖化', 40]) }),
      },
      {
        name: '火烧博望',
        short: '把夏侯惇引进芦苇',
        story: '南道山狭，两旁皆芦苇。初更已至，只差夏侯惇自己走进来。',
        count: ['引来夏侯惇', 1],
        place: [at.bowang, 25, 6],
        learns: 4000,
        reward: pay(6000, { armors: goods([gearId('坐骑', 3), 1]), addyuanbao: 100 }),
      },
    ],
    night: {
      name: '收拾锅碗',
      short: '歇一晚，明日护送百姓南下',
      story: '曹操大军将至，新野家家都在捆铺盖。刘备说，锅碗瓢盆都带上，人一个也不许落下。天亮动身。',
      awake: { words: '涿县的灯市，最亮的那一盏还没人点。', place: [at.zhuoxian, 22, 20] },
      until: 6,
      reward: pay(3000, item([itemIds.expFruit, 5])),
    },
  },
  {
    id: 5,
    name: '长坂风云',
    counters: 1216,
    steps: [
      {
        name: '携民渡江',
        short: '护送百姓撤离',
        story: '十余万百姓相随，日行十余里。诸将劝弃民先行，刘备泣道：举大事者必以人为本。',
        count: ['护送百姓', 5],
        place: [at.changban, 18, 16],
        learns: 3500,
        reward: pay(5000, { ...item([itemIds.meritScroll, 5]), ...shards(['韩当', 40]) }),
      },
      {
        name: '单骑救主',
        short: '助赵云突围',
        story: '糜夫人与小主失散于乱军之中。赵子龙回马杀入重围，谁愿同往？',
        count: ['突破重围', 3],
        place: [at.changban, 22, 18],
        learns: 4000,
        reward: pay(6000, shards(['蒋琬', 40], ['赵云', 30])),
      },
      {
        name: '断喝当阳',
        short: '在当阳桥断后',
        story: '燕人张翼德在此，谁敢与我决一死战！曹军百万，竟无一人敢近。',
        count: ['击退追兵', 1],
        place: [at.changban, 25, 28],
        learns: 6000,
        reward: pay(8000, { ...shards(['明月', 40]), addyuanbao: 100 }),
      },
    ],
    night: {
      name: '江东来船',
      short: '歇一晚，明日过江',
      story: '鲁肃的船泊在夏口，船头挂着吊丧的白布，舱里装的都是打听消息的酒。军师说，明日一早便过江。',
      awake: { words: '英灵碑夜里都亮着。放不下的，喊个名字，打一架。' },
      until: 7,
      reward: pay(4000, item([itemIds.silverOrder, 2])),
    },
  },
  {
    id: 6,
    name: '赤壁鏖兵',
    counters: 1219,
    steps: [
      {
        name: '舌战群儒',
        short: '赴江东说孙权',
        story: '江东诸臣多欲迎曹。军师羽扇一摇，独对满堂。你站在一旁，听见众人渐渐没了声响。',
        place: [at.chaisang, 34, 9],
        learns: 4000,
        reward: pay(8000, item([itemIds.silverOrder, 5])),
      },
      {
        name: '草船借箭',
        short: '随军师取箭',
        story: '三日之期，十万支箭。江上大雾垂天，二十只草船缓缓驶向曹营。',
        count: ['借得雕翎（万）', 10],
        place: [at.redCliffs, 29, 25],
        learns: 5000,
        reward: pay(9000, { weapons: goods([gearId('弓', 6), 1]) }),
      },
      {
        name: '七星祭风',
        short: '守护七星坛',
        story: '万事俱备，只欠东风。登坛作法三日三夜，不可使一人近坛。',
        count: ['击退刺客', 3],
        place: [at.redCliffs, 11, 30],
        learns: 6000,
        reward: pay(10_000, item([itemIds.gradeScroll, 2])),
      },
      {
        name: '火烧赤壁',
        short: '击败曹操',
        story: '火船二十，顺风而下。江水尽赤，照见满天明月。',
        count: ['击败曹操', 1],
        place: [at.redCliffs, 38, 12],
        learns: 8000,
        reward: pay(20_000, { souls: goods([heroId('周瑜'), 30]), addyuanbao: 300 }),
      },
    ],
  },
];

const sideStories: readonly Mission[] = [
  {
    id: 1,
    name: '春耕粮种',
    told: '新野',
    counters: 1223,
    steps: [
      {
        name: '春耕粮种',
        short: '采买粮种',
        story: '老农蹲在田埂上叹气：地是翻好了，种子却被乱兵抢了去。',
        count: ['采买粮种', 5],
        place: [at.xinye, 23, 24],
        reward: pay(1500, item([itemIds.firstSeedling, 5])),
      },
    ],
  },
  {
    id: 2,
    name: '药铺缺药',
    told: '新野',
    counters: 1224,
    steps: [
      {
        name: '上山采药',
        short: '采回草药',
        story: '伤兵日多，金创药已见了底。掌柜说博望坡上生着不少草药。',
        count: ['采得草药', 6],
        place: [at.bowang, 33, 23],
        reward: pay(1500, item([2, 5])),
      },
      {
        name: '妙手回春',
        short: '把草药交给掌柜',
        story: '药香满室。掌柜称了称，又往你手里多塞了几样药。',
        place: [at.xinye, 28, 8],
        reward: pay(1000, item([8, 3], [10, 1])),
      },
    ],
  },
  {
    id: 3,
    name: '走失的小童',
    told: '新野',
    counters: 1226,
    steps: [
      {
        name: '走失的小童',
        short: '寻回小童',
        story: '小童追着一只蝴蝶出了城门，至今未归。他娘急得直掉泪。',
        count: ['寻回小童', 1],
        place: [at.bowang, 36, 30],
        reward: pay(1000),
      },
      {
        name: '母子团圆',
        short: '告诉小童的娘',
        story: '小童已自己跑回城去。去看看他娘把他骂成什么样了。',
        place: [at.xinye, 23, 14],
        reward: pay(800, item([143, 1])),
      },
    ],
  },
  {
    id: 4,
    name: '铁匠的心愿',
    told: '涿县',
    counters: 1228,
    steps: [
      {
        name: '寻访玄铁',
        short: '收集玄铁',
        story: '老铁匠想在收山前，打一口真正的剑。黄巾大营里散着五块玄铁，当铺也卖。',
        count: ['收集玄铁', 5],
        place: [at.turbanCamp, 36, 10],
        reward: pay(1000),
      },
      {
        name: '收山之作',
        short: '把玄铁交给老铁匠',
        story: '炉火已三日未熄。老铁匠脱了上衣，守在砧边等你。',
        place: [at.zhuoxian, 30, 13],
        reward: pay(1000, { weapons: goods([gearId('剑', 4), 1]) }),
      },
    ],
  },
  {
    id: 5,
    name: '一坛旧酒',
    told: '涿县',
    counters: 1230,
    steps: [
      {
        name: '一坛旧酒',
        short: '到酒肆寻一坛杜康',
        story: '老兵说，当年同袍十人，约好太平之日共饮一坛杜康。如今只剩他了。',
        count: ['寻得杜康', 1],
        place: [at.tavern, 4, 4],
        reward: pay(500),
      },
      {
        name: '十只酒碗',
        short: '把酒带给老兵',
        story: '老兵在地上摆了十只碗，用袖子一只一只擦过去。',
        place: [at.zhuoxian, 31, 19],
        reward: pay(700, item([141, 3])),
      },
    ],
  },
  {
    id: 6,
    name: '江上渔火',
    told: '江陵',
    counters: 1232,
    steps: [
      {
        name: '江上渔火',
        short: '替渔家赶走水匪',
        story: '入夜江面点点灯火，三盏是渔家，其余是水匪。',
        count: ['击退水匪', 4],
        place: [at.jiangling, 19, 30],
        reward: pay(4000, item([itemIds.challengeToken, 2])),
      },
    ],
  },
  {
    id: 7,
    name: '一捆柴',
    told: '广宗',
    counters: 1245,
    steps: [
      {
        name: '灶是冷的',
        short: '在广宗城里拾三捆柴',
        story: '瞎眼婆婆要给你煮碗粥。米有一把，水有一瓢，柴没有。',
        count: ['拾得干柴（捆）', 3],
        place: [at.guangzong, 31, 15],
        reward: pay(800),
      },
      {
        name: '一碗粥',
        short: '把柴背给婆婆',
        story: '柴背在背上，不算沉。婆婆说，火一着，她就看得见人了。',
        place: [at.guangzong, 31, 15],
        reward: pay(1000, item([itemIds.expFruit, 2])),
      },
    ],
  },
  {
    id: 8,
    name: '站着别动',
    told: '虎牢关',
    counters: 1247,
    steps: [
      {
        name: '站着别动',
        short: '到洛阳找他娘',
        story: '娘说过：走散了，就站在原地别动。他在虎牢关前站了三天，一步没挪。',
        place: [at.luoyang, 6, 33],
        reward: pay(1000),
      },
      {
        name: '松开的手',
        short: '回虎牢关前看看',
        story: '他娘跑在你前头，鞋跑丢了一只，也没回头捡。',
        place: [at.hulaoPass, 29, 31],
        reward: pay(1500, item([itemIds.strengthenStone, 10])),
      },
    ],
  },
];

/** Base of the numbers by which maps and server know a night. They follow those of the openings. */
const FIRST_NIGHT = 300;

function stageOf({ name, short, story, count, place, learns, reward }: Step, id: number, counter: number): StoryStage {
  return {
    id,
    name,
    shortmessage: short,
    info: story,
    Explain: count?.[0] ?? '',
    NowRate: counter,
    ...(count && { AllRate: count[1] }),
    taskInfo: learns ? { ...reward, exp: startHeroes.map((hero) => ({ id: hero, count: learns })) } : reward,
    Location: [...place],
  };
}

/** The step in the book for a night. It has no place, because it ends wherever the player is. */
const nightStage = ({ name, short, story, reward }: Night, id: number): StoryStage => ({
  id,
  name,
  shortmessage: short,
  info: story,
  Explain: '',
  NowRate: 0,
  taskInfo: reward,
});

function task(type: 1 | 2, { id, name, told, counters, steps, night }: Mission): StoryTask {
  const stage = steps.map((step, index) => stageOf(step, index + 1, counters + index));
  if (night) stage.push(nightStage(night, stage.length + 1));
  // For the main story, `chapter` is the number of the picture in the book.
  return { type, data: { name, chapter: told ?? String(id), missionid: id, stage } };
}

/** All missions: the main story in the order in which it is told, then the side stories. */
export const missions: readonly StoryTask[] = [
  ...mainStory.map((mission) => task(MissionKind.MAIN, mission)),
  ...sideStories.map((mission) => task(MissionKind.BRANCH, mission)),
];

/** Name of the task that ends a step of a mission: "main1-2", "side3-1". */
export const taskOf = (type: number, mission: number, step: number) =>
  `${type === MissionKind.MAIN ? 'main' : 'side'}${mission}-${step}`;

/** Pauses of the main story: the step after which each begins, and the day on which it ends. */
export const nights = mainStory.flatMap(({ id, steps, night }) =>
  night ? [{ id: FIRST_NIGHT + id, chapter: id, step: steps.length + 1, until: night.until, awake: night.awake }] : [],
);

/** Qualities that heroes reach in the story, by hero. A script of a map gives them. */
export const storyQualities: Readonly<Record<number, number>> = { [heroId('明月')]: 6 };
