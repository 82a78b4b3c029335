/** The fight with 颜良 before 许昌. He strikes nobody until he has told all his titles. */
import type { EventCommand } from '../../../../src/state/rows';
import { says, sounds, story, tells, when } from '../../../maps/events/commands';
import { itemIds } from '../../items/ids';
import { afterRounds, atRound, type GreatFight, whileIn } from './GreatFight';
import { gets, isIn, loses, speaker } from './steps';

const name = '颜良';
const yanLiang = speaker(name);
const becomes = (state: Parameters<typeof gets>[1], ...from: Parameters<typeof gets>[1][]): EventCommand[] => [
  ...from.map((old) => loses(name, old)),
  gets(name, state),
];

export const guandu = {
  颜良: {
    front: [{ like: name, more: { life: 1.3, attack: 0.3 }, does: [whileIn('官威', '名震河北')] }, '大戟士'],
    back: ['先登弓手'],
    strengthening: 5,
    lastMenFlee: tells('颜良倒了。没人报名号，剩下的人也不知道\n自己是谁的兵，扔下兵器，散了。'),
    remedy: itemIds.plum,
    happens: [
      atRound(1, says(yanLiang, '河北上将颜良！官拜……'), gets(name, '报名')),
      afterRounds(
        1,
        1,
        when(
          isIn(name, '含梅'),
          story(says(yanLiang, '唔……酸！……我报到哪儿了？\n算了，从头来！河北上将颜良！'), becomes('报名', '含梅')),
          when(
            isIn(name, '末句'),
            story(says(yanLiang, '……兼领河北诸军事！报完了！\n该你们了！'), sounds('drums'), becomes('官威', '末句')),
            when(
              isIn(name, '报名'),
              story(says(yanLiang, '……封……领……兼……别急，只剩最后一句！'), becomes('末句', '报名')),
              when(
                isIn(name, '官威'),
                [],
                story(tells('颜良又张开了嘴。'), says(yanLiang, '方才是我。下面是家父！'), becomes('报名')),
              ),
            ),
          ),
        ),
      ),
    ],
  },
} satisfies Record<string, GreatFight>;
