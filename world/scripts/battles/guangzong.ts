/**
 * 决战广宗: a siege over the river and through the gate, up to the altar.
 * A hero who shares grain with the hungry has fewer enemies.
 */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  type Area,
  areFewerThan,
  areOff,
  areOn,
  areWithin,
  burns,
  clears,
  isFromRound,
  isIn,
  leads,
  leaves,
  looksAt,
  orders,
  says,
  sets,
  sky,
  tells,
  turnOn,
} from '../steps';

const [mingYue, liuBei, zhangFei, zhangJiao] = heroIds('明月', '刘备', '张飞', '张角');
const outside = soldierIds('黄巾力士', 3);
const believers = soldierIds('黄巾力士', 3, outside.length);
const archers = soldierIds('黄巾弓手', 4);
const sorcerers = soldierIds('黄巾术士', 2);
const GATE = [10, 4] as const;
/** A place on the road to the gate, out of the archers' reach. */
const BEFORE_GATE = [10, 7] as const;
const ALTAR: Area = [9, 0, 11, 2];
const CITY: Area = [0, 0, 19, 3];

/** Flag: the gate is open. */
const OPEN = 1;
/** Flag: everybody goes for the altar. */
const INSIDE = 2;

/** Opens the gate. The guards come out, and the heroes gather before it, so that no hero meets all guards alone. */
const opens = [
  turnOn(OPEN),
  ...clears(GATE),
  says('黄巾力士', '门开了！……都出去，别让他们进来！'),
  ...believers.map((id) => orders(id, 'attacks')),
  leads({ seeks: BEFORE_GATE }),
  orders(liuBei, { marchesTo: [8, 6] }),
];
const goesIn = [turnOn(INSIDE), leads('attacks')];

export const guangzong: WarPlan = {
  name: '决战广宗',
  place: placeIds.guangzong,
  isGenerals: true,
  victory: '冲开城门，击败张角',
  defeat: '我军全部败退，或超过十八回合',
  rounds: 18,
  level: 10,
  grows: { ahead: 10, until: 9 },
  reward: goods([itemIds.coins, 4000], [itemIds.bronzeOrder, 10]),
  // One fewer than the player has by now, so that he chooses.
  heroes: 5,
  mustCome: [mingYue],
  enemyLeader: zhangJiao,
  places: [
    [10, 10],
    [9, 10],
    [11, 10],
    [10, 11],
    [9, 11],
  ],
  fighters: [
    // 刘备 guards the ford. He leaves the bridge to the player, and crosses the river after him.
    { id: liuBei, at: [6, 10], isFriend: true, aim: 'stays', looks: 'north', level: -6 },
    { id: zhangFei, at: [11, 11], isFriend: true, isLent: true, looks: 'north', level: -6, tough: 60 },
    { id: outside[0]!, at: [10, 7] },
    { id: outside[1]!, at: [8, 7] },
    { id: outside[2]!, at: [12, 7] },
    { id: archers[0]!, at: [9, 6] },
    { id: archers[1]!, at: [11, 6] },
    { id: archers[2]!, at: [8, 3], aim: 'stays' },
    { id: archers[3]!, at: [12, 3], aim: 'stays' },
    { id: believers[0]!, at: [9, 3], aim: 'stays' },
    { id: believers[1]!, at: [11, 3], aim: 'stays' },
    { id: believers[2]!, at: [10, 2], aim: 'stays' },
    { id: sorcerers[0]!, at: [8, 2], aim: 'stays' },
    { id: sorcerers[1]!, at: [12, 2], aim: 'stays' },
    { id: zhangJiao, at: [10, 1], aim: 'stays', tough: 440 },
  ],
  music: 'siege',
  opening: [
    ...sets('stakes', GATE),
    looksAt([10, 3]),
    says('张角', '苍天已死，黄天当立。……咳咳。'),
    looksAt([10, 10]),
    says('张飞', '门里塞满了拒马！四弟，谁先到门下，谁来搬！'),
    says(
      '刘备',
      '他病得站不稳，全靠坛下的人撑着。打雷时，别挤在一处。',
      '论力气，咱们不如他们。桥窄，让他们一个一个过来。',
    ),
    tells('冲到城门下，便可打开城门。击败坛上的张角。'),
  ],
  happenings: [
    {
      // While the battle plays itself, the heroes gather before the
      // gate when the road is free, and then attack it together.
      when: [areOff(OPEN), areFewerThan(9, 'foes')],
      happens: [leads({ seeks: BEFORE_GATE })],
    },
    {
      when: [areOff(OPEN), isIn('ours', [9, 5, 11, 5])],
      happens: [looksAt(GATE), says('张飞', '一、二、三——嘿！……谁家的门板，还挺沉！'), ...opens],
    },
    {
      // From round 8 on the gate opens by itself, so that nobody waits before it for ever.
      when: [isFromRound(8), areOff(OPEN)],
      happens: [tells('门里有人低声说：“开了罢。孩子们三天没吃饭了。”'), ...opens],
    },
    {
      when: [areOn(OPEN), areFewerThan(6, 'foes')],
      or: [isFromRound(11)],
      happens: goesIn,
    },
    {
      // Alone in the city 刘备 would fall, so he goes in with the first of the player's heroes.
      when: [areOn(OPEN), areWithin(CITY, 1, 'own')],
      happens: [orders(liuBei, 'attacks')],
    },
    {
      when: [isIn('ours', [8, 1, 12, 3])],
      happens: [says('张角', '雷公助我！……天黑了？不是我叫的。'), sky('日蚀')],
    },
    {
      // The battle is decided when he is the last one. His illness ends it soon.
      when: [areFewerThan(2, 'foes')],
      happens: [looksAt([10, 1]), says('张角', '都……回家了？好。咳，咳咳——'), burns(ALTAR, 'foes', 500)],
    },
    {
      when: [isIn('ours', [2, 2, 3, 3])],
      happens: [
        says('刘备', '仓里只剩一把谷子。……分给他们罢。'),
        says('黄巾力士', '真给？不用喝符水？', '弟兄们，不打了，回家吃饭！'),
        ...believers.slice(0, 2).map(leaves),
      ],
    },
    {
      // 刘备 attacks only after one of the player's heroes has crossed the river, or from round 3 on.
      when: [isIn('ours', [0, 0, 19, 9])],
      or: [isFromRound(3)],
      happens: [orders(liuBei, 'attacks')],
    },
    {
      when: [areFewerThan(1, 'friends')],
      happens: [tells('刘备捂着胳膊，被人扶到帐后：\n“不碍事。四弟，后路我看着。”')],
    },
    {
      when: [areOff(OPEN), areFewerThan(9, 'foes'), areWithin([8, 5, 12, 8], 4, 'own')],
      happens: [leads({ seeks: [10, 5] })],
    },
    {
      // The heroes wait side by side while guards come out of the gate.
      when: [areOn(OPEN), areOff(INSIDE), isIn('enemies', [0, 5, 19, 8])],
      happens: [leads('waits')],
    },
  ],
  won: [says('张角', '黄天……怎么，还没到么……')],
  lost: [
    says('张角', '听见了么？雷，还认得我。……咳咳。'),
    tells('撤兵时有人回头望了一眼：城里西北角是粮仓。\n守坛的人，也饿了三天。'),
  ],
};
