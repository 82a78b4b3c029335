/** One against one, says Zhang Liang. His brother brings a storm, and friends who only stand very close to watch. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { BattlePlan } from '../battle';
import {
  type Area,
  appears,
  areFewerThan,
  isFromRound,
  isIn,
  looksAt,
  orders,
  says,
  sky,
  tells,
  waits,
  when,
} from '../steps';

const [mingYue, guanYu, zhangLiang, zhangBao] = heroIds('明月', '关羽', '张梁', '张宝') as [
  number,
  number,
  number,
  number,
];
const onlookers = soldierIds('黄巾弓手', 2);
const RING: Area = [0, 0, 17, 9];

export const duel: BattlePlan = {
  name: '阵前单挑',
  place: placeIds.turbanCamp,
  victory: '击败张梁',
  defeat: '主将败退，或超过十二回合',
  rounds: 12,
  level: 7,
  grows: { ahead: 0, until: 7 },
  reward: goods([itemIds.coins, 2000], [itemIds.strengthenStone, 10]),
  heroes: 1,
  mustCome: [mingYue],
  leader: mingYue,
  enemyLeader: zhangLiang,
  places: [[5, 4]],
  looks: 'east',
  fighters: [
    { id: zhangLiang, at: [11, 4], looks: 'west', tough: 350, level: 2 },
    { id: zhangBao, at: [9, 0], aim: 'watches' },
    { id: onlookers[0]!, at: [3, 2], isHidden: true, level: 2 },
    { id: onlookers[1]!, at: [14, 6], isHidden: true, level: 2 },
    { id: guanYu, at: [9, 7], isFriend: true, isHidden: true, looks: 'north', aim: { hunts: onlookers[1]! } },
  ],
  music: 'skirmish',
  opening: [
    says('张梁', '一对一！谁叫帮手，谁是小狗！'),
    says('明月', '你后头那位呢？'),
    says('张宝', '我？我看风景。'),
    tells('击败张梁。伤重时退回角上的帐篷，每回合可恢复兵力。'),
  ],
  happenings: [
    {
      when: [isFromRound(2)],
      happens: [
        looksAt([9, 2]),
        says('张宝', '风来！沙来！……顺便，来两个人。'),
        sky('暴雨'),
        ...onlookers.map(appears),
        says('明月', '说好的一对一？'),
        says('张梁', '他们是来看热闹的！只是……站得近了点！'),
      ],
    },
    {
      when: [isFromRound(3)],
      happens: [
        appears(guanYu),
        says('关羽', '某也爱看热闹。……大哥备的猪羊血，接着！'),
        waits(20),
        sky('晴'),
        says('张宝', '谁泼的！新做的道袍！'),
      ],
    },
    {
      // He has come for the onlookers, one after the other. The duel stays one.
      when: [isFromRound(3), areFewerThan(4, 'foes')],
      happens: when(
        [isIn(onlookers[0]!, RING)],
        [orders(guanYu, { hunts: onlookers[0]! })],
        [orders(guanYu, { hunts: onlookers[1]! })],
      ),
    },
    {
      when: [isFromRound(3), areFewerThan(3, 'foes')],
      happens: [
        orders(guanYu, 'watches'),
        orders(zhangLiang, { hunts: mingYue }),
        says('关羽', '看热闹的散了。余下的，是你们二人的事。'),
      ],
    },
  ],
  won: [says('张梁', '汪。'), says('张宝', '兄长……风，停了。')],
  lost: [says('张梁', '回去练练！我等你！……二哥，扶我一把，腿软了。')],
};
