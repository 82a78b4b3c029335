/**
 * 阿锤, the old smith's apprentice, carries the shop on his back and follows the player, whose friend 张飞 owes the smith
 * money. So the player can spend coins before the hardest fight of each chapter, and again after a defeat.
 */
import type { Page } from '../../../src/state/rows';
import type { Spot } from '../land/Land';
import { inTurn, isOn, remember, remembers, type Story, says, story, tells, turnOn, walks, when } from './commands';
import { appears, type EventPlan, event, folk, gone, page, remembered, type When } from './events';
import { during, since } from './mainStory';
import { inTactics } from './modes';
import { dressesTroop, outfit, type SmithsWords } from './outfits';
import { switches, variables } from './variables';

const apprentice = folk('apprentice', '阿锤');

const TO_THE_PLAYER = 2;
/**
 * Event number of the apprentice on every map. Players' saves
 * know events by their numbers, so he must not take another's.
 */
const OWN_NUMBER = 100;
const follower = (at: Spot, ...pages: Page[]): EventPlan => ({
  ...event(apprentice.name, at, gone(), ...pages),
  id: OWN_NUMBER,
});

const grows = `全队战力，多了${outfit.gain}。`;
const words: SmithsWords = {
  nothingBetter: [
    '我挨个敲了一遍，都比我架上的硬！\n……四爷，您是来气我的罢。',
    '还是那几件，您都穿着呢。\n……您是专程来看我的？',
    '没新货。炉子还热，四爷烤烤手？',
  ],
  own: `先说好，您行囊里就有${outfit.own}件能穿的。\n自家的东西不收钱。收了，我睡不着。`,
  all: `一共${outfit.count}件，铜钱${outfit.price}。\n当场穿，当场走！`,
  // He doesn't name the sum for everything: nobody has asked, and it grows faster than any purse.
  part: `先换要紧的${outfit.offered}件，${outfit.offeredPrice}文！\n您的钱袋，我给您留个底。`,
  free: `您行囊里压着${outfit.offered}件好的，没人穿！\n我给分一分。不要钱，我看着难受。`,
  tooDear: '今儿这些，您的钱袋吃不消。\n不急。张三爷那笔，我也没急。',
  done: [
    `叮！当！叮叮当！……好了，都动动胳膊！\n${grows}`,
    `谁把甲穿反了？转过来。……对，脸朝前。\n${grows}`,
    `换下来的旧货，都搁您行囊里了。\n${grows}`,
  ],
};
/**
 * Remarks about each hero's gear. The apprentice may have sold the old piece himself
 * ten minutes ago, so he praises the next one, and mocks only empty hands.
 */
const REMARKS = [
  ['%空着两只手。人家还当是来送礼的。', '%那口兵器够快。我架上这口，不用喊“看刀”。', '%换口新的罢。旧的留着切豆腐。'],
  ['%没穿甲。胆子真厚。', '%那身甲挡风。我这身，还挡箭。', '%试试这身。比那身多一个扣子。'],
  ['%没有马。追人全靠喊“站住”。', '%那匹马跑得快。我这匹，还停得住。', '%该换马了。那匹想家。'],
  ['%没带书。挨打了，拿什么垫？', '%那卷书翻到哪儿了？我这卷，带图。', '%换卷厚的。挨打的时候，厚一指是一指。'],
  ['%光着脚！石子儿都喊疼。', '%那双鞋不错。我这双，还分左右。', '%再添双鞋。路是越走越长的。'],
  ['%身上没挂件，菩萨都认不出来。', '%那块挂件好看。我这块，菩萨点过头。', '%换块沉的。风大的时候用得着。'],
];

/**
 * The part of the purse that he asks for at most. He comes uncalled, also to players who tap his words away, so he leaves
 * them something. If he asked for half only, they would lose some fights far more often: `npm run fights` tells.
 */
export const PURSE_SHARE = 0.75;
const offers = dressesTroop(apprentice, { ...words, remarks: REMARKS, player: '您' }, { share: PURSE_SHARE });

/** Introduces the apprentice in the tactics mode, where the player has not seen the smith send him along. */
const greets = when(
  inTactics,
  when(
    isOn(switches.knowsApprentice, false),
    story(
      turnOn(switches.knowsApprentice),
      says(apprentice, '四爷！涿县铁铺的，阿锤！\n张三爷打剑没给钱。师父说，人走到哪儿，铺子跟到哪儿。'),
    ),
  ),
);

/** Words that the apprentice calls after a lost fight, in turn. */
const CALLS = [
  '远处有人当当敲了两下铁：\n“四爷！听这声儿，是甲薄了！换一件？”',
  '有人递来一碗水，碗底压着一张价目单。\n“四爷，先喝水。再看单子。”',
  '背后有人叹气：\n“人没事就好。……甲有事。换一件？”',
  '有人蹲下来，数你甲上的窟窿。\n“四爷，您是要听数，还是换一件？”',
];

/** Offers new armour to a player who has lost, unless he wears the best already or has too little money. */
export const mendsArmour: Story = dressesTroop({ name: '' }, words, {
  calls: inTurn(variables.smithsCalls, ...CALLS.map((call) => tells(call))),
  share: PURSE_SHARE,
});

/** The apprentice during one step of the story: he runs up to the player, and then stays until the step ends. */
export function catchesUp(
  at: Spot,
  [chapter, step]: readonly [number, number],
  calls: string,
  usual: string,
  where: When = {},
): EventPlan {
  const duringStep = { ...during(chapter, step), ...where };
  const runs = page({
    sheet: apprentice.sheet,
    when: duringStep,
    starts: 'reached',
    moveType: TO_THE_PLAYER,
    moveSpeed: 4,
    moveFrequency: 5,
    does: story(remember('A'), greets, says(apprentice, calls), offers),
  });
  // The usual words are said once.
  const adds = when(remembers('B'), [], story(remember('B'), says(apprentice, usual)));
  const stays = appears(apprentice, {}, story(walks('back'), adds, offers), { ...duringStep, ...remembered() });
  // The apprentice may have stopped on a narrow way, so others can
  // walk over his tile. The player steps back to speak to him.
  return follower(at, runs, { ...stays, priorityType: 0 }, gone(since(chapter, step)));
}

/** The apprentice back at his master's, when the story is over. */
export const comesHome = (at: Spot, words: string): EventPlan =>
  follower(at, appears(apprentice, {}, says(apprentice, words), since(6, 4)));
