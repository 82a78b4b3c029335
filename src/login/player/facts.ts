/** Facts about the player for his badge and his page. */
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { ObjectManager } from '../../state/ObjectManager';
import type { PlayerRecord } from '../../state/rows';
import { loadBust } from '../../state/store/pictures';

/** Number of heroes, the strongest first, whose power makes the figure that players compare. */
export const STRONGEST = 5;

export const nameOf = ({ nickname, kelmoNickName }: PlayerRecord): string => nickname || kelmoNickName || '';

/** Address of an icon, which records name by its number or by its whole address. */
export const iconAddress = (icon: number | string): string =>
  String(icon).includes('/') ? String(icon) : `img/userIcon/${icon}.png`;

/** The account's own picture, or the icon that the player has chosen; the caller says which of them goes first. */
export function headOf({ kelmoIconUrl, userIcon }: PlayerRecord, chosenFirst = false): string {
  const chosen = iconAddress(userIcon);
  return (chosenFirst && userIcon ? chosen : kelmoIconUrl) || chosen;
}

/** Picture of a head from the chest up, without a ground. Only the game's own heads have one. */
export const bustOf = (head: string): string | undefined => {
  const [, icon] = /img\/userIcon\/(\d+)\.png$/.exec(head) ?? [];
  return icon && loadBust(icon);
};

interface Strength {
  hero: Game_Actor;
  power: number;
}

/**
 * The heroes' power, always worked out anew: heroes aren't told when levels, gear or promotions change their figures.
 */
export function strengths(): Strength[] {
  const heroes: Game_Actor[] = ObjectManager.getGame_Party()?.allMembers() ?? [];
  return heroes.map((hero) => ({ hero, power: hero.getActorCE(true) }));
}

export const strongestHeroes = (all = strengths()): Strength[] =>
  [...all].sort((a, b) => b.power - a.power).slice(0, STRONGEST);

export const sumOf = (heroes: readonly Strength[]): number => heroes.reduce((sum, { power }) => sum + power, 0);
