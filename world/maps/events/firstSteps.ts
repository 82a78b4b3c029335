/** Leads a new player to his mission book, once, as soon as he stands among people. */
import { pause, remember, story, tells } from './commands';
import { type EventPlan, gone, hidden, page, remembered } from './events';
import { pointsAt, since } from './mainStory';

export const opensTheBook: EventPlan = hidden(
  [1, 0],
  page({
    starts: 'auto',
    does: story(
      pause(40),
      tells('下山前，师父塞给你一本册子：\n“不知往哪儿走的时候，翻开看看。”'),
      pointsAt('Button_Mission'),
      remember('A'),
    ),
  }),
  gone(remembered('A')),
  gone(since(1, 1)),
);
