/** The fight with 夏侯惇 at 博望坡. When something hurts him, he attacks only the hero who has done it. */
import { says, sounds, tells, turnOff, turnOn } from '../../../maps/events/commands';
import { switches } from '../../../maps/events/variables';
import { atRound, belowLife, type GreatFight, whileIn } from './GreatFight';
import { gets, shows, speaker } from './steps';

const name = '夏侯惇';
const xiahouDun = speaker(name);

export const bowang = {
  夏侯惇: {
    front: [{ like: name, more: { life: 0.5, attack: 0.5 }, does: [whileIn('红眼', '不要命')] }, '虎豹骑'],
    middle: '曹军步卒',
    lastMenFlee: tells('剩下的人把将军往马上一搭，先跑了。\n马不太愿意。'),
    happens: [
      atRound(1, turnOff(switches.xiahouFollows)),
      belowLife(
        50,
        sounds('blow'),
        says(xiahouDun, '疼——！谁打的？站着别动！\n……跑也没用！跑到哪儿，我追到哪儿！'),
        gets(name, '红眼'),
        shows(name, 'shout'),
        turnOn(switches.xiahouFollows),
      ),
    ],
  },
} satisfies Record<string, GreatFight>;
