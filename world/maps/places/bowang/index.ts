/** 博望坡: a narrow road, reeds on both sides, and an enemy who has to believe that he is winning. */
import type { Challenger } from '../../../tables/battle/troops';
import { placeIds } from '../../../tables/places';
import { catchesUp } from '../../events/apprentice';
import {
  balloon,
  fadeIn,
  fadeOut,
  isOn,
  nightFalls,
  pause,
  plays,
  remember,
  type Story,
  says,
  sounds,
  story,
  sunRises,
  tells,
  turnOff,
  when,
} from '../../events/commands';
import {
  appears,
  arrive,
  called,
  depart,
  type EventPlan,
  event,
  folk,
  gone,
  guest,
  hero,
  type Person,
  page,
  person,
  remembered,
  soldier,
  thing,
  unnamed,
  witness,
} from '../../events/events';
import { fights, fightsChallenger, general, marauder, roaming, stele, unlessSeen } from '../../events/fights';
import { countsFor, during, endsStep, since } from '../../events/mainStory';
import { momentOf } from '../../events/moments';
import { passages } from '../../events/passages';
import { courierAt } from '../../events/services';
import { sideStory } from '../../events/sideStories';
import { switches } from '../../events/variables';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const place = placeIds.bowang;

// -------------------------------------------------------------- to lose, and to win

const xiahouDun = hero('夏侯惇');

/** Level of the weakest player whom the story sends here. */
const LEAST = 16;

interface Pursuit {
  /** Words that turn an unwanted victory into a retreat. */
  slip: string;
  taunt: string;
  challenger?: Challenger;
}

/** A fight that the player has to lose: he runs away, however it ends. */
const retreats = (who: Person, { slip, taunt, challenger }: Pursuit): Story => {
  const flees = story(
    says(who, taunt),
    remember('A'),
    countsFor(4, 2, tells('三阵皆“败”。北边鼓声大作，夏侯惇亲自披挂了！')),
  );
  const outcomes = {
    won: story(balloon(-1, 'sweat', true), tells(slip), flees),
    lost: flees,
    escaped: flees,
  };
  return challenger ? fightsChallenger(challenger, LEAST, outcomes) : fights(place, 'wanderers', outcomes, LEAST);
};

const pursuer = (who: Person, at: Spot, greets: string, pursuit: Pursuit): EventPlan =>
  event(
    who.name,
    at,
    appears(who, { habit: 'calls' }, story(says(who, greets), retreats(who, pursuit)), during(4, 2)),
    gone(remembered()),
    gone(since(4, 2)),
  );

/** An old soldier of the enemy, who knows his general's habits. */
const veteran = soldier('曹军步卒', '掉队老卒');

const burns = story(
  plays('siege'),
  unlessSeen(says(xiahouDun, '诸葛村夫！若遇埋伏，只消奋力杀过去……\n等等，这芦苇，怎么是干的？')),
  tells('背后喊声震天，望见一派火光，随着便是两边芦苇亦着。'),
  momentOf('bowang', [sounds('fire')], '四面八方，尽皆是火。\n又值风大，火势愈猛。'),
  unlessSeen(
    fadeOut,
    sounds('fire'),
    arrive(),
    nightFalls,
    fadeIn,
    says(hero('李典'), '我早说南道路狭，草木丛杂……\n算了，跑罢！'),
  ),
  fadeOut,
  sounds('hooves'),
  arrive(2),
  nightFalls,
  fadeIn,
  unlessSeen(says(hero('张飞'), '军师真神人也！俺服了！……谁带了羊腿？别浪费这火！')),
  says(hero('诸葛亮'), '\\N[1]，你败得极好。天下能把败仗打得这般逼真的，\n不多见。'),
  fadeOut,
  depart,
  sunRises,
  fadeIn,
  plays('forest'),
  endsStep(4, 3),
);

const chases = when(
  isOn(switches.xiahouFollows),
  story(tells('你掉头就跑。身后的马蹄声，一声比一声近，\n一直跟进了芦苇荡。'), turnOff(switches.knowsAnswer), burns),
  says(xiahouDun, '还没打疼我，就跑了？有诈。不追！'),
);

/** A small fire that still burns after the battle. */
const embers = (at: Spot) => unnamed(at, ...[called(2), since(4, 3)].map((when) => page({ thing: 'campfire', when })));

// -------------------------------------------------------------- herbs, and a boy

const herbs = sideStory('药铺缺药');
const child = sideStory('走失的小童');

const herb = (at: Spot) =>
  event(
    '草药',
    at,
    page({
      thing: 'berryBush',
      when: herbs.during(1),
      does: story(sounds('cloth'), remember('A'), herbs.counts(1, tells('六株齐了，药香沾了满手。回城交给掌柜罢。'))),
    }),
    gone(remembered()),
    gone(herbs.since(1)),
  );

const boy = folk('boy', '小童');

const people = [
  event('李典', [23, 8], gone(), appears(hero('李典'), { faces: 6 }, [], called(1)), gone(called(2))),
  guest(hero('张飞'), [24, 8], 6, 2),
  guest(hero('诸葛亮'), [27, 8], 4, 2),
  general(place, [25, 6], {
    greeting: '吾乃夏侯元让！刘备帐下无人，\n派个娃娃来驱犬羊与虎豹斗么？',
    won: '父精母血，不可弃也……这一阵，记下了！',
    lost: '哈哈哈！追！给我追！',
    // He has fled while the victors talk.
    falls: called(2),
    decides: {
      step: [4, 3],
      ends: burns,
      least: LEAST + 1,
      escaped: chases,
      greetsLater: '又是你！上回你跑，我追，一追追进了火里。\n……今日风小。这回，谁也不许跑！',
      heard: tells(
        '路边那个掉队的老卒叹了口气：\n“将军疼过了头，砍他也不觉得了，你们还站着打？\n换了我，早跑了。他准跟来。”',
      ),
    },
  }),
  catchesUp(
    [30, 8],
    [4, 3],
    '军师说今晚有大火，我把炉子灭了，省炭！\n四爷，夏侯惇火气也大。换件耐烧的？',
    '满坡都是干芦苇，我连喷嚏都不敢打。',
  ),
  courierAt(place, [23, 34]),
  stele(place, [29, 23]),
  pursuer(hero('李典'), [24, 14], '将军，南道狭窄，恐有火攻……唉，他不听。\n你，过来受死。', {
    slip: '李典自己先躺下了。你抢上一步，大喊“饶命”，撒腿就跑。',
    taunt: '这就跑了？……不对劲。可没人听我的。',
    challenger: '李典',
  }),
  pursuer(hero('于禁'), [25, 21], '军令如山！见敌必追，追必不舍！', {
    slip: '完了，没收住手。你往脸上抹了把灰，一瘸一拐地跑。\n跑出半里才想起来，方才瘸的是另一条腿。',
    taunt: '果然不堪一击！传令：全军追击，队形不许乱！',
    challenger: '于禁',
  }),
  pursuer(soldier('虎豹骑', '曹军先锋'), [23, 26], '跑啊！怎么不跑了！……等等我喘口气！', {
    slip: '糟了，打赢了！你连忙扔下旗子，捂着肩膀，掉头就跑。',
    taunt: '又跑了！他们怎么越跑越精神？',
  }),
  event(
    boy.name,
    [36, 30],
    appears(
      boy,
      { habit: 'calls' },
      story(
        says(boy, '嘘！蝴蝶停在那儿了……啊！飞走了！\n……神仙哥哥，我找不着家了。'),
        tells('你替他擦了脸，指给他看新野城头的炊烟。'),
        says(boy, '看见了！那是我家灶上的烟！我自己会跑回去！'),
        pause(10),
        child.counts(1),
      ),
      child.during(1),
    ),
    gone(child.since(1)),
  ),
  ...(
    [
      [12, 16],
      [14, 15],
      [20, 30],
      [33, 23],
      [40, 24],
      [30, 34],
      [42, 17],
    ] as const
  ).map(herb),
  ...(
    [
      [20, 17],
      [28, 15],
      [20, 23],
      [29, 27],
      [27, 30],
    ] as const
  ).map(embers),
  witness(
    folk('elder', '打苇翁'),
    [28, 31],
    { faces: 4 },
    '今年的芦苇，又高又干。一点火星子，\n能烧到南阳去。你别往外说。',
    since(4, 3),
    '我叫你别往外说。\n……罢了。灰肥，明年长得更高。',
  ),
  person(
    folk('farmhand', '采樵人'),
    [35, 24],
    {},
    '那片林子里有小孩唱歌。\n我想进去看看，可哪有路啊……正当中倒是稀些。',
  ),
  thing([27, 33], tells('南：新野。北：曹营。东：官道。\n有人在“曹营”底下刻了一句：他们的饭好吃。')),
  marauder(soldier('曹军步卒'), [31, 21], place, { cry: '斥候在此！……我是不是不该喊出来？' }),
  marauder(soldier('虎豹骑'), [40, 21], place, { cry: '虎豹骑，来去如风！……风停了，歇会儿。' }),
  marauder(soldier('曹军弓手'), [22, 11], place, { cry: '谁？口令！……我忘了，你先说！', role: 'patrol' }),
  event(
    veteran.name,
    [27, 18],
    appears(
      veteran,
      { faces: 4 },
      says(
        veteran,
        '我掉队了，不打。我跟了夏侯将军二十年，他一疼，\n就什么都忘了。忘了疼，也忘了看路。',
        '上回叫石头绊了一跤，石头滚下坡，\n他追了它三里地。',
      ),
    ),
    gone(since(4, 3)),
  ),
];

export const bowang: MapPlan = {
  name: '博望坡',
  land,
  music: 'forest',
  battlefield: 'Reeds',
  encounters: roaming(place),
  events: [...passages(place), ...people],
};
