/** A window with items, of which one is selected. It is controlled by gamepad, wheel or touch. */
import { withParts } from '../../../engine/base/withParts';
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { timer } from '../../../engine/time/frames';
import type { Image } from '../../../engine/widgets/Image';
import { Window_Base } from '../base/Window_Base';
import { ListInput } from './ListInput';
import { ListItems, PULSE } from './ListItems';
import { ListLayout } from './ListLayout';
import { type HelpWindow, ListSelection } from './ListSelection';

export class Window_Selectable extends withParts(Window_Base, ListLayout, ListSelection, ListItems, ListInput) {
  _index = -1;
  _cursorFixed = false;
  _cursorAll = false;
  /** Steps since the selection has last changed. */
  _stayCount = 0;
  _helpWindow: HelpWindow | null = null;
  _scrollX = 0;
  _scrollY = 0;
  _handlers: Record<string, () => void> = {};
  _touching = false;
  _selectState: Image | null = null;
  _noSelectStates: Image[] = [];
  _alphaFlag = true;
  /** Texts and pictures of the items that are nodes of their own. */
  readonly rows = this._windowContentsSprite.addChild(new DisplayNode());

  override init(): this {
    super.init();
    this._index = -1;
    this._cursorFixed = false;
    this._cursorAll = false;
    this._stayCount = 0;
    this._helpWindow = null;
    this._scrollX = 0;
    this._scrollY = 0;
    this._handlers = {};
    this._touching = false;
    this.initSelectState();
    return this;
  }

  override update(): void {
    if (!this.active && !this.isClosing()) return;
    super.update();
    this.updateArrows();
    this.processCursorMove();
    this.processHandling();
    this.processWheel();
    this.processTouch();
    this._stayCount += 1;
  }

  override activate(): void {
    super.activate();
    this.reselect();
    timer.frameLoop(PULSE.frames, this, this.rotateFunc);
  }
  override deactivate(): void {
    super.deactivate();
    this.reselect();
    timer.clear(this, this.rotateFunc);
  }
}
