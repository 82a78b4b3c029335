/** 虎牢关前: a cup of wine, three carts of rice, and the one man whom nobody has beaten. */
import { catchesUp, mendsArmour } from '../../events/apprentice';
import {
  asks,
  fadeIn,
  fadeOut,
  remember,
  type Story,
  says,
  sounds,
  story,
  tells,
  titles,
  turnOff,
  turnOn,
  when,
} from '../../events/commands';
import { appears, type EventPlan, event, folk, gone, hero, type Person, remembered } from '../../events/events';
import { fightsChallenger, handsOut, wages } from '../../events/fights';
import { zhangFeiRecalls } from '../../events/firstWords';
import { countsFor, during, endsStep, since } from '../../events/mainStory';
import { inTactics } from '../../events/modes';
import { momentOf } from '../../events/moments';
import { switches } from '../../events/variables';
import { interrupts } from '../../events/warsStory';
import type { Spot } from '../../land/Land';

const [liuBei, guanYu, zhangFei] = [hero('刘备'), hero('关羽'), hero('张飞')];
const [caoCao, yuanShao, yuanShu, gongsunZan] = [hero('曹操'), hero('袁绍'), hero('袁术'), hero('公孙瓒')];
const [sunJian, huaXiong, luBu] = [hero('孙坚'), hero('华雄'), hero('吕布')];
const [cook, cupBearer] = [folk('farmhand', '伙头军'), folk('boy', '温酒的小卒')];

// -------------------------------------------------------------- a cup of wine

const goesOut = story(
  says(guanYu, '酒且斟下，某去便来。'),
  fadeOut,
  sounds('drums'),
  titles('关外鼓声大振，喊声大举，', '如天摧地塌，岳撼山崩……'),
  fadeIn,
  tells('帐帘一掀，一顶头盔滚到了案前。'),
  says(guanYu, '酒呢？'),
);

/** Decides whether 华雄 gets a cup of warm wine, which he can't resist. */
const withCup = (words: string, isBrought = false): Story => [
  (isBrought ? turnOn : turnOff)(switches.broughtWine),
  ...tells(words),
];

const guanYuGoes = says(guanYu, '你歇着，换某去。\n……热酒？某用不着。');
const duelsHuaXiong = (lost: Story): Story =>
  fightsChallenger('华雄', 12, {
    won: says(guanYu, '四弟把他的刀都扛回来了。\n……下一杯，归我。'),
    lost,
  });

const council = story(
  says(yuanShao, '潘凤也叫华雄斩了！可惜吾上将颜良、文丑未至！\n……诸公，谁敢出战？'),
  tells('满帐的人，一齐低头看自己的鞋。'),
  says(guanYu, '小将愿往。'),
  says(caoCao, '好一条汉子！热酒一杯，饮了再去。'),
  asks(tells('关羽没有接酒。他回头看了看你。'), {
    二哥先请: goesOut,
    这一阵归我: story(
      says(guanYu, '……也好。某替你看着炉子。'),
      when(
        inTactics,
        [],
        asks(says(caoCao, '那这一杯，便是你的了。'), {
          一口喝干: withCup('好酒。你走出帐外，又走回来，换了个方向出去。'),
          先放着: withCup('满帐的人看着那杯酒，咽了咽口水。'),
          端去给华雄: withCup('你用袖子护着杯口，一路小跑。酒没洒，也没凉。', true),
        }),
      ),
      duelsHuaXiong(
        asks(says(guanYu, '三层甲，刀砍不进去。可他闻见热酒，自己会解甲。\n……炉子还热着。'), {
          端杯热酒再去: story(
            withCup('这一回，你用袖子护着杯口，一路小跑。', true),
            duelsHuaXiong(story(guanYuGoes, goesOut)),
          ),
          二哥去罢: story(guanYuGoes, goesOut),
        }),
      ),
    ),
  }),
  interrupts('火边的曹操点点头：\n“酒是我温的。这句别漏了。”'),
  says(caoCao, '其酒尚温！……都别愣着，满饮此杯！\n对了，孙文台的人马三日没吃饭了，谁去替他讨点粮？'),
  endsStep(8, 1),
);

// -------------------------------------------------------------- three carts of rice

const allCarts = tells(
  '三车粮推进江东营，一路都是米香。',
  '关上忽然三通鼓响，一骑红马冲出了关门。\n张飞扯着嗓子喊：“四弟——！来晚了可没你的份！”',
);
const gives = (words: Story): Story => story(words, sounds('coins'), remember('A'), countsFor(8, 2, allCarts));

/** Moment at which the lords have gone home. */
const isDeserted = since(8, 3);

/** One of the lords, or their cook. During the step, the player asks him for a cart of rice. */
const giver = (
  who: Person,
  at: Spot,
  faces: 2 | 4 | 6 | 8,
  usual: Story,
  deal: Story,
  later = gone(isDeserted),
): EventPlan =>
  event(
    who.name,
    at,
    appears(who, { faces }, usual),
    appears(who, { faces, habit: 'calls' }, gives(deal), during(8, 2)),
    appears(who, { faces }, usual, remembered()),
    appears(who, { faces }, usual, since(8, 2)),
    later,
  );

// -------------------------------------------------------------- four against one

const closing = story(
  tells('赤兔一声长嘶，冲回关里。关门刚合上，西边的天红了半边。'),
  says(liuBei, '是洛阳……董卓把洛阳烧了。'),
  says(zhangFei, '那还等什么？追啊！……人呢？十八路人呢？'),
  says(liuBei, '都在吵，谁先回家。……四弟，逃难的百姓往这边来了，\n今夜我们煮粥。曹孟德说，明日请我们去许昌吃梅子。'),
  endsStep(8, 3),
);

const yawns = says(luBu, '下一个！……没有下一个了？那我睡会儿。');
const lost = story(yawns, mendsArmour);
const duel = wages(
  '虎牢关前',
  { won: closing, lost },
  fightsChallenger('吕布', 13, {
    won: story(says(luBu, '好……好！方天画戟，今日头一回觉得沉。'), closing),
    lost: story(
      yawns,
      says(zhangFei, '他抡戟的时候，你倒是骂他呀！\n他一生气，就追着一个人打，戟也不抡了！'),
      mendsArmour,
    ),
  }),
);

const challenge = story(
  says(zhangFei, '三姓家奴休走！燕人张翼德在此！\n……等等，他那马怎么比俺骂得还快？'),
  momentOf('duel', [sounds('drums')], '三弟先上，二哥跟上，大哥也上了。\n八路人马，都看得呆了。'),
  // On maps, the player fights on without his brothers.
  when(
    inTactics,
    says(luBu, '三个？还有个小的。一起上，省得我换手！'),
    says(luBu, '三个都喘上了？那换小的来。\n把你的人都带上，省得我换手！'),
  ),
  zhangFeiRecalls,
  remember('A'),
  duel,
);

const brother = (who: Person, at: Spot, faces: 2 | 4 | 6 | 8, words: Story): EventPlan =>
  event(who.name, at, gone(), appears(who, { faces }, words, during(8, 3)), gone(since(8, 3)));

export const happenings: readonly EventPlan[] = [
  event(
    caoCao.name,
    [13, 32],
    appears(caoCao, { habit: 'calls' }, council, during(8, 1)),
    appears(
      caoCao,
      {},
      says(caoCao, '十八路诸侯，十八条心。置酒高会，日饮千杯，\n无一人肯前。竖子不足与谋！'),
      since(8, 1),
    ),
    gone(isDeserted),
  ),
  event(
    guanYu.name,
    [15, 33],
    gone(),
    appears(guanYu, { faces: 4 }, says(guanYu, '帐里议了三日，只议出一件事：酒不够了。'), during(8, 1)),
    gone(since(8, 1)),
  ),
  event(
    sunJian.name,
    [18, 32],
    appears(sunJian, { faces: 4 }, says(sunJian, '先锋我当了，粮没人给。\n江东的虎，也不能饿着咬人。')),
    appears(
      sunJian,
      { faces: 4 },
      says(sunJian, '粮归袁术管，东头那顶紫帐。公孙瓒心软，伙头军手松，\n……也都问问。我的兵，三日没吃饭了。'),
      during(8, 2),
    ),
    appears(sunJian, { faces: 4 }, says(sunJian, '吃饱了！江东人欠你一顿饭，记着来讨。'), since(8, 2)),
    gone(isDeserted),
  ),
  giver(
    yuanShu,
    [38, 32],
    6,
    says(yuanShu, '粮草？什么粮草？谁说粮草在我这儿？\n……这蜜饯是我自己带的。'),
    asks(says(yuanShu, '粮草？什么粮草？……你盯着我的蜜饯做什么？'), {
      孙坚说他要亲自来取: says(yuanShu, '他、他带刀了没有？！\n……拉走！快拉走！一车！别让他进来！'),
      夸他有天子气: says(yuanShu, '……你这孩子，有眼光！\n来人，给他一车！再抓一把蜜饯！'),
    }),
  ),
  giver(
    gongsunZan,
    [33, 32],
    4,
    says(gongsunZan, '玄德是我同窗。他坐末席，我心里过不去，\n把自己的垫子给了他。'),
    says(gongsunZan, '玄德的四弟，就是我的四弟。我也只剩两车了。\n……一人一车，公道。'),
  ),
  giver(
    cook,
    [13, 35],
    4,
    says(cook, '十八路人马，十八种口味。\n我干脆都煮成一锅，谁也别挑。'),
    says(cook, '米？有啊！麻袋上写着“袁术亲启，他人勿动”。\n……我不识字，你也不识，对罢？推走！'),
    appears(cook, { faces: 4 }, says(cook, '诸侯走了，锅没走。\n逃难的人多，都煮成粥。谁来，都有一碗。'), isDeserted),
  ),
  event(
    luBu.name,
    [21, 29],
    gone(),
    appears(luBu, { faces: 2, habit: 'calls' }, challenge, during(8, 3)),
    appears(luBu, { faces: 2, habit: 'calls' }, story(says(luBu, '又来了？好！'), duel), {
      ...during(8, 3),
      ...remembered(),
    }),
    gone(since(8, 3)),
  ),
  catchesUp(
    [28, 32],
    [8, 3],
    '吕布刚才问我，方天画戟回炉打几把菜刀。\n我说十八把。四爷，趁他在算，您先换件甲？',
    '十八路诸侯，个个要赊账。\n我说，排在张三爷后头。',
  ),
  brother(
    zhangFei,
    [23, 30],
    4,
    handsOut(
      'abuse',
      says(
        zhangFei,
        '俺数到三！一、二……等等，你会不会骂阵？\n俺写好了，四个字，念给他听就行。',
        '二哥说，一人念一回，轮着来。\n别可着一个人挨打。',
      ),
      says(zhangFei, '骂他呀！大声点！俺嗓子都喊劈了！'),
    ),
  ),
  brother(guanYu, [19, 30], 6, says(guanYu, '此人好本事。可惜，认的爹太多，\n最听不得别人提。')),
  brother(liuBei, [22, 32], 8, says(liuBei, '四弟，量力而为。……你量完了没有？')),
  event(
    huaXiong.name,
    [25, 17],
    appears(huaXiong, {}, says(huaXiong, '潘凤？斩了。俞涉？斩了。\n你叫什么？报大声些，我好记账。')),
    appears(huaXiong, {}, says(huaXiong, '我躺一会儿。等那红脸的走了再起来。'), since(8, 1)),
    gone(since(8, 4)),
  ),
  event(
    cupBearer.name,
    [15, 31],
    gone(),
    appears(
      cupBearer,
      { faces: 2 },
      says(
        cupBearer,
        '这酒，是给出阵的将军温的。\n温了三回，三回都没人回来喝。',
        '华雄在城头上闻见，喊了半天：“什么酒？”\n一边喊，一边松甲带。',
      ),
      during(8, 1),
    ),
    gone(since(8, 1)),
  ),
];
