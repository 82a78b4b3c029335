/**
 * A smith who looks over the whole troop, says what would be
 * better and what it costs, and dresses everybody at one word.
 */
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

/** Game variables that take what the smith has found out, since texts can only show variables. */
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

/** The findings as texts show them, for the smith's words. */
export const outfit = Object.fromEntries(Object.entries(findings).map(([name, id]) => [name, value(id)])) as Readonly<
  Record<Finding, string>
>;

export interface SmithsWords {
  /**
   * Remarks for each slot, beginning with the weapon: first one for an empty
   * slot, then some for a filled one. `%` stands for the hero's name.
   */
  remarks?: readonly (readonly string[])[];
  /** Word with which the smith addresses the player. */
  player?: string;
  /** Words when there is nothing better for anybody, in turn. */
  nothingBetter: readonly string[];
  /** Words before the price: some of the pieces lie in the player's bag already. */
  own: string;
  all: string;
  part: string;
  /** Words when all better pieces lie in the bag. */
  free: string;
  tooDear: string;
  /** Words when everybody is dressed, in turn. */
  done: readonly string[];
}

/** Answer that opens the shop, for a player who would rather choose for himself. */
const shop = { 看看货色: script(`shopController.displayShop(${shopIds.smith})`) };

/**
 * Offers new gear for the troop. A smith without a face isn't seen: his words stand in quotation marks. A smith who
 * `calls` a player from afar does so only when he has something that the player can pay. `share` is the part of the
 * purse that he asks for at most.
 */
export function dressesTroop(
  who: Speaker,
  { remarks = [], player = '', nothingBetter, own, all, part, free, tooDear, done }: SmithsWords,
  { calls, share = 1 }: { calls?: Story; share?: number } = {},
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
  const speaksUp = story(...answers.map(([answer, then]) => when(isAnswer(answer), then)));
  return story(
    script(`outfitter.looksOver(${shopIds.smith}, ${share})`),
    learns('count', 'price', 'offered', 'offeredPrice', 'own'),
    calls ? when(atLeast(findings.offered, 1), story(calls, speaksUp)) : speaksUp,
  );
}
