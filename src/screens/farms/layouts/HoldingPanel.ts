/**
 * Layout of a holding on the maps: its picture, the heroes who work there, the time that they still need, and one
 * button.
 */
import {
  closeButton,
  column,
  dimmed,
  frame,
  grow,
  Image,
  Layout,
  label,
  note,
  primaryButton,
  row,
  smallButton,
  title,
} from '../../../engine/index';
import { LAND, LandPicture } from './LandPicture';
import { workerList } from './WorkerHead';

const LINE = 60;

export class HoldingPanel extends Layout {
  readonly panel_shadow1 = dimmed(0.7);
  readonly Text_title = title();
  readonly image_land = new LandPicture('image_holding');
  readonly Text_hero_name = label({ size: 32, color: 'seal' });
  readonly Button_addtime = smallButton('增加时间', { width: 200 });
  /** Row with the name and the button for more time; both hide with it. */
  readonly Text_hero = row(
    { width: LAND.width, height: LINE, gap: 8 },
    label('驻守武将：', { size: 32 }),
    this.Text_hero_name,
    this.Button_addtime.at({ right: 0, centerY: 0 }),
  );
  readonly List_hero = workerList(5, '此地尚无武将驻守');
  readonly Text_time = label({ size: 62, color: 'seal' });
  /** Tells what the time counts; it hides with the time. */
  readonly Text_timeMeaning = note({ size: 26 });
  readonly Text_tips = label({ size: 28, color: 'jade' });
  readonly Button_get = primaryButton('', { width: 340, height: 84 });
  readonly Text_tips_2 = label({ size: 28, color: 'inkSoft' });
  readonly image_yuanbao = new Image().at({ width: 50, height: 50 });
  readonly Text_tips_3 = label({ size: 34 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      this.panel_shadow1,
      frame(
        this.Text_title,
        { gap: 14, padding: [112, 40, 36, 40] },
        this.image_land,
        this.Text_hero,
        row(
          { width: LAND.width, justify: 'between' },
          this.List_hero,
          column({ width: 290, gap: 0 }, this.Text_timeMeaning, this.Text_time),
        ),
        row(
          { width: LAND.width, gap: 20 },
          grow(row({ height: LINE, justify: 'start' }, this.Text_tips)),
          row({ gap: 8 }, this.Text_tips_2, this.image_yuanbao, this.Text_tips_3),
          this.Button_get,
        ),
        this.Button_close,
      ),
    );
  }
}
