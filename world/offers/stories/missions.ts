/** The story of the player's first hours, chapter by chapter, and what people along the way ask for. */
import type { RewardObject, StoryTask } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { gearId } from '../../tables/equipment/gear';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { startHeroes } from '../newPlayer';

const at = placeIds;

/** Game variables that count the steps of the missions begin here, one for each step. */
const FIRST_COUNTER = 1201;

interface Step {
  name: string;
  /** The task in a few words. */
  short: string;
  story: string;
  count?: readonly [what: string, number: number];
  /** The map, and the tile to which the player is led there. */
  place: readonly [map: number, x: number, y: number];
  /** Experience for everybody who set out together: the story alone keeps them about as strong as its enemies. */
  learns?: number;
  reward: RewardObject;
}

interface Mission {
  name: string;
  chapter: string;
  steps: readonly Step[];
}

const pay = (coins: number, more: RewardObject = {}): RewardObject => ({ addGold: coins, addFood: coins / 2, ...more });
const item = (...pairs: [number, number][]): RewardObject => ({ items: goods(...pairs) });
/** Those who set out together find the shards for their second and third star on the way: no shop sells the leader's. */
const shards = (...pairs: [string, number][]): RewardObject => ({
  souls: goods(...pairs.map(([name, count]): [number, number] => [heroId(name), count])),
});

const mainStory: readonly Mission[] = [
  {
    name: '桃园结义',
    chapter: '第一章',
    steps: [
      {
        name: '榜文之下',
        short: '到涿县城门看榜文',
        story: '幽州太守张榜招募义兵。榜文之下，一人长叹：大丈夫不与国家出力，何故长叹？',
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
        reward: pay(500, { weapons: goods([gearId('剑', 1), 1]) }),
      },
      {
        name: '初试锋芒',
        short: '击退郊野的山贼',
        story: '近来山贼四出，桃园外的小路已无人敢走。以此为义兵的第一阵，如何？',
        count: ['击退山贼', 3],
        place: [at.orchard, 22, 15],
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
    name: '黄巾之乱',
    chapter: '第二章',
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
        count: ['击败巡营力士', 5],
        place: [at.turbanCamp, 22, 24],
        learns: 300,
        reward: pay(1500, { ...item([itemIds.bronzeOrder, 10]), ...shards(['廖化', 20]) }),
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
    name: '屯兵新野',
    chapter: '第三章',
    steps: [
      {
        name: '安抚流民',
        short: '与新野父老交谈',
        story: '刘皇叔暂驻新野，四方流民来归。去城中走走，听听父老有何难处。',
        count: ['倾听父老', 4],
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
        place: [at.xiangyang, 14, 27],
        learns: 2400,
        reward: pay(4000, { souls: goods([heroId('诸葛亮'), 30]), addyuanbao: 100 }),
      },
    ],
  },
  {
    name: '博望设伏',
    chapter: '第四章',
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
        short: '击败夏侯惇',
        story: '南道山狭，两旁皆芦苇。初更已至，放火！',
        count: ['击败夏侯惇', 1],
        place: [at.bowang, 25, 6],
        learns: 4000,
        reward: pay(6000, { armors: goods([gearId('坐骑', 3), 1]), addyuanbao: 100 }),
      },
    ],
  },
  {
    name: '长坂风云',
    chapter: '第五章',
    steps: [
      {
        name: '携民渡江',
        short: '护送百姓撤离',
        story: '十余万百姓相随，日行十余里。诸将劝弃民先行，主公泣道：举大事者必以人为本。',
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
        place: [at.changban, 26, 30],
        learns: 6000,
        reward: pay(8000, { ...shards(['明月', 40]), addyuanbao: 100 }),
      },
    ],
  },
  {
    name: '赤壁鏖兵',
    chapter: '第六章',
    steps: [
      {
        name: '舌战群儒',
        short: '赴江东说孙权',
        story: '江东诸臣多欲迎曹。军师羽扇一摇，单身入帐。你守在门外，听见里面渐渐没了声响。',
        place: [at.chaisang, 37, 12],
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
        place: [at.redCliffs, 41, 8],
        learns: 8000,
        reward: pay(20_000, { souls: goods([heroId('周瑜'), 30]), addyuanbao: 300 }),
      },
    ],
  },
];

const sideStories: readonly Mission[] = [
  {
    name: '春耕粮种',
    chapter: '新野',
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
    name: '药铺缺药',
    chapter: '新野',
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
        story: '药香满室。掌柜称了称，又往你手里多塞了两瓶。',
        place: [at.xinye, 28, 8],
        reward: pay(1000, item([8, 3], [10, 1])),
      },
    ],
  },
  {
    name: '走失的小童',
    chapter: '新野',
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
    name: '铁匠的心愿',
    chapter: '涿县',
    steps: [
      {
        name: '寻访玄铁',
        short: '收集玄铁',
        story: '打了一辈子锄头的老铁匠，想在收山之前打一口真正的剑。黄巾营中囤着玄铁。',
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
    name: '一坛旧酒',
    chapter: '涿县',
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
    name: '江上渔火',
    chapter: '江陵',
    steps: [
      {
        name: '江上渔火',
        short: '替渔家赶走水匪',
        story: '入夜江面点点灯火，三盏是渔家，其余是水匪。',
        count: ['击退水匪', 4],
        place: [at.jiangling, 7, 32],
        reward: pay(4000, item([itemIds.challengeToken, 2])),
      },
    ],
  },
];

let counter = FIRST_COUNTER;

function task(type: 1 | 2, { name, chapter, steps }: Mission, index: number): StoryTask {
  return {
    type,
    data: {
      name,
      // The book shows a picture for each chapter of the main story.
      chapter: type === 1 ? String(index + 1) : chapter,
      missionid: index + 1,
      stage: steps.map(({ name: title, short, story, count, place, learns, reward }, step) => ({
        id: step + 1,
        name: title,
        shortmessage: short,
        info: story,
        Explain: count?.[0] ?? '',
        NowRate: counter++,
        ...(count && { AllRate: count[1] }),
        taskInfo: learns ? { ...reward, exp: startHeroes.map((id) => ({ id, count: learns })) } : reward,
        Location: [...place],
      })),
    },
  };
}

export const missions: readonly StoryTask[] = [
  ...mainStory.map((mission, index) => task(1, mission, index)),
  ...sideStories.map((mission, index) => task(2, mission, index)),
];

/** Qualities that heroes reach by the story, which a script of a map then grants. */
export const storyQualities: Readonly<Record<number, number>> = { [heroId('明月')]: 6 };
