/**
 * The spotlight that leads a new player: everything is dark but one control, a hand points at it, and the story waits
 * until it is pressed or the player skips the lesson.
 */
import { Beacon, HAND, handPicture, rectOnStage } from '../../../app/guide/Beacon';
import { TouchInput } from '../../../app/input/TouchInput';
import { loadSystem } from '../../../app/resources/addresses';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import type { Rect } from '../../../engine/display/NodePlace';
import { stageSize } from '../../../engine/display/stageSize';
import { DisplayNode, Image, stage } from '../../../engine/index';
import type { PressEvent } from '../../../engine/input/PressEvent';
import { timer } from '../../../engine/time/frames';
import { List } from '../../../engine/widgets/List';
import { holdEvent } from '../../../map/holdEvent';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';

const SHADE = 'rgba(0,0,0,0.8)';
const HAND_LAYER = 300;
const SHADE_LAYER = 310;
const FOLLOW = 200;
const SKIP = { width: 260, height: 50, fromBottom: 300 };
const NOWHERE: Rect = { x: 0, y: 0, width: 0, height: 0 };

/** Ways to show the screen that holds the control. The empty name is for a screen that is open already. */
const SCREENS: Readonly<Record<string, () => void>> = {
  MainMenuLayer: () => {
    services.MainMenuController.getInstance().show();
    services.MainMenuController.getInstance().displayRightButton();
  },
  HeroMainLayer: () => services.HeroMainController.getInstance().show(),
  '': () => {},
};

/** Darkness that takes every press outside its hole. */
class Shade extends DisplayNode {
  cut({ x, y, width, height }: Rect): void {
    const [right, bottom] = [x + width, y + height];
    const { width: stageWidth, height: stageHeight } = stageSize;
    this.solid = true;
    this.hitArea = { rect: { x: 0, y: 0, width: stageWidth, height: stageHeight }, holes: [{ x, y, width, height }] };
    // The shade is one path, since seams would shine: around the stage, in along the hole's upper edge, around it and
    // back.
    const outside = [0, 0, stageWidth, 0, stageWidth, stageHeight, 0, stageHeight, 0, y];
    const hole = [x, y, x, bottom, right, bottom, right, y, x, y, 0, y];
    this.graphics.clear().drawPath([...outside, ...hole], SHADE);
  }
}

/** Tells whether a point lies in a rectangle; one on its edge does. */
const containsPoint = ({ x, y, width, height }: Rect, point: { x: number; y: number }) =>
  point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;

export class MaskLayer extends BaseLayer {
  static readonly getInstance = perLogin(() => new MaskLayer());
  private _data = NOWHERE;
  private readonly _skip: Rect = {
    x: stageSize.width - SKIP.width,
    y: stageSize.height - SKIP.fromBottom,
    width: SKIP.width,
    height: SKIP.height,
  };
  private _animationoIndex = 1;
  private followed: DisplayNode | null = null;
  private letGo = () => {};
  private readonly _guideAnimation = new Image().at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  private readonly shade = new Shade();
  private readonly beacon = new Beacon().at({ mouseEnabled: false });

  constructor() {
    super();
    this._guideAnimation.at({ visible: false, zOrder: HAND_LAYER });
    this.shade.at({ visible: false, zOrder: SHADE_LAYER });
    this.shade.addChildren(this.beacon, new Image(loadSystem('skipguide')).place(this._skip.x, this._skip.y));
    stage.addChildren(this._guideAnimation, this.shade);
  }

  /** Points at a control by its name, or at one cell of the list of that name; the running event waits. */
  showMaskLayer(layerName: string, name: string, index = -1): void {
    if (!this.showParentLayer(layerName)) return;
    const named = this.getChild(stage, name);
    const control = index === -1 ? named : ((named instanceof List ? named.getCell(index) : null) ?? null);
    if (!control) {
      console.log(`masklayer not found name :${name}`);
      return;
    }
    if (!this.followed) {
      this.followed = control;
      timer.loop(FOLLOW, this, this.follow);
      timer.loop(HAND.lasts, this, this.updateGuideAnimation);
    }
    timer.once(FOLLOW, this, this.listen);
    this.letGo();
    this.letGo = holdEvent();
  }

  isPointing(): boolean {
    return !!this.followed;
  }

  showParentLayer(layerName: string): boolean {
    const show = Object.hasOwn(SCREENS, layerName) ? SCREENS[layerName] : undefined;
    show?.();
    return !!show;
  }

  getChild(node: DisplayNode, name: string): DisplayNode | null {
    for (const child of node.children) {
      const match = child.name === name ? child : this.getChild(child, name);
      if (match) return match;
    }
    return null;
  }

  private listen(): void {
    if (this.followed) stage.on('click', this, this.click);
  }

  /**
   * Follows a control that moves. If it leaves the stage, the spotlight ends, so that the story doesn't wait for ever.
   */
  private follow(): void {
    if (this.followed?.staged) this.updatePosition(this.followed);
    else this.hideMaskLayer();
  }

  updatePosition(node: DisplayNode): void {
    this._data = rectOnStage(node);
    this.shade.cut(this._data);
    const { x, y, width, height } = this._data;
    this._guideAnimation.place(x + width / 2, y + height / 2);
    this.shade.visible = this._guideAnimation.visible = true;
  }

  updateGuideAnimation(): void {
    if (this._animationoIndex > HAND.frames) this._animationoIndex = 1;
    this._guideAnimation.skin = handPicture(this._animationoIndex);
    this.beacon.show(this._data, this._animationoIndex / HAND.frames);
    this._animationoIndex += 1;
  }

  /** Called for every click on the stage, after the control that was clicked. */
  click({ stageX: x, stageY: y }: PressEvent): void {
    if (containsPoint(this._skip, { x, y })) this.clickSkipCallback();
    else if (containsPoint(this._data, { x, y })) this.hideMaskLayer();
  }

  clickSkipCallback(): void {
    services.Command.setSkipGuild();
    this.hideMaskLayer();
  }

  hideMaskLayer(): void {
    this.shade.visible = this._guideAnimation.visible = false;
    this._data = NOWHERE;
    this.followed = null;
    stage.off('click', this, this.click);
    timer.clearAll(this);
    TouchInput.clear();
    this.letGo();
    // A running story brings the menu back at its end. Without a story the menu has to stay, since nothing would bring
    // it back.
    const menu = services.MainMenuController.getInstance();
    if (menu.getVisible() && ObjectManager.$gameMap.isEventRunning()) menu.MoveFadeOut();
  }
}

declare module '../../../services' {
  interface Services {
    MaskLayer: typeof MaskLayer;
  }
}
services.MaskLayer = MaskLayer;
