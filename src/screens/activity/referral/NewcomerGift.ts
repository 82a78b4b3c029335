/**
 * The newcomer's gift at the gate of the city. The field for a friend's code takes its place when he
 * wants to enter one.
 */
import {
  area,
  column,
  darkPanel,
  Image,
  input,
  Layout,
  label,
  list,
  primaryButton,
  title,
} from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';

const PANEL = { width: 740, height: 460 };
const ICON = 112;
/** Most characters of a code. Other servers may have longer codes than ours. */
const LONGEST_CODE = 32;

export class NewcomerGift extends Layout {
  readonly List_award_4 = list(
    thingCells({
      size: ICON,
      name: false,
      glow: true,
      names: { frame: 'image_award_bg_2', picture: 'image_item_3', count: 'Text_number_2', sign: 'image_debri_1' },
    }),
    { columns: 5, gap: 18, sideways: true, scroll: 'hidden', fit: true, height: ICON },
  );
  readonly Button_duiHuan = primaryButton('', { width: 280, height: 84 });
  readonly Text_exchange_duiHuanMa = this.Button_duiHuan.labelNode.at({ name: 'Text_exchange_duiHuanMa' });
  readonly image_bg_1 = darkPanel(
    { ...PANEL, padding: 30, gap: 42, justify: 'center' },
    title('新手大礼包'),
    this.List_award_4,
    this.Button_duiHuan,
  );

  readonly TextInput_duiHuanMa = input('请输入推广码', { width: 460, maxChars: LONGEST_CODE });
  readonly Button_get = primaryButton('领 取', { width: 280, height: 84 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });
  readonly image_getGift_bg = darkPanel(
    { ...PANEL, padding: 30, gap: 42, justify: 'center' },
    title('新手大礼包'),
    column({ gap: 20 }, label('好友的推广码', { color: 'paper' }), this.TextInput_duiHuanMa),
    this.Button_get,
  );

  constructor(size: { width: number; height: number }) {
    super(size);
    this.compose(
      new Image('image/activities/welcome.jpg').at({ left: 0, right: 0, top: 0, bottom: 0 }),
      area(PANEL, this.image_bg_1, this.image_getGift_bg.at({ visible: false })).at({ left: 46, centerY: 20 }),
    );
  }
}
