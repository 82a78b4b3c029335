/** 矿山: the manor's own mountain, with five carts that roll as soon as somebody works there. */
import { mapIds } from '../../../../src/state/ids';
import { asks, says, script, story } from '../../events/commands';
import { actor, type EventPlan, folk, from, person, ways } from '../../events/events';
import { FARM, Growth, plotPage } from '../../events/holdings';
import { onArrival } from '../../events/services';
import { Land, type Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';

const land = new Land('camp', 28, 18);

land
  .way('road', 2, [0, 9], [26, 9])
  .patch('gravel', [14, 8], 11, 5)
  .way('road', 2, [0, 9], [26, 9])
  .put('cart', 10, 13)
  .put('crates', 16, 13)
  .put('crates', 17, 13)
  .put('barrel', 18, 13)
  .put('campfire', 14, 14)
  .put('log', 12, 15)
  .put('hut', 22, 14)
  .put('weaponRack', 4, 13)
  .put('signpost', 3, 7)
  .put('ropeCoil', 9, 7);
for (const [x, foot] of [
  [0, 4],
  [3, 3],
  [9, 3],
  [16, 3],
  [23, 3],
  [25, 7],
  [25, 14],
] as const)
  land.put('peak', x, foot);
land
  .thicket(['boulder', 'rock', 'pine', 'bareTree', 'fir'], [0, 15, 28, 3], 0.4)
  .thicket(['boulder', 'pine', 'fir'], [0, 0, 28, 3], 0.3)
  .grow(['rock', 'rockFlat', 'stump', 'bush', 'pine'], [1, 4, 26, 12], 0.16)
  .grow(['tallGrass', 'fallenLeaves'], [1, 4, 26, 12], 0.14, 5);

/** Carts by the numbers of their events, with the variable that tells whether they work. */
const carts: readonly (readonly [id: number, works: number, at: Spot])[] = [
  [1, 1965, [7, 6]],
  [2, 1963, [11, 6]],
  [5, 1964, [14, 6]],
  [6, 1967, [17, 6]],
  [8, 1966, [21, 6]],
];

for (const [, , [x]] of carts) land.put('caveMouth', x - 1, 5);

const MINE_CART = 120;
const does = script(`${FARM}.displayMine(${MINE_CART})`);

const cart = ([id, works, [x, y]]: (typeof carts)[number]): EventPlan => ({
  name: '矿车',
  note: '',
  x,
  y,
  id,
  pages: [
    plotPage(MINE_CART, does, { faces: Growth.begun }),
    plotPage(MINE_CART, does, { faces: Growth.begun, stepAnime: true, when: from(works, 1) }),
  ],
});

const foreman = folk('smith', '矿头');

export const mineMountain: MapPlan = {
  name: '矿山',
  land,
  music: 'mountain',
  battlefield: 'DirtField',
  events: [
    ...carts.map(cart),
    onArrival(story(script('manorController.showMine()'))),
    ...ways(
      [
        [0, 8],
        [0, 9],
      ],
      mapIds.manor,
      [33, 9],
      4,
    ),
    actor(
      foreman,
      [13, 10],
      {},
      asks(says(foreman, '庄园越大，开的矿车越多。\n驻守十一个时辰，一车铁，实打实！'), {
        查看矿车: script('mineController.showMineDetail()'),
        继续干: says(foreman, '得嘞！弟兄们，唱起来！'),
      }),
    ),
    person(folk('farmhand', '推车汉'), [10, 10], { faces: 6 }, '上坡靠力气，下坡靠命大。'),
    person(folk('boy', '点灯童'), [19, 10], { habit: 'strolls' }, '洞里黑，我给他们点灯。\n我不怕黑，是黑怕我。'),
    person(folk('matron', '送饭嫂'), [15, 14], { faces: 4 }, '饭来啦！先洗手！……算了，洗也洗不白。'),
  ],
};
