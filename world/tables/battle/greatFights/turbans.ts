/** The fights with the three brothers of the yellow scarves. Each has a weakness. */
import { nightFalls, says, sounds, story, sunRises, tells, when } from '../../../maps/events/commands';
import { afterRounds, atRound, everyRounds, type GreatFight, inRound, whileIn } from './GreatFight';
import { gets, isIn, loses, speaker } from './steps';

const [liang, bao, jiao] = [speaker('张梁'), speaker('张宝'), speaker('张角')];

/** Rounds in which they prepare their blows, in sight of everybody. */
const PREPARES = [1, 2] as const;
const AGAIN = [3, 2] as const;
const STRIKES = [2, 2] as const;

export const turbans = {
  张梁: {
    front: [
      { like: '张梁', does: [inRound(...PREPARES, '举刀'), whileIn('举刀', '连人带刀')] },
      { like: '黄巾力士', name: '扛刀力士', more: { life: 0.8 } },
    ],
    back: ['黄巾弓手', '黄巾弓手'],
    strengthening: 20,
    lastMenFlee: tells('剩下的人扛起那口借来的刀，走了。\n走得很慢。'),
    happens: [
      atRound(1, says(liang, '都站好！看我这一刀！\n……嘿！……哟。……等、等我举稳了！')),
      everyRounds(...AGAIN, says(liang, '再来一刀！\n……嘿——哟——……谁也别碰我！')),
      everyRounds(...PREPARES, gets('张梁', '举刀')),
      // If something has pushed him meanwhile, he has dropped the sabre.
      afterRounds(...PREPARES, when(isIn('张梁', '举刀'), [], says(liang, '谁推我？！\n……刀没磕坏罢？这是借的！'))),
      afterRounds(...STRIKES, loses('张梁', '举刀')),
      // Few stand for so long. The last of them has won, or the two would go on pushing and lifting for ever.
      atRound(7, says(liang, '……不、不抡了！胳膊抬不起来了！\n你们还站着？那就……算我借错了刀！'), gets('张梁', '阵亡')),
    ],
  },
  张宝: {
    front: ['黄巾力士', '黄巾力士'],
    middle: '黄巾术士',
    back: [
      {
        like: '张宝',
        more: { wit: 1.4 },
        does: [whileIn('血污', '擦脸'), inRound(...PREPARES, '作法'), inRound(...STRIKES, '飞沙走石')],
      },
    ],
    strengthening: 20,
    happens: [
      afterRounds(
        ...PREPARES,
        when(
          isIn('张宝', '血污'),
          says(bao, '风来！风……\n怎么不来？谁泼的猪血！'),
          story(sounds('wind'), says(bao, '天灵灵，地灵灵，风——来——'), tells('脚下的沙子，自己滚了一滚。')),
        ),
      ),
    ],
  },
  张角: {
    front: ['黄巾力士', '黄巾力士'],
    middle: {
      like: '张角',
      more: { wit: 1.55, life: 0.4 },
      does: [
        whileIn('引雷', '雷打铁锅'),
        inRound(...PREPARES, '看天'),
        // A pot that comes at the last moment is iron, too.
        whileIn('顶锅', '雷打铁锅'),
        inRound(...STRIKES, '五雷天心'),
      ],
    },
    back: [
      { like: '方士', name: '信徒', does: [inRound(1, 1, '符水')] },
      { like: '方士', name: '信徒', does: [inRound(1, 1, '符水')] },
    ],
    strengthening: 8,
    happens: [
      atRound(1, nightFalls, tells('天一下子黑了。张角抬起头，看了一眼天。')),
      everyRounds(...AGAIN, nightFalls, tells('天又黑了。他又看了一眼。')),
      everyRounds(...PREPARES, sounds('thunder'), gets('张角', '看天')),
      afterRounds(
        ...PREPARES,
        when(
          isIn('张角', '顶锅'),
          story(
            says(jiao, '……谁扣上来的？这是铁的！\n老天，你看清楚，是我——'),
            loses('张角', '顶锅'),
            gets('张角', '引雷'),
          ),
        ),
      ),
      afterRounds(...STRIKES, sunRises),
    ],
  },
} satisfies Record<string, GreatFight>;
