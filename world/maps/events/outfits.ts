/** A smith looks the whole troop over, says what would be better and what it costs, and dresses everybody at one word. */
import type { OutfitAnswer, OutfitFindings } from '../../../src/screens/shops/outfit/Outfitter';
import { shopIds } from '../../tables/features/shops';
import {
  asks,
  atLeast,
  holds,
  inTurn,
  kept,
  type Speaker,
  type Story,
  says,
  script,
  setTo,
  sounds,
  story,
  when,
} from './commands';
import { variables } from './variables';

/** Words can only show game variables: this is where each finding goes. */
const findings = {
  count: variables.outfitCount,
  price: variables.outfitPrice,
  offered: variables.outfitOffered,
  offeredPrice: variables.outfitOfferedPrice,
  own: variables.outfitOwn,
  gain: variables.outfitGain,
} as const satisfies Partial<Record<keyof OutfitFindings, number>>;
type Finding = keyof typeof findings;

const learns = (...names: readonly Finding[]): Story =>
  names.map((name) => setTo(findings[name], `outfitter.found.${name}`));
const value = (id: number) => `\\V[${id}]`;
const isAnswer = (answer: OutfitAnswer) => holds(`outfitter.found.answer === '${answer}'`);

/** What he has found out, for his words. */
export const outfit = Object.fromEntries(Object.entries(findings).map(([name, id]) => [name, value(id)])) as Readonly<
  Record<Finding, string>
>;

export interface SmithsWords {
  /** A few lines for each slot from the weapon on: for who has nothing there, then for who has something. `%` is his name. */
  remarks?: readonly (readonly string[])[];
  /** How he calls the player. */
  player?: string;
  /** When there is nothing to be done, each time another one. */
  nothingBetter: readonly string[];
  /** Before he names a price: some of it is the player's already. */
  own: string;
  all: string;
  part: string;
  /** All that he offers lies in the bag. */
  free: string;
  tooDear: string;
  /** When everybody is dressed, each time another one. */
  done: readonly string[];
}

/** The shop stays open to whoever would rather choose for himself. */
const shop = { 看看货色: script(`shopController.displayShop(${shopIds.smith})`) };

/** Without a face he is only heard. */
export function dressesTroop(
  who: Speaker,
  { remarks = [], player = '', nothingBetter, own, all, part, free, tooDear, done }: SmithsWords,
): Story {
  const speaks = (text: string) => says(who, who.face ? text : `“${text}”`);
  const others = { ...shop, 下回罢: [] };
  const { outfitRemarks, outfitHeard, smithsGreeting, smithsWork } = variables;
  const lines = remarks.map((some) => `[${some.map((line) => `'${line}'`).join()}]`).join();
  const remarksOn = story(
    setTo(outfitRemarks, `outfitter.remarks([${lines}], '${player}', ${kept(outfitHeard)})`),
    setTo(outfitHeard, 'outfitter.heard'),
    when(holds(kept(outfitRemarks)), speaks(value(outfitRemarks))),
  );
  const dresses = story(
    script('outfitter.dresses()'),
    when(isAnswer('dressed'), story(learns('gain'), sounds('forge'), inTurn(smithsWork, ...done.map(speaks)))),
  );
  const offers = (text: string, answer: string): Story =>
    story(
      remarks.length ? remarksOn : [],
      when(atLeast(findings.own, 1), speaks(own)),
      asks(speaks(text), { [answer]: dresses, ...others }),
    );
  const answers: readonly [OutfitAnswer, Story][] = [
    ['nothingBetter', inTurn(smithsGreeting, ...nothingBetter.map((text) => asks(speaks(text), others)))],
    ['all', offers(all, '全换上')],
    ['part', offers(part, '先换这些')],
    ['tooDear', asks(speaks(tooDear), others)],
    ['free', asks(speaks(free), { 分给大伙: dresses, ...others })],
  ];
  return story(
    script(`outfitter.looksOver(${shopIds.smith})`),
    learns('count', 'price', 'offered', 'offeredPrice', 'own'),
    ...answers.map(([answer, then]) => when(isAnswer(answer), then)),
  );
}
