/** 火烧博望: the player retreats behind two flags, and the enemy follows him into the reeds, which then burn. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  appears,
  areOn,
  burns,
  isIn,
  leads,
  looksAt,
  says,
  sets,
  type Tile,
  tells,
  turnOn,
  waits,
  when,
} from '../steps';

const [mingYue, guanYu, zhangFei, xiahouDun, liDian] = heroIds('明月', '关羽', '张飞', '夏侯惇', '李典');
const riders = soldierIds('虎豹骑', 3);
const soldiers = soldierIds('曹军步卒', 3);
const archers = soldierIds('曹军弓手', 2);

/** Ground to the west of the flags. The fire begins when 夏侯惇 comes there. */
const TRAP = [0, 0, 6, 11] as const;
const REEDS: readonly Tile[] = [8, 10, 12, 14, 16].flatMap((x): Tile[] => [
  [x, 3],
  [x + 1, 8],
]);
/** Flag: the reeds burn. */
const BURNING = 1;

export const bowang: WarPlan = {
  name: '火烧博望',
  place: placeIds.bowang,
  isGenerals: true,
  victory: '击败夏侯惇；退到军旗后，诱他追来，便可放火',
  defeat: '我军全部败退，或超过十五回合',
  rounds: 15,
  level: 15,
  grows: { ahead: 8, until: 19 },
  reward: goods([itemIds.coins, 6000], [itemIds.strengthenStone, 30]),
  heroes: 6,
  mustCome: [mingYue],
  enemyLeader: xiahouDun,
  isDry: true,
  places: [
    [8, 5],
    [8, 6],
    [8, 4],
    [8, 7],
    [7, 5],
    [7, 6],
  ],
  looks: 'east',
  aim: { marchesTo: [2, 5] },
  fighters: [
    { id: xiahouDun, at: [15, 5], looks: 'west', tough: 260 },
    { id: riders[0]!, at: [14, 4], looks: 'west', aim: { hunts: mingYue }, level: 3 },
    { id: riders[1]!, at: [14, 6], looks: 'west', aim: { hunts: mingYue }, level: 3 },
    { id: riders[2]!, at: [14, 7], looks: 'west', aim: { hunts: mingYue }, level: 1 },
    { id: soldiers[0]!, at: [16, 4], looks: 'west' },
    { id: soldiers[1]!, at: [16, 6], looks: 'west' },
    { id: soldiers[2]!, at: [16, 7], looks: 'west' },
    { id: archers[0]!, at: [17, 5], looks: 'west' },
    { id: archers[1]!, at: [17, 6], looks: 'west' },
    { id: liDian, at: [19, 5], aim: 'stays', looks: 'west' },
    { id: guanYu, at: [18, 3], isFriend: true, isHidden: true, looks: 'west', aim: { hunts: xiahouDun } },
    { id: zhangFei, at: [18, 8], isFriend: true, isHidden: true, looks: 'west', aim: { hunts: xiahouDun } },
  ],
  opening: [
    ...sets('flag', [6, 4], [6, 7]),
    says('夏侯惇', '刘备帐下无人，派个娃娃来？追！'),
    says('李典', '将军，南道路狭，草木丛杂，恐有……'),
    says('夏侯惇', '追！！'),
    looksAt([10, 5]),
    says('明月', '军师说，先退到旗后去，让他追。\n火，早备下了。'),
    tells('硬拼不得！往西退到军旗后，夏侯惇一追过旗，芦苇便起火。'),
  ],
  happenings: [
    {
      when: [isIn(xiahouDun, TRAP)],
      happens: [
        turnOn(BURNING),
        leads('attacks'),
        says('夏侯惇', '等等，这芦苇，怎么是干的？'),
        looksAt([12, 5]),
        ...sets('fire', ...REEDS),
        waits(40),
        burns([0, 0, 21, 11], 'foes', 30),
        appears(guanYu),
        appears(zhangFei),
        says('张飞', '军师真神人也！谁带了羊腿？'),
        says('李典', '我早说了。……算了，跑罢！'),
      ],
    },
  ],
  won: [says('夏侯惇', '退！粮车别管了，先管马尾巴，着火了！')],
  lost: when(
    [areOn(BURNING)],
    [says('夏侯惇', '好大的火！……可惜，我还站着。')],
    [says('夏侯惇', '哈哈哈！不退反进，哪有这样打埋伏的？')],
  ),
};
