/**
 * The first thing that a new player hears: what hangs before him, and which book tells how everything goes on.
 * Pages call him 明月 whatever name he chooses later, so he learns here that it is his own.
 */
import { pause, remember, says, story, tells } from './commands';
import { type EventPlan, folk, gone, hidden, page, remembered } from './events';
import { pointsAt, since } from './mainStory';

export const porter = folk('farmhand', '挑担汉');

export const opensTheBook: EventPlan = hidden(
  [1, 0],
  page({
    starts: 'auto',
    does: story(
      pause(40),
      says(porter, '哎，背剑的小哥！你识字罢？\n你跟前那张榜文，劳驾给念念：投军管不管饭？'),
      tells('师父唤你明月。下山前，他塞给你一本册子：\n“不知往哪儿走的时候，翻开看看。”'),
      pointsAt('Button_Mission'),
      remember('A'),
    ),
  }),
  gone(remembered('A')),
  gone(since(1, 1)),
);
