/**
 * Tells of each gain of pass experience, one after the other. The message lies over all screens, but takes no presses.
 */
import { ViewConst } from '../../app/bus/ViewConst';
import { SceneManager } from '../../app/scene/SceneManager';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { timer } from '../../engine/time/frames';
import { Scene_Map } from '../../map/Scene_Map';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { onLoginEnd } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { TIPS_PACKAGE, type WarlordTipsUI } from './popups';

const STAYS = 5000;
const NAME = 'WarlordTipsView';
/** Layer of the message: above the screens, below the guide's hand. */
const OVER_SCREENS = 250;
/** Distance from the lower edge of the stage: usually, and above the strip of a search for enemies. */
const LOW = 100;
const OVER_STRIP = 220;
/** Frames between two looks at whether the message's place is free. */
const LOOK_AGAIN = 6;

/**
 * Tells whether the place of the message is free. On a map, talks and news are shown there, and in a battle the
 * commands.
 */
function isPlaceFree(): boolean {
  const scene = SceneManager._scene;
  const map = ObjectManager.$gameMap;
  // A story can also talk while no event of the map is running.
  const isTalk = () => map.isEventRunning() || GameDataManager.gameMessage?.isBusy();
  return !scene || (scene instanceof Scene_Map && !isTalk() && !map.isNewsOpen());
}

export class WarlordTipsView extends BaseView {
  private static queue: number[] = [];
  private ui: WarlordTipsUI | null = null;

  static showTips(addExp: number): void {
    WarlordTipsView.queue.push(addExp);
    ViewController.getInstance().openView(ViewConst.Tips.WARLORDTIPSVIEW);
  }
  static forget(): void {
    WarlordTipsView.queue = [];
    ViewController.getInstance().closeView(ViewConst.Tips.WARLORDTIPSVIEW);
  }

  override getResourceList(): string[] {
    return [...super.getResourceList(), TIPS_PACKAGE];
  }

  /**
   * Shows the message outside of the layer that the other views share. Otherwise it would lift that layer over screens
   * that were opened later. The message needs no mask, and the game goes on.
   */
  override onLoader(): void {
    // A message that is shown already takes the new amount from the queue in its turn.
    if (!this.ui) this.initView();
  }

  override initView(): void {
    const ui = this.createComponent<WarlordTipsUI>(TIPS_PACKAGE, NAME);
    this.ui = ui;
    this.view = ui.at({
      name: NAME,
      anchorX: 0.5,
      x: stageSize.width / 2,
      zOrder: OVER_SCREENS,
    });
    stage.addChild(ui);
    timer.loop(STAYS, this, this.updateContext);
    timer.frameLoop(LOOK_AGAIN, this, this.makeWay);
    this.updateContext();
    this.makeWay();
  }

  override dispose(): void {
    timer.clear(this, this.updateContext);
    timer.clear(this, this.makeWay);
    this.ui = null;
    super.dispose();
  }

  /** Hides the message while its place is taken. It then stays for its whole time. */
  private makeWay(): void {
    const isFree = isPlaceFree();
    if (!this.ui) return;
    const isWalking = services.DetectController?.getInstance.now()?.isVisible();
    this.ui.y = stageSize.height - (isWalking ? OVER_STRIP : LOW);
    if (this.ui.visible === isFree) return;
    this.ui.visible = isFree;
    if (isFree) timer.loop(STAYS, this, this.updateContext);
    else timer.clear(this, this.updateContext);
  }

  /** Shows the next amount of the queue. Without one, or with an amount of 0, the message ends. */
  private updateContext(): void {
    const next = WarlordTipsView.queue.shift();
    if (!next || !this.ui) return this.closeView();
    console.log(`经验 +++++++++ ${next}`);
    this.ui.words.text = `获得战令经验:<font color='#f0d88f'>${next}</font>`;
  }
}

declare module '../../services' {
  interface Views {
    WarlordTipsView: WarlordTipsView;
  }
  interface Services {
    WarlordTipsView: typeof WarlordTipsView;
  }
}
services.WarlordTipsView = WarlordTipsView;
registerView(ViewConst.Tips.WARLORDTIPSVIEW, WarlordTipsView);
onLoginEnd(WarlordTipsView.forget);
