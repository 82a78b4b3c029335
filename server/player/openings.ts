/**
 * The features of the game that the story has opened for a player. The maps ask here first, because only a few may open
 * in a day: the next one waits until tomorrow. Each feature brings an errand that invites to try it.
 */
import { offers } from '../../world/index';
import { modes } from '../../world/offers/modes';
import { type Feature, features, MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import { midnight, timeNow } from '../clock';
import { type Player, perPlayer } from '../Realm';
import { type Deed, onDeed } from './deeds';
import { tellFirstUse } from './news';
import { dayOfLife } from './profile';
import { isDone, storyProgress } from './tasks';

/**
 * The first record of a player who began before this feature existed. What the story has opened for him by then is
 * open, and counts as tried.
 */
function hadBefore(player: Player) {
  const had = features.filter(({ after }) => isDone(player, `main${after}`));
  return {
    /** The time at which each feature was opened, by the feature's number. */
    since: Object.fromEntries(had.map(({ id }) => [id, 0])) as Record<number, number>,
    used: had.flatMap(({ id, button }) => (button ? id : [])),
  };
}
export const opened = perPlayer('openings', hadBefore);

const isThere = ({ onMapsOnly }: { onMapsOnly?: boolean }, { realm }: Player) =>
  !onMapsOnly || modes[realm.mode].fightsInLine;

/** Opens everything, as for a player who has long finished the story. */
export function openAll(player: Player): void {
  for (const { id } of features) opened(player).since[id] ??= 0;
}

export const featureById = (id: number): Feature | undefined => features.find((feature) => feature.id === id);

/** The time at which a feature was opened, by its name in the menu or on the maps; undefined when it is closed. */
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
 * Opens a feature when the story has come so far and today's limit allows it. The feature then stays open, even if the
 * reply is lost. The maps ask while the step before it is ending, which is not paid yet.
 */
export function openIfDue(player: Player, { id, after }: Feature): boolean {
  const { since } = opened(player);
  if (id in since) return true;
  if (offers.mainSteps.indexOf(`main${after}`) > storyProgress(player)) return false;
  if (openedToday(player) >= MOST_IN_A_DAY) return false;
  since[id] = timeNow();
  return true;
}

/** True for a feature of the player's first days when these have gone by. */
export const isOver = (player: Player, { days = Number.POSITIVE_INFINITY }: Feature): boolean =>
  dayOfLife(player) > days;

/**
 * Tells whether the player has done the errand for a feature. When the feature is over, the errand counts as done: nobody
 * could do it any more, and it would stay in his book for ever.
 */
export function hasUsed(player: Player, id: number): boolean {
  const { since, used } = opened(player);
  const feature = featureById(id);
  return used.includes(id) || (!!feature && id in since && isOver(player, feature));
}

/**
 * False for a deed that needs a closed feature. Today's tasks then leave it out. With a time, features that opened later
 * count as closed.
 */
export function canDo(player: Player, deed: Deed, before = Number.POSITIVE_INFINITY): boolean {
  const needed = features.find(({ tasks }) => tasks?.some((task) => task === deed));
  if (!needed || !isThere(needed, player)) return true;
  const since = opened(player).since[needed.id];
  return since !== undefined && since < before;
}

onDeed((player, deed) => {
  const { since, used } = opened(player);
  for (const { id, errand } of features) {
    if (errand.deed !== deed || !(id in since) || used.includes(id) || !isThere(errand, player)) continue;
    used.push(id);
    tellFirstUse(player, errand.short);
  }
});
