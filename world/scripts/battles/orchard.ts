/** 桃园剿匪: five friends against bandits, half of whom are still asleep. */
import { startHeroes } from '../../offers/newPlayer';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  areFewerThan,
  areOff,
  areOn,
  isFromRound,
  isIn,
  looksAt,
  orders,
  pays,
  says,
  tells,
  turnOn,
  when,
} from '../steps';

const awake = soldierIds('山贼', 4);
/** Bandits who attack a round later, so that the player doesn't meet all of them at once. */
const eating = awake.slice(2);
const asleep = soldierIds('山贼', 3, awake.length);

/** Extra health of the bandits, in percent. If one blow were always enough, players would not learn to fight. */
const tough = 50;

/**
 * Flags for things that the player has found. They outlast the
 * battle, so that a second attempt doesn't give them again.
 */
const HAS_WINE = 300;
const HAS_SHOES = 301;

export const orchard: WarPlan = {
  name: '桃园剿匪',
  place: placeIds.orchard,
  victory: '击退所有山贼',
  defeat: '我军全部败退，或超过十五回合',
  rounds: 15,
  level: 2,
  reward: goods([itemIds.coins, 1000], [itemIds.woundSalve, 5]),
  heroes: startHeroes.length,
  // New players need not know yet how to choose heroes.
  mustCome: startHeroes,
  places: [
    [4, 5],
    [4, 6],
    [3, 5],
    [3, 6],
    [2, 5],
  ],
  looks: 'east',
  fighters: [
    { id: awake[0]!, at: [9, 5], looks: 'west', tough },
    { id: awake[1]!, at: [9, 6], looks: 'west', tough },
    { id: awake[2]!, at: [10, 4], aim: 'watches', looks: 'west', tough },
    { id: awake[3]!, at: [11, 6], aim: 'watches', looks: 'west', tough },
    { id: asleep[0]!, at: [13, 3], aim: 'watches', tough },
    { id: asleep[1]!, at: [15, 2], aim: 'watches', tough },
    { id: asleep[2]!, at: [15, 6], aim: 'watches', tough },
  ],
  music: 'skirmish',
  opening: [
    says('山贼', '弟兄们，都出来！\n……哪位记得“此树是我栽”后面那句？'),
    says('明月', '后面那句是：快跑。'),
    says('周仓', '嗝。'),
    tells('击退所有山贼。\n点选自己人，蓝格可走，红格可打。'),
    tells('桃林比屏幕宽。\n拖一拖地图，看看那头藏着什么。'),
  ],
  happenings: [
    {
      when: [isFromRound(2)],
      happens: [says('山贼', '等等，我先咽了这口桃！……好了，冲！'), ...eating.map((id) => orders(id, 'attacks'))],
    },
    {
      when: [isFromRound(3), areFewerThan(6, 'foes')],
      happens: [
        says('山贼', '弟兄们，快起来！有人来收过路费了！', '收谁的？……收咱们的！！'),
        ...asleep.map((id) => orders(id, 'attacks')),
      ],
    },
    {
      when: [areOff(HAS_WINE), isIn('ours', [1, 2, 1, 2])],
      happens: [
        turnOn(HAS_WINE),
        tells('门缝里伸出一只手，塞来一个布包：\n“小声点，打完再拆。桃子是留给他们的，酒给你。”'),
      ],
    },
    {
      when: [areOff(HAS_SHOES), isIn('ours', [16, 5, 16, 5])],
      happens: [
        turnOn(HAS_SHOES),
        says('山贼', '别开那箱子！……那是我过年穿的！'),
        looksAt([16, 5]),
        tells('箱子里一双新布靴，几串铜钱，一张包肉的油纸。\n油纸舔得很干净。先打完，再来搬。'),
      ],
    },
  ],
  // The finds are paid at the end, on one scroll. Words wait while a scroll is open, and the war would stand still.
  won: [
    says('山贼', '留下买路财！……不是，我留下！我留下！'),
    ...when([areOn(HAS_WINE), areOff(HAS_SHOES)], [pays('peachWine')]),
    ...when([areOn(HAS_SHOES), areOff(HAS_WINE)], [pays('banditChest')]),
    ...when([areOn(HAS_WINE, HAS_SHOES)], [pays('wineAndChest')]),
  ],
  lost: [says('山贼', '嘿嘿，下回多带点干粮来！')],
};
