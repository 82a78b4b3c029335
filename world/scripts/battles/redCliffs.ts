/** Ships that are chained together burn together. The fire doesn't ask whose deck one stands on. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { troopIds } from '../../tables/tactics/troops';
import type { BattlePlan } from '../battle';
import { type Area, burns, isFromRound, looksAt, marks, orders, says, sets, type Tile, tells, waits } from '../steps';

const [mingYue, huangGai, ganNing, caoCao, zhangLiao, xuChu] = heroIds('明月', '黄盖', '甘宁', '曹操', '张辽', '许褚');
const sailors = troopIds('水寨兵', 5);
const archers = troopIds('曹军弓手', 3);
const sorcerer = troopIds('方士', 1);

/** Both ends of the fleet, then what lies within. */
const ENDS: readonly Area[] = [
  [2, 5, 4, 6],
  [15, 5, 17, 6],
];
const deck = ([left, top, right, bottom]: Area): Tile[] => [
  [left, top],
  [right, bottom],
];

export const redCliffs: BattlePlan = {
  name: '火烧赤壁',
  place: placeIds.redCliffs,
  isGenerals: true,
  text: '东风已起，直取曹军水寨。',
  victory: '十回合内击败曹操',
  defeat: '我军全部败退，或超过十回合',
  rounds: 10,
  level: 22,
  reward: goods([itemIds.coins, 15000], [itemIds.silverOrder, 5]),
  heroes: 6,
  mustCome: [mingYue],
  enemyLeader: caoCao,
  places: [
    [9, 10],
    [10, 10],
    [8, 10],
    [11, 10],
    [7, 10],
    [12, 10],
  ],
  fighters: [
    { id: huangGai, at: [8, 11], isFriend: true, looks: 'north' },
    { id: ganNing, at: [9, 11], isFriend: true, looks: 'north' },
    { id: sailors[0]!, at: [9, 8] },
    { id: sailors[1]!, at: [7, 8] },
    { id: sailors[2]!, at: [11, 8] },
    { id: sailors[3]!, at: [5, 8] },
    { id: sailors[4]!, at: [14, 8] },
    { id: archers[0]!, at: [8, 6] },
    { id: archers[1]!, at: [11, 6] },
    { id: archers[2]!, at: [4, 6] },
    { id: sorcerer[0]!, at: [10, 6] },
    { id: zhangLiao, at: [8, 5], aim: 'stays' },
    { id: xuChu, at: [11, 5], aim: 'stays' },
    { id: caoCao, at: [10, 5], aim: 'stays', tough: 50 },
  ],
  opening: [
    says('曹操', '来船轻而且浮，有诈！快止住他！'),
    says('黄盖', '老夫这顿打，今夜连本带利，讨回来！'),
    looksAt([10, 5]),
    tells('十回合内击败曹操。火从船队两头烧向中间，别站在那里。'),
  ],
  happenings: [
    {
      when: [isFromRound(2)],
      happens: [
        says('黄盖', '东南风！下一回合，放火船！'),
        ...ENDS.flatMap((area) => [looksAt([area[0], area[1]]), marks(area), waits(40)]),
      ],
    },
    {
      when: [isFromRound(3)],
      happens: [
        ...ENDS.flatMap((area) => [
          looksAt([area[0], area[1]]),
          ...sets('fire', ...deck(area)),
          burns(area, 'all', 100),
        ]),
        waits(30),
        says('曹操', '谁出的主意，把船锁在一起？'),
        says('许褚', '丞相，您还谢了他三杯酒。'),
      ],
    },
    {
      when: [isFromRound(5)],
      happens: [
        says('曹操', '仲康，文远，随孤杀出去！'),
        burns([2, 5, 17, 8], 'foes', 60),
        ...[zhangLiao, xuChu].map((id) => orders(id, 'attacks')),
      ],
    },
  ],
  won: [says('曹操', '孤烧船自退！……史官，就这么写。')],
  lost: [says('曹操', '周郎年少，你更年少。孤不杀你，留着下回听诗。')],
};
