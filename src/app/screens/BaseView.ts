/**
 * Base of the newer screens. A view is opened by its id and shows one component over a mask. The same object is used
 * again when the view is reopened, so `dispose` has to reset everything.
 */
import { createObject, loadPackage } from '../../engine/component/packages';
import { viewRoot } from '../../engine/component/viewRoot';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { Box } from '../../engine/widgets/Box';
import { type View, ViewController } from './ViewController';
import { showWhenPainted } from './whenPainted';

const MASK_COLOR = '#0d0c0c';
const MASK_ALPHA = 0.7;

/** Open views, the latest one last. */
const open: BaseView[] = [];

export class BaseView<Parameters = undefined> implements View {
  /** Parent of all open views. */
  readonly gRoot: DisplayNode = viewRoot;
  /** The view's main component, which `initView` creates. */
  view: DisplayNode | null = null;
  mask: DisplayNode | null = null;
  viewData!: Parameters;
  _isShow = false;
  /** True while the view waits for an answer of the server. */
  protected isAsking = false;

  /** Shows the view when its packages have loaded. */
  showView(parameters?: unknown): void {
    loadPackage(this.getResourceList(), (ok) => {
      if (!ok) return;
      this.viewData = parameters as Parameters;
      this.onLoader();
    });
  }

  onLoader(): void {
    if (this.gRoot.parent !== stage) stage.addChild(this.gRoot);
    removeFromOrder(this);
    open.push(this as BaseView);
    orderRoot();
    this.mask ??= this.gRoot.addChild(makeMask());
    this._isShow = true;
    this.isAsking = false;
    const previous = this.view;
    try {
      this.initView();
      if (this.view) showWhenPainted(this.view);
    } catch (error) {
      // Otherwise the mask of the failed view would block the game.
      this.dispose();
      throw error;
    } finally {
      if (previous !== this.view) previous?.destroy();
    }
  }

  /** Creates the view's component and fills it. */
  initView(): void {}

  createComponent<T extends DisplayNode = DisplayNode>(pkgName: string, resName: string): T {
    const component = createObject<T>(pkgName, resName);
    if (!component) throw new Error(`${pkgName} has no ${resName}`);
    return component;
  }

  /** Puts a component in the middle of the stage, in front of this view's mask. */
  protected showInMiddle<T extends DisplayNode>(component: T): T {
    this.view = component.at({ anchorX: 0.5, anchorY: 0.5, x: stageSize.width / 2, y: stageSize.height / 2 });
    return this.gRoot.addChild(component);
  }

  /** Packages that must be loaded before the view is shown. */
  getResourceList(): string[] {
    return [];
  }

  closeView(): void {
    console.log('关闭界面');
    this.dispose();
  }

  /**
   * Closes the view when the player presses its buttons, unless it still waits for an answer: no other view would
   * handle that.
   */
  protected leave(): void {
    if (!this.isAsking) this.closeView();
  }

  isShow(): boolean {
    return this._isShow;
  }

  /** Drawing order of all open views while this one is the topmost. */
  getZOrder(): number {
    return 0;
  }

  dispose(): void {
    this.mask?.destroy();
    this.view?.destroy();
    this.mask = null;
    this.view = null;
    this.viewData = undefined as Parameters;
    this._isShow = this.isAsking = false;
    if (removeFromOrder(this)) orderRoot();
    if (!ViewController.getInstance().hasViewShow()) this.gRoot.removeSelf();
  }
}

/** Removes a view from the list of open views. Returns whether it was there. */
function removeFromOrder(view: object): boolean {
  const index = open.indexOf(view as BaseView);
  if (index >= 0) open.splice(index, 1);
  return index >= 0;
}

/**
 * By default, an older screen that is opened later covers the views. A view can prevent that by a higher `getZOrder`.
 */
function orderRoot(): void {
  viewRoot.zOrder = open.at(-1)?.getZOrder() ?? 0;
}

/** Dims the background and takes all presses on it. */
function makeMask(): Box {
  const mask = new Box();
  mask.fill = MASK_COLOR;
  mask.setSize(stageSize.width, stageSize.height);
  return mask.at({ alpha: MASK_ALPHA, solid: true });
}
