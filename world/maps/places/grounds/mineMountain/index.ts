/** 矿山: the manor's own mountain, with five carts that roll as soon as somebody works there. */
import { MINE_CART } from '../../../../../src/state/farmTypes';
import { mapIds } from '../../../../../src/state/ids';
import { asks, says, script, story } from '../../../events/commands';
import { actor, type EventPlan, folk, fromValue, person, ways } from '../../../events/events';
import { FARM, Growth, plotPage } from '../../../events/holdings';
import { onArrival } from '../../../events/services';
import type { MapPlan } from '../../../MapPlan';
import { carts, land } from './ground';

const does = script(`${FARM}.displayMine(${MINE_CART})`);

const cart = ([id, works, [x, y]]: (typeof carts)[number]): EventPlan => ({
  name: '矿车',
  note: '',
  x,
  y,
  id,
  pages: [
    plotPage(MINE_CART, does, { faces: Growth.begun }),
    plotPage(MINE_CART, does, { faces: Growth.begun, stepAnime: true, when: fromValue(works, 1) }),
  ],
});

const foreman = folk('smith', '矿头');

export const mineMountain: MapPlan = {
  name: '矿山',
  land,
  music: 'mountain',
  battlefield: 'Mine',
  events: [
    ...carts.map(cart),
    onArrival(story(script('manorController.showMine()'))),
    ...ways(
      [
        [0, 8],
        [0, 9],
      ],
      mapIds.manor,
      [25, 10],
      2,
    ),
    actor(
      foreman,
      [13, 10],
      {},
      asks(says(foreman, '庄园越大，开的矿车越多。\n一人守五个半时辰，二十二块生铁，实打实！'), {
        查看矿车: script('mineController.showMineDetail()'),
        继续干: says(foreman, '得嘞！弟兄们，唱起来！'),
      }),
    ),
    person(folk('farmhand', '推车汉'), [10, 10], { faces: 6 }, '上坡靠力气，下坡靠命大。'),
    person(folk('boy', '点灯童'), [19, 10], { habit: 'strolls' }, '洞里黑，我给他们点灯。\n我不怕黑，是黑怕我。'),
    person(folk('matron', '送饭嫂'), [16, 11], { faces: 4 }, '饭来啦！先洗手！……算了，洗也洗不白。'),
  ],
};
