/**
 * Shows a new player three things: the book that tells him how to go on, the bundle that he has carried all the time,
 * and the first hero who joins him later.
 */
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { holds, pause, remember, says, script, story, tells, when } from './commands';
import { type EventPlan, folk, gone, hero, page, remembered, unnamed } from './events';
import { pointsAt, since } from './mainStory';
import { IN_TACTICS } from './modes';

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

/** Points at the bundle's place in the bag. */
const pointsAtBundle = script(
  `maskLayer.showMaskLayer('', 'bag_list', $gameParty.items().indexOf($dataItems[${itemIds.travelBundle}]))`,
);

/**
 * Points at the bag after the first victory, and at the bundle in it. Without this, many players would never open it.
 */
export const opensTheBundle: EventPlan = unnamed(
  [1, 0],
  page({
    starts: 'auto',
    when: { ...since(1, 3), itemValid: true, itemId: itemIds.travelBundle },
    does: story(
      remember('A'),
      // The player may have skipped the lesson before this one.
      script('Command.cancelSkipGuild()'),
      pause(30),
      tells('乡亲们塞给你的启程行囊，一路硌着背。\n这会儿有空了：选中它，点「使用」。'),
      pointsAt('Button_equipment'),
      // The page of the bag needs a moment to open.
      pause(60),
      pointsAt('itemBtn', true),
      when(holds('!Command.getSkipGuild()'), pointsAtBundle),
    ),
  }),
  gone(remembered('A')),
  gone(since(1, 4)),
);

const newcomer = heroId('赵云');
const isOutside = holds(`!${IN_TACTICS} && !$gameParty.battleMembers().includes($gameParty.getActorById(${newcomer}))`);

/**
 * Points at the line-up if 赵云, the gift of the second day, is outside it before that day's hardest fight. Five others
 * fill it by then, so he doesn't enter it by himself.
 */
export const ranksTheNewcomer: EventPlan = unnamed(
  [1, 0],
  page({
    starts: 'auto',
    when: { ...since(8, 2), actorValid: true, actorId: newcomer },
    does: story(
      remember('A'),
      // Until now, the party knows the fighters of its last battle.
      script('$gameParty.setBattleMembers()'),
      when(
        isOutside,
        story(
          pause(30),
          says(hero('张飞'), '骑白马那位，是来投你的罢？在营门口站半天了！\n点开「布阵」，先点他，再点要换下的人。'),
          pointsAt('Button_soldier'),
        ),
      ),
    ),
  }),
  gone(remembered('A')),
  gone(since(8, 3)),
);
