/**
 * 阿锤, the old smith's apprentice, follows whoever owes his master money, with the shop on his back. So there is something
 * to spend coins on before the hardest fight of each chapter, and again for whoever has lost it.
 */
import type { Page } from '../../../src/state/rows';
import { shopIds } from '../../tables/features/shops';
import type { Spot } from '../land/Land';
import { asks, inTurn, isOn, remember, type Story, says, script, story, tells, turnOn, when } from './commands';
import { appears, type EventPlan, event, folk, gone, page, remembered, type When } from './events';
import { during, since } from './mainStory';
import { inTactics } from './modes';
import { variables } from './variables';

const apprentice = folk('apprentice', '阿锤');

const TO_THE_PLAYER = 2;
/** Players' saves know everybody on a map by his number: this one moves nobody's. */
const OWN_NUMBER = 100;
const follower = (at: Spot, ...pages: Page[]): EventPlan => ({
  ...event(apprentice.name, at, gone(), ...pages),
  id: OWN_NUMBER,
});

const wares = { 看看货色: script(`shopController.displayShop(${shopIds.smith})`), 下回罢: [] };
const offers = (words: string): Story => asks(says(apprentice, words), wares);

/** Game switch: where the smith has not sent him along before the player's eyes, he tells who he is. */
const KNOWN = 23;
const greets = when(
  inTactics,
  when(
    isOn(KNOWN, false),
    story(
      turnOn(KNOWN),
      says(apprentice, '四爷！涿县铁铺的，阿锤！\n张三爷打剑没给钱。师父说，人走到哪儿，铺子跟到哪儿。'),
    ),
  ),
);

/** What he calls after a lost fight, each time something else. */
const CALLS = [
  '远处有人当当敲了两下铁：\n“四爷！听这声儿，是甲薄了！换一件？”',
  '有人递来一碗水，碗底压着一张价目单。\n“四爷，先喝水。再看单子。”',
  '背后有人叹气：\n“人没事就好。……甲有事。换一件？”',
  '有人蹲下来，数你甲上的窟窿。\n“四爷，您是要听数，还是换一件？”',
];

/** For whoever has lost. */
export const mendsArmour: Story = inTurn(variables.smithsCalls, ...CALLS.map((words) => asks(tells(words), wares)));

/** Runs up to the player when he comes in sight during this step, and is there as long as it lasts, wherever he comes at all. */
export function catchesUp(
  at: Spot,
  [chapter, step]: readonly [number, number],
  calls: string,
  usual: string,
  where: When = {},
): EventPlan {
  const then = { ...during(chapter, step), ...where };
  const runs = page({
    sheet: apprentice.sheet,
    when: then,
    starts: 'reached',
    moveType: TO_THE_PLAYER,
    moveSpeed: 4,
    moveFrequency: 5,
    does: story(remember('A'), greets, offers(calls)),
  });
  const stays = appears(apprentice, {}, offers(usual), { ...then, ...remembered() });
  // He may have stopped on a narrow way.
  return follower(at, runs, { ...stays, through: true }, gone(since(chapter, step)));
}

/** Back at his master's when everything is over. */
export const comesHome = (at: Spot, words: string): EventPlan =>
  follower(at, appears(apprentice, {}, says(apprentice, words), since(6, 4)));
