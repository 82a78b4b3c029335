/**
 * 阿锤, the old smith's apprentice, follows whoever owes his master money, with the shop on his back. So there is something
 * to spend coins on before the hardest fight of each chapter, and again for whoever has lost it.
 */
import { shopIds } from '../../tables/features/shops';
import type { Spot } from '../land/Land';
import { asks, remember, type Story, says, script, story, tells } from './commands';
import { appears, type EventPlan, event, folk, gone, page, remembered } from './events';
import { during, since } from './mainStory';

export const apprentice = folk('apprentice', '阿锤');

const TO_THE_PLAYER = 2;

const wares = { 看看货色: script(`shopController.displayShop(${shopIds.smith})`), 下回罢: [] };
const offers = (words: string): Story => asks(says(apprentice, words), wares);

/** For whoever has lost. */
export const mendsArmour = asks(tells('远处有人当当敲了两下铁：\n“四爷！听这声儿，是甲薄了！换一件？”'), wares);

/** Runs up to the player when he comes in sight during this step, and is there as long as it lasts. */
export function catchesUp(
  at: Spot,
  [chapter, step]: readonly [number, number],
  calls: string,
  usual: string,
): EventPlan {
  const then = during(chapter, step);
  const runs = page({
    sheet: apprentice.sheet,
    when: then,
    starts: 'reached',
    moveType: TO_THE_PLAYER,
    moveSpeed: 4,
    moveFrequency: 5,
    does: story(remember('A'), offers(calls)),
  });
  const stays = appears(apprentice, {}, offers(usual), { ...then, ...remembered() });
  // He may have stopped on a narrow way.
  return event(apprentice.name, at, gone(), runs, { ...stays, through: true }, gone(since(chapter, step)));
}
