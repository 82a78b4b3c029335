/** The inn of every town: a bed, a breakfast each morning, and guests who can't sleep. */
import { courierSpot } from '../../../offers/stories/firstErrands';
import { asks, completes, says, tells } from '../../events/commands';
import { actor, folk, person, thing } from '../../events/events';
import { paysFirstErrands } from '../../events/firstPay';
import { wayOut } from '../../events/interiors';
import { innkeeper } from '../../events/services';
import { threshold } from '../../land/rooms';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const cook = folk('matron', '厨娘');
const courier = folk('courier', '信使');

export const inn: MapPlan = {
  name: '客栈',
  land,
  music: 'inn',
  events: [
    ...wayOut(threshold(land)),
    innkeeper(folk('innkeeper', '客栈掌柜'), [10, 4]),
    actor(
      cook,
      [16, 8],
      { faces: 2 },
      asks(says(cook, '灶上的粥刚好。出门的人，早饭要吃饱。'), {
        来一碗: [completes('inn')],
        不饿: says(cook, '不饿？等你翻过一座山，就知道饿了。'),
      }),
    ),
    actor(
      courier,
      courierSpot,
      { faces: 8 },
      paysFirstErrands(courier, says(courier, '八百里加急，歇一个时辰。\n换马不换人，人也是肉做的啊。')),
    ),
    person(
      folk('priest', '云游道人'),
      [13, 8],
      { habit: 'strolls' },
      '贫道夜观天象，明日有雨。\n……后来发现，是屋顶漏了。',
    ),
    person(folk('scholar', '赶路书生'), [7, 8], { faces: 4 }, '隔壁房的客官打鼾，高低起伏，竟合音律。\n我已记下三首。'),
    thing([8, 3], tells('一架子旧书。《论语》被翻得最旧，因为它用来垫桌脚。')),
    thing([1, 4], tells('被褥晒得松软，有太阳的味道。要歇息，找掌柜便是。')),
  ],
};
