/**
 * Stories that only the realm of wars tells. They begin in the middle of a war, and the player tells what came before
 * by the fire. One small question runs through them: will the player ever get that meal?
 */
import { placeIds } from '../../tables/places';
import { asks, fadeIn, fadeOut, goesTo, type Story, says, script, story, tells, when } from './commands';
import { arrive, depart, folk, hero } from './events';
import { goesToWar } from './fights';
import { endsStep } from './mainStory';
import { inTactics } from './modes';
import { hangsOver, lifts, scene } from './moments';

const [caoCao, liuBei, zhangFei] = [hero('曹操'), hero('刘备'), hero('张飞')];

/** Words before the burning grain. The scene begins and ends with a dark screen. */
const byTheFire = (...words: Story[]): Story =>
  story(hangsOver('granary'), fadeIn, ...words, fadeOut, lifts('granary'));

// -------------------------------------------------------------- 乌巢, and sixteen years before

const thinksBack = story(
  fadeOut,
  // 曹操 has to be there before he speaks.
  arrive(),
  byTheFire(
    tells('曹操站在你旁边。脚上两只靴子，不是一双。'),
    says(caoCao, '看火。别看脚。'),
    asks(says(caoCao, '刘玄德的四弟，替我烧了袁本初的粮。\n你是怎么混到这一步的？'), {
      为了一顿饭: says(caoCao, '……什么饭，这么贵？'),
      说来话长: says(caoCao, '粮够烧一夜的。从头说。'),
    }),
  ),
  depart,
  scene('sixteen', '火烧了一夜。你讲了一夜。', '中平元年，春。师父唤你明月。\n他教会了你用剑，没教你做饭。'),
);
const runsAway = story(tells('你掉头就走。\n身后，周仓把火点着了。'), thinksBack);

/** The first war. It begins and ends with a dark screen, before the player comes to 涿县. */
export const carriesFirewood = story(
  scene(
    'firewood',
    '建安五年，冬夜。\n袁绍十万大军的饭，都堆在乌巢。',
    '你们五个，一人背一捆柴，谁也不许出声。\n周仓在打嗝。',
  ),
  goesToWar('乌巢送柴', { won: thinksBack, lost: runsAway, escaped: runsAway }),
);

// -------------------------------------------------------------- 涿县

/** The meal is stolen before it is served, which leads to the next war. */
export const losesTheMeal = story(
  says(zhangFei, '……哎，还不知道你叫什么！'),
  script('Command.askName()'),
  says(zhangFei, '好名字！……俺记不住。你师父怎么喊你？\\N[1]？\n就它了！坐，肉马上……外头吵什么？'),
  says(folk('guard', '守门军士'), '张爷！桃园里的山贼，把您的肉劫了！'),
  says(zhangFei, '俺的肉！！'),
  endsStep(1, 2),
  fadeOut,
  goesTo(placeIds.orchard, [19, 20], 8),
  fadeIn,
);

/** 张飞 takes the player along at once. */
export const goesToEat = story(
  // 张飞 goes ahead as soon as the step ends, so he speaks before that.
  says(zhangFei, '走，喝酒去！'),
  endsStep(1, 1),
  fadeOut,
  goesTo(placeIds.zhuoxian, [30, 33], 8),
  fadeIn,
  losesTheMeal,
);

// -------------------------------------------------------------- 桃园郊野

/** The bandits have eaten the meat. */
export const findsBone = tells(
  '剩下的山贼扔下刀，一哄而散。\n锅里只剩一根骨头，啃得很干净。',
  '南边桃林里，有人扯着嗓子喊：\n“肉呢？！……骨头也成！”\n三位好汉已在园中摆下香案，去桃林深处找他们。',
);
export const drinksAtLeast = when(inTactics, tells('酒有了。肉，在山贼肚子里。'));

// -------------------------------------------------------------- by the fire

/** Words of 曹操, who listens by the fire and sometimes hears about himself. */
export const interrupts = (words: string): Story => when(inTactics, tells(words));

// -------------------------------------------------------------- the end of the tale

/** The end of the tale, in 许昌 on the morning after the raid. */
export const endsTheTale = when(
  inTactics,
  story(
    fadeOut,
    byTheFire(
      tells('天快亮了。你从涿县讲到了今夜。'),
      asks(says(caoCao, '那顿饭呢？到底吃上没有？'), {
        还没: says(caoCao, '……难怪我的梅子，留不住你。'),
        快了: says(caoCao, '十六年，还“快了”？玄德真会请客。'),
      }),
    ),
    fadeIn,
  ),
);

/** The meal at last, in 新野. */
export const eats = when(
  inTactics,
  story(says(liuBei, '四弟，碗筷给你留着。先吃饭。'), tells('肉管够。你坐下来，一句话也没说。')),
);
