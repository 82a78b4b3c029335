/**
 * Base of the layers that draw the pages. All pages share the right-hand side of the window, and the one shown last
 * owns it: a banner above, and below it rows or a view of the page's own.
 */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import type { DisplayNode } from '../../../engine/index';
import type { CellSource } from '../../../engine/widgets/List';
import type { Banner } from '../layouts/Banner';
import type { UI_Task_Sign_ActivityUI } from '../window/UI_Task_Sign_ActivityUI';

const GAP = 12;

export abstract class PageLayer extends BaseLayer {
  /** Banner or view that this page has put up. The next page takes it away. */
  private shown: DisplayNode | null = null;

  constructor(
    protected readonly _node: UI_Task_Sign_ActivityUI,
    /** Type of the activity; the page's pictures are named after it. */
    protected readonly _activityType: string,
  ) {
    super();
  }

  /** False when the window has closed or shows another page. */
  get isShown(): boolean {
    return !!this.shown && !this.shown.destroyed;
  }

  /** Puts up a new banner, with the picture of this activity. */
  protected showBanner<B extends Banner>(banner: B): B {
    this._node.bannerBG.destroyChildren();
    this.shown = this._node.bannerBG.addChild(banner);
    banner.dress(this._activityType);
    return banner;
  }

  /** Shows the rows in the list, from its top, with cells of this kind. */
  protected bindRows<C extends DisplayNode>(
    cell: CellSource<C>,
    rows: readonly unknown[],
    render: (cell: C, index: number) => void,
  ): void {
    const { List_daily: list, image_daily_bg: sheet, end } = this._node;
    sheet.destroyChildren();
    list.visible = end.visible = true;
    list.array = [];
    Object.assign(list, { itemRender: cell, repeatX: 1, spaceY: GAP, renderHandler: render });
    list.array = rows;
    list.scrollBar = 0;
    list.clearSelection();
    // The list checks now whether more rows follow: only then its lower end fades.
    list.event('scroll');
  }

  /** Shows a view of the page's own instead of rows: below the banner, or over the whole page. */
  protected showView<V extends DisplayNode>(view: V, place: 'list' | 'page' = 'list'): V {
    const { List_daily: list, image_daily_bg: sheet, bannerBG, end } = this._node;
    list.visible = end.visible = false;
    sheet.destroyChildren();
    if (place === 'list') return sheet.addChild(view);
    bannerBG.destroyChildren();
    // The banner's picture would show between the parts of the view.
    bannerBG.skin = '';
    this.shown = view;
    return bannerBG.addChild(view);
  }
}
