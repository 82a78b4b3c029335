/** 赤壁: mist, straw, an altar for the wind, and a fleet that somebody has chained together. */
import { placeIds } from '../../../tables/places';
import { catchesUp } from '../../events/apprentice';
import { asks, fadeIn, fadeOut, plays, says, sounds, story, tells, titles, when, word } from '../../events/commands';
import {
  actor,
  appears,
  arrive,
  depart,
  event,
  folk,
  gone,
  guest,
  hero,
  joined,
  page,
  person,
  soldier,
  thing,
  unnamed,
  witness,
} from '../../events/events';
import { general, handsOut, marauder, roaming, stele, unlessSeen } from '../../events/fights';
import {
  countsFor,
  during,
  endsStep,
  hasCounted,
  isAtStep,
  onceTold,
  since,
  tellsOfStep,
} from '../../events/mainStory';
import { inTactics } from '../../events/modes';
import { hangsOver, lifts, momentOf } from '../../events/moments';
import { passages } from '../../events/passages';
import { courierAt } from '../../events/services';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land, scenery } from './ground';

const place = placeIds.redCliffs;

// -------------------------------------------------------------- straw, wind and fire

const [zhugeLiang, luSu, zhouYu, huangGai, caoCao, pangTong] = [
  hero('诸葛亮'),
  hero('鲁肃'),
  hero('周瑜'),
  hero('黄盖'),
  hero('曹操'),
  hero('庞统'),
];

const beaten = says(huangGai, '打我五十脊杖，我写降书一封。\n别问疼不疼，问就是为了江东。');

const thanked = story(
  lifts('mist'),
  tells('日高雾散。二十只船上，草束排满箭枝，十余万有零。'),
  titles('谢丞相箭！'),
  says(luSu, '先生真神人也！……我方才以为今日要交代在江心了，\n遗书都打好了腹稿。'),
  says(zhugeLiang, '为将而不识阴阳，不晓天文，是庸才也。\n其实打渔的告诉我的。\\N[1]，随我上七星坛。'),
);

/** Mist over the river while people speak there. */
const mist = hangsOver('mist');
const clears = lifts('mist');

/**
 * The story of the borrowed arrows. The player chooses one of
 * three ways to make the enemy shoot, until there are enough.
 */
const asksForArrows = story(
  when(
    hasCounted(6, 2, 0),
    story(
      says(zhugeLiang, '三日之期，十万支箭。子敬，借我二十只船。\n\\N[1]，上船，喝酒。'),
      fadeOut,
      titles('是夜大雾漫天，长江之中，', '对面不相见。'),
      mist,
      fadeIn,
      says(luSu, '这、这是曹营水寨！倘曹兵齐出，如之奈何！'),
    ),
  ),
  when(hasCounted(6, 2, 0), [], mist),
  asks(tells('雾里有灯，一盏，两盏……三百盏。'), {
    擂鼓: story(
      sounds('drums'),
      tells('雾里传来曹操的声音：\n“重雾迷江，必有埋伏！放箭！放箭！”'),
      sounds('arrow'),
      tells('箭如雨发。船身微微一沉。'),
      countsFor(6, 2, thanked, 4),
    ),
    呐喊: story(
      sounds('arrow'),
      tells('雾里有人喊：“往有声的地方射！……那边是我们的船？”'),
      countsFor(6, 2, thanked, 3),
    ),
    再斟一杯: story(
      says(zhugeLiang, '雾散便回，何须惊慌。……子敬，你的手抖，\n酒都洒给龙王了。'),
      sounds('arrow'),
      countsFor(6, 2, thanked, 3),
    ),
  }),
  clears,
);

const ALTAR = 2;
const blows = joined(
  ALTAR,
  tells('三更时分，旗脚忽然飘向西北。'),
  says(zhouYu, '东、东南风！此人有夺天地造化之法……咳咳！\n来人！……算了，先打曹操！'),
  says(huangGai, '火船二十，满载芦苇干柴。老夫背上这顿打，\n今夜连本带利，讨回来！'),
);

const burns = story(
  plays('siege'),
  unlessSeen(says(caoCao, '东南风？……来船轻而且浮，有诈！快止住他！')),
  momentOf(
    'redCliffs',
    [sounds('fire')],
    '火趁风威，风助火势，\n船如箭发，烟焰涨天。',
    '三江面上，火逐风飞，\n一派通红，漫天彻地。',
  ),
  fadeOut,
  arrive(),
  fadeIn,
  says(caoCao, '哈哈哈！周瑜无谋，诸葛亮少智！若在华容道伏一军……\n（远处传来马蹄声）……当我没说。'),
  says(zhugeLiang, '天下从此三分。\\N[1]，当年隆中一梦，\n你我都在局中了。'),
  says(hero('刘备'), '四弟。涿县的桃花，不知今年开得如何。\n等天下太平了，我们四个，回去看看。'),
  depart,
  plays('river'),
  momentOf('ending', [], '涿县的桃花，开了又落了许多回。\n说书先生说，第二卷的纸，他已经裁好了。'),
  endsStep(6, 4),
  // Raises the hero's quality, as a reward for the end of the story.
  word('actorqualityup 1 6'),
);

const assassin = soldier('水寨兵', '刺客');
const ASSASSINS = 3;
/** An assassin, who is near the altar only while the wind is being called. */
const assassinAt = (at: Spot, cry: string) =>
  marauder(assassin, at, place, {
    cry,
    // In the tactics mode all assassins come at once, so one war ends the step.
    won: when(isAtStep(6, 3), when(inTactics, countsFor(6, 3, blows, ASSASSINS), countsFor(6, 3, blows))),
    role: 'patrol',
    comes: onceTold(6, 3),
    flees: since(6, 3),
  });

const guardsAltar = says(zhugeLiang, '登坛三日，不可使一人近坛。\n已有三个黑影，在坛外转了半个时辰。去罢。');

/** A fire on the fleet that goes on burning after the battle. */
const flame = (at: Spot) => unnamed(at, page({ thing: 'campfire', when: since(6, 4) }));

const people = [
  guest(zhouYu, [9, 29], 6, ALTAR),
  guest(huangGai, [14, 29], 4, ALTAR),
  guest(zhugeLiang, [37, 11], 6),
  guest(hero('刘备'), [35, 11], 6),
  general(place, [38, 12], {
    greeting: '对酒当歌，人生几何！月明星稀，乌鹊南飞……\n你打断我作诗了。',
    won: '赤壁之役，值有疾病，孤烧船自退！\n……就这么写，史官，记下来。',
    lost: '周郎年少，你更年少。孤不杀你，留着下回作诗听。',
    decides: {
      step: [6, 4],
      ends: burns,
      least: 24,
      greetsLater: '又是你。船没了，诗还在。\n刚想起下一句……你又打断我了。',
      heard: tells(
        '江边的渔夫直摇头：\n“船都锁成一条了，你们还一条一条地打？\n跟黄老将军讨罐油，点着一条，剩下的自己会着！”',
      ),
    },
  }),
  stele(place, [27, 17]),
  courierAt(place, [20, 25]),
  event(
    zhugeLiang.name,
    [29, 25],
    appears(zhugeLiang, { faces: 6, habit: 'calls' }, asksForArrows, during(6, 2)),
    gone(since(6, 2)),
  ),
  event(
    luSu.name,
    [28, 24],
    appears(
      luSu,
      { faces: 6 },
      says(luSu, '二十只船，每船三十人，青布幔子，草束千余……\n他到底要干什么？'),
      during(6, 2),
    ),
    appears(luSu, { faces: 6 }, says(luSu, '都督若问起，就说我什么也不知道。我真不知道。'), since(6, 2)),
  ),
  event(
    zhugeLiang.name,
    [11, 30],
    appears(zhugeLiang, { habit: 'calls' }, story(guardsAltar, tellsOfStep), during(6, 3)),
    appears(zhugeLiang, {}, guardsAltar, onceTold(6, 3)),
    appears(
      zhugeLiang,
      {},
      says(zhugeLiang, '风起了。曹操在对岸大船上，由浮桥过去便是。\n子龙的船在等我，再不走，周郎要派人来请了。'),
      since(6, 3),
    ),
    appears(zhugeLiang, {}, says(zhugeLiang, '风停了。江水还是江水。'), since(6, 4)),
  ),
  catchesUp(
    [38, 15],
    [6, 4],
    '张三爷的账，结清啦！拿一头猪抵的。猪晕船，在吐。\n师父问我几时回。我说，等四爷打完这一仗。',
    '账清了，按说该回去了。\n……可这铺子，背惯了。',
  ),
  assassinAt([7, 25], '都督……不是，没人派我来！'),
  assassinAt([18, 31], '我只是路过，顺便带了把刀！'),
  assassinAt([12, 24], '风是不是你们偷的！还给北边！'),
  event(
    zhouYu.name,
    [27, 12],
    appears(zhouYu, {}, says(zhouYu, '万事俱备……咳咳。别看我，看江面。')),
    appears(zhouYu, {}, says(zhouYu, '既生瑜，何生亮！……声音太大了？你没听见。'), since(6, 3)),
    appears(zhouYu, {}, says(zhouYu, '谈笑间，樯橹灰飞烟灭。\n小乔若在，该夸我了。'), since(6, 4)),
  ),
  actor(
    huangGai,
    [15, 12],
    { faces: 4 },
    beaten,
    appears(
      huangGai,
      { faces: 4 },
      handsOut(
        'oil',
        says(huangGai, '火船装不下了。这两罐油，你带上。\n……不是让你揣怀里！'),
        says(huangGai, '他自己把船锁成了一条。\n点着头一只，后面的，油都省了。'),
      ),
      since(6, 3),
    ),
    gone(since(6, 4)),
  ),
  witness(
    folk('guardWu', '江东哨兵'),
    [26, 14],
    { faces: 6 },
    '北军把船都锁在一起，说是不晕了。\n站着是不晕，跑起来可就……',
    since(6, 4),
    '我数了一夜，没数清沉了几条。\n锁在一起，算一条罢。',
  ),
  event(
    pangTong.name,
    [9, 12],
    appears(pangTong, { faces: 6 }, says(pangTong, '连环计，是我献的。他还谢了我三杯酒。'), during(6, 2)),
  ),
  person(
    folk('fisher', '江边渔夫'),
    [28, 30],
    {},
    '冬天的东南风？每年都有两天。\n诸葛先生给了我一壶酒，问了半个时辰。',
    '网里捞上半截断戟，磨一磨，杆上刻着“208”。\n谁家寄存东西，把号牌刻在这上头？',
  ),
  thing([23, 18], tells('北：柴桑。西：江陵。东：江。\n游过去也行，不推荐。')),
  ...(
    [
      [37, 9],
      [41, 9],
      [44, 8],
      [39, 16],
      [43, 17],
      [41, 21],
    ] as const
  ).map(flame),
  marauder(soldier('水寨兵'), [36, 13], place, { cry: '站稳了！……我说我自己！' }),
  marauder(soldier('水寨兵'), [41, 16], place, { cry: '我是荆州人，船上我熟！看招！' }),
  marauder(soldier('方士'), [19, 18], place, { cry: '我家丞相想问问，你们那雾，是怎么弄的？', role: 'patrol' }),
];

export const redCliffs: MapPlan = {
  name: '赤壁',
  land,
  music: 'river',
  battlefield: 'NightShip',
  encounters: roaming(place),
  events: [...passages(place), ...people, ...scenery],
};
