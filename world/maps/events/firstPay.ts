/** Pays for first errands. The server says which of them the player has done. */
import { ANY_DONE, doneNumberOf, firstErrandOf } from '../../offers/stories/firstErrands';
import { features } from '../../offers/stories/openings';
import { completes, mission, type Story, says, story, turnOn, when } from './commands';
import { asksServer, isAllowed } from './days';
import type { Person } from './events';
import { switches } from './variables';

const pays = (feature: number): Story => {
  const errand = doneNumberOf(feature);
  return story(
    asksServer(errand),
    when(isAllowed(errand), story(completes(firstErrandOf(feature)), mission(2, feature, 1, true))),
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
        turnOn(switches.changed),
      ),
      otherwise,
    ),
  );
