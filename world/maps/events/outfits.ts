/** A smith looks the whole troop over, says what would be better and what it costs, and dresses everybody at one word. */
import { OutfitAnswer, outfitVariables as told } from '../../../src/state/outfitVariables';
import { shopIds } from '../../tables/features/shops';
import { asks, equals, inTurn, type Speaker, type Story, says, script, setTo, sounds, story, when } from './commands';
import { variables } from './variables';

const value = (id: number) => `\\V[${id}]`;
const OWN = `GameDataManager.getGameVariables().value(${told.own})`;

/** What he has found out, for his words. */
export const outfit = {
  count: value(told.count),
  price: value(told.price),
  offered: value(told.offered),
  offeredPrice: value(told.offeredPrice),
  /** Nothing, or a sentence: how much of it the player owns already. */
  own: value(told.own),
  gain: value(told.gain),
};

export interface SmithsWords {
  /** Two for each slot from the weapon on: who has nothing there, and who has something poor. `%` is his name. */
  lacks?: readonly string[];
  /** How he calls the player. */
  player?: string;
  nothingBetter: string;
  all: string;
  part: string;
  /** All that he offers lies in the bag. */
  free: string;
  tooDear: string;
  /** When everybody is dressed, each time another one. */
  done: readonly [string, string, string];
}

/** The shop stays open to whoever would rather choose for himself. */
const shop = { 看看货色: script(`shopController.displayShop(${shopIds.smith})`) };

/** Without a face he is only heard. */
export function dressesTroop(
  who: Speaker,
  { lacks = [], player = '', nothingBetter, all, part, free, tooDear, done }: SmithsWords,
): Story {
  const speaks = (text: string) => says(who, who.face ? text : `“${text}”`);
  const others = { ...shop, 下回罢: [] };
  const dresses = story(
    script('outfitter.dresses()'),
    when(
      equals(told.answer, OutfitAnswer.dressed),
      story(sounds('forge'), inTurn(variables.smithsWork, ...done.map(speaks))),
    ),
  );
  const names = lacks.length ? speaks(told.lines.map(value).join('\n')) : [];
  const answers: readonly [number, Story][] = [
    [OutfitAnswer.nothingBetter, asks(speaks(nothingBetter), others)],
    [OutfitAnswer.all, story(names, asks(speaks(all), { 全换上: dresses, ...others }))],
    [OutfitAnswer.part, story(names, asks(speaks(part), { 先换这些: dresses, ...others }))],
    [OutfitAnswer.tooDear, asks(speaks(tooDear), others)],
    [OutfitAnswer.free, asks(speaks(free), { 分给大伙: dresses, ...others })],
  ];
  const words = lacks.map((line) => `'${line}'`).join();
  return story(
    script(`outfitter.looksOver(${shopIds.smith}, [${words}], '${player}')`),
    setTo(told.own, `${OWN} ? '其中' + ${OWN} + '件您行囊里就有。' : ''`),
    ...answers.map(([answer, then]) => when(equals(told.answer, answer), then)),
  );
}
