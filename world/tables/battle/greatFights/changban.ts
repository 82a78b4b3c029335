/** The fights with 张郃 and 夏侯渊, who close the road at 长坂坡. One has dug a pit, the other has left his own men behind. */
import { Code } from '../../../../src/state/commandCodes';
import { atLeast, command, says, script, sounds, story, tells, when } from '../../../maps/events/commands';
import { variables } from '../../../maps/events/variables';
import { stateId } from '../states';
import { afterRounds, atRound, type GreatFight, inRound } from './GreatFight';
import { gets, loses, speaker } from './steps';

const [zhangHe, xiahouYuan] = [speaker('张郃'), speaker('夏侯渊')];

const BY_VARIABLE = 1;
const GETS = 0;
/** Script for the hero in the middle cell of the formation. */
const IN_THE_MIDDLE = 'BattleManager.heroFormation()[1][1]';
const falls = command(Code.HERO_STATE, BY_VARIABLE, variables.fallen, GETS, stateId('陷坑'));

const FIRST = '虎豹骑先锋';
const SECOND = '虎豹骑';
const out = [gets(FIRST, '喘气'), gets(SECOND, '喘气')];

export const changban = {
  张郃: {
    front: ['虎豹骑', '虎豹骑'],
    middle: { like: '张郃', more: { life: 1, attack: 0.4 }, does: [inRound(2, 2, '填土')] },
    back: ['虎豹骑', '虎豹骑'],
    strengthening: 14,
    isOutwittedBefore: true,
    lastMenFlee: tells('张郃倒了。他的骑兵掉头就走，\n一个个都记得绕开那张草席。'),
    happens: [
      atRound(
        1,
        script(`GameDataManager.getGameVariables().setValue(${variables.fallen}, ${IN_THE_MIDDLE})`),
        when(
          atLeast(variables.fallen, 1),
          story(tells('正当中铺着一张新草席。\n有人踩了上去。'), sounds('rocks'), falls, says(zhangHe, '掉进去一个！')),
          story(
            says(zhangHe, '坑里怎么没人？……我看看。'),
            sounds('rocks'),
            gets('张郃', '陷坑'),
            tells('他看得很仔细。整个人都进去看了。'),
          ),
        ),
      ),
    ],
  },
  夏侯渊: {
    front: [
      { like: '夏侯渊', more: { life: 1, attack: 0.4 }, does: [inRound(3, 1, '六日一千')] },
      { like: '虎豹骑', name: FIRST },
    ],
    middle: SECOND,
    back: [SECOND, SECOND],
    strengthening: 16,
    lastMenFlee: tells('夏侯渊倒了。他的人互相看了看：\n“……能歇了？”'),
    happens: [
      atRound(
        1,
        says(xiahouYuan, '三日五百，六日一千！我到了！\n……他们马上到。'),
        tells('他身后的骑兵，一个个趴在马脖子上喘气。'),
        ...out,
      ),
      afterRounds(1, 0, says(xiahouYuan, '快些！再数五十下，就该喘匀了！')),
      afterRounds(
        2,
        0,
        says(xiahouYuan, '都喘匀了？好！一起上！'),
        sounds('hooves'),
        loses(FIRST, '喘气'),
        loses(SECOND, '喘气'),
      ),
    ],
  },
} satisfies Record<string, GreatFight>;
