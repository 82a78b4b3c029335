/**
 * 阵前单挑: a duel with 张梁. His sabre is too heavy for him, so he strikes in one
 * round and rests in the next. His brother sends a storm and two archers.
 */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { Happening, WarPlan } from '../battle';
import {
  type Area,
  appears,
  areFewerThan,
  isFromRound,
  isIn,
  looksAt,
  marks,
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
const ROUNDS = 12;

/** Tiles that the sabre reaches. 张梁 stands in their middle and doesn't leave it. */
const SWEPT: Area = [10, 3, 12, 5];
/** Tiles in danger at the end of a round. He strikes in odd rounds and rests in even ones. */
export const sweptIn = (round: number): readonly Area[] => (round % 2 ? [SWEPT] : []);
const lifts = [marks(SWEPT), orders(zhangLiang, 'stays')];
const WORDS: Readonly<Record<number, string>> = {
  2: '呼，呼……等我喘口气。',
  3: '好了！都闪开！',
  4: '呼……这刀，谁借来的……',
};
const swings = Array.from({ length: ROUNDS - 1 }, (_, index): Happening => {
  const round = index + 2;
  const words = WORDS[round] ? [says('张梁', WORDS[round])] : [];
  const rests = [orders(zhangLiang, 'watches')];
  return { when: [isFromRound(round)], happens: [...words, ...(sweptIn(round).length ? lifts : rests)] };
});

export const duel: WarPlan = {
  name: '阵前单挑',
  place: placeIds.turbanCamp,
  victory: '击败张梁',
  defeat: '主将败退，或超过十二回合',
  rounds: ROUNDS,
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
    { id: zhangLiang, at: [11, 4], looks: 'west', aim: 'stays', tough: 210, strong: 245, gift: '大刀', level: 2 },
    { id: zhangBao, at: [9, 0], aim: 'watches' },
    { id: onlookers[0]!, at: [3, 2], isHidden: true, level: 2 },
    { id: onlookers[1]!, at: [14, 6], isHidden: true, level: 2 },
    { id: guanYu, at: [9, 7], isFriend: true, isHidden: true, looks: 'north', aim: { hunts: onlookers[1]! } },
  ],
  music: 'skirmish',
  opening: [
    says('张梁', '一对一！谁叫帮手，谁是小狗！'),
    says('明月', '你后头那位呢？'),
    says('张宝', '我？我看风景。\n……三弟那刀是借的，沉。抡一回，得喘一回。'),
    says('张梁', '二哥！你帮谁的？！……看刀！'),
    ...lifts,
    tells('击败张梁。伤重时退回角上的帐篷，每回合可恢复生命。'),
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
      // 关羽 attacks only the archers, one after the other, so that the duel stays a duel.
      when: [isFromRound(3), areFewerThan(4, 'foes')],
      happens: when(
        [isIn(onlookers[0]!, RING)],
        [orders(guanYu, { hunts: onlookers[0]! })],
        [orders(guanYu, { hunts: onlookers[1]! })],
      ),
    },
    {
      when: [isFromRound(3), areFewerThan(3, 'foes')],
      happens: [orders(guanYu, 'watches'), says('关羽', '看热闹的散了。余下的，是你们二人的事。')],
    },
    ...swings,
  ],
  won: [says('张梁', '汪。'), says('张宝', '兄长……风，停了。')],
  lost: [
    says('张梁', '回去练练！我等你！……二哥，扶我一把，腿软了。'),
    says('张宝', '他举刀，你就退两步嘛。……我什么也没说。'),
  ],
};
