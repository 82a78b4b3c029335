/**
 * Base of the newer screens. A view is opened by its id, shows one component over a dimming mask, and serves its id again
 * after it was closed: nothing of an earlier showing may survive `dispose`.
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

/** Open views in the order in which they were shown. */
const open: BaseView[] = [];

export class BaseView<Parameters = undefined> implements View {
  /** Holds every open view. */
  readonly gRoot: DisplayNode = viewRoot;
  /** The view's main component, made by `initView`. */
  view: DisplayNode | null = null;
  mask: DisplayNode | null = null;
  viewData!: Parameters;
  _isShow = false;
  /** True while the server has not answered this view's request. */
  protected isAsking = false;

  /** Shows the view with these parameters as soon as its packages are loaded. */
  showView(parameters?: unknown): void {
    loadPackage(this.getResourceList(), (ok) => {
      if (!ok) return;
      this.viewData = parameters as Parameters;
      this.onLoader();
    });
  }

  onLoader(): void {
    if (this.gRoot.parent !== stage) stage.addChild(this.gRoot);
    leaveOrder(this);
    open.push(this as BaseView);
    orderRoot();
    this.mask ??= this.gRoot.addChild(makeMask());
    this._isShow = true;
    this.isAsking = false;
    const earlier = this.view;
    try {
      this.initView();
      if (this.view) showWhenPainted(this.view);
    } catch (error) {
      // The mask of a view that failed would keep every press from the game.
      this.dispose();
      throw error;
    } finally {
      if (earlier !== this.view) earlier?.destroy();
    }
  }

  /** Makes the view's component and everything in it. */
  initView(): void {}

  createComponent<T extends DisplayNode = DisplayNode>(pkgName: string, resName: string): T {
    const made = createObject<T>(pkgName, resName);
    if (!made) throw new Error(`${pkgName} has no ${resName}`);
    return made;
  }

  /** Puts a component in the middle of the stage, above this view's mask. */
  protected showInMiddle<T extends DisplayNode>(component: T): T {
    this.view = component.at({ anchorX: 0.5, anchorY: 0.5, x: stageSize.width / 2, y: stageSize.height / 2 });
    return this.gRoot.addChild(component);
  }

  /** Packages that must be there before the view is. */
  getResourceList(): string[] {
    return [];
  }

  closeView(): void {
    console.log('关闭界面');
    this.dispose();
  }

  /** Closes the view from its own buttons, but not before an awaited answer has come: no other view would take it. */
  protected leave(): void {
    if (!this.isAsking) this.closeView();
  }

  isShow(): boolean {
    return this._isShow;
  }

  /** Drawing order of all open views while this one lies on top. */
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
    if (leaveOrder(this)) orderRoot();
    if (!ViewController.getInstance().hasViewShow()) this.gRoot.removeSelf();
  }
}

/** Takes the view out of the order and tells whether it was open. */
function leaveOrder(view: object): boolean {
  const index = open.indexOf(view as BaseView);
  if (index >= 0) open.splice(index, 1);
  return index >= 0;
}

/** Older screens that open later lie above the views, except above a view that wants to be higher. */
function orderRoot(): void {
  viewRoot.zOrder = open.at(-1)?.getZOrder() ?? 0;
}

/** Dims what lies beneath and takes every press on it. */
function makeMask(): Box {
  const mask = new Box();
  mask.fill = MASK_COLOR;
  mask.setSize(stageSize.width, stageSize.height);
  return mask.at({ alpha: MASK_ALPHA, solid: true });
}
