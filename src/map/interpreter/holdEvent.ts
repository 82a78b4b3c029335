/** Holds a story in place until the screens and requests that it has opened are done. */
import { ObjectManager } from '../../state/ObjectManager';

/** Holds the running story, for example during a request. Gives the function that lets it go on. */
export const holdEvent = (): (() => void) => {
  const map = ObjectManager.$gameMap;
  return map.holdFor(map.getInterpreter());
};

/**
 * Holds a story until the page closes that it has opened. Such a page calls `letGoAfterPage` whenever it closes,
 * whoever has opened it; without that the story would wait for ever.
 */
export function holdForPage(story = ObjectManager.$gameMap.getInterpreter()): void {
  ObjectManager.$gameMap.setMapTaskExcute(true);
  story.setWaitMode('executeTask');
}

/** Lets the story go on that waits for a page. */
export const letGoAfterPage = (): void => ObjectManager.$gameMap.setMapTaskExcute(false);
