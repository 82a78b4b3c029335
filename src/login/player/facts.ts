/** Values about the player for his badge and his page. */
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { ObjectManager } from '../../state/ObjectManager';
import type { PlayerRecord } from '../../state/rows';
import { loadBust } from '../../state/store/pictures';

/** Number of strongest heroes whose total power players compare. */
export const STRONGEST = 5;

export const nicknameOf = ({ nickname, kelmoNickName }: PlayerRecord): string => nickname || kelmoNickName || '';

/** Address of an icon. Records contain its number or its whole address. */
export const iconAddress = (icon: number | string): string =>
  String(icon).includes('/') ? String(icon) : `img/userIcon/${icon}.png`;

/** The picture of the account, or the icon selected by the player. `chosenFirst` gives priority to the icon. */
export function headOf({ kelmoIconUrl, userIcon }: PlayerRecord, chosenFirst = false): string {
  const chosenIcon = iconAddress(userIcon);
  return (chosenFirst && userIcon ? chosenIcon : kelmoIconUrl) || chosenIcon;
}

/** Bust without background for a portrait. Exists only for the game's icons. */
export const bustOf = (head: string): string | undefined => {
  const [, icon] = /img\/userIcon\/(\d+)\.png$/.exec(head) ?? [];
  return icon && loadBust(icon);
};

interface Strength {
  hero: Game_Actor;
  power: number;
}

/**
 * The heroes' power. It is not cached, because heroes don't report changes of their levels, equipment or promotions.
 */
export function strengths(): Strength[] {
  const heroes: Game_Actor[] = ObjectManager.$gameParty?.allMembers() ?? [];
  return heroes.map((hero) => ({ hero, power: hero.getActorCE(true) }));
}

export const strongestHeroes = (all = strengths()): Strength[] =>
  [...all].sort((a, b) => b.power - a.power).slice(0, STRONGEST);

export const totalPower = (heroes: readonly Strength[]): number => heroes.reduce((sum, { power }) => sum + power, 0);
