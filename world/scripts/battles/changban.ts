/** Zhao Yun rides for the bridge with a child at his breast, through the enemy's ranks. Somebody has to keep them busy. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { BattlePlan } from '../battle';
import { appears, isFromRound, isIn, looksAt, marks, orders, says, tells } from '../steps';

const [mingYue, zhaoYun, zhangFei, zhangHe, caoCao] = heroIds('明月', '赵云', '张飞', '张郃', '曹操');
const hunters = soldierIds('虎豹骑', 2);
const soldiers = soldierIds('曹军步卒', 4);
const archers = soldierIds('曹军弓手', 2);
const BRIDGE = [20, 5, 23, 5] as const;

export const changban: BattlePlan = {
  name: '长坂救主',
  place: placeIds.changban,
  text: '赵云怀抱阿斗，单骑奔向当阳桥。前头，后头，都是曹军。',
  victory: '护送赵云踏上当阳桥',
  defeat: '赵云败退，或超过十二回合',
  rounds: 12,
  level: 16,
  ahead: -1,
  reward: goods([itemIds.coins, 8000], [itemIds.meritScroll, 5]),
  heroes: 6,
  mustCome: [mingYue],
  leader: zhaoYun,
  places: [
    [9, 5],
    [9, 4],
    [9, 6],
    [8, 5],
    [7, 4],
    [7, 6],
  ],
  looks: 'east',
  fighters: [
    {
      id: zhaoYun,
      at: [5, 5],
      isFriend: true,
      looks: 'east',
      aim: { marchesTo: [22, 5] },
      // With it he rides through the enemy's ranks.
      weapon: '龙胆亮银枪',
      tough: 42,
    },
    { id: zhangFei, at: [23, 6], isFriend: true, looks: 'west', aim: 'stays' },
    { id: hunters[0]!, at: [0, 4], looks: 'east', aim: { hunts: zhaoYun }, level: -2 },
    { id: hunters[1]!, at: [0, 6], looks: 'east', aim: { hunts: zhaoYun }, level: -2 },
    { id: zhangHe, at: [15, 5], looks: 'west', aim: { hunts: zhaoYun } },
    { id: soldiers[0]!, at: [14, 4], looks: 'west' },
    { id: soldiers[1]!, at: [14, 6], looks: 'west' },
    { id: soldiers[2]!, at: [17, 6], looks: 'west' },
    { id: soldiers[3]!, at: [20, 5], looks: 'west', aim: 'stays', level: -5 },
    { id: archers[0]!, at: [16, 4], looks: 'west' },
    { id: archers[1]!, at: [17, 7], looks: 'west', aim: { hunts: zhaoYun } },
    { id: caoCao, at: [16, 0], isHidden: true, aim: 'watches' },
  ],
  music: 'tense',
  opening: [
    says('赵云', '小主在我怀里。……睡着了。\n七进七出，他竟睡着了。'),
    says('明月', '你只管往前，别回头。路，我们来开！'),
    marks(BRIDGE),
    tells('护送赵云踏上当阳桥。他不会停下来厮杀，替他开路。'),
  ],
  happenings: [
    {
      when: [isFromRound(3)],
      happens: [
        appears(caoCao),
        says('曹操', '那白袍小将，是何人？'),
        says('张郃', '常山赵子龙！丞相，放箭么？'),
        says('曹操', '真虎将也！传令：不许放冷箭，孤要活的！'),
        ...archers.map((id) => orders(id, 'watches')),
      ],
    },
    {
      when: [isIn(zhaoYun, [12, 0, 19, 11])],
      happens: [
        orders(zhangFei, { hunts: soldiers[3]! }),
        says('张郃', '路上的陷坑呢？！'),
        says('曹军步卒', '挖了！怕绊着咱们自己的马，挖在路边了。'),
        says('张飞', '桥上那个，让开！没看见我家子龙来了么！'),
      ],
    },
  ],
  wonWhen: [[isIn(zhaoYun, BRIDGE), looksAt([21, 5]), says('张飞', '子龙速行！追兵，有俺！')]],
  lost: [says('曹操', '好生照看他，还有那孩子。')],
};
