/**
 * Layout of the points of the daily tasks: a bar with the points of the day, and behind it the boxes that they open.
 */
import { REG } from '../../../engine/base/registry';
import { Box, Button, Image, Layout, label, list, progress, row } from '../../../engine/index';
import type { DailyBox } from '../../../state/rows';
import { Banner } from './Banner';

const BAR = { left: 352, top: 120, width: 828, height: 30 };
const CELL = { width: 128, height: 174 };
/** Distance from a cell's top to the table on which the boxes stand, and from the banner's top to the cells. */
const TABLE = 106;
const TOP = 6;
const CHEST = { width: 128, height: 112 };
/** Size of a box; the last one is the largest. */
const sizeOf = (rank: number) => 0.82 + 0.03 * rank;
const KINDS = 5;
/** Heights of the street behind the boxes, and of the counter below it. */
const STREET = 108;
const COUNTER = 74;
const LIGHT = 210;
const TURN = 0.4;

/** A point box over the number of points that it asks for. Its button is selected once the box has been opened. */
export class PointBox extends Layout {
  readonly Button_box = new Button('image/NewUI_Activity_GQ_PList.Dir/Task_box_hl.png', 2);
  readonly Text_01 = label({ size: 24, color: 'goldLight' });
  private readonly light = new Image('image/activities/rays.png');

  constructor() {
    super(CELL);
    const mark = new Box().at({ centerX: 0, top: BAR.top - TOP + 4, width: 3, height: BAR.height - 8 });
    mark.fill = '#3a1e17';
    this.light.at({ centerX: 0, width: LIGHT, height: LIGHT, anchorX: 0.5, anchorY: 0.5, visible: false });
    this.light.place(CELL.width / 2, TABLE - 40);
    this.compose(this.light, mark, this.Button_box, this.Text_01.at({ centerX: 0, bottom: 0 }));
  }

  show({ activeValue }: DailyBox, rank: number, isOpened: boolean): void {
    const kind = Math.min(rank + 1, KINDS);
    this.Button_box.skin = `image/NewUI_Activity_GQ_PList.Dir/Task_box_hl${kind > 1 ? kind : ''}.png`;
    const size = sizeOf(kind - 1);
    const [width, height] = [CHEST.width * size, CHEST.height * size];
    this.Button_box.at({ width, height, centerX: 0, top: TABLE - height });
    this.Button_box.selected = isOpened;
    this.Text_01.text = String(activeValue);
  }

  /** True when the player has the points for the box and has not opened it yet. */
  get isWaiting(): boolean {
    return this.light.visible;
  }
  set isWaiting(isWaiting: boolean) {
    this.light.visible = isWaiting;
  }

  override onUpdate(): void {
    if (this.isWaiting) this.light.rotation += TURN;
  }
}

export class activity_bannerUI extends Banner {
  readonly Text_banner = label('每日活跃：', { size: 34, color: 'paper' });
  readonly Text_progressNumber = label({ size: 42, color: 'goldLight', fit: 150 });
  readonly ProgressBar = progress('gold', { width: BAR.width, height: BAR.height });
  readonly List_box = list(PointBox, { height: CELL.height });
  /** Shade over the street, so that the player sees the boxes in front of it first. */
  private readonly street = new Box().at({ left: 0, right: 0, top: 0, height: STREET });

  constructor() {
    super('image_banner');
    this.clip = true;
    this.street.fill = 'rgba(24,32,46,0.5)';
    this.compose(
      this.street,
      row({ gap: 0, height: COUNTER }, this.Text_banner, this.Text_progressNumber).at({ left: 20, bottom: 3 }),
      this.ProgressBar.at({ left: BAR.left, top: BAR.top }),
      this.List_box.at({ top: TOP }),
    );
  }

  /** Spreads the boxes evenly along the bar, the last one at its end. */
  spread(count: number): void {
    const step = BAR.width / Math.max(count, 1);
    this.List_box.repeatX = count;
    this.List_box.spaceX = step - CELL.width;
    this.List_box.at({ left: BAR.left + step - CELL.width / 2 });
  }

  /** Adds no picture: the page's own picture of the street shows behind this banner. */
  override dress(): void {}
}

REG('ui.activity_bannerUI', activity_bannerUI);
