/**
 * Cell for one sign-in of the month: its reward, whether VIP players get it twice, and the seal once the player has it.
 */
import { ease, Image, Layout, label, row, tween } from '../../../engine/index';
import type { RewardEntry } from '../../../state/rows';
import { ThingCell } from '../../../things/ThingCell';

export const CELL = 136;
const NOW = 'image/NewUI_Activity_GQ_PList.Dir/Sign_now_bg.png';

export class SignCell extends Layout {
  readonly Image_icon_bg = new ThingCell({
    size: CELL,
    name: false,
    tap: false,
    glow: true,
    names: { picture: 'image_item_1', count: 'Text_number_0', sign: 'Image_debris' },
  });
  /** Light on the frame of today's slot while it waits. */
  readonly Image_icon_bg2 = new Image().at({ left: 0, right: 0, top: 0, bottom: 0, blendMode: 'add' });
  readonly Text_task_1 = label({ size: 24, color: 'goldLight' });
  readonly image_mask = new Image('image/activities/signed.png');
  private readonly ribbon: ReturnType<typeof row>;

  constructor() {
    super({ width: CELL, height: CELL });
    const cloth = new Image('image/activities/ribbon.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
    cloth.sizeGrid = [4, 20, 4, 6];
    this.ribbon = row({ height: 34, padding: [0, 16, 2, 10] }, cloth, this.Text_task_1);
    this.image_mask.at({ width: CELL, height: CELL, anchorX: 0.5, anchorY: 0.5 }).place(CELL / 2, CELL / 2);
    this.compose(this.Image_icon_bg, this.Image_icon_bg2, this.ribbon.at({ left: -7, top: -7 }), this.image_mask);
  }

  show(entry: RewardEntry | undefined, bonus: string, isNow: boolean, isSigned: boolean): void {
    this.Image_icon_bg.show(entry ?? null);
    this.Image_icon_bg2.skin = isNow ? NOW : '';
    this.Image_icon_bg2.visible = isNow;
    this.Text_task_1.text = bonus;
    this.Text_task_1.visible = bonus !== '';
    this.ribbon.visible = bonus !== '';
    this.image_mask.visible = isSigned;
  }

  /** Lets the seal come down on the reward. */
  stamp(): void {
    this.image_mask.at({ alpha: 0 }).scale(1.8);
    tween(this.image_mask, { scaleX: 1, scaleY: 1, alpha: 1 }, 320, ease.quadIn, { replace: true });
  }
}
