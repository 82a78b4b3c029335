/** 火烧赤壁: the enemy's ships are chained together and burn from both ends. The fire hurts both sides. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  type Area,
  burns,
  isFromRound,
  isIn,
  leaves,
  looksAt,
  marks,
  orders,
  type Steps,
  says,
  sets,
  type Tile,
  tells,
  waits,
} from '../steps';

const [mingYue, huangGai, ganNing, caoCao, zhangLiao, xuChu] = heroIds('明月', '黄盖', '甘宁', '曹操', '张辽', '许褚');
const sailors = soldierIds('水寨兵', 8);
const archers = soldierIds('曹军弓手', 5);
const sorcerer = soldierIds('方士', 1);

type Fleet = readonly [west: Area, east: Area];

/** Ships at both ends of the fleet, which burn first, and those beside them. The ships in the middle don't burn. */
const [OUTER, INNER]: readonly [Fleet, Fleet] = [
  [
    [2, 5, 5, 6],
    [14, 5, 17, 6],
  ],
  [
    [6, 5, 7, 6],
    [12, 5, 13, 6],
  ],
];
const decks = ([left, top, right, bottom]: Area): Tile[] => {
  const tiles: Tile[] = [];
  for (let x = left; x <= right; x++) for (let y = top; y <= bottom; y++) tiles.push([x, y]);
  return tiles;
};
/** Burns ships: everybody on them is hurt, and nobody can walk there any more. */
const setsAblaze = (ships: readonly Area[]): Steps =>
  ships.flatMap((area) => [
    looksAt([area[0] + 1, area[1]]),
    ...sets('fire', ...decks(area)),
    burns(area, 'all', 100),
    waits(20),
  ]);
/** Ships that will burn next, after this round. The player is told a round or two ahead. */
export const burningAfter = (round: number): Fleet => (round < 3 ? OUTER : INNER);
/** A boat with oil at the edge of the fleet, and the enemy's flagship, over which the oil is poured. */
export const OIL: Tile = [15, 8];
const FLAGSHIP: Area = [8, 5, 11, 6];
const OIL_BURNS = 600;
/** Soldiers on the ships that burn first. They jump into the river. */
const doomed = [...sailors.slice(4), ...archers.slice(2, 4)];

export const redCliffs: WarPlan = {
  name: '火烧赤壁',
  place: placeIds.redCliffs,
  isGenerals: true,
  victory: '十回合内击败曹操',
  defeat: '我军全部败退，或超过十回合',
  rounds: 10,
  level: 19,
  grows: { ahead: 7, until: 25 },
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
    { id: sailors[0]!, at: [9, 8], level: 1 },
    { id: sailors[1]!, at: [7, 8], level: 1 },
    { id: sailors[2]!, at: [11, 8], level: 1 },
    { id: sailors[3]!, at: [5, 8], level: 1 },
    { id: sailors[4]!, at: [3, 5], aim: 'watches' },
    { id: sailors[5]!, at: [4, 6], aim: 'watches' },
    { id: sailors[6]!, at: [15, 6], aim: 'watches' },
    { id: sailors[7]!, at: [16, 5], aim: 'watches' },
    { id: archers[0]!, at: [8, 6], level: 1 },
    { id: archers[1]!, at: [11, 6], level: 1 },
    { id: archers[2]!, at: [5, 5], aim: 'watches' },
    { id: archers[3]!, at: [14, 5], aim: 'watches' },
    { id: archers[4]!, at: [14, 8] },
    { id: sorcerer[0]!, at: [10, 6], level: 3 },
    { id: zhangLiao, at: [8, 5], aim: 'stays', level: 1 },
    { id: xuChu, at: [11, 5], aim: 'stays', level: 1 },
    { id: caoCao, at: [10, 5], aim: 'stays', tough: 170 },
  ],
  music: 'siege',
  opening: [
    says('曹操', '来船轻而且浮，有诈！快止住他！'),
    says('黄盖', '曹操！你收的那封降书，是蘸着火油写的！'),
    looksAt(OIL),
    marks([...OIL, ...OIL]),
    says('黄盖', '东头小船上，还藏着三桶！谁去，都泼给他！'),
    looksAt([10, 5]),
    tells('十回合内击败曹操。火从船队两头烧向中间，别站在那里。'),
  ],
  happenings: [
    {
      when: [isIn('ours', [...OIL, ...OIL])],
      happens: [
        looksAt([10, 5]),
        tells('三桶火油，顺着风，一桶不剩。'),
        burns(FLAGSHIP, 'foes', OIL_BURNS),
        waits(20),
        says('曹操', '谁往孤的船上泼汤？……不是汤！'),
      ],
    },
    {
      when: [isFromRound(2)],
      happens: [
        says('黄盖', '东南风！下一回合，放火船！\n两头的船先着，别站在上头！'),
        ...OUTER.flatMap((ships) => [looksAt([ships[0] + 1, ships[1]]), marks(ships), waits(40)]),
      ],
    },
    {
      when: [isFromRound(3)],
      happens: [
        ...setsAblaze(OUTER),
        says('水寨兵', '铁索解不开！……跳江！！'),
        ...doomed.map(leaves),
        looksAt([10, 5]),
        says('曹操', '谁出的主意，把船锁在一起？'),
        says('许褚', '丞相，您还谢了他三杯酒。'),
        tells('火正烧向中间！下下回合，便轮到两旁的船。'),
      ],
    },
    {
      when: [isFromRound(5)],
      happens: [
        ...setsAblaze(INNER),
        says('曹操', '仲康，文远，随孤杀出去！'),
        ...[zhangLiao, xuChu].map((id) => orders(id, 'attacks')),
      ],
    },
  ],
  lost: [tells('渡船上，黄盖摸着烧焦的胡子：\n“东头小船那三桶火油，下回早些去泼！他怕烫。”')],
};
