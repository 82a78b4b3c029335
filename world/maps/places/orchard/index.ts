/** 桃园郊野: peach trees in blossom, bandits between them, and the oath of the brothers. */
import { placeIds } from '../../../tables/places';
import {
  asks,
  completes,
  plays,
  remember,
  type Story,
  says,
  script,
  sounds,
  story,
  tells,
  turnOn,
  vanishes,
  when,
} from '../../events/commands';
import {
  actor,
  afterSwitch,
  appears,
  type EventPlan,
  event,
  folk,
  gone,
  hero,
  hides,
  type Manner,
  page,
  person,
  remembered,
  soldier,
  thing,
  yields,
} from '../../events/events';
import { marauder, rests, roaming, wages } from '../../events/fights';
import { opensTheBundle } from '../../events/firstSteps';
import {
  countsFor,
  countsForNoStep,
  countsWins,
  during,
  endsStep,
  forgetsWins,
  isAtStep,
  since,
} from '../../events/mainStory';
import { inTactics } from '../../events/modes';
import { momentOf } from '../../events/moments';
import { passages } from '../../events/passages';
import { switches } from '../../events/variables';
import { drinksAtLeast, findsBone } from '../../events/warsStory';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const place = placeIds.orchard;
const grower = folk('farmer', '桃农');
const tendsTrees = (words: string): Story =>
  when(
    inTactics,
    says(grower, words),
    asks(says(grower, words), { 替您巡山: script('detectingController.show()'), 告辞: [] }),
  );

// -------------------------------------------------------------- people

const [liuBei, guanYu, zhangFei] = [hero('刘备'), hero('关羽'), hero('张飞')];
const bandit = soldier('山贼');
const BANDITS = 3;

const banditsFlee = story(
  sounds('cloth'),
  when(
    inTactics,
    findsBone,
    tells(
      '剩下的山贼扔下刀，一哄而散。',
      '南边桃林里，有人扯着嗓子喊：\n“小友！俺一个都没轮着？！”\n三位好汉已在园中摆下香案，去桃林深处找他们。',
    ),
  ),
);

/** A bandit's fight. In the tactics mode, one war against the whole gang ends the step. */
const all = (fight: Story) =>
  when(
    isAtStep(1, 3),
    wages(
      '桃园剿匪',
      { won: story(vanishes, countsFor(1, 3, banditsFlee, BANDITS)), lost: rests, escaped: rests },
      fight,
    ),
    fight,
  );

/**
 * Bandits. The player sees the next one from each of the first three, so
 * that he doesn't have to search. Each leads others into the fight.
 */
const bandits: readonly (readonly [at: Spot, cry: string, manner?: Manner, role?: 'wolves' | 'patrol'])[] = [
  [[19, 19], '此山是我开！此树是我栽！后面那句……是什么来着？\n算了，弟兄们，一起上！', { habit: 'waits' }, 'patrol'],
  [[15, 19], '留下买路财！没钱？那、那干粮也行！', { habit: 'waits', faces: 6 }],
  [
    [17, 18],
    '站住！大哥说了，只劫富的。我看你这口剑就挺富。\n大灰、二灰、三灰，上！……不是咬我！',
    { habit: 'waits', faces: 6 },
    'wolves',
  ],
  [[38, 17], '弟兄们，来客人了！哎？人呢？又睡着了？', { habit: 'waits' }],
  [[41, 14], '好胆！敢踏进咱们寨子，先问问我这把刀答不答应！', { habit: 'waits' }],
];

/** Wolves. Those near the hidden paths lie still, so that a careful player can pass them. */
const wolves: readonly (readonly [at: Spot, manner?: Manner])[] = [
  [[44, 21]],
  [[37, 24], { habit: 'waits' }],
  [[31, 33], { habit: 'waits' }],
];

const oath = story(
  plays('council'),
  says(liuBei, '乌牛白马，俱已备下。小友，我三人欲结为兄弟，\n同心破贼。你可愿与我等一同下拜？'),
  asks(tells('风过桃林，落花沾了一肩。'), {
    求之不得: says(guanYu, '好。'),
    只怕拖累三位: says(zhangFei, '拖累什么！快跪下，酒要凉了！'),
  }),
  momentOf(
    'oath',
    [sounds('drums')],
    '念我四人，虽为异姓，既结为兄弟，\n则同心协力，救困扶危；\n上报国家，下安黎庶。',
    '不求同年同月同日生，\n但愿同年同月同日死。',
  ),
  says(zhangFei, '哈哈哈！大哥！二哥！四弟！来，干了！'),
  drinksAtLeast,
  says(liuBei, '张宝、张梁就屯在北面。四弟脚程快，先去探一探营；\n我去点齐乡勇，随后便到。'),
  plays('field'),
  endsStep(1, 4),
);

const hermit = folk('monk', '弈翁');
/**
 * Bamboo on the hidden path to the hermit. Without it, a tap on the pavilion
 * would lead the player in before he has found the path.
 */
const bamboo = yields(
  [10, 10],
  switches.knowsHermit,
  story(sounds('cloth'), tells('你侧身一挤，竹枝往两边一让，后头竟有条窄路。\n里面“嗒”的一声，有人落了一子。')),
);

const brother = (who: typeof liuBei, at: Spot, faces: 2 | 4 | 6 | 8, calls = false): EventPlan =>
  event(who.name, at, appears(who, { faces, ...(calls && { habit: 'calls' }) }, oath, during(1, 4)), gone(since(1, 4)));

const people = [
  countsWins(1, 3, banditsFlee),
  brother(liuBei, [17, 29], 2, true),
  brother(guanYu, [15, 29], 2),
  brother(zhangFei, [19, 29], 2),
  thing([16, 28], tells('石案上供着时鲜果子。最大的那只桃，已经被谁咬了一口。')),
  thing([17, 28], tells('石案上供着时鲜果子。最大的那只桃，已经被谁咬了一口。')),
  thing([4, 18], tells('东行：桃林、石桥。北行：黄巾大营。\n下面一行小字：北行者，后果自负。')),
  thing([24, 17], tells('往北二里，黄巾贼张宝营寨。\n不知是谁，在“贼”字上画了一只乌龟。')),

  actor(
    grower,
    [8, 18],
    { habit: 'strolls' },
    tendsTrees('今年的花，开得比哪年都好。\n可惜山贼一闹，就剩我跟蜜蜂来看。'),
    appears(
      grower,
      { habit: 'strolls' },
      tendsTrees('山贼散了，看花的人又来了。\n蜜蜂不大高兴。狼，也还在。'),
      since(1, 3),
    ),
  ),
  person(
    folk('maiden', '采花女'),
    [13, 22],
    { faces: 6 },
    '竹林深处住着一位老先生，下得一手好棋。\n怎么进去？他说，路在没有路的地方。',
    '我瞧见他，是从那丛金花后头，径直走进竹子里的。',
  ),
  event(
    '樵夫',
    [46, 14],
    appears(
      folk('farmhand', '樵夫'),
      { faces: 4 },
      says(folk('farmhand', '樵夫'), '嘘！他们抓我来劈柴，劈了三个月了！\n你可千万把他们打跑……'),
    ),
    appears(
      folk('farmhand', '樵夫'),
      { faces: 4 },
      says(
        folk('farmhand', '樵夫'),
        '多谢救命！他们抢来的东西，都藏在南边那片杉林里。\n林子看着密，从正当中硬挤，挤得进去。',
        '我？我把这堆柴劈完就走。半途而废，心里难受。',
      ),
      since(1, 3),
    ),
  ),
  event(
    hermit.name,
    [11, 8],
    gone(),
    appears(
      hermit,
      { faces: 4 },
      story(
        says(
          hermit,
          '咦？三十年了，你是第二个走进来的。\n第一个是老夫自己，进来了，忘了怎么出去。',
          '相见是缘。这几样东西，于我无用，你拿去罢。',
        ),
        completes('hermitGift'),
        remember('A'),
      ),
      afterSwitch(switches.knowsHermit),
    ),
    // A player whose save is older than the switch has been here before, and knows the way.
    page({ sheet: hermit.sheet, faces: 4, starts: 'auto', when: remembered(), does: [turnOn(switches.knowsHermit)] }),
    appears(
      hermit,
      { faces: 4 },
      says(hermit, '天下如棋，人人都想执子，却不知自己也在盘上。\n……该你了。哦，你不会？那正好，老夫又赢一局。'),
      { ...remembered(), ...afterSwitch(switches.knowsHermit) },
    ),
  ),
  hides('banditHoard', [42, 30], 'chest', 'chestOpen', tells('箱盖上刻着一行字：私房钱，大哥勿动。')),

  ...bandits.map(([at, cry, manner, role]) =>
    marauder(bandit, at, place, { cry, role, decides: all, awaits: during(1, 3), flees: since(1, 3), manner }),
  ),
  ...wolves.map(([at, manner]) =>
    marauder(soldier('野狼'), at, place, { cry: '嗷呜——', role: 'wolves', won: [countsForNoStep], manner }),
  ),
];

export const orchard: MapPlan = {
  name: '桃园郊野',
  land,
  music: 'field',
  battlefield: 'Orchard',
  encounters: roaming(place),
  // Chance fights are rare: players search a lot here, and each step through bushes counts twice.
  encounterStep: 120,
  events: [...passages(place), ...people, opensTheBundle, bamboo],
  later: [forgetsWins],
};
