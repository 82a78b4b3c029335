/** 新野守粮: recruits guard the town's grain until help comes. The town's wall has a gap, which a cart can close. */
import { startHeroes } from '../../offers/newPlayer';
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
  areOn,
  areWithin,
  isFromRound,
  isIn,
  looksAt,
  marks,
  says,
  sets,
  tells,
  turnOn,
  when,
} from '../steps';

const [guanYu, guanPing] = heroIds('关羽', '关平');
const recruits = soldierIds('荆州兵', 2);
const first = soldierIds('曹军步卒', 4);
const second = soldierIds('曹军步卒', 4, first.length);
const archer = soldierIds('曹军弓手', 1);
const riders = soldierIds('虎豹骑', 3);

const GRAIN = [9, 6, 10, 7] as const;
const ROUNDS = 5;
export const CART = [3, 6] as const;
/** Flags: the cart has closed the gap; enemies have come through it first. */
const CLOSED = 1;
const OPEN = 2;

export const granary: WarPlan = {
  name: '新野守粮',
  place: placeIds.xinye,
  victory: '守住粮仓五回合，第六回合援军便到',
  defeat: '两名曹军闯进粮仓，或我军全部败退',
  rounds: ROUNDS + 1,
  level: 10,
  grows: { ahead: 8, until: 18 },
  reward: goods([itemIds.coins, 3000], [itemIds.expFruit, 5]),
  heroes: 6,
  mustCome: startHeroes,
  places: [
    [9, 4],
    [10, 4],
    [8, 5],
    [11, 5],
    [9, 5],
    [10, 5],
  ],
  aim: 'waits',
  fighters: [
    { id: guanPing, at: [7, 6], isFriend: true, looks: 'west', level: -5 },
    { id: recruits[0]!, at: [9, 7], isFriend: true, looks: 'west', aim: 'stays', level: -8 },
    { id: recruits[1]!, at: [10, 6], isFriend: true, looks: 'north', aim: 'stays', level: -8 },
    { id: guanYu, at: [10, 12], isFriend: true, isHidden: true, looks: 'north' },
    { id: first[0]!, at: [9, 1], aim: { seeks: [9, 6] } },
    { id: first[1]!, at: [10, 1], aim: { seeks: [10, 6] } },
    { id: first[2]!, at: [9, 0], aim: { seeks: [9, 6] } },
    { id: first[3]!, at: [10, 0], aim: { seeks: [10, 6] } },
    { id: archer[0]!, at: [9, 2], aim: { seeks: [10, 6] } },
    { id: second[0]!, at: [2, 6], aim: { seeks: [9, 6] }, isHidden: true, looks: 'east' },
    { id: second[1]!, at: [2, 7], aim: { seeks: [9, 7] }, isHidden: true, looks: 'east' },
    { id: second[2]!, at: [1, 6], aim: { seeks: [9, 7] }, isHidden: true, looks: 'east' },
    { id: second[3]!, at: [1, 7], aim: { seeks: [9, 6] }, isHidden: true, looks: 'east' },
    { id: riders[0]!, at: [9, 0], level: -1, aim: { seeks: [9, 6] }, isHidden: true },
    { id: riders[1]!, at: [10, 0], level: -1, aim: { seeks: [10, 6] }, isHidden: true },
    { id: riders[2]!, at: [10, 1], level: -1, aim: { seeks: [10, 7] }, isHidden: true },
  ],
  music: 'skirmish',
  opening: [
    says('荆州兵', '少将军，我今早才领的枪！哪头朝前？'),
    says('关平', '尖的那头。父亲的兵就在城外，五个回合便到！'),
    looksAt(CART),
    marks([...CART, ...CART]),
    says('关平', '西墙还有个豁口。那辆粮车推过去，倒正好堵上……\n谁去？我在想词，壮行用的。'),
    marks(GRAIN),
    tells('守住粮仓五回合，别让两名曹军同时闯进去。'),
  ],
  happenings: [
    {
      when: [areOff(OPEN), isIn('ours', [...CART, ...CART])],
      happens: [
        turnOn(CLOSED),
        ...sets('stakes', [1, 6], [1, 7]),
        tells('车轮吱呀一声，卡在豁口里，再也不动了。'),
        says('曹军步卒', '豁口呢？！昨儿还在这儿！'),
      ],
    },
    {
      when: [areOff(CLOSED), isFromRound(3)],
      or: [areOff(CLOSED), areFewerThan(2, 'foes')],
      happens: [
        turnOn(OPEN),
        looksAt([3, 6]),
        ...second.map(appears),
        says('曹军步卒', '西墙有个豁口！……谁家的墙，修一半？'),
        says('关平', '明日一定修！'),
      ],
    },
    {
      when: [isFromRound(4)],
      or: [isFromRound(3), areFewerThan(2, 'foes')],
      happens: [
        looksAt([9, 1]),
        ...riders.map(appears),
        says('虎豹骑', '闻见饭香了！冲！'),
        says('关平', '顶住！父亲的鼓声，听见了么？'),
      ],
    },
    {
      when: [areWithin(GRAIN, 1, 'foes')],
      happens: [says('荆州兵', '他坐在我的晚饭上！！')],
    },
  ],
  won: [says('荆州兵', '我的晚饭，保住了！！')],
  wonWhen: [[isFromRound(ROUNDS + 1), appears(guanYu), says('关羽', '关某来迟。……粮在，人在，好。')]],
  lostWhen: [[areWithin(GRAIN, 2, 'foes')]],
  lost: [
    says('曹军步卒', '开饭！'),
    ...when(
      [areOn(CLOSED)],
      [says('关平', '豁口是堵上了。粮囤上也得站满自己人，\n……他们便没处坐了。')],
      [says('关平', '那辆粮车，一开头就得推去堵上豁口！\n……墙，我明日一定修。')],
    ),
  ],
};
