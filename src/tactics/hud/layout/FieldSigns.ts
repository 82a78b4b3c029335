/**
 * The HUD over the field, without the bar: the turn, the weather, the minimap, orders for the whole army, and the
 * ground of a tile.
 */
import {
  Box,
  caption,
  column,
  type DisplayNode,
  darkPanel,
  Image,
  itemFrame,
  Layout,
  label,
  row,
  slip,
  theme,
  title,
} from '../../../engine/index';
import { Button } from '../../../engine/widgets/Button';
import { hudPicture } from './pictures';

const sign = (name: string, size: number) => new Image(hudPicture(name)).at({ width: size, height: size });

const ORDER = { width: 120, height: 136, gap: 14 };
const order = (skin: string, states = 1) => new Button(skin, states).setSize(ORDER.width, ORDER.height);

function line(height: number): DisplayNode {
  const separator = new Box().at({ width: 2, height });
  separator.fill = theme.color.gold;
  return separator;
}
const heading = (words = '') => title(words, { size: 40 });
const value = (name: string, shown: DisplayNode) => row({ gap: 8 }, sign(name, 34), shown);

export class FieldSigns extends Layout {
  /** What the player should do next with his unit: move or attack. */
  readonly tips = heading();
  readonly tips2 = label('对部队下达命令', { color: 'paper', size: 28 });
  readonly tips_text = darkPanel({ padding: [14, 30], gap: 2 }, this.tips, this.tips2);

  // Orders for the whole army.
  readonly Button_escape = order('image/UI_Public2_PList.Dir/icon3_5.png');
  readonly Button_autoBattle = order('image/UI_Public2_PList.Dir/icon2_auto1.png', 2);
  readonly Button_BattlInformation = order(hudPicture('icon2_intelligence'));
  readonly Button_RoundEnd = order(hudPicture('icon2_end'));

  // The turn and the weather.
  readonly Text_side = heading();
  /** In a printed font, because a 4 in the brush font looks like a 9. */
  readonly Text_Round = label({ size: 38, color: 'goldLight' });
  readonly Image_weather = new Image().at({ width: 46, height: 46 });
  readonly Text_weather = heading();
  readonly Button_RoundAndWeather = darkPanel(
    { padding: [12, 34] },
    row(
      { gap: 22 },
      this.Text_side,
      line(44),
      row({ gap: 10 }, heading('第'), this.Text_Round, heading('回合')),
      line(44),
      row({ gap: 12 }, this.Image_weather, this.Text_weather),
    ),
  );
  readonly Button_setting = new Button(hudPicture('icon1_setup')).setSize(52, 52);

  // The minimap. It is beyond the right edge until its picture has been loaded.
  readonly miniMap = new Image();
  readonly miniMap_frame = new Button(hudPicture('frame_1')).setSize(290, 290);
  readonly minMapButton = new Button(hudPicture('MiniMap')).setSize(88, 100);

  // The ground of the tile that was tapped.
  readonly maplandSprite = new Image();
  readonly mapType = label({ size: 34 });
  readonly posation = caption({ size: 26 });
  readonly num_hp = label({ size: 28 });
  readonly num_mp = label({ size: 28 });
  readonly mapProperty = [900, 901, 902, 903].map((kind, index) =>
    sign(`terrain_icon${kind}`, 46).at({ name: `mapProperty_${index + 1}` }),
  );
  readonly Panel_Map_Info = slip(
    { padding: [26, 96, 26, 28] },
    row(
      { gap: 22 },
      itemFrame({ icon: this.maplandSprite, size: 120 }),
      column(
        { gap: 10, align: 'start' },
        row({ gap: 12 }, this.mapType, this.posation),
        row({ gap: 20 }, value('ui_icon1', this.num_hp), value('ui_icon2', this.num_mp)),
        row({ gap: 10 }, ...this.mapProperty),
      ),
    ),
  );

  constructor() {
    super();
    this.mouseThrough = true;
    // These parts don't block taps on units below them.
    for (const sign of [this.tips_text, this.Button_RoundAndWeather]) sign.mouseEnabled = false;
    this.miniMap_frame.sizeGrid = [12, 12, 12, 12];
    this.miniMap_frame.addChildAt(this.miniMap.at({ centerX: 0, centerY: 0 }), 0);
    this.maplandSprite.at({ left: 6, right: 6, top: 6, bottom: 6 });
    const orders = [this.Button_autoBattle, this.Button_BattlInformation, this.Button_RoundEnd];
    const middle = (orders.length - 1) / 2;
    orders.forEach((order, index) => {
      order.at({ left: 50, centerY: (index - middle) * (ORDER.height + ORDER.gap) });
    });
    this.compose(
      this.tips_text.at({ left: 24, top: 20 }),
      ...orders,
      // Placed far from the other orders, so that it isn't tapped by mistake.
      this.Button_escape.at({ left: 50, top: 20 }),
      this.Button_RoundAndWeather.at({ centerX: 0, top: 14 }),
      this.Button_setting.at({ right: 16, top: 4 }),
      this.minMapButton.at({ right: 12, top: 64 }),
      this.miniMap_frame.at({ right: -290, top: 60 }),
      this.Panel_Map_Info.at({ right: 0, bottom: 0 }),
    );
  }
}
