/** 北宫守门: the player's heroes hold a door that is two horses wide. Fireflies show where its bar is. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  appears,
  areFewerThan,
  areOn,
  isBeforeRound,
  isEmpty,
  isFromRound,
  isIn,
  looksAt,
  marks,
  orders,
  says,
  sets,
  tells,
  turnOn,
} from '../steps';

const [mingYue, caoCao, zhangFei] = heroIds('明月', '曹操', '张飞');
const riders = soldierIds('西凉铁骑', 4);
const archers = soldierIds('西凉弓手', 4);

export const DOOR = [7, 7, 8, 7] as const;
/** The court before the door, where the riders have room. */
export const COURT = [0, 8, 15, 12] as const;
const HALL = [0, 0, 15, 6] as const;
/** Place of the door's bar, behind a pillar. */
export const BAR = [2, 4] as const;
/** Flags: a hero has found the bar; the door is shut. */
const FOUND = 1;
const SHUT = 2;

export const palaceDoor: WarPlan = {
  name: '北宫守门',
  place: placeIds.northPalace,
  victory: '守殿门到第七回合，或找到门闩，把门关上',
  defeat: '有人冲到御座前，或我军全部败退',
  rounds: 7,
  level: 11,
  grows: { ahead: 8, until: 11 },
  reward: goods([itemIds.coins, 4000], [itemIds.strengthenStone, 10]),
  heroes: 5,
  mustCome: [mingYue],
  places: [
    [7, 6],
    [8, 6],
    [6, 6],
    [7, 5],
    [8, 5],
  ],
  looks: 'south',
  aim: 'waits',
  fighters: [
    { id: caoCao, at: [12, 4], isFriend: true, aim: 'watches', tough: 900 },
    { id: zhangFei, at: [9, 6], isFriend: true, isLent: true, tough: 110 },
    { id: riders[0]!, at: [7, 9], looks: 'north', level: 2 },
    { id: riders[1]!, at: [8, 9], looks: 'north', level: 2 },
    { id: archers[0]!, at: [6, 10], looks: 'north', level: -1 },
    { id: archers[1]!, at: [9, 10], looks: 'north', level: -1 },
    { id: riders[2]!, at: [7, 11], looks: 'north', level: 2, isHidden: true },
    { id: riders[3]!, at: [8, 11], looks: 'north', level: 2, isHidden: true },
    { id: archers[2]!, at: [6, 12], looks: 'north', level: -1, isHidden: true },
    { id: archers[3]!, at: [9, 12], looks: 'north', level: -1, isHidden: true },
  ],
  music: 'siege',
  opening: [
    looksAt([7, 9]),
    says('西凉铁骑', '护驾！里头的，开门！\n……门本来就开着？那，关上再开！'),
    looksAt([7, 5]),
    says('曹操', '殿门只有两匹马宽。你们堵着，我去找门闩。'),
    says('张飞', '四弟，你身边空着一个！俺来站！\n俺一个人，就有一匹马宽。'),
    tells('守住殿门六个回合。\n两人并肩站进门里，马就进不来。'),
  ],
  happenings: [
    {
      when: [isFromRound(2)],
      happens: [says('曹操', '门闩呢？……谁拿去当柴烧了？'), tells('蒋琬记下一笔：\n“灯油也没了。这宫里，账不对。”')],
    },
    {
      when: [isFromRound(3)],
      or: [areFewerThan(3, 'foes')],
      happens: [
        looksAt([7, 10]),
        ...[...riders.slice(2), ...archers.slice(2)].map(appears),
        says('西凉铁骑', '后头别挤！', '不是我挤！是后头的后头！'),
      ],
    },
    {
      when: [isFromRound(4)],
      happens: [
        looksAt([7, 3]),
        tells('御座后头，小的那个松开了纱袋。\n满殿都是萤火虫。马不走了，仰着头看。'),
        ...riders.map((id) => orders(id, 'watches')),
        looksAt(BAR),
        marks([...BAR, ...BAR]),
        says('曹操', '有亮了！……柱子后头那根，可是门闩？'),
      ],
    },
    {
      when: [isFromRound(5)],
      happens: [says('西凉铁骑', '看什么看！那是虫子！……是挺好看。'), ...riders.map((id) => orders(id, 'attacks'))],
    },
    {
      when: [isFromRound(4), isIn('ours', [...BAR, ...BAR])],
      happens: [
        turnOn(FOUND),
        tells('是门闩。上头还晾着一双袜子。'),
        says('曹操', '袜子别管了！门口让开，关门！'),
        marks(DOOR),
      ],
    },
    {
      when: [areOn(FOUND), isEmpty(DOOR)],
      happens: [
        turnOn(SHUT),
        looksAt([7, 6]),
        ...sets('stakes', [7, 7], [8, 7]),
        says('西凉铁骑', '谁关的门？……我尾巴！'),
      ],
    },
    {
      when: [isBeforeRound(4), isIn('ours', [...BAR, ...BAR])],
      happens: [tells('脚下绊着一根木头。\n柱子后头太黑，看不清是什么。等有了亮再说。')],
    },
  ],
  wonWhen: [[isFromRound(7)], [areOn(SHUT), isEmpty(HALL, 'foes')]],
  lostWhen: [[isIn('enemies', [6, 2, 9, 3])]],
  won: [says('曹操', '顶住！……御座顶门，倒是头一回派上用场。')],
  lost: [
    says('曹操', '退到柱子后头！我再拖他们一会儿！\n……这根柱子后头，怎么靠着门闩？'),
    tells('蒋琬记下一笔：门宽两匹马，须站两个人。\n萤火虫一亮，便去取门闩。'),
  ],
};
