/**
 * 乌巢送柴: the first battle of the realm of wars, and its first lessons.
 * Five men carry firewood into an enemy camp full of grain.
 */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { Unit, WarPlan } from '../battle';
import {
  type Area,
  appears,
  areFewerThan,
  areOn,
  isFromRound,
  isIn,
  looksAt,
  marks,
  orders,
  says,
  sets,
  type Tile,
  tells,
  turnOn,
  waits,
} from '../steps';

const army = heroIds('明月', '周仓', '韩当');
const [mingYue, zhouCang, hanDang] = army;
const guards = soldierIds('大戟士', 2);
/** The camp's cooks. The last one is busy with the soup. */
const cooks = [...soldierIds('大戟士', 4, guards.length), ...soldierIds('先登弓手', 1)];

/** Tiles for the firewood, the middle one of them, and the stacks of grain behind it. */
const FOOT: Area = [6, 3, 8, 3];
const GOAL: Tile = [7, 3];
const STACKS: readonly [Tile, Tile] = [
  [7, 2],
  [8, 2],
];
/** Flag: the cooks are putting the fire out. */
const POURS = 11;

/** An enemy who falls by one blow. */
const weak = (id: number, at: Tile): Unit => ({ id, at, aim: 'watches', looks: 'west', level: -19, tough: -75 });

export const firewood: WarPlan = {
  name: '乌巢送柴',
  place: placeIds.xuchang,
  victory: '把柴送到粮囤底下',
  defeat: '我军全部败退',
  rounds: 6,
  level: 20,
  reward: goods([itemIds.coins, 500]),
  heroes: 0,
  army,
  places: [
    [4, 4],
    [7, 5],
    [6, 4],
  ],
  first: 1,
  looks: 'east',
  aim: { marchesTo: GOAL },
  fighters: [
    weak(guards[0]!, [12, 4]),
    weak(guards[1]!, [12, 5]),
    // The cooks stand so close together that one stroke from before the first stack hits all of them.
    ...(
      [
        [8, 3],
        [9, 3],
        [7, 4],
        [8, 4],
        [9, 4],
      ] as const
    ).map((at, index): Unit => ({ ...weak(cooks[index]!, at), isHidden: true })),
  ],
  music: 'night',
  opening: [
    says('大戟士', '送柴的？可算来了！灶都凉了！\n搁粮囤底下，别挡道！'),
    looksAt(GOAL),
    marks(FOOT),
    waits(25),
    tells('他叫你送，你就送。\n点自己人，再点粮囤前的蓝格，到了就点「待机」。'),
  ],
  teaches: { title: '送柴', words: '点亮着的格子，到了点「待机」', hero: mingYue!, goes: GOAL },
  happenings: [
    {
      when: [isFromRound(2), areFewerThan(2, 'own')],
      happens: [says('大戟士', '愣着干什么？新来的？\n……给我，我来搁！')],
    },
    {
      when: [isIn('ours', FOOT)],
      or: [isFromRound(2)],
      happens: [
        tells('柴搁好了。没有人拦你。\n这时候，林子里有人打了个嗝。'),
        says('大戟士', '……林子里谁？'),
        appears(zhouCang!),
        appears(hanDang!),
        says('周仓', '四爷，对不住。……嗝。'),
        ...[...guards, ...army].map((id) => orders(id, 'attacks')),
        tells('别让他们喊人！\n点周仓，走到敌人身边，再给他一刀。'),
      ],
      teaches: { title: '动手', words: '点自己人，再点敌人', hero: zhouCang!, walks: true },
    },
    {
      when: [areFewerThan(1, 'foes')],
      or: [isFromRound(3)],
      happens: [
        turnOn(POURS),
        looksAt([8, 3]),
        ...sets('fire', STACKS[0]),
        ...cooks.map(appears),
        says('大戟士', '走水啦！快泼！'),
        says('先登弓手', '……那是汤！'),
        says('大戟士', '汤也是水！'),
        tells('五个人挤成了一团。\n点自己，点「策略」，用月华斩：一剑九格。'),
      ],
      teaches: { title: '一剑九格', words: '点「策略」，用月华斩', hero: mingYue!, casts: true },
    },
  ],
  wonWhen: [
    [areOn(POURS), areFewerThan(3, 'foes')],
    [isFromRound(4), tells('汤泼了上去。汤里有油。')],
  ],
  won: [...sets('fire', STACKS[1]), waits(20), says('大戟士', '汤没了。……粮也没了。')],
};
