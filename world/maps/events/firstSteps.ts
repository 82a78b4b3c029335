/**
 * Shows a new player two things: the book that tells him how to go on, and the bundle that he has carried all the time.
 */
import { itemIds } from '../../tables/items/ids';
import { pause, remember, says, story, tells } from './commands';
import { type EventPlan, folk, gone, page, remembered, unnamed } from './events';
import { pointsAt, since } from './mainStory';

export const porter = folk('farmhand', '挑担汉');

export const opensTheBook: EventPlan = unnamed(
  [1, 0],
  page({
    starts: 'auto',
    does: story(
      pause(40),
      says(porter, '哎，背剑的小哥！你识字罢？\n你跟前那张榜文，劳驾给念念：投军管不管饭？'),
      tells('下山前，师父塞给你一本册子：\n“不知往哪儿走的时候，翻开看看。”'),
      pointsAt('Button_Mission'),
      remember('A'),
    ),
  }),
  gone(remembered('A')),
  gone(since(1, 1)),
);

/** Points at the bag after the first victory. Without this, many players would never open the bundle in it. */
export const opensTheBundle: EventPlan = unnamed(
  [1, 0],
  page({
    starts: 'auto',
    when: { ...since(1, 3), itemValid: true, itemId: itemIds.travelBundle },
    does: story(
      remember('A'),
      pause(30),
      tells('乡亲们塞给你的启程行囊，一路硌着背。\n这会儿有空了：选中它，点「使用」。'),
      pointsAt('Button_equipment'),
      // The page of the bag needs a moment to open.
      pause(60),
      pointsAt('itemBtn', true),
    ),
  }),
  gone(remembered('A')),
  gone(since(1, 4)),
);
