/** 虎牢关前: four brothers against 吕布, whom nobody has beaten yet. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import { appears, asks, clears, isFromRound, isIn, looksAt, orders, plays, says, sets, tells, when } from '../steps';

const [mingYue, liuBei, guanYu, zhangFei, luBu] = heroIds('明月', '刘备', '关羽', '张飞', '吕布');
const riders = soldierIds('西凉铁骑', 4);
const archers = soldierIds('西凉弓手', 2);
const GATE = [9, 2] as const;
const ROUNDS = 10;

export const hulao: WarPlan = {
  name: '虎牢关前',
  place: placeIds.hulaoPass,
  isGenerals: true,
  victory: '十回合内击退吕布',
  defeat: '主将败退，或超过十回合',
  rounds: ROUNDS,
  level: 12,
  grows: { ahead: 5, until: 12 },
  reward: goods([itemIds.coins, 5000], [itemIds.bronzeOrder, 10]),
  heroes: 4,
  mustCome: [mingYue],
  leader: mingYue,
  enemyLeader: luBu,
  places: [
    [9, 8],
    [8, 9],
    [10, 9],
    [9, 9],
  ],
  fighters: [
    { id: liuBei, at: [7, 9], isFriend: true, looks: 'north', aim: { follows: mingYue } },
    { id: guanYu, at: [11, 8], isFriend: true, looks: 'north', aim: { hunts: luBu } },
    { id: zhangFei, at: [7, 8], isFriend: true, looks: 'north', aim: { hunts: luBu } },
    { id: luBu, at: [9, 5], aim: { hunts: mingYue }, tough: 770, level: 2, weapon: '方天画戟' },
    { id: archers[0]!, at: [7, 3], aim: 'stays', level: -2 },
    { id: archers[1]!, at: [11, 3], aim: 'stays', level: -2 },
    { id: riders[0]!, at: [8, 1], isHidden: true, level: -1 },
    { id: riders[1]!, at: [10, 1], isHidden: true, level: -1 },
    { id: riders[2]!, at: [9, 1], isHidden: true, level: -1 },
    { id: riders[3]!, at: [9, 0], isHidden: true, level: -1 },
  ],
  music: 'tense',
  opening: [
    ...sets('stakes', GATE),
    looksAt([9, 5]),
    says('吕布', '就这几个？我的马还没热身。'),
    looksAt([9, 8]),
    says('张飞', '四弟，俺骂他一句，他准来追俺。骂不骂？'),
    ...asks(
      zhangFei,
      {
        骂他: [says('张飞', '三姓家奴！！'), says('吕布', '……你，死定了。'), orders(luBu, { hunts: zhangFei })],
        '别骂，冲我来': [says('吕布', '那个小的，眼神不错。先打你！')],
      },
      luBu,
    ),
    tells('十回合内击退吕布。关门一开，西凉铁骑便会杀出来。'),
  ],
  happenings: [
    {
      when: [isFromRound(3)],
      happens: [
        looksAt(GATE),
        ...clears(GATE),
        ...riders.slice(0, 2).map(appears),
        plays('siege'),
        says('西凉铁骑', '温侯，要帮忙么？'),
        says('吕布', '站远点看！……也别太远。'),
      ],
    },
    {
      when: [isFromRound(5)],
      happens: [
        ...riders.slice(2).map(appears),
        says('刘备', '十八路诸侯，怎么一路都没动？'),
        says('关羽', '大哥，他们在记谁先动的。'),
      ],
    },
    {
      when: [isIn('ours', [8, 1, 10, 3])],
      happens: [says('吕布', '谁许你们进关了？！'), orders(luBu, { hunts: mingYue })],
    },
  ],
  won: [says('吕布', '好……好！画戟今日头一回觉得沉。')],
  lost: when(
    [isFromRound(ROUNDS + 1)],
    [
      says('吕布', '四个打一个，打到我都饿了。'),
      tells('回营路上，张飞嗓子都骂哑了：\n“十回合了，他还骑在马上！下回俺来骂，你们只管打他！”'),
    ],
    [
      says('吕布', '四个打一个，还要人抬回去？'),
      tells('回营路上，张飞嗓子都骂哑了：\n“四弟，你一倒，仗就散了！下回俺来骂，你站后头打！”'),
    ],
  ),
};
