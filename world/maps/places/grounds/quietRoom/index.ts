/** 静室: mats, incense, and the sound of somebody learning. */
import { mapIds } from '../../../../../src/state/ids';
import { asks, says, script, tells } from '../../../events/commands';
import { actor, folk, page, thing, unnamed, ways } from '../../../events/events';
import { threshold } from '../../../land/rooms';
import type { MapPlan } from '../../../MapPlan';
import { land, mats } from './ground';

const novice = folk('boy', '小道童');

export const quietRoom: MapPlan = {
  name: '静室',
  land,
  music: 'night',
  events: [
    ...mats.map((mat, index) => ({ ...unnamed(mat, page({})), id: index + 1 })),
    ...ways(threshold(land), mapIds.manor, [12, 10], 2),
    actor(
      novice,
      [14, 8],
      { faces: 4 },
      asks(says(novice, '师父说，静坐的时候什么都不想。\n我一坐下，就想中午吃什么。'), {
        继续传道: script('traincontroller.showLayer()'),
        派武将修炼: script('Command.exercise()'),
        一起坐会儿: tells('你们并肩坐了一会儿。他睡着了。'),
      }),
    ),
    thing([15, 9], tells('琴弦上落着一瓣桃花。拨一下，余音绕着房梁走了三圈。')),
    thing([3, 10], tells('残局。黑子差一手就赢了，可谁也没有动。')),
    thing([9, 3], tells('三炷清香，烟笔直地升上去，到顶才散开。')),
  ],
};
