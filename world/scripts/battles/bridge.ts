/** 断喝当阳: 张飞 holds a bridge for four rounds. In the fifth, he shouts, and the enemy's army runs away. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  areOn,
  areWithin,
  asks,
  burns,
  isFromRound,
  isIn,
  leaves,
  looksAt,
  marks,
  orders,
  says,
  sets,
  type Tile,
  tells,
  turnOn,
  waits,
  when,
} from '../steps';

const [mingYue, zhangFei, caoRen] = heroIds('明月', '张飞', '曹仁');
const riders = soldierIds('虎豹骑', 3);
const soldiers = soldierIds('曹军步卒', 6);
const archers = soldierIds('曹军弓手', 2);
const ROUNDS = 4;
const everybody = [caoRen, ...riders, ...soldiers, ...archers];
/** Tile to which an enemy flees, on the road by which they came. */
const away = (index: number): Tile => [0, 2 + (index % 6)];
const EAST_BANK = [9, 0, 15, 10] as const;
/** Place of the horses with branches at their tails. A hero who goes there makes the enemy believe in a hidden army. */
export const HORSES = [12, 2] as const;
/** Flag: the horses run. */
const GALLOPING = 1;

export const bridge: WarPlan = {
  name: '断喝当阳',
  place: placeIds.changban,
  isGenerals: true,
  victory: '守住当阳桥四回合，第五回合曹军自退',
  defeat: '三名曹军过了河，或张飞败退',
  rounds: ROUNDS + 2,
  level: 16,
  grows: { ahead: 5, until: 22 },
  reward: goods([itemIds.coins, 8000], [itemIds.expFruit, 8]),
  heroes: 6,
  mustCome: [mingYue],
  leader: zhangFei,
  places: [
    [10, 4],
    [9, 5],
    [9, 3],
    [10, 7],
    [10, 8],
    [11, 6],
  ],
  looks: 'west',
  aim: 'waits',
  fighters: [
    { id: zhangFei, at: [9, 4], isFriend: true, looks: 'west', aim: 'stays', tough: -10 },
    { id: caoRen, at: [2, 4], looks: 'east' },
    { id: riders[0]!, at: [5, 4], looks: 'east' },
    { id: riders[1]!, at: [4, 3], looks: 'east' },
    { id: riders[2]!, at: [4, 5], looks: 'east', aim: { seeks: [12, 7] } },
    { id: soldiers[0]!, at: [3, 4], looks: 'east' },
    // These soldiers go for the ford.
    { id: soldiers[1]!, at: [4, 7], looks: 'east', aim: { seeks: [12, 7] }, level: -1 },
    { id: soldiers[2]!, at: [3, 7], looks: 'east', aim: { seeks: [12, 8] }, level: -1 },
    { id: soldiers[3]!, at: [4, 8], looks: 'east', aim: { seeks: [12, 7] }, level: -1 },
    { id: soldiers[4]!, at: [3, 8], looks: 'east', aim: { seeks: [12, 8] } },
    { id: soldiers[5]!, at: [2, 7], looks: 'east', aim: { seeks: [12, 6] }, level: -1 },
    { id: archers[0]!, at: [4, 2], looks: 'east' },
    { id: archers[1]!, at: [4, 6], looks: 'east' },
  ],
  music: 'tense',
  opening: [
    says('张飞', '四弟，桥头要不要堵上？\n堵了，他们就得去蹚南边的浅滩。'),
    ...asks(zhangFei, {
      堵上桥头: [...sets('stakes', [7, 4]), says('张飞', '成！你们看住浅滩，俺看住他们的胆子！')],
      敞开来打: [
        says('张飞', '痛快！来一个，俺戳一个！'),
        says('曹仁', '他怎么不堵桥？……有诈。弓手莫近！'),
        ...archers.map((id) => orders(id, 'watches')),
      ],
    }),
    looksAt(HORSES),
    marks([...HORSES, ...HORSES]),
    says('张飞', '林边马槽那儿有几匹马，尾巴上绑了树枝。\n谁去抽一鞭子？'),
    marks(EAST_BANK),
    tells('守住当阳桥四回合，别让三名曹军过河。'),
  ],
  happenings: [
    {
      when: [isIn('ours', [...HORSES, ...HORSES])],
      happens: [
        turnOn(GALLOPING),
        tells('马跑开了。林子里尘土大起，像藏着一支大军。'),
        says('曹仁', '有伏兵！过河的，先回来两个！'),
        ...soldiers.slice(2, 4).map((id) => orders(id, { marchesTo: [0, 7] })),
        says('张飞', '（马尾巴绑树枝，真好使。）'),
      ],
    },
    {
      when: [isFromRound(ROUNDS + 1)],
      happens: [
        looksAt([7, 4]),
        says('张飞', '我乃燕人张翼德也！谁敢与我决一死战！！'),
        marks([0, 0, 8, 10]),
        burns([0, 0, 15, 10], 'foes', 60),
        waits(30),
        tells('曹军阵中一员偏将，惊得倒撞下马。'),
        leaves(riders[2]!),
        ...everybody.map((id, index) => orders(id, { marchesTo: away(index) })),
        says('曹仁', '退……退！谁踩我脚了！'),
      ],
    },
  ],
  wonWhen: [[isFromRound(ROUNDS + 2), looksAt([9, 4]), says('张飞', '嘿！……四弟，有水没有？嗓子冒烟了。')]],
  lostWhen: [[areWithin(EAST_BANK, 3, 'foes')]],
  lost: [
    says('曹仁', '过桥！'),
    ...when(
      [areOn(GALLOPING)],
      [says('张飞', '马也抽了，怎么还都围着俺看？\n浅滩那头，得多站两个人！')],
      [says('张飞', '林子里那几匹马，得有人去抽一鞭子！\n他们不怕俺的矛，怕树枝扫出来的灰。')],
    ),
  ],
};
