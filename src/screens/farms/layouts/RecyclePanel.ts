/** Layout of the panel in which seedlings are given back for a part of their price. */
import {
  closeButton,
  column,
  dimmed,
  frame,
  input,
  Layout,
  label,
  note,
  primaryButton,
  row,
  smallButton,
} from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';

export class RecyclePanel extends Layout {
  readonly image_item_bg = new ThingCell({ size: 150, name: false, glow: true });
  readonly Text_itemname = label({ size: 36 });
  readonly Text_plantowned = note({ size: 28 });
  readonly value = note({ size: 28 });
  readonly TextInput_number = input('请输入回收数量', { width: 250, type: 'number', restrict: '0-9' });
  readonly Button_max = smallButton('最大');
  readonly Button_get = primaryButton('回 收');
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      frame(
        '回 收',
        { width: 760, gap: 30, padding: [128, 48, 40, 48] },
        row(
          { gap: 30, width: 560 },
          this.image_item_bg,
          column({ align: 'start', gap: 14 }, this.Text_itemname, this.Text_plantowned, this.value),
        ),
        row({ gap: 16 }, label('回收数量'), this.TextInput_number, this.Button_max),
        this.Button_get,
        this.Button_close,
      ),
    );
  }
}
