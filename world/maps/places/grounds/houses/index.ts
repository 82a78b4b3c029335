/** 宅院: houses for sale, with the owner's name over each door. */
import { mapIds } from '../../../../../src/state/ids';
import { variableIds } from '../../../../../src/state/variableIds';
import { housesForSale as forSale } from '../../../../offers/lands/houses';
import { PASSING_LEVEL } from '../../../../tables/features/manor';
import { asks, calls, holds, script, set, story, tells, when } from '../../../events/commands';
import { REST } from '../../../events/commonEvents';
import { type EventPlan, folk, page, person, ways } from '../../../events/events';
import { doorOf } from '../../../events/interiors';
import { onArrival } from '../../../events/services';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { homes, land } from './ground';

const place = mapIds.houses;
const [FREE, OWN] = [0, 1];

const stateIs = (state: number) => holds(`$gameMap.getHouseState() == ${state}`);

const terms = (id: number) => `庄园须升至${PASSING_LEVEL}级；阵中最多${forSale[id]!.level}名武将，少侠不入阵。`;
const offer = (id: number) =>
  `空宅一所，价${forSale[id]!.price}元宝，门上挂你的名字。\n可带武将修行，功课、次数都与庄园静室同算。\n${terms(id)}`;

const visit = (id: number) =>
  story(
    set(variableIds.houseArea, place),
    script('$gameMap.checkHouse()'),
    when(
      stateIs(FREE),
      asks(tells(offer(id)), {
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
          set(variableIds.house, id),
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
    onArrival(story(set(variableIds.houseArea, place), script('$gameMap.setHouseName()'))),
    ...ways(
      [
        [29, 10],
        [29, 11],
      ],
      mapIds.manor,
      [2, 11],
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
