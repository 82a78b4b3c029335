/** The older screens on the stage. Whoever shows one also says how it closes, so that a log-in that ends takes all along. */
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

/** Shows it above all others; `close` does what its own button does. */
export function showScreen<Screen extends DisplayNode>(screen: Screen, close: () => void): Screen {
  closers.set(screen, close);
  showWhenPainted(screen);
  return stage.addChild(screen);
}

/** What frames the map lies beneath every screen, also when the player has opened one before the frame has come. */
export function showBeneathScreens<Bar extends DisplayNode>(bar: Bar): Bar {
  const first = stage.children.findIndex((child) => child === viewRoot || closers.has(child));
  return first < 0 ? stage.addChild(bar) : stage.addChildAt(bar, first);
}

/** Whether one of them, or a newer one, lies over the game. */
export const isScreenOpen = (): boolean =>
  ViewController.getInstance().hasViewShow() || stage.children.some((screen) => screen.visible && closers.has(screen));

const LOOK_AGAIN = 200;

/**
 * For what takes the player away from the map and comes late: it begins at once, or when he has closed what he reads. By then
 * his log-in may have ended, and it never begins.
 */
export function whenNoScreen(begin: () => void): void {
  const isSame = sameLogin();
  const look = () => {
    if (!isScreenOpen()) begin();
    else host.after(LOOK_AGAIN, () => isSame() && look());
  };
  look();
}

/** From the top, as the player would: a screen that closes may draw the one beneath it anew. */
export function closeScreens(): void {
  ViewController.getInstance().closeAll();
  for (const screen of [...stage.children].reverse()) {
    // One that fails must not keep the others open, nor the player from the start screen.
    if (screen.parent === stage) guarded(() => closers.get(screen)?.());
  }
  // Each has played its own.
  sound.stopSound(GameDataManager.$SND_FILE_CANCEL);
}
