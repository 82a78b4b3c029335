/** Screens and requests that a story has opened hold it in place until they are done. */
import { ObjectManager } from '../../state/ObjectManager';

export function holdEvent(): void {
  ObjectManager.$gameMap.setMapTaskExcute(true);
  ObjectManager.$gameMap.getInterpreter().setWaitMode('executeTask');
}

export function releaseEvent(): void {
  ObjectManager.$gameMap.setMapTaskExcute(false);
}
