/** 宅院: houses for sale, and over each door the name of whoever lives there. */
import { mapIds } from '../../../../src/state/ids';
import { houses as forSale } from '../../../offers/lands/houses';
import { PASSING_LEVEL } from '../../../tables/features/manor';
import { asks, calls, holds, script, set, story, tells, when } from '../../events/commands';
import { REST } from '../../events/commonEvents';
import { type EventPlan, folk, page, person, ways } from '../../events/events';
import { doorOf } from '../../events/interiors';
import { onArrival } from '../../events/services';
import { Land, type Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';

const place = mapIds.houses;
/** Game variables: the area whose houses are shown, and the house that the player is in. */
const [AREA, INSIDE] = [401, 702];
const [FREE, OWN] = [0, 1];

const land = new Land('town', 30, 22);

/** From small to large, by the numbers of their events. */
const homes = [
  ['cottage', 3, 8],
  ['cottage', 8, 8],
  ['farmhouse', 3, 17],
  ['farmhouse', 8, 17],
  ['residence', 13, 8],
  ['residence', 20, 8],
  ['academy', 13, 17],
  ['courtHall', 20, 17],
] as const;

land
  .way('road', 2, [0, 11], [29, 11])
  .way('road', 1, [4, 9], [4, 18])
  .way('road', 1, [9, 9], [9, 18])
  .way('road', 2, [15, 9], [15, 19])
  .way('road', 2, [23, 9], [23, 19]);
for (const [house, x, foot] of homes) land.put(house, x, foot);
land
  .put('well', 12, 13)
  .put('stoneLionLeft', 20, 18)
  .put('stoneLion', 25, 18)
  .put('blossom', 6, 8)
  .put('blossomWhite', 11, 17)
  .put('willow', 18, 8)
  .put('bamboo', 18, 17)
  .put('bamboo', 12, 8)
  .put('stoneTable', 6, 14)
  .put('bench', 8, 14)
  .put('lanternPost', 13, 10)
  .put('lanternPost', 21, 10)
  .put('lanternPost', 6, 10)
  .put('flowerTub', 17, 18)
  .put('flowerTub', 13, 18)
  .put('noticeBoard', 26, 13)
  .thicket(['leafTree', 'blossom', 'leafTreeTall', 'bamboo'], [0, 0, 30, 5], 0.5)
  .thicket(['leafTree', 'bushRound', 'bamboo'], [0, 20, 30, 2], 0.5)
  .grow(['leafTree', 'bush', 'blossom', 'rock'], [1, 5, 28, 15], 0.14)
  .grow(['flowersMixed', 'flowersRed', 'flowersGold', 'tallGrass'], [1, 5, 28, 15], 0.3, 5);

const stateIs = (state: number) => holds(`$gameMap.getHouseState() == ${state}`);

const terms = (id: number) => `庄园须升至${PASSING_LEVEL}级；阵中最多${forSale[id]!.level}名武将，主公不入阵。`;

const visit = (id: number) =>
  story(
    set(AREA, place),
    script('$gameMap.checkHouse()'),
    when(
      stateIs(FREE),
      asks(tells(`空宅一所，可供武将修行。价${forSale[id]!.price}元宝。\n修行的规矩：${terms(id)}`), {
        买下它: story(
          script('$gameMap.buyHouse()'),
          script('$gameMap.checkHouse()'),
          when(stateIs(OWN), tells('房契到手，铜锁换新。从今天起，这里就是你的家。')),
        ),
        再看看: [],
      }),
      when(
        stateIs(OWN),
        story(
          set(INSIDE, id),
          asks(tells('门上的铜环被你磨得发亮。回家了。'), {
            歇一晚: [calls(REST)],
            带武将修行: asks(tells(`修行的是布阵中的武将。\n${terms(id)}`), {
              开始修行: when(holds('$gameMap.canTrain()'), script('traincontroller.showLayer()')),
              先去布阵: script('gameManager.showFormationView()'),
              改日: [],
            }),
            只是看看: [],
          }),
        ),
        tells('门里传来笑声和炒菜的香味。主人在家。'),
      ),
    ),
  );

const door = ([house, x, foot]: (typeof homes)[number], index: number): EventPlan => {
  const [at] = doorOf(house, x, foot) as [Spot];
  return {
    name: '待售宅院',
    note: '',
    x: at[0],
    y: at[1],
    id: index + 1,
    pages: [page({ priorityType: 1, does: visit(index + 1) })],
  };
};

const agent = folk('merchant', '房牙子');

export const houses: MapPlan = {
  name: '明月里',
  land,
  music: 'village',
  battlefield: 'Grassland',
  events: [
    ...homes.map(door),
    onArrival(story(set(AREA, place), script('$gameMap.setHouseName()'))),
    ...ways(
      [
        [29, 10],
        [29, 11],
      ],
      mapIds.manor,
      [2, 9],
      6,
    ),
    person(
      agent,
      [17, 12],
      {},
      '坐北朝南，前有流水，后有靠山！\n……靠山是我画的，但流水是真的。',
      '买得早，邻居由你挑；买得晚，你由邻居挑。',
    ),
    person(
      folk('grandmother', '邻家婆婆'),
      [8, 13],
      { habit: 'strolls' },
      '新来的？晚上来吃饺子。\n韭菜的，不爱吃也得吃三个。',
    ),
    person(folk('boy', '爬树小儿'), [21, 13], { habit: 'strolls' }, '我知道谁家的枣最甜！\n……都是偷来的，偷来的都甜。'),
  ],
};
