/** 行侠驿: where the country's errands come together, with stables, scales and people who wait. */
import { placeIds } from '../../../../tables/places';
import { asks, holds, says, script, story, tells, when, word } from '../../../events/commands';
import { actor, folk, type Person, page, person, thing, unnamed } from '../../../events/events';
import { firstErrandAt } from '../../../events/news';
import { outside } from '../../../events/passages';
import { booksChivalry, courierAt, ferry, setsOut, stall } from '../../../events/services';
import { bookIsFull } from '../../../events/sideStories';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { land } from './ground';

const place = placeIds.errands;

/** A person who exchanges things. `offer` is the number of the exchange. */
const swaps = (who: Person, at: Spot, words: string, offer: number, deal: string) =>
  actor(
    who,
    at,
    {},
    asks(says(who, words), {
      [deal]: [word(`exchangeitem [{"id":${offer},"count":1}]`)],
      再想想: [],
    }),
  );

/**
 * The notice board for errands of chivalry. The player takes them
 * here, and hands them in at the post station of their town.
 */
const chivalryBoard = story(
  script('Command.getCanCircleMission()'),
  when(
    holds('Command.hasCircleTask()'),
    story(
      booksChivalry,
      asks(tells('悬赏榜：你揭下的榜文还在怀里。去处写在任务册的“支线”一页。\n遣人代劳，要用一枚扫荡令。'), {
        这就动身: setsOut('chivalry'),
        遣人代劳: story(script('Command.clearCircleMission()'), booksChivalry),
      }),
    ),
    when(
      holds('Command.canCircle()'),
      when(
        bookIsFull,
        tells('悬赏榜：榜文还有，你的任务册却写满了。\n先了一桩旧事，再来揭榜。'),
        asks(tells('悬赏榜：寻一位“会跑腿、不怕累、不多问”的侠士。\n画像是空白的，像是等人自己填。'), {
          揭榜: story(
            script('Command.getCircleMission()'),
            booksChivalry,
            asks(tells('榜文收进了任务册的“支线”一页。'), { 这就动身: setsOut('chivalry'), 先不急: [] }),
          ),
          再看看: [],
        }),
      ),
      tells('悬赏榜：今日的榜文都已揭完。天下太平了一点点。'),
    ),
  ),
);

export const errandsYard: MapPlan = {
  name: '行侠驿',
  land,
  music: 'market',
  battlefield: 'Grassland',
  events: [
    ...outside(
      [
        [16, 22],
        [15, 22],
      ],
      placeIds.xinye,
    ),
    courierAt(place, [16, 9]),
    swaps(folk('farmhand', '木料商'), [12, 19], '盖房子的，造船的，都抢木头。五十根，一千文，现结！', 1, '卖木料五十'),
    swaps(folk('smith', '石料商'), [20, 19], '石头不会坏，不会跑，不会跟你讲价。\n五十方，一千文。', 2, '卖石料五十'),
    swaps(folk('merchant', '粮行东家'), [25, 19], '两千文，一千五百石粮。童叟无欺，将军也无欺。', 3, '买粮草'),
    swaps(folk('official', '军功曹'), [20, 9], '十卷功勋，换十枚铜令。\n令旗在手，说话大声。', 4, '换铜令'),
    stall(folk('innkeeper', '寄卖掌柜'), [26, 11], '天南地北的宝贝，都往我这儿放。\n我只抽两成，笑容不要钱。'),
    person(
      folk('courier', '歇脚驿卒'),
      [6, 12],
      { faces: 6 },
      '跑死过三匹马，没跑丢过一封信。\n信里都写着“见字如面”。',
    ),
    person(folk('grandmother', '等信婆婆'), [14, 15], {}, '我儿说，到了就来信。驿站在这儿，\n我就在这儿等。'),
    person(folk('girl', '喂马小女'), [9, 11], { habit: 'strolls' }, '这匹叫小风，那匹叫大风。\n那匹叫……别站它后面！'),
    unnamed([11, 10], page({ priorityType: 1, awaits: firstErrandAt('Button_XingXia'), does: chivalryBoard })),
    thing([12, 10], chivalryBoard),
    ferry(folk('courier', '驿夫'), [17, 18], '换马三匹，日行五百里。去哪儿？'),
    thing([20, 11], tells('驿规：送信不看信，送酒不喝酒。第二条被划掉过，又补上了。')),
  ],
};
