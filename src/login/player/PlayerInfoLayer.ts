/**
 * The player's badge over the map: portrait, name, combat power and position. It slides in and out with the main menu.
 */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { REG } from '../../engine/base/registry';
import { area, darkPanel, headFrame, Image, Layout, label, note, readableSize, row } from '../../engine/index';

const HEAD = { size: 170, picture: 160 };
/** Height of the letters on the sign of the VIP level: on the screen, and in the picture. */
const VIP_SIGN = { size: 22, drawn: 28 };
const PLATE = { width: 346, height: 156 };
/** Vertical positions of both parts: hidden above the top of the screen, and shown. */
export const HIDDEN = { head: -214, name: -207 };
export const SHOWN = { head: 7, name: 14 };

export class UI_PlayerInfoUI extends Layout {
  readonly image_playerhead = new Image().at({ width: HEAD.picture, height: HEAD.picture });
  readonly Image_head = area(
    { width: HEAD.size, height: HEAD.size },
    headFrame({ icon: this.image_playerhead, size: HEAD.size, quality: 5 }),
  );
  readonly Text_playername = label({ size: 34, color: 'goldLight', fit: 214 });
  readonly image_viplevel = new Image().scale(readableSize(VIP_SIGN.size) / VIP_SIGN.drawn);
  readonly Text_Power = label({ size: 34, color: 'paper' });
  readonly Text_position = note({ size: 24, color: 'paperDeep', align: 'center' });
  readonly Image_name = darkPanel(
    { ...PLATE, padding: [12, 12, 12, 36], gap: 4, align: 'start' },
    row({ gap: 10 }, this.Text_playername, this.image_viplevel),
    row({ gap: 10 }, note('总战力', { size: 26, color: 'gold' }), this.Text_Power),
    this.Text_position,
  );

  constructor() {
    super();
    this.compose(
      area(
        { width: HEAD.size + PLATE.width, height: 190 },
        this.Image_name.place(HEAD.size - 18, HIDDEN.name),
        this.Image_head.place(0, HIDDEN.head),
      ).at({ left: 16, top: 18 }),
    );
  }
}

REG('ui.UI_PlayerInfoUI', UI_PlayerInfoUI);

export class PlayerInfoLayer extends BaseLayer {
  readonly node = this.addChild(new UI_PlayerInfoUI());
}
