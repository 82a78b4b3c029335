/**
 * What the story has opened for a player. The maps ask here before they open anything: a few new things a day are
 * enough, the next one comes tomorrow. Each brings a first errand, which counts from then on.
 */
import { offers } from '../../world/index';
import { modes } from '../../world/offers/modes';
import { type Feature, features, MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import { midnight, timeNow } from '../clock';
import { owned, type Player } from '../Realm';
import { type Deed, onDeed } from './deeds';
import { tellFirstUse } from './news';
import { isDone, progress } from './tasks';

/**
 * For players who are older than this record: what opens behind the steps that they have done counts as opened, and as
 * used if it has a button.
 */
function hadBefore(player: Player) {
  const had = features.filter(({ after }) => isDone(player, `main${after}`));
  return {
    /** When each feature has opened, by its number. */
    since: Object.fromEntries(had.map(({ id }) => [id, 0])) as Record<number, number>,
    used: had.flatMap(({ id, button }) => (button ? id : [])),
  };
}
export const opened = owned('openings', hadBefore);

const isThere = ({ onMapsOnly }: { onMapsOnly?: boolean }, { realm }: Player) =>
  !onMapsOnly || modes[realm.mode].fightsInLine;

/** As whoever has long had every button of the menu. */
export function opensAll(player: Player): void {
  for (const { id } of features) opened(player).since[id] ??= 0;
}

export const featureById = (id: number): Feature | undefined => features.find((feature) => feature.id === id);

/** When something has opened, by what the menu or the people in the towns call it; nothing before that. */
export function openedAt(player: Player, name: string): number | undefined {
  const feature = features.find(({ guides, screen }) => screen === name || guides?.some((guide) => guide === name));
  return feature && opened(player).since[feature.id];
}

export const hasOpened = (player: Player, name: string): boolean => openedAt(player, name) !== undefined;

export function openedToday(player: Player): number {
  const today = midnight();
  return Object.values(opened(player).since).filter((time) => midnight(time) === today).length;
}

/**
 * A yes is kept: the player has it from now on, whatever becomes of the answer on its way. The maps ask while the step that
 * opens it ends, just before that is paid.
 */
export function opensNow(player: Player, { id, after }: Feature): boolean {
  const { since } = opened(player);
  if (id in since) return true;
  if (offers.mainSteps.indexOf(`main${after}`) > progress(player)) return false;
  if (openedToday(player) >= MOST_IN_A_DAY) return false;
  since[id] = timeNow();
  return true;
}

export const hasUsed = (player: Player, id: number): boolean => opened(player).used.includes(id);

/** Tasks of the day that ask for something the player has not got yet would only confuse him. */
export function canDo(player: Player, deed: Deed): boolean {
  const needed = features.find(({ tasks }) => tasks?.some((task) => task === deed));
  return !needed || !isThere(needed, player) || needed.id in opened(player).since;
}

onDeed((player, deed) => {
  const { since, used } = opened(player);
  for (const { id, errand } of features) {
    if (errand.deed !== deed || !(id in since) || used.includes(id) || !isThere(errand, player)) continue;
    used.push(id);
    tellFirstUse(player, errand.short);
  }
});
