/** Pays for first errands. The server says which of them the player has done. */
import { ANY_DONE, doneNumberOf, firstErrandOf } from '../../offers/stories/firstErrands';
import { features } from '../../offers/stories/openings';
import { completes, mission, type Story, says, story, when, word } from './commands';
import { asksServer, isAllowed } from './days';
import type { Person } from './events';

/**
 * Takes an errand out of the book before it is paid, and saves that. Otherwise a player who closes the game at the sight
 * of his reward would keep it there for ever: the courier pays only once.
 */
const pays = (feature: number): Story => {
  const errand = doneNumberOf(feature);
  return story(
    asksServer(errand),
    when(
      isAllowed(errand),
      story(mission(2, feature, 1, true), word('uploadGameData'), completes(firstErrandOf(feature))),
    ),
  );
};

export const paysFirstErrands = (who: Person, otherwise: Story): Story =>
  story(
    asksServer(ANY_DONE),
    when(
      isAllowed(ANY_DONE),
      story(
        says(who, '可算等到你了！有人托我捎来赏钱，\n说事情是你办妥的。点一点。'),
        ...features.map(({ id }) => pays(id)),
      ),
      otherwise,
    ),
  );
