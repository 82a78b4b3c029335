/** Holds a story in place until the screens and requests that it has opened are done. */
import { ObjectManager } from '../../state/ObjectManager';

/** Holds the running story, for example during a request. Gives the function that lets it go on. */
export const holdEvent = (): (() => void) => {
  const map = ObjectManager.$gameMap;
  return map.holdFor(map.getInterpreter());
};

/** Holds the running story until a page closes. Such a page lets the story go by itself, whoever has opened it. */
export function holdForPage(): void {
  const map = ObjectManager.$gameMap;
  map.setMapTaskExcute(true);
  map.getInterpreter().setWaitMode('executeTask');
}
