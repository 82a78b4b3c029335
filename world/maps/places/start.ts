/** Where every journey begins for a moment: it fetches the player's record and sends him where he was, or to 涿县. */
import { placeIds } from '../../tables/places';
import {
  asks,
  equals,
  fadeIn,
  fadeOut,
  goesTo,
  goesToKept,
  safeRoads,
  says,
  story,
  tells,
  turnOn,
  when,
  word,
} from '../events/commands';
import { afterSwitch, arrive, depart, guest, hero, hidden, page } from '../events/events';
import { goesToWar, inTactics } from '../events/fights';
import { begins, goesOnWithOldStory } from '../events/mainStory';
import { hangsOver, lifts, scene } from '../events/moments';
import { bringsNews } from '../events/news';
import { Land } from '../land/Land';
import type { MapPlan } from '../MapPlan';

/** Tells that the player has been sent on. */
const SENT_ON = 1;
const KEPT = { map: 18, x: 19, y: 20 };

const TOWN = goesTo(placeIds.zhuoxian, [27, 11], 8);
/** Nobody can leave this place by himself: whoever has been kept in it is sent to the town. */
const comesBack = when(equals(KEPT.map, placeIds.start), [TOWN], [goesToKept(KEPT.map, KEPT.x, KEPT.y)]);

const comesToTown = story(
  scene('scarves', '中平元年，天下大旱。\n黄巾百万，一时俱起。', '你负剑下山，行至幽州涿县。\n城门之下，人声鼎沸……'),
  begins(),
  TOWN,
  // Whoever leaves right after the beginning comes back to the town.
  word('uploadGameData'),
);

const caoCao = hero('曹操');
const remembers = story(
  fadeOut,
  arrive(),
  hangsOver('granary'),
  fadeIn,
  tells('曹操站在你旁边，光着一只脚。'),
  says(caoCao, '看火。别看脚。'),
  asks(says(caoCao, '刘玄德的四弟，替我烧了袁本初的粮。\n你是怎么混到这一步的？'), {
    为了一顿饭: says(caoCao, '……什么饭，这么贵？'),
    说来话长: says(caoCao, '粮够烧一夜的。从头说。'),
  }),
  fadeOut,
  lifts('granary'),
  depart,
  scene('sixteen', '火烧了一夜。你讲了一夜。', '中平元年，春。\n师父教会了你用剑，没教你做饭。'),
);
const flees = story(tells('你掉头就走。\n身后，周仓把火点着了。'), remembers);
const firewoodNight = story(
  scene(
    'firewood',
    '建安五年，冬夜。\n袁绍十万大军的饭，都堆在乌巢。',
    '你们五个，一人背一捆柴，谁也不许出声。\n周仓在打嗝。',
  ),
  goesToWar('乌巢送柴', { won: remembers, lost: flees, escaped: flees }),
);

export const start: MapPlan = {
  name: '',
  land: new Land('rooms', 20, 12).wall('roomTop', 'roomWall', [0, 0, 20, 11], 0),
  events: [
    hidden(
      [1, 1],
      page({
        starts: 'auto',
        does: story(
          fadeOut,
          word('updatePlayerInfo'),
          // Those who lie in wait fight in lines, which the tactics mode has no use for.
          when(inTactics, [safeRoads]),
          when(
            equals(KEPT.map, 0),
            when(inTactics, story(firewoodNight, begins(), TOWN, word('uploadGameData')), comesToTown),
            story(goesOnWithOldStory, comesBack),
          ),
          fadeIn,
          bringsNews,
          turnOn(SENT_ON),
        ),
      }),
      page({ when: afterSwitch(SENT_ON) }),
    ),
    guest(caoCao, [3, 11]),
  ],
};
