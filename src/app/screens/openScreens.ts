/** Open screens of the older kind. Each is stored with the function that closes it, for the end of the log-in. */
import { viewRoot } from '../../engine/component/viewRoot';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import { guarded } from '../../engine/host/report';
import { sound } from '../../engine/sound';
import { GameDataManager } from '../../state/GameDataManager';
import { sameLogin } from '../../state/login';
import { ViewController } from './ViewController';
import { showWhenPainted } from './whenPainted';

const closeByScreen = new WeakMap<DisplayNode, () => void>();

/** Shows a screen in front of all others. `close` must do the same as its close button. */
export function showScreen<Screen extends DisplayNode>(screen: Screen, close: () => void): Screen {
  closeByScreen.set(screen, close);
  showWhenPainted(screen);
  return stage.addChild(screen);
}

/** Shows a bar at the edge of the map, behind all screens, even if they were opened earlier. */
export function showBeneathScreens<Bar extends DisplayNode>(bar: Bar): Bar {
  const first = stage.children.findIndex((child) => child === viewRoot || closeByScreen.has(child));
  return first < 0 ? stage.addChild(bar) : stage.addChildAt(bar, first);
}

/** True while any screen is open. */
export const isScreenOpen = (): boolean =>
  ViewController.getInstance().hasViewShow() ||
  stage.children.some((screen) => screen.visible && closeByScreen.has(screen));

const LOOK_AGAIN = 200;

/**
 * Runs `begin`, which takes the player away from the map, as soon as no screen is open. Does nothing if the log-in ends
 * before that.
 */
export function whenNoScreen(begin: () => void): void {
  const isSameLogin = sameLogin();
  const tryToBegin = () => {
    if (!isScreenOpen()) begin();
    else host.after(LOOK_AGAIN, () => isSameLogin() && tryToBegin());
  };
  tryToBegin();
}

/** Closes all screens, the topmost first, as the player would do: closing one may redraw the one behind it. */
export function closeScreens(): void {
  ViewController.getInstance().closeAll();
  for (const screen of [...stage.children].reverse()) {
    // After an error in one screen, the others must still be closed.
    if (screen.parent === stage) guarded(() => closeByScreen.get(screen)?.());
  }
  // Each screen has started the sound of its close button.
  sound.stopSound(GameDataManager.$SND_FILE_CANCEL);
}
