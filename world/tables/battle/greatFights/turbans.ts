/** The fights with the three brothers of the yellow scarves. Each has a weakness. */
import { isOn, nightFalls, says, sounds, story, sunRises, tells, turnOff, when } from '../../../maps/events/commands';
import { switches } from '../../../maps/events/variables';
import { itemIds } from '../../items/ids';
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
    isOutwittedBefore: true,
    lastMenFlee: tells('剩下的人扛起那口借来的刀，走了。\n走得很慢。'),
    happens: [
      atRound(
        1,
        when(
          isOn(switches.askedForSabre),
          story(
            turnOff(switches.askedForSabre),
            says(liang, '还！明天就还！……什么刀？我没拿刀。\n（他背过手去，往后退了一步）'),
            gets('张梁', '心虚'),
          ),
          says(liang, '都站好！看我这一刀！\n……嘿！……哟。……等、等我举稳了！'),
        ),
      ),
      everyRounds(...AGAIN, when(isIn('张梁', '心虚'), [], says(liang, '再来一刀！\n……嘿——哟——……谁也别碰我！'))),
      everyRounds(...PREPARES, when(isIn('张梁', '心虚'), [], [gets('张梁', '举刀')])),
      afterRounds(...STRIKES, loses('张梁', '举刀')),
      // Whoever still stands has won: the sabre has become too heavy.
      atRound(7, says(liang, '……不、不抡了！胳膊抬不起来了！\n你们还站着？那就……算我借错了刀！'), gets('张梁', '阵亡')),
    ],
  },
  张宝: {
    front: ['黄巾力士', '黄巾力士'],
    middle: '黄巾术士',
    back: [
      {
        like: '张宝',
        more: { wit: 0.3, life: 0.4 },
        does: [whileIn('血污', '擦脸'), inRound(...PREPARES, '作法'), inRound(...STRIKES, '黄沙漫天')],
      },
    ],
    strengthening: 20,
    remedy: itemIds.pigBlood,
    happens: [
      afterRounds(
        ...PREPARES,
        when(
          isIn('张宝', '血污'),
          says(bao, '风来！风……\n怎么不来？谁泼的猪血！'),
          story(
            sounds('wind'),
            says(bao, '天灵灵，地灵灵，风——来——'),
            tells('沙子绕着他打转，刀剑一碰，便滑到了一边。'),
            gets('张宝', '风墙'),
          ),
        ),
      ),
    ],
  },
  张角: {
    front: ['黄巾力士', '黄巾力士'],
    middle: {
      like: '张角',
      more: { wit: 0.3, life: 0.8 },
      does: [
        whileIn('引雷', '雷打铁锅'),
        inRound(...PREPARES, '看天'),
        // A pot that comes at the last moment is iron, too.
        whileIn('顶锅', '雷打铁锅'),
        inRound(...STRIKES, '黄天霹雳'),
      ],
    },
    back: [
      { like: '方士', name: '信徒', does: [inRound(1, 1, '符水')] },
      { like: '方士', name: '信徒', does: [inRound(1, 1, '符水')] },
    ],
    strengthening: 8,
    remedy: itemIds.ironPot,
    happens: [
      atRound(
        1,
        nightFalls,
        tells('天一下子黑了。坛下的人齐声念起咒来，\n声音像一堵墙。张角抬起头，看了一眼天。'),
        gets('张角', '黄天'),
      ),
      everyRounds(...AGAIN, nightFalls, tells('天又黑了。他又看了一眼。')),
      everyRounds(...PREPARES, sounds('thunder'), gets('张角', '看天')),
      afterRounds(
        ...PREPARES,
        when(
          isIn('张角', '顶锅'),
          story(
            says(jiao, '……谁扣上来的？这是铁的！\n老天，你看清楚，是我——'),
            loses('张角', '顶锅'),
            loses('张角', '黄天'),
            gets('张角', '引雷'),
          ),
          // Whoever has beaten his brother may still have some of it.
          when(
            isIn('张角', '血污'),
            story(says(jiao, '怕猪血的，是我二弟。\n我唤的是雷。雷不嫌脏。'), loses('张角', '血污')),
          ),
        ),
      ),
      afterRounds(...STRIKES, sunRises),
    ],
  },
} satisfies Record<string, GreatFight>;
