/** Makes a story wait until the pages and requests that it has opened are finished. */
import { ObjectManager } from '../state/ObjectManager';

/** Makes the running story wait, for example during a request. Returns the function that lets it continue. */
export const holdEvent = (): (() => void) => {
  const map = ObjectManager.$gameMap;
  return map.holdFor(map.getInterpreter());
};

/**
 * Makes a story wait until the page that it has opened is closed. Such a page has to call `letGoAfterPage` each time it
 * closes, whoever has opened it; otherwise the story would wait for ever.
 */
export function holdForPage(story = ObjectManager.$gameMap.getInterpreter()): void {
  ObjectManager.$gameMap.setMapTaskExcute(true);
  story.setWaitMode('executeTask');
}

/** Lets the story that waits for a page continue. */
export const letGoAfterPage = (): void => ObjectManager.$gameMap.setMapTaskExcute(false);
