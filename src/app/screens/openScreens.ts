/**
 * The older screens on the stage. Each is shown with the way to close it, so that the end of a log-in can close them
 * all.
 */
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

const closers = new WeakMap<DisplayNode, () => void>();

/** Shows a screen above all others; `close` does the same as its own close button. */
export function showScreen<Screen extends DisplayNode>(screen: Screen, close: () => void): Screen {
  closers.set(screen, close);
  showWhenPainted(screen);
  return stage.addChild(screen);
}

/** Shows a bar that frames the map. It lies beneath every screen, also beneath one that was opened before it. */
export function showBeneathScreens<Bar extends DisplayNode>(bar: Bar): Bar {
  const first = stage.children.findIndex((child) => child === viewRoot || closers.has(child));
  return first < 0 ? stage.addChild(bar) : stage.addChildAt(bar, first);
}

/** True while an older or a newer screen lies over the game. */
export const isScreenOpen = (): boolean =>
  ViewController.getInstance().hasViewShow() || stage.children.some((screen) => screen.visible && closers.has(screen));

const LOOK_AGAIN = 200;

/**
 * Begins something that takes the player away from the map: at once, or when he has closed the pages that he reads. It never
 * begins when his log-in has ended by then.
 */
export function whenNoScreen(begin: () => void): void {
  const isSame = sameLogin();
  const look = () => {
    if (!isScreenOpen()) begin();
    else host.after(LOOK_AGAIN, () => isSame() && look());
  };
  look();
}

/** Closes all screens from the top, as the player would: a screen that closes may draw the one beneath it anew. */
export function closeScreens(): void {
  ViewController.getInstance().closeAll();
  for (const screen of [...stage.children].reverse()) {
    // An error in one must not keep the others open, nor the player from the start screen.
    if (screen.parent === stage) guarded(() => closers.get(screen)?.());
  }
  // Each screen has played the sound of its close button.
  sound.stopSound(GameDataManager.$SND_FILE_CANCEL);
}
