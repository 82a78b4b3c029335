/** The fight with 曹操 on the great river. His ships are chained together, so a fire on one spreads to all. */
import { says, sounds, story, tells, when } from '../../../maps/events/commands';
import { itemIds } from '../../items/ids';
import { gradedState } from '../states';
import { afterRounds, atRound, type GreatFight, whileIn } from './GreatFight';
import { gets, isIn, loses, shows, speaker } from './steps';

const caoCao = speaker('曹操');
const ON_BOARD = ['曹操', '张辽', '左船水兵', '右船水兵'] as const;

/** Grades of the state 灼烧 that oil and great fires cause. An arrow goes out on the wet planks. */
const FIRES = [6, 7, 8];
const ABOUT_ENEMY = 5;
const HAS_STATE = 1;
const burns = (who: string, grade: number) => [ABOUT_ENEMY, who, HAS_STATE, gradedState('灼烧', grade)];

const spreads = story(
  sounds('blaze'),
  tells('火顺着铁索，从这条船爬到那条船。'),
  says(caoCao, '解开铁索！……谁锁的？钥匙呢？'),
  ON_BOARD.flatMap((who) => [loses(who, '连环'), gets(who, '火海'), gets(who, '眩晕'), shows(who, 'blaze')]),
);

export const redCliffs = {
  曹操: {
    front: [
      { like: '水寨兵', name: '左船水兵' },
      { like: '水寨兵', name: '右船水兵' },
    ],
    middle: { like: '张辽' },
    back: [{ like: '曹操', more: { life: 0.3, attack: 0.3 }, does: [whileIn('诗兴', '横槊赋诗')] }],
    strengthening: 15,
    lastMenFlee: tells('曹操一倒，满船的人都去扶他。\n没人记得还有你。'),
    remedy: itemIds.fireOil,
    happens: [
      atRound(
        1,
        says(caoCao, '你们看，船都锁在一起，如履平地！\n舱板泼了水，火箭也不怕。孤今日站着作诗。'),
        ON_BOARD.map((who) => gets(who, '连环')),
      ),
      afterRounds(
        1,
        1,
        when(
          isIn('曹操', '连环'),
          story(
            ON_BOARD.flatMap((who) => FIRES.flatMap((grade) => when(burns(who, grade), [gets('曹操', '火海')]))),
            when(isIn('曹操', '火海'), spreads),
          ),
        ),
      ),
      afterRounds(
        1,
        2,
        when(
          isIn('曹操', '连环'),
          story(says(caoCao, '对酒当歌……有了！下一句，借诸位的头一用！'), gets('曹操', '诗兴')),
        ),
      ),
    ],
  },
} satisfies Record<string, GreatFight>;
