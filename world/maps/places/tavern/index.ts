/** The tavern of every town: wine, songs, and a storyteller who knows how the story goes on. */
import { shopIds } from '../../../tables/features/shops';
import { asks, type Story, says, script, story, when } from '../../events/commands';
import { appears, event, folk, person } from '../../events/events';
import { wayOut } from '../../events/interiors';
import { since } from '../../events/mainStory';
import { inTactics } from '../../events/modes';
import { keeper, trades } from '../../events/services';
import { sideStory } from '../../events/sideStories';
import { threshold } from '../../land/rooms';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const host = folk('innkeeper', '酒肆掌柜');
const bar = trades(host, shopIds.tavern, '客官来点什么？本店的酒，兑水最少。');
const wine = sideStory('一坛旧酒');

const teller = folk('elder', '说书先生');

/** Words of the storyteller about the story so far, by the last step that is done. */
const tales: readonly (readonly [chapter: number, step: number, ...words: string[]])[] = [
  [1, 2, '话说城东有片桃林，林中有伙山贼……\n诸位想听后事？那得先有人去把山贼打了。'],
  [1, 3, '要说那桃园之中，已摆下香案。\n去晚了，酒可就叫一位黑脸汉子喝光喽。'],
  [1, 4, '桃园四结义！……哎，怎么是四个？\n嗐，史官漏写了一位，常有的事。'],
  [2, 3, '张宝、张梁已破，只剩那大贤良师，困守广宗。\n出黄巾大营往东便是。'],
  [2, 4, '黄巾既平，洛阳又起了大火。两个孩子走丢了，\n去北宫的人倒多，找孩子的，一个也没有。'],
  [7, 3, '曹孟德借了一把刀，去见董太师。\n刀递没递出去？嘿，明日的马会告诉你。'],
  [7, 4, '十八路诸侯，会盟虎牢！\n十八张嘴，吃一锅饭。诸位猜，先少的是什么？'],
  [8, 3, '三英战吕布！……哎，又是四个？\n史官说了，画不下。明日，该说许昌的梅子了。'],
  [8, 4, '许昌的梅子青了。请客的那位，姓曹。\n去的时候，筷子拿稳。'],
  [9, 1, '关云长身在曹营。袁本初十万大军，已到官渡。\n一边是人情，一边是兄弟，换了你，先还哪头？'],
  [9, 3, '乌巢一把火，十万人没了早饭。\n玄德公在新野落了脚。明日，你自会收到信。'],
  [9, 4, '从官道一路向南，便是新野。\n城小，粥稠。'],
  [3, 3, '徐元直走马荐诸葛！\n隆中就在襄阳城西，去的人多，见着人的少。'],
  [3, 4, '卧龙出山，如鱼得水。头一回升帐，人人等着看。\n小老儿只知一件事：这位先生，爱用火。'],
  [4, 3, '博望坡一把火，烧得夏侯惇胡子都卷了！\n曹丞相大怒，起兵五十万，百姓都往当阳长坂逃……'],
  [5, 3, '张翼德一声断喝，当阳桥水倒流三里。\n小老儿在三里外，酒碗都震裂了。'],
  [6, 1, '诸葛先生一张嘴，江东群儒都没了声响。\n如今大军都在赤壁，江上好大的雾哟。'],
  [
    6,
    4,
    '火烧赤壁，曹丞相走了华容道。\n从此天下三分。第二卷？纸裁好了，墨还没磨。',
    '这些日子，各城的名将都闲着，青龙潭的水也没静过。\n演武场上，还有人念叨你的名字。',
  ],
];

/** Lets the storyteller speak. In the tactics mode he also opens the player's saved campaigns. */
const recounts = (...words: string[]): Story =>
  story(
    says(teller, ...words),
    when(
      inTactics,
      asks(says(teller, '还有一部《旧事册》，翻到哪页，就从哪页重来。'), {
        翻开旧事册: script('MainMenuController.getInstance().displayCunDang()'),
        改日再听: [],
      }),
    ),
  );

export const tavern: MapPlan = {
  name: '酒肆',
  land,
  music: 'inn',
  events: [
    ...wayOut(threshold(land)),
    event(
      host.name,
      [4, 4],
      appears(host, {}, bar),
      appears(
        host,
        { habit: 'calls' },
        asks(says(host, '杜康架上就有。埋了二十年的，只剩一坛，不卖。\n……替谁寻的？'), {
          替一位老兵: story(
            says(host, '市口那位？……他那九个弟兄，从前都在我这儿赊酒。\n拿去。账，早就清了。'),
            wine.counts(1),
          ),
          看看别的酒: bar,
        }),
        wine.during(1),
      ),
      appears(host, {}, bar, wine.since(1)),
    ),
    keeper(
      folk('official', '招贤使'),
      [16, 4],
      shopIds.generals,
      '各地名将的荐书都在我这里。\n功勋够的，我便替你引见。',
    ),
    keeper(folk('merchant', '当铺朝奉'), [16, 8], shopIds.pawn, '虫吃鼠咬，光板没毛……\n啊，老毛病了。死当的，挑一件？'),
    event(
      teller.name,
      [11, 4],
      appears(teller, {}, recounts('话说天下大势，分久必合，合久必分……\n哎，那位客官，瓜子轻点嗑！')),
      ...tales.map(([chapter, step, ...words]) => appears(teller, {}, recounts(...words), since(chapter, step))),
    ),
    person(
      folk('musician', '琵琶女'),
      [13, 5],
      { habit: 'waits' },
      '一曲三文。伤心的曲子五文。\n……如今点伤心曲的，比从前多了一倍。',
    ),
    person(
      folk('farmhand', '醉汉'),
      [4, 9],
      { faces: 4 },
      '嗝……我跟你说，我当年，见过吕布！\n他跟我说了两个字：让开！',
    ),
    person(folk('captain', '游侠'), [11, 7], { faces: 6 }, '出门在外，记着三样：金创药、干粮、别跟骑兵赛跑。'),
    person(
      folk('peddler', '货郎'),
      [5, 9],
      { faces: 6 },
      '除了涿县，各城都有英灵碑，夜里会亮。\n喊对了名字，就有将军的魂，跟你过两招。',
    ),
  ],
};
