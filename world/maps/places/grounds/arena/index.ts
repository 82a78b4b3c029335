/** 演武场: three rivals on the platform, and everybody else around it knows better. */
import { shopIds } from '../../../../tables/features/shops';
import { placeIds } from '../../../../tables/places';
import { asks, says, script, story } from '../../../events/commands';
import { actor, type EventPlan, event, folk, type Person, page, person, soldier } from '../../../events/events';
import { outside } from '../../../events/passages';
import { ferry, keeper, onArrival } from '../../../events/services';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { land } from './ground';

/** Since the player came, ranks may have changed and a new day with new attempts begun. So the game asks once more. */
const challenge = story(script('Command.awaitPvpEnemyDetail()'), script('Command.displayPvpUI()'));

/**
 * A rival on the platform. The game knows these events by their
 * numbers, and writes the name of a real player over each.
 */
const rival = (id: number, who: Person, at: Spot): EventPlan => ({
  ...event(who.name, at, page({ sheet: who.sheet, stepAnime: true, does: challenge })),
  id,
});

const referee = folk('magistrate', '演武令');
const bookkeeper = folk('scholar', '榜文书吏');

export const arena: MapPlan = {
  name: '演武场',
  land,
  music: 'skirmish',
  battlefield: 'Camp',
  events: [
    ...outside(
      [
        [15, 21],
        [14, 21],
      ],
      placeIds.xuchang,
    ),
    rival(1, soldier('白毦兵', '擂主'), [11, 10]),
    rival(2, soldier('虎卫军', '擂主'), [15, 9]),
    rival(3, soldier('陷阵营', '擂主'), [19, 10]),
    onArrival(script('Command.getPvpEnemyDetail()')),
    person(
      referee,
      [14, 13],
      {},
      '台上三人，胜了名次比你高的，便与他换位。\n点到为止！……上回那位没点到，我也没办法。',
      '想换对手？赢下一场，台上自然换人。',
      '子时一到，按名次发赏。能得多少，\n台下的榜文书吏都写着。',
    ),
    actor(
      bookkeeper,
      [20, 18],
      { faces: 8 },
      asks(says(bookkeeper, '榜上有名的，墨要浓些。要看哪一张？'), {
        演武榜: script('Command.openPvpRank()'),
        今日封赏: script('Command.openPvpRewards()'),
        不看了: [],
      }),
    ),
    keeper(
      folk('merchant', '武备商人'),
      [5, 19],
      shopIds.arena,
      '军令！青铜的！白银的！黄金的！\n打赢的买金的，打输的买铜的。',
    ),
    person(folk('farmer', '看客'), [4, 9], { faces: 6 }, '左边那个脚步虚。……我种地的，看桩子准。'),
    person(folk('matron', '看客娘子'), [25, 10], { faces: 4 }, '我不看打架，我看他们怎么摔。'),
    person(folk('boy', '小看客'), [24, 12], { faces: 4 }, '打呀！打呀！……怎么还在行礼？'),
    person(folk('elder', '老拳师'), [5, 12], { faces: 6 }, '当年我站在台上，风都绕着我走。\n如今？如今我怕风。'),
    ferry(folk('courier', '驿夫'), [17, 18], '车马备好了。打赢的坐前头，打输的……有软垫。'),
  ],
};
