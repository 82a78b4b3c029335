/** What badge and popup say about the player. */
import { ObjectManager } from '../../state/ObjectManager';
import type { PlayerRecord } from '../../state/rows';

/** So many of the strongest heroes make the figure that players compare. */
const STRONGEST = 5;

export const nameOf = ({ nickname, kelmoNickName }: PlayerRecord): string => nickname || kelmoNickName || '';

/** Records name an icon by its number or by its whole address. */
export const iconAddress = (icon: number | string): string =>
  String(icon).includes('/') ? String(icon) : `img/userIcon/${icon}.png`;

/** The account's own picture, or the icon that the player has chosen; the caller says which of them goes first. */
export function headOf({ kelmoIconUrl, userIcon }: PlayerRecord, chosenFirst = false): string {
  const chosen = iconAddress(userIcon);
  return (chosenFirst && userIcon ? chosen : kelmoIconUrl) || chosen;
}

/** Worked out anew: levels, gear and promotions don't tell the heroes that their old figures are out of date. */
export function combatPowers(): number[] {
  const heroes: { getActorCE(update: boolean): number }[] = ObjectManager.getGame_Party()?.allMembers() ?? [];
  return heroes.map((hero) => hero.getActorCE(true));
}

export const strongest = (powers: readonly number[]): number =>
  [...powers]
    .sort((a, b) => b - a)
    .slice(0, STRONGEST)
    .reduce((sum, power) => sum + power, 0);
