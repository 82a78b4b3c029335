/** 长坂救主: 赵云 carries a child to a closed bridge, and the player's heroes have to open it for him. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  appears,
  areFewerThan,
  areOff,
  clears,
  isFromRound,
  isIn,
  leads,
  looksAt,
  marks,
  orders,
  says,
  sets,
  tells,
  turnOn,
} from '../steps';

const [mingYue, zhaoYun, zhangFei, zhangHe, caoCao] = heroIds('明月', '赵云', '张飞', '张郃', '曹操');
const hunters = soldierIds('虎豹骑', 2);
const soldiers = soldierIds('曹军步卒', 4);
const archers = soldierIds('曹军弓手', 2);
const BRIDGE = [20, 5, 23, 5] as const;
const BARRIER = [20, 5] as const;

/** Flag: the bridge is open. */
const OPEN = 1;
const opens = [turnOn(OPEN), ...clears(BARRIER), orders(zhaoYun, { marchesTo: [22, 5] })];

export const changban: WarPlan = {
  name: '长坂救主',
  place: placeIds.changban,
  victory: '搬开桥头的拒马，护送赵云上桥',
  defeat: '赵云败退，或超过十二回合',
  rounds: 12,
  level: 16,
  grows: { ahead: 6, until: 21 },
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
      aim: { follows: mingYue },
      // The effect of this spear lets him ride through the enemy's ranks.
      weapon: '龙胆亮银枪',
      tough: 130,
    },
    { id: zhangFei, at: [23, 6], isFriend: true, looks: 'west', aim: 'stays' },
    { id: hunters[0]!, at: [0, 4], looks: 'east', aim: { hunts: zhaoYun }, level: -2 },
    { id: hunters[1]!, at: [0, 6], looks: 'east', aim: { hunts: zhaoYun }, level: -2 },
    { id: zhangHe, at: [15, 5], looks: 'west', aim: { hunts: zhaoYun }, strong: 20 },
    { id: soldiers[0]!, at: [14, 4], looks: 'west' },
    { id: soldiers[1]!, at: [14, 6], looks: 'west' },
    { id: soldiers[2]!, at: [17, 6], looks: 'west' },
    { id: soldiers[3]!, at: [19, 5], looks: 'west', aim: 'stays' },
    { id: archers[0]!, at: [16, 4], looks: 'west' },
    { id: archers[1]!, at: [17, 7], looks: 'west', aim: { hunts: zhaoYun } },
    { id: caoCao, at: [16, 0], isHidden: true, aim: 'watches' },
  ],
  music: 'tense',
  opening: [
    ...sets('stakes', BARRIER),
    says('赵云', '小主在我怀里。……睡着了。\n七进七出，他竟睡着了。'),
    says('明月', '跟紧我，别回头。路，我们来开！'),
    looksAt(BARRIER),
    says('张飞', '桥头叫他们堵死了！四弟，过来搭把手！'),
    marks(BRIDGE),
    tells('派人冲到桥头，搬开拒马，护送赵云上桥。\n桥开之前，他跟着你走。'),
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
      happens: [says('张郃', '路上的陷坑呢？！'), says('曹军步卒', '挖了！怕绊着咱们自己的马，挖在路边了。')],
    },
    {
      // While the battle plays itself, the heroes go to the bridge as soon as half of the enemies are gone.
      when: [areOff(OPEN), areFewerThan(8, 'foes')],
      happens: [leads({ seeks: [19, 5] })],
    },
    {
      when: [isIn('ours', [18, 4, 19, 6])],
      happens: [looksAt(BARRIER), says('张飞', '俺推，你拉！……嘿！\n子龙，上桥！'), ...opens],
    },
    {
      // From round 8 on the bridge opens by itself, so that nobody waits before it for ever.
      when: [isFromRound(8), areOff(OPEN)],
      happens: [looksAt(BARRIER), says('张飞', '等不得了！俺一个人……搬！\n子龙，上桥！'), ...opens],
    },
  ],
  wonWhen: [[isIn(zhaoYun, BRIDGE), looksAt([21, 5]), says('张飞', '子龙速行！追兵，有俺！')]],
  lost: [
    says('曹操', '好生照看他，还有那孩子。'),
    tells('赵云又杀了出来，孩子还没醒：\n“先抢桥头。拒马一搬开，我几步便到。”'),
  ],
};
