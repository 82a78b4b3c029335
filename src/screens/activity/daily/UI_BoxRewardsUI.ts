/** Layout of the rewards in a point box. */
import { REG } from '../../../engine/base/registry';
import { area, column, dimmed, frame, hint, Layout, list, title } from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';

const ICON = 120;
const GAP = 20;
/** Number of rewards in view; more of them scroll. */
const MOST = 4;

export class UI_BoxRewardsUI extends Layout {
  readonly Panel_shade = dimmed(0.75);
  readonly Text_name_1 = title('奖励预览');
  readonly List_item = list(
    thingCells({
      size: ICON,
      name: false,
      glow: true,
      names: { frame: 'image_border', picture: 'image_item', count: 'Text_number_0', sign: 'Image_debris' },
    }),
    { columns: MOST, gap: GAP, sideways: true, fit: true, height: ICON },
  );
  readonly Text_close = hint('点击任意区域关闭');
  readonly Panel_BoxRewards = area(
    {},
    column(
      { gap: 40 },
      frame(this.Text_name_1, { width: 680, padding: [134, 40, 60, 40] }, this.List_item),
      this.Text_close,
    ).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    this.compose(this.Panel_shade, this.Panel_BoxRewards);
  }
}

REG('ui.UI_BoxRewardsUI', UI_BoxRewardsUI);
