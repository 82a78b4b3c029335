/** Screens and requests that a story has opened hold it in place until they are done. */
import { ObjectManager } from '../../state/ObjectManager';

/** For whoever knows himself when he is done, as with a request: gives what lets the story go on. */
export const holdEvent = (): (() => void) => {
  const map = ObjectManager.$gameMap;
  return map.holdFor(map.getInterpreter());
};

/** For a page that lets the story go when it closes, whoever has opened it. */
export function holdForPage(): void {
  const map = ObjectManager.$gameMap;
  map.setMapTaskExcute(true);
  map.getInterpreter().setWaitMode('executeTask');
}
