/** 八门金锁: a ring of soldiers with eight gates. 徐庶 stands on a hill and knows the right one. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  type Area,
  appears,
  areOff,
  areOn,
  burns,
  isFromRound,
  isIn,
  leads,
  leaves,
  looksAt,
  marks,
  says,
  tells,
  turnOn,
  waits,
} from '../steps';

const [mingYue, guanYu, xuShu, caoRen, liDian] = heroIds('明月', '关羽', '徐庶', '曹仁', '李典');
const riders = soldierIds('虎豹骑', 2);
const guards = soldierIds('曹军步卒', 6);
const archers = soldierIds('曹军弓手', 3);

/** The gate of life, by which one enters safely, and the gate of the view, which breaks the ring. */
const LIFE: Area = [14, 9, 15, 10];
const VIEW: Area = [3, 6, 4, 6];
const HAS_ENTERED = 100;
const ARROWS = 160;

/**
 * Five wrong gates, where arrows hit the player's heroes. At first the ground around
 * each gate counts, too. When a hero has entered by the right gate, only the wrong gate
 * itself counts. The last of the eight, the gate of opening, is harmless.
 */
const traps: readonly (readonly [ground: Area, gate: Area, taunt: string])[] = [
  [[9, 10, 10, 11], [9, 11, 10, 11], '伤门！放箭！……没背错，是伤门。'],
  [[15, 6, 16, 6], [16, 6, 16, 6], '休门是叫你们休想！放箭！'],
  [[3, 10, 4, 11], [4, 10, 4, 10], '杜门？路都堵死了，还往里钻！放箭！'],
  [[3, 1, 4, 2], [4, 2, 4, 2], '死门也敢走？放箭！'],
  [[9, 1, 10, 2], [9, 1, 10, 1], '惊门！……惊着没有？放箭！'],
];

export const eightGates: WarPlan = {
  name: '八门金锁',
  place: placeIds.xinye,
  victory: '击败曹仁',
  defeat: '我军全部败退，或超过十四回合',
  rounds: 14,
  // Outside the realm of wars, players come to this battle with any level from 10 to 40.
  level: 8,
  grows: { ahead: -8, until: 26 },
  reward: goods([itemIds.coins, 4000], [itemIds.expFruit, 5], [itemIds.bronzeOrder, 5]),
  heroes: 5,
  mustCome: [mingYue],
  enemyLeader: caoRen,
  places: [
    [15, 11],
    [16, 11],
    [15, 12],
    [16, 12],
    [14, 12],
  ],
  aim: { seeks: [14, 9] },
  fighters: [
    { id: xuShu, at: [17, 13], isFriend: true, looks: 'north', aim: 'stays' },
    // 关羽 guards the enemy's way home, and leaves the fight in the ring to the player.
    { id: guanYu, at: [9, 0], isFriend: true, isHidden: true, aim: 'stays' },
    { id: caoRen, at: [9, 6], aim: 'stays', tough: 40 },
    { id: liDian, at: [11, 5], aim: 'waits', level: 1 },
    { id: riders[0]!, at: [11, 9], looks: 'east', level: 1 },
    { id: riders[1]!, at: [13, 8], looks: 'east', level: 1 },
    { id: guards[0]!, at: [14, 9], looks: 'east' },
    { id: guards[1]!, at: [8, 10], aim: 'waits' },
    { id: guards[2]!, at: [9, 9], aim: 'waits' },
    { id: guards[3]!, at: [14, 6], looks: 'east' },
    { id: guards[4]!, at: [5, 6], aim: 'waits', looks: 'west' },
    { id: guards[5]!, at: [8, 7], aim: 'waits' },
    { id: archers[0]!, at: [8, 9], aim: 'waits' },
    { id: archers[1]!, at: [11, 7], aim: 'waits' },
    { id: archers[2]!, at: [7, 5], aim: 'waits' },
  ],
  opening: [
    looksAt([9, 6]),
    says('曹仁', '八门金锁阵！进得来，出不去！\n……我也是背熟了才出来的。'),
    looksAt([15, 11]),
    says('徐庶', '看旗！东南角绿旗，是生门，可入。\n杀到正西黄旗景门，此阵自乱。'),
    marks(LIFE),
    looksAt([4, 6]),
    marks(VIEW),
    waits(60),
    says('徐庶', '别的门，进去便是箭。'),
    looksAt([15, 11]),
    tells('击败曹仁。从绿旗生门杀入，冲到黄旗景门，敌阵便会大乱。'),
  ],
  happenings: [
    ...traps.map(([ground, gate, taunt]) => ({
      when: [areOff(HAS_ENTERED), isIn('ours', ground)],
      or: [isIn('ours', gate)],
      happens: [looksAt([gate[0], gate[1]]), says('曹仁', taunt), burns(ground, 'own', ARROWS)],
    })),
    {
      when: [isIn('ours', LIFE)],
      happens: [
        turnOn(HAS_ENTERED),
        leads({ seeks: [4, 6] }),
        says('曹仁', '生门！谁告诉他们的？'),
        says('李典', '将军，山坡上有个人，一直在指。'),
        marks(VIEW),
      ],
    },
    {
      when: [areOn(HAS_ENTERED), isIn('ours', VIEW)],
      happens: [
        leads('attacks'),
        says('徐庶', '景门已破！'),
        says('曹军步卒', '旗往左，鼓往右，我往哪儿？', '……我往家。'),
        ...[...guards.slice(3), ...archers.slice(1)].map(leaves),
      ],
    },
    {
      when: [isFromRound(5)],
      happens: [
        looksAt([9, 1]),
        appears(guanYu),
        says('关羽', '曹子孝，樊城的门没关，关某替你看着呢。'),
        says('曹仁', '……李典！不是叫你关门么！'),
      ],
    },
  ],
  won: [says('曹仁', '撤！回樊城！……樊城也没了？那回哪儿？'), says('徐庶', '阵是好阵。可惜，布阵的人只背了一半。')],
  lost: [says('曹仁', '出来罢出来罢，从景门走。……左边，左边那扇！')],
};
