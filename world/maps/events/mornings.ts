/**
 * The mornings of the main story. The story rests for the night after some chapters; the next one begins on any map.
 */
import { nights } from '../../offers/stories/missions';
import { fadeIn, fadeOut, type Story, story, tells, turnOff, turnOn } from './commands';
import { awaitsDay } from './days';
import { afterSwitch, type EventPlan, gone, page, unnamed } from './events';
import { during, endsStep, since } from './mainStory';
import { momentOf } from './moments';
import { switches } from './variables';

/** Darkens the screen before the words. A player who comes late plays on without a break, and would miss the night. */
const dawns = (...pages: string[]): Story => story(fadeOut, fadeIn, tells(...pages));

/** Words of the morning, by the chapter that is over. */
const WORDS: Readonly<Record<number, Story>> = {
  7: dawns(
    '一骑快马撞开晨雾，马背上的人只剩一口气、一卷檄文。\n末尾添了一行小字：“刀没递出去。幸亏我跑得快。——操”',
    '十八路诸侯，会盟虎牢关。大哥已经在捆行李了。',
  ),
  8: dawns('许昌来的驿马，驮着一坛酒、一筐青梅，和一张条子：\n“再不来，梅子就黄了。——操”'),
  9: momentOf(
    'years',
    [],
    '中平六年，董卓乱京。\n两个孩子走丢了，天下也跟着走丢了。',
    '初平元年，虎牢关前。\n十八路诸侯，散得比来得快。',
    '建安五年，官渡一把火。\n兄弟四人转战十余载，几聚几散……',
    '天没亮你就醒了，信压在枕头底下：\n“四弟，新野在南边。路远，莫忘了吃饭。——兄 备”',
  ),
  3: dawns('新野的鼓响了三通。军师升帐了，被子还没收。'),
  4: dawns('曹操大军将至，新野守不住了。\n鸡叫头遍，城门已经开了。十几万人扶老携幼，\n谁也没有说话，只有锅在响。'),
  5: dawns('江上起了晨雾。鲁肃在船头招手：\n“船小！行李少带，话多带！”'),
};

/** The event that begins the next chapter. Every map has it. */
export const mornings: EventPlan = unnamed(
  [0, 0],
  gone(),
  ...nights.flatMap(({ id, chapter, step }) => {
    const night = { ...during(chapter, step), step: undefined };
    return [
      page({ when: night, starts: 'beside', does: awaitsDay(id, [turnOn(switches.morning)]) }),
      page({
        when: { ...night, ...afterSwitch(switches.morning) },
        starts: 'auto',
        does: story(WORDS[chapter]!, turnOff(switches.morning), endsStep(chapter, step)),
      }),
      gone(since(chapter, step)),
    ];
  }),
);
