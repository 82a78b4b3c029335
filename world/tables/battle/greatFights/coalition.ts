/** The fights on the way to the capital: riders at a palace door, 华雄 in his armour, and 吕布, whom nobody beats. */
import { isOn, says, sounds, story, tells, turnOff, when } from '../../../maps/events/commands';
import { switches } from '../../../maps/events/variables';
import { itemIds } from '../../items/ids';
import { afterRounds, atRound, everyRounds, type GreatFight, inRound, whileIn } from './GreatFight';
import { gets, isIn, speaker } from './steps';

const [vanguard, huaXiong, luBu] = [speaker('西凉铁骑', '西凉先锋'), speaker('华雄'), speaker('吕布')];

const PREPARES = [1, 2] as const;
const AGAIN = [3, 2] as const;
const STRIKES = [2, 2] as const;

const charges = [inRound(...PREPARES, '列队'), inRound(...STRIKES, '冲门')];
const strong = { attack: 0.4, life: 1.5 };
const rider = { like: '西凉铁骑', name: '西凉骑兵', more: strong, does: charges };

export const coalition = {
  西凉先锋: {
    front: [{ like: '西凉铁骑', name: '西凉先锋', more: strong, does: charges }, rider],
    middle: rider,
    back: [rider, rider],
    isOutwittedBefore: true,
    happens: [
      atRound(
        1,
        when(
          isOn(switches.halfOpenDoor),
          story(
            turnOff(switches.halfOpenDoor),
            sounds('hooves'),
            tells('五匹马，半扇门。没有一匹肯让。'),
            gets('西凉骑兵', '卡住'),
            says(vanguard, '退！都退！……谁先退？\n我先进来的，我不退！'),
          ),
          says(vanguard, '列队！……向右看，齐！\n数到二，一起冲！'),
        ),
      ),
      everyRounds(...AGAIN, says(vanguard, '马头对齐！……再冲一回！')),
    ],
  },
  华雄: {
    front: [{ like: '华雄', more: { attack: 0.5, life: 0.55 }, does: [inRound(...STRIKES, '划掉一行')] }, '西凉铁骑'],
    isOutwittedBefore: true,
    happens: [
      atRound(
        1,
        says(huaXiong, '姓名？籍贯？……算了，反正要划掉。\n看见这甲没有？三层！'),
        when(
          isOn(switches.broughtWine),
          story(
            turnOff(switches.broughtWine),
            tells('他吸了吸鼻子。'),
            says(huaXiong, '……热的？给我的？\n等等，等等，让我把甲带松一松。'),
            gets('华雄', '贪杯'),
          ),
          [gets('华雄', '重甲')],
        ),
      ),
      afterRounds(
        3,
        0,
        when(
          isIn('华雄', '重甲'),
          [],
          story(says(huaXiong, '酒凉了。……我的甲呢？谁帮我系一下？'), gets('华雄', '重甲')),
        ),
      ),
    ],
  },
  吕布: {
    front: [
      {
        like: '吕布',
        more: { attack: 1, life: 1.8 },
        does: [whileIn('暴怒', '谁骂的'), inRound(...PREPARES, '抡戟'), inRound(...STRIKES, '扫地出门')],
      },
    ],
    remedy: itemIds.abuse,
    happens: [
      atRound(1, says(luBu, '站近些！都站近些！\n省得我一个一个找！')),
      everyRounds(...AGAIN, says(luBu, '还有站着的？那再抡一圈！')),
      everyRounds(...PREPARES, gets('吕布', '抡戟')),
      afterRounds(
        ...PREPARES,
        when(
          isIn('吕布', '暴怒'),
          says(luBu, '谁？！谁念的？！\n我只有两个爹！……三个！'),
          tells('画戟越转越快，带起一地黄沙。'),
        ),
      ),
    ],
  },
} satisfies Record<string, GreatFight>;
