/** 乌巢劫粮: 曹操 has eight rounds to burn four stacks of grain in the enemy's camp. */
import { goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { WarPlan } from '../battle';
import {
  type Area,
  appears,
  areFewerThan,
  areOff,
  areOn,
  isFromRound,
  isIn,
  looksAt,
  marks,
  orders,
  type Steps,
  says,
  sets,
  type Tile,
  tells,
  turnOn,
  waits,
  when,
} from '../steps';

const [zhangHe, ...army] = heroIds('张郃', '曹操', '许褚', '徐晃', '乐进', '郭嘉');
const drunk = soldierIds('大戟士', 4);
const guards = soldierIds('先登弓手', 2);
const relief = soldierIds('大戟士', 2, drunk.length);

const STACKS: readonly Tile[] = [
  [8, 3],
  [5, 3],
  [13, 3],
  [10, 3],
];
/** Tile from which a hero can light a stack. */
const before = ([x, y]: Tile): Tile => [x, y + 1];
const at = ([x, y]: Tile): Area => [x, y, x, y];

/** Words for each stack that burns. Flags 0 to 3 count the stacks. */
const WORDS = ['火起来了！还剩三处！', '又一处！还剩两处！', '半边天都红了，只剩最后一囤！', '最后一囤，着了！'];
const counts = (burning = 0): Steps =>
  burning < STACKS.length - 1
    ? when([areOff(burning)], [turnOn(burning), tells(WORDS[burning]!)], counts(burning + 1))
    : [turnOn(burning), tells(WORDS[burning]!)];

export const wuchao: WarPlan = {
  name: '乌巢劫粮',
  place: placeIds.xuchang,
  victory: '八回合内烧掉四处粮囤',
  defeat: '我军全部败退，或超过八回合',
  rounds: 8,
  level: 20,
  reward: goods([itemIds.coins, 3000], [itemIds.expFruit, 3]),
  heroes: 0,
  army,
  places: [
    [9, 9],
    [8, 9],
    [10, 10],
    [9, 10],
    [8, 10],
  ],
  fighters: [
    { id: drunk[0]!, at: [7, 6], aim: 'watches', level: -9 },
    { id: drunk[1]!, at: [11, 6], aim: 'watches', level: -9 },
    { id: drunk[2]!, at: [7, 4], aim: 'watches', level: -9 },
    { id: drunk[3]!, at: [11, 4], aim: 'watches', level: -9 },
    { id: guards[0]!, at: [6, 4], level: -9 },
    { id: guards[1]!, at: [12, 4], level: -9 },
    { id: zhangHe, at: [10, 13], isHidden: true, looks: 'north', level: -4 },
    { id: relief[0]!, at: [9, 13], isHidden: true, looks: 'north', level: -9 },
    { id: relief[1]!, at: [11, 13], isHidden: true, looks: 'north', level: -9 },
  ],
  music: 'night',
  opening: [
    // While the battle plays itself, four of the heroes run to a stack each.
    ...STACKS.map((stack, index) => orders(army[index]!, { marchesTo: before(stack) })),
    says('大戟士', '站住！哪部分的？'),
    says('曹操', '袁公恐曹操劫粮，特遣我等来……增兵守备。'),
    says('大戟士', '辛苦辛苦！……等等，你怎么这么矮？'),
    ...STACKS.flatMap((stack) => [looksAt(stack), marks(at(stack)), waits(25)]),
    looksAt([9, 8]),
    tells('八回合内，走到四处粮囤前，把它们一一点着。'),
  ],
  happenings: [
    {
      // The noise comes from the player's own hero, whose first war takes place at the back of this camp.
      when: [isFromRound(2)],
      happens: [
        looksAt([9, 0]),
        tells('营后头，隐隐有人在吵：\n“……那是汤！”“汤也是水！”'),
        says('曹操', '后营也着了？……各烧各的！'),
      ],
    },
    ...STACKS.map((stack, index) => ({
      when: [isIn('ours', at(before(stack)))],
      happens: [looksAt(stack), ...sets('fire', stack), ...counts(), orders(army[index]!, 'attacks')],
    })),
    {
      when: [isFromRound(3)],
      happens: [says('大戟士', '呼……谁在营里烤肉……是粮！起来！都起来！'), ...drunk.map((id) => orders(id, 'attacks'))],
    },
    {
      when: [isFromRound(5)],
      or: [isFromRound(4), areFewerThan(3, 'foes')],
      happens: [
        ...[zhangHe, ...relief].map(appears),
        says('张郃', '我说先救乌巢，他们偏要先打官渡！'),
        says('曹操', '贼在背后，再来报我！先烧粮！'),
      ],
    },
  ],
  wonWhen: [[areOn(0, 1, 2, 3)]],
  won: when(
    [areOn(0, 1, 2, 3)],
    [says('曹操', '官渡之战，胜负已分。')],
    [says('曹操', '守军尽散。点火！一粒也不许带走！')],
  ),
  // The advice is not about gear: this army is lent.
  lost: [
    says('张郃', '曹公，天快亮了，请回罢。'),
    tells('回营的路上，郭嘉轻声道：\n“先烧粮，莫恋战。分头去，一人一处，便来得及。”'),
  ],
};
