/** 青龙潭: deep water between cliffs, and trials that have to be over before the dragon wakes. */
import { troopId } from '../../../../tables/battle/troops';
import { placeIds, places } from '../../../../tables/places';
import { bossPay, worldBoss } from '../../../events/bosses';
import {
  asks,
  balloon,
  fightsTroop,
  type Story,
  says,
  script,
  story,
  tells,
  weather,
  when,
} from '../../../events/commands';
import { actor, folk, hero, person, thing } from '../../../events/events';
import { inTactics } from '../../../events/modes';
import { outside } from '../../../events/passages';
import { ferry } from '../../../events/services';
import type { MapPlan } from '../../../MapPlan';
import { land } from './ground';

const keeper = folk('priest', '守潭人');

/** A fight that has to be won within a few rounds. The enemies keep the level of their own place: the pool has none. */
const trial = (place: number, rounds: number): Story =>
  story(
    weather('storm', 6),
    tells(`潭水翻涌，龙吟自水底传来。须在${rounds}回合之内取胜！`),
    // The storm ends before the fight, since a fight that the server refuses ends the whole story.
    weather('none', 0),
    script(
      `PlotGuide.setIsShenShou(true, ${rounds})`,
      `BattleManager.setTempLevel(${places.find(({ id }) => id === place)!.level})`,
    ),
    fightsTroop(troopId(place, 'general'), {
      won: says(keeper, '龙未醒，你已胜。……它翻了个身，像是笑了。'),
      lost: says(keeper, '无妨。龙打了个喷嚏而已，回去换件干衣裳。'),
    }),
    script('PlotGuide.setIsShenShou(false, 10)'),
  );

/** The keeper's trials. The tactics mode has none: there, these fights would be the great wars of their places. */
const trials = when(
  inTactics,
  says(keeper, '潭底睡着一条青龙。英灵守着它的梦。\n让它睡罢。'),
  asks(
    says(
      keeper,
      '潭底睡着一条青龙。英灵守着它的梦，\n你若吵得太久，它便醒了。要试哪一重？\n浅滩练手，中流见真章。深渊……莫要逞强。',
    ),
    {
      浅滩: trial(placeIds.guangzong, 12),
      中流: trial(placeIds.redCliffs, 10),
      深渊: trial(placeIds.changan, 8),
      让它睡罢: story(balloon(0, 'music'), says(keeper, '善。')),
    },
  ),
);

export const qinglong: MapPlan = {
  name: '青龙潭',
  land,
  music: 'mountain',
  battlefield: 'Pool',
  events: [
    ...outside(
      [
        [16, 22],
        [15, 22],
      ],
      placeIds.changsha,
    ),
    actor(keeper, [15, 13], {}, trials),
    thing([10, 16], tells('碑文：东方青龙，其德为仁。\n底下小字：夜里别往潭里扔石头，谁扔谁捞。')),
    person(hero('左慈'), [5, 18], { faces: 6 }, '你看我钓了半日，一条鱼也没有。\n因为我钓的是影子。'),
    person(folk('girl', '投花小女'), [9, 13], { faces: 8 }, '我每天给它一朵花。昨天花瓣排成了一个“谢”字！'),
    person(folk('fisher', '垂钓客'), [14, 11], { faces: 8 }, '嘘。竿子动了。……竿子飞了！'),
    ...worldBoss(placeIds.qinglong, hero('张角'), [18, 18], '水底有人在念咒……\n苍天已死，黄天当立！尔等，一起上罢。'),
    bossPay([22, 18]),
    bossPay([23, 18]),
    ferry(folk('courier', '撑筏人'), [17, 11], '顺流而下，天黑前到。'),
  ],
};
