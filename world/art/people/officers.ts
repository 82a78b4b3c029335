/**
 * The officers of the age, each with looks of his own. Their tables hold only what is special about a face. The rest
 * comes from the kind of soldier, and then by chance from the name.
 */
import { CAMPS, campNumber, type HeroKind, isWoman, people } from '../../tables/heroes/people';
import { heroId, heroNames } from '../../tables/heroes/roster';
import { completeLooks } from './looks/complete';
import type { Looks } from './looks/Looks';
import { others } from './officers/others';
import { shu } from './officers/shu';
import { wei } from './officers/wei';
import { wu } from './officers/wu';

const kinds: Readonly<Record<HeroKind, Partial<Looks>>> = {
  枪兵: { clothes: 'armour', weapon: 'spear' },
  刀盾兵: { clothes: 'armour', weapon: 'sabre', shield: true },
  弓兵: { clothes: 'armour', weapon: 'bow' },
  谋士: { clothes: 'robe', weapon: 'featherFan', cape: 'none' },
  骑兵: { clothes: 'armour', weapon: 'spear', horse: 'bay' },
  将军: { clothes: 'armour', weapon: 'halberd' },
  医者: { clothes: 'robe', weapon: 'staff', cape: 'none' },
};

const officers: Readonly<Record<string, Partial<Looks>>> = { ...shu, ...wei, ...wu, ...others };

/** Quality from which on heroes wear robes with a woven pattern. */
const BROCADE_FROM = 4;

/** Looks by hero id, less one: the first hero is number 1. */
export const heroLooks: readonly Looks[] = heroNames.map((name) => {
  const [, kind, quality] = people[name]!;
  return completeLooks(name, {
    woman: isWoman(name),
    hair: 'black',
    camp: CAMPS[campNumber(name)]!,
    brocade: quality >= BROCADE_FROM,
    ...kinds[kind],
    ...officers[name],
  });
});

export const looksOfHero = (name: string): Looks => heroLooks[heroId(name) - 1]!;
