/** The panel that describes one thing: its picture, and beside it as much as there is to say. */
import { besidePicture, DETAILS, Section } from '../../../app/popups/layouts/shared';
import {
  closeButton,
  column,
  dimmed,
  frame,
  Layout,
  label,
  note,
  primaryButton,
  row,
  smallButton,
  title,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { ThingCell } from '../ThingCell';

const gain = () => label({ color: 'jade' });

export class UI_Equip_01UI extends Layout {
  readonly image_award_bg_1 = new ThingCell({
    size: 150,
    name: false,
    tap: false,
    glow: true,
    names: { picture: 'image_item_2', sign: 'image_debri' },
  });
  readonly Text_name = title();
  readonly Text_type = note();
  readonly Text_canSell = label();
  readonly Text_haveNumber = note();
  readonly Buttton_info = smallButton('说 明', { width: 150 });
  readonly Text_attr = note();
  readonly Text_attr_number = gain();
  readonly Text_attr_1 = note();
  readonly Text_attr_number_1 = gain();
  readonly upper = new Section('Text_name_2', 'Text_character');
  readonly middle = new Section('Text_name_4', 'Text_character_3');
  readonly lower = new Section('Text_name_3', 'Text_character_2');
  readonly sections = [this.upper, this.middle, this.lower];
  readonly Button_Buy = primaryButton('购 买', { width: 240 });
  readonly Button_close = closeButton();

  constructor() {
    super();
    const values = row({ gap: 12 }, this.Text_attr, this.Text_attr_number, this.Text_attr_1, this.Text_attr_number_1);
    const texts = [row({ gap: 20 }, this.Text_type, this.Text_canSell, this.Text_haveNumber), values];
    const picture = column({ gap: 18 }, this.image_award_bg_1, this.Buttton_info);
    const panel = frame(
      this.Text_name,
      { ...DETAILS, gap: 28 },
      besidePicture(picture, ...texts, ...this.sections),
      this.Button_Buy,
      this.Button_close,
    );
    this.compose(dimmed(0.7), panel);
  }
}

REG('ui.UI_Equip_01UI', UI_Equip_01UI);
